/*
 * Shows the heroes one at a time with their numbers, gear and ability, and lets the player change
 * gear. The window opens first and then hands its view either a hero id or the record of a hero
 * from a battle. The view switches between a page for the hero and a page for the gear of one
 * slot. Both draw from _currentCharData and _currentHeroInstanceInfo, which must be set before the
 * helpers that draw run, and _ownerIsHomePlayer decides where the worn gear is read from. If the
 * stage is there, its model follows the selection and tries on gear before it is assigned.
 */
#include "game/army/heroes/UIWindowCollection.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/army/HeroesManager.h"
#include "game/army/UIUnit.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/heroes/HeroGear.h"
#include "game/army/heroes/UICapoAttachment.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/GearIcons.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/gear/ui/UIBetterGearNotification.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringHeroAbility.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"

FIELDS(UIWindowCollection, BASE(UIWindow))
FIELDS(UIRodoVadavezuriView, BASE(UIView), _capoSelectPanel, _unitList, _capoButtonTemplate, _tabMain, _capoTitle,
       _capoLevelText, _capoMaxLevelHolder, _capoBaseDamage, _capoBaseHitpoints, _capoBaseMobility, _capoRange,
       _abilitySlot, _iconWeapon, _iconTorsoArmor, _iconLegArmor, _changeWeaponButton, _changeTorsoArmorButton,
       _changeLegsArmorButton, _betterGearNotifications, _levelRequiredContainer, _levelRequired, _upgradeButton,
       _tabSelectWeapon, _gearPanel, _attachmentList, _gearButtonTemplate, _attachmentInfo, _attachmentAssignButton,
       _attachmentRemoveButton)
OPERATIONS(UIRodoVadavezuriView, OpenAttachmentChangeView, OnButtonAssignWeapon, RemoveWeapon, OnShowAbilityInfo,
           OnShowAbilityInfoVideo, ShowCapoInfoLocal, UpgradeHero, OnButtonBackToMain)

using Slot = CapoAttachmentType;

// May be null, so each use below checks it first.
static Ptr<RodoVadavezuriManager> Stage() { return RodoVadavezuriManager::instance; }

// ---- The window

void UIWindowCollection::Initialize(int capoId, bool attachmentChangeView, Slot attachmentType,
                                    Ptr<UIWindow> windowBack, bool OwnerIsHomePlayer,
                                    const Shared<CollectionItem>& gearOverride) {
    Open();
    // Id 0 means that no particular hero was asked for, and that isn't logged.
    if (capoId) GameplayAnalytics::LogCustomAction("Capo", "ManageViewOpened");
    auto view = ViewInstance<UIRodoVadavezuriView>();
    if (!view) return;
    SetFallbackWindow(windowBack);
    // Set before the view's Initialize, because that already draws the hero and asks whose gear it
    // is.
    view->_ownerIsHomePlayer = OwnerIsHomePlayer;
    view->GearOverride = gearOverride;
    view->Initialize(capoId, attachmentChangeView, attachmentType);
    for (auto* altar : Player::PrimaryWorld()->GetAllHeroesAltars())
        if (altar->placedHero) altar->placedHero->FinishWalk();
}
// Names no hero, so the view selects the first active card.
void UIWindowCollection::Initialize() { Initialize(0, false, Slot::WEAPON, nullptr, true); }
void UIWindowCollection::Initialize(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack,
                                    bool OwnerIsHomePlayer) {
    Open();
    SetFallbackWindow(windowBack);
    if (auto view = ViewInstance<UIRodoVadavezuriView>()) view->Initialize(info, OwnerIsHomePlayer);
}
// Nothing changes about a hero of somebody else, and on the page of gear there is nothing of the hero's own.
void UIWindowCollection::Refresh() {
    auto view = ViewInstance<UIRodoVadavezuriView>();
    if (!view || !view->_ownerIsHomePlayer) return;
    for (auto& button : view->_unitList->Buttons())
        if (auto card = button->Get<UIUnitColelction>()) {
            // Filling the card with its own hero again makes it take over what has changed since.
            // The availability look comes after it, as in OnOpen.
            card->Init(card->Data);
            card->_unit->HandleUnitAvailabilityVisual();
        }
    // Null makes SetHeroData fetch the hero's present state. The second argument is false because
    // the hero on show stays the same.
    if (view->_currentCharData && view->_tabMain->IsActive()) view->SetHeroData(nullptr, false);
}
// The back key leaves the page of gear first; the close button leaves the window at once.
void UIWindowCollection::Back() {
    auto view = isOpen() ? ViewInstance<UIRodoVadavezuriView>() : nullptr;
    // A window opened directly for gear has no hero page to go back to, so the back key leaves it
    // like any other window.
    bool isOnGearPage = view && !view->_openedForWeaponView && view->_tabSelectWeapon->IsActive();
    isOnGearPage ? view->OnButtonBackToMain() : UIWindow::Back();
}
void UIRodoVadavezuriView::Back() { controller->GoBack(); }
void UIWindowCollection::ShowCapoInfo(Ptr<CharacterData> data) {
    GameUI::GetWindow<UIWindowCharacterInfo>()->Open(data);
}
void UIWindowCollection::OpenCapoInfo(const Shared<HeroInstanceInfo>& info, Ptr<UIWindow> windowBack,
                                      bool OwnerIsHomePlayer) {
    // The former window closes before the heroes screen opens, and is handed on as the one to
    // return to.
    if (windowBack) windowBack->Close();
    // The callback may run later, so it holds its own copies and a reference to the window instead
    // of the raw pointer.
    HomeUI::ShowHeroes([info, windowBack = Ref<UIWindow>(windowBack), OwnerIsHomePlayer] {
        GameUI::GetWindow<UIWindowCollection>()->Initialize(info, windowBack, OwnerIsHomePlayer);
    });
}

// ---- All heroes

void UIRodoVadavezuriView::OnOpen() {
    UIView::OnOpen();
    HudManager::ToggleVinjet(false);
    // Keeps the list from selecting a card by itself while it is filled. Initialize selects one
    // afterwards.
    _unitList->needToEnsureSelection = false;
    for (auto& hero : Database::Characters()->GetHeroList()) {
        if (!hero->includeInLists) continue;
        auto card = SceneObject::CopyOf(_capoButtonTemplate, _unitList->Object());
        card->Init(hero);
        card->_unit->HandleUnitAvailabilityVisual();
        _unitList->AddItem(card->Get<UIGameButton>());
    }
    _unitList->OnSelectAction = [this](Ptr<UIGameButton> button) {
        auto hero = button->Get<UIUnitColelction>()->Data;
        // Selecting the shown hero again does nothing, which spares the model a restart.
        if (hero == _currentCharData) return;
        // Set before the call, as SetHeroData draws whichever hero is stored here.
        _currentCharData = hero;
        SetHeroData(nullptr, true);
    };
}
// Goes through the list and not straight to SetHeroData, so the card is marked and OnSelectAction
// draws the hero. An id without a card changes nothing.
void UIRodoVadavezuriView::SelectSpecificCharacter(int id) {
    for (auto& button : _unitList->Buttons())
        if (button->Get<UIUnitColelction>()->Data->id() == id) return _unitList->OnItemSelect(button);
}
// Sets all four parts together, so that one page is shown and the other hidden.
static void ShowGearPage(UIRodoVadavezuriView& view, bool shown) {
    GameUtility::SafeActive(view._tabSelectWeapon, shown);
    GameUtility::SafeActive(view._gearPanel, shown);
    GameUtility::SafeActive(view._tabMain, !shown);
    GameUtility::SafeActive(view._capoSelectPanel, !shown);
}
void UIRodoVadavezuriView::Initialize(int capoId, bool attachmentChangeView, Slot attachmentType) {
    // Remembered for the way back: it decides whether leaving the gear page also leaves the
    // window.
    _openedForWeaponView = attachmentChangeView;
    ShowGearPage(*this, false);
    capoId ? SelectSpecificCharacter(capoId) : _unitList->SelectFirstActive();
    // Comes after the selection, since the gear page needs the class of the selected hero.
    if (attachmentChangeView) OpenAttachmentChangeView(attachmentType);
}
// A hero as somebody had it in a battle. There is nothing to change.
void UIRodoVadavezuriView::Initialize(const Shared<HeroInstanceInfo>& info, bool OwnerIsHomePlayer) {
    _ownerIsHomePlayer = OwnerIsHomePlayer;
    _openedForWeaponView = false;
    ShowGearPage(*this, false);
    // ShowGearPage has just turned the list of heroes on, but here only this one hero may be seen.
    GameUtility::SafeActive(_capoSelectPanel, false);
    _currentCharData = Database::Characters()->GetHeroData(info->id);
    SetHeroData(info, true);
    // This and the locked buttons must follow SetHeroData, which sets the same widgets. For a hero
    // of the home player it could show the upgrade button and enable the change of gear.
    GameUtility::SafeActive(_upgradeButton, false);
    for (auto& button : {_changeWeaponButton, _changeTorsoArmorButton, _changeLegsArmorButton})
        button->SetInteractionState(false, 1);
}

void UIRodoVadavezuriView::OnFirstFrame() {
    UIView::OnFirstFrame();
    // If nobody initialized the view before its first frame, it starts with the first active hero.
    if (!_currentCharData) Initialize(0, false, Slot::WEAPON);
}

// ---- One hero

// Of somebody else's gear only the kind and the level are known.
static Shared<AttachmentServerData> Worn(const UIRodoVadavezuriView& view, Slot slot) {
    // The player's own gear comes from HeroGear. For somebody else a new record is built on each
    // call, so two calls don't return the same pointer.
    if (view._ownerIsHomePlayer) return HeroGear::Worn(view._currentCharData, slot);
    auto worn = view._currentHeroInstanceInfo->GetAttachment(slot);
    // An id below 1 marks an empty slot.
    if (!worn || worn->id < 1) return nullptr;
    return New<AttachmentServerData>("", worn->level, worn->id, -1, List<int>{}, ToText(slot));
}
// Groups thousands and keeps at most two decimals: 1234.5 becomes "1,234.5" and 80 stays "80".
static std::string Written(float number) { return Format("{0:#,0.##}", number); }
// The gear's own part stands behind it in green.
static std::string WithShare(float whole, float gear) {
    // A whole of 1200 with 200 from gear reads "1,200 (200)", the bracket in green. Without a gain
    // from gear the bracket is left out.
    return Written(whole) + (gear > 0 ? " <color=#02FF00>(" + Written(gear) + ")</color>" : "");
}
static void ShowNumbers(UIRodoVadavezuriView& view) {
    auto& hero = *view._currentCharData;
    auto& info = view._currentHeroInstanceInfo;
    float damage = 0, hitpoints = 0;
    for (auto slot : {Slot::WEAPON, Slot::TORSO, Slot::LEGS}) {
        auto piece = Worn(view, slot);
        if (!piece) continue;
        // Each piece may add damage, but only armour counts for hitpoints. A torso with a main
        // stat of 300 and legs with 200 give 500, whatever the main stat of the weapon is.
        damage += piece->valueDPS();
        if (slot != Slot::WEAPON) hitpoints += piece->MainStatValue();
    }
    // Without a weapon, or with one the database doesn't know, this is null and the range below is
    // shown as 0.
    auto weapon = info->weapon ? Database::Gear()->GetGearDataById(info->weapon->id, Slot::WEAPON) : nullptr;
    // The damage of the gear is added here, because the hero's part is asked for alone. The
    // hitpoints are passed on as they come, and the sum from above only fills their bracket.
    GameUtility::SafeText(view._capoBaseDamage, WithShare(hero.GetOnlyHeroDamage(info) + damage, damage));
    GameUtility::SafeText(view._capoBaseHitpoints, WithShare(hero.GetTotalHitpoints(info), hitpoints));
    GameUtility::SafeText(view._capoBaseMobility, Written(hero.GetTotalMobility(info)));
    GameUtility::SafeText(view._capoRange, Written(weapon ? weapon->GetLevelData(info->weapon->level).attackRange : 0));
}
static void ShowGear(UIRodoVadavezuriView& view) {
    auto& info = *view._currentHeroInstanceInfo;
    auto show = [&](const Ref<UIIconAttachment>& icon, Slot slot) {
        auto worn = info.GetAttachment(slot);
        auto piece = Worn(view, slot);
        // An entry with an id below 1 is passed as null, as in Worn. The icon gets the id of a
        // piece only if it belongs to the player.
        icon->Init(worn && worn->id > 0 ? worn : nullptr, slot, piece && view._ownerIsHomePlayer ? piece->id : "");
    };
    show(view._iconWeapon, Slot::WEAPON);
    show(view._iconTorsoArmor, Slot::TORSO);
    show(view._iconLegArmor, Slot::LEGS);
}
static void ShowChangeButtons(UIRodoVadavezuriView& view) {
    auto& hero = *view._currentCharData;
    auto allow = [&](const Ref<UIGameButton>& button, Slot slot, const char* none) {
        // A button is enabled if the player owns the hero and has gear of that class for the slot.
        // A missing hero is explained first, with the level that unlocks it; only for an owned
        // hero does the text say that gear is lacking.
        bool isOwned = hero.IsAvailableForUser();
        bool hasAny = !Managers::Attachments()->GetAviableAttachments(hero.ClassType(), slot).Empty();
        button->SetInteractionState(
            isOwned && hasAny, 0.5f,
            isOwned ? Words(none, hero.Name()) : Words("error_collection4", hero.Name(), hero.UnlocksAtLevel()));
    };
    allow(view._changeWeaponButton, Slot::WEAPON, "error_collection1");
    allow(view._changeTorsoArmorButton, Slot::TORSO, "error_collection3");
    allow(view._changeLegsArmorButton, Slot::LEGS, "error_collection2");
    // Somebody else's hero gets no hint of better gear, since the player couldn't put it on.
    for (auto& badge : view._betterGearNotifications)
        GameUtility::SafeActive(
            badge, view._ownerIsHomePlayer && UIBetterGearNotification::HasBetterGear(&hero, badge->_attachmentType));
}
static void ShowLock(UIRodoVadavezuriView& view) {
    auto& hero = *view._currentCharData;
    // A hero of somebody else isn't shown as locked, even if the player doesn't own that hero yet.
    bool isLocked = view._ownerIsHomePlayer && !hero.IsAvailableForUser();
    GameUtility::SafeActive(view._levelRequiredContainer, isLocked);
    GameUtility::SafeActive(view._upgradeButton, view._ownerIsHomePlayer && !isLocked && !hero.HasMaximumLevel());
    GameUtility::SafeText(view._levelRequired,
                          Words("unit_unlock_header", UnitResearch::TeacherName(hero), hero.UnlocksAtLevel()));
}
void UIRodoVadavezuriView::SetHeroData(const Shared<HeroInstanceInfo>& info, bool playFolley) {
    // Without a given record the hero's present one is fetched. This comes first because the
    // helpers below read the stored record and not the parameter.
    _currentHeroInstanceInfo = info ? info : _currentCharData->GetHeroInstanceInfo();
    GameUtility::SafeText(_capoTitle, _currentCharData->Name());
    // A level of 0 is shown as 1, while the badge below is checked against the real level.
    GameUtility::SafeText(_capoLevelText, ToText(std::max(1, _currentHeroInstanceInfo->level)));
    GameUtility::SafeActive(_capoMaxLevelHolder, _currentCharData->IsMaxLevelReached(_currentHeroInstanceInfo->level));
    ShowNumbers(*this);
    ShowGear(*this);
    ShowChangeButtons(*this);
    ShowLock(*this);
    if (auto ability = _currentCharData->GetAbility(); ability && _abilitySlot)
        _abilitySlot->Initialize(true, _currentCharData, ability, 1, _currentHeroInstanceInfo);
    if (Stage()) Stage()->InitCapo(_currentHeroInstanceInfo, playFolley, false);
}
void UIRodoVadavezuriView::OnShowAbilityInfo() { HeroGear::ShowAbility(_currentCharData); }
void UIRodoVadavezuriView::OnShowAbilityInfoVideo() {
    // A hero without an ability has no video to open.
    if (!_currentCharData->GetAbility()) return;
    HoveringPopups::HeroAbilityInfoVideo()
        ->Init(_currentCharData)
        ->Open(HoveringPopups::Touch(), PivotPosition::center);
}
void UIRodoVadavezuriView::ShowCapoInfoLocal() { UIWindowCollection::ShowCapoInfo(_currentCharData); }
void UIRodoVadavezuriView::UpgradeHero() {
    // The id is copied because both callbacks may run after this view has closed or turned to
    // another hero.
    int hero = _currentCharData->id();
    auto upgrade = GameUI::GetWindow<UIWindowCombatUpgrade>();
    // The way back opens the heroes screen anew and selects the same hero on the main page.
    auto backToHero = [hero] {
        HomeUI::ShowHeroes(
            [hero] { GameUI::GetWindow<UIWindowCollection>()->Initialize(hero, false, Slot::WEAPON, nullptr, true); });
    };
    controller->GoTo(
        upgrade, controller, [upgrade = Ref<UIWindowCombatUpgrade>(upgrade), hero] { upgrade->OpenCapo(hero); },
        backToHero);
}

// ---- Its gear of one slot

static Ptr<UICapoAttachment> PieceOf(Ptr<UIGameButton> button) {
    // Null in, null out, so an empty selection can be passed on without a check. Buttons of the
    // gear list are copies of a template with this component.
    return button ? button->Get<UICapoAttachment>() : nullptr;
}
Ptr<UICapoAttachment> UIRodoVadavezuriView::SelectedAttachment() const {
    return PieceOf(_attachmentList->CurrentSelection());
}
static void ShowGearButtons(UIRodoVadavezuriView& view) {
    auto chosen = view.SelectedAttachment();
    auto worn = Worn(view, view._currentAttachmentSection);
    // Compares the records themselves, which works because the player's own gear is shared between
    // the list and the hero. A worn piece gets the remove button, another piece the assign button,
    // and no selection gets neither.
    bool isWorn = chosen && chosen->Data() == worn;
    std::string reason;
    // CanAssignForCapo takes the reason by reference and can fill it in, and the disabled button
    // then explains itself with it.
    bool fits = chosen && chosen->Data()->CanAssignForCapo(view._currentCharData, reason);
    GameUtility::SafeActive(view._attachmentRemoveButton, isWorn);
    GameUtility::SafeActive(view._attachmentAssignButton, chosen && !isWorn);
    view._attachmentAssignButton->SetInteractionState(fits, 0.5f, reason);
}
void UIRodoVadavezuriView::OpenAttachmentChangeView(Slot attachmentType) {
    auto heroClass = _currentCharData->ClassType();
    // Stored early, since ShowGearButtons and RemoveWeapon ask for the slot later on.
    _currentAttachmentSection = attachmentType;
    ShowGearPage(*this, true);
    // Opening the page switches the notice for this class and slot off. The state of the home
    // screen is updated afterwards, so that it takes this into account.
    UIBetterGearNotification::SetHomeNotificationPrefsState(heroClass, attachmentType, false);
    UIBetterGearNotification::UpdateHomeNotificationState();

    _attachmentList->ClearAll();
    _attachmentList->OnClearSelection();
    _attachmentList->needToEnsureSelection = false;
    // Set before a piece is selected below, so that this first selection also fills the info panel
    // and dresses the model.
    _attachmentList->OnSelectAction = [this](Ptr<UIGameButton> button) { OnAttachmentSelect(button); };
    auto pieces = Managers::Attachments()->GetAviableAttachments(heroClass, attachmentType);
    // Sorts by rarity, then by kind, then by level, so copies of one kind stand together in order
    // of their level.
    pieces.SortBy([](auto& piece) { return std::tuple(piece->Rarity(), piece->attachmentId, piece->level); });
    for (int i = 0; i < pieces.Count(); i++) {
        auto button = SceneObject::CopyOf(_gearButtonTemplate, _attachmentList->Object());
        // The index is the place in the sorted list, not in the player's gear.
        button->OnInit(pieces[i], i, false);
        _attachmentList->AddItem(button->Get<UIGameButton>());
    }
    _attachmentInfo->ToggleContent(!pieces.Empty());
    if (Stage()) Stage()->ChangeCameraFocus(attachmentType);
    auto worn = Worn(*this, attachmentType);
    // Starts with the worn piece, so that the others are compared with it. With an empty slot the
    // first piece is chosen.
    worn ? SelectAttacmentByID(worn->id) : _attachmentList->SelectFirstActive();
    // Needed for an empty list: no selection runs the callback then, and the buttons would keep
    // the state of the slot shown before.
    ShowGearButtons(*this);
}
// If no button has this id, nothing is selected.
void UIRodoVadavezuriView::SelectAttacmentByID(const std::string& id) {
    for (auto& button : _attachmentList->Buttons())
        if (PieceOf(button)->Data()->id == id) return _attachmentList->OnItemSelect(button);
}

// The model tries the chosen piece on.
static void TryOn(const AttachmentServerData& piece) {
    auto hero = RodoVadavezuriManager::CurrentCapo();
    auto gear = piece.attachmentData();
    // Without a model on the stage or data for the piece there is nothing to dress. The hero's
    // real gear isn't touched in either case.
    if (!hero || !gear) return;
    if (piece.Type() == Slot::WEAPON) {
        hero->SetWeaponPrefab(gear, true);
        // The animation has to fit the kind of weapon just set, or the hero would hold it in the
        // pose of the former one.
        hero->SetAnim_UI_SpecialWeapon(gear->SpecWeaponType());
        hero->SetAnim_UI_Weapon(true);
    } else {
        hero->OnChangeArmor(piece.Type());
        // Whatever is neither weapon nor torso is put on as legs.
        piece.Type() == Slot::TORSO ? hero->SetArmorBody(gear) : hero->SetArmorLegs(gear);
    }
}
void UIRodoVadavezuriView::OnChangeCapoAttachment() {
    if (auto chosen = SelectedAttachment()) TryOn(*chosen->Data());
}
void UIRodoVadavezuriView::OnAttachmentSelect(Ptr<UIGameButton> button) {
    auto piece = PieceOf(button)->Data();
    // Scrolls to the piece, since the worn one is selected on opening and may lie outside the
    // visible part.
    if (auto pieces = button->Object()->GetAbove<ScrollView>()) pieces->Reveal(button->Object()->Rect());
    ShowGearButtons(*this);
    _attachmentInfo->InitializeAttachment(piece, !piece->subStats.Empty());
    // All buttons are compared anew, as a different choice moves the point of comparison for each
    // of them.
    for (auto& other : _attachmentList->Buttons()) PieceOf(other)->RefreshComparisonLevel(piece->OverallRating());
    TryOn(*piece);
}

// Does nothing without a selection. The page changes only when OnChangeAccepted is called.
void UIRodoVadavezuriView::OnButtonAssignWeapon() {
    if (auto chosen = SelectedAttachment())
        HeroGear::Wear(_currentCharData, chosen->Data(), Bound(this, &UIRodoVadavezuriView::OnChangeAccepted));
}
void UIRodoVadavezuriView::RemoveWeapon() {
    // Takes off whatever is worn in the slot, so the piece itself isn't passed.
    HeroGear::TakeOff(_currentCharData, _currentAttachmentSection,
                      Bound(this, &UIRodoVadavezuriView::OnChangeAccepted));
}
// Shared by assigning and removing. The record is fetched anew first, because the stage is dressed
// from it below.
void UIRodoVadavezuriView::OnChangeAccepted() {
    _currentHeroInstanceInfo = _currentCharData->GetHeroInstanceInfo();
    GearOverride = nullptr;
    // Goes over all buttons, since the piece worn before may be anywhere in the list.
    for (auto& button : _attachmentList->Buttons()) PieceOf(button)->OnRefreshAssigned();
    ShowGearButtons(*this);
    if (!Stage()) return;
    // The stage gets the new record before it is told to dress the model; otherwise it would still
    // hold the gear from before the change.
    Stage()->_info = _currentHeroInstanceInfo;
    Stage()->SetAssignedGear();
}
void UIRodoVadavezuriView::OnButtonBackToMain() {
    GearOverride = nullptr;
    // The gear page was the reason for opening, so leaving it means leaving the window.
    if (_openedForWeaponView) return controller->Back();
    ShowGearPage(*this, false);
    // Draws the hero again with the present record. This updates the numbers after a change and
    // puts the model back into its worn gear if a piece was only tried on.
    SetHeroData(nullptr, false);
}

// ---- Its end

void UIRodoVadavezuriView::OnClose() {
    UIView::OnClose();
    // The stage is cleared before its scene is unloaded.
    if (Stage()) Stage()->Clear();
    // Takes back what OnOpen switched off.
    HudManager::ToggleVinjet(true);
    SceneLoader::UnloadScene("RodoVadavezuri");
    // The main camera and the home music return once the hero scene is being unloaded.
    Velmo::Game::ToggleMainGameCamera(true, false);
    MusicManager::PlayHomeMusic();
}
