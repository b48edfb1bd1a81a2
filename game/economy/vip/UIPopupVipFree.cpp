/*
 * Fills the check-in view from the player's VIP streak and the streak table each time it opens.
 */
#include "game/economy/vip/UIPopupVipFree.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/vip/VipInfo.h"
#include "game/ui/localization/Words.h"

FIELDS(UIVipFreeView, BASE(UIView), textTodayPoints, textDayStreak, textTomorrowPoints)
FIELDS(UIPopupVipFree, BASE(UIWindow))

void UIVipFreeView::OnOpen() {
    UIView::OnOpen();
    // The streak is zero-based: at 4, today's points are those of day 4, tomorrow's those of day
    // 5, and the label says 5.
    int streak = Player::Vip()->vipStreak;
    auto points = [](int day) { return Format("+{0}", Database::PlayerDatabase()->GetVipStreakData(day).amount); };
    textTodayPoints->SetText(points(streak));
    textTomorrowPoints->SetText(points(streak + 1));
    textDayStreak->SetText(Words("reward_day", streak + 1));
}
