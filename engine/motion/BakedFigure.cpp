/*
 * Turns the clips of a controller into plain meshes and draws one of them by number. Bake poses a
 * temporary figure at fixed times and Freeze copies each pose, Get keeps the results for reuse,
 * and BakedRenderer picks the frame its material asks for. The first frame is the figure at rest;
 * each clip then owns an unbroken range of frames.
 */
#include "engine/motion/BakedFigure.h"

#include "engine/draw/Model.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Timeline.h"

FIELDS(engine::BakedRenderer, BASE(engine::MeshRenderer), model, controller)

namespace engine {

// What the figure looks like now, in all its sizes.
static Ref<Mesh> Freeze(const SkinnedRenderer& figure, const Mesh& rest) {
    Ref<Mesh> frozen = Mesh::Make(rest.name);
    frozen->vertices = rest.vertices;
    frozen->indices = rest.indices;
    for (const Mesh::Part& part : rest.parts) {
        Matrix4 place = figure.bones[part.bone]->World();
        for (uint32_t i = part.first; i < part.first + part.count; i++) {
            // Read from the rest mesh, not from the copy: a corner shared by several triangles
            // comes up more than once and would otherwise be moved twice.
            const Vertex& from = rest.vertices[rest.indices[i]];
            Vertex& vertex = frozen->vertices[rest.indices[i]];
            vertex.position = place.Point(from.position);
            vertex.normal = place.Direction(from.normal).Normalized();
        }
    }
    frozen->Changed();
    for (const Mesh::Coarser& size : rest.coarser) frozen->coarser.push_back({size.error, Freeze(figure, *size.mesh)});
    return frozen;
}

Ref<BakedMoves> BakedMoves::Bake(const std::string& model, Ptr<AnimationController> controller) {
    Ref<BakedMoves> baked = Create<BakedMoves>();
    baked->name = model;
    Ptr<SceneObject> figure = MakeFigure(model);
    auto renderer = figure->Get<SkinnedRenderer>();
    renderer->SetEnabled(false);
    baked->frames.Add(Freeze(*renderer, *renderer->mesh));
    for (const AnimationLayer& layer : controller->layers)
        for (const AnimationState& state : layer.states) {
            Ptr<AnimationClip> clip = controller->FindClip(state.clip.empty() ? state.name : state.clip);
            // A state without a clip gets no entry, so positions in clips can differ from those of
            // the states.
            if (!clip) continue;
            // Rounded up, and at least one frame: 0.5 seconds give 12 frames, at 0 to 11/24
            // seconds; 0.9 give 22.
            int first = baked->frames.Count(), count = std::max(int(std::ceil(clip->length * FramesPerSecond)), 1);
            for (int i = 0; i < count; i++) {
                clip->Apply(figure, float(i) / FramesPerSecond);
                baked->frames.Add(Freeze(*renderer, *renderer->mesh));
            }
            // endFrame is inclusive. The state's speed is only noted here; the frames are spaced
            // by the clip's own time.
            baked->clips.Add({state.name, first, first + count - 1, state.speed, clip->loop});
        }
    figure->Destroy();
    return baked;
}

Ref<BakedMoves> BakedMoves::Get(const std::string& model, Ptr<AnimationController> controller) {
    static Map<std::string, Ref<BakedMoves>> made;
    std::string key = model + " " + controller->name;
    // Controllers are told apart by name, and an entry whose Ref is empty is baked again.
    if (auto known = made.Find(key); known && *known) return *known;
    return made.Set(key, Bake(model, controller));
}
// The frames belong to this asset and go with it.
BakedMoves::~BakedMoves() {
    for (auto& frame : frames)
        if (frame) Asset::Destroy(frame);
}

Ptr<const BakedMoves> BakedRenderer::Moves() const {
    // Baked on first use; a later change of model or controller isn't noticed.
    if (!moves_) moves_ = BakedMoves::Get(model, controller);
    return moves_;
}
Bounds BakedRenderer::WorldBounds() const { return Placed(Moves()->frames[0]); }
void BakedRenderer::Collect(std::vector<DrawItem>& items, const Vector3& eye) {
    static const int frame = PropertyId("_displayFrame");
    auto& frames = Moves()->frames;
    // Fractions are cut off, so 12.9 shows frame 12, and numbers outside the range show the first
    // or last frame.
    mesh = frames[std::clamp(int(Current()->GetFloat(frame)), 0, frames.Count() - 1)];
    MeshRenderer::Collect(items, eye);
}

}  // namespace engine
