#pragma once
#include "game/Game.h"

class NotificationTarget;
class UIItemInfo;
class VendorChestState;
struct ChestItem;
struct HandledNetworkResponse;
struct PlayerDatabase_DailyRewardItem;
struct ProgressRewardItem;

// One day of the login calendar.
class UILoginRewardItem : public Component {
public:
    struct DailyDropAttachmentDroppp {  // the answer to the claim
        Shared<ChestItem> item;
    };

    Ref<CanvasGroup> _content;
    Ref<SceneObject> _checkmark, _claimButton, _shine;
    List<Ref<SceneObject>> _selectionAssets;
    Ref<UIItemInfo> _item;
    Ref<Label> _day, _name;
    Ref<Image> _base;
    Color _defaultBase = Color::White, _specialBase = Color::White;
    int _cachedDay = 0;
    Shared<PlayerDatabase_DailyRewardItem> _data;

    void Init(int day);
    void SetColors(bool special);
    void Claim();

private:
    void OnClaimed(HandledNetworkResponse& answer);
};

class UIDailyLoginRewardCard : public Component {
public:
    void Open();
    void Info();
};

// A chest on the bar of daily points.
class DailyPrizeItem : public Component {
public:
    Ref<Animator> animChest;
    Ref<Label> textPoints;
    Ref<NotificationTarget> notif;
    Ref<SceneObject> vipTT;
    Ref<Image> chest_top, chest_bottom, chest_open;
    Ref<SceneObject> holderLittleChest, holderBigChest;
    Ref<VendorChestState> bigChest;
    bool isBigChest = false, isNewSmallChest = false;
    bool IsCollected = false, CanCollect = false;
    Shared<ProgressRewardItem> data;
    int itemIndex = 0;
    bool ignoreRefresh = false, firstInitDone = false;

    int PointsRequired() const;
    bool IsData(const Shared<ProgressRewardItem>& data) const { return this->data == data; }
    void OnInit(const Shared<ProgressRewardItem>& data, bool canCollect, bool collected, int index);
    void OnClickItem();
    void TryClaimItem();
    void SetAsCollected();
    void OnSetChestAnim(bool rebind, const std::string& trigger);
};
