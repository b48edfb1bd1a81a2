/*
 * Runs popups in whole scenes, with real waits and taps, and reads back what they show. The first
 * test checks the geometry on several screens; the next ones check the texts that popups take from
 * the player's VIP level, family and laboratory. The last is about the order in which pending
 * popups appear and what holds them back. Waits are needed after opening, since places and fades
 * are settled only from the end of the frame on.
 */
#include "game/alliance/FamilyBenefits.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/hud/HoveringHeroAbility.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringVip.h"
#include "game/hud/PendingPopups.h"
#include "game/rules/Perks.h"
#include "game/social/BattleReportRecords.h"
#include "game/social/ChatManager.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"

// Everything that is seen of a popup lies on the screen, and the target is still seen beside it.
TEST(HoveringPopups, FitEveryScreenBesideTheirTarget) {
    // A wide, a tall and a nearly square screen, so that room runs out in different directions.
    for (Vector2 screen : {Vector2{854, 480}, {1080, 2340}, {1024, 768}}) {
        InterfaceScene scene(int(screen.x), int(screen.y));
        scene.Wait();
        auto popup = HoveringPopups::BasicInfo();
        popup->Init("Gold", "Pays for buildings and research. Collectors find it, enemies want it.");
        // Each side is also asked for where it cannot fit. `left` at 97% of the width would
        // stretch past the right edge and has to change to another side.
        for (auto side : {PivotPosition::left, PivotPosition::right, PivotPosition::top, PivotPosition::bottom})
            for (Vector2 part : {Vector2{0.03f, 0.04f}, {0.97f, 0.04f}, {0.5f, 0.5f}, {0.03f, 0.96f}, {0.97f, 0.96f}}) {
                Vector2 target = part * screen;
                popup->Open({target.x, target.y}, side);
                // Longer than the end of the frame and the fade of 0.125 seconds, so the popup is
                // measured at its full scale.
                scene.Wait(0.4f);
                auto area = popup->_rectTransform->Area();
                Vector2 low = popup->_rectTransform->LocalToScreen(area.Min()),
                        high = popup->_rectTransform->LocalToScreen(area.Max());
                std::string where = Format("{0} at {1}, {2} of {3}", ToText(side), part.x, part.y, screen.x);
                // One pixel of tolerance for rounding between canvas units and pixels.
                EXPECT_GE(std::min(low.x, low.y), -1) << where;
                EXPECT_LE(high.x, screen.x + 1) << where;
                EXPECT_LE(high.y, screen.y + 1) << where;
                // Pushing the popup back onto the screen must not have put it over its target.
                EXPECT_FALSE(popup->_rectTransform->ContainsScreenPoint(target)) << where;
                popup->Close();
                // Lets the fade out finish, so that the next round starts from a closed popup.
                scene.Wait(0.2f);
            }
    }
}

TEST(HoveringPopups, TellWhatABonusNeeds) {
    InterfaceScene scene;
    auto object = SceneObject::Make("Badge");
    SceneObject::Make("Shown")->SetParent(object);
    auto badge = object->Add<UIBonus>();
    badge->vipBonus = VipPerkEnum::SoldierTraining;
    auto popup = HoveringPopups::BonusInfo();
    // Only for the message of a failure, to tell which rows were there.
    auto rows = [&] {
        std::string all;
        for (auto& row : popup->bonuses) {
            auto shown = row->Get<BonusInfoListElement>();
            all += shown->title->Text() + " " + shown->descr->Text() + ", ";
        }
        return all;
    };
    popup->Init(badge);
    // Asked from the game's data, so the test still holds if the first level with this bonus
    // changes.
    int first = BonusInfo::GetFirstLevelWithValue(VipPerkEnum::SoldierTraining);
    EXPECT_EQ(popup->requirement->Text(), Format("Starts at VIP level {0}", first));
    EXPECT_EQ(popup->bonuses.Count(), 1);

    // Machines are trained by a perk of their own, which is shown with it.
    Player::Vip()->vipLevel = 10;
    Player::Vip()->hasPremium = true;
    popup->Init(badge);
    // Two rows, not three: filling the popup again must replace the row of the first time.
    EXPECT_EQ(popup->bonuses.Count(), 2) << rows();
    EXPECT_FALSE(popup->requirement->IsActive());
    EXPECT_FALSE(popup->GetButton->IsActive());
}

TEST(HoveringPopups, ExplainAMembersBonusWhereItActs) {
    TestHome home;
    Player::SetFamily(Json::Object("id", "f", "name", "Foxes", "flag", "1#1#1#1"));
    Managers::Benefits()->AddBenefitNew(New<BenefitUserItemDataNew>("BTA1"));
    // The level decides the value shown, so it is set before the window with the badge opens.
    Managers::Benefits()->benefits["BTA1"]->level = 2;
    auto headquarters = home.Find(5000);
    home.Window<UIWindowBuilding>()->Open(headquarters->buildingData, 1, headquarters, false);
    home.Wait(0.5f);
    // Goes through the badge instead of calling Init, so the way from the button to the popup is
    // tested too.
    home.Tap(home.Find<UIGameButton>("badge"));
    home.Wait(0.3f);
    auto popup = HoveringPopups::BonusInfo();
    // Stops here on failure, because the next lines read the first row, which might not exist.
    ASSERT_TRUE(popup->IsOpen);
    EXPECT_EQ(popup->bonuses[0]->Get<BonusInfoListElement>()->descr->Text(), "+6%");
    EXPECT_EQ(popup->descr->Text(), "You have this bonus.");
}

TEST(HoveringPopups, ListAnAbilityAsFarAsTheLaboratoryTeaches) {
    TestHome home;
    home.Window<UIWindowCombatUpgrade>()->OpenCapo(8000);
    home.Wait(1);
    home.Tap(home.Find<UIGameButton>("showAbility"));
    home.Wait(1);
    auto popup = HoveringPopups::HeroAbilityInfo();
    EXPECT_TRUE(popup->IsOpen);
    std::string levels;
    // All rows go into one text, so a single comparison covers their number, order and values.
    for (auto* row : popup->parentForData->GetAllBelow<HoverHintAbilityData>(true))
        levels +=
            row->text_Level->Text() + ": " + row->text_Ability_1->Text() + " " + row->text_Ability_2->Text() + "\n";
    EXPECT_EQ(levels, "Level 1: 50% 4\nLevel 2: 50% 4\nLevel 3: 50% 4\n");
}

TEST(PendingPopups, ShowAttackersFirstAndAskTheServerOtherwise) {
    InterfaceScene scene;
    scene.Wait();
    auto& attacks = Player::Current()->attacksSinceLastLogin;
    attacks.Add(New<DefenseLogData>());
    // The flag is static and may still be set from an earlier test.
    PendingPopups::InitialPopupsClosed = false;  // nobody was asked yet
    PendingPopups::CheckForPendingPopups();
    EXPECT_TRUE(GameUI::GetWindow<UIWindowBattleLog>()->isOpen());
    // The window of the attacks comes first and the flag stays unset, so the rest is still to
    // come.
    EXPECT_FALSE(PendingPopups::InitialPopupsClosed);
    GameUI::CloseAllWindows();
    scene.Wait();
    attacks.Clear();
    // The same call with no attacks left now goes on to the server.
    PendingPopups::CheckForPendingPopups();
    scene.Wait();
    EXPECT_FALSE(scene.Asked("GetBattleRubyMeta").IsNone());
    EXPECT_FALSE(scene.Asked("GetSquadInvites").IsNone());

    bool isShown = false;
    ChatManager::Instance->ShowChat();  // what is being written would be gone
    PendingPopups::ShowOnceFree([&] { isShown = true; });
    scene.Wait(1);
    engine::Finger finger;
    // Pressed before the chat is hidden, so there is no moment in which nothing holds the popup
    // back.
    finger.Press({5, 5});  // drags something
    ChatManager::Instance->HideChat();
    scene.Wait(1);
    // The chat is gone, but the finger alone must be enough to keep the callback waiting.
    EXPECT_FALSE(isShown);
    finger.Lift();
    // With the last obstacle gone, one short wait has to be enough.
    scene.Wait();
    EXPECT_TRUE(isShown);
}
