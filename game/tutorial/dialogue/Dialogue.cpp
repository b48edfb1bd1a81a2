#include "game/tutorial/dialogue/Dialogue.h"

FIELDS(InGameHeroDialogue, Toggler, dialogueText, fader, fadeSpeed)
OPERATIONS(InGameHeroDialogue, Hide, Test)
FIELDS(Dialogue, _textDialogue, _gradientFade, _diealogueFade, _popBubbleFade, bubblePanel, panda)
OPERATIONS(Dialogue, SetDialogue, HideText, Close)

void InGameHeroDialogue::ShowDialogue(const std::string& text, float time) { UNBUILT; }
void InGameHeroDialogue::Hide(bool instant) { UNBUILT; }
void InGameHeroDialogue::OnFrame() { UNBUILT; }

void Dialogue::Open() { UNBUILT; }
void Dialogue::Open(const std::string& message) { UNBUILT; }
void Dialogue::SetDialogue(const std::string& message) { UNBUILT; }
void Dialogue::HideText() { UNBUILT; }
void Dialogue::Close() { UNBUILT; }
void Dialogue::OnFrame() { UNBUILT; }
