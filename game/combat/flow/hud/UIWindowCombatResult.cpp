/*
 * Presents the outcome of a battle and leads the player out of it. The window passes the
 * BattleOutcome to its view, whose Open stores the values first and then fills title, stars,
 * damage, league and troops from them. Two seconds later InitRewards counts the loot, deals out
 * the item cards and reveals the return button, which also decides whether Back works. Leaving
 * goes either to the mission selection or through the world loader to where the player came from.
 * Settings and unit lists are read from the current battle, so that has to last until the view is
 * filled.
 */
#include "game/combat/flow/hud/UIWindowCombatResult.h"

#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/army/PowerLevelManager.h"
#include "game/boot/SystemController.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/DefenseDeployStructure.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/core/pools/Pooling.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ResourceInfoUtil.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/League.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/UICarousell.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UILeague.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(UIWindowCombatResult, BASE(UIWindow))
OPERATIONS(UIWindowCombatResult, OnGoHome)
FIELDS(UIItemBattleReward, BASE(UIItemInfo), glow)
FIELDS(UICombatResultView::IdLevelPair, id, level)
FIELDS(UICombatResultView, BASE(UIView), victoryGrid, defeatGrid, victoryTitleGlow, defeatTitleGlow, victoryTitle,
       defeatTitle, rankPointsText, gainedRankPointsText, rankProgressBar, rankProgressBarGained, stars, defenseLine,
       defenseTitle, defenseText, regularBattleContainer, winLine, defeatLine, rankIcon, rankChangeCounter,
       rankTotalCounter, cashCounter, flowersCounter, sapphiresCounter, loot, itemTemplate, carousell, fullText,
       rubiesDivider, rubiesCounter, troopParent, troopTemplate, victoryGradient, overallDamage, overallDamageRed,
       overallDamageYellow, destructionTitle, percentageText, rewardsTitle, noRewards, returnButton, troopsTitle,
       rewardReset, rewardResetTimer, dailyLimit, dailyLimitText, detailsPanel, starPanel, leagueBadge, rankResource)
OPERATIONS(UICombatResultView, OnGoHome, CustomOpenRewards)
FIELDS(BattleResultReward, numberText, OriginalPosition, MiddlePosition)
FIELDS(VictoryScreenReferences, RewardCrystal, RewardGold, RewardTrophies, GameFinishWithNoChestBackground,
       rewardHeader)
FIELDS(BattleResultAnimatorEvents)
OPERATIONS(BattleResultAnimatorEvents, OnWindowReadyToCountRewards, OnWindowReadyToCountDeadUnits)

using engine::Ease;

static Ptr<CombatHelper> Helper() { return Player::Combat()->Helper; }
static Ptr<CombatInstance> Battle() { return CSimulationWorld::CurrentCombat(); }
// The battle's own settings come first; the current world's stand in when no battle is left.
static WorldSettingsData Settings() { return Battle() ? Battle()->Settings() : WorldSettingsData::Current(); }

// ---- The window ----------------------------------------------------------------------------------------------------

UIWindowCombatResult::UIWindowCombatResult() {
    viewAssetPath = "ui/combat/UICombatResultView";
    _showResouceBar = false;
}

void UIWindowCombatResult::Open(const BattleOutcome& outcome) {
    Open();
    // Set before the view is filled, so it holds even if that fails. During the tutorial it stays
    // false.
    HudManager::Instance->Combat->resultWasSeen = Tutorial::IsDone();  // whatever closes this window
    // Whatever is wrong with the picture of a battle, its progress is still to be kept.
    Guard("the result of a battle", [&] { ViewInstance<UICombatResultView>()->Open(outcome); });
    if (auto bar = CombatInventory::Current())
        for (auto& card : bar->Items)
            if (auto hero = As<CombatInventoryHero>(card)) hero->ShowGlow(false);
}

bool UIWindowCombatResult::CanGoHome() {
    auto result = ViewInstance<UICombatResultView>();
    // The return button is the gate: HideCounters hides it, InitRewards shows it, and the view's
    // OnGoHome hides it again. Until the rewards have been shown, Back therefore does nothing.
    return result && result->returnButton->Object()->IsActive();
}
void UIWindowCombatResult::Back() {
    if (CanGoHome()) ViewInstance<UICombatResultView>()->OnGoHome();
}

void UIWindowCombatResult::OnGoHome() {
    // There are three ways out. The defence tutorial goes home without a loading screen, a battle
    // in the home world just closes the window, and all others finish in OnLoadingDoneGoHome once
    // the loader calls back.
    if (Settings().IsDefenseTutorial()) return OnLoadingDoneGoHome();
    if (WorldSettingsData::Current().isHomeWorld) return Close();
    Helper()->isMultiplayerAttack = false;
    Managers::WorldLoader()->DoLoading({}, {}, Bound(this, [this] { OnLoadingDoneGoHome(); }), {}, false, false, true);
}
void UIWindowCombatResult::OnLoadingDoneGoHome() {
    Velmo::Game::Instance->FillStoragesFromBattle = true;
    Close();
    Helper()->Manager()->EndBattleWithoutCombat();
    HudManager::Instance->Combat->OnButtonHome();
    if (auto bar = CombatInventory::Current()) bar->Disable();
    // Comes last, so that loading is reported as finished only after the battle has ended and the
    // way home has been taken.
    Managers::WorldLoader()->SetLoadingFinished(true);
}

// ---- How it ended --------------------------------------------------------------------------------------------------

static int WaveCount() {
    auto defense = Battle() ? Battle()->Scenario->currentDefense : nullptr;
    return defense ? defense->waves.Count() : 0;
}

// A defence event is won by who holds out as long as before, or to the end, and whose time counted.
static bool IsWon(int stars, const WorldSettingsData& settings) {
    // An attack is won with one star, an ordinary defence with three. In a defence event, 90
    // seconds after an earlier 90 win, while 80 need three stars or all waves completed; 0 seconds
    // lose whatever the rest says.
    if (CSimulationHacks::IsTutorialDefense()) return true;
    if (!settings.isDefense) return stars > 0;
    if (!settings.IsDefenseTournament()) return stars > 2;
    const int seconds = Helper()->newDefenseEventSeconds;
    if (seconds == 0) return false;
    return seconds >= Helper()->lastDefenseEventSeconds || stars > 2 ||
           (Battle() && Battle()->Results->WavesCompleted() >= WaveCount());
}

// The music ends, and a fanfare or its opposite tells everybody in the room.
static void SoundTheEnd(bool isWon) {
    MusicManager::StopCurrentBackgroundMusic(true);
    if (Ptr<AudioData> end = isWon ? Database::Audio()->combatWin() : Database::Audio()->combatLoose())
        end->Play(nullptr);
    for (auto* unit : SceneObject::FindAll<CharacterLevelRenderer>()) unit->StopAudioLoops();  // rotors hum on
    auto sounds = MiddlewareAudio::Instance;
    if (!sounds) return;
    // Has to come before the calls below, or it would silence the closing music and the fanfare
    // too.
    if (!Tutorial::IsDone()) sounds->StopAllSound();
    sounds->PlayMusic(MusicType::CombatEnd);
    sounds->PlayWinLoseBattle(isWon);
    sounds->PlayUI_BE_Start();
}

static void TellMissionEnd(const WorldSettingsData& battle, bool isWon) {
    auto node = Player::DistrictData()->OnGetDistrictAttackNode(battle.districtId, battle.missionId);
    if (!isWon) return TriggerManager::OnTriggerEvent(TriggerEnum::MissionLost);
    // Completion is reported only while the node has no star yet, so winning a mission again does
    // not trigger it a second time. A loss is reported whenever it happens.
    if (node && node->stars < 1) TriggerManager::OnTriggerEvent(TriggerEnum::MissionCompleted, battle.missionId);
}

void UICombatResultView::Open(const BattleOutcome& outcome) {
    const bool isFree = Tutorial::IsDone();
    isMission = outcome.isMission;
    isWon = IsWon(outcome.stars, Settings());
    _listOfItems = outcome.items;
    // During the tutorial cash and flowers are taken as 0, except in the special tutorial.
    // Sapphires, rubies and rank change are kept as they come.
    const bool isPaid = isFree || Settings().IsSpecialTutorial();
    _cash = isPaid ? outcome.cash : 0;
    _flowers = isPaid ? outcome.flowers : 0;
    _sapphires = outcome.sapphires;
    _rubies = outcome.rubies;
    _rankChange = outcome.rankChange;
    // A mission pays in full, whatever has room, and only once.
    _hasLoot = _cash > 0 || _flowers > 0 || (!isMission && (isWon || outcome.totalDamage > 0));
    // Treated as the rank after the battle: ShowLeague subtracts _rankChange from it to find where
    // the bar starts.
    _rank = Player::Rank();
    // Adds to the player's running total, so Open must run once per battle; a second call with the
    // same outcome would count its stars twice.
    if (isFree && !Settings().isSandbox) Player::Current()->battle_stars += outcome.stars;

    // Needs the fields set above, as it decides from the loot and the items whether the loot panel
    // is shown at all. It also has to precede InitRewards, which turns the counters and the return
    // button on again.
    HideCounters();
    // The delay leaves time for the stars to land. It is owned by this view, like the other timers
    // here, so Tweens::Cancel(this) can stop it.
    Tweens::After(2, this, [this] { InitRewards(); });
    SoundTheEnd(isWon);
    ShowOutcome();
    ShowStars(outcome.stars);
    ShowDefence();
    ShowDestruction(outcome.totalDamage);
    ShowLeague();
    ShowTroops();
    ShowLimit(outcome.limit);
    if (isMission) TellMissionEnd(Settings(), isWon);
    HudManager::Instance->Combat->FadeOutHome(false);
    if (!isFree && !CSimulationHacks::IsTutorialAttack1())
        Tweens::After(1.5f, this, [] { EventsManager::TellGame("VictoryScreenOpen"); });
}

// ---- The title and the stars ---------------------------------------------------------------------------------------

static void Pop(Ptr<Component> thing) {
    // Starts from nothing each time, so a repeated call plays the whole growth again.
    thing->Object()->SetLocalScale(0);
    Tweens::Scale(thing->Object(), 1, 1).Easing(Ease::BackOut);
}

void UICombatResultView::ShowOutcome() {
    for (auto& thing : {victoryGrid, victoryTitleGlow, victoryGradient}) GameUtility::SafeActive(thing, isWon);
    for (auto& thing : {defeatGrid, defeatTitleGlow}) GameUtility::SafeActive(thing, !isWon);
    winLine->Object()->SetActive(isWon);
    defeatLine->Object()->SetActive(!isWon);
    victoryTitle->Object()->SetActive(isWon);
    defeatTitle->Object()->SetActive(!isWon);
    Pop(isWon ? victoryTitle : defeatTitle);
    Pop(starPanel);
    detailsPanel->SetAnchoredX(-500);
    Tweens::MoveAnchoredX(detailsPanel, 0, 1).Easing(Ease::BackOut);
    Ptr<UIRect> line = isWon ? winLine : defeatLine;
    // The line of a victory and that of a defeat slide in from opposite sides.
    line->SetAnchoredY(isWon ? 500.0f : -500.0f);
    Tweens::MoveAnchoredY(line, 0, 1).Easing(Ease::BackOut);
}

// They land one after the other, each with a sound and a jolt.
void UICombatResultView::ShowStars(int amount) {
    // Has to follow ShowOutcome, which animates the same panel but does not decide whether it is
    // seen.
    starPanel->Object()->SetActive(!Settings().IsDefenseTournament());  // only the time counts there
    for (int i = 0; i < stars.Count(); i++) {
        Tweens::Cancel(stars[i]);
        stars[i]->SetActive(i < amount);
        // Keeps the star out of sight until its turn. The delays are 0.7, 1.1 and 1.5 seconds, and
        // each flight takes 0.3, so a third star lands at 1.8, just before the rewards come at 2.
        stars[i]->SetLocalScale(0);
        if (i >= amount) continue;
        Tweens::Scale(stars[i], 1, 0.3f)
            .From(Vector3{3, 3, 1})
            .Easing(Ease::QuadIn)
            .Delay(0.7f + 0.4f * float(i))
            .OnComplete([this, star = stars[i]] {
                // Runs at the moment of landing, so sound and jolt fall together. The star and the
                // panel behind it are both shaken.
                if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayStarGain();
                Tweens::PunchScale(star, {0.25f, 0.25f, 0}, 0.4f, 4);
                Tweens::PunchPosition(detailsPanel->Object(), {0, -14, 0}, 0.25f, 4);
            });
    }
}

// ---- What happened -------------------------------------------------------------------------------------------------

void UICombatResultView::ShowDefence() {
    const WorldSettingsData battle = Settings();
    GameUtility::SafeActive(regularBattleContainer, !CSimulationHacks::IsTutorialDefense());
    defenseLine->SetActive(battle.isDefense && !CSimulationHacks::IsTutorialDefense());
    // An event is named by a text key built from its id, such as "abc_name" for the id "abc";
    // other defences show the word for a defence mission beside the mission's id.
    if (battle.IsDefenseTournament()) {
        defenseTitle->SetKey(isWon ? "def_event_win" : "def_event_lost");
        defenseText->SetKey(battle.event_id + "_name");
    } else {
        defenseTitle->SetKey(isWon ? "defMissionLeftTitle" : "defMissionLeftTitleNegative");
        defenseText->SetText(Beside(Words("defenseMission"), battle.missionId));
    }
}

static std::string TimeSurvived(bool isWon) {
    // A win shows the seconds kept for the event. A loss derives them from the step the simulation
    // has reached, and shows 0 if there is no battle.
    int seconds = isWon      ? Helper()->newDefenseEventSeconds
                  : Battle() ? ToInt(CSConverter::WorldSeconds(Battle()->Logic->Step()))
                             : 0;
    return TimeUtility::SecondsToReadableTime(seconds);
}

void UICombatResultView::ShowDestruction(int percent) {
    const WorldSettingsData battle = Settings();
    troopsTitle->SetKey(battle.isDefense ? "unitsDefeated" : "unitsUsed");
    // Yellow marks a won attack or a lost defence, red a lost attack or a won defence. The two
    // flags differ exactly when the attacking side had its way.
    overallDamage->SetSprite(isWon != battle.isDefense ? overallDamageYellow : overallDamageRed);  // whose base fell
    // Cleared first, because the tutorial defence returns below without setting a figure.
    percentageText->SetText("");
    if (CSimulationHacks::IsTutorialDefense()) return destructionTitle->SetText("");
    if (battle.IsDefenseTournament()) {
        destructionTitle->SetKey("time_survived_result");
        return percentageText->SetText(TimeSurvived(isWon));
    }
    if (battle.isDefense) {
        destructionTitle->SetKey("waves_conquered");
        return percentageText->SetText(Format("{0}/{1}", isWon ? WaveCount() : 0, WaveCount()));
    }
    destructionTitle->SetText(Named(Words("total_destruction")));
    // The figure climbs for one second, as long as the sound started below is left to play.
    // Rounding on the way keeps fractions out of the text.
    Tweens::Value(0, float(percent), 1,
                  [this](float value) { percentageText->SetText(Format("{0}%", RoundHalfEven(value))); })
        .Owner(this)
        .Easing(Ease::CircOut);
    if (percent <= 0 || !MiddlewareAudio::Instance) return;
    MiddlewareAudio::Instance->PlayUI_BE_Percentage();
    Tweens::After(1, this, [] { MiddlewareAudio::Instance->StopUI_BE_Percentage(); });
}

void UICombatResultView::ShowLeague() {
    const WorldSettingsData battle = Settings();
    // The badge is for ordinary attacks: missions, defences, alliance war attacks and the tutorial
    // go without it. The points and bars below are filled in any case.
    const bool isRanked = !isMission && Tutorial::IsDone() && !battle.isDefense && !battle.isAllianceWarAttack;
    leagueBadge->Object()->SetActive(isRanked);
    if (isRanked) TriggerManager::OnFirstMessage();
    leagueBadge->InitByRank(_rank);
    const int next = Database::LeagueDatabase()->GetRankForNextLeague(GameUtility::RankToLeague(_rank).league);
    rankPointsText->SetText(TrophiesOnTheWay(_rank, next, "#ffffff50"));
    GameUtility::SafeText(gainedRankPointsText, ToText(_rankChange));
    for (auto& bar : {rankProgressBar, rankProgressBarGained})
        if (bar) bar->SetRange(0, float(next));
    // The bar starts at the old rank and CountLoot later moves it. With a rank of 1020 after
    // winning 20, it stands at 1000 while the second bar, where there is one, already shows 1020.
    // After a loss of 20 that leaves 980, it starts at 1000 and runs back.
    rankProgressBar->SetValue(float(_rank - _rankChange));
    if (rankProgressBarGained) rankProgressBarGained->SetValue(float(_rank));
}

void UICombatResultView::ShowTroops() {
    // The copies of an earlier call go first, even if there is no battle to count, so old troops
    // cannot remain in the list.
    for (auto& item : _troopItems) item->Object()->Destroy();
    _troopItems.Clear();
    troopTemplate->Object()->SetActive(false);
    if (!Battle()) return;
    const bool isDefense = Settings().isDefense;  // which counts the beaten
    // One entry per pair, so three units of level 4 and two of level 5 with the same id become two
    // cards, showing 3 and 2.
    Map<std::pair<int, int>, int> amounts;        // by unit and level
    for (auto* unit : Battle()->Logic->Units()) {
        const CsBaseStats& stats = unit->baseStats;
        // In a defence the units still alive are skipped; an attack counts those that survived as
        // well as those that fell. Clones and units generated during combat are left out of both.
        if (isDefense && unit->IsAlive()) continue;
        if (unit->team == TeamType::Friendly && !stats.isClone && !stats.isGeneratedFromCombatActions)
            amounts.Need({stats.id, stats.level})++;
    }
    for (auto& [kind, amount] : amounts) {
        auto character = Database::Characters()->GetCharacterData(kind.first);
        // An id without character data gets no card, and the others are still shown.
        if (!character) continue;
        auto item = SceneObject::CopyOf(Ptr<CombatResultDeadTroop>(troopTemplate), troopParent);
        // The template was hidden above and its copies start out hidden too, so each has to be
        // switched on.
        item->Object()->SetActive(true);
        item->Initialize(character, amount, kind.second);
        _troopItems.Add(item);
    }
}

// ---- What was won --------------------------------------------------------------------------------------------------

// Only ranked battles bring goods, and only so many a day.
void UICombatResultView::ShowLimit(const Shared<RewardLimitData>& limit) {
    const WorldSettingsData battle = Settings();
    // Decides which notices may appear at all: outside limited battles neither the daily count nor
    // the reset timer is shown, and inside them the plain "no rewards" notice stays away.
    const bool isLimited =
        battle.combatType == CombatType::Multiplayer && !Player::OldMasterLeague() && !battle.isAllianceWarAttack;
    // The first battle's prize comes with its mission.
    noRewards->SetActive(!isLimited && _listOfItems.Empty() && !battle.IsSpecialTutorial());
    // Reads _listOfItems, so this must happen before ShowItems empties it. A player who has just
    // won the last item of the day has a limit of 0 but is not told that it is used up.
    const bool isUsedUp = isLimited && limit && _listOfItems.Empty() && limit->rewardsLimit < 1;
    rewardReset->SetActive(isUsedUp);
    if (isUsedUp) rewardResetTimer->Initialize(limit->rewardsReset);
    // Hidden at 0, where the reset timer may take over. With 3 left of 10 it reads "3/10".
    dailyLimit->SetActive(isLimited && limit && limit->rewardsLimit != 0);
    if (limit)
        dailyLimitText->SetText(Format("<color=#36FFFC>{0}</color>/{1}", limit->rewardsLimit, limit->rewardsLimitMax));
}

void UICombatResultView::HideCounters() {
    for (auto& counter :
         {cashCounter, flowersCounter, sapphiresCounter, rubiesCounter, rankChangeCounter, rankTotalCounter}) {
        // Sets the text to 0, which Count relies on: for an amount of 0 it shows the counter
        // without running it.
        counter->Initialize(0);
        counter->Object()->SetActive(false);
    }
    GameUtility::SafeActive(rubiesDivider, false);
    fullText->Object()->SetActive(false);
    rewardsTitle->Object()->SetActive(true);
    // An attack keeps the panel even if nothing was won; a defence shows it only when there is
    // cash, flowers or an item.
    loot->SetActive(!Settings().isDefense || _cash > 0 || _flowers > 0 || !_listOfItems.Empty());
    itemTemplate->Object()->SetActive(false);
    returnButton->Object()->SetActive(false);
    const bool isOfBoard = Settings().isSoloTournamentAttack || Settings().isAllianceWarAttack;
    returnButton->Title()->SetKey(isMission ? "combat_continue" : isOfBoard ? "back" : "return_home");
}

static void Count(Ptr<IntTextValue> counter, int64_t amount, bool withSign = false) {
    counter->Object()->SetActive(true);
    // Runs from 0 to the amount in one second, the same time as the rank bar and the counting
    // sound.
    if (amount) counter->Run(0, amount, 1, {}, {}, {}, withSign);
}

static bool IsFull(ResourceType resource) { return Player::PrimaryWorld()->GetResourceContainer(resource)->isFull(); }

void UICombatResultView::CountLoot() {
    // A negative amount is shown as 0. Cash and flowers appear even when nothing was won, whereas
    // sapphires, rubies and the rank change stay hidden at 0.
    Count(cashCounter, std::max<int64_t>(_cash, 0));
    Count(flowersCounter, std::max<int64_t>(_flowers, 0));
    if (_sapphires > 0) Count(sapphiresCounter, _sapphires);
    const bool hasRubies = !isMission && _rubies > 0;
    GameUtility::SafeActive(rubiesDivider, hasRubies);
    if (hasRubies) Count(rubiesCounter, _rubies);
    rankResource->SetUndefinedResource(isMission ? "Power" : "Rank");
    rankIcon->SetSprite(isMission ? Database::Sprites()->iconReputation : Database::Sprites()->iconRank);
    if (_rankChange) Count(rankChangeCounter, _rankChange, true);
    // After a mission this counter shows the player's total power, with the matching icon set
    // above, instead of the rank.
    Count(rankTotalCounter, isMission ? Player::Power()->TotalPower : _rank);
    // Starts from wherever ShowLeague left the bar, so that must have run before.
    Tweens::Value(rankProgressBar->Value(), float(_rank), 1, [this](float rank) {
        rankProgressBar->SetValue(rank);
    }).Owner(this);
    fullText->SetKey(isMission ? "storages_full_waiting" : "storages_full");
    const WorldSettingsData battle = Settings();
    const bool isContest = battle.isAllianceWarAttack || battle.isSoloTournamentAttack;  // whose loot comes at its end
    // One full storage is enough for the notice, even if the other has room. A lost attack without
    // damage or loot has _hasLoot false and shows none.
    const bool isFull =
        _hasLoot && !isContest && !battle.isSandbox && (IsFull(ResourceType::Cash) || IsFull(ResourceType::Flowers));
    fullText->Object()->SetActive(isFull);
    rewardsTitle->Object()->SetActive(!isFull);  // in its place
    // Overrides what ShowLimit chose earlier, so the two notices do not appear together.
    if (isFull) noRewards->SetActive(false);
    // The counting sound needs a gain in cash, flowers or rank; a battle that only cost rank stays
    // silent.
    if (!MiddlewareAudio::Instance || (_cash <= 0 && _flowers <= 0 && _rankChange <= 0)) return;
    MiddlewareAudio::Instance->PlayUI_BE_Stats();
    Tweens::After(1, this, [] { MiddlewareAudio::Instance->StopUI_BE_Stats(); });
}

// All of it stands in one row, which gets smaller the more was won.
void UICombatResultView::OnFrame() {
    UIView::OnFrame();
    auto row = itemTemplate->Object()->Parent();
    // With a panel 600 wide, a row of 800 is scaled to 0.75, while a row of 400 stays at 1 and is
    // not enlarged. The lower bound of 1 avoids dividing by zero while the row is empty. It is
    // worked out each frame because cards can join the row later.
    row->SetLocalScale(std::min(1.0f, loot->Rect()->Width() / std::max(row->Rect()->Width(), 1.0f)));
}

void UICombatResultView::ShowItems() {
    // Takes the list out of the view, so a second call would have nothing left to give away.
    auto items = std::exchange(_listOfItems, {});
    carousell->Init(items, [this](const Shared<ChestItem>& won) { ShowItem(won); });
    // Missions and the tutorial start showing the rewards at once; after other battles the
    // carousell is only prepared here.
    if (isMission || !Tutorial::IsDone()) carousell->ShowRewards();
}
void UICombatResultView::ShowItem(const Shared<ChestItem>& won) {
    auto card = SceneObject::CopyOf(Ptr<UIItemBattleReward>(itemTemplate), itemTemplate->Object()->Parent());
    card->Object()->SetActive(true);
    // Kept on the card because OnButtonPress needs it to open a chest.
    card->chestData = won;
    auto known = Managers::Collection()->GetItemDataById(won->item);
    // The collection's own entry is preferred; an item it does not know is described from the won
    // chest item itself.
    card->Initialize(known ? known : won->ToCollectionItem(), won->amount, won->level);
}
void UIItemBattleReward::OnButtonPress() {
    if (assignedData->category() != CollectionItemType::chest) return UIItemInfo::OnButtonPress();
    if (amountWhenInitialized < 1) return;
    // Once the chest is opened, the card is set up again with one less, so 3 becomes 2 and the
    // glow plays anew. At 0 the check above stops further presses.
    std::function<void()> opened =
        Bound(this, [this] { Initialize(assignedData, amountWhenInitialized - 1, forcedLevelToShow); });
    UICarousell::CheckForLootbox(chestData, opened);
}

Ptr<ButtonItemBase> UIItemBattleReward::Initialize(const Shared<CollectionItem>& data, int amountOfItems,
                                                   int levelToShow, bool forceInventoryIcon, bool hide1Amount) {
    UIItemInfo::Initialize(data, amountOfItems, levelToShow, forceInventoryIcon, hide1Amount);
    auto picture = _itemVisual->IconImage()->Object();
    // A card can be set up again while its last flash is running. Without cancelling and
    // resetting, the picture could start from a half-grown size.
    Tweens::Cancel(glow->Object());
    Tweens::Cancel(picture);
    glow->SetAlpha(0);
    glow->Object()->SetLocalScale(1);
    picture->SetLocalScale(1);
    Tweens::Alpha(glow, 1, 0.125f).ThereAndBack();
    Tweens::Scale(glow->Object(), 3, 0.25f).Easing(Ease::SineOut);
    Tweens::Scale(picture, 1.25f, 0.125f).Easing(Ease::SineInOut).ThereAndBack();
    return this;
}

void UICombatResultView::InitRewards() {
    // A defence that brought neither cash nor flowers skips the counting, and its counters stay
    // hidden; its items are still shown.
    if (!Settings().isDefense || _cash > 0 || _flowers > 0) CountLoot();
    ShowItems();
    EventsManager::TellGame("VICTORY_SCREEN_SHOW");
    // Shown last, since from here on the player can leave.
    returnButton->Object()->SetActive(true);
}

// ---- Leaving -------------------------------------------------------------------------------------------------------

// The next mission is only a press away.
static void GoToMissions(Ptr<UICombatResultView> result) {
    // Set here outright, because the window's Open leaves it false during the tutorial.
    HudManager::Instance->Combat->resultWasSeen = true;
    // The window is closed only after the fade, while the battle selection already opens below it
    // in the code and does not wait.
    Tweens::Alpha(result->_canvasGroup, 0, 0.135f).OnComplete([window = result->controller] { window->Close(); });
    GameUI::OpenWindow<UIWindowBattleSelection>()->ViewInstance<UIViewBattleSelection>()->OpenTabContent(3);
    if (auto sounds = MiddlewareAudio::Instance) sounds->PlayMusic(MusicType::District);  // the battle's music ends
    MusicManager::PlayNewBackground(MusicType::District);  // or it would be silent until the next battle
}

void UICombatResultView::OnGoHome() {
    // Comes before GoToMissions, which starts a new fade that should not be cancelled.
    Tweens::Cancel(this);
    returnButton->Object()->SetActive(false);  // once is enough
    // An event's own page waits at home.
    const bool isOfCampaign = isMission && !Settings().isEvent;
    isOfCampaign ? GoToMissions(this) : As<UIWindowCombatResult>(controller)->OnGoHome();
    Guard("the pools after a battle", [] { Pooling::Universal()->ResetPoolAmout(); });
    Network::Connector()->Send("LeaveBattleResults");
    // The timers that would end these sounds belong to this view and were cancelled above, so the
    // sounds have to be stopped by hand.
    if (MiddlewareAudio::Instance) {
        MiddlewareAudio::Instance->StopUI_BE_Percentage();
        MiddlewareAudio::Instance->StopUI_BE_Stats();
    }
    if (!Tutorial::IsDone())
        if (Ptr<TutorialEvents> events = Tutorial::Instance()->Events) events->RemoveAllCampUnits();
}

// ---- A number that counts ------------------------------------------------------------------------------------------

void BattleResultReward::Initialize(bool isEnabled, int current, int target, float timeForAction, bool plus,
                                    bool percentage, bool doFadeIn, bool putInCenter) {
    // A disabled figure is just hidden; its old values stay untouched.
    Object()->SetActive(isEnabled);
    if (!isEnabled) return;
    Object()->SetLocalPosition(
        {putInCenter ? MiddlePosition : OriginalPosition.x, OriginalPosition.y, OriginalPosition.z});
    startValue = current;
    targetValue = target;
    duration = timeForAction;
    usePlus = plus;
    usePercentage = percentage;
    elapsed = 0;
    Show(current);
    // With a fade the count waits until the figure has appeared, after a delay of 0.2 and a growth
    // of 0.25 seconds. Without one it starts on the next frame.
    isAnimating = !doFadeIn;
    if (!doFadeIn) return;
    auto group = Object()->Need<CanvasGroup>();
    group->SetAlpha(0);
    Object()->SetLocalScale({0, 1, 1});
    Tweens::Alpha(group, 1, 0.25f).Delay(0.2f);
    Tweens::Scale(Object(), 1, 0.25f).Delay(0.2f).Easing(Ease::BackOut).OnComplete([this] { isAnimating = true; });
}

void BattleResultReward::Show(int value) {
    // The text is rebuilt only when the whole number changes, although OnFrame calls this on each
    // animated frame.
    if (std::exchange(lastValue, value) == value) return;
    // The plus takes precedence over the percent sign: with both set, 5 reads "+5", but 0 reads
    // "0%".
    numberText->SetText(Format(usePlus && value > 0 ? "+{0}" : usePercentage ? "{0}%" : "{0}", value));
}
void BattleResultReward::OnFrame() {
    if (!isAnimating) return;
    elapsed += Time::Delta();
    // A duration of 0 or less jumps straight to the end instead of dividing by it.
    const float part = duration > 0 ? Clamp(elapsed / duration, 0, 1) : 1;
    // From 0 to 50 in 2 seconds, half a second gives a part of 0.25 and 12.5, cut to 12. Cutting
    // toward the start value also works downward: from 50 to 0 the same moment gives 50 - 12 = 38.
    const int value = startValue + Truncate(float(targetValue - startValue) * part);
    Show(value);
    isAnimating = value != targetValue;
}
