/*
 * Declares a window that lists event prizes by place, along with the widgets for prize rows and
 * for a bar of reward chests. The window passes rewards to its view, the view makes a tier for
 * each of them, and a tier makes rows from its templates. The chest bar is separate from that
 * window: it owns the points and tells its chests when they are unlocked. The chests share their
 * reward data with whoever supplied it.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIBuildingRender;
class UIItemInfo;
class UIProgress;
class UIRewardTier;
class VendorChestState;
enum class PopupThemeType;
struct ProgressRewardItem;
struct ShowdownEventData_Item;
struct ShowdownEventData_Reward;

// "1st", or "4th – 10th".
std::string TitleOfPlaces(int min, int max);

// The prizes of an event by place.
class UIWindowRewards : public UIWindow {
public:
    UIWindowRewards() {
        viewAssetPath = "ui/events/UIRewardsView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    // Opens the window and fills it in one go. `clampMax` limits the upper place of a range to
    // 100000, and `isEvent` picks the event's description over the tournament's.
    void Open(const List<Shared<ShowdownEventData_Reward>>& rewards, bool clampMax, bool isEvent, PopupThemeType theme);
    void AddItem(int tier, Ptr<SceneObject> item);  // from 1
};

class UIRewardsView : public UIView {
public:
    Ref<SceneObject> _tierParent;
    Ref<UIRewardTier> _tierTemplate;
    Ref<Label> _description;
    // In the order of the rewards, which is what AddItem's tier number refers to.
    List<Ref<UIRewardTier>> _tiers;

    void Init(const List<Shared<ShowdownEventData_Reward>>& rewards, bool clampMax, bool isEvent, PopupThemeType theme);
};

class UIRewardTier : public Component {
public:
    Ref<SceneObject> _itemParent;
    Ref<Image> _badgeIcon;
    Ref<Label> _badgeText, _title;
    Ref<Image> _backgroundLeft, _backgroundRight;
    // This and the building template are copied for each prize and the copies are switched on.
    Ref<UIItemInfo> _itemTemplate;
    Ref<UIBuildingRender> _buildingTemplate;

    // `index`: the place from 0 on; -1 for a range.
    void Init(const std::string& title, const List<Shared<ShowdownEventData_Item>>& items, int index = -1);
};

// A plain list that grows by one row per AddItem until ClearReward empties it.
class UIGenericRewardList : public Component {
public:
    Ref<Image> imgIcon;
    Ref<UIItemInfo> _itemTemplate;
    List<Ref<UIItemInfo>> items;

    void AddItem(const std::string& id, int amount);
    void ClearReward();
};

class UIRewardItem : public Component {
public:
    Ref<Image> _icon;
    Ref<Label> _amount, _points;
    Ref<SceneObject> _infoTarget;  // the popup opens above it
    Ref<VendorChestState> _chest;
    // Shared with the bar's caller; claiming writes into it. Set by Init, before which no state
    // should be drawn.
    Shared<ProgressRewardItem> Data;
    // Set by the bar from its points. It says nothing about a claim, and the chest's look puts
    // claimed first.
    bool _isUnlocked = false;
    int _index = 0;

    void Init(const Shared<ProgressRewardItem>& item, int index);
    void SetClaimed();
    void RefreshPoints(int points);
    bool IsUnlocked() const { return _isUnlocked; }
    void SetIsUnlocked(bool unlocked);
};

// Chests are claimed from the lowest points upwards, and the marker sits on the one that can be
// opened now.
class UIRewardProgress : public Component {
public:
    // Placed in the layout and reused by Init, which fills them by rising points.
    List<Ref<UIRewardItem>> _rewards;
    Ref<Label> _progressText;
    Ref<SceneObject> _milestone;
    Ref<UIProgress> _progress;
    // Kept between 0 and _maxPoints, so it can be lower than the points that were passed in.
    int _currentPoints = 0;
    // The points of the highest reward, or 0 without rewards.
    int _maxPoints = 0;

    void Init(const List<Shared<ProgressRewardItem>>& rewards, int points);
    int Points() const { return _currentPoints; }
    void SetPoints(int points);
    void OnPressReward(int index);
    void OnPressBigReward();
};
