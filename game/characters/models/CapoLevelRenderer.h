/*
 * Declares a hero's model in its world and collection forms, and the helper that guides its hands.
 * CapoLevelRenderer does the dressing and leaves gaps for its subclasses: its material and chip
 * steps are empty, and IsHD steers which armour parts are taken. The low-poly form fills in the
 * materials, the high-poly form the chips. Copies made for a model are remembered in its lists and
 * fields, so that they can be destroyed when others take their place.
 */
#pragma once
#include "engine/content/AssetHandle.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/sim/records/UnitTypes.h"

class AttachmentData;
class HeroIK;
struct AttachmentServerData;
enum class SpecialWeaponType;
enum class CapoAttachmentType;

// The model of a hero with its weapon and armour.
class CapoLevelRenderer : public CharacterLevelRenderer {
public:
    Ref<SceneObject> handHolder_Left, handHolder_Right;
    Ref<SceneObject> heldL, heldR;  // what its figure holds in pictures
    Ref<HeroIK> charIK;
    CharacterType type = CharacterType::None;
    // Filled by PutInHand: up to two copies for a dual weapon, one for another kind, none for an
    // unarmed hero.
    List<Ref<SceneObject>> _weaponObjects;
    // Armour copies by slot. SetArmorObject empties and refills one slot at a time, and
    // ReleaseDependecies leaves them alone.
    Map<CapoAttachmentType, List<Ref<SceneObject>>> _attachmentObjects;

    virtual void SetWeaponPrefab(Ptr<AttachmentData> data, bool forUI);
    virtual void SetArmorMaterials(const Shared<HeroInstanceInfo>& info, bool isOtherPlayer) {}
    // When true, the detailed armour parts are taken and put on the preview layer, and
    // RefreshAnimator does nothing.
    virtual bool IsHD() const { return false; }
    virtual void SetArmorChip(Ptr<AttachmentData> data, CapoAttachmentType type) {}
    virtual void SetArmorObjects(const Shared<HeroInstanceInfo>& info);
    virtual void ReleaseDependecies();

    void CalculateArmorVisual() {}
    void CalculateCustomArmorVisual(const Shared<HeroInstanceInfo>& info,
                                    const List<Shared<AttachmentServerData>>& customAttachments = {});
    void SetArmorObject(Ptr<AttachmentData> data, CapoAttachmentType type);
    void ClearArmorObjects();
    static void SetLayerOnAllRecursive(Ptr<SceneObject> object, int layer);
    void TestPlayAppear();
    Routine RefreshAnimator();
    bool ShouldRebindAnimator() const;

    void Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                    const Shared<HeroInstanceInfo>& info = {}) override;
    void InitializeCustom(const Shared<HeroInstanceInfo>& info, LodQualityEnum quality, bool forUI,
                          Ptr<CsUnit> unit = nullptr) override;
    void OnCreated() override;
    // The call is virtual, so the high-poly model drops its loaded armour here along with the
    // weapon.
    void OnDisabled() override { ReleaseDependecies(); }
};

// As it stands in the world.
class CapoLevelRendererLowPoly : public CapoLevelRenderer {
public:
    // These indices count a renderer's material slots from 0. A renderer with two materials is
    // dyed at 0 and 1, while index 2 passes it by.
    int bodyMaterialIndex = 0;
    int legMaterialIndex = 1;
    int torsoMaterialIndex = 2;
    Ref<ParticleSystem> specialEffect;

    void SetArmorMaterialsCustom(const Color& legColor, const Color& torsoColor);
    void OnDayColorChanged(Color color, float part);
    void OnDayTextureChanged();

    void SetArmorMaterials(const Shared<HeroInstanceInfo>& info, bool isOtherPlayer) override;
    void SetSpecialEffect(bool state) override;
    void OnEnabled() override;
    void OnDisabled() override;
};

// As the hero collection shows it: with loaded armour, voice and theme.
class CapoLevelRendererHighPoly : public CapoLevelRenderer {
public:
    Ref<SceneObject> armorHolderTroso, armorHolderLeg;
    Ref<SceneObject> torsoArmorObject, legArmorObject;
    // Kept so that a load can be released when another piece is asked for; otherwise an older
    // piece that arrives late would join the newer one.
    engine::AssetHandle<SceneObject> torsoArmorLoad, legArmorLoad;
    // The voice that DoCapoVoice started last, kept so that StopFoley can end it.
    Ref<AudioEvent> voiceAudioSource;

    void SetArmorBody(Ptr<AttachmentData> data);
    void SetArmorLegs(Ptr<AttachmentData> data);
    void OnChangeArmor(CapoAttachmentType attachmentType);
    void OnWeaponChanged();
    // Names the base version, so the weapons go while the loaded armour stays.
    void RemoveWeaponModels() { CapoLevelRenderer::ReleaseDependecies(); }
    void SetCollectionIdleBlend(bool hasWeapon);
    void SetAnim_UI_Weapon(bool hasWeapon);
    void SetAnim_UI_SpecialWeapon(SpecialWeaponType type);
    void SetAnim_UI_SpecialWeapon(bool flag);
    void SetAnim_UI_Walk(float doSpecial);
    void PlayFoley();
    void InstantIdle() { StopFoley(); }
    void ResetAll() { StopFoley(); }
    void StopFoley();
    void DoCapoVoice();
    void DoCapoCollectFootsteps();
    void DoIgorCollectFootsteps();
    void DoWeaponHandleSound();
    bool IsHD() const override { return true; }
    void SetArmorChip(Ptr<AttachmentData> data, CapoAttachmentType type) override;
    void ReleaseDependecies() override;
};

// Keeps a model's hands on its weapon.
class HeroIK : public Component {
public:
    Ref<SceneObject> rightHandObj, leftHandObj;
    // CapoLevelRenderer::Initialize switches this off again, so it has to be set after the model
    // is initialized.
    bool ikActive = false;
    Ref<Animator> animator;

    void OnAnimatorIK();

    void OnFirstFrame() override;
    // Runs every frame, so a new goal object is picked up at the next one.
    void OnFrame() override { OnAnimatorIK(); }
};

// Marks where the left hand holds a weapon.
class IKPoint : public Component {};
