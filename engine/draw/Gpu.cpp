#include "engine/draw/Gpu.h"

#include "engine/draw/Graphics.h"
#include "engine/draw/UIBatch.h"

namespace engine {
bool Gpu::On() {
    return false;
}
void Gpu::Forget(Texture&) {}
void Gpu::Forget(RenderTexture&) {}
void Gpu::Forget(Mesh&) {}
void Gpu::Forget(UIBatch&) {}
std::vector<uint8_t> Gpu::Read(const RenderTexture&) {
    return {};
}
}  // namespace engine
