/*
 * Drives the inbox and the battle log through a test scene with canned server answers, and checks
 * what a player would see. The tests cover the compact lines, the search for favourites on later
 * pages, and the order in which the back key closes things. Answers are set before the tap or
 * opening that asks for them, and a wait follows so that they can arrive.
 */
#include "game/social/BattleReportViews.h"

#include <gtest/gtest.h>

#include "engine/content/Content.h"
#include "game/boot/SystemController.h"
#include "game/social/UIBattleLogReplay.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/social/UIWindowMessages.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"

TEST(BattleReportLines, TellTheOutcomeAndWhatCanBeDone) {
    InterfaceScene scene;
    Json reports = engine::Content::ReadJson("ui/moments/UIWindowMessages.json")["answers"]["BattleReports"];
    // A line allows revenge just when the defender is the player, so the first report gets the
    // scene's own player id. That is why its line alone ends in True below.
    reports["defense"][0]["defender"].Set("id", scene.PlayerId());
    scene.Answers("BattleReports", reports);
    scene.Window<UIWindowMessages>()->Open();
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("defenceTab"));
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("compact"));
    scene.Wait();
    List<std::string> lines;
    for (auto* line : scene.root->GetAllBelow<UIBRItem>())
        lines.Add(Format("{0}: {1} {2} {3}", line->textUserName->Text(), line->textReportValue->Text(),
                         line->textRankPoints->Text(), line->CanRevenge()));
    List<std::string> army;
    // Faces are hidden rather than destroyed, so inactive children are passed over.
    for (auto* item : scene.root->GetAllBelow<UIBRItem>()[0]->combatItemsHolder->Children())
        if (item->IsActive()) army.Add(item->GetBelow<Label>()->Text());
    EXPECT_EQ(Join(" ", army), "3 1 2 1") << "levels: the hero first, then machines and soldiers";
    EXPECT_EQ(
        Join("\n", lines),
        "Ferrum: Defense Lost! -18 True\nCaptain Long-Name the Third: Defense Won! +12 False\nLin: Defense Lost! -9 "
        "False\nOtto: Defense Lost! -22 False");
}

TEST(BattleLog, LooksForFavouritesOnEveryPage) {
    InterfaceScene scene;
    Json page = engine::Content::ReadJson("ui/moments/UIWindowBattleLog.json")["answers"]["GetBattleLogs"].Copy();
    // 45 battles are more than the first page brings, which gives the search a reason to ask
    // again.
    page.Set("totalDefense", 45);
    scene.Answers("GetBattleLogs", page);
    scene.Window<UIWindowBattleLog>()->Open();
    scene.Wait(1);
    Json later = page.Copy(), old = page["defense"][0].Copy();
    old.Set("id", "old");
    old.Set("favorite", true);
    // The next answer holds a single battle, the favourite, so finding "old" proves that a later
    // page was taken in.
    later.Set("defense", Json::List());
    later["defense"].Add(old);
    scene.Answers("GetBattleLogs", later);
    auto view = scene.Window<UIWindowBattleLog>()->ViewInstance<UIBattleLogsView>();
    scene.Tap(view->onlyShowFavorites);
    scene.Wait(1);
    // The last request must start at 40, the final page of the 45.
    EXPECT_EQ(scene.Asked("GetBattleLogs")["offset"].Int(), 40);
    EXPECT_TRUE(view->scrollViewHandler->logData.Any([](auto& battle) { return battle->id == "old"; }));
    EXPECT_FALSE(view->waiting->IsActive());
}

TEST(BattleLog, TheBackKeyClosesWhatCanBeDoneWithAReplayFirst) {
    InterfaceScene scene;
    scene.Answers("GetBattleLogs",
                  engine::Content::ReadJson("ui/moments/UIWindowBattleLog.json")["answers"]["GetBattleLogs"]);
    auto window = scene.Window<UIWindowBattleLog>();
    window->Open();
    scene.Wait(1);
    auto replay = window->ViewInstance<UIBattleLogsView>()->Object()->GetBelow<UIBattleLogReplay>();
    scene.Tap(replay->button);
    scene.Wait(0.5f);
    // Ends the test here if the layout didn't open, as the closing checks would then prove
    // nothing.
    ASSERT_TRUE(replay->layoutInstance);
    // The first press may take away just the replay's layout; the window must outlast it until the
    // second.
    SystemController::Instance->CloseWindows();
    scene.Wait(0.5f);
    EXPECT_FALSE(replay->layoutInstance);
    EXPECT_TRUE(window->isOpen());
    SystemController::Instance->CloseWindows();
    EXPECT_FALSE(window->isOpen());
}
