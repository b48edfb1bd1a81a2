/*
 * Throws arbitrary bytes at the model text reader and aborts if a mesh comes back with an index
 * beyond its vertices. An Error from the reader is an accepted answer to bad text.
 */
#include "base/Base.h"
#include "engine/draw/Model.h"

extern "C" const char* const* FuzzSamples() {
    // The null pointer at the end marks where the list stops, as the caller gets no count.
    static const char* samples[] = {
        "box wall 2 1/2 2 at 0 0.2 0 bevel 0.1\nroof tile 3 1 2 wall plaster\nmirror xz\n round wood 0.1 1 sides 5 "
        "taper 0\nend\n",
        "define thing\n ball red 1 cut 0.3\n hoop gold 1 0.1\nend\nrepeat 4 step 1 0 0\n thing paint red blue turn "
        "20\nend\nlevel 2+\n thing\nend\n",
        "colour odd #123456 glow 1 scheme 2\npart arm at 0 1 0\n around 5 turn 90\n  beam odd 0.1 0 0 0 1 1 1 2 0 0\n "
        "end\nend\n",
        "slab stone 0.2 0 0 1 0 1 1\nwedge #AABBCC 1 1 1\nrock leaf 1 1 1 seed 4\nhip slate 1 1 2 rows 0.2\nuse "
        "kit\nbarrel\n",
        nullptr};
    return samples;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    try {
        // Cutting the input at 2000 bytes keeps the work for one run small.
        Ref<engine::Model> model = engine::Model::Read(
            std::string(reinterpret_cast<const char*>(data), std::min(size, size_t(2000))), "input", 2);
        for (const auto& part : model->parts)
            if (part.mesh)
                for (uint32_t index : part.mesh->indices)
                    if (index >= part.mesh->vertices.size()) std::abort();
        engine::Asset::Destroy(model);
    } catch (const Error&) {
    }
    return 0;
}
