/*
 * Declares the VIP windows, the ruby windows with their views, and a few windows that add little
 * or nothing to UIWindow. Windows take their data through an Open or Initialize of their own,
 * while the views hold the labels and toggles. The plain structs carry values between them and the
 * code that opens them.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// The names are enough for Ref and Shared members. Code that uses what is inside these types
// includes their headers itself.
class InAppPurchaseSubcription;
class UIGameButton;
class UIProgress;
class UIToggle;
class VendorChestState;
class VipPerkItemsCtrl;
class VipRingUI;
struct ShopPacks_Pack;

struct VipResponseClaimFree {
    // Stays 0 when nothing fills it, so 0 cannot be told from an answer without a time.
    int64_t nextCheckIn = 0;
};

// The VIP level, its free points and its wheel.
class UIWindowVIP : public UIWindow {
public:
    Ref<UIProgress> progressBar;
    Ref<UIGameButton> buttonFreePoints;
    Ref<SceneObject> holderFreeAmount, holderFreeTimer;
    Ref<Label> textFreeAmount, textFreeTimer;
    Ref<Image> vipBadge;
    Ref<VipRingUI> vipRing;
    Ref<Label> textStreak;
    Ref<VipPerkItemsCtrl> perkList;
    Ref<CanvasGroup> bottomAlpha;
    Ref<Label> textBonuses;
    Ref<VendorChestState> freeChest;
    Ref<Label> textSpinTime;
    Ref<SceneObject> holderSpinTime;

    // Starts at level 1, not 0.
    int SelectedVIPLevel = 1;
    // The points and the bounds of their level as last kept; all three are 0 in a new window.
    int lastCurrentPoints = 0, lastMinPoints = 0, lastMaxPoints = 0;

    void OnEnabled() override;
    void Initialize();
    void Close() override;
    void Refresh();
    void RefreshOnBack() override;
    void RefreshTitle();
    void DelayedRefresh();
    void LevelUpFinished();
    void RefreshTimers();
    // Does nothing, but can be called like the other refreshes.
    void RefreshContracts() {}
    void OnFreePointsClickUI();
    void OnWheelClickUI();
    void OnAddPointsClickUI();
    void OnSwitchLeftSideUI();
    void OnSwitchRightSideUI();
    void OnFreeBriefcaseInfo();
    void OnSpecialBriefcaseInfo();
    void OnContinueFreeVIP();
    // Callers that have no starting point can leave pos out and get a default Vector3.
    void RunAddAnimation(int value, Vector3 pos = {});
    void DebugOnFreePointsResponse();
};

class UIWindowNewVIP : public UIWindow {
public:
    Ref<InAppPurchaseSubcription> purchaseData;

    // Begins with the first tab number, 0, and is not kept in the field list of the window.
    int currentActiveTabID = 0;

    void Open() override;
    void FullRefresh();
    void OnRefreshVipPass();
    void OnRefreshVIP_Timer();
    void OnRefreshVipBar();
    void OnRefreshContracts();
    void OnRefreshPoints(int64_t time);
    void OnRefreshRewards();
    void OnManageVIP_Background();
    void RefreshProgressBar();
};

class WindowBuyAlliancePack : public UIWindow {
public:
    using UIWindow::Open;
    // The using line above keeps the base's Open within reach; this overload would hide it
    // otherwise.
    void Open(const Shared<ShopPacks_Pack>& pack);
};

// ---- Rubies from battles

struct UIWindowRubiesInfo_Data {
    int amount = 0;
    // Not the unit of timeLeft in the view below: 90000 here are 90 there.
    int64_t resetIn = 0;  // milliseconds
    bool showPopup = false;
};
class UIWindowRubiesInfo : public UIWindow {
public:
    using Data = UIWindowRubiesInfo_Data;

    // Shared with the caller, so a change on either side is seen on both while the window holds
    // it.
    Shared<UIWindowRubiesInfo_Data> data;

    using UIWindow::Open;
    // The parameter has the name of the member and hides it inside the method; the member needs
    // this-> there.
    void Open(const Shared<UIWindowRubiesInfo_Data>& data);
};
class UIRubiesInfoView : public UIView {
public:
    Ref<Label> textLimit, textTime;

    // A float, so it can take the fraction of a second that a frame lasts.
    float timeLeft = 0;  // seconds

    void OnOpen() override;
};

// Adds nothing to UIWindow, but gives the window a type of its own.
class UIWindowRubiesLink : public UIWindow {};
class UIRubiesLinkView : public UIView {
public:
    Ref<UIToggle> toggleReminder;

    void OnClose() override;
    void Link();
    void Dismiss();
};

// ---- Windows that only hold a view

class UIWindowCreatorCode : public UIWindow {
public:
    std::function<void()> closeCallback;
    // The two flags are both bool, so swapping them compiles; keep the order given here.
    std::function<void(bool, bool, std::string)> doneCallback;  // applied, expired, code

    // closeCallback may be left out and is then empty. Calling an empty std::function throws, so
    // it has to be tested first.
    void Initialize(std::function<void(bool, bool, std::string)> doneCallback,
                    std::function<void()> closeCallback = {});
    void Close() override;
};
class UIWindowLoginRewards : public UIWindow {};
class UIWindowGamelinkDeal : public UIWindow {};
class UIWindowSuperBingo : public UIWindow {};
