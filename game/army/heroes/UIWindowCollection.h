#pragma once
#include "game/combat/sim/records/Kinds.h"
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class UIAbilitySlot;
class UIAttachmentArmor;
class UIAttachmentInfo;
class UIAttachmentWeapon;
class UIBetterGearNotification;
class UICapoAttachment;
class UIGameButton;
class UIIconAttachment;
class UISelectableList;
class UIUnitColelction;
struct AttachmentServerData;
struct CollectionItem;
struct HandledNetworkResponse;
struct HeroInstanceInfo;

// All heroes on a stage of their own, where the player dresses them. Callers load that scene first.
class UIWindowCollection : public UIWindow {
public:
    UIWindowCollection() { viewAssetPath = "ui/army/UIRodoVadavezuriView"; }
    void Initialize(int capoId, bool attachmentChangeView, CapoAttachmentType attachmentType, Ptr<UIWindow> windowBack,
                    bool OwnerIsHomePlayer, const Shared<CollectionItem>& gearOverride = {});
    void Initialize();  // on the list
    void Initialize(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer);
    static void ShowCapoInfo(Ptr<CharacterData> data);
    static void OpenCapoInfo(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer);
};

class UIRodoVadavezuriView : public UIView {
public:
    Ref<UISelectableList> _unitList, _attachmentList;
    Ref<SceneObject> _tabMain, _tabSelectWeapon;
    Ref<Label> _capoTitle, _capoLevelText;
    Ref<SceneObject> _capoMaxLevelHolder;
    Ref<Label> _capoBaseDamage, _capoBaseHitpoints, _capoBaseMobility, _capoRange;
    Ref<UIIconAttachment> _iconWeapon, _iconLegArmor, _iconTorsoArmor;
    Ref<UIGameButton> _changeWeaponButton, _changeTorsoArmorButton, _changeLegsArmorButton;
    Ref<UIAbilitySlot> _abilitySlot;
    Ref<SceneObject> _levelRequiredContainer;
    Ref<Label> _levelRequired, _levelRequiredBuilding;
    Ref<UIAttachmentInfo> _attachmentInfo;
    Ref<UIGameButton> _attachmentAssignButton, _attachmentRemoveButton;
    List<Ref<UIBetterGearNotification>> _betterGearNotifications;
    Ref<UIAttachmentWeapon> _weaponButtonTemplate;
    Ref<UIAttachmentArmor> _armorButtonTemplate;
    Ref<SceneObject> _capoButtonTemplate, _placholderCapo, _capoSelectPanel;
    bool _assignAttachment = false;  // what was asked for last; false: a removal
    CapoAttachmentType _currentAttachmentSection = CapoAttachmentType::none;
    Ref<CharacterData> _currentCharData;
    Shared<HeroInstanceInfo> _currentHeroInstanceInfo;
    bool _openedForWeaponView = false;
    bool _ownerIsHomePlayer = true;
    Shared<CollectionItem> GearOverride;  // tried on instead of the worn piece
    bool firstItemSelect = true;
    bool ignoreAutoSelect = false;
    Shared<AttachmentServerData> dataToAssignAfterAnim;

    void Initialize(int capoId, bool attachmentChangeView, CapoAttachmentType attachmentType, Ptr<UIWindow> windowBack,
                    bool OwnerIsHomePlayer);
    void Initialize(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer);
    void SelectSpecificCharacter(int id);
    void SetHeroData(const Shared<HeroInstanceInfo>& info, bool playFolley);
    void ShowAttachmentChangeView(bool state);
    void OpenAttachmentChangeView(CapoAttachmentType attachmentType);
    void FilterVisibleAttachments(CapoAttachmentType targetType);
    void OnAttachmentSelect(Ptr<UIGameButton> button);
    void OnSelect(Ptr<UIGameButton> button);
    void OnButtonAssignWeapon();
    void RemoveWeapon();
    void OnChangeAccepted(HandledNetworkResponse& response);
    void SelectAttacmentByID(const std::string& id);
    void OnChangeCapoAttachment();
    void OnShowAbilityInfo();
    void OnShowAbilityInfoVideo();
    void ShowCapoInfoLocal();
    void OnButtonBackToMain();
    void RefreshAttachmentButtons();
    void AttachmentsAvailable(int& weapons, int& torsos, int& legs);
    void RefreshLockedState();
    void RefreshAssignButtonState();
    void InitializeAbilities();
    Ptr<UICapoAttachment> SelectedAttachment() const;
    Ptr<UIUnitColelction> SelectedCapo() const;

    void OnClose() override;
};
