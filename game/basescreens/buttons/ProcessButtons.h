#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"

class DataObject;
struct HeroServerDataItem;

namespace Velmo {
class Environment;
}

// Ends a construction at once for sapphires.
class UIButtonFinishNow : public UIButtonEnvironment {
public:
    Ref<Label> textRubies, textHeader;
    Ref<Velmo::Environment> selection;

    void OnInstantComplete();
    void SetRubies(int rubies);
    bool HasFreeUpgradeCondition(Velmo::Environment* selection);
    void SetHeader(const std::string& value) { textHeader->SetText(value); }
    void Subscribe(Velmo::Environment* environment);
    void Unsubscribe();
    void OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void Show(float delay) override;
    void Hide() override;
    void OnEvent() override;
    void OnEnabled() override;
    void OnDestroyed() override;
};

// Ends Mira's recovery for sapphires.
class UIButtonRegenrationTime : public UIButtonEnvironment {
public:
    Ref<Label> textPrice;
    Ref<Image> iconResource;
    Shared<HeroServerDataItem> mira;
    float timer = 0;  // seconds since the price was refreshed

    void UpdatePrice();
    void OnEvent() override;
    bool ShouldShow(Velmo::Environment* environment) override;
    void OnFrame() override;
};

// Cancels a construction or an obstacle's removal.
class UIEnvButtonCancel : public UIButtonEnvironment {
public:
    Ref<Velmo::Environment> _environment;

    void OnEvent() override;
    bool ShouldShow(Velmo::Environment* environment) override;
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
    bool ShouldShow(Velmo::Environment* environment) override { return false; }
};
