#pragma once
#include "game/Game.h"

class UIItemInfo;
class UILeagueProgressItem;
class UILeagues;
struct LeagueData;
struct RewardItemNew;

// The emblem of a league and division.
class UILeagueBadge : public Component {
public:
    enum class Type { Name = 0, RankPoints = 1 };

    Ref<Image> league, division;
    Ref<Label> text;
    Type type = Type::Name;
    int _rank = 0;

    void Init(int league, std::optional<int> division = {});
    void InitByRank(int rank);
};

// One league in the list of all: its prizes, and how far the player is on its divisions.
class UILeague : public Component {
public:
    Ref<UILeagueBadge> _badge;
    Ref<Label> _name;
    Ref<Label> _pointsRequired;
    Ref<Image> background;
    Ref<SceneObject> effect;  // of the leagues that the player has reached
    Ref<SceneObject> _prizeHolder;
    List<Ref<UILeagueProgressItem>> _progressLinePointsReq;  // by division, the lowest first
    Ref<UIItemInfo> _prizeTemplate;
    List<Ref<UIItemInfo>> _instatiatedItems;
    Ref<UILeagues> _parent;
    Shared<LeagueData> _data;
    int listIndex = 0;
    int lastIndex = -1;  // the division whose rewards are shown

    void Init(int league, Ptr<UILeagues> parent);
    void CreateItems(int index);
    void ClearItems();
    void SetSelections();
    void OnManageLockState(bool isLocked);
    void OnBannerClick();
    void OnClickedOnDivison(int index);
};

// Trophies beside those that the next league asks for; past the last one they stand alone.
std::string TrophiesOnTheWay(int rank, int next, const char* color);

// A league's prize as a tile below the holder.
Ptr<UIItemInfo> MakeLeaguePrize(Ptr<UIItemInfo> sample, Ptr<SceneObject> holder, const RewardItemNew& prize);
