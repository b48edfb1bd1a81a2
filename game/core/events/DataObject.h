#pragma once
#include "game/core/generic/Any.h"

namespace Constant::Data {
// What an event carries: values by name. One object reaches every listener, so a change is seen by the next.
//
//     onEvent.FireEvent("GAME_WORLD_CHANGED", New<DataObject>("world", world));
//     World* world = data->Get<World*>("world");
class DataObject {
public:
    DataObject() = default;
    template <class... Rest>
    DataObject(const std::string& key, Any data, Rest... rest) : DataObject(rest...) {
        Add(key, std::move(data));
    }

    void Add(const std::string& key, Any data);  // fails on a key that is there already
    bool Remove(const std::string& key);
    bool Contains(const std::string& key) const { return _data.Contains(key); }
    Any Get(const std::string& key) const { return _data.Get(key); }  // a none when it is missing
    template <class T>
    Checked<T> Get(const std::string& key, T fallback = T()) const {
        return Get(key).template As<T>(fallback);
    }
    int Count() const { return _data.Count(); }
    List<std::string> Keys() const;
    std::string ToString() const;  // every key with the type of its value, for the log

    Map<std::string, Any> _data;
};
}  // namespace Constant::Data

using Constant::Data::DataObject;
