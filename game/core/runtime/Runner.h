#pragma once
#include "engine/net/Web.h"
#include "game/Game.h"

namespace engine {
class Texture;
}

// Runs routines, delayed actions and small web requests on a hidden object that outlives every scene.
class Runner {
public:
    using Function = std::function<void()>;
    using Answer = std::function<void(const std::string& address, engine::WebRequest& request)>;

    class CoroutineRunner : public Component {};
    static Ptr<CoroutineRunner> runner();

    static Routine StartCoroutine(Routine routine);
    static void StopCoroutine(const Routine& routine);

    // The function runs once, at the end of a frame. Any thread may call this.
    static void CallOnMainThread(Function function);

    static Routine GetRequest(const std::string& address, Answer callback = {});
    // Without values the body is an empty form.
    static Routine PostRequest(const std::string& address, const Json& values = {}, Answer callback = {});
    static std::string NoCache(const std::string& address);  // with a parameter that defeats caches

    // A failed try is repeated after 2, 3, 5 … 34 seconds; after the last one the callback gets none.
    static Routine DownloadTexture(const std::string& address,
                                   std::function<void(const std::string& address, Ptr<Texture> picture)> callback,
                                   int tries = 1);
    static Routine DownloadText(const std::string& address,
                                std::function<void(const std::optional<std::string>& text)> callback,
                                const Map<std::string, std::string>& headers = {}, int tries = 1);
    static Routine DownloadFile(const std::string& address,
                                std::function<void(const std::optional<std::string>& bytes)> callback, int tries = 1);

    // With 0 or less they run inside the call.
    static Routine RunAfterFrames(int frames, std::function<void()> action);
    static Routine RunAfterSeconds(float seconds, std::function<void()> action);
    static void RunInterval(float interval, int count, std::function<void(int index)> action);
    static Routine RunAfterCheck(std::function<bool()> check, std::function<void()> action);

private:
    static Routine RunFunctions();

    static Ref<CoroutineRunner> _runner;
};
