/*
 * Shows cards that turn one gear material into another and carries out the crafting. A card's
 * Refresh reads the recipe for its rarity, the materials held and the gunsmith's level, and so
 * decides between the craft button and the building requirement. A press sends the recipe's
 * rarity; the answer books both materials, redraws the cards and lets the new material fly from
 * its card. Refresh must have found a recipe before OnButtonCraft can run, because the button uses
 * the stored _data.
 */
#include "game/gear/gunsmith/UIGunsmithCrafting.h"

#include "game/account/Audio.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/UIFloatingResources.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Gear.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UICraftingItem, rarity, made, needed, _txtTitle, _txtRequirementsAmount, _txtCraftTime, _buildingRequirement,
       _btnCraft)
OPERATIONS(UICraftingItem, OnButtonCraft)
FIELDS(UIGunsmithCrafting, items)

std::string CraftingItemData::GetItemId(CollectionItemRarity itemRarity) {
    int rarity = int(itemRarity);
    // The table has an id for 0 to 3; anything else gives an empty text instead of reading past
    // its end.
    return rarity >= 0 && rarity < 4 ? Rules::GearMaterials[rarity] : "";
}
Shared<CraftingData> CraftingItemData::ServerData(CollectionItemRarity itemRarity) {
    return Database::Gear()->craftingData.Get(itemRarity, nullptr);
}

static constexpr int GunsmithId = 5501;  // the building

static void Show(Ptr<Global_Item> card, CollectionItemRarity rarity, int amount) {
    auto item = Managers::Collection()->GetItemDataById(CraftingItemData::GetItemId(rarity));
    // An unknown item leaves the card as it was.
    if (item) card->OnParseCollectionItem(item, amount);
}
void UICraftingItem::Refresh() {
    _data = CraftingItemData::ServerData(rarity);
    // A rarity without a recipe hides its whole card, and nothing below may run, as it reads
    // _data.
    Object()->SetActive(_data != nullptr);
    if (!_data) return;
    int held = Player::Inventory()->GetItemCount(CraftingItemData::GetItemId(_data->Needed()));
    bool enough = held >= _data->neededQty;
    // The rule answers with a reason, so an empty text means that the gunsmith's level is high
    // enough.
    bool isOpen = Rules::WhyNotCraft(AttachmentManager::GunsmithLevel(), _data->gunsmithLevel).empty();
    Show(made, rarity, _data->qty);
    // The amount is 0 here because the label below tells what is held and what is needed.
    Show(needed, _data->Needed(), 0);
    // Read after the card has been given its item above; otherwise the title could be that of an
    // earlier item or empty.
    _txtTitle->SetText(made->lastCollectionItem ? made->lastCollectionItem->GetName() : "");
    // Held 3 of 5 needed shows 3/5 and turns the button off with the warning as its reason; 5/5
    // turns it on.
    _txtRequirementsAmount->SetText(Format("{0}/{1}", held, _data->neededQty));
    _txtCraftTime->SetText(_data->craftTime > 0 ? TimeUtility::SecondsToReadableTime(_data->craftTime, 3) : "");
    _txtCraftTime->Object()->SetActive(_data->craftTime > 0);
    // Takes turns with the button: a gunsmith that is too low shows the requirement, one that is
    // high enough shows the button.
    _buildingRequirement->Object()->SetActive(!isOpen);
    if (!isOpen)
        _buildingRequirement->Initialize(Database::Buildings()->GetBuildingDataById(GunsmithId), _data->gunsmithLevel,
                                         1, AttachmentManager::GunsmithLevel() > 0, false, false);
    _btnCraft->Object()->SetActive(isOpen);
    _btnCraft->SetInteractionState(enough, enough ? 1 : 0.5f, Words("warning_notEnoughRes"));
}

// The new material flies to its counter.
static void Fly(UIGunsmithCrafting& panel, CollectionItemRarity rarity, int amount) {
    // In the order of the rarity numbers, since kinds[int(rarity)] picks from it. The rarity has
    // to be 0 to 3.
    static constexpr ResourceType kinds[] = {ResourceType::GearMaterialCommon, ResourceType::GearMaterialRare,
                                             ResourceType::GearMaterialEpic, ResourceType::GearMaterialLegendary};
    auto card = panel.items.Find([&](auto& item) { return item->rarity == rarity; });
    auto icons = GameUI::FloatingResources();
    // Without a card to start from or icons to fly there is no flight; the material is in the
    // inventory by then.
    if (!card || !icons) return;
    icons->RunFloatingResourceBunch({._type = kinds[int(rarity)],
                                     ._amount = amount,
                                     ._startSound = true,
                                     ._useCustomSprite = true,
                                     ._customSprite = Database::Sprites()->GetScrapIconByRarity(rarity, true),
                                     ._startPoint = (*card)->_btnCraft->Object()});
}

// The window stays when its view is gone.
static void OnCrafted(UIWindowGunsmith& gunsmith, const CraftingData& recipe, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    Json made = answer.responseObject;
    // The cost comes from the recipe of the press, while what was made and how much comes from the
    // answer.
    Player::Inventory()->UpdateItemAmountByID(CraftingItemData::GetItemId(recipe.Needed()), -recipe.neededQty);
    RewardItemUtility::AddToInventory(made["itemId"].Text(), made["amount"].Int(), "", true);
    if (auto sound = Database::Audio()->craftMaterials.Get()) sound->Play(-1);
    // Before the check for the panel, so the window's counters are right even when the crafting
    // view is closed.
    gunsmith.RefreshMaterials();
    auto panel = gunsmith.craftingPanel();
    if (!panel) return;
    // The new counts can turn buttons on or off on other cards too: what one card makes may be
    // what another needs.
    panel->Refresh();
    Fly(*panel, recipe.Rarity(), made["amount"].Int());
}
void UICraftingItem::OnButtonCraft() {
    auto gunsmith = GameUI::GetWindow<UIWindowGunsmith>();
    // The recipe is captured along with the request, so a Refresh that replaces _data in the
    // meantime doesn't change what is taken off.
    Network::Ask("CraftMaterial", Json::Object("rarity", _data->rarity),
                 Bound(gunsmith.Get(), [gunsmith, recipe = _data](HandledNetworkResponse& answer) {
                     OnCrafted(*gunsmith, *recipe, answer);
                 }));
}
// Also runs whenever the panel is enabled, so counts that changed while it was hidden are caught
// up.
void UIGunsmithCrafting::Refresh() {
    for (auto& item : items) item->Refresh();
}
