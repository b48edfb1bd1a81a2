/*
 * Shows the tasks a family does together during an event and how far it has come towards the
 * bonuses. Opening finds the event, keeps it with its parsed metadata in the window and then opens
 * the view, which reads both back from the window. Each refresh fills the task rows and bonus
 * steps from that metadata, so new data has to be put into the window first. Reward amounts come
 * from the event's local definition and are paired with the metadata's bonuses by index.
 */
#include "game/events/kinds/UIWindowAllianceChallengeEvent.h"

#include "game/alliance/AllianceChallengeListItem.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/hud/HoveringInfos.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"

using Window = UIWindowAllianceChallengeEvent;

FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMetaBonus, local_starting_tasks, tasks, claimed)
FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask, key, name, description, requirement, amount,
       currency, value)
FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks, day, unlocksAt, tasks)
FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMeta, days, finished, bonuses, tasks)
FIELDS(UIWindowAllianceChallengeEvent, BASE(UIWindow))
FIELDS(UIAllianceChallengeView, BASE(UIView), _title, _rollsTotal, _endTime, _itemTemplate, _instantiatedSteps,
       _progress)
OPERATIONS(UIAllianceChallengeView, ShowInfo)
FIELDS(UIAllianceChallengeEventProgressStep, _activeDot, tick, techPoint, blackCredit, _checkpoint, _amount,
       currentColor, colorBlue, colorPurple, Back, itemCanvasGroup)

void Window::Init(const Shared<EventDataModels_Event>& data) {
    _data = data;
    _metadata = data->GetMeta<AllianceChallangeMeta>();
    // The base is named on purpose: the window's own Open would find the event and call Init
    // again, without end. The fields are set before it because the view reads them as it opens.
    UIWindow::Open();
}
void Window::Open() {
    auto event = GameEvents::FindEvent(AllianceChallengeEventData::alliance_challenge_event);
    if (event && event->meta.IsObject()) Init(event);
}

void Window::RefreshForChanges() {
    // Metadata that can't be read leaves the last good one in place.
    if (auto meta = _data->GetMeta<AllianceChallangeMeta>()) _metadata = meta;
    if (auto view = ViewInstance<UIAllianceChallengeView>()) view->Refresh();
}

static Ptr<AllianceChallengeEventData> DefinitionOf(UIAllianceChallengeView& view) {
    return As<AllianceChallengeEventData>(view.controller->As<Window>()->Data()->LocalData());
}
void UIAllianceChallengeView::OnOpen() {
    UIView::OnOpen();
    _title->SetText(DefinitionOf(*this)->Name());
    Refresh();
}
void UIAllianceChallengeView::ShowInfo() {
    auto definition = DefinitionOf(*this);
    HoveringPopups::BasicInfo()->Init(definition->Name(), definition->Description())->Open(HoveringPopups::Touch());
}

// Every day has three rows, also when it has fewer tasks.
void UIAllianceChallengeView::InitTasks() {
    constexpr int rowsOfDay = 3;
    auto& days = controller->As<Window>()->Metadata()->tasks;
    _itemTemplate->Object()->SetActive(false);
    // Row i belongs to day i / 3 and task i % 3, so row 7 is the second task of the third day.
    // Rows are added only where missing and used again at the next refresh; a fourth task of a day
    // gets no row.
    for (int i = 0; i < days.Count() * rowsOfDay; i++) {
        if (i >= Items.Count()) Items.Add(SceneObject::CopyOf(_itemTemplate, _itemTemplate->Object()->Parent()));
        auto& list = days[i / rowsOfDay];
        int place = i % rowsOfDay;
        Items[i]->Initialize(list, place < list->tasks.Count() ? list->tasks[place] : nullptr);
    }
}

void UIAllianceChallengeView::Refresh() {
    auto event = controller->As<Window>()->Data();
    _endTime->Initialize(event->endsAt);
    if (!event->active) _endTime->Get<Label>()->SetText(Words("badge_ended"));
    InitTasks();
    auto& meta = *controller->As<Window>()->Metadata();
    auto& rewards = DefinitionOf(*this)->_data->bonuses;
    int reached = 0, count = std::min(meta.bonuses.Count(), rewards.Count()), before = 0;
    float part = 0;  // of the bar; every bonus has as much of it
    for (int i = 0; i < count; i++) {
        auto& bonus = *meta.bonuses[i];
        // Thresholds are totals, so a bonus starts where the one before ended. With thresholds 10
        // and 30 and 20 tasks finished, the first bonus is full and gives 0.5, the second is at
        // (20 - 10) / 20 and gives 0.25, so the bar stands at 0.75.
        bonus.local_starting_tasks = std::exchange(before, bonus.tasks);
        // Two equal thresholds would otherwise divide by zero.
        int needed = std::max(1, bonus.tasks - bonus.local_starting_tasks);
        part += Clamp01(float(meta.finished - bonus.local_starting_tasks) / float(needed)) / float(count);
        reached = bonus.tasks;
    }
    for (int i = 0; i < _instantiatedSteps.Count(); i++) {
        _instantiatedSteps[i]->Object()->SetActive(i < count);
        if (i < count) _instantiatedSteps[i]->Init(*rewards[i], *meta.bonuses[i], meta.finished);
    }
    _progress->Set(part, 1, "");
    // The second number is the last threshold counted above; the first isn't capped and may exceed
    // it.
    _rollsTotal->SetText(Beside(Format("<color=#36fffc>{0}</color>/{1}", meta.finished, reached), Words("tasks")));
}

void UIAllianceChallengeEventProgressStep::Init(const AllianceChallengeBonusesItem& reward,
                                                const Window::AllianceChallangeMetaBonus& bonus, int progress) {
    bool isReached = progress >= bonus.tasks;
    _amount->SetText(reward.amount);
    _amount->SetColor(reward.IsBlackCredit() ? colorPurple : colorBlue);
    blackCredit->SetActive(reward.IsBlackCredit());
    techPoint->SetActive(!reward.IsBlackCredit());
    _activeDot->SetActive(isReached);
    tick->SetActive(bonus.claimed);
    // The colour marks a bonus that is reached and still waits to be claimed.
    Back->SetColor(isReached && !bonus.claimed ? currentColor : Color::White);
    itemCanvasGroup->SetAlpha(bonus.claimed ? 0.5f : 1);
    _checkpoint->SetText(bonus.tasks);
}
