/*
 * Declares a window and the view it shows for looking at heroes and changing their gear. The
 * window's Initialize overloads take what the caller wants shown: nothing, a hero by id, or a
 * hero's instance info. The view keeps that choice in its fields: the current hero, the gear
 * section, whose hero it is and how the view was opened. Its widgets fall into a list of heroes, a
 * main tab for one hero and a tab for the gear of one slot.
 */
#pragma once
#include "game/combat/sim/records/GearTypes.h"
#include "game/ui/windows/UIWindow.h"

// Heroes, widgets and records are only held through Ref, Ptr or Shared below, so declarations are
// enough. CapoAttachmentType is stored by value with a default, so its enum must be known in full.
class CharacterData;
class UIAbilitySlot;
class UIAttachmentInfo;
class UIBetterGearNotification;
class UICapoAttachment;
class UIGameButton;
class UIIconAttachment;
class UISelectableList;
class UIUnitColelction;
struct AttachmentServerData;
struct CollectionItem;
struct HeroInstanceInfo;

// All heroes on a stage of their own, where the player dresses them. Callers load that scene first.
class UIWindowCollection : public UIWindow {
public:
    UIWindowCollection() {
        viewAssetPath = "ui/army/UIRodoVadavezuriView";
        _useBackgroundTint = false;
    }
    // This overload names the gear slot; the one that takes instance info doesn't. Without
    // gearOverride the pointer is empty, and nothing is tried on.
    void Initialize(int capoId, bool attachmentChangeView, CapoAttachmentType attachmentType, Ptr<UIWindow> windowBack,
                    bool OwnerIsHomePlayer, const Shared<CollectionItem>& gearOverride = {});
    void Initialize();  // on the list
    void Initialize(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer);
    void Refresh();
    void Back() override;
    // Takes neither a window to go back to nor an owner, unlike OpenCapoInfo. Both are static, so
    // a caller needs no window instance at hand.
    static void ShowCapoInfo(Ptr<CharacterData> data);
    static void OpenCapoInfo(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer);
};

class UIRodoVadavezuriView : public UIView {
public:
    Ref<SceneObject> _capoSelectPanel;  // all heroes
    Ref<UISelectableList> _unitList;
    Ref<UIUnitColelction> _capoButtonTemplate;

    // ---- The hero
    Ref<SceneObject> _tabMain, _capoMaxLevelHolder;
    Ref<Label> _capoTitle, _capoLevelText;
    Ref<Label> _capoBaseDamage, _capoBaseHitpoints, _capoBaseMobility, _capoRange;
    Ref<UIAbilitySlot> _abilitySlot;
    Ref<UIIconAttachment> _iconWeapon, _iconTorsoArmor, _iconLegArmor;
    Ref<UIGameButton> _changeWeaponButton, _changeTorsoArmorButton, _changeLegsArmorButton;
    List<Ref<UIBetterGearNotification>> _betterGearNotifications;
    Ref<SceneObject> _levelRequiredContainer;
    Ref<Label> _levelRequired;
    Ref<UIGameButton> _upgradeButton;

    // ---- Its gear of one slot
    Ref<SceneObject> _tabSelectWeapon, _gearPanel;  // all pieces, and the chosen one
    Ref<UISelectableList> _attachmentList;
    Ref<UICapoAttachment> _gearButtonTemplate;
    Ref<UIAttachmentInfo> _attachmentInfo;
    Ref<UIGameButton> _attachmentAssignButton, _attachmentRemoveButton;

    // Stays none until a section is chosen.
    CapoAttachmentType _currentAttachmentSection = CapoAttachmentType::none;
    Ref<CharacterData> _currentCharData;
    Shared<HeroInstanceInfo> _currentHeroInstanceInfo;
    bool _openedForWeaponView = false;  // going back leaves the window
    bool _ownerIsHomePlayer = true;
    Shared<CollectionItem> GearOverride;  // tried on instead of the worn piece

    void Back() override;
    // Has no parameter for the owner or a tried on piece. _ownerIsHomePlayer and GearOverride hold
    // those, and start as the player's own hero with no override.
    void Initialize(int capoId, bool attachmentChangeView, CapoAttachmentType attachmentType);
    void Initialize(const Shared<HeroInstanceInfo>& info, bool OwnerIsHomePlayer);
    void SelectSpecificCharacter(int id);
    void SetHeroData(const Shared<HeroInstanceInfo>& info, bool playFolley);
    void OpenAttachmentChangeView(CapoAttachmentType attachmentType);
    void SelectAttacmentByID(const std::string& id);
    void OnAttachmentSelect(Ptr<UIGameButton> button);
    void OnButtonAssignWeapon();
    void RemoveWeapon();
    void OnChangeAccepted();
    void OnChangeCapoAttachment();  // the figure changes its armour in this moment
    void OnShowAbilityInfo();
    void OnShowAbilityInfoVideo();
    void ShowCapoInfoLocal();
    void UpgradeHero();
    void OnButtonBackToMain();
    Ptr<UICapoAttachment> SelectedAttachment() const;

    void OnOpen() override;
    void OnFirstFrame() override;
    void OnClose() override;
};
