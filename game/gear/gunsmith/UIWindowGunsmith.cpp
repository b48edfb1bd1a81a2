/*
 * Runs the gunsmith window: one tab for working on a piece, one for crafting, and the list from
 * which the piece is chosen. The window hands its calls to the view and does nothing while no view
 * exists. Tab changes, inventory updates and outside changes all end in ToggleContent or
 * RefreshMaterials. The list's _currentData is the shared choice: the list sets it, Look marks the
 * tiles by it, and the panel must be told through SetGearData.
 */
#include "game/gear/gunsmith/UIWindowGunsmith.h"

#include "game/army/heroes/UICapoAttachment.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/GenericGunsmith.h"
#include "game/gear/gunsmith/Recalibration.h"
#include "game/gear/gunsmith/UIDismantleModeInfo.h"
#include "game/gear/gunsmith/UIGunsmithCrafting.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIGunsmithAttachmentList, _tabs, _gInventory)
OPERATIONS(UIGunsmithAttachmentList, ScrollToBottom)
FIELDS(UIGunsmithView, BASE(UIView), _tabs, noContentPanel, upgradePanel, craftingPanel, _materialIndicators)
OPERATIONS(UIGunsmithView, RefreshMaterials, ToggleContent)
FIELDS(UIWindowGunsmith, BASE(UIWindow))

// ---- All pieces

void UIGunsmithAttachmentList::AddClasses() {
    static const Map<CapoAttachmentType, const char*> slots{{CapoAttachmentType::WEAPON, "weapons"},
                                                            {CapoAttachmentType::TORSO, "torso"},
                                                            {CapoAttachmentType::LEGS, "legs"}};
    auto gear = Managers::Attachments();
    // The order of the classes must match the order of the tabs. A tab's index goes straight to
    // ScrollToCategory, and a category's index straight to SetActiveTabByIndex.
    for (auto heroClass : {CapoClassType::Assault, CapoClassType::Tank, CapoClassType::Support}) {
        _gInventory->AddCategoryLabel(ToLower(ToText(heroClass)), Database::Sprites()->GetCapoClassIcon(heroClass));
        for (auto& [slot, label] : slots) _gInventory->AddItems(label, gear->GetAviableAttachments(heroClass, slot));
    }
}
// The chosen piece stays so. When it is gone, what stands in its place follows.
void UIGunsmithAttachmentList::Init(bool resetScroll) {
    // Read before the list is filled again, because afterwards the old place of a vanished piece
    // can't be found.
    int before = _gInventory->pieces.IndexOf(_currentData);
    _gInventory->extraItemAction = [this](Ptr<UICapoAttachment> button) { Look(button); };
    // A tab scrolls the list and the list moves the tab. Taking the handler out during the call
    // breaks that circle.
    _gInventory->OnCategoryReached = [this](int category) {
        auto scroll = std::exchange(_tabs->OnTabChange, {});  // only a finger on a tab scrolls
        _tabs->SetActiveTabByIndex(category);
        _tabs->OnTabChange = scroll;
    };
    _tabs->OnTabChange = [this](int tab) { _gInventory->ScrollToCategory(tab); };
    _gInventory->Init();
    AddClasses();
    auto& pieces = _gInventory->pieces;
    // If the last of six pieces, at place 5, is gone, Clamp(5, 0, 4) gives 4, the new last one. A
    // negative place, when nothing was chosen before, becomes 0.
    int next = Clamp(before, 0, pieces.Count() - 1);
    bool isGone = !pieces.Contains(_currentData);
    if (isGone) _currentData = pieces.Empty() ? nullptr : pieces[next];
    // The tiles are drawn after the choice is settled, since Look compares each piece with
    // _currentData.
    _gInventory->Refresh(resetScroll);
    if (isGone) _gInventory->Reveal(next);
}
void UIGunsmithAttachmentList::Look(Ptr<UICapoAttachment> button) {
    auto& piece = button->Data();
    // Goes through the window's view, so the tiles can be drawn only while that view exists.
    auto dismantle = GameUI::GetWindow<UIWindowGunsmith>()->upgradePanel()->dismantle;
    button->OnManageSelect(piece == _currentData);
    // Ratings are compared only within one type. Any other piece is given its own rating, for
    // example 40 against 40, so that no difference appears.
    bool isRival = _currentData && _currentData->Type() == piece->Type();
    button->RefreshComparisonLevel(isRival ? _currentData->OverallRating() : piece->OverallRating());
    GameUtility::SafeActive(button->checkMark, dismantle->IsSelectedForDismantle(piece));
}
void UIGunsmithAttachmentList::OnItemSelect(const Shared<AttachmentServerData>& data) {
    _currentData = data;
    _gInventory->RefreshTiles();
}
// Takes the first piece that fits and brings it into sight. Without a match both the choice and
// the scroll position stay as they were.
void UIGunsmithAttachmentList::SelectWhere(std::function<bool(const Shared<AttachmentServerData>&)> predicate) {
    int place = _gInventory->pieces.FindIndex(predicate);
    if (place < 0) return;
    OnItemSelect(_gInventory->pieces[place]);
    _gInventory->Reveal(place);
}
void UIGunsmithAttachmentList::RefreshSelectedData() { _gInventory->RefreshTiles(); }
void UIGunsmithAttachmentList::ScrollToBottom() { _gInventory->Scroll()->ScrollToBottom(); }

// ---- The view

void UIGunsmithView::OnOpen() {
    UIView::OnOpen();
    Object()->Rect()->Rebuild();
    // Set before the first ToggleContent, which relies on this handler to come back when another
    // tab is active.
    _tabs->OnTabChange = [this](int tab) { ToggleContent(tab); };
    ToggleContent(0);
    InventoryInfo::InventoryUpdateEvent.Add(this, [this](auto&) { RefreshMaterials(); });  // some may come right now
}
void UIGunsmithView::RefreshMaterials() {
    for (auto& counter : _materialIndicators) counter->Refresh();
    craftingPanel->Refresh();
    // The piece is the same, but what the player can afford may have changed, so the costs are
    // worked out again from it.
    auto upgrade = upgradePanel->_gearUpgrade;
    if (upgrade->Data) upgrade->Init(upgrade->Data);
}
// Can be called from code or by a tab. Asked for 1 while tab 0 is active, it only switches the
// tab; the handler then calls it with 1 again, the indexes agree, and the rest runs once.
void UIGunsmithView::ToggleContent(int index) {
    if (_tabs->CurrTabIndex() != index) return _tabs->SetActiveTabByIndex(index);  // comes back here
    RefreshMaterials();
    noContentPanel->SetActive(false);
    upgradePanel->Object()->SetActive(index == 0);
    craftingPanel->Object()->SetActive(index == 1);
    // Only the upgrade panel needs a layout and an Init here; RefreshMaterials has already
    // refreshed crafting.
    if (index != 0) return;
    Object()->Rect()->Rebuild();
    upgradePanel->Init();
}
// Meant to run after the view has opened, when the panel has picked a piece. SelectWhere changes
// only the list, so SetGearData has to follow for the panel to show the new choice. An id that
// isn't in the list leaves the former piece chosen.
void UIGunsmithView::Open(const Shared<CollectionItem>& item) {
    if (!item || !upgradePanel->Data) return;
    upgradePanel->attachmentList->SelectWhere([&](auto& piece) { return piece->id == item->attachmentUniqueServerID; });
    upgradePanel->SetGearData();
}
void UIGunsmithView::OnClose() {
    // This data doesn't belong to the view, so it would outlive it and turn up at the next
    // opening.
    RecalibrationData::Clear();
    UIView::OnClose();
}

// ---- The window

Ptr<UIGunsmithUpgrade> UIWindowGunsmith::upgradePanel() {
    // Null while no view exists, so a caller that isn't part of the view has to check.
    auto shown = ViewInstance<UIGunsmithView>();
    return shown ? shown->upgradePanel : nullptr;
}
Ptr<UIGunsmithCrafting> UIWindowGunsmith::craftingPanel() {
    auto shown = ViewInstance<UIGunsmithView>();
    return shown ? shown->craftingPanel : nullptr;
}
void UIWindowGunsmith::Open(const Shared<CollectionItem>& item) {
    Open();
    if (auto shown = ViewInstance<UIGunsmithView>()) shown->Open(item);
}
void UIWindowGunsmith::RefreshMaterials() {
    if (auto shown = ViewInstance<UIGunsmithView>()) shown->RefreshMaterials();
}
void UIWindowGunsmith::RefreshForChanges() {
    auto shown = ViewInstance<UIGunsmithView>();
    if (!shown) return;
    int tab = shown->_tabs->CurrTabIndex();
    auto panel = shown->upgradePanel;
    // A full ToggleContent runs the panel's Init, which is right only when no dismantling or
    // recalibration is under way. In those two modes just the list is filled again, without moving
    // its scroll position.
    if (tab != 0 || !(panel->IsDismantleMode() || panel->IsRecalibrateMode())) return shown->ToggleContent(tab);
    // The chosen pieces, or the coins on one, stay.
    panel->attachmentList->Init(false);
    if (!panel->IsRecalibrateMode()) return;
    panel->substats->Init(panel->Data);
    panel->gearCalibration->Refresh();
}
