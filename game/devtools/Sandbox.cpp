/*
 * Turns touches into pans, zooms, taps and holds of one camera, fills panels with the stats of
 * units, heroes and gear at a chosen level, and runs debug actions stored as assets. The camera
 * works from OnFrame: the fingers set a velocity, a waiting tap and a hold timer, and Glide then
 * moves the pivot by that velocity whether or not a finger is down. A panel must get its data
 * through Initialize before anything else, because ShowLevel and the level button read it
 * unchecked. Typed levels are clamped on their way to ShowLevel, which writes the corrected number
 * back into the field.
 */
#include "game/devtools/Sandbox.h"

#include "engine/physics/Physics.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/social/UIWindowAvatars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(SimpleCameraSandbox, GameCamera, GameCameraPivot, minZoom, maxZoom, minX, maxX, minY, maxY, dragSpeed,
       fingerHoldActivationTime, distPercent, tweenLength)
OPERATIONS(SimpleCameraSandbox, ZoomIn, ZoomOut, OnHardReset, SetInstantZoom, OnCancelTouches)
FIELDS(SandboxItem, image, name, levelInput)
OPERATIONS(SandboxItem, OnButtonGetLevelData)
FIELDS(SandboxArtileryItem, BASE(SandboxItem))
FIELDS(SanboxSoldierItem, BASE(SandboxItem), capoHitpoints, capoDemage, capoRange, capoMovementSpeed, amount)
FIELDS(SanboxMachineryItem, BASE(SanboxSoldierItem))
FIELDS(SandboxCapoItem, BASE(SanboxSoldierItem), weaponDropdown, legsDropdown, torsoDropdown, weaponLevel, legsLevel,
       torsoLevel)
FIELDS(SandboxWeaponItem, weaponAvatar, weaponName, weaponLevel, weaponDamage, weaponFireRate, weaponHandling,
       weaponRange)
OPERATIONS(SandboxWeaponItem, OnButtonGetLevelData)
FIELDS(SandboxArmorItem, BASE(SandboxWeaponItem))
FIELDS(DebugButton, BASE(DataAsset))
FIELDS(DebugButtonBuild, BASE(DebugButton), BuildingData)
FIELDS(DebugButtonCallPopup, BASE(DebugButton))
FIELDS(SODebugButton, DebugDataAddressKey)
OPERATIONS(SODebugButton, OnClick)
FIELDS(UIDebugTimeSlider)
OPERATIONS(UIDebugTimeSlider, OnValueChanged)
FIELDS(TextFieldHelper)
FIELDS(SandboxMissionButton)

// ---- The camera -----------------------------------------------------------------------------------------------------

Ref<SimpleCameraSandbox> SimpleCameraSandbox::Instance;

// The newest camera wins: an older one is destroyed before Instance is replaced.
void SimpleCameraSandbox::OnCreated() {
    if (Instance && Instance != this) Instance->Destroy();
    Instance = this;
}
bool SimpleCameraSandbox::IsOverUI(const Vector3& screenPosition) {
    return !engine::Pointers::HitsAt({screenPosition.x, screenPosition.y}).Empty();
}
static Vector3 Flat(Vector2 pixel) { return {pixel.x, pixel.y, 0}; }

// Reports the waiting tap at the place where the finger landed, then clears it so that it is told
// once. Without a waiting tap it does nothing, so callers need not check.
void SimpleCameraSandbox::TellTap() {
    if (tap_ && OnClick) OnClick(Flat(tap_->place), false, false);
    tap_.reset();
}
void SimpleCameraSandbox::Begin(Vector2 finger) {
    isDown_ = true;
    isDragging_ = false;
    velocity_ = {};
    start_ = last_ = finger;
    // Tested only as the finger lands: a touch that began on the UI stays out of Follow even after
    // it slides off.
    isIgnored_ = IsOverUI(Flat(finger));
    // When a second touch lands within tapWait of the first, the first tap is still waiting. It
    // has to be told here, before tap_ is overwritten below.
    TellTap();  // the one before
    if (isIgnored_) return;
    tap_ = Tap{finger, Time::UnscaledNow()};
    heldSince_ = Time::UnscaledNow();
}
// Sets the velocity from the way moved since last_, as a share of the screen, and scales it with
// the zoom. With dragSpeed 2 and size 10, a tenth of the width gives 0.1 * 2 * 2 = 0.4 units; at
// size 20 it gives 0.8. The velocity is replaced, not added to, so a dragging finger that stops
// also stops the camera.
void SimpleCameraSandbox::Pan(Vector2 place) {
    Vector2 screen = Input::ScreenSize(), moved = place - std::exchange(last_, place);
    float speed = dragSpeed * GameCamera->size / 10;
    velocity_ = {moved.x / screen.x * speed * 2, moved.y / screen.y * speed * 1.15f};
}
void SimpleCameraSandbox::Follow(Vector2 finger) {
    Vector2 screen = Input::ScreenSize();
    // The distance counts from where the finger landed: on a screen 1080 pixels wide at its
    // shorter side, 0.03 allows 32.4 pixels. Once a drag has begun, coming back near the start
    // does not end it.
    if (!isDragging_ && Distance(finger, start_) <= distPercent * std::min(screen.x, screen.y)) {
        // Keeps last_ at the finger, so that the drag later starts from here and does not jump by
        // the whole threshold.
        last_ = finger;
        return;
    }
    isDragging_ = true;
    // A drag is neither a hold nor a tap, so both are called off before OnDrag is told.
    heldSince_ = -1;
    tap_.reset();
    if (OnDrag) OnDrag(Flat(finger));
    Pan(finger);
}
void SimpleCameraSandbox::Pinch(Vector2 first, Vector2 second) {
    // At least 1, which prevents a division by zero below and keeps pinch_ above 0, the value that
    // means no pinch.
    float apart = std::max(Distance(first, second), 1.0f);
    Vector2 middle = (first + second) / 2;
    // The first frame of a pinch only stores the reference distance, size and middle. With last_
    // on the middle, the Pan below moves nothing yet.
    if (pinch_ == 0) {
        pinch_ = apart;
        pinchSize_ = GameCamera->size;
        last_ = middle;
    }
    Pan(middle);
    tap_.reset();
    heldSince_ = -1;
    isDragging_ = true;
    // Measured against the start of the pinch, so rounding does not build up: fingers going from
    // 200 to 400 pixels apart turn size 10 into 5. The size may pass either limit by 1 while
    // pinching, and Glide brings it back afterwards.
    GameCamera->size = std::clamp(pinchSize_ * pinch_ / apart, minZoom - 1, maxZoom + 1);
}
void SimpleCameraSandbox::Glide() {
    // This equals maxZoom / size, held between 1 and 2, and widens the bounds as the camera zooms
    // in. With maxZoom 30, size 30 gives 1, size 20 gives 1.5, and 15 or less gives 2, so maxX 5
    // becomes 10.
    float wide = std::clamp((maxZoom - GameCamera->size) / GameCamera->size + 1, 1.0f, 2.0f);
    Vector3 place = GameCameraPivot->LocalPosition();
    place.x = std::clamp(place.x - velocity_.x, wide * minX, wide * maxX);
    place.z = std::clamp(place.z - velocity_.y, wide * minY, wide * maxY);
    GameCameraPivot->SetLocalPosition(place);
    // The decay is per frame, not per second: ten frames after a release about 35% of the velocity
    // is left.
    velocity_ = velocity_ * 0.9f;
    if (pinch_ == 0) GameCamera->size = std::clamp(GameCamera->size, minZoom, maxZoom);
}
// The order matters: fingers first, then the tap and hold timers, then the release, and last the
// movement from the velocity just set.
void SimpleCameraSandbox::OnFrame() {
    List<engine::Touch> fingers = Input::Touches().Where([](auto& touch) { return touch.IsDown(); });
    // Any count but two ends the pinch. If one finger stays down, last_ moves from the middle to
    // that finger, or the next Pan would jump by half the distance between them.
    if (fingers.Count() != 2 && std::exchange(pinch_, 0) > 0 && fingers.Count() == 1) last_ = fingers[0].position;
    if (fingers.Count() == 2) Pinch(fingers[0].position, fingers[1].position);
    if (fingers.Count() == 1 && !isDown_) Begin(fingers[0].position);
    if (fingers.Count() == 1 && !isIgnored_) Follow(fingers[0].position);
    float now = Time::UnscaledNow();
    // A tap is told only after tapWait, even if the finger has been lifted by then, so a quick tap
    // reports its release before its click. If the finger still rests, the hold timer restarts
    // here: OnHold follows about 0.15 + 0.6 = 0.75 seconds after the touch, in addition to
    // OnClick.
    if (tap_ && now >= tap_->since + tapWait) {
        TellTap();
        heldSince_ = isDown_ ? now : -1;
    }
    if (isDown_ && !tap_ && heldSince_ >= 0 && now >= heldSince_ + fingerHoldActivationTime) {
        // Cleared first, so that one touch reports at most one hold from this timer.
        heldSince_ = -1;
        if (OnHold) OnHold(Flat(last_));
    }
    if (isDown_ && fingers.Empty()) {
        isDown_ = false;
        if (OnRelease) OnRelease(Flat(last_));
    }
    Glide();
}

void SimpleCameraSandbox::ZoomTo(float size) {
    Tweens::Move(GameCameraPivot, Vector3(), tweenLength).Easing(engine::Ease::SineInOut);
    Tweens::Value(GameCamera->size, size, tweenLength, [this](float now) {
        GameCamera->size = now;
    }).Easing(engine::Ease::SineInOut);
}
void SimpleCameraSandbox::OnHardReset() {
    GameCameraPivot->SetPosition({});
    SetInstantZoom(10);
}
// Stops a running pivot tween and any remaining glide first, as either would pull the camera off
// the target.
void SimpleCameraSandbox::MoveToWorldPosition(const Vector3& target, bool instant) {
    Tweens::Cancel(GameCameraPivot);
    velocity_ = {};
    if (instant) return GameCameraPivot->SetPosition(target);
    Tweens::Move(GameCameraPivot, target, 0.25f);
}
Vector3 SimpleCameraSandbox::GetWorldPositionFromScreen(const Vector3& screenPos) {
    // Only the water layer is tested, up to 1000 units away. The height is dropped to 0, and a
    // miss returns the origin.
    auto hit = engine::Physics::Raycast(GameCamera->RayAt({screenPos.x, screenPos.y}), 1000,
                                        engine::Layers::Mask(engine::Layers::Water));
    return hit ? Vector3(hit.point.x, 0, hit.point.z) : Vector3();
}

// ---- Units ----------------------------------------------------------------------------------------------------------

int TextFieldHelper::GetInt(Ptr<TextInput> field) { return ParseInt(field->Text()).value_or(0); }
// Gear menus use ids as their option texts, so the caption parses straight back into an id.
int TextFieldHelper::GetInt(Ptr<DropDown> field) { return ParseInt(field->Caption()).value_or(0); }

// data is set first because ShowLevel reads it. That call is virtual, so a derived panel fills in
// its stats here too.
void SandboxItem::Initialize(Ptr<CharacterData> shown) {
    data = shown;
    ShowLevel(1);
}
void SandboxItem::ShowLevel(int level) {
    name->SetText(data->Name());
    levelInput->SetText(ToText(level));
}
void SandboxItem::OnButtonGetLevelData() {
    // Text that is no number leaves the panel as it is. Otherwise, with 20 levels, 0 becomes 1 and
    // 99 becomes 20.
    if (auto level = ParseInt(levelInput->Text())) ShowLevel(std::clamp(*level, 1, data->levelCount()));
}
void SanboxSoldierItem::Initialize(Ptr<CharacterData> shown) {
    SandboxItem::Initialize(shown);
    if (amount) amount->SetText("100");
}
void SanboxSoldierItem::ShowLevel(int level) {
    SandboxItem::ShowLevel(level);
    auto stats = data->GetLevelData(level);
    capoHitpoints->SetText(ToText(stats->hitpoints()));
    capoDemage->SetText(ToText(stats->damagePerSecond));
    capoRange->SetText(ToText(stats->attackRange));
    capoMovementSpeed->SetText(ToText(stats->movementSpeed));
}

// ---- Heroes ---------------------------------------------------------------------------------------------------------

static void Offer(DropDown& menu, TextInput& level, const Map<std::string, Ref<AttachmentData>>& gear,
                  CapoAttachmentType slot, CapoClassType kind) {
    // Cleared first, since the panel is filled again for each hero and the old options would pile
    // up.
    menu.ClearOptions();
    for (auto& [id, piece] : gear)
        if (piece->AttachmentType() == slot && piece->CompatibleCapoClass() == kind) menu.AddOption(id, piece->Icon());
    level.SetText("1");
}
// Does not call the base version: it starts at the hero's server level, raised to at least 1, and
// leaves amount alone. Torso and legs come from the same armor table and are told apart by slot.
void SandboxCapoItem::Initialize(Ptr<CharacterData> shown) {
    data = shown;
    ShowLevel(std::max(shown->ServerItemLevel(), 1));
    auto kind = shown->ClassType();
    Offer(*weaponDropdown, *weaponLevel, Database::Weapons()->Data(), CapoAttachmentType::WEAPON, kind);
    Offer(*torsoDropdown, *torsoLevel, Database::Armor()->Data(), CapoAttachmentType::TORSO, kind);
    Offer(*legsDropdown, *legsLevel, Database::Armor()->Data(), CapoAttachmentType::LEGS, kind);
}
// A null hero hides the panel and keeps its old contents.
void SandboxCapoItem::OnSelectedHero(Ptr<CharacterData> heroData) {
    Object()->SetActive(heroData);
    if (heroData) Initialize(heroData);
}

using Gear = HeroInstanceInfo::AttachmentContainer;
// An empty slot is the option 0.
static void Choose(DropDown& menu, TextInput& level, const Shared<Gear>& gear) {
    std::string id = ToText(gear ? std::max(gear->id, 0) : 0);
    int index = menu.Options().FindIndex([&](auto& option) { return option.text == id; });
    // An id that the menu does not offer, such as 0 for an empty slot, is added as an option, so
    // that GetHeroInfo reads back the same id.
    if (index < 0) {
        menu.AddOption(id);
        index = menu.Options().Count() - 1;
    }
    menu.SetIndexSilently(index);
    level.SetText(ToText(gear && gear->id > 0 ? gear->level : 1));
}
void SandboxCapoItem::SetHeroInfo(const Shared<HeroInstanceInfo>& info) {
    // Must come first: it rebuilds the menus and resets the levels, which would wipe out the
    // choices made below.
    Initialize(Database::Characters()->GetCharacterData(info->id));
    levelInput->SetText(ToText(info->level));
    Choose(*weaponDropdown, *weaponLevel, info->weapon);
    Choose(*torsoDropdown, *torsoLevel, info->torso);
    Choose(*legsDropdown, *legsLevel, info->legs);
}
// An empty slot comes back as a container with id 0, not as null; Choose treats both as empty.
static Shared<Gear> Chosen(Ptr<DropDown> menu, Ptr<TextInput> level, CapoAttachmentType type) {
    auto gear = New<Gear>();
    gear->id = TextFieldHelper::GetInt(menu);
    gear->level = TextFieldHelper::GetInt(level);
    gear->type = type;
    return gear;
}
// Reads the hero back from the fields. The ability and the team are fixed here, whatever
// SetHeroInfo was given.
Shared<HeroInstanceInfo> SandboxCapoItem::GetHeroInfo() {
    auto hero = New<HeroInstanceInfo>();
    hero->id = int(data->id());
    hero->level = TextFieldHelper::GetInt(levelInput);
    hero->abilityId = 2;
    hero->teamType = TeamType::Enemy;
    hero->weapon = Chosen(weaponDropdown, weaponLevel, CapoAttachmentType::WEAPON);
    hero->torso = Chosen(torsoDropdown, torsoLevel, CapoAttachmentType::TORSO);
    hero->legs = Chosen(legsDropdown, legsLevel, CapoAttachmentType::LEGS);
    return hero;
}

// ---- Gear -----------------------------------------------------------------------------------------------------------

void SandboxWeaponItem::Initialize(Ptr<AttachmentData> shown) {
    data = shown;
    weaponAvatar->SetSprite(data->Icon());
    weaponName->SetText(data->Name());
    ShowLevel(1);
}
void SandboxWeaponItem::OnButtonGetLevelData() {
    if (auto level = ParseInt(weaponLevel->Text())) ShowLevel(std::clamp(*level, 1, data->Levels().Count()));
}
void SandboxWeaponItem::ShowLevel(int level) {
    auto& stats = data->GetLevelData(level);
    weaponLevel->SetText(ToText(level));
    weaponDamage->SetText(ToText(stats.damagePerHit));
    weaponFireRate->SetText(ToText(stats.firerate));
    weaponHandling->SetText(ToText(stats.handling));
    weaponRange->SetText(ToText(stats.attackRange));
}
// Replaces the base version entirely, so weaponHandling and weaponRange are not written.
void SandboxArmorItem::ShowLevel(int level) {
    auto& stats = data->GetLevelData(level);
    weaponLevel->SetText(ToText(level));
    weaponDamage->SetText(ToText(stats.hitpoints));
    weaponFireRate->SetText(ToText(stats.handling));
}

// ---- Buttons --------------------------------------------------------------------------------------------------------

void DebugButton::Lul() { Log::Info(ReplayLogic::DebugReplay()); }

void SODebugButton::OnCreated() {
    // If the key finds no asset, the title stays as it was and OnClick does nothing.
    _data = engine::AssetStore::Get<DebugButton>(DebugDataAddressKey);
    if (_data) Object()->Get<UIGameButton>()->Title()->SetText(_data->name);
}
void SODebugButton::OnClick() {
    if (_data) _data->Activate();
}
static bool GameRuns() {
    if (!Velmo::Game::Instance) Log::Error("Game is not running!");
    return Velmo::Game::Instance;
}
void DebugButtonBuild::Activate() {
    // Checked before the player's world is touched.
    if (!GameRuns()) return;
    auto home = Player::PrimaryWorld();
    auto headquarters = home->GetBuilding(BuildingType::VelmoHeadquarters);
    if (!home->AddBuildingLocallyNear(Database::Buildings()->GetBuildingDataById(BuildingData), 1, headquarters))
        Log::Warning("Failed");
}
void DebugButtonCallPopup::Activate() {
    if (GameRuns()) GameUI::OpenWindow<UIWindowAvatars>();
}
