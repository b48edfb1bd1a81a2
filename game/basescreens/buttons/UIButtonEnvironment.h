#pragma once
#include "game/Game.h"

class CharacterData;
class Trap;
class UIButtonEnvironmentGeneric;
enum class CharacterGroup;
enum class ResourceType;

namespace Velmo {
class Building;
class Environment;
class Producer;
}  // namespace Velmo

// The unit that a building stands for: its upgrade is the unit's. None for most.
Ptr<CharacterData> UnitOf(Ptr<Velmo::Building> building);

// A button of the bar below a selected object. The bar asks `ShouldShow`, shows the chosen ones in their order, and
// hides them again; a press runs `OnEvent`. What a button works on is usually the game's one selection.
class UIButtonEnvironment : public Component {
public:
    Ref<UIRect> Content;
    bool isEnabled = false;  // from Show until Hide

    virtual void Show(float delay);
    virtual void Hide();
    virtual void OnShow() {}
    virtual void OnEvent() {}
    virtual void OnResourcesChanged(int resourceType) {}
    virtual void OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    virtual bool ShouldShow(Ptr<Velmo::Environment> environment) { return false; }
};

// A kind of button that code adds to the bar by itself.
class EnvButtonBase {
public:
    virtual ~EnvButtonBase() = default;
    virtual Ptr<Sprite> Icon() = 0;
    virtual bool CanShow(Ptr<Velmo::Environment> env) = 0;
    virtual void Execute(Ptr<Velmo::Environment> env) = 0;
    virtual void Init(Ptr<Velmo::Environment> env, Ptr<UIButtonEnvironmentGeneric> button) {}
};

class UIButtonEnvironmentGeneric : public UIButtonEnvironment {
public:
    Ref<Image> icon;
    Ptr<EnvButtonBase> data = nullptr;
    static List<Shared<EnvButtonBase>> allData;  // one of each kind; the game has none now

    static List<Ref<UIButtonEnvironmentGeneric>> GetButtonsToShow(Ptr<Velmo::Environment> env, Ptr<SceneObject> parent);
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override { return true; }
};

// ---- Those that need no more than a few lines

class UIButtonArtilleryResearch : public UIButtonEnvironment {
public:
    void Initialize(CharacterGroup group) {}
    void OnEvent() override;
};

class UIButtonBoost : public UIButtonEnvironment {
public:
    Ref<Label> textHeader, textTimer, textPrice, textTime;
    bool showTimeLeft = false;

    void SetBarackBoost(bool onlyTimeLeft);
    bool SetProducer(Ptr<Velmo::Producer> producer);
    void OnEvent() override;
};

class UIButtonBuilderManager : public UIButtonEnvironment {};

class UIButtonCancelEnvironment : public UIButtonEnvironment {
public:
    Ref<Image> iconBase;

    void SetIconBase(Ptr<Sprite> sprite) { iconBase->SetSprite(sprite); }
};

class UIButtonChangeLayout : public UIButtonEnvironment {
public:
    void OnEvent() override;
};

// Collects all producers of a resource, at most once a second.
class UIButtonCollectProducer : public UIButtonEnvironment {
public:
    Ref<Image> icon;
    Ref<Label> label;
    Ref<Velmo::Producer> producer;
    float lastPress = -1;

    void SetProducer(Ptr<Velmo::Producer> producer);
    void RefreshIcon();
    void RefreshLabel();
    void OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void OnEvent() override;
    void OnResourcesChanged(int resourceType) override;
    void Hide() override;
    void OnDestroyed() override;
};

class UIButtonEnvironmentFamily : public UIButtonEnvironment {
public:
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

class UIButtonEnvironmentInfo : public UIButtonEnvironment {
public:
    Ref<Label> label;
    Ref<SceneObject> iconHome;

    void OnShow() override;
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

class UIButtonEnvironmentRearmAllTraps : public UIButtonEnvironment {
public:
    Ref<CanvasGroup> imagesToGray;
    Ref<Image> stateIcon;
    Ref<Label> textFixAll, textAllReady, textPrice;

    void OnShow() override;
};

class UIButtonEnvironmentRearmTrap : public UIButtonEnvironment {
public:
    Ref<Trap> trap;
    Ref<Image> iconResource;

    void SetResourceIcon(ResourceType resourceType);
    void Hide() override;
    void OnEvent() override;
};

class UIButtonOpenVip : public UIButtonEnvironment {
public:
    List<Ref<Graphic>> assets;  // grey until VIP is unlocked

    void OnShow() override;
    void OnEvent() override;
};

class UIButtonRotate : public UIButtonEnvironment {
public:
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

class UIButtonSelectRow : public UIButtonEnvironment {};

// Lets a defence lie down or stand up.
class UIButtonSwitch : public UIButtonEnvironment {
public:
    Ref<Image> icon;
    Ref<Sprite> spriteLayDown, spriteStandUp, spriteLayDownInfernalTower, spriteStandUpInfernalTower;

    void RefreshIcon();
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
    void OnEnabled() override;
};

class UIButtonUpgradeRow : public UIButtonEnvironment {
public:
    Ref<Label> textPrice;

    void OnResourcesChanged(int resourceType) override;
};

class UIButtonUpgradeWeapons : public UIButtonEnvironment {
public:
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
    void OnEvent() override;
};
