/*
 * Runs the window of a gathering event: it chooses the event, holds its data and shows the steps,
 * the points and the best players. The window loads the meta first, and its view then reads
 * everything through WindowOf. In the view, Init has to come before Refresh, because it sets the
 * unit in which points are written. Claims pass through the event card where there is one, whose
 * record of collected levels is combined with the meta's own claimed flags.
 */
#include "game/events/kinds/UIPopupGatherEvent.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/events/kinds/UINewPlayerEventLeader.h"
#include "game/events/kinds/UIWindowEventLeaderboard.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBarWithReward.h"
#include "game/ui/widgets/ProgressBars.h"

FIELDS(UIPopupGatherEvent, BASE(UIWindow))
FIELDS(UIGatherEventView, BASE(UIView), textEventDesc, textGatherHeader, textTotalGather, textEvent, titleIcon,
       iconEvent, iconEventUnknownHero, backgroundBlue, backgroundRed, fadeLeft, fadeRight, fadeLooksForThisColor,
       iconTotalGather, eventTimer, holderEventOn, holderEventOver, stepsParent, _stepTemplate,
       listOfLeaderboardPlayers)
OPERATIONS(UIGatherEventView, OpenRewards, OnButtonGetEventLeaderboardUser)

// ---- The window ----------------------------------------------------------------------------------------------------

static bool Hold(UIPopupGatherEvent& window) {
    // Reads the meta anew each time and updates the level values before a view uses them. Without
    // a meta it warns and returns false, and the window is left with a null metaData, so callers
    // must not go on to the view. The window's data has to be set beforehand.
    window.metaData = window.data->GetMeta<EventDataModels::GatherEventMeta>();
    if (window.metaData) window.metaData->RefreshRewardListValues();
    if (!window.metaData) SystemMessages::AddWarningMessage(Words("big_event_has_ended"));
    return bool(window.metaData);
}
void UIPopupGatherEvent::Init(const Shared<EventDataModels_Event>& event, Ptr<UIEventCard> card) {
    data = event;
    cardReference = card;
    localData = As<GatheringEventData>(event->LocalData());
    // The base class is named on purpose: this class's own Open looks up an event and calls Init,
    // so calling it here would go round in circles.
    if (Hold(*this)) UIWindow::Open();
}
void UIPopupGatherEvent::RefreshForChanges() {
    // Leaves before the view is touched, as its methods dereference the meta.
    if (!Hold(*this)) return Close();  // what was left to claim has come by itself
    auto view = ViewInstance<UIGatherEventView>();
    view->Init();
    view->Refresh(false);
}
// On the way back from its leaderboard it is the same one: the race before it still pays, too.
void UIPopupGatherEvent::Open() {
    auto find = [](auto test) {
        // Events whose meta isn't a JSON object are passed over, since there would be nothing to
        // show.
        auto found = GameEvents::Events.Find(
            [&](auto& one) { return one->group == "gather" && one->meta.IsObject() && test(*one); });
        return found ? *found : nullptr;
    };
    // The order of choice is the event shown last, then an active one, then any gathering event
    // that still has a meta.
    auto event = find([&](auto& one) { return data && one.key == data->key; });
    if (!event) event = find([](auto& one) { return one.active; });
    if (!event) event = find([](auto&) { return true; });
    if (!event) return SystemMessages::AddWarningMessage(Words("big_event_has_ended"));
    // The old card is kept just when it belongs to the chosen event; otherwise claims would be
    // noted on another event's card.
    Init(event, cardReference && cardReference->_data == event ? cardReference.Get() : nullptr);
}
std::string UIPopupGatherEvent::OnCollectReward(int level) {
    // The card handles the collection if there is one. Without it, the result is the event's local
    // id, or an empty string if there is no local data.
    if (cardReference) return cardReference->OnCollectReward(level);
    return localData ? localData->id : "";
}
// Whoever opens the race next sees it, too.
void UIPopupGatherEvent::OnClaimed(const std::string& key, int level) {
    auto event = GameEvents::FindEvent(key);
    Json levels = event ? event->meta["rewards"] : Json();
    // Levels are matched by their number, not by their position in the list. If the event is gone,
    // there is nothing to mark.
    for (auto& reward : levels.Items())
        if (reward["level"].Int() == level) Json(reward).Set("claimed", true);
}
void UIPopupGatherEvent::OnClaimRefused(int level) {
    // Takes the level back out of the card's collected list for this event, so a refused claim
    // doesn't remain noted there. Without a card there is no such list to correct.
    if (cardReference) cardReference->listOfCollected.Need(data->key).Remove(level);
}

// ---- What it shows -------------------------------------------------------------------------------------------------

static UIPopupGatherEvent& WindowOf(const UIGatherEventView& view) { return *As<UIPopupGatherEvent>(view.controller); }

void UIGatherEventView::OnOpen() {
    UIView::OnOpen();
    std::string key = WindowOf(*this).data->key;
    textEventDesc->SetText(Words(key + "_info"));
    textGatherHeader->SetText(Words(key + "_gather"));
    Init();
    Refresh(false);
    auto show = [this](HandledNetworkResponse& answer) {
        // A failed request warns and leaves the rows and the stored leaderboard as they were.
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        currentLeaderboardData = New<ShowdownLeaderboardResponse>(answer.GetData<ShowdownLeaderboardResponse>());
        UINewPlayerEventLeader::ShowBest(listOfLeaderboardPlayers, *currentLeaderboardData);
    };
    // The answer comes after the view is already drawn, so the callback is bound to the view it
    // will fill.
    Network::HandledRequest()->GetGatherLeaderboard(key, 100, Bound(this, show));
}

void UIGatherEventView::Init() {
    auto& window = WindowOf(*this);
    const auto& event = *window.localData;
    // Refresh divides by this as well, so the total and the steps are written in the same unit.
    valueExtraParam = Contains(event.id, "speed_up") ? 60 : 1;  // seconds are told as minutes
    currentPoints = window.metaData->totalValue / valueExtraParam;
    static const Set<std::string> red{"steal_energy_event", "research_speed_up_event"};
    bool isUnknown = event.unknownHeroEvent;
    // The two backgrounds are for unknown hero events alone: the listed ids get the red one and
    // other ids the blue one. Ordinary events hide both and show the coloured fades instead.
    backgroundRed->SetActive(isUnknown && red.Contains(event.id));
    backgroundBlue->SetActive(isUnknown && !red.Contains(event.id));
    for (auto& fade : {fadeLeft, fadeRight}) {
        fade->Object()->SetActive(!isUnknown);
        fade->SetColor(fadeLooksForThisColor->fill_.WithAlpha(1));
    }
    iconEvent->Object()->SetActive(!isUnknown);
    iconEventUnknownHero->Object()->SetActive(isUnknown);
    (isUnknown ? iconEventUnknownHero : iconEvent)->SetSprite(event.smallGraphic);
    titleIcon->SetSprite(event.smallGraphic);
    iconTotalGather->SetSprite(event.gatherIcon);
    textTotalGather->SetText(GameUtility::NumberToString(currentPoints));
    textEvent->SetText(event.Name());
    eventTimer->Initialize(window.data->endsAt);
    holderEventOn->SetActive(window.data->active);
    holderEventOver->SetActive(!window.data->active);
}

static int CurrentStage(const EventDataModels::GatherEventMeta& meta) {
    // The result is an index from 0, unlike the positions in RewardTrack. With the first two of
    // four levels full it is 2, the third level; with all four full it is held at 3. An empty list
    // gives -1, which matches no row.
    int stage = 0;
    for (int i = 0; i < meta.rewards.Count(); i++)
        if (meta.rewards[i]->IsCompleted()) stage = i + 1;
    return std::min(stage, meta.rewards.Count() - 1);
}
static std::string Progress(int total, int needed, int unit) {
    auto write = [&](int value) {
        // The size of needed, before the division, sets the style for both numbers, so they always
        // match. The division drops remainders: 150 of 600 seconds with a unit of 60 becomes
        // "2/10".
        return needed > 9999 ? GameUtility::ShortNumber(value / unit) : ToText(value / unit);
    };
    return write(total) + "/" + write(needed);
}
void UIGatherEventView::Refresh(bool) {
    auto& window = WindowOf(*this);
    const auto& meta = *window.metaData;
    const auto& event = *window.localData;
    int stage = CurrentStage(meta), needed = 0, count = meta.rewards.Count();
    while (listOfRewards.Count() < count) listOfRewards.Add(SceneObject::CopyOf(_stepTemplate, stepsParent));
    // Rows are added when levels outnumber them and never removed; surplus ones are hidden for
    // later use.
    for (int i = 0; i < listOfRewards.Count(); i++) {
        listOfRewards[i]->Object()->SetActive(i < count);
        if (i >= count) continue;
        const auto& level = meta.rewards[i];
        // The card can know of a collection that the meta doesn't yet show as claimed, so either
        // one is enough.
        bool isCollected = level->claimed || (window.cardReference && window.cardReference->DidWeCollect(level->level));
        // The text counts from the start of the event, the bar just within its level. With
        // requirements of 100, 200 and 300, the third text reads against 600 while its bar is
        // measured against 300.
        needed += level->requirement;
        if (i > 0) listOfRewards[i - 1]->nextBar = listOfRewards[i];
        listOfRewards[i]->OnInit(level, i == 0, i == count - 1, event.gatherIcon, i == stage, i == stage + 1,
                                 isCollected, event.ProgressBarTheme,
                                 Progress(meta.totalValue, needed, valueExtraParam));
        listOfRewards[i]->progressBar->Set(level->value, level->requirement, "");
        // The previous row is linked to this one through nextBar, so it is updated after this
        // row's bar has its value.
        if (i > 0) listOfRewards[i - 1]->OnRefrehPrev();
    }
}

void UIGatherEventView::OpenRewards() {
    const auto& event = *WindowOf(*this).localData;
    GameUI::GetWindow<UIWindowRewards>()->Open(event.Prizes(), false, true, event.PopupTheme);
}
void UIGatherEventView::OnButtonGetEventLeaderboardUser() {
    auto& window = WindowOf(*this);
    // The values are captured at the tap instead of the view, so opening the next window doesn't
    // depend on this view still existing. The leaderboard is the one received by then; a later
    // answer doesn't reach this call. The points are passed undivided, not in the unit shown here.
    auto open = [event = window.localData, leaders = currentLeaderboardData, points = window.metaData->totalValue] {
        GameUI::GetWindow<UIWindowEventLeaderboard>()->Open(event->id, event->gatherIcon, leaders, points,
                                                            event->PopupTheme);
    };
    controller->GoTo(GameUI::GetWindow<UIWindowEventLeaderboard>(), controller, open);
}
