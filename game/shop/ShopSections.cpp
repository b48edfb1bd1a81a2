#include "game/shop/ShopSections.h"

#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/hud/UIImageLoader.h"

ENUM(ShopSectionType, None, Resources, Army, Defenses, Decor, Traps)
FIELDS(ShopMainSectionItem, BASE(UIGamePopupBase), DescriptionText, CurrencyIcon, DescriptionText1, CurrencyIcon1,
       NotificationParent, NotificationText, BuiltAmountText, AvailableBanner, UnavailableBanner, TitleText,
       TitleImageGems, TitleImageIngameMoney, BuildingTimeText, BuildingErrorText, disableDumbResize)
FIELDS(ShopMainSectionItemReal, BASE(ShopMainSectionItem), type)
FIELDS(ShopBuildingItem, BASE(ShopMainSectionItem), outline, selectionDecors, amountBackground, imageLoader,
       notifTarget, defautlColor, selectedColor, maxBuiltColor)
OPERATIONS(ShopBuildingItem, ShowInfo, ToggleState, OnVisitedItem)
FIELDS(ShopSection_CustomBuildingSortInfo, _data, coreLevelReq)
FIELDS(ShopSection, Type, Content, ShopItemPrefab, useServerSpecial, useCustom, customSectionItems)
OPERATIONS(ShopSection, OnReCheckSection)
FIELDS(ShopSectionMain, BASE(ShopSection))

Ptr<ShopMainSectionItem> ShopMainSectionItem::SetBuildingAvailability(bool state, int max, int current,
                                                                      bool shouldGrayscale) {
    return UNBUILT;
}
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetPrice(const std::string& amount, const std::string& currency) {
    return UNBUILT;
}
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetDescription(const std::string& amount, ResourceType resource) {
    return UNBUILT;
}
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetTitle(const std::string& text, bool showGems, bool showGameMoney) {
    return UNBUILT;
}
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetErrorText(bool state, const std::string& error) { return UNBUILT; }

int ShopBuildingItem::CurrentBuildingCount() const { return UNBUILT; }
int ShopBuildingItem::MaximumTotalBuildingCount() const { return UNBUILT; }
int ShopBuildingItem::CurrentLevelAvailableCount() const { return UNBUILT; }
Shared<BuildingLevelData> ShopBuildingItem::levelData() const { return UNBUILT; }
void ShopBuildingItem::Initialize(Ptr<BuildingData> data, ShopSectionType section, bool isSpecialDecor) { UNBUILT; }
void ShopBuildingItem::Initialize() {
    ShopMainSectionItem::Initialize();
    UNBUILT;
}
void ShopBuildingItem::OnClick() { UNBUILT; }
Ptr<ShopMainSectionItem> ShopBuildingItem::SetBuildingAvailability(bool state, int max, int current,
                                                                   bool shouldGrayscale) {
    return UNBUILT;
}
Ptr<ShopMainSectionItem> ShopBuildingItem::SetDescription(const std::string& amount, ResourceType resource) {
    return UNBUILT;
}
void ShopBuildingItem::Refresh() { UNBUILT; }
void ShopBuildingItem::ShowInfo() { UNBUILT; }
void ShopBuildingItem::ToggleState(bool selected) { UNBUILT; }
void ShopBuildingItem::OnVisitedItem() { UNBUILT; }
int ShopBuildingItem::GetBuildingID() const { return _buildingData ? _buildingData->id() : -1; }

List<Ref<ShopMainSectionItem>> ShopSection::SectionItems() { return UNBUILT; }
List<Ref<BuildingData>> ShopSection::BuildingDatas() const { return UNBUILT; }
BuildingGroup ShopSection::ShopSectionToGroup(ShopSectionType type) {
    static constexpr BuildingGroup groups[] = {BuildingGroup::All,     BuildingGroup::Resource, BuildingGroup::Army,
                                               BuildingGroup::Defence, BuildingGroup::Obstacle, BuildingGroup::Traps};
    return groups[int(type)];
}
void ShopSection::Initialize() { UNBUILT; }
void ShopSection::Initialize(const List<Shared<ServerCollectionItem>>& shieldItems) { UNBUILT; }
void ShopSection::InitSections() { UNBUILT; }
void ShopSection::OnReCheckSection() { UNBUILT; }
void ShopSection::Clear() { UNBUILT; }
void ShopSection::ScrolllToItem(Ptr<ShopMainSectionItem> item) { UNBUILT; }
