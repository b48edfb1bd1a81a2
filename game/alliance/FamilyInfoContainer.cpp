#include "game/alliance/FamilyInfoContainer.h"

#include "game/social/ChatMessage.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(FamilyInfoContainer, animatePanel, currentRankName, holderNone, familyName, reputation, members, level,
       _levelForNonFamily, status, description, adminButtonHolder, progressBar, familyCashContainer, familyCash,
       content, _gofatherInfo, _gofatherBanner, buttonJoin, buttonEdit, buttonLeave, buttonFullInfo, _buttonActions,
       _globalMessage, _actionButtonContainer, _userFamilyItems, _otherFamilyItems, _flag)
OPERATIONS(FamilyInfoContainer, ShowAnimation, ToggleActions, OnButtonEdit, OnButtonSendGlobalMessage, OnButtonLeave,
           OnButtonActions, OnButtonFullInfo, OnButtonJoin, OnStatusInfo)

void FamilyInfoContainer::Initialize(const Shared<FamilyInfo>& data, bool infoWindow) { UNBUILT; }
void FamilyInfoContainer::ShowAnimation() { UNBUILT; }
void FamilyInfoContainer::ToggleActions(bool state) { UNBUILT; }
std::string FamilyInfoContainer::GetStatus(int status) const { return UNBUILT; }
void FamilyInfoContainer::OnButtonEdit() { UNBUILT; }
void FamilyInfoContainer::OnButtonSendGlobalMessage() { UNBUILT; }
void FamilyInfoContainer::OnButtonLeave() { UNBUILT; }
void FamilyInfoContainer::OnButtonActions() { UNBUILT; }
void FamilyInfoContainer::OnButtonFullInfo() { UNBUILT; }
void FamilyInfoContainer::OnButtonJoin() { UNBUILT; }
void FamilyInfoContainer::OnStatusInfo() { UNBUILT; }
