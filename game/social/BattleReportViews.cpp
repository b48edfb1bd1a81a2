/*
 * Draws battle reports as full cards or as compact lines, and carries out what their buttons
 * offer. The scroll container holds the reports; its list asks for a row by index, and the row
 * fills itself through the virtual OnShowData, so card and line share one path. OnShowData has to
 * come before the other calls on a row, since the helpers and most handlers read currentData
 * without a check. Two saved settings steer the display: one picks the look of the rows, the other
 * hides the share button of reports already shared.
 */
#include "game/social/BattleReportViews.h"

#include "engine/files/Settings.h"
#include "game/account/Analytics.h"
#include "game/army/HelperForCharacterInstance.h"
#include "game/army/UIUnit.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/combat/flow/CombatReplies.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIWindowShieldEnd.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/social/UIWindowMessages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(UIUnitReport, _unit, _amount)
OPERATIONS(UIUnitReport, OnClick)
FIELDS(BattleReportView, lilButton, buttonShareReplay, buttonRevenge, buttonScout, textUserName, textUserFamily,
       textUserFamilyRole, imageUser, imageAvatarFrame, _vipMinIcon, _vipLevel, textBattleStatus, textBattlePercentage,
       textWhenDidHappen, textRankPoints, textCashValue, textFlowerValue, colorTextCash, colorTextFlowers, colorTextRep,
       colorTextFail, _banner, colorWin, colorFail, listOfStars, unitParent, _unitIcon)
OPERATIONS(BattleReportView, OnButtonRevange, OnButtonReplay, OnButtonScout, OnButtonShareReplay, OnShowReplayVersion)
FIELDS(UIBRItem, BASE(BattleReportView), textReportValue, Watch, capoItemTemplate, artilleryItemTemplate,
       combatItemsHolder)
FIELDS(ReportsScrollContainer, list)
OPERATIONS(ReportsScrollContainer, OnToggleCompact, OnOpenBattleLog)

static constexpr const char* SharedReplays = "SharedReplays";  // ids with "," behind each
static constexpr const char* Compact = "CompactReports";       // 1: a line for each

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }

// ---- Who fought ----------------------------------------------------------------------------------------------------

void UIUnitReport::Init(Ptr<CharacterData> definition, const Shared<UnitReportData>& entry) {
    _unit->Init(definition, true, entry->level);
    _amount->SetText(Format("x{0}", entry->amount));
    // A single unit still reads "x1"; the label goes away at 0 or below.
    _amount->Object()->SetActive(entry->amount > 0);
}
// Remembers the hero, which is what makes OnClick open something. OnSetUnits makes a fresh icon
// for each entry, so an icon does not turn from a hero into a unit there.
void UIUnitReport::InitHero(const Shared<HeroInstanceInfo>& hero) {
    _heroInfo = hero;
    _unit->InitHero(HelperForCharacterInstance::DataRef(hero), hero);
    _amount->Object()->SetActive(false);
}
void UIUnitReport::OnClick() {
    if (_heroInfo) UIWindowCollection::OpenCapoInfo(_heroInfo, GameUI::GetCurrentActiveWindow(), false);
}

// ---- The card ------------------------------------------------------------------------------------------------------

static bool IsWon(const BattleReportData& report) { return (report.stars > 0) == report.is_attack; }

// The side that isn't the player: the defender of an attack, the attacker of a defence. Callers
// read the result at once, so a report needs both sides filled.
Shared<UserDataCompactModel> BattleReportView::Opponent() const {
    return currentData->is_attack ? currentData->defender : currentData->attacker;
}

// Null leaves the card as it was. Otherwise currentData is set first, because the five steps below
// take their values from it and not from the argument.
void BattleReportView::OnShowData(const Shared<BattleReportData>& report) {
    if (!report) return;
    currentData = report;
    OnSetInfoButton();
    OnSetHeader();
    OnSetUser();
    OnSetUnits();
    OnSetButtons();
}

void BattleReportView::OnSetInfoButton() {
    lilButton->userID = Opponent()->id;
    lilButton->userName = Opponent()->name;
    lilButton->familyID.clear();
    lilButton->battleReportData = currentData;
    bool isShared = Contains(engine::Settings::Text(SharedReplays), currentData->id + ",");
    buttonShareReplay->Object()->SetActive(!isShared);
    // Sharing goes to a family, so a player without one gets the button locked, with the text that
    // says why.
    buttonShareReplay->SetInteractionState(Player::hasFamily(), 0.5f, Words("main_chatLockedJoinFam"));
}

void BattleReportView::OnSetHeader() {
    auto& report = *currentData;
    // The stars are the attacker's, so an attack is won with at least one and a defence is won
    // when the attacker got none: 0 stars with is_attack false compares false to false and gives
    // true. The field attackWon isn't asked. Loot is held back for a defence marked topRank.
    bool isWon = IsWon(report), showsLoot = report.is_attack || !report.topRank;
    _banner->SetColor(isWon ? colorWin : colorFail);
    textBattleStatus->SetKey(isWon ? "victory" : "defeat");
    auto show = [&](Ptr<Label> label, int64_t amount, const Color& color) {
        label->SetText((report.is_attack ? "+" : "-") + GameUtility::ShortNumber(amount));
        // What a defence lost takes the failure colour whatever the amount; an attack keeps the
        // resource's own colour unless the amount is negative.
        label->SetColor(report.is_attack && amount >= 0 ? color : colorTextFail);
        // Switches the label's parent, so what stands beside the number goes with it. An amount of
        // 0 is hidden, 1 is shown if the loot may be seen at all.
        label->Object()->Parent()->SetActive(amount >= 1 && showsLoot);
    };
    show(textCashValue, report.honey, colorTextCash);
    show(textFlowerValue, report.flowers, colorTextFlowers);
    // A negative number brings its own minus, so a sign is added just for gains: 12 becomes "+12"
    // and -9 stays "-9". At 0 the parent is hidden below.
    textRankPoints->SetText((report.rank > 0 ? "+" : "") + GameUtility::NumberToString(report.rank));
    textRankPoints->SetColor(report.rank < 0 ? colorTextFail : colorTextRep);
    textRankPoints->Object()->Parent()->SetActive(report.rank != 0);
    AgeText::Show(textWhenDidHappen, report.date);
    // With 2 stars the entries 0 and 1 are on and the rest off. More stars than entries light them
    // all.
    for (int i = 0; i < listOfStars.Count(); i++) listOfStars[i]->SetActive(i < report.stars);
    textBattlePercentage->SetText(Format("{0}%", report.percent));
}

int BattleReportView::ShowVip(const UserDataCompactModel& opponent) {
    // Levels of 0 and below become -1, which stands for no VIP both in the icon call and in the
    // result.
    int vip = opponent.vipLevel > 0 ? opponent.vipLevel : -1;
    // Premium is passed on just for an opponent who attacked; in the player's own attacks it
    // counts as false.
    Database::Sprites()->SetVipIcon(_vipMinIcon, vip, !currentData->is_attack && opponent.isPremium);
    return vip;
}
void BattleReportView::OnSetUser() {
    auto opponent = Opponent();
    textUserName->SetText(opponent->name);
    // An opponent may have no squad, and then the label is emptied, so that no earlier name stays
    // in it.
    textUserFamily->SetText(opponent->squad ? opponent->squad->name : "");
    // This label shows the opponent's power, not a role.
    textUserFamilyRole->SetText(GameUtility::PowerToString(int64_t(opponent->power)));
    AvatarManager::OnSetAvatar(imageUser, opponent->avatar);
    AvatarManager::OnSetAvatarFrame(imageAvatarFrame, opponent->avatarFrame, true);
    int vip = ShowVip(*opponent);
    // ShowVip has to run before this line, as the text depends on whether the icon was left
    // active.
    _vipLevel->SetText(_vipMinIcon->Object()->IsSelfActive() ? ToText(vip) : "");
}

// Those that differ in nothing but their number stand together.
static List<Shared<UnitReportData>> Merged(const List<Shared<UnitReportData>>& units) {
    // The result holds copies, so adding up amounts leaves the report untouched; adding to its own
    // entries would count more at each redraw. Entries of 5 and 3 with the same id, type and level
    // become one of 8, while the same unit at another level keeps an entry of its own. The order
    // of first appearance is kept.
    List<Shared<UnitReportData>> merged;
    for (auto& unit : units) {
        auto same = merged.Find(
            [&](auto& one) { return one->id == unit->id && one->type == unit->type && one->level == unit->level; });
        if (same)
            (*same)->amount += unit->amount;
        else
            merged.Add(New<UnitReportData>(*unit));
    }
    return merged;
}
void BattleReportView::OnSetUnits() {
    // The template stands under the same parent as its copies, so it is spared here; without it
    // the next report would have nothing to copy.
    for (auto* old : unitParent->Children())
        if (old != _unitIcon->Object()) old->Destroy();
    auto add = [this] {
        auto icon = SceneObject::CopyOf(_unitIcon, unitParent);
        // A copy can be as inactive as its template, so it is switched on here.
        icon->Object()->SetActive(true);
        return icon;
    };
    for (auto& hero : currentData->heroes) {
        // A hero without a definition is left out before an icon is made, so no empty icon
        // appears. Units get the same test below.
        if (!HelperForCharacterInstance::DataRef(hero)) continue;
        hero->InitAttachments();
        add()->InitHero(hero);
    }
    // Heroes are added above, then followers, then artillery; the line view puts artillery before
    // followers.
    for (auto* kind : {&currentData->followers, &currentData->artillery})
        for (auto& unit : Merged(*kind))
            if (auto definition = Database::Characters()->GetCharacterData(unit->id)) add()->Init(definition, unit);
}

void BattleReportView::OnSetButtons() {
    auto& report = *currentData;
    static const Map<std::string, std::string> reasons{{"is_online", "OPPONENT_IS_ONLINE"},
                                                       {"shield", "OPPONENT_HAS_ACTIVE_SHELD"}};
    // Revenge belongs to a defence, and shows either when it is possible or when the server gave a
    // reason against it. With canRevenge false, the reason "shield" shows a locked button and its
    // text, while an empty reason hides the button.
    buttonRevenge->Object()->SetActive(!report.is_attack && (report.canRevenge || !report.revengeReason.empty()));
    // A reason that isn't in the table falls back to the general warning.
    buttonRevenge->SetInteractionState(report.canRevenge, 1,
                                       Words(reasons.Get(report.revengeReason, "warning_revengeNope")));
    buttonScout->SetActive(!report.is_attack);
}

// ---- The line ------------------------------------------------------------------------------------------------------

bool UIBRItem::CanRevenge() const { return currentData->canRevenge && Player::HasThisId(currentData->defender->id); }
// Does all of the line's drawing itself and doesn't call the card's version, so a step added there
// has to be added here too if lines need it. The report must not be null.
void UIBRItem::OnShowData(const Shared<BattleReportData>& report) {
    currentData = report;
    bool isWon = IsWon(*report);
    static constexpr const char* outcomes[2][2] = {{"w_messagesDefLost", "w_messagesDefWon"},
                                                   {"w_messagesAttLost", "w_messagesAttWon"}};
    // The two flags serve as indexes: the first picks defence or attack, the second lost or won. A
    // defence with 0 stars reads [0][1], "w_messagesDefWon".
    textReportValue->SetKey(outcomes[report->is_attack][isWon]);
    _banner->SetColor(isWon ? colorWin : colorFail);
    auto opponent = Opponent();
    lilButton->userID = opponent->id;
    lilButton->userName = opponent->name;
    lilButton->battleReportData = report;
    textUserName->SetText(opponent->name);
    AvatarManager::OnSetAvatar(imageUser, opponent->avatar);
    AvatarManager::OnSetAvatarFrame(imageAvatarFrame, opponent->avatarFrame, true);
    ShowVip(*opponent);
    textCashValue->SetText((report->is_attack ? "+" : "-") + GameUtility::ShortNumber(report->honey));
    textCashValue->SetColor(report->is_attack ? colorTextCash : colorTextFail);
    // The sign follows the outcome, not the number, unlike on the card. The absolute value keeps a
    // lost -18 from reading "--18", and a win of 12 reads "+12".
    textRankPoints->SetText((isWon ? "+" : "-") + GameUtility::NumberToString(std::abs(report->rank)));
    // The function takes a copy of the date, so it can be called later without needing the report.
    AgeText::Show(textWhenDidHappen,
                  [date = report->date] { return TimeUtility::ReadableElapsedTimeAfterTimestamp(date); });
    for (int i = 0; i < listOfStars.Count(); i++) listOfStars[i]->SetActive(i < report->stars);
    ShowArmy();
    // Stricter than the card: the report must allow revenge and its defender must be the player.
    buttonRevenge->SetInteractionState(CanRevenge(), 0.5f, Words("warning_revengeNope"));
    Watch->SetInteractionState(HasReplay(), 0.5f, Words("warning_replayNope"));
}

// Items are made once and used again: as many are shown as are needed.
template <class Item>
static Ptr<Item> ItemAt(List<Ref<Item>>& items, int index, Ptr<Item> sample, Ptr<SceneObject> holder) {
    // An index may be at most one past the last item, which holds because callers count up from 0.
    // With 3 items, index 2 reuses the last and index 3 makes a fourth.
    if (index == items.Count()) items.Add(SceneObject::CopyOf(sample, holder));
    items[index]->Object()->SetActive(true);
    return items[index];
}
void UIBRItem::ShowArmy() {
    // Everything is hidden first and ItemAt switches on what is needed, so faces left from a
    // larger army stay out of sight.
    for (auto& face : _heroFaces) face->Object()->SetActive(false);
    for (auto& face : _otherFaces) face->Object()->SetActive(false);
    // The unit count runs on through artillery and followers, as both draw from _otherFaces.
    // Starting again at 0 for the followers would overwrite the artillery's faces.
    int units = 0, heroes = 0;
    // The second argument is a pointer to the method that fills the face, which is the one
    // difference between the two kinds.
    auto show = [&](const List<Shared<UnitReportData>>& kinds, auto how) {
        for (auto& unit : Merged(kinds)) {
            Ptr<CombatReportItemArtillery> face =
                ItemAt<CombatReportItemArtillery>(_otherFaces, units++, artilleryItemTemplate, combatItemsHolder);
            (*face.*how)({ToText(unit->id), unit->amount, unit->level});
        }
    };
    show(currentData->artillery, &CombatReportItemArtillery::Initialize);
    show(currentData->followers, &CombatReportItemArtillery::InitializeFollower);
    for (auto& hero : currentData->heroes) {
        if (!HelperForCharacterInstance::DataRef(hero)) continue;
        hero->InitAttachments();
        auto face = ItemAt<CombatReportItemCapo>(_heroFaces, heroes++, capoItemTemplate, combatItemsHolder);
        face->Initialize(hero);
        // Heroes are made after the units but belong in front of them. As each goes to the first
        // place, the last hero of the report ends up leftmost in the order.
        face->Object()->SetFirstSibling();
    }
}

// ---- What can be done ----------------------------------------------------------------------------------------------

void BattleReportView::OnButtonRevange() {
    // The first check that fails ends the attempt, so at most one of the warnings below appears.
    if (!Player::Combat()->CanAttack()) return;
    if (currentData->userHasShield) return Warn("warning_underProtect");
    if (!currentData->canRevenge) return Warn("warning_revengeNope");
    // The callback holds the report itself, not the view, so a row that shows another report by
    // then can't change whom the revenge is aimed at.
    UIWindowShieldEnd::AskBefore([report = currentData] {
        GameUI::CloseAllWindows(false);
        // The attacker is the opponent here, as the card offers revenge for defences alone.
        Managers::WorldLoader()->OnRevengePlayer(report->id, report->attacker->id);
    });
}
void BattleReportView::OnButtonReplay() {
    if (!HasReplay()) return Warn("warning_disabled");
    Managers::WorldLoader()->RequestRepeat(currentData);
}
void BattleReportView::OnButtonScout() { Managers::WorldLoader()->OnVisit(currentData->attacker->id, true, false); }
void BattleReportView::OnShowReplayVersion() {
    HoveringPopups::BasicInfo()
        ->Init("", Words("replay_version", currentData->replayVersion))
        ->Open(HoveringPopups::Touch());
}
void BattleReportView::OnButtonShareReplay() {
    if (!HasReplay()) return Warn("warning_disabled");
    // By the time of the answer the view may be gone or show another report. The id is therefore
    // kept apart: the share is saved in either case, and the button is hidden just when this
    // report is still on show.
    auto shared = [view = Ref(this), id = currentData->id](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        Warn("warning_shared");
        // Written after success alone, so a failed share can be tried again. The comma goes behind
        // the id, as the look-up in OnSetInfoButton expects.
        engine::Settings::SetText(SharedReplays, engine::Settings::Text(SharedReplays) + id + ",");
        if (view && view->currentData->id == id) view->buttonShareReplay->Object()->SetActive(false);
    };
    Network::Ask("ShareBattleReply", Json::Object("replyId", currentData->id), Free(shared), false);
    // Logged when the request is sent, whatever the answer will be.
    GameplayAnalytics::LogUIOpen("Reports", "Replay");
}

// ---- The list ------------------------------------------------------------------------------------------------------

void ReportsScrollContainer::OnCreated() {
    Component::OnCreated();
    list->SetUp(0, [this](RecyclingList& rows, int index) {
        // The setting is read for each row as it is made, so a change takes effect as soon as rows
        // are built anew.
        auto row = rows.NewRow<BattleReportView>(engine::Settings::Int(Compact) ? "ReportLine" : "Report");
        row->OnShowData(_rows[index]);
        return row->Object();
    });
}
void ReportsScrollContainer::OnOpenBattleLog() {
    auto inbox = GameUI::GetWindow<UIWindowMessages>();
    inbox->GoTo(GameUI::GetWindow<UIWindowBattleLog>(), inbox);
}
void ReportsScrollContainer::OnToggleCompact() {
    engine::Settings::SetInt(Compact, !engine::Settings::Int(Compact));
    // Going through 0 lets go of the rows in the old look; with an unchanged count the list might
    // have kept them.
    list->SetCount(0, true);
    list->SetCount(_rows.Count(), true);
}
void ReportsScrollContainer::Show(const List<Shared<BattleReportData>>& rows, bool scrollToStart) {
    // The rows are replaced before the count, because the list's callback reads _rows by index and
    // would otherwise meet old reports or run past the end.
    _rows = rows;
    list->SetCount(_rows.Count(), scrollToStart);
    // A new set of reports can have the same count as the old one, so the shown rows are drawn
    // again in any case.
    list->RedrawShown();
}
