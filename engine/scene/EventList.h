#pragma once
#include <string>

#include "base/Event.h"
#include "base/Fields.h"

namespace engine {
// What happens when something is pressed, ends or changes. Content lists entries "target, operation, one constant";
// code adds listeners of its own. The entries run first, in their order; one without its target is skipped, and a
// failing one ends only itself.
//
//     "press": "OnNo"                                      an operation of the screen
//     "press": ["OnTab", 2]
//     "press": [{ "on": "tabs.UITabs", "call": "Select", "with": 2 }, …]
class EventList {
public:
    struct Entry {
        Ref<Referable> on;
        std::string call;
        Json with;
        Ref<Referable> object;  // when the operation takes an object
    };

    template <class... Args>
    int Add(Args&&... args) {
        return listeners_.Add(std::forward<Args>(args)...);
    }
    template <class Owner, class Operation>
    void AddOnce(const Owner& owner, Operation operation) {
        listeners_.AddOnce(owner, operation);
    }
    template <class... Args>
    bool Remove(Args&&... args) {
        return listeners_.Remove(std::forward<Args>(args)...);
    }
    void RemoveAll() { listeners_.Clear(); }  // those from content stay
    void Run() const;
    bool Any() const { return !entries.Empty() || listeners_.Any(); }

    List<Entry> entries;

private:
    Event<> listeners_;
};
}  // namespace engine

template <>
struct Codec<engine::EventList> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::EventList& value, const Json& json, Reading& reading);
    static Json Write(const engine::EventList& value);
    static void Visit(engine::EventList& value, const RefVisitor& visitor);
};
