#include "game/alliance/FamilyOptions.h"

FIELDS(UIContainerFamilyAccepts, BASE(UIContainerBase), approveFamilyScrollviewHandler, _listParent, _templateUser,
       holderNobodyWantsToJoinMe, holderHeaderValues, _inpFilter, requests)
OPERATIONS(UIContainerFamilyAccepts, OnRefreshView)
FIELDS(UIContainerFamilyInvites, BASE(UIContainerBase), optionsFamilyScrollviewHandler, _listParent, _inpFilter)
FIELDS(UIContainerFamilyOptions)

Ref<UIContainerFamilyAccepts> UIContainerFamilyAccepts::Instance;

void UIContainerFamilyAccepts::OnCreated() {
    UIContainerBase::OnCreated();
    UNBUILT;
}
void UIContainerFamilyAccepts::Open() {
    UIContainerBase::Open();
    UNBUILT;
}
void UIContainerFamilyAccepts::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIContainerFamilyAccepts::FilterUsers(const std::string& filter) { UNBUILT; }
void UIContainerFamilyAccepts::OnListLoaded() { UNBUILT; }
void UIContainerFamilyAccepts::OnRefreshView() { UNBUILT; }
void UIContainerFamilyAccepts::RemoveUser(const std::string& id) { UNBUILT; }

void UIContainerFamilyInvites::Open() {
    UIContainerBase::Open();
    UNBUILT;
}
void UIContainerFamilyInvites::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIContainerFamilyInvites::Search(const std::string& name) { UNBUILT; }
void UIContainerFamilyInvites::OnUsersLoaded(HandledNetworkResponse& response) { UNBUILT; }
void UIContainerFamilyInvites::FilterUsers(const std::string& filter) { UNBUILT; }
