/*
 * Shows the card of a family with its details, its members and its boss. A family given by id is
 * first fetched from the server; then Show either opens the card directly or goes to it from the
 * window that is open. The data travels through the static assignedData, which has to be filled
 * before the view opens because OnOpen reads it there.
 */
#include "game/alliance/UIWindowFamilyBasicInfo.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRows.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UIPlayerBanner.h"

FIELDS(UIWindowFamilyBasicInfo, BASE(UIWindow))
FIELDS(UIFamilyInfoView, BASE(UIView), details, _templateMemberListItem, owner)

Session<Shared<FamilyInfo>> UIWindowFamilyBasicInfo::assignedData;

void UIWindowFamilyBasicInfo::OpenWithData(const Shared<FamilyInfo>& family) {
    assignedData = family;
    // The view is filled only in OnOpen, so a card that is already open has to be closed and
    // opened again to show another family.
    if (isOpen()) Close();
    Open();
}
void UIWindowFamilyBasicInfo::Show(const Shared<FamilyInfo>& family) {
    auto card = GameUI::GetWindow<UIWindowFamilyBasicInfo>();
    auto open = GameUI::IsAnyWindowOpen() ? GameUI::GetCurrentActiveWindow() : nullptr;
    // With nothing open, or only the card itself, there is no other window to come back to.
    if (!open || open == card) return card->OpenWithData(family);
    open->GoTo(card, open, [card, family] { card->OpenWithData(family); });
}
void UIWindowFamilyBasicInfo::Show(const std::string& familyId, bool closePopups) {
    Network::HandledRequest()->RequestFamilyData(
        familyId, Free([closePopups](HandledNetworkResponse& answer) {
            // Comes before the check for success, so the popups close after a failure, too.
            if (closePopups) GameUI::CloseAllPopups();
            if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
            Show(New<FamilyInfo>(answer.GetData<FamilyInfo>()));
        }));
}

void UIFamilyInfoView::OnOpen() {
    UIView::OnOpen();
    Shared<FamilyInfo> family = UIWindowFamilyBasicInfo::assignedData;
    // Hidden before the check below, so the bare template doesn't show even without a family.
    GameUtility::SafeActive(_templateMemberListItem, false);
    if (!family) return;
    int place = 0;
    for (auto& member : family->members) {
        auto row = SceneObject::CopyOf(_templateMemberListItem, _templateMemberListItem->Object()->Parent());
        row->Object()->SetActive(true);
        // Places start at 1 and follow the order of the members in the list, which isn't sorted
        // here.
        row->Init(member, ++place);
    }
    details->Initialize(family);
    auto boss = family->GetBoss();
    // A family may come without a boss; the banner is then hidden and not filled.
    GameUtility::SafeActive(owner, bool(boss));
    if (boss) owner->SetUserDetails(boss, RoomType::alliance);
}
