// How the interface looks on phones and tablets: a picture each in out/, and what no picture may show.
#include <gtest/gtest.h>

#include "engine/draw/Graphics.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/hud/UIWindowValidate.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/InfoWindows.h"

namespace {
struct Screen {
    const char* name;
    int width, height;
};
constexpr Screen screens[] = {{"phone", 2340, 1080}, {"upright", 1080, 2340}, {"tablet", 2048, 1536}};

// Every visible text fits into its place, and everything that can be pressed lies on the screen.
void ExpectItFits(SceneObject* root, const std::string& where) {
    Vector2 size = engine::Graphics::Size();
    for (auto* label : root->GetAllBelow<Label>()) {
        if (label->Text().empty() || label->Overflow() == engine::TextOverflow::Ellipsis) continue;
        UIRect* rect = label->Rect();
        float height = label->Overflow() == engine::TextOverflow::Wrap ? label->TextHeight() : 0;
        EXPECT_LE(height, rect->Height() + 2) << where << ": " << label->Text();
        EXPECT_LE(label->TextWidth(), rect->Width() + 2) << where << ": " << label->Text();
    }
    for (auto* button : root->GetAllBelow<UIGameButton>()) {
        Vector3 corners[4];
        button->Object()->Rect()->WorldCorners(corners);
        for (int corner : {0, 2})
            EXPECT_TRUE(corners[corner].x >= -1 && corners[corner].y >= -1 && corners[corner].x <= size.x + 1 &&
                        corners[corner].y <= size.y + 1)
                << where << ": " << button->Object()->name;
    }
}

std::string Text(const char* key) {
    return LocalizationManager::GetLocalizedValue(key);
}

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

TEST(Looks, PicturesInOut) {
    auto save = [](SceneObject*, const std::string& name) { engine::Graphics::SavePicture("out/" + name + ".png"); };
    for (auto& [screen, language] : {std::pair(screens[0], "EN"), {screens[1], "AR"}, {screens[2], "EN"}}) {
        Screen half{screen.name, screen.width / 2, screen.height / 2};  // quicker, and with the same proportions
        engine::Graphics::Start(engine::GraphicsMode::Offscreen, half.width, half.height);
        ShowAll(half, language, save);
        engine::Graphics::Stop();
    }
}
