/*
 * Shows one gear piece in large, from a record, a chest item or a collection item with a level.
 * The window's overloads go through one template that opens the window, hands its arguments to the
 * matching view overload and then sets the next-level button. The view fills the gear render and
 * the info panel and colours the background by rarity. The button leads on to the upgrade window,
 * with the record that the panel holds.
 */
#include "game/gear/ui/UIWindowAttachmentOverview.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/gear/ui/UIWindowAttachmentUpgradeInfo.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowAttachmentOverview, BASE(UIWindow))
FIELDS(UIAttachmentOverviewView, BASE(UIView), _info, _primary, _secondary, _accents, _grid, _gearRender, _nextLevel)
OPERATIONS(UIAttachmentOverviewView, ShowNextLevel)

UIWindowAttachmentOverview::UIWindowAttachmentOverview() {
    viewAssetPath = "ui/gear/UIAttachmentOverviewView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
// A known id isn't enough: the record shown must be the one that the manager holds, and below its
// highest level. The piece is read at once, so it must not be null.
static bool CanGrow(const Shared<AttachmentServerData>& piece) {
    auto owned = Managers::Attachments()->GetAttachmentServerDataByID(piece->id);
    return owned == piece && !piece->IsMaxLevel();
}
template <class... Args>
static void Show(UIWindowAttachmentOverview& window, const Args&... piece) {
    window.Open();
    auto view = window.ViewInstance<UIAttachmentOverviewView>();
    if (!view) return;
    // Has to come before the button is set: it fills the panel, whose record CanGrow then reads.
    view->Initialize(piece...);
    GameUtility::SafeActive(view->_nextLevel, CanGrow(view->_info->_attachmentServerData));
}
void UIWindowAttachmentOverview::Initialize(const Shared<AttachmentServerData>& record) { Show(*this, record); }
void UIWindowAttachmentOverview::Initialize(const Shared<ChestItem>& chestItem, const Shared<CollectionItem>& item) {
    Show(*this, chestItem, item);
}
void UIWindowAttachmentOverview::Initialize(const Shared<CollectionItem>& item, int level) { Show(*this, item, level); }

void UIAttachmentOverviewView::Initialize(const Shared<AttachmentServerData>& data) {
    _gearRender->SetId(ToText(data->attachmentId), data->Type());
    // A piece without sub-stats asks the panel to hide that part.
    _info->InitializeAttachment(data, !data->subStats.Empty());
    SetBackgroundColors(data->Rarity());
}
void UIAttachmentOverviewView::Initialize(const Shared<ChestItem>& serverData, const Shared<CollectionItem>& itemData) {
    _gearRender->SetId(serverData->item, itemData->attachmentType);
    _info->InitializeAttachment(serverData, itemData);
    SetBackgroundColors(itemData->rarity());
}
void UIAttachmentOverviewView::Initialize(const Shared<CollectionItem>& data, int level) {
    _gearRender->SetId(data->itemId, data->attachmentType);
    _info->InitializeAttachment(data, level, false);
    SetBackgroundColors(data->rarity());
}
void UIAttachmentOverviewView::SetBackgroundColors(CollectionItemRarity rarity) {
    auto& colors = Database::Colors()->GetIconRarityColor(rarity);
    // Both of these may be left out of the view, while each entry of the accents must be set.
    if (_primary) _primary->SetColor(colors.primary);
    if (_secondary) _secondary->SetColor(colors.secondary);
    for (auto& accent : _accents) accent->SetColor(colors.accent);
    GameUtility::SafeActive(_grid, rarity == CollectionItemRarity::legendary);
}
void UIAttachmentOverviewView::ShowNextLevel() {
    auto piece = _info->_attachmentServerData;
    // The item is built from the same record, so the name and picture on one side and the stats on
    // the other belong to one piece.
    GameUI::GetWindow<UIWindowAttachmentUpgradeInfo>()->Initialize(New<CollectionItem>(piece), piece);
}
