#pragma once
#include "base/Base.h"

namespace engine {

// What content or code makes once and many places share: pictures, materials, fonts, data.
// Handles (Ref) are weak; an asset lives until it is destroyed.
class Asset : public Referable {
public:
    std::string name;

    int InstanceId() const { return instanceId_; }
    static const std::vector<Asset*>& All();

    virtual ~Asset();
    Asset(const Asset&) = delete;
    Asset& operator=(const Asset&) = delete;

    // Made assets belong to the list of all assets.
    template <class T, class... Arguments>
    static Ref<T> Create(Arguments&&... arguments) {
        return Ref<T>(new T(std::forward<Arguments>(arguments)...));
    }
    static void Destroy(Ptr<Asset> asset);

protected:
    Asset();
    virtual void OnDestroyed() {}  // while it is still whole; not at the end of the program

private:
    int instanceId_;
    size_t place_;
};

}  // namespace engine
