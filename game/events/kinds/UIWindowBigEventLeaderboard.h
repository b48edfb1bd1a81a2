/*
 * Declares the leaderboard's data and its three working parts: the window, its view and the row.
 * Plain structs hold the parsed answers, and the window owns them together with the request flags,
 * so they do not depend on the view. The view draws from the window, and one row class serves
 * players and families through two versions of Initialize.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class BigEventLeaderboardItem;
class UIFamilyFlag;
class UITabs;
struct HandledNetworkResponse;

struct BigEventLeadersUserListItemMeta {
    std::string name, avatarId;
    int vipLevel = 0;
    bool hasPremium = false;
};
struct BigEventLeadersUserListItem {
    std::string foreignId;
    int value = 0;
    // May be null in an answer; the view leaves out such entries, and also those with an empty
    // foreignId.
    Shared<BigEventLeadersUserListItemMeta> meta;
};
struct BigEventLeadersUsersList {
    std::string type;
    List<Shared<BigEventLeadersUserListItem>> items;
};
struct BigEventLeadersSquadListItemMeta {
    std::string name, flag;
};
struct BigEventLeadersSquadListItem {
    std::string foreignId;
    int value = 0;
    Shared<BigEventLeadersSquadListItemMeta> meta;
};
struct BigEventLeadersSquadList {
    std::string type;
    List<Shared<BigEventLeadersSquadListItem>> items;
};
struct BigEventLeaders {  // none: not answered yet
    Shared<BigEventLeadersUsersList> users;
    Shared<BigEventLeadersSquadList> squads;
};

// The best players and the best families of a big event. Who opens it gives the two requests, and passes their answers
// on to `OnGetLeaderboardData`.
class UIWindowBigEventLeaderboard : public UIWindow {
public:
    // The values double as tab positions: they go to SetActiveTabByIndex and come back from
    // OnTabChange, so their order must match the tabs in the view.
    enum Tab { Players, Families };

    BigEventLeaders leaders;
    int lastActiveTab = Players;
    std::function<void()> actionToGetUsers, actionToGetAllianses;
    // One flag for each tab, so that waiting for the players does not hold back the request for
    // the families.
    bool isRequestingDataUsers = false, isRequestingDataAlliance = false;
    // Guards Initialize from its first call until Close.
    bool didInitialize = false;
    std::string _title1_1, _title1_2, _title2;  // above the players, above the families, and below either

    UIWindowBigEventLeaderboard() {
        viewAssetPath = "ui/events/UIBigEventLeaderboardView";
        _showResouceBar = false;
    }
    // Until it closes, the first requests and titles stay.
    Ptr<UIWindowBigEventLeaderboard> Initialize(std::function<void()> getUsersData,
                                                std::function<void()> getAlliansesData, bool getUsers,
                                                const std::string& title1_1, const std::string& title1_2,
                                                const std::string& title2);
    void OnGetLeaderboardData(const HandledNetworkResponse& response);
    void OnShowDataForCategory(int category);
    void RefreshForChanges() override;
    void Close() override;

private:
    void AskForData();
};

class UIBigEventLeaderboardView : public UIView {
public:
    Ref<SceneObject> MemberListParent, FamilyListParent;
    Ref<SceneObject> nobody;  // has points yet
    Ref<UITabs> tabs;
    Ref<Label> Title1, Title2;
    // The pattern for the rows of both tabs, whatever its name says.
    Ref<BigEventLeaderboardItem> FamilyMemberListItem;
    // Row views kept for reuse between refreshes. Each parent has its own list, so a player's row
    // is not reused for a family.
    List<Ref<BigEventLeaderboardItem>> memberList, familyList;

    void OnOpen() override;
    void ShowData();
};

class BigEventLeaderboardItem : public Component {
public:
    Ref<Label> textPosition, textUserName, resultValue;
    Ref<SceneObject> avatarContainer;
    Ref<Image> iconAvatar, _rankGlow;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Image> _vipMinIcon;
    Ref<Label> _vipValue;
    // At most one of this and the next field is set, depending on which Initialize ran last.
    Shared<BigEventLeadersUserListItem> _d;
    Shared<BigEventLeadersSquadListItem> _f;  // on a family's row

    void Initialize(const Shared<BigEventLeadersUserListItem>& d, int position);
    void Initialize(const Shared<BigEventLeadersSquadListItem>& f, int position);
    void OnClickUser();

private:
    // Draws what both kinds of row share; each Initialize sets its own avatar or flag first.
    void ShowPlace(const std::string& name, int value, int position);
};
