/*
 * Gives characters their models, sounds and pooled effects, and answers questions about the
 * current battle. Dress works on the renderer a character already has, while MakeByLevel replaces
 * it with a copy of the prefab for a level; both then place the model and hand its animators to
 * the visual logic. The battle lookups go through Player::Combat and return null or default values
 * when there is none.
 */
#include "game/characters/scene/CharacterParts.h"

#include "game/account/Audio.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/Character.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/render/ui/RenderComponents.h"

// Needs a LevelRenderer; callers check or set it first. The model sits 0.01 above the parent's
// origin and takes the character's layer, not the parent's.
static void Stand(Character& character, Ptr<SceneObject> parent) {
    auto model = character.LevelRenderer->Object();
    model->SetParent(parent, false);
    model->SetLocalPosition({0, 0.01f, 0});
    model->SetLocalRotation({});
    model->SetLayer(character.Object()->Layer(), true);
}
void CharacterParts::AnimateModel(Character& character) {
    auto driver = character.visualLogic();
    if (!driver) return;
    // Emptied first, or the animators of an earlier model would stay in the list beside the new
    // ones.
    driver->AnimationController.Clear();
    for (auto* animator : character.LevelRenderer->Object()->GetAllBelow<Animator>(true))
        driver->AnimationController.Add(animator);
    driver->ModelRotator = character.LevelRenderer->Object();
    driver->PlayHomeIdle();
}
void CharacterParts::Dress(Character& character, Ptr<SceneObject> parent) {
    if (!character.LevelRenderer) return;
    Stand(character, parent);
    // Initialize comes before the color and the animators, so both apply to the model it has set
    // up.
    character.LevelRenderer->Initialize(character.charData, LodQualityEnum::Low);
    character.LevelRenderer->SetColorScheme(character.currentColorSchemeId());
    AnimateModel(character);
}
void CharacterParts::MakeByLevel(Character& character, int level, Ptr<SceneObject> parent) {
    // The old model goes before the new one is looked up. If the character or the level has no
    // prefab, the character is left without a model.
    DestroyModel(character);
    auto data = Database::Characters()->GetCharacterData(character.charData->id());
    auto looks = data ? data->GetLevelPrefab(level) : nullptr;
    if (!looks) return;
    character.LevelRenderer = looks->Copy(parent)->Get<CharacterLevelRenderer>();
    Stand(character, parent);
    AnimateModel(character);
}
void CharacterParts::DestroyModel(Character& character) {
    if (!character.LevelRenderer) return;
    character.LevelRenderer->Object()->SetActive(false);
    character.LevelRenderer->Object()->Destroy();
    // Cleared so that a second call stops at the check above and Dress sees that there is no
    // model.
    character.LevelRenderer = nullptr;
}

void CharacterParts::Say(Character& character, Ptr<AudioData> sound) {
    if (sound) sound->Play(character.Object());
}
void CharacterParts::ShowEffect(const char* poolId, const Vector3& position) {
    auto effect = Pooling::GetObject(poolId);
    if (!effect) return;
    // Moved while still inactive, so a reused effect does not appear at its previous place.
    effect->SetPosition(position);
    effect->SetActive(true);
}

Ptr<CombatManager> CharacterParts::Battle() {
    auto combat = Player::Combat();
    return combat ? combat->Manager.Get() : nullptr;
}
Ptr<CombatScenario> CharacterParts::Scenario() {
    auto combat = Player::Combat();
    return combat ? combat->Scenario.Get() : nullptr;
}
CharacterParts::Vip CharacterParts::VipOf(TeamType team) {
    auto battle = Battle();
    if (!battle) return {};
    if (team == TeamType::Friendly) return {battle->attackerVipLevel, battle->attackerVipPremium};
    // Any team other than Friendly gets the defender's values. Without a battle the result is
    // level 0 and not premium.
    return {battle->defenderVipLevel, battle->defenderVipPremium};
}
void CharacterParts::BecomeTarget(Character& character) {
    character.SetCanHit(true);
    character.isTargettable = true;
}
// Undoes both flags of BecomeTarget and also lets go of the character's own target.
void CharacterParts::LeaveBattle(Character& character) {
    character.SetCanHit(false);
    character.isTargettable = false;
    character.UnregisterCurrentTarget();
}
