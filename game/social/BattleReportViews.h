#pragma once
#include "game/core/generic/ObjectPool.h"
#include "game/social/BattleReportRecords.h"
#include "game/ui/lists/FastScroll.h"

class CharacterData;
class LittleInfoButton;
class UIUnit;
struct HeroInstanceInfo;

// A unit or hero of a report.
class UIUnitReport : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<Label> _amount;
    Ref<Image> _infoIcon;
    Shared<HeroInstanceInfo> _heroInfo;  // none for a unit

    void Init(Ptr<CharacterData> definition, const Shared<UnitReportData>& entry);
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
    Ptr<UIRect> InitRow(int index) override;
    void ReturnRow(int index, Ptr<UIRect> row) override;
};
