/*
 * Plays battles offscreen and saves pictures of their interface: one function during combat, the
 * other with the result window open. For each size a single PlayedBattle goes through all the
 * moments, and Enter begins each further fight in it, so the order of steps matters: what one
 * moment deploys or selects carries over into the next until Enter is called. The faults that
 * ScreenPicture finds are logged as warnings before the picture is saved, and don't stop the run.
 * Both functions return the paths they saved, and return early when graphics come up headless.
 */
#include "apps/velmo-picture/Display.h"

#include "engine/draw/Graphics.h"
#include "engine/ui/ScreenPicture.h"
#include "game/combat/flow/CombatReplies.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/PlayedBattle.h"
#include "game/combat/flow/deploy/UIAutoDeploy.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/world/grid/World.h"

using engine::Graphics;

// Every kind of soldier, machine and hero.
static Json LargeArmy() {
    // Levels and amounts are worked out from the id, so they vary between kinds yet are the same
    // on each run. Id 9000 gets level 6 (9000 % 7 is 5) and 10 units (9000 % 23 is 7). Levels stay
    // within 1 to 7 and amounts within 3 to 25.
    Json units = Json::List(), heroes = Json::List();
    for (int id : {9000, 9001, 9002, 9004, 9005, 9006, 9010, 9011, 9012, 7004, 7005, 7006, 7007, 7008, 7009})
        units.Add(Json::Object("id", id, "level", 1 + id % 7, "amount", 3 + id % 23, "type", "recruited"));
    // Heroes 8000 to 8004 get levels 1 to 5.
    for (int id = 8000; id < 8005; id++) heroes.Add(Json::Object("id", id, "level", id % 10 + 1));
    return Json::Object("abilityPoints", 22, "units", units, "heroes", heroes);
}

List<std::string> SaveBattleDisplay(const List<std::string>& sizes, const std::string& language) {
    List<std::string> files;
    for (auto& size : sizes) {
        auto pixels = engine::ScreenPicture::ParseSize(size);
        if (Graphics::Start(engine::GraphicsMode::Offscreen, pixels.x, pixels.y) == engine::GraphicsMode::Headless)
            return files;
        PlayedBattle battle("outpost", "raiders", pixels.x, pixels.y, language);
        // Looks for faults at the very moment of the picture, and names moment, size and language
        // in each warning so that it can be matched to its file.
        auto save = [&](const char* moment) {
            for (auto& fault : engine::ScreenPicture::Faults(battle.display->Object()))
                Log::Warning(Format("{0} {1} {2}: {3}", moment, size, language, fault));
            files.Add(Format("out/display-{0}-{1}-{2}.png", moment, size, language));
            Graphics::SavePicture(files.Last());
        };
        save("warmup");
        battle.bar->OnSelectItem(battle.bar->Items[1]);
        // Twelve of the second card land in a row from x = -5 to 6, then one of the first card at
        // z = 20.
        for (int i = 0; i < 12; i++) battle.hub->Combat()->DeployOne({float(i) - 5, 0, 21}, battle.bar->Items[1]);
        battle.hub->Combat()->DeployOne({0, 0, 20}, battle.bar->Items[0]);
        battle.Wait(11);
        battle.bar->OnSelectItem(battle.bar->Items[2]);
        battle.Wait(1);
        save("battle");
        // Still the same fight, now 37 seconds after the troops landed (11 + 1 + 25).
        battle.Wait(25);
        save("skill");
        battle.Enter("outpost", LargeArmy(), WorldSettingsData::DefaultMultiplayer());
        battle.bar->autoDeploy->SetIsEnabled(true);
        battle.Wait(1);
        save("many");

        // The default multiplayer settings turned into a mission that is defended. Enter gets an
        // empty army here, unlike the other calls, which pass LargeArmy.
        auto defense = WorldSettingsData::DefaultMultiplayer();
        defense.combatType = CombatType::Mission;
        defense.winCondition = CombatWinCondition::HeadquartersRush;
        defense.isDefense = true;
        defense.missionIndex = 1;
        defense.districtId = "District 0";
        battle.Enter("outpost", {}, defense);
        battle.Wait(25);
        save("defense");

        battle.Enter("outpost", LargeArmy(), WorldSettingsData::DefaultMultiplayer());
        // Fight is evaluated first and its result handed to Watch; the next two pictures depend on
        // both.
        battle.Watch(battle.Fight());
        battle.Wait(15);
        save("replay");
        while (battle.Field().IsActive()) battle.Wait(1);
        // The loop above has let the battle run a second at a time until the field was no longer
        // active, so these two seconds come after the end.
        battle.Wait(2);
        save("replayed");
    }
    Graphics::Stop();
    return files;
}

// One made-up result, whose numbers are shown without being earned in the battle; gold and oil
// reach the window as cash and flowers. The fields with defaults come last, so that rows without
// sapphires, rubies or items can leave them out.
struct Ending {
    const char* name;
    int stars, percent;
    int64_t gold, oil;
    int rank;
    bool isMission, isDefence;
    int64_t sapphires = 0;
    int rubies = 0, items = 0;
};
static const Ending endings[] = {{"won", 3, 100, 8420, 6150, 28, false, false},
                                 {"one-star", 1, 53, 1210, 0, 9, false, false},
                                 {"lost", 0, 31, 320, 95, -14, false, false},
                                 {"rich", 3, 100, 12'840'500, 9'771'300, 31, false, false},
                                 {"mission", 2, 84, 900, 900, 5, true, false},
                                 {"first", 3, 100, 540'000, 540'000, 25, true, false, 540'000, 0, 1},
                                 {"prizes", 3, 100, 540'000, 540'000, 28, false, false, 0, 25, 2},
                                 {"defended", 3, 0, 0, 0, 0, true, true},
                                 {"overrun", 0, 0, 0, 0, 0, true, true}};

List<std::string> SaveBattleResults(const List<std::string>& sizes, const std::string& language) {
    List<std::string> files;
    for (auto& size : sizes) {
        auto pixels = engine::ScreenPicture::ParseSize(size);
        if (Graphics::Start(engine::GraphicsMode::Offscreen, pixels.x, pixels.y) == engine::GraphicsMode::Headless)
            return files;
        PlayedBattle battle("outpost", "raiders", pixels.x, pixels.y, language);
        for (auto& result : endings) {
            // Loot above a million leaves no room: both numbers given to Set are then 5000,
            // against 5000 and 1'005'000 for the other rows. Only "rich", with 12'840'500, gets
            // there.
            const int room = result.gold > 1'000'000 ? 0 : 1'000'000;
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers})
                battle.hub->PrimaryWorld()->GetResourceContainer(resource)->Set(5000, 5000 + room, true, true);
            // Set again for each ending, as all of them share one player and should start from the
            // same rank.
            Player::SetRank(140);
            auto settings = WorldSettingsData::DefaultMultiplayer();
            settings.isDefense = result.isDefence;
            if (result.isDefence) settings.combatType = CombatType::Mission;
            settings.districtId = "District 1";
            settings.missionId = "1";
            settings.missionIndex = 1;
            battle.Enter("outpost", LargeArmy(), settings);
            battle.Wait(0.5f);
            // Goes round the cards in turn and passes over those used up, so at most 40 units
            // land, at x from -6 to 5 and then from -6 again. The bar must hold at least one card,
            // since its count is the divisor.
            for (int i = 0; i < 40; i++) {
                auto card = battle.bar->Items[i % battle.bar->Items.Count()];
                if (card->AnyLeft()) battle.hub->Combat()->DeployOne({float(i % 12) - 6, 0, 21}, card);
            }
            battle.Wait(14);
            auto window = battle.Window<UIWindowCombatResult>();
            List<Shared<ChestItem>> items;
            for (int i = 0; i < result.items; i++) {
                items.Add(New<ChestItem>());
                items.Last()->item = "1";
                items.Last()->itemType = "keys";
                items.Last()->amount = 2;
            }
            // Only a row with rubies gets a limit; for the others the pointer is null.
            auto limit = result.rubies ? New<RewardLimitData>(RewardLimitData{true, 3, 5, 0}) : nullptr;
            // Opened by hand with the row's numbers, whatever the fight has come to by now.
            window->Open({.stars = result.stars,
                          .totalDamage = result.percent,
                          .cash = result.gold,
                          .flowers = result.oil,
                          .sapphires = result.sapphires,
                          .rubies = result.rubies,
                          .rankChange = result.rank,
                          .isMission = result.isMission,
                          .items = items,
                          .limit = limit});
            battle.Wait(3.3f);
            for (auto& fault : engine::ScreenPicture::Faults(window->view->Object())) Log::Warning(size + ": " + fault);
            files.Add(Format("out/result-{0}-{1}-{2}.png", result.name, size, language));
            Graphics::SavePicture(files.Last());
            // The same battle serves the next ending, so the window has to be closed and the
            // battle given time before Enter is called again.
            window->Close();
            battle.display->resultWasSeen = false;  // else the player is on the way home
            battle.Wait(0.5f);
        }
    }
    Graphics::Stop();
    return files;
}
