/*
 * Checks that donated troops are grouped by kind and level, that filling the list twice doesn't
 * double it, that a late arrival shows up, and that hiding empties it.
 */
#include "game/basescreens/buildings/ReinforcementList.h"

#include "game/army/UIUnit.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/FamilyHideout.h"

TEST(ReinforcementList, ShowsEachKindAndLevelOnce) {
    TestHome home;
    FamilyHideout* hideout = nullptr;
    for (auto& environment : home.world->environments())
        if (auto found = As<FamilyHideout>(environment)) hideout = found;
    ASSERT_TRUE(hideout);
    auto troops = [](int id, int level, int amount) {
        CharacterInfo info;
        info.id = id;
        info.level = level;
        info.amount = amount;
        return info;
    };
    // The first and last entry share kind and level and make 3 + 2 = 5; the middle one differs in
    // level and gets its own card.
    hideout->troops = {troops(9002, 2, 3), troops(9002, 3, 1), troops(9002, 2, 2)};
    auto list = Templates::Make<ReinforcementList>("ui/basescreens/Reinforcements", home.root);
    // The second round finds a filled list and must replace it, not add to it.
    for (int i = 0; i < 2; i++) {
        list->Toggle(true)->Initialize(hideout);
        home.Wait();
        ASSERT_EQ(list->listOfUnits.Count(), 2);
        EXPECT_EQ(list->listOfUnits[0]->_amount->Text(), "x5");
        EXPECT_EQ(list->listOfUnits[1]->_unitIcon->_level->Text(), "3");
        EXPECT_EQ(list->itemParent->ChildCount(), 2 + 5);
    }
    // The total goes from 6 to 7, which OnFrame notices without another call.
    hideout->troops[1].amount++;
    home.Wait();
    EXPECT_EQ(list->listOfUnits[1]->_amount->Text(), "x2") << "it came while the list was open";
    list->Toggle(false);
    EXPECT_TRUE(list->listOfUnits.Empty());
}
