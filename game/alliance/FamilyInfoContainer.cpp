/*
 * Fills a card with one family and passes its two buttons on to the family window and to Alliance.
 * Initialize keeps the family it is given, and both button handlers read it from there, so it has
 * to run before either can be pressed.
 */
#include "game/alliance/FamilyInfoContainer.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/social/ChatRecords.h"
#include "game/social/UIPlayerBanner.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(FamilyInfoContainer, details, content, _gofatherInfo, holderNone, _gofatherBanner, buttonJoin, buttonFullInfo)
OPERATIONS(FamilyInfoContainer, OnButtonFullInfo, OnButtonJoin)

void FamilyInfoContainer::Initialize(const Shared<FamilyInfo>& data, bool infoWindow) {
    assignedData = data;
    Object()->SetActive(true);
    ShowAnimation();
    details->Initialize(data);
    auto boss = data->GetBoss();
    // Exactly one of the two holders is on, and the banner is filled only when there is a boss to
    // show.
    GameUtility::SafeActive(_gofatherInfo, bool(boss));
    GameUtility::SafeActive(holderNone, !boss);
    if (boss) _gofatherBanner->SetUserDetails(boss, RoomType::alliance);
    GameUtility::SafeActive(buttonFullInfo, infoWindow);
    GameUtility::SafeActive(buttonJoin, !Player::hasFamily());
    // WhyNotJoin judges the family's own numbers, with the larger of its two member limits, and
    // its result decides how the button behaves.
    Alliance::Allow(buttonJoin, Alliance::WhyNotJoin(data->id, data->type, data->members.Count(), data->MemberLimit(),
                                                     data->min_power));
}
void FamilyInfoContainer::ShowAnimation() {
    // Starts from invisible each time, so a card that is used again for another family fades in
    // afresh.
    content->SetAlpha(0);
    Tweens::Alpha(content, 1, 0.15f);
}
void FamilyInfoContainer::OnButtonFullInfo() { UIWindowFamilyBasicInfo::Show(assignedData); }
void FamilyInfoContainer::OnButtonJoin() { Alliance::Join(assignedData->id, assignedData->name, assignedData->type); }
