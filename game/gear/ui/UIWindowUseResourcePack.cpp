/*
 * Covers a shortage of a resource with packs that the player holds or buys for gold. SetData takes
 * off what is already held and keeps the rest as the amount still missing; the view then makes
 * rows for the packs to use and those to buy. A row sends a request, and a successful reply
 * updates the inventory or the gold first and lowers the missing amount after that. Once nothing
 * is missing, the window goes back and runs its callback with true. The rows read the resource and
 * the amount from the window, so both must be set before it opens.
 */
#include "game/gear/ui/UIWindowUseResourcePack.h"

#include "game/account/Audio.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowBuyRubies.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUseResourcePack, _title, _desctiption, itemVisual, _use, _useMax, _buyUse, _buyUsePrice, _useMaxValue,
       _ownAmount)
OPERATIONS(UIUseResourcePack, UseOne, UseMax)
FIELDS(UIUseResourcePackView, BASE(UIView), _info, _itemParent, _resourceIcon, _itemPrefab)
FIELDS(UIWindowUseResourcePack, BASE(UIWindow))
FIELDS(UIListItemResourceReward, _amount, _icon)

static Ptr<UIWindowUseResourcePack> Window() { return GameUI::GetWindow<UIWindowUseResourcePack>(); }

// ---- What is missing

static Ptr<const CollectionItemType> KindOf(ResourceType resource) {
    // A resource that isn't listed here has no packs: PacksOf gives an empty list for it, and
    // SetData doesn't take off what is held.
    static const Map<ResourceType, CollectionItemType> kinds{{ResourceType::Cash, CollectionItemType::cash_packs},
                                                             {ResourceType::Flowers, CollectionItemType::elixir_packs},
                                                             {ResourceType::Gold, CollectionItemType::gold_packs}};
    return kinds.Find(resource);
}
void UIWindowUseResourcePack::SetData(int64_t resourcesRequired, ::ResourceType resource,
                                      std::function<void(bool)> callback) {
    ResourceType = resource;
    Callback = std::move(callback);
    // With 5000 needed and 3200 held, 1800 stay missing. If enough is held, the result is zero or
    // less and the callback runs within this very call, so it has to be stored before.
    SetResourcesRequired(resourcesRequired - (KindOf(resource) ? CashManager::ResorceAmount(resource) : 0));
}
void UIWindowUseResourcePack::SetResourcesRequired(int64_t value) {
    _resourcesRequired = value;
    auto shown = ViewInstance<UIUseResourcePackView>();
    if (value > 0) return shown ? shown->SetRequiredAmount(value) : void();
    // Taking the callback out first makes it run once at most, and a new one set from inside it
    // isn't wiped afterwards. Going back comes before the call, or it would close what the
    // callback has just opened.
    auto covered = std::exchange(Callback, {});  // it may ask for the next resource
    GoBack();
    if (covered) covered(true);
}

static List<Shared<CollectionItem>> PacksOf(ResourceType resource) {
    auto kind = KindOf(resource);
    if (!kind) return {};
    auto packs = Managers::Collection()->GetAllItemsByType(*kind);
    packs.SortBy([](auto& pack) { return pack->amount; });
    return packs;
}
bool UIWindowUseResourcePack::HasPacksOf(::ResourceType resource) {
    return PacksOf(resource).Any([](auto& pack) { return pack->hasAny(); });
}
void UIUseResourcePackView::OnOpen() {
    UIView::OnOpen();
    EventsManager::TellSystem("UIWindowUseResourcePack/Open");
    auto window = Window();
    SetRequiredAmount(window->ResourcesRequired());
    GameUtility::SafeSprite(_resourceIcon, Database::Sprites()->GetResourceSprite(window->ResourceType));
    auto packs = PacksOf(window->ResourceType);
    bool areSold = window->ResourceType != ResourceType::Gold;  // nobody buys sapphires with sapphires
    // Held packs are listed first, then those for sale. A pack that is both held and priced gets a
    // row in each pass, unless the resource is gold.
    for (bool isBought : {false, true})
        for (auto& pack : packs) {
            if (isBought ? !areSold || pack->price < 1 : !pack->hasAny()) continue;
            auto row = SceneObject::CopyOf(_itemPrefab, _itemParent);
            row->Object()->SetActive(true);
            row->Init(pack, isBought);
        }
}
void UIUseResourcePackView::SetRequiredAmount(int64_t amount) {
    const char* color = Window()->ResourceType == ResourceType::Cash ? "#5AFFA3" : "#FF8080";
    std::string shown = GameUtility::ShortNumber(amount);
    _info->SetText(Words("Amount_needed_to", Format("<color={0}>{1}</color>", color, shown)));
}

// ---- A pack

void UIUseResourcePack::Init(const Shared<CollectionItem>& data, bool buyUseOnly) {
    this->data = data;
    _buyUseOnly = buyUseOnly;
    maxAmountEnabled = false;
    _title->SetText(data->GetNameWithValue());
    _desctiption->SetText(Words("add_consumable_resources"));
    itemVisual->OnParseCollectionItem(data, 0);
    _buyUsePrice->SetText(data->price);
    _use->Object()->SetActive(!buyUseOnly);
    _buyUse->Object()->SetActive(buyUseOnly);
    RefreshAmount();
}
void UIUseResourcePack::RefreshAmount() {
    int held = _buyUseOnly ? 0 : Player::Inventory()->GetItemCount(data->itemId);
    // A row for using goes away with its last pack. A row for buying holds none by definition and
    // stays.
    if (!_buyUseOnly && held < 1) return RemoveRow(Object());
    GameUtility::SafeActive(_ownAmount, !_buyUseOnly);
    GameUtility::SafeText(_ownAmount, Words("own", held));
    int most = GetMaxUseAmount();
    // With a maximum of 1 the button would do no more than the single use.
    GameUtility::SafeActive(_useMax, maxAmountEnabled && most > 1);
    GameUtility::SafeText(_useMaxValue, Words("use_max", most));
}
// Never one whose whole content isn't needed.
int UIUseResourcePack::GetMaxUseAmount() const {
    if (_buyUseOnly) return 0;
    // Rounds down: with 2500 missing, packs of 1000 and 5 of them held, the result is 2, and 500
    // stay missing. The bound of 1 prevents a division by zero, and taking the minimum in 64 bits
    // keeps a large need from overflowing the int.
    int64_t needed = Window()->ResourcesRequired() / std::max(data->amount, 1);
    return int(std::min<int64_t>(Player::Inventory()->GetItemCount(data->itemId), needed));
}
void UIUseResourcePack::OnDisableMaxUse() {
    maxAmountEnabled = false;
    RefreshAmount();
}
// What was used is gone and what was paid is there, also when the window has closed meanwhile.
static void CountAsReceived(int64_t amount) {
    // This can close the window and run the callback when the amount covers the rest.
    if (auto window = Window(); window->isOpen()) window->SetResourcesRequired(window->ResourcesRequired() - amount);
}
static void OnUsed(const Ref<UIUseResourcePack>& row, const CollectionItem& pack, HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    // The reply decides how many are taken off, not the request; without a number it counts as
    // one.
    int used = response.responseObject["amount"].Int(1);
    Player::Inventory()->UpdateItemAmountByID(pack.itemId, -used);
    CountAsReceived(int64_t(used) * pack.amount);
    // Comes last because the row's maximum depends on both the inventory and the missing amount.
    // The row itself may be gone by now.
    if (row) row->RefreshAmount();
}
static void OnBought(const CollectionItem& pack, HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    CashManager::PayWithCash(pack.price, ResourceType::Gold);
    if (auto sound = Database::Audio()->speedUpUse.Get()) sound->Play(-1);
    CountAsReceived(pack.amount);
}
void UIUseResourcePack::Use(int amount) {
    auto window = Window();
    // The maximum is offered on the row used last, so the one before loses its button. Buying from
    // another row takes it away too.
    if (window->CurrentItem && window->CurrentItem != this) window->CurrentItem->OnDisableMaxUse();
    window->CurrentItem = this;
    if (!_buyUseOnly) {
        maxAmountEnabled = true;
        // The reply can arrive after the row is destroyed, so the row is held by a reference that
        // is checked, while the shared pack stays alive for the bookkeeping.
        return Network::HandledRequest()->RequestUseInventoryItem(
            data->itemId, amount,
            Free([row = Ref<UIUseResourcePack>(this), pack = data](auto& answer) { OnUsed(row, *pack, answer); }));
    }
    // From here on the amount plays no part: each call buys one pack. Too little gold leads to the
    // ruby window instead, and no request is sent.
    if (!CashManager::EnoughResources(data->price, ResourceType::Gold))
        return window->GoTo(GameUI::GetWindow<UIWindowBuyRubies>(), window);
    Network::HandledRequest()->RequestBuyAndUseItem(ParseInt(data->itemId).value_or(0), "",
                                                    Free([pack = data](auto& answer) { OnBought(*pack, answer); }));
}
// ---- A reward of resources

void UIListItemResourceReward::Initialize(const std::string& id, int amount, const std::string& briefcaseId) {
    _amount->SetText(Format("x{0}", std::max(amount, 1)));
    auto sprites = Database::Sprites();
    bool isResource = id == "cash" || id == "gold";
    // Other ids get their amount but keep the icon they had.
    if (!isResource && id != "chest" && id != "flag") return;
    Ptr<Sprite> picture = RewardItemUtility::GetItemVisual(id, briefcaseId);
    // Cash and gold replace the looked-up picture with their own sprite, drawn at three quarters
    // of the size; a chest or flag keeps the picture found.
    if (isResource) picture = id == "cash" ? sprites->resourceCash : sprites->resourceCredit;
    _icon->SetSprite(picture);
    _icon->Object()->SetLocalScale(isResource ? 0.75f : 1);
}
