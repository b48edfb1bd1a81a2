/*
 * Declares the popup for family invitations, with the queue of those that wait and the data of the
 * one on show.
 */
#pragma once
#include <deque>

#include "game/Game.h"
#include "game/rules/Families.h"

class UIButton;
class UIFamilyFlag;
class UIToggle;
struct HandledNetworkResponse;
struct NewMessageData;

// A family's invitation, beside the message button.
class UIMiniPopupNewMessage : public Component {
public:
    Ref<Label> _txtMessage;
    Ref<UIButton> _btnAction;
    Ref<UIFamilyFlag> _flag;
    Ref<SceneObject> _holderBonus;
    Ref<Label> _textRewardAmount, _textRewardDesc, _textRewardAmountIcon;
    Ref<UIToggle> _toggle;
    // Null when no invitation is taken up; Open fills it from the queue.
    Shared<NewMessageData> _currentData;
    bool checkingFamilyInfo = false;
    int rewardAmountOfGems = Rules::FirstFamilyGift;
    std::string invitedSquadName, invitedSquadID, _invitationId;
    // Oldest first, without the one on show.
    std::deque<Shared<NewMessageData>> _messageQueue;

    void AddMessage(const Shared<NewMessageData>& data);
    void Open();
    void Close();
    void OnAction();
    void OnShowFamilyInfo();

private:
    // In unscaled seconds; OnAction measures from it to ignore early taps.
    double _shownSince = 0;
    void Show(const NewMessageData& invitation);
    void OnJoined(HandledNetworkResponse& answer, const std::string& family);
    void OnFamilyInfo(HandledNetworkResponse& answer);
};
