/*
 * Declares the views for battle reports: a card, a compact line derived from it, the icon of one
 * fighter, and the container that lists them. The line takes over the card's fields, handlers and
 * current report and replaces just the drawing. The container holds the reports and gives them to
 * its rows by index.
 */
#pragma once
#include "game/social/BattleReportRecords.h"

class CharacterData;
class CombatReportItemArtillery;
class CombatReportItemCapo;
class LittleInfoButton;
class UIGameButton;
class UIUnit;
struct HeroInstanceInfo;

// A unit or hero of a report.
class UIUnitReport : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<Label> _amount;
    Shared<HeroInstanceInfo> _heroInfo;  // none for a unit

    void Init(Ptr<CharacterData> definition, const Shared<UnitReportData>& entry);
    void InitHero(const Shared<HeroInstanceInfo>& hero);
    void OnClick();
};

// A battle report as a card, with its replay and the revenge.
class BattleReportView : public Component {
public:
    Ref<LittleInfoButton> lilButton;
    Ref<UIGameButton> buttonShareReplay, buttonRevenge;
    Ref<SceneObject> buttonScout;
    Ref<Label> textUserName, textUserFamily, textUserFamilyRole;
    Ref<Image> imageUser, imageAvatarFrame, _vipMinIcon;
    Ref<Label> _vipLevel;
    Ref<Label> textBattleStatus, textBattlePercentage, textWhenDidHappen, textRankPoints, textCashValue,
        textFlowerValue;
    Color colorTextCash = Color::White, colorTextFlowers = Color::White, colorTextRep = Color::White,
          colorTextFail = Color::White;
    Ref<Image> _banner;
    Color colorWin = Color::White, colorFail = Color::White;
    List<Ref<SceneObject>> listOfStars;
    Ref<SceneObject> unitParent;
    Ref<UIUnitReport> _unitIcon;
    // Shared with the container's list, not copied, so a change to the report is seen by both.
    Shared<BattleReportData> currentData;

    // Virtual because the container fills its rows through this type, without knowing whether a
    // row is a card or a line.
    virtual void OnShowData(const Shared<BattleReportData>& report);
    // Also false before a report is set and for one with an empty id, so handlers can ask it
    // first.
    bool HasReplay() const { return currentData && !currentData->id.empty() && currentData->hasReplay; }
    void OnButtonRevange();
    void OnButtonReplay();
    void OnButtonScout();
    void OnButtonShareReplay();
    void OnShowReplayVersion();

protected:
    void OnSetUnits();
    Shared<UserDataCompactModel> Opponent() const;
    int ShowVip(const UserDataCompactModel& opponent);  // his level; -1 without one

private:
    void OnSetInfoButton();
    void OnSetHeader();
    void OnSetUser();
    void OnSetButtons();
};

// The same in a line, for who has many of them.
class UIBRItem : public BattleReportView {
public:
    Ref<Label> textReportValue;
    Ref<UIGameButton> Watch;
    Ref<CombatReportItemCapo> capoItemTemplate;
    Ref<CombatReportItemArtillery> artilleryItemTemplate;
    Ref<SceneObject> combatItemsHolder;
    // Both lists of faces grow on demand and don't shrink: spare faces are hidden and used again
    // for the next report.
    List<Ref<CombatReportItemCapo>> _heroFaces;
    List<Ref<CombatReportItemArtillery>> _otherFaces;

    bool CanRevenge() const;
    void OnShowData(const Shared<BattleReportData>& report) override;

private:
    void ShowArmy();
};

class ReportsScrollContainer : public Component {
public:
    Ref<RecyclingList> list;
    // Has to match the count last given to the list, since rows are looked up here by index.
    List<Shared<BattleReportData>> _rows;

    // Replaces the whole set; nothing is merged with the reports shown before.
    void Show(const List<Shared<BattleReportData>>& rows, bool scrollToStart);
    void OnToggleCompact();
    void OnOpenBattleLog();
    void OnCreated() override;
};
