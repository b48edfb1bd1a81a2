/*
 * Runs the stage on which a hero is shown, along with pictures of single gear pieces and a shadow
 * that follows a target. InitCapo starts loading a model; when it arrives, Show places it, aims
 * the camera, dresses it in gear and skin and lets it speak. Camera and hero move by tweens, while
 * a finger turns the hero directly from frame to frame. Gear pictures go another way: UIGearRender
 * asks the shared GearRenderer for a renderer, waits for its camera's target and puts that on its
 * image.
 */
#include "game/gear/ui/RodoVadavezuriManager.h"

#include "engine/content/AssetStore.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Renderers.h"
#include "engine/input/Input.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/boot/GameLogic.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/market/SkinLogic.h"
#include "game/render/ui/AttachmentRenderer.h"
#include "game/render/ui/RenderComponents.h"
#include "game/social/UIWindowProfile.h"

FIELDS(CapoTypeSettings, type, main, glow, positionOffset)
FIELDS(RodoVadavezuriManager, BASE(BaseBehaviour), _cameraHolder, _camera, _cameraUI, _capoHolder, backgroundGlow,
       _focusTime, _rotationSpeed, _cameraPositionForCapo, _cameraPositionForWeapon, _cameraRotationForWeapon,
       _cameraPositionForTorsoArmor, _cameraRotationForTorsoArmor, _cameraPositionForLegsArmor,
       _cameraRotationForLegsArmor, initialRotation, CapoSettings)
OPERATIONS(RodoVadavezuriManager, FocusOnCapo, SetAssignedGear, ResetCapoRotation)
FIELDS(GearRenderer, prefab)
FIELDS(UIGearRender, id, type, _rawImage)
OPERATIONS(UIGearRender, Clear, ApplyTexture)
FIELDS(RodoVadavezuriShadow, _target)
OPERATIONS(RodoVadavezuriShadow, Remove)
FIELDS(RodoVadavezuriShadowTarget)
FIELDS(CapoWindowCommands)
FIELDS(CardInfoManager)

// ---- The stage

// On a screen held upright the hero has only the room between the list above it and the panel below, which shows it as
// a whole, from the same place whatever it tries on. On a tablet that room is low.
static Vector3 Seen(RodoVadavezuriManager& stage, const Vector3& position) {
    // While the main camera is off the aspect counts as 1, so the position comes back unchanged.
    float aspect = stage._camera->IsActive() ? stage._camera->Aspect() : 1;
    if (aspect >= 1) return position;
    auto& whole = stage._cameraPositionForCapo;
    // Goes from 0 at an aspect of 0.6 to 1 at 0.75. At 0.675 it is 0.5, so x is multiplied by 4.17
    // and the fixed part added to y is 0.13 - 0.105 = 0.025.
    float low = Clamp01((aspect - 0.6f) / 0.15f);
    return {whole.x * (3.5f + 1.34f * low), whole.y + 0.13f + whole.x * 0.0175f - 0.21f * low, 0};
}
void RodoVadavezuriManager::OnCreated() {
    BaseBehaviour::OnCreated();
    instance = this;
    if (_cameraUI) _cameraUI->target = engine::RenderTexture::Make(1024, 1024);
    App::OnScreenChanged.Add(this, [this] {  // the phone may be turned
        // The camera's place depends on the aspect, so it is worked out anew.
        if (_currentCapo) FocusOnCapo();
    });
}
void RodoVadavezuriManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    // Set at once, without a flight, so the stage opens with the camera already in place.
    _cameraHolder->SetLocalPosition(Seen(*this, _cameraPositionForCapo));
    _capoHolder->SetLocalEuler({0, initialRotation, 0});
}
void RodoVadavezuriManager::OnDisabled() {
    Clear();
    if (_cameraUI && _cameraUI->target) _cameraUI->target->Release();
    if (_cameraUI) _cameraUI->target = nullptr;
    BaseBehaviour::OnDisabled();
}
// Leaves the stage without hero, data or load handle. InitCapo relies on this before it loads
// another hero.
void RodoVadavezuriManager::Clear() {
    load_.Release();
    if (_currentCapo) {
        _currentCapo->ResetAll();
        _currentCapo->Object()->Destroy();
    }
    _currentCapo = nullptr;
    _data = nullptr;
}

// ---- A hero comes

Shared<CapoTypeSettings> RodoVadavezuriManager::GetSettigsByCapo(int type) const {
    auto own = CapoSettings.Find([&](auto& settings) { return settings->type == type; });
    // A type without settings of its own takes the first entry. Show uses the result unchecked, so
    // the list must not be empty.
    return own ? *own : CapoSettings.First();
}
void RodoVadavezuriManager::InitCapo(const Shared<HeroInstanceInfo>& info, bool playFoley, bool showForUI) {
    auto data = Database::Characters()->GetHeroData(info->id);
    // Stored before the shortcut below, so that the same hero with changed gear is dressed anew.
    _info = info;
    // A hero already standing here keeps its model. While its load is still running _currentCapo
    // is null, so a second request clears the stage and loads again.
    if (_currentCapo && data == _data) {
        FocusOnCapo();
        SetAssignedGear();
        return _currentCapo->InstantIdle();
    }
    Clear();
    _data = data;
    speaks_ = playFoley;
    // Just one of the two cameras is on, and the glow belongs to the main one.
    GameUtility::SafeActive(_camera, !showForUI);
    GameUtility::SafeActive(_cameraUI, showForUI);
    GameUtility::SafeActive(backgroundGlow, !showForUI);
    load_ = engine::AssetStore::LoadCopy(data->PrefabHighPoly().key, _capoHolder);
    // Show reads _data and speaks_, which is why both are set before the load starts.
    load_.OnDone(Bound(this, [this](engine::AssetHandle<SceneObject> done) { Show(done.Result()); }));
}
// Heroes wear their owner's skins here, too.
static void DressInSkin(Ptr<CharacterLevelRenderer> hero, const CharacterData& data) {
    auto profile = GameUI::GetWindow<UIWindowProfile>();
    // Someone else's skin is used only while their profile is open for a visit.
    bool isOthers = profile && profile->isOpen() && profile->IsVisit();
    auto skins = GameLogic::Instance()->SkinLogic;
    auto skin = isOthers ? skins->GetOtherEquippedItemByType(data.id()) : skins->GetMyEquippedItemByType(data.id());
    // Without an equipped skin the hero keeps the colours it came with.
    if (!skin) return;
    hero->_characterColorSchemes = data.characterColorSchemes;
    hero->SetColorScheme(skin->color);
    // Once more: a figure that was never drawn yet doesn't keep its colours.
    Tweens::After(0.1f, hero, [hero] { hero->RefreshColorScheme(); });
}
void RodoVadavezuriManager::Show(Ptr<SceneObject> model) {
    auto capo = model ? model->Get<CapoLevelRendererHighPoly>() : nullptr;
    // A failed load, or a model without the expected component, leaves the stage empty.
    if (!capo) return;
    auto settings = GetSettigsByCapo(_data->id());
    _camera->clearColor = settings->main;
    if (backgroundGlow) backgroundGlow->color = settings->glow;
    model->SetLocalPosition(settings->positionOffset);
    model->SetActive(true);
    // Has to be set before dressing, as SetAssignedGear returns at once without a hero.
    _currentCapo = capo;
    // The general view comes first, because SetAssignedGear may then aim the camera at a piece
    // being tried on.
    FocusOnCapo();
    SetAssignedGear();
    DressInSkin(capo, *_data);
    if (speaks_) capo->PlayFoley();
}

// ---- What it wears. A piece from the inventory is tried on.

static Shared<CollectionItem> TriedOn() {
    // A piece chosen in the collection window counts only while that window is open on this kind
    // of view.
    auto window = GameUI::GetWindow<UIWindowCollection>();
    auto view = window && window->isOpen() ? window->ViewInstance<UIRodoVadavezuriView>() : nullptr;
    return view ? view->GearOverride : nullptr;
}
static Shared<HeroInstanceInfo> With(const HeroInstanceInfo& info, const CollectionItem& item) {
    // Works on a new object, so the piece is put on the copy and not on the info that was passed
    // in.
    auto dressed = New<HeroInstanceInfo>(info);
    auto worn = New<HeroInstanceInfo::AttachmentContainer>();
    worn->type = item.attachmentType;
    worn->id = ParseInt(item.itemId).value_or(0);
    dressed->SetAttachment(worn);
    return dressed;
}
void RodoVadavezuriManager::SetAssignedGear() {
    if (!_currentCapo) return;
    if (auto item = TriedOn()) {
        // Must come before InitializeCustom and the weapon lookup, which both read _info.
        _info = With(*_info, *item);
        ChangeCameraFocus(item->attachmentType);
    }
    _currentCapo->InitializeCustom(_info, LodQualityEnum::High, false);
    // Without a weapon the prefab is null and the animations are told so too; otherwise the hero
    // could keep the pose of the weapon it held before.
    auto weapon =
        _info->weapon ? Database::Gear()->GetGearDataById(_info->weapon->id, CapoAttachmentType::WEAPON) : nullptr;
    _currentCapo->SetWeaponPrefab(weapon, true);
    _currentCapo->SetAnim_UI_SpecialWeapon(weapon ? weapon->SpecWeaponType() : SpecialWeaponType::None);
    _currentCapo->SetAnim_UI_Weapon(weapon != nullptr);
}

// ---- From where it is seen

static void FlyTo(RodoVadavezuriManager& stage, const Vector3& position) {
    // An earlier flight is stopped first, or two tweens would pull the holder to different places.
    Tweens::Cancel(stage._cameraHolder);
    Tweens::MoveLocal(stage._cameraHolder, Seen(stage, position), stage._focusTime).Easing(engine::Ease::SineOut);
}
static void TurnTo(RodoVadavezuriManager& stage, const Vector3& rotation) {
    Tweens::Cancel(stage._capoHolder);
    Tweens::RotateLocal(stage._capoHolder, rotation, stage._focusTime).Easing(engine::Ease::SineOut);
}
void RodoVadavezuriManager::FocusOnCapo() {
    ResetCapoRotation(initialRotation);
    FlyTo(*this, _cameraPositionForCapo);
}
void RodoVadavezuriManager::ResetCapoRotation(float angle) {
    // Leftover spin from a finger would otherwise keep turning the hero against the tween.
    inertia_ = 0;
    TurnTo(*this, {0, angle, 0});
}
void RodoVadavezuriManager::ChangeCameraFocus(CapoAttachmentType attachmentType) {
    bool isLegs = attachmentType == CapoAttachmentType::LEGS, isTorso = attachmentType == CapoAttachmentType::TORSO;
    // Whatever is neither legs nor torso is seen from the weapon's place.
    Vector3 rotation = isLegs    ? _cameraRotationForLegsArmor
                       : isTorso ? _cameraRotationForTorsoArmor
                                 : _cameraRotationForWeapon;
    ResetCapoRotation(initialRotation);
    // A rotation of zero counts as not set, and the hero then stays on its way to initialRotation.
    // Otherwise TurnTo cancels that turn and starts its own.
    if (rotation != Vector3()) TurnTo(*this, rotation);
    FlyTo(*this, isLegs    ? _cameraPositionForLegsArmor
                 : isTorso ? _cameraPositionForTorsoArmor
                           : _cameraPositionForWeapon);
}

// ---- A finger turns it, and it goes on a little

void RodoVadavezuriManager::OnUpdateRotationManual(Vector3 delta) {
    _capoHolder->SetLocalEuler(_capoHolder->LocalEuler() + delta);
}
void RodoVadavezuriManager::OnFrame() {
    // The main camera is off when the hero is shown for the interface, so a finger doesn't turn it
    // there.
    if (!_currentCapo || !_camera->IsActive()) return;
    float finger = _camera->ScreenToViewport(Input::PointerPosition()).x;
    // Only the start of a press is tested against the interface; a drag that began on the stage
    // may pass over buttons.
    if (Input::PointerDown() && !engine::Pointers::IsOverInterface()) held_ = finger;
    if (!Input::PointerHeld()) held_ = {};
    // With a speed of 100, a finger going from 0.50 to 0.48 of the width turns the hero by 2.
    // After release that shrinks to 1.5, then 1.125, and so on with each frame.
    inertia_ = held_ ? _rotationSpeed * (*held_ - finger) : inertia_ * 0.75f;
    // Moves the reference along, so each frame turns by the finger's latest step and not by its
    // whole way.
    if (held_) held_ = finger;
    // Cuts off the fading spin, which would get ever smaller without reaching zero soon. A turn of
    // 2 goes on for 18 more frames.
    if (std::abs(inertia_) > 0.01f) OnUpdateRotationManual({0, inertia_, 0});
}

// ---- Pictures of single pieces

Ptr<AttachmentRenderer> GearRenderer::GetRenderer(const std::string& id, CapoAttachmentType type) {
    auto made = SceneObject::CopyOf(prefab, Object());
    made->Object()->SetActive(true);
    // Sets the copies side by side, 10 units apart, so the third stands at x = 20. All are placed
    // anew each time, because destroyed ones change the numbering.
    for (int i = 0; i < Object()->ChildCount(); i++) Object()->Child(i)->SetLocalPosition({10.0f * i, 0, 0});
    made->RenderAttachmentByID(ParseInt(id).value_or(0), type);
    return made;
}
void UIGearRender::OnCreated() { _rawImage = Object()->GetBelow<RawImage>(true); }
void UIGearRender::SetId(const std::string& id, CapoAttachmentType type) {
    Clear();
    this->id = id;
    this->type = type;
    // Turning the object on leads to OnEnabled, which makes the renderer from id and type, so both
    // are stored first. With an empty id the tile stays hidden.
    if (!id.empty()) Object()->SetActive(true);
}
void UIGearRender::OnEnabled() {
    // Without an id there is nothing to draw, so the tile turns itself off again.
    if (id.empty()) return Object()->SetActive(false);
    // Transparent until the picture exists, so no blank white square shows.
    if (_rawImage) _rawImage->SetColor(Color::Clear);
    if (GearRenderer::instance) _renderer = GearRenderer::instance->GetRenderer(id, type);
}
void UIGearRender::OnFrame() {
    // The renderer's target may not exist yet when the tile appears, so this tries each frame
    // until the image has a texture.
    if (_rawImage && !_rawImage->GetTexture()) ApplyTexture();
}
void UIGearRender::ApplyTexture() {
    if (!_renderer || !_renderer->renderCamera->target) return;
    _rawImage->SetColor(Color::White);
    _rawImage->SetTexture(_renderer->renderCamera->target);
}
void UIGearRender::Clear() {
    // An empty id marks a tile that is already cleared, which makes a second call harmless.
    if (id.empty()) return;
    id.clear();
    if (_rawImage) {
        _rawImage->SetColor(Color::Clear);
        _rawImage->SetTexture(nullptr);
    }
    if (_renderer) {
        // The camera belongs to the renderer, so its memory is freed before that object is
        // destroyed.
        ObjectRenderer::ClearMemory(_renderer->renderCamera);
        _renderer->Object()->Destroy();
    }
    _renderer = nullptr;
    Object()->SetActive(false);
}
// Pointer events go on to the renderer, which may be missing if no GearRenderer was there when the
// tile was enabled.
void UIGearRender::OnPointerDown(engine::PointerEvent& event) {
    if (_renderer) _renderer->OnInputBegan();
}
void UIGearRender::OnDrag(engine::PointerEvent& event) {
    if (_renderer) _renderer->OnInput();
}
void UIGearRender::OnPointerUp(engine::PointerEvent& event) {
    if (_renderer) _renderer->OnInputEnded();
}
void RodoVadavezuriShadow::Init(Ptr<SceneObject> target) {
    _target = target;
    Object()->SetActive(true);
}
void RodoVadavezuriShadow::Remove() {
    _target = nullptr;
    Object()->SetActive(false);
}
void RodoVadavezuriShadow::OnFrame() {
    // Follows the target in x and z but keeps a fixed height of 0.25, so a target that rises
    // doesn't lift its shadow.
    if (_target) Object()->SetPosition({_target->Position().x, 0.25f, _target->Position().z});
}
