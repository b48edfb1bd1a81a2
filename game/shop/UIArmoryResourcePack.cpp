/*
 * Fills and updates shop cards, and carries a purchase from the press to the server's answer. The
 * Init variants end in a shared Show, which sets the look and the click handler, while the mask
 * and cooldown methods switch the card's state afterwards. ArmoryPacks lists the packs on offer,
 * keeps the player's record of bought ones, and in Buy checks the funds, asks for confirmation,
 * sends the request and pays only once the answer reports success.
 */
#include "game/shop/UIArmoryResourcePack.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowShieldsPopup.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIArmoryResourcePack, title, price, name, msgError, imageIcon, maskDisable, bestSeller, contentPackage,
       contentCooldown, txtCooldown, txtTitleCooldown)
OPERATIONS(UIArmoryResourcePack, OnBtnInfoClicked)
FIELDS(UIArmoryResources_Resource, item, scrollRect)

// ---- The card ------------------------------------------------------------------------------------------------------

static void Show(UIArmoryResourcePack& card, const std::string& icon, bool isBestSeller, const std::string& name,
                 UIArmoryResourcePack::Press onClick) {
    GameUtility::SafeSprite(card.imageIcon, Database::Sprites()->GetPackIconByID(icon));
    GameUtility::SafeActive(card.bestSeller, isBestSeller);
    GameUtility::SafeText(card.name, name);
    GameUtility::SafeActive(card.name, !name.empty());
    // Clears any earlier mask or cooldown, so a card that must look sold has to be masked after
    // its setup.
    card.SetMaskState(false);
    card.Object()->Get<UIGameButton>()->OnClicked.Add(&card, [&card, onClick = std::move(onClick)] { onClick(&card); });
}

// Gives 0 both for a card without datas and for an id that is not a number.
int UIArmoryResourcePack::Id() const { return datas ? ParseInt(datas->id).value_or(0) : 0; }
void UIArmoryResourcePack::Init(const Shared<ServerCollectionItem>& data, Press onClick) {
    // The empty name makes Show hide the name label.
    InitShopV2(data, "", data->amount, data->price, std::move(onClick));
}
void UIArmoryResourcePack::Init(const SapphirePackItem& data, const std::string& priceValue, Press onClick) {
    // This variant leaves datas unset, and the price arrives as finished text, not as a number to
    // format.
    Show(*this, data.images.icon, data.isBestSeller, "", std::move(onClick));
    title->SetText(GameUtility::NumberToString(data.sapphires));
    price->SetText(priceValue);
}
void UIArmoryResourcePack::InitShopV2(const Shared<ServerCollectionItem>& data, const std::string& namePack,
                                      int amountValue, int priceValue, Press onClick) {
    datas = data;
    Show(*this, data->pack_name, data->isBestSeller, namePack, std::move(onClick));
    UpdateResourceShopV2(amountValue, priceValue);
}
void UIArmoryResourcePack::InitShopV2(const Shared<ServerCollectionItem>& data, int priceValue,
                                      const std::string& titleValue, const std::string& nameValue, Press onClick) {
    // The amount passed here is the card's own field, as this overload has no such parameter. The
    // number it puts in the title is replaced on the next line, which is why the title text must
    // be set afterwards.
    InitShopV2(data, nameValue, amountValue, priceValue, std::move(onClick));
    title->SetText(titleValue);
    GameUtility::SafeText(txtTitleCooldown, titleValue);
}

void UIArmoryResourcePack::SetMaskState(bool maskState, const std::string& msg, bool isHidePrice, bool isHideTitle) {
    // Also ends a cooldown display, since it brings the package back whether or not the card is
    // masked.
    contentPackage->SetActive(true);
    contentCooldown->SetActive(false);
    maskDisable->SetActive(maskState);
    msgError->SetText(msg);
    // Hides the parent of the price label, and with it everything else placed under that parent.
    price->Object()->Parent()->SetActive(!isHidePrice);
    title->Object()->SetActive(!isHideTitle);
}
void UIArmoryResourcePack::SetCooldownState(const std::string& strCooldown) {
    txtCooldown->SetText(strCooldown);
    // Package and cooldown content take turns; SetMaskState is the way back.
    contentPackage->SetActive(false);
    contentCooldown->SetActive(true);
}
void UIArmoryResourcePack::UpdateResourceShopV2(int amountValue, int priceValue) {
    // The parameters hide the fields of the same name, so this-> is needed to store them.
    this->amountValue = amountValue;
    this->priceValue = priceValue;
    title->SetText(GameUtility::NumberToString(amountValue));
    price->SetText(GameUtility::NumberToString(priceValue));
}
void UIArmoryResourcePack::OnBtnInfoClicked() {
    // Cards set up from a SapphirePackItem may have no datas, and then there is nothing to
    // explain.
    if (!datas) return;
    std::string title =
        Beside(TimeUtility::SecondsToReadableTime(datas->seconds, 1, true, true, false), Words("shield"));
    GameUI::GetWindow<UIWindowShieldsPopup>()->Initialize(title, Words("desc_detail_shield"), datas->cooldown,
                                                          datas->id, {}, {},
                                                          UIWindowShieldsPopup_Type::DetailsShopItem);
}

Ptr<UIArmoryResourcePack> UIArmoryResources_Resource::Add() const {
    auto card = SceneObject::CopyOf(item, item->Object()->Parent());
    // The copy is switched on explicitly, so the template itself can stay hidden.
    card->Object()->SetActive(true);
    return card;
}

// ---- Buying --------------------------------------------------------------------------------------------------------

List<Shared<ServerCollectionItem>> ArmoryPacks::OfType(const std::string& type) {
    List<Shared<ServerCollectionItem>> packs;
    for (auto& [id, item] : Database::CollectionDatabase()->collectionItemDictionary)
        if (item->type == type && item->enabled) packs.Add(item);
    // Smallest amount first, whatever order the dictionary gives.
    packs.SortBy([](auto& pack) { return pack->amount; });
    return packs;
}

Shared<BoughtShopPacks> ArmoryPacks::Bought(const std::string& type) {
    auto found = Player::Current()->boughtShopPacks.Find([&](auto& packs) { return packs->key == type; });
    // Null when nothing of this type is recorded, so callers must check.
    return found ? *found : nullptr;
}
// Finds or creates the record, on both levels. For a first engineer pack with id 12 it adds a list
// for the type and an entry 12; a second call with 12 returns that same entry. The entry is shared
// with the player's list, so what the caller writes into it, as Hire does with the amount, is
// recorded at once.
Shared<ShopPackInfos> ArmoryPacks::Keep(const std::string& type, int id) {
    auto packs = Bought(type);
    if (!packs) {
        packs = New<BoughtShopPacks>();
        packs->key = type;
        Player::Current()->boughtShopPacks.Add(packs);
    }
    if (auto known = packs->value.Find([&](auto& pack) { return pack->itemId == id; })) return *known;
    auto pack = New<ShopPackInfos>();
    pack->itemId = id;
    packs->value.Add(pack);
    return pack;
}

void ArmoryPacks::Buy(Ptr<UIArmoryResourcePack> card, const std::string& header, const ResourceText& received,
                      int amount, std::function<void(HandledNetworkResponse&)> onBought, LaterCall<> onAnswered) {
    // Read now and copied into the callbacks, so the id sent and the price paid are those at the
    // moment of the press.
    int id = card->Id(), price = card->Price();
    // Checked before the confirmation opens, so a player who is short of funds is never asked to
    // confirm.
    if (!CashManager::EnoughResources(price, ResourceType::Gold))
        return SystemMessages::AddMessage(Words("need_more_aphire"));
    auto answered = [=](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) {
            // Payment happens only after a successful answer; a refused purchase costs nothing and
            // shows the error. It also comes before onBought, so that callback runs with the price
            // already taken.
            CashManager::PayWithCash(price, ResourceType::Gold);
            onBought(answer);
        } else {
            answer.ShowErrorMessage();
        }
        // Runs after success and failure alike, and after onBought, so a refresh sees the final
        // records.
        onAnswered();
    };
    auto decided = [=](bool yes) {
        // On a refusal nothing is sent, and neither onBought nor onAnswered is called.
        if (yes) Network::HandledRequest()->RequestBuyResource(id, amount, Free(answered));
    };
    GameUI::GetWindow<UIWindowConfirmPurchase>()->TryOpenNoneIAP(Words(header), Words("confirm_purchase_desc"),
                                                                 received, {ResourceType::Gold, price}, decided);
}
