#pragma once
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

class UIAllianceContributorItem;
class UIAllianceShowdownContributors;
class UIAllianceShowdownLeaders;
class UIAllianceTopItem;
class UILoadingUtility;
class UITabs;
struct ShowdownLeaderboardResponse;

class UIWindowAllianceShowdownTop : public UIWindow {
public:
    UIWindowAllianceShowdownTop() { viewAssetPath = "ui/events/UIAllianceShowdownLeadersView"; }
    using UIWindow::Open;
    void Open(int section);  // 0 families, 1 members
};

class UIAllianceShowdownLeadersView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UILoadingUtility> _loadingScreen;
    Ref<UIAllianceShowdownLeaders> _leaderContent;
    Ref<UIAllianceShowdownContributors> _contributorContent;
    Shared<ShowdownLeaderboardResponse> _leaderboardData, _contributorsData;

    void Open(int section);
    void LoadAndToggleContent(int index);
};

class UIAllianceShowdownLeaders : public Component {
public:
    Ref<SceneObject> _itemParent;
    Ref<UIAllianceTopItem> _itemTemplate;
    List<Ref<UIAllianceTopItem>> _items;

    void Init(const Shared<ShowdownLeaderboardResponse>& data);

    void OnDisabled() override;
};

class UIAllianceShowdownContributors : public Component {
public:
    Ref<SceneObject> _itemParent;
    Ref<UIAllianceContributorItem> _itemTemplate;
    List<Ref<UIAllianceContributorItem>> _items;

    void Init(const Shared<ShowdownLeaderboardResponse>& data);

    void OnDisabled() override;
};

class UIAllianceContributorItem : public UITopItem {
public:
    Ref<Image> _bckg, _avatar, _avatarFrame;
    std::string _playerId, _name;

    using UITopItem::Init;
    void Init(int place, const std::string& title, int value, const std::string& avatar, const std::string& frame,
              const std::string& playerId);
    void ShowInfo();
};
