#pragma once
#include "game/ui/windows/UIWindow.h"

class UIBuildingRender;
class UIButton;
class UIGameButton;
class UIGearBonus;
class UIReadyUnitsList;
class UIRecruitBatchList;
class UITabs;
class UIUnit;
class UIUnitSlot;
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
    Color boostColorFade = Color::White, normalColorFade = Color::White;
    List<Ref<SceneObject>> iconBoost;
    List<Ref<Image>> imgFade;
    List<Ref<UIGameButton>> listBtnBoost;
    List<Ref<SceneObject>> totalBoostTimeLeft;
    Ref<UITabs> holderTabs;  // 0: army, 1: training
    Ref<SceneObject> holderArmy_Train, holderArmy_Ready;
    Ref<ScrollView> RecruitmentListScrollRect;
    Ref<Label> TotalHousingText;
    List<Ref<SceneObject>> TotalRecruitTimeLefts;
    Ref<UIGameButton> backBtn, finishNowBtn;
    Ref<Label> finishNowText, textRecoverAll;
    Ref<SceneObject> holderHintWhileNoBoost, _boostBadge;
    Ref<SceneObject> noticeUnitsReady;
    Ref<Label> textUnitsReady;
    Ref<SceneObject> noticeAirsReady;
    Ref<UIUnitSlot> allianceUnitTemplate;
    Ref<SceneObject> parrentAllianceUnits;
    Ref<SceneObject> holderFamily, holderNoFamily, holderFamilyJoin;
    Ref<UIGameButton> buttonFamilyJoin;
    Ref<UIButton> eraseAllButton, editButton;
    Ref<SceneObject> gridDeleteMyUnitButton, gridDeleteTrainUnitButton;
    Ref<SceneObject> holderFamilyJoin_Extra;
    Ref<UIGameButton> buttonFamilyJoin_Extra;
    Ref<UIReadyUnitsList> readyUnitsList;
    Ref<SceneObject> _bonusDamage, _bonusHitpoints;
    Ref<UIBuildingRender> _buildingRender;
    Ref<UIGearBonus> _gearBonus;
    Ref<SceneObject> removeAllButton;
    Ref<UIRecruitBatchList> trainees;
    List<Ref<UIUnit>> listOfHeroSlots;
    Ref<SceneObject> eraseHeroesReady, noticeHeroesReady;
    Ref<Label> readyHeroes;
    List<Ref<UIUnitSlot>> listOfAllianceUnits;
    List<Shared<MarketPlaceItemData>> listConsumable;

    void Refresh() { RefreshHousing(); }
    void RefreshHousing();
    void OnRefreshRecruit();
    void RefreshBoost();
    void OnShowArmy_Ready();
    void OnShowArmy_Training();
    void OnJoinFamily();
    void OnRecoverAllRecruitmentItems();
    void StopRecruiting();
    void OnClickBtnUseBoost(Ptr<UIGameButton> button);
    void OnInitHoes();
    void OnInitFamily();
    Routine InitHeroes();
    Routine InitAllianceUnits();

    void OnOpen() override;
    void OnClose() override;
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};
