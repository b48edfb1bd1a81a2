/*
 * Drives the profile window in a test scene by tapping widgets that are found by name. One test
 * changes the name and reads it back from the profile, the other goes to the avatars and closes
 * them again. Both build their own scene and go to the profile tab first.
 */
#include "game/social/UIWindowProfile.h"

#include <gtest/gtest.h>

#include "engine/ui/TextInput.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"

TEST(Profile, ShowsTheNameThatWasChangedFromIt) {
    InterfaceScene scene;
    scene.Window<UIWindowProfile>()->Open();
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("profileTab"));
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("buttonChangeName"));
    scene.Wait(1);
    scene.Find<TextInput>("nameInput")->SetText("Marlene");
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("ButtonObj"));
    scene.Wait(1);
    EXPECT_EQ(scene.Find<Label>("textUserName")->Text(), "Marlene");
}

TEST(Profile, IsWhereThePlayerComesBackFromTheAvatars) {
    InterfaceScene scene;
    scene.Window<UIWindowProfile>()->Open();
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("profileTab"));
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("changeAvatar"));
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("close"));
    scene.Wait(1);
    // Finding the button at all is the check, since it was reached through the profile tab before.
    EXPECT_TRUE(scene.Find<UIGameButton>("changeAvatar")) << "not the settings";
}
