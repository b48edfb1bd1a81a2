/*
 * Keeps the player's timed boosters, counts them down and shows them as icons. UpdateBooster
 * stores a booster, raises BoosterStarted or BoosterEnded and announces the multiplier of its
 * group. BoosterTimeManager raises BoosterTimeUpdate per frame while switched on; OnUpdateTime
 * then works out the time left, ends what is over and switches the clock off when nothing runs.
 * UIBoosterList follows the start and end events to add and remove its icons.
 */
#include "game/economy/boosters/UserBoosters.h"

#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/runtime/FpsCounter.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/hud/HoveringInfos.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/world/objects/Building.h"

FIELDS(UserBoosters_UserBoosterData, id, expire)
FIELDS(UserBoosters, data)
FIELDS(BoosterTimeManager, BASE(BaseBehaviour))
FIELDS(UIBoosterItem, timer, boosterImage)
OPERATIONS(UIBoosterItem, OnButtonClick)
FIELDS(UIBoosterList, KEY(template_, "template"), parent)
OPERATIONS(UIBoosterList, OnBoosterEnded)
FIELDS(BoosterScaler)
OPERATIONS(BoosterScaler, Refresh)
FIELDS(UIBoostBadge)

using Booster = UserBoosters_UserBoosterData;
using Group = CollectionItem_BoosterType;

Shared<CollectionItem> Booster::Data() const {
    // A found item is kept, while a null is asked for again on the next call.
    if (!_data) _data = Managers::Collection()->GetItemDataById(id);
    return _data;
}
Shared<ServerCollectionItem> Booster::ServerData() const {
    if (!_serverData) _serverData = Database::CollectionDatabase()->GetItemByID(id);
    return _serverData;
}

static Group GroupOf(const Booster& booster) {
    Group group;
    auto record = booster.ServerData();
    // None stands both for an item without a record and for a group name that can't be parsed.
    return record && TryParse(record->group, group, true) ? group : Group::None;
}

static void RunClock(bool run) {
    if (auto clock = Managers::Boosters()) clock->ToggleState(run);
}

void UserBoosters::TellBoost(Group group) {
    if (group != Group::None) BoostUpdate.Raise(group, GetBoostData(group));
}

void UserBoosters::OnReceivedBoosters(const List<Shared<Booster>>& homeDataBoosters) {
    data.Clear();
    for (auto& booster : homeDataBoosters) UpdateBooster(booster->id, booster->expire);
    // Removing first keeps a single registration however often a list arrives; otherwise one tick
    // would be handled several times.
    BoosterTimeUpdate.Remove(this, &UserBoosters::OnUpdateTime);
    BoosterTimeUpdate.Add(this, &UserBoosters::OnUpdateTime);
}
void UserBoosters::UpdateBooster(const std::string& id, int64_t expire) {
    // An id that is already there is renewed in place, so a longer booster doesn't become a second
    // entry.
    auto found = data.Find([&](auto& booster) { return booster->id == id; });
    Shared<Booster> booster = found ? *found : data.Add(New<Booster>());
    booster->id = id;
    booster->expire = expire;
    booster->timeLeft = TimeUtility::PreciseSecondsUntil(expire);
    booster->isActive = booster->timeLeft > 0;
    booster->isActive ? BoosterStarted.Raise(id, expire) : BoosterEnded.Raise(id);  // it may end while the base loads
    // Comes after isActive is set, because the multiplier it sends is looked up among the active
    // boosters.
    TellBoost(GroupOf(*booster));
    // Switched on even for a booster that is over; the next tick finds nothing running and
    // switches it off.
    RunClock(true);
}

void UserBoosters::OnUpdateTime(float delta) {
    bool running = false;
    // Walks over a copy, since a listener of BoosterEnded may change data meanwhile.
    for (auto& booster : List<Shared<Booster>>(data)) {
        if (!booster->isActive || booster->timeLeft <= 0) continue;
        // Taken from the end time and not from delta: 2,500 milliseconds ahead give 2.5 seconds.
        booster->timeLeft = float(booster->expire - TimeHelper::GameTimestamp()) / 1000;  // the device may have slept
        if (booster->timeLeft <= 0)
            OnBoosterExpired(booster);
        else
            running = true;
    }
    if (!running) RunClock(false);
}
void UserBoosters::OnBoosterExpired(const Shared<Booster>& boster) {
    // Cleared before the events, so that GetBoostData no longer counts this booster and falls back
    // to another of its group or to 1.
    boster->isActive = false;
    BoosterEnded.Raise(boster->id);
    TellBoost(GroupOf(*boster));
}

bool UserBoosters::IsBoosterActive(Group _bType) const {
    auto first = data.Find([&](auto& booster) { return GroupOf(*booster) == _bType; });
    return first && (*first)->isActive;
}
float UserBoosters::GetBoostData(Group type) const {
    auto active = data.Find([&](auto& booster) { return booster->isActive && GroupOf(*booster) == type; });
    // A match in a real group has a record, as GroupOf gives None without one. A multiplier of 1
    // changes nothing.
    return active ? float((*active)->ServerData()->multiplier) : 1;
}
int64_t UserBoosters::ActiveUntil(Group type) const {
    int64_t end = 0;
    for (auto& booster : data)
        if (booster->isActive && GroupOf(*booster) == type) end = std::max(end, booster->expire);
    return end;
}

void BoosterTimeManager::OnFrame() {
    if (_hasBoosters) UserBoosters::BoosterTimeUpdate.Raise(Time::UnscaledDelta());
    // Raised whether or not boosters run, as the frame counter shares this clock.
    FpsCounter::TimeUpdate.Raise(Time::UnscaledDelta());
}

// ---- On the home screen

void UIBoosterItem::Initialize(const std::string& id, int64_t expire) {
    _id = id;
    _expire = expire;
    _collectionItem = Managers::Collection()->GetItemDataById(id);
    // An unknown item leaves the picture as it is, but its timer still runs.
    if (_collectionItem) boosterImage->SetSprite(_collectionItem->visual);
    timer->Initialize(expire);
}
void UIBoosterItem::OnButtonClick() {
    if (!_collectionItem) return;
    if (_collectionItem->IsAttachment()) {
        GameUI::GetWindow<UIWindowAttachmentOverview>()->Initialize(_collectionItem, 0);
        return;
    }
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::BasicInfo()
        ->Init(_collectionItem->GetNameWithValue(), _collectionItem->GetDescription(), 20)
        ->Open({finger.x, finger.y});
}

void UIBoosterList::OnCreated() {
    Component::OnCreated();
    UserBoosters::BoosterStarted.Add(this, &UIBoosterList::OnBoosterStarted);
    UserBoosters::BoosterEnded.Add(this, &UIBoosterList::OnBoosterEnded);
}
void UIBoosterList::OnBoosterStarted(const std::string& id, int64_t expire) {
    // A booster that is renewed keeps its icon and gets the new end time.
    auto found = Items.Find([&](auto& item) { return item->Id() == id; });
    Ref<UIBoosterItem> item = found ? *found : Items.Add(SceneObject::CopyOf(template_, parent));
    item->Object()->SetActive(true);
    item->Initialize(id, expire);
}
void UIBoosterList::OnBoosterEnded(const std::string& id) {
    // Collected first, because removing from Items while walking through it would upset the walk.
    auto ended = Items.Where([&](auto& item) { return item->Id() == id; });
    for (auto& item : ended) {
        Items.Remove(item);
        item->Object()->Destroy();
    }
}

// ---- On buildings

void BoosterScaler::Refresh() {
    if (!_building) _building = Object()->GetAbove<Velmo::Building>();
    // The visuals are searched only when there is no building above, so a building takes
    // precedence.
    if (!_building && !_buildingVisuals) _buildingVisuals = Object()->GetAbove<CsBuildingVisuals>();
    int level = 0, levels = 0;
    if (_building) {
        level = _building->level();
        levels = _building->buildingData->levelCount();
    } else if (_buildingVisuals) {
        level = _buildingVisuals->Data()->baseStats.level;
        levels = _buildingVisuals->DataRef->levelCount();
    }
    // Level 5 of 10 gives a share of 0.5 and a scale of 1.25. Without levels the share is 0, which
    // avoids dividing by zero and leaves the scale at 1.
    float share = levels > 0 ? Clamp(float(level) / levels, 0.0f, 1.0f) : 0;
    Object()->SetLocalScale(1 + 0.5f * share);
}

void UIBoostBadge::OnEnabled() {
    if (!_cg) _cg = Object()->GetBelow<CanvasGroup>(true);
    _cg->SetAlpha(0);
    // Stops an earlier fade, so that enabling again doesn't leave two of them working on the same
    // alpha.
    Tweens::Cancel(_cg);
    Tweens::Alpha(_cg, 1, 1).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}
void UIBoostBadge::OnDisabled() { Tweens::Cancel(_cg); }
