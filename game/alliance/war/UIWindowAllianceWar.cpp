/*
 * Fills the war window and handles its buttons. On opening, the view reads the war's meta and data
 * by the window's id, decides from the phase and the player's part in it what is visible, and
 * hands the data down to the info panel and its two score panels. The current war, its board and
 * the local limits are shared state behind AllianceWar. A refresh asks the server first and then
 * has the board renew its nodes.
 */
#include "game/alliance/war/UIWindowAllianceWar.h"

#include "game/account/Audio.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/AllianceWarInfo.h"
#include "game/alliance/war/AllianceWarNode.h"
#include "game/alliance/war/PopupAllianceWarReplays.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/worldentry/loader/WorldLoader.h"

// The view's _warId, WarMeta and WarData are left out of these lists, since InitWarInfo sets them
// at run time.
FIELDS(UIAllianceWarScoreInfo, _allianceName, _attacksLeft, _progress, _flag, MainContent, Alternative)
FIELDS(UIAllianceWarInfo, _allyScore, _opponentScore, _stageLabel)
FIELDS(UIWindowAllianceWar, BASE(UIWindow))
FIELDS(UIAllianceWarView, BASE(UIView), _warInfo, _nodeInfo, _cashLoot, _energyLoot, _timer, lootInfo, _watchReplay,
       _portal, _portalGlow, SpectatorMode, chestAmount, _portalBlue2, _portalRed2)
OPERATIONS(UIAllianceWarView, Refresh, WatchReplay, OpenInfo, Scout, NextNode, PreviousNode, ToggleNodeInfo)

using Team = List<Shared<AllianceWarManager_TournamentTeamData>>;

// Looked up on each call, so the panels that use it need no pointer to their window.
static Ptr<UIWindowAllianceWar> Window() { return GameUI::GetWindow<UIWindowAllianceWar>(); }

// ---- The two sides -------------------------------------------------------------------------------------------------

void UIAllianceWarScoreInfo::InitAlly(const Team& team) {
    // Name and flag come from the player's own family, not from the war data.
    auto family = Player::Family();
    _allianceName->SetText(family->name);
    _flag->Show(family->flag);
    SetStats(team, AllianceWar::WarData()->TotalOpponentScore());
}
void UIAllianceWarScoreInfo::Init(const Shared<AllianceWarManager_TournamentOpponentData>& opponent) {
    // An opponent that is null or has an empty id counts as unknown: the alternative is shown, and
    // name, flag and figures are left untouched.
    bool isKnown = opponent && !opponent->id.empty();
    GameUtility::SafeActive(Alternative, !isKnown);
    GameUtility::SafeActive(MainContent, isKnown);
    if (!isKnown) return;
    _allianceName->SetText(opponent->name);
    _flag->Show(opponent->flag);
    SetStats(opponent->team, AllianceWar::WarData()->TotalAllyScore());
}
// Works out attacks left and the star bar from the whole team. With 10 members, a limit of 2 and 3
// attacks made, 20 - 3 = 17 are left, and 12 stars fill the bar to 12 of 10 * 3 = 30. An empty
// team gives 0 left and a maximum of 0.
void UIAllianceWarScoreInfo::SetStats(const Team& list, TournamentData_Score score) {
    constexpr int starsOfBase = 3;
    int left = list.Count() * AllianceWar::LocalData()->attacksLimit;
    for (auto& member : list) left -= member->attacksMade;
    _attacksLeft->SetText(left);
    // The new number may be wider or narrower than the old one, so a layout above the label, if
    // there is one, is arranged again.
    if (auto layout = _attacksLeft->Object()->GetAbove<LayoutGroupFix>()) layout->Refresh();
    _progress->Set(score.stars, list.Count() * starsOfBase, ToText(score.stars));
}
Ptr<UIWindowAllianceWar> UIAllianceWarScoreInfo::WarUI() const { return Window(); }

void UIAllianceWarInfo::Init(const Shared<AllianceWarManager_TournamentData>& data) {
    // Without meta the stage label is emptied, and both sides are still filled. The data itself
    // must not be null.
    auto meta = AllianceWar::GetAllianceWarMeta(data->warId);
    _stageLabel->SetText(meta ? meta->StateName() : "");
    _allyScore->InitAlly(data->team);
    _opponentScore->Init(data->opponent);
}
Ptr<UIWindowAllianceWar> UIAllianceWarInfo::WarUI() const { return Window(); }

// ---- Over the board ------------------------------------------------------------------------------------------------

static void Teach(const std::string& lessonId) {
    // No tutorial, an unknown lesson or one that can't run now all end quietly, so callers need no
    // check.
    auto lessons = Tutorial::Instance();
    auto lesson = lessons ? lessons->GetAcademyItemById(lessonId) : nullptr;
    if (lesson && lesson->CouldRunAcademy()) lesson->RunAcademy();
}

void UIAllianceWarView::OnOpen() {
    UIView::OnOpen();
    Tweens::Alpha(_portalGlow, 1, 1).From(0.f).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
    // Hidden before InitWarInfo, which fills the node panel if it finds it active. The lessons
    // come last because they need the WarMeta set there.
    ToggleNodeInfo(false);
    InitWarInfo();
    if (!WarMeta) return;
    if (WarMeta->IsPreparation()) Teach("Window/AW/Preparation");
    if (WarMeta->IsBattle()) Teach("Window/AW/Battle");
}
void UIAllianceWarView::OnClose() {
    UIView::OnClose();
    AllianceWarScene::UnloadScene();
    // With a fallback window set, the music is left as it is.
    if (!controller->fallbackWindow) MusicManager::PlayHomeMusic();
}

// All that follows the phase and the battles.
void UIAllianceWarView::InitWarInfo() {
    _warId = controller->As<UIWindowAllianceWar>()->WarId();
    WarMeta = AllianceWar::GetAllianceWarMeta(_warId);
    WarData = AllianceWar::GetAllianceWarData(_warId);
    // Guards all uses of the two pointers below: the next conditions begin with isShown, so they
    // stop before touching a null.
    bool isShown = WarData && WarMeta && !WarMeta->IsInactive();
    _warInfo->Object()->SetActive(isShown);
    bool isFought = isShown && (WarMeta->IsBattle() || WarMeta->IsResults()),
         takesPart = isShown && WarData->IsUserRegistered("");
    // A participant in battle sees loot and replays; a spectator sees replays and the spectator
    // sign but no loot; in preparation both loot and replays are hidden.
    lootInfo->SetActive(isFought && takesPart);
    _watchReplay->SetActive(isFought && !WarData->opponent->id.empty());
    GameUtility::SafeActive(SpectatorMode, isShown && !takesPart);
    if (!isShown) return;
    _warInfo->Init(WarData);
    // A closed node panel is skipped, as ToggleNodeInfo fills it when it opens.
    if (_nodeInfo->Object()->IsSelfActive()) _nodeInfo->Init();
    _timer->Initialize(WarMeta->TimeToNextStateChange());
    _portal->SetSprite(WarMeta->IsBattle() ? _portalRed2 : _portalBlue2);
    if (!WarData->bonusLoot) return;
    _cashLoot->SetText(GameUtility::ShortNumber(WarData->bonusLoot->cash));
    _energyLoot->SetText(GameUtility::ShortNumber(WarData->bonusLoot->energy));
    // An amount of 0 is shown as x1, and 3 as x3.
    chestAmount->SetText(Format("x{0}", std::max(1, WarData->bonusLoot->amount)));
}

static void ShowWaiting(bool isWaiting) {
    auto wait = GameUI::ServerWait();
    if (wait) isWaiting ? wait->Show()->BlockInput() : wait->Hide()->EnableInput();
}
void UIAllianceWarView::Refresh() {
    ShowWaiting(true);
    // The answer can arrive after the view has closed, so the board is renewed only if it exists
    // and this view is still the current one.
    auto take = [view = Ref<UIAllianceWarView>(this)](HandledNetworkResponse& answer) {
        // Lifted before the success test, so a failed request gives input back too.
        ShowWaiting(false);
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        if (auto board = AllianceWar::Board(); board && view && view->IsCurrent()) board->RefreshNodes(true);
    };
    Network::Ask("AllianceWar/State", {}, Free(take), false);
}
void UIAllianceWarView::WatchReplay() { GameUI::OpenWindow<PopupAllianceWarReplays>(); }
void UIAllianceWarView::OpenInfo() { GameUI::OpenWindow<AllianceWarInfo>(); }
void UIAllianceWarView::Scout() {
    // Needs a selected node with user data. Its index and side are stored in a static before the
    // visit starts, so they don't depend on this view.
    auto node = Board()->SelectedNode;
    AllianceWarManager::SavedNodeSelection = New<AllianceWarManager_SavedSelectionData>(
        AllianceWarManager_SavedSelectionData{node->index, node->Ally, false});
    Managers::WorldLoader()->OnVisitTournament(WarData->squadWarId, node->UserData->id, true);
}
void UIAllianceWarView::NextNode() { Board()->NextNode(); }
void UIAllianceWarView::PreviousNode() { Board()->PreviousNode(); }
void UIAllianceWarView::ToggleNodeInfo(bool state) {
    // Made active first and filled afterwards; hiding does not clear the panel.
    _nodeInfo->Object()->SetActive(state);
    if (state) _nodeInfo->Init();
}
