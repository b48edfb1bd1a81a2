/*
 * Shows a single unit with its stats and next level around an upgrade panel, and decides where the
 * player goes afterwards. Open stores the unit and building in the window, from where the view
 * reads them in Refresh. The panel reports back through two callbacks set in OnOpen: one for a
 * change in the research, one for a paid finish.
 */
#include "game/army/upgrades/UIWindowCharacterUpgrade.h"

#include "game/army/CharacterManager.h"
#include "game/army/UIUnit.h"
#include "game/army/upgrades/UIUnitUpgradePanel.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/LevelUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

FIELDS(UIWindowCharacterUpgrade, BASE(UIWindow))
FIELDS(UIUnitUpgradeView, BASE(UIView), titleText, _textLevel, description, unit, model, _stats, levelHolder,
       _upgradeTime, familyBonus, upgrade)

void UIWindowCharacterUpgrade::Open(Ptr<CharacterData> data, Ptr<Velmo::Building> building) {
    // Both are stored before anything is drawn, because the view takes them from the window. If it
    // is already open, a refresh is enough to switch to the new unit.
    UnitData = data;
    Building = building;
    isOpen() ? OnRefreshExternal() : Open();
}
void UIWindowCharacterUpgrade::OnRefreshExternal() {
    if (auto view = ViewInstance<UIUnitUpgradeView>()) view->Refresh();
}

// ---- The view

static void ShowStats(UIUnitUpgradeView& view, Ptr<CharacterData> unit, Ptr<Velmo::Building> building) {
    view._stats->SetOpenType(unit->HasMaximumLevel() ? OpenType::Info : OpenType::Upgrade);
    // The building is optional, so its data is passed only if there is one.
    view._stats->Open(unit, {}, true, unit->Level(), nullptr, building ? building->buildingData : nullptr);
}
static void TellIfNotTaught(const UIUnitUpgradeView& view) {
    // Reads what the panel has just decided, so it must run after upgrade->Show. The events go out
    // on each refresh that finds the teacher lacking.
    if (!view.upgrade->buildingRequirements->IsActive()) return;
    EventsManager::TellSystem("UPGRADE_NOT_AVAILABLE");
    EventsManager::TellSystem("UnitUpgradeRequirementNotMet");
}
void UIUnitUpgradeView::Refresh() {
    auto window = ::As<UIWindowCharacterUpgrade>(controller);
    auto data = window->UnitData;
    // The view can be refreshed before a unit has been set.
    if (!data) return;
    int level = data->ServerItemLevel();
    GameUtility::SafeText(titleText, LevelUtility::Titled(data->Name(), level));
    // The title carries the present level and this label the next: at level 3 it says 4. At the
    // last level its holder is hidden below.
    GameUtility::SafeText(_textLevel, Words("level_model", level + 1));
    GameUtility::SafeText(_upgradeTime, TimeUtility::SecondsToReadableTime(data->GetUpgradeTime(), 3));
    GameUtility::SafeText(description, data->description());
    GameUtility::SafeActive(levelHolder, !data->HasMaximumLevel());
    GameUtility::SafeActive(familyBonus, UnitResearch::IsTaught(*data) && !UnitResearch::RunningFor(*data));
    unit->Init(data, true);
    model->Show(*data);
    upgrade->Show(data);
    ShowStats(*this, data, window->Building);
    TellIfNotTaught(*this);
}
void UIUnitUpgradeView::OnOpen() {
    UIView::OnOpen();
    // It stays only where the next level can follow at once.
    upgrade->onChange = [this] {
        // Starting a timed research leaves for the overview, as an upgrade is then active. An
        // instant one from level 4 to 5 of 10 stays, if no other runs, so that level 6 can follow.
        if (CharacterManager::AnyUpgradeActive() || upgrade->unit->HasMaximumLevel())
            controller->GoTo(GameUI::GetWindow<UIWindowUnitResearch>());
    };
    upgrade->onFinished = [this] { controller->GoBack(); };
    Refresh();
}
