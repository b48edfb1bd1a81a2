#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"

struct HeroServerDataItem;
namespace Velmo {
class Environment;
}  // namespace Velmo

// Cancels a construction or an obstacle's removal.
class UIEnvButtonCancel : public UIButtonEnvironment {
public:
    Ref<Velmo::Environment> _environment;

    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// Ends a hero's recovery for sapphires; it is set up by whoever shows it.
class UIButtonPayForTimer : public UIButtonEnvironment {
public:
    Ref<Label> timerText, priceText;
    Ref<Image> currencyImage, backgroundImage;
    Ref<SceneObject> capoHealContainer, ShimmerEffect;
    Shared<HeroServerDataItem> capoInstance;
    int openType = 0;  // 1: hero, 2: follower, 3: artillery
    int _tempCost = 0;

    void Initialize(const Shared<HeroServerDataItem>& hero);
    void OnAction();
};

// Leads to the window that assigns a hero to the altar.
class UIButtonEnvironmentAssignCapo : public UIButtonEnvironment {
public:
    bool isHeal = false;
    Ref<Image> _icon;
    Ref<Sprite> _assignSprite, _changeSprite;
    Ref<SceneObject> holderHealing, holderElse;

    void OnShow() override;
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};
