/*
 * Puts heroes on altars, takes them off and lets the player pay to end a recovery. Init numbers
 * the built altars, creates one row for each listed hero and selects an altar; from then on
 * currentAltar is the state that rows, requests and camera share. Each row reads its hero's server
 * record in UpdateState and shows the hero as locked, recovering or ready to be assigned. Clicks
 * on assign and unassign go from the row to the window, which sends the request and changes altars
 * and rows only after a successful answer. The small widgets at the end work without the window.
 */
#include "game/army/heroes/UIWindowCapoAssign.h"

#include "game/army/HeroesManager.h"
#include "game/army/UIUnit.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/camera/AdvancedCamera.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIWindowCapoAssign, BASE(UIWindow))
FIELDS(UIHeroAssignView, BASE(UIView), _altarButtons, _templateAssignItem, _buildingShowOffset, maskPivotsHack)
OPERATIONS(UIHeroAssignView, SelectAltarAt)
FIELDS(UIHeroAssignItem::Style, buttonText, background, gradient, shadow)
FIELDS(UIHeroAssignItem, _progressBar, _txtStatus, _txtHeroName, _txtHeroLevel, _innerLine, _innerLineSimple,
       _maxLevelBadge, _button, _txtButtonPrice, _buttonAssign, _buttonUnassign, _imgBase, _imgEdge, _imgGradient,
       _imgHackedEdge, _txtRequiredLevel, _containerLocked, _containerUnlocked, _containerResearch, _boostBadge,
       imageLoader)
OPERATIONS(UIHeroAssignItem, OnButton, OnButtonRecover, OnButtonAssign, OnButtonUnassign)
FIELDS(UIHeroDropdown, allowNone, dropdown)
FIELDS(UICapoSlot, _icon, _lockIcon, _freeIcon)
FIELDS(UICapoAssignButton, _unitIcon, _statusContainer, _statusText)
FIELDS(AltarFollowerAssignButton, FollowerBackgroundButton, FollowerContainerNormal, FollowerContainerRecover,
       FollowerNormalStatusText, FollowerRecoveringStatusText, FollowerRecoveringStatusPrice, currencyImage)

static List<HeroPedestal*> Altars() { return Player::PrimaryWorld()->GetBuildings<HeroPedestal>(); }

// ---- The window

Ptr<HeroPedestal> UIWindowCapoAssign::SelectedAltar() const { return HeroesManager::GetAltar(currentAltar); }
// The order matters: SelectAltar looks up the button to highlight in altarsMap and refreshes the
// rows, which print their base number from the same map. So the map and the rows must both be
// there before it is called.
void UIWindowCapoAssign::Init(const std::string& altarId) {
    UIWindow::Open();
    auto view = ViewInstance<UIHeroAssignView>();
    if (!view) return;
    altarsMap.Clear();
    auto altars = Altars();
    // The number is the altar's place in the list the world returns. The first altar gets 0 and is
    // shown to the player as 1.
    for (int i = 0; i < altars.Count(); i++) altarsMap.Set(altars[i]->hashId(), i);
    for (int i = 0; i < view->_altarButtons.Count(); i++) {
        auto button = view->_altarButtons[i];
        // With three altars and five buttons, buttons 0 to 2 can be used, while 3 and 4 are dimmed
        // to half and explain that nothing is built there yet.
        bool isBuilt = i < altars.Count();
        GameUtility::SafeText(button->Title(), ToText(i + 1));
        button->SetInteractionState(isBuilt, isBuilt ? 1 : 0.5f, isBuilt ? "" : Words("w_not_built_yet"));
    }
    view->CreateHeroes();
    SelectAltar(altarId);
}
// currentAltar is stored before the refresh, because the view hands it to each row.
void UIWindowCapoAssign::SelectAltar(const std::string& altarId) {
    currentAltar = altarId;
    if (auto view = ViewInstance<UIHeroAssignView>()) view->SelectAltar(altarId);
    RefreshItemList();
}
void UIWindowCapoAssign::RefreshItemList() {
    if (auto view = ViewInstance<UIHeroAssignView>()) view->RefreshItemList();
}
// An altar that can't be found counts as locked, so an outdated or empty id blocks assigning and
// unassigning.
bool UIWindowCapoAssign::IsAltarLocked() const {
    auto altar = SelectedAltar();
    return !altar || altar->builderProcessActive();
}
// Runs after the server accepted. The record is asked for the hero's former altar before PlaceHero
// is called. A hero who moves from one altar to another has to leave the first, or it would be
// seen on both.
static void OnAssigned(UIWindowCapoAssign& window, const std::string& altarId, int heroId) {
    auto hero = Database::Characters()->GetCharacterData(heroId);
    auto record = hero ? hero->ServerItem() : nullptr;
    auto before = record ? HeroesManager::GetAltar(record->assignedAltar) : nullptr;
    auto altar = HeroesManager::GetAltar(altarId);
    // If the hero already stands on the target altar, the removal below is enough.
    if (before && before != altar) before->RemoveOld();
    if (altar) {
        // Whoever stands on the target leaves before the new hero is placed.
        altar->RemoveOld();
        altar->PlaceHero(heroId, true, false);
    }
    window.RefreshItemList();
}
void UIWindowCapoAssign::AssignCapo(int heroId) {
    // The altar id is copied when the request is sent. The player may select another altar before
    // the answer comes, and the hero still has to appear on the one that was asked for.
    auto answered = [this, altar = currentAltar, heroId](HandledNetworkResponse& answer) {
        answer.IsSuccessfull ? OnAssigned(*this, altar, heroId)
                             : SystemMessages::AddWarningMessage(answer.errorMessage());
    };
    Network::HandledRequest()->RequestAssignHero(heroId, currentAltar, Bound(this, answered));
}
void UIWindowCapoAssign::UnassignCapo() {
    // Copies the id for the same reason as AssignCapo.
    auto answered = [this, altarId = currentAltar](HandledNetworkResponse& answer) {
        // A refusal leaves altar and rows as they are and only shows the message.
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        if (auto altar = HeroesManager::GetAltar(altarId)) altar->RemoveOld();
        RefreshItemList();
    };
    Network::HandledRequest()->RequestUnassignHero(currentAltar, Bound(this, answered));
}
void UIWindowCapoAssign::Close() {
    UIWindow::Close();
    // currentAltar is kept, because the view's OnClose reads it to aim the camera.
    altarsMap.Clear();
}

// ---- Its view

void UIHeroAssignView::CreateHeroes() {
    // Relies on OnClose having destroyed the rows of the last opening; here just the list is
    // emptied.
    _heroAssignItems.Clear();
    for (auto& hero : Database::Characters()->GetHeroList()) {
        if (!hero->includeInLists || !_templateAssignItem) continue;
        auto row = SceneObject::CopyOf(_templateAssignItem, _templateAssignItem->Object()->Parent());
        // The row gets its hero while the copy is still to be activated, so the template's
        // placeholder content isn't shown.
        row->SetHero(hero);
        row->Object()->SetActive(true);
        _heroAssignItems.Add(row);
    }
}
// Redraws all rows, not just the clicked one: an assignment also changes the row of the hero who
// was replaced, and a recovery on the altar blocks the others.
void UIHeroAssignView::RefreshItemList() {
    HudManager::Instance->HandleStaticBackground(false);  // who comes and goes is seen beside the window
    auto window = controller->As<UIWindowCapoAssign>();
    for (auto& row : _heroAssignItems) row->UpdateState(window->currentAltar);
}
// On upright phones the window covers the base.
static void LookAt(const std::string& altarId, const Vector3& beside, float zoom) {
    Vector2 screen = Input::ScreenSize();
    auto altar = HeroesManager::GetAltar(altarId);
    auto camera = SimpleCamera::Instance ? SimpleCamera::Instance->Get<AdvancedCamera>() : nullptr;
    // There is no flight on a screen taller than wide, nor without an altar, its renderer or a
    // camera. A square screen still gets one, as the comparison is strict.
    if (screen.y > screen.x || !altar || !altar->GetRenderer() || !camera) return;
    CameraMovementSettings flight;
    flight.Mode = CameraMovementSettings::CameraOperationType::FocusToSpot;
    flight.controlZoom = flight.startFromCurrentZoom = flight.startFromCurrentPosition = true;
    flight.enableInputOnFinish = true;
    flight.finishZoom = zoom;
    flight.time = 0.2f;
    flight.followSpeed = 1;
    flight.followObject = altar->GetRenderer();
    // Selecting an altar passes the view's offset and zoom 10, which leaves the altar beside the
    // panel. Closing passes no offset and zoom 60, so the altar is centred again and seen from
    // farther away.
    flight.targetPosition = altar->GetRenderer()->Position() + beside;
    camera->Play(flight);
}
void UIHeroAssignView::SelectAltar(const std::string& altarId) {
    // An unknown id gives -1, which matches no button, so all of them end up deselected.
    int chosen = controller->As<UIWindowCapoAssign>()->altarsMap.Get(altarId, -1);
    for (int i = 0; i < _altarButtons.Count(); i++)
        _altarButtons[i]->SetVisualState(i == chosen ? UIGameButton::ButtonState::Selected
                                                     : UIGameButton::ButtonState::Deselected);
    LookAt(altarId, _buildingShowOffset, 10);
}
// The id is the place of the button, while the map is keyed by altar, so the altar is searched by
// its number. A place without a built altar does nothing.
void UIHeroAssignView::SelectAltarAt(int id) {
    auto window = controller->As<UIWindowCapoAssign>();
    for (auto& [altar, place] : window->altarsMap)
        if (place == id) return window->SelectAltar(std::string(altar));
}
void UIHeroAssignView::OnClose() {
    UIView::OnClose();
    LookAt(controller->As<UIWindowCapoAssign>()->currentAltar, {}, 60);  // its neighbours are seen again, too
    // A row's object may be gone already, hence the check of each reference.
    for (auto& row : _heroAssignItems)
        if (row) row->Object()->Destroy();
    _heroAssignItems.Clear();
}

// ---- A hero

static Shared<HeroServerDataItem> RecordOf(const UIHeroAssignItem& row) {
    // Null before a hero is set or when the hero has no server record. Callers take both as not
    // assigned and not recovering.
    return row.currentHero ? row.currentHero->ServerItem() : nullptr;
}
std::string UIHeroAssignItem::AssignedAltar() const {
    auto record = RecordOf(*this);
    return record ? record->assignedAltar : "";
}
Ptr<UIWindowCapoAssign> UIHeroAssignItem::AssignWindow() const { return GameUI::GetWindow<UIWindowCapoAssign>(); }
// Fills in what stays the same for the life of the row: portrait, name and tutorial id. Whatever
// depends on the server record is left to UpdateState.
void UIHeroAssignItem::SetHero(Ptr<CharacterData> data) {
    currentHero = data;
    // Hero 12 loads the image "12-avatar".
    if (imageLoader) imageLoader->Load(Format("{0}-avatar", data->id()));
    if (_imgBase) _imgBase->SetSprite(data->_iconHeadToCeiling);
    GameUtility::SafeText(_txtHeroName, data->Name());
    if (!_buttonAssign) return;
    // For hero 12 this gives "Popup/Assign/Hero/12". The button's first child is registered under
    // the same id, so a tutorial can point at one particular hero.
    _buttonAssign->elementId = "Popup/Assign/Hero/" + ToText(data->id());
    if (auto first = _buttonAssign->Object()->FirstChild())
        first->Need<TutorialTarget>()->RegisterWithId(_buttonAssign->elementId);
}
// Sets both halves of each pair, since a row is reused by later refreshes and a hero may become
// unlocked while the window is open.
static void ShowLocked(UIHeroAssignItem& row, bool isLocked) {
    GameUtility::SafeActive(row._innerLine, !isLocked);
    GameUtility::SafeActive(row._innerLineSimple, isLocked);
    GameUtility::SafeActive(row._containerLocked, isLocked);
    GameUtility::SafeActive(row._containerUnlocked, !isLocked);
    GameUtility::SafeActive(row._containerResearch, false);
    // The parent is switched, so whatever surrounds the level number disappears with it.
    if (row._txtHeroLevel) row._txtHeroLevel->Object()->Parent()->SetActive(!isLocked);
    // Null takes the grey material off again once the hero is unlocked.
    Ptr<Material> look = isLocked ? Database::Materials()->UIGrayscale.Get() : nullptr;
    for (auto* image : row.Object()->GetAllBelow<Image>(true)) image->SetMaterial(look);
    GameUtility::SafeText(row._txtRequiredLevel, Words("unit_unlocks_at", UnitResearch::TeacherName(*row.currentHero),
                                                       row.currentHero->UnlocksAtLevel()));
}
static void ShowPlace(UIHeroAssignItem& row) {
    // -1 stands for a hero without an altar as well as for an altar that isn't in the map; both
    // read as not assigned. Place 0 becomes base 1.
    int altar = row.AssignWindow()->altarsMap.Get(row.AssignedAltar(), -1);
    GameUtility::SafeText(row._txtStatus, altar < 0
                                              ? Words("not_assigned")
                                              : Format("<color=#31FAFF>{0}</color>", Words("base_nr", altar + 1)));
}
// Chooses one of three looks in a fixed order: locked, then recovering, then free to assign or
// unassign. Needs SetHero to have run, since currentHero is used without a check.
void UIHeroAssignItem::UpdateState(const std::string& selectedAltar) {
    auto record = RecordOf(*this);
    _isRecovering = record && record->IsRecovering();
    _isAssignedToSelected = AssignedAltar() == selectedAltar;
    GameUtility::SafeActive(_progressBar, _isRecovering);
    // All three buttons are hidden first, so each path below only has to show the one it needs. A
    // locked hero keeps none.
    for (auto& button : {_button, _buttonAssign, _buttonUnassign}) GameUtility::SafeActive(button, false);
    int level = currentHero->ServerItemLevel();
    GameUtility::SafeText(_txtHeroLevel, ToText(level));
    GameUtility::SafeActive(_maxLevelBadge, currentHero->IsMaxLevelReached(level));
    bool isLocked = !currentHero->IsAvailableForUser();
    ShowLocked(*this, isLocked);
    if (isLocked) return;
    if (_isRecovering) {
        GameUtility::SafeActive(_button, true);
        // The place and the assign buttons are skipped: until the recovery ends, the row shows the
        // time left and the button that heals.
        return UpdateRecovery();
    }
    ShowPlace(*this);
    GameUtility::SafeActive(_isAssignedToSelected ? _buttonUnassign : _buttonAssign, true);
    // This is the hero on the selected altar, not the one of this row. While that hero recovers
    // nobody can take the place, so assigning is blocked in the other rows.
    auto standing = Managers::Heroes()->HeroOn(selectedAltar);
    bool isBlocked = !_isAssignedToSelected && standing && standing->IsRecovering();
    // Work on the altar is named before a recovery when both apply. An empty reason means the
    // button is enabled at full opacity; otherwise it is dimmed to half and given the reason.
    std::string reason = AssignWindow()->IsAltarLocked() ? Words("w_altar_at_work")
                         : isBlocked                     ? Words("w_someone_recovering")
                                                         : "";
    for (auto& button : {_buttonAssign, _buttonUnassign})
        if (button) button->SetInteractionState(reason.empty(), reason.empty() ? 1 : 0.5f, reason);
}
static int PriceOfRecovery(const UIHeroAssignItem& row) {
    auto record = RecordOf(row);
    // Worked out from the time left at the moment of the call, so a click pays the price of that
    // moment and not the one last written on the button. Without a record it is 0.
    return record ? TimeUtility::SecondsToGold(record->TimeTillRecover(), GoldConversionType::capoHeal) : 0;
}
// Redraws only time, price and bar, which change while the hero recovers.
void UIHeroAssignItem::UpdateRecovery() {
    auto record = RecordOf(*this);
    // The refresh also reaches this row, where UpdateState clears _isRecovering. OnFrame then
    // stops calling this method, so the end of a recovery causes one refresh and not one for each
    // tick.
    if (!record || !record->IsRecovering()) return AssignWindow()->RefreshItemList();  // others may take the place now
    GameUtility::SafeText(_txtStatus, TimeUtility::SecondsToReadableTime(record->TimeTillRecover(), 2));
    GameUtility::SafeText(_txtButtonPrice, ToText(PriceOfRecovery(*this)));
    if (_progressBar) _progressBar->SetValue(record->RecoveryProgress());
}
void UIHeroAssignItem::OnFrame() {
    // The row updates at most five times a second. The countdown starts at 0, so the first frame
    // updates at once, and a long frame causes one update instead of several to catch up.
    _updateInterval -= Time::Delta();
    if (_updateInterval > 0) return;
    _updateInterval = 0.2f;
    if (_isRecovering) UpdateRecovery();
}
// Relies on the flags of the last UpdateState; a recovery goes before assigning or unassigning.
void UIHeroAssignItem::OnButton() {
    if (AssignWindow()->IsAltarLocked()) return;
    if (_isRecovering) return OnButtonRecover();
    _isAssignedToSelected ? OnButtonUnassign() : OnButtonAssign();
}
void UIHeroAssignItem::OnButtonRecover() {
    // Handed to Agrees so that the whole method can run again, with the price worked out anew. No
    // request goes out as long as Agrees returns false.
    std::function<void()> again = Bound(this, &UIHeroAssignItem::OnButtonRecover);
    if (!CashManager::Agrees({.price = PriceOfRecovery(*this)}, again)) return;
    // Holds the record and a reference to the window instead of the row, because the rows are
    // destroyed when the window closes and the answer may come later.
    auto answered = [record = RecordOf(*this),
                     window = Ref<UIWindowCapoAssign>(AssignWindow())](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        // Without a number in the answer the recovery isn't reported to HeroesManager, but the
        // rows are still refreshed from the record.
        if (answer.responseObject["rubies"].IsNumber())
            HeroesManager::OnHeroRecoverAccepted(record, answer.responseObject["rubies"].Int());
        if (window) window->RefreshItemList();
    };
    Managers::Heroes()->RecoverHero(currentHero->id(), Free(answered));
}
void UIHeroAssignItem::OnButtonAssign() {
    // The lock is checked at the click as well, since work on the altar may have begun after the
    // button was last refreshed.
    if (!AssignWindow()->IsAltarLocked()) AssignWindow()->AssignCapo(currentHero->id());
}
void UIHeroAssignItem::OnButtonUnassign() {
    if (!AssignWindow()->IsAltarLocked()) AssignWindow()->UnassignCapo();
}

// ---- Small hero widgets

void UIHeroDropdown::OnCreated() {
    // The empty entry takes index 0, so "None" is the first option and each hero's index is the
    // same in data and in the dropdown.
    data = {nullptr};
    for (auto& hero : Database::Characters()->GetHeroList()) data.Add(hero);
    if (!dropdown) dropdown = Get<DropDown>();
    List<std::string> names;
    // A hero without a name is listed as "None" too, rather than skipped, which would shift the
    // indices behind it.
    for (auto& hero : data) names.Add(hero && !hero->Name().empty() ? hero->Name() : "None");
    dropdown->SetOptions(names);
    // Connected after the options are set, so filling them can't raise OnSelect.
    dropdown->changed.Add(this, &UIHeroDropdown::OnSelected);
    // Starts hidden; whoever needs the dropdown activates it.
    Object()->SetActive(false);
}
void UIHeroDropdown::OnSelected(int idx) { OnSelect.Raise(data[idx]); }
void UIHeroDropdown::SelectUsingId(int heroId) {
    // Id 0 selects the empty entry without a search. An id that isn't in the list gives -1 and
    // leaves the selection alone.
    int found = heroId == 0 ? 0 : data.FindIndex([&](auto& hero) { return hero && hero->id() == heroId; });
    if (found >= 0) dropdown->SetIndex(found);
}

// At most one of the three icons is shown: the lock for a closed slot without a hero, the free
// sign for an open one without, and the portrait for an open one with a hero. A closed slot with a
// hero shows none of them, though its id is still stored.
void UICapoSlot::Initialize(bool slotAvailable, Ptr<CharacterData> data, Ptr<::HeroPedestal> heroPedestal) {
    _heroPedestal = heroPedestal;
    _assignedCharacterType = data ? data->id() : 0;
    GameUtility::SafeActive(_lockIcon, !slotAvailable && !data);
    GameUtility::SafeActive(_freeIcon, slotAvailable && !data);
    GameUtility::SafeActive(_icon, slotAvailable && data);
    if (_icon && slotAvailable && data) _icon->Init(data, true, -1);
}
// Treats the slot as open and keeps the pedestal it was given before.
void UICapoSlot::ChangeCapo(Ptr<CharacterData> data) { Initialize(true, data, _heroPedestal); }

void UICapoAssignButton::Init(Ptr<CharacterData> data, bool IsPlacedOnSelectedBase) {
    _data = data;
    if (_unitIcon) _unitIcon->Init(data, true, -1);
    SetState(IsPlacedOnSelectedBase);
}
// Needs Init first, as _data is used without a check. The first state that fits wins: a hero who
// recovers on the selected base reads "Recovering", not "Assigned".
void UICapoAssignButton::SetState(bool IsPlacedOnSelectedBase) {
    auto record = _data->ServerItem();
    std::string status = !record || !record->IsAvailable() ? "Locked"
                         : record->IsRecovering()          ? "Recovering"
                         : IsPlacedOnSelectedBase          ? "Assigned"
                                                           : "";
    GameUtility::SafeActive(_statusContainer, !status.empty());
    GameUtility::SafeText(_statusText, status);
}

void AltarFollowerAssignButton::Initialize(bool showNormal, const std::string& text, const std::string& priceText,
                                           bool hasGreenButton, bool doGrayscale, const Color& statusTextColor,
                                           ResourceType type) {
    GameUtility::SafeActive(FollowerContainerNormal, showNormal);
    GameUtility::SafeActive(FollowerContainerRecover, !showNormal);
    if (FollowerBackgroundButton)
        FollowerBackgroundButton->SetMaterial(doGrayscale ? Database::Materials()->UIGrayscale.Get() : nullptr);
    // Text and colour go to the label of the container that is shown; the other label keeps its
    // old content while hidden.
    auto status = showNormal ? FollowerNormalStatusText : FollowerRecoveringStatusText;
    GameUtility::SafeText(status, text);
    GameUtility::SafeTextColor(status, statusTextColor);
    // Price and currency have labels in the recovery container only, so priceText and type are
    // ignored for the normal one.
    if (showNormal) return;
    GameUtility::SafeText(FollowerRecoveringStatusPrice, priceText);
    GameUtility::SafeSprite(currencyImage, Database::Sprites()->GetResourceSmall(type));
}
