/*
 * Declares a hero's timed words in battle and the bubble that follows the mascot, both components
 * that do their running work in OnFrame.
 */
#pragma once
#include "game/Game.h"

class GraphicFader;
class Panda;

// What a hero says in battle.
class InGameHeroDialogue : public Component {
public:
    Ref<SceneObject> Toggler;
    Ref<Label> dialogueText;
    Ref<CanvasGroup> fader;
    // Time left; at zero or below nothing is counted down.
    float timer = 0;
    // Passed as the fade's duration, so a larger value fades more slowly.
    float fadeSpeed = 0.5f;

    void ShowDialogue(const std::string& text, float time);
    void Hide(bool instant);
    void Test() { ShowDialogue("Finally! Let's grab some cash!", 4); }

    void OnFrame() override;
};

// The bubble that follows the mascot.
class Dialogue : public Component {
public:
    Ref<Label> _textDialogue;
    Ref<GraphicFader> _gradientFade, _diealogueFade, _popBubbleFade;
    Ref<SceneObject> bubblePanel;
    Ref<Panda> panda;

    void Open();
    void Open(const std::string& message);
    void SetDialogue(const std::string& message);
    void HideText();
    void Close();

    void OnFrame() override;
};
