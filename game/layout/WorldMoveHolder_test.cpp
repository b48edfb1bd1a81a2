/*
 * Plays through moving, buying and placing buildings with simulated fingers and button presses, on
 * a base that each test sets up for itself. The usual path is to select or order a building, wait
 * until the holder has it as moveTarget, drag it by an offset in cells, and compare its chunk id
 * with the request that went out. A building already owned sends its move when it is dropped,
 * while a new one is first offered and sends its purchase on ButtonAccept. The waits matter,
 * because later steps use what earlier ones bring up.
 */
#include "game/layout/WorldMoveHolder.h"

#include "game/basescreens/buildings/UIWindowBuild.h"
#include "game/boot/GameLogic.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPopup.h"
#include "game/layout/TestMoving.h"
#include "game/market/SkinLogic.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/FlagRender.h"
#include "game/shop/ShopSections.h"
#include "game/social/UIWindowFlag.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/Chunk.h"
#include "game/world/objects/ConstructionProcess.h"

TEST(MoveHolder, CarriesABuildingToFreeCellsOnly) {
    Moving base;
    auto laboratory = base.Find(5500);
    int start = laboratory->rootChunk()->id();
    Finger().Tap(base.Above(laboratory));
    base.Wait(0.5f);
    // Stops here if the tap did not select the laboratory, since the drags below would then prove
    // nothing.
    ASSERT_EQ(base.holder->moveTarget, laboratory);

    base.Drag(laboratory, {0, 0, 4});
    int moved = laboratory->rootChunk()->id();
    // Ids grow by 46 per row and the rows run towards negative z, so four cells along +z take off
    // 4 * 46 = 184.
    EXPECT_EQ(moved, start - 4 * 46);
    EXPECT_EQ(base.Asked("MoveBuilding")["position"].Int(), moved);
    // A drag shifts the renderer against its building. Zero means the picture is back on the cell
    // the building belongs to.
    EXPECT_EQ(laboratory->renderer()->Object()->LocalPosition(), Vector3());

    Vector3 toHeadquarters = base.Find(5000)->Object()->Position() - laboratory->Object()->Position();
    base.Drag(laboratory, toHeadquarters);
    // The cells of the headquarters are taken, so the drop is refused and everything falls back to
    // the last good drop, not to the first place.
    EXPECT_EQ(laboratory->rootChunk()->id(), moved) << "somebody stands there";
    EXPECT_EQ(laboratory->renderer()->Object()->LocalPosition(), Vector3());
    EXPECT_EQ(base.holder->GetLastChunkID(), moved);
}

TEST(MoveHolder, HoldsABuildingThatGrowsMeanwhile) {
    Moving base;
    auto laboratory = base.Find(5500);
    // Asks for the renderer anew on each call, so the check after SetLevel does not depend on a
    // renderer fetched before it.
    auto offset = [&] { return laboratory->renderer()->Object()->LocalPosition(); };
    Finger finger;
    finger.Tap(base.Above(laboratory));
    base.Wait(0.5f);
    finger.Press(base.Above(laboratory));
    finger.MoveTo(base.Above(laboratory) + Vector2(200, 0));
    Vector3 held = offset();
    EXPECT_NE(held, Vector3());
    // The finger is still down, so the level changes in the middle of the drag. The shift has to
    // survive, or the building would jump away from under the finger.
    laboratory->SetLevel(2, true);
    EXPECT_EQ(offset(), held);
    finger.Lift();
}

TEST(MoveHolder, LeavesABuildingWhereItStandsWhenTwoFingersZoom) {
    Moving base;
    auto laboratory = base.Find(5500);
    Finger first, second(1);
    first.Tap(base.Above(laboratory));
    base.Wait(0.5f);
    int start = laboratory->rootChunk()->id();
    Vector2 middle = base.Above(laboratory);
    first.Press(middle);
    first.MoveTo(middle + Vector2(120, 0));
    // The first finger is already dragging when the second lands. From then on the gesture is a
    // zoom, and lifting either finger must not drop the building at a new place.
    second.Press(middle + Vector2(400, 0));
    second.MoveTo(middle + Vector2(600, 0));
    first.Lift();
    second.Lift();
    base.Wait(1);
    EXPECT_EQ(laboratory->rootChunk()->id(), start);
    EXPECT_EQ(laboratory->renderer()->Object()->LocalPosition(), Vector3());
    EXPECT_TRUE(base.Asked("MoveBuilding").IsNone());
    EXPECT_TRUE(base.Find<UIGameButton>("info")) << "what can be done with it is offered again";
}

TEST(MoveHolder, BuysABuildingWhereThePlayerWantsIt) {
    Moving base;
    // Orders a building and returns what the holder then offers. The Ref turns false once that
    // building is destroyed, which the checks below rely on.
    auto buy = [&](int id) {
        EXPECT_TRUE(Database::Buildings()->GetBuildingDataById(id)->Build(false, -1, "", "", 1, false));
        base.Wait(1);
        return Ref<Velmo::Building>(As<Velmo::Building>(base.holder->moveTarget));
    };
    // The second order comes while the first is still undecided, so the first building is taken
    // away and only the cottage is left in the holder.
    auto changedMind = buy(5310), cottage = buy(6001);
    EXPECT_FALSE(changedMind);
    int offered = cottage->rootChunk()->id();
    base.Drag(cottage, {2, 0, 0});
    EXPECT_TRUE(base.Asked("MoveBuilding").IsNone()) << "nobody owns it yet";
    base.Press(base.holder->ButtonAccept);
    // Two cells along +x add 2 to the id. The order names the place after the drag, not the one
    // first offered.
    EXPECT_EQ(base.Asked("EnvironmentPurchase")["position"].Int(), offered + 2);
    EXPECT_TRUE(cottage->isSynchronized());
    EXPECT_FALSE(base.holder->HasMoveTarget() || Velmo::Environment::IsSelected());

    auto wall = buy(5310);
    // A refused purchase leaves the building visible and in the holder; it goes away when the
    // player declines.
    base.Refuses("EnvironmentPurchase", "PLACE_TAKEN");
    base.Press(base.holder->ButtonAccept);
    ASSERT_EQ(base.holder->moveTarget, wall) << "the player may choose again";
    EXPECT_TRUE(wall->renderer()->content()->IsActive());
    base.Press(base.holder->ButtonDecline);
    EXPECT_FALSE(wall);
    EXPECT_FALSE(base.holder->HasMoveTarget() || WorldMoveHolder::IsBuilding());
}

TEST(MoveHolder, ABoughtFlagCanBeChangedAndTakenAway) {
    Moving home;
    Player::Inventory()->OnSetActiveFlag("70077");
    EXPECT_TRUE(Database::Buildings()->GetBuildingDataById(7014)->Build(false, -1, "", "", 1, false));
    home.Wait(1);
    home.Press(home.holder->ButtonAccept);
    home.Wait(3);
    EXPECT_EQ(As<FlagRender>(home.Find(7014)->renderer())->chosen, "70077");
    home.Find(7014)->Select(false);
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("flag"));
    EXPECT_TRUE(home.Window<UIWindowFlag>()->isOpen());
    home.Window<UIWindowFlag>()->Close();
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("remove"));
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("buttonBlue"));
    home.Wait(1);
    EXPECT_FALSE(home.Find(7014));
}

TEST(MoveHolder, WhatWasBoughtStandsThoughThePlayerGaveUpWaiting) {
    Moving home;
    std::function<void()> arrive;
    int orders = 0;
    auto& line = Network::Connector()->outlet;
    // Puts itself in front of the real outlet, which it keeps as a copy in open. Purchases are
    // counted and held back in arrive, and other requests pass straight through.
    line = [&, open = line](auto& name, auto& json) {
        if (name != "EnvironmentPurchase") return open(name, json);
        orders++;
        // Name and json are only references here, so they are copied to last until arrive is
        // called much later.
        arrive = [open, name = std::string(name), json = std::string(json)] { open(name, json); };
    };
    Database::Buildings()->GetBuildingDataById(6001)->Build(false, -1, "", "", 1, false);
    home.Wait(1);
    home.Press(home.holder->ButtonAccept);
    home.Wait(11);
    home.Drag(home.world->GetBuildingsById(6001)[0], {2, 0, 0});
    // The first order is still unanswered, so accepting again after the drag must not send
    // another.
    home.Press(home.holder->ButtonAccept);
    home.Wait(11);
    EXPECT_EQ(orders, 1) << "nobody pays twice";
    home.Press(home.holder->ButtonDecline);
    EXPECT_EQ(home.world->GetBuildingsById(6001).Count(), 0);
    auto& worn = GameLogic::Instance()->SkinLogic->_equippedItems;
    worn.Set("blue", New<EquippedItemData>("blue", 6001, 2));
    // The held order gets through after the player has declined, so the cottage has to appear
    // although nothing is offered any more.
    arrive();
    home.Wait(0.2f);
    // Cleared before the ASSERT below, which would leave the test at once and keep the skin
    // equipped in the shared GameLogic.
    worn.Clear();
    ASSERT_EQ(home.world->GetBuildingsById(6001).Count(), 1);
    auto cottage = home.world->GetBuildingsById(6001)[0];
    // The order was written before the drag, so the cottage stands at its first place, two cells
    // from where it was last seen.
    EXPECT_EQ(cottage->rootChunk()->id(), home.Asked("EnvironmentPurchase")["position"].Int());
    EXPECT_TRUE(cottage->builderProcessActive()) << "it isn't finished yet";
    EXPECT_EQ(cottage->currentColorSchemeId(), 2);
}

TEST(BuildMenu, LeadsToTheNewBuilding) {
    Moving home;
    home.Window<UIWindowBuild>()->Open();
    home.Wait(1);
    home.Tap(home.Window<UIWindowBuild>()->ShopSections()[0]->SectionItems()[0]);
    home.Wait(1);
    EXPECT_TRUE(home.Window<UIWindowBuild>()->isOpen() && !home.holder->HasMoveTarget()) << "it stands already";
    home.Tap(home.Window<UIWindowBuild>()
                 ->ShopSections()[0]
                 ->SectionItems()[0]
                 ->Object()
                 ->FindBelow("about")
                 ->Get<UIGameButton>());
    EXPECT_TRUE(HoveringPopups::BasicInfo()->IsOpen) << "it tells about itself";
    HoveringPopups::BasicInfo()->Close();
    home.Window<UIWindowBuild>()->Open(ShopSectionType::Defenses, false);
    home.Wait(1);
    Ref<ShopMainSectionItem> first;
    // The loops run to the end, but the test for an empty first keeps the earliest item that can
    // still be bought.
    for (auto& section : home.Window<UIWindowBuild>()->ShopSections())
        for (auto& item : section->SectionItems())
            if (!first && As<ShopBuildingItem>(item)->MoreLevelBuildingsCanBeBought()) first = item;
    // Counted before the tap, because a building that is merely offered is already among those the
    // world returns.
    int id = As<ShopBuildingItem>(first)->GetBuildingID(), before = home.world->GetBuildingsById(id).Count();
    home.Tap(first);
    home.Wait(1);
    EXPECT_FALSE(home.Window<UIWindowBuild>()->isOpen());
    ASSERT_TRUE(home.holder->HasMoveTarget());
    home.Press(home.holder->ButtonAccept);
    home.Wait(1);
    EXPECT_EQ(home.Asked("EnvironmentPurchase")["building_id"].Int(), id);
    EXPECT_EQ(home.world->GetBuildingsById(id).Count(), before + 2) << "a wall, and its next piece is offered";
}
