#pragma once
#include "game/ui/widgets/Percentage.h"

class Chunk;
class World;
struct WorldSettingsData;

struct ChunkColoringSettings {
    std::string worldType;
    Color minColor;
    Color maxColor;
};

struct ChunkZoneData {
    Ref<Chunk> chunk;
    Ref<SceneObject> gameObject;

    void SetRenderer(Ptr<SceneObject> renderer);
    void DestroyRenderer();
    Ptr<SceneObject> GetRenderer() const { return gameObject; }
};

// The zone around the buildings of a world, with its outline on the ground. No troops may be set down inside.
class ChunkZoning : public Percentage {
public:
    static constexpr float MaxTime = 4;  // seconds that the outline stays
    static Lasting<bool> RefreshOnInsert;
    static constexpr const char* coner = "CORNER";
    static constexpr const char* coner_grass = "CORNER_GRASS";
    static constexpr const char* side = "SIDE";

    Ref<SceneObject> _side, _empty, _cornerIn, _cornerOut, _doubleCorner;
    Ref<World> _world;
    int _outline = 1;  // cells around each footprint
    bool _includeTraps = false;
    ChunkColoringSettings homeColoring, multiplayerColoring, missionColoring;
    Map<Ref<Chunk>, Shared<ChunkZoneData>> _zoneDictionary;
    float _alpha = 0;
    float _timer = 0;
    bool a = false, b = false, c = false, d = false, e = false, f = false, g = false, h = false, i = false;
    bool didRefresh = false;
    bool fadeOutZone = false;
    bool isCorner = false;
    int neededAngle = 0;
    bool isRefreshedAtLeastOnce = false;
    bool waitForBattle = true;
    bool zoneVisible = false;

    void Refresh(bool showCz);
    void Show();
    void Hide();
    void OnUnitSpawned();
    bool Contains(Ptr<Chunk> chunk) const;
    bool WorldSupported() const;  // not in a visit
    void WorldChanged(const WorldSettingsData& newWorld);

    void OnCreated() override;
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnDisabled() override;
    void OnDestroyed() override;

private:
    void SetAlpha(float alpha);
};
