#pragma once
#include "game/ui/windows/UIWindow.h"

struct Banner;

// The picture of a banner, downloaded.
struct BannerLoader {
    Shared<Banner> banner;
    bool isDone = false;
    Ref<Sprite> picture;  // none when the download failed
};

// One picture after the other; a tap leads on.
class UIBannersView : public UIView {
public:
    Ref<Image> _imageBanner;

    void Init(const List<Shared<BannerLoader>>& banners);
    void OnBtnTapToContinueClicked();

private:
    void Show();

    List<Shared<BannerLoader>> _banners;
    int _shown = 0;
    double _shownSince = 0;
};

// Shows the news pictures that the player hasn't seen, once each.
class UIWindowBanners : public UIWindow {
public:
    static inline Lasting<bool> IsWatchedBanners = false;  // in this run

    UIWindowBanners() {
        viewAssetPath = "ui/social/UIBannersView";
        _showResouceBar = false;
    }
    void LoadBannersDatas(const List<Shared<Banner>>& banners);
    void ShowBanners();  // once the home screen is free
    void OnDisabled() override;

private:
    Routine ShowWhenPossible();
    bool CanShowBanners() const;

    List<Shared<BannerLoader>> loaders_;
    Routine waiting_;
};
