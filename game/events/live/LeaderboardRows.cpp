/*
 * Fills single leaderboard rows: a general one with a title and a value, and a player's row with
 * avatar, family, league and VIP level. Both let ShowRankBadge decide whether a medal is seen. The
 * player's row keeps the data it was given, and a click later uses it to open the popup about that
 * player. Since rows are reused for other players, each optional part is switched off as well as
 * on.
 */
#include "game/events/live/LeaderboardRows.h"

#include "engine/input/Input.h"
#include "game/alliance/FamilyFlag.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringPeople.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UITopItem, _tier, _place, _title, _value)
FIELDS(BestPlayersListItem, textPosition, textUseName, textTrophies, textFamilyName, _background, _outline, _rankBadge,
       _leagueBadge, icoAvatar, icoAvatarFrame, _vipMinIcon, _vipValue, flag, lilButton)
OPERATIONS(BestPlayersListItem, OnClickOnPlayer)
FIELDS(BestFamiliesListItem, _dependency, trophies, memberCount, place, squadName, placeVisual, placeGold, placeSilver,
       placeBronze, id)
OPERATIONS(BestFamiliesListItem, OnClickOnFamily)

void ShowRankBadge(Ptr<Image> badge, int place) {
    // A row without a medal image is allowed. The sprite is set first and the image then hidden
    // for a place outside 1 to 3, so a reused row does not keep showing an old medal.
    if (!badge) return;
    GameUtility::SafeSprite(badge, Database::Sprites()->GetLeaderboardRankBadgeById(ToText(place)));
    badge->Object()->SetActive(place >= 1 && place <= 3);
}

void UITopItem::Init(int place, const std::string& title, int value, bool usePlus) {
    ShowRankBadge(_tier, place);
    // Place 5 is written as "5.", or as "5.+" with usePlus.
    _place->SetText(GameUtility::NumberToString(place) + (usePlus ? ".+" : "."));
    _title->SetText(title);
    // A negative value means there is none and leaves the text blank, while 0 is still written.
    GameUtility::SafeText(_value, value < 0 ? "" : GameUtility::NumberToString(value));
}

void BestPlayersListItem::Initialize(const Shared<PlayerLeaderboardData>& data, int, const std::string& valueToShow,
                                     int positionLimit) {
    // Kept for OnClickOnPlayer, which reads it without a check, so a row must be filled before it
    // can be clicked.
    assignedPlayerData = data;
    // Positions count from 0: position 4 is place 5. The row's index in the list plays no part.
    int place = data->position + 1;
    textPosition->SetText(positionLimit < 1 ? GameUtility::NumberToString(place) + "."
                                            : ToText(std::min(place, positionLimit)) + "+");
    bool isOwn = Player::HasThisId(data->id);
    auto colors = Database::Colors();
    GameUtility::SafeImgColor(_background, isOwn ? colors->leaderboardHighlight : colors->leaderboardDefault);
    GameUtility::SafeActive(_outline, isOwn);
    ShowRankBadge(_rankBadge, place);

    // Null for a player without a family, so both uses below test it first.
    auto squad = data->squad;
    if (flag) {
        // A family may come without a flag; the widget is then hidden, not left with the flag of
        // the row's last player.
        bool hasFlag = squad && !squad->flag.empty();
        flag->Object()->SetActive(hasFlag);
        if (hasFlag) flag->Show(squad->flag);
    }
    bool hasFamily = squad && !squad->id.empty();
    GameUtility::SafeActive(textFamilyName, hasFamily);
    // Without a family the old name stays in the label, but the label has just been hidden.
    if (hasFamily) GameUtility::SafeText(textFamilyName, squad->name);

    // The same number picks the league badge here and is written as the trophies below.
    if (_leagueBadge) _leagueBadge->InitByRank(data->rank);
    AvatarManager::OnSetAvatar(icoAvatar, data->avatar);
    AvatarManager::OnSetAvatarFrame(icoAvatarFrame, data->avatarFrame);
    if (_vipMinIcon) Database::Sprites()->SetVipIcon(_vipMinIcon, data->vipLevel, data->hasPremium);
    GameUtility::SafeText(_vipValue, ToText(data->vipLevel));
    textUseName->SetText(data->name);
    // Any word other than "stars" gives the trophies, which the data holds in rank.
    textTrophies->SetText(GameUtility::NumberToString(valueToShow == "stars" ? data->stars : data->rank));
}
void BestPlayersListItem::OnClickOnPlayer() {
    // The popup opens where the pointer is at the click, not at the row's own position.
    Vector2 finger = Input::PointerPosition();
    // A player without a family is passed on with an empty family id.
    HoveringPopups::User()
        ->Init(assignedPlayerData->id, assignedPlayerData->squad ? assignedPlayerData->squad->id : "",
               assignedPlayerData->name)
        ->Open({finger.x, finger.y, 0});
}
