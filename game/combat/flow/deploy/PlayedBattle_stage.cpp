/*
 * Builds a battle from files and drives it for tests and pictures. Enter puts base, army and
 * settings together into the common data of the combat helper and waits until the world stands;
 * Fight then plays it to the end and returns the record that Watch takes. Card and PixelOf find
 * what a finger has to tap.
 */
#include "engine/draw/Camera.h"
#include "engine/files/Files.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/PlayedBattle.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/hub/Game.h"
#include "game/data/records/VillageDocuments.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/hud/HudManager.h"

static Json Read(const std::string& path) {
    return Json::Parse(engine::Files::Read("content/battles/" + path + ".json"));
}

// The display has to be set before the bar, which is read from it; the order of the members in the
// class ensures that.
PlayedBattle::PlayedBattle(const std::string& base, const std::string& army, int width, int height,
                           const std::string& language)
    : InterfaceScene(width, height, language), display(HudManager::Instance->Combat), bar(display->Inventory) {
    Enter(base, Read("armies/" + army), WorldSettingsData::DefaultMultiplayer());
}

void PlayedBattle::Enter(const std::string& base, const Json& army, WorldSettingsData settings) {
    Json village = Read("bases/" + base);
    // The army travels inside the village's document, under its state.
    village.Set("state", army);
    CombatHelper& helper = *hub->Combat()->Helper;
    helper.SetCommonJson<MultiplayerVillageDataJson>(village);
    helper.commonJson->settings = settings;
    // The loop below waits until there is a current battle, because Field() goes through it
    // without a check.
    helper.CreateCombatSimulationWorld();
    while (!CSimulationWorld::CurrentCombat()) Wait(0.1f);
    Wait(0.1f);
    SimpleCamera::Instance->inputAllowed = true;
    display->FadeInHomeInstant(false);
    Wait(0.5f);
}

Json PlayedBattle::Fight() {
    AutoPlayer hand(Field(), 3);
    while (Field().IsActive()) {
        hand.Play();
        // Steps the simulation directly instead of waiting for frames, so a battle of minutes
        // takes no time on the scene's clock.
        CSimulationWorld::Instance->OnFixedTick();
    }
    return Json::Parse(Field().combat->Scenario->GetReplayJSON(Field().Step()));
}

void PlayedBattle::Watch(const Json& record) {
    CombatHelper& helper = *hub->Combat()->Helper;
    // The names are made up for the display: a replay shows the defender's, here Old Bertha.
    helper.SetCommonJson<ReplayVillageDataJson>(Json::Object("reply", record, "attacker", Json::Object("id", "ada"),
                                                             "defender", Json::Object("name", "Old Bertha")));
    helper.commonJson->settings = WorldSettingsData::DefaultReplay();
    helper.CreateCombatSimulationWorld();
    Wait(0.3f);
}

Ptr<CombatInventoryItem> PlayedBattle::Card(int id) const {
    // Cards without data are passed over. With several cards of one id the first on the bar is
    // found, and with none the result is null.
    auto found = bar->Items.Find([id](auto& card) { return card->iData && card->iData->id == id; });
    return found ? found->Get() : nullptr;
}

Vector2 PlayedBattle::PixelOf(const Vector3& place) const {
    const Vector3 pixel = SimpleCamera::Instance->GameCamera->WorldToScreen(place);
    return {pixel.x, pixel.y};
}
