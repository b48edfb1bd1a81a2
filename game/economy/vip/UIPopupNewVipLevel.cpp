#include "game/economy/vip/UIPopupNewVipLevel.h"

#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/economy/vip/VipProgress.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIPopupNewVipLevel, BASE(UIWindow))
FIELDS(UIVipLevelupView, BASE(UIView), textHeaderLevel, textDescLevel, levelItemHolder, prefabItem, buttonPack,
       buttonVIP, holderPack, packRewardHolder, prefabPackItem, textPackValue, textBonusValue)
OPERATIONS(UIVipLevelupView, OnPurchasePack, OnPurchasePremium)

template <class... Args>
static std::string Words(const char* key, const Args&... args) {
    return LocalizationManager::GetLocalizedValue(key, args...);
}

void UIPopupNewVipLevel::OpenByID(const std::string& packId) {
    Open();
    if (auto shown = ViewInstance<UIVipLevelupView>())
        shown->Initialize(ServerPackManager::GetVipPackLevel(packId), packId);
}

// ---- What it shows -------------------------------------------------------------------------------------------------

static Shared<ShopPacks_Pack> PackOf(int level, const std::string& id) {
    auto packs = Player::ShopPacksData.Get();
    if (!packs) return nullptr;
    if (auto pack = packs->GetOfferPackByID(id.empty() ? Format("d_vip_{0}_deal", level) : id)) return pack;
    auto latest = packs->GetVipPack();
    return latest && ServerPackManager::GetVipPackLevel(latest->packageId) == level ? latest : nullptr;
}
void UIVipLevelupView::OnOpen() {
    UIView::OnOpen();
    Initialize(Player::Vip()->vipLevel, "");
    Network::UnhandledRequest()->TrackSalesV2("new_vip_reached", 0);
}
void UIVipLevelupView::Initialize(int level, const std::string& iAP) {
    textHeaderLevel->SetText(Words("main_vipLevel", level));
    CreatePerks(level);
    buttonVIP->Object()->SetActive(!Player::Vip()->hasPremium);
    ShowPack(PackOf(level, iAP));
}
void UIVipLevelupView::CreatePerks(int level) {
    levelItemHolder->DestroyChildren();
    auto perks = ProgressBarVip::NewPerks(level);
    textDescLevel->SetText(Words(perks.Count() == 1 ? "new_perk_solo" : "new_perk_amount", perks.Count()));
    for (auto& perk : perks) {
        auto row = SceneObject::CopyOf(prefabItem, levelItemHolder);
        row->Object()->SetActive(true);
        row->perkType = perk->vipostipos;
        row->Initialize(Database::PlayerDatabase()->GetVipDataByLevel(level), level);
    }
}
void UIVipLevelupView::ShowPack(const Shared<ShopPacks_Pack>& pack) {
    currentPackData = pack;
    holderPack->SetActive(bool(pack));
    if (!pack) return;
    packRewardHolder->DestroyChildren();
    int value = 0;
    for (auto& each : pack->items) {
        auto item = Velmo::Game::Instance->CollectionManager->GetItemDataById(each->assignedItemID());
        if (!item || (item->itemType == "chest" && Player::Current()->LootboxLocked())) continue;
        value += each->premiumValue;
        auto tile = SceneObject::CopyOf(prefabPackItem, packRewardHolder);
        tile->Object()->SetActive(true);
        tile->Initialize(item, each->amount, each->level);
    }
    textPackValue->SetText(Words("vip_pack_value", value));
    textBonusValue->SetText(Format("{0}%", pack->bonusValue));
    LIB::SetIAPPrice(pack->packageId, buttonPack->mainText);
}

// ---- Buying --------------------------------------------------------------------------------------------------------

void UIVipLevelupView::OnPurchasePack() {
    std::string id = currentPackData->packageId;
    if (purchasingSomething || GameNetworkPurchasing::WarnIfConfirming(id)) return;
    purchasingSomething = true;
    LIB::PurchaseProduct(id, PurchaseType::STARTER_PACK,
                         Bound(this, [this, id](bool isBought, Shared<engine::StoreProduct> product) {
                             purchasingSomething = false;
                             if (!isBought || !product) return;
                             Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(
                                 product->receipt, id, "STARTER_PACK", Bound(this, &UIVipLevelupView::OnPackBought));
                         }));
}
void UIVipLevelupView::OnPackBought(const Json& answer) {
    if (!answer["success"].Bool(true)) return;
    Player::ShopPacksData->OnRemovePack(currentPackData->packageId);
    GameUI::GetWindow<UIPopupNewVipLevel>()->Close();
}
void UIVipLevelupView::OnPurchasePremium() {
    if (std::exchange(purchasingSomething, true)) return;
    VipPremium::Buy(Bound(this, [this](bool hasIt) {
        purchasingSomething = false;
        buttonVIP->Object()->SetActive(!hasIt);
        for (auto* perk : levelItemHolder->GetAllBelow<VipPerkListItem>()) perk->OnRefreshVisual();
    }));
}
