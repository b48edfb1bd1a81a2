#pragma once
#include "game/core/generic/ObjectPool.h"
#include "game/social/BattleReportRecords.h"
#include "game/ui/lists/FastScroll.h"

class CharacterData;
class CombatReportItemArtillery;
class CombatReportItemCapo;

class LittleInfoButton;
class UIButton;
class UIGameButton;
class UIImageLoader;
class UIUnit;
enum class CharacterType;
struct HeroInstanceInfo;

// A unit or hero of a report.
class UIUnitReport : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<Label> _amount;
    Ref<Image> _infoIcon;
    Shared<HeroInstanceInfo> _heroInfo;  // none for a unit

    void Init(CharacterData* definition, const Shared<UnitReportData>& entry);
    void InitHero(const Shared<HeroInstanceInfo>& hero);
    void OnClick();
};

// A battle report as a card, with its replay and the revenge.
class BattleReportView : public Component {
public:
    Ref<LittleInfoButton> lilButton;
    Ref<SceneObject> holderContent, buttonShareReplay, buttonRevenge, notificationUnread;
    Ref<Label> textUserName, textUserFamily, textUserFamilyRole;
    Ref<Image> imageUser, imageAvatarFrame, _vipMinIcon;
    Ref<Label> _vipLevel;
    Ref<Image> imageRankRing;
    Ref<Label> textBattleStatus, textBattlePercentage, textWhenDidHappen, textRankPoints, textCashValue,
        textFlowerValue;
    Color colorTextCash = Color::White, colorTextFlowers = Color::White, colorTextRep = Color::White,
          colorTextFail = Color::White;
    Ref<Image> imageHeaderBackground, _banner;
    Color colorWin = Color::White, colorFail = Color::White;
    List<Ref<SceneObject>> listOfStars;
    Ref<SceneObject> holderHQ, holderFlag, unitParent;
    Ref<UIUnitReport> _unitIcon;
    Shared<BattleReportData> currentData;

    void OnShowData(const Shared<BattleReportData>& report);
    void OnSetInfoButton();
    void OnSetHeader();
    void OnSetUser();
    void OnSetUnits();
    void OnSetButtons();
    void OnSetFlag();
    void OnHideView();
    bool HasReplay() const { return currentData && !currentData->id.empty() && currentData->hasReplay; }
    bool CanRevenge() const { return currentData && currentData->canRevenge; }
    std::string SignedString(int64_t value, bool positive) const;
    std::string SignedStringForResources(int64_t value, bool positive) const;
    void OnButtonRevange();
    void OnButtonReplay();
    void OnButtonScout();
    void OnButtonShareReplay();
    void OnShowReplayVersion();
    void OnCool();
};

class ReportsScrollContainer : public Component, public IFastScrollable {
public:
    Ref<UIRect> _itemTemplate;
    Ref<FastScroll> _scroll;
    Shared<SimpleComponentPool<UIRect>> _pool;
    List<Shared<BattleReportData>> _rows;

    void Init();
    void AddData(const List<Shared<BattleReportData>>& list) { _rows = list; }
    void Refresh(bool scrollToStart);
    UIRect* InitRow(int index) override;
    void ReturnRow(int index, UIRect* row) override;
};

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
    int _actionTime = 0;
    List<Ref<CombatReportItemCapo>> _heroFaces;
    List<Ref<CombatReportItemArtillery>> _otherFaces;

    int date() const { return _actionTime; }
    void OnSetData(const Shared<BattleReportData>& report);
    bool CanRevenge() const;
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
    CharacterType characterType{};
    int weaponID = 0;
};
