#include "base/VectorFields.h"

FIELDS(Rect, x, y, width, height)

bool ReadFloats(float* values, int count, const char* names, const Json& json) {
    if (json.IsList()) {
        int given = std::min(json.Count(), count);
        for (int i = 0; i < given; i++) {
            if (!json[i].IsNumber()) return false;
            values[i] = json[i].Float();
        }
        return given > 0;
    }
    if (!json.IsObject()) return false;
    for (int i = 0; i < count; i++)
        if (const Json* value = json.Find(std::string_view(names + i, 1))) values[i] = value->Float(values[i]);
    return true;
}

Json WriteFloats(const float* values, int count, const char* names) {
    Json json = Json::Object();
    for (int i = 0; i < count; i++) json.Add(std::string_view(names + i, 1), values[i]);
    return json;
}
