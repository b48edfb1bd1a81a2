#include "game/shop/UIArmoryFeatured.h"

FIELDS(EngineerDatasResp, itemId, amount)
FIELDS(UIArmoryFeatured, engineer)

void UIArmoryFeatured::OnCreated() { UNBUILT; }
void UIArmoryFeatured::OnEnabled() { UNBUILT; }
void UIArmoryFeatured::RefeshStateItems() { UNBUILT; }
void UIArmoryFeatured::SelectedPackV2(ResourceType resourceType, const Shared<ServerCollectionItem>& pack,
                                      std::function<void()> respCallback) {
    UNBUILT;
}
bool UIArmoryFeatured::IsEngineerPackPurchased(const Shared<BoughtShopPacks>& lstBought, int packID) const {
    return UNBUILT;
}
void UIArmoryFeatured::SavePack(int packID, int packAmount, const std::string& packType) { UNBUILT; }
