/*
 * Declares the components that draw one entry each in the family's lists: members, ranking places,
 * selectable members, families and help requests. Widgets are Ref members, and the shared record
 * or copied values beneath them are filled by an init method and read again by the click handlers.
 * Until that method has run, the record pointers are unset and the handlers that use them must not
 * be called.
 */
#pragma once
#include "game/Game.h"

class UIButton;
class UIGameButton;
class UILeagueBadge;
class UIPlayerBanner;
class UIProgress;
struct FamilyDataBase;
struct FamilyDataJoinResponseData;
struct FamilyDataResponseData;
struct FamilyMember;
struct HelpRequest;

// The numbers are written out so that the categories count from 0 and none lies outside them at
// -1. A new category also belongs in the ENUM list in the source file, and in its icon table if it
// has a picture.
enum class LeaderboardCategoryFilter {
    none = -1,
    reputation = 0,
    donations = 1,
    family_cash = 2,
    help_requests = 3,
    family_experiance = 4
};

// ---- The rows of the family's lists

class FamilyInfoListItem : public Component {
public:
    Ref<UIGameButton> button;
    Ref<CanvasGroup> content;
    Ref<Label> textName;
    Ref<Image> avatar, avatarFrame;
    Ref<Label> textPower, textRank, textRole;
    Ref<Image> iconRole;
    Ref<Label> textIndex;
    Ref<UILeagueBadge> leagueBadge;

    // Set by Init and read by ShowInfo. OnInitPlaceholder does not clear it.
    Shared<FamilyMember> _data;

    void Init(const Shared<FamilyMember>& data, int index);
    void OnMangePlaceholder(bool isPlaceholder);
    // Gives the empty look without any data; a later Init brings the content back.
    void OnInitPlaceholder() { OnMangePlaceholder(true); }
    void ShowInfo();
};

class FamilyTreeMember : public Component {
public:
    Ref<SceneObject> buttonInfo;
    Ref<Image> avatar, avatarFrame, vipIcon;
    Ref<Label> title, reputation, role;
    Ref<Image> roleIcon;
    Ref<Label> textIndex;
    Ref<UILeagueBadge> leagueBadge;
    Ref<Image> onlineIcon;
    Ref<Label> onlineText;
    // Both default to white, so online and offline look the same until different colours are set.
    Color onlineColor = Color::White, offlineColor = Color::White;
    Vector2 sizeStatusGodfather;

    // Shared with the list that supplied it, and handed on to the administration popup when the
    // row is selected.
    Shared<FamilyMember> assignedData;

    void Initiallize(const Shared<FamilyMember>& data, int index);
    void ToggleOnlineStatusIndicators(bool state);
    void OnButtonSelect();
};

class FamilyLeaderboardItem : public Component {
public:
    Ref<Label> position;
    Ref<Image> positionGlow, avatar, vipIcon;
    Ref<Label> textName, textValue;
    Ref<Image> iconValue;

    Shared<FamilyMember> assignedData;

    // The position counts from 0 here, unlike the index of the other member rows.
    void OnInit(const Shared<FamilyMember>& member, int position, LeaderboardCategoryFilter filter, int64_t value);
    void OnClickUser();
};

class ButtonMemeberSlot : public Component {  // a member who gets a pack
public:
    Ref<Image> avatar, vipIcon;
    Ref<Label> vipLevel, textName;
    Ref<SceneObject> selectionMark;
    Ref<CanvasGroup> canvasGroup;

    // The slot's own copy of the choice. Changing it does not redraw anything until OnRefreshSlot
    // is called.
    bool isSelected = false;

    void OnInt(const Shared<FamilyMember>& _data, bool _selected);
    void OnRefreshSlot();
    void OnButtonAction();
};

// A family to look at or to join.
class LeaderboardFamilyListItem : public Component {
public:
    Ref<Image> avatar;
    Ref<Label> familyName, members;
    Ref<UIButton> buttonJoin;
    Ref<Label> textStatus;
    Ref<SceneObject> homeFamilyBackground;
    Ref<Image> privacyIcon;
    Ref<Sprite> openIcon, closedIcon;
    Color openColor = Color::White, closedColor = Color::White, _colorPlaceholder = Color::White,
          _colorActive = Color::White;
    Ref<Label> textRank;
    Ref<Image> rankBadge, rankBackground;
    Ref<Label> minPower, totalPower;

    // One pointer for each kind of record. An Init fills its own and leaves the other alone, so
    // shared code should use the copied id, name and status below.
    Shared<FamilyDataJoinResponseData> assignedJoinData;
    Shared<FamilyDataResponseData> assignedData;
    std::string assigned_id, assigned_name;
    int assigned_status = 0;
    // Looked up at the moment of the click, so it may be set before or after Init. It receives the
    // family's id.
    std::function<void(std::string)> OnSelected;  // instead of showing the family

    void Init(const Shared<FamilyDataJoinResponseData>& data, bool useForLeaderboard, int rankIndex);
    void Init(const Shared<FamilyDataResponseData>& data, bool useForLeaderboard, int rankIndex);
    // Needs one of the Init methods around it for the total power, which it sets to "0" by itself.
    void InitCommon(const FamilyDataBase& data, bool useForLeaderboard, int rankIndex);
    void OnClickedOnFamily();
    void OnButtonJoinFamily();

private:
    void ShowRule(const FamilyDataBase& data);
    void ShowPlace(bool shown, int rank);
};

class FamilyHelpItem : public Component {
public:
    Ref<UIPlayerBanner> userInfo;
    Ref<Label> playerName, message;
    Ref<UIProgress> progressBar;

    // Empty until Initialize copies it from the request.
    std::string helpReqID;

    void Initialize(const Shared<HelpRequest>& data);
};
