/*
 * Names the fields and operations of the armory's window, view, packs and panels in FIELDS and
 * OPERATIONS tables, and holds the definitions of their methods. The view ties the panels together
 * behind its tabs. Gold, oil, sapphires, builders and shields all use the same pack type,
 * UIArmoryResourcePack, and the same pairing of a pack with a scroll list, so a change to either
 * reaches every one of those tabs. Buildings go their own way, through shop sections and one
 * details panel.
 */
#include "game/shop/Armory.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/data/definitions/BuildingData.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UITabs.h"

// The tables name members literally, so renaming one in the header means renaming it here too.
// State that exists only at run time is left out: the view's two original positions, a pack's
// datas, amountValue and priceValue, the resourceItems lists, packsBought, and the last section
// and default rectangle of the buildings panel. The nested records carry their owner's name and an
// underscore, as in UIArmoryResources_Resource, because they are declared at namespace level; the
// owners offer short aliases for some of them.
FIELDS(UIWindowArmory, BASE(UIWindow))
FIELDS(UIViewArmory, BASE(UIView), tabs, buildings, resources, Shields, rectTabs, rectContents, canvasGroup,
       txtMaximumShieldTime)
OPERATIONS(UIViewArmory, OpenBuildings, OpenTabs, OpenResources, OnBtnCloseClicked)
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
FIELDS(UIArmoryBuildings_BuildingDetails, smallDetailsObjects, fullDetailsObjects, imageLoader, title, type,
       description, builtAmount, buildTime, price, price1, currency, currency1, orText, buildButton, buildButton1,
       limitation, checkMark, limitationInfo, upgradableStats, stats, detailsRect, Data, imageSky, imageClouds,
       imageEnvironment, imageStand, imageBGGrayScale, colorCloudsGrayScale, colorCloudsNormalize, buildingUIGrayScale)
FIELDS(UIArmoryBuildings, tabs, shopSections, buildingDetails, buildingDetailsRect, offSetBuildingDetails,
       maxWidthBuildingZoomInConstain, maxWidthBuildingZoomOutConstain)
OPERATIONS(UIArmoryBuildings, OpenResources, OpenArmy, OpenDefenses, OpenDecorations, OpenTraps, Build, Build1,
           OpenBuildingDetails, CloseBuildingDetails)
FIELDS(EngineerDatasResp, itemId, amount)
FIELDS(UIArmoryFeatured, engineer)
FIELDS(ShieldDatasResp, shieldExpired, packageCooldown)
FIELDS(UIArmoryShields, shield)

void UIViewArmory::OnCreated() {
    // UIView's own step comes first in all four life-cycle overrides of this view, so whatever the
    // armory adds after it finds the base already done. Keep that order when extending any of
    // them.
    UIView::OnCreated();
    UNBUILT;
}
void UIViewArmory::OnEnabled() {
    UIView::OnEnabled();
    UNBUILT;
}
void UIViewArmory::OnDisabled() {
    UIView::OnDisabled();
    UNBUILT;
}
void UIViewArmory::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIViewArmory::OpenTabs(int index) { UNBUILT; }
void UIViewArmory::OpenResources(int index) { UNBUILT; }
void UIViewArmory::RefeshStateNoticeTabs() { UNBUILT; }
void UIViewArmory::OnBtnCloseClicked() { UNBUILT; }

void UIArmoryResourcePack::OnCreated() { UNBUILT; }
void UIArmoryResourcePack::Init(const Shared<ServerCollectionItem>& data, std::function<void()> onClick) { UNBUILT; }
// The parameter priceValue is text here and hides the int field of the same name, so inside this
// body the plain name means the string and this->priceValue the number. The first argument's type
// alone tells the two Init overloads apart.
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
// The defaults for msg, isHidePrice and isHideTitle stand in the header's declaration; C++ does
// not allow them to be repeated here.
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
// This variant takes the amount, price and ID singly, whereas the methods of the same name in
// UIArmoryFeatured and UIArmoryShields take the whole ServerCollectionItem, so a callback written
// for one panel does not fit another unchanged.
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

int UIArmoryBuildings_BuildingDetails::Built() const { return UNBUILT; }
int UIArmoryBuildings_BuildingDetails::LevelBuildLimit() const { return UNBUILT; }
int UIArmoryBuildings_BuildingDetails::TotalBuildLimit() const { return UNBUILT; }
void UIArmoryBuildings_BuildingDetails::ToggleBuildButton() { UNBUILT; }
void UIArmoryBuildings_BuildingDetails::SetGrayScaleBuildingDetail(bool isGrayScale) { UNBUILT; }
void UIArmoryBuildings_BuildingDetails::Build(bool isSwitchResource) { UNBUILT; }

void UIArmoryBuildings::OnCreated() { UNBUILT; }
void UIArmoryBuildings::OnEnabled() { UNBUILT; }
ShopSection* UIArmoryBuildings::Open(ShopSectionType shopSection) { return UNBUILT; }
void UIArmoryBuildings::InitBuildingDetails(BuildingData* data) { UNBUILT; }
void UIArmoryBuildings::Build() { UNBUILT; }
void UIArmoryBuildings::Build1() { UNBUILT; }
void UIArmoryBuildings::OpenBuildingDetails() { UNBUILT; }
void UIArmoryBuildings::CloseBuildingDetails() { UNBUILT; }
void UIArmoryBuildings::FitBuildingByScreenSize(bool isBuildingDetail, bool isLerp, float value) { UNBUILT; }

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
