/*
 * Declares a window with two leaderboards, its view, and a list for each board. The window
 * remembers the chosen section, the view stores the answers, and the lists keep their rows for the
 * next filling.
 */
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
    int section = 0;  // the one shown last: 0 families, 1 members

    UIWindowAllianceShowdownTop() { viewAssetPath = "ui/events/UIAllianceShowdownLeadersView"; }
    // The plain opening, which goes back to the remembered section.
    void Open() override { Open(section); }
    void Open(int section);
};

class UIAllianceShowdownLeadersView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UILoadingUtility> _loadingScreen;
    Ref<UIAllianceShowdownLeaders> _leaderContent;
    Ref<UIAllianceShowdownContributors> _contributorContent;
    Ref<SceneObject> nobody;  // has points yet
    // Null until a good answer has come, and that is what makes the view ask.
    Shared<ShowdownLeaderboardResponse> _leaderboardData, _contributorsData;

    void Open(int section);
    void LoadAndToggleContent(int index);

private:
    // Expects both lists to be hidden already, since it returns early on an empty answer.
    void Show(int index, const ShowdownLeaderboardResponse& data);

    // The tab on the screen, checked when an answer comes late.
    int shown_ = 0;
};

class UIAllianceShowdownLeaders : public Component {
public:
    Ref<UIAllianceTopItem> _itemTemplate;

    void Init(const ShowdownLeaderboardResponse& data);

private:
    List<Ref<UIAllianceTopItem>> rows_;
};

class UIAllianceShowdownContributors : public Component {
public:
    Ref<UIAllianceContributorItem> _itemTemplate;

    void Init(const ShowdownLeaderboardResponse& data);

private:
    List<Ref<UIAllianceContributorItem>> rows_;
};

class UIAllianceContributorItem : public UITopItem {
public:
    Ref<Image> _bckg, _avatar, _avatarFrame;
    std::string _playerId, _name;

    using UITopItem::Init;
    // playerId decides the highlight and is kept for the popup.
    void Init(int place, const std::string& title, int value, const std::string& avatar, const std::string& frame,
              const std::string& playerId);
    void ShowInfo();
};
