#include <gtest/gtest.h>

#include "engine/input/Input.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Families.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Families.h"

namespace {
// Somebody who presses whatever is seen, goes back in the middle of things and begins anew now and then, on a line that
// is sometimes slow and a server that sometimes refuses. Whatever he does, the game shows what the server holds.
//
// VELMO_FINGER=500 lets each of them play that many rounds.
class RandomFinger : public testing::TestWithParam<int> {
protected:
    RandomFinger() {
        OnServer([](ServerPlayer& player) {
            for (auto& building : player.Edit<HomeState>().buildings) {
                building.isRepaired = true;
                if (building.id == Rules::Headquarters) building.honey = 2 * Rules::FamilyPrice;
            }
            Purse::Grant(player, ResourceType::Gold, 5000);
        });
        BeginAnew();
    }
    void OnServer(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.PlayerId())); });
    }
    void BeginAnew() {
        story.Add("(start)");
        scene.Restart(1);
        sentAt = 0;
        auto& line = Network::Connector()->outlet;
        line = [this, open = line](auto& name, auto& json) {
            Send([this, open, name = std::string(name), json = std::string(json)] {
                dice.Range(0, 20) == 0 && Network::Handler()->CurrentRequest == name ? Refuse(name, json)
                                                                                     : open(name, json);
            });
        };
    }
    // Half of all requests take up to three seconds; none overtakes another.
    void Send(std::function<void()> request) {
        float now = Time::UnscaledNow(), delay = dice.Range(0, 2) == 0 ? 0 : dice.Range(0.0f, 3.0f);
        sentAt = std::max(sentAt, now + delay);
        Tweens::After(sentAt - now, Velmo::Game::Instance, std::move(request), true);
    }
    void Refuse(const std::string& request, const std::string& json) {
        scene.Push(request, Json::Object("success", false, "error_code", "LIMIT_REACHED", "clientTimestamp",
                                         Json::Parse(json, request)["clientTimestamp"]));
    }

    // Mostly in the window in front.
    void Press() {
        auto window = GameUI::GetCurrentActiveWindow();
        bool inWindow = window && window->view && dice.Range(0, 10) > 0;
        Ptr<SceneObject> place = inWindow ? window->view->Object() : scene.root;
        List<UIGameButton*> seen;
        for (auto* button : place->GetAllBelow<UIGameButton>())
            if (button->IsActive() && button->IsInteractable()) seen.Add(button);
        if (seen.Empty()) return;
        auto* button = seen[dice.Range(0, seen.Count())];
        story.Add(button->Object()->name);
        engine::Finger().Tap(button->Object()->Rect()->ScreenPosition());
    }
    void GoBack() {
        story.Add("(back)");
        for (bool down : {true, false}) {
            engine::Input::SetKey(engine::Key::Back, down);
            scene.Wait(1 / 60.0f);
        }
    }
    // Once every answer has come.
    void AgreesWithTheServer() {
        for (int i = 0; i < 40 && (Time::UnscaledNow() < sentAt || !SystemController::InputAllowed); i++)
            scene.Wait(0.5f);
        scene.Wait(2);
        std::string trouble;
        auto same = [&](const std::string& what, int64_t server, int64_t client) {
            if (server != client) trouble += Format("{0}: server {1}, client {2}. ", what, server, client);
        };
        OnServer([&](ServerPlayer& player) {
            for (auto resource : {ResourceType::Gold, ResourceType::Cash, ResourceType::Flowers})
                same(ToText(resource), Purse::Amount(player, resource), CashManager::ResorceAmount(resource));
            for (auto& [id, amount] : player.Get<PurseState>().items)
                same("item " + id, amount, Player::Inventory()->GetItemCount(id));
            auto standing = scene.hub->PrimaryWorld()->GetBuildings(true, true, true, false);
            for (auto& building : player.Get<HomeState>().buildings) {
                auto seen = standing.Find([&](auto* each) { return each->hashId() == building.uniqueId; });
                same("building " + ToText(building.id), building.level, seen ? (*seen)->level() : -1);
            }
            auto count = [](auto& units) {
                int sum = 0;
                for (auto& unit : units) sum += unit.amount;
                return sum;
            };
            same("units", count(player.Get<ArmyState>().army.units),
                 count(Managers::Recruitment()->currentArmyData.units));
            same("family", !player.Face().family.empty(), Player::hasFamily());
        });
        EXPECT_EQ(trouble, "") << "after " << Join(" ", story);
        if (!trouble.empty()) BeginAnew();
        story.Clear();
    }

    Random dice{uint64_t(GetParam())};
    float sentAt = 0;
    List<std::string> story;
    InterfaceScene scene{1600, 900};
};
}  // namespace

TEST_P(RandomFinger, NeverLosesWhatThePlayerHas) {
    const char* wanted = std::getenv("VELMO_FINGER");
    for (int rounds = wanted ? std::atoi(wanted) : 12; rounds > 0; rounds--) {
        for (int presses = 8; presses > 0; presses--) {
            Press();
            scene.Wait(dice.Range(0.1f, 1.2f));
            if (dice.Range(0, 10) == 0) GoBack();
            if (!scene.hub || !scene.hub->isHomeWorld || dice.Range(0, 100) == 0) BeginAnew();
        }
        AgreesWithTheServer();
    }
}
INSTANTIATE_TEST_SUITE_P(Of, RandomFinger, testing::Range(1, 4));
