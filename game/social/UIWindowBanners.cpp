/*
 * Downloads banner pictures side by side, waits until all are finished and the player is free,
 * then shows those that arrived. LoadBannersDatas has to come before ShowBanners, which does
 * nothing without loaders.
 */
#include "game/social/UIWindowBanners.h"

#include "engine/net/Web.h"
#include "game/data/player/PlayerRecords.h"
#include "game/hud/PendingPopups.h"
#include "game/ui/hud/UIImageLoader.h"

FIELDS(UIBannersView, BASE(UIView), _imageBanner)
OPERATIONS(UIBannersView, OnBtnTapToContinueClicked)
FIELDS(UIWindowBanners, BASE(UIWindow))

void UIBannersView::Init(const List<Shared<BannerLoader>>& banners) {
    _banners = banners;
    _shown = 0;
    _shownSince = Time::UnscaledNow();
    Show();
}
void UIBannersView::Show() {
    auto& banner = *_banners[_shown];
    _imageBanner->SetSprite(banner.picture);
    _imageBanner->SetEnabled(bool(banner.picture));
    // Marked when it appears, so banners that the player never got to stay unseen.
    banner.banner->SetIsShowed(true);
}
void UIBannersView::OnBtnTapToContinueClicked() {
    // Only Init sets _shownSince, so this delay covers the first picture and not the ones after
    // it.
    if (Time::UnscaledNow() - _shownSince < 0.5) return;  // it came under a finger that was on its way elsewhere
    // With two banners the first tap raises _shown to 1 and shows the second; the next raises it
    // to 2 and closes.
    if (++_shown < _banners.Count())
        Show();
    else
        controller->Close();
}

static Ref<Sprite> PictureOf(const std::string& bytes) {
    auto bitmap = engine::Bitmap::Read({reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size()});
    return Sprite::Make(engine::Texture::Make(std::move(bitmap), "banner"));
}
static Routine Download(Shared<BannerLoader> loader) {
    auto request = engine::WebRequest::Get(UIImageLoader::PictureServer("/banners/") + loader->banner->imageUrl);
    co_await request->Send();
    if (request->Succeeded())
        Guard("a banner", [&] { loader->picture = PictureOf(request->Data()); });
    else
        Log::Error("Download banner is failed: " + request->Error());
    // Set after a failure too, or CanShowBanners would hold back the other banners for good.
    loader->isDone = true;
}
void UIWindowBanners::LoadBannersDatas(const List<Shared<Banner>>& banners) {
    for (auto& banner : banners) {
        if (!banner || banner->IsShowed()) continue;
        loaders_.Add(New<BannerLoader>(BannerLoader{banner}));
        StartRoutine(Download(loaders_.Last()));
    }
}

bool UIWindowBanners::CanShowBanners() const {
    return !loaders_.Any([](auto& loader) { return !loader->isDone; }) && PendingPopups::IsPlayerFree();
}
void UIWindowBanners::ShowBanners() {
    // Ends an earlier wait, so that two can't open the window.
    waiting_.Stop();
    if (!loaders_.Empty() && !IsWatchedBanners) waiting_ = StartRoutine(ShowWhenPossible());
}
Routine UIWindowBanners::ShowWhenPossible() {
    while (!CanShowBanners()) co_await NextFrame();
    // Set even if no picture arrived, so ShowBanners won't start another wait in this run.
    IsWatchedBanners = true;
    auto loaded = std::exchange(loaders_, {}).Where([](auto& loader) { return bool(loader->picture); });
    if (loaded.Empty()) co_return;
    Open();
    ViewInstance<UIBannersView>()->Init(loaded);
}
void UIWindowBanners::OnDisabled() {
    StopRoutines();
    loaders_.Clear();
}
