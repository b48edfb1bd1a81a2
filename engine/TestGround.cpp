#include "engine/TestGround.h"

#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <thread>

#include "base/Dates.h"
#include "base/List.h"
#include "base/Text.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/input/Input.h"
#include "engine/platform/Store.h"
#include "engine/scene/App.h"

using engine::Files;

static List<std::string> story;

TestGround::TestGround() : usualFolder_(Files::PersistentFolder()) {
    static int number = 0;
    folder_ = std::filesystem::temp_directory_path() / Format("velmo-test-{0}-{1}", getpid(), ++number);
    Files::Delete(folder_);  // a test that crashed may have left it
    Files::SetPersistentFolder(folder_);
    engine::Settings::DeleteAll();
    story.Clear();
}

TestGround::~TestGround() {
    engine::Input::Release();
    engine::App::Reset();
    engine::Store::Forget();
    Clock::UseDevice();
    Files::Delete(folder_);
    Files::SetPersistentFolder(usualFolder_);
}

bool TestGround::Await(const std::function<bool()>& condition, const std::function<float()>& least) {
    using Clock = std::chrono::steady_clock;
    for (auto last = Clock::now(), end = last + std::chrono::minutes(1); !condition();) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        auto now = Clock::now();
        if (now > end) return false;
        engine::App::Step(std::max(std::chrono::duration<float>(now - last).count(), least ? least() : 0));
        last = now;
    }
    return true;
}

void TestGround::Tell(const std::string& what) { story.Add(what); }
std::string TestGround::Told() { return Join(", ", std::exchange(story, {})); }
