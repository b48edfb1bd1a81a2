#include "game/economy/offers/ServerPackManager.h"

FIELDS(DynamicPackIAP, google, apple)
FIELDS(DynamicPackImages, icon, background)
FIELDS(DynamicPackItems, itemId, amount, level, premiumValue)
FIELDS(ServerDynamicPack, title, subtitle, category, badgeColor, bonusValue, packageId, isSpecial, prefab, button,
       extraValue, leagueIcon, leagueRank, leagueDivision, iap, images, items)
FIELDS(GoldPack, packageId, gold, slotIndex, iap)
FIELDS(ServerDynamicPacks, goldPacks, offerPacks)
FIELDS(WaitingTextureLoad, img, fileName, placeholder, content)
FIELDS(ServerPackManager, BASE(BaseBehaviour))
OPERATIONS(ServerPackManager, OnAddPackToActive, OnClearUserDeviceFromDeals, OnInitCustomIAP)

std::string ServerPackManager::GetLeagueIcon(const std::string& id) { return UNBUILT; }
static Shared<ServerDynamicPack> FindPack(const std::string& id) {
    if (!ServerPackManager::Instance) return nullptr;
    auto found = ServerPackManager::Instance->packList.Find([&](auto& pack) { return pack->packageId == id; });
    return found ? *found : nullptr;
}
int ServerPackManager::GetLeagueRank(const std::string& id) {
    auto pack = FindPack(id);
    return pack ? pack->leagueRank : 0;
}
int ServerPackManager::GetVipPackLevel(const std::string& id) { return UNBUILT; }
bool ServerPackManager::IsSpecialID(const std::string& id) { return UNBUILT; }
std::string ServerPackManager::PackButton(const std::string& id) { return UNBUILT; }
bool ServerPackManager::IsOfferPack(const std::string& id) { return UNBUILT; }
void ServerPackManager::OnSetTexture(const std::string& imageName, Ptr<RawImage> img, Ptr<SceneObject> placeholder,
                                     Ptr<SceneObject> content) {
    UNBUILT;
}
void ServerPackManager::OnAddPackToActive(const std::string& packId) { UNBUILT; }
void ServerPackManager::OnClearUserDeviceFromDeals() { UNBUILT; }
void ServerPackManager::OnInitCustomIAP() { UNBUILT; }
void ServerPackManager::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void ServerPackManager::OnFrame() { UNBUILT; }
