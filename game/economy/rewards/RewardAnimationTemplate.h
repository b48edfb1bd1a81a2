/*
 * Declares the panel that shows a reward with its picture, name and running amount. Its static
 * functions need no panel, so other code can ask for the name and picture of a reward alone.
 */
#pragma once
#include "game/Game.h"

class IntTextValue;
struct RewardConstruction;

// One picture holder of the panel and the name it is found by. That name is a group such as
// "specs", not always the type of the reward.
struct RewardAnimationReferences {
    std::string rewardType;
    Ref<Image> rewardImageHolder;
};

// The animated panel of a reward, and the names and pictures of rewards that aren't items.
class RewardAnimationTemplate : public Component {
public:
    struct Attributes {
        std::string name;
        Ref<Sprite> image;
        // Puts an x before the amount, as in x5.
        bool showXindicator = false;
        std::string specialValText;
    };

    Ref<Image> MovingGlowCustomMaskImage;
    Ref<IntTextValue> valueAmount;
    Ref<Label> valueName, specialValueText;
    List<Shared<RewardAnimationReferences>> rewardReferences;
    Ref<IntTextValue> progressAmount;
    Ref<Label> progressName;
    int tempAmount = 0;

    static Attributes GetAttributes(const Shared<RewardConstruction>& reward);
    Shared<RewardAnimationReferences> GetContainerType(const std::string& type) const;
    Shared<RewardAnimationReferences> GetContainerByItsName(const std::string& name) const;
    void ToggleVisualContainer(const Shared<RewardAnimationReferences>& container);
    // Decides whether specialValueText is visible.
    static bool IsPack(const std::string& type) {
        return type == "booster" || type == "cashPack" || type == "vipPoints" || type == "elixir_packs";
    }
    void InitializeTemplate1(const Shared<RewardConstruction>& record);
    void InitializeTemplate3(const Shared<RewardConstruction>& record);
    void StartCountProgress();
    void AnimationIsDone();
};
