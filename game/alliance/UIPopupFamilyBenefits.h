/*
 * Declares a window that shows what a family's branches work on, lets a benefit be selected, and
 * takes donations for it. UIPopupFamilyBenefits only names the asset of its view, while
 * UIFamilyProjectsView has one opener for each kind of page: main, select, info, group and
 * summary. The pages are containers that keep their own data and mostly redraw through Refresh.
 * UIFamilyBenefitItem is the common building block: rows, the selection list, the info page and
 * the group page all hold it, and its several Init methods put it into the state needed there.
 */
#pragma once
#include "game/alliance/UIContainerBase.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIContainerSwitcher;
class UIGameButton;
class UIProgress;
class UISelectableMini;
// Declared without its values, which C++ allows for a scoped enum because its underlying type is
// then int. That is enough to pass it by value below, but the full definition must keep int as
// well.
enum class BenefitType;
struct BenefitUserItemData;

// One benefit: still locked, to be chosen, or chosen.
class UIFamilyBenefitItem : public Component {
public:
    Ref<Image> _icon;
    Ref<Label> _txtTitle, _txtEffect, _txtDescription, _txtTierRequired, _txtState;  // each may be missing
    Ref<Label> _txtShortValue, _txtBonusTitle, _txtBonusValues;                      // these, too
    Ref<UIProgress> _progressBar;
    Ref<UISelectableMini> _selection;

    // May stay empty, in which case OnClickMain ignores the click. The handler receives the item
    // itself, so one function can serve a whole list.
    std::function<void(Ptr<UIFamilyBenefitItem>)> ClickAction;
    Shared<BenefitItemData> data;
    int _contribution = 0;
    std::string _category;
    int64_t _unlockTime = 0;
    bool _isLocked = false;

    // The data's own category wins. _category answers only while there is no data, so the method
    // can be called on an item in either state.
    std::string Category() const { return data ? data->category : _category; }
    // Needs data to be set, unlike Category. Reaching the goal exactly is enough: with a goal of
    // 500, a contribution of 500 is complete and 499 is not.
    bool IsCompleted() const { return _contribution >= data->contributionGoal; }
    int64_t UnlockSecondsLeft() const;
    void Init(const Shared<BenefitUserItemData>& benefit);
    void InitData(const Shared<BenefitItemData>& data);
    void InitLocked(const std::string& category, int64_t unlockTime);
    void InitSelect();
    void OnClickMain() {
        if (ClickAction) ClickAction(this);
    }
    void OnFrame() override;
};

class UIFamilyBenefitRow : public Component {  // a branch, and what it works on
public:
    Ref<UIFamilyBenefitItem> _item;

    void Init(BenefitType category);
};

class UIFamilyBenefitsMain : public UIContainerBase {
public:
    List<Ref<UIFamilyBenefitRow>> _rows;  // leadership, social, economy
    Ref<UIProgress> _rankProgress;
    Ref<Label> _txtCurrentLevel, _txtNextLevel;

    void Refresh() override;
};

class UIFamilyBenefitsSelect : public UIContainerBase {
public:
    Ref<UIFamilyBenefitItem> _templateBenefitItem;
    Ref<SceneObject> _containerLoading, _nothing;

    std::string _category;
    List<Ref<UIFamilyBenefitItem>> _items;

    void Init(const std::string& category);
    void Refresh() override;
    void OnButtonConfirm();
    void OnButtonCancel();
    void OnButtonOthers();

private:
    void Ask(bool others);
    void ShowOptions();
};

class UIFamilyBenefitsInfo : public UIContainerBase {
public:
    Ref<UIGameButton> _btnDonate;
    Ref<UIFamilyBenefitItem> _currentItem;
    Ref<SceneObject> _containerNextCharge;
    Ref<Label> _txtNextDonationCharge, _txtDonationCharges, _txtDonationCost, _txtContributionReward,
        _txtFamilyChipReward;

    Shared<BenefitUserItemData> _currentData;
    Shared<BenefitLevelData> _contributionLevel;
    int _maxDonationCharges = 0, _donationCharges = 0, _rewardChips = 0;

    void Init(const Shared<BenefitUserItemData>& benefit);
    void Refresh() override;
    void RefreshRecharges();
    void OnButtonDonate();
    void OnButtonRevoke();
    void OnButtonInfo();
    void OnFrame() override;
};

class UIFamilyBenefitsGroupInfo : public UIContainerBase {
public:
    Ref<UIFamilyBenefitItem> _templateItem;

    List<Ref<UIFamilyBenefitItem>> _items;

    void Init(const Shared<BenefitItemData>& data);
};

class UIFamilyBenefitItemSummary : public Component {
public:
    Ref<Image> _imgIcon;
    Ref<Label> _txtName, _txtEffect, _txtState;

    void Init(const BenefitActionData& action);
    void InitUnlock(const BenefitItemData& benefit);

private:
    void ShowState(bool active, int tier);
};

class UIFamilyBenefitsSummary : public UIContainerBase {
public:
    Ref<UIFamilyBenefitItemSummary> _templateItem;

    List<Ref<UIFamilyBenefitItemSummary>> _items;

    void Open() override;
};

class UIPopupFamilyBenefits : public UIWindow {
public:
    UIPopupFamilyBenefits() { viewAssetPath = "ui/alliance/UIFamilyProjectsView"; }
    bool GoBack() override;
    void RefreshForChanges() override;
};

// What each branch of the family's tree works on. Members give gold for it, and whoever may chooses what comes next.
class UIFamilyProjectsView : public UIView {
public:
    Ref<UIContainerSwitcher> containers;
    Ref<Label> _txtHeader;

    std::function<void()> back;  // none: out of the window

    void OnOpen() override;
    void OpenMain();
    void OpenSelect(const std::string& category);
    void OpenInfo(const Shared<BenefitUserItemData>& benefit);
    void OpenGroup(const Shared<BenefitUserItemData>& benefit);
    void OpenSummary();
};
