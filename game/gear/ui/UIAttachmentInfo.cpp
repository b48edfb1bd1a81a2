#include "game/gear/ui/UIAttachmentInfo.h"

#include "game/army/heroes/UICapoAttachment.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISubstat, _icon, _value, _maxIndicator, _rarityBackgrounds, _glow, _selectionAssets)
OPERATIONS(UISubstat, ShowInfo, QuickGlow, ToggleOutline)
FIELDS(UISubstat::Background, rarity, background)
FIELDS(UIGearMainStat, _name, _mainValue, _typeIcon, _perkIconHolder, _perkIcon, secondStat)
FIELDS(UIAttachmentStats, _icon, _name, _level, _perkIcon, _mainStat, _substats, newStatHeader)
OPERATIONS(UIAttachmentStats, OpenOverview, ShowPerkInfo)
FIELDS(UIAttachmentInfo, _content, _stats, _archetypeStats, _archetypeBar, _mainStatTitle, _mainStat, _substatsTitle,
       _anotherStatHolder, _anotherStatTitle, _anotherStat, _anotherStatSeconds, _anotherStatIcon, _modIcon, _modName,
       _modValue, _attachmentRendererHolder, _statType, _holderMod, _holderNoMod, _holderHasMod, _buttonDismantel,
       _buttonEquip, _buttonUpgrade, _buttonUpgradeRecalibrate, _holderSubstatHeader, _holderSubstatFields, _gearRender)
OPERATIONS(UIAttachmentInfo, ToggleContent, ShowRenderer, HideRenderer)
FIELDS(UIGearBonus, _icon, _value, _name)
FIELDS(UIGearPimping, anim, listSubStats, itemHolder, matForEffect, _offset)
OPERATIONS(UIGearPimping, OnCompletedAnim, ResetOffset, ResetOffsetAndRemoveGear)

void UISubstat::Init(const Shared<AttachmentServerData_SubStat>& data, CollectionItemRarity gearRarity) { UNBUILT; }
void UISubstat::ShowInfo() { UNBUILT; }
float UISubstat::RunRecalibrationEffect(int cycles) { return UNBUILT; }
void UISubstat::QuickGlow() { UNBUILT; }
void UISubstat::SetColor(Color colour) { UNBUILT; }
void UISubstat::ToggleOutline(bool active) { UNBUILT; }
void UIGearMainStat::Init(const Shared<AttachmentServerData>& data, bool upgrade, bool forceHide) { UNBUILT; }
void UIAttachmentStats::Init(const Shared<AttachmentServerData>& serverData, bool upgradeData, bool doRealName) {
    UNBUILT;
}
void UIAttachmentStats::OpenOverview() { UNBUILT; }
void UIAttachmentStats::ShowPerkInfo() { UNBUILT; }
Ptr<UIAttachmentInfo> UIAttachmentInfo::InitializeAttachment(const Shared<AttachmentServerData>& serverData,
                                                             bool subStatsVisible) {
    return UNBUILT;
}
Ptr<UIAttachmentInfo> UIAttachmentInfo::InitializeAttachment(const Shared<CollectionItem>& itemData, int level,
                                                             bool showEmptyStats) {
    return UNBUILT;
}
Ptr<UIAttachmentInfo> UIAttachmentInfo::InitializeAttachment(const Shared<ChestItem>& chestItem,
                                                             const Shared<CollectionItem>& itemData) {
    return UNBUILT;
}
void UIAttachmentInfo::ToggleContent(bool state) { UNBUILT; }
void UIAttachmentInfo::ShowRenderer() { UNBUILT; }
void UIAttachmentInfo::HideRenderer() { UNBUILT; }
bool UIAttachmentInfo::canEquip() const { return UNBUILT; }
void UIGearBonus::Init(const std::string& key, float value) {
    auto stat = Database::Gear()->GetSubstatDataById(key);
    if (!stat) return Log::Debug("Substat: " + key + " is missing. Please someone check it out!");
    _icon->SetSprite(stat->icon);
    _name->SetText(stat->Name());
    _value->SetText(Format("+{0}%", RoundHalfEven(value * 1000.0) / 10.0));
}
void UIGearPimping::OnSetItem(int id, CapoAttachmentType slot) { UNBUILT; }
void UIGearPimping::OnUpgrade(bool success, bool destroy) { UNBUILT; }
void UIGearPimping::OnCompletedAnim() { UNBUILT; }
void UIGearPimping::ResetOffset() { UNBUILT; }
void UIGearPimping::ResetOffsetAndRemoveGear() { UNBUILT; }
