#pragma once
#include "game/Game.h"
#include "game/combat/sim/draw/CSDraw.h"
#include "game/combat/sim/objects/CsEnums.h"

class CombatInstance;
class CsBaseVisuals;
class CsBuilding;
class CsBuildingVisuals;
class CsCharacterVisuals;
class CsUnit;
enum class BuildingType;

// What a draw command sees of the shown battle.
class ICombatDrawField {
public:
    virtual Ptr<CsBaseVisuals> GetObject(int idx) = 0;  // by combat index
    virtual void CreateEffect(int2 pos, const std::string& objectId) = 0;

protected:
    ~ICombatDrawField() = default;
};

namespace CSDraw {
void Execute(const Base& command, ICombatDrawField& field);
}
extern template struct ItemFunctions<CSDraw::Base>;  // so many kinds of commands take a second to compile

// Shows the battle that the simulation computes: an object of the scene for each of the field's, and each draw command
// once its step has been computed. Only one may be enabled.
class CSimulationDraw : public Component, public ICombatDrawField {
public:
    static Ref<SceneObject> _fieldPivot;

    // Which corners of a cell of the red zone are open.
    struct TileBitInfo {
        bool cornerTopLeft = false;
        bool cornerTopRight = false;
        bool cornerBotLeft = false;
        bool cornerBotRight = false;

        int SpriteIndex() const { return cornerTopLeft + 2 * cornerTopRight + 4 * cornerBotLeft + 8 * cornerBotRight; }
        int ReverseIndex() const { return 15 - SpriteIndex(); }
    };

    Ref<SceneObject> _fieldPivotRef;
    Ref<CsCharacterVisuals> _prefabUnit;
    Ref<CsBuildingVisuals> _prefabBuilding;
    List<Ref<SceneObject>> _outlMeshTemplates;  // by tile code
    Color _outlMeshColor = Color::White;
    Ref<SceneObject> _outlParent;
    Ref<SceneObject> _wallParent;
    List<Ref<CsCharacterVisuals>> _units;  // in the simulation's order, as the next three
    List<Ref<CsBuildingVisuals>> _buildings;
    List<Ref<CsCharacterVisuals>> _defenders;
    List<Ref<CsCharacterVisuals>> _healers;
    bool _combatStarted = false;
    Map<int, List<CSDraw::Base>> _actionDictionary;  // by due step
    List<CSDraw::Base> _actionQueue;                 // due at the next frame
    Ref<CsCharacterVisuals> lastSpawnedUnit;
    Set<int2> _ocupiedChunks;
    Map<int2, Ref<SceneObject>> _outlineMeshes;
    Ref<Material> _outlSharedMaterial;
    float _outlHideTime = 120;  // engine time; -1: it stays
    Set<int2> _wallChunks;
    Map<int2, Ref<SceneObject>> _wallPillars;
    Map<int2x2, Ref<SceneObject>> _wallSides;

    static Ptr<CombatInstance> CurrentCombat();
    const List<Ref<CsBuildingVisuals>>& Buildings() const { return _buildings; }
    const List<Ref<CsCharacterVisuals>>& Units() const { return _units; }
    const List<Ref<CsCharacterVisuals>>& Defenders() const { return _defenders; }

    void Init(int2 mapSize);
    void Clear();
    Ptr<CsBaseVisuals> GetObject(int idx) override;
    void CreateEffect(int2 pos, const std::string& objectId) override;
    Ptr<CsBuildingVisuals> FindBuilding(BuildingType type) const;  // the first one, null for none
    Ptr<CsBuildingVisuals> FindBuilding(const std::function<bool(CsBuilding&)>& test) const;

    // ---- From the field's hundredths of a cell, or its cells, to the scene
    static Vector3 GetPos(int2 pos);
    static Vector3 GetBuildingPos(int2 cell);
    static Vector3 GetPos(const Vector3& localPos);

    // ---- Draw commands
    void AddAction(const CSDraw::Base& action);
    void ApplyAction(const CSDraw::Base& action) { CSDraw::Execute(action, *this); }
    void AddActionToDictionary(int step, const CSDraw::Base& action);
    void CalculateStep(int step);
    void QueueUpdate();

    // ---- What the field announces
    void ObjectStateChanged(Ptr<CsObject> obj, bool state);
    void AddUnit(Ptr<CsUnit> unit);
    void OnBuildingChanged(Ptr<CsBuilding> building, bool added);
    void InitBuildings(const Map<int2, CsBuilding*>& buildingChunks, const Set<int2>& red);
    void ShowWarning(CsWarningType type);
    void AddWarning(const std::string& key);

    // ---- The outline of the red zone
    void InitOutline();
    void SetShowOutline(bool show);
    void OnCombatStarted();
    void FadeOutline(bool show);
    void LaunchOutlinePulse();
    void SetOutlineAlpha(float alpha);
    void OutlineUpdate();
    void DrawOutline(const Map<int2, CsBuilding*>& buildingChunks, const Set<int2>& red);
    void DrawOutlineTile(int2 cell, int code);

    // ---- Walls
    void RefreshWallChunksAt(Ptr<CsBuildingVisuals> container, int2 pos);
    void OnWallChanged(Ptr<CsBuildingVisuals> visual, bool added);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

struct OutlineMeshInfo {
    float rotation = 0;
    Ref<SceneObject> tile;
};
