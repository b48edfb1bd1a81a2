/*
 * Runs the inbox in an interface scene against a server realm and checks what remains after
 * messages are deleted, arrive or are left for another window. Taps are followed by a wait, so
 * that answers and redraws are in before the checks.
 */
#include "game/social/UIWindowMessages.h"

#include <gtest/gtest.h>

#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/core/Realm.h"
#include "server/subjects/Families.h"
#include "server/subjects/Inbox.h"

// Three system messages are unread at first: the welcome, Older and the invitation. Opening the
// tab reads the invitation, the newest; deleting it opens and reads Older, which leaves 1.
TEST(Inbox, CountsWhatIsUnreadWhenAnInvitationIsDeclined) {
    InterfaceScene scene;
    Realm& realm = scene.Server();
    std::string boss;
    realm.Run([&] {
        Inbox::Tell(realm.FindPlayer(scene.PlayerId()), {"Older", "", "It opens once the invitation is gone.", {}, {}});
        FamilyNeighbours::Settle(realm);
        for (auto& member : realm.Family("f1").Get<FamilyState>().members)
            if (member.status == Boss) boss = member.id;
    });
    realm.Handle(boss, "InviteUserToSquad", Json::Object("user_id", scene.PlayerId(), "message", "Come"));
    scene.Window<UIWindowMessages>()->Open();
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("systemTab"));
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("deleteButton"));
    scene.Wait(1);
    EXPECT_EQ(NotificationRegistry::Instance->SystemMessageNotifications, 1) << "the welcome";
}

TEST(Inbox, OpensALetterInViewWhenOneIsDeleted) {
    InterfaceScene scene;
    auto write = [&](int count) {
        scene.Server().Run([&] {
            auto& neighbour = scene.Server().CreatePlayer();
            for (int i = 0; i < count; i++) {
                // Each letter gets a time of its own, as pages are asked for by time.
                scene.Server().clock.Advance(1);
                Inbox::Write(scene.Server().FindPlayer(scene.PlayerId()), neighbour, {"", "", "Hi"});
            }
        });
    };
    write(25);
    auto inbox = scene.Window<UIWindowMessages>();
    inbox->Open();
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("directTab"));
    scene.Wait(1);
    auto& list = *inbox->ViewInstance<UIMessagesView>()->messagesScroll->list;
    list.MoveTo(8);
    scene.Wait();
    auto& letters = inbox->DirectMessages->data;
    inbox->OnShowMessage(letters[10]);
    // The place is kept from before the first tap, so all three taps hit the same spot, whatever
    // the button does.
    auto bin = scene.Find<UIGameButton>("deleteButton")->Object()->Rect();
    int before = letters.Count();
    for (int i = 0; i < 3; i++) {  // one tap too many deletes no other one
        engine::Finger().Tap(bin->LocalToScreen(bin->Area().Center()));
        scene.Wait();
    }
    EXPECT_EQ(letters.Count(), before - 1);
    EXPECT_EQ(inbox->SelectedMessageId, letters[list.FirstShown()]->id);

    // One from an older page stays open when a new one comes.
    inbox->RequestMessages(false);
    scene.Wait(1);
    // Kept as text, because the store is emptied and filled again when the new letter comes.
    std::string oldest = letters.Last()->id;
    inbox->OnShowMessage(letters.Last());
    // This resets the list; the inbox has to load past the first page to find the opened letter
    // again.
    write(1);
    scene.Wait(1);
    EXPECT_EQ(inbox->SelectedMessageId, oldest);
}

TEST(Inbox, LeadsBackToTheInvitationFromItsFamily) {
    InterfaceScene scene;
    Realm& realm = scene.Server();
    std::string boss;
    realm.Run([&] {
        FamilyNeighbours::Settle(realm);
        for (auto& member : realm.Family("f1").Get<FamilyState>().members)
            if (member.status == Boss) boss = member.id;
    });
    realm.Handle(boss, "InviteUserToSquad", Json::Object("user_id", scene.PlayerId(), "message", "Come"));
    realm.Run([&] { Inbox::Tell(realm.FindPlayer(scene.PlayerId()), {"Newer", "", "It isn't read yet.", {}, {}}); });
    auto inbox = scene.Window<UIWindowMessages>();
    inbox->Open();
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("systemTab"));
    scene.Wait(1);
    // Newest first: 0 is Newer, which the tab opened by itself, and 1 is the invitation.
    inbox->OnShowMessage(inbox->SystemMessages->data[1]);
    // Closing the family leads back to the inbox, where the same message must be open.
    for (auto button : {"viewFamilyButton", "close"}) {
        scene.Tap(scene.Find<UIGameButton>(button));
        scene.Wait(1);
    }
    EXPECT_TRUE(scene.Find<UIGameButton>("viewFamilyButton"));
    scene.Tap(scene.Find<UIGameButton>("close"));
    scene.Wait(1);
    // The last close was a plain one, so the inbox begins at its default tab.
    inbox->Open();
    EXPECT_EQ(inbox->ViewInstance<UIMessagesView>()->currentTab, ReportTab::Defence);
}
