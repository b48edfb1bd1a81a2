#include "game/events/kinds/UIWindowAllianceShowdownTop.h"

FIELDS(UIWindowAllianceShowdownTop, BASE(UIWindow))
FIELDS(UIAllianceShowdownLeadersView, BASE(UIView), tabs, _loadingScreen, _leaderContent, _contributorContent)
OPERATIONS(UIAllianceShowdownLeadersView, Open, LoadAndToggleContent)
FIELDS(UIAllianceShowdownLeaders, _itemParent, _itemTemplate)
FIELDS(UIAllianceShowdownContributors, _itemParent, _itemTemplate)
FIELDS(UIAllianceContributorItem, BASE(UITopItem), _bckg, _avatar, _avatarFrame)
OPERATIONS(UIAllianceContributorItem, ShowInfo)

void UIWindowAllianceShowdownTop::Open(int section) { UNBUILT; }

void UIAllianceShowdownLeadersView::Open(int section) { UNBUILT; }
void UIAllianceShowdownLeadersView::LoadAndToggleContent(int index) { UNBUILT; }

void UIAllianceShowdownLeaders::Init(const Shared<ShowdownLeaderboardResponse>& data) { UNBUILT; }
void UIAllianceShowdownLeaders::OnDisabled() { UNBUILT; }

void UIAllianceShowdownContributors::Init(const Shared<ShowdownLeaderboardResponse>& data) { UNBUILT; }
void UIAllianceShowdownContributors::OnDisabled() { UNBUILT; }

void UIAllianceContributorItem::Init(int place, const std::string& title, int value, const std::string& avatar,
                                     const std::string& frame, const std::string& playerId) {
    UNBUILT;
}
void UIAllianceContributorItem::ShowInfo() { UNBUILT; }
