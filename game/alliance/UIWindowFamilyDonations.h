#pragma once
#include "game/ui/windows/UIWindow.h"

class FamilyPerkData;
class UIGameButton;
class UIGameSlider;
struct FamilyPerk;

struct PerkDonationListItem_PerkFavorite {
    bool success = false;
    std::string perkId;
};

// A perk that the members' donations raise.
class PerkDonationListItem : public Component {
public:
    using PerkFavorite = PerkDonationListItem_PerkFavorite;

    Ref<Image> icon;
    Ref<Label> title, subtitle;
    Ref<UIGameButton> buttonMarkAsFavorite;
    Ref<Image> background;
    Ref<UIGameSlider> progressBarPerk;
    Ref<SceneObject> effectShimmer;
    Ref<Slider> progressBarDontaions, progressBarUpgrade, progressBarLocked;
    Ref<Label> progressDonationsCurrent, progressDonationsNeeded, upgradeTimeCurrent, upgradeTimeNeeded, lockText;
    Ref<SceneObject> favoriteIndicator, lockedIndicator, upgradeInProgressIndicator, upgradeAvailableIndicator;

    Shared<FamilyPerk> assignedData;
    int upgradeTimeLeft = 0, neededUpgradeTime = 0;  // seconds

    void Initialize(const Shared<FamilyPerk>& data);
    void OnFrame() override;
    void OnButtonSelect();
    void OnButtonSetFavorite();
    void SetAsLocked(Ptr<FamilyPerkData> perkData, const std::string& message = "");
    void SetNormalUI();
    void SetGrayscaleUI();
    void ToggleSelection(bool state) {}
};

struct OnDonateServerResponse {
    bool success = false;
    int perkPointsToAdd = 0, perkPointsAfterAdd = 0, count = 0, maxDonations = 0;
    int64_t timeout_start_date = 0, timeout_end_date = 0;
};
struct UIWindowFamilyDonations_PerkUpgrade {
    bool success = false;
    int64_t upgradeStartDate = 0, upgradeEndDate = 0, timeleft = 0;
};

class UIWindowFamilyDonations : public UIWindow {
public:
    using PerkUpgrade = UIWindowFamilyDonations_PerkUpgrade;

    Ref<PerkDonationListItem> perkTemplate;
    Ref<SceneObject> perkParent;
    int _goldAmount = 0, _cashAmount = 0;
    float _goldRewardAmount = 0, _cashRewardAmount = 0;  // family tokens
    float _goldPerkPointRewardAmount = 0, _cashPerkPointRewardAmount = 0;
    Ref<Image> icon;
    Ref<Label> perkName, perkDescription;
    Ref<UIGameSlider> progressBar;
    Ref<Label> familyCash;
    Ref<SceneObject> containerDonate, contianerUpgradeAvailable, containerUpgradeInProgress;  // one at a time
    Ref<SceneObject> containerLocked, containerAvailable;
    Ref<UIGameButton> buttonDonateGold, buttonDonateCash;
    Ref<Label> goldPrice, cashPrice, goldPoints, cashPoints, goldTokens, cashTokens, goldFamilyCash, cashFamilyCash;
    Ref<Slider> donationLimitBar;
    Ref<Label> donationLimitCurrent, donationLimitMax, cooldownText, upgradeTime, upgradePoints;
    Ref<UIGameButton> buttonUpgrade;
    Ref<Label> progressTime;
    Ref<UIGameButton> buttonSpeedUp1h, buttonSpeedUp6h, buttonSpeedUp24h;
    Ref<Label> speedUp1h, speedUp6h, speedUp24h;
    List<Ref<Image>> grayscaleImages;

    List<Ref<PerkDonationListItem>> perkListItems;
    Ref<PerkDonationListItem> currentSelection;
    std::string previousSelection, _donateButtonMessage;
    bool _currentRoll = false;  // gold may be given now
    std::string lastSpeedUp;

    UIWindowFamilyDonations() { viewAssetPath = "ui/alliance/UIWindowFamilyDonations"; }
    void Open() override;
    void Close() override;
    void OnFrame() override;
    void OpenWithFirstItem();
    void Initialize();
    void ShowPerkDetails(Ptr<PerkDonationListItem> row);
    void Refresh();
    void UpdateProgressBar();
    void UpdateProgressBar(const OnDonateServerResponse& answer);
    void SetDonateButtonState(bool enabled, const std::string& message = "");
    void UpdateGoldenDonationButton();
    void RollGoldenDonationButton();
    void SetActiveContainer(Ptr<SceneObject> container);
    void SetNormalUI();
    void SetGrayscaleUI();
    void OnButtonDonateGold();
    void OnButtonDonateCash();
    void OnButtonUpgrade();
    void OnButtonSpeedUp(const std::string& boostTime);
};
