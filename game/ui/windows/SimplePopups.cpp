/*
 * Runs small popups that lie over the game: a one-button message, a notice that a feature is still
 * locked, covers found by their kind, and a waiting sign. The locked notice compares the
 * headquarters level with the level at which a feature opens, and puts that same level into its
 * text. Its opening and closing fades share one busy flag, so a close asked for in between is
 * ignored. Covers register under their Id when created, and SetPopupState looks them up there; the
 * reconnecting cover also drives the sign below it, a purchase recheck and the home music.
 */
#include "game/ui/windows/SimplePopups.h"

#include "game/account/Audio.h"
#include "game/account/ReportBugs.h"
#include "game/boot/HelloServer.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Gear.h"
#include "game/social/ChatMessage.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

ENUM(PopupLockType, Family, Gunsmith, Artillery)
ENUM(PopupEnum, None, Reconnecting)
FIELDS(ConfirmationPopup, BASE(Component), _title, _descr, _btnName, _objDescWithIcon, _descWithIcon)
OPERATIONS(ConfirmationPopup, OnButtonPress)
FIELDS(PopupLockedScreen, BASE(Component), holder_Family, holder_Gunsmith, holder_Artillery, canvasHolder, holder_Popup)
OPERATIONS(PopupLockedScreen, OnShowPopup, OnCloseButton)
FIELDS(UIGenereicPopup, BASE(Component), Id, cg)
FIELDS(UILoadingUtility, BASE(Component), _message)
OPERATIONS(UILoadingUtility, Show, Hide)
FIELDS(UILoadingScreenLoadingBar, BASE(Component))
FIELDS(UIWindowHelpList, BASE(Component), Banner, ItemParent, ItemPrefab)
OPERATIONS(UIWindowHelpList, Close)

using engine::Ease;

// ---- On the loading screen -----------------------------------------------------------------------------------------

void ConfirmationPopup::Initialize(const std::string& title, const std::string& descr, const std::string& buttonText,
                                   ConfimationPopupCallback action, bool canClose, bool descWithIcon) {
    // What was written into a report stays there below it.
    if (IsPlate() && !HelloServer::Instance->reportBug->Object()->IsActive())
        HelloServer::Instance->ShowPlate(Object());
    // Runs in every case, so the popup also becomes active when it is no plate or when an open
    // report made the step above skip ShowPlate.
    Object()->SetActive(true);
    _title->SetText(title);
    _descr->SetText(descr);
    // Both labels get the same text and descWithIcon decides which one is seen. The parts with the
    // icon are optional, the plain label is not.
    _descr->Object()->SetActive(!descWithIcon);
    if (_descWithIcon) _descWithIcon->SetText(descr);
    if (_objDescWithIcon) _objDescWithIcon->SetActive(descWithIcon);
    _btnName->SetText(buttonText);
    // Each call replaces the earlier action. Without one the callback is empty, and the button
    // then only closes.
    callback = std::move(action);
    _canClose = canClose;
}

// Without a HelloServer the popup is no plate, and neither of the ShowPlate calls is made.
bool ConfirmationPopup::IsPlate() const {
    return HelloServer::Instance && HelloServer::Instance->confirmationPopup == this;
}

void ConfirmationPopup::OnButtonPress() {
    // A copy, because the action may call Initialize, which assigns callback while the old
    // function would still be running.
    auto action = callback;
    if (_canClose) Object()->SetActive(false);
    // The popup is already hidden here, so ShowPlate(nullptr) is reached only when no other plate
    // is shown.
    if (_canClose && IsPlate() && !HelloServer::Instance->ShownPlate()) HelloServer::Instance->ShowPlate(nullptr);
    if (action) action();  // it may show the popup again
}

// ---- Features that open later --------------------------------------------------------------------------------------

static int HeadquartersLevel() {
    // Any link of this chain may be missing, and the level is then 0, which is below even the 1
    // that Family needs.
    auto game = Velmo::Game::Instance.Get();
    auto base = game ? game->PrimaryWorld() : nullptr;
    auto headquarters = base ? base->GetBuilding(BuildingType::VelmoHeadquarters) : nullptr;
    return headquarters ? headquarters->level() : 0;
}

// Where the building that it needs can first stand.
static int OpensAt(PopupLockType type) {
    // Family needs no building, only a headquarters of level 1. Artillery is looked up by building
    // type and Gunsmith by id; both must be in the database, since the result is used directly.
    auto buildings = Database::Buildings();
    if (type == PopupLockType::Family) return 1;
    auto building = type == PopupLockType::Artillery
                        ? buildings->GetBuildingDataByType(BuildingType::VelmoVehicleFactory)
                        : buildings->GetBuildingDataById(Rules::Gunsmith);
    return building->FirstCoreLevelWhenAvailable();
}

// The opening level itself is enough: a feature that opens at 5 is locked at 4 and free at 5.
bool PopupLockedScreen::IsActionLocked(PopupLockType type) { return HeadquartersLevel() < OpensAt(type); }
static Ptr<PopupLockedScreen> LockedScreen() {
    return HudManager::Instance ? HudManager::Instance->Object()->GetBelow<PopupLockedScreen>() : nullptr;
}
bool PopupLockedScreen::GoBack() {
    auto popup = LockedScreen();
    // The canvas stays active until the closing fade ends, so going back during a fade still
    // returns true although OnCloseButton then does nothing.
    if (!popup || !popup->canvasHolder->Object()->IsActive()) return false;
    popup->OnCloseButton();
    return true;
}
// Shows the notice as a side effect. Without a HUD or popup the answer is false, so a caller goes
// on as if the feature were open.
bool PopupLockedScreen::TellIfLocked(PopupLockType type) {
    auto popup = LockedScreen();
    bool isLocked = popup && popup->IsActionLocked(type);
    if (isLocked) popup->OnShowPopup(type);
    return isLocked;
}

void PopupLockedScreen::OnShowPopup(PopupLockType type) {
    // Kept in a member because the end of the closing fade has to switch off the same holder.
    referenceToActiveObject = type == PopupLockType::Family      ? holder_Family
                              : type == PopupLockType::Artillery ? holder_Artillery
                                                                 : holder_Gunsmith;
    referenceToActiveObject->SetActive(true);
    const char* words = type == PopupLockType::Family      ? "family_locked_desc"
                        : type == PopupLockType::Artillery ? "artillery_locked_desc"
                                                           : "gunsmith_locked_desc";
    canvasHolder->Object()->SetActive(true);
    referenceToActiveObject->GetBelow<Label>()->SetText(Words(words, OpensAt(type)));
    // Blocks OnCloseButton until the alpha fade ends after 0.5 seconds. The scaling lasts 0.75, so
    // closing can start while the popup still grows.
    closeInAction = true;
    holder_Popup->SetLocalScale(0.9f);
    Tweens::Scale(holder_Popup, 1, 0.75f).Easing(Ease::QuadOut).Unscaled();
    Tweens::Alpha(canvasHolder, 1, 0.5f).Easing(Ease::QuadOut).Unscaled().OnComplete([this] { closeInAction = false; });
}

void PopupLockedScreen::OnCloseButton() {
    // Keeps a second press from starting another fade.
    if (closeInAction) return;
    closeInAction = true;
    Tweens::Alpha(canvasHolder, 0, 0.5f).Easing(Ease::QuadOut).Unscaled().OnComplete([this] {
        // The holder goes off only when the fade is over, so the text doesn't vanish from a popup
        // that is still visible.
        if (referenceToActiveObject) referenceToActiveObject->SetActive(false);
        referenceToActiveObject = nullptr;
        canvasHolder->Object()->SetActive(false);
        closeInAction = false;
    });
    // Called as the fade starts, not when it ends. The exchange empties the member first, so it
    // runs once, and a callback that sets a new one keeps it for the next closing.
    if (auto closed = std::exchange(callbackOnClose, {})) closed();
}

// ---- Covers by their kind ------------------------------------------------------------------------------------------

Session<Map<PopupEnum, Ref<UIGenereicPopup>>> UIGenereicPopup::popups;

static void ResendUnconfirmedPurchase() {
    auto network = Network::Connector();
    if (network && network->NetworkPurchasing) network->NetworkPurchasing->RecheckIAP();
}

void UIGenereicPopup::OnCreated() {
    popups.Set(Id, this);
    // A group assigned beforehand is kept. If the object has none either, SetState does nothing.
    if (!cg) cg = Get<CanvasGroup>();
}

void UIGenereicPopup::SetPopupState(PopupEnum popup, bool enabled) {
    // Comes before the lookup, so purchases are rechecked even when no reconnecting cover is
    // registered.
    if (popup == PopupEnum::Reconnecting && !enabled) ResendUnconfirmedPurchase();
    if (Ref<UIGenereicPopup> found = popups.Get(popup)) found->SetState(enabled);
}

void UIGenereicPopup::SetState(bool enabled) {
    if (!cg) return;
    // Stops a fade under way, so that hiding within the 0.25 seconds of showing isn't fought by
    // the older tween.
    Tweens::Cancel(Object());
    Tweens::Fade(cg, enabled, 0.25f).Unscaled();
    if (Id != PopupEnum::Reconnecting) return;
    if (auto sign = Object()->GetBelow<UILoadingUtility>(true))
        enabled ? sign->Show(Words("reconnecting")) : sign->Hide();
    if (!enabled) MusicManager::PlayNewBackground(MusicType::Home);
}

// ---- Small signs ---------------------------------------------------------------------------------------------------

void UILoadingUtility::Show(const std::string& message) {
    Object()->SetActive(true);
    _message->SetText(message);
}
void UILoadingUtility::Hide() { Object()->SetActive(false); }

void UIWindowHelpList::Close() {
    // The entries are destroyed, not just hidden, so the list is empty when the window is shown
    // again.
    ItemParent->DestroyChildren();
    Object()->SetActive(false);
}
