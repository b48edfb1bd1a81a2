/*
 * Declares the battle history of a war, from the records the server sends to the rows that show
 * them. The window asks for the records and keeps them, the view lays them out, and one shared
 * record is passed down to the row and to both of its players. What a row says apart from its
 * players is kept in a base class of its own.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIFamilyFlag;
struct AllianceWarManager_TournamentTeamData;
struct HandledNetworkResponse;

// Attacker and defender are player ids. The stars belong to the attacker: from one on he has won,
// with none the defender has. A row lights one star object for each.
struct PopupAllianceWarReplays_AllianceWarBattleReportDataList {
    std::string id;
    int64_t date = 0;
    int stars = 0, percent = 0;
    std::string attacker, defender;
    bool hasReplay = true;  // false: nobody was sent, so there is nothing to see
};
// The answer of the server is read into this, with the battles in its data field.
struct PopupAllianceWarReplays_AllianceWarBattleReportData {
    List<Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>> data;
};

class PopupAllianceWarReplays : public UIWindow {
public:
    using AllianceWarBattleReportDataList = PopupAllianceWarReplays_AllianceWarBattleReportDataList;
    using AllianceWarBattleReportData = PopupAllianceWarReplays_AllianceWarBattleReportData;

    // The last answer that succeeded. It is null until the first one arrives.
    Shared<PopupAllianceWarReplays_AllianceWarBattleReportData> _lastData;

    PopupAllianceWarReplays() { viewAssetPath = "ui/alliance/UIFamilyWarReplaysView"; }
    void Open() override;
    void GetReports(const std::string& matchId);
    void GetReportsReponse(HandledNetworkResponse& answer);
};

class AllianceWarReplaysAllianceInfo : public Component {
public:
    Ref<Label> allianceName, totalStars, destruction;
    Ref<UIFamilyFlag> flag;

    void Initialize(const std::string& name, int stars, float destruction, const std::string& flagId);
};

// One of the two players of a fought battle, in wars and tournaments.
class AllianceWarReplaysListItemUser : public Component {
public:
    Ref<Label> PlayerName, WonText;
    Ref<Image> icoAvatar, icoAvatarFrame;
    Ref<SceneObject> AttackIcon, DefenseIcon;
    Ref<Image> _vipMinIcon;
    Ref<Label> _vipValue;
    Ref<Image> _background;
    Color _victoryColor = Color::White, _defeatColor = Color::White;

    Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList> _data;

    // Finds the player in the current war, on our side or the opponent's, and then calls Show.
    // Show needs no war, so whoever has the data of the player at hand can call it directly.
    void Initialize(const std::string& playerId, bool isUs, bool thisIsAttacker,
                    const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle);
    void Show(const AllianceWarManager_TournamentTeamData& player, const std::string& name, bool thisIsAttacker,
              const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle);
};

// What both lists say of a battle beside its players.
class FoughtBattleRow : public Component {
public:
    Ref<Label> timeAgo, Percentage;
    List<Ref<SceneObject>> Stars;
    Ref<SceneObject> replay;

    Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList> _data;

    void Show(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle);
};

class AllianceWarReplaysListItem : public FoughtBattleRow {
public:
    // You is the player of our family, whether he attacked or defended.
    Ref<AllianceWarReplaysListItemUser> You, Opponent;

    void Initialize(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& battle);
    void OnReplay();
};

class UIFamilyWarReplaysView : public UIView {
public:
    Ref<Label> titleText;
    Ref<AllianceWarReplaysListItem> ListTemplate;
    // Our family is on the left and the opponent on the right.
    Ref<AllianceWarReplaysAllianceInfo> leftSideAlliance, rightSideAlliance;
    Ref<SceneObject> _noContent;

    void OnOpen() override;
    void RefreshData(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportData>& data);

private:
    // Rows are used again for the next answer, so each must set everything it shows and hide what
    // does not apply.
    List<Ref<AllianceWarReplaysListItem>> rows_;
};
