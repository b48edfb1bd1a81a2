#include "engine/content/Asset.h"

namespace engine {
namespace {

std::vector<Asset*>& Everything() {
    static auto* all = new std::vector<Asset*>;  // outlives assets that are destroyed at the very end
    return *all;
}

}  // namespace

Asset::Asset() : instanceId_(-2), place_(Everything().size()) {
    static int next = -2;  // scene objects count upwards
    instanceId_ = next;
    next -= 2;
    Everything().push_back(this);
}

Asset::~Asset() {
    ForgetRefs();
    Everything().back()->place_ = place_;
    Everything()[place_] = Everything().back();
    Everything().pop_back();
}

void Asset::Destroy(Ptr<Asset> asset) {
    if (!asset) return;
    Guard("an asset's end", [&] { asset->OnDestroyed(); });
    delete asset;
}

const std::vector<Asset*>& Asset::All() { return Everything(); }

}  // namespace engine
