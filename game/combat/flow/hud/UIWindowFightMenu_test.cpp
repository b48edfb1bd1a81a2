/*
 * Tests the battle choice window inside a TestHome, acting through taps, direct calls and waiting.
 * The cases cover the army panel and its live updates, a card that unlocks when an upgrade ends,
 * and the popup that comes up when an attack starts under a shield. Waits matter throughout, since
 * slides and upgrades need time to finish before a check.
 */
#include "game/combat/flow/hud/UIWindowFightMenu.h"

#include <gtest/gtest.h>

#include "game/army/RecruitmentManager.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIShield.h"
#include "game/hud/UIWindowConfirmPopup.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/rules/Start.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/worldentry/selection/UIFightCard.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"

TEST(FightMenu, ShowsTheArmyBesideTheBattles) {
    TestHome home;
    home.Window<UIWindowFightMenu>()->Open();
    auto view = home.Window<UIWindowFightMenu>()->ViewInstance<UIFightMenuView>();
    view->ToggleInfoPanel();  // at once, as the way from the other battles does
    home.Wait(0.5f);
    auto size = [] {
        return Format("{0}/{1}", Managers::Recruitment()->CurrentArmySize(), Managers::Recruitment()->TotalHousing());
    };
    std::string before = size();
    EXPECT_EQ(view->armySizeText->Text(), before);
    // The view gets no call here, so the new text can only come through its listener for unit
    // changes.
    Managers::Recruitment()->OnRemoveReadyUnit(Rules::StartUnit, 1);  // while it is open
    EXPECT_NE(size(), before);
    EXPECT_EQ(view->armySizeText->Text(), size());
    // The starting army has fewer than six kinds, which gives the smaller set of places.
    EXPECT_EQ(view->_unitSlots.Count(), 6);
    EXPECT_EQ(view->heroCards.Count(), Database::Characters()->GetHeroList().Count()) << "all may come along";
    // Each pass checks the present state and then taps to flip it. Half a second outlasts the
    // slide of 0.25, so the position is final when it is compared.
    for (bool isOpen : {true, false, true, false}) {
        EXPECT_EQ(view->infoPanel->Object()->IsActive(), isOpen);
        EXPECT_EQ(view->slidingPanel->AnchoredPosition().x, isOpen ? view->infoPanel->Width() : 0);
        home.Tap(home.Find<UIGameButton>("information"));
        home.Wait(0.5f);
    }
    view->ShowRecruitInfo();
    home.Wait(0.5f);
    home.Tap(HoveringPopups::BasicInfo()->_actionButton);
    home.Wait(0.5f);
    EXPECT_TRUE(home.Window<UIWindowTrainUnits>()->isOpen());
}

TEST(FightMenu, OpensTheEventsWhenTheHeadquartersIsReady) {
    // Each pass starts a fresh home, so the upgrade runs anew for either window.
    for (bool isMenu : {true, false}) {
        TestHome home;
        auto headquarters = home.Find(HeadquartersId);
        headquarters->Upgrade(false);
        home.Wait(1);
        // Both arms are cast to void so that the conditional has one type, whatever each Open
        // returns.
        isMenu ? (void)home.Window<UIWindowFightMenu>()->Open() : (void)home.Window<UIWindowBattleSelection>()->Open();
        home.Wait(1);
        auto lock = home.root->GetBelow<UIEventCenterCard>(true)->_locked;
        EXPECT_TRUE(lock->IsSelfActive());
        if (isMenu) home.Window<Velmo::UIWindowConfirmPopup>()->Open();  // it lies behind another window
        // Waits two seconds beyond what the upgrade still needs, so that it has ended when the
        // lock is checked.
        home.Wait(float(headquarters->upgradeProcess->secondsLeft()) + 2);
        EXPECT_FALSE(lock->IsSelfActive());
    }
}

TEST(FightMenu, TellsThatAnAttackBreaksTheShield) {
    TestHome home;
    home.Window<UIWindowFightMenu>()->Open();
    // Sets the shield before the attack starts, as the popup is expected in answer to it.
    UIShield::Instance->OnSetShieldData(100);
    home.root->GetBelow<UIMultiplayerCard>(true)->StartMultiplayer();
    home.Wait(0.5f);
    EXPECT_TRUE(home.Window<UIWindowInfoPopup>()->isOpen());
}
