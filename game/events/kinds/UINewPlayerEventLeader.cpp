/*
 * Fills leaderboard rows with the name, avatar, frame and VIP rank of the leading players.
 * ShowBest pairs rows with entries by index and calls Init on each row that has one.
 */
#include "game/events/kinds/UINewPlayerEventLeader.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/social/AvatarManager.h"

FIELDS(UINewPlayerEventLeader, _username, _avatar, _avatarFrame, _vipIcon, _vipValue)
OPERATIONS(UINewPlayerEventLeader, ShowDetails)

void UINewPlayerEventLeader::Init(const Shared<ShowdownLeaderboardResponse_Meta>& meta) {
    // The details are dereferenced at once, so meta must not be null.
    _data = meta;
    _username->SetText(meta->name);
    AvatarManager::OnSetAvatar(_avatar, meta->AvatarId());
    AvatarManager::OnSetAvatarFrame(_avatarFrame, meta->avatarFrame);
    Database::Sprites()->SetVipIcon(_vipIcon, meta->vipLevel, meta->hasPremium);
    _vipValue->SetText(ToText(meta->vipLevel));
}
void UINewPlayerEventLeader::ShowBest(const List<Ref<UINewPlayerEventLeader>>& rows,
                                      const ShowdownLeaderboardResponse& leaders) {
    for (int i = 0; i < rows.Count(); i++) {
        // Entries are taken in the order of the answer, without sorting. With three rows and two
        // entries the third row is hidden; with a hundred entries the first three are shown.
        rows[i]->Object()->SetActive(i < leaders.items.Count());
        if (i < leaders.items.Count()) rows[i]->Init(leaders.items[i]->meta);
    }
}
