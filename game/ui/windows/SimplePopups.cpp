#include "game/ui/windows/SimplePopups.h"

#include "game/account/Audio.h"
#include "game/boot/HelloServer.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/Game.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatMessage.h"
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
    Object()->SetActive(true);
    if (HelloServer::Instance && HelloServer::Instance->confirmationPopup == this)
        HelloServer::Instance->ShowPlate(Object());
    _title->SetText(title);
    _descr->SetText(descr);
    _descr->Object()->SetActive(!descWithIcon);
    if (_descWithIcon) _descWithIcon->SetText(descr);
    if (_objDescWithIcon) _objDescWithIcon->SetActive(descWithIcon);
    _btnName->SetText(buttonText);
    callback = std::move(action);
    _canClose = canClose;
}

void ConfirmationPopup::OnButtonPress() {
    auto action = callback;
    if (_canClose) Object()->SetActive(false);
    if (action) action();  // it may show the popup again
}

// ---- Features that open later --------------------------------------------------------------------------------------

static int HeadquartersLevel() {
    auto game = Velmo::Game::Instance.Get();
    auto base = game ? game->PrimaryWorld() : nullptr;
    auto headquarters = base ? base->GetBuilding(BuildingType::VelmoHeadquarters) : nullptr;
    return headquarters ? headquarters->level() : 0;
}

bool PopupLockedScreen::IsActionLocked(PopupLockType type) {
    switch (type) {
        case PopupLockType::Family:
            return HeadquartersLevel() < 1;
        case PopupLockType::Gunsmith:
            return HeadquartersLevel() < 5;
        case PopupLockType::Artillery:
            return HeadquartersLevel() < 4;
    }
    return true;
}

void PopupLockedScreen::OnShowPopup(PopupLockType type) {
    referenceToActiveObject = type == PopupLockType::Family      ? holder_Family
                              : type == PopupLockType::Artillery ? holder_Artillery
                                                                 : holder_Gunsmith;
    referenceToActiveObject->SetActive(true);
    canvasHolder->Object()->SetActive(true);
    closeInAction = true;
    holder_Popup->SetLocalScale(0.9f);
    Tweens::Scale(holder_Popup, 1, 0.75f).Easing(Ease::QuadOut).Unscaled();
    Tweens::Alpha(canvasHolder, 1, 0.5f).Easing(Ease::QuadOut).Unscaled().OnComplete([this] { closeInAction = false; });
}

void PopupLockedScreen::OnCloseButton() {
    if (closeInAction) return;
    closeInAction = true;
    Tweens::Alpha(canvasHolder, 0, 0.5f).Easing(Ease::QuadOut).Unscaled().OnComplete([this] {
        if (referenceToActiveObject) referenceToActiveObject->SetActive(false);
        referenceToActiveObject = nullptr;
        canvasHolder->Object()->SetActive(false);
        closeInAction = false;
    });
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
    if (!cg) cg = Get<CanvasGroup>();
}

void UIGenereicPopup::SetPopupState(PopupEnum popup, bool enabled) {
    if (popup == PopupEnum::Reconnecting && !enabled) ResendUnconfirmedPurchase();
    if (Ref<UIGenereicPopup> found = popups.Get(popup)) found->SetState(enabled);
}

void UIGenereicPopup::SetState(bool enabled) {
    if (!cg) return;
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
    ItemParent->DestroyChildren();
    Object()->SetActive(false);
}
