#include "game/economy/boosters/UserBoosters.h"

#include "game/ui/widgets/Countdowns.h"

FIELDS(UserBoosters_UserBoosterData, id, expire)
FIELDS(UserBoosters, data)
FIELDS(BoosterTimeManager, BASE(BaseBehaviour))
FIELDS(UIBoosterItem, BASE(Component), timer, boosterImage)
OPERATIONS(UIBoosterItem, OnButtonClick)
FIELDS(UIBoosterList, BASE(Component), KEY(template_, "template"), parent)
OPERATIONS(UIBoosterList, OnBoosterEnded)
FIELDS(BoosterScaler, BASE(Component))
OPERATIONS(BoosterScaler, Refresh)
FIELDS(UIBoostBadge, BASE(Component))

Shared<CollectionItem> UserBoosters_UserBoosterData::Data() const { return UNBUILT; }
Shared<ServerCollectionItem> UserBoosters_UserBoosterData::ServerData() const { return UNBUILT; }
void UserBoosters::OnReceivedBoosters(const List<Shared<UserBoosters_UserBoosterData>>& homeDataBoosters) { UNBUILT; }
void UserBoosters::UpdateBooster(const std::string& id, int64_t expire) { UNBUILT; }
void UserBoosters::OnUpdateTime(float delta) { UNBUILT; }
void UserBoosters::OnBoosterExpired(const Shared<UserBoosters_UserBoosterData>& boster) { UNBUILT; }
bool UserBoosters::IsBoosterActive(CollectionItem_BoosterType _bType) const { return UNBUILT; }
float UserBoosters::GetBoostData(CollectionItem_BoosterType type) const { return UNBUILT; }
void BoosterTimeManager::OnFrame() { UNBUILT; }
void UIBoosterItem::Initialize(const std::string& id, int64_t expire) { UNBUILT; }
void UIBoosterItem::OnButtonClick() { UNBUILT; }
void UIBoosterList::OnBoosterStarted(const std::string& id, int64_t expire) { UNBUILT; }
void UIBoosterList::OnBoosterEnded(const std::string& id) { UNBUILT; }
void UIBoosterList::OnCreated() { UNBUILT; }
void UIBoosterList::OnDestroyed() { UNBUILT; }
void BoosterScaler::Refresh() { UNBUILT; }
void UIBoostBadge::OnEnabled() { UNBUILT; }
void UIBoostBadge::OnDisabled() { UNBUILT; }
