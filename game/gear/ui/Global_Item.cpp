#include "game/gear/ui/Global_Item.h"

#include "game/army/heroes/UICapoAttachment.h"
#include "game/gear/ui/UIAttachmentInfo.h"

FIELDS(Global_Item, icon, background, backgroundGradient, holderHero, iconHero, holderLevel, textLevel, holderTopValue,
       textTopValue, imageTopValue, textBottomValue, textBottomValueNotItem, holderNotification, textNotification,
       holderType, iconType, comparisonLevels, holderGroup, iconGroup, statsHolder)
OPERATIONS(Global_Item, OnClear, SetAsUnknown, OnSetBottomText, OnSetTopText, OnManageComparison, OnManageBottomStyle,
           OnButtonPress, ShowPerkInfo)
FIELDS(ItemHardcodeInitializer, itemId)
OPERATIONS(ItemHardcodeInitializer, OnClickedOnSpecialWeaponInfo)

void Global_Item::OnParseCollectionItem(const Shared<CollectionItem>& assignedData, int amountOfItems,
                                        int forcedLevelToShow, bool forcedResourceInvIcon, bool _hide1Amount) {
    UNBUILT;
}
void Global_Item::OnClear() { UNBUILT; }
void Global_Item::SetAsUnknown() { UNBUILT; }
void Global_Item::OnSetIcon(Ptr<Sprite> value) { UNBUILT; }
void Global_Item::OnSetBottomText(const std::string& value) { UNBUILT; }
void Global_Item::OnSetTopText(const std::string& value) { UNBUILT; }
void Global_Item::OnSetTopImage(Ptr<Sprite> sprite) { UNBUILT; }
void Global_Item::OnSetLevel(int value) { UNBUILT; }
void Global_Item::OnSetLevel(const std::string& value) { UNBUILT; }
void Global_Item::OnSetHeroIcon(Ptr<Sprite> value) { UNBUILT; }
void Global_Item::OnSetGroupIcon(Ptr<Sprite> value) { UNBUILT; }
void Global_Item::OnSetStats(const std::string& value, const Shared<AttachmentServerData>& data) { UNBUILT; }
void Global_Item::OnSetTypeIcon(Ptr<Sprite> value) { UNBUILT; }
void Global_Item::OnManageNotification(bool visible, const std::string& value) { UNBUILT; }
void Global_Item::OnManageComparison(int _difference) { UNBUILT; }
void Global_Item::OnManageBottomStyle(bool isItem) { UNBUILT; }
void Global_Item::SetCustomBackground(const std::string& background, const std::string& gradient) { UNBUILT; }
std::string Global_Item::GetAttachmentLevel(const std::string& id) const { return UNBUILT; }
void Global_Item::OnButtonPress() { UNBUILT; }
void Global_Item::ShowPerkInfo() { UNBUILT; }
void ItemHardcodeInitializer::OnClickedOnSpecialWeaponInfo() { UNBUILT; }
void ItemHardcodeInitializer::OnFirstFrame() { UNBUILT; }
