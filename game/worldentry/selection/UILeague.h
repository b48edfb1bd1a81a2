#pragma once
#include "game/Game.h"

class UIItemInfo;
class UILeagueProgressItem;
class UILeagues;
struct LeagueData;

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

// One league in the list of all.
class UILeague : public Component {
public:
    Ref<UILeagueBadge> _badge;
    Ref<Label> _name;
    Ref<Label> _pointsRequired;
    Ref<UILeagueBadge> _progressLineBadge;
    Ref<SceneObject> _prizeHolder, _prizeHolder2;
    List<Ref<UILeagueProgressItem>> _progressLinePointsReq;  // by division
    Ref<UIItemInfo> _prizeTemplate;
    List<Ref<LayoutElement>> positionElements;
    List<float> positionsNormal, positionsShort;
    Ref<UIRect> divisionparent;
    float normalDivision = 0, firstDivision = 35;
    List<Ref<SceneObject>> _instatiatedItems;
    Ref<UILeagues> _parent;
    Shared<LeagueData> _data;
    int listIndex = 0;
    int lastIndex = -1;  // the division whose rewards are shown

    void Init(int league, Ptr<UILeagues> parent, int index);
    void CreateItems(int index);
    void ClearItems();
    void SetSelections();
    void OnManageLockState(bool isLocked);
    void OnBannerClick();
    void OnClickedOnDivison(int index);

    void OnDisabled() override;
};
