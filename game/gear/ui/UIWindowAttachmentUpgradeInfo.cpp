/*
 * Shows a gear piece at its present level beside the next one. Both columns get the same item and
 * record; the open type tells the second to show upgraded stats. The window is opened first, and
 * the view is then taken from it and filled.
 */
#include "game/gear/ui/UIWindowAttachmentUpgradeInfo.h"

#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/ui/localization/Words.h"

ENUM(UIWeaponUpgradeItem::OpenType, Info, Upgrade)
FIELDS(UIWeaponUpgradeItem, weaponIcon, weaponType, weaponRarity, mainStat, secondStat)
FIELDS(UIAttachmentUpgradeInfoView, BASE(UIView), title, current, upgrade)
FIELDS(UIWindowAttachmentUpgradeInfo, BASE(UIWindow))

void UIWeaponUpgradeItem::Initialize(const Shared<CollectionItem>& item, const Shared<AttachmentServerData>& record,
                                     OpenType openType) {
    weaponIcon->SetSprite(item->visual);
    weaponRarity->SetText(item->GetRarity());
    weaponRarity->SetColor(Database::Colors()->GetTextRarityColor(item->rarity()));
    auto gear = record->attachmentData();
    // A record whose definition isn't found gets an empty type name.
    weaponType->SetText(gear ? gear->AttachmentTypeName() : "");
    bool isNext = openType == OpenType::Upgrade;
    mainStat->Init(record, isNext, true);
    secondStat->Init(record, isNext, true);
    // Set in both directions, so a view that is used again doesn't keep the row as the piece
    // before left it.
    secondStat->Object()->SetActive(record->HasSecondStat());
}
void UIWindowAttachmentUpgradeInfo::Initialize(const Shared<CollectionItem>& item,
                                               const Shared<AttachmentServerData>& record) {
    Open();
    auto shown = ViewInstance<UIAttachmentUpgradeInfoView>();
    if (!shown) return;
    // The title names the level to come: a piece at level 4 gives 5.
    shown->title->SetText(Words("w_attachmentOverviewTitle", item->GetName(), record->level + 1));
    shown->current->Initialize(item, record, UIWeaponUpgradeItem::OpenType::Info);
    shown->upgrade->Initialize(item, record, UIWeaponUpgradeItem::OpenType::Upgrade);
}
