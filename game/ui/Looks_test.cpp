// How the interface looks on phones and tablets: a picture each in out/, and what no picture may show.
#include <gtest/gtest.h>

#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/scene/Templates.h"
#include "engine/ui/ScreenPicture.h"
#include "engine/ui/Theme.h"
#include "game/core/hub/GameUI.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatRecords.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UIWindow.h"

using engine::ScreenPicture;

namespace {
// One display size in pixels; the name ends up in test names and failure messages.
struct Screen {
    const char* name;
    int width, height;
};
// The same phone lying and standing, and a tablet with a squarer shape. Other tests pick from this
// by index, so the order matters.
constexpr Screen screens[] = {{"phone", 2340, 1080}, {"upright", 1080, 2340}, {"tablet", 2048, 1536}};

// Reports each fault as a failure of its own without stopping, so one run lists all that does not
// fit, with the place in front.
void ExpectItFits(Ptr<SceneObject> root, const std::string& where) {
    for (auto& fault : ScreenPicture::Faults(root)) ADD_FAILURE() << where << ": " << fault;
}

// Puts a one-digit and a two-digit count on badges and a long notice on top, so the home display
// is checked when it is crowded. The frames at the end let 0.6 seconds pass, more than the quarter
// second a notice takes to grow in.
void ShowHomeWithNotices() {
    NotificationRegistry::Instance->AddToSequence("news", 3);
    NotificationRegistry::Instance->AddToSequence("job_claim_available", 12);
    std::string notice = Words("notify_desc_reward_remove_obstacle");
    HudManager::Instance->ShowNotification(E_NotificationSystem::Notify_EarnRuby, notice, 5);
    for (int frame = 0; frame < 5; frame++) App::Step(0.12f);
}

// Adds one line of each listed kind, all with long text, a long family name and the sender as
// target as well, so that every part of a line has something to show.
void ShowEachKindOfChatLine() {
    static const char* said = "It went well until the mortar was empty and nobody had any boots left, so all ran home.";
    static const char* kinds[] = {"message", "join-squad", "process-invite", "share-battle-reply", "mark-for-revenge"};
    for (std::string kind : kinds) {
        auto line = New<ServerChatResponse>();
        // The kind serves as the id too, which keeps the ids of the five lines different.
        line->id = line->action = kind;
        line->room = "global";
        line->msg = said;
        line->user->name = "Copper Otter";
        line->user->family->name = "The Harbour Lights of the Far North";
        line->metadata->targetPlayer = line->user;
        ChatManager::Instance->AddToChat(line);
    }
    ChatManager::Instance->ShowChat();
    for (int frame = 0; frame < 5; frame++) App::Step(0.12f);
}

// One case for each pair of screen and language: three by three makes nine.
class EachScreen : public testing::TestWithParam<std::tuple<Screen, const char*>> {};
}  // namespace

// The home display, then each window that has been drawn, as its moment shows it.
TEST_P(EachScreen, HasRoomForEverythingInEveryLanguage) {
    auto [screen, language] = GetParam();
    InterfaceScene here(screen.width, screen.height, language);
    ShowHomeWithNotices();
    ExpectItFits(here.root, "home");
    ShowEachKindOfChatLine();
    ExpectItFits(ChatManager::Instance->Object(), "chat");
    for (auto& window : InterfaceScene::DrawnWindows()) {
        auto shown = here.Show(window);
        // Stops the case here, because the next line reads through the view.
        ASSERT_TRUE(shown->view) << window;
        ExpectItFits(shown->view->Object(), window);
        // Each window is closed and destroyed before the next is shown, so its parts cannot count
        // as faults of another.
        GameUI::CloseAllWindows();
        shown->Object()->Destroy();
    }
}
// The cases are named after both parameters, for instance phone_EN or tablet_LONG.
INSTANTIATE_TEST_SUITE_P(Looks, EachScreen,
                         testing::Combine(testing::ValuesIn(screens), testing::Values("EN", "AR", "LONG")),
                         [](auto& at) { return Format("{0}_{1}", std::get<0>(at.param).name, std::get<1>(at.param)); });

TEST(Looks, AFullInventoryHasRoomForAllItsTabs) {
    InterfaceScene here(1080, 2340);
    // The weapons come as pushed messages, so they enter the inventory the way unlocked ones do.
    for (int weapon : {50000, 50025, 50050})  // one for each class of heroes
        here.Push("OnWeaponUnlock", Json::Object("id", ToText(weapon), "weaponId", weapon, "weaponLevel", 1));
    ExpectItFits(here.Show("UIWindowInventory")->view->Object(), "a full inventory");
}

TEST(Looks, TheSamplesFitOnEveryScreenWithAnyWords) {
    for (auto& file : engine::Content::Files("ui/samples", ".json")) {
        // The gallery is left out of this check.
        if (file.ends_with("Gallery.json")) continue;
        // The upright phone is replaced by a small display, where room is scarcest.
        for (auto& screen : {screens[0], screens[2], Screen{"small", 854, 480}})
            for (auto words :
                 {ScreenPicture::Words::AsTheyAre, ScreenPicture::Words::Long, ScreenPicture::Words::Arabic}) {
                engine::Graphics::Resize(screen.width, screen.height);
                // Show wants the name without its ending, so the five characters of ".json" are
                // cut off.
                ExpectItFits(ScreenPicture::Show(file.substr(0, file.size() - 5), words),
                             Format("{0} {1} {2}", file, screen.name, int(words)));
                // Clears the sample away before the next size or wording is set.
                App::Reset();
            }
    }
}

// What has no outline of its own is read by its brightness: 4.5 times that of the plate below, in every room's colour.
TEST(Looks, WordsCanBeReadOnEveryPlate) {
    // Weighted brightness with 0.05 added, so black is 0.05 and white 1.05. White words therefore
    // need a plate of at most 1.05 / 4.5, about 0.233.
    auto light = [](Color color) {
        auto linear = [](float part) { return std::pow(part, 2.2f); };
        return 0.2126f * linear(color.r) + 0.7152f * linear(color.g) + 0.0722f * linear(color.b) + 0.05f;
    };
    // Builds a real panel under the room's path, so the room's colours apply, and copies the upper
    // and lower fill before the panel is deleted.
    auto plateIn = [](const std::string& room, const char* look) {
        auto plate = engine::Templates::Build(Json::Object("panel", look), room + "/View");
        auto colors = plate->Get<Panel>()->GetLook();
        delete plate;
        return std::pair(colors.fill, colors.fillBelow);
    };
    for (auto& [name, room] : engine::Theme::Document()["rooms"].Members())
        for (auto look : {"popup", "screen", "card", "chosen", "own", "inset", "chip"}) {
            // The first place listed for a room stands for the whole room.
            std::string place = room["of"][0].Text();
            auto [fill, below] = plateIn(place, look);
            // A plate can be translucent, so the room's screen behind it is needed to know what is
            // really seen.
            auto [floor, floorBelow] = plateIn(place, "screen");
            // Upper fill is laid on upper floor and lower on lower, since both may be gradients.
            for (auto& [color, ground] : {std::pair(fill, floor), std::pair(below, floorBelow)}) {
                // A fill equal to the default colour counts as not set and is not judged.
                if (color == Color()) continue;
                // Mixes by the plate's own alpha: at 0.25 a quarter comes from the plate and three
                // quarters from the floor.
                Color seen = Lerp(ground, color, color.a);
                for (auto words : {"body", "small", "heading", "number"}) {
                    Color ink = FromJson<Color>(engine::Theme::Look("text", words)["color"]);
                    EXPECT_GE(light(ink) / light(seen.WithAlpha(1)), 4.5f) << words << " on " << look << " in " << name;
                }
            }
        }
}

// Either place is good, so that wide screens can use one row and narrow ones two.
TEST(Looks, TitlesStandBesideTheResourcesOrBelowThem) {
    for (auto& screen : screens) {
        InterfaceScene here(screen.width, screen.height);
        here.Show("UIWindowBuilding");
        here.Wait(1);
        auto title = here.Find<Label>("titleText"), coins = here.Find<Label>("topCashAmount");
        // Takes the smallest corner of the label in screen coordinates; y grows upwards there, so
        // a lower label has the smaller y.
        auto corner = [](Ptr<Label> label) { return label->Rect()->LocalToScreen(label->Rect()->Area().Min()); };
        bool below = corner(title).y < corner(coins).y - title->Rect()->Height() / 2;
        // Measures the words, not the label, which may be wider than its text. A title at 40 that
        // is 500 wide ends at 540, so the coins must begin beyond 640.
        bool beside = corner(title).x + title->TextWidth() < corner(coins).x - 100;
        EXPECT_TRUE(below || beside) << screen.name;
    }
}
