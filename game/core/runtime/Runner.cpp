/*
 * Offers routines, delayed actions, a queue for the main thread and web requests, all hosted by
 * one object that is created on first use and kept across scenes. Web and delay calls wrap their
 * work in a small routine and hand it to `StartCoroutine`. Functions from other threads go through
 * a locked list that `RunFunctions` empties once a frame.
 */
#include "game/core/runtime/Runner.h"

#include <mutex>

#include "base/Dates.h"
#include "engine/draw/Bitmap.h"

using engine::WebRequest;

FIELDS(Runner::CoroutineRunner)

Ref<Runner::CoroutineRunner> Runner::_runner;

static std::mutex lockCall;  // guards `functions`
static std::vector<Runner::Function> functions;

Ptr<Runner::CoroutineRunner> Runner::runner() {
    if (!_runner) {
        auto object = SceneObject::Make("_Runner");
        _runner = object->Add<CoroutineRunner>();
        // The routine runs its first batch inside this call. `_runner` is set before it, so a
        // queued function that itself asks for the runner finds this one instead of making
        // another.
        _runner->StartRoutine(RunFunctions());
        Scenes::Keep(object);
    }
    return _runner;
}

Routine Runner::StartCoroutine(Routine routine) { return runner()->StartRoutine(std::move(routine)); }

void Runner::StopCoroutine(const Routine& routine) { routine.Stop(); }

// Touches only the locked list, because the caller may be on another thread. It doesn't create the
// runner, so functions queued earlier wait until some other call does. An empty function is
// refused here, where the caller still sees the error.
void Runner::CallOnMainThread(Function function) {
    if (!function) throw Error("Function can not be null");
    std::lock_guard lock(lockCall);
    functions.push_back(std::move(function));
}

// One that fails ends only itself, and one that queues another has it run with the next frame.
Routine Runner::RunFunctions() {
    while (true) {
        std::vector<Function> batch;
        {
            std::lock_guard lock(lockCall);
            // Swapping keeps the lock short and lets the functions run without it. A function that
            // calls `CallOnMainThread` would otherwise lock the same mutex twice; its entry now
            // lands in the emptied list.
            batch.swap(functions);
        }
        for (auto& function : batch) Guard("a function for the main thread", function);
        co_await EndOfFrame();
    }
}

// ---- Web ----------------------------------------------------------------------------------------------------------

static Routine WaitRequest(Shared<WebRequest> request, std::string address, Runner::Answer callback) {
    request->Send();
    while (!request->IsDone()) co_await NextFrame();
    // Called once the request is done, whether it succeeded or not, so the callback has to ask the
    // request for its outcome.
    if (callback) callback(address, *request);
}

Routine Runner::GetRequest(const std::string& address, Answer callback) {
    return StartCoroutine(WaitRequest(WebRequest::Get(NoCache(address)), address, std::move(callback)));
}

Routine Runner::PostRequest(const std::string& address, const Json& values, Answer callback) {
    auto request = WebRequest::Post(address, values.Present() ? values.Write() : "");
    request->SetHeader("Content-Type", "application/json");
    return StartCoroutine(WaitRequest(request, address, std::move(callback)));
}

// Picks the separator by whether the address already has a query: `x` becomes `x?z=…` and `x?y=1`
// becomes `x?y=1&z=…`. The value is the current UTC time in steps of 100 ns.
std::string Runner::NoCache(const std::string& address) {
    return Format(Contains(address, "?") ? "{0}&z={1}" : "{0}?z={1}", address, Clock::UtcNow().FileTime());
}

// Seconds to wait after each failed try; the last one holds for all further ones.
static constexpr int fibonaci[] = {2, 3, 5, 8, 13, 21, 34};

// `use` gets the bytes, or null after the last try.
static Routine Download(std::string address, Map<std::string, std::string> headers, int tries,
                        std::function<void(const std::string*)> use) {
    // With `tries` at 0 or less no request is sent and `use` gets null at once.
    for (int count = 0; count < tries; count++) {
        // The address is stamped anew for each try, so a repeated one differs from the last.
        auto request = WebRequest::Get(Runner::NoCache(address));
        for (auto& [name, value] : headers) request->SetHeader(name, value);
        request->Send();
        while (!request->IsDone()) co_await NextFrame();
        if (request->Succeeded()) {
            // The pointer leads into the request, so `use` must take what it needs before it
            // returns.
            use(&request->Data());
            co_return;
        }
        // The wait follows the last failed try too: three tries spend 2 + 3 + 5 = 10 seconds
        // waiting before null is passed on. The index stops at 6, the entry of 34 seconds.
        co_await Seconds(fibonaci[std::min(count, 6)]);
    }
    use(nullptr);
}

Routine Runner::DownloadTexture(const std::string& address,
                                std::function<void(const std::string& address, Ptr<Texture> picture)> callback,
                                int tries) {
    return StartCoroutine(Download(address, {}, tries, [address, callback](const std::string* bytes) {
        Ref<Texture> picture;
        if (bytes)
            Guard("the picture " + address, [&] {
                // Bytes that can't be read as a picture leave `picture` null, and the callback
                // still gets its answer. The download itself succeeded, so no further try follows.
                picture = Texture::Make(engine::Bitmap::Read({(const uint8_t*)bytes->data(), bytes->size()}), address);
            });
        if (callback) callback(address, picture);
    }));
}

Routine Runner::DownloadText(const std::string& address,
                             std::function<void(const std::optional<std::string>& text)> callback,
                             const Map<std::string, std::string>& headers, int tries) {
    Log::Debug("downloading the text " + address);
    return StartCoroutine(Download(address, headers, tries, [callback](const std::string* bytes) {
        // An empty body arrives as an empty string, which differs from the missing value after
        // failed tries.
        if (callback) callback(bytes ? std::optional(*bytes) : std::nullopt);
    }));
}

Routine Runner::DownloadFile(const std::string& address,
                             std::function<void(const std::optional<std::string>& bytes)> callback, int tries) {
    // The bytes aren't decoded on their way, so the text download serves for binary files as well.
    return DownloadText(address, std::move(callback), {}, tries);
}

// ---- Later --------------------------------------------------------------------------------------------------------

static Routine AfterFrames(int frames, std::function<void()> action) {
    if (frames > 0) co_await NextFrame(frames);
    action();
}

static Routine AfterSeconds(float seconds, std::function<void()> action) {
    if (seconds > 0) co_await Seconds(seconds);
    action();
}

// The check is asked at once and then once a frame. What it captures by reference must outlive the
// wait.
static Routine AfterCheck(std::function<bool()> check, std::function<void()> action) {
    while (!check()) co_await NextFrame();
    action();
}

Routine Runner::RunAfterFrames(int frames, std::function<void()> action) {
    return StartCoroutine(AfterFrames(frames, std::move(action)));
}

Routine Runner::RunAfterSeconds(float seconds, std::function<void()> action) {
    return StartCoroutine(AfterSeconds(seconds, std::move(action)));
}

// Starts one independent delay per index, so a failing action doesn't hold up the later ones. An
// interval of 0.5 with a count of 3 runs index 0 inside the call and the others after 0.5 and 1
// second.
void Runner::RunInterval(float interval, int count, std::function<void(int index)> action) {
    for (int i = 0; i < count; i++) RunAfterSeconds(i * interval, [action, i] { action(i); });
}

Routine Runner::RunAfterCheck(std::function<bool()> check, std::function<void()> action) {
    return StartCoroutine(AfterCheck(std::move(check), std::move(action)));
}
