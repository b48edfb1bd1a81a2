#pragma once
#include "game/ui/windows/UIWindow.h"

class BannerLoader;
struct Banner;

// Shows the news pictures of the day, once each.
class UIWindowBanners : public UIWindow {
public:
    static inline List<Shared<BannerLoader>> _bannerLoaders;
    static inline bool IsWatchedBanners = false;

    Routine _showRoutine;
    std::function<void()> doneCallback, callback;

    UIWindowBanners() { viewAssetPath = "ui/hud/UIBannersView"; }
    void LoadBannersDatas(const List<Shared<Banner>>& banners);
    void ShowBanners();
    void Initialize(const List<Shared<BannerLoader>>& loaders, std::function<void()> onDone,
                    std::function<void()> closeCallback);
    static bool HasBannerToShow();
    bool CanShowBanners() const;
    void Close() override;
};
