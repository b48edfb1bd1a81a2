#pragma once
#include "game/Game.h"

class UIFamilyFlag;
class UIGameButton;
class UILeagueBadge;
class UIWindow;
struct PlayerLeaderboardData;

// The medal of the first three places; none for others.
void ShowRankBadge(Ptr<Image> badge, int place);

// A row with a badge for the first three places.
class UITopItem : public Component {
public:
    Ref<Image> _tier;
    Ref<Label> _place, _title, _value;

    void Init(int place, const std::string& title, int value, bool usePlus);
};

class BestPlayersListItem : public Component {
public:
    Ref<Label> textPosition, textUseName, textTrophies, textFamilyName;
    Ref<Image> _background, _outline, _rankBadge;
    Ref<UILeagueBadge> _leagueBadge;
    Ref<Image> icoAvatar, icoAvatarFrame, _vipMinIcon;
    Ref<Label> _vipValue;
    Ref<UIFamilyFlag> flag;
    Ref<UIGameButton> lilButton;
    Shared<PlayerLeaderboardData> assignedPlayerData;

    // `valueToShow`: "stars", or else the trophies. A limit of 1 or more writes places behind it as "1000+".
    void Initialize(const Shared<PlayerLeaderboardData>& data, int index, const std::string& valueToShow,
                    int positionLimit);
    void OnClickOnPlayer();
};

class BestFamiliesListItem : public Component {
public:
    Ref<UIWindow> _dependency;
    Ref<Label> trophies, memberCount, place, squadName;
    Ref<Image> placeVisual;
    Ref<Sprite> placeGold, placeSilver, placeBronze;
    std::string id;

    void OnClickOnFamily() {}
};
