#pragma once
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIBuildingRender;
class UIGameButton;
class UIGearBonus;
class UIReadyUnitsList;
class UIRecruitBatchList;
class UITabs;
class UIUnit;
struct MarketPlaceItemData;

// The army: training, queue, waiting and ready units, heroes. Everything is read from the army model; who changes it
// from here calls `Refresh`.
class UIWindowTrainUnits : public UIWindow {
public:
    UIWindowTrainUnits() { viewAssetPath = "ui/army/UIUnitRecruitView"; }
    void Refresh();
    void OnUnitsChanged();

    void OnEnabled() override;
    void OnDisabled() override;
};

class UIUnitRecruitView : public UIView {
public:
    Ref<UITabs> holderTabs;  // 0: the ready army, 1: training

    // ---- Training
    Ref<Label> TotalHousingText, TotalRecruitTimeLeft, totalBoostTimeLeft;
    Ref<ScrollView> RecruitmentListScrollRect;
    Ref<UIRecruitBatchList> trainees;
    Ref<UIGameButton> finishNowBtn, removeAllButton, btnBoost;
    Ref<Label> finishNowText;
    Ref<SceneObject> holderHintWhileNoBoost, _boostBadge;
    Ref<SimpleUITimer> boostCooldown;                  // until the next one can be used
    List<Shared<MarketPlaceItemData>> listConsumable;  // what the player has for speeding it up

    // ---- The ready army
    Ref<Label> textUnitsReady, readyHeroes;
    Ref<SceneObject> noticeUnitsReady, noticeAirsReady, noticeHeroesReady;
    Ref<UIReadyUnitsList> readyUnitsList;
    Ref<UIGameButton> eraseAllButton, editButton;
    List<Ref<UIUnit>> listOfHeroSlots;
    Ref<SceneObject> _bonusDamage, _bonusHitpoints;
    Ref<UIGearBonus> _gearBonus;  // a sample
    Ref<UIBuildingRender> _buildingRender;
    Ref<SceneObject> holderFamily, holderNoFamily;
    Ref<UIGameButton> buttonFamilyJoin;

    void Refresh() { RefreshHousing(); }
    void RefreshHousing();
    void OnRefreshRecruit();
    void RefreshBoost();
    void OnShowArmy_Ready();
    void OnShowArmy_Training();
    void OnJoinFamily();
    void OnRecoverAllRecruitmentItems();
    void StopRecruiting();
    void OnClickBtnUseBoost();

    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;

private:
    void FollowCompany();
    void InitHeroes();
    void InitFamily();
    float refreshIn_ = 0;          // seconds
    int64_t boostChangesAt_ = -1;  // Unix milliseconds; 0: nothing runs
    List<int> company_;            // who comes along, as it is shown
};
