/*
 * Shows the battles that the player fought, as defences or attacks, and what can be done about
 * each: mark it, replay it, take revenge or look at the opponent. Choosing a tab clears the store
 * and asks for the first page; the store's answer arrives in OnLogChanged, which refreshes the
 * view, and the list handler turns the battles into recycled rows. Further pages are asked for as
 * the player scrolls or while favorites are sought. When opened for offline visitors, the view
 * takes its battles from the player's record and asks the store for none.
 */
#include "game/social/UIWindowBattleLog.h"

#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/army/UIUnit.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/UIWindowShieldEnd.h"
#include "game/social/AvatarManager.h"
#include "game/social/BattleLogManager.h"
#include "game/social/UIBattleLogReplay.h"
#include "game/social/UIWindowBattleReplayId.h"
#include "game/social/UIWindowMessages.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(UIWindowBattleLog, BASE(UIWindow), hasOfflineVisitors)
OPERATIONS(UIWindowBattleLog, OpenOfflineVisitors)
FIELDS(BattleLogScrollViewHandler, loopListView, replay)
FIELDS(UIBattleLogsView, BASE(UIView), amount, amountAttackColor, amountDefenseColor, amountFadeDuration, attackTab,
       waiting, onlyShowFavorites, scrollViewHandler, nothing, noFavorites, tabs, title)
OPERATIONS(UIBattleLogsView, OpenShared)
FIELDS(UIBattleLogColorData, lose, win)
FIELDS(UIBattleLogResource, color, texts)
FIELDS(UIBattleLogResult, backgroundColor, background, text, efficeObj)
FIELDS(UIBattleLogUnit, amount, unit)
OPERATIONS(UIBattleLogUnit, OnButtonInfo)
FIELDS(UIBattleLogUser, viewAlliance)
OPERATIONS(UIBattleLogUser, VisitBase, ViewAlliance)
FIELDS(UIBattleLog, avatar, avatarFrame, clan, revengeButton, userName, cardLayout, favorite, hqLevel, progress, replay,
       resource, result, revenge, stars, time, unitTemplate)
OPERATIONS(UIBattleLog, ChangeFavorite, OnButtonInfo, OnButtonRevenge)

static Ptr<BattleLogManager> Store() { return Managers::BattleLog(); }

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowBattleLog::OpenOfflineVisitors() {
    // InitView reads this flag. It is up only for the length of Open, so that a later plain
    // opening shows the full log again.
    hasOfflineVisitors = true;
    Open();
    hasOfflineVisitors = false;
}
void UIWindowBattleLog::InitView(Ptr<UIView> shown) {
    auto logs = shown->As<UIBattleLogsView>();
    if (hasOfflineVisitors)
        logs->ShowOfflineVisitors();
    else
        logs->ShowDefenseLog();
}

void UIWindowBattleLog::RefreshForChanges() {
    if (auto logs = ViewInstance<UIBattleLogsView>()) logs->AskAgain();
}

void UIWindowBattleLog::Back() {
    auto logs = ViewInstance<UIBattleLogsView>();
    auto replay = logs ? logs->scrollViewHandler->replay.Get() : nullptr;
    // Going back takes two steps when the options of a replay are open: the first removes them,
    // the second leaves the window.
    if (!replay || replay->Object()->Children().Empty()) return UIWindow::Back();
    replay->Object()->DestroyChildren();  // only what can be done with a replay
}

// ---- Its tabs ------------------------------------------------------------------------------------------------------

enum Tab { Defences, Attacks };

void UIBattleLogsView::OnCreated() {
    UIView::OnCreated();
    Store()->onLogChanged.Add(this, &UIBattleLogsView::OnLogChanged);
    Store()->onFavoriteChanged.Add(this, &UIBattleLogsView::OnFavoriteChanged);
    onlyShowFavorites->changed.Add(this, &UIBattleLogsView::OnOnlyShowFavoriteChanged);
    tabs->OnTabChange = Bound(this, &UIBattleLogsView::ShowLog);
    // Coming back to the app redraws what is already here, which also brings the ages up to date.
    App::OnPause.Add(this, [this](bool paused) {
        if (!paused) Refresh();
    });
}
void UIBattleLogsView::OnDestroyed() {
    // The handlers stay on while the view is merely closed and come off when it is destroyed, so
    // that the store doesn't call a view that is gone.
    Store()->onLogChanged.RemoveOwner(this);
    Store()->onFavoriteChanged.RemoveOwner(this);
}
void UIBattleLogsView::OnClose() {
    UIView::OnClose();
    // The visits count as seen only if the view was opened to show them.
    if (offlineVisitors) Player::SetHasOfflineVisitors(false);
}

void UIBattleLogsView::ShowDefenseLog() { tabs->SetActiveTabByIndex(Defences); }
void UIBattleLogsView::ShowAttackLog() { tabs->SetActiveTabByIndex(Attacks); }
void UIBattleLogsView::ShowOfflineVisitors() {
    offlineVisitors = true;
    attackTab->SetActive(false);
    ShowDefenseLog();
}

void UIBattleLogsView::ShowLog(int tab) {
    // Choosing the tab that is already shown does nothing. AskAgain sets index to -1 first to get
    // past this.
    if (std::exchange(index, tab) == tab) return;
    logType = tab == Attacks ? BattleLogManager::Attack : BattleLogManager::Defense;
    title->SetKey(logType + "_log");
    // Battles of the other kind must go before the new request, or they would be there beside its
    // answer.
    Store()->Clear();
    // Visits are in the player's record already, so the view is filled at once, without fading or
    // waiting.
    if (offlineVisitors) return OnLogChanged();
    Tweens::Cancel(amount->Object());
    Tweens::Colorize(amount, amount->GetColor().WithAlpha(0), amountFadeDuration);
    nothing->SetActive(false);
    // Stays on until OnLogChanged switches it off.
    waiting->SetActive(true);
    // True asks from the start; MakeRow and Refresh pass false to get the page after those already
    // loaded.
    Store()->RequestBattleLogs(true, logType);
}

// Somebody may have attacked meanwhile.
void UIBattleLogsView::AskAgain() {
    auto& attacks = Player::Current()->attacksSinceLastLogin;
    // Only the first entry of the record is looked up. If the list holds battles A and B and the
    // record begins with C, the log is old and is loaded again.
    bool isOld = logType == BattleLogManager::Defense && !attacks.Empty() &&
                 !DefenseLogs().Any([&](auto& known) { return known->id == attacks[0]->id; });
    // The exchange yields the current tab and leaves -1 behind before ShowLog runs, so the same
    // tab counts as a new one.
    if (isOld || offlineVisitors || waiting->IsSelfActive()) ShowLog(std::exchange(index, -1));
}

void UIBattleLogsView::OnLogChanged() {
    int count = Total();
    waiting->SetActive(false);
    // Must be cleared before Refresh, which may then ask for the next page if favorites are still
    // missing.
    isSeeking_ = false;
    amount->SetText(Beside(GameUtility::NumberToString(count), Words(count == 1 ? "battle" : "battles")));
    Tweens::Cancel(amount->Object());
    Tweens::Colorize(amount, index == Attacks ? amountAttackColor : amountDefenseColor, amountFadeDuration);
    Refresh();
}

// For the store this is the number of battles that exist, not of those loaded so far; Refresh
// compares the two to see whether pages are left.
int UIBattleLogsView::Total() const { return offlineVisitors ? DefenseLogs().Count() : Store()->logs->Total(logType); }
List<Shared<BattleLogData>> UIBattleLogsView::DefenseLogs() const {
    if (!offlineVisitors) return Store()->GetLogs(BattleLogManager::Defense);
    List<Shared<BattleLogData>> visits;
    for (auto& visit : Player::Current()->attacksSinceLastLogin) visits.Add(visit);
    return visits;
}
List<Shared<BattleLogData>> UIBattleLogsView::Logs() const {
    return logType == BattleLogManager::Attack ? Store()->GetLogs(logType) : DefenseLogs();
}
void UIBattleLogsView::Refresh() {
    auto shown = Logs();
    bool onlyFavorites = onlyShowFavorites->IsOn();
    if (onlyFavorites) shown.RemoveAll([](auto& battle) { return !battle->favorite; });
    // The others may stand on pages that aren't here yet.
    bool seeks = onlyFavorites && !offlineVisitors && shown.Count() < BattleLogManager::MostFavorites &&
                 (isSeeking_ || Store()->Indices.Get(logType) < Total());
    // One request is out at a time. With 20 of 60 battles loaded and too few favorites among them,
    // this asks for the next page; the answer comes back here through OnLogChanged, and so on
    // until all 60 are loaded or MostFavorites are found.
    if (seeks && !std::exchange(isSeeking_, true)) Store()->RequestBattleLogs(false, logType);
    // Can switch the sign on but not off, so a request that is still running keeps it.
    waiting->SetActive(waiting->IsSelfActive() || (seeks && shown.Empty()));
    // An empty list has two explanations: there are no battles at all, or, below, there are some
    // but none is a favorite. While pages are still being sought neither is shown.
    nothing->SetActive(shown.Empty() && !seeks && Total() == 0);
    noFavorites->SetActive(shown.Empty() && !seeks && onlyFavorites && Total() > 0);
    scrollViewHandler->Show(shown, logType);
}
void UIBattleLogsView::OpenShared() { GameUI::OpenWindow<UIWindowBattleReplayId>(); }
void UIBattleLogsView::OnOnlyShowFavoriteChanged(bool value) { Refresh(); }
void UIBattleLogsView::OnFavoriteChanged(const std::string& id, bool value) {
    // With the filter on, a battle that is no longer a favorite has to leave the list. In other
    // cases the set of rows stays the same and Mark changes the row itself.
    if (onlyShowFavorites->IsOn() && !value) Refresh();
}

// ---- The list ------------------------------------------------------------------------------------------------------

void BattleLogScrollViewHandler::OnCreated() {
    Component::OnCreated();
    loopListView->SetUp(0, [this](RecyclingList&, int index) { return MakeRow(index); });
}
void BattleLogScrollViewHandler::Show(const List<Shared<BattleLogData>>& data, const std::string& kind) {
    // The kind and the data are stored before the list is touched, because it calls MakeRow, which
    // reads both.
    bool isOtherKind = std::exchange(type, kind) != kind;
    logData = data;
    loopListView->SetCount(logData.Count(), isOtherKind);
    // Needed even when the count is unchanged, since the rows may now stand for other battles.
    loopListView->RedrawShown();
}
Ptr<SceneObject> BattleLogScrollViewHandler::MakeRow(int index) {
    // Asks for the next page when the last loaded battle comes into view: with 20 loaded, that is
    // the row with index 19.
    if (Store()->Indices.Get(type) == index + 1) Store()->RequestBattleLogs(false, type);
    auto row = loopListView->NewRow<UIBattleLog>("BattleLog");
    row->Show(logData[index], type, replay);
    return row->Object();
}

// ---- One battle ----------------------------------------------------------------------------------------------------

static std::string Age(const std::string& date) {
    int64_t seconds =
        TimeUtility::SecondsAfter(TimeUtility::DateTimeToTimestamp(TimeUtility::FromIso8601(date)) * 1000);
    // Below a day the age is left to Ago. From then on it is split into days and hours: 100000
    // seconds give 1 day and, from the 13600 left over, 3 hours.
    if (seconds < TimeUtility::SECONDS_PER_DAY) return TimeUtility::Ago(seconds, 1);
    return Words("battle_log_time", seconds / TimeUtility::SECONDS_PER_DAY,
                 seconds % TimeUtility::SECONDS_PER_DAY / TimeUtility::SECONDS_PER_HOUR);
}

// Rows are recycled, so each part is set whatever the battle holds; an opponent without a squad
// gets an empty name, or the last one's would remain.
void UIBattleLog::Show(const Shared<BattleLogData>& battle, const std::string& kind, Ptr<UIRect> replayLayout) {
    data = battle;
    type = kind;
    auto opponent = battle->User();
    AvatarManager::OnSetAvatar(avatar, opponent->avatar);
    AvatarManager::OnSetAvatarFrame(avatarFrame, opponent->avatarFrame, true);
    userName->SetText(opponent->name);
    clan->SetText(opponent->squad ? opponent->squad->name : "");
    hqLevel->SetText(ToText(opponent->hqLevel));
    progress->SetText(Format("{0}%", battle->percent));
    // Copies the date alone, so the text can be worked out again later without the row or the
    // battle.
    AgeText::Show(time, [date = battle->created_at] { return Age(date); });
    // With 2 stars, those at index 0 and 1 light up and the rest go dark.
    for (int i = 0; i < stars.Count(); i++) stars[i]->SetActive(i < battle->stars);
    favorite->SetActive(battle->favorite);

    // The parts keep their own data and kind and read them in Refresh, so both are set before each
    // call.
    resource->data = battle;
    resource->type = kind;
    resource->Refresh();
    result->win = battle->won;
    // The effect that draws the eye appears only when revenge is possible right now. The button is
    // there for protected opponents too, but dimmed and with the reason.
    result->isRevenge = battle->can_revenge && !battle->is_revenge_protected;
    result->Refresh();
    replay->data = battle;
    replay->type = kind;
    replay->replayLayout = replayLayout;
    replay->Refresh();
    revenge->SetActive(battle->can_revenge);
    revengeButton->SetInteractionState(
        !battle->is_revenge_protected, 0.5f,
        Words(battle->is_opponent_online ? "OPPONENT_IS_ONLINE" : "OPPONENT_HAS_ACTIVE_SHELD"));
    UIBattleLogUnit::ShowAll(unitTemplate, cardLayout, *battle);
}

// Gold and oil come without a sign, and the kind of battle gives it: 500 is "-500" in the losing
// colour for a defence and "+500" in the winning colour for an attack. Zero has no sign and the
// winning colour. The rank carries its own sign, so only the plus is added: 12 gives "+12", -8
// stays "-8".
void UIBattleLogResource::Refresh() {
    bool isDefence = type == BattleLogManager::Defense;
    auto show = [&](Ptr<Label> label, int value) {
        std::string sign = value == 0 ? "" : isDefence ? "-" : "+";
        label->SetText(sign + GameUtility::ShortNumber(value));
        label->SetColor(value != 0 && isDefence ? color.lose : color.win);
    };
    show(Gold(), data->gold);
    show(Oil(), data->oil);
    Rank()->SetText(Format("{0}{1}", data->rank >= 1 ? "+" : "", data->rank));
    Rank()->SetColor(data->rank < 0 ? color.lose : color.win);
}

void UIBattleLogResult::Refresh() {
    text->SetKey(win ? "battle_log_victory" : "battle_log_defeat");
    background->SetColor(win ? backgroundColor.win : backgroundColor.lose);
    efficeObj->SetActive(isRevenge);
    // A recycled row may still be pulsing from its last battle. Without the cancel and the reset
    // of the scale, the mark could stay enlarged or be moved by two tweens.
    efficeTween.Cancel();
    efficeObj->SetLocalScale(1);
    if (isRevenge) efficeTween = Tweens::Scale(efficeObj, 1.15f, 0.6f).ThereAndBack(-1).Unscaled();
}

// Expects an id that the character database knows; ShowAll sorts out the others.
void UIBattleLogUnit::Show(const BattleLogData_UnitDataBase& used) {
    data = Database::Characters()->GetCharacterData(used.id);
    unit->Init(data, true, used.level);
    int count = 0;
    // Units without an amount hide the label, so the "x0" written next isn't seen.
    amount->Object()->SetActive(used.TryGetAmount(count));
    amount->SetText(Format("x{0}", count));
}
void UIBattleLogUnit::ShowAll(Ptr<UIBattleLogUnit> sample, Ptr<SceneObject> parent, const BattleLogData& battle) {
    // Removes the cards of the battle that the row showed before. The sample lives under the same
    // parent and must stay, since the new cards are copied from it.
    for (auto* old : parent->Children())
        if (old != sample->Object()) old->Destroy();
    for (auto& used : battle.Units()) {
        if (!Database::Characters()->GetCharacterData(used->id)) continue;
        auto card = SceneObject::CopyOf(sample, parent);
        card->Object()->SetActive(true);
        card->Show(*used);
    }
}
void UIBattleLogUnit::OnButtonInfo() { GameUI::GetWindow<UIWindowCharacterInfo>()->Open(data); }

// An answer that never comes is forgotten with the game.
static Routine Mark(Result<bool> changed, Ref<UIBattleLog> row, Shared<BattleLogData> battle, bool value) {
    // The mark changes only once the request has succeeded, so a failure leaves both the battle
    // and the row as they were. The battle is updated even if its row is gone.
    bool isChanged = co_await changed;
    if (!isChanged) co_return;
    battle->favorite = value;
    if (row && row->data == battle) row->favorite->SetActive(value);  // the row may show another one by now
}
void UIBattleLog::ChangeFavorite() {
    // Taken from what the row shows. As that changes only with the answer, a second press before
    // then asks for the same value again.
    bool value = !favorite->IsSelfActive();
    // Runs on the store and not on the row, so that it can finish after the row is gone.
    Store()->StartRoutine(Mark(Store()->FavoriteAsync(data->id, type, value), this, data, value));
}

void UIBattleLog::OnButtonInfo() {
    auto popup = HoveringPopups::BattleLogUser();
    // The popup's part reads these in Refresh, so they are filled in before that and before it
    // opens.
    popup->ui->data = data->User();
    popup->ui->userId = data->UserId();
    popup->ui->Refresh();
    popup->Open(HoveringPopups::Touch());
}

void UIBattleLog::OnButtonRevenge() {
    // The base is checked first, so a refusal here leaves the inbox open; the army and the right
    // to attack are checked after it has closed.
    if (!BattleHelper::ArmyBaseStateGood()) return;
    if (auto inbox = GameUI::GetWindow<UIWindowMessages>(); inbox->isOpen()) inbox->Close();
    if (!BattleHelper::HasArmy() || !Player::Combat()->CanAttack()) return;
    // The battle is copied into the callback, since the row may show another one by the time the
    // player has answered.
    UIWindowShieldEnd::AskBefore([battle = data] {
        Velmo::Game::Instance->UISingleton->SetDefaultCanvas(false);
        Managers::WorldLoader()->OnRevengePlayer(battle->id, battle->attacker_id);
    });
}

// ---- What to do about the opponent ---------------------------------------------------------------------------------

void UIBattleLogUser::Refresh() { viewAlliance->SetActive(data->squad && !data->squad->id.empty()); }
void UIBattleLogUser::VisitBase() {
    HoveringPopups::CloseAll();
    Managers::WorldLoader()->OnVisit(userId, false, false);
}
void UIBattleLogUser::ViewAlliance() {
    HoveringPopups::CloseAll();
    // Relies on Refresh, which hides the button for an opponent without a squad; here the squad is
    // used unchecked.
    UIWindowFamilyBasicInfo::Show(data->squad->id);
}
