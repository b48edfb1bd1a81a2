/*
 * Implements the store of named values that an event carries.
 */
#include "game/core/events/DataObject.h"

namespace Constant::Data {
void DataObject::Add(const std::string& key, Any data) {
    // Adding never overwrites: with "world" present, a second Add of "world" throws. To replace a
    // value, remove the key first.
    if (!_data.TryAdd(key, std::move(data))) throw Error("the event data has \"" + key + "\" already");
}

bool DataObject::Remove(const std::string& key) { return _data.Remove(key); }

List<std::string> DataObject::Keys() const {
    List<std::string> keys;
    for (auto& entry : _data) keys.Add(entry.key);
    return keys;
}

std::string DataObject::ToString() const {
    std::string text = Format("Element Count: {0}", Count());
    for (auto& [key, value] : _data) text += Format("\n\t-key(\"{0}\")    type({1})", key, value.TypeName());
    return text;
}
}  // namespace Constant::Data
