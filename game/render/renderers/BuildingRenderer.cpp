/*
 * Ties a building's model to what happens to its building: moves, upgrades, attacks, hits,
 * destruction and skins. Events arrive in OnHandlerEvent and lead to switching effects and
 * animation and to spawning or clearing decorations. Hits run through tweens that write to each
 * mesh's own material. Skins are put on at the end of the frame. Decorations depend on
 * neighbouring buildings, so each renderer keeps a list of them and refreshes theirs when it
 * moves. The building's data is looked up on first need and then kept.
 */
#include "game/render/renderers/BuildingRenderer.h"

#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/combat/presentation/effects/ObjectAsVFX.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/render/quality/ColorScheme.h"
#include "game/render/quality/MaterialTypeSelection.h"
#include "game/render/renderers/DefenseBuildingRenderer.h"
#include "game/render/renderers/RBDController.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/DecorationSpawner.h"

using engine::Ease;

FIELDS(VatMeshInfo, mesh, autoPlay)
FIELDS(BuildingRenderer, BASE(EnvironmentRenderer), useSecondMat, visualLevel, visualEffects, materialSwitch, vatMeshes)
FIELDS(DecorationRenderer, BASE(BuildingRenderer))
FIELDS(DecorRenderer, BASE(BuildingRenderer))
FIELDS(BlackMarketRenderer, BASE(BuildingRenderer))
FIELDS(BuilderBotRenderer, BASE(BuildingRenderer))

Ptr<::BuildingData> BuildingRenderer::BuildingData() {
    // Tries the building in the world first, then the battle visuals above this object. The first
    // hit is kept; if neither has data the result is null, and the next call tries again.
    if (!_buildingData && building()) _buildingData = building()->buildingData;
    if (!_buildingData)
        if (auto visuals = Object()->GetAbove<CsBuildingVisuals>()) _buildingData = visuals->DataRef;
    return _buildingData;
}
void BuildingRenderer::InitializeBuildingData(Ptr<::BuildingData> buildingData) { _buildingData = buildingData; }

Ptr<SceneObject> BuildingRenderer::Assign(const std::string& name, Ptr<SceneObject> optionalRoot) const {
    // A part matches when its name merely contains the text, so names sought here should not also
    // occur inside the names of other parts.
    return TransformEx::FirstChildOrDefault(optionalRoot ? optionalRoot : Object(),
                                            [&](Ptr<SceneObject> part) { return Contains(part->name, name); });
}
void BuildingRenderer::Request(Ptr<AudioData> sound) const {
    if (sound) sound->Play(Object());
}

// ---- What happens to its building

void BuildingRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    EnvironmentRenderer::OnHandlerEvent(eventType, eventData);
    if (eventType == "BUILDING_UPGRADE_STARTED") return OnUpgradeBegin();
    if (eventType == "BUILDING_UPGRADE_CANCELED" || eventType == "BUILDING_UPGRADE_FINISHED") return OnUpgradeEnd();
    if (eventType == "BUILDING_MOVE_STARTED") return OnBuildingStartMove();
    if (eventType == "BUILDING_MOVE_SUCCESSFUL") return OnBuildingMoved();
    if (eventType == "MOVE_BACK_TO_ORIGINAL_POSITION") OnBuildingMoveBackToOriginalPosition();
}
void BuildingRenderer::OnBuildingStartMove() { DestroyDecorations(); }
void BuildingRenderer::OnBuildingMoved() {
    SpawnDecorations(false);
    // Both the neighbours left behind and the new ones have to rebuild their lists, hence true
    // twice.
    SetOtherBuildingRenderersList(true, true);
}
void BuildingRenderer::OnBuildingMoveBackToOriginalPosition() { SpawnDecorations(true); }
void BuildingRenderer::OnRemoveBuilding() { DestroyDecorations(); }
void BuildingRenderer::OnUpgradeBegin() {
    // Set before anything else so that a spawn request during the upgrade clears decorations
    // instead of adding them.
    buildingProcessActive = true;
    ToggleVatAnim(false);
    ToggleAllVfx(false);
    DestroyDecorations();
}
void BuildingRenderer::OnUpgradeEnd() {
    // Must be cleared before SpawnDecorations below, which would otherwise destroy the decorations
    // again.
    buildingProcessActive = false;
    ToggleVatAnim(true);
    ToggleAllVfx(true);
    SpawnDecorations(false);
}

// ---- In battle

Vector3 BuildingRenderer::AnimateAttack() { return Object()->Position(); }
Routine BuildingRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                       float projectileTime) {
    // Makes this a coroutine that ends at once, so a building without an attack of its own can
    // still be called like the others.
    co_return;
}
Routine BuildingRenderer::AttackTarget(Ref<CsBuilding> source, List<Ref<CsBaseVisuals>> targets, float attackDelay,
                                       float projectileTime) {
    co_return;
}
void BuildingRenderer::InitForCombat(Ptr<CsBuilding> data) { this->data = data; }

void BuildingRenderer::PlayRbdDestruction() {
    _destructionSite = Assign("DestructionSite");
    if (!_destructionSite) return Log::Warning("there is no destruction site on " + Object()->name);
    _destructionSite->SetActive(true);
    // The site's scale is 1 for a size of 3; a size of 4 gives about 1.33. The call to
    // BuildingData() also fills _buildingData, which is read right after.
    if (BuildingData()) _destructionSite->SetLocalScale(float(_buildingData->size()) / 3);
    auto pieces = Assign("RBD", _destructionSite);
    if (!pieces)
        return Log::Warning("Did not find RBD Parent on " + Object()->name + " it's probably not implemented yet");
    rbdController = pieces->Get<RBDController>();
    if (!rbdController) return Log::Error("Did not find RBDController inside DestructionSite");
    auto type = Random::Shared().Range(0, 2) == 0 ? RBDAnimationType::Collapse : RBDAnimationType::Explode;
    rbdController->PlayRBDAnimation(type);
    PlayVFXExplosion(type);
}
void BuildingRenderer::PlayVFXExplosion(RBDAnimationType type) {
    // Leaves before the sound is requested too, so with battle effects off neither the explosion
    // nor its sound comes from here.
    if (!VFXEnabled()) return;
    std::string name = "BuildingExplosionSmall", any = ToText(Random::Shared().Range(0, 3));
    if (type == RBDAnimationType::Explode) name = "VFX_RandomTowerExplosion_" + any;
    if (type == RBDAnimationType::Collapse) name = "VFX_RandomTowerSmoke_" + any;
    auto kind = BuildingData() ? _buildingData->buildingType : BuildingType::None;
    auto sounds = Database::Audio();
    if (sounds)
        Request(kind == BuildingType::VelmoHeadquarters ? sounds->CoreSpecialExplode.Get() : sounds->explosionSmall());
    auto effect = Pooling::GetObject(name);
    if (!effect) return;
    // Walls get a small blast of 0.4, the headquarters a larger one of 1.25, and other buildings,
    // or those without data, get 1.
    effect->SetLocalScale(kind == BuildingType::VelmoWall ? 0.4f : kind == BuildingType::VelmoHeadquarters ? 1.25f : 1);
    effect->SetPosition(Object()->Position());
    effect->SetActive(true);
    if (auto parts = effect->Get<ObjectAsVFX>()) parts->Play();
    Pooling::ReturnObject(effect, 3);
}
void BuildingRenderer::PlayDestructionSound() {
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayBuildingDestruction(materialSwitch);
}

// ---- Its parts

void BuildingRenderer::ShowPart(const char* name, bool shown) {
    if (auto part = Assign(name)) part->SetActive(shown);
}
void BuildingRenderer::ActivateBuildingContainer() {
    ShowPart("BuildingContainer", true);
    // The site is known only after PlayRbdDestruction has looked it up; before that there is
    // nothing to hide.
    if (_destructionSite) _destructionSite->SetActive(false);
}
void BuildingRenderer::DeactivateBuildingContainer() { ShowPart("BuildingContainer", false); }
void BuildingRenderer::ActivateVfxContainer() {
    ShowPart("VFXContainer", true);
    ToggleAllVfx(true);
}
void BuildingRenderer::DeactivateVfxContainer() {
    ShowPart("VFXContainer", false);
    ToggleAllVfx(false);
}
void BuildingRenderer::ToggleAllVfx(bool shouldActive) {
    // Empty entries are skipped, so the list may hold effects that no longer exist.
    for (auto& effect : visualEffects)
        if (effect) effect->SetActive(shouldActive);
}
void BuildingRenderer::OnVFXSettingChanged(bool val) {
    if (IsActive()) val ? ActivateVfxContainer() : DeactivateVfxContainer();
}
void BuildingRenderer::ToggleVatAnim(bool shouldPlay) {
    // Touches only meshes marked autoPlay whose current material has the property. The value is
    // written to the mesh's own material, so others sharing the original do not stop or start with
    // it.
    for (auto& info : vatMeshes)
        if (info.autoPlay && info.mesh && info.mesh->Current()->Has(AUTO_PLAY_PROPERTY))
            info.mesh->Own()->SetFloat(AUTO_PLAY_PROPERTY, shouldPlay ? 1.f : 0.f);
}
void BuildingRenderer::CreateResourceParticles(ResourceType resource) {
    // Resources other than cash and flowers map to None, and a missing effect simply ends the
    // method.
    auto type = resource == ResourceType::Cash      ? QuickParticleType::CashDamaged
                : resource == ResourceType::Flowers ? QuickParticleType::FlowersDamaged
                                                    : QuickParticleType::None;
    auto effect = Database::PrefabsS()->CreateQuickParticle(type, Object());
    if (!effect) return;
    effect->Object()->SetLocalPosition({0, 0.65f, 0});
    effect->Object()->SetLocalScale(0.75f);
}
void BuildingRenderer::InitMaterialTypeSelection() {
    for (auto* selection : Object()->GetAllBelow<MaterialTypeSelection>()) selection->InitializeBuildingRenderer(this);
}

// ---- Skins

void BuildingRenderer::SetColorScheme(int colorSchemeId) {
    // Taken from the building's data once and kept; without data or schemes the call does nothing.
    if (!_buildingColorSchemes && BuildingData()) _buildingColorSchemes = _buildingData->buildingColorSchemes;
    if (!_buildingColorSchemes) return;
    auto& schemes = _buildingColorSchemes->colorSchemes;
    // With three schemes, ids 0 to 2 are valid. Choosing the current one again returns early,
    // while an id such as 5 keeps the current scheme and puts it on once more, if there is one.
    if (colorSchemeId >= 0 && colorSchemeId < schemes.Count()) {
        if (colorSchemeId == _currentColorSchemeId) return;
        _currentColorSchemeId = colorSchemeId;
        _currentColorScheme = schemes[colorSchemeId];
    }
    if (_currentColorScheme && ColorScheme::IsColorSchemeSupported()) RefreshColorScheme();
}

// At the end of the frame all parts of the model are there.
static Routine Dress(Ref<BuildingRenderer> renderer) {
    co_await EndOfFrame();
    // The renderer may have been destroyed or switched off during the wait.
    if (!renderer || !renderer->IsActive()) co_return;
    // Reads the scheme now, not when the routine was started, so after two changes in one frame
    // the meshes end up with the later one.
    for (auto& mesh : renderer->meshRenderers())
        if (mesh) renderer->_currentColorScheme->SetColorScheme(mesh);
}
void BuildingRenderer::RefreshColorScheme() {
    if (_currentColorScheme) Velmo::Game::RunCoroutine(Dress(this));
}

// ---- Hits

struct DamageLook {
    static int Id(const char* name) { return engine::PropertyId(name); }
    int blinkColor = Id("_BlinkColor"), blinkIntensity = Id("_BlinkIntensity"), bounce = Id("_BounceDirection");
};
static const DamageLook& Look() {
    // The property ids are looked up once, at first use, rather than on each step of a tween.
    static const DamageLook look;
    return look;
}

template <class Write>
static void ForEachOwn(const List<Ref<engine::MeshRenderer>>& meshes, Write write) {
    // Skips meshes that are gone and hands over the mesh's own material, so a hit on this building
    // does not colour others that share a material.
    for (auto& mesh : meshes)
        if (mesh) write(*mesh->Own());
}
void BuildingRenderer::SetBlinkColors(const Color& color) {
    ForEachOwn(meshRenderers(), [&](Material& own) { own.SetColor(Look().blinkColor, color); });
}
void BuildingRenderer::SetBlinkIntensity(float intensity) {
    ForEachOwn(meshRenderers(), [&](Material& own) { own.SetFloat(Look().blinkIntensity, intensity); });
}
void BuildingRenderer::SetBounceProgress(float progress) {
    // Scales the stored push by the progress: a direction of (1, 0) with intensity 0.2 gives x =
    // 0.1 at progress 0.5.
    Vector4 bounce{bounceVector.x * progress, bounceVector.y * progress, 0, 0};
    // Parts with this mark in their name stay still, although they still blink, since the blink
    // setters do not check names.
    for (auto& mesh : meshRenderers())
        if (mesh && !Contains(mesh->Object()->name, "_ignore_damage_fx")) mesh->Own()->SetVector(Look().bounce, bounce);
}

// Up in half the time, and back.
Tween BuildingRenderer::Swing(float time, Ease back, void (BuildingRenderer::*write)(float)) {
    auto step = [this, write](float value) { (this->*write)(value); };
    // With a time of 0.4, the value climbs from 0 to 1 in 0.2 seconds and falls back in another
    // 0.2. Each half writes through the given setter, so a finished swing leaves it at 0.
    return Tweens::Sequence()
        .Append(Tweens::Value(0, 1, time / 2, step).Easing(Ease::ExpoIn))
        .Append(Tweens::Value(1, 0, time / 2, step).Easing(back))
        .Owner(this);
}
void BuildingRenderer::StartBlink(const Color& color, float time) {
    blinkColor = color;
    // A blink still running would go on writing intensity alongside the new one.
    blinkingTween.Cancel();
    SetBlinkColors(color);
    blinkingTween = Swing(time, Ease::QuadOut, &BuildingRenderer::SetBlinkIntensity);
}
void BuildingRenderer::StartBounce(Vector2 direction, float time, float intensity) {
    bounceVector = direction * intensity;
    bouncingTween.Cancel();
    // Clears the offset left by a bounce that was cut off midway, so the new one starts from rest.
    SetBounceProgress(0);
    bouncingTween = Swing(time, Ease::BounceOut, &BuildingRenderer::SetBounceProgress);
}

void BuildingRenderer::SetCustomMaterials(Ptr<Material> mat) {
    // Replaces the material in each slot of a mesh, but leaves shadow meshes alone, which would
    // otherwise be drawn like solid parts.
    for (auto& mesh : hackedMeshRenderers())
        if (!Contains(mesh->Object()->name, "shadow"))
            for (int i = 0; i < mesh->MaterialCount(); i++) mesh->SetMaterial(mat, i);
}
void BuildingRenderer::SetDefaultMaterials() {
    for (auto& mesh : hackedMeshRenderers())
        if (auto materials = _defaultState.Find(mesh->Object()->Number())) mesh->SetMaterials(*materials);
}

// ---- The small things around it

void BuildingRenderer::AssignDecorationSpawner() {
    // Searches only until a spawner is found; while the content is absent, later calls try again.
    if (_decorationSpawner || !_content) return;
    for (auto* child : _content->Children())
        if (StartsWith(child->name, "Decoration"))
            if (auto spawner = child->Get<Velmo::DecorationSpawner>()) {
                _decorationSpawner = spawner;
                return;
            }
}
void BuildingRenderer::SpawnDecorations(bool checkPlaced) {
    if (!_environment) return;  // a model by itself, in a picture
    // A move that ends during an upgrade therefore leaves the ground bare until OnUpgradeEnd
    // spawns anew.
    if (buildingProcessActive) return DestroyDecorations();
    AssignDecorationSpawner();
    if (_decorationSpawner) _decorationSpawner->SpawnDecorations(GetAllDecorationPosition(), checkPlaced);
}
void BuildingRenderer::DestroyDecorations() {
    AssignDecorationSpawner();
    if (_decorationSpawner) _decorationSpawner->DestroyDecorations(false);
}
List<Vector3> BuildingRenderer::GetAllDecorationPosition() {
    // The list is filled on first need. Passing false twice keeps this from spreading to the
    // neighbours.
    if (_otherBuildingRenderers.Empty()) SetOtherBuildingRenderersList(false, false);
    List<Vector3> places;
    for (auto& neighbour : _otherBuildingRenderers)
        if (neighbour && neighbour->_decorationSpawner)
            places.AddRange(neighbour->_decorationSpawner->GetDecorationsPosition());
    return places;
}

static List<Ref<BuildingRenderer>> FindNeighbours(BuildingRenderer& renderer) {
    List<Ref<BuildingRenderer>> found;
    auto world = Player::PrimaryWorld();
    auto definition = renderer.BuildingData();
    // Without a world or data the building simply has no neighbours.
    if (!world || !definition) return found;
    // Both teams count, within the building's size plus 4: a size of 3 searches a radius of 7. The
    // centre is converted to the world's local space first.
    for (auto team : {TeamType::Friendly, TeamType::Enemy})
        for (auto* building : world->GetBuildingsInRadius(team, world->Object()->ToLocal(renderer.Object()->Position()),
                                                          float(definition->size() + 4)))
            if (building->renderer()) found.Add(building->renderer());
    return found;
}
// Buildings whose model scatters nothing have no need of neighbours.
void BuildingRenderer::SetOtherBuildingRenderersList(bool updateOther, bool updateOld) {
    AssignDecorationSpawner();
    if (!_decorationSpawner) return;
    // Stores the new list and keeps the old one, so that the neighbours left behind can still be
    // told.
    auto before = std::exchange(_otherBuildingRenderers, FindNeighbours(*this));
    auto refresh = [](const List<Ref<BuildingRenderer>>& neighbours) {
        // False twice ends the chain here; otherwise two neighbours would keep refreshing each
        // other without end.
        for (auto& neighbour : neighbours)
            if (neighbour) neighbour->SetOtherBuildingRenderersList(false, false);
    };
    if (updateOld) refresh(before);
    if (updateOther) refresh(List(_otherBuildingRenderers));
}

void BuildingRenderer::OnFirstFrame() {
    EnvironmentRenderer::OnFirstFrame();
    // Gives each material selection below this object its renderer, before decorations are first
    // spawned.
    InitMaterialTypeSelection();
    SpawnDecorations(false);
}
