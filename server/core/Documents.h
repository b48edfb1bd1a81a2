#pragma once
#include "base/Base.h"

class Realm;

// What is stored about one owner: a player ("p12"), a family ("f3") or the world ("w"). Each kind of record is one
// document, made when it is first asked for and brought up to the present at its first use in a transaction.
class Documents {
public:
    Documents(Realm& realm, std::string id);
    virtual ~Documents();
    Documents(const Documents&) = delete;

    Realm& realm;
    const std::string id;

    // The record lives until the end of the running transaction; don't keep it longer.
    template <class T>
    const T& Get() {
        return *static_cast<const T*>(Open(typeid(T), false));
    }
    // The same, to be changed: it is stored when the transaction ends well, and forgotten otherwise.
    template <class T>
    T& Edit() {
        return *static_cast<T*>(Open(typeid(T), true));
    }

protected:
    friend class Realm;
    virtual void Store();      // writes what was changed
    virtual void Committed();  // the transaction ended well
    virtual void Forget();     // or it didn't: drops all that it changed

private:
    struct Document {
        const TypeInfo* type = nullptr;
        AnyShared record;
        bool changed = false;  // in this transaction
        size_t stored = 0;     // the hash of what was written last
        int64_t settled = 0;   // the last transaction that used it
    };
    void* Open(const std::type_info& type, bool change);

    Map<const std::type_info*, Document> documents_;
    bool isTouched_ = false, isUnwritten_ = false;  // as the realm's lists say
    int64_t settled_ = 0;
};
