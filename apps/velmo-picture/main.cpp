/*
 * Turns the first word of the command line into a kind of picture and hands the rest to the
 * function that draws it. Renders, views, news and banners are dealt with at once; for the others
 * the remaining words are sorted into languages, kinds of words and sizes. Windows and templates
 * run through every combination of these and gather the names of their files, which are printed at
 * the end. Errors that reach main become one line on stderr and exit code 2.
 */
#include <cstdio>

#include "apps/velmo-picture/Battles.h"
#include "apps/velmo-picture/Display.h"
#include "apps/velmo-picture/Effects.h"
#include "apps/velmo-picture/Films.h"
#include "apps/velmo-picture/Moments.h"
#include "apps/velmo-picture/Popups.h"
#include "apps/velmo-picture/Renders.h"
#include "engine/Engine.h"
#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/ui/ScreenPicture.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/windows/UIWindow.h"

using engine::Graphics, engine::ScreenPicture;
using Words = ScreenPicture::Words;

constexpr const char* help = R"(Draws what players see into out/, and tells what doesn't fit.

velmo-picture ui/samples/DailyGift       a template by itself
velmo-picture UIWindowValidate           a window in the whole game
velmo-picture windows                    all windows
velmo-picture base [home visit …]        the player's base in its moments
velmo-picture popups [bonus chest …]     what hovers beside things that were touched
velmo-picture display                    a battle's display in its moments
velmo-picture results                    what players see when it is over
    1920x1080 …                          how large; otherwise a phone held across and upright
    long, arabic                         with longer words, or in Arabic
    DE, JA …                             a window, a battle's display or its results in those languages
velmo-picture battle [outpost raiders] [5 20 …] [seed=3 zoom=30 at=army]
                                         a battle after so many seconds
velmo-picture effects [TURRET_SHOOT …]   shots and abilities from their beginning to their end
velmo-picture films                      the films of the heroes' abilities
velmo-picture renders [FOLDER]           the pictures that the game loads from its file server
velmo-picture views                      those behind the loading screen
velmo-picture news                       those that the server shows as news
velmo-picture banners                    those over the market's skins
)";

// Starts the graphics and builds a whole game scene anew for each size, shows the window in it and
// saves one picture. Returns the files in the order of the sizes.
static List<std::string> SaveWindow(const std::string& name, const List<std::string>& sizes, Words words,
                                    std::string language) {
    List<std::string> files;
    // Taken before `language` is filled in below, so that only a language that was asked for shows
    // in the file's name: 1920x1080 with DE becomes 1920x1080-DE, and without a language it stays
    // 1920x1080.
    std::string kind = language.empty() ? "" : "-" + language;
    if (language.empty()) language = words == Words::Long ? "LONG" : words == Words::Arabic ? "AR" : "EN";
    for (auto& size : sizes) {
        Vector2Int pixels = ScreenPicture::ParseSize(size);
        // Without anything to draw on, the other sizes would fare no better. The list then holds
        // what was saved so far, and an empty one makes Draw return 1.
        if (Graphics::Start(engine::GraphicsMode::Offscreen, pixels.x, pixels.y) == engine::GraphicsMode::Headless)
            break;
        InterfaceScene scene(pixels.x, pixels.y, language);
        Graphics::DrawFrame();  // the card knows the letters of the world's signs from here on
        auto view = scene.Show(name)->view;
        scene.Wait(0.8f);  // until the bar of resources is there
        // What doesn't fit is only logged, and the picture is still saved, so the fault can be
        // looked at.
        for (auto& fault : ScreenPicture::Faults(view->Object())) Log::Warning(size + ": " + fault);
        files.Add(ScreenPicture::FileOf(name, size + kind, words));
        Graphics::SavePicture(files.Last());
    }
    Graphics::Stop();
    return files;
}

// Returns the exit code: 0 when it went well, 1 when films, effects, windows or templates gave no
// picture, and 2 when no screen was named.
static int Draw(int count, char** words) {
    std::string screen = count > 1 ? words[1] : "";
    if (screen.empty() || screen == "--help") {
        std::printf("%s", help);
        return screen.empty() ? 2 : 0;
    }
    if (screen == "renders") {
        std::string folder = count > 2 ? words[2] : "out/renders";
        std::printf("%s: %d pictures\n", folder.c_str(), SaveRenders(folder));
        return 0;
    }
    if (screen == "views") {
        std::printf("content/pictures: %d pictures\n", SaveViews());
        return 0;
    }
    if (screen == "news") {
        std::printf("content/pictures/news: %d pictures\n", SaveNews());
        return 0;
    }
    if (screen == "banners") {
        std::printf("content/pictures/skins: %d pictures\n", SaveBanners());
        return 0;
    }
    // An empty screen has returned above, so count is at least 2 here and the range is valid, at
    // worst empty.
    List<std::string> files, sizes(words + 2, words + count), languages;
    // A word is a language when its localization file exists: DE is looked up as
    // config/localization/DE.json. The loop walks a copy because it removes from `sizes` as it
    // goes.
    for (auto& word : List(sizes))
        if (engine::Content::Has("config/localization/" + word + ".json")) {
            languages.Add(word);
            sizes.Remove(word);
        }
    // One empty language keeps the loops below running once and leaves the choice of language to
    // the kind of words.
    if (languages.Empty()) languages.Add("");
    List<Words> kinds;
    // Remove also tells whether the word was there. Whatever is left in `sizes` after these two
    // lines is taken as a size or, for popups and the base, perhaps as a name.
    if (sizes.Remove("long")) kinds.Add(Words::Long);
    if (sizes.Remove("arabic")) kinds.Add(Words::Arabic);
    if (kinds.Empty()) kinds = {Words::AsTheyAre};
    // Comes last, when the languages and kinds are already out of the list. Otherwise `windows DE`
    // would count as having a size and get no default ones.
    if (sizes.Empty()) sizes = {"1920x1080", "1080x1920"};
    if (screen == "films") return SaveFilms() == 0;
    // Effects and battles read the words as they were typed, not `sizes`, from which some may have
    // been removed and to which the defaults may have been added.
    if (screen == "effects") return SaveEffects(List<std::string>(words + 2, words + count)).Empty();
    if (screen == "battle") {
        for (auto& file : SaveBattle({words + 2, words + count})) std::printf("%s\n", file.c_str());
        return 0;
    }
    if (screen == "display" || screen == "results" || screen == "popups") {
        // These screens know languages only, so the kind of words is turned into one. Just the
        // first kind counts: `long arabic` gives LONG, since long is looked for first. A language
        // that was named outright goes before both.
        if (languages[0].empty())
            languages = {kinds[0] == Words::Long ? "LONG" : kinds[0] == Words::Arabic ? "AR" : "EN"};
        // The three functions have the same parameters and result, so one loop serves them all.
        auto save = screen == "display" ? SaveBattleDisplay : screen == "results" ? SaveBattleResults : SavePopups;
        for (auto& language : languages)
            for (auto& file : save(sizes, language)) std::printf("%s\n", file.c_str());
        return 0;
    }
    if (screen == "base") {
        for (auto& file : SaveMoments(sizes)) std::printf("%s\n", file.c_str());
        return 0;
    }
    List<std::string> screens = screen == "windows" ? InterfaceScene::DrawnWindows() : List<std::string>{screen};
    for (auto& one : screens)
        for (auto kind : kinds)
            for (auto& language : languages)
                Guard(one, [&] {
                    // A slash marks a template, which is drawn by itself; other names are windows
                    // and need the whole game. The language goes to windows only. Each picture has
                    // its own Guard, which is given the screen's name.
                    files.AddRange(Contains(one, "/") ? ScreenPicture::Save(one, sizes, kind)
                                                      : SaveWindow(one, sizes, kind, language));
                });
    for (auto& file : files) std::printf("%s\n", file.c_str());
    return files.Empty();
}

// Wrong words and failures while drawing both end here when nothing below has caught them.
int main(int count, char** words) {
    try {
        return Draw(count, words);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "velmo-picture: %s; see velmo-picture --help\n", error.what());
        return 2;
    }
}
