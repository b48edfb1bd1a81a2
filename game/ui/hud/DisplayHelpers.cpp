/*
 * Fills and moves small display widgets: item tiles, floating texts, signs, banners, a mascot, a
 * second layout of texture coordinates and the square that picks part of a picture. For a tile,
 * Initialize looks up what belongs above and below the picture by the item's category, and
 * ShowAbove fills the upper part. The handles of the square share BeginResize and Resize; the
 * beginning of a drag has to come first, since it records the place, size and pointer that each
 * later step is measured from.
 */
#include "game/ui/hud/DisplayHelpers.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Animator.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/GenericInventory.h"

FIELDS(InventoryItemDisplayComponent, inventoryVisual, rarityEffect)
FIELDS(UIInfoUtils, FloatingTextPrefab)
FIELDS(WarningMarker, warningAnimation, toggleParent)
FIELDS(UILocked, _info)
FIELDS(UIMessage, BASE(UIGameBase), messageText)
FIELDS(Panda, pandaObj, followPoint, shadow, pandaAnimator)
OPERATIONS(Panda, Wave, Appear, WalkOff, ChangeIdle)
FIELDS(UIUV2Create, customSize, x, y, uv1, xRandomOffset, yRandomOffset)
FIELDS(AvatarGridCenter, image, grid)
FIELDS(AvatarGridHorizontal, factor, image, grid)
FIELDS(AvatarGridVertical, factor, image, grid)
FIELDS(InvertedMask, BASE(Image))

// What stands above and below the picture of an item.
enum class Above { Nothing, Name, Time, Cash, Number, WeaponClass };
enum class Below { Level, Amount, Nothing };
struct Surroundings {
    Above above = Above::Nothing;
    Below below = Below::Level;
};
// A category that the table doesn't list gets the default, which is nothing above and the level
// below.
static Surroundings SurroundingsOf(const CollectionItem& item) {
    using enum CollectionItemType;
    static const Map<CollectionItemType, Surroundings> known = {
        {heroes, {Above::Name, Below::Amount}},
        {boosters, {Above::Time, Below::Amount}},
        {vip_items, {Above::Number, Below::Amount}},
        {resources, {Above::Cash, Below::Amount}},
        {cash_packs, {Above::Cash, Below::Amount}},
        {elixir_packs, {Above::Cash, Below::Amount}},
        {power_packs, {Above::Cash, Below::Amount}},
        {gear_packs, {Above::Cash, Below::Amount}},
        {gold_packs, {Above::Cash, Below::Amount}},
        {gold_coin_packs, {Above::Cash, Below::Amount}},
        {keys, {Above::Nothing, Below::Amount}},
        {scrap, {Above::Nothing, Below::Amount}},
        {chest, {Above::Nothing, Below::Amount}},
        {avatars, {Above::Nothing, Below::Nothing}},
        {avatar_frames, {Above::Nothing, Below::Nothing}},
        {flags, {Above::Nothing, Below::Nothing}},
        {weapon, {Above::WeaponClass, Below::Level}},
    };
    return known.Get(item.category(), {});
}

// Gives null when the id isn't a number, so callers have to reckon with an unknown weapon.
static Ptr<AttachmentData> WeaponOf(const CollectionItem& item) {
    auto id = ParseInt(item.itemId);
    return id ? Database::Weapons()->GetWeaponDataById(*id) : nullptr;
}

static void ShowAbove(InventoryItemVisual& tile, const CollectionItem& item, Above above) {
    // The weapon is looked up only when its class is wanted. If none is found, the top is switched
    // off just as for Nothing.
    auto weapon = above == Above::WeaponClass ? WeaponOf(item) : nullptr;
    if (weapon) {
        tile.ToggleTopSize(95);
        tile.EnableTop(false, Database::Sprites()->GetAttachmentTypeIcon(weapon->CompatibleCapoClass()), nullptr);
    } else if (above == Above::Nothing || above == Above::WeaponClass) {
        tile.DisableTop();
    } else {
        // Nothing and WeaponClass are dealt with above, so the last case can only be Number, which
        // shows the bare amount.
        tile.EnableTop(above == Above::Name   ? item.GetName()
                       : above == Above::Time ? TimeUtility::SecondsToReadableTime(item.seconds, 1)
                       : above == Above::Cash ? CashManager::GetCashString(item.amount)
                                              : ToText(item.amount));
    }
}

// Without data the tile keeps what it showed before. The component returns itself so that calls
// can be chained.
Ptr<InventoryItemDisplayComponent> InventoryItemDisplayComponent::Initialize(const Shared<CollectionItem>& data,
                                                                             int amountOfItems,
                                                                             const std::string& serverID,
                                                                             bool doCountAnimation, int level) {
    if (!data) return this;
    assignedData = data;
    InventoryItemVisual& tile = *inventoryVisual;
    tile.SetRarity(data->rarity());
    // The usual size has to be set before ShowAbove, which changes it to 95 for a weapon's icon. A
    // tile that is filled again would otherwise keep the size of the weapon it held before.
    tile.ToggleTopSize(113);
    // An unknown weapon is given no sprite here, and further down its own attachmentLevel replaces
    // the level passed in.
    bool isUnknownWeapon = data->category() == CollectionItemType::weapon && !WeaponOf(*data);
    if (data->category() == CollectionItemType::avatars)
        Database::Materials()->SetItemSprite(data->itemId, tile.MainSprite, data->visual, true);
    else if (!isUnknownWeapon)
        tile.MainSprite->SetSprite(data->visual);
    auto [above, below] = SurroundingsOf(*data);
    ShowAbove(tile, *data, above);
    if (isUnknownWeapon) level = data->attachmentLevel;
    // A level shows only above 0: 4 appears as "4", while the default of 0 switches the bottom
    // off.
    if (below == Below::Amount)
        tile.EnableBottom(amountOfItems, doCountAnimation);
    else if (below == Below::Level && level > 0)
        tile.EnableBottomLevel(ToText(level));
    else
        tile.DisableBottom();
    tile.CommonSetup(data);
    return this;
}

Ref<UIInfoUtils> UIInfoUtils::instance;
Ptr<UIInfoUtils> UIInfoUtils::Current() {
    // The component is searched for only while none is kept, and the camera is filled in just as
    // late. Either may still be empty afterwards, which ShowFloatingText checks.
    if (!instance) instance = SceneObject::FindAny<UIInfoUtils>();
    if (instance && !instance->camera) instance->camera = engine::Camera::Main();
    return instance;
}
// Turns the place in the world into a point on the screen, and that into the local space of this
// component's rectangle, where the copy of the prefab is put.
void UIInfoUtils::ShowFloatingText(const std::string& text, const Vector3& position, const Color& color) {
    auto info = Current();
    if (!info || !info->camera) return;
    Vector2 local;
    info->Object()->Rect()->ScreenToLocal(info->camera->WorldToScreen(position).XY(), local);
    Ptr<SceneObject> floating = info->FloatingTextPrefab->Copy(info->Object());
    floating->SetActive(true);
    floating->SetLocalPosition({local.x, local.y, 0});
    // The scale falls as the camera's size grows: a size of 6 gives 2, 12 gives 1 and 24 gives
    // 0.5. Texts thus shrink along with the world when the view widens.
    floating->SetLocalScale(12 / info->camera->size);
    auto label = floating->GetBelow<Label>(true);
    label->SetText(text);
    label->SetColor(color);
}

void WarningMarker::SetState(bool show) {
    // The parent is switched first, so that the animation starts on something already active.
    toggleParent->SetActive(show);
    if (show) warningAnimation->Play("Default");
}

void UILocked::Show(const std::string& info) {
    Object()->SetActive(true);
    _info->SetText(info);
}
void UILocked::Hide() { Object()->SetActive(false); }

void UIMessage::Initialize(const std::string& message, const Color& color, float delayTime) {
    messageText->SetText(message);
    messageText->SetColor(color);
    // Movements left from an earlier message are cancelled and the banner is hidden at once, so a
    // repeated call begins its fade afresh.
    Tweens::Cancel(Object());
    FadeOutInstant();
    FadeIn();
    Tweens::After(
        delayTime, this, [this] { FadeOut(); }, true);
}

Ref<Panda> Panda::current;
void Panda::Wave() { Play("Wave"); }
void Panda::Appear() { Play("ShowsUp"); }
void Panda::WalkOff() { Play("WalkOut"); }
void Panda::ChangeIdle() { Play("IdleChange"); }
// The one created last becomes the current one.
void Panda::OnCreated() { current = this; }
// Set anew on each frame, so the shadow keeps its offset from followPoint, 3 down and 1 along z,
// however the figure moves.
void Panda::OnFrame() { shadow->SetPosition(followPoint->Position() + Vector3(0, -3, 1)); }
void Panda::Play(const char* name) {
    pandaAnimator->SetBool(name, true);
    pandaAnimator->SetTrigger(name);
}

void UIUV2Create::OnEnabled() {
    UIPart::OnEnabled();
    // Drawn again at each enabling, so that graphics with the same settings can show different
    // parts of the picture. While a flag is off, its offset keeps its value, which is 0 at first.
    if (xRandomOffset) randX = Random::Shared().Range(0.0f, 1.0f);
    if (yRandomOffset) randY = Random::Shared().Range(0.0f, 1.0f);
}
// Works out coordinates from where each corner lies within the bounds of the mesh, not from the
// ones it had. With customSize and an x of 200, a graphic 500 wide runs from 0 to 2.5; without
// customSize it runs from 0 to 1 at any width. The random offset is added on top.
void UIUV2Create::ModifyMesh(CustomGraphic::Triangles& mesh) const {
    if (!Enabled() || mesh.corners.Empty()) return;
    Vector2 low = mesh.corners[0].position, high = low;
    for (auto& corner : mesh.corners) {
        low = Min(low, corner.position);
        high = Max(high, corner.position);
    }
    Vector2 size = high - low;
    // A flat mesh has nothing to spread a picture over, and without customSize its side of 0 would
    // be a divisor below.
    if (size.x <= 0 || size.y <= 0) return;
    // A custom side of 0 or less counts as 1, which keeps the division valid.
    if (customSize) size = {x > 0 ? x : 1, y > 0 ? y : 1};
    for (auto& corner : mesh.corners)
        (uv1 ? corner.uv : corner.uv2) = {(corner.position.x - low.x) / size.x + randX,
                                          (corner.position.y - low.y) / size.y + randY};
}

// ---- The square over a picture -------------------------------------------------------------------------------------

static Vector2 PointOn(const Ref<UIRect>& image, const PointerEvent& event) {
    // The pointer is wanted in the picture's own space, the same in which its area and the place
    // of the square are compared.
    Vector2 point;
    image->ScreenToLocal(event.position, point);
    return point;
}

void AvatarGridCenter::OnDragBegin(PointerEvent& event) { position = PointOn(image, event); }
void AvatarGridCenter::OnDrag(PointerEvent& event) {
    // The centre of the square goes to the pointer, but only if the whole square fits; otherwise
    // it stays at its last allowed place. In a picture from -200 to 200 with a square of 100, a
    // pointer at x = 160 leaves 200 - 160 - 50 = -10, so that step is passed over.
    Vector2 point = PointOn(image, event), half = grid->Size() / 2;
    ::Rect area = image->Area();
    Vector2 low = point - half - area.Min(), high = area.Max() - point - half;
    if (low.x < 0 || low.y < 0 || high.x < 0 || high.y < 0) return;
    grid->Object()->SetPosition(image->Object()->ToWorld({point.x, point.y, 0}));
}

// The edge that lies across from the handle stays in place, and all others stay on the picture.
template <class Handle>
static void Resize(Handle& handle, Vector2 axis, const PointerEvent& event) {
    // Each step is measured from the start of the drag and not from the step before, so a pull
    // beyond the limits isn't lost when the pointer comes back.
    float before = handle.size.x, pulled = Dot(PointOn(handle.image, event) - handle.position, axis);
    Vector3 start = handle.image->Object()->ToLocal(handle.gridPosition);
    ::Rect area = handle.image->Area();
    Vector2 above = area.Max() - start.XY(), below = start.XY() - area.Min(), least = Min(above, below);
    // The side may reach from the fixed edge to the border ahead. Across the axis the square grows
    // evenly both ways, so there the nearer border counts twice. In a picture from -200 to 200, a
    // square of 100 centred at (50, 0) and pulled to the right has 50 + 150 = 200 ahead and 2 *
    // 200 = 400 aside, so its side stops at 200.
    float ahead = before / 2 + Dot(handle.factor > 0 ? above : below, axis), aside = 2 * Dot(least, {axis.y, axis.x});
    // The inner max keeps the upper limit from falling below the lower one of 0.
    float side = Clamp(before + pulled * float(handle.factor), 0, std::max(std::min(ahead, aside), 0.0f));
    // The centre moves by half the growth, which holds the far edge. From 100 to 130 with a factor
    // of 1 it moves by 15, and the left edge stays at 15 - 65 = -50 from the old centre.
    Vector2 shift = axis * ((side - before) * float(handle.factor) * 0.5f);
    handle.grid->SetSize({side, side});
    handle.grid->Object()->SetPosition(handle.image->Object()->ToWorld(start + Vector3(shift.x, shift.y, 0)));
}
template <class Handle>
static void BeginResize(Handle& handle, const PointerEvent& event) {
    // Kept as a world position; Resize turns it back into the picture's space at each step.
    handle.gridPosition = handle.grid->Object()->Position();
    handle.position = PointOn(handle.image, event);
    handle.size = handle.grid->Size();
}
void AvatarGridHorizontal::OnDragBegin(PointerEvent& event) { BeginResize(*this, event); }
// With this axis the dot products in Resize read x along the pull and y across it; the vertical
// handle swaps the two.
void AvatarGridHorizontal::OnDrag(PointerEvent& event) { Resize(*this, {1, 0}, event); }
void AvatarGridVertical::OnDragBegin(PointerEvent& event) { BeginResize(*this, event); }
void AvatarGridVertical::OnDrag(PointerEvent& event) { Resize(*this, {0, 1}, event); }
