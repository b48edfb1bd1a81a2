/*
 * Declares the widgets that show a battle report: a row, a selectable button, and items for a hero
 * and for a group of units, each with an `OnSetData` that takes its part of the report. The row
 * and the button hold a shared report, which their inline getters read. A small struct pairs a
 * character type with a weapon.
 */
#pragma once
#include "game/social/BattleReportRecords.h"

class CharacterData;
class CombatReportItemArtillery;
class CombatReportItemCapo;
class LittleInfoButton;
class UIGameButton;
class UIImageLoader;
// A scoped enum declared without a base type is an int, so this declaration is enough to pass and
// store values here. The definition has to keep int as its base.
enum class CharacterType;

// A battle report as a short row.
class UIBRItem : public Component {
public:
    Shared<BattleReportData> _d;
    Ref<CombatReportItemCapo> capoItemTemplate;
    Ref<CombatReportItemArtillery> artilleryItemTemplate;
    Ref<SceneObject> combatItemsHolder;
    Ref<Image> _vipMinIcon, imageAvatar;
    Ref<Label> textUserName, textClanName, textTrophies, textCash, textReportValue, textTime;
    Ref<SceneObject> reportWon, reportLost, LeftSideWonBar, LeftSideLostBar;
    Color colorCashWon, colorCashLost;
    List<Ref<SceneObject>> victoryStarList;
    Ref<LittleInfoButton> lilButton;
    std::string defenseWon = "Defense Won!", defenseLost = "Defense Lost!", attackWon = "Attack Won!",
                attackLost = "Attack Lost!";
    Ref<UIGameButton> Revenge, Watch;
    // Stays 0 until something sets it, and `date` returns 0 until then.
    int _actionTime = 0;
    List<Ref<CombatReportItemCapo>> _heroFaces;
    List<Ref<CombatReportItemArtillery>> _otherFaces;

    int date() const { return _actionTime; }
    void OnSetData(const Shared<BattleReportData>& report);
    bool CanRevenge() const;
    // The report is checked first, so a row without one answers no and nothing is dereferenced. A
    // report with an empty id has no replay either, whatever its `hasReplay` says.
    bool HasReplay() const { return _d && !_d->id.empty() && _d->hasReplay; }
    void OnRevenge();
    void OnWatch();
    void OnInfo();
};

class ReportButtonNew : public Component {
public:
    Ref<Label> textTimeOfAction, textPercentage, headerText;
    Ref<SceneObject> headerWin, headerLose;
    List<Ref<SceneObject>> listOfStars;
    Ref<Image> _background;
    Ref<Sprite> active, passive;
    Shared<BattleReportData> _currentData;

    const Shared<BattleReportData>& currentData() const { return _currentData; }
    void OnSetData(const Shared<BattleReportData>& report);
    void OnManageSelect(bool visible, bool instant);
    // Showing a report means selecting its button: visible, and not instant.
    void OnShowReport(bool forceShow) { OnManageSelect(true, false); }
    void SetTextColor(const Color& color);
};

class ReportItemHero : public Component {
public:
    Ref<Label> textLevel, textCharName, textWeaponLevel;
    Ref<Image> imageWeapon;
    Ref<SceneObject> holderEmpty, holderFull;
    Ref<CharacterData> heroData;

    int charType() const;
    void OnClearSpot();
    void OnSetData(const Shared<HeroReportData>& data);
};

class ReportItemSoldierArtilery : public Component {
public:
    Ref<Label> textLevel, textAmount;
    Ref<SceneObject> holderContentFull, holderContentZero;
    Ref<UIImageLoader> imageLoader;

    void OnSetData(const Shared<UnitReportData>& data, CharacterType group);
};

struct MultiRenderCharData {
    // The braces give the value 0, whether or not the enum has a name for it.
    CharacterType characterType{};
    int weaponID = 0;
};
