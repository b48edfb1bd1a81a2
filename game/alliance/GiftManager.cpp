#include "game/alliance/GiftManager.h"

FIELDS(GiftItemRewardData, item, amount)
FIELDS(GiftItemData, _id, type, userId, createdAt, state, expiresIn, sentFrom, timePassedInGame, giftPoints,
       specialGiftPoints, rewards)
FIELDS(GiftSimpleData, level, points, pointsRequired)
FIELDS(GiftSpecialData, startedAt, level, points, pointsRequired, resetsAfter, itemId)
FIELDS(GiftRoot, gift, specialGift, items)
FIELDS(GiftManager, BASE(BaseBehaviour))

void GiftManager::OnGetGifts(std::function<void()> callback) { UNBUILT; }
void GiftManager::OnParseGifts(HandledNetworkResponse& answer) { UNBUILT; }
void GiftManager::OnUpdateGift(const std::string& id, int state) {
    if (!dataAboutGifts) return;
    if (auto gift = dataAboutGifts->items.Find([&](auto& gift) { return gift->_id == id; })) (*gift)->state = state;
}
void GiftManager::OnUpdateGiftReward(const std::string& id, const std::string& rewardID, int amount) { UNBUILT; }
void GiftManager::OnRemoveGifts(const List<std::string>& ids) { UNBUILT; }
void GiftManager::OnUpdatePoints(int points, int level, int specialPoints, int specialLevel) { UNBUILT; }
