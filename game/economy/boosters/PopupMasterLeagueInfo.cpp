/*
 * Shows a popup titled for the master or the diamond league. Opening it through Initialize stores
 * a mark with the player, which WasSeen reads back.
 */
#include "game/economy/boosters/PopupMasterLeagueInfo.h"

#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"

FIELDS(PopupMasterLeagueInfo, BASE(UIWindow), title, bottomContentParent)

PopupMasterLeagueInfo::PopupMasterLeagueInfo() {
    viewAssetPath = "ui/economy/PopupMasterLeagueInfo";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
static constexpr const char* state = "MASTER_LEAGUE_STATE";
bool PopupMasterLeagueInfo::WasSeen() { return Player::Current()->GetDynamicVariableValue(state) == "1"; }
Ptr<PopupMasterLeagueInfo> PopupMasterLeagueInfo::Initialize(bool openedByAttack) {
    if (!WasSeen()) Player::Current()->SetDynamicVariableValue(state, "1");
    return this;
}
void PopupMasterLeagueInfo::InitView(Ptr<UIView> view) {
    title = view->Object()->FindBelow("title")->Get<Label>();
    bottomContentParent = view->Object()->FindBelow("bottomContentParent");
    // From league 6 up the master title is used; league 5 still gets the diamond one.
    title->SetKey(Player::League().league >= 6 ? "w_masterLeagueTitle" : "w_diamondLeagueTitle");
}
