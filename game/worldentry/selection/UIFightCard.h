/*
 * Declares the cards of the fight menu, which share a title, a button and one entry point for
 * refreshing. The derived cards add their own labels and locks and the actions that their buttons
 * start.
 */
#pragma once
#include "game/Game.h"

class SimpleUITimer;
class UIButton;
class UIGameButton;
class UILeagueBadge;

// One way to fight in the fight menu.
class UIFightCard : public Component {
public:
    Ref<Label> _title;
    Ref<UIGameButton> _button;

    // Empty rather than pure, so a card without changing content needs no override, and the
    // selection view can refresh its cards without knowing their kinds.
    virtual void Init() {}
};

class UICampaignCard : public UIFightCard {
public:
    Ref<Label> _starsGained;

    void OpenMissionMap();

    void Init() override;
};

class UIEventCenterCard : public UIFightCard {
public:
    Ref<SceneObject> _locked;
    Ref<Label> _lockedInfo;
    List<Ref<Image>> _grayscaleImages;

    void SetLockedState(bool locked);
    void OpenEventCenter();
    void OpenWars();

    void Init() override;
};

class UIMultiplayerCard : public UIFightCard {
public:
    Ref<Label> _multiplayerCost;
    Ref<Label> _rank;
    Ref<UILeagueBadge> _leagueBadge;
    Ref<SceneObject> _locked;
    Ref<Label> _lockedInfo;
    List<Ref<Image>> _grayscaleImages;
    Ref<SceneObject> _masterLeaguePopupInfoButton, _masterLeagueBadge, _masterLeagueNotif;
    Ref<UIButton> findMatch;
    Ref<SceneObject> ButtonContent1, ButtonContent2;
    Ref<Label> masterLeagueAttacksLeft;
    Ref<SceneObject> MasterLeagueTimer;
    Ref<SimpleUITimer> masterLeagueTimerTimer;

    void SetLockedState(bool locked);
    void SetFightData();
    void StartMultiplayer();
    void OpenLeagueInfo();

    void Init() override;
};
