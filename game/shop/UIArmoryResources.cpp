#include "game/shop/UIArmoryResources.h"

FIELDS(UIArmoryResourcePack, title, price, name, msgError, imageIcon, rectTransform, maskDisable, bestSeller, mostValue,
       contentPackage, contentCooldown, txtCooldown, txtTitleCooldown)
OPERATIONS(UIArmoryResourcePack, OnBtnInfoClicked)
FIELDS(UIArmoryGoldOilRewards, resourceType, txtProgressPercent, txtHqLevel, txtReward, txtRewardIcon, txtInfoReward,
       txtInfoHqLevel, sliderProgress, infoReward, infoHqLevel, infoFinished)
OPERATIONS(UIArmoryGoldOilRewards, ToggleInfoReward, ToggleInfoHqLevel)
FIELDS(UIArmoryResources_Resource, item, scrollRect)
FIELDS(UIArmoryResources_BuyResourceRewardData, gold, oil)
FIELDS(UIArmoryResources_BuyResourceData, isCompleted, amount, reward)
FIELDS(UIArmoryResources, oilRewards, goldRewards, sapphireTabButton, gold, oil, sapphireAndRuby)

void UIArmoryResourcePack::OnCreated() { UNBUILT; }
void UIArmoryResourcePack::Init(const Shared<ServerCollectionItem>& data, std::function<void()> onClick) { UNBUILT; }
void UIArmoryResourcePack::Init(const Shared<SapphirePackItem>& data, const std::string& priceValue,
                                std::function<void()> onClick) {
    UNBUILT;
}
void UIArmoryResourcePack::InitShopV2(const Shared<ServerCollectionItem>& data, const std::string& namePack,
                                      int amountValue, int priceValue, std::function<void()> onClick) {
    UNBUILT;
}
void UIArmoryResourcePack::InitShopV2(const Shared<ServerCollectionItem>& data, int priceValue,
                                      const std::string& titleValue, const std::string& nameValue,
                                      std::function<void()> onClick) {
    UNBUILT;
}
void UIArmoryResourcePack::SetBestSellerState(bool isBestSeller) { UNBUILT; }
void UIArmoryResourcePack::SetMaskState(bool maskState, const std::string& msg, bool isHidePrice, bool isHideTitle) {
    UNBUILT;
}
void UIArmoryResourcePack::SetCooldownState(const std::string& strCooldown) { UNBUILT; }
void UIArmoryResourcePack::UpdateResourceShopV2(int amountValue, int priceValue) { UNBUILT; }
void UIArmoryResourcePack::OnBtnInfoClicked() { UNBUILT; }

void UIArmoryGoldOilRewards::SetProgress(float percent) { UNBUILT; }
void UIArmoryGoldOilRewards::SetReward(int reward) { UNBUILT; }
void UIArmoryGoldOilRewards::SetHqLevel(int hqLevel) { UNBUILT; }
void UIArmoryGoldOilRewards::ToggleInfoReward() { UNBUILT; }
void UIArmoryGoldOilRewards::ToggleInfoHqLevel() { UNBUILT; }

void UIArmoryResources::OnCreated() { UNBUILT; }
void UIArmoryResources::OnEnabled() { UNBUILT; }
void UIArmoryResources::OnDisabled() { UNBUILT; }
void UIArmoryResources::ResetScrollRects() { UNBUILT; }
void UIArmoryResources::OnMaximumResourceChanged(int64_t maximum) { UNBUILT; }
void UIArmoryResources::RefeshStateItems(ResourceType resourceType) { UNBUILT; }
void UIArmoryResources::RefeshStateRewards(ResourceType resourceType) { UNBUILT; }
void UIArmoryResources::SelectedPackV2(ResourceType resourceType, int amount, int price, const std::string& packID,
                                       std::function<void()> respCallback) {
    UNBUILT;
}
void UIArmoryResources::selectedPack(ResourceType resourceType, const Shared<ServerCollectionItem>& pack,
                                     std::function<void()> respCallback) {
    UNBUILT;
}
int UIArmoryResources::GetHQLevel() const { return UNBUILT; }
void UIArmoryResources::InAppCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product) { UNBUILT; }
void UIArmoryResources::OnDefferedPurchaseCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product) {
    UNBUILT;
}
void UIArmoryResources::OnGemPurchaseVerified(const Json& response) { UNBUILT; }
