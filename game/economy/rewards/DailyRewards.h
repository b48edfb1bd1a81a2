#pragma once
#include "game/Game.h"

class UIGearRender;
class UIItemInfo;
struct ChestItem;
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
    Ref<UIGearRender> _gearRender;  // on the great one: gear that can be turned
    Ref<Label> _day, _name;
    Ref<Image> _base;
    Color _defaultBase = Color::White, _specialBase = Color::White;
    int _cachedDay = 0;
    Shared<PlayerDatabase_DailyRewardItem> _data;

    void Init(int day);
    void SetColors(bool special);
    void Claim();
};

class UIDailyLoginRewardCard : public Component {
public:
    void Open();
    void Info();
};

// A chest on the bar of daily points.
class DailyPrizeItem : public Component {
public:
    Ref<Label> textPoints;
    Ref<SceneObject> picture, ready, opened;
    bool IsCollected = false, CanCollect = false;
    Shared<ProgressRewardItem> data;
    int itemIndex = 0;

    void OnInit(const Shared<ProgressRewardItem>& data, bool canCollect, bool collected, int index);
    void OnClickItem();
    void TryClaimItem();
    // Hands out what the server gave for a milestone: the contents of a case are shown one by one.
    static void Receive(const Json& answer, Ptr<SceneObject> from);
};
