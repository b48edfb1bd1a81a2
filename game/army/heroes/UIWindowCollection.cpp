#include "game/army/heroes/UIWindowCollection.h"

FIELDS(UIWindowCollection, BASE(UIWindow))
FIELDS(UIRodoVadavezuriView, BASE(UIView), _unitList, _attachmentList, _tabMain, _tabSelectWeapon, _capoTitle,
       _capoLevelText, _capoMaxLevelHolder, _capoBaseDamage, _capoBaseHitpoints, _capoBaseMobility, _capoRange,
       _iconWeapon, _iconLegArmor, _iconTorsoArmor, _changeWeaponButton, _changeTorsoArmorButton,
       _changeLegsArmorButton, _abilitySlot, _levelRequiredContainer, _levelRequired, _levelRequiredBuilding,
       _attachmentInfo, _attachmentAssignButton, _attachmentRemoveButton, _betterGearNotifications,
       _weaponButtonTemplate, _armorButtonTemplate, _capoButtonTemplate, _placholderCapo, _capoSelectPanel)
OPERATIONS(UIRodoVadavezuriView, OpenAttachmentChangeView, OnButtonAssignWeapon, RemoveWeapon, OnShowAbilityInfo,
           OnShowAbilityInfoVideo, ShowCapoInfoLocal, OnButtonBackToMain)

void UIWindowCollection::Initialize(int capoId, bool attachmentChangeView, CapoAttachmentType attachmentType,
                                    Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer,
                                    const Shared<CollectionItem>& gearOverride) {
    UNBUILT;
}
void UIWindowCollection::Initialize() { UNBUILT; }
void UIWindowCollection::Initialize(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack,
                                    bool OwnerIsHomePlayer) {
    UNBUILT;
}
void UIWindowCollection::ShowCapoInfo(Ptr<CharacterData> data) { UNBUILT; }
void UIWindowCollection::OpenCapoInfo(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack,
                                      bool OwnerIsHomePlayer) {
    UNBUILT;
}

void UIRodoVadavezuriView::Initialize(int capoId, bool attachmentChangeView, CapoAttachmentType attachmentType,
                                      Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer) {
    UNBUILT;
}
void UIRodoVadavezuriView::Initialize(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack,
                                      bool OwnerIsHomePlayer) {
    UNBUILT;
}
void UIRodoVadavezuriView::SelectSpecificCharacter(int id) { UNBUILT; }
void UIRodoVadavezuriView::SetHeroData(const Shared<HeroInstanceInfo>& info, bool playFolley) { UNBUILT; }
void UIRodoVadavezuriView::ShowAttachmentChangeView(bool state) { UNBUILT; }
void UIRodoVadavezuriView::OpenAttachmentChangeView(CapoAttachmentType attachmentType) { UNBUILT; }
void UIRodoVadavezuriView::FilterVisibleAttachments(CapoAttachmentType targetType) { UNBUILT; }
void UIRodoVadavezuriView::OnAttachmentSelect(Ptr<UIGameButton> button) { UNBUILT; }
void UIRodoVadavezuriView::OnSelect(Ptr<UIGameButton> button) { UNBUILT; }
void UIRodoVadavezuriView::OnButtonAssignWeapon() { UNBUILT; }
void UIRodoVadavezuriView::RemoveWeapon() { UNBUILT; }
void UIRodoVadavezuriView::OnChangeAccepted(HandledNetworkResponse& response) { UNBUILT; }
void UIRodoVadavezuriView::SelectAttacmentByID(const std::string& id) { UNBUILT; }
void UIRodoVadavezuriView::OnChangeCapoAttachment() { UNBUILT; }
void UIRodoVadavezuriView::OnShowAbilityInfo() { UNBUILT; }
void UIRodoVadavezuriView::OnShowAbilityInfoVideo() { UNBUILT; }
void UIRodoVadavezuriView::ShowCapoInfoLocal() { UNBUILT; }
void UIRodoVadavezuriView::OnButtonBackToMain() { UNBUILT; }
void UIRodoVadavezuriView::RefreshAttachmentButtons() { UNBUILT; }
void UIRodoVadavezuriView::AttachmentsAvailable(int& weapons, int& torsos, int& legs) { UNBUILT; }
void UIRodoVadavezuriView::RefreshLockedState() { UNBUILT; }
void UIRodoVadavezuriView::RefreshAssignButtonState() { UNBUILT; }
void UIRodoVadavezuriView::InitializeAbilities() { UNBUILT; }
Ptr<UICapoAttachment> UIRodoVadavezuriView::SelectedAttachment() const { return UNBUILT; }
Ptr<UIUnitColelction> UIRodoVadavezuriView::SelectedCapo() const { return UNBUILT; }
void UIRodoVadavezuriView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
