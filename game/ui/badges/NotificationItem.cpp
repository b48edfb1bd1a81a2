#include "game/ui/badges/NotificationItem.h"

ENUM(RewardAnimationType, Default, OnlyText, RewardAmount, RewardProgress, ErrorText, YellowText)
FIELDS(NotificationItem, BASE(Component), _background, outline, baseRect, baseCanvas, textNormal, textError, textYellow,
       holderReward, textRewardName, textRewardAmount, textRewardLevel, imageReward, _infoBckgColor, _errorBckgColor,
       _rewardBckgColor, infoBckgAccentColor, errorBckgAccentColor, rewardBckgAccentColor)

void NotificationItem::OnForceTimeReduce() { timeAlive = std::min(timeAlive, 1.0f); }
void NotificationItem::OnRemoveItem() { UNBUILT; }
void NotificationItem::OnParseNotif(const Shared<RewardConstruction>& notifData) { UNBUILT; }
bool NotificationItem::hasTheSameMessage(const std::string& textValue) const {
    return textNormal->Text() == textValue || textError->Text() == textValue;
}
void NotificationItem::OnLateFrame() { UNBUILT; }
void NotificationItem::OnDisabled() { OnRemoveItem(); }
