#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameBase;
struct HandledNetworkResponse;

struct DailyBonusItemData {};
struct DailyBonusData {
    List<Shared<DailyBonusItemData>> data;
};

class UIWindowDailyBonus : public UIWindow {
public:
    UIWindowDailyBonus() { viewAssetPath = "ui/events/UIDailyBonusView"; }
    void Open() override;
};

class UIDailyBonusView : public UIView {
public:
    List<Ref<UIGameBase>> animatedUI;
    Ref<SceneObject> content;
    Shared<DailyBonusData> dailyBonusData;

    void Open();
    void DoShow();
    void DoHide();
    void RequestData();
    void OnDailyBonusRecieved(const HandledNetworkResponse& response);

    void OnCreated() override;
    void OnClose() override;
};
