/*
 * Lists the battles fought in the current war below the totals of both families. Opening the
 * window asks the server for the history by match id, and the answer is kept and handed to the
 * view, which fills a row for each battle. A battle names its players only by id, so each row
 * looks them up in AllianceWar::WarData to get names, avatars and places. Without a current war
 * nothing is asked for and no row is filled.
 */
#include "game/alliance/war/PopupAllianceWarReplays.h"

#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(PopupAllianceWarReplays_AllianceWarBattleReportDataList, id, date, stars, percent, attacker, defender, hasReplay)
FIELDS(PopupAllianceWarReplays_AllianceWarBattleReportData, data)
FIELDS(PopupAllianceWarReplays, BASE(UIWindow))
OPERATIONS(PopupAllianceWarReplays, GetReports)
FIELDS(AllianceWarReplaysAllianceInfo, allianceName, totalStars, destruction, flag)
FIELDS(AllianceWarReplaysListItemUser, PlayerName, WonText, icoAvatar, icoAvatarFrame, AttackIcon, DefenseIcon,
       _vipMinIcon, _vipValue, _background, _victoryColor, _defeatColor)
FIELDS(FoughtBattleRow, timeAgo, Percentage, Stars, replay)
FIELDS(AllianceWarReplaysListItem, BASE(FoughtBattleRow), You, Opponent)
OPERATIONS(AllianceWarReplaysListItem, OnReplay)
FIELDS(UIFamilyWarReplaysView, BASE(UIView), titleText, ListTemplate, leftSideAlliance, rightSideAlliance, _noContent)

using Battle = Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>;

static std::string WithTwoDecimals(float value) {
    return GameUtility::GetFormattedValue(value, ValueFormatType::FloatTwoPoints);
}

// ---- The window ----------------------------------------------------------------------------------------------------

void PopupAllianceWarReplays::Open() {
    UIWindow::Open();
    if (auto war = AllianceWar::WarData()) GetReports(war->matchId);
}
void PopupAllianceWarReplays::GetReports(const std::string& matchId) {
    Network::Ask("AllianceWar/BattleHistory", Json::Object("matchId", matchId),
                 Bound(this, &PopupAllianceWarReplays::GetReportsReponse), false);
}
void PopupAllianceWarReplays::GetReportsReponse(HandledNetworkResponse& answer) {
    // A failure leaves the last data and the rows as they were.
    if (!answer.IsSuccessfull) return SystemMessages::AddNetworkWarning(answer.errorCode);
    _lastData = New<AllianceWarBattleReportData>(answer.GetData<AllianceWarBattleReportData>());
    // The view may be gone when the answer comes. The data is then kept in the window only.
    if (auto view = ViewInstance<UIFamilyWarReplaysView>()) view->RefreshData(_lastData);
}

// ---- The two families ----------------------------------------------------------------------------------------------

void AllianceWarReplaysAllianceInfo::Initialize(const std::string& name, int stars, float destruction_,
                                                const std::string& flagId) {
    allianceName->SetText(name);
    totalStars->SetText(stars);
    destruction->SetText(Words("tournament_destruction", WithTwoDecimals(destruction_)));
    // A family without a flag has an empty id, and the flag object is hidden instead of being
    // asked to show it.
    GameUtility::SafeActive(flag, !flagId.empty());
    if (flag && !flagId.empty()) flag->Show(flagId);
}

// ---- A battle ------------------------------------------------------------------------------------------------------

void AllianceWarReplaysListItemUser::Show(const AllianceWarManager_TournamentTeamData& player, const std::string& name,
                                          bool thisIsAttacker, const Battle& battle) {
    _data = battle;
    // One star is enough for the attacker to win. Comparing the two truths serves both players:
    // with 0 stars the attacker has lost (true == true) and the defender has not (false == true),
    // with 2 stars it is the other way round.
    bool isLost = thisIsAttacker == (battle->stars < 1);
    WonText->SetKey(isLost ? "w_lost" : "w_won");
    _background->SetColor(isLost ? _defeatColor : _victoryColor);
    AttackIcon->SetActive(thisIsAttacker);
    DefenseIcon->SetActive(!thisIsAttacker);
    PlayerName->SetText(name);
    AvatarManager::OnSetAvatar(icoAvatar, player.avatar);
    AvatarManager::OnSetAvatarFrame(icoAvatarFrame, player.avatarFrame);
    if (_vipMinIcon) Database::Sprites()->SetVipIcon(_vipMinIcon, player.vipLevel, player.hasPremium);
    GameUtility::SafeText(_vipValue, ToText(player.vipLevel));
}
void AllianceWarReplaysListItemUser::Initialize(const std::string& playerId, bool isUs, bool thisIsAttacker,
                                                const Battle& battle) {
    auto war = AllianceWar::WarData();
    // The lookup below writes the place of the player into it, which the number before his name is
    // made from.
    int index = 0;
    auto player =
        isUs ? war->GetPlayerTournamentTeamData(playerId, index) : war->GetOpponentPlayerData(playerId, index);
    // If the war does not know the player, his half of the row is hidden. Rows are used again, so
    // it must also be switched back on for the next battle.
    Object()->SetActive(bool(player));
    // Places are numbered from the end of the list: in a team of 25, index 0 is shown as 25 and
    // index 24 as 1. The count of war->team serves for players of both sides.
    if (player) Show(*player, Format("{0}.{1}", war->team.Count() - index, player->name), thisIsAttacker, battle);
}

void FoughtBattleRow::Show(const Battle& battle) {
    _data = battle;
    AgeText::Show(timeAgo, battle->date);
    Percentage->SetText(WithTwoDecimals(float(battle->percent)) + "%");
    // Stars are filled from the left: a battle with 2 stars shows objects 0 and 1 and hides the
    // others, also those a former battle had lit.
    for (int i = 0; i < Stars.Count(); i++) Stars[i]->SetActive(i < battle->stars);
    replay->SetActive(battle->hasReplay);
}

void AllianceWarReplaysListItem::Initialize(const Battle& battle) {
    Show(battle);
    // Our player stands in You whoever attacked. If the attacker is registered on our side, he
    // goes there and the defender is the opponent. If not, the defender is ours and the two change
    // places.
    bool isOurAttack = AllianceWar::WarData()->PlayerIsRegistered(battle->attacker);
    You->Initialize(isOurAttack ? battle->attacker : battle->defender, true, isOurAttack, battle);
    Opponent->Initialize(isOurAttack ? battle->defender : battle->attacker, false, !isOurAttack, battle);
}
void AllianceWarReplaysListItem::OnReplay() {
    AllianceWar::lastReplayClicked = _data->id;
    Managers::WorldLoader()->RequestRepeat(_data->id, false, false, true);
}

// ---- The view ------------------------------------------------------------------------------------------------------

void UIFamilyWarReplaysView::OnOpen() {
    UIView::OnOpen();
    // The template is there to be copied and must not be seen as a row itself.
    ListTemplate->Object()->SetActive(false);
    if (titleText) titleText->SetKey("tournament_replays_title");
    auto war = AllianceWar::WarData();
    if (!war) return;
    // The totals are crossed: the score of the opponent's side is what we won and stands beside
    // our family, the score of our side is what we lost and stands beside the opponent. Swapping
    // them would credit each family with the other's stars.
    auto won = war->TotalOpponentScore(), lost = war->TotalAllyScore();
    auto family = Player::Family();
    leftSideAlliance->Initialize(family->name, won.stars, won.percent, family->flag);
    rightSideAlliance->Initialize(war->opponent->name, lost.stars, lost.percent, war->opponent->flag);
}
void UIFamilyWarReplaysView::RefreshData(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportData>& data) {
    // The rows use the war without testing for it, so none may be filled when there is no war.
    if (!AllianceWar::WarData()) return;
    GameUtility::SafeActive(_noContent, data->data.Empty());
    GameUtility::ShowCachedViews(ListTemplate, data->data, rows_,
                                 [](auto row, auto& battle) { row->Initialize(battle); });
}
