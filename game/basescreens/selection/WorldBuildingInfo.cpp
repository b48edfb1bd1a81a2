#include "game/basescreens/selection/WorldBuildingInfo.h"

#include "engine/physics/Collider.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/hud/OwnPictures.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Obstacle.h"

ENUM(WorldBuildingInfo_ProgressType, Craft, Upgrade, Recruit, Research, Heal, Remove, None)
FIELDS(BallonStatusWordBuildingInfor, textTimer, progressbar, imageLoader, imgIconBg, imgIconAnim, objContent,
       sprDisable, sprEnable, strTypeImgLoader)
FIELDS(WorldBuildingInfo, BASE(BaseBehaviour), AlphaFader, askHelpTarget, tutorialTarget, ScalePoint,
       BuildingCompleteHolder, CraftingCollectHolder, HelpRequestHolder, SendHelpHolder, FlagHolder, FlagVisual,
       SinlgeTextPointDownHolder, SinlgeTextPointDownText, SinlgeTextPointDownWithImageHolder,
       SinlgeTextPointDownWithImageText, ProgressBarHolder, progressBarTitle, buildingIconParent, craftingIconParent,
       craftingIconResource, craftingIconResourceReward, levelParent, levelText, _hpProgressBarHolder,
       _hpProgressBarImageFill, _hpProgressBarSlider, _hpProgressBarLevelText, ballonStatus, predefinedOffset)
OPERATIONS(WorldBuildingInfo, OnZoomChange, OnInteractButton, OnInteractButtonHelpRequest)

using GroupKind = CharacterGroup;

template <class Part>
static void SafeActive(const Part& part, bool on) {
    GameUtility::SafeActive(part, on);
}

// ---- The widget in it

void BallonStatusWordBuildingInfor::SetIcon(Ptr<CharacterData> data) {
    if (!imageLoader || strTypeImgLoader.Empty()) return;
    imageLoader->SetType(strTypeImgLoader[0]);
    imageLoader->Load(Format("{0}-avatar", data->id()));
}
void BallonStatusWordBuildingInfor::SetIcon(Ptr<Velmo::Environment> environment) {
    auto building = environment->GetBuilding();
    if (!imageLoader || strTypeImgLoader.Count() < 2 || !building) return;
    imageLoader->SetType(strTypeImgLoader[1]);
    imageLoader->Load(OwnPictures::NameOf(building));
}
void BallonStatusWordBuildingInfor::SetStatusIcon(int type) {
    if (type < sprDisable.Count()) GameUtility::SafeSprite(imgIconBg, sprDisable[type]);
    if (type < sprEnable.Count()) GameUtility::SafeSprite(imgIconAnim, sprEnable[type]);
}
void BallonStatusWordBuildingInfor::SetAmount(float value) {
    if (progressbar) progressbar->SetValue(value);
}

// ---- What a building has to tell

struct Display {
    bool isShown = false, isProgress = false, isResearch = false;
    float totalTime = 0;  // seconds of training or recovery
    int used = 0, total = 0;
};

static void ShowFactory(WorldBuildingInfo& bubble, Velmo::Building& factory, Display& display) {
    auto army = Managers::Recruitment();
    display.totalTime = army->GetTrainingTotalSecondsLeft_ForBoost();
    display.used = army->CurrentHousing();
    display.total = army->TotalHousing();
    if (factory.builderProcessActive()) return;
    bubble.group = factory.isInfantryFactory() ? GroupKind::Infantry : GroupKind::AircraftAndVehicles;
    display.isShown = display.totalTime >= 2 || display.used < display.total;
    // Training shows where the first unit is made.
    auto unit = army->CurrentTrainingUnit();
    if (!unit) return;
    bool isMadeHere = unit->GroupType() == bubble.group &&
                      (factory.isInfantryFactory() || unit->IsAirUnit() == factory.isAircraftFactory());
    display.isShown &= isMadeHere;
}
static void ShowAltar(WorldBuildingInfo& bubble, Velmo::Building& altar, Display& display) {
    bubble.group = GroupKind::Hero;
    display.total = 1;
    display.totalTime = -1;
    bubble.cInstance = Managers::Heroes()->HeroOn(altar.hashId());
    bubble.characterId = bubble.cInstance ? bubble.cInstance->id : -1;
    if (!bubble.cInstance) return;
    std::string level = ToText(bubble.cInstance->Level);
    GameUtility::SafeText(bubble.levelText, level);
    GameUtility::SafeText(bubble._hpProgressBarLevelText, level);
    display.used = 1;
    display.totalTime = float(bubble.cInstance->TimeTillRecover());
}
static void ShowLaboratory(WorldBuildingInfo& bubble, Velmo::Building& laboratory, Display& display) {
    InventoryInfo::InventoryUpdateEvent.AddOnce(&bubble, &WorldBuildingInfo::OnItemChanged);
    bubble.tempUpgradeData = laboratory.GetUnitUpgradeData();
    if (bubble.tempUpgradeData && bubble.tempUpgradeData->IsUpgradeActive()) {
        bubble.SetupUnitUpgrade();
        display.isResearch = display.isProgress = true;
    } else if (!bubble.tempUpgradeData && !CharacterManager::AnyUpgradeActive() &&
               Database::Characters()->GetAllCharacterDatas().Any(
                   [](auto& unit) { return UnitResearch::IsPossible(*unit); })) {
        bubble.SetupSomeText("research");
        display.isShown = true;
    }
}
static void ShowBuilders(WorldBuildingInfo& bubble, Display& display) {
    auto player = Player::Current();
    bubble.SetupSomeText("");
    SafeActive(bubble.SinlgeTextPointDownHolder, false);
    SafeActive(bubble.SinlgeTextPointDownWithImageHolder, true);
    GameUtility::SafeText(bubble.SinlgeTextPointDownWithImageText,
                          Format("{0}/{1}", player->WorkersAvailable(), player->TotalWorkers()));
    display.isShown = true;
}
static void ShowHideout(WorldBuildingInfo& bubble, FamilyHideout& hideout, Display& display) {
    auto family = Player::Family();
    bool canHelp = family && family->helpRequests.Any([](auto& request) { return request->UserCanHelp(); });
    canHelp ? bubble.SetupSendHelp() : bubble.SetupFamilyFlag();
    display.isShown = canHelp || Player::hasFamily();
    hideout.OnManageLight(false);
}
static void ShowCamp(WorldBuildingInfo& bubble, Display& display) {
    auto army = Managers::Recruitment();
    display.used = army->CurrentArmySize();  // who trains or waits isn't there yet
    display.total = army->TotalHousing();
    bool isBusy = bubble.ProgressBarHolder && bubble.ProgressBarHolder->IsActive();
    if (display.used != display.total || isBusy) return;
    bubble.SetupFullCapacity();
    display.isShown = true;
}
static Display ShowKind(WorldBuildingInfo& bubble, Velmo::Building& building) {
    Display display;
    auto kind = building.buildingData->buildingType;
    if (building.isInfantryFactory() || building.isAircraftFactory() || building.isVehicleFactory()) {
        ShowFactory(bubble, building, display);
    } else if (building.isHeroAltar()) {
        ShowAltar(bubble, building, display);
    } else if (building.isStorage()) {
        display.isShown = building.GetResourceBuilding()->isFull();
        if (display.isShown) bubble.SetupFullCapacity();
    } else if (building.isLaboratory()) {
        ShowLaboratory(bubble, building, display);
    } else if (kind == BuildingType::VelmoEngineerHut) {
        ShowBuilders(bubble, display);
    } else if (auto hideout = As<FamilyHideout>(&building)) {
        ShowHideout(bubble, *hideout, display);
    } else if (kind == BuildingType::VelmoRallyPoint) {
        ShowCamp(bubble, display);
    } else if (building.IsObstacle()) {
        display.isShown = display.isProgress = true;
    }
    return display;
}
static void ShowTraining(WorldBuildingInfo& bubble, Display& display) {
    auto unit = Managers::Recruitment()->CurrentTrainingUnit();
    if (display.totalTime > 0.1f && unit) {
        if (!display.isShown) return;
        bubble.ballonStatus->SetIcon(unit);
        bubble.SetupUnitHealing(display.totalTime, "recruiting");
        bubble.ballonStatus->SetStatusIcon(int(WorldBuildingInfo::ProgressType::Recruit));
        display.isProgress = true;
    } else if (display.isShown && display.used != display.total) {
        bubble.SetupShouldBeRecruited();
    }
}
static void ShowHero(WorldBuildingInfo& bubble, Display& display) {
    auto hero = Database::Characters()->GetCharacterData(bubble.characterId);
    if (!hero) return;
    bubble.ballonStatus->SetIcon(hero);
    display.isShown = true;
    if (display.totalTime <= 0.1f) return bubble.SetupCapoHealth();
    bubble.SetupUnitHealing(display.totalTime, "healing");
    bubble.ballonStatus->SetStatusIcon(int(WorldBuildingInfo::ProgressType::Heal));
    SafeActive(bubble.levelParent, true);
    display.isProgress = true;
}
static void ShowProcess(WorldBuildingInfo& bubble, Velmo::Building& building, const Display& display) {
    if (auto obstacle = As<Obstacle>(&building)) {
        bubble.foundObstacleRemove = obstacle->removeProcessActive();
        return bubble.foundObstacleRemove ? bubble.SetupRemoveObstacle() : bubble.SetupEmpty();
    }
    if (display.isProgress && !display.isResearch && !building.builderProcessActive()) return;
    bubble.foundBuildingUpgrade = building.ClaimableUpgradePending || building.builderProcessActive();
    if (building.ClaimableUpgradePending)
        bubble.SetupReadyToClaim();
    else if (building.builderProcessActive())
        bubble.SetupBuildingUpgrade(building.builderProcess()->IsUpgrade());
    else if (!display.isResearch && !display.isShown)
        bubble.SetupEmpty();
}
static void RegisterTargets(WorldBuildingInfo& bubble, Velmo::Building& building) {
    if (bubble.askHelpTarget) bubble.askHelpTarget->RegisterWithId("Environment/AskHelp/" + building.hashId());
    if (bubble.tutorialTarget)
        bubble.tutorialTarget->RegisterWithId("Environment/Target/" + ToText(building.data()->id()));
}

void WorldBuildingInfo::Initialize(Ptr<Velmo::Environment> env) {
    _environment = env;
    Object()->SetActive(true);
    auto building = env ? env->GetBuilding() : nullptr;
    if (!building || !building->buildingData) return SetupEmpty();
    ShouldRefreshTimers = foundBuildingUpgrade = foundObstacleRemove = false;
    lastVisibleTime = -1;
    group = GroupKind::None;
    cInstance = nullptr;
    RegisterTargets(*this, *building);
    SafeActive(BuildingCompleteHolder, false);
    SafeActive(CraftingCollectHolder, false);

    Display display = ShowKind(*this, *building);
    if (group == GroupKind::Hero)
        ShowHero(*this, display);
    else if (group != GroupKind::None)
        ShowTraining(*this, display);
    ShowProcess(*this, *building, display);
    if (auto home = GameUI::Home(); home && building->isHeroAltar() && cInstance)
        if (auto player = home->GetElement<UIGamePlayer>()) player->SetHeroShow(true);
    if (SimpleCamera::Instance) OnZoomChange(SimpleCamera::Instance->GetZoomPercentage());
    if (env->world()) SetShouldBeVisibleState(env->world()->settings().isHomeWorld && !env->isSelected());
}
void WorldBuildingInfo::OnRefesh() {
    if (_environment && !BuilderManager::IsWorldEditActive()) Initialize(_environment);  // the editor shows none
}
// Research is paid with tags, which come at any time.
void WorldBuildingInfo::OnItemChanged(const Shared<PlayerInventoryItem>& item) {
    if (item->itemType == CollectionItemType::keys) OnRefesh();
}

// ---- The displays

// Everything off but that one; the timers too.
static void ShowOnly(WorldBuildingInfo& bubble, const Ref<SceneObject>& shown) {
    bubble.ShouldRefreshTimers = false;
    for (auto& holder : {bubble.ProgressBarHolder, bubble._hpProgressBarHolder, bubble.SinlgeTextPointDownHolder,
                         bubble.SinlgeTextPointDownWithImageHolder, bubble.HelpRequestHolder, bubble.SendHelpHolder,
                         bubble.BuildingCompleteHolder, bubble.FlagHolder})
        SafeActive(holder, holder == shown);
    if (bubble.ballonStatus) bubble.ballonStatus->SetContent(shown == bubble.ProgressBarHolder);
    // What is written is lower than the other signs, and what stands behind it wants its taps too.
    auto touch = bubble.AlphaFader ? bubble.AlphaFader->Object()->Get<engine::BoxCollider>() : nullptr;
    if (!touch) return;
    bool isHeart = shown == bubble._hpProgressBarHolder;
    bool isWritten =
        isHeart || shown == bubble.SinlgeTextPointDownHolder || shown == bubble.SinlgeTextPointDownWithImageHolder;
    touch->size = {isHeart ? 120.f : 150.f, isWritten ? 62.f : 104.f, 1};
    touch->center.y = touch->size.y / 2;
}
static void ShowProgress(WorldBuildingInfo& bubble, const std::string& title, WorldBuildingInfo::ProgressType icon) {
    ShowOnly(bubble, bubble.ProgressBarHolder);
    if (bubble.progressBarTitle) bubble.progressBarTitle->SetKey(title);
    SafeActive(bubble.levelParent, false);
    SafeActive(bubble.craftingIconParent, false);
    bubble.ballonStatus->SetStatusIcon(int(icon));
    bubble.ShouldRefreshTimers = true;
}
// It waves on over the progress of the hideout's upgrade.
static void ShowFlag(WorldBuildingInfo& bubble, float height) {
    SafeActive(bubble.FlagHolder, true);
    if (bubble.FlagHolder) bubble.FlagHolder->Rect()->SetAnchoredY(height);
    bubble.OnRefreshFamilyFlag();
}
void WorldBuildingInfo::SetupEmpty() {
    ShowOnly(*this, nullptr);
    Object()->SetActive(false);  // most buildings have nothing to tell, and cost nothing
}
void WorldBuildingInfo::SetupSomeText(const std::string& text) {
    ShowOnly(*this, SinlgeTextPointDownHolder);
    if (SinlgeTextPointDownText && !text.empty()) SinlgeTextPointDownText->SetKey(text);
}
void WorldBuildingInfo::SetupUnitUpgrade() {
    ShowProgress(*this, "researching", ProgressType::Research);
    if (auto unit = Database::Characters()->GetCharacterData(tempUpgradeData->unitID)) ballonStatus->SetIcon(unit);
}
void WorldBuildingInfo::SetupUnitHealing(float totalTime, const std::string& title) {
    ShowProgress(*this, title, ProgressType::Heal);
    SetTimerText(totalTime);
}
void WorldBuildingInfo::SetupCapoHealth() {
    ShowOnly(*this, _hpProgressBarHolder);
    SetFillPercentage(1);
}
void WorldBuildingInfo::SetupRemoveObstacle() {
    ShowProgress(*this, "removing", ProgressType::Remove);
    ballonStatus->SetIcon(_environment);
}
void WorldBuildingInfo::SetupBuildingUpgrade(bool isUpgrade) {
    ShowProgress(*this, isUpgrade ? "upgrading" : "building", isUpgrade ? ProgressType::Upgrade : ProgressType::Craft);
    ballonStatus->SetIcon(_environment);
    if (As<FamilyHideout>(_environment) && Player::hasFamily()) ShowFlag(*this, 120);
}
void WorldBuildingInfo::SetupReadyToClaim() { ShowOnly(*this, BuildingCompleteHolder); }
void WorldBuildingInfo::SetupRequestHelp() { ShowOnly(*this, HelpRequestHolder); }
void WorldBuildingInfo::SetupSendHelp() { ShowOnly(*this, SendHelpHolder); }
void WorldBuildingInfo::SetupFamilyFlag() {
    ShowOnly(*this, nullptr);
    if (Player::hasFamily()) ShowFlag(*this, 0);
}
void WorldBuildingInfo::OnRefreshFamilyFlag() {
    auto family = Player::Family();
    if (FlagVisual && family && !family->flag.empty()) FlagVisual->Show(family->flag);
}
void WorldBuildingInfo::OnHideRequestHelp() {
    if (!IsHelpRequestVisible()) return;
    SafeActive(HelpRequestHolder, false);
    OnRefesh();
}
void WorldBuildingInfo::HideSendHelp() { OnRefesh(); }
bool WorldBuildingInfo::IsHelpRequestVisible() const { return HelpRequestHolder && HelpRequestHolder->IsSelfActive(); }
bool WorldBuildingInfo::canUpgradeAnyUnit(Ptr<Velmo::Building> targetBuilding) {
    return !targetBuilding->GetUnitUpgradeData();
}
Ptr<Sprite> WorldBuildingInfo::GetProgressSprite(ProgressType type) {
    bool isKnown = int(type) <= int(ProgressType::Recruit) && ballonStatus;
    return isKnown && int(type) < ballonStatus->sprEnable.Count() ? ballonStatus->sprEnable[int(type)].Get() : nullptr;
}

// ---- Timers

void WorldBuildingInfo::SetTimerText(double seconds) {
    seconds = std::max(seconds, 0.0);
    std::string text = seconds == 0  ? ""
                       : seconds < 1 ? "0s"
                                     : TimeUtility::SecondsToReadableTime(int64_t(seconds), 2, false, false, true);
    ballonStatus->SetTimer(text);
}
void WorldBuildingInfo::SetFillPercentage(float amount) {
    ballonStatus->SetAmount(amount);
    if (!_environment || !_environment->isHeroAltar()) return;
    if (_hpProgressBarSlider) _hpProgressBarSlider->SetValue(amount);
    auto colors = Database::Colors();
    const Color byFifth[] = {colors->colorLowHP, colors->colorLowAdvanced, colors->colorMedium, colors->colorHighHP,
                             colors->colorFullHP};
    GameUtility::SafeImgColor(_hpProgressBarImageFill, byFifth[Clamp(int(amount * 5 + 0.0001f), 0, 4)]);
}
// Whether the timer runs on; the same for constructions and removals.
static bool ShowTimeLeft(WorldBuildingInfo& bubble, Ptr<ConstructionProcess> process) {
    if (!process || process->secondsLeft() <= 0) {
        bubble.SetFillPercentage(1);
        bubble.SetupEmpty();
        return false;
    }
    bubble.SetTimerText(process->secondsLeft());
    bubble.SetFillPercentage(1 - process->percentage());
    return true;
}
static void OfferHelpRequest(WorldBuildingInfo& bubble) {
    bool isPossible = bubble._environment->GetBuilding()->IsHelpRequestPossible();
    if (isPossible == bubble.IsHelpRequestVisible()) return;
    if (!isPossible) return bubble.OnRefesh();
    bubble.SetupRequestHelp();
    bubble.ShouldRefreshTimers = true;
}
void WorldBuildingInfo::UpdateUpgrade() {
    if (_environment->GetBuilding()->ClaimableUpgradePending) return SetupReadyToClaim();
    if (ShowTimeLeft(*this, _environment->builderProcess())) OfferHelpRequest(*this);
}
void WorldBuildingInfo::UpdateRemove() {
    if (ShowTimeLeft(*this, _environment->removeProcess())) OfferHelpRequest(*this);
}
void WorldBuildingInfo::UpdateResearch() {
    double left = tempUpgradeData ? tempUpgradeData->time : 0;
    if (left <= 0.1 || left == lastValue) {
        ShouldRefreshTimers = false;
        SetFillPercentage(1);
        lastValue = -1;
        return OnRefesh();
    }
    lastValue = left;
    SetTimerText(left);
    SetFillPercentage(float(1 - left / tempUpgradeData->lastMaximum));
    OfferHelpRequest(*this);
}
static void UpdateHealing(WorldBuildingInfo& bubble) {
    auto& hero = bubble.cInstance;
    if (!hero) return;
    if (hero->time_till_recover <= 0) {
        bubble.SetupCapoHealth();
        bubble._environment->onEvent.FireEvent("HERO_HEALED", New<DataObject>());
        return;
    }
    if (std::exchange(bubble.lastVisibleTime, hero->TimeTillRecover()) == hero->TimeTillRecover()) return;
    bubble.SetTimerText(hero->TimeTillRecover());
    bubble.SetFillPercentage(hero->RecoveryProgress());
}
void WorldBuildingInfo::UpdateRecruit() {
    if (group == GroupKind::Hero) return UpdateHealing(*this);
    auto army = Managers::Recruitment();
    int left = ToInt(std::ceil(army->TrainingSecondsLeft()));
    if (left < 1) {
        lastUnitId = -1;
        SetFillPercentage(1);
        return SetupEmpty();
    }
    if (std::exchange(lastVisibleTime, left) == left) return;
    auto unit = army->CurrentTrainingUnit();
    if (unit && std::exchange(lastUnitId, unit->id()) != unit->id()) ballonStatus->SetIcon(unit);
    SetTimerText(left);
    SetFillPercentage(army->CurrentArmyTrainingPercent());
}
void WorldBuildingInfo::SetupCrafting(const Shared<EnvironmentProcessJson>& process) {
    _currentProcess = process;
    ShowProgress(*this, "category_crafting", ProgressType::Craft);
    SafeActive(craftingIconParent, true);
    UpdateCrafting();
}
void WorldBuildingInfo::UpdateCrafting() {
    if (!_currentProcess) return;
    double left = TimeUtility::PreciseSecondsUntil(_currentProcess->endDate);
    SetTimerText(left);
    SetFillPercentage(left > 0 ? float(1 - left / _currentProcess->totalTime) : 1);
    if (left > 0) return;
    ShowOnly(*this, nullptr);
    SafeActive(CraftingCollectHolder, true);
}
void WorldBuildingInfo::OnFrame() {
    BaseBehaviour::OnFrame();
    if (ShouldRefreshTimers && _environment) {
        if (foundBuildingUpgrade)
            UpdateUpgrade();
        else if (foundObstacleRemove)
            UpdateRemove();
        else
            group != GroupKind::None ? UpdateRecruit() : UpdateResearch();
    }
    // What the shop sold isn't put down behind a label.
    bool visible = shouldBeVisibleState && !WorldMoveHolder::IsBuilding();
    shouldRefresh |= visible != std::exchange(wasVisible, visible);
    if (!std::exchange(shouldRefresh, false) || !AlphaFader) return;
    Tweens::CancelTarget(AlphaFader);
    Tweens::Alpha(AlphaFader, visible, visible ? 0.5f : 0.33f);
}

// ---- Its place and touches

void WorldBuildingInfo::SetShouldBeVisibleState(bool visible) {
    shouldBeVisibleState = visible;
    shouldRefresh = true;
    // Not the interface takes its taps: the camera follows a finger that begins on it.
    for (auto* collider : Object()->GetAllBelow<engine::Collider>(true)) collider->SetEnabled(visible);
}
void WorldBuildingInfo::OnZoomChange(float value) {
    bool isSmall = _environment && _environment->isHeroAltar() && cInstance && cInstance->HasRecovered() &&
                   _environment->builderProcessActive();
    float part = isSmall ? 0.75f : 1;
    if (ScalePoint) ScalePoint->SetLocalScale(part * Lerp(minScale, maxScale, Clamp01(value)));
}
void WorldBuildingInfo::OnInteractButton() {
    if (_environment && !WorldMoveHolder::IsBuilding()) _environment->Select(true);
}
void WorldBuildingInfo::OnInteractButtonHelpRequest() { OnInteractButton(); }
