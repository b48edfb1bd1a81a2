/*
 * Declares a row for a player in a list and a slot for a unit, both filled from outside and meant
 * to be filled again. For the row, SetUser() says who it is, and InitAccept() or InitInvite() says
 * what can be done with him. The order matters when an invitation was already sent, because
 * SetUser() then sets up the button itself.
 */
#pragma once
#include "game/Game.h"

class CharacterData;
class UIButton;
class UIContainerFamilyAccepts;
class UIGameButton;
class UIPlayerBanner;
class UIUnit;
struct CharacterInfo;

// A player in a list, with one button, or with yes and no.
class UIUserItemGeneric : public Component {
public:
    Ref<UIPlayerBanner> _playerBanner;
    Ref<Label> _txtPower, _txtRank;
    Ref<UIButton> _btnAction;
    Ref<SceneObject> _cntChoice;
    List<Ref<UIGameButton>> allTheButtons;
    Ref<SceneObject> plus;
    std::string _userName, _userId;
    // The id of the request in a row to accept, or the inviteId in a row to invite. Answer() sends
    // it, while Invite() goes by _userId.
    std::string _messageId;
    Ref<UIContainerFamilyAccepts> _acceptView;
    // Empty means there is nothing to do, and SetAction() blocks the button by that.
    std::function<void()> _buttonAction;
    std::function<void(bool)> _choiceAction;
    // Called after an invitation has succeeded, not after a failed one. Invite() copies it when it
    // sends, so a later change doesn't reach a request under way.
    std::function<void()> _onInvited;

    const std::string& MessageID() const { return _messageId; }
    void InitAccept(const std::string& acceptId, bool disableActions, Ptr<UIContainerFamilyAccepts> view);
    void InitInvite(bool canSend, bool isSent, const std::string& inviteId, bool disableActions);
    void SetUser(const std::string& name, const std::string& id, const std::string& avatar, const std::string& frame,
                 int power, int ring, bool isPremium, int rank, bool invitationSent);
    void SetAction(std::function<void()> action);
    void SetChoice(std::function<void(bool)> action);
    void OnButtonAction();
    void OnButtonChoice(bool choice);
    void OnShowPlayerOptions();

private:
    void Answer(bool accept);
    void Invite();
};

// A place for a unit or hero, or an empty one.
class UIUnitSlot : public Component {
public:
    Ref<SceneObject> amountHolder;
    Ref<UIUnit> _unit;
    Ref<Label> _amount;
    Ref<Image> background;
    Ref<CanvasGroup> _canvasGroup;
    Ref<Image> _outline;

    void Init(Ptr<CharacterData> data, int amount = 0, bool isAlwaysAvailable = false, int level = -1);
    void Init(const CharacterInfo& info);
    void InitById(int characterId);
    void SetIsAvailable(Ptr<CharacterData> data);
};
