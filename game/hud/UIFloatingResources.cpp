/*
 * Sends icons flying from a place on screen to the counter or object they belong to. A bunch
 * becomes a number of icons, each copied from a prefab, given its target and started; an item's
 * card takes the same flight in an empty holder. The icon then runs two legs, a short hop aside
 * and the way to the target, and on landing calls back, makes the target pulse, plays a sound and
 * destroys itself. Positions become parts of the screen first and are then scaled to ParentRect,
 * whichever camera they come from.
 */
#include "game/hud/UIFloatingResources.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIGameTopBar.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/districts/DistrictsWorld.h"

using engine::Ease;

FIELDS(UIFloatingResources_FloatingAnimationConstructor, _type, _amount, _isSpread, _startSound, _useCustomSprite,
       _customSprite, _scaleToTargetSize, hasAggresiveFinish, _startPoint, _startCamera, _customEndPoint, _endPoint,
       _endCamera)
FIELDS(UIFloatingResources, PrefabResource, PrefabResourceEmpty, PrefabFloatingInventoryItem, mainParent, ParentRect)
FIELDS(UIFloatingResourceItem, picture, isResource)

// ---- What flies for which resource

struct FloatingKind {
    ResourceType type;
    const char* target;   // whom the tutorial's registry knows by that name
    const char* picture;  // where the sprites of the resources have none
    // Null means silence at the start; the end sound is the cash one unless a row names another.
    Ref<AudioData> AudioDatabase::*startSound = nullptr;
    Ref<AudioData> AudioDatabase::*endSound = &AudioDatabase::cashicon;
};
static const FloatingKind& KindOf(ResourceType type) {
    using enum ResourceType;
    static const FloatingKind kinds[] = {
        {Cash, "CashIcon", "models/coin", &AudioDatabase::cashfloat},
        {Flowers, "FlowersIcon", "models/oil-drum", &AudioDatabase::flowerfloat, &AudioDatabase::flowericon},
        {Gold, "GoldIcon", "models/sapphire", &AudioDatabase::gemfloat, &AudioDatabase::gemicon},
        {GearMaterialCommon, "Gear/Material/Common", "models/hammer"},
        {GearMaterialRare, "Gear/Material/Rare", "models/hammer"},
        {GearMaterialEpic, "Gear/Material/Epic", "models/hammer"},
        {GearMaterialLegendary, "Gear/Material/Legendary", "models/hammer"},
        {AbilityPoints, "", "models/power"},
        {DoubleAbilityPoints, "AbilityPointsDoubleIcon", "models/power"},
        {DailyJobPoints, "DailyJobsPointsIcon", "models/star", &AudioDatabase::dailyfloat, &AudioDatabase::dailyicon},
        {HolidayEvent, "PowerGloveTarget", "models/gift"},
        {ChristmasClue, "CluesIcon", "magnifying-glass"},
        {TechPoint, "CashIcon", "models/star", &AudioDatabase::EasterEggfloat},
        {Star, "CashIcon", "models/star", nullptr, &AudioDatabase::dailyicon},
        {FamilyToken, "CashIcon", "models/trophy", nullptr, &AudioDatabase::dailyicon},
        {CapoTags, "CashIcon", "models/coin", nullptr, &AudioDatabase::dailyicon},
        {SoldierTags, "CashIcon", "models/coin", nullptr, &AudioDatabase::dailyicon},
        {ArtileryTags, "CashIcon", "models/coin", nullptr, &AudioDatabase::dailyicon},
    };
    for (auto& kind : kinds)
        if (kind.type == type) return kind;
    // A type without a row flies as cash, so the cash row has to stay first.
    return kinds[0];
}
static void Play(Ref<AudioData> AudioDatabase::*sound) {
    if (!sound) return;
    if (auto audio = (Database::Audio()->*sound).Get()) audio->Play(-1);
}

// ---- How many

struct Step {
    int upTo;
    float count;
};
// The steps must rise, since the first bound that is not below the amount wins. Bounds count as
// inside, so 99 still takes the step that ends at 99.
static float CountAt(int amount, std::initializer_list<Step> steps, float above) {
    for (auto& step : steps)
        if (amount <= step.upTo) return step.count;
    return above;
}
// Falls as the headquarters grow: 5 up to level 2, 3.5 at level 10, 2 from level 21 on.
float UIFloatingResources::GetHeadQuartersMultiplier() {
    return CountAt(Player::HeadquarterLevel(), {{2, 5}, {5, 4.5f}, {8, 4}, {11, 3.5f}, {14, 3.3f}, {17, 3}, {20, 2.5f}},
                   2);
}
// Counts icons, not units: small amounts fly one to one, larger ones only hint at their size. Gold
// has fixed steps, so 6 gives 8 icons and 5000 or more gives 30. Other types multiply a factor by
// the headquarters' number: 1500 at level 7 is 3 times 4, so 12. Zero or less comes back as it is,
// and the bunch then has no icons.
int UIFloatingResources::GetResourcesAmount(int amount, ResourceType type) {
    if (type == ResourceType::Gold)
        return amount <= 5
                   ? amount
                   : int(CountAt(amount,
                                 {{9, 8}, {14, 10}, {49, 13}, {99, 15}, {149, 17}, {499, 20}, {999, 23}, {4999, 25}},
                                 30));
    if (amount <= 4) return amount;
    if (amount > 9'999'999) return 6;
    float factor = CountAt(amount,
                           {{99, 1},
                            {499, 2},
                            {999, 2.5f},
                            {1999, 3},
                            {4999, 3.5f},
                            {9999, 4},
                            {49999, 4.5f},
                            {99999, 5},
                            {499999, 5.3f},
                            {999999, 5.6f},
                            {4999999, 5.9f}},
                           6);
    return ToInt(factor * GetHeadQuartersMultiplier());
}

// ---- From where to where

static Vector2 OnScreen(Ptr<UIRect> rect) {
    // Pixels are divided by the screen size, so a centre at 960 of 1920 gives 0.5, the same
    // measure a camera's viewport uses.
    Vector2 pixel = rect->LocalToScreen(rect->Area().Center());
    return {pixel.x / float(engine::Graphics::Width()), pixel.y / float(engine::Graphics::Height())};
}
static Vector2 SeenBy(Ptr<engine::Camera> camera, Ptr<SceneObject> object) {
    // A missing camera or object gives the default vector; the district's camera is null here
    // while no district world exists.
    if (!camera || !object) return {};
    Vector3 place = camera->WorldToViewport(object->Position());
    return {place.x, place.y};
}
static Vector2 PartOfScreen(Ptr<SceneObject> object, JobTargetCamera camera) {
    if (camera == JobTargetCamera::world) return SeenBy(Velmo::Game::Instance->MainCamera(), object);
    if (camera == JobTargetCamera::district)
        return SeenBy(DistrictsWorld::Instance ? DistrictsWorld::Instance->mainCam.Get() : nullptr, object);
    return object && object->Rect() ? OnScreen(object->Rect()) : Vector2();
}
Vector3 UIFloatingResources::GetPositionByObjectAndCamera(Ptr<SceneObject> object, JobTargetCamera camera) {
    Vector2 part = PartOfScreen(object, camera);
    // A part of 0.5 across a parent 1080 wide becomes 540, which the callers use as an anchored
    // position.
    return {part.x * ParentRect->Width(), part.y * ParentRect->Height(), 0};
}
static Vector2 Flat(const Vector3& place) { return {place.x, place.y}; }

void UIFloatingResources::OnFirstFrame() {
    if (!ParentRect) ParentRect = Object()->Rect();
}

// ---- A bunch of icons

void UIFloatingResources::RunFloatingResourceBunch(ResourceType type, int amount, Ptr<SceneObject> startingPoint,
                                                   JobTargetCamera startingPointCamera, Ptr<SceneObject> finalTargetObj,
                                                   bool isSpread, bool startSound) {
    FloatingAnimationConstructor bunch;
    bunch._type = type;
    bunch._amount = amount;
    bunch._isSpread = isSpread;
    bunch._startSound = startSound;
    bunch._startPoint = startingPoint;
    bunch._startCamera = startingPointCamera;
    bunch._customEndPoint = finalTargetObj;
    bunch._endPoint = finalTargetObj;
    RunFloatingResourceBunch(bunch);
}
void UIFloatingResources::RunFloatingResourceBunch(const FloatingAnimationConstructor& bunch) {
    if (bunch._type == ResourceType::Power) return Log::Warning("power animation removed from game");
    int count = GetResourcesAmount(bunch._amount, bunch._type);
    Vector2 start = Flat(GetPositionByObjectAndCamera(bunch._startPoint, bunch._startCamera));
    // Icons leave to the right and left in turn; the first is marked because it alone may hold
    // back the counter.
    for (int i = 0; i < count; i++) RunSingleFloatingResource(bunch, start, i % 2 == 0, i == 0);
    if (bunch._startSound) Play(KindOf(bunch._type).startSound);
}

// The counter waits until the first icon is there.
static void DelayCounter(ResourceType type, float seconds) {
    auto home = GameUI::Home();
    if (!home) return;
    for (auto& [counted, text] :
         {std::pair(ResourceType::Cash, home->moneyText), std::pair(ResourceType::Flowers, home->energyText),
          std::pair(ResourceType::Gold, home->goldText)})
        if (counted == type && text) text->EnableWaitForDelay(seconds);
}
static float WidthFor(const UIFloatingResources::FloatingAnimationConstructor& bunch, Ptr<SceneObject> target) {
    constexpr float IconSize = 83.85f;
    if (!bunch._scaleToTargetSize || !target || !target->Rect()) return IconSize;
    return target->Rect()->Width() * UIRectScaler::GlobalIgnoreScaleMultiplier().x;
}
void UIFloatingResources::RunSingleFloatingResource(const FloatingAnimationConstructor& bunch, Vector2 start,
                                                    bool toRight, bool isFirst) {
    auto& kind = KindOf(bunch._type);
    auto counter = TutorialRegistry::GetTargetObjectById(kind.target);
    auto counterAbove = UIGameTopBar::instance ? UIGameTopBar::instance->CounterOf(bunch._type) : nullptr;
    auto icon = SceneObject::CopyOf(PrefabResource, mainParent);
    icon->Object()->SetActive(true);
    icon->_type = bunch._type;
    icon->_endSound = Enabled();
    // Each icon carries the callback, so it runs once for every icon that lands and not once for
    // the bunch.
    icon->lastEvent = bunch.finishCallback;
    icon->moreAggresiveFinishScale = bunch.hasAggresiveFinish;
    // The end is chosen in this order: an object given by the caller, the counter in the top bar,
    // the tutorial registry's target. With none of them the icon still flies, but nothing pulses
    // and no end sound plays.
    if (bunch._customEndPoint) {
        icon->_finalObject = bunch._endPoint;
        icon->_finalPositionTarget = Flat(GetPositionByObjectAndCamera(bunch._endPoint, bunch._endCamera));
    } else if (counterAbove) {
        icon->_finalObject = counterAbove;
        icon->_finalPositionTarget = Flat(GetPositionByObjectAndCamera(counterAbove, JobTargetCamera::ui));
    } else if (counter) {
        icon->_finalObject = counter->Object()->Parent();
        icon->_finalPositionTarget = Flat(GetPositionByObjectAndCamera(counter->Object(), counter->targetCamera));
    }
    auto sprite = bunch._useCustomSprite ? bunch._customSprite.Get() : nullptr;
    icon->picture->SetSprite(sprite ? Ptr<Sprite>(sprite) : engine::AssetStore::Get<Sprite>(kind.picture));
    icon->Object()->Rect()->SetSize(Vector2::One * WidthFor(bunch, icon->_finalObject));
    // Set before RunFirstAnim, which takes the present position as the start of the hop.
    icon->Object()->Rect()->SetAnchoredPosition(start);
    icon->RunFirstAnim(toRight, bunch._isSpread);
    // The estimate is valid only after RunFirstAnim has set the first leg. The delay applies when
    // the icon heads for the registry's counter, not for the other two ends.
    if (isFirst && counter && !counterAbove && !bunch._customEndPoint) DelayCounter(bunch._type, icon->GetEstimeTime());
}

// ---- An item's card

void UIFloatingResources::RunFloatingInventoryItem(const Shared<CollectionItem>& item, int amount, int level,
                                                   Ptr<SceneObject> startingPoint, JobTargetCamera startingPointCamera,
                                                   Ptr<SceneObject> finalTargetObj, bool isSpread,
                                                   Ptr<TutorialTarget> forcedTT) {
    RunFloatingInventoryItem(item, amount, level, GetPositionByObjectAndCamera(startingPoint, startingPointCamera),
                             finalTargetObj, isSpread, forcedTT);
}
void UIFloatingResources::RunFloatingInventoryItem(const Shared<CollectionItem>& item, int amount, int level,
                                                   const Vector3& formattedPosition, Ptr<SceneObject> finalTargetObj,
                                                   bool, Ptr<TutorialTarget> forcedTT) {
    if (!item) return;
    auto holder = SceneObject::CopyOf(PrefabResourceEmpty, mainParent);
    holder->Object()->SetActive(true);
    // Holder and card scales multiply: 0.65 times 0.9 shows the card at 0.585.
    holder->Object()->SetLocalScale(0.65f);
    holder->Object()->Rect()->SetAnchoredPosition(Flat(formattedPosition));
    auto card = SceneObject::CopyOf(PrefabFloatingInventoryItem, holder->Object());
    card->Object()->SetActive(true);
    card->Object()->SetLocalScale(0.9f);
    card->OnParseCollectionItem(item, amount, level);
    Play(&AudioDatabase::inventoryfloat);

    auto target = forcedTT ? forcedTT : TutorialRegistry::GetTargetObjectById("Home/Inventory");
    if (target)
        holder->_finalPositionTarget = Flat(GetPositionByObjectAndCamera(target->Object(), target->targetCamera));
    // finalTargetObj only decides what pulses; the flight goes to the forced target or the
    // registry's one.
    holder->_finalObject = finalTargetObj ? finalTargetObj : target ? target->Object() : nullptr;
    // Marks a card: no spinning, other timing and easing, and the cash sound at the end.
    holder->isResource = false;
    holder->_endSound = true;
    holder->RunFirstAnim(Random::Shared().Range(0, 2) == 0, false);
}

// ---- The flight. It goes on while the game stands still.

void UIFloatingResourceItem::OnFrame() {
    if (!isResource || _type == ResourceType::Cash || _type == ResourceType::Flowers) return;
    turn += 1.5f * Time::UnscaledDelta();
    // Narrowing the picture by a cosine looks like a spin: 1 faces front, 0 at a quarter turn is
    // edge on, -1 at half a turn is mirrored. At 1.5 turns a second a full round takes two thirds
    // of a second.
    picture->Object()->SetLocalScale({std::cos(2 * Pi * turn), 1, 1});
}
void UIFloatingResourceItem::RunFirstAnim(bool toRight, bool isSpread) {
    auto& random = Random::Shared();
    turn = random.Range(0.0f, 0.25f);
    float up = isSpread ? float(random.Range(50, 200)) : random.Range(0.0f, 110.0f);
    float aside = float(isSpread ? random.Range(50, 150) : random.Range(30, 110));
    Vector2 start = Object()->Rect()->AnchoredPosition();
    _firstTarget = start + Vector2(toRight ? aside : -aside, up);
    // Time grows with distance, so long and short hops have the same mean speed: 200 units take
    // 0.5 s.
    firstTimer = 0.0025f * Distance(start, _firstTarget);
    Tweens::MoveAnchored(Object()->Rect(), _firstTarget, firstTimer)
        .Easing(Ease::SineOut)
        .Unscaled()
        .Owner(this)
        .OnComplete([this] { OnFirstComplete(); });
}
float UIFloatingResourceItem::SecondLeg() const {
    // A fixed part keeps short ways visible: 1000 units take 0.4 + 0.35 = 0.75 s for a resource
    // and 0.7 s for a card.
    return 0.0004f * Distance(_firstTarget, _finalPositionTarget) + (isResource ? 0.35f : 0.3f);
}
// Must match the two tweens: the hop, then the second leg with its extra 0.01 s.
float UIFloatingResourceItem::GetEstimeTime() const { return firstTimer + SecondLeg() + 0.01f; }
void UIFloatingResourceItem::OnFirstComplete() {
    // The card shrinks to three quarters of its present scale, 0.65 to 0.4875, and is done 0.01 s
    // before it lands.
    if (!isResource)
        Tweens::Scale(Object(), Object()->LocalScale() * 0.75f, SecondLeg()).Easing(Ease::SineIn).Unscaled();
    Tweens::MoveAnchored(Object()->Rect(), _finalPositionTarget, SecondLeg() + 0.01f)
        .Easing(isResource ? Ease::CubicIn : Ease::QuintIn)
        .Unscaled()
        .Owner(this)
        .OnComplete([this] { OnFinished(); });
}
void UIFloatingResourceItem::OnFinished() {
    // The callback is taken out before it is called, so it cannot run a second time.
    if (auto landed = std::exchange(lastEvent, {})) landed();
    if (_finalObject) {
        // Icons of a bunch can land close together. The running pulse is cancelled and the scale
        // set outright, so pulses start over instead of adding up. They end at 1, so a target must
        // be one that rests at scale 1.
        Tweens::Cancel(_finalObject);
        _finalObject->SetLocalScale(moreAggresiveFinishScale ? 2.0f : 1.25f);
        Tweens::Scale(_finalObject, 1, 0.25f).Easing(Ease::SineInOut).Unscaled();
        if (_endSound) {
            if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayCollectAdd();
            Play(isResource ? KindOf(_type).endSound : &AudioDatabase::cashicon);
        }
    }
    Object()->Destroy();
}
