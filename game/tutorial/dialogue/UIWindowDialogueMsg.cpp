/*
 * Cuts a text into short pages and shows them one tap at a time, with a speaker's picture and name
 * beside them. `Initialize` stores the callbacks, opens the window and then fills its view. The
 * last tap goes through `Back`, which reports that all is told, and then closes the controller.
 */
#include "game/tutorial/dialogue/UIWindowDialogueMsg.h"

#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"

FIELDS(UIDialogueView, BASE(UIView), txtDescriptions, imageTalker, spritesTalker, txtTalker, nameplate, namesTalker,
       maxLengthDescription)
OPERATIONS(UIDialogueView, OnBtnTapToContinueClicked)
ENUM(UIWindowDialogueMsg_EDialogueType, Mission)
FIELDS(UIWindowDialogueMsg, BASE(UIWindow))

// Pages of whole words that stay below the length. A word that is too long for any page has one of its own.
static List<std::string> Pages(const std::string& text, int maximum) {
    List<std::string> pages;
    for (auto& word : Split(text, ' ')) {
        // Double spaces give empty words. A text of nothing but spaces gives no page at all.
        if (word.empty()) continue;
        // With a maximum of 50, a page of 40 takes a word of 8 (40 + 1 + 8 = 49), but a word of 9
        // makes 50 and begins a new page.
        if (!pages.Empty() && Length16(pages.Last() + " " + word) < maximum)
            pages.Last() += " " + word;
        else
            pages.Add(word);
    }
    return pages;
}

void UIDialogueView::Init(const std::string& text, int artID, int type, std::function<void()> onDone) {
    descriptions = text;
    engineerArtID = artID;
    doneCallback = std::move(onDone);
    listDescriptions = Pages(text, maxLengthDescription);
    totalChatBoxToShow = listDescriptions.Count();
    counterChatBoxShowed = 0;
    shownSince = Time::UnscaledNow();
    ShowPage();
}

void UIDialogueView::ShowPage() {
    // Without pages the label keeps what it had, and the first accepted tap ends the dialogue.
    if (counterChatBoxShowed < totalChatBoxToShow) txtDescriptions->SetText(listDescriptions[counterChatBoxShowed]);
    // Art ids count from 1: 3 is `spritesTalker[2]`. Zero, negative or too large means a speaker
    // drawn by chance, anew for each page.
    if (engineerArtID > 0 && engineerArtID <= spritesTalker.Count())
        return ShowTalker(spritesTalker[engineerArtID - 1]);
    // Drawn pictures leave this list, so nobody comes twice before it is empty and filled again.
    if (spritesRandomTalker.Empty()) spritesRandomTalker = spritesTalker;
    if (spritesRandomTalker.Empty()) return;
    int drawn = Random::Shared().Range(0, spritesRandomTalker.Count());
    ShowTalker(spritesRandomTalker[drawn]);
    spritesRandomTalker.RemoveAt(drawn);
}

void UIDialogueView::ShowTalker(Ptr<Sprite> talker) {
    imageTalker->SetSprite(talker);
    // The picture's place finds the name, so `namesTalker` needs an entry for each picture.
    const std::string& name = namesTalker[spritesTalker.IndexOf(talker)];
    txtTalker->SetKey(name);
    for (auto& speaker : Tutorial::Instance()->SpeakersData)  // the same colours as in the first lessons
        if (speaker->SpeakerName == name) nameplate->SetColor(speaker->color);
}

void UIDialogueView::OnBtnTapToContinueClicked() {
    if (!IsCurrent()) return;                            // it fades out already
    if (Time::UnscaledNow() - shownSince < 0.5) return;  // whoever was sending soldiers hasn't seen it yet
    // Of three pages, the first two taps show indices 1 and 2, and the third ends it.
    if (++counterChatBoxShowed < totalChatBoxToShow) return ShowPage();
    Back();
    controller->Close();
}
void UIDialogueView::Back() {
    if (doneCallback) doneCallback();
}

void UIWindowDialogueMsg::Initialize(const std::string& desc, int engineerArtID, std::function<void()> doneCallback,
                                     std::function<void()> closeCallback, UIWindowDialogueMsg_EDialogueType type) {
    this->doneCallback = std::move(doneCallback);
    callback = std::move(closeCallback);
    Open();
    // The base `Close` is called by name to pass over the override below: `callback` doesn't run
    // from here, before `doneCallback`.
    ViewInstance<UIDialogueView>()->Init(desc, engineerArtID, int(EDialogueType::Mission), Bound(this, [this] {
                                             UIWindow::Close();
                                             if (this->doneCallback) this->doneCallback();
                                         }));
}
void UIWindowDialogueMsg::Close() {
    UIWindow::Close();
    // Emptied before the call, so closing again, even from within the callback, doesn't run it
    // twice.
    if (auto whenClosed = std::exchange(callback, {})) whenClosed();
}
