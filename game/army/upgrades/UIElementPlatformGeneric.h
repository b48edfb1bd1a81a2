#pragma once
#include "game/ui/hud/UIGameBase.h"

class CharacterData;
class UIGameButton;
class UIImageLoader;
enum class ResourceType;
struct UnitUpgradeData;

namespace Velmo {
class Building;
}

// What the next upgrade of a unit costs, as a strip.
class UIElementPartUpgrade : public Component {
public:
    Ref<Image> backgroundImage;
    Ref<SceneObject> holderContent;
    Ref<Label> textCostA;  // tokens
    Ref<SceneObject> iconCostA_Capo, iconCostA_Follower, iconCostA_Artillery;
    Ref<SceneObject> holderCostB;
    Ref<Label> textCostB;  // special tokens
    Ref<Image> _iconSkullTag;
    Ref<Label> textCostValue, textFlowerCostValue;

    void OnSetData(Ptr<CharacterData> data);
    bool SetUpPrice(Ptr<Label> text, Ptr<CharacterData> data, ResourceType resource);
    void OnManageVisiblity(bool visible) { holderContent->SetActive(visible); }
};

// The card of a hero, follower or artillery unit, with what it does now.
class UIElementPlatformGeneric : public UIGameBase {
public:
    Ref<CharacterData> assignedData;
    Ref<Velmo::Building> currentAltar;
    Ref<UIGameButton> gameButton, gameButtonInfo;
    Ref<Image> imageBackground;
    Ref<Label> textLevel, textCharacterState;
    Ref<Image> imageCharacterState;
    Ref<UIRect> holderCharacterState;
    Ref<SceneObject> holderLocked;
    Ref<Label> textLocked;
    Ref<SceneObject> holderWeapon;
    Ref<Image> iconWeapon, iconWeaponType;
    Ref<Label> textWeaponLevel;
    Ref<UIElementPartUpgrade> extraElementUpgradePart;
    Ref<SceneObject> extraElementGradientFade;
    Ref<UIImageLoader> imageLoader;
    Shared<UnitUpgradeData> currentResearchData;
    std::string currentStateStr;
    bool interestedInRecover = true;  // else in research
    int lastUpdatedTimeVal = 0;

    void Initialize();
    void Initialize(Ptr<Velmo::Building> b);
    void Refresh();
    void ToggleSelect(bool state) {}
    void OnButtonClick();
    void OnButtonInfoClick();
    bool isResearching();
    bool isAssignedToAltar() const;
    bool isRecovering() const;
    void UpdateRecoverTime();
    void OnManageState(const std::string& state);
    void OnManageDisabledState(bool lockedState);
    void OnSetLockedInfo();

    void OnEnabled() override;
    void OnDisabled() override;
};

// A hero's picture that bobs over a spot in the world.
class HeroPin : public Component {
public:
    Ref<engine::SpriteRenderer> heroIcon;
    Ref<SceneObject> holderHero, holderTarget;

    void OnSetIcon(Ptr<Sprite> heroSprite);
    void OnShowPin();
    void OnHidePin();
    void OnRemove() { Object()->Destroy(); }
    void OnFrame() override;
};
