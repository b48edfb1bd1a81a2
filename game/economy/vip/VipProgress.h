#pragma once
#include "game/Game.h"

class UIGameButton;
class UIProgress;
enum class VipPerkEnum;

struct ProgressInfoData;

// The row of one VIP level.
class ProgressBarVip : public Component {
public:
    using ProgressInfoData = ::ProgressInfoData;

    Ref<Label> textLevel;
    Ref<UIProgress> progressBar;
    Ref<SceneObject> iconValue, holderGlow, levelItemHolder;
    Ref<Image> levelIcon;
    Ref<SceneObject> holderPerksNew;
    Ref<Label> textPerksNew;
    Ref<SceneObject> holderFree, holderPremium, forcedHackBuilder;
    Ref<Image> colorProgressBar_A;
    Color colorProgressBar_A_Premium, colorProgressBar_A_Free;
    Ref<Image> colorProgressBar_B;
    Color colorProgressBar_B_Premium, colorProgressBar_B_Free;
    Ref<Image> colorProgressBar_C;
    Color colorProgressBar_C_Premium, colorProgressBar_C_Free;
    Ref<Image> colorProgressBar_D;
    Color colorProgressBar_D_Premium, colorProgressBar_D_Free;
    Ref<Image> colorProgressBar_E;
    Color colorProgressBar_E_Premium, colorProgressBar_E_Free;
    Ref<Image> colorProgressBar2_A;
    Color colorProgressBar2_A_Premium, colorProgressBar2_A_Free;
    Ref<Image> colorProgressBar2_B;
    Color colorProgressBar2_B_Premium, colorProgressBar2_B_Free;
    Ref<Image> colorProgressBar2_C;
    Color colorProgressBar2_C_Premium, colorProgressBar2_C_Free;
    Ref<Image> colorProgressBar2_D;
    Color colorProgressBar2_D_Premium, colorProgressBar2_D_Free;
    Ref<Label> textInfo, plus;
    Color colorTextInfo_Premium, colorTextInfo_Free;
    List<Shared<::ProgressInfoData>> listOfPreksToShow;
    bool showOnlyCurrent = false;
    int showLevel = 0, currentLevel = 0;
    int currentPoints = 0, offsetPoints = 0;  // where the next level and this one start

    void OnInit(int level);
    void OnRefresh();
    void OnInitShowOnly();
    void OnShowHint();
    static float ModifyValue(float value, VipPerkEnum perkType);
};

// All VIP levels side by side, and the offer of premium.
class VIP_ProgressBar : public Component {
public:
    bool progressBarInit = false;
    List<Ref<ProgressBarVip>> listOfProgressBars;
    Ref<SceneObject> prefabProgressBar, transformProgressBar;
    Ref<UIRect> focusRectTransform;
    Ref<SceneObject> holderPremiumPurchase;
    Ref<UIRect> rectOfProgressBarHolder;
    Ref<Label> textUserVipLevel;
    Ref<SceneObject> holderLevelPremium, holderLevelHobo;
    Ref<Label> textPremiumPrice, textButtonSubscribe;
    Ref<UIGameButton> premiumBtn;
    int currentLevel = -1, currentPoints = -1;
    bool recheckValues = false;
    float timeElapsed = 0;

    void OnRefresh();
    void OnPurchasePremium();
    void OnPurchasedPremium();

    void OnEnabled() override;
    void OnFrame() override { timeElapsed += Time::Delta(); }
};
