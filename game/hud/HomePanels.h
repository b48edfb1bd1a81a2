/*
 * Declares the parts of the home display as component types, most of them with an empty body
 * because the type itself is what a lookup goes by. UIGamePlayer holds nearly all of the state and
 * gathers the setters for name, rank, trophies and VIP level. A caller gets hold of a panel
 * through HomeUI::GetElement and then calls its refresh functions.
 */
#pragma once
#include "game/ui/hud/UIGameBase.h"

class IntTextValue;
class UIGameButton;
class UILeagueBadge;
class UIProgress;
class UIWorker;

// The panels of the home screen. Each kind is a type, so that it can be found by it.

// Who the player is: name, power, rank, VIP.
class UIGamePlayer : public UIGameBase {
public:
    Ref<Label> _username;
    Ref<IntTextValue> reputation;
    List<Ref<Image>> listOfVipImages;
    Ref<UIGameButton> buttonForVip;
    Ref<SceneObject> vipNotificationHolder, holderVipCurrentTasks, holderVipWaitNextTasks;
    Ref<Label> _vipLevel;
    List<Ref<SceneObject>> listOfVIP_Hobo, listOfVIP_Rich;
    Ref<SceneObject> _lockedIcon;
    Ref<Label> _lockedInfo;
    Ref<SceneObject> _notifHolder, _DisableHeroObj, _EnableHeroObj;
    Ref<Label> _rank;
    Ref<UIProgress> rankProgress;
    Ref<UILeagueBadge> _leagueBadge;
    Ref<Label> battleButtonRank;
    Ref<SceneObject> _allianceButton;
    // They start at -1 rather than 0, so that even an amount of zero differs from the initial
    // value.
    int64_t lastAmount = -1, lastNonInstantAmount = -1;
    bool IsHero = false;

    void RefreshRank();
    void RankUpdate(const std::string& id);
    void OnRefreshVipBar();
    // This name, Refresh and OnRefreshVIP all run OnRefreshVipBar, so a change to that one
    // function reaches the callers of all four names.
    void OnRefreshVipBackground() { OnRefreshVipBar(); }
    void Refresh() { OnRefreshVipBar(); }
    void OnRefreshVIP() { OnRefreshVipBar(); }
    void SetVipLevel(int level);
    void RefreshLocalizedStrings();
    void OnManageVipAvilibilty(bool value);
    static void RefreshVipAvailability();  // on the home screen, once it is there
    void OnRefreshButtons(bool familyHideoutFixed);
    void SetTrophies(int64_t number, bool instant);
    void AddPowerUI();
    void AddPower() {}
    void SetUsername(const std::string& name);
    void SetFamilyName(const std::string& name) {}
    void SetHeroShow(bool isShow);
    void OnVIPClickedFromUI();
    void OnClickNews();
    void OnFirstFrame() override;
    void OnFrame() override;
};

// Shows the player's power on the label beside it.
class UIPowerCounter : public Component {
public:
    void Refresh();
    void OnEnabled() override;
};

class UIGameBuilders : public UIGameBase {
public:
    Ref<UIWorker> workerBar;
};
class UIGameMoney : public UIGameBase {
public:
    Ref<UIRect> _ProgressBarImage;

    // Takes a float, so a share of the full bar needn't be a whole number.
    void SetMoneyPercentage(float current);
};
class UIGameShield : public UIGameBase {};
class UIGameAttack : public UIGameBase {};
class UIGameChat : public UIGameBase {};
class UIGameChest : public UIGameBase {};
class UIGameGems : public UIGameBase {};
class UIGameInventory : public UIGameBase {};
class UIGameMissionCompleted : public UIGameBase {};
class UIGameShop : public UIGameBase {};
