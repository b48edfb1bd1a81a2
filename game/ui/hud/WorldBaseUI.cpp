#include "game/ui/hud/WorldBaseUI.h"

#include "game/core/hub/GameUI.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(WorldBaseUI, _mainContent, Elements)
OPERATIONS(WorldBaseUI, Toggle, FadeOutLeft, FadeOutRight, FadeInLeft, FadeInRight)

void WorldBaseUI::OnCreated() {
    if (Elements.Empty())
        for (auto* panel : Object()->GetAllBelow<UIGameBase>(true)) Elements.Add(panel);
}

bool WorldBaseUI::ShouldDisableElement(Ptr<const UIGameButton> button) {
    static const Set<std::string> never{"Home/Vip", "Home/Achievements", "Home/Inventory", "Home/City"};
    return button && never.Contains(button->elementId);
}

static bool NeverComesBack(const UIGameBase& panel) {
    return WorldBaseUI::ShouldDisableElement(panel.Object()->Get<UIGameButton>());
}

// The panels that a call means, first to last or last to first.
template <class Test>
static List<UIGameBase*> Panels(const List<Ref<UIGameBase>>& elements, bool backwards, Test test) {
    List<UIGameBase*> found;
    for (auto& panel : elements)
        if (panel && test(*panel)) found.Add(panel);
    if (backwards) found.Reverse();
    return found;
}

void WorldBaseUI::Toggle(bool active) {
    for (auto* panel : Panels(Elements, false, [](auto&) { return true; })) panel->Toggle(active);
}

// ---- All that belong to the home screen ----------------------------------------------------------------------------

void WorldBaseUI::FadeInHome(bool ignoreChatFade) {
    for (auto* panel : Panels(Elements, false, [&](auto& panel) {
             return panel.IncludeInHomeScreen && !(ignoreChatFade && panel.IgnoreFromChatToggle) &&
                    !NeverComesBack(panel);
         }))
        panel->FadeIn();
    ToggleMainContent(true, false);
}

void WorldBaseUI::FadeInHomeInstant(bool ignoreChatFade) {
    for (auto* panel : Panels(Elements, true, [&](auto& panel) {
             return panel.IncludeInHomeScreen && !(ignoreChatFade && panel.IgnoreFromChatToggle) &&
                    !NeverComesBack(panel);
         }))
        panel->FadeInInstant();
    ToggleMainContent(true, true);
}

void WorldBaseUI::FadeInHomeNoDelay(bool ignoreChatFade) { ToggleMainContent(true, false); }
void WorldBaseUI::FadeOutHome(bool ignoreChatFade) { ToggleMainContent(false, false); }

void WorldBaseUI::FadeOutHomeInstant() {
    for (auto* panel : Panels(Elements, true, [](auto&) { return true; })) panel->FadeOutInstant();
    ToggleMainContent(true, true);
}

// While a window covers the display it stays as it is; the training of units lies beside it.
static bool IsCovered() {
    if (!Tutorial::IsDone() || !GameUI::IsAnyWindowOpen()) return false;
    Ptr<UIWindow> window = GameUI::GetCurrentOpenWindow();
    return !window || !window->IsKindOf("UIWindowTrainUnits");
}

static void ShowHomePanelsOnly(WorldBaseUI& display, bool alsoShownOnes) {
    if (IsCovered()) return;
    for (auto* panel : Panels(display.Elements, false, [](auto& panel) { return !NeverComesBack(panel); })) {
        if (!panel->IncludeInHomeScreen)
            panel->FadeOutInstant();
        else if (alsoShownOnes || !panel->IsShown)
            panel->FadeIn();
    }
    display.ToggleMainContent(true, true);
}
void WorldBaseUI::FadeInHomeAndHideStuffShouldBeHidden() { ShowHomePanelsOnly(*this, true); }
void WorldBaseUI::FadeInHomeAndHideStuffShouldBeHiddenV2() { ShowHomePanelsOnly(*this, false); }

// ---- Those of one side ---------------------------------------------------------------------------------------------

static bool StandsOn(const UIGameBase& panel, OrientationType side, bool ignoreChatFade) {
    return panel.DesignAligment == side && !(ignoreChatFade && panel.IgnoreFromChatToggle);
}

void WorldBaseUI::FadeOutHome(OrientationType side, bool ignoreChatFade) {
    for (auto* panel : Panels(Elements, true, [&](auto& panel) { return StandsOn(panel, side, ignoreChatFade); }))
        panel->FadeOut();
}
void WorldBaseUI::FadeOutHomeInstant(OrientationType side, bool ignoreChatFade) {
    for (auto* panel : Panels(Elements, true, [&](auto& panel) { return StandsOn(panel, side, ignoreChatFade); }))
        panel->FadeOutInstant();
}
void WorldBaseUI::FadeInHome(OrientationType side, bool ignoreChatFade) {
    for (auto* panel : Panels(Elements, false, [&](auto& panel) {
             return StandsOn(panel, side, ignoreChatFade) && panel.IncludeInHomeScreen && !NeverComesBack(panel);
         }))
        panel->FadeInNoDelay();
}
void WorldBaseUI::FadeInHomeInstant(OrientationType side, bool ignoreChatFade) {
    for (auto* panel : Panels(Elements, true, [&](auto& panel) {
             return StandsOn(panel, side, ignoreChatFade) && panel.IncludeInHomeScreen && !NeverComesBack(panel);
         }))
        panel->FadeInInstant();
}

// ---- The main content ----------------------------------------------------------------------------------------------

void WorldBaseUI::ToggleMainContent(bool on, bool instant) {
    static constexpr float seconds = 0.25f;
    if (!_mainContent) return;
    Tweens::Cancel(_mainContent);
    auto group = _mainContent->Need<CanvasGroup>();
    if (instant) {
        group->SetTouchable(on);
        _mainContent->SetLocalScale(1);
        group->SetAlpha(on ? 1 : 0);
        return;
    }
    Tweens::Scale(_mainContent, on ? 1 : 1.1f, seconds)
        .Easing(on ? engine::Ease::BackOut : engine::Ease::BackIn)
        .Unscaled();
    Tweens::Fade(group, on, seconds).Unscaled();
}
