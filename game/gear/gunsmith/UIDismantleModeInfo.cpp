#include "game/gear/gunsmith/UIDismantleModeInfo.h"

#include "game/gear/items/CollectionItem.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(DismantleReward, rarity, amount, totalAmount)
FIELDS(DismantleRewards, tokens, coins)
FIELDS(UIDismantleModeInfo, _txtSelectedCount, _resources, _coins, _btnDismantle)
OPERATIONS(UIDismantleModeInfo, Init, Refresh, ClearSelection, OnButtonDismantle)
FIELDS(UIDismantleModeInfo::ResourceItem, count, txtValue, imgIcon, type)
FIELDS(UIDismantleModeInfo::MaterialItem, BASE(UIDismantleModeInfo::ResourceItem))
FIELDS(UIDismantleModeInfo::CoinItem, BASE(UIDismantleModeInfo::ResourceItem))

void UIDismantleModeInfo::Init() { UNBUILT; }
void UIDismantleModeInfo::OnItemSelected(Ptr<UICapoAttachment> item) { UNBUILT; }
bool UIDismantleModeInfo::IsSelectedForDismantle(const Shared<AttachmentServerData>& data) const { return UNBUILT; }
void UIDismantleModeInfo::AddResources(const std::string& rarity, int materialAmount, int coinAmount) { UNBUILT; }
void UIDismantleModeInfo::Refresh() { UNBUILT; }
void UIDismantleModeInfo::ClearSelection() { UNBUILT; }
void UIDismantleModeInfo::OnButtonDismantle() { UNBUILT; }
void UIDismantleModeInfo::OnDismantleServerResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIDismantleModeInfo::ResourceItem::Init(CollectionItemRarity rarity) { UNBUILT; }
void UIDismantleModeInfo::ResourceItem::Refresh() { UNBUILT; }
void UIDismantleModeInfo::MaterialItem::Init(CollectionItemRarity rarity) { UNBUILT; }
void UIDismantleModeInfo::CoinItem::Init(CollectionItemRarity rarity) { UNBUILT; }
