/*
 * Runs the operations that content hangs on an event, then the listeners added by code, and
 * converts the content part from and to JSON. Read() turns each accepted form into entries and
 * finds their targets through the reading's resolver; Run() calls them by name.
 */
#include "engine/scene/EventList.h"

#include "base/Guard.h"
#include "engine/scene/SceneObject.h"

namespace engine {
void EventList::Run() const {
    // A copy, as an operation may change this list while the pass is still going over it.
    auto now = entries;
    for (auto& entry : now)
        if (entry.on)
            Guard(entry.call, [&] {
                // An object hands the call to whichever of its components knows it.
                CallConstant constant{entry.with, entry.object};
                auto object = As<SceneObject>(entry.on);
                // False means that nobody knew the operation. The throw then goes to this entry's
                // Guard, and the next entry still runs.
                if (object ? object->Send(entry.call, constant) : CallOperation(entry.on, entry.call, constant)) return;
                throw Error("there is no such operation on " + TypeName(typeid(*entry.on)));
            });
    listeners_.Raise();
}
}  // namespace engine

using engine::EventList;

bool Codec<EventList>::Read(EventList& value, const Json& json, Reading& reading) {
    auto add = [&](const Json& on, const Json& call, const Json& with) {
        EventList::Entry entry;
        entry.call = call.Text();
        entry.with = with;
        // Without a resolver the entry keeps no target, and Run() passes over it.
        if (reading.resolve) {
            // Without a target the nearest component that knows the operation is meant.
            entry.on = reading.resolve(on.Present() ? on : Json::Object("operation", call), typeid(Referable));
            if (with.IsObject() && with.Has("object"))
                entry.object = reading.resolve(with["object"], typeid(Referable));
        }
        value.entries.Add(std::move(entry));
    };
    // Refused before the list is cleared, so a wrong kind of value leaves the old entries in
    // place.
    if (!json.IsText() && !json.IsList() && !json.IsObject()) return false;
    value.entries.Clear();
    if (json.IsText())
        add({}, json, {});
    else if (json.IsObject())
        add(json["on"], json["call"], json["with"]);
    else if (json[0].IsText())
        add({}, json[0], json[1]);
    else
        for (auto& entry : json.Items()) add(entry["on"], entry["call"], entry["with"]);
    return true;
}

// Writes the operation and its constant; the resolved refs are left out.
Json Codec<EventList>::Write(const EventList& value) {
    Json json = Json::List();
    for (auto& entry : value.entries) json.Add(Json::Object("call", entry.call, "with", entry.with));
    return json;
}

// The visitor's answer replaces each ref that is set; unset ones aren't shown to it.
void Codec<EventList>::Visit(EventList& value, const RefVisitor& visitor) {
    for (auto& entry : value.entries) {
        if (entry.on) entry.on = visitor(entry.on);
        if (entry.object) entry.object = visitor(entry.object);
    }
}
