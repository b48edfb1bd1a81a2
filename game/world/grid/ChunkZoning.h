#pragma once
#include "game/ui/widgets/Percentage.h"

class Chunk;
class World;
struct WorldSettingsData;
namespace Velmo {
class Building;
}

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

    // A piece of the outline, turned in steps of 90 degrees.
    enum class Shape { Empty, Side, CornerOut, CornerIn, DoubleCorner };
    struct Piece {
        Shape shape = Shape::Empty;
        int angle = 0;
        bool operator==(const Piece&) const = default;
    };

    Ref<SceneObject> _side, _empty, _cornerIn, _cornerOut, _doubleCorner;
    Ref<World> _world;
    int _outline = 1;  // cells around each footprint
    bool _includeTraps = false;
    ChunkColoringSettings homeColoring, multiplayerColoring, missionColoring;
    Map<Ref<Chunk>, Shared<ChunkZoneData>> _zoneDictionary;
    float _timer = 0;
    bool isRefreshDue = false;  // once a frame, however many buildings move
    bool fadeOutZone = false;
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
    Piece PieceFor(Ptr<Chunk> chunk) const;

    void OnPercentageChanged(float percentage) override { SetAlpha(percentage); }
    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;
    void OnDisabled() override;
    void OnDestroyed() override;

private:
    void OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    bool MakesZone(const Velmo::Building& building) const;
    List<Ref<Chunk>> Collect() const;
    void Draw(ChunkZoneData& cell);
    const ChunkColoringSettings& Coloring() const;
    void SetAlpha(float alpha);
    void RequestFadeOut();
    void Pulse();
};
