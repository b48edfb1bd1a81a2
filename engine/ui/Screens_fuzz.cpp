#include "engine/Engine.h"

extern "C" const char* const* FuzzSamples() {
    static const char* samples[] = {
        R"({"view":"Button","panel":"popup","column":[{"text":"a","says":"x"},{"row":[{"button":"b","caption":"no","press":["OnNo",2]},{"icon":"i","on":"tile","picture":"castle"}]}]})",
        R"({"list":"l","height":250,"panel":"inset","spacing":10,"sample":{"name":"Row","panel":"card","row":[{"text":"t"},{"slider":"s","value":0.5}]}})",
        R"({"canvas":{"order":3},"reference":[1920,1080],"stack":[{"input":"n","hint":"h"},{"dropDown":"d","options":["A","B"]},{"toggle":"t","on":true},{"pager":"p","pages":[{"says":"1"}]}]})",
        R"({"name":"a","tag":"World","layer":"ColliderInterest","position":[1,2,3],"parts":[{"type":"Slider","fill":"b","changed":[{"on":"b","call":"X","with":1}]}],"children":[{"name":"b","scale":2,"scroll":"s","grid":[{"progress":"p"}]}]})",
        R"({"carousel":"c","sample":{"line":true},"alpha":0.5,"mask":3,"at":"fill top","margin":[1,2,3,4],"grow":[1,2],"minimum":[3,4]})",
        nullptr};
    return samples;
}

// Whatever a template says, it is built, shown and laid out, or its mistakes are told.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    Json node = Json::TryParse({reinterpret_cast<const char*>(data), std::min(size, size_t(4000))});
    if (node.IsNone()) return 0;
    engine::SceneObject* sample = nullptr;
    Guard("a template", [&] { sample = engine::Templates::Build(node, "input"); });
    if (sample) sample->Copy();
    engine::App::Step();
    delete sample;
    engine::App::Reset();
    return 0;
}
