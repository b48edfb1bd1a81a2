/*
 * Plays the game at random, from a seed, and checks after each round that the game and the server
 * hold the same. The constructor gives the player a grown base and starts the game; BeginAnew also
 * puts a wrapper around the outgoing line, which delays requests and refuses some. PlayARound
 * mixes presses, errands, pauses, restarts and lost lines, and ends with AgreesWithTheServer,
 * which waits for late answers before it compares. Differences gather as text in trouble and the
 * steps taken in story, so a failure tells what was done before it. Game time and the server's
 * clock have to advance together throughout, or timers would end on one side only.
 */
#include <gtest/gtest.h>

#include <future>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/platform/Store.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextInput.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/GameLogic.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Start.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/core/Subjects.h"
#include "server/subjects/Army.h"
#include "server/subjects/Campaign.h"
#include "server/subjects/Families.h"
#include "server/subjects/Gear.h"
#include "server/subjects/Heroes.h"
#include "server/subjects/Neighbours.h"

namespace {
// Somebody who tries whatever is seen, best what is new to him: he builds, trains, buys, fights, joins families and
// leaves them, goes back in the middle of things and begins anew now and then, on a line that is sometimes slow and a
// server that sometimes refuses. Whatever he does, the game shows what the server holds.
//
// VELMO_FINGER=500 lets each of them play that many rounds, some hours of the game's time; VELMO_FINGERS=20 lets so
// many play.
class RandomFinger : public testing::TestWithParam<int> {
protected:
    RandomFinger() {
        // Multiplies first, then takes the remainder, so the level lies between 1 and 9: seeds 1,
        // 2 and 3 give 3, 5 and 7, seed 4 gives 9, and seed 5 gives 1 + 10 % 9 = 2.
        int headquarters = 1 + GetParam() * 2 % 9;
        OnServer([&](ServerPlayer& player) {
            // Grown up as fast as a neighbour.
            std::string grown = Neighbours::Near(scene.Server(), 1, headquarters, {})[0];
            player.Edit<HomeState>().buildings = scene.Server().FindPlayer(grown).Get<HomeState>().buildings;
            player.Edit<HomeState>().obstacles.Clear();
            player.EditFace().hqLevel = headquarters;
            // Altars are known by uniqueId, and those ids have just come in with the copied
            // buildings. The first hero is therefore bound to an altar that now stands here.
            for (auto& building : player.Get<HomeState>().buildings)
                if (building.id == Rules::HeroAltar) player.Edit<HeroState>().list[0].assignedAltar = building.uniqueId;
            Purse::Grant(player, ResourceType::Gold, 5000);
        });
        // Comes last: the game has to load the base that was just changed, and the line gets its
        // wrapper here.
        BeginAnew();
    }
    // Looks the player up anew within each Run, so no reference to the server's state outlives the
    // call.
    void OnServer(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.PlayerId())); });
    }

    // ---- The line

    void BeginAnew(float minutesLater = 1) {
        story.Add("(start)");
        scene.Restart(minutesLater);
        // The new game has no requests waiting, so its first one need not queue behind those of
        // the old one.
        sentAt = 0;
        GameLogic::Instance()->AuthenLogic->IsLinked = true;
        GameLogic::Instance()->AuthenLogic->LinkedProvider = "Google";
        auto& line = Network::Connector()->outlet;
        // The capture open = line copies the outlet as it was before the assignment. With a
        // reference instead, the wrapper would end up calling itself. Name and json are copied
        // into strings below, since the request may leave seconds after this call has returned.
        line = [this, open = line](auto& name, auto& json) {
            story.Add(">" + std::string(name));
            Send([this, open, name = std::string(name), json = std::string(json)] {
                dice.Range(0, 20) == 0 && Network::Handler()->CurrentRequest == name ? Refuse(name, json)
                                                                                     : open(name, json);
            });
        };
    }
    // Half of all requests take up to three seconds, a few so long that the game gives them up; none overtakes another.
    void Send(std::function<void()> request) {
        // While the line is cut, requests vanish without an answer. Those already on their way are
        // dropped further down by comparing the line's number.
        if (isCut) return;
        float now = Time::UnscaledNow();
        // From 0 to 99: below 50 there is no delay, 50 to 97 take up to 3 seconds, and 98 and 99
        // take between 9 and 14.
        int luck = dice.Range(0, 100);
        float delay = luck < 50 ? 0 : luck < 98 ? dice.Range(0.0f, 3.0f) : dice.Range(9.0f, 14.0f);
        // Never before the request ahead of it. If one sent at 100 arrives at 102.5, the next,
        // sent at 101 without any delay, also waits until 102.5, that is 1.5 seconds.
        sentAt = std::max(sentAt, now + delay);
        // Remembers the number of the line it was sent on. If the line is cut in the meantime,
        // lines has gone up and the request is lost, even if a new line is already open.
        auto arrives = [this, request = std::move(request), line = lines] {
            if (line == lines) request();
        };
        Tweens::After(sentAt - now, Velmo::Game::Instance, arrives, true);
    }
    // The server is never asked, so its state stays as it was, and the game has to arrive at the
    // same state after this answer. The clientTimestamp is taken from the request, so that the
    // answer carries the same one.
    void Refuse(const std::string& request, const std::string& json) {
        story.Add("(refused " + request + ")");
        scene.Push(request, Json::Object("success", false, "error_code", "LIMIT_REACHED", "clientTimestamp",
                                         Json::Parse(json, request)["clientTimestamp"]));
    }

    // ---- What he does

    // Mostly in the window in front, and seldom what he knows well.
    void Press() {
        auto window = GameUI::GetCurrentActiveWindow();
        // An open window is preferred nine times in ten; otherwise the whole screen is searched,
        // buttons behind the window included.
        bool inWindow = window && window->view && dice.Range(0, 10) > 0;
        Ptr<SceneObject> place = scene.root;
        if (inWindow) place = window->view->Object();
        // Empty fields are filled before a button is chosen, so that forms asking for a name can
        // be sent. What is already written stays.
        for (auto* input : place->GetAllBelow<TextInput>())
            if (input->IsActive() && input->Text().empty()) input->SetText("Velmo" + ToText(dice.Range(100, 999)));
        UIGameButton* chosen = nullptr;
        std::string name;
        float best = -1;
        for (auto* button : place->GetAllBelow<UIGameButton>()) {
            // A button without a Rect has no place on the screen that could be tapped.
            if (!button->IsActive() || !button->IsInteractable() || !button->Object()->Rect()) continue;
            std::string known = (inWindow ? window->viewAssetPath : "") + "/" + button->Object()->name;
            // A random number divided by one more than the presses so far: a new button can reach
            // 1, one pressed four times at most 0.2. The highest wins, so familiar buttons grow
            // rare but are never ruled out. Anything with "close" in its path gets a quarter of
            // that, or windows would be shut before much was tried in them.
            float appeal = dice.Range(0.0f, 1.0f) / float(1 + pressed.Get(known, 0));
            if (Contains(ToLower(known), "close")) appeal /= 4;
            if (appeal <= best) continue;
            best = appeal;
            chosen = button;
            name = known;
        }
        // Nothing on show can be pressed, for instance while a screen is loading; the round simply
        // goes on.
        if (!chosen) return;
        // Counted before the tap, since the tap may remove the button or its window.
        pressed.Set(name, pressed.Get(name, 0) + 1);
        Tap(chosen);
    }
    void Tap(Ref<UIGameButton> button) {
        story.Add(button->Object()->name);
        // A button inside a scrolling list may lie outside the visible part and has to be brought
        // into view first.
        if (auto list = button->Object()->GetAbove<ScrollView>()) list->Reveal(button->Object()->Rect());
        scene.Wait(0.05f);
        // Asked again because the frame in between may have removed the button.
        if (button) TapAt(button->Object()->Rect()->ScreenPosition());
    }
    // It takes some frames, which pass for the server, too.
    void TapAt(Vector2 place) {
        // The duration is measured, not assumed, and the server's clock is moved by the same
        // amount.
        double before = Time::PreciseUnscaledNow();
        engine::Finger().Tap(place);
        scene.Server().clock.Advance(Time::PreciseUnscaledNow() - before);
    }
    // Straight to something that a walk at random seldom finds, as far as the way is open.
    void RunAnErrand() {
        // Each list is a path of button names, tapped one after another. Missions and opponents
        // stand here twice, so each of them comes up in 2 of 20 errands instead of 1.
        static const List<List<const char*>> errands{
            {"attack", "missions", "objBtnAttack"},
            {"attack", "missions", "objBtnAttack"},
            {"attack", "opponents", "findButton"},
            {"attack", "opponents", "findButton"},
            {"attack", "events", "_button"},
            {"reports", "attackTab", "watch"},
            {"family", "find", "buttonJoin", "sendButton"},
            {"family", "create", "buttonCreate", "buttonBlue"},
            {"family", "privileges", "buttonDonateCash"},
            {"family", "benefits", "projects"},
            {"family", "help", "helpButton"},
            {"family", "shop", "stallTab", "goodsTemplate"},
            {"family", "gifts", "actionButton", "send"},
            {"family", "bounties", "NotActiveActivateButton"},
            {"market", "decorTab", "MarketItem", "btnBuyNow", "btnBuy", "btnYes"},
            {"market", "MarketItem", "btnBuyNow", "btnBuy", "btnYes"},
            {"market", "myItemsTab", "MarketItem"},
            {"jobs", "claim"},
            {"army", "training", "buttonUse"},
            {"inventory"},
        };
        // The paths begin at the main screen, so open windows have to go first.
        GameUI::CloseAllWindows();
        scene.Wait(0.6f);
        for (auto* step : errands[dice.Range(0, errands.Count())]) {
            auto button = scene.Find<UIGameButton>(step);
            // The way may be closed at any step: a button is missing, or the last tap has led away
            // from home. The errand then ends where it is, and the round carries on from there.
            if (!button || !button->Object()->Rect() || !scene.hub->isHomeWorld) return;
            Tap(button);
            scene.Wait(dice.Range(0.6f, 1.5f));
        }
    }
    void Touch(Ptr<SceneObject> thing) { TapAt(scene.hub->MainCamera()->WorldToScreen(thing->Position()).XY()); }
    void TouchTheBase() {
        auto holder = WorldMoveHolder::Instance;
        // A building waiting to be placed comes first. It is accepted three times in four and
        // declined otherwise, so it does not stay in hand for long.
        if (holder && holder->HasMoveTarget() && holder->ButtonAccept && holder->ButtonAccept->IsActive()) {
            story.Add("(place)");
            return Touch(dice.Range(0, 4) ? holder->ButtonAccept : holder->ButtonDecline);
        }
        auto standing = scene.hub->PrimaryWorld()->GetBuildings(true, false, true, false);
        // With no buildings there would be no index to draw from.
        if (standing.Empty()) return;
        auto* building = standing[dice.Range(0, standing.Count())];
        story.Add("(touch " + ToText(building->id()) + ")");
        Touch(building->Object());
    }
    void GoBack() {
        story.Add("(back)");
        // Pressed for one frame and released for the next, so that the game sees both changes.
        for (bool down : {true, false}) {
            engine::Input::SetKey(engine::Key::Back, down);
            scene.Wait(1 / 60.0f);
        }
    }
    // The server has done what he asked for last, and he never hears of it.
    void LoseTheLine() {
        // Only one to three frames pass between the press and the restart, too few for most
        // answers to be taken in. The new game starts 0.1 minutes later, so it has to learn from
        // the server what came of the press.
        Press();
        scene.Wait(dice.Range(1, 4) / 60.0f);
        story.Add("(line lost)");
        BeginAnew(0.1f);
    }
    // True only when nothing is loading and no request is open. CutTheLine is called only then, so
    // a cut never falls into the middle of a request or a change of place.
    bool IsAtHome() {
        return scene.hub && scene.hub->isHomeWorld && Managers::WorldLoader()->LoadingFinishedForReal &&
               !Network::Handler()->isRequesting;
    }
    // It comes back while the game goes on, as after a login in the browser.
    void CutTheLine() {
        // Leaves the server, drops whatever is sent or on its way, lets up to 20 seconds pass and
        // joins again. Unlike LoseTheLine it keeps the running game, which has to catch up by
        // itself.
        story.Add("(line cut)");
        scene.Server().Leave(scene.PlayerId());
        isCut = true;
        // Makes requests that are still waiting in Send invalid for good; isCut alone would let
        // them through once the line is back.
        lines++;
        GameUI::CloseAllWindows();
        scene.Wait(dice.Range(0.5f, 20.0f));
        isCut = false;
        sentAt = 0;
        // Join runs on a thread of its own, but get() waits for its end and passes on any
        // exception, so the steps below find the player joined.
        std::async(std::launch::async, [&] { scene.Server().Join(scene.PlayerId()); }).get();
        // Nothing can be pressed until the game has what happened meanwhile. It begins anew when the base is another
        // one.
        auto isReady = [] {
            auto line = Network::Connector();
            return !line || (line->HomeDownloader->isTaken && !Network::Handler()->isRequesting);
        };
        // Waits at least one second before asking, so that the old state is not mistaken for the
        // new one. It also ends when the hub is gone, which the next line turns into a start of
        // its own.
        do scene.Wait(1);
        while (scene.hub && !isReady());
        if (!scene.hub) return BeginAnew(0.1f);
        scene.Wait(3);
    }
    // One single frame of the given length, with the server's clock moved by as much. Battles use
    // it in steps of 0.1 seconds.
    void Pass(float seconds) {
        App::Step(seconds);
        scene.Server().clock.Advance(seconds);
    }
    void Pause() {
        story.Add("(pause)");
        // From five seconds up to half an hour. The server's clock runs on while the game stands
        // still, so training and building may end during the pause.
        float seconds = dice.Range(5.0f, 1800.0f);
        App::SetPaused(true);
        scene.Server().clock.Advance(seconds);
        App::SetPaused(false);
        App::Step(seconds);  // the first frame after it lasts as long
        scene.Wait(1);
    }
    // Away from home: a battle is fought to its end, or left in the middle; everything else is only looked at.
    void BeAway() {
        // Gives the loading up to 100 * 0.2 = 20 seconds, then goes on in any case.
        for (int i = 0; i < 100 && !Managers::WorldLoader()->LoadingFinishedForReal; i++) scene.Wait(0.2f);
        scene.Wait(1);  // whoever closed the search leaves again
        if (scene.hub->isHomeWorld) return;
        auto battle = CSimulationWorld::CurrentCombat();
        // Four battles in five are played; replays, and places without a battle, go straight to
        // the search for the way home below.
        if (battle && !battle->Settings().isReplay && dice.Range(0, 5)) {
            story.Add("(battle)");
            battles++;
            // Its seed is drawn from the same dice, so the hand in battle follows from the test's
            // seed as well.
            AutoPlayer hand(*battle->Logic, dice.Next());
            // In frames, so that the line is as slow as ever while he fights.
            int frames = dice.Range(0, 4) ? 4000 : dice.Range(0, 600);
            // First asks whether this battle is still the current one, and only then looks at its
            // Logic, as the game may have left it during the last frame.
            while (frames-- > 0 && CSimulationWorld::CurrentCombat() == battle && battle->Logic->IsActive()) {
                hand.Play();
                Pass(0.1f);
            }
            story.Add(CSimulationWorld::CurrentCombat() == battle ? "(ended)" : "(gone)");
            scene.Wait(8);
        }
        // Twelve presses to find the way home through whatever is on show. If that fails, a
        // restart brings him back, so the caller can count on being at home afterwards.
        for (int i = 0; i < 12 && !scene.hub->isHomeWorld; i++) {
            Press();
            scene.Wait(1);
        }
        if (!scene.hub->isHomeWorld) BeginAnew();
    }
    // What he wins elsewhere, so that there is always something to spend.
    void GetRich() {
        OnServer([&](ServerPlayer& player) {
            // Half of the free room only, so the gift always fits: with room for 1000 more it is
            // 500, and full stores get nothing.
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers})
                Purse::Grant(player, resource, Home::FreeRoom(player, resource) / 2);
            Purse::Grant(player, ResourceType::Gold, 500);
            auto items = player.realm.content.Read("items/list.json")["items"].Items();
            std::erase_if(items, [](auto& item) {  // those are used at once
                return item["type"].Text() == "shields" || item["type"].Text() == "engineer";
            });
            for (int i = 0; i < 5; i++) {
                Json item = items[dice.Range(0, int(items.size()))];
                Guard("a gift", [&] { Purse::Reward(player, item["id"].Text(), dice.Range(1, 20)); });
            }
        });
        scene.Wait(0.5f);
    }

    // ---- What he has

    // Once every answer has come.
    void AgreesWithTheServer() {
        // Waits up to 60 * 0.5 = 30 seconds, until the last request has arrived and the game takes
        // input again. Comparing earlier would report answers that are merely late.
        for (int i = 0; i < 60 && (Time::UnscaledNow() < sentAt || !SystemController::InputAllowed); i++)
            scene.Wait(0.5f);
        scene.Wait(2);
        // The comparisons below look at the base and therefore have to take place at home.
        if (!scene.hub->isHomeWorld) BeAway();
        if (WorldSettingsData::Current().isBuildMode || BuilderManager::IsWorldEditActive())
            BeginAnew();  // only a plan
        // What ends at this very moment may reach one side first.
        for (int tries = 0; tries < 3; tries++) {
            Compare();
            if (trouble.empty()) break;
            scene.Wait(2);
        }
        EXPECT_EQ(trouble, "") << "after " << Join(" ", story);
        // After a failure the game loads the server's state again, so that the same difference is
        // not reported in each later round. The story is emptied in either case and covers just
        // the steps since the last check.
        if (!trouble.empty()) BeginAnew();
        story.Clear();
    }
    void Compare() {
        // Collects differences in trouble without failing the test. The first request brings the
        // server up to date, the short wait lets the game hear of it, and only then are both sides
        // read.
        trouble.clear();
        scene.Server().Handle(scene.PlayerId(), "HomeDataPartJobs", Json::Object());  // counts who is ready by now
        scene.Wait(0.1f);
        OnServer([&](ServerPlayer& player) {
            ComparePurse(player);
            CompareBase(player);
            CompareArmy(player);
            CompareFamily(player);
            CompareCampaign(player);
            CompareEvents(player);
        });
        Json jobs = scene.Server().Handle(scene.PlayerId(), "HomeDataPartJobs", Json::Object())["jobs"]["mainJobs"];
        // The container may not exist yet, in which case there is nothing to compare. A job the
        // game does not know shows up as -1, which stands apart from a progress of 0.
        if (auto& known = Managers::Jobs()->jobContainer)
            for (auto& job : jobs.Items()) {
                auto seen = known->mainJobs.Find([&](auto& each) { return each->id == job["id"].Text(); });
                Same("job " + job["id"].Text(), job["progress"].Int(), seen ? (*seen)->progress : -1);
            }
        Json daily = scene.Server().Handle(scene.PlayerId(), "GetDailyJobs", Json::Object())["dailyJobs"];
        // Starts from the daily jobs the game knows and compares those that the server lists under
        // the same id.
        for (auto& seen : Managers::Jobs()->dailyJobs)
            for (auto& job : daily.Items())
                if (job["id"].Text() == seen->id) {
                    Same("daily job " + seen->id, job["progress"].Int(), seen->progress);
                    Same("daily job " + seen->id + " claimed", job["claimed"].Bool(), seen->claimed);
                }
    }
    // Only writes the difference down, so that AgreesWithTheServer can look again before it fails.
    // Both values must have the same type T, which is why some callers name the type or convert a
    // value first.
    template <class T>
    void Same(const std::string& what, const T& server, const T& client) {
        if (server != client) trouble += Format("{0}: server {1}, client {2}. ", what, server, client);
    }
    void ComparePurse(ServerPlayer& player) {
        for (auto resource : {ResourceType::Gold, ResourceType::Cash, ResourceType::Flowers, ResourceType::MarketRuby})
            Same<int64_t>(ToText(resource), Purse::Amount(player, resource), CashManager::ResorceAmount(resource));
        auto& items = player.Get<PurseState>().items;
        for (auto& [id, amount] : items) Same("item " + id, amount, Player::Inventory()->GetItemCount(id));
        auto& pieces = player.Get<GearState>().pieces;
        auto& seen = Managers::Attachments()->Data();
        // The count finds pieces that only the game has; the loop below finds those that are
        // missing or different there.
        Same("pieces of gear", pieces.Count(), seen.Count());
        for (auto& piece : pieces) {
            auto known = seen.Get(piece.id);
            // Writes a piece as one line of text, for the server's type as well as the game's, so
            // a single comparison covers all of it and a failure shows both lines in full.
            auto detail = [](auto& one) {
                std::string text =
                    Format("level {0}, hero {1}, module {2}, rolls {3}, old {4}, tiers {5}", one.level,
                           one.assignedCapo, one.module, one.rolls, one.needsRecalibration, ToJson(one.tiers).Write());
                for (auto& item : one.subStats) {
                    // One side keeps pointers to its stats, the other the stats themselves. The
                    // requires expression settles at compile time which it is, and both give a
                    // plain reference.
                    auto& stat = [&]() -> auto& {
                        if constexpr (requires { item->key; })
                            return *item;
                        else
                            return item;
                    }
                    ();
                    text += Format(", {0} {1} {2}", stat.key, stat.rarity, stat.value);
                }
                return text;
            };
            Same("gear " + piece.id, detail(piece), known ? detail(*known) : "none");
        }
    }
    void CompareBase(ServerPlayer& player) {
        auto standing = scene.hub->PrimaryWorld()->GetBuildings(true, true, true, false);
        auto& buildings = player.Get<HomeState>().buildings;
        auto holder = WorldMoveHolder::Instance;  // what isn't bought yet is there, too
        bool isBuilding = holder && holder->isBuildingFromShop && holder->HasMoveTarget();
        // A bool counts as 0 or 1 here: with 41 standing, one of them still in hand from the shop,
        // 41 - 1 = 40 are compared with the server.
        Same("buildings", buildings.Count(), standing.Count() - isBuilding);
        for (auto& building : buildings) {
            auto seen = standing.Find([&](auto* each) { return each->hashId() == building.uniqueId; });
            std::string name = Format("building {0} {1}", building.id, building.uniqueId);
            Same(name, building.level, seen ? (*seen)->level() : -1);
            // Without a rootChunk a building has no place to compare, so only its level is
            // checked.
            if (seen && (*seen)->rootChunk()) Same(name + "'s place", building.position, (*seen)->rootChunk()->id());
        }
    }
    void CompareArmy(ServerPlayer& player) {
        auto& army = player.Get<ArmyState>().army;
        auto& seen = Managers::Recruitment()->currentArmyData;
        // Adds up the amounts for each id, since one kind may stand in several entries: slots of 5
        // and 3 count as 8.
        auto count = [](auto& units) {
            Map<int, int> sum;
            for (auto& unit : units) sum.Set(unit.id, sum.Get(unit.id, 0) + unit.amount);
            return sum;
        };
        // Goes through both maps, because an id that only one side has would be missed in a single
        // pass; on the other side it counts as 0.
        auto compare = [&](const std::string& what, const Map<int, int>& server, const Map<int, int>& client) {
            for (auto& [id, amount] : server) Same(what + ToText(id), amount, client.Get(id, 0));
            for (auto& [id, amount] : client) Same(what + ToText(id), server.Get(id, 0), amount);
        };
        compare("unit ", count(army.units), count(seen.units));
        compare("in training ", count(army.queue.slots), count(seen.queue.slots));
        for (auto& hero : player.Get<HeroState>().list) {
            auto known = Managers::Heroes()->ServerData.Find([&](auto& each) { return each->id == hero.id; });
            std::string name = "hero " + ToText(hero.id);
            Same(name, hero.level, known ? (*known)->Level : -1);
            if (known) Same(name + "'s altar", hero.assignedAltar, (*known)->assignedAltar);
        }
    }
    void CompareFamily(ServerPlayer& player) {
        auto family = Families::Of(player);
        Same("family", player.Face().family, Player::hasFamily() ? Player::Family()->id : "");
        // With no family on one side there is nothing more to compare. If only one side has one,
        // the line above has already noted it.
        if (!family || !Player::hasFamily()) return;
        auto seen = Player::Family();
        Same("the family's cash", family->cash, seen->goldCoins);
        Same("the family's credits", family->credits, seen->blackCredits);
        Same("the family's knowledge", family->techPoints, seen->techPoints);
        Same("the family's level", family->level, seen->level);
        Same("members", family->members.Count(), seen->members.Count());
    }

    void CompareCampaign(ServerPlayer& player) {
        Json districts = Subjects::HomeDocument(player)["districts"];
        for (auto& district : Player::DistrictData()->allDistrictData)
            for (auto nodes : {&district->attackData, &district->defenseData})
                for (auto& node : *nodes) {
                    Json known = districts[district->id][nodes == &district->attackData ? "attackData" : "defenseData"];
                    known = known[node->id];
                    std::string name = (nodes == &district->attackData ? "mission " : "defence ") + node->id;
                    Same(name + "'s stars", known["stars"].Int(), node->stars);
                    Same(name + "'s progress", known["progress"].Int(), int(node->progress));
                    Same(name + "'s prize", known["claimedRewards"].Bool(), node->claimed);
                    // Honey and flowers are added on each side and compared as one sum.
                    Same(name + "'s loot", known["honeyStolen"].Long() + known["flowersStolen"].Long(),
                         node->honeyStolen + node->flowersStolen);
                }
    }
    // What the game is told while it runs. Rolls of a new day, and points that others gather, are there once he looks.
    void CompareEvents(ServerPlayer& player) {
        Json events = Subjects::HomeDocument(player)["events"];
        for (auto& event : events.Items()) {
            std::string key = event["key"].Text();
            auto seen = GameEvents::FindEvent(key);
            // Only events active on the server are compared; these the game must know and show as
            // active, too.
            if (!event["active"].Bool()) continue;
            Same("event " + key, true, seen && seen->active);
            // Of the details only numbers and truth values are compared, written as text so that
            // one comparison serves both kinds. Events with maxRolls are left out here, as are
            // points and totalCards, for the reason given above.
            for (auto& [name, value] : event["meta"].Members())
                if (seen && (value.IsNumber() || value.IsBool()) && !event["meta"].Has("maxRolls") &&
                    name != "points" && name != "totalCards")
                    Same("event " + key + "'s " + name, value.Write(), seen->meta[name].Write());
        }
    }

    void PlayARound() {
        // Money comes one round in four and an errand one in three, both before the presses, so
        // that these can start from where the errand ended.
        if (dice.Range(0, 4) == 0) GetRich();
        if (dice.Range(0, 3) == 0) RunAnErrand();
        for (int presses = 8; presses > 0; presses--) {
            // With a window open it is always a press. Without one, the base itself is touched one
            // time in three.
            GameUI::GetCurrentActiveWindow() || dice.Range(0, 3) ? Press() : TouchTheBase();
            scene.Wait(dice.Range(0.1f, 1.2f));
            if (dice.Range(0, 10) == 0) GoBack();
            if (dice.Range(0, 60) == 0) Pause();
            if (dice.Range(0, 80) == 0) LoseTheLine();
            // The dice are thrown first, and a cut is made only when the game is at home and at
            // rest; otherwise the chance passes unused.
            if (dice.Range(0, 80) == 0 && IsAtHome()) CutTheLine();
            if (scene.hub && !scene.hub->isHomeWorld) BeAway();
            // Needed when the game has closed or has lost its hub, and now and then done without
            // need. Half of the restarts come a minute later, the others after 10 to 600 minutes,
            // so that long absences are covered as well.
            if (!scene.hub || App::IsQuitting() || dice.Range(0, 100) == 0)
                BeginAnew(dice.Range(0, 2) ? 1 : dice.Range(10.0f, 600.0f));
        }
        AgreesWithTheServer();
    }

    // The seed is the test's parameter, and all choices in this fixture are drawn from here. An
    // extra draw anywhere shifts those that follow it.
    Random dice{uint64_t(GetParam())};
    // When the latest request arrives, in the time of Time::UnscaledNow. Send never sets it back,
    // and AgreesWithTheServer waits until it has passed.
    float sentAt = 0;
    bool isCut = false;
    int lines = 0;  // that were cut
    int battles = 0;
    // How often each button was pressed, by window path and name. It is kept across rounds and
    // restarts, so curiosity moves on to what is still new.
    Map<std::string, int> pressed;
    std::string trouble;
    List<std::string> story;
    // Declared last and so destroyed first, while the dice and the story used by the wrapper on
    // the line still exist.
    InterfaceScene scene{1600, 900};
};
}  // namespace

TEST_P(RandomFinger, NeverLosesWhatThePlayerHas) {
    const char* wanted = std::getenv("VELMO_FINGER");
    // Twelve rounds unless VELMO_FINGER gives a number; text that is not a number counts as 0 and
    // plays none.
    for (int rounds = wanted ? std::atoi(wanted) : 12; rounds > 0; rounds--) {
        try {
            PlayARound();
        } catch (const NoneError&) {
            // With the hub still there the error is a real one and has to fail the test. Without
            // it the game was just closing itself, and the round is given up for a new start.
            if (scene.hub) throw;
            BeginAnew();  // the game did so by itself, at any moment
        }
    }
    if (wanted)
        for (auto& [name, times] : pressed) Log::Info(Format("pressed {0}: {1}", name, times));
}
static int Fingers() {
    const char* wanted = std::getenv("VELMO_FINGERS");
    return wanted ? std::atoi(wanted) : 3;
}
// The end of the range is not included: with the usual 3 the seeds are 1, 2 and 3, each a test of
// its own.
INSTANTIATE_TEST_SUITE_P(Of, RandomFinger, testing::Range(1, 1 + Fingers()));
