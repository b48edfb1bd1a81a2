#pragma once
#include "engine/TestGround.h"
#include "game/core/hub/GameUI.h"

class GameEventString;
class Realm;
namespace Velmo {
class Game;
}

// The game as `./play` has it, in a test or for a picture: the scene "Main" with all managers, definitions, texts and
// windows, on a screen of its own. A finger presses what is seen, and the story tells the pressed elements and what the
// game announced.
//
//     InterfaceScene scene;
//     scene.Answers("PromotionCode", Json::Object("reward", 50));
//     scene.Window<UIWindowPromoCode>()->Open();
//     scene.Tap(scene.Find<UIGameButton>("confirm"));
//     EXPECT_EQ(scene.Asked("PromotionCode")["code"].Text(), "SUMMER");
//
// The player is a new one of the game's own server, which runs in memory and answers what the test doesn't. It is
// always the same morning, unless the test set the clock before.
class InterfaceScene : public TestGround {
public:
    explicit InterfaceScene(int width = 1920, int height = 1080, const std::string& language = "EN");
    ~InterfaceScene() override;

    template <class T>
    Ptr<T> Window() {
        return GameUI::GetWindow<T>();
    }
    // The visible component on a node of that name; of several the one in front.
    template <class T>
    Ptr<T> Find(const std::string& name) {
        Ptr<T> found = nullptr;
        for (T* one : root->GetAllBelow<T>())
            if (one->Object()->name == name) found = one;
        return found;
    }

    void Tap(Ptr<const Component> widget);  // on its middle; fails when something else is in the way
    void Wait(float seconds = 0.3f);        // in frames; the server's clock goes along
    // For windows that ask: "sure yes" in the story.
    static std::function<void(bool)> Answer(const std::string& question) {
        return [question](bool yes) { Tell(question + (yes ? " yes" : " no")); };
    }

    // ---- The server
    // From now on that request gets this answer: {"success": false, "error_code": "…"} is a refusal.
    void Answers(const std::string& request, const Json& answer) { answers_.Set(request, answer); }
    void Refuses(const std::string& request, const std::string& errorCode);
    Json Asked(const std::string& request) const { return asked_.Get(request); }  // the last one's fields, or none
    void Push(const std::string& name, const Json& body);                         // what the server tells unasked
    Realm& Server();
    const std::string& PlayerId() const { return player_; }
    // The player closes the game and comes back later. Nothing that the test found before is there any more.
    void Restart(float minutesLater = 0);

    // ---- Pictures
    // Opens the window of that class as a player might find it. What the window alone can't know stands in
    // content/ui/moments/<class>.json: answers of the server, and what widgets show.
    //     { "answers": { "GetGifts": { … } }, "shows": { "titleText": "leave_title", "priceIcon": false } }
    // "headquarters" is the level of the player's, "levels" those of his other buildings by their ids; "asked" are
    // requests that the player made before, "pushed" what the server told him; "from" is the window in which a "press"
    // leads here, maybe after he "types" something into a field; "calls" are operations: { "UIWindowShop":
    // ["OpenSectionByIndex", 0] }.
    Ptr<UIWindow> Show(const std::string& windowClass);
    static List<std::string> DrawnWindows();  // the classes whose view has a template

    Ref<SceneObject> root;  // the interface; none once the game has begun anew by itself, as the next
    Ref<Velmo::Game> hub;

private:
    void Start();
    void Step(float seconds);
    void Press(const std::string& button);
    void Hear(Ptr<GameEventString> channel, const std::string& as);
    void Receive(const std::string& request, const std::string& json);

    Map<std::string, Json> answers_, asked_;
    std::unique_ptr<Realm> server_;
    std::string player_;
};
