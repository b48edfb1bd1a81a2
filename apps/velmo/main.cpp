// The game.
#include <SDL_main.h>

#include <cstdio>
#include <filesystem>

#include "apps/velmo/FirstMinute.h"
#include "engine/Engine.h"
#include "engine/draw/Graphics.h"
#include "engine/files/Files.h"
#include "engine/platform/Device.h"
#include "engine/platform/Phone.h"
#include "engine/platform/Pickers.h"
#include "engine/platform/SignIn.h"
#include "engine/platform/Store.h"
#include "engine/platform/WebView.h"
#include "engine/sound/Sound.h"
#include "game/boot/SystemController.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/devtools/DeveloperPanel.h"
#include "server/GameServer.h"

using namespace engine;

// The player's own server, beside the game. None when it can't begin: the game then says that nobody answers.
static std::unique_ptr<GameServer> StartServer() {
    GameServerOptions options;
    options.database = Files::PersistentFolder() + "/server/velmo.db";
    options.storeKey = engine::Store::Key();
    // Copied when the server is made, so the command line has to be read before StartServer is
    // called.
    options.testLogins = engine::SignIn::testUser;
    // Reads the log's setting, which main must therefore have set by then.
    options.development = Log::IsDevelopment();
    options.anyCalendar = true;    // players set their phones as they like
    options.patience = 7 * 86400;  // phones stop a game that nobody sees, and its server with it
    try {
        std::filesystem::create_directories(std::filesystem::path(options.database).parent_path());
        return std::make_unique<GameServer>(options);
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "the local server can't begin: %s\n", failure.what());
        return nullptr;
    }
}

// Reads the options, starts the graphics, finds or begins a server, and runs the game until it
// ends. Returns 2 for wrong options and 1 when nothing can be drawn; with --pictures it returns
// what the picture run returned.
int main(int count, char** words) {
    bool pictures = false, development = false;
    int width = 1600, height = 900;
    std::string address;
    Phone::Start();
    // The phone's options come first and those of the command line after them, so the latter win
    // where both set the same thing.
    List<std::string> options = Phone::Options();
    for (int i = 1; i < count; i++) options.Add(words[i]);
    for (int i = 0; i < options.Count(); i++) {
        // An option that lacks its value matches none of the branches that need one, and so ends
        // in the message about unknown options.
        bool hasValue = i + 1 < options.Count();
        if (options[i] == "--pictures") {
            pictures = true;
        } else if (options[i] == "--development") {
            development = true;
        } else if (options[i] == "--test-logins") {
            engine::SignIn::testUser = true;
        } else if (options[i] == "--server" && hasValue) {
            address = options[++i];
        } else if (options[i] == "--size" && hasValue &&
                   std::sscanf(options[i + 1].c_str(), "%dx%d", &width, &height) == 2 && width > 0 && height > 0) {
            // Reached only when both numbers were read and are above zero, as with 1280x720. The
            // value is stepped over here because the condition has just peeked at it.
            i++;
        } else if (options[i] == "--help") {
            std::printf("The game. ./play starts it, ./play --help tells its options.\n");
            return 0;
        } else {
            std::fprintf(stderr, "unknown option %s, or its value is missing; see ./play --help\n", options[i].c_str());
            return 2;
        }
    }
    // The mode that comes back decides from here on, not the one that was asked for.
    auto mode = Graphics::Start(pictures ? GraphicsMode::Offscreen : GraphicsMode::Window, width, height);
    if (mode == GraphicsMode::Headless) {
        std::fprintf(stderr, "neither a window nor a picture can be drawn here\n");
        return 1;
    }
    // Sound, browser and gallery are for somebody who sits in front of a window; a run for
    // pictures goes without them.
    if (mode == GraphicsMode::Window) {
        Sound::Start();
        Browser::useDesktop = true;
        if (const char* home = std::getenv("HOME")) engine::GalleryPicker::folder = std::string(home) + "/Pictures";
    }
    std::unique_ptr<GameServer> server;
    // Must stand before StartServer, which passes this setting on to the server.
    Log::SetDevelopment(development);
    // A server of its own is begun only when no address was given. If that fails, the address
    // stays empty and the configuration below isn't touched.
    if (address.empty() && (server = StartServer())) address = server->Address();
    Scenes::Load("Loading");
    if (development) DeveloperPanel::Open();
    // Comes after the Loading scene is loaded, as SystemController::Instance is used without a
    // check, and before the first frame of App::Run or the picture run.
    if (!address.empty()) SystemController::Instance->configuration->CustomServerIP = address;
    int result = 0;
    if (mode == GraphicsMode::Window)
        App::Run();
    else
        result = TakePicturesOfFirstMinute();
    // The scene is cleared while sound and graphics still run, so that objects can let go of what
    // they hold there. The server outlives this, as it is held until main is left.
    App::Reset();
    Sound::Quit();
    Graphics::Stop();
    if (Device::isHandheld) std::_Exit(result);  // the system would keep the program, and begin it again half used
    return result;
}
