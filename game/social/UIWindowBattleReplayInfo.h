/*
 * Holds the record of a shared battle with both of its players, and the window and view that
 * present it.
 */
#pragma once
#include "game/data/records/BattleLogData.h"
#include "game/ui/windows/UIWindow.h"

class UIBattleLogResource;
class UIBattleLogUnit;

// A battle that somebody shared by its id.
struct BattleReplayInfo : BattleLogData {
    // The view reads both without a null check, so the server's answer has to carry both.
    Shared<BattleLogData_UserData> attacker, defender;
};

class UIBattleReplayInfoResult : public Component {
public:
    Color colorLost = Color::White, colorWin = Color::White;
    Ref<Label> percentText, resultText;
    Ref<Image> shadow;
    List<Ref<SceneObject>> stars;

    void Show(const BattleReplayInfo& info);
};

class UIWindowBattleReplayInfo : public UIWindow {
public:
    UIWindowBattleReplayInfo() {
        viewAssetPath = "ui/social/UIBattleReplayInfoView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};
class UIBattleReplayInfoView : public UIView {
public:
    Ref<Image> avatar;
    // Set by Show and null before it; OnWatch needs it.
    Shared<BattleReplayInfo> info;
    Ref<SceneObject> cardLayout;
    Ref<Label> inviteText;
    Ref<UIBattleLogResource> resource;
    Ref<UIBattleReplayInfoResult> result;
    Ref<UIBattleLogUnit> unitTemplate;

    void Show(const std::string& sharer, const Shared<BattleReplayInfo>& battle);
    void OnWatch();
};
