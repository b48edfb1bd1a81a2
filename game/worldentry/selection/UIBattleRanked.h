#pragma once
#include "game/Game.h"

// Searches for another player's base.
class UIBattleRanked : public Component {
public:
    Ref<UIRect> infoAttackCostIcon;
    Ref<Label> attackCost;
    Ref<SceneObject> findButton, cancelButton;
    Ref<Label> shieldCost;
    Ref<Label> trophies;
    Ref<SceneObject> locked;  // instead of the button, while the headquarters are too small
    Ref<Label> lockedInfo;
    Ref<SceneObject> leagueNotice;  // until the player has read about the top leagues

    void FindMatch();
    void RequestMatchmaking();
    void CancelMatchmaking();
    void ShowHolderAttackCost();
    void ShowLeagueInfo();
    void OnMatchmakingLoopStarted();
    void OnBackHome();
    bool ArmyBaseStateGood();

    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDisabled() override;

private:
    void ShowWhetherOpen();
};
