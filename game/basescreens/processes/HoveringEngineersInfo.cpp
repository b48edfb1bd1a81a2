/*
 * Fills a popup with the numbers of busy and idle builders and a row for each piece of work.
 * OnBuildingChanged does all the filling. It runs on opening, on enabling, when a row calls back,
 * and from OnFrame when the number of processes differs from the one remembered at the last
 * filling.
 */
#include "game/basescreens/processes/HoveringEngineersInfo.h"

#include "game/army/ProcessesManager.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/basescreens/processes/UIWindowEngineerManagement.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

FIELDS(HoveringEngineersInfo, BASE(HoveringPopup), fadeGroup, contents, offset, busyAmount, idleAmount, busyAmounts,
       idleAmounts, ItemTemplate, parent, triangle)
OPERATIONS(HoveringEngineersInfo, OnBuildingChanged)

static void ShowCounts(const List<Ref<Label>>& labels, int count, const std::string& word) {
    for (auto& label : labels) GameUtility::SafeText(label, Beside(ToText(count), Words(word)));
}
void HoveringEngineersInfo::OnBuildingChanged() {
    auto player = Player::Current();
    // Leaves the remembered number alone too, so OnFrame tries again for as long as the numbers
    // differ.
    if (!player || !ItemTemplate) return;
    // Remembered here, so that one change leads to one refill and not to one in each frame.
    processes_ = Managers::Processes()->allProcesses.Count();
    int busy = player->WorkersBusy(), idle = player->WorkersAvailable();
    GameUtility::SafeText(busyAmount, ToText(busy));
    GameUtility::SafeText(idleAmount, ToText(idle));
    ShowCounts(busyAmounts, busy, "busy");
    ShowCounts(idleAmounts, idle, "idle");
    // The rows get this same method as their callback, so a change in one of them refills the
    // counts as well.
    EngineerInfoItem::ShowAll(items, ItemTemplate, parent, Bound(this, &HoveringEngineersInfo::OnBuildingChanged));
}
void HoveringEngineersInfo::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                 bool showArrows) {
    // Only the horizontal position moves: with an offset of 40, a popup asked for at x 100 opens
    // at 140.
    HoveringPopup::Open(position + Vector3{offset, 0, 0}, pivotPosition, forceToPivot, showArrows);
    OnBuildingChanged();
    // Returns to the first page on each opening. With no pages the loop doesn't run, so First
    // isn't asked of an empty list.
    for (auto& page : contents) page->SetActive(page == contents.First());
}
void HoveringEngineersInfo::Close() {
    HoveringPopup::Close();
    if (fadeGroup) fadeGroup->SetAlpha(0);
}
void HoveringEngineersInfo::OnEnabled() {
    HoveringPopup::OnEnabled();
    OnBuildingChanged();
}
void HoveringEngineersInfo::OnFrame() {
    HoveringPopup::OnFrame();
    if (Managers::Processes()->allProcesses.Count() != processes_) OnBuildingChanged();
}
