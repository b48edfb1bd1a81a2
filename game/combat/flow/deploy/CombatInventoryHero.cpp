/*
 * Runs a hero's card through two phases: until the hero lands it is something to send, afterwards
 * a health bar and an ability button. SetHero fills the card, and the spawn event hands over
 * commander, whose presence alone decides IsDeployed. From then on OnFrame advances health and
 * countdown, while RefreshState works out glow and usability anew from life, countdown and combat
 * points. ActivateAbility either goes straight on to UseAbility or leaves pendingAbilityActivation
 * set until another tap, the deselection or the hero's death.
 */
#include "game/combat/flow/deploy/CombatInventoryHero.h"

#include "game/account/Audio.h"
#include "game/army/UIUnit.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/behaviour/Actions.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/FillBars.h"

FIELDS(CownDownUIBase, cdImg, cdObj, txtCoundown)
FIELDS(CownDownPsSkillUIBase, HeroSkill, imgIcon)
FIELDS(CombatInventoryHero, BASE(CombatInventoryItem), CurrentTheme, BackgroundColor, fillbar, HealthBarParent,
       animationPivotPulseCoins, ActivateAbilityTextContainer, goesActiveReady, abilityCostHolder, abilityCost,
       cdUIActiveSkill, cdUIPassiveSkill)

static void Tell(const char* what, const CombatInventoryHero& card) {
    // Selecting hero 8000, for example, sends "Combat/Select/Hero/8000". Listeners match on this
    // text, so its shape must stay.
    EventsManager::TellGame(Format("Combat/{0}/Hero/{1}", what, card.iData->id));
}

// ---- Before it lands -----------------------------------------------------------------------------------------------

static std::string ThemeOf(int hero) {
    // An id outside this table yields an empty name, and SetHero then leaves CurrentTheme as the
    // card already had it.
    static const Map<int, std::string> themes{{8000, "red"},    {8001, "yellow"}, {8002, "blue"}, {8003, "cyan"},
                                              {8004, "violet"}, {8005, "green"},  {8006, "blue"}, {8007, "blue"}};
    return themes.Get(hero, "");
}

// Writes into the info it is given, since iData shares that object: UnitsReadyToCombat goes to 1
// here and back to 0 in UpdateAfterUsage. A hero without an ability is allowed, so actability may
// be null from here on.
void CombatInventoryHero::SetHero(const Shared<HeroInstanceInfo>& info, bool disabled) {
    iData = info;
    iData->UnitsReadyToCombat = 1;
    _isDisabled = disabled;
    actability = CombatTableManager::GetAbility(info->id);
    Object()->name = Format("CombatInventoryItem/{0}", info->id);
    SetElementId(Format("Combat/Select/Hero/{0}", info->id));
    _unitIcon->InitHero(Database::Characters()->GetCharacterData(info->id), info);
    if (std::string theme = ThemeOf(info->id); !theme.empty()) CurrentTheme = Database::UI()->GetCombatHeroTheme(theme);
    LoadTheme();
    abilityCostHolder->SetActive(actability && actability->cost > 0 && Tutorial::IsDone());
    abilityCost->SetText(ToText(actability ? actability->cost : 0));
    // Health bar, countdown and glow belong to the time after landing. RefreshState can't hide
    // them yet, as it returns early while the hero isn't deployed.
    HealthBarParent->SetActive(false);
    cdUIActiveSkill.cdObj->SetActive(false);
    ShowGlow(false);
}

void CombatInventoryHero::LoadTheme() {
    if (CurrentTheme) BackgroundColor->SetColor(CurrentTheme->BackgroundColor);
}

void CombatInventoryHero::EnableExistance() {
    _isDisabled = false;
    Object()->Need<CanvasGroup>()->SetAlpha(1);
}

void CombatInventoryHero::Select() {
    CombatInventoryItem::Select();
    // The camera goes to the hero when a tap has no ability to offer: there is none, or the points
    // don't suffice. Before landing this does nothing, because Focus needs a living commander.
    if (!actability || (IsDeployed() && !HasEnoughPoints())) Focus();
    auto story = GameUI::Conversation();
    // The hero speaks only before landing, and not over a conversation unless that allows game
    // voices.
    if (!IsDeployed() && (!story || story->CanDoGameVoice()))
        if (auto speech = _unitIcon->Data()->GetSpeech(SpeechId::audioPhraseSelectCombat)) speech->Play(Object());
    Tell("Select", *this);
}

void CombatInventoryHero::UpdateAfterUsage() {
    iData->UnitsReadyToCombat = 0;
    Object()->GetAbove<CombatInventory>()->OnItemActivated(this);
}

void CombatInventoryHero::OnDeploy() {
    Tell("Deploy", *this);
    // The first tutorial attack only gets its event. The other battles of the tutorial move the
    // selection on to the next card that can be used.
    if (CSimulationHacks::IsTutorialAttack1())
        EventsManager::TellGame("HERO_DEPLOYED");
    else if (!Tutorial::IsDone())
        Object()->GetAbove<CombatInventory>()->SelectFirstAvailable();
}

// ---- On the battlefield --------------------------------------------------------------------------------------------

bool CombatInventoryHero::IsAlive() const { return commander && commander->IsAlive(); }
// A hero without an ability never starts the countdown, so it counts as ready. What keeps its card
// from glowing is HasEnoughPoints, which is false without actability.
bool CombatInventoryHero::IsReady() const { return IsAlive() && !cdUIActiveSkill.icdTimer.IsCounting(); }
bool CombatInventoryHero::HasEnoughPoints() const {
    auto battle = CSimulationWorld::CurrentCombat();
    return battle && actability && battle->CombatPoints() >= actability->cost;
}

static void StartCountdown(CombatInventoryHero& card) {
    if (card.actability) card.cdUIActiveSkill.icdTimer.StartTimer(card.actability->newCharacterAbilityData.coolDown);
}

// The event is shared by all characters, so the hero is recognised by id and team together; the
// other side may field the same hero. Setting commander is what turns the card into a deployed
// one.
void CombatInventoryHero::OnCharacterSpawned(Ptr<CsCharacterVisuals> visual) {
    auto object = visual->Data();
    if (!iData || !object->AsHero() || object->baseStats.id != iData->id || object->team != iData->teamType) return;
    commander = object->AsHero();
    commanderVisual = visual;
    // The ability starts on its countdown, not ready. This has to come before RefreshState, which
    // would otherwise light the glow for a moment if the points suffice.
    StartCountdown(*this);
    RefreshState();
    Object()->GetAbove<CombatInventory>()->ShowWarningMessageWhenNoUnits(this, false);
}

// commander stays set after death. That way IsDeployed remains true and IsDead becomes true, and
// the card can't be picked to send the hero again.
void CombatInventoryHero::OnCharacterDied(Ptr<CsBaseVisuals> visual) {
    if (!commanderVisual || visual != commanderVisual) return;
    SetPending(false);
    RefreshState();
}

void CombatInventoryHero::OnAbilityReady(int unitId) {
    if (iData && unitId == iData->id) RefreshState();
}

void CombatInventoryHero::RefreshState() {
    if (!IsDeployed()) return;
    HealthBarParent->SetActive(IsAlive());
    if (!IsAlive()) {
        // OnFrame stops at once for a dead hero, so whatever it last showed would stay on the card
        // if it weren't hidden here.
        cdUIActiveSkill.cdObj->SetActive(false);
        for (auto& skill : cdUIPassiveSkill) skill.imgIcon->SetActive(false);
    }
    ShowGlow(!WorldSettingsData::Current().isReplay && IsReady() && HasEnoughPoints());  // nobody can tap a replay
    ShowUsable(IsAlive());
}

void CombatInventoryHero::ShowGlow(bool shown) {
    for (auto& object : goesActiveReady) object->SetActive(shown);
    if (ActivateAbilityTextContainer) ActivateAbilityTextContainer->SetActive(shown);
    if (!animationPivotPulseCoins) return;
    // RefreshState also calls this while the card already glows. Cancelling and going back to
    // scale 1 keeps pulses from piling up or starting from a half-grown size.
    Tweens::Cancel(animationPivotPulseCoins);
    animationPivotPulseCoins->SetLocalScale(1);
    if (shown) Tweens::Scale(animationPivotPulseCoins, 1.15f, 0.45f).ThereAndBack(-1).Unscaled();
}

void CombatInventoryHero::OnFrame() {
    if (!IsAlive()) return;
    // A share from 0 to 1: 450 of 600 hitpoints give 0.75. The lower bound of 1 avoids a division
    // by zero.
    fillbar->current = float(commander->hp) / float(std::max(commander->stats.maximumHealth, 1));
    if (fillbar->current != fillbar->_cachedCurrent) fillbar->Set();

    auto& [image, holder, seconds, timer] = cdUIActiveSkill;
    // Readiness is taken before and after the timer moves, so RefreshState runs once, in the frame
    // in which the countdown ends, and not in each frame.
    const bool wasReady = IsReady();
    timer.OnUpdate();
    if (timer.IsCounting()) {
        image->SetFill(timer.RemainingTime() / timer.StartTime());
        seconds->SetText(ToText(ToInt(timer.RemainingTime())));
    }
    holder->SetActive(timer.IsCounting());
    if (wasReady != IsReady()) RefreshState();

    for (auto& skill : cdUIPassiveSkill)
        skill.imgIcon->SetActive(skill.HeroSkill == 3   ? commanderVisual->IsInvisible()
                                 : skill.HeroSkill == 2 ? commanderVisual->IsMultiSlash()
                                                        : false);
}

// ---- Its ability ---------------------------------------------------------------------------------------------------

void CombatInventoryHero::SetPending(bool pending) {
    // Clearing what isn't pending leaves the overlay alone. Passing true needs an actability for
    // the name, which ActivateAbility has checked by then.
    if (!pending && !pendingAbilityActivation) return;
    pendingAbilityActivation = pending;
    Ptr<HudManager> hud = HudManager::Instance;
    if (hud && hud->Combat) hud->Combat->ToggleAbilityOverlayIndicator(pending, pending ? Words(actability->name) : "");
}

bool CombatInventoryHero::HasTarget() const {
    if (!IsAlive()) return false;
    static constexpr int wallDepth = 3;
    // Looks 5 further than the ability's own radius, converted to the units of the simulation.
    // With a radius of 20, buildings within 25 count.
    const int reach = CSConverter::Distance(actability->radius + 5);
    CSimulationLogic& field = *CSimulationWorld::CurrentCombat()->Logic;
    return field.GetClosestTargetsAvoidingWalls(commander->Position(), CsGroupType::EnemyBuilding, reach, 1, wallDepth)
               .Count() > 0;
}

// Without a building in reach it waits for the next tap or deselection.
void CombatInventoryHero::ActivateAbility() {
    if (!IsAlive() || !actability) return;
    // A tap during the countdown also drops an earlier request that still waits.
    if (!IsReady()) return SetPending(false);
    if (_isDisabled) Tweens::Fade(Object()->Need<CanvasGroup>(), false, 0.25f);
    if (CSimulationHacks::IsTutorialAttack1()) EventsManager::TellGame("PREP_ACTIVATE_ABILITY");
    Tell("ActivateAbility", *this);
    // Set before the search for a target, so that the early return below leaves the request
    // standing. When there is a target, UseAbility clears it again.
    SetPending(true);
    if (!HasTarget()) return SystemMessages::AddWarningMessage(Words("combat_no_target"));
    commanderVisual->VisibleIntermediately();
    // Must precede UseAbility: its RefreshState then finds the hero not ready and puts out the
    // glow.
    StartCountdown(*this);
    UseAbility(commanderVisual->Object()->Position());
}

// Doesn't start the countdown; ActivateAbility does that just before calling.
void CombatInventoryHero::UseAbility(const Vector3& position) {
    if (!IsAlive()) return;
    CSimulationWorld::Instance->AddAbility(position, this);
    Player::Combat()->LogUse("AbilityUsed");
    SetPending(false);
    RefreshState();
}

void CombatInventoryHero::Deselect() {
    // Last chance for a waiting ability. HasTarget is asked first because ActivateAbility would
    // show the warning again; without a target the request simply lapses. After a successful use
    // the second SetPending finds nothing left to clear.
    if (pendingAbilityActivation) {
        if (HasTarget()) ActivateAbility();
        SetPending(false);
    }
    CombatInventoryItem::Deselect();
}

void CombatInventoryHero::Focus() {
    if (!IsAlive() || !commanderVisual || !SimpleCamera::Instance) return;
    CameraMovementSettings flight;
    flight.Mode = CameraMovementSettings::CameraOperationType::FollowObject;
    flight.canCancel = flight.startFromCurrentZoom = flight.startFromCurrentPosition = true;
    flight.followObject = commanderVisual->Object();
    flight.followSpeed = 0.5f;
    flight.enableInputOnFinish = true;
    SimpleCamera::Instance->advanced->Play(flight);
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void CombatInventoryHero::OnEnabled() {
    CombatInventoryItem::OnEnabled();
    CsCharacterVisuals::OnCharacterSpawned.Add(this, &CombatInventoryHero::OnCharacterSpawned);
    CsBaseVisuals::OnDied.Add(this, &CombatInventoryHero::OnCharacterDied);
    CSAction::EventAbilityReady::OnExecute.Add(this, &CombatInventoryHero::OnAbilityReady);
}
void CombatInventoryHero::OnDisabled() {
    CombatInventoryItem::OnDisabled();
    CsCharacterVisuals::OnCharacterSpawned.Remove(this, &CombatInventoryHero::OnCharacterSpawned);
    CsBaseVisuals::OnDied.Remove(this, &CombatInventoryHero::OnCharacterDied);
    CSAction::EventAbilityReady::OnExecute.Remove(this, &CombatInventoryHero::OnAbilityReady);
}
