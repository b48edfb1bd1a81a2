#pragma once
#include "game/Game.h"

class CharacterData;
class RequirementsContainer;
class UIGameButton;
class UIUnit;

// The card of a hero, soldier or machine: what it does now, and what its next level costs or where it is learnt.
class UIElementPlatformGeneric : public Component {
public:
    Ref<CharacterData> assignedData;
    Ref<UIGameButton> gameButton;
    Ref<UIUnit> unit;
    Ref<Label> textName, textCharacterState, textLocked;
    Ref<RequirementsContainer> costs;
    std::function<void(Ptr<CharacterData>)> onChosen;
    int shownSeconds = 0;  // of its research or recovery

    void Initialize(Ptr<CharacterData> data);
    void Refresh();
    void OnButtonClick() { onChosen(assignedData); }
    int SecondsLeft() const;

    void OnFrame() override;
};

// A hero's picture that bobs over a spot in the world.
class HeroPin : public Component {
public:
    Ref<engine::SpriteRenderer> heroIcon;
    Ref<SceneObject> holderHero, holderTarget;

    void OnSetIcon(Ptr<Sprite> heroSprite);
    void OnShowPin();
    void OnHidePin();
    void OnRemove() { Object()->Destroy(); }
    void OnFrame() override;
};
