/*
 * Puts soldiers, air units and heroes on the scene during combat. The first deployment starts the
 * battle if it is not running, then Enter adds the character to the world, sets it up and
 * announces it. The functions also write the spawn to the replay. Soldiers and air units come from
 * the pool by their type, while a hero is handed in by the caller.
 */
#include "game/account/Audio.h"
#include "game/army/SubStatsManager.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/combat/presentation/motion/TransformScripts.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/core/events/DataObject.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/records/VillageDocuments.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/world/grid/World.h"

// ---- Characters that are put on the scene itself -------------------------------------------------------------------

static int LevelOf(const Shared<UnitRecruitmentCombatContainer>& stack) { return stack ? stack->level : 1; }

static void Enter(Ptr<Character> character, const Vector3& position,
                  const Shared<UnitRecruitmentCombatContainer>& stack, bool isHero = false) {
    auto world = Velmo::Game::Instance->ActiveWorld();
    // The character is in the world before it is initialized, and the event comes last, so
    // listeners meet one that is set up.
    world->AddObject(character, position);
    character->Initialize(stack, isHero);
    character->onEvent.FireEvent("WORLD_OBJECT_INSERTED",
                                 New<DataObject>("world", world, "worldObject", Ptr<WorldObject>(character)));
}
static void BeginSceneBattle(Combat& combat) {
    // Later deployments find the combat running and change nothing here.
    if (!combat.IsCombat()) combat.Manager->StartCombat();
}

Ptr<Infantry> Combat::DeploySingleFollowerSafe(const Vector3& position, int squadUnitType,
                                               const Shared<UnitRecruitmentCombatContainer>& invItem, bool isClone) {
    auto unit = As<Infantry>(Pooling::GetCharacter(squadUnitType));
    // The pool may have nothing for this type, or a character that is no infantry; both end here,
    // before the world is touched.
    if (!unit) return nullptr;
    // A pooled unit can still have the scale of its last use. It is set back before the spawn
    // scaler takes over the growing.
    unit->Object()->SetLocalScale(1);
    Enter(unit, position, invItem);
    if (auto scaler = Velmo::Game::Instance->TransformSpawnScaler()) scaler->Add(unit->Object());
    unit->isClone = isClone;
    unit->ReplayAddSpawn(position, LevelOf(invItem));
    return unit;
}

Ptr<Infantry> Combat::OnActualSquadUnitSpawn(const Vector3& position, int squadUnitType,
                                             const Shared<UnitRecruitmentCombatContainer>& invItem) {
    Log::Debug(Format("unit {0} enters the scene", squadUnitType));
    BeginSceneBattle(*this);
    return DeploySingleFollowerSafe(position, squadUnitType, invItem, false);
}

Ptr<Character> Combat::OnActualAirUnitSpawn(const Vector3& position, int unitType,
                                            const Shared<UnitRecruitmentCombatContainer>& invItem, bool isClone) {
    auto unit = Pooling::GetCharacter(unitType);
    // The unit is fetched before the battle is started, so a type without a unit does not begin a
    // combat.
    if (!unit) return nullptr;
    BeginSceneBattle(*this);
    const float height = unit->charData->unitGroundOffest;
    // The unit is lifted by its ground offset and moved back by half of it on both axes; the
    // height of the given position is not used. An offset of 2 at x 10 and z 10 gives 9, 2, 9.
    const Vector3 place{position.x - height / 2, height, position.z - height / 2};
    Enter(unit, place, invItem);
    unit->isClone = isClone;
    unit->ReplayAddSpawn(place, LevelOf(invItem));
    return unit;
}

static void GreetBattle(Hero& hero) {
    CharacterData& type = *hero.charData;
    // Entrance music and deploy sound are both optional; the spoken phrase is asked for in either
    // case.
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayUnitBattleEntrance(type.CharacterSwitch());
    if (auto sound = type.audioDeploy()) sound->Play(hero.Object());
    hero.Speak(type.GetSpeech(SpeechId::audioPhraseDeploy));
}

void Combat::OnActualHeroSpawn(Ptr<Hero> hero, const Vector3& position,
                               const Shared<UnitRecruitmentCombatContainer>& invItem) {
    SubStatsManager::AddSubStatsFromHero(hero->charData);
    // A hero takes its level from its own data and not from the stack, unlike the units above.
    hero->ReplayAddSpawn(position, hero->charData->ServerItemLevel());
    if (auto effects = hero->characterEffects(); effects && effects->effectRest) effects->effectRest->Stop();
    EventsManager::TellGame("Combat/Deploy/Hero");
    BeginSceneBattle(*this);
    Enter(hero, position, invItem, true);
    const WorldSettingsData settings = WorldSettingsData::Current();
    // The server hears of a hero just in a real attack: not for local objects, and not in visits,
    // replays or defences.
    if (!hero->IsLocalObject && !settings.isVisit && !settings.isReplay && !settings.isDefense)
        if (auto server = Network::Connector()) server->RequestDeployHero(hero->charData->id());
    // Heroes of the other team enter without sound or speech.
    if (hero->teamType() == TeamType::Friendly) GreetBattle(*hero);
    hero->RefreshLevelVisuals();
}

void Combat::OnForceSpawnWithType(const Vector3& position, int type) {
    EventsManager::TellGame("Combat/Deploy/Follower");
    LogUse("SoldierUsed");
    // The spawn is handed to the scenario as an action and not done here. The empty stack makes
    // the unit level 1.
    Scenario->AddAction(Bound(this, [this, position, type] { OnActualSquadUnitSpawn(position, type, {}); }), -1);
}
