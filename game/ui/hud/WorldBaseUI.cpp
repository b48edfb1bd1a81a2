#include "game/ui/hud/WorldBaseUI.h"

FIELDS(WorldBaseUI, BASE(Component), _mainContent, Elements)
OPERATIONS(WorldBaseUI, Toggle, FadeOutLeft, FadeOutRight, FadeInLeft, FadeInRight)

void WorldBaseUI::Toggle(bool active) {
    UNBUILT;
}
void WorldBaseUI::FadeInHome(bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::FadeInHomeNoDelay(bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::FadeOutHome(bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::FadeInHomeInstant(bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::FadeOutHomeInstant() {
    UNBUILT;
}
void WorldBaseUI::FadeInHomeAndHideStuffShouldBeHidden() {
    UNBUILT;
}
void WorldBaseUI::FadeInHomeAndHideStuffShouldBeHiddenV2() {
    UNBUILT;
}
void WorldBaseUI::FadeOutHome(OrientationType side, bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::FadeInHome(OrientationType side, bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::FadeInHomeInstant(OrientationType side, bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::FadeOutHomeInstant(OrientationType side, bool ignoreChatFade) {
    UNBUILT;
}
void WorldBaseUI::ToggleMainContent(bool on, bool instant) {
    UNBUILT;
}
bool WorldBaseUI::ShouldDisableElement(const UIGameButton* button) {
    return UNBUILT;
}
