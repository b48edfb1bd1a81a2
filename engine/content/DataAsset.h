#pragma once
#include <string>

#include "base/Fields.h"
#include "engine/content/Asset.h"

namespace engine {
// Definitions and settings as typed objects, made from a text in content/ by the name of their type:
//
//     { "type": "GamePoolingData", "pools": [ … ] }
//
// There is one object for each file, whoever asks. Configuration changes it in place, so references stay valid.
class DataAsset : public Asset {
public:
    virtual void OnLoaded() {}  // once, when all fields are set

    // Changes the given fields and keeps the rest. References are texts, as in templates.
    void Fill(const Json& fields);

protected:
    DataAsset() = default;
};
}  // namespace engine

template <class T>
requires std::is_base_of_v<engine::DataAsset, T>
struct TypeTraits<T> {
    using Root = engine::DataAsset;
    static constexpr uint8_t flags = 0;
};
