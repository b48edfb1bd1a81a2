/*
 * Declares the two list panels of the family options and an empty component beside them. Each
 * panel keeps its scroll handler and an optional name filter, and follows the created, open and
 * close steps of UIContainerBase. Answers arrive later than Open, so what they fill in depends on
 * the panel still being open.
 */
#pragma once
#include "game/alliance/UIContainerBase.h"

class ApproveFamilyScrollviewHandler;
class InviteFamilyScrollviewHandler;
struct HandledNetworkResponse;

// ---- Who wants in, and whom to invite

// The join requests, answered with the right to do so.
class UIContainerFamilyAccepts : public UIContainerBase {
public:
    Ref<ApproveFamilyScrollviewHandler> approveFamilyScrollviewHandler;
    Ref<SceneObject> holderNobodyWantsToJoinMe, nobodyFound, holderHeaderValues;
    Ref<TextInput> _inpFilter;
    Ref<Label> requests;

    // True from Open until the list is shown or the panel closes.
    bool waitForData = false;
    // Set in OnCreated, so it is empty before the panel has been created.
    static Ref<UIContainerFamilyAccepts> Instance;

    void OnCreated() override;
    void Open() override;
    void Close() override;
    void OnListLoaded();
    void RemoveUser(const std::string& id);

private:
    Routine ShowWhenLoaded();
};

class UIContainerFamilyInvites : public UIContainerBase {
public:
    Ref<InviteFamilyScrollviewHandler> optionsFamilyScrollviewHandler;
    Ref<SceneObject> nobodyFound;
    Ref<TextInput> _inpFilter;

    void OnCreated() override;
    void Open() override;
    void Close() override;
    void Search(const std::string& name = "");
    void OnUsersLoaded(HandledNetworkResponse& response);
    void ShowUsers();
};

class UIContainerFamilyOptions : public Component {};
