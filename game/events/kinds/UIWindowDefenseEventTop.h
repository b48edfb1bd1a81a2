/*
 * Describes the leaderboard answer and the window and view that present it. An answer is a list of
 * items, each pairing a player id with profile details and a result. The window carries the event
 * and the player's own result, which its view reads when it asks for and prepares the list.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIDefenseTopItem;
class UILoadingUtility;
struct EventDataModels_Event;

struct DefenseLeaderboardResponse_Meta {
    std::string name;
    std::string flag;
    std::string avatar;
    std::string avatarFrame;
    int vipLevel = 0;
};
// The order of the members matters: PrepareLeaderboard fills this by position, time first.
// Swapping the two would still compile and exchange the numbers.
struct DefenseLeaderboardValue {
    int time = 0;  // seconds
    int wave = 0;
};
struct DefenseLeaderboardResponse_Item {
    std::string foreignId;
    Shared<DefenseLeaderboardResponse_Meta> meta;
    Shared<DefenseLeaderboardValue> value;
};
struct DefenseLeaderboardResponse {
    using Item = DefenseLeaderboardResponse_Item;
    using Meta = DefenseLeaderboardResponse_Meta;

    List<Shared<DefenseLeaderboardResponse_Item>> items;
};

class UIWindowDefenseEventTop : public UIWindow {
public:
    Shared<EventDataModels_Event> _data;
    int _wave = 0;
    int _time = 0;

    UIWindowDefenseEventTop() {
        viewAssetPath = "ui/events/UIDefenceEventLeadersView";
        _showResouceBar = false;
    }
    Shared<EventDataModels_Event> Data() const { return _data; }
    int Wave() const { return _wave; }
    int Time() const { return _time; }
    // Returns the window so that Open can be chained to it. Call it first, because opening starts
    // the request at once.
    Ptr<UIWindowDefenseEventTop> SetData(const Shared<EventDataModels_Event>& data, int wave, int time) {
        _data = data;
        _wave = wave;
        _time = time;
        return this;
    }
    void Open() override { Open(0); }
    // The section has no effect on what is shown; Open() passes 0.
    void Open(int section);
};

class UIDefenceEventLeadersView : public UIView {
public:
    Ref<UILoadingUtility> _loadingScreen;
    Ref<SceneObject> _leaderContent, _itemParent;
    Ref<SceneObject> nobody;  // has defended yet
    Ref<UIDefenseTopItem> _itemTemplate;
    // The rows made by the last refresh, kept so that the next one can destroy them.
    List<Ref<UIDefenseTopItem>> _items;

    void RefreshLeaderContent();
    void PrepareLeaderboard(List<Shared<DefenseLeaderboardResponse_Item>> items);
};
