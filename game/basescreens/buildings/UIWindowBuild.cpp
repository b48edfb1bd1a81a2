/*
 * Opens the build menu on one of its sections and keeps track of which one the player is looking
 * at. All ways in, the tabs included, end in UIBuildView::Open, which marks the section that is
 * left as seen before it shows the next one. Closing marks the last section and empties them all.
 */
#include "game/basescreens/buildings/UIWindowBuild.h"

#include "game/core/events/EventsManager.h"
#include "game/core/util/GameUtility.h"
#include "game/shop/ShopSections.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowBuild, BASE(UIWindow))
FIELDS(UIBuildView, BASE(UIView), tabs, holderBuilderMode, ShopSections)
OPERATIONS(UIBuildView, ShopOpenResources, ShopOpenArmy, ShopOpenDefenses, ShopOpenDecor, OnEnterBuilderMode)

List<Ref<ShopSection>> UIWindowBuild::ShopSections() {
    auto view = ViewInstance<UIBuildView>();
    // Without a view the list is empty, so callers can loop over it without a check.
    return view ? view->ShopSections : List<Ref<ShopSection>>();
}
void UIWindowBuild::Open(ShopSectionType sectionType, bool allowBack) {
    UIWindow::Open();
    if (auto view = ViewInstance<UIBuildView>()) view->Open(sectionType, allowBack);
}
void UIWindowBuild::Open() { Open(ShopSectionType::Resources, true); }

Ptr<ShopSection> UIBuildView::Open(ShopSectionType sectionType, bool allowBack) {
    // This has to come before lastSectionType is overwritten, or the new section would be marked
    // instead of the one the player leaves.
    ShopSection::MarkSeen(ShopSections, lastSectionType);
    lastSectionType = sectionType;
    // Tabs count from 0 and section types from 1, as None comes first: type 1 selects tab 0.
    if (tabs) tabs->SetActiveTabByIndex(int(sectionType) - 1);
    auto shown = ShopSection::Show(ShopSections, sectionType);
    GameUtility::SafeActive(holderBuilderMode, false);
    EventsManager::TellSystem("BuildWindowOpened");
    return shown;
}
void UIBuildView::ShopOpenResources() { Open(ShopSectionType::Resources, false); }
void UIBuildView::ShopOpenArmy() { Open(ShopSectionType::Army, false); }
void UIBuildView::ShopOpenDefenses() { Open(ShopSectionType::Defenses, false); }
void UIBuildView::ShopOpenDecor() { Open(ShopSectionType::Decor, false); }
void UIBuildView::OnClose() {
    UIView::OnClose();
    ShopSection::MarkSeen(ShopSections, lastSectionType);
    // With None the next opening has no earlier section to mark.
    lastSectionType = ShopSectionType::None;
    for (auto& section : ShopSections)
        if (section) section->Clear();
}
