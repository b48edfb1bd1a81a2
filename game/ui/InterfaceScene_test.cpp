/*
 * Sets up a playable interface without the whole game around it. The constructor prepares the
 * screen, files and texts first, then the databases, then the hub, and last the interface root
 * that needs them. Two string events are tapped and collected as notes, which a test takes out
 * with Heard(). The destructor undoes what is global, so that several scenes can follow one
 * another in one process.
 */
#include "game/ui/InterfaceScene.h"

#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/ui/ScreenPicture.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/hud/HomeUI.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/LocalizationManager.h"

using engine::Files;

// English with longer words.
static std::string LongTexts() {
    // Starts from the English texts and returns the same structure as JSON text, so the result can
    // be stored like any other language.
    auto texts = FromJson<LocalizationData>(engine::Content::ReadJson("config/localization/EN.json"));
    for (auto& item : texts.items) {
        List<std::string> words = Split(item.value, ' ');
        // Repeats the last two fifths or so of each longer word: "soldier" has 7 letters, 7 * 3 /
        // 5 is 4, so "ier" is added and it becomes "soldierier". Words with a tag, a placeholder
        // or an escape stay whole, since doubling part of those would break them.
        for (auto& word : words)
            if (word.size() > 3 && word.find_first_of("<{\\") == word.npos) word += word.substr(word.size() * 3 / 5);
        item.value = Join(" ", words);
    }
    return ToJson(texts).Write();
}

InterfaceScene::InterfaceScene(int width, int height, const std::string& language) {
    engine::Graphics::Resize(width, height);
    // Remembered before the switch, because the destructor has to put it back.
    usualFolder_ = Files::PersistentFolder();
    Files::SetPersistentFolder("out/interface");
    engine::Settings::DeleteAll();
    engine::Settings::SetText("language", language);
    // The languages as a finished download leaves them, and one that needs much room.
    for (std::string code : {"EN", "AR", "LONG"})
        Files::Write(Files::PersistentFolder() + "/Data/localization/" + code + ".json",
                     code == "LONG" ? LongTexts() : engine::Content::ReadText("config/localization/" + code + ".json"));
    SceneObject::MakeWith<LocalizationManager>("texts");

    auto* data = SceneObject::MakeWith<Database>("data");
    data->_uiDatabase = engine::AssetStore::Get<UIDatabase>("UIStyles");
    data->_sprites = engine::AssetStore::Get<SpriteDatabase>("Sprites");

    auto* holder = SceneObject::Make("hub");
    // The hub stays inactive until its events manager and the badge database are assigned, so its
    // components are not switched on half filled.
    holder->SetActive(false);
    hub = holder->Add<Velmo::Game>();
    hub->EventsManager = holder->Add<EventsManager>();
    auto* badges = holder->Add<NotificationRegistry>();
    badges->notificationDatabase = engine::AssetStore::Get<NotificationSequenceHandler>("BadgeSequences");
    holder->SetActive(true);

    root = Templates::Make("ui/Interface");
    hub->PopupParent = root->FindChild("PopupParent")->Rect();
    hub->AssignWindows();
    HudManager::Instance->SetHomeTemplate();
    HudManager::Instance->Home->FadeInHomeInstant(false);

    // Each channel gets its own listener on the hub's object. The prefix tells the channels apart:
    // the text "shop" is noted as "click shop" from the first and as "shop" from the second. Empty
    // texts are dropped.
    auto hear = [this](GameEventString* channel, const std::string& as) {
        auto* listener = hub->Object()->Add<GameEventListenerString>();
        listener->Event = channel;
        listener->Response.Add([this, as](const std::string& text) {
            if (!text.empty()) Note(as + text);
        });
        channel->RegisterListener(listener);
    };
    hear(hub->EventsManager->SimpleUserClickEvent, "click ");
    hear(hub->EventsManager->SimpleSystemEvent, "");
    App::Step();
}

InterfaceScene::~InterfaceScene() {
    Input::Release();
    App::Reset();
    App::Step();
    // The list and the count of windows are static and would outlast this scene, so the next one
    // would start with windows that are gone.
    GameUI::AllWindows.Clear();
    GameUI::ResetWindowsCount();
    Files::SetPersistentFolder(usualFolder_);
}

// Goes through the screen position of the widget's centre instead of calling the widget, so the
// tap takes the same way as a finger's.
void InterfaceScene::Tap(const Component* widget) {
    UIRect* rect = widget->Object()->Rect();
    engine::Finger().Tap(rect->LocalToScreen(rect->Area().Center()));
}

// Hands over the notes and leaves the list empty, so each call tells only what came since the last
// one.
std::string InterfaceScene::Heard() { return Join(", ", std::exchange(heard_, {})); }

// ---- For pictures --------------------------------------------------------------------------------------------------

void InterfaceScene::BuildBase() {
    engine::ScreenPicture::BuildLand();
    auto* control = SceneObject::Make("camera control");
    control->SetActive(false);  // nobody moves it here
    SimpleCamera::Instance = control->Add<SimpleCamera>();
    SimpleCamera::Instance->GameCamera = Camera::Main();
}
