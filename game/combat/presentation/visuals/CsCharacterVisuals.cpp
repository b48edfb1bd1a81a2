/*
 * Shows one combat unit, hero or follower, by following its simulation object. Spawning takes a
 * model from the pool or copies a prefab, then sets skin, team marks and voice. RefreshOther
 * copies position and facing once per simulation step and asks for walk or idle; such requests
 * only set `targetAnim` and `switchAnimAt`, and OnFrame plays them when due, while PlayNow skips
 * that wait. Rim lights are counted by type, and invisibility runs on a timer that can be cut
 * short. On death a follower gives its model back after a delay, so `LevelRenderer` may be null
 * and is tested before use.
 */
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"

#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/army/HelperForCharacterInstance.h"
#include "game/boot/GameLogic.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/models/UnitKindModels.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/effects/HeroEffect.h"
#include "game/combat/presentation/visuals/CharacterDeathVFX.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/ICombatField.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/GameUI.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/market/SkinLogic.h"
#include "game/render/quality/MaterialTypeSelection.h"
#include "game/render/quality/QualityLevelManager.h"
#include "game/render/ui/RenderComponents.h"
#include "game/tutorial/dialogue/UIStory.h"

FIELDS(CsCharacterVisuals, BASE(CsBaseVisuals), visualLogic, shadowToManage, _projectileTarget, characterEffects,
       underCircleParent, indicatorHolder, inGameHeroDialogue, characterDeathVFX, RimTestData)

Lasting<Event<Ptr<CsCharacterVisuals>>> CsCharacterVisuals::OnCharacterSpawned;

using State = InstantCharacterAnimation;

// Friendly means the attacking side here. It says nothing about whose units the player sees as his
// own; SetTeam asks SideOf for that.
static bool IsAttacking(const CsCharacterVisuals& unit) { return unit._data->team == TeamType::Friendly; }
static Ptr<CsHero> HeroOf(const CsCharacterVisuals& unit) { return unit._data ? unit._data->AsHero() : nullptr; }
static bool Flies(const CsCharacterVisuals& unit) { return unit._data->baseStats.movementType == MovementType::Air; }

static void Show(const Ref<SceneObject>& part, bool shown) {
    if (part) part->SetActive(shown);
}
static void LookAlong(CsCharacterVisuals& unit, Vector3 way) {
    // The height is dropped so that the model never tilts. A way of almost no length has no
    // direction, so a target straight above leaves the rotation as it was. Only the model turns,
    // not the unit's own object.
    way.y = 0;
    if (unit.LevelRenderer && way.Length() > 0.001f) unit.LevelRenderer->Object()->SetRotation(Quaternion::Look(way));
}
static void TurnTo(CsCharacterVisuals& unit, const Vector3& point) {
    LookAlong(unit, point - unit.Object()->Position());
}

CharacterType CsCharacterVisuals::CharType() const { return CharacterType(_data->baseStats.id); }
Ptr<::MaterialTypeSelection> CsCharacterVisuals::MaterialTypeSelection() {
    // Looked up on first use and kept; while nothing has been found, each call searches again.
    if (!_typeSelection) _typeSelection = Object()->GetBelow<::MaterialTypeSelection>(true);
    return _typeSelection;
}

// ---- It joins the battle

void CsCharacterVisuals::OnEnabled() {
    // AddOnce fires a single time, so OnDisabled has something to remove only if the unit goes
    // before the fight ends.
    CSimulationEvents::OnCombatFinished.AddOnce(this, &CsCharacterVisuals::CombatFinished);
}
void CsCharacterVisuals::OnDisabled() {
    CSimulationEvents::OnCombatFinished.Remove(this, &CsCharacterVisuals::CombatFinished);
}
static void WearSkin(CsCharacterVisuals& unit) {
    auto skins = GameLogic::Instance()->SkinLogic;
    if (!skins || !unit.LevelRenderer) return;
    int kind = unit._data->baseStats.id;
    auto worn =
        IsAttacking(unit) ? skins->GetAttackerEquippedItemByType(kind) : skins->GetOtherEquippedItemByType(kind);
    unit.LevelRenderer->SetColorScheme(worn ? worn->color : 0);
}
void CsCharacterVisuals::OnSpawn(Ptr<CsObject> data) {
    // Both fields must be set before the base call, because CreateLevelRenderer reads them for the
    // name and to initialise the model.
    unitData = data->AsUnit();
    DatabaseRef = Database::Characters()->GetCharacterData(data->baseStats.id);
    CsBaseVisuals::OnSpawn(data);
    data->OnChunkChanged.Add(this, &CsCharacterVisuals::ChunkChanged);
    data->OnBuffActivated.Add(this, &CsCharacterVisuals::OnBuffActivated);
    data->OnBuffRemoved.Add(this, &CsCharacterVisuals::OnBuffRemoved);
    data->OnVisibilityChanged.Add(this, &CsCharacterVisuals::OnVisibilityChanged);
    if (IsInvisible()) OnVisibilityChanged(false);  // as whom it was shown before
    if (visualLogic) visualLogic->SetAnimatorPropFromDatabase();
    bool isDefendingCritter = !IsAttacking(*this) && CharType() == CharacterType::Critter;
    if (CharType() == CharacterType::RogueSolo || isDefendingCritter) Show(shadowToManage, false);
    // Attackers and defending critters play their appearance. A defending hero is only turned to a
    // fixed 225 degrees, and other defenders are left as they stand.
    if (IsAttacking(*this) || isDefendingCritter)
        PlayAppearAnimation();
    else if (HeroOf(*this) && LevelRenderer)
        LevelRenderer->Object()->SetEuler({0, 225, 0});
    WearSkin(*this);
    bool isLesson = CSimulationHacks::IsTutorialAttack1() && CSimulationHacks::HasTutorialOverrides();
    // Speak keeps one voice at a time, so for units that have just appeared this sound takes over
    // from the phrase begun in PlayAppearAnimation. If audioDeploy() gives null, that phrase goes
    // on.
    if (!HeroOf(*this) && !isLesson && DatabaseRef) Speak(DatabaseRef->audioDeploy());
    if (MiddlewareAudio::Instance && DatabaseRef)
        MiddlewareAudio::Instance->PlayUnitBattleEntrance(DatabaseRef->CharacterSwitch());
    SetTeam();
    // Raised last, so listeners get a unit that already has its model, skin and team marks.
    OnCharacterSpawned.Raise(this);
}

// Gives a fresh copy of the prefab, or null when the id has no data or the level has no prefab.
Ptr<CharacterLevelRenderer> CsCharacterVisuals::GetUnitRenderer(int id, int level, TeamType team) {
    auto data = Database::Characters()->GetCharacterData(id);
    auto looks = data ? data->GetLevelPrefab(level) : nullptr;
    return looks ? looks->Copy()->Get<CharacterLevelRenderer>() : nullptr;
}
void CsCharacterVisuals::CreateLevelRenderer() {
    auto& stats = _data->baseStats;
    // Cleared first, so that the fallback below judges only what the pool gave and not a model
    // from before.
    LevelRenderer = nullptr;
    if (auto pool = GameElemetPool::Instance)
        LevelRenderer =
            pool->GetCharacterLevelRenderer(stats.id, stats.level, WorldSettingsData::Current().isBattleReplay);
    if (!LevelRenderer) LevelRenderer = GetUnitRenderer(stats.id, stats.level, _data->team);
    // Named before the early return, so a unit without a model or data can still be found; the id
    // then stands in for the name.
    Object()->name = Format("[Unit] {0} (lvl {1}) [{2}]", DatabaseRef ? DatabaseRef->_name : ToText(stats.id),
                            stats.level, _data->combatIdx % 10000);
    if (!LevelRenderer || !DatabaseRef) return;
    LevelRenderer->InitOnSpawn(unitData);
    LevelRenderer->InitUnitMaterial();
    LevelRenderer->Initialize(DatabaseRef, LodQualityEnum::Low);
    auto model = LevelRenderer->Object();
    model->SetParent(Object(), false);
    // This 0.01 comes on top of the 0.01 that RefreshOther adds to the unit itself.
    model->SetLocalPosition({0, 0.01f, 0});
    if (visualLogic) {
        // The list is rebuilt from the new model, since animators left from an earlier one would
        // be driven in its place.
        visualLogic->AnimationController.Clear();
        for (auto* animator : model->GetAllBelow<Animator>(true)) visualLogic->AnimationController.Add(animator);
        visualLogic->ModelRotator = model;
        visualLogic->IsFlying = Flies(*this);
    }
    LevelRenderer->InitForCombat();
    LevelRenderer->SpawnAnimationExtra();
    auto hero = HeroOf(*this);
    // Only heroes drawn by a CapoLevelRenderer go on to weapon and gear; every other unit is
    // finished here.
    if (!hero || !As<CapoLevelRenderer>(LevelRenderer)) return;
    if (visualLogic)
        visualLogic->OnSetWeapon(hero->heroInfo->Has(CapoAttachmentType::WEAPON),
                                 HelperForCharacterInstance::SpecialWeapon(hero->heroInfo));
    LevelRenderer->InitializeCustom(hero->heroInfo, LodQualityEnum::Low, false, unitData);
}
static Ptr<CSimulationDraw> Drawing() {
    return CSimulationWorld::Instance ? CSimulationWorld::Instance->combatDraw.Get() : nullptr;
}
static bool MaySpeak() {
    auto story = GameUI::Conversation();
    // With no story present units may speak; otherwise the story decides.
    return !story || story->CanDoGameVoice();
}
void CsCharacterVisuals::PlayAppearAnimation() {
    SetTargetState(State::Appear, 0);
    bool isHero = HeroOf(*this) != nullptr, isLesson = CSimulationHacks::IsTutorialAttack1();
    // Drawing() is asked for attackers alone, so a defending critter plays the animation without
    // the deploy effect.
    if (auto drawing = IsAttacking(*this) ? Drawing() : nullptr) {
        if (isHero)
            drawing->AddAction(CSDraw::CreateCharacterEffect{_data->combatIdx, CharacterEffectType::Spawn, false});
        else
            drawing->AddAction(CSDraw::SpawnSpriticle{_data->Position(), "troop_deploy", 0});
    }
    if (!DatabaseRef) return;
    if (!isHero) return Speak(SpeechId::audioPhraseDeployUnit);
    // In the first tutorial attack a hero appears without sound or phrase.
    if (isLesson) return;
    // Played directly and not through Speak, because the phrase on the next line would otherwise
    // stop it at once.
    if (auto sound = DatabaseRef->audioDeploy(); sound && IsAttacking(*this)) sound->Play(Object());
    Speak(SpeechId::audioPhraseDeploy);
}
// Players find their heroes in the crowd by it.
static void ShowCircle(const CsCharacterVisuals& hero) {
    auto effects = hero.characterEffects.Get();
    if (!effects) return;
    // A reference, so the circle made below is stored in the effects and reused on the next call.
    auto& circle = effects->effectActiveCircle;
    if (!circle) circle = Templates::Make<ActiveCircle>("looks/HeroCircle", effects->Object());
    circle->ToggleByHero(hero._data->baseStats.id);
    circle->RunBattle();
}
void CsCharacterVisuals::SetTeam() {
    bool isOwn = SideOf(*_data) == TeamType::Friendly;
    // Only the player's own followers on the ground keep this shadow. Enemies, heroes and flyers
    // lose it.
    if (!isOwn || HeroOf(*this) || Flies(*this)) Show(shadowToManage, false);
    // The player's own units end here: an attacking hero gets the circle, the rest get nothing
    // more.
    if (isOwn) return HeroOf(*this) && IsAttacking(*this) ? ShowCircle(*this) : void();
    // Enemy followers also get a circle below them, while an enemy hero is marked by the rim
    // alone.
    if (!HeroOf(*this) && indicatorHolder) {
        indicatorHolder->SetLocalPosition({0, -0.3f, 0.05f});
        if (auto circle = Database::PrefabsS()->enemyCircle) circle->Copy(indicatorHolder);
    }
    SetCurrentRim(VisualUnitEffectType::Enemy);
}

// ---- Once a step it follows the simulation

void CsCharacterVisuals::RefreshOther(bool forceUpdate) {
    CsBaseVisuals::RefreshOther(false);
    int step = _data->field ? _data->field->Step() : 0;
    // Calls can come more often than steps, so the same step is handled once unless a refresh is
    // forced.
    if (_cachedStep == step && !forceUpdate) return;
    _cachedStep = step;
    // A unit still above the ground counts as moving even if its position stands still, or its
    // height would freeze halfway down from a wall.
    bool hasMoved = forceUpdate || _cachedJumpHeight > 0.01f || _data->Position() != _cachedPosition;
    if (hasMoved) {
        _cachedPosition = _data->Position();
        _cachedJumpHeight = JumpHeight();
        // A stunned defender is lifted by 0.25, but only on a forced refresh. Its next ordinary
        // move sets it down again.
        bool isCaught = forceUpdate && !IsAttacking(*this) && _data->stunned;
        Vector3 place = CSimulationDraw::GetPos(_cachedPosition);
        place.y += _data->baseStats.groundOffset + 0.01f + (isCaught ? 0.25f : 0) + _cachedJumpHeight;
        Object()->SetPosition(place);
    }
    // A forced refresh places the unit without making it walk.
    SetIsWalking(hasMoved && !forceUpdate);
    auto facing = unitData ? unitData->FacingPosition() : std::nullopt;
    // While an ability runs, the model keeps the direction the ability gave it.
    if (facing && !isBusyWithAbility) TurnTo(*this, CSimulationDraw::GetPos(*facing));
}
void CsCharacterVisuals::SetIsWalking(bool value) {
    _isWalking = value;
    // Flyers have no walk cycle here, and a special animation is not broken off by moving or
    // standing.
    if (Flies(*this) || targetAnim == State::Special) return;
    // Walking starts at once, idling 0.1 seconds late. If the unit moves on within that time the
    // target is Walk again, which is still playing, so a short halt causes no flicker. Standing
    // does not cut off Appear, but walking does.
    if (value)
        SetTargetState(IsWallRiding() ? State::Jump : State::Walk, 0);
    else if (targetAnim != State::Appear)
        SetTargetState(State::Idle, 0.1f);
}

// ---- Its animation

void CsCharacterVisuals::OnFrame() {
    CsBaseVisuals::OnFrame();
    bool isDue = currentAnim != targetAnim && targetAnim != State::None && Time::Now() >= switchAnimAt;
    // A rooted unit keeps its pose. The change stays due and is played once the root is gone.
    if (!isDue || !_data || _data->rooted) return;
    // The exchange runs only when the target is Appear, so other animations do not use it up. The
    // first Appear plays; while the flag is set later ones are dropped.
    if (targetAnim == State::Appear && std::exchange(hasAppeared, true)) return;
    PlayNow(targetAnim, Animator::FromStart);
}
void CsCharacterVisuals::PlayNow(State anim, float normalizedTime) {
    // Both are set together, so OnFrame finds nothing due and a delayed change still waiting is
    // dropped.
    currentAnim = targetAnim = anim;
    if (visualLogic) visualLogic->PlayInstant(anim, normalizedTime);
    if (LevelRenderer) LevelRenderer->OnInstantAnimationChanged(anim);
}
void CsCharacterVisuals::SetTargetState(State state, float delay) {
    // Asking again for the same state must not push the switch back. RefreshOther repeats Idle on
    // each step, and the 0.1 seconds would otherwise start over each time.
    if (targetAnim == state) return;
    targetAnim = state;
    switchAnimAt = Time::Now() + delay;
}
void CsCharacterVisuals::SetStateAndReset(State state, float delay) {
    // The earlier timer is stopped, or it could end the new state too soon when both are the same.
    animationRestRoutine.Stop();
    animationRestRoutine = StartRoutine(SetStateAndResetRoutine(state, delay));
}
Routine CsCharacterVisuals::SetStateAndResetRoutine(State state, float delay) {
    SetTargetState(state, 0);
    co_await Seconds(delay);
    // Cleared only if nobody has asked for something else meanwhile. None makes OnFrame play
    // nothing, so what is on screen stays.
    if (targetAnim == state) SetTargetState(State::None, 0);
}
void CsCharacterVisuals::PlayAnimation(CharacterAction action) {
    if (visualLogic) visualLogic->PlayAnimation(action);
}
void CsCharacterVisuals::PlayAppearJumpAnimation(const Vector3& appearPoint) {
    if (auto critter = As<CritterLevel>(LevelRenderer)) critter->OnAppearAnimation(appearPoint);
}
void CsCharacterVisuals::SetRogueSoloState(bool isActivated) {
    if (visualLogic) visualLogic->SetRogueSoloState(isActivated);
    if (LevelRenderer) LevelRenderer->SetRogueSoloState(unitData, isActivated);
}
void CsCharacterVisuals::CombatFinished() {
    // Only units still alive react to the end of the fight.
    if (!_data || !_data->IsAlive() || !visualLogic) return;
    bool cheers = DatabaseRef && DatabaseRef->hasBattleEndAnim;
    if (cheers)
        visualLogic->PlaySpecialAnimation(-1);
    else
        visualLogic->PlayIdleAnimation();
    // Keeps the walk logic in line with what was just started; Special also stops SetIsWalking
    // from replacing the cheer.
    SetTargetState(cheers ? State::Special : State::Idle, 0);
}

// ---- Some jump over walls

struct WallJump {
    // `height` is how far the unit stands above the ground on a wall, `seconds` the time for going
    // up and again for coming down. A height of 0 means the kind does not jump.
    float height = 0, seconds = 0;
};
static WallJump JumpOf(const CsCharacterVisuals& unit) {
    switch (unit.CharType()) {
        case CharacterType::Phage:
            return {0.4f, 0.2f};
        case CharacterType::Saboteur:
            return {0.95f, 0.05f};
        default:
            return {};
    }
}
float CsCharacterVisuals::JumpHeight() const {
    auto jump = JumpOf(*this);
    if (jump.height == 0) return 0;
    float now = Time::Now();
    // Going up, `rise` runs from 0 to 1 while `fall` is 0. Coming down, `rise` is 0 and `fall`
    // runs from 1 to 0. With height 0.4 and 0.2 seconds, 0.1 seconds after the jump gives 0.4 *
    // 0.5 = 0.2, and 0.05 seconds after leaving the wall gives 0.4 * 0.75 = 0.3.
    float rise = now < jumpTime ? 0 : std::min((now - jumpTime) / jump.seconds, 1.0f);
    float fall = now < landTime ? 1 : 1 - std::min((now - landTime) / jump.seconds, 1.0f);
    return jump.height * (rise + fall);
}
void CsCharacterVisuals::ChunkChanged(int2 chunk) {
    if (JumpOf(*this).height == 0) return;
    auto* below = _data->field->GetBuildingAt(chunk);
    bool onWall = below && below->baseStats.objectType == CsObjectType::Wall;
    // Only getting on or off matters. Going from one wall piece to the next must not start the
    // jump again.
    if (onWall == IsWallRiding()) return;
    if (onWall) PlayNow(State::Jump, Animator::FromStart);
    // INFINITY keeps `rise` at 0 after the unit has left the wall. On the way up `landTime` is put
    // 100 seconds back, far beyond the length of a fall, so `fall` is 0 from the first moment.
    jumpTime = onWall ? Time::Now() : INFINITY;
    landTime = Time::Now() - (onWall ? 100 : 0);
}

// ---- Its attacks

static float PrepareAttack(CsCharacterVisuals& unit, const Vector3& point) {
    // Common to both kinds of attack: turns to the point, starts the animation and returns the
    // seconds until the shot leaves.
    TurnTo(unit, point);
    unit._cachedRotation = int2::zero;
    float delay = CSConverter::WorldSeconds(unit._data->baseStats.attackAnimationDelay);
    if (unit.visualLogic) unit.visualLogic->PlayAttackAnimation(delay);
    // `targetAnim` is left alone, so a unit that should still be walking now differs from it and
    // gets its walk back. The next line holds that until 0.1 seconds after the shot: a delay of
    // 0.3 gives 0.4. A new target state sets its own time and may cut in earlier.
    unit.currentAnim = State::Idle;
    unit.switchAnimAt = Time::Now() + delay + 0.1f;
    return delay;
}
void CsCharacterVisuals::PlayAttackAnimation(Ptr<CsBaseVisuals> target) {
    // The target must not be null. Its position is read once for turning, while the target itself
    // goes to ShootAt.
    float delay = PrepareAttack(*this, target->Object()->Position());
    float flight = CSConverter::WorldSeconds(_data->baseStats.projectileTravelTime);
    if (LevelRenderer) LevelRenderer->ShootAt(target, delay, flight, _data, this);
}
void CsCharacterVisuals::PlayAttackAnimation(const Vector3& point) {
    float delay = PrepareAttack(*this, point);
    float flight = CSConverter::WorldSeconds(_data->baseStats.projectileTravelTime);
    if (LevelRenderer) LevelRenderer->ShootAt(point, delay, flight, _data);
}
Vector3 CsCharacterVisuals::GetBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    // A target point on the model comes first. Failing that, the projectile target or the unit's
    // own position is used, raised by 0.6 or 1 for flyers.
    if (LevelRenderer && LevelRenderer->TargetPoint) return LevelRenderer->TargetPoint->Position();
    Vector3 place = (_projectileTarget ? _projectileTarget.Get() : Object())->Position();
    if (Flies(*this)) place.y += _projectileTarget ? 0.6f : 1;
    return place;
}
Vector3 CsCharacterVisuals::GetRandomBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    Vector3 place = Object()->Position();
    // Shots at ground units spread over the body's height; flyers are hit at their exact position.
    if (!Flies(*this)) place.y += Random::Shared().Range(0.1f, 0.6f);
    return place;
}
Routine CsCharacterVisuals::IERotateToTargetInTime(Vector3 position, float duration) {
    // A second call during a turn ends at once, so two routines never pull the model in different
    // directions.
    if (std::exchange(isRotating, true)) co_return;
    // The way is fixed at the start, so walking on does not change it. It is applied again each
    // frame, because RefreshOther may turn the model in between.
    Vector3 way = position - Object()->Position();
    for (float end = Time::Now() + duration; Time::Now() < end;) {
        LookAlong(*this, way);
        co_await NextFrame();
    }
    isRotating = false;
    _cachedRotation = int2::zero;
}
void CsCharacterVisuals::LookAtVectorRight() { LookAlong(*this, Object()->Position() + Vector3::Right); }
void CsCharacterVisuals::LookAtVectorCustom(const Vector3& custom) { LookAlong(*this, custom); }

// ---- The light around its edge: the one that came first is seen

void CsCharacterVisuals::SetRimState(VisualUnitEffectType type, bool state) {
    if (state) {
        // The first rim is shown; others that come while it lasts are only counted. The check must
        // come before the count goes up, or the counter would never be empty here.
        if (rimCounter.Empty()) SetCurrentRim(type);
        rimCounter.Need(type)++;
        return;
    }
    auto count = rimCounter.Find(type);
    // Two sources of one type count to 2, so the first to end leaves 1 and the light stays. Ending
    // a type that was never counted does nothing.
    if (!count || --*count > 0) return;
    // Removed before the next rim is chosen, or the ended type could be picked again. If the type
    // was not the one on show, nothing visible changes.
    rimCounter.Remove(type);
    if (type == currentRim) UseRimFromCounter();
}
void CsCharacterVisuals::UseRimFromCounter() {
    SetCurrentRim(rimCounter.Empty() ? VisualUnitEffectType::None : (*rimCounter.begin()).key);
}
void CsCharacterVisuals::SetCurrentRim(VisualUnitEffectType type) {
    if (!LevelRenderer) return;
    currentRim = type;
    // A clone keeps its own look, but `currentRim` is recorded all the same so that the counting
    // stays right. A type without settings gets the defaults.
    if (!_data->baseStats.isClone) LevelRenderer->SetRimSettings(Database::Materials()->rimSettings.Get(type, {}));
}

// ---- Invisible heroes

static void Dress(CsCharacterVisuals& unit, Ptr<Material> material) {
    if (!unit.LevelRenderer) return;
    for (auto& renderer : unit.LevelRenderer->charMainRenders)
        if (renderer) renderer->SetMaterial(material);
}
void CsCharacterVisuals::SetMaterialById(const std::string& matId) {
    auto material = Database::Materials()->GetMaterialById(matId);
    // An unknown id leaves the unit's looks as they are.
    if (!material) return;
    if (auto selection = MaterialTypeSelection())
        selection->SetMaterialToObject(material);
    else
        Dress(*this, material);
}
void CsCharacterVisuals::ResetMaterial() {
    // With a selection component the ordinary material depends on the quality level, so it is
    // chosen afresh and not remembered from before.
    if (auto selection = MaterialTypeSelection())
        selection->SetMaterial(QualityLevelManager::IsUnlit());
    else
        Dress(*this, nullptr);
}
void CsCharacterVisuals::OnVisibilityChanged(bool isInvisible) {
    _isInvisible = isInvisible;
    if (isInvisible)
        SetMaterialById("invisible");
    else
        ResetMaterial();
}
static Routine StayInvisible(Ref<CsCharacterVisuals> unit, float seconds) {
    unit->OnVisibilityChanged(true);
    co_await Seconds(seconds);
    // The unit may be destroyed during the wait, so the reference is tested before use.
    if (unit) unit->VisibleIntermediately();
}
void CsCharacterVisuals::PlayInvisibleInTime(float timer, std::function<void(Ptr<CsCharacterVisuals>)> completedCB) {
    // A new call ends the old timer and replaces its callback, which is then never run.
    corInvisible.Stop();
    _invisibleCB = std::move(completedCB);
    if (!IsInvisible()) corInvisible = StartRoutine(StayInvisible(this, timer));
}
void CsCharacterVisuals::VisibleIntermediately() {
    // Makes a second call harmless, whether the timer ran out or someone ended it early.
    if (!IsInvisible()) return;
    corInvisible.Stop();
    OnVisibilityChanged(false);
    // The callback is taken out before it runs. It is told only once, and it may start a new
    // invisibility without losing the callback set there.
    if (auto tell = std::exchange(_invisibleCB, {})) tell(this);
}

// ---- Voice

void CsCharacterVisuals::Speak(SpeechId sound) {
    if (DatabaseRef) Speak(DatabaseRef->GetSpeech(sound));
}
void CsCharacterVisuals::Speak(Ptr<AudioData> data) {
    // Null leaves the current voice running. Any other sound stops it, even when the story then
    // forbids the new one.
    if (!data) return;
    if (_voice) _voice->Stop();
    _voice = MaySpeak() ? data->Play(Object()) : nullptr;
}
static Ptr<AttachmentData> WeaponOf(const CsCharacterVisuals& unit) {
    // Only attacking heroes are looked at, so a defending hero counts as unarmed here and makes no
    // shooting or reloading sound.
    auto hero = IsAttacking(unit) ? HeroOf(unit) : nullptr;
    bool isArmed = hero && hero->heroInfo && hero->heroInfo->Has(CapoAttachmentType::WEAPON);
    return isArmed ? HelperForCharacterInstance::DataRef(hero->heroInfo->weapon) : nullptr;
}
void CsCharacterVisuals::OnShootSound() {
    Ptr<AudioData> sound;
    if (auto weapon = WeaponOf(*this))
        sound = weapon->audioShoot;
    else if (!HeroOf(*this) && DatabaseRef)
        sound = DatabaseRef->audioFollowerAttack;
    if (sound) sound->Play(Object());
}
void CsCharacterVisuals::OnReloadSound() {
    auto weapon = WeaponOf(*this);
    if (weapon && weapon->audioReload) weapon->audioReload->Play(Object());
}

// ---- What happens to it

void CsCharacterVisuals::OnBuffActivated(CsBuffId buffId) {
    if (LevelRenderer) LevelRenderer->OnBuffActivated(buffId);
}
void CsCharacterVisuals::OnBuffRemoved(CsBuffId buffId) {
    if (LevelRenderer) LevelRenderer->OnBuffRemoved(buffId);
}
void CsCharacterVisuals::OnHeal(Ptr<CsObject> healer) {
    if (characterEffects) characterEffects->PlayHeal();
}
void CsCharacterVisuals::PlayDeathAnimation() {
    if (visualLogic) visualLogic->PlayDeathAnimation();
    // Sets current and target state together, so a walk or idle still waiting cannot raise the
    // dead unit.
    PlayNow(State::Death_Idle, Animator::FromStart);
    if (LevelRenderer) LevelRenderer->DeathAnimationExtra();
}
// Heroes stay on the field; everybody else gives the model back.
static void Vanish(CsCharacterVisuals& unit) {
    unit.Object()->SetActive(false);
    // With no model to give back, or no pool to take it, the whole object is destroyed.
    if (!unit.LevelRenderer || !GameElemetPool::Instance) return unit.Object()->Destroy();
    auto model = unit.LevelRenderer->Object();
    unit.LevelRenderer->SetRimSettings({});  // it may stand in the player's camp next
    if (unit._data && unit._data->baseStats.isClone)
        model->Destroy();  // it is a hologram for good
    else
        GameElemetPool::Instance->ReturnWorldObject(model);
    // The model now belongs to the pool or is gone, so the unit must let go of it.
    unit.LevelRenderer = nullptr;
}
void CsCharacterVisuals::OnDie() {
    CsBaseVisuals::OnDie();
    for (auto& part : {underCircleParent, shadowToManage, indicatorHolder}) Show(part, false);
    if (LevelRenderer) LevelRenderer->OnManageShadow(false);
    _isDead = true;
    auto sound = DatabaseRef ? DatabaseRef->audioDie() : nullptr;
    if (!HeroOf(*this)) {
        if (sound) sound->Play(Object());
        // The model must stay until the death effects are over, and the steps below still use it.
        // Without data the wait is 3 seconds.
        Tweens::After(DatabaseRef ? DatabaseRef->deathVFXDuration : 3, this, [this] { Vanish(*this); });
    } else if (IsAttacking(*this)) {
        // Goes through Speak, so the hero's last words cut off whatever he was saying. A defending
        // hero gets neither this sound nor the effects below.
        Speak(sound);
        if (characterEffects && characterEffects->effectActiveCircle) characterEffects->effectActiveCircle->Stop();
        if (characterEffects && characterEffects->effectRest) {
            // It falls on its back.
            if (LevelRenderer) characterEffects->Object()->SetRotation(LevelRenderer->Object()->Rotation());
            characterEffects->effectRest->RunBattle();
        }
    }
    // Comes for every unit, heroes and followers alike, and needs the model that Vanish takes away
    // later.
    PlayDeathAnimation();
    if (characterDeathVFX && DatabaseRef && LevelRenderer)
        characterDeathVFX->PlayDeathVFX(DatabaseRef->characterDeathVFXData, LevelRenderer);
    if (LevelRenderer) LevelRenderer->OnDead();
    if (MiddlewareAudio::Instance && DatabaseRef)
        MiddlewareAudio::Instance->PlayUnitDeath(DatabaseRef->CharacterSwitch());
}
