/*
 * Declares small buttons that act after a hold, lead somewhere from a menu, switch a value or open
 * a player's card. Their state lies in public fields, but changes belong in the setters: a field
 * written directly leaves the label, colour or tick as it was.
 */
#pragma once
#include "game/Game.h"

struct BattleReportData;
struct ServerChatResponse;

// Acts once it was held long enough.
class UIGameHoldButton : public Component {
public:
    float HoldTime = 5;
    Ref<Image> holdFiller;
    bool isHolding = false;
    // Seconds gathered so far. They drain after an early release instead of vanishing, so a new
    // press goes on from what is left.
    float currentHoldingTime = 0;
    EventList OnHoldedForTime;

    void Initialize();
    void OnStartHold();
    void OnEndHold();
    void OnHolded();
    void UpdateHoldVisuals();

    void OnFrame() override;
};

// A tile of a menu, with a title, a mark for news, and a grey look while it is locked.
class UIStylishButton : public Component {
public:
    Ref<Image> _imgIcon, _imgTitle;
    Ref<Label> _txtTitle;
    Ref<SceneObject> _notificationBubble;
    std::function<void()> _currentAction;
    std::string UninteractableMessage;

    void Init(const std::string& title, Ptr<Sprite> icon, const std::string& message);
    void SetNotification(bool active) { _notificationBubble->SetActive(active); }
    void SetInteractable(bool interactable);
    // There is one action at a time: a new one replaces the last, and an empty one makes the tile
    // do nothing.
    void AssignAction(std::function<void()> callback) { _currentAction = std::move(callback); }
    void OnAction();
};

class UIToggleButton : public Component {
public:
    Ref<Label> TextReference;
    bool _value = false;
    std::string positiveValueName = "Yes", negativeValueName = "No";

    bool Value() const { return _value; }
    void SetValue(bool value);
    void ChangeValue() { SetValue(!_value); }

    void OnCreated() override;
};

// A tick box.
class UIToggle : public Component {
public:
    Ref<Toggle> toggle;
    // Holds the truth while no box is known yet; OnCreated copies it into the box.
    bool _value = false;

    bool Value() const { return _value; }
    void SetValue(bool value);
    void ChangeValue() { SetValue(!_value); }

    void OnCreated() override;
};

class UiBitmaskButtons : public Component {
public:
    // One flag for each picture in elements, in the same order.
    List<bool> states{false, false, false, false};
    List<Ref<Image>> elements;
    EventList onSomethingChanged;

    void SetState(int index, bool state);
    void OnToggleIndex(int id);
};

class UiButtonCategory : public Component {
public:
    Ref<SceneObject> outlineSelected;

    void ToggleState(bool active) { outlineSelected->SetActive(active); }
};

// A player's name that opens the player's card.
class LittleInfoButton : public Component {
public:
    std::string userID, familyID, userName;
    Shared<ServerChatResponse> chatMessageData;
    Shared<BattleReportData> battleReportData;

    void OnClick();
};
