#include "game/gear/ui/UIWindowAttachmentUpgradeInfo.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/ui/localization/LocalizationManager.h"

ENUM(UIWeaponUpgradeItem::OpenType, Info, Upgrade)
FIELDS(UIWeaponUpgradeItem, weaponIcon, weaponType, weaponRarity, statsWeapon, typeIcon)
FIELDS(UIAttachmentUpgradeInfoView, BASE(UIView), title, current, upgrade)
FIELDS(UIWindowAttachmentUpgradeInfo, BASE(UIWindow))

void UIWeaponUpgradeItem::Initialize(const Shared<CollectionItem>& item, const Shared<AttachmentServerData>& record,
                                     OpenType openType) {
    weaponIcon->SetSprite(item->visual);
    GameUtility::SafeSprite(typeIcon, item->GetCategoryIcon());
    weaponRarity->SetText(item->GetRarity());
    weaponRarity->SetColor(Database::Colors()->GetTextRarityColor(item->rarity()));
    auto gear = record->attachmentData();
    weaponType->SetText(gear ? gear->AttachmentTypeName() : "");
    statsWeapon->SetOpenType(::OpenType(int(openType)));
    statsWeapon->Open(record);
}
void UIWindowAttachmentUpgradeInfo::Initialize(const Shared<CollectionItem>& item,
                                               const Shared<AttachmentServerData>& record) {
    Open();
    auto shown = ViewInstance<UIAttachmentUpgradeInfoView>();
    if (!shown) return;
    shown->title->SetText(
        LocalizationManager::GetLocalizedValue("w_attachmentOverviewTitle", item->GetName(), record->level + 1));
    shown->current->Initialize(item, record, UIWeaponUpgradeItem::OpenType::Info);
    shown->upgrade->Initialize(item, record, UIWeaponUpgradeItem::OpenType::Upgrade);
}
