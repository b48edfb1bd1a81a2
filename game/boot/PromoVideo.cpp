#include "game/boot/PromoVideo.h"

FIELDS(SubtitlesContainerItem, key, start, end)
FIELDS(SubtitlesContainer, subtitles)
FIELDS(PromoVideoSubtitles, Subtitles, _promoVideo)
FIELDS(PromoVideo, Content, VideoContent, Fader, SkipButtonContainer, player, AudioIcon, PromoVideoReference,
       _subtitles)
OPERATIONS(PromoVideo, Load, OnSkipVideo, OnBackgroundClickVideo, PlayVideo)
FIELDS(PromoVideoFiller, _promoVideo, Filler)

Ref<PromoVideo> PromoVideo::Instance;
Lasting<bool> PromoVideo::CanPlay = false;

void PromoVideoSubtitles::OnSubtitlesReceived(const std::string& data) { UNBUILT; }
void PromoVideoSubtitles::Initialize() { UNBUILT; }
void PromoVideoSubtitles::Stop() { UNBUILT; }
void PromoVideoSubtitles::OnFrame() { UNBUILT; }
bool PromoVideo::IsRequired() { return UNBUILT; }
void PromoVideo::Load() { UNBUILT; }
void PromoVideo::PrepareToPlay() { UNBUILT; }
void PromoVideo::PrepareToPlay(std::function<void()> whenDoneAction) { UNBUILT; }
void PromoVideo::PlayVideo() { UNBUILT; }
void PromoVideo::OnSkipVideo() { UNBUILT; }
void PromoVideo::OnBackgroundClickVideo() { UNBUILT; }
void PromoVideo::CheckStatus() { UNBUILT; }
void PromoVideo::CheckStatusx() { UNBUILT; }
void PromoVideo::OnCreated() { UNBUILT; }
void PromoVideo::OnFinish(bool skipped) { UNBUILT; }
void PromoVideoFiller::FadeInFiller(float time) { UNBUILT; }
void PromoVideoFiller::FadeOutFiller(float time) { UNBUILT; }
void PromoVideoFiller::OnEnabled() { UNBUILT; }
void PromoVideoFiller::OnFrame() { UNBUILT; }
