/*
 * Manages an event's listener list, which is made at the first registration and may be null
 * before. Methods that change entries go through Own, which copies the list while a running call
 * or a copied event also holds it; the others read it as it stands.
 */
#include "base/Event.h"

AnyEvent::AnyEvent() = default;
AnyEvent::AnyEvent(const AnyEvent& other) = default;
AnyEvent& AnyEvent::operator=(const AnyEvent& other) = default;
AnyEvent::~AnyEvent() = default;

int AnyEvent::Count() const { return listeners_ ? listeners_->Count() : 0; }

bool AnyEvent::Any() const {
    return listeners_ && listeners_->Any([](const Listener& listener) { return listener.Alive(); });
}

List<AnyEvent::Listener>& AnyEvent::Own() {
    if (!listeners_)
        listeners_ = New<List<Listener>>();
    else if (!listeners_.Alone())
        listeners_ = New<List<Listener>>(*listeners_);
    return *listeners_;
}

int AnyEvent::Insert(Listener listener) {
    auto& list = Own();
    // Listeners whose object is gone are swept out here only when the list is full, not on each
    // registration.
    if (list.Full()) list.RemoveAll([](const Listener& known) { return !known.Alive(); });
    listener.number = ++lastNumber_;
    list.Add(std::move(listener));
    return lastNumber_;
}

int AnyEvent::FindLast(const Listener& wanted) const {
    for (int i = Count() - 1; i >= 0; i--) {
        auto& known = (*listeners_)[i];
        // Function objects never match, as they can't be compared; they go by number or owner.
        if (known.owner == wanted.owner && !known.function.Record() &&
            known.life.Identity() == wanted.life.Identity() &&  // not one that stood at that address before
            std::memcmp(known.operation, wanted.operation, sizeof wanted.operation) == 0)
            return i;
    }
    return -1;
}

bool AnyEvent::RemoveAt(int index) {
    // A failed search gives -1 and leaves the list uncopied.
    if (index >= 0) Own().RemoveAt(index);
    return index >= 0;
}

bool AnyEvent::Remove(int number) {
    return RemoveAt(listeners_ ? listeners_->FindIndex([&](auto& listener) { return listener.number == number; }) : -1);
}

void AnyEvent::RemoveOwner(const Referable* owner) {
    if (listeners_) Own().RemoveAll([&](auto& listener) { return listener.life.AsReferable() == owner; });
}
