/*
 * Declares two windows, the view of one of them and two components that show speech on the screen.
 * Each window names its view's asset in the constructor, so the path is set before the window can
 * be opened. UIVoduveInfoView belongs to UIPopupSopiButtons and takes the same type value in its
 * own Initialize.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class GraphicFader;
class Panda;
class UIVoduveInfoView;

enum class UIWindowDialogueMsg_EDialogueType { Mission = 0 };

// Tells a mission's story piece by piece. Its view is `UIDialogueView`.
class UIWindowDialogueMsg : public UIWindow {
public:
    using EDialogueType = UIWindowDialogueMsg_EDialogueType;

    std::function<void()> callback, doneCallback;  // when it is closed; when all is told

    UIWindowDialogueMsg() { viewAssetPath = "ui/windows/UIDialogueView"; }
    // The parameter doneCallback hides the member of that name, so a body has to write
    // this->doneCallback to store it. closeCallback may be left out and is then an empty function,
    // which throws if it is called unchecked.
    void Initialize(const std::string& desc, int engineerArtID, std::function<void()> doneCallback,
                    std::function<void()> closeCallback = {},
                    UIWindowDialogueMsg_EDialogueType type = UIWindowDialogueMsg_EDialogueType::Mission);
    void Close() override;
};

enum class UIPopupSopiButtons_SimpleNotifDisplayType { ChangeUserName = 0 };

// The guide asks something.
class UIPopupSopiButtons : public UIWindow {
public:
    using SimpleNotifDisplayType = UIPopupSopiButtons_SimpleNotifDisplayType;

    UIPopupSopiButtons() { viewAssetPath = "ui/windows/UIVoduveInfoView"; }
    void Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type);
    void Open() override;
    void Close() override;
};

class UIVoduveInfoView : public UIView {
public:
    Ref<Label> _headerText, _descriptionText, _positiveButtonText, _negativeButtonText;
    Ref<SceneObject> rendererObject;
    // Value-initialised to 0, which is ChangeUserName.
    UIPopupSopiButtons_SimpleNotifDisplayType currentType{};

    void Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type);
    void OnButtonAccept();
    // Declining and cancelling share one path.
    void OnButtonDecline() { OnButtonCancel(); }
    void OnButtonCancel();

    void OnOpen() override;
};

// What a hero says in battle.
class InGameHeroDialogue : public Component {
public:
    Ref<SceneObject> Toggler;
    Ref<Label> dialogueText;
    Ref<CanvasGroup> fader;
    float timer = 0;
    float fadeSpeed = 0.5f;

    void ShowDialogue(const std::string& text, float time);
    void Hide(bool instant);
    // Shows a fixed sample line with a time of 4.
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
