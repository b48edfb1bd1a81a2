/*
 * Declares two buttons that end a wait at a price. Each keeps its target between calls: the
 * construction button the environment it listens to, the recovery button the hero found when
 * ShouldShow last ran its lookup.
 */
#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"

struct HandledNetworkResponse;
struct HeroServerDataItem;
namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// Ends a construction at once for sapphires.
class UIButtonFinishNow : public UIButtonEnvironment {
public:
    Ref<Label> textRubies, textHeader;
    // Null while no listener is attached; Subscribe and Unsubscribe keep the two in step.
    Ref<Velmo::Environment> selection;

    void OnInstantComplete();
    // A value of 0 hides the price and shows the header.
    void SetRubies(int rubies);
    bool HasFreeUpgradeCondition(Ptr<Velmo::Environment> selection);
    void SetHeader(const std::string& value) { textHeader->SetText(value); }
    void Subscribe(Ptr<Velmo::Environment> environment);
    void Unsubscribe();
    void OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void Show(float delay) override;
    void Hide() override;
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
    void OnEnabled() override;
    void OnDestroyed() override;

private:
    // Static, so a late answer doesn't depend on the button.
    static void OnFinished(HandledNetworkResponse& answer, Ptr<Velmo::Building> building);
};

// Ends the recovery of the hero on the selected altar for sapphires.
class UIButtonRegenrationTime : public UIButtonEnvironment {
public:
    Ref<Label> textPrice;
    Ref<Image> iconResource;
    // Null when the altar has no hero, which gives a price of 0.
    Shared<HeroServerDataItem> hero;
    float timer = 0;  // seconds since the price was refreshed

    void UpdatePrice();
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
    void OnFrame() override;

private:
    void OnConfirmed(bool yes);
};
