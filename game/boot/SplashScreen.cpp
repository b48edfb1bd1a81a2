/*
 * Runs what the player watches while waiting: the logo animation, the rotating hints, the
 * background pictures and the counter of a search. The four classes do not call each other;
 * UISplashScreen starts on its own first frame, while the others wait for calls to their show,
 * start and close methods. UISplashScreen and HintManager each keep one instance, and a later copy
 * destroys itself. Running tweens and routines are mostly stopped before new ones begin, so that
 * repeated calls do not overlap.
 */
#include "game/boot/SplashScreen.h"

#include "engine/ui/Layout.h"
#include "game/account/Audio.h"
#include "game/boot/Loading.h"
#include "game/ui/localization/Words.h"

FIELDS(UISplashScreen, _content, _black, _blackOver, logoLetter, logoWord, crown, glow)
FIELDS(HintManager, contentHolder, contentHolderCanvasGroup, hintText, hintList, showTime)
FIELDS(RandomBackgroundLoader, images, imagesBattle, image1, image2, fadeDuration, delayBetweenImages)
FIELDS(LoadingMM, canvas, textCounter)
OPERATIONS(LoadingMM, OnStartCounter, OnStopCounter)

using engine::Ease;

// ---- The logo ------------------------------------------------------------------------------------------------------

Ref<UISplashScreen> UISplashScreen::Instance;

void UISplashScreen::OnCreated() {
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
}

void UISplashScreen::OnFirstFrame() {
    if (!seen) PlayLogo();
}

void UISplashScreen::PlayLogo() {
    _black->SetActive(true);
    _content->Object()->SetActive(true);
    _content->SetAlpha(1);
    // The starting pose is set in full before any tween begins, since the delayed ones leave their
    // objects where they stand until their turn.
    logoLetter->SetAnchoredPosition({0, -25});
    logoLetter->Object()->SetLocalScale(100);
    logoWord->SetAnchoredPosition({-640, 0});
    crown->SetAnchoredPosition({0, -160});
    crown->Object()->SetLocalEuler({});
    glow->SetAlpha(0);
    _blackOver->Object()->SetActive(true);
    _blackOver->SetAlpha(1);

    // The delays form one timeline: the letter shrinks into place by 0.5 s, the crown arrives by
    // 0.75 s, letter and word part from 1 to 1.25 s, the crown tilts until 1.5 s, and everything
    // leaves from 3 to 3.25 s. A changed duration means moving the delays after it.
    Tweens::Alpha(_blackOver, 0, 0.75f);
    Tweens::Scale(logoLetter->Object(), 1, 0.5f);
    Tweens::MoveAnchoredY(crown, -100, 0.25f).Delay(0.5f).Easing(Ease::BackOut);
    Tweens::MoveAnchoredX(logoLetter, -300, 0.25f).Delay(1);
    Tweens::MoveAnchoredX(logoWord, 0, 0.25f).Delay(1);
    Tweens::RotateZ(crown->Object(), 17, 0.25f).Delay(1.25f).Easing(Ease::BackOut);
    Tweens::MoveAnchoredX(crown, -30, 0.25f).Delay(1.25f).Easing(Ease::BackOut);
    Tweens::Alpha(glow, 1, 2).Delay(1.5f).Easing(Ease::Punch);
    Tweens::Value(1, 0, 0.25f, [this](float left) { Leave(left); }).Owner(this).Delay(3).OnComplete([this] {
        Finish();
    });
    if (auto audio = MiddlewareAudio::Instance) audio->PlayTavrinIntro();
}

// Called with left running from 1 to 0. Halfway, at 0.5, logo and black are half transparent and
// the loading background stands at scale 1.5, on its way from 2 to 1.
void UISplashScreen::Leave(float left) {
    _content->SetAlpha(left);
    _black->Get<Image>()->SetColor(Color::Black.WithAlpha(left));
    if (Loading::instance) Loading::instance->background->SetLocalScale(1 + left);
}

void UISplashScreen::Finish() {
    for (auto& layer : {_content->Object(), _black.Get(), _blackOver->Object()}) layer->SetActive(false);
    // Set at the end and not at the start, so seen means that the logo has played through.
    seen = true;
    if (auto audio = MiddlewareAudio::Instance) audio->PlayVelmoIntro();
}

// ---- Hints ---------------------------------------------------------------------------------------------------------

Ref<HintManager> HintManager::instance;

void HintManager::OnCreated() {
    if (instance && instance != this) return Object()->Destroy();
    instance = this;
    Scenes::Keep(Object());
}

void HintManager::Show() {
    if (!instance) return;
    instance->Fade(true);
    instance->showHintText.Stop();
    instance->showHintText = instance->StartRoutine(instance->ShowHints());
}
void HintManager::Hide() {
    if (instance) instance->Fade(false);
}

// The bool doubles as the target alpha, 1 or 0. When hiding, the holder is switched off and the
// hints stop only after the 0.5 s fade, so the text does not vanish at once.
void HintManager::Fade(bool shown) {
    Tweens::Cancel(contentHolder);
    Tweens::Cancel(hintText);
    if (shown) contentHolder->SetActive(true);
    Tweens::Alpha(contentHolderCanvasGroup, shown, 0.5f).OnComplete([this, shown] {
        if (shown) return;
        contentHolder->SetActive(false);
        showHintText.Stop();
    });
}

Routine HintManager::ShowHints() {
    constexpr float Full = 0.39f, Change = 0.5f;
    // Tested between hints only, so a change of scene ends the loop after the current hint has run
    // out. Show has to be called with "Loading" already active, or no hint appears.
    while (Scenes::Active()->name == "Loading") {
        hintText->SetText(RandomHint());
        Tweens::Scale(hintText->Object(), 1, Change);
        Tweens::Alpha(hintText, Full, Change).From(0.0f);
        co_await Seconds(showTime);
        Tweens::Scale(hintText->Object(), 0.95f, Change);
        Tweens::Alpha(hintText, 0, Change);
        co_await Seconds(Change);
    }
}

// None comes back within the next three.
std::string HintManager::RandomHint() {
    // The drawn key goes to the end, and the last three places are never drawn from. With five
    // hints the choice is among places 0 and 1; a key put at place 4 needs three more draws to
    // reach 1. Four hints simply take turns, and three or fewer give an empty text.
    int choice = hintList.Count() - 3;
    if (choice < 1) return "";
    int index = Random::Shared().Range(0, choice);
    std::string key = hintList[index];
    hintList.RemoveAt(index);
    hintList.Add(key);
    return Words(key);
}

// ---- What lies behind the bar --------------------------------------------------------------------------------------

Ptr<Sprite> RandomBackgroundLoader::Draw() {
    // Draws without putting back, and refills when the list runs out, so a picture can repeat only
    // across a refill. The number of tries is bounded, so missing pictures cannot keep it looping;
    // the result may then be null, which Show accepts.
    for (int i = 0; i < images.Count(); i++) {
        if (listData.Empty()) listData = images;
        int index = Random::Shared().Range(0, listData.Count());
        Ref<Sprite> picture = listData[index];
        if (!picture) continue;
        listData.RemoveAt(index);
        return picture;
    }
    return nullptr;
}

void RandomBackgroundLoader::Put(Ptr<Image> image, Ptr<Sprite> picture) {
    image->Object()->Need<AspectFitter>()->SetRatio(picture->Size().x / picture->Size().y);
    image->SetSprite(picture);
}

// A picture that is missing leaves the one before; without any, what lies behind is seen.
void RandomBackgroundLoader::Show(Ptr<Sprite> first, Ptr<Sprite> second) {
    // A fade left from an earlier call would otherwise raise image2 again after it is set to 0
    // below.
    _tween1.Cancel();
    if (first) Put(image1, first);
    if (second) Put(image2, second);
    image1->SetAlpha(image1->GetSprite() ? 1 : 0);
    image2->SetAlpha(0);
}

void RandomBackgroundLoader::RandomSplashScreen() {
    auto first = Draw();
    Show(first, Draw());
}
// Fades to the second picture by itself after the delay, whereas RandomSplashScreen leaves it
// hidden until GoToRandomBG2.
void RandomBackgroundLoader::RandomHome() {
    RandomSplashScreen();
    _tween1 = Tweens::Alpha(image2, 1, fadeDuration).Delay(delayBetweenImages);
}
void RandomBackgroundLoader::RandomBattle() {
    // Only the first two battle pictures take part, however long the list is; an empty list leaves
    // the former picture.
    int present = std::min(imagesBattle.Count(), 2);
    Show(present ? imagesBattle[Random::Shared().Range(0, present)] : nullptr, nullptr);
}
void RandomBackgroundLoader::GoToRandomBG2(float progress) {
    // Below 0.9 the flag is not touched. The first call at or above it uses the flag up, so later
    // progress reports do not restart the fade.
    if (progress < 0.9f || !std::exchange(isRandomSplash, false)) return;
    _tween1.Cancel();
    _tween1 = Tweens::Alpha(image2, 1, fadeDuration / 2);
}
void RandomBackgroundLoader::OnClose() {
    listData.Clear();
    // Stops the fade and hides image2, while image1 keeps its picture.
    Show(nullptr, nullptr);
}

// ---- The time of a search -------------------------------------------------------------------------------------------

void LoadingMM::OnStartCounter() {
    canvas->SetAlpha(0);
    Tweens::Alpha(canvas, 1, 0.5f);
    secondsIn = 0;
    Count();
    // A second start without a stop would otherwise leave two repeats running and count two per
    // second.
    counting_.Stop();
    counting_ = Repeat([this] { Count(); }, 1, 1);
}
void LoadingMM::Count() {
    secondsIn++;
    // 3725 seconds give 1, then 125 / 60 = 2, then 5: "01:02:05".
    textCounter->SetText(Format("{0:00}:{1:00}:{2:00}", secondsIn / 3600, secondsIn % 3600 / 60, secondsIn % 60));
}
void LoadingMM::OnStopCounter() {
    Tweens::Alpha(canvas, 0, 0.5f);
    counting_.Stop();
}
