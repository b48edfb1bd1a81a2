#pragma once
#include "game/ui/windows/UIWindow.h"

class UIFamilyFlag;
class UILeagueBadge;
struct FamilyMember;

struct UIWindowBountyLeaderboard_BountyLeaderboardMemberData {
    std::string userId;
    int seasy = 0, smedium = 0, shard = 0;  // started
    int feasy = 0, fmedium = 0, fhard = 0;  // finished
};
struct UIWindowBountyLeaderboard_BountyLeaderboardFamilyData {
    std::string squadId;
    std::string name;
    std::string flag;
    int seasy = 0, smedium = 0, shard = 0;
    int feasy = 0, fmedium = 0, fhard = 0;
};
struct UIWindowBountyLeaderboard_LeaderboardJsonData {
    std::string type;
    List<Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>> members;
};
struct UIWindowBountyLeaderboard_LeaderboardFamilyJsonData {
    std::string type;
    List<Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>> squads;
};
struct UIWindowBountyLeaderboard_BountyLeaderboardJson {
    bool success = false;
    List<Shared<UIWindowBountyLeaderboard_LeaderboardJsonData>> data;
    List<Shared<UIWindowBountyLeaderboard_LeaderboardFamilyJsonData>> data_global;
};

// Who finished how many of the family's bounties. Its view is `UIFamilyBountiesLeadersView`.
class UIWindowBountyLeaderboard : public UIWindow {
public:
    using BountyLeaderboardJson = UIWindowBountyLeaderboard_BountyLeaderboardJson;
    using LeaderboardJsonData = UIWindowBountyLeaderboard_LeaderboardJsonData;
    using LeaderboardFamilyJsonData = UIWindowBountyLeaderboard_LeaderboardFamilyJsonData;
    using BountyLeaderboardMemberData = UIWindowBountyLeaderboard_BountyLeaderboardMemberData;
    using BountyLeaderboardFamilyData = UIWindowBountyLeaderboard_BountyLeaderboardFamilyData;

    Shared<UIWindowBountyLeaderboard_BountyLeaderboardJson> lastJsonData;
    bool isRequestingData = false;
    int lastActiveTab = 0;

    UIWindowBountyLeaderboard() { viewAssetPath = "ui/windows/UIFamilyBountiesLeadersView"; }
    void Open() override;
    void GetDataAsync();
    void RefreshForChanges() override;
    void Close() override;
};

class BountyLeaderboardItem : public Component {
public:
    Ref<Label> textPosition, textUserName, textUserRankName;
    Ref<SceneObject> avatarContainer;
    Ref<Image> iconAvatar, iconAvatarFrame;
    Ref<UILeagueBadge> holderBadge;
    Ref<Image> rankBackground, rankBadge;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Label> easyText, mediumText, hardText;
    int flagPosition_Family = 0;
    int flagPosition_User = 0;
    bool isFamily = false;
    Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData> _d;
    Shared<FamilyMember> member;
    Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData> _f;

    void Initialize(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& d, int position,
                    bool showStarted, bool usePlus);
    void InitializeTwo(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& f, int position,
                       bool usePlus);
    void OnUpdateRankStuff(int rank);
    void OnClickUser();
};
