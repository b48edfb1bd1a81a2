/*
 * Declares the windows, views and chat component through which a player asks the family for
 * troops, building help, donations or revenge. Widgets are held as Ref members, while the server's
 * chat data is held as Shared, so a component keeps its own hold on the response it shows. The
 * chat component passes its click on to a function supplied from outside.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Forward declarations are enough here because these types are only named inside Ref, Shared,
// pointers and references. Code that reaches into one of them needs its full header.
class ButtonRequestDonation;
class FamilyHelpItem;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
struct ServerChatResponse;

namespace Velmo {
// Declared inside its namespace, since a plain class Building would be a different type from the
// Velmo::Building used below.
class Building;
}

// ---- Asking the family for something

class UIWindowRequestTroopMessage : public UIWindow {
public:
    std::function<void(std::string, int)> callback;  // the text and the price
    int _price = 0;                                  // gold

    int Price() const { return _price; }
    // Stores the number only. No label is touched, so a price already on screen has to be redrawn
    // separately.
    void UpdatePrice(int price) { _price = price; }
    // Two overloads share the name: this one replaces the virtual base version, the other takes
    // the callback along.
    void Open() override;
    void Open(std::function<void(std::string, int)> callback);
    void SendRequest(const std::string& text);
};

class UIFamilySendUnitRequestView : public UIView {
public:
    Ref<UIGameButton> _sendButton, _pricyButton;
    Ref<TextInput> _input;
    Ref<Label> price;
    Ref<SceneObject> cooldownParent;
    Ref<SimpleUITimer> cooldownTimer;

    void OnOpen() override;
    void OnFrame() override;
    void ToggleButton();
    void HandleCooldown();
    void OnTimerEnded();
    void OnButtonSendMessage();
};

// The part of a chat message that lets others give.
class UIChatRequest : public Component {
public:
    Ref<Label> _txtDescription, _txtButton;
    Ref<UIProgress> _progress;
    Ref<UIGameButton> _button;

    Shared<ServerChatResponse> _data;
    // May be left empty. Calling an empty std::function throws std::bad_function_call, which is
    // why OnClick tests it first and does nothing when no action was set.
    std::function<void()> onClickAction;

    void Init(const Shared<ServerChatResponse>& data);
    void OnClick() {
        if (onClickAction) onClickAction();
    }
};

// ---- Help

class UIPopupFamilyHelp : public UIWindow {
public:
    void Open() override;
};

class UIFamilyHelpView : public UIView {
public:
    Ref<FamilyHelpItem> itemTemplate;
    Ref<SceneObject> itemHolder, holderNothing, holderSomething;
    Ref<UIGameButton> helpButton;

    List<Ref<FamilyHelpItem>> listOfHelpRequests;

    void Init();
    void OnHelp();
};

class UIWindowRequestHelp : public UIWindow {
public:
    Ref<Label> textBuildingDesc, textBuildingTime;
    Ref<TextInput> inputField;

    Ref<Velmo::Building> selectedBuilding;
    std::string buildingHash;

    using UIWindow::Open;
    // Declaring this overload would hide the inherited Open functions, and the using line above
    // keeps them callable on this class.
    void Open(const std::string& hashID, Velmo::Building* building);
    bool ValidateMessage();
    void OnSendRequest();
};

class UiWindowDonationRequest : public UIWindow {
public:
    Ref<SceneObject> itemParent;
    Ref<ButtonRequestDonation> requestDonationItemTemplate;

    void Open() override;
};

class UIWindowFamilyRevenge : public UIWindow {
public:
    Ref<Label> targetName, revengePrice;
    Ref<UIGameButton> revengeButton;

    // Shared ownership keeps the response alive for as long as this window holds it.
    Shared<ServerChatResponse> assignedData;

    UIWindowFamilyRevenge* Initialize(const Shared<ServerChatResponse>& data);
    void OnButtonRevenge();
};
