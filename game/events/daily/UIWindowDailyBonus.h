#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameBase;
struct HandledNetworkResponse;

struct DailyBonusItemData {};
struct DailyBonusData {
    List<Shared<DailyBonusItemData>> data;
};

class UIWindowDailyBonus : public UIWindow {
public:
    std::function<void()> request;  // asks for the bonuses; the answer goes to the view

    UIWindowDailyBonus() { viewAssetPath = "ui/events/UIDailyBonusView"; }
};

// Fades in, waits for the bonuses, and shows them.
class UIDailyBonusView : public UIView {
public:
    List<Ref<UIGameBase>> animatedUI;
    Ref<SceneObject> content;
    DailyBonusData dailyBonusData;

    void OnDailyBonusRecieved(const HandledNetworkResponse& response);

    void OnCreated() override;
    void OnOpen() override;
    void OnClose() override;

private:
    void RequestData();
    void Wait(bool on);
    bool isWaiting = false, isLeaving = false;
};
