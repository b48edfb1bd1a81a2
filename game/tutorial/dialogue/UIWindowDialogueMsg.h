#pragma once
#include "game/ui/windows/UIWindow.h"

// Somebody speaks, one page after the other.
class UIDialogueView : public UIView {
public:
    Ref<Label> txtDescriptions;
    Ref<Image> imageTalker;
    List<Ref<Sprite>> spritesTalker;
    Ref<Label> txtTalker;
    Ref<Image> nameplate;
    List<std::string> namesTalker;  // keys, in the order of the pictures
    int maxLengthDescription = 50;
    std::string descriptions;
    List<std::string> listDescriptions;
    int totalChatBoxToShow = 0, counterChatBoxShowed = 0, engineerArtID = 0;
    std::function<void()> doneCallback;
    List<Ref<Sprite>> spritesRandomTalker;
    double shownSince = 0;

    void Init(const std::string& text, int artID, int type, std::function<void()> onDone);
    void OnBtnTapToContinueClicked();
    void Back() override;

private:
    void ShowPage();
    void ShowTalker(Ptr<Sprite> talker);
};

enum class UIWindowDialogueMsg_EDialogueType { Mission = 0 };

// Tells a mission's story piece by piece. Its view is `UIDialogueView`.
class UIWindowDialogueMsg : public UIWindow {
public:
    using EDialogueType = UIWindowDialogueMsg_EDialogueType;

    std::function<void()> callback, doneCallback;  // when it is closed; when all is told

    UIWindowDialogueMsg() {
        viewAssetPath = "ui/tutorial/UIDialogueView";
        _showResouceBar = false;
    }
    void Initialize(const std::string& desc, int engineerArtID, std::function<void()> doneCallback,
                    std::function<void()> closeCallback = {},
                    UIWindowDialogueMsg_EDialogueType type = UIWindowDialogueMsg_EDialogueType::Mission);
    void Close() override;
};
