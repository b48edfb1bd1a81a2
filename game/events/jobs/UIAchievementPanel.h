/*
 * Declares the achievement list: a panel that fills itself with tab buttons and rows copied from
 * its two templates, and the item shown in each row. Both kinds of child point back to the panel,
 * through which a tab switches the category and a collected row moves the view on to the next.
 */
#pragma once
#include "game/ui/badges/NotificationItem.h"

class NotificationTarget;
class UIAchiementItem;
class UIAchievementCategory;
class UIGameButton;
class UIProgress;
class UITabButton;
struct AchievementServerItemData;
struct AchievementUserItemData;
struct UIWindowAchievements_CategoryData;
enum class AchievementCategory;

class UIAchievementPanel : public Component {
public:
    static constexpr const char* notificationID = "achievements_ready";

    List<Shared<UIWindowAchievements_CategoryData>> _categoryData;  // in the order of the tabs
    Ref<UIAchievementCategory> _templateCategory;
    Ref<UIAchiementItem> _templateItem;
    // Filled while the panel is enabled; rows find their category's icon here.
    Map<AchievementCategory, Shared<UIWindowAchievements_CategoryData>> _categoryMap;
    // Rows on show whose reward waits; a row leaves when its claim succeeds.
    List<Ref<UIAchiementItem>> listOfCompletedAch;
    Map<AchievementCategory, int> _unclaimedAchievements;

    void SelectCategory(AchievementCategory category);
    void RefreshCategoryProgress(AchievementCategory category);
    void RefreshItems(const Shared<AchievementUserItemData>& data);
    void OnAchievementCollected(Ptr<UIAchiementItem> item);
    void OnShowNextCompleted();
    Shared<UIWindowAchievements_CategoryData> GetCatgegory(AchievementCategory category) const;

    void OnEnabled() override;
    void OnDisabled() override;
};

class UIAchievementCategory : public Component {
public:
    Ref<UIAchievementPanel> parentPanel;
    Ref<Image> _imgIcon;
    Ref<Label> _txtProgresLabel, _txtProgresValue;
    Ref<NotificationTarget> _notificationTarget;
    Ref<UITabButton> btnSelect;
    // Keeps the last total above 0, as SetProgress ignores an empty one.
    int _maxProgress = 0;
    Shared<UIWindowAchievements_CategoryData> _data;

    void Init(const Shared<UIWindowAchievements_CategoryData>& data);
    void RefreshProgress();
    void SetProgress(int current, int max);
    void OnButtonSelectCategory();
};

// One achievement: a row of the panel, a row of somebody's profile, or a short notice.
class UIAchiementItem : public Component, public INotificationItem {
public:
    // May be null outside the panel; the icon then comes from the Achievements manager.
    Ref<UIAchievementPanel> parentPanel;
    Ref<Image> _imgIcon;
    Ref<Label> _txtName, _txtDescription, _txtProgressValue;
    Ref<UIProgress> progress;
    Ref<SceneObject> _ContainerProgress, _containerCompleted;
    Ref<UIGameButton> _btnCollect;
    Ref<Label> _templateReward;  // how much
    Ref<Image> rewardIcon;
    Ref<Image> background;
    Color claimedBackgroundColor, unclaimedBackgroundColor;
    // Null until progress is found for the player. Refresh needs it, so use RefreshData when that
    // isn't certain.
    Shared<AchievementUserItemData> _userData;
    Shared<AchievementServerItemData> _serverData;
    bool isNotification = false;
    // Time left for a notice, counted down only while isNotification is set.
    float expireTime = 0;

    std::string Id() const;
    void Init(const Shared<AchievementServerItemData>& definition);
    // Looks the progress up again, unlike Refresh, which redraws from the _userData already held.
    void RefreshData() { Init(_serverData); }
    void Refresh();
    bool IsClaimable() const;
    void SetProgress(int current, bool claimed);
    void SetConstantData(const Shared<AchievementServerItemData>& definition);
    void InitVisit(const Shared<AchievementServerItemData>& definition, int progress);
    void OnButtonCollect();
    void InitNotification(const Shared<AchievementServerItemData>& definition);
    Ptr<SceneObject> sceneObject() const override { return Object(); }
    void OnForceTimeReduce() override;
    void OnRemoveItem() override;

    void OnFrame() override;
};

class PrizeItemBase : public Component {};
