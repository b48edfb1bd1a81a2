#include "game/army/upgrades/UIElementPlatformGeneric.h"

#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIElementPartUpgrade, backgroundImage, holderContent, textCostA, iconCostA_Capo, iconCostA_Follower,
       iconCostA_Artillery, holderCostB, textCostB, _iconSkullTag, textCostValue, textFlowerCostValue)
FIELDS(UIElementPlatformGeneric, BASE(UIGameBase), gameButton, gameButtonInfo, imageBackground, textLevel,
       textCharacterState, imageCharacterState, holderCharacterState, holderLocked, textLocked, holderWeapon,
       iconWeapon, iconWeaponType, textWeaponLevel, extraElementUpgradePart, extraElementGradientFade, imageLoader)
OPERATIONS(UIElementPlatformGeneric, OnButtonClick, OnButtonInfoClick)
FIELDS(HeroPin, heroIcon, holderHero, holderTarget)
OPERATIONS(HeroPin, OnShowPin, OnHidePin, OnRemove)

void UIElementPartUpgrade::OnSetData(Ptr<CharacterData> data) { UNBUILT; }
bool UIElementPartUpgrade::SetUpPrice(Ptr<Label> text, Ptr<CharacterData> data, ResourceType resource) {
    return UNBUILT;
}

void UIElementPlatformGeneric::Initialize() { UNBUILT; }
void UIElementPlatformGeneric::Initialize(Ptr<Velmo::Building> b) { UNBUILT; }
void UIElementPlatformGeneric::Refresh() { UNBUILT; }
void UIElementPlatformGeneric::OnButtonClick() { UNBUILT; }
void UIElementPlatformGeneric::OnButtonInfoClick() { UNBUILT; }
bool UIElementPlatformGeneric::isResearching() { return UNBUILT; }
bool UIElementPlatformGeneric::isAssignedToAltar() const { return UNBUILT; }
bool UIElementPlatformGeneric::isRecovering() const { return UNBUILT; }
void UIElementPlatformGeneric::UpdateRecoverTime() { UNBUILT; }
void UIElementPlatformGeneric::OnManageState(const std::string& state) { UNBUILT; }
void UIElementPlatformGeneric::OnManageDisabledState(bool lockedState) { UNBUILT; }
void UIElementPlatformGeneric::OnSetLockedInfo() { UNBUILT; }
void UIElementPlatformGeneric::OnEnabled() {
    UIGameBase::OnEnabled();
    UNBUILT;
}
void UIElementPlatformGeneric::OnDisabled() {
    UIGameBase::OnDisabled();
    UNBUILT;
}

void HeroPin::OnSetIcon(Ptr<Sprite> heroSprite) { UNBUILT; }
void HeroPin::OnShowPin() { UNBUILT; }
void HeroPin::OnHidePin() { UNBUILT; }
void HeroPin::OnFrame() { UNBUILT; }
