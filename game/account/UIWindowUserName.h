#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct HandledNetworkResponse;

// The player's name. The first changes are free.
class UIWindowUserName : public UIWindow {
public:
    UIWindowUserName() {
        viewAssetPath = "ui/account/UIUsernameView";
        _hierarchyPriority = 1;
    }
    void Open() override;
    void Close() override;
};

class UIUsernameView : public UIView {
public:
    static constexpr int Minimum = 4, Maximum = 16;
    static constexpr int FREE_CHANGE = 2;

    Ref<TextInput> nameInput;
    Ref<Label> priceText, errorText, firstNameFreeNoteText;
    Ref<SceneObject> priceParent;
    Ref<UIGameButton> ButtonObj;
    Ref<SceneObject> ExitBtn;

    void OnOpen() override;
    void OnAccept();

    // What a new player name must be like, and what follows once the server took it; for every window that asks for
    // one.
    static std::string NameIn(const TextInput& input);
    static std::string LengthMistake(const std::string& name);  // empty when it can be sent
    static void TakeName(HandledNetworkResponse& answer, const std::string& name);

private:
    void Check();
    void RequestChangeName();
};
