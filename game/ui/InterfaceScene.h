#pragma once
#include "game/core/hub/GameUI.h"

class HudManager;
namespace Velmo {
class Game;
}

// The interface of the main scene on a screen of its own, for tests: the hub, texts, displays and all windows, over a
// small base. It writes down what happens, and a finger presses what is seen.
//
//     InterfaceScene scene;
//     scene.Window<UIWindowValidate>()->TryOpen("yes", "no", title, text, scene.Answer("sure"));
//     scene.Tap(scene.Find<UIGameButton>("buttonBlue"));
//     EXPECT_EQ(scene.Heard(), "sure yes");
class InterfaceScene {
public:
    explicit InterfaceScene(int width = 1920, int height = 1080, const std::string& language = "EN");
    ~InterfaceScene();

    template <class T>
    T* Window() {
        return GameUI::GetWindow<T>();
    }
    // The visible component on a node of that name; of several the one in front.
    template <class T>
    T* Find(const std::string& name) {
        T* found = nullptr;
        for (T* one : root->GetAllBelow<T>())
            if (one->Object()->name == name) found = one;
        return found;
    }

    void Tap(const Component* widget);  // on its middle pixel
    void Wait(float seconds = 0.3f) { App::StepFor(seconds); }

    void Note(const std::string& what) { heard_.Add(what); }
    std::function<void(bool)> Answer(const std::string& question) {
        return [this, question](bool yes) { Note(question + (yes ? " yes" : " no")); };
    }
    std::string Heard();  // since the last call

    void BuildBase();  // something to see behind the interface

    SceneObject* root;  // the interface
    Velmo::Game* hub;

private:
    std::string usualFolder_;
    List<std::string> heard_;
};
