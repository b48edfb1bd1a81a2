#pragma once
#include <functional>
#include <string>

// The ground that a test stands on: a folder of its own for files and settings, the story of what happened, and
// everything put back at the end. It can be a local object or the member of a fixture.
//
//     TestGround ground;
//     panel->OnClosed.Add(TestGround::Teller("closed"));
//     Finger().Tap(…);
//     EXPECT_EQ(ground.Told(), "closed");
class TestGround {
public:
    TestGround();
    virtual ~TestGround();
    TestGround(const TestGround&) = delete;
    TestGround& operator=(const TestGround&) = delete;

    static void Tell(const std::string& what);  // from anywhere
    static std::function<void()> Teller(const std::string& what) {
        return [what] { Tell(what); };
    }
    static std::string Told();  // since the last call: "opened, paid, closed"

    // Frames until then, for what comes from other threads and over real lines: they last as long as they really do, or
    // longer where the test can't wait for the game. False after a minute.
    static bool Await(const std::function<bool()>& condition, const std::function<float()>& least = {});

    const std::string& Folder() const { return folder_; }

private:
    std::string folder_, usualFolder_;
};
