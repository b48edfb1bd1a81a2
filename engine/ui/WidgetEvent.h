/*
 * Holds what content wants to happen on a change next to what code wants, and raises the two in
 * that order. The Codec reads, writes and visits the content alone, so listeners added by code
 * aren't part of the JSON. For the same reason RemoveAll clears only the listeners, while Any
 * looks at both.
 */
#pragma once
#include "engine/scene/EventList.h"

namespace engine {
// What a widget tells when its value changes: entries from content, then the listeners that code added. An entry
// without a constant of its own gets the value.
template <class... Args>
class WidgetEvent {
public:
    template <class... Listener>
    int Add(Listener&&... listener) {
        return listeners_.Add(std::forward<Listener>(listener)...);
    }
    template <class Owner, class Operation>
    void AddOnce(const Owner& owner, Operation operation) {
        listeners_.AddOnce(owner, operation);
    }
    template <class... Listener>
    bool Remove(Listener&&... listener) {
        return listeners_.Remove(std::forward<Listener>(listener)...);
    }
    void RemoveAll() { listeners_.Clear(); }  // those from content stay
    bool Any() const { return !content.entries.Empty() || listeners_.Any(); }

    void Raise(Args... args) const {
        if (!content.entries.Empty()) {
            // The values are filled into a copy. Written into content, a first value of 3 would
            // pass for the entry's own constant, and a later Raise with 5 would send 3 again.
            EventList list = content;
            // An entry has room for one value, so with none or several arguments the entries run
            // as they are.
            if constexpr (sizeof...(Args) == 1)
                for (auto& entry : list.entries)
                    if (!entry.with.Present()) entry.with = ToJson(args...);
            list.Run();
        }
        listeners_.Raise(args...);
    }

    EventList content;

private:
    Event<Args...> listeners_;
};
}  // namespace engine

template <class... Args>
struct Codec<engine::WidgetEvent<Args...>> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::WidgetEvent<Args...>& value, const Json& json, Reading& reading) {
        return Codec<engine::EventList>::Read(value.content, json, reading);
    }
    static Json Write(const engine::WidgetEvent<Args...>& value) {
        return Codec<engine::EventList>::Write(value.content);
    }
    static void Visit(engine::WidgetEvent<Args...>& value, const RefVisitor& visitor) {
        Codec<engine::EventList>::Visit(value.content, visitor);
    }
};
