/*
 * Declares the film's player, its subtitles and the filler that skips it. PromoVideo owns the
 * sequence and the download; the other two hold a reference back to it, one to read the player's
 * time, the other to report a touch.
 */
#pragma once
#include "engine/sound/VideoPlayer.h"
#include "game/Game.h"

class PromoVideo;

struct SubtitlesContainerItem {
    std::string key;
    int start = 0;  // whole seconds, the last one included
    int end = 0;
};
struct SubtitlesContainer {
    List<SubtitlesContainerItem> subtitles;
};

class PromoVideoSubtitles : public Component {
public:
    Ref<Label> Subtitles;
    Ref<PromoVideo> _promoVideo;
    bool doSubtitles = false;
    // Starts at -1 so that second 0 already counts as a change.
    int lastSecond = -1;
    Shared<SubtitlesContainer> _subtitles;
    std::string lastText;

    void OnSubtitlesReceived(const std::string& data);
    void Initialize();
    void Stop();

    void OnFrame() override;
};

// The film that a new player sees first, with subtitles and a way to skip it.
class PromoVideo : public Component {
public:
    static Ref<PromoVideo> Instance;
    // False from Load until the download has ended, whether it succeeded or not.
    static Lasting<bool> CanPlay;

    Ref<SceneObject> Content;
    Ref<SceneObject> VideoContent;
    Ref<CanvasGroup> Fader;
    Ref<CanvasGroup> SkipButtonContainer;
    Ref<engine::VideoPlayer> player;
    Ref<CanvasGroup> AudioIcon;
    std::string PromoVideoReference;
    std::string clip;
    Ref<PromoVideoSubtitles> _subtitles;
    // Held from Load until Release, so the film stays loaded while it is shown.
    engine::AnyAssetHandle stored;
    std::function<void()> callback;

    static bool IsRequired();
    void Load();
    void PrepareToPlay();
    void PrepareToPlay(std::function<void()> whenDoneAction);
    void PlayVideo();
    void OnSkipVideo();
    void OnBackgroundClickVideo();
    void CheckStatus();
    void CheckStatusx();

    void OnCreated() override;

private:
    Routine PlayWhenLoaded();
    void OfferSkipping();
    void OnFinish(bool skipped);
    void Leave(bool skipped);
    void Release();

    // True from the first call of OnFinish until the next PrepareToPlay.
    bool finishing_ = false;
};

// Skips the film at the first touch.
class PromoVideoFiller : public Component {
public:
    Ref<PromoVideo> _promoVideo;
    Ref<Image> Filler;
    bool isDone = false;

    void FadeInFiller(float time);
    void FadeOutFiller(float time);

    void OnEnabled() override;
    void OnFrame() override;

private:
    void Fade(float alpha, float time);
};
