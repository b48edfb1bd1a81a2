#include "base/Base.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    std::string_view text(reinterpret_cast<const char*>(data), size);
    Json json = Json::TryParse(text);
    if (json.IsNone()) return 0;
    // What was read can be written and read again as the same.
    if (!(Json::Parse(json.Write()) == json) || !(Json::Parse(json.Pretty()) == json)) std::abort();
    json.Merge(json.Copy());
    return 0;
}
