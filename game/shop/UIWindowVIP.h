#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIGameButton;
class UIProgress;
class UIWheel;
class VipPerkListItem;
struct HandledNetworkResponse;

struct VipResponseClaimFree {
    int64_t nextCheckIn = 0;
};

class UIVipLevelView : public UIView {
public:
    Ref<Label> textLevel, textStreak, textFreeAmount, textBonuses;
    Ref<UIProgress> progressBar;
    Ref<UIGameButton> buttonFreePoints, buttonSpin, buttonPaidSpin, buttonOpenPrize;
    Ref<SceneObject> holderFreeTimer, holderSpinTime;
    Ref<SimpleUITimer> freeTimer, spinTimer;
    Ref<VipPerkListItem> perkTemplate;
    Ref<UIWheel> wheel;
    Ref<CanvasGroup> bottomAlpha;  // what the shown level gives

    int SelectedVIPLevel = 1, ownLevel = -1;
    List<Ref<VipPerkListItem>> perks;
    std::string wonChest;  // that the wheel gave last, until it is opened

    void OnOpen() override;
    void OnClose() override;
    void Refresh();
    void OnFreePointsClickUI();
    void OnWheelClickUI();
    void OnPaidWheelClickUI();
    void OnAddPointsClickUI();
    void OnSwitchLeftSideUI() { Page(-1); }
    void OnSwitchRightSideUI() { Page(1); }
    void OnFreeBriefcaseInfo();  // the chances of the wheel that can be turned now
    void OnSpecialBriefcaseInfo();
    void OpenPrize();

private:
    void Page(int by);
    void ShowLevel();
    void Turn(const std::string& chestId);
};

// The VIP level, its free points and its wheel.
class UIWindowVIP : public UIWindow {
public:
    UIWindowVIP() { viewAssetPath = "ui/shop/UIVipLevelView"; }
    void Initialize() { Open(); }
    void LevelUpFinished();
    static void TellNewGifts();  // each day has free points and a free turn of the wheel
    void RefreshOnBack() override { LevelUpFinished(); }
};
