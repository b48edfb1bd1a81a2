#include "apps/velmo-picture/Display.h"

#include "engine/draw/Graphics.h"
#include "engine/ui/ScreenPicture.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/PlayedBattle.h"
#include "game/core/hub/Game.h"

using engine::Graphics;

// Every kind of soldier, machine and hero.
static Json LargeArmy() {
    Json units = Json::List(), heroes = Json::List();
    for (int id : {9000, 9001, 9002, 9004, 9005, 9006, 9010, 9011, 9012, 7004, 7005, 7006, 7007, 7008, 7009})
        units.Add(Json::Object("id", id, "level", 1 + id % 7, "amount", 3 + id % 23, "type", "recruited"));
    for (int id = 8000; id < 8005; id++) heroes.Add(Json::Object("id", id, "level", id % 10 + 1));
    return Json::Object("abilityPoints", 22, "units", units, "heroes", heroes);
}

List<std::string> SaveBattleDisplay(const List<std::string>& sizes, const std::string& language) {
    List<std::string> files;
    for (auto& size : sizes) {
        auto pixels = engine::ScreenPicture::ParseSize(size);
        if (Graphics::Start(engine::GraphicsMode::Offscreen, pixels.x, pixels.y) == engine::GraphicsMode::Headless)
            return files;
        auto save = [&](const char* moment) {
            files.Add(Format("out/display-{0}-{1}-{2}.png", moment, size, language));
            Graphics::SavePicture(files.Last());
        };
        PlayedBattle battle("outpost", "raiders", pixels.x, pixels.y, language);
        for (auto& fault : engine::ScreenPicture::Faults(battle.display->Object())) Log::Warning(size + ": " + fault);
        save("warmup");
        battle.bar->OnSelectItem(battle.bar->Items[1]);
        for (int i = 0; i < 12; i++) battle.hub->Combat()->DeployOne({float(i) - 5, 0, 21}, battle.bar->Items[1]);
        battle.hub->Combat()->DeployOne({0, 0, 20}, battle.bar->Items[0]);
        battle.Wait(12);
        save("battle");
        battle.Wait(25);
        save("skill");
        battle.Enter("outpost", LargeArmy(), WorldSettingsData::DefaultMultiplayer());
        battle.Wait(1);
        save("many");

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
        battle.Watch(battle.Fight());
        battle.Wait(15);
        save("replay");
        while (battle.Field().IsActive()) battle.Wait(1);
        battle.Wait(2);
        save("replayed");
    }
    Graphics::Stop();
    return files;
}
