#include "game/economy/rewards/RewardAnimationTemplate.h"

#include "game/ui/widgets/NumberTexts.h"

FIELDS(RewardAnimationReferences, rewardType, rewardImageHolder)
FIELDS(RewardAnimationTemplate, BASE(Component), MovingGlowCustomMaskImage, valueAmount, valueName, specialValueText,
       rewardReferences, progressAmount, progressName)
OPERATIONS(RewardAnimationTemplate, StartCountProgress, AnimationIsDone)
FIELDS(RewardAnimationTemplate::Attributes, name, image, showXindicator, specialValText)

RewardAnimationTemplate::Attributes RewardAnimationTemplate::GetAttributes(const Shared<RewardConstruction>& reward) {
    return UNBUILT;
}
Shared<RewardAnimationReferences> RewardAnimationTemplate::GetContainerType(const std::string& type) const {
    return UNBUILT;
}
Shared<RewardAnimationReferences> RewardAnimationTemplate::GetContainerByItsName(const std::string& name) const {
    return UNBUILT;
}
void RewardAnimationTemplate::ToggleVisualContainer(const Shared<RewardAnimationReferences>& container) { UNBUILT; }
void RewardAnimationTemplate::InitializeTemplate1(const Shared<RewardConstruction>& record) { UNBUILT; }
void RewardAnimationTemplate::InitializeTemplate3(const Shared<RewardConstruction>& record) { UNBUILT; }
void RewardAnimationTemplate::StartCountProgress() { UNBUILT; }
void RewardAnimationTemplate::AnimationIsDone() { UNBUILT; }
