/*
 * Dresses a hero's model with the weapon and armour of its record, then adds what the world or the
 * collection needs. Both ways to initialize let the base class set _data first and then run
 * CalculateCustomArmorVisual, which goes from weapon to armour colours to armour pieces. The
 * weapon and armour steps destroy their earlier copies first, so a model can be dressed
 * repeatedly. The low-poly model tints its materials and follows the day cycle while enabled; the
 * high-poly one swaps whole materials, loads further armour in the background and plays voices.
 * HeroIK passes the hand goals to the animator.
 */
#include "game/characters/models/CapoLevelRenderer.h"

#include "game/account/Audio.h"
#include "game/army/HelperForCharacterInstance.h"
#include "game/characters/models/ItemVisualPack.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/render/renderers/DefenseBuildingRenderer.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/render/ui/RenderComponents.h"
#include "game/tutorial/dialogue/UIStory.h"

FIELDS(CapoLevelRenderer, BASE(CharacterLevelRenderer), handHolder_Left, handHolder_Right, heldL, heldR, charIK, type)
FIELDS(CapoLevelRendererLowPoly, BASE(CapoLevelRenderer), bodyMaterialIndex, legMaterialIndex, torsoMaterialIndex,
       specialEffect)
FIELDS(CapoLevelRendererHighPoly, BASE(CapoLevelRenderer), armorHolderTroso, armorHolderLeg)
OPERATIONS(CapoLevelRendererHighPoly, DoCapoVoice, DoCapoCollectFootsteps, DoIgorCollectFootsteps, DoWeaponHandleSound)
FIELDS(HeroIK, rightHandObj, leftHandObj, ikActive)
FIELDS(IKPoint)

static void Show(const Ref<SceneObject>& part, bool shown) {
    if (part) part->SetActive(shown);
}
static void DestroyAll(List<Ref<SceneObject>>& objects) {
    // The list is emptied before the first Destroy, so it keeps no dead objects and code that
    // comes back to it meanwhile finds it empty.
    for (auto& object : std::exchange(objects, {}))
        if (object) object->Destroy();
}
static void Trigger(CapoLevelRenderer& hero, const char* name) {
    for (auto& animator : hero.animators())
        if (animator) animator->SetTrigger(name);
}
static void SetFloat(CapoLevelRenderer& hero, const char* name, float value) {
    for (auto& animator : hero.animators())
        if (animator) animator->SetFloat(name, value);
}

void CapoLevelRenderer::OnCreated() {
    CharacterLevelRenderer::OnCreated();
    // Scale zero hides these pieces while their objects stay active. Initialize scales only the
    // root, so it does not bring them back.
    for (auto& held : {heldL, heldR})
        if (held) held->SetLocalScale(0);
}

// ---- Its weapon

void CapoLevelRenderer::Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                                   const Shared<HeroInstanceInfo>& info) {
    // Must come first, because it sets _data, through which the hero's own record is found when
    // info is null.
    CharacterLevelRenderer::Initialize(data, quality, info);
    if (charIK) {
        // Goals left from an earlier weapon would go on pulling the hands, so they are dropped
        // before the model is dressed again.
        charIK->rightHandObj = charIK->leftHandObj = nullptr;
        charIK->ikActive = false;
    }
    // Empties the hands even when no record is found and CalculateCustomArmorVisual returns early;
    // otherwise a model used before would keep its last weapon.
    SetWeaponPrefab(nullptr, false);
    CalculateCustomArmorVisual(info);
}
void CapoLevelRenderer::InitializeCustom(const Shared<HeroInstanceInfo>& info, LodQualityEnum quality, bool forUI,
                                         Ptr<CsUnit> unit) {
    // Here the base class takes _data from the record itself and stores the unit that
    // ShouldRebindAnimator asks about.
    CharacterLevelRenderer::InitializeCustom(info, quality, false, unit);
    CalculateCustomArmorVisual(info);
}
static void PutInHand(CapoLevelRenderer& hero, Ptr<SceneObject> weapon, Ptr<SceneObject> hand) {
    if (!weapon || !hand) return;
    auto held = weapon->Copy(hand);
    held->SetLocalPosition({});
    held->SetLocalRotation({});
    // The whole copy takes the layer of the hand, so a camera that draws the hand draws the weapon
    // as well.
    held->SetLayer(hand->Layer(), true);
    if (auto renderer = held->Get<engine::MeshRenderer>())
        renderer->SetMaterial(Database::Materials()->WorldObjectsOpaqSecondary);
    hero._weaponObjects.Add(held);
}
void CapoLevelRenderer::SetWeaponPrefab(Ptr<AttachmentData> data, bool forUI) {
    bool isDual = data && data->SpecWeaponType() == SpecialWeaponType::Dual;
    // Old copies go whatever data is, so null simply disarms the hero. A dual weapon puts the same
    // prefab into both hands, which makes two entries in _weaponObjects; another kind makes one
    // and hides the left holder.
    DestroyAll(_weaponObjects);
    Show(handHolder_Right, data != nullptr);
    Show(handHolder_Left, isDual);
    if (!data || !data->visualPack) return;
    PutInHand(*this, data->WeaponPrefabLowPoly(), handHolder_Right);
    if (isDual) PutInHand(*this, data->WeaponPrefabLowPoly(), handHolder_Left);
}
void CapoLevelRenderer::ReleaseDependecies() { DestroyAll(_weaponObjects); }

// ---- All that it wears: as the record says, else what the player gave to this hero

void CapoLevelRenderer::CalculateCustomArmorVisual(const Shared<HeroInstanceInfo>& info,
                                                   const List<Shared<AttachmentServerData>>& customAttachments) {
    auto worn = info;
    // Without a given record the hero's own is used, provided it has a server item. If neither
    // exists, none of the steps below run.
    if (!worn && _data && _data->ServerItem()) worn = _data->GetHeroInstanceInfo();
    if (!worn) return;
    // worn shares the caller's record, so the custom pieces are written into that record and
    // remain there after the call. They have to go in before the steps below read it.
    for (auto& piece : customAttachments) worn->SetAttachment(piece->ToContainer());
    SetWeaponPrefab(HelperForCharacterInstance::DataRef(worn->weapon), false);
    SetArmorMaterials(worn, false);
    SetArmorObjects(worn);
}
void CapoLevelRenderer::SetArmorObjects(const Shared<HeroInstanceInfo>& info) {
    // A null record falls back to the hero's own, which needs _data. CalculateCustomArmorVisual
    // has already settled this and passes a record that is set.
    auto worn = info ? info : _data->GetHeroInstanceInfo();
    for (auto slot : {CapoAttachmentType::TORSO, CapoAttachmentType::LEGS})
        SetArmorObject(HelperForCharacterInstance::DataRef(worn->GetAttachment(slot)), slot);
}
void CapoLevelRenderer::SetArmorObject(Ptr<AttachmentData> data, CapoAttachmentType type) {
    auto& made = _attachmentObjects.Need(type);
    // The old copies go before anything is looked up, so null data, a piece without a visual pack
    // or one with no parts for this hero's _id leaves the slot bare.
    DestroyAll(made);
    auto looks = data && data->visualPack && _data ? data->visualPack->GetArmorParts(type, IsHD()) : nullptr;
    auto pieces = looks ? looks->TryGetValue(_data->_id) : nullptr;
    if (!pieces) return;
    // Climbs from the part towards the root and stops at the first object that is switched off, so
    // it arrives only if everything between is on. The root's own state is not asked: a hero that
    // is inactive as a whole can still be dressed, while a part inside a hidden branch of the
    // figure is passed over.
    auto isShown = [this](Ptr<SceneObject> part) {  // once the hero is, who dresses before he comes home
        while (part && part != Object() && part->IsSelfActive()) part = part->Parent();
        return part == Object();
    };
    for (auto& piece : *pieces) {
        auto isWearer = [&](Ptr<SceneObject> part) { return part->name == piece.part && isShown(part); };
        auto part = TransformEx::FirstChildOrDefault(Object(), isWearer);
        if (!part || !piece.armor) continue;
        auto armor = piece.armor->Copy(part);
        if (IsHD()) armor->SetLayer(engine::Layers::ModelPreview);
        made.Add(armor);
    }
}
void CapoLevelRenderer::ClearArmorObjects() {
    // Null data makes SetArmorObject return right after it has destroyed the old copies.
    SetArmorObject(nullptr, CapoAttachmentType::TORSO);
    SetArmorObject(nullptr, CapoAttachmentType::LEGS);
}

void CapoLevelRenderer::SetLayerOnAllRecursive(Ptr<SceneObject> object, int layer) { object->SetLayer(layer, true); }
void CapoLevelRenderer::TestPlayAppear() { Trigger(*this, "Appear"); }
Routine CapoLevelRenderer::RefreshAnimator() {
    if (IsHD()) co_return;
    co_await NextFrame();
    // Rebinding throws an animator back to its start, so one whose State is already 1 is left to
    // run on.
    for (auto& animator : animators())
        if (animator && animator->GetInt("State") != 1) animator->Rebind();
}
bool CapoLevelRenderer::ShouldRebindAnimator() const { return _csunit && _csunit->team == TeamType::Enemy; }

// ---- In the world

// Figures may have fewer materials than a kind of armour dyes.
static void Dye(CapoLevelRenderer& hero, int slot, const Color& color) {
    for (auto& renderer : hero.charMainRenders)
        if (renderer && slot < renderer->MaterialCount()) renderer->Own(slot)->SetColor("_BaseColor", color);
}
void CapoLevelRendererLowPoly::SetArmorMaterialsCustom(const Color& legColor, const Color& torsoColor) {
    Dye(*this, legMaterialIndex, legColor);
    Dye(*this, torsoMaterialIndex, torsoColor);
}
void CapoLevelRendererLowPoly::SetArmorMaterials(const Shared<HeroInstanceInfo>& info, bool isOtherPlayer) {
    // Both colours are chosen anew each time, from the piece if it has a visual pack and else from
    // the hero's defaults. Taking armour off therefore brings the usual colour back at the next
    // dressing without a separate reset. info and _data must both be set.
    auto colorOf = [&](CapoAttachmentType slot, const Color& usual) {
        auto piece = HelperForCharacterInstance::DataRef(info->GetAttachment(slot));
        return piece && piece->visualPack ? piece->WorldColor() : usual;
    };
    SetArmorMaterialsCustom(colorOf(CapoAttachmentType::LEGS, _data->defaultLegsColor),
                            colorOf(CapoAttachmentType::TORSO, _data->defaultTorsoColor));
}
void CapoLevelRendererLowPoly::SetSpecialEffect(bool state) {
    if (specialEffect) state ? specialEffect->Play() : specialEffect->Stop();
}
// Only the body slot follows the daylight; the leg and torso slots keep the colours of the armour.
void CapoLevelRendererLowPoly::OnDayColorChanged(Color color, float) { Dye(*this, bodyMaterialIndex, color); }
void CapoLevelRendererLowPoly::OnDayTextureChanged() {
    auto materials = Database::Materials();
    bool isCopyCat = _data && _data->_id == CharacterType::CopyCat;
    auto& world = isCopyCat ? materials->WorldObjectsOpaqTertiary : materials->WorldObjectsOpaqSecondary;
    // The texture is read from the material that world objects use, so the hero changes along with
    // its surroundings. If there is none, the model keeps the textures it has.
    auto texture = world ? world->GetTexture("_BaseMap") : nullptr;
    if (!texture) return;
    for (auto& renderer : charMainRenders)
        if (renderer)
            for (auto& material : renderer->OwnAll()) material->SetTexture("_BaseMap", texture);
    // The last tint from OnDayColorChanged would otherwise stay on top of the night texture, so
    // the body goes back to white.
    if (Contains(texture->name, "night")) Dye(*this, bodyMaterialIndex, Color::White);
}
void CapoLevelRendererLowPoly::OnEnabled() {
    CapoLevelRenderer::OnEnabled();
    // Each Add here has its Remove in OnDisabled with the same method. Without that pairing the
    // day cycle would go on calling a model that is switched off, or call it twice after it is
    // switched on again.
    DayCycleManager::ColorChangeEvent.Add(this, &CapoLevelRendererLowPoly::OnDayColorChanged);
    DayCycleManager::TextureChangeEvent.Add(this, &CapoLevelRendererLowPoly::OnDayTextureChanged);
}
void CapoLevelRendererLowPoly::OnDisabled() {
    // Goes straight to CharacterLevelRenderer, past the ReleaseDependecies in
    // CapoLevelRenderer::OnDisabled. The sound loops stop, but the weapon copies stay in the hands
    // for the time when the model is switched on again.
    CharacterLevelRenderer::OnDisabled();
    DayCycleManager::ColorChangeEvent.Remove(this, &CapoLevelRendererLowPoly::OnDayColorChanged);
    DayCycleManager::TextureChangeEvent.Remove(this, &CapoLevelRendererLowPoly::OnDayTextureChanged);
}

// ---- In the collection

static void Wear(CapoLevelRenderer& hero, int slot, Ptr<Material> material) {
    // Null leaves the material that is already on.
    if (!material) return;
    for (auto& renderer : hero.charMainRenders)
        if (renderer && slot < renderer->MaterialCount()) renderer->SetMaterial(material, slot);
}
static Ptr<Material> MaterialOf(Ptr<AttachmentData> piece, CapoAttachmentType slot, const CharacterData& hero) {
    // A worn piece decides alone: if it gives null for this hero, Wear changes nothing and the
    // hero's own material is not used in its place.
    if (piece) return piece->GetCharMaterial(slot, hero._id);
    return slot == CapoAttachmentType::TORSO ? hero.bodyMaterial : hero.legMaterial;
}
void CapoLevelRendererHighPoly::SetArmorBody(Ptr<AttachmentData> data) {
    SetArmorObject(data, CapoAttachmentType::TORSO);
    auto material = MaterialOf(data, CapoAttachmentType::TORSO, *_data);
    // Slot 0 takes the torso material and slot 1, in SetArmorLegs, that of the legs. For CopyCat
    // the torso material goes on slot 2 as well.
    Wear(*this, 0, material);
    if (_data->_id == CharacterType::CopyCat) Wear(*this, 2, material);
    SetArmorChip(data, CapoAttachmentType::TORSO);
}
void CapoLevelRendererHighPoly::SetArmorLegs(Ptr<AttachmentData> data) {
    SetArmorObject(data, CapoAttachmentType::LEGS);
    Wear(*this, 1, MaterialOf(data, CapoAttachmentType::LEGS, *_data));
    SetArmorChip(data, CapoAttachmentType::LEGS);
}
// Swaps the separately loaded armour of one slot. Releasing the load and destroying the shown
// piece come before the early returns, so null data serves to clear the slot. When three torsos
// are asked for in a row, the first two loads are released and only the third reaches the holder.
void CapoLevelRendererHighPoly::SetArmorChip(Ptr<AttachmentData> data, CapoAttachmentType type) {
    bool isTorso = type == CapoAttachmentType::TORSO;
    auto& shown = isTorso ? torsoArmorObject : legArmorObject;
    auto& load = isTorso ? torsoArmorLoad : legArmorLoad;
    Ptr<SceneObject> holder = isTorso ? armorHolderTroso : armorHolderLeg;
    load.Release();  // a piece that is still on its way never comes
    if (shown) shown->Destroy();
    shown = nullptr;
    if (!data || !data->visualPack || !holder) return;
    auto piece = isTorso ? data->ArmorTorsoPrefabHighPoly() : data->ArmorLegsPrefabHighPoly();
    if (!piece.IsSet()) return;
    load = engine::AssetStore::LoadCopy(piece.key, holder);
    // Runs when the copy has arrived, so the layer is the one the model has then and not the one
    // it had when loading began. A load without a result leaves the field null.
    load.OnDone(Bound(this, [this, isTorso](engine::AssetHandle<SceneObject> done) {
        auto made = done.Result();
        if (!made) return;
        (isTorso ? torsoArmorObject : legArmorObject) = made;
        made->SetLocalPosition({});
        SetLayerOnAllRecursive(made, Object()->Layer());
    }));
}
void CapoLevelRendererHighPoly::ReleaseDependecies() {
    // Removes the weapons, after which the null calls release armour loads and destroy loaded
    // pieces. CapoLevelRenderer::OnDisabled comes here too, so switching a collection model off
    // strips it of both.
    CapoLevelRenderer::ReleaseDependecies();
    SetArmorChip(nullptr, CapoAttachmentType::TORSO);
    SetArmorChip(nullptr, CapoAttachmentType::LEGS);
}

static void PlaySound(Ref<AudioData> AudioDatabase::*name, Ptr<SceneObject> at) {
    // The sound is named by a pointer to a member of AudioDatabase, which keeps the test for an
    // unset sound in this one place.
    auto& sound = (*Database::Audio()).*name;
    if (sound) sound->Play(at);
}
void CapoLevelRendererHighPoly::OnChangeArmor(CapoAttachmentType attachmentType) {
    bool isTorso = attachmentType == CapoAttachmentType::TORSO;
    Trigger(*this, isTorso ? "Change_Armor_Body" : "Change_Armor_Leg");
    PlaySound(isTorso                                      ? &AudioDatabase::ArmourTorsoAnimation
              : attachmentType == CapoAttachmentType::LEGS ? &AudioDatabase::ArmourLegsAnimation
                                                           : &AudioDatabase::ArmourWeaponAnimation,
              Object());
}
void CapoLevelRendererHighPoly::OnWeaponChanged() {
    // No record is passed, so Initialize reads the hero's current one. The new weapon is in the
    // hand before the trigger is set.
    Initialize(_data, LodQualityEnum::High);
    Trigger(*this, "Change_Weapon");
}
void CapoLevelRendererHighPoly::SetCollectionIdleBlend(bool hasWeapon) {
    // Runs opposite to Weapon_value: 0 with a weapon, 1 without.
    SetFloat(*this, "CollectionIdleBlend", hasWeapon ? 0 : 1);
}
void CapoLevelRendererHighPoly::SetAnim_UI_Weapon(bool hasWeapon) {
    SetFloat(*this, "Weapon_value", hasWeapon ? 1 : 0);
}
void CapoLevelRendererHighPoly::SetAnim_UI_SpecialWeapon(SpecialWeaponType type) {
    // Spreads the enum over the blend range: 1 gives about 0.33, 2 about 0.67 and 3 gives 1. The
    // divisor has to be a float, since whole-number division would turn 1 and 2 into 0.
    SetFloat(*this, "Weapon_special", int(type) / 3.0f);
}
// Writes the same parameter as the overload above, so the later call wins. An enum class does not
// convert to bool by itself, which keeps the two overloads apart.
void CapoLevelRendererHighPoly::SetAnim_UI_SpecialWeapon(bool flag) { SetFloat(*this, "Weapon_special", flag ? 1 : 0); }
void CapoLevelRendererHighPoly::SetAnim_UI_Walk(float doSpecial) { SetFloat(*this, "Walk_in_value", doSpecial); }

void CapoLevelRendererHighPoly::PlayFoley() {
    // The running voice has to stop first: DoCapoVoice overwrites voiceAudioSource, and StopFoley
    // could then no longer reach the old one.
    StopFoley();
    DoCapoVoice();
}
void CapoLevelRendererHighPoly::StopFoley() {
    if (voiceAudioSource) voiceAudioSource->Stop();
}
static Ref<AudioData> VoiceOf(CharacterType hero) {
    auto sounds = Database::Audio();
    switch (hero) {
        case CharacterType::Mira:
            return sounds->VoltaRodoVadavezuriVoice;
        case CharacterType::TheDoctor:
            return sounds->DoctorRodoVadavezuriVoice;
        case CharacterType::BigAxeKing: {
            auto story = GameUI::Conversation();
            // With no conversation the voice plays; with one it plays only if the conversation
            // allows game voices. Null means silence.
            return !story || story->CanDoGameVoice() ? sounds->TankRodoVadavezuriVoice : nullptr;
        }
        case CharacterType::Kasumi:
            return sounds->KasumiCapoCollectVoice;
        case CharacterType::GorillaKing:
            return sounds->ProphetCapoCollectVoice;
        case CharacterType::DogeKing:
            return sounds->BjornRodoVadavezuriVoice;
        case CharacterType::CopyCat:
            return sounds->CopyCaCapoCollect;
        default:
            return sounds->ReaperCapoCollectVoice;
    }
}
void CapoLevelRendererHighPoly::DoCapoVoice() {
    // A hero without a voice sound leaves voiceAudioSource as it was, and the theme starts either
    // way.
    if (auto voice = VoiceOf(_data->_id)) voiceAudioSource = voice->Play(Object());
    MusicManager::PlayHeroTheme(_data->id());
}
void CapoLevelRendererHighPoly::DoCapoCollectFootsteps() { PlaySound(&AudioDatabase::CapoCollectFootsteps, Object()); }
void CapoLevelRendererHighPoly::DoIgorCollectFootsteps() {
    PlaySound(&AudioDatabase::IgorCapoCollectFootsteps, Object());
}
void CapoLevelRendererHighPoly::DoWeaponHandleSound() {
    // A hero without a server item or without a weapon makes no sound, and its assigned weapon is
    // not asked for.
    auto weapon = _data->ServerItem() && _data->HasWeapon() ? _data->AssignedWeaponData() : nullptr;
    if (weapon && weapon->attachmentData()->audioUISelect) weapon->attachmentData()->audioUISelect->Play(Object());
}

// ---- Hands

void HeroIK::OnFirstFrame() { animator = Object()->Get<Animator>(); }
void HeroIK::OnAnimatorIK() {
    // Until OnFirstFrame has fetched the animator there is nothing to write to. A hand without a
    // goal object is skipped, and the animator keeps what it already has for that hand.
    if (!ikActive || !animator) return;
    if (rightHandObj) animator->rightHand = {rightHandObj, 1, 1};
    if (leftHandObj) animator->leftHand = {leftHandObj, 1, 1};
}
