#pragma once
#include "game/Game.h"

class UIButton;
class UISpriteNumber;
struct DistrictAttackData;
struct DistrictData;

// One of the looks of a node.
class MissionNodeReferences : public Component {
public:
    Ref<Image> Star1, Star2, Star3;
    Ref<Image> nodeVisual;
    Ref<UISpriteNumber> levelText;
    Ref<Label> defenseLevelText;
    Ref<SceneObject> SelectionBack;

    Ptr<SceneObject> Star1Parent() const { return Star1->Object()->Parent(); }
    Ptr<SceneObject> Star2Parent() const { return Star2->Object()->Parent(); }
    Ptr<SceneObject> Star3Parent() const { return Star3->Object()->Parent(); }
};

// A mission on the district map.
class MissionNode : public Component {
public:
    bool ShouldBeDefense = false;
    std::string districtId;
    int missionIndex = 0;  // in its district
    Shared<DistrictAttackData> attackData;
    int totalIndex = 0;  // among all of its kind
    bool isDefense = false;
    bool isFinal = false;
    Color lastColor;
    float lastAlphaValue = 0;
    bool lastStateIsTransparent = false;
    Ref<MissionNodeReferences> defaultTemplate, finalTemplate, defenseTemplate;

    Ptr<MissionNodeReferences> ActiveTemplate() const {
        return isDefense ? defenseTemplate : isFinal ? finalTemplate : defaultTemplate;
    }
    void Initialize(const std::string& districtId, int missionIndex, const Shared<DistrictAttackData>& aData, int t,
                    bool isLast);
    void SetTemplate();
    bool IsUnlocked() const;
    bool IsValidForDistrictAnimation(const std::string& dId) const { return districtId == dId; }
    void ToggleStars(bool state, bool forceToggleParent, bool parentEnabled);
    void ChangeAlpha(float value);  // below 0: back to that of its state
    void ToggleToTransparent(bool isTransparent);
    void ToggleSelection(bool state);
    void OnClickNode();

private:
    void Paint(const Color& color, const Color& mark);
};

// The path between two nodes.
class MissionNodeLink : public Component {
public:
    Ref<engine::Renderer> pathRenderer;
    Ref<MissionNode> startNode, endNode;

    bool IsValidForDistrictAnimation(const std::string& districtId) const;
    void ToggleNodeTransparecy(bool isTransparent, int districtIndex);
};

// Binds the map's nodes to the campaign. A finger that moves the map presses none of them, nor the attack button.
class MissionNodesHelper : public Component, public DragBegin {
public:
    List<Ref<MissionNode>> nodes;
    List<Ref<MissionNodeLink>> MissionNodeLinks;
    Ref<SceneObject> nodesParent, nodeLinksParent;
    Ref<Sprite> VisualNormal, VisualLastMission;

    Ptr<MissionNode> GetAttackNodeObjectByTotalIndex(int index) const;
    Ptr<MissionNode> GetDefenseNodeObjectByTotalIndex(int index) const;
    void InitMissionNodes();
    void SetupProgress();
    void AssignMaterialToStar(Ptr<MissionNode> node, int star, bool state);
    void ToggleSelection(Ptr<MissionNode> missionNode, bool selected) { missionNode->ToggleSelection(selected); }
    void GetMissionLinksAndAddComponentsIfHasNo();
    void RenameNodesEditMode();
    void OnDragBegin(PointerEvent&) override {}
};

// Stands on the chosen node, with the attack button.
class WorldMapSelector : public Component {
public:
    Ref<UIButton> btn;
    Ref<SceneObject> alternativeButton;
    Ref<UIButton> alternativeButtonBtn;
    Ref<CanvasGroup> fadeGroup;

    void OnAttack();
    void FadeIn();
    void FadeOut();
    void SetPosition(const Vector3& pos);
    void KeepOff(const List<Ref<MissionNode>>& nodes);  // its button lies over none of them where there is room
    void ToggleButtonAvailability(bool locked, Ptr<MissionNode> node);
};

class DistrictCloud : public Component {
public:
    List<Ref<ParticleSystem>> particles;

    void ShowInstant();
    void FadeOut();
};

class DistrictCloudCtrl : public Component {
public:
    List<Ref<DistrictCloud>> AllClouds;  // by area
};

// Stands at the border of the first locked district.
class DistrictGate : public Component {
public:
    Shared<DistrictData> dData, lData;  // behind it and before it
    Vector3 originPosition;

    void Initialize(const Shared<DistrictData>& data, const Shared<DistrictData>& lastData);
    void SetState();
    void RunUnlockAnimation();
    void OnFirstSeen();
    void Reset();
};
