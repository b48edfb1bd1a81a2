/*
 * Keeps the client's copy of the player's gifts and changes it as news arrives. OnGetGifts asks
 * the server, OnParseGifts replaces the whole copy with the answer and then tells the caller. The
 * update methods work on that copy by gift id, and do nothing when no copy has been fetched yet or
 * the id isn't in it.
 */
#include "game/alliance/GiftManager.h"

#include "game/alliance/UIPopupFamilyGifts.h"
#include "game/core/hub/GameUI.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"

FIELDS(GiftItemRewardData, item, amount)
FIELDS(GiftItemData, _id, type, userId, createdAt, state, expiresIn, sentFrom, timePassedInGame, giftPoints,
       specialGiftPoints, rewards)
FIELDS(GiftSimpleData, level, points, pointsRequired)
FIELDS(GiftSpecialData, startedAt, level, points, pointsRequired, resetsAfter, itemId)
FIELDS(GiftRoot, gift, specialGift, items)
FIELDS(GiftManager, BASE(BaseBehaviour))

static Ptr<UIPopupFamilyGifts> Window() { return GameUI::GetWindow<UIPopupFamilyGifts>(); }

void GiftManager::OnGetGifts(std::function<void()> callback) {
    callbackToAction = std::move(callback);
    Network::HandledRequest()->RequestUserGifts(Bound(this, &GiftManager::OnParseGifts));
}
// What a failed answer lacks reads as empty, until it comes after all.
void GiftManager::OnParseGifts(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) answer.ShowErrorMessage();
    dataAboutGifts = New<GiftRoot>(answer.GetData<GiftRoot>());
    // The callback is copied and cleared before it runs, so it may call OnGetGifts again without
    // its new callback being wiped. After a failure it stays stored.
    auto told = callbackToAction;
    if (answer.IsSuccessfull) callbackToAction = {};
    if (told) told();
}
Shared<GiftItemData> GiftManager::Find(const std::string& id) const {
    auto gift = dataAboutGifts ? dataAboutGifts->items.Find([&](auto& gift) { return gift->_id == id; }) : nullptr;
    return gift ? *gift : nullptr;
}
void GiftManager::OnUpdateGift(const std::string& id, int state) {
    if (auto gift = Find(id)) gift->state = state;
}
void GiftManager::OnUpdateGiftReward(const std::string& id, const std::string& rewardID, int amount) {
    // Goes in at index 0, ahead of the rewards already listed.
    if (auto gift = Find(id)) gift->rewards.Insert(0, New<GiftItemRewardData>(rewardID, amount));
}
void GiftManager::OnRemoveGifts(const List<std::string>& ids) {
    if (dataAboutGifts) dataAboutGifts->items.RemoveAll([&](auto& gift) { return ids.Contains(gift->_id); });
}
void GiftManager::OnUpdatePoints(int points, int level, int specialPoints, int specialLevel) {
    // Nothing is stored here: the points go straight to the window, and are dropped if it's
    // closed.
    if (Window()->isOpen()) Window()->OnRecievedMemberPoints(points, level, specialPoints, specialLevel);
}
