/*
 * Tests the platform services against a temporary folder and their own static switches. Much of
 * what they do is posted to the main thread, so the tests run the posted tasks by hand before they
 * look at a result. Moving the persistent folder away and back stands in for another installation
 * and a return to the first. Switches that a test has turned are static and outlive it, so the
 * tests put several of them back at their end.
 */
#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/TestGround.h"
#include "engine/files/Files.h"
#include "engine/platform/Clipboard.h"
#include "engine/platform/Device.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/Permissions.h"
#include "engine/platform/Pickers.h"
#include "engine/platform/SignIn.h"
#include "engine/platform/WebView.h"

using namespace engine;

namespace {
struct PlatformTest : ::testing::Test {
    TestGround ground;
    // Taken from the ground, which therefore has to be declared first: members are initialized in
    // the order of their declaration.
    std::string folder = ground.Folder();
    template <class T>
    static T Wait(Result<T> result) {
        // Results are completed by posted tasks, so these have to run before the value is read.
        MainThread::RunPosted();
        return result.Value();
    }
};
}  // namespace

TEST_F(PlatformTest, ADeviceKeepsItsId) {
    std::string id = Device::Id();
    EXPECT_EQ(id.size(), 36u);
    // The id belongs to the persistent folder: another folder gives another id, and the first
    // folder gives the first one again.
    Files::SetPersistentFolder(folder + "/other");
    EXPECT_NE(Device::Id(), id);
    Files::SetPersistentFolder(folder);
    EXPECT_EQ(Device::Id(), id);
    EXPECT_GT(Device::Memory(), 0);
    EXPECT_GT(Device::UsedMemory(), 1 << 20);
}

TEST_F(PlatformTest, RemindersSurviveARestart) {
    Notifications::Schedule({"default_channel", "Title", "Text", "", "", 1700000000000, "{\"Id\":\"a\"}"});
    Files::SetPersistentFolder(folder + "/other");
    EXPECT_TRUE(Notifications::Scheduled().Empty());
    Files::SetPersistentFolder(folder);
    ASSERT_EQ(Notifications::Scheduled().Count(), 1);
    EXPECT_EQ(Notifications::Scheduled()[0].time, 1700000000000);
    EXPECT_EQ(Notifications::Scheduled()[0].data, "{\"Id\":\"a\"}");
    Notifications::CancelAll();
    EXPECT_TRUE(Notifications::Scheduled().Empty());
}

TEST_F(PlatformTest, ThePlayerIsAskedOnce) {
    Permissions::Set(Permission::Gallery, PermissionState::ShouldAsk);
    Permissions::nextAnswer = PermissionState::Denied;
    EXPECT_EQ(Wait(Permissions::Request(Permission::Gallery)), PermissionState::Denied);
    // The first request settled the state as Denied, so the second returns that and this new
    // answer is not used.
    Permissions::nextAnswer = PermissionState::Granted;
    EXPECT_EQ(Wait(Permissions::Request(Permission::Gallery)), PermissionState::Denied);

    Files::Write(folder + "/gallery/a.png", "a");
    GalleryPicker::folder = folder + "/gallery";
    // The folder holds a picture already, but the permission is still denied, so the pick ends
    // like a cancelled one.
    EXPECT_EQ(Wait(GalleryPicker::Pick()), "");
    Permissions::Set(Permission::Gallery, PermissionState::Granted);
    EXPECT_EQ(Wait(GalleryPicker::Pick()), folder + "/gallery/a.png");
    GalleryPicker::folder = "";
}

TEST_F(PlatformTest, OnlyTheTestUserSignsIn) {
    EXPECT_EQ(Wait(SignIn::Start(SignInProvider::Google)).outcome, SignInOutcome::Unavailable);
    // The first Start uses up cancelNext, so the second one succeeds without any further change.
    SignIn::testUser = SignIn::cancelNext = true;
    EXPECT_EQ(Wait(SignIn::Start(SignInProvider::Google)).outcome, SignInOutcome::Cancelled);
    EXPECT_EQ(Wait(SignIn::Start(SignInProvider::Google)).user.email, "player@example.com");
    EXPECT_TRUE(SignIn::Current(SignInProvider::Google));
    SignIn::SignOut(SignInProvider::Google);
    EXPECT_FALSE(SignIn::Current(SignInProvider::Google));
    SignIn::testUser = false;
}

TEST_F(PlatformTest, WebViewsRememberTheirWay) {
    auto view = std::make_unique<WebView>();
    std::string story;
    view->pageFinished.Add([&](const std::string& address) { story += address + " "; });
    view->messageReceived.Add([&](const WebViewMessage& message) {
        story += message.scheme + " " + message.path + " " + message.arguments.Get("url");
    });
    view->Load("https://a.example.com/x");
    view->Load("https://b.example.com/");
    // Two pages put the place at 1 and going back puts it at 0, with b still ahead. Loading c then
    // drops b, which leaves nothing to go forward to.
    view->GoBack();
    EXPECT_EQ(view->Host(), "a.example.com");
    EXPECT_TRUE(view->CanGoForward());
    view->Load("https://c.example.com/");
    EXPECT_FALSE(view->CanGoForward());
    MainThread::RunPosted();
    // Three loads and one step back make four events. Each carries the address of its own call,
    // although all of them run only now.
    EXPECT_EQ(std::exchange(story, ""),
              "https://a.example.com/x https://b.example.com/ https://a.example.com/x https://c.example.com/ ");
    // The inner address is escaped, so its ? and = split nothing, and x=1 is an argument of its
    // own.
    view->Say("velmo://browser?url=https%3A%2F%2Fexample.com%2F%3Fa%3Db&x=1");
    EXPECT_EQ(story, "velmo browser https://example.com/?a=b");
    view->Load("https://d.example.com/");
    // The view goes while its event is still posted. The task must notice this and raise nothing.
    view.reset();
    MainThread::RunPosted();
    EXPECT_TRUE(WebView::All().Empty());

    Browser::Open("javascript:alert(1)");
    EXPECT_TRUE(Browser::opened.Empty());
    Clipboard::SetText("copied");
    EXPECT_EQ(Clipboard::Text(), "copied");
}
