#include "game/shop/UIArmoryShields.h"

FIELDS(ShieldDatasResp, shieldExpired, packageCooldown)
FIELDS(UIArmoryShields, shield)

void UIArmoryShields::OnCreated() { UNBUILT; }
void UIArmoryShields::OnEnabled() { UNBUILT; }
void UIArmoryShields::OnDisabled() { UNBUILT; }
void UIArmoryShields::RefeshStateItems() { UNBUILT; }
std::pair<bool, int64_t> UIArmoryShields::HasBuyPack(int id) const { return UNBUILT; }
int64_t UIArmoryShields::GetMaximumPackCooldown() const { return UNBUILT; }
void UIArmoryShields::StartRefeshPacksCooldownBySecond() { UNBUILT; }
void UIArmoryShields::SelectedPackV2(ResourceType resourceType, const Shared<ServerCollectionItem>& pack,
                                     std::function<void()> respCallback) {
    UNBUILT;
}
void UIArmoryShields::SavePack(int packID, int64_t packCooldown, const std::string& packType) { UNBUILT; }
