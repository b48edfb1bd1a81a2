/*
 * Turns interface actions into sounds. A button's own data takes precedence over the shared click,
 * and the shared posts stay silent while MiddlewareAudio has no Instance.
 */
#include "game/ui/UISounds.h"

#include "game/account/MiddlewareAudio.h"

static void PostClick(const char* kind) {
    if (auto audio = MiddlewareAudio::Instance) audio->PlayUIClickEvent({"Button", kind});
}

void UISounds::Click(Ptr<MiddlewareUIButtonData> own) {
    if (own) return own->PlayClick();
    PostClick("Click");
}
void UISounds::LockedButton() { engine::SoundEvent("uiLockedButton").Post(); }
void UISounds::OpenWindow() { PostClick("Open"); }
void UISounds::CloseWindow() { PostClick("Close"); }
