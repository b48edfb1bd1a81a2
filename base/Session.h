#pragma once
#include <type_traits>
#include <utility>

// What all static state has in common: a chain, so that it can be put back as a whole.
class AnySession {
public:
    // Puts static state back to its first value. A restart keeps what is Lasting; tests (App::Reset) keep nothing.
    static void Reset(bool alsoLasting);

protected:
    explicit AnySession(bool lasting);
    ~AnySession();
    AnySession(const AnySession& other) : AnySession(other.lasting_) {}
    AnySession& operator=(const AnySession&) { return *this; }
    virtual void Restore() = 0;

private:
    AnySession* next_;
    bool lasting_;
};

// Numbers, enumerations and pointers can't be derived from; this is one that reads and changes like them.
template <class T>
struct PlainValue {
    T value{};
    PlainValue() = default;
    PlainValue(T first) : value(first) {}
    operator T&() { return value; }
    operator const T&() const { return value; }
};

// Static state of the running game. It gets its first value back whenever the game begins anew: after a restart, also
// with another account, and between tests.
//
//     static inline Session<bool> ShowWheelOfFortune = false;
//     static inline Session<List<std::string>> SpecialDeals;
//
// What a restart must not touch is Lasting<T>: it is put back between tests only. A Ref needs neither, it reads as none
// once its object is gone.
template <class T, bool Lasts = false>
class Session final : public std::conditional_t<std::is_class_v<T>, T, PlainValue<T>>, private AnySession {
    using Value = std::conditional_t<std::is_class_v<T>, T, PlainValue<T>>;

public:
    Session() : AnySession(Lasts) {}
    template <class First>
    requires std::is_convertible_v<First, T> Session(First&& first)
        : Value(T(std::forward<First>(first))), AnySession(Lasts), first_(*this) {}
    Session(const Session& other) = default;
    Session& operator=(const Session& other) {
        static_cast<Value&>(*this) = other;
        return *this;
    }
    template <class Given>
    requires std::is_assignable_v<T&, Given> Session& operator=(Given&& given) {
        T& value = *this;
        value = std::forward<Given>(given);
        return *this;
    }

private:
    void Restore() override { static_cast<Value&>(*this) = first_; }
    const Value first_{};
};
template <class T>
using Lasting = Session<T, true>;
