#pragma once
#include "game/data/records/BattleLogData.h"
#include "game/ui/windows/UIWindow.h"

class UIBattleLogResource;
class UIBattleLogUnit;

// A battle that somebody shared by its id.
struct BattleReplayInfo : BattleLogData {
    Shared<BattleLogData_UserData> attacker, defender;
};

class UIBattleReplayInfoResult : public Component {
public:
    Color colorLost, colorWin;
    Ref<Label> info, percentText, resultText;
    Ref<Image> shadow;
    List<Ref<SceneObject>> stars;
    Shared<BattleReplayInfo> data;

    void Refresh();
};

class UIWindowBattleReplayInfo : public UIWindow {
public:
    UIWindowBattleReplayInfo() { viewAssetPath = "ui/social/UIBattleReplayInfoView"; }
};
class UIBattleReplayInfoView : public UIView {
public:
    Ref<Image> avatar;
    std::string id;  // of who shared it
    Shared<BattleReplayInfo> info;
    Ref<SceneObject> cardLayout;
    Ref<Label> inviteText;
    Ref<UIBattleLogResource> resource;
    Ref<UIBattleReplayInfoResult> result;
    Ref<UIBattleLogUnit> unitTemplate;

    void Refresh();
    void OnWatch();
};
