/*
 * Declares the shared rules of reward tracks, the shape of the answer to a claim, and the two
 * components that draw a track. RewardTrack has no state of its own: its functions take the
 * event's meta and compute from it. The list owns the row items and passes each one its level, the
 * meta and the claim function, which the item keeps for the tap on its button.
 */
#pragma once
#include "game/events/live/EventDataModels.h"

class NotificationTarget;
class UIBigEventRewardItem;
class UIBuildingRender;
class UIGameButton;
class UIItemInfo;
class UIProgress;
class VendorChestState;

struct UIWindowBigEvent_Building {
    std::string uniqId;
};
struct UIWindowBigEvent_Item {
    std::string item;
    // The value "building" sends the entry to the player's buildings; other values lead to the
    // inventory.
    std::string itemType;
    int amount = 0;
    // May be null, even for a building, in which case an empty unique id is used.
    Shared<UIWindowBigEvent_Building> building;
};
struct UIWindowBigEvent_ResponseData {  // to the claim of a level
    List<Shared<UIWindowBigEvent_Item>> items;
};

// The rules that all screens with a reward track share. Levels and positions count from 1.
struct RewardTrack {
    using Meta = EventDataModels::HolidayEventMeta;

    static int CurrentLevel(const Meta& meta);
    static int LevelToFocus(const Meta& meta);
    static int LevelInProgress(const Meta& meta);
    // Gives a share from 0 for an untouched track to 1 when the last level is full, or 0 for an
    // unknown level.
    static float Progress(const Meta& meta, int currentLevel);  // of the whole track
    static void Collect(const Meta& meta, const HolidayEventReward& level,
                        std::function<void(int, Ptr<SceneObject>)> claim, Ptr<SceneObject> animationTarget);
    static void Grant(const Json& answer, Ptr<SceneObject> animationTarget);
    static void WriteBack(const std::string& eventKey, const Meta& meta);
};

// A row of levels above one bar.
class UIBigEventRewardList : public Component {
public:
    Ref<SceneObject> RewardParent;  // its last child stays last
    Ref<UIProgress> progressBar;
    Ref<UIBigEventRewardItem> _itemTemplate;
    List<Ref<UIBigEventRewardItem>> items;

    void Initialize(int amount);
    void SetProgress(float current, float maximum, const std::string& text);
    // Takes a position from 1, not an index. Values below 1 lead to the start of the row.
    void FocusOn(int focusTo, int maxElements, bool doAnimation);
    void AlignBarText(int focusTo, int maxElements);
    // The whole track, as it is now.
    void Show(const Shared<RewardTrack::Meta>& meta, int currentLevel, bool doAnimation, const std::string& eventKey,
              std::function<void(int, Ptr<SceneObject>)> claim);

private:
    // No result of LevelToFocus is -1, so the first Show moves the row.
    int focus_ = -1;  // the level that it went to last
};

class UIBigEventRewardItem : public Component {
public:
    Ref<NotificationTarget> notification;
    Ref<Image> GreenTick, _greenTickPremium, _arrowFree, _arrowPremium;
    Ref<UIGameButton> btnCollect;
    Ref<SceneObject> NotAvailable;
    Ref<UIItemInfo> baseRewardIcon, premiumRewardIcon;
    Ref<CanvasGroup> rewardCanvas, premiumRewardCanvas;
    Ref<Label> textPoints;
    Ref<SceneObject> _notifHolder;
    Ref<VendorChestState> vendorCrapNormal, vendorCrapPremium;
    Ref<SceneObject> _dotGray, _dotYellow;
    Ref<Label> _progressValue;
    Ref<UIBuildingRender> _regularBuilding, _premiumBuiling;
    Shared<EventDataModels::HolidayEventMeta> _eventMeta;
    // Kept from Initialize and handed to RewardTrack::Collect, which calls it with the level
    // number.
    std::function<void(int, Ptr<SceneObject>)> _callback;
    Shared<HolidayEventReward> data;

    void Initialize(const Shared<HolidayEventReward>& rewardData, bool isCurrent,
                    const Shared<EventDataModels::HolidayEventMeta>& eventMeta,
                    std::function<void(int, Ptr<SceneObject>)> callback, const std::string& eventId);
    void OnCollect();
    void RefreshVendorCrapNormal(bool canCollect, bool isCollected);
    void RefreshVendorCrapPremium(bool canCollect, bool isCollected);
};
