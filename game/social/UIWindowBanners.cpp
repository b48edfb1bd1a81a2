#include "game/social/UIWindowBanners.h"

#include "game/data/player/PlayerRecords.h"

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
