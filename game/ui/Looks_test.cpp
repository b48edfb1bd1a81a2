// How the interface looks on phones and tablets: a picture each in out/, and what no picture may show.
#include <gtest/gtest.h>

#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/ui/ScreenPicture.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/hud/UIWindowValidate.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

using engine::ScreenPicture;

namespace {
struct Screen {
    const char* name;
    int width, height;
};
constexpr Screen screens[] = {{"phone", 2340, 1080}, {"upright", 1080, 2340}, {"tablet", 2048, 1536}};

void ExpectItFits(SceneObject* root, const std::string& where) {
    for (auto& fault : ScreenPicture::Faults(root)) ADD_FAILURE() << where << ": " << fault;
}

std::string Text(const char* key) { return LocalizationManager::GetLocalizedValue(key); }

// The home display with badges and a notice, then an information window above it, then a question above that.
void ShowAll(const Screen& screen, const std::string& language,
             const std::function<void(SceneObject*, std::string)>& look) {
    InterfaceScene here(screen.width, screen.height, language);
    here.BuildBase();
    auto show = [&](const char* what) {
        for (int frame = 0; frame < 5; frame++) App::Step(0.12f);
        look(here.root, Format("{0}-{1}-{2}", what, screen.name, language));
    };
    NotificationRegistry::Instance->AddToSequence("news", 3);
    NotificationRegistry::Instance->AddToSequence("job_claim_available", 12);
    HudManager::Instance->ShowNotification(E_NotificationSystem::Notify_EarnRuby,
                                           Text("notify_desc_reward_remove_obstacle"), 5);
    show("home");
    here.Window<UIWindowInfoPopup>()->Initialize(Text("notice"), Text("graceful_shutdown_desc"), {}, {},
                                                 UIWindowInfoPopup::Type::ShieldProtection);
    show("information");
    here.Window<UIWindowValidate>()->TryOpen("leave", "cancel", Text("leave_title"), Text("leave_desc"), {},
                                             ValidationType::LeaveBattle);
    show("question");
    GameUI::CloseAllWindows();

    here.Window<UIWindowTextInput>()->Open("", "player", "ok", {});
    show("text");
    here.Window<UIWindowTextInput>()->Close();
    here.Window<UIWindowValidate>()->TryOpen("ok", "cancel", Text("you_receive"), "", {},
                                             ValidationType::ValidationYellowAndCloseButton, 12500, true);
    show("price");
    here.Window<UIWindowValidate>()->Close();
    here.Window<UIWindowConfirmPurchase>()->TryOpenNoneIAP(
        Text("leave_title"), Text("leave_desc"), {ResourceType::Cash, 250000}, {ResourceType::Gold, 1200}, {});
    show("purchase");
}
}  // namespace

TEST(Looks, EverythingFitsOnEveryScreenInEveryLanguage) {
    for (auto& screen : screens)
        for (auto* language : {"EN", "AR", "LONG"}) ShowAll(screen, language, ExpectItFits);
}

TEST(Looks, TheSamplesFitOnEveryScreenWithAnyWords) {
    for (auto& file : engine::Content::Files("ui/samples", ".json")) {
        if (file.ends_with("Gallery.json")) continue;
        for (auto& screen : {screens[0], screens[2], Screen{"small", 854, 480}})
            for (auto words :
                 {ScreenPicture::Words::AsTheyAre, ScreenPicture::Words::Long, ScreenPicture::Words::Arabic}) {
                engine::Graphics::Resize(screen.width, screen.height);
                ExpectItFits(ScreenPicture::Show(file.substr(0, file.size() - 5), words),
                             Format("{0} {1} {2}", file, screen.name, int(words)));
                App::Reset();
            }
    }
}

TEST(Looks, PicturesInOut) {
    auto save = [](SceneObject*, const std::string& name) { engine::Graphics::SavePicture("out/" + name + ".png"); };
    for (auto& [screen, language] : {std::pair(screens[0], "EN"), {screens[1], "AR"}, {screens[2], "EN"}}) {
        Screen half{screen.name, screen.width / 2, screen.height / 2};  // quicker, and with the same proportions
        engine::Graphics::Start(engine::GraphicsMode::Offscreen, half.width, half.height);
        ShowAll(half, language, save);
        engine::Graphics::Stop();
    }
}
