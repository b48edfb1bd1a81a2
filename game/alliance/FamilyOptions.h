#pragma once
#include "game/alliance/UIContainerBase.h"

class ApproveFamilyScrollviewHandler;
class InviteFamilyScrollviewHandler;
class UIUserItemGeneric;
struct HandledNetworkResponse;

// ---- Who wants in, and whom to invite

// The join requests, answered with the right to do so.
class UIContainerFamilyAccepts : public UIContainerBase {
public:
    Ref<ApproveFamilyScrollviewHandler> approveFamilyScrollviewHandler;
    Ref<SceneObject> _listParent;
    Ref<UIUserItemGeneric> _templateUser;
    Ref<SceneObject> holderNobodyWantsToJoinMe, holderHeaderValues;
    Ref<TextInput> _inpFilter;
    Ref<Label> requests;

    bool waitForData = false;
    static Ref<UIContainerFamilyAccepts> Instance;

    void OnCreated() override;
    void Open() override;
    void Close() override;
    void FilterUsers(const std::string& filter);
    void OnListLoaded();
    void OnRefreshView();
    void RemoveUser(const std::string& id);

private:
    Routine ShowWhenLoaded();
};

class UIContainerFamilyInvites : public UIContainerBase {
public:
    Ref<InviteFamilyScrollviewHandler> optionsFamilyScrollviewHandler;
    Ref<SceneObject> _listParent;
    Ref<TextInput> _inpFilter;

    Set<std::string> _foundPlayers;

    void Open() override;
    void Close() override;
    void Search(const std::string& name = "");
    void OnUsersLoaded(HandledNetworkResponse& response);
    void FilterUsers(const std::string& filter);
};

class UIContainerFamilyOptions : public Component {};
