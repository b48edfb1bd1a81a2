/*
 * Fills the row of war countdowns with one copy of a sample banner per war event, starting from
 * nothing at each refresh.
 */
#include "game/alliance/war/CommandCenterBanners.h"

#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/worldentry/worlds/WorldScenery.h"

FIELDS(CommandCenterBanners, _sample)

Ref<CommandCenterBanners> CommandCenterBanners::Instance;

void CommandCenterBanners::OnCreated() { Instance = this; }
void CommandCenterBanners::Refresh() {
    // InitAW can remove a banner it was given, so an entry may be gone by now.
    for (auto& banner : banners_)
        if (banner) banner->Destroy();
    banners_.Clear();
    for (auto& event : GameEvents::WarEvents()) {
        auto banner = SceneObject::CopyOf(_sample, _sample->Object()->Parent());
        banner->Object()->SetActive(true);
        banners_.Add(banner->Object());
        banner->InitAW(event);  // which removes those of small wars
    }
}
