/*
 * Runs the battle's HUD: which panels a battle has, what they show while it lasts, and the way
 * home. SetWorldTempalte stores the settings and lays out the panels; after that the simulation's
 * events, hooked up in OnEnabled, drive the texts, stars, hints and wave countdown. The battle's
 * state is read afresh through CurrentCombat, which may be null, so handlers check it. Leaving
 * goes from OnManualReturnHome through AskToLeave and Leave to ReturnHomeNow, whose loading then
 * calls ImmidiateEnd and GoHome. A battle that counts is finished by Leave instead, so that it
 * gets its result.
 */
#include "game/combat/flow/hud/CombatUI.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/combat/flow/CSimulationNetwork.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/deploy/UIAutoDeploy.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/Geometry.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/devtools/Diagnostics.h"
#include "game/devtools/TestingOpts.h"
#include "game/events/tournament/BoardScene.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIFloatingResources.h"
#include "game/hud/UIGameTopBar.h"
#include "game/hud/UIWindowValidate.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/rules/Families.h"
#include "game/social/AvatarManager.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/UIWindowDialogueMsg.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/FillBars.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/grid/ChunkZoning.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIBattleMission.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(CombatUI, BASE(WorldBaseUI), _resourceContainer, _opponentResourceContainer, _opponentContainer, _defeatInfo,
       _defeatRankLoss, _defeatRankWin, _coreContainer, _coreName, _coreFillbar, _txtTutorial, GetOut, timerBase,
       CombatTimeController, dpsMeter, Inventory, Next, OnlineCostNext, WavesSurvived, WavesSurvived2,
       wavesSurvivedAmount, wavesSurvived2Amount, nextWaveParent, allwavesSurvivedParent, textTotalDamage,
       _textTargetName, textFamilyName, enemyAvatar, enemyAvatarFrame, combatRating, notice, winTrophiesImage,
       winTrophies, cashLootText, flowersLootText, sapphireLootText, CombatPointsParent, CombatPointsText,
       DoublePointsParent, doubleGlow, abilityPointGlow)
OPERATIONS(CombatUI, OnManualReturnHome, OnButtonNext, OnButtonHome, EnableDoublePointsIcon, OnTestAbilityFly1,
           OnTestAbilityFly2)
FIELDS(HitPosition, _offset, _radius)

static Ptr<CombatManager> Manager() { return Managers::Combat(); }

// These read and write the running battle itself, so the HUD holds no second copy of the points.
// Without a battle the points are 0, the multiplier counts as single, and setting it does nothing.
Ptr<CombatInstance> CombatUI::CurrentCombat() { return CSimulationWorld::CurrentCombat(); }
int CombatUI::CombatPoints() const { return CurrentCombat() ? CurrentCombat()->CombatPoints() : 0; }
bool CombatUI::HasDoublePoints() const { return CurrentCombat() && CurrentCombat()->PointMultiplier > 1; }
void CombatUI::SetHasDoublePoints(bool value) {
    if (auto battle = CurrentCombat()) battle->PointMultiplier = value ? 2 : 1;
}
bool CombatUI::TimerShouldBeSeen() const { return Tutorial::IsDone(); }

// ---- Which panels a battle has -------------------------------------------------------------------------------------

static Ptr<UIGameBase> PanelOf(Ptr<Component> widget) {
    // Widgets are often labels or bars inside a panel, so the panel is looked up above them. A
    // null widget gives null, which Include and Reveal accept.
    return widget ? widget->Object()->GetAbove<UIGameBase>() : nullptr;
}

static void Include(Ptr<Component> widget, bool included) {
    auto panel = PanelOf(widget);
    if (!panel) return;
    // The flag and the active state are set together. ShowPrize and OnBuildingDestroyed later read
    // the flag to learn whether a panel belongs to this battle.
    panel->IncludeInHomeScreen = included;
    panel->Object()->SetActive(included);
}
static void Reveal(Ptr<Component> widget) {
    Include(widget, true);
    // The panel may have been faded out before, so making it active isn't enough to show it.
    if (auto panel = PanelOf(widget)) panel->FadeIn();
}

void CombatUI::SetWorldTempalte(const WorldSettingsData& settings) {
    _data = settings;
    // Cleared for the new battle, or LeaveEmptyField could lead the player home out of it.
    resultWasSeen = false;
    if (SimpleCamera::Instance) SimpleCamera::Instance->SetAsAudioListenerParent();
    LayOut();
    FadeOutHomeInstant();
    if (settings.IsAttackMission()) TellMission();  // defences have numbers of their own
}

void CombatUI::LayOut() {
    // During the tutorial nearly everything is left out, but the inventory stays, even in a
    // defence. After it, an attack gets loot, inventory and points, while a defence gets the
    // headquarters' bar and the waves.
    const bool isFree = Tutorial::IsDone();
    const bool isScripted = _data.IsSpecialTutorial() || _data.IsDefenseTutorial();
    const bool isContest = _data.isAllianceWarAttack || _data.isSoloTournamentAttack;
    const bool isMission = _data.combatType == CombatType::Mission;
    const bool isAttack = !_data.isDefense;
    // Worked out before the panels, because the stars depend on it. A plain multiplayer attack
    // with this feature on starts with the next button and without stars; a revenge, sandbox or
    // contest attack has no such button and shows the stars at once.
    nextIsEnabled = isFree && nextButtonFeatureEnabled && _data.combatType == CombatType::Multiplayer && isAttack &&
                    !_data.isRevenge && !_data.isSandbox && !isContest && !Player::OldMasterLeague();

    Include(_resourceContainer, isFree && isAttack);
    Include(_opponentResourceContainer, isFree && isAttack && !isContest);
    Include(_opponentContainer, isFree);
    Include(timerBase, isFree && !isScripted && !_data.IsAttackMission());
    Include(Inventory, isAttack || !isFree);
    ShowHint(isAttack || !isFree ? Words("combat_selectUnit") : "");
    Include(Inventory->autoDeploy, isFree && isAttack);
    Include(CombatPointsParent, isFree && isAttack && Managers::Heroes()->AbilityPointsAreAvailable());
    Include(combatRating, isFree && isAttack && !nextIsEnabled);
    Include(_coreContainer, isFree && !isAttack);
    Include(WavesSurvived, isFree && !isAttack);
    Include(WavesSurvived2, isFree && !isAttack && _data.isEvent);
    ToggleExitButton(isFree);
    Include(Next, nextIsEnabled);
    // Makes the button touchable again after an earlier battle's start switched it off, and writes
    // the present price.
    if (nextIsEnabled) ToggleNextButton(true, false);

    // Uses the prize stored last. SetPowerLoot and SetRankLoot call it as well, so they may come
    // before or after the layout.
    ShowPrize();
    nextWaveParent->SetActive(isFree && !isAttack);
    allwavesSurvivedParent->SetActive(false);
    // Without a step OnFrame leaves the countdown alone, so nothing from the last battle is
    // counted on.
    nextWaveStep = {};
    wavesSurvivedAmount->SetText("");
    wavesSurvived2Amount->SetText("0");
    GetOut->mainText->SetKey(isMission || _data.IsSpecialTutorial() ? "end_mission" : "end_battle");
    if (auto headquarters = Database::Buildings()->GetBuildingDataById(HeadquartersId))
        _coreName->SetText(headquarters->Name());
}

void CombatUI::TellMission() {
    // A mission id that is no number becomes 0. If no mission has that id, or it has no text,
    // nothing is told.
    const int id = ParseInt(_data.missionId).value_or(0);
    auto mission = Database::Missions()->Missions().Find([&](auto& one) { return one->id == id; });
    if (!mission || (*mission)->DialogDescription().empty()) return;
    // The text and speaker are captured by value, since the mission found above is local and the
    // window opens 2.5 seconds later.
    Tweens::After(2.5f, this, [this, id, text = (*mission)->DialogDescription(), speaker = (*mission)->engineerArt] {
        // By then the player may be in another battle, so the id is compared with the current one
        // before the window opens.
        if (ParseInt(WorldSettingsData::Current().missionId) == id)
            GameUI::GetWindow<UIWindowDialogueMsg>()->Initialize(text, speaker, {},
                                                                 Bound(this, [this] { FadeInHome(); }));
    });
}

// The tutorial's check is repeated here, so a caller passing true can't bring the button back
// before the tutorial is done.
void CombatUI::ToggleExitButton(bool flag) { Include(GetOut, flag && Tutorial::IsDone()); }

// The stars take its place.
void CombatUI::ToggleNextButton(bool flag, bool doAnimation) {
    if (!Next) return;
    Next->Object()->Need<CanvasGroup>()->SetTouchable(flag);
    // Switching it on just refreshes the price; the panel itself was included by LayOut.
    if (flag) return OnlineCostNext->SetText(GameUtility::NumberToString(Velmo::Game::Instance->BattleSearchCost()));
    if (auto panel = PanelOf(Next)) {
        panel->IncludeInHomeScreen = false;
        panel->FadeOut();
    }
    // Stars are revealed only if the button had held their place. Otherwise LayOut has already
    // decided on them, and in a defence they must stay hidden.
    if (nextIsEnabled) Reveal(combatRating);
}
void CombatUI::OnButtonNext() {
    // Another opponent can be asked for during the warm-up only. Once the fight is on, a late tap
    // does nothing.
    if (auto battle = CurrentCombat(); battle && battle->Logic->IsWarmup()) Player::Combat()->RequestOnlineCombat(true);
}

void CombatUI::ToogleTimer(bool state) {
    if (CombatTimeController) CombatTimeController->Object()->SetActive(state);
}
// Unlike Include, this sets the two states apart, so the timer can belong to the HUD without being
// visible now. The fades are instant, so alpha and active state agree at once.
void CombatUI::SetIncludeTimerBase(bool isInclude, bool isActive) {
    timerBase->Object()->SetActive(isActive);
    timerBase->IncludeInHomeScreen = isInclude;
    isActive ? timerBase->FadeInInstant() : timerBase->FadeOutInstant();
}

void CombatUI::EnableCombatRating() { Reveal(combatRating); }
void CombatUI::EnableAbilityPoints() {
    Reveal(CombatPointsParent);
    RefreshPoints();
}

// ---- Whom it is against, and what for ------------------------------------------------------------------------------

static void ShowText(Ptr<Label> label, const std::string& text) {
    // An empty text hides the label, and a later text brings it back.
    label->SetText(text);
    label->Object()->SetActive(!text.empty());
}

Ptr<CombatUI> CombatUI::SetBattleData(const BattleOpponent& opponent) {
    auto& avatar = opponent.avatar;
    _textTargetName->SetText(opponent.name.empty() ? "Guest" : opponent.name);
    ShowText(textFamilyName, opponent.below);
    auto sprites = Database::Sprites();
    // The event tags are compared first, so they win over the mission flag: an opponent with
    // defense_event_tag gets the event's picture even if isMission is set. What is left over is
    // taken as an ordinary avatar.
    if (avatar == WorldSettingsData::defense_event_tag)
        enemyAvatar->SetSprite(sprites->DefenseEventAvatar);
    else if (avatar == WorldSettingsData::zombie_defense_event_tag)
        enemyAvatar->SetSprite(sprites->DefenseEventAvatarHalloween);
    else if (opponent.isMission)
        enemyAvatar->SetSprite(sprites->_missionAvatarEnemyBattle);
    else if (!avatar.empty())
        AvatarManager::OnSetAvatar(enemyAvatar, avatar);
    AvatarManager::OnSetAvatarFrame(enemyAvatarFrame, opponent.frame, true);
    return this;
}

Ptr<CombatUI> CombatUI::SetAvailableLoot(int64_t cash, int64_t flowers) {
    cashLootText->SetText(GameUtility::NumberToString(cash));
    flowersLootText->SetText(GameUtility::NumberToString(flowers));
    return this;
}

// Where the player may also lose some, both numbers are shown in place of the prize.
void CombatUI::ShowPrize() {
    const bool isContest = _data.isAllianceWarAttack || _data.isSoloTournamentAttack;
    const bool isFree = Tutorial::IsDone();
    // Has to come before the last line, which reads this panel's flag to avoid showing the prize
    // twice. The test is whether a loss was given, not its size, so a loss of 0 also brings up
    // both numbers.
    Include(_defeatInfo, isFree && rankLoss_ && !isContest && _data.combatType != CombatType::Mission);
    winTrophies->SetText(GameUtility::NumberToString(prize_));
    winTrophies->Object()->Parent()->SetActive(prize_ > 0 && !isContest && !_defeatInfo->IncludeInHomeScreen);
}
void CombatUI::ShowSapphires(int amount) {
    sapphireLootText->SetText(GameUtility::NumberToString(amount));
    sapphireLootText->Object()->Parent()->SetActive(amount > 0);
}
void CombatUI::SetPowerLoot(int amount, int sapphires) {
    ShowSapphires(sapphires);
    winTrophiesImage->SetSprite(Database::Sprites()->iconReputation);
    prize_ = amount;
    // No loss goes with this kind of prize. Emptying it keeps a loss from an earlier SetRankLoot
    // from bringing its panel back.
    rankLoss_ = {};
    ShowPrize();
}
void CombatUI::SetRankLoot(const Shared<MultiplayerVillageDataJson_Rank>& rank) {
    ShowSapphires(0);
    winTrophiesImage->SetSprite(Database::Sprites()->iconRank);
    prize_ = rank ? rank->win : 0;
    // The sign of the input doesn't matter: with win 12 and lose 8 or -8, the texts read "+12" and
    // "-8". Without a rank the prize is 0 and the loss empty, so ShowPrize hides both.
    rankLoss_ = rank ? std::optional(-std::abs(rank->lose)) : std::nullopt;
    _defeatRankWin->SetText(Format("+{0}", prize_));
    _defeatRankLoss->SetText(ToText(rankLoss_.value_or(0)));
    ShowPrize();
}
void CombatUI::SetMissionIcon(const Shared<MissionVillageDataJson>& missionData) {
    if (auto map = Velmo::Game::Instance->districtCanvas)
        enemyAvatar->SetSprite(map->OnGetDistrictIcon(missionData->districtID));
    // Missions have no player's frame. SetBattleData writes to the same two images, so call this
    // after it.
    enemyAvatarFrame->SetSprite(nullptr);
}

// ---- Leaving -------------------------------------------------------------------------------------------------------

static void WinAtOnce() {
    auto battle = CSimulationWorld::CurrentCombat();
    if (!battle) return;
    // The result is written before FinishCombat, so the battle ends with three stars and full
    // damage already in place.
    battle->Results->stars = 3;
    battle->Results->totalDamage = 100;
    CSimulationWorld::Instance->FinishCombat();
    Managers::Recruitment()->CheckBackpackTransfer();
}

void CombatUI::OnManualReturnHome() {
    // After the result there is nothing left to ask. The exchange also clears the flag, so
    // LeaveEmptyField doesn't start a second way home.
    if (std::exchange(resultWasSeen, false)) return ReturnHomeNow(false);
    if (TesterMode::IsActive() || CSimulationHacks::IsTutorialAttack1()) return WinAtOnce();
    // Before the tutorial is done the player gets a warning instead of the question, and stays in
    // the battle.
    Tutorial::IsDone() ? AskToLeave() : SystemMessages::AddWarningMessage(Words("error_cant_leave"), true);
}

static ValidationType KindOfLeaving(const WorldSettingsData& battle) {
    // The order decides where several apply: in the old master league a solo tournament attack
    // still gets the league's kind.
    if (Player::OldMasterLeague()) return ValidationType::LeaveBattleInMasterLeague;
    if (battle.isSoloTournamentAttack) return ValidationType::SoloTournamentLeave;
    return battle.IsDefenseTournament() ? ValidationType::LeaveDeffense : ValidationType::LeaveBattle;
}

void CombatUI::AskToLeave() {
    if (auto battle = CurrentCombat(); battle && !battle->Logic->IsActive()) return;  // the result is on its way
    // Prefix of the two text keys: a defence asks with "leave_defense_title" and
    // "leave_defense_info". Defence is tested first, so a mission that is a defence uses those as
    // well.
    const std::string kind = _data.isDefense                           ? "leave_defense_"
                             : _data.combatType == CombatType::Mission ? "leave_mission_"
                                                                       : "leave_";
    // The battle goes on behind the window, which is why Leave looks up the battle again and
    // checks that it is still active.
    auto answer = Bound(this, [this](bool leaves) { leaves ? Leave() : void(); });
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("leave", "cancel", Words(kind + "title"), Words(kind + "info"),
                                                   answer, KindOfLeaving(_data), 0, false,
                                                   ValidationFontStyle::RajdhaniBold, true);
}

// Who only looked at the base has avenged nobody yet, and keeps the coin that a revenge for others costs.
static void ForgetRevenge() {
    auto family = Player::Family();
    const std::string& defeat = Managers::WorldLoader()->reportHere;
    // Without a family, or without an attempt by this player on that defeat, there is nothing to
    // take back.
    if (!family || !family->DidCurrentPlayerAlreadyAttacked(defeat)) return;
    for (auto& revenge : family->revenges) {
        if (revenge->replyId != defeat) continue;
        // Takes out the player's own id and leaves the other members' attempts. The coin below
        // goes back only if the defeat was another member's.
        revenge->revengesMade.RemoveAll([](auto& member) { return Player::HasThisId(member); });
        if (!Player::HasThisId(revenge->memberId))
            Player::Inventory()->AddItem(Rules::RevengeCoin, 1, CollectionItemType::keys, false);
    }
}

// Who has sent nobody yet just goes; otherwise, and where the attempt counts, the battle ends here with its result.
void CombatUI::Leave() {
    auto battle = CurrentCombat();
    if (!battle) return ReturnHomeNow(false);
    if (!battle->Logic->IsActive()) return;  // it ended while the player thought about it
    // A multiplayer attack with an empty action list doesn't count and goes straight home; one
    // action in the list is enough to finish it with a result. Defences, war and tournament
    // attacks and the old master league count even when nothing was done.
    const bool counts = _data.isDefense || _data.isAllianceWarAttack || _data.isSoloTournamentAttack ||
                        Player::OldMasterLeague() || !battle->Scenario->actionList.Empty();
    if (counts) return battle->FinishCombat();
    const bool isMission = _data.combatType == CombatType::Mission;
    // Done before ReturnHomeNow, while the loader's reportHere still names the defeat that this
    // battle was for.
    if (Player::Combat()->Helper->isRevenge) ForgetRevenge();
    // A mission has no matchmaking to leave, so the flag is false for it.
    ReturnHomeNow(!isMission);
    if (isMission) UIBattleMission::ClearReplayMission();
}

void CombatUI::ReturnHomeNow(bool leaveMatchmaking) {
    Ptr<CSimulationWorld> host = CSimulationWorld::Instance;
    // The host or its network may be gone already, so both are checked before leaving the
    // matchmaking.
    if (leaveMatchmaking && host && host->network) host->network->LeaveMatchMaking();
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->StopAllSound();
    Manager()->EndBattleWithoutCombat();
    // The change of worlds is handed to the loader as its work instead of being done here, so it
    // happens behind the loading screen.
    Managers::WorldLoader()->DoLoading({}, {}, Bound(this, [this] { ImmidiateEnd(); }), {}, false, false, true);
}
void CombatUI::ImmidiateEnd() {
    GoHome();
    // Reported after GoHome, so the loader isn't told it has finished while the home world is
    // still being put back.
    Managers::WorldLoader()->SetLoadingFinished(true);
}

// At home, on the map of a war, or on a tournament's board.
static void ReturnToOrigin(CombatHelper& battle) {
    // The exchange uses up the flag, so a later way home from an ordinary battle doesn't open the
    // war's map again. The tournament's flag below works the same way.
    if (std::exchange(battle.isAllianceWarAttack, false)) {
        AllianceWarScene::LoadScene(AllianceWar::lastOpenedWar, true);
        Managers::DayCycle()->Refresh(false);
    }
    if (std::exchange(battle.isSoloTournamentAttack, false)) {
        SoloTournament::BoardScene::Load(true);
        Managers::DayCycle()->Refresh(true);
    }
}

void CombatUI::GoHome() {
    auto hub = Velmo::Game::Instance;
    // The primary world becomes the active one before the foreign one is cleared.
    WorldManager::Instance->SetActiveWorldById(WorldId::primary);
    if (auto home = WorldManager::PrimaryWorld()) home->ToggleActiveElements(true);
    if (auto foreign = hub->SecondaryWorld()) foreign->ClearAll();
    if (Scenes::IsLoaded("WorldView")) Scenes::Unload("WorldView");
    if (auto gold = hub->honeyResource) {
        // The flag is used up here, so the bar restarts once for each battle that set it; Refresh
        // runs either way.
        if (std::exchange(hub->FillStoragesFromBattle, false)) gold->OnRestartBar();  // counts up to what is there now
        gold->Refresh();
    }
    hub->ChangeWorld(hub->PrimaryWorld()->settings());
    ChunkZoning::RefreshOnInsert = true;
    if (auto bar = CombatInventory::Current()) bar->Reset();
    // Comes last: a war's map or a tournament's board is loaded when home has already been
    // restored.
    if (auto battle = hub->Combat(); battle && battle->Helper) ReturnToOrigin(*battle->Helper);
}

// ---- From the warm-up to the end -----------------------------------------------------------------------------------

static void Rest(Ptr<CanvasGroup> glow) {
    if (!glow) return;
    // The tween is cancelled before the alpha is written, or it would light the glow again on its
    // next step.
    Tweens::Cancel(glow->Object());
    glow->SetAlpha(0);
}
static void Glow(Ptr<CanvasGroup> glow) {
    // Going back to 0 first lets points that arrive in quick succession restart the glow instead
    // of piling up tweens.
    Rest(glow);
    Tweens::Alpha(glow, 1, 0.25f).Easing(engine::Ease::SineInOut).ThereAndBack().Unscaled();
}

void CombatUI::OnStartMatch() {
    // Stars and banner are cleared at the start of the match, not at its end, so the last result
    // stays visible until then.
    combatRating->OnResetRating();
    notice->FullReset();
    textTotalDamage->SetText("0%");
    if (dpsMeter) {
        dpsMeter->Object()->SetActive(Log::IsDevelopment());
        dpsMeter->Init();
    }
    CombatPointsText->Initialize(CombatPoints());
    ToogleTimer(TimerShouldBeSeen());
    DoublePointsParent->SetActive(false);
    Rest(doubleGlow);
    Rest(abilityPointGlow);
    // Lets go of the last battle's building. OnCombatObjectChanged sets the new headquarters when
    // it appears.
    _coreFillbar->building = nullptr;
}

void CombatUI::OnStartBattle() {
    if (_data.isDefense) {
        // The bar starts full, and the call with 0 waves starts the countdown to the first one.
        _coreFillbar->current = 1;
        _coreFillbar->Set();
        OnWaveAmountChanged(0);
    }
    // Ends the choice of another opponent. If the next button was there, the stars now take over
    // its place.
    ToggleNextButton(false, false);
    ToogleTimer(TimerShouldBeSeen());
    // LayOut leaves the timer out for attack missions, so it enters here, when the fight begins.
    if (_data.IsAttackMission()) SetIncludeTimerBase(true, true);
    if (auto analytics = AnalyticsManager::Instance()) analytics->LogEvent("start_pvp");
}

static std::string WhyItEnded(const CombatInstance& battle, bool isDefense) {
    if (isDefense) return battle.Results->wonDefenseMission ? "combat_over_held" : "combat_over_lost";
    // Tested before the time, so a base that falls completely on the last step reads as razed, not
    // as out of time.
    if (battle.Results->totalDamage >= 100) return "combat_over_razed";
    return battle.Logic->Step() >= battle.Scenario->other.lastStep ? "combat_over_time" : "combat_over";
}
void CombatUI::OnCombatFinished() {
    // Hint and music stop in any case. The banner needs a result and is left out during the
    // tutorial.
    ShowHint("");
    MusicManager::PlayNewBackground(MusicType::None);
    auto battle = CurrentCombat();
    if (!battle || !battle->Results || !Tutorial::IsDone()) return;
    notice->SetTitle(Words(WhyItEnded(*battle, _data.isDefense)))->SetRating(battle->Results->Stars())->Show();
}

// ---- What happens meanwhile ----------------------------------------------------------------------------------------

void CombatUI::ShowHint(const std::string& text) {
    // One label serves every hint, so a new text replaces the last. An empty one hides the parent
    // along with it.
    _txtTutorial->SetText(text);
    _txtTutorial->Object()->Parent()->SetActive(!text.empty());
}
void CombatUI::OnSelectedUnit(Ptr<CombatInventoryItem> item) {
    if (_data.isDefense && Tutorial::IsDone()) return;  // nobody is sent into it
    if (item && item->IsDeployed()) return;
    // An item that has run out clears the hint, even where a tap would send everybody, because
    // this comes before the check for that.
    if (item && !item->AnyLeft()) return ShowHint("");
    auto all = Inventory->autoDeploy;  // whoever is chosen, a tap sends everybody
    const bool isForAll = all && all->IsEnabled() && all->HasAnyToSend();
    ShowHint(Words(isForAll ? "combat_tap_for_all" : item ? "combat_tapDrag" : "combat_selectUnit"));
}
void CombatUI::ToggleAbilityOverlayIndicator(bool show, const std::string& ability) {
    ShowHint(show ? Words("combat_ability_waits", ability) : "");
}

void CombatUI::OnCombatObjectChanged(CsObject* object, bool state) {
    // Changes to the false state are ignored. A friendly unit on the field means that the player
    // has understood the hint, so it goes.
    if (!state) return;
    if (object->IsUnit() && object->team == TeamType::Friendly) ShowHint("");
    // The bar belongs to the defender's view, so it follows the headquarters only in a defence.
    if (_data.isDefense && object->baseStats.id == HeadquartersId) _coreFillbar->building = object->AsBuilding();
}

void CombatUI::ShowScore(Ptr<CombatRating> stars, Ptr<Label> damage) {
    auto battle = CurrentCombat();
    if (!battle) return;
    // The widgets are passed in, so another pair can show the same score. SetRating takes the
    // total, so calling this again pops no star twice.
    stars->SetRating(battle->Results->Stars());
    damage->SetText(Format("{0}%", battle->Results->totalDamage));
}
void CombatUI::OnRatingUpdated() {
    ShowScore(combatRating, textTotalDamage);
    if (auto battle = CurrentCombat()) HudManager::Instance->OnMissionDestroyed(battle->Results->totalDamage);
}

void CombatUI::OnPointsChanged(int value) { CombatPointsText->RunTo(value, 0.15f); }

void CombatUI::OnBuildingDestroyed(Ptr<CsBaseVisuals> visual) {
    auto object = visual->data();
    // OnDied reports units too; the headquarters is recognised by its id, and AsBuilding below
    // sorts out the rest.
    if (object->baseStats.id == HeadquartersId)
        Velmo::Game::Instance->ShakeScreen(0.5f, 0.25f, ScreenShakeOrigin::CombatAttack);
    auto building = object->AsBuilding();
    // Without the points panel the flight would have no visible goal. The number itself doesn't
    // depend on the flight: it changes through OnPointsChanged.
    if (!building || building->baseStats.combatPointsReward <= 0 || !CombatPointsParent->IncludeInHomeScreen) return;
    FlyPoint(visual, ResourceType::AbilityPoints);
}
void CombatUI::FlyPoint(Ptr<CsBaseVisuals> from, ResourceType kind) {
    const bool isDouble = kind == ResourceType::DoubleAbilityPoints;
    if (auto flights = GameUI::FloatingResources())
        flights->RunFloatingResourceBunch(
            {._type = kind,
             ._amount = 1,
             .finishCallback = Bound(this, [this, isDouble] { isDouble ? EnableDoublePointsIcon() : DoGlowNormal(); }),
             .hasAggresiveFinish = true,
             ._startPoint = from->Object(),
             ._startCamera = JobTargetCamera::world,
             ._customEndPoint = true,
             ._endPoint = CombatPointsText->Object()});
}
static Ptr<CsBaseVisuals> HeadquartersSeen() {
    auto battle = CSimulationWorld::Instance;
    // Null without a battle or its drawing, in which case the two test buttons do nothing.
    return battle && battle->combatDraw ? battle->combatDraw->FindBuilding(BuildingType::VelmoHeadquarters) : nullptr;
}
void CombatUI::OnTestAbilityFly1() {
    if (auto from = HeadquartersSeen()) FlyPoint(from, ResourceType::AbilityPoints);
}
void CombatUI::OnTestAbilityFly2() {
    if (auto from = HeadquartersSeen()) FlyPoint(from, ResourceType::DoubleAbilityPoints);
}
void CombatUI::MeasureHit(float damage) {
    // Goes through the HUD manager and not through this object, and drops the hit if a link on the
    // way to the meter is null.
    if (auto hud = HudManager::Instance; hud && hud->Combat && hud->Combat->dpsMeter)
        hud->Combat->dpsMeter->OnHit(damage);
}
void CombatUI::DoGlowNormal() { Glow(abilityPointGlow); }
void CombatUI::EnableDoublePointsIcon() {
    // The icon stays on until the next OnStartMatch; just the glow fades away.
    DoublePointsParent->SetActive(true);
    Glow(doubleGlow);
}

void CombatUI::OnWaveAmountChanged(int waves) {
    // Cleared first, so an early return leaves no old countdown running.
    nextWaveStep = {};
    auto battle = CurrentCombat();
    auto defense = battle ? battle->Scenario->currentDefense : nullptr;
    if (!defense) return;
    // waves counts those survived and is also the index of the next one. With 5 entries, 0 to 3
    // start a countdown to waves[0] to waves[3], and 4 shows that all are done.
    if (waves >= defense->waves.Count() - 1) return OnAllWavesCompleted();
    // The countdown is never below 0, so -1 differs from whatever comes first and OnFrame is sure
    // to write it.
    if (waves == 0) _cachedWaveInSeconds = -1;
    wavesSurvived2Amount->SetText(ToText(waves));
    // Kept as a step of the simulation, not as a time, so the countdown follows the battle's own
    // pace.
    nextWaveStep = battle->Logic->Step() + defense->waves[waves].DelayStep();
}
void CombatUI::OnAllWavesCompleted() {
    nextWaveParent->SetActive(false);
    WavesSurvived2->Object()->SetActive(false);
    allwavesSurvivedParent->SetActive(true);
}

// The result, and the missions after one, lie over the field. Whoever leaves them for somewhere else is led home.
void CombatUI::LeaveEmptyField() {
    bool isEmpty = resultWasSeen && !GameUI::IsAnyWindowOpen() && !UISingletonManager::IsLoadingShown();
    // Counts unbroken emptiness only: an open window or a loading screen sets it back to 0. The
    // half second bridges the gap between one window closing and the next opening.
    emptyFor_ = isEmpty ? emptyFor_ + Time::UnscaledDelta() : 0;
    if (emptyFor_ <= 0.5f) return;
    // Cleared before going, or the next frames would start the way home again.
    resultWasSeen = false;
    ReturnHomeNow(false);
}

void CombatUI::OnFrame() {
    // Runs before the checks below, because the field can be empty when no battle or wave is left.
    LeaveEmptyField();
    auto battle = CurrentCombat();
    if (!nextWaveStep || !battle) return;
    // Fifty steps make a second, rounded down: with the next wave at step 1000 and the battle at
    // 720, 280 / 50 shows 5. A step already passed shows 0.
    const int seconds = std::max((*nextWaveStep - battle->Logic->Step()) / 50, 0);
    // The exchange stores the new value and compares the old one, so the text is set once a second
    // and not on each frame.
    if (std::exchange(_cachedWaveInSeconds, seconds) != seconds) wavesSurvivedAmount->SetText(ToText(seconds));
}

void CombatUI::OnEnabled() {
    // Most of these events are static and outlive the HUD, so whatever is added here needs its
    // RemoveOwner in OnDisabled. Otherwise a disabled HUD would still be called, and enabling it
    // again would add its handlers twice.
    CsBaseVisuals::OnDied.Add(this, &CombatUI::OnBuildingDestroyed);
    CSimulationLogic::OnObjectStateChanged.Add(this, &CombatUI::OnCombatObjectChanged);
    CSimulationEvents::OnCombatPointsChanged.Add(this, &CombatUI::OnPointsChanged);
    CSimulationEvents::OnMatchStarted.Add(this, &CombatUI::OnStartMatch);
    CSimulationEvents::OnCombatStarted.Add(this, &CombatUI::OnStartBattle);
    CSimulationEvents::OnCombatFinished.Add(this, &CombatUI::OnCombatFinished);
    CSimulationResults::OnScoreUpdated.Add(this, &CombatUI::OnRatingUpdated);
    CSimulationResults::OnWavesCompletedUpdated.Add(this, &CombatUI::OnWaveAmountChanged);
    Inventory->OnSelectedItem.Add(this, &CombatUI::OnSelectedUnit);
    if (auto analytics = AnalyticsManager::Instance()) analytics->LogEvent("battle_start");
}
void CombatUI::OnDisabled() {
    CsBaseVisuals::OnDied.RemoveOwner(this);
    CSimulationLogic::OnObjectStateChanged.RemoveOwner(this);
    CSimulationEvents::OnCombatPointsChanged.RemoveOwner(this);
    CSimulationEvents::OnMatchStarted.RemoveOwner(this);
    CSimulationEvents::OnCombatStarted.RemoveOwner(this);
    CSimulationEvents::OnCombatFinished.RemoveOwner(this);
    CSimulationResults::OnScoreUpdated.RemoveOwner(this);
    CSimulationResults::OnWavesCompletedUpdated.RemoveOwner(this);
    // The inventory is an object of its own and may be gone before the HUD, so it is checked here.
    if (Inventory) Inventory->OnSelectedItem.RemoveOwner(this);
}

// Draws a new point on each call, so a caller that needs the same spot twice has to keep the
// result.
Vector3 HitPosition::GetHitOffset() const { return VectorUtility::RandomSpherePlanePosition(_offset, _radius); }
