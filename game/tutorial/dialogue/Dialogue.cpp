/*
 * Runs two small speech displays: a hero's timed words in battle and a bubble that glides after
 * the mascot. The hero's words switch their component on when shown and off when hidden, and
 * OnFrame counts down in between. The bubble is opened, filled and closed from outside and moves
 * by itself only to follow its target.
 */
#include "game/tutorial/dialogue/Dialogue.h"

#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/hud/DisplayHelpers.h"

FIELDS(InGameHeroDialogue, Toggler, dialogueText, fader, fadeSpeed)
OPERATIONS(InGameHeroDialogue, Hide, Test)
FIELDS(Dialogue, _textDialogue, _gradientFade, _diealogueFade, _popBubbleFade, bubblePanel, panda)
OPERATIONS(Dialogue, SetDialogue, HideText, Close)

void InGameHeroDialogue::ShowDialogue(const std::string& text, float time) {
    SetEnabled(true);
    timer = time;
    dialogueText->SetText(text);
    // An unfinished fade-out would otherwise switch the toggler off under the new words.
    Tweens::Cancel(fader);
    if (Toggler->IsActive()) return fader->SetAlpha(1);
    Toggler->SetActive(true);
    fader->SetAlpha(0);
    Tweens::Alpha(fader, 1, fadeSpeed);
}
void InGameHeroDialogue::Hide(bool instant) {
    SetEnabled(false);
    Tweens::Cancel(fader);
    if (instant) return Toggler->SetActive(false);
    Tweens::Alpha(fader, 0, fadeSpeed).OnComplete([this] { Toggler->SetActive(false); });
}
void InGameHeroDialogue::OnFrame() {
    // Words shown with a time of zero or less stay until Hide is called.
    if (timer <= 0) return;
    timer -= Time::Delta();
    if (timer <= 0) Hide(false);
}

void Dialogue::Open() {
    _popBubbleFade->FadeAlpha(0.9f);
    _diealogueFade->FadeAlpha(1);
    _textDialogue->Object()->Need<GraphicFader>()->FadeAlpha(1);
}
void Dialogue::Open(const std::string& message) {
    Open();
    _diealogueFade->FadeAlpha(0, 1);
    _textDialogue->SetText(message);
}
void Dialogue::SetDialogue(const std::string& message) {
    if (_textDialogue) _textDialogue->SetText(message);
}
void Dialogue::HideText() {
    _popBubbleFade->FadeAlpha(0);
    _diealogueFade->FadeAlpha(0);
}
void Dialogue::Close() {
    HideText();
    _textDialogue->Object()->Need<GraphicFader>()->FadeAlpha(0);
}
void Dialogue::OnFrame() {
    if (!panda) return;
    Vector3 place = Object()->Position(), target = panda->followPoint->Position();
    // A frame of 0.02 s covers a tenth of the gap; from 0.2 s on, the clamp lands the bubble on
    // the target without overshooting.
    Vector3 near = Lerp(place, target, Clamp01(Time::Delta() * 5));
    Object()->SetPosition({near.x, near.y, place.z});
}
