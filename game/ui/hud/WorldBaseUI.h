#pragma once
#include "game/ui/hud/UIGameBase.h"

class UIGameButton;

// The heads-up display of one kind of world: a main content and the panels on it, which come and go as a group.
//
// `ignoreChatFade` leaves the panels alone that stay when the chat opens.
class WorldBaseUI : public Component {
public:
    Ref<SceneObject> _mainContent;
    List<Ref<UIGameBase>> Elements;  // none given: all panels below, in their order

    void Toggle(bool active);
    void FadeInHome(bool ignoreChatFade = false);
    void FadeInHomeNoDelay(bool ignoreChatFade);
    void FadeOutHome(bool ignoreChatFade);
    void FadeInHomeInstant(bool ignoreChatFade);
    void FadeOutHomeInstant();
    void FadeInHomeAndHideStuffShouldBeHidden();
    void FadeInHomeAndHideStuffShouldBeHiddenV2();
    // Only the panels of one side of the screen.
    void FadeOutHome(OrientationType side, bool ignoreChatFade);
    void FadeInHome(OrientationType side, bool ignoreChatFade);
    void FadeInHomeInstant(OrientationType side, bool ignoreChatFade);
    void FadeOutHomeInstant(OrientationType side, bool ignoreChatFade);
    void FadeOutLeft(bool ignoreChatFade) { FadeOutHome(OrientationType::Left, ignoreChatFade); }
    void FadeOutRight(bool ignoreChatFade) { FadeOutHome(OrientationType::Right, ignoreChatFade); }
    void FadeInLeft(bool ignoreChatFade) { FadeInHome(OrientationType::Left, ignoreChatFade); }
    void FadeInRight(bool ignoreChatFade) { FadeInHome(OrientationType::Right, ignoreChatFade); }
    void ToggleMainContent(bool on, bool instant);

    // Home buttons that never come back by a group operation.
    static bool ShouldDisableElement(Ptr<const UIGameButton> button);

    void OnCreated() override;
};
