/*
 * Turns each hero's ability into a strip of stills with a small JSON beside it that tells how to
 * play them. SaveFilm lets a battle run until the recorded actions show that the ability is about
 * to be used, points the camera there, and copies sixteen views of the screen into one bitmap. A
 * hero who never uses the ability leaves no files and isn't counted.
 */
#include "apps/velmo-picture/Films.h"

#include "engine/draw/Graphics.h"
#include "engine/files/Files.h"
#include "game/combat/presentation/ShownBattle.h"
#include "game/combat/sim/field/RecordableActions.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/render/camera/SimpleCamera.h"

using engine::Bitmap;
using engine::Graphics;

static constexpr int Columns = 4, Rows = 4, Width = 384, Height = 192;
static constexpr float Length = 3.2f;

// The army uses an ability as soon as its hero fights.
static CsHero* WhoUsesIt(const ShownBattle& battle) {
    // Looks at the current step and the three after it, so the hero is known before the ability
    // goes off and the film can catch its beginning.
    auto& field = battle.Field();
    for (int wait = 0; wait < 4; wait++)
        for (auto& action : field.combat->Scenario->Actions(field.Step() + wait))
            if (auto use = As<CSAction::UseHeroAbility>(action)) return field.GetObject(use->heroIdx)->AsHero();
    return nullptr;
}
static void Put(const Bitmap& still, Bitmap& strip, int number) {
    // Stills run from the top left, while y counts from the bottom: number 5 goes to left 384, low
    // 384.
    int left = number % Columns * Width, low = (Rows - 1 - number / Columns) * Height;
    for (int y = 0; y < Height; y++) std::copy_n(still.At(0, y), Width * 4, strip.At(left, low + y));
}
static bool SaveFilm(int id) {
    auto scenario = ShownBattle::Scenario("outpost", "heroes");
    auto& heroes = scenario->other.state->heroes;
    // Leaves a single hero and gives it the wanted id, so an ability that is used must be this
    // one's. The army needs at least one hero.
    heroes = {heroes[0]};
    heroes[0]->id = id;
    ShownBattle battle(scenario, 1, Width * 2, Height * 2);
    battle.root->SetActive(false);
    CsHero* hero = nullptr;
    // Gives up after 1500 waits of 1/30, which is 50 seconds of battle.
    for (int i = 0; i < 1500 && !hero; i++) {
        battle.Wait(1 / 30.0f);
        hero = WhoUsesIt(battle);
    }
    if (!hero) return false;
    Vector3 place = CSimulationDraw::GetPos(hero->Position()), aim = CSimulationDraw::GetPos(hero->target->MidPoint());
    SimpleCamera::Instance->GameCameraPivot->SetPosition(place + (aim - place) * 0.3f);
    SimpleCamera::Instance->ApplyZoom(20);
    Bitmap strip(Columns * Width, Rows * Height);
    for (int i = 0; i < Columns * Rows; i++) {
        // Sixteen stills over 3.2 seconds, one each 0.2.
        battle.Wait(Length / (Columns * Rows));
        Bitmap seen = Graphics::ReadScreen().Part(Width / 2, Height / 2, Width, Height);  // nearer than players go
        Put(seen, strip, i);
    }
    std::string name = Format("videos/ability-{0}", id);
    auto jpeg = strip.Jpeg(78);
    engine::Files::Write("content/" + name + ".jpg", {jpeg.begin(), jpeg.end()});
    // The path to the stills is written without "content/".
    Json film = Json::Object("length", Length, "stills", name + ".jpg", "columns", Columns, "rows", Rows);
    engine::Files::Write("content/" + name + ".json", film.Write() + "\n");
    return true;
}

int SaveFilms() {
    int count = 0;
    for (int id = 8000; id <= 8007; id++) {
        if (Graphics::Start(engine::GraphicsMode::Offscreen, Width * 2, Height * 2) == engine::GraphicsMode::Headless)
            break;
        SaveFilm(id) ? void(count++) : void(std::printf("%d doesn't use its ability\n", id));
    }
    Graphics::Stop();
    return count;
}
