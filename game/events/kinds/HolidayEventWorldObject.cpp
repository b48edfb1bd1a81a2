/*
 * Runs the event objects on the home base: the holiday decoration, the gem roll machine and a
 * special gem roll object that stays hidden. Init picks the matching event, stores it in event_,
 * and sets visibility, level parts and the glow at the screen's edge from it. The touch handlers
 * rely on that stored event and do nothing without one, so Init has to run again when the events
 * change. A holiday whose meta is not there yet is drawn as a hologram, and so is one that runs
 * but whose beginning was not yet revealed on this device.
 */
#include "game/events/kinds/HolidayEventWorldObject.h"

#include "engine/files/Settings.h"
#include "game/account/Audio.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/RewardTrack.h"
#include "game/events/kinds/UIWindowGemRollEvent.h"
#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeUI.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(HolidayEventWorldObject, _visuals, _explosion)
OPERATIONS(HolidayEventWorldObject, Open)
FIELDS(HalloweenGemRoll)
OPERATIONS(HalloweenGemRoll, OpenHalloweenGemRoll)
FIELDS(SpecialGemRoll, eventId, eventData)
OPERATIONS(SpecialGemRoll, Init, OnCoreUpgraded, OpenGemRollEvent)

static constexpr const char* Revealed = "HolidayRevealed";  // the one whose beginning was seen, and its end

// Picks one holiday by rank: a running one with its meta, then one that has meta but no longer
// counts as active, then one that is coming soon. Within a rank the first in the list wins. With
// an inactive holiday that still has meta and another marked Soon, the first of these is shown.
// Returns null when none fits.
static Shared<EventDataModels_Event> FindHoliday() {
    auto find = [](auto test) {
        auto found = GameEvents::Events.Find([&](auto& event) { return event->group == "holiday" && test(*event); });
        return found ? *found : nullptr;
    };
    if (auto running = find([](auto& event) { return event.active && event.meta.IsObject(); })) return running;
    if (auto paying = find([](auto& event) { return event.meta.IsObject(); })) return paying;
    return find([](auto& event) { return event.CurrentState() == EventDataModels_EventState::Soon; });
}
// The land is that of other players' bases, too.
static bool IsAtHome() { return Tutorial::IsDone() && WorldSettingsData::Current().isHomeWorld; }

void HolidayEventWorldObject::Init() {
    // A reveal still waiting from an earlier call belongs to this object and is dropped here;
    // otherwise it could fire for an event that is no longer the chosen one.
    Tweens::Cancel(this);
    event_ = IsAtHome() ? FindHoliday() : nullptr;
    Object()->SetActive(bool(event_));
    // Meta marks a holiday as begun, and being active as well marks it as running. An inactive
    // holiday with meta therefore stands solid with its level parts, but gets neither glow nor
    // reveal.
    bool hasBegun = event_ && event_->meta.IsObject(), runs = hasBegun && event_->active;
    ShowAsHologram(false);
    for (auto& visual : _visuals) visual->SetActive(event_ && visual->name == event_->FormattedKey());
    SetForLevel(hasBegun ? RewardTrack::CurrentLevel(*event_->GetMeta<EventDataModels::HolidayEventMeta>()) : 0);
    auto holiday = runs ? As<HolidayEventData>(event_->LocalData()) : nullptr;
    ToggleHudGlowIndicator(holiday && Player::Inventory()->GetItemCount(holiday->tokenId) > 0);

    // The end time is part of the mark, so the same key with another end counts as new and is
    // revealed again. An empty mark is never compared, since isNew also requires a running event.
    std::string seen = runs ? Format("{0} {1}", event_->key, event_->endsAt) : "";
    bool isNew = runs && engine::Settings::Text(Revealed) != seen;
    ShowAsHologram(event_ && (!hasBegun || isNew));
    if (!isNew) return;
    // The mark is saved when the delay is over, not before. If the object is initialised again
    // within that time, the wait starts anew and the reveal isn't lost.
    Tweens::After(2, this, [this, seen] {
        engine::Settings::SetText(Revealed, seen);
        RevealContent();
    });
}
// Shows the children whose name is a number up to the level: at level 2, "1" and "2" are on and
// "3" is off. Children with other names keep their state. Level 0, used before the holiday has
// begun, hides the parts from "1" up.
void HolidayEventWorldObject::SetForLevel(int level) {
    for (auto& visual : _visuals)
        for (auto* part : visual->Children())
            if (auto from = ParseInt(part->name)) part->SetActive(level >= *from);
}
// Restores the saved materials first, whichever state is asked for. Emptying solid_ in the same
// step means that a second call with true saves the real materials again and not the hologram.
void HolidayEventWorldObject::ShowAsHologram(bool shown) {
    for (auto& [renderer, materials] : std::exchange(solid_, {}))
        if (renderer) renderer->SetMaterials(materials);
    auto hologram = Database::Materials()->ResearchHologram;
    if (!shown || !hologram) return;
    for (auto& visual : _visuals)
        for (auto* renderer : visual->GetAllBelow<engine::Renderer>(true)) {
            // The materials must be saved before the loop below overwrites the slots, or there
            // would be nothing to restore.
            solid_.Add({renderer, renderer->materials});
            for (int slot = 0; slot < renderer->MaterialCount(); slot++) renderer->SetMaterial(hologram, slot);
        }
}
void HolidayEventWorldObject::RevealContent() {
    ShowAsHologram(false);
    Velmo::Game::Instance->ShakeScreen(0.5f, 0.5f, ScreenShakeOrigin::Other);
    if (_explosion) _explosion->Play();
    if (auto sound = Database::Audio()->genericEventRevealExplosion) sound->Play(-1);
    // Each visual jumps to a fifth of its size and springs back to full size, overshooting a
    // little on the way.
    for (auto& visual : _visuals) Tweens::Scale(visual, 1, 0.5f).From(0.2f).Easing(engine::Ease::BackOut);
}
void HolidayEventWorldObject::Open() {
    if (!event_ || !PrimaryWorldIdentity::CanOpenWorldIcon()) return;
    if (event_->meta.IsObject()) {
        UIWindowEventCenter::MarkSeen(event_->key);
        return GameUI::GetWindow<UIWindowHolidayEvent>()->Init(event_);
    }
    // The countdown may have reached zero or gone below while the meta is still absent; the
    // message then says one second instead of zero or a negative time.
    int left = std::max(1, event_->SecondsUntilNext());  // what it has begun with is on its way
    SystemMessages::AddWarningMessage(Words("event_stats_in", TimeUtility::SecondsToReadableTime(left)));
}
// Something waits to be redeemed.
void HolidayEventWorldObject::ToggleHudGlowIndicator(bool state) {
    auto home = GameUI::Home();
    if (home && home->holidayEventEdgeIndicator) home->holidayEventEdgeIndicator->OnManageIndicator(state);
}

// ---- Rolls for sapphires -------------------------------------------------------------------------------------------

void HalloweenGemRoll::Init() {
    auto runs = [](auto& event) { return event->group == "gems" && event->active && event->meta.IsObject(); };
    auto event = GameEvents::Events.Find(runs);
    event_ = event && IsAtHome() ? *event : nullptr;
    Object()->SetActive(bool(event_));
    auto definition = event_ ? event_->LocalData() : nullptr;
    // The first roll counts as free while currentRoll is 0, but the edge glows for it only if the
    // headquarters has the required level. Without an event or its definition the glow is switched
    // off.
    bool isFree = definition && Player::HeadquarterLevel() >= definition->requiredCoreLevel &&
                  event_->GetMeta<EventDataModels::GemRollMeta>()->currentRoll == 0;
    auto home = GameUI::Home();
    if (home && home->casinoEdgeIndicator) home->casinoEdgeIndicator->OnManageIndicator(isFree);
}
void HalloweenGemRoll::OpenHalloweenGemRoll() {
    auto lessons = Tutorial::Instance();
    // Without a tutorial instance the press is allowed; otherwise the tutorial decides by this
    // name.
    bool isAllowed = !lessons || lessons->CanPress("WorldHalloweenGemEvent");
    if (!event_ || !isAllowed || !PrimaryWorldIdentity::CanOpenWorldIcon()) return;
    int needed = event_->LocalData()->requiredCoreLevel;
    // With a required level of 8, a player at 7 gets the message and the event isn't marked as
    // seen.
    if (Player::HeadquarterLevel() < needed) return SystemMessages::AddWarningMessage(Words("req_hq_level", needed));
    UIWindowEventCenter::MarkSeen(event_->key);
    GameUI::GetWindow<UIWindowGemRollEvent>()->Init(event_)->Open();
}

void SpecialGemRoll::Init() {
    // The lookup happens once; an eventData that is already set is kept.
    if (!eventData) eventData = As<GemRollEventData>(Database::Events()->GetEventDataById(eventId));
    Object()->SetActive(false);
}
