#include "game/social/UserWidgets.h"

#include "game/army/UIUnit.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/data/definitions/CharacterData.h"
#include "game/social/ChatMessage.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUserItemGeneric, _playerBanner, _txtPower, _txtRank, _btnAction, _cntChoice, allTheButtons, plus, _userName,
       _userId, _messageId, _acceptView)
OPERATIONS(UIUserItemGeneric, OnButtonAction, OnButtonChoice, OnShowPlayerOptions, Filter)
FIELDS(UIUnitSlot, amountHolder, _unit, _amount, background, _canvasGroup, _outline)
OPERATIONS(UIUnitSlot, InitById)

void UIUserItemGeneric::InitAccept(bool replied, bool accepted, const std::string& acceptId, bool disableActions,
                                   Ptr<UIContainerFamilyAccepts> view) {
    UNBUILT;
}
void UIUserItemGeneric::InitInvite(bool canSend, bool isSent, const std::string& inviteId, bool disableActions) {
    UNBUILT;
}
void UIUserItemGeneric::SetUser(const std::string& name, const std::string& id, const std::string& avatar,
                                const std::string& frame, int power, int ring, bool isPremium, int rank,
                                bool invitationSent) {
    UNBUILT;
}
void UIUserItemGeneric::SetAction(std::function<void()> action) { _buttonAction = std::move(action); }
void UIUserItemGeneric::SetChoice(std::function<void(bool)> action) { _choiceAction = std::move(action); }
void UIUserItemGeneric::OnButtonAction() { UNBUILT; }
void UIUserItemGeneric::OnButtonChoice(bool choice) { UNBUILT; }
void UIUserItemGeneric::OnShowPlayerOptions() { UNBUILT; }
void UIUserItemGeneric::Filter(const std::string& text) { UNBUILT; }
void UIUnitSlot::Init(Ptr<CharacterData> data, int amount, bool isAlwaysAvailable, int level) { UNBUILT; }
void UIUnitSlot::Init(const CharacterInfo& info) { UNBUILT; }
void UIUnitSlot::InitById(int characterId) { UNBUILT; }
void UIUnitSlot::SetIsAvailable(Ptr<CharacterData> data) { UNBUILT; }
