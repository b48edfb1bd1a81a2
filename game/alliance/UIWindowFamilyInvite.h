/*
 * Declares the window that holds an invitation and the view that shows it; the view keeps no copy
 * of the data but asks its window for it.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class AllianceDetails;
struct FamilyInfo;
struct NewMessageData;

// A family invites the player.
class UIWindowFamilyInvite : public UIWindow {
public:
    Shared<FamilyInfo> family;
    Shared<NewMessageData> message;

    using UIWindow::Open;
    UIWindowFamilyInvite() {
        viewAssetPath = "ui/alliance/UIFamilyInviteView";
        _showResouceBar = false;
    }
    // The using line above keeps the inherited Open() visible beside this overload, which ends by
    // calling it.
    void Open(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message);
    bool GoBack() override;
};

class UIFamilyInviteView : public UIView {
public:
    Ref<AllianceDetails> details;
    Ref<Image> ownerAvatar;
    Ref<Label> ownerName, description, timestamp;

    void OnOpen() override;
    void Accept();
    void Reject();

private:
    void Show(const Shared<FamilyInfo>& family, const NewMessageData& message);
};
