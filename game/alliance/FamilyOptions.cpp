#include "game/alliance/FamilyOptions.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/UIPopupFamilyOptions.h"
#include "game/core/hub/Game.h"
#include "game/core/runtime/Features.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UserWidgets.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(UIContainerFamilyAccepts, BASE(UIContainerBase), approveFamilyScrollviewHandler, _listParent, _templateUser,
       holderNobodyWantsToJoinMe, holderHeaderValues, _inpFilter, requests)
OPERATIONS(UIContainerFamilyAccepts, OnRefreshView)
FIELDS(UIContainerFamilyInvites, BASE(UIContainerBase), optionsFamilyScrollviewHandler, _listParent, _inpFilter)
FIELDS(UIContainerFamilyOptions)

Ref<UIContainerFamilyAccepts> UIContainerFamilyAccepts::Instance;

// Every row beside the template.
static List<UIUserItemGeneric*> Rows(Ptr<SceneObject> parent, Ptr<UIUserItemGeneric> sample = nullptr) {
    List<UIUserItemGeneric*> rows;
    if (parent)
        for (auto* row : parent->GetAllBelow<UIUserItemGeneric>(true))
            if (Ptr<UIUserItemGeneric>(row) != sample) rows.Add(row);
    return rows;
}

// ---- Who wants in --------------------------------------------------------------------------------------------------

void UIContainerFamilyAccepts::OnCreated() {
    UIContainerBase::OnCreated();
    Instance = this;
    if (_inpFilter) _inpFilter->ended.Add(this, &UIContainerFamilyAccepts::FilterUsers);
}
void UIContainerFamilyAccepts::Open() {
    UIContainerBase::Open();
    Velmo::Game::Instance->Features->AllianceJoinAccept->LoadData();
    waitForData = true;
    StartRoutine(ShowWhenLoaded());
}
Routine UIContainerFamilyAccepts::ShowWhenLoaded() {
    auto requests = Velmo::Game::Instance->Features->AllianceJoinAccept;
    while (waitForData && requests->isUpdating) co_await NextFrame();
    if (waitForData) OnListLoaded();
    OnRefreshView();
    waitForData = false;
}
void UIContainerFamilyAccepts::Close() {
    for (auto* row : Rows(_listParent, _templateUser))
        if (row->Object()->IsSelfActive()) row->Object()->Destroy();
    UIContainerBase::Close();
}
void UIContainerFamilyAccepts::FilterUsers(const std::string& filter) {
    for (auto* row : Rows(_listParent, _templateUser)) row->Filter(filter);
}
void UIContainerFamilyAccepts::OnListLoaded() {
    auto& all = Velmo::Game::Instance->Features->AllianceJoinAccept->AllData;
    auto shown = all.Where([](auto& request) { return !request->id.empty(); });
    approveFamilyScrollviewHandler->ShowScrollView(shown, !AllianceRoles::canRespondToFamilyJoinRequests(), this);
    int64_t newest = 0;
    for (auto& request : all) newest = std::max(newest, request->createdAt);
    if (!all.Empty()) Player::Current()->SetDynamicVariableValue(Alliance::LAST_JOIN_REQUEST, ToText(newest));
}
void UIContainerFamilyAccepts::OnRefreshView() {
    bool any = Rows(_listParent, _templateUser).Any([](auto* row) { return row->Object()->IsSelfActive(); });
    GameUtility::SafeActive(holderNobodyWantsToJoinMe, !any);
    GameUtility::SafeActive(holderHeaderValues, any);
    int count = Velmo::Game::Instance->Features->AllianceJoinAccept->AllData.Count();
    requests->SetText(LocalizationManager::GetLocalizedValue(count < 2 ? "join_request" : "join_requests", count));
}
void UIContainerFamilyAccepts::RemoveUser(const std::string& id) {
    auto row = Rows(_listParent, _templateUser).Find([&](auto* each) {
        return each->Object()->IsSelfActive() && each->MessageID() == id;
    });
    if (row) (*row)->Object()->SetActive(false);
    OnRefreshView();
}

// ---- Whom to invite ------------------------------------------------------------------------------------------------

void UIContainerFamilyInvites::Open() {
    UIContainerBase::Open();
    Search();
}
void UIContainerFamilyInvites::Close() {
    _foundPlayers.Clear();
    for (auto* row : Rows(_listParent)) row->Object()->Destroy();
    UIContainerBase::Close();
}
void UIContainerFamilyInvites::Search(const std::string& name) {
    Json fields = name.empty() ? Json::Object() : Json::Object("name", name);
    Network::HandledRequest()->Request("GetRecommendedUsers", New<DataPacket>(fields),
                                       Bound(this, &UIContainerFamilyInvites::OnUsersLoaded));
}
void UIContainerFamilyInvites::OnUsersLoaded(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return;
    _foundPlayers.Clear();
    auto users = response.GetData<InviteUserList>().users;
    users.RemoveAll(
        [&](auto& user) { return Player::ThisMemberIsParOfMySquad(user->id) || !_foundPlayers.Add(user->id); });
    optionsFamilyScrollviewHandler->ShowScrollView(users, !AllianceRoles::canRespondToFamilyJoinRequests());
}
void UIContainerFamilyInvites::FilterUsers(const std::string& filter) {
    for (auto* row : Rows(_listParent)) row->Filter(filter);
}
