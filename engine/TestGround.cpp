#include "engine/TestGround.h"

#include <unistd.h>

#include <filesystem>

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

void TestGround::Tell(const std::string& what) { story.Add(what); }
std::string TestGround::Told() { return Join(", ", std::exchange(story, {})); }
