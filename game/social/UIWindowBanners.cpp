#include "game/social/UIWindowBanners.h"

FIELDS(UIBannersView, BASE(UIView), _imageBanner, _banners, _totalBannersToShow, _counterBannerShowed)
OPERATIONS(UIBannersView, OnBtnTapToContinueClicked)
void UIBannersView::Init(const List<Shared<BannerLoader>>& banners, std::function<void()> doneCallback) { UNBUILT; }
void UIBannersView::OnBtnTapToContinueClicked() { UNBUILT; }
void UIBannersView::Back() {
    if (_doneCallback) _doneCallback();
}

FIELDS(BannerLoader, _banner, _isDone, texture, _spriteBanner)

void BannerLoader::StartDownloadProcess(Ptr<Component> host) { UNBUILT; }
void BannerLoader::Dispose() { UNBUILT; }

FIELDS(UIWindowBanners, BASE(UIWindow))
OPERATIONS(UIWindowBanners, ShowBanners)

void UIWindowBanners::LoadBannersDatas(const List<Shared<Banner>>& banners) { UNBUILT; }
void UIWindowBanners::ShowBanners() { UNBUILT; }
void UIWindowBanners::Initialize(const List<Shared<BannerLoader>>& loaders, std::function<void()> onDone,
                                 std::function<void()> closeCallback) {
    UNBUILT;
}
bool UIWindowBanners::HasBannerToShow() { return UNBUILT; }
bool UIWindowBanners::CanShowBanners() const { return UNBUILT; }
void UIWindowBanners::Close() {
    UIWindow::Close();
    if (callback) callback();
}
