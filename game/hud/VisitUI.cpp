#include "game/hud/VisitUI.h"

#include "game/data/records/VillageDocuments.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(VisitUI, BASE(WorldBaseUI), _textPlayerName, _textPlayerLevel, textFamilyName, _vipMinIcon, enemyAvatar,
       enemyAvatarFrame, likeButton, LikeAnimatorParent, _lootContainer, _txtLootCash, _txtLootFlowers, _txtLootPower,
       isScout, lastUserId)
OPERATIONS(VisitUI, OnLikeBase, OnManualReturnHome, ImmidiateEnd, OnButtonHome)

void VisitUI::Initialize(const Shared<MultiplayerVillageDataJson>& data, const std::string& avatarFrame) { UNBUILT; }
void VisitUI::SetLoot(int64_t cash, int64_t flowers, int64_t power) { UNBUILT; }
void VisitUI::OnLikeBase() { UNBUILT; }
void VisitUI::OnManualReturnHome() { UNBUILT; }
void VisitUI::ImmidiateEnd() { UNBUILT; }
void VisitUI::OnButtonHome() { UNBUILT; }
