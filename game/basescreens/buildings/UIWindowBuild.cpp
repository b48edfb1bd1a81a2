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
    return view ? view->ShopSections : List<Ref<ShopSection>>();
}
void UIWindowBuild::Open(ShopSectionType sectionType, bool allowBack) {
    UIWindow::Open();
    if (auto view = ViewInstance<UIBuildView>()) view->Open(sectionType, allowBack);
}
void UIWindowBuild::Open() { Open(ShopSectionType::Resources, true); }

static Ptr<ShopSection> Fill(ShopSection& section) {
    section.Object()->SetActive(true);
    section.Initialize();
    auto items = section.SectionItems();
    for (int i = items.Count() - 1; i >= 0; i--)
        if (items[i]) items[i]->Initialize();
    return &section;
}
Ptr<ShopSection> UIBuildView::Open(ShopSectionType sectionType, bool allowBack) {
    MarkSectionSeen();
    lastSectionType = sectionType;
    if (tabs) tabs->SetActiveTabByIndex(int(sectionType) - 1);
    Ptr<ShopSection> shown = nullptr;
    for (auto& section : ShopSections) {
        if (!section) continue;
        if (section->Type == sectionType)
            shown = Fill(*section);
        else
            section->Object()->SetActive(false);
    }
    GameUtility::SafeActive(holderBuilderMode, false);
    EventsManager::TellSystem("BuildWindowOpened");
    return shown;
}
void UIBuildView::ShopOpenResources() { Open(ShopSectionType::Resources, false); }
void UIBuildView::ShopOpenArmy() { Open(ShopSectionType::Army, false); }
void UIBuildView::ShopOpenDefenses() { Open(ShopSectionType::Defenses, false); }
void UIBuildView::ShopOpenDecor() { Open(ShopSectionType::Decor, false); }
void UIBuildView::MarkSectionSeen() {
    if (lastSectionType == ShopSectionType::None) return;
    auto seen = ShopSections.Find([&](auto& section) { return section && section->Type == lastSectionType; });
    if (!seen) return;
    for (auto& item : (*seen)->SectionItems())
        if (auto building = As<ShopBuildingItem>(item)) building->OnVisitedItem();
}
void UIBuildView::OnClose() {
    UIView::OnClose();
    MarkSectionSeen();
    lastSectionType = ShopSectionType::None;
    for (auto& section : ShopSections)
        if (section) section->Clear();
}
