/*
 * Downloads the first-session film, shows it between two fades and hands control back through a
 * callback. Load fetches the film and raises CanPlay; PrepareToPlay with an action waits for that,
 * covers the screen with Fader and goes on to PlayVideo. The film's end and a skip both pass
 * through OnFinish, then Leave runs the action while Fader is at 1, and Release lets go of the
 * film once the cover has faded. PromoVideoFiller turns a touch into a skip, and
 * PromoVideoSubtitles follows the player's time. Load has to come before each showing, because
 * Release empties the clip.
 */
#include "game/boot/PromoVideo.h"

#include "engine/content/Catalogue.h"
#include "engine/draw/Texture.h"
#include "engine/input/Input.h"
#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/Player.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/Words.h"

FIELDS(SubtitlesContainerItem, key, start, end)
FIELDS(SubtitlesContainer, subtitles)
FIELDS(PromoVideoSubtitles, Subtitles, _promoVideo)
FIELDS(PromoVideo, Content, VideoContent, Fader, SkipButtonContainer, player, AudioIcon, PromoVideoReference,
       _subtitles)
OPERATIONS(PromoVideo, Load, OnSkipVideo, OnBackgroundClickVideo, PlayVideo)
FIELDS(PromoVideoFiller, _promoVideo, Filler)

Ref<PromoVideo> PromoVideo::Instance;
Lasting<bool> PromoVideo::CanPlay = false;

// ---- Getting it ----------------------------------------------------------------------------------------------------

bool PromoVideo::IsRequired() {
    // An empty Json stands in for a missing connector, so no connector or no config answers false
    // before the later conditions are evaluated.
    Json config = Network::Connector() ? Network::Connector()->HomeDownloader->homeData["config"] : Json();
    return config.Present() && !config["disableVideo"].Bool() && Player::IsFirstSessionEver() &&
           SystemController::Instance->configuration->TutorialEnabled;
}

void PromoVideo::OnCreated() {
    // A second copy destroys itself and returns before it can replace Instance or subscribe to
    // OnEnd.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
    player->OnEnd.Add(this, [this] { OnFinish(false); });
    AudioIcon->Object()->SetActive(true);
    AudioIcon->SetAlpha(0);
}

void PromoVideo::Load() {
    CanPlay = false;
    engine::Catalogue::compressesStored = false;
    stored = engine::Catalogue::Download(PromoVideoReference);
    // CanPlay rises even when the download fails, so PlayWhenLoaded does not wait forever; the
    // empty clip then keeps OnBackgroundClickVideo from starting the player. If the component is
    // gone by then, CanPlay stays false.
    stored.OnDone([self = Ref<PromoVideo>(this)](engine::AnyAssetHandle film) {
        if (!self) return;
        self->clip = self->player->clip = film.Succeeded() ? self->PromoVideoReference : "";
        CanPlay = true;
    });
}

static std::string Describe(const engine::AnyAssetHandle& load) {
    return Format("the film: {0}, {1}%, \"{2}\", done: {3}", load.Succeeded() ? "succeeded" : "not succeeded",
                  load.Progress() * 100, load.Error(), load.IsDone());
}
void PromoVideo::CheckStatus() {
    Log::Error(Describe(stored) + Format(", clip \"{0}\", the player's \"{1}\"", clip, player->clip));
}
void PromoVideo::CheckStatusx() { Log::Error(Describe(stored)); }

// ---- Showing it ----------------------------------------------------------------------------------------------------

void PromoVideo::PrepareToPlay(std::function<void()> whenDoneAction) {
    callback = std::move(whenDoneAction);
    StartRoutine(PlayWhenLoaded());
}
Routine PromoVideo::PlayWhenLoaded() {
    co_await Until([] { return CanPlay; });
    PrepareToPlay();
}

void PromoVideo::PrepareToPlay() {
    // Reopens the guard that OnFinish closes; without this a second showing could not be ended.
    finishing_ = false;
    Fader->SetAlpha(0);
    player->SetEnabled(true);
    Content->SetActive(true);
    SkipButtonContainer->Object()->SetActive(false);
    if (GameplayAnalytics::Instance) GameplayAnalytics::Instance->LogTutorialStep("VIDEO_START");
    Tweens::Alpha(Fader, 1, 1).OnComplete([this] { PlayVideo(); });
}

void PromoVideo::PlayVideo() {
    Content->SetActive(true);
    VideoContent->SetActive(true);
    // The film starts under the full cover. The same call after the fade tries again if the player
    // is not running yet, and changes nothing if it is.
    OnBackgroundClickVideo();
    _subtitles->Initialize();
    MusicManager::StopCurrentBackgroundMusic(true);
    // The cover holds for 0.75 s and clears in 0.5 s; the skip button follows 2.5 s later, so 3.75
    // s after PlayVideo began. The wait belongs to SkipButtonContainer, the object whose tweens
    // Leave cancels.
    Tweens::Alpha(Fader, 0, 0.5f).Delay(0.75f).OnComplete([this] {
        OnBackgroundClickVideo();
        Tweens::After(2.5f, SkipButtonContainer, [this] { OfferSkipping(); });
    });
}

void PromoVideo::OfferSkipping() {
    SkipButtonContainer->Object()->SetActive(true);
    AudioIcon->Object()->SetActive(true);
    AudioIcon->SetAlpha(0.33f);
    Tweens::Alpha(AudioIcon, 1, 0.5f).Cycles(5, engine::CycleKind::BackAndForth).OnComplete([this] {
        Tweens::Alpha(AudioIcon, 0, 0.5f).OnComplete([this] { AudioIcon->Object()->SetActive(false); });
    });
}

void PromoVideo::OnBackgroundClickVideo() {
    if (!player->clip.empty() && !player->IsPlaying()) player->Play();
}

// ---- Ending it -----------------------------------------------------------------------------------------------------

void PromoVideo::OnSkipVideo() { OnFinish(true); }

void PromoVideo::OnFinish(bool skipped) {
    // A skip and the film's own end can both arrive, the second during the closing fade. The first
    // one wins, so Leave and the callback are not run twice for one showing.
    if (std::exchange(finishing_, true)) return;
    Tweens::Cancel(Fader);
    Tweens::Alpha(Fader, 1, 1).OnComplete([this, skipped] { Leave(skipped); });
}

void PromoVideo::Leave(bool skipped) {
    _subtitles->Stop();
    // Drops an OfferSkipping that is still waiting, which would bring the button back after an
    // early skip.
    Tweens::Cancel(SkipButtonContainer);
    SkipButtonContainer->Object()->SetActive(false);
    if (GameplayAnalytics::Instance)
        GameplayAnalytics::Instance->LogTutorialStep("VIDEO_END", {{"skipped_video", skipped ? "True" : "False"}});
    player->Stop();
    player->SetEnabled(false);
    VideoContent->SetActive(false);
    if (Velmo::Game::Instance)
        MusicManager::PlayNewBackground(Velmo::Game::Instance->IsDistrictsOpen ? MusicType::District : MusicType::Home);
    // The callback is emptied before it is called, so it runs once and may store a new one without
    // losing it. It runs before the cover starts to lift.
    if (auto done = std::exchange(callback, {})) done();
    Tweens::Alpha(Fader, 0, 1).Delay(0.1f).OnComplete([this] { Release(); });
}

// Runs 1.1 s after Leave, when the cover has faded out. CanPlay stays true here and is lowered by
// Load, so a showing without a new Load would not wait and would find an empty clip.
void PromoVideo::Release() {
    Content->SetActive(false);
    Tweens::Cancel(AudioIcon);
    AudioIcon->Object()->SetActive(false);
    clip = player->clip = "";
    if (player->target) player->target->Release();
    stored.Release();
}

// ---- The first touch skips it --------------------------------------------------------------------------------------

void PromoVideoFiller::FadeInFiller(float time) { Fade(1, time); }
void PromoVideoFiller::FadeOutFiller(float time) { Fade(0, time); }
void PromoVideoFiller::Fade(float alpha, float time) {
    Tweens::Cancel(Object());
    Tweens::Alpha(Object()->Need<CanvasGroup>(), alpha, time);
}

void PromoVideoFiller::OnEnabled() {
    isDone = false;
    Object()->Need<CanvasGroup>()->SetAlpha(0);
    FadeInFiller(0.5f);
}

void PromoVideoFiller::OnFrame() {
    if (isDone) return;
    // Either edge of a touch counts, so a finger already down when the filler appears skips on
    // lifting. After that isDone blocks further calls until OnEnabled clears it.
    isDone = Input::PointerDown() || Input::PointerUp();
    isDone ? _promoVideo->OnSkipVideo() : Filler->SetFill(0);
}

// ---- Subtitles -----------------------------------------------------------------------------------------------------

void PromoVideoSubtitles::OnSubtitlesReceived(const std::string& data) {
    _subtitles = New<SubtitlesContainer>(FromJson<SubtitlesContainer>(Json::Parse(data, "subtitles")));
}

void PromoVideoSubtitles::Initialize() {
    Object()->SetActive(true);
    Subtitles->Object()->SetActive(true);
    doSubtitles = true;
    Subtitles->SetText("");
}
void PromoVideoSubtitles::Stop() {
    doSubtitles = false;
    Subtitles->Object()->SetActive(false);
    Object()->SetActive(false);
}

void PromoVideoSubtitles::OnFrame() {
    int second = ToInt(_promoVideo->player->Time());
    // The search and the lookup in Words run when the whole second changes, not on each frame.
    if (!doSubtitles || std::exchange(lastSecond, second) == second) return;
    // Both bounds count: an item with start 3 and end 5 shows at 3, 4 and 5, and the text empties
    // at 6 unless another item covers it. Until OnSubtitlesReceived has run there is no list, and
    // the text stays empty.
    auto line =
        _subtitles
            ? _subtitles->subtitles.Find([second](auto& one) { return one.start <= second && second <= one.end; })
            : nullptr;
    lastText = line ? Words(line->key) : "";
    Subtitles->SetText(lastText);
}
