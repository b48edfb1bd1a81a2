#pragma once
#include "game/alliance/UIContainerBase.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/ui/windows/UIWindow.h"

class PopupReferences;
class UIGameButton;
class UIProgress;
enum class BenefitType;
struct BenefitUserItemData;

// One benefit: still locked, to be chosen, or chosen.
class UIFamilyBenefitItem : public Component {
public:
    Ref<Image> _icon;
    Ref<Label> _txtTitle, _txtEffect, _txtDescription;
    Ref<UIProgress> _progressBar;
    Ref<Label> _txtBonusTitle, _txtBonusValues, _txtLevel, _txtShortValue, _txtTierRequired, _txtState;

    std::function<void(Ptr<UIFamilyBenefitItem>)> ClickAction;
    Shared<BenefitItemData> data;
    int _contribution = 0;
    std::string _category;
    int64_t _unlockTime = 0;
    std::string _prestring;
    bool _isLocked = false;

    std::string Category() const { return data ? data->category : _category; }
    bool IsCompleted() const { return _contribution >= data->contributionGoal; }
    int64_t UnlockSecondsLeft() const;
    void Init(const Shared<BenefitUserItemData>& benefit);
    void InitData(const Shared<BenefitItemData>& data);
    void InitLocked(const std::string& category, int64_t unlockTime);
    void InitSelect();
    void OnClickMain() {
        if (ClickAction) ClickAction(this);
    }
    void OnClickSelect();
    void OnFrame() override;
};

class UIFamilyBenefitRow : public Component {
public:
    Ref<UIFamilyBenefitItem> _templateBenefitItem;
    Ref<SceneObject> _templateArrow;
    Ref<ScrollView> _scroll;
    Ref<Image> _imgIcon;
    Ref<Label> _txtCaption;

    int _benefitCount = 0;

    void OnEnabled() override;
    void Init(BenefitType category);
};

class UIFamilyBenefitsMain : public UIContainerBase {
public:
    Ref<UIFamilyBenefitRow> _templateBenefitRow;
    Ref<UIProgress> _rankProgress;
    Ref<Label> _txtCurrentLevel, _txtNextLevel;

    void Open() override;
    void Close() override;
    void Refresh() override;
};

class UIFamilyBenefitsSelect : public UIContainerBase {
public:
    Ref<UIFamilyBenefitItem> _templateBenefitItem;
    Ref<SceneObject> _containerLoading;

    void Open() override;
    void Close() override;
    void Init(const std::string& category);
    void OnButtonConfirm();
    void OnButtonCancel();
};

class UIFamilyBenefitsInfo : public UIContainerBase {
public:
    Ref<UIGameButton> _btnDonate;

    Ref<UIFamilyBenefitItem> _currentItem;
    Shared<BenefitUserItemData> _currentData;
    Ref<SceneObject> _containerNextCharge;
    Ref<Label> _txtNextDonationCharge, _txtDonationCharges;
    int _maxDonationCharges = 0, _donationCharges = 0;
    Ref<Label> _txtDonationCost, _txtContributionReward;
    Shared<BenefitLevelData> _contributionLevel;
    Ref<Label> _txtFamilyChipReward;
    int _rewardChips = 0;

    int DonationCharges() const { return _donationCharges; }
    void SetDonationCharges(int charges);
    Shared<BenefitLevelData> ContributionLevel() const { return _contributionLevel; }
    void SetContributionLevel(const Shared<BenefitLevelData>& level);
    int RewardChips() const { return _rewardChips; }
    void SetRewardChips(int chips);
    void OnCreated() override;
    void OnFrame() override;
    void Close() override;
    void Init(const Shared<BenefitUserItemData>& benefit);
    void RefreshAfterDonation();
    void RefreshRecharges();
    void OnButtonDonate();
    void OnButtonRevoke();
    void OnButtonInfo();
};

class UIFamilyBenefitsGroupInfo : public UIContainerBase {
public:
    Ref<UIFamilyBenefitItem> _templateItem;

    void Close() override;
    void Init(const Shared<BenefitItemData>& data);
};

class UIFamilyBenefitItemSummary : public Component {
public:
    Ref<Image> _imgIcon;
    Ref<Label> _txtName, _txtEffect, _txtState;
    Ref<UIRect> _wideRect;
    bool isActive = false;

    int Init(const Shared<BenefitActionData>& data);  // the tier, as the next
    int InitUnlock(const Shared<BenefitItemData>& data, int currentTier);
};

class UIFamilyBenefitsSummary : public UIContainerBase {
public:
    Ref<UIFamilyBenefitItemSummary> _templateItem;

    Map<int, List<Ref<UIFamilyBenefitItemSummary>>> _sortingList;  // by tier

    void Open() override;
    void Close() override;
};

class UIPopupFamilyBenefits : public UIWindow {
public:
    Ref<PopupReferences> _refrences;

    UIPopupFamilyBenefits() { viewAssetPath = "ui/alliance/UIPopupFamilyBenefits"; }
    void Open() override;
    bool GoBack() override;
    void OpenMain();
    void OpenSelect(const std::string& category);
    void OpenInfo(const Shared<BenefitUserItemData>& benefit);
    void OpenGroup(const Shared<BenefitUserItemData>& benefit);
    void OpenSummary();
};
