#include "game/alliance/UIWindowFamilyInvite.h"

FIELDS(UIWindowFamilyInvite, BASE(UIWindow))
FIELDS(UIFamilyInviteView, BASE(UIView), details, ownerAvatar, ownerName, description, timestamp)
OPERATIONS(UIFamilyInviteView, Accept, Reject)

void UIWindowFamilyInvite::Open(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message) { UNBUILT; }

Shared<NewMessageData> UIFamilyInviteView::Message() const { return UNBUILT; }
Shared<FamilyInfo> UIFamilyInviteView::Family() const { return UNBUILT; }
void UIFamilyInviteView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyInviteView::Init(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message) { UNBUILT; }
void UIFamilyInviteView::Accept() { UNBUILT; }
void UIFamilyInviteView::Reject() { UNBUILT; }
