/*
 * Declares the donation window, its view and the list row, with the reply records they read. The
 * window outlasts single redraws and carries the last choice and the gold roll, while the view
 * holds the widgets, the rows and the current selection. A row passes a tap up to the view's
 * ShowPerkDetails, and replies and changes come back in through the window's Refresh.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UIGameSlider;
class UIProgress;
enum class ResourceType;
struct FamilyPerk;
struct HandledNetworkResponse;
namespace Rules {
struct PrivilegeGift;
}

// The server's answer to a new favourite; its id is the one that gets marked.
struct PerkDonationListItem_PerkFavorite {
    std::string perkId;
};

// A privilege that the members' gifts raise.
class PerkDonationListItem : public Component {
public:
    Ref<Image> icon;
    Ref<Label> title, subtitle;
    Ref<UIGameButton> buttonMarkAsFavorite;
    Ref<UIProgress> progressBarDontaions, progressBarUpgrade;
    Ref<SceneObject> effectShimmer, favoriteIndicator, upgradeInProgressIndicator, upgradeAvailableIndicator, selection;

    // Shared with the family's records, so points booked after a gift show here at the next
    // Initialize. Null until the first one.
    Shared<FamilyPerk> assignedData;

    void Initialize(const Shared<FamilyPerk>& data);
    void OnFrame() override;
    void OnButtonSelect();
    void OnButtonSetFavorite();
    void ToggleSelection(bool state);
};

// perkPointsToAdd is what this gift brought, perkPointsAfterAdd the new total of the privilege.
// The count and the dates replace the player's donation record.
struct OnDonateServerResponse {
    int perkPointsToAdd = 0, perkPointsAfterAdd = 0, count = 0, maxDonations = 0;
    int64_t timeout_start_date = 0, timeout_end_date = 0;
};
// An end date above 0 makes the view show the privilege as upgrading.
struct UIWindowFamilyDonations_PerkUpgrade {
    int64_t upgradeStartDate = 0, upgradeEndDate = 0;
};

// The family's privileges: members give, and who may starts their upgrades.
class UIWindowFamilyDonations : public UIWindow {
public:
    std::string previousSelection;  // the privilege shown last
    // Drawn again after each successful gift unless already true, and spent by a gold gift. While
    // it is false the gold button is blocked, except during a rest.
    bool _currentRoll = false;      // sapphires may be given now

    UIWindowFamilyDonations() { viewAssetPath = "ui/alliance/UIFamilyDonationsView"; }
    void OpenWithFirstItem();
    bool ThisIsFamilyWindow() const override { return true; }
    void RefreshForChanges() override { Refresh(); }
    void Refresh();
};

class UIFamilyDonationsView : public UIView {
public:
    Ref<PerkDonationListItem> perkTemplate;
    Ref<SceneObject> perkParent;
    Ref<Image> icon;
    Ref<Label> perkName, perkDescription, perkEffect;
    Ref<UIGameSlider> progressBarPerk;  // the effect, as a part of the greatest
    Ref<Label> familyCash;
    Ref<SceneObject> containerDonate, contianerUpgradeAvailable, containerUpgradeInProgress;  // one at a time
    Ref<UIGameButton> buttonDonateGold, buttonDonateCash;
    Ref<Label> goldPrice, cashPrice, goldPoints, cashPoints;
    Ref<Label> goldTokens, cashTokens, goldForFamily, cashForFamily;  // what the giver and the family get
    Ref<UIProgress> donationLimitBar;
    Ref<Label> cooldownText, upgradeTime, upgradePoints;
    Ref<UIGameButton> buttonUpgrade;
    Ref<Label> progressTime;
    Ref<Label> speedUp1h, speedUp6h, speedUp24h;

    // Refresh picks a row by its index in the list of privileges, so the order has to match.
    List<Ref<PerkDonationListItem>> perkListItems;
    // Empty until the first Refresh with something to list. OnFrame tests for that; the button
    // handlers do not.
    Ref<PerkDonationListItem> currentSelection;
    // Seconds until the server may be asked about ended upgrades again.
    float _askAgainIn = 0;

    void OnOpen() override;
    void OnFrame() override;
    void Refresh();
    void ShowPerkDetails(Ptr<PerkDonationListItem> row);
    void OnButtonDonateGold();
    void OnButtonDonateCash();
    void OnButtonUpgrade();
    void OnButtonSpeedUp(const std::string& boostTime);

private:
    UIWindowFamilyDonations& Window() const;
    void ShowDonations();
    void ShowUpgrade();
    void AskForEndedUpgrades();
    void SetActiveContainer(Ptr<SceneObject> container);
    void RollGoldenDonationButton();
    // again is run when the player confirms the price, and must lead back into Donate.
    void Donate(ResourceType resource, const Rules::PrivilegeGift& gift, const std::string& request,
                std::function<void()> again);
};
