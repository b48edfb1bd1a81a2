/*
 * Sorts command words into options, names, sizes and seconds, then plays one battle offscreen for
 * each size and photographs it at each of those seconds. Options have to be taken out first, as
 * the words left are told apart only by their first character and an x. The battle runs on between
 * pictures, so a later one shows the same fight.
 */
#include "apps/velmo-picture/Battles.h"

#include "engine/draw/Graphics.h"
#include "engine/ui/ScreenPicture.h"
#include "game/combat/presentation/ShownBattle.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/render/camera/SimpleCamera.h"

using engine::Graphics;

static Map<std::string, std::string> TakeOptions(List<std::string>& words) {
    Map<std::string, std::string> options;
    // Goes through a copy, since words itself shrinks inside the loop. Words that don't split into
    // exactly two parts stay behind.
    for (auto& word : List(words))
        if (auto parts = Split(word, '='); parts.Count() == 2) {
            options.Set(parts[0], parts[1]);
            words.Remove(word);
        }
    return options;
}
// In the middle of those who attack.
static Vector3 Thick(const ShownBattle& battle) {
    List<Vector3> places;
    for (auto* unit : battle.Field().Units())
        if (unit->team == TeamType::Friendly && unit->IsAlive()) places.Add(CSimulationDraw::GetPos(unit->Position()));
    if (places.Empty()) return {};
    places.SortBy([](const Vector3& place) { return place.x; });
    // The median by x, with z from that same unit: of four or of five units it is the third.
    return places[places.Count() / 2];
}
static void Look(const ShownBattle& battle, const Map<std::string, std::string>& options) {
    auto camera = SimpleCamera::Instance;
    auto place = Split(options.Get("at", "0,0"), ',');
    // A value without exactly two parts, such as "army", sends the camera to the attackers.
    camera->GameCameraPivot->SetPosition(place.Count() == 2 ? Vector3{std::stof(place[0]), 0, std::stof(place[1])}
                                                            : Thick(battle));
    camera->ApplyZoom(std::stof(options.Get("zoom", "90")));
}

List<std::string> SaveBattle(List<std::string> words) {
    auto options = TakeOptions(words);
    List<std::string> names, sizes, files;
    List<float> seconds;
    for (auto& word : words)
        if (!std::isdigit(static_cast<unsigned char>(word[0])))
            names.Add(word);
        else if (Contains(word, "x"))
            sizes.Add(word);
        else
            seconds.Add(std::stof(word));
    if (sizes.Empty()) sizes = {"1920x1080"};
    if (seconds.Empty()) seconds = {1, 8, 20, 40};
    std::string base = names.Count() > 0 ? names[0] : "outpost", army = names.Count() > 1 ? names[1] : "raiders";
    for (auto& size : sizes) {
        auto pixels = engine::ScreenPicture::ParseSize(size);
        if (Graphics::Start(engine::GraphicsMode::Offscreen, pixels.x, pixels.y) == engine::GraphicsMode::Headless)
            return files;
        ShownBattle battle(base, army, std::stoull(options.Get("seed", "1")), pixels.x, pixels.y);
        // Only the key counts, whatever its value.
        if (options.Contains("wait")) battle.commander->SetEnabled(false);
        float now = 0;
        for (float second : seconds) {
            // Seconds count from the battle's start and must rise. For 1, 8 and 20 this waits 0.9,
            // 6.9 and 11.9; the missing 0.1 passes after the camera has moved, so the picture is
            // drawn from its new place.
            battle.Wait(second - std::exchange(now, second) - 0.1f);
            Look(battle, options);
            battle.Wait(0.1f);
            files.Add(Format("out/battle-{0}-{1}-{2}s-{3}.png", base, army, second, size));
            Graphics::SavePicture(files.Last());
        }
    }
    Graphics::Stop();
    return files;
}
