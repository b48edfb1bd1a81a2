/*
 * Runs the whole game in a test, with an in-memory server in place of the network. Requests leave
 * through the connector's outlet into `Receive`, which replies with a prepared answer or lets the
 * server handle them; both ways back end in `Push`. Time moves in `Step` for the game, its clock
 * and the server's clock together, so waiting means stepping frames. `Show` builds on this: it
 * brings the player's state, earlier windows and presses in order, opens the wanted window and
 * fills its widgets last.
 */
#include <filesystem>
#include <future>

#include "engine/content/AssetStore.h"
#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/ModelPictures.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/platform/Store.h"
#include "engine/ui/ScreenPicture.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/boot/VersionManager.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/hud/HomeUI.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "server/core/Realm.h"

using engine::Files;

// English with longer words.
static std::string LongTexts() {
    auto texts = FromJson<LocalizationData>(engine::Content::ReadJson("config/localization/EN.json"));
    for (auto& item : texts.items) {
        List<std::string> words = Split(item.value, ' ');
        // "Continue" has 8 letters, 8 * 3 / 5 is 4, so it becomes "Continueinue". Words of up to
        // three bytes stay, as do those with markup, placeholders or escapes, which would break.
        for (auto& word : words)
            if (word.size() > 3 && word.find_first_of("<{\\") == word.npos) word += word.substr(word.size() * 3 / 5);
        item.value = Join(" ", words);
    }
    return ToJson(texts).Write();
}

// As a finished download leaves it, with one language that needs much room.
static void TakeConfiguration(const std::string& language) {
    namespace fs = std::filesystem;
    // The files mustn't be there yet: `fs::copy` without an overwrite option throws when a target
    // file exists.
    fs::path data = Files::PersistentFolder() + "/Data";
    fs::create_directories(data);
    // Copies: whatever the game saves there stays out of the project.
    for (auto& folder : Files::FoldersIn("content/config"))
        fs::copy(folder, data / fs::path(folder).filename(), fs::copy_options::recursive);
    if (language == "LONG") Files::Write(data / "localization/LONG.json", LongTexts());
}

InterfaceScene::InterfaceScene(int width, int height, const std::string& language) {
    // A quiet morning: nothing begins or ends by the calendar while a test runs.
    if (!Clock::IsSet()) Clock::SetUtcNow({2026, 11, 18, 9});
    engine::Graphics::Resize(width, height);
    engine::Settings::SetText("language", language);
    // Must come before `Start`, which processes these files. `Restart` calls `Start` alone and so
    // goes on with the same copies and whatever the game saved in them.
    TakeConfiguration(language);
    Start();
}

// The server has a thread of its own, as in the game: nobody here may see the battles that it computes.
static void Elsewhere(const std::function<void()>& serve) { std::async(std::launch::async, serve).get(); }

void InterfaceScene::Start() {
    Templates::Make("data/Database");
    Database::Instance->LoadNow();
    NetworkFiles::Instance()->ProcessAllConfigurationFiles();
    Database::Events()->Parse({});
    Scenes::Load("Main");
    hub = Velmo::Game::Instance;
    root = HudManager::Instance->Object();
    // Set before the player joins, so that requests made while the home data loads arrive in
    // `Receive` as well.
    Network::Connector()->outlet = [this](auto& request, auto& json) { Receive(request, json); };
    HudManager::Instance->Home->FadeInHomeInstant(false);
    Hear(Managers::Events()->SimpleUserClickEvent, "click ");
    Hear(Managers::Events()->SimpleSystemEvent, "");
    VersionManager::Instance()->SetGlobalVersion(true, false);  // as its login says
    // As the loading scene does, the main scene takes the home data when all parts are there.
    MainSceneHandler::Instance->SetEnabled(false);
    // The first call creates the realm and sets `player_`, so it has to come before `Join`. After
    // a restart it returns the same realm, with the player's progress.
    Realm& server = Server();
    Elsewhere([&] { server.Join(player_); });
    // Gives up after 60 frames, one second of game time, and goes on with whatever is there.
    for (int i = 0; i < 60 && !Network::Connector()->HomeDownloader->allDone; i++) Step(1 / 60.0f);
    MainSceneHandler::Instance->SetEnabled(true);
    // Small steps until the data is loaded, then half seconds to get through the rest quickly.
    for (int i = 0; i < 60 && !MainSceneHandler::Instance->homeDataInitialized; i++)
        Step(MainSceneHandler::Instance->homeDataLoaded ? 0.5f : 1 / 60.0f);
    // No loading screen goes here: the camera comes down by itself.
    SimpleCamera::Instance->DoLoadZoom();
    for (int i = 0; i < 4; i++) Step(0.5f);
    TimeHelper::Game->latency = 0;  // the long steps above made the way to the server look long
}

void InterfaceScene::Restart(float minutesLater) {
    engine::Input::Release();
    // The player leaves before the time passes, so the server counts the minutes as absence. Then
    // both clocks go on equally: 90 minutes are 5400 seconds for each.
    Server().Leave(player_);
    Server().clock.Advance(minutesLater * 60);
    Clock::SetUtcNow(Clock::UtcNow().AddSeconds(minutesLater * 60));
    // Drops the running game, but `answers_`, `asked_` and the server belong to this scene and
    // stay in force.
    App::Reset();
    Start();
}

InterfaceScene::~InterfaceScene() {
    // The outlet captures `this` and must not outlive it. The connector may be gone already.
    if (auto connector = Network::Connector()) connector->outlet = {};
}

void InterfaceScene::Hear(Ptr<GameEventString> channel, const std::string& as) {
    // The listener sits on the hub's object, so it belongs to that run of the game; `Start` adds
    // new ones after a restart.
    auto listener = hub->Object()->Add<GameEventListenerString>();
    listener->Event = channel;
    listener->Response.Add([as](const std::string& text) {
        if (!text.empty()) Tell(as + text);
    });
    channel->RegisterListener(listener);
}

void InterfaceScene::Step(float seconds) {
    App::Step(seconds);
    // The server's clock has speed 0 and moves by these calls, in step with the game's.
    Server().clock.Advance(seconds);
    Clock::SetUtcNow(Clock::UtcNow().AddSeconds(seconds));
}
void InterfaceScene::Wait(float seconds) {
    // The half rounds to the nearest frame: 0.3 seconds are 18 frames, and less than 1/120 of a
    // second is none.
    for (int frames = int(seconds * 60 + 0.5f); frames > 0; frames--) Step(1 / 60.0f);
}
void InterfaceScene::Tap(Ptr<const Component> widget) {
    // A request or a scene that is being read keeps fingers off; a player waits, too.
    Ref<SceneObject> wanted = widget ? widget->Object() : nullptr;
    // Waits 300 frames at most, five seconds, and then taps anyway. `wanted` is looked at again
    // afterwards, because the widget's object may vanish during these frames.
    for (int frames = 0; frames < 300 && wanted && !SystemController::InputAllowed; frames++) Step(1 / 60.0f);
    engine::Pointers::Tap(wanted ? widget : nullptr);
}

// ---- The server ----------------------------------------------------------------------------------------------------

void InterfaceScene::Refuses(const std::string& request, const std::string& errorCode) {
    // Goes the way of `Answers`, so the refusal holds for later requests of that name until
    // another answer replaces it.
    Answers(request, Json::Object("success", false, "error_code", errorCode));
}

void InterfaceScene::Push(const std::string& name, const Json& body) {
    // The server also sends from the thread in `Elsewhere`, but the game takes messages on the
    // main thread. The connector is looked up on delivery, as a restart may have come in between.
    MainThread::Post([name, body] {
        if (auto connector = Network::Connector()) connector->ReceiveMessage(New<DataPacket>(name, body.Write()), body);
    });
}

void InterfaceScene::Receive(const std::string& request, const std::string& json) {
    Json fields = Json::Parse(json, request);
    // Noted before anything answers, so `Asked` knows refused requests too.
    asked_.Set(request, fields);
    if (Json chosen = answers_.Get(request); chosen.Present()) {
        // A prepared answer keeps the request from the server, whose state stays as it was. The
        // copy takes this request's own stamp and key, so that the stored answer remains clean for
        // the next one.
        Json answer = chosen.Copy();
        for (const char* key : {"clientTimestamp", "requestKey"})
            if (fields.Has(key)) answer.Set(key, fields[key]);
        Push(request, answer);
    } else {
        Realm& server = Server();
        Elsewhere([&] { server.Handle(player_, request, fields); });
    }
}

Realm& InterfaceScene::Server() {
    if (server_) return *server_;
    RealmOptions options;
    options.storeKey = engine::Store::Key();
    server_ = std::make_unique<Realm>(options);
    // Stands still by itself; otherwise real time would make tests run differently each time.
    server_->clock.SetSpeed(0);
    server_->send = [this](auto& player, auto& name, auto& json) {
        // The realm may have messages for other players, which this game must not receive.
        if (player != player_) return;
        Json body = Json::Parse(json, name);
        if (body.Has("error_code")) Log::Info(Format("The server refuses {0}: {1}", name, body["error_code"].Text()));
        Push(name, body);
    };
    // Comes after `send` is set, so that nothing sent during creation lacks a receiver. `Run`
    // takes a reference to this scope and has to be finished when the id is used.
    server_->Run([&] { player_ = server_->CreatePlayer().id; });
    return *server_;
}

// ---- Pictures ------------------------------------------------------------------------------------------------------

// A text or its key, a picture, or whether it is there at all.
static void Fill(Ptr<SceneObject> node, const Json& value) {
    if (value.IsBool()) return node->SetActive(value.Bool());
    node->SetActive(true);
    std::string text = value.Text();
    // Panels and buttons are images as well, but a text meant for them belongs on the label below,
    // so they pass on to the last branch.
    if (auto image = node->Get<Image>(); image && !As<engine::Panel>(image) && !node->Get<UIGameButton>()) {
        image->SetSprite(engine::AssetStore::Get<engine::Sprite>(text));
    } else if (auto picture = node->Get<RawImage>()) {
        auto sprite = engine::AssetStore::Get<engine::Sprite>(text);
        // Has the picture made ready before its texture is taken.
        engine::ModelPictures::Show(*sprite);
        picture->SetTexture(sprite->texture);
    } else if (auto label = node->GetBelow<Label>(true))
        LocalizationManager::HasLocalizedValue(text) ? label->SetKey(text) : label->SetText(text);
}

// A button of the window in front, or of what lies behind it.
void InterfaceScene::Press(const std::string& button) {
    auto window = GameUI::GetCurrentActiveWindow();
    Ptr<SceneObject> all = root;
    // The window's view is searched first, so a button there wins over one of the same name
    // elsewhere. Without a window the root is searched twice, which does no harm.
    for (auto place : {window && window->view ? window->view->Object() : all, all})
        for (auto* one : place->GetAllBelow<UIGameButton>())
            if (one->Object()->name == button && one->IsActive()) {
                Tap(one);
                return Wait(0.5f);
            }
    Log::Warning("nothing to press is named " + button);
}

// Calls an operation of whoever of that class is there, as buttons and events do.
static void Call(Ptr<UIWindow> window, const std::string& className, const Json& operation) {
    const TypeInfo* type = FindType(className);
    Ptr<Component> one = type == FindType(typeid(*window)) ? Ptr<Component>(window) : nullptr;
    // Hidden components count too, but an active one is preferred: the search replaces its find as
    // long as that is inactive.
    if (type && !one)
        for (auto* known : SceneObject::FindAll<Component>(true))
            if (FindType(typeid(*known)) == type && (!one || !one->IsActive())) one = known;
    Json name = operation.IsList() ? operation[0] : operation;
    if (!one || !CallOperation(one.Get(), name.Text(), {operation[1], nullptr}))
        Log::Warning("nobody can do " + className + "." + name.Text());
}

// Times that a moment gives as "+2d", "-3h" or "+40m" are that long from now.
static Json TimesFrom(int64_t now, const Json& value) {
    // Lists and objects are built anew, so times are found at any depth and the given value stays
    // unchanged.
    if (value.IsList()) {
        Json list = Json::List();
        for (auto& item : value.Items()) list.Add(TimesFrom(now, item));
        return list;
    }
    if (value.IsObject()) {
        Json object = Json::Object();
        for (auto& [name, item] : value.Members()) object.Set(name, TimesFrom(now, item));
        return object;
    }
    std::string text = value.IsText() ? value.Text() : "";
    if (text.size() < 3 || (text[0] != '+' && text[0] != '-')) return value;
    // In milliseconds: "+2d" adds 172800000, "-3h" takes away 10800000. `atoi` reads the sign and
    // stops at the letter. With another ending, as in "+50%", the text stays as it is.
    int64_t unit = text.back() == 'd' ? 86400000 : text.back() == 'h' ? 3600000 : text.back() == 'm' ? 60000 : 0;
    return unit ? Json(now + unit * std::atoi(text.c_str())) : value;
}

Ptr<UIWindow> InterfaceScene::Show(const std::string& windowClass) {
    const TypeInfo* type = FindType(windowClass);
    if (!type || !type->IsBelow(typeid(UIWindow))) {
        List<std::string> like;
        // Five letters after "UIWindow" are compared: a mistyped "UIWindowPromoCodes" looks for
        // "Promo" and so suggests `UIWindowPromoCode`.
        for (auto* one : ConcreteTypesBelow(typeid(UIWindow)))
            if (Contains(one->name, Replace(windowClass, "UIWindow", "").substr(0, 5))) like.Add(one->name);
        throw Error("there is no window " + windowClass + (like.Empty() ? "" : "; there is " + Join(", ", like)));
    }
    std::string file = "ui/moments/" + windowClass + ".json";
    Json moment =
        engine::Content::Has(file) ? TimesFrom(Server().clock.Now(), engine::Content::ReadJson(file)) : Json();
    for (auto& [request, answer] : moment["answers"].Members()) Answers(request, answer);

    // These go straight to the server, past `Receive`: prepared answers don't catch them and
    // `Asked` doesn't list them.
    for (auto& [request, fields] : moment["asked"].Members()) Server().Handle(player_, request, fields);
    for (int i = moment.Has("asked") ? 30 : 0; i > 0; i--) Step(0.5f);  // until nobody is welcomed any more
    for (auto& [name, body] : moment["pushed"].Members()) Push(name, body);
    if (int level = moment["headquarters"].Int())
        hub->PrimaryWorld()->GetBuildingById(HeadquartersId)->SetLevel(level, true);
    // An id that is no number becomes 0, and a building that isn't found is passed over.
    for (auto& [id, level] : moment["levels"].Members())
        if (auto building = hub->PrimaryWorld()->GetBuildingById(ParseInt(id).value_or(0)))
            building->SetLevel(level.Int(), true);
    // Pushed messages are posted, so they need frames to arrive before the window looks at its
    // data.
    Wait(moment.Has("pushed") ? 1 : 0.1f);
    // The exact class is wanted, not one derived from it. A new window is added to `AllWindows`,
    // so a later search finds it instead of making a second.
    auto known = GameUI::AllWindows.Find([&](auto& one) { return one && FindType(typeid(*one)) == type; });
    Ptr<UIWindow> window = known ? known->Get() : nullptr;
    if (!window) {
        window = As<UIWindow>(SceneObject::Make(windowClass, hub->PopupParent->Object())->Add(*type));
        GameUI::AllWindows.Add(window);
    }
    // The earlier window is shown with its own moment, before anything is typed or pressed. Its
    // answers are set later than this one's and win where both name the same request.
    if (moment.Has("from")) Show(moment["from"].Text());
    if (int building = moment["selects"].Int()) {
        hub->PrimaryWorld()->GetBuildingById(building)->Select(true);
        Wait(1);
    }
    for (auto& [name, text] : moment["types"].Members())
        if (auto input = Find<TextInput>(name)) input->SetText(text.Text());
    for (auto& [className, operation] : moment["calls"].Members()) Call(window, className, operation);
    // Either one name or a list, pressed in that order, after typing and calls have prepared the
    // fields.
    Json presses = moment["press"];
    if (presses.IsText()) Press(presses.Text());
    for (auto& name : presses.Items()) Press(name.Text());
    // What the game asks for by itself, at a full hour perhaps, keeps players waiting, too.
    for (int i = 0; i < 100 && Network::Handler()->isRequesting; i++) Wait(0.1f);
    // A press or a call may have opened it already.
    if (!window->isOpen()) window->Open();
    Wait(0.1f);
    // The view can come some frames after opening. If there is none after about two seconds, the
    // window is returned unfilled.
    for (int i = 0; i < 20 && !window->view; i++) Wait(0.1f);
    if (!window->view) return window;
    // Comes after opening, so that what the window writes into its widgets by then doesn't replace
    // these values.
    for (auto& [name, value] : moment["shows"].Members()) {
        Ptr<SceneObject> node = window->view->Object()->FindBelow(name);
        node ? Fill(node, value) : Log::Error(file + ": " + windowClass + " has no " + name);
    }
    engine::ScreenPicture::FillLists();
    Wait();
    return window;
}

List<std::string> InterfaceScene::DrawnWindows() {
    List<std::string> names;
    for (auto* type : ConcreteTypesBelow(typeid(UIWindow))) {
        // The path is a member that constructors set, so an instance is needed to read it. It is
        // deleted at the end of each round.
        std::unique_ptr<Referable> window(type->make());
        if (engine::Content::Has(dynamic_cast<UIWindow&>(*window).viewAssetPath + ".json")) names.Add(type->name);
    }
    return names;
}
