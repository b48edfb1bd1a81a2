/*
 * Feeds arbitrary bytes to the template builder and runs the outcome for one step of the app.
 * Bytes that parse as JSON are built as they are, while others steer changes to one of the
 * samples, so that they too get past the parser. Each input ends with a reset of the app.
 */
#include "engine/Engine.h"

extern "C" const char* const* FuzzSamples() {
    // Exchanged counts up to the null, so it has to stay last.
    static const char* samples[] = {
        R"({"view":"Button","panel":"popup","column":[{"text":"a","says":"x"},{"row":[{"button":"b","caption":"no","press":["OnNo",2]},{"icon":"i","on":"tile","picture":"castle"}]}]})",
        R"({"list":"l","height":250,"panel":"inset","spacing":10,"sample":{"name":"Row","panel":"card","row":[{"text":"t"},{"slider":"s","value":0.5}]}})",
        R"({"canvas":{"order":3},"reference":[1920,1080],"stack":[{"input":"n","hint":"h"},{"dropDown":"d","options":["A","B"]},{"toggle":"t","on":true},{"pager":"p","pages":[{"says":"1"}]}]})",
        R"({"name":"a","tag":"World","layer":"ColliderInterest","position":[1,2,3],"parts":[{"type":"Slider","fill":"b","changed":[{"on":"b","call":"X","with":1}]}],"children":[{"name":"b","scale":2,"scroll":"s","grid":[{"progress":"p"}]}]})",
        R"({"carousel":"c","sample":{"line":true},"alpha":0.5,"mask":3,"at":"fill top","margin":[1,2,3,4],"grow":[1,2],"minimum":[3,4]})",
        nullptr};
    return samples;
}

// Most changed texts are no JSON any more. Those pick a sample instead, in which some values are exchanged.
static Json Exchanged(const uint8_t* data, size_t size) {
    int samples = 0;
    while (FuzzSamples()[samples]) samples++;
    Json root = Json::Parse(FuzzSamples()[size % size_t(samples)]);
    // Nine bytes steer one exchange, and i ends at 72 at the latest, so there are at most nine.
    // Fewer than nine bytes leave the sample unchanged.
    for (size_t i = 0; i + 8 < size && i < 80; i += 9) {
        Json node = root;
        for (size_t depth = 0; depth < 6; depth++) {
            int count = node.Count(), at = count ? data[i + depth] % count : 0;
            if (count == 0) break;
            Json child = node.IsList() ? node[at] : node.Members()[size_t(at)].value;
            // A byte below 200 goes on into a child that has content; otherwise that level is
            // where a value is exchanged. Six descents in a row exchange nothing.
            if (data[i + depth] < 200 && child.Count() > 0) {
                node = child;
                continue;
            }
            // Nodes share their tree, which is how a change to node reaches root. Hence the copy:
            // root put into itself would never end.
            const Json values[] = {Json(-1e30),   Json(0),    Json("x"),    Json::List(),           Json::Object(),
                                   Json(nullptr), Json(true), Json("fill"), Json::Object("row", 1), root.Copy(),
                                   Json(1e9)};
            const Json& value = values[data[i + 7] % std::size(values)];
            if (node.IsList())
                node.SetAt(at, value);
            else
                node.Set(node.Members()[size_t(data[i + 8] % count)].key, value);
            break;
        }
    }
    return root;
}

// Whatever a template says, it is built, shown and laid out, or its mistakes are told.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    Json node = Json::TryParse({reinterpret_cast<const char*>(data), std::min(size, size_t(4000))});
    if (node.IsNone()) node = Exchanged(data, size);
    Ptr<engine::SceneObject> sample = nullptr;
    Guard("a template", [&] { sample = engine::Templates::Build(node, "input"); });
    if (sample) sample->Copy();
    engine::App::Step();
    delete sample;
    engine::App::Reset();
    return 0;
}
