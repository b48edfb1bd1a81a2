/*
 * Lists the flag patterns, previews the selected one on the base and buys or activates it through
 * the server. Opening the view builds the items and selects the pattern in use; each selection
 * goes through OnSelectFlag to OnShowFlagInfo, which sets the buttons and the preview. A purchase
 * selects and activates what it bought. The preview changes the flags of the base before anything
 * is decided, so closing the window puts the inventory's current pattern back.
 */
#include "game/social/UIWindowFlag.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/ItemWidgets.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/renderers/FlagRender.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(UIWindowFlag, BASE(UIWindow))
FIELDS(UIFlagView, BASE(UIView), itemTemplate, holderSpecial, holderNational, textFlagName, buttonBuy, buttonUse,
       holderSpecInfo, textCost, textActive, iconGold, iconCash, _buildingRender, textUnlockDesc)
OPERATIONS(UIFlagView, OnPurchaseFlag, OnActivateFlag)

// ---- The window ----------------------------------------------------------------------------------------------------

UIWindowFlag::UIWindowFlag() {
    viewAssetPath = "ui/social/UIFlagView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
void UIWindowFlag::OnOpenWithBuilding(Ptr<Velmo::Building> openBuilding) {
    // Stored before Open, because the view's OnOpen reads it to draw the building.
    currentBuilding = openBuilding;
    Open();
}
void UIWindowFlag::OnSelectFlag(const std::string& id) {
    if (auto view = ViewInstance<UIFlagView>()) view->OnSelectFlag(id);
}

// Only a pattern in use stays on the flags.
static void ShowOnFlags(const std::string& pattern) {
    for (auto* building : Player::PrimaryWorld()->GetBuildingsOfType(BuildingType::Flag))
        if (auto flag = As<FlagRender>(building->renderer())) flag->OnChangeFlag(pattern);
}
void UIWindowFlag::Close() {
    UIWindow::Close();
    // Undoes a preview: if "70077" was being looked at while "70076" is in use, the flags return
    // to "70076".
    ShowOnFlags(Player::Inventory()->CurrentFlagID());
}

// ---- The patterns --------------------------------------------------------------------------------------------------

static void AddToInventory(const std::string& id) { Player::Inventory()->AddItem(id, 1, CollectionItemType::flags); }
// Gives the player the patterns that cost nothing. They enter the inventory at once, without
// waiting for the server, so the selection that follows already sees them as bought. The check
// keeps a later opening from adding or requesting them again.
static void TakeFreePatterns() {
    for (const char* id : {"70076", "70077", "70078"}) {
        if (Player::Inventory()->IsFlagPurchased(id)) continue;
        AddToInventory(id);
        Network::HandledRequest()->RequestFlagBuy(id);
    }
}

void UIFlagView::OnOpen() {
    UIView::OnOpen();
    TakeFreePatterns();
    for (auto& pattern : Database::Flags()->listOfFlags) {
        auto data = Database::CollectionDatabase()->GetItemByID(pattern.flagCollectionID);
        // A pattern without an item in the collection database can't be shown and gets no entry.
        if (!data) continue;
        auto item = SceneObject::CopyOf(itemTemplate, data->Special() ? holderSpecial : holderNational);
        item->Object()->SetActive(true);
        item->OnInit(data);
        listFlags.Add(item);
    }
    // Counted after the loop, when the special patterns are in place; with none of them the whole
    // section disappears.
    GameUtility::SafeActive(holderSpecial, holderSpecial->ActiveChildCount() > 0);
    Ptr<Velmo::Building> building = controller->As<UIWindowFlag>()->currentBuilding;
    // The window was opened without a building, so a flag of the player's base stands in.
    if (!building) building = Player::PrimaryWorld()->GetBuilding(BuildingType::Flag);
    _buildingRender->SetRenderType(BuildingType::Flag, ToText(building->buildingData->id()),
                                   building->levelData()->visualLevel - 1);
    OnSelectFlag(Player::Inventory()->CurrentFlagID());
}

// Marks the chosen item and dims those not bought. An unknown id leaves the earlier selection; if
// there is none, the third item is taken, or the last of a shorter list: with 2 items, min(2, 1)
// picks index 1. An empty list shows no info.
void UIFlagView::OnSelectFlag(const std::string& id) {
    for (auto& item : listFlags) {
        bool isChosen = item->data->id == id;
        item->ShowFrame(isChosen);
        item->holderIcon->SetAlpha(item->isBought() ? 1 : 0.45f);
        if (isChosen) selectedFlag = item;
    }
    if (!selectedFlag && !listFlags.Empty()) selectedFlag = listFlags[std::min(2, listFlags.Count() - 1)];
    if (selectedFlag) OnShowFlagInfo();
}

void UIFlagView::OnShowFlagInfo() {
    auto& data = *selectedFlag->data;
    // Three cases follow. A bought pattern gets the use button, disabled while it is in use; a
    // special one that isn't bought tells how to obtain it and has no button; the others get the
    // buy button with the price.
    bool isBought = selectedFlag->isBought(), isWon = !isBought && data.Special();
    bool isInUse = Player::Inventory()->CurrentFlagID() == data.id;
    buttonUse->Object()->SetActive(isBought);
    buttonUse->SetInteractionState(!isInUse, 0.5f);
    textActive->SetText(Words(isInUse ? "flags_active_flag" : "flags_set_flag"));
    holderSpecInfo->SetActive(isWon);
    std::string way = isWon ? Database::CollectionDatabase()->GetItemUnlockDesc(data.id) : "";
    textUnlockDesc->SetText(way.empty() ? Words("w_flagObtainable") : way);
    buttonBuy->Object()->SetActive(!isBought && !isWon);
    iconGold->SetActive(selectedFlag->resType() == ResourceType::Gold);
    iconCash->SetActive(selectedFlag->resType() == ResourceType::Cash);
    textCost->SetText(GameUtility::NumberToString(data.price));
    std::string key = "flag_" + data.id;
    // The name is looked up as "flag_70076", then as "item_flag_70076_name"; if neither is
    // localized, the name from the data is used.
    if (!LocalizationManager::HasLocalizedValue(key)) key = "item_flag_" + data.id + "_name";
    textFlagName->SetText(LocalizationManager::GetLocalizedValueWithDefaultValue(key, data.name));
    ShowOnFlags(data.id);
    // The stage or its flag may not exist, and then just the flags of the base show the preview.
    auto stage = _buildingRender->_buildingRenderer;
    if (auto preview = stage ? stage->Object()->GetBelow<FlagRender>() : nullptr) preview->OnChangeFlag(data.id);
}

void UIFlagView::OnActivateFlag() {
    std::string id = selectedFlag->data->id;
    if (Player::Inventory()->CurrentFlagID() == id) return;
    // The answer may come when the view is gone. The inventory and the base change regardless; the
    // view is refreshed if it still exists, which also returns the preview to whatever is selected
    // by then.
    auto answered = [view = Ref(this), id](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        Player::Inventory()->OnSetActiveFlag(id);
        ShowOnFlags(id);
        if (view) view->OnShowFlagInfo();
    };
    Network::HandledRequest()->RequestFlagChange(id, Free(answered));
}
void UIFlagView::OnPurchaseFlag() {
    int price = selectedFlag->data->price;
    auto resource = selectedFlag->resType();
    // When Agrees returns false this attempt ends here. Its callback starts the purchase afresh,
    // reading the selection and the price again.
    if (!CashManager::Agrees({.price = price, .resource = resource}, [view = Ref(this)] {
            if (view) view->OnPurchaseFlag();
        }))
        return;
    // Price and resource are captured with the request, so selecting another pattern meanwhile
    // doesn't change what is paid. Nothing is added or paid if the server refuses.
    auto answered = [view = Ref(this), price, resource](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        std::string id = ToText(answer.responseObject["patternId"].Int());
        AddToInventory(id);
        CashManager::PayWithCash(price, resource);
        if (!view) return;
        // Selection comes first because OnActivateFlag acts on selectedFlag, which may have moved
        // on since the request.
        view->OnSelectFlag(id);
        view->OnActivateFlag();
    };
    Network::HandledRequest()->RequestFlagBuy(selectedFlag->data->id, Free(answered));
}
