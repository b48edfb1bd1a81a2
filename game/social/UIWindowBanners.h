#pragma once
#include "game/ui/windows/UIWindow.h"

class BannerLoader;
struct Banner;

class UIBannersView : public UIView {
public:
    Ref<Image> _imageBanner;
    List<Shared<BannerLoader>> _banners;
    std::function<void()> _doneCallback;
    int _totalBannersToShow = 0, _counterBannerShowed = 0;

    void Init(const List<Shared<BannerLoader>>& banners, std::function<void()> doneCallback);
    void OnBtnTapToContinueClicked();
    void Back() override;
};

// The picture of a banner, downloaded.
class BannerLoader {
public:
    Shared<Banner> _banner;
    bool _isDone = false;
    Ref<Texture> texture;
    Ref<Sprite> _spriteBanner;

    explicit BannerLoader(const Shared<Banner>& banner) : _banner(banner) {}
    bool IsDone() const { return _isDone; }
    Ptr<Sprite> SpriteBanner() const { return _spriteBanner; }
    Shared<Banner> BannerDatas() const { return _banner; }
    void StartDownloadProcess(Ptr<Component> host);
    void Dispose();
};

// Shows the news pictures of the day, once each.
class UIWindowBanners : public UIWindow {
public:
    static inline Lasting<List<Shared<BannerLoader>>> _bannerLoaders;
    static inline Lasting<bool> IsWatchedBanners = false;

    Routine _showRoutine;
    std::function<void()> doneCallback, callback;

    UIWindowBanners() { viewAssetPath = "ui/social/UIBannersView"; }
    void LoadBannersDatas(const List<Shared<Banner>>& banners);
    void ShowBanners();
    void Initialize(const List<Shared<BannerLoader>>& loaders, std::function<void()> onDone,
                    std::function<void()> closeCallback);
    static bool HasBannerToShow();
    bool CanShowBanners() const;
    void Close() override;
};
