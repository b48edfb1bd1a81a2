/*
 * Plays through the player's overview window in a simulated home of 1600 by 900: the tests seed
 * items or a family, queue server replies, press buttons by name and read what the panels then
 * show. The fixture owns that home, so a test starts with a fresh one. Replies are queued before
 * the press that leads to the request, and waits after the presses let the window catch up before
 * it is checked. The item lists live in shared managers, which the tests fill directly before the
 * panel opens.
 */
#include "game/hud/UIWindowOverview.h"

#include "engine/draw/Graphics.h"
#include "engine/files/Settings.h"
#include "engine/platform/SignIn.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/hud/UIBaseConsumables.h"
#include "game/hud/UIBaseOverview.h"
#include "game/hud/UIInventoryDecorations.h"
#include "game/hud/UIProfileOverview.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/LandPlotManager.h"
#include "game/market/MarketConsumables.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/market/ViewAll_ColorSchemeWindow.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/TestHome.h"

namespace {
class Overview : public ::testing::Test {
protected:
    // Waits after the press so that the next line meets its outcome; a wait of 0 looks at it at
    // once.
    void Tap(const std::string& button, float wait = 0.6f) {
        home.Tap(home.Find<UIGameButton>(button));
        home.Wait(wait);
        // VELMO_PICTURES=1 takes one of each step.
        if (pictures) engine::Graphics::SavePicture(Format("out/overview-{0}-{1}.png", ++steps, button));
    }
    // Null while the window has no view, which the tests use to tell whether it stands open.
    Ptr<UIViewOverview> View() { return home.Window<UIWindowOverview>()->ViewInstance<UIViewOverview>(); }

    // Declared before home because members are built in that order: drawing has to be started
    // before the home exists. Without the variable, && stops early and Graphics::Start isn't
    // called.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    int steps = 0;
    TestHome home{1600, 900};
};
}  // namespace

TEST_F(Overview, ShowsTheBasePanelByPanel) {
    home.Wait(0.5f);
    Tap("player", 1);
    ASSERT_TRUE(View());
    Tap("base", 1);
    auto base = View()->baseOverview;
    EXPECT_EQ(base->hqLevelAlt->Text(), "Level 1");
    EXPECT_EQ(base->availableEngineers->Text(), "2/2");
    Tap("buildersTab", 1);
    Tap("buildingsTab", 1);
    EXPECT_EQ(base->tabs->CurrTabIndex(), 1);
    EXPECT_EQ(base->buildingBase->title->Text(), "Headquarters");

    auto skin = New<MarketPlaceItemData>();
    skin->id = "candy";
    skin->category = MarketItemCategory::SKIN;
    skin->rarity = MarketItemRarity::COMMON;
    skin->color = MarketItemColor::CANDY;
    skin->type = HeadquartersId;
    skin->availableQuantity = 1;
    // Replaces the whole list of owned items, so the candy skin is the only one the chooser can
    // offer.
    GameLogic::Instance()->UserMarketPlaceManager->myItems->results = {skin};
    home.Tap(base->buildingBase->Object()->FindBelow("colors")->Get<UIGameButton>());
    home.Wait(1);
    auto chooser = home.root->GetBelow<ColorSchemeUI>();
    // Two entries for one owned skin: 0 is the look without a skin, 1 is candy.
    ASSERT_EQ(chooser->listCacheUnit.Count(), 2);
    auto wears = [&](int look) { return chooser->listCacheUnit[look]->equippedObj->IsSelfActive(); };
    EXPECT_TRUE(wears(0));
    home.Tap(chooser->listCacheUnit[1]->button);
    home.Answers("UpdateCostume",
                 Json::Parse(R"({"data": {"equip": true, "item": {"itemId": "candy", "type": 5000}}})"));
    Tap("btnApply");
    Tap("btnYes");
    EXPECT_TRUE(wears(1));
    home.Tap(chooser->listCacheUnit[0]->button);
    // Going back to the plain look is answered as candy being taken off, hence the same item with
    // equip false.
    home.Answers("UpdateCostume",
                 Json::Parse(R"({"data": {"equip": false, "item": {"itemId": "candy", "type": 5000}}})"));
    Tap("btnApply");
    Tap("btnYes");
    EXPECT_TRUE(wears(0));
    Tap("btnReturn");
    Tap("unitsTab", 1);
    Tap("heroesTab", 1);
    EXPECT_EQ(base->heroesBase->title->Text(), "Mira");

    Tap("profile");
    LocalizationManager::instance->LoadLocalizedDictionary("AR");
    Tap("base", 1);
    // base was fetched before the language changed, so this checks that the same panel writes its
    // title anew.
    EXPECT_EQ(base->buildingBase->title->Text(), Words("building_5000name")) << "in the new language";
    // Still 0 after the other tabs were visited; only opening the updates marks the news as read.
    EXPECT_EQ(engine::Settings::Int("news_read_v01"), 0);
    Tap("updates", 1);
    EXPECT_EQ(engine::Settings::Int("news_read_v01"), 1);
}

TEST_F(Overview, ForgetsAFamilyThatSendsThePlayerAway) {
    // The player is a member of his own family here, and the same record is sent again below as
    // the one who is kicked.
    Json me = Json::Object("id", home.PlayerId(), "status", 3), members = Json::List();
    members.Add(me);
    Player::SetFamily(Json::Object("id", "f", "name", "Foxes", "flag", "1#1#1#1", "members", members));
    Tap("player", 1);
    EXPECT_TRUE(View()->profileOverview->allianceActive->IsActive());
    home.Push("SquadUpdated", Json::Object("type", "kick-member", "data", me));
    home.Wait();
    EXPECT_FALSE(View()->profileOverview->allianceActive->IsActive());
}

TEST_F(Overview, AsksGuestsToLinkBeforeTheyLookForAFamily) {
    engine::SignIn::testUser = true;
    Tap("player", 1);
    Tap("join", 1);
    // The flag is static and outlives this test, so it is put back before the check; otherwise
    // later tests would run as a guest.
    engine::SignIn::testUser = false;
    EXPECT_TRUE(home.Window<UIWindowLinkToSocial>()->isOpen());
}

TEST_F(Overview, PlacesADecorationAndComesBackWithoutAskingAgain) {
    home.Answers("GetDecorationList",
                 Json::Parse(R"({"decorationItems": [{"id": "a", "decorationType": 20001, "level": 1, "rarity": "rare"},
                                                     {"id": "b", "decorationType": 20002, "level": 2, "rarity": "epic"}]})"));
    LandPlotManager::Instance->LoadLandPlotsData({{0, "", 0, 0, "common"}});
    // Tab 2 is the base; its second number picks the panel, 1 for decorations and 0 for
    // consumables as in the tests below.
    home.Window<UIWindowOverview>()->OpenTabAtStart(2, 1);
    home.Wait(1);
    // Looked up anew on each call, because the window closes and returns during the test and an
    // old pointer would belong to the earlier view.
    auto list = [&] { return home.root->GetBelow<UIInventoryDecorations>(); };
    ASSERT_EQ(list()->slots.Count(), 2);
    // The second slot is picked on purpose: a selection that merely fell back to the first one
    // would fail the check for 20002 after the return.
    home.Tap(list()->slots[1]->button);
    EXPECT_EQ(list()->selectedItem->decorationType, 20002);
    Tap("placeButton");
    Tap("buttonBlue");
    EXPECT_FALSE(View());
    // From here on a request for the list is refused, so the return can only succeed with the
    // decorations and the selection that were kept.
    home.Refuses("GetDecorationList", "NOT_ALLOWED");
    LandPlotManager::Instance->EndLandPlotSelection(false);
    home.Wait(1);
    ASSERT_TRUE(View());
    EXPECT_EQ(list()->selectedItem->decorationType, 20002);

    GameUI::CloseAllWindows();
    home.Window<UIWindowOverview>()->OpenTabAtStart(2, 1);  // asks again, and is refused
    home.Wait(1);
    // A refusal has to end the loading state as well, or the panel would wait for good.
    EXPECT_FALSE(list()->loadingContentGroup->IsSelfActive());
    EXPECT_TRUE(list()->contentGroup->IsSelfActive()) << "what was known before";
}

// The id is made of type and level, so 7000 and 2 give "7000-2", which the checks below look for.
static Shared<MarketPlaceItemData> Consumable(int type, int level, int held) {
    auto made = New<MarketPlaceItemData>();
    made->id = Format("{0}-{1}", type, level);
    made->category = MarketItemCategory::CONSUMABLE;
    made->rarity = MarketItemRarity::EPIC;
    made->type = type;
    made->level = level;
    made->name = "Shield";
    made->availableQuantity = held;
    return made;
}
TEST_F(Overview, UsesUpAConsumable) {
    // Given out of order, so the check below proves the sorting: type 7000 comes before 3000, and
    // within 7000 level 1 before level 2.
    GameLogic::Instance()->UserMarketPlaceManager->myItems->results = {Consumable(7000, 2, 1), Consumable(3000, 1, 1),
                                                                       Consumable(7000, 1, 2)};
    home.Window<UIWindowOverview>()->OpenTabAtStart(2, 0);
    home.Wait(1);
    auto panel = home.root->GetBelow<UIBaseConsumables>();
    auto shown = [&] {
        std::string all;
        for (auto& each : panel->listMyConsumable) all += Format("{0} x{1}, ", each->id, each->availableQuantity);
        return all;
    };
    EXPECT_EQ(shown(), "7000-1 x2, 7000-2 x1, 3000-1 x1, ");
    // Presses the cell with this id, then uses the item and confirms. The fields in running are
    // merged into the reply, which is how a cooldown reaches the panel.
    auto use = [&](const std::string& id, const Json& running) {
        home.Tap(panel->listCacheUnit.Find([&](auto& cell) { return cell->Data->id == id; })->Get()->button);
        Json data = Json::Object("itemId", id);
        data.Merge(running);
        home.Answers("UsingConsumable", Json::Object("data", data));
        Tap("btnUse");
        Tap("buttonYellow");
    };
    // One was held, so the item leaves the list; of 7000-1 two are held, so the next use leaves it
    // there with x1.
    use("3000-1", Json::Object());
    EXPECT_EQ(shown(), "7000-1 x2, 7000-2 x1, ");
    // 7'260'000 ms are 2 hours and 1 minute, so the text still begins with "2h" after the waits.
    use("7000-1", Json::Object("configId", 7001, "cooldownEndAt", TimeHelper::GameTimestamp() + 7'260'000));
    EXPECT_EQ(shown(), "7000-1 x1, 7000-2 x1, ");
    EXPECT_TRUE(panel->txtCooldown->txtCountdown->Text().starts_with("2h"));
    // Moves the end while the panel is open. 60'900 ms leave 900 ms to spare before the message
    // would drop below one minute, and the press below adds no wait.
    Managers::Consumables()->UserConsumableDatas[0]->cooldownEndAt = TimeHelper::GameTimestamp() + 60'900;
    Tap("btnUse", 0);
    EXPECT_EQ(GameUI::rewardNotificationManager()->lastMessage, "You can use another one in 1m.")
        << "and not what was left when the panel opened";
}

TEST_F(Overview, LeadsFromATrainingCapsuleToTheTraining) {
    GameLogic::Instance()->UserMarketPlaceManager->myItems->results = {Consumable(8000, 1, 1)};
    home.Answers("UsingConsumable", Json::Object("data", Json::Object("itemId", "8000-1")));
    home.Window<UIWindowOverview>()->OpenTabAtStart(2, 0);
    home.Wait(1);
    // No cell is pressed first, so the panel has to have its single item selected already.
    Tap("btnUse");
    Tap("useCapsule");
    EXPECT_TRUE(home.root->GetBelow<UIBaseConsumables>()->listMyConsumable.Empty());
    Tap("btnGoToArmy");
    EXPECT_TRUE(home.Window<UIWindowTrainUnits>()->isOpen());
}
