#pragma once
#include "game/Game.h"

class Chunk;
class World;
struct VillageBaseJson;
struct WorldSettingsData;
namespace engine {
class SkinnedRenderer;
}

// From cell indexes to axes and positions, and back.
struct WorldUtility {
    static int AxisToId(int horizontal, int vertical, int maxHorizontal, int maxVertical) {
        return vertical + horizontal * maxVertical;
    }
    static void IdToAxis(int index, int& horizontal, int& vertical, int maxHorizontal, int maxVertical) {
        horizontal = index / maxVertical;
        vertical = index % maxVertical;
    }
    static void WorldPositionToAxis(const Vector3& worldPos, int& horizontal, int& vertical, Ptr<const World> w);
    static List<Shared<Chunk>> CreateArray(int maxWidth, int maxHeight, List<Ref<Chunk>>& unoccupiedTiles,
                                           Ptr<World> w);
    static int GetChunkAmount(const List<Vector3>& path);  // its length in cells
};

// The way into the scene that holds a world beside the home world.
class WorldView : public Component {
public:
    static Ref<WorldView> Instance;

    Ref<World> ActiveWorld;
    Ref<Material> mat;

    void Initialize(const WorldSettingsData& settings, const Shared<VillageBaseJson>& commonJson);
    static void Unload();

    void OnCreated() override { Instance = this; }
};

class WorldText : public Component {
public:
    Ref<Label> _textComponent;

    void SetText(const std::string& text);
    void SetColor(const Color& color);
};

// Lies under a unit that is being dragged to where it shall fight.
class WorldTargetArrow : public Component {
public:
    List<Ref<engine::SkinnedRenderer>> renderers;

    void AssignMaterialToRenderers(Ptr<Material> m);
};
