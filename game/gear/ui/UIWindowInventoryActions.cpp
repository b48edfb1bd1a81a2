/*
 * Carries out what the player does with the chosen inventory item: use, open or merge it, or
 * upgrade, equip or dismantle gear. Where the server is asked, the local inventory changes when
 * the answer arrives, not before, and a failed answer shows its message instead. After a success
 * the counts are updated before the window is refreshed, so the list is built from the new state.
 * Chests close this window and hand the wheel a way to repeat or return. Upgrading and equipping
 * lead on to the gunsmith and the heroes' window.
 */
#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/HeroesManager.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/UIDismantleModeInfo.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/hud/HomeUI.h"
#include "game/hud/PendingPopups.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Gear.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

using Kind = CollectionItemType;

static void PlayUse() {
    if (auto sound = Database::Audio()->InventoryUse.Get()) sound->Play(-1);
}
static void LogAction(const char* category, const char* action) {
    GameplayAnalytics::LogCustomAction(category, action);
}

// ---- Items ---------------------------------------------------------------------------------------------------------

void UIWindowInventory::UseItem(int amount) {
    // Held on to, so that the answer is booked on this item even if another one is chosen
    // meanwhile. An amount below 1 sends nothing.
    auto item = assignedData;
    if (!item || amount < 1) return;
    // Chests are opened one at a time, whatever the amount.
    if (item->category() == Kind::chest) return OpenChest(item);
    if (item->category() == Kind::keys) {
        static const ::Set<std::string> materials{"9", "18", "19", "20"};
        // Keys outside this set do nothing here, and no request is sent.
        return materials.Contains(item->itemId) ? CraftGearMaterials(item->rarity()) : void();
    }
    Network::HandledRequest()->RequestUseInventoryItem(
        item->itemId, amount, Bound(this, [this, item](HandledNetworkResponse& answer) { OnUsed(item, answer); }));
}

// Gold, oil, sapphires and power come by themselves.
static void Receive(const CollectionItem& item, int reward) {
    if (item.category() == Kind::vip_items) Player::Vip()->AddVipPoints(reward);
    // The reward goes to another item than the one used: the gear item that the pack names.
    if (item.category() == Kind::gear_packs) RewardItemUtility::AddToInventory(ToText(item.gearItemId), reward);
    if (item.category() == Kind::gold_coin_packs && Player::Family()) Player::Family()->goldCoins += reward;
}
void UIWindowInventory::OnUsed(const Shared<CollectionItem>& item, HandledNetworkResponse& answer) {
    // Within this method it hides the text function of the same name. Empty texts mean no message
    // or no log entry.
    struct Words {
        const char *reward, *id, *action;
    };
    static const Map<Kind, Words> words{{Kind::cash_packs, {"keys", "90", "Cashpack"}},
                                        {Kind::elixir_packs, {"keys", "91", "Elixirpack"}},
                                        {Kind::power_packs, {"keys", "93", "PowerPack"}},
                                        {Kind::gold_packs, {"gold", "", "Goldpack"}},
                                        {Kind::gear_packs, {"keys", "", ""}},
                                        {Kind::gold_coin_packs, {"familyCash", "", ""}},
                                        {Kind::vip_items, {"", "", "VipPack"}}};
    // The shared handler reports a failure itself and takes the boosters off the inventory, so the
    // steps below must not run for them as well. The refresh follows in both cases.
    if (item->category() == Kind::time_boosters) {
        if (answer.IsSuccessfull) PlayUse();
        OnUseTimeBoosterSuccessGlobal(answer, item->itemId);
        return OnInventoryNeedsRefresh();
    }
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    PlayUse();
    // An answer without an amount counts as one. Using 3 packs of 500 takes off 3 and gives a
    // reward of 1500.
    int used = answer.responseObject["amount"].Int(1), reward = used * item->amount;
    Player::Inventory()->UpdateItemAmountByID(item->itemId, -used);
    Receive(*item, reward);
    OnInventoryNeedsRefresh();
    auto said = words.Get(item->category(), Words{"", "", ""});
    // For gear packs the id depends on the item, so it can't stand in the table.
    std::string id = item->category() == Kind::gear_packs ? ToText(item->gearItemId) : said.id;
    if (*said.reward) SystemMessages::AddRewardMessage(said.reward, id, reward, id);
    if (*said.action) LogAction(said.action, " Used");
}
void UIWindowInventory::OnUseTimeBoosterSuccessGlobal(HandledNetworkResponse& response, const std::string& customId) {
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    std::string id = response.responseObject["itemId"].Text(customId);
    Velmo::Game::Instance->Features->UserBoosters->UpdateBooster(id, response.responseObject["expire"].Long());
    // An answer that says 0 leaves the inventory alone; one without the field takes off one.
    if (int used = response.responseObject["amount"].Int(1)) Player::Inventory()->UpdateItemAmountByID(id, -used);
    LogAction("TimeBoosters", "Used");
}

void UIWindowInventory::OpenChest(const Shared<CollectionItem>& chest) {
    auto show = [this, chest](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        auto opened = answer.GetData<JSON_ChestOpenInventory>();
        LogAction("BriefcaseOpen", "Inventory");
        Player::Inventory()->UpdateItemAmountByID(chest->itemId, -1);
        // The count comes from the server. The same object goes on to the repeat below.
        chest->amount = opened.itemsLeft;
        // Set while this window closes and the wheel opens, and taken back right after, so it
        // marks just the change of windows.
        PendingPopups::ShowWheelOfFortune = true;
        Close();
        std::function<void()> again = Bound(this, [this, chest] { OpenChest(chest); });
        // Starts afresh with all kinds, not with the filter from before.
        std::function<void()> back = Bound(this, [this] { Open(); });
        GameUI::GetWindow<UIWindowWheelOfFortune>()->Open(opened.chestId, opened.chestContent, again, back,
                                                          "INVENTORY");
        PendingPopups::ShowWheelOfFortune = false;
    };
    Network::HandledRequest()->RequestUseInventoryItem(chest->itemId, 1, Bound(this, show));
}

// Each answer tells how much there is then.
void UIWindowInventory::CraftGearMaterials(CollectionItemRarity rarity) {
    // Nothing is merged from legendary up. The check also keeps the index into the material table
    // below that rarity.
    if (rarity >= CollectionItemRarity::legendary) return;
    auto receive = [this](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        PlayUse();
        Json items = answer.responseObject["items"];
        for (auto& item : items.Items()) {
            std::string id = item["itemId"].Text();
            int amount = item["amount"].Int();
            // If 10 are held and the answer says 5, the count becomes 5; from 2 to 3 it is set in
            // the same way, without a message. An item of which none was held is added and
            // announced as a reward.
            if (amount < 1 || Player::Inventory()->GetItemCount(id) != 0) {
                Player::Inventory()->SetItemAmountByID(id, amount);
            } else {
                Player::Inventory()->AddItem(id, amount, Kind::keys);
                SystemMessages::AddRewardMessage("key", id, amount, id);
            }
        }
        OnInventoryNeedsRefresh();
    };
    // The table holds texts; one that isn't a number is sent as 0.
    int material = ParseInt(Rules::GearMaterials[int(rarity)]).value_or(0);
    Network::HandledRequest()->RequestMergeMaterial(material, Bound(this, receive));
}

// ---- Gear ----------------------------------------------------------------------------------------------------------

static Shared<AttachmentServerData> PieceOf(const Shared<CollectionItem>& item) {
    auto gear = Managers::Attachments();
    // Without a chosen item there is no record, so callers have to check for null.
    return item ? gear->GetAttachmentServerDataByID(item->attachmentUniqueServerID) : nullptr;
}

bool UIWindowInventory::CanOpenGunsmith() {
    auto gunsmith = AttachmentManager::Gunsmith();
    // Without a gunsmith there is no work in progress to wait for. A refusal tells the player
    // itself, so callers just stop.
    if (!gunsmith || !gunsmith->builderProcessActive()) return true;
    SystemMessages::AddMessage(Words("error_upgrade3"));
    return false;
}
void UIWindowInventory::OnButtonOpenGunsmith() {
    if (CanOpenGunsmith()) GoTo(GameUI::GetWindow<UIWindowGunsmith>(), this);
}
void UIWindowInventory::OnUpgradeAttachment() {
    auto gunsmith = GameUI::GetWindow<UIWindowGunsmith>();
    // The item is copied now, so the gunsmith gets this one even if the choice changes before the
    // step runs.
    if (CanOpenGunsmith()) GoTo(gunsmith, this, [gunsmith, item = assignedData] { gunsmith->Open(item); });
}

// Who wears it, or else the first one who could.
static int HeroFor(const AttachmentServerData& piece) {
    // A worn piece keeps its wearer. Otherwise the piece needs a definition, whose class is
    // compared; 0 means that no available hero has that class.
    if (piece.IsAssigned()) return piece.assignedCapo;
    auto heroes = Managers::Heroes();
    auto found = heroes->ServerData.Find([&](auto& record) {
        auto hero = heroes->GetLocalHeroData(record->id);
        return record->IsAvailable() && hero && hero->ClassType() == piece.attachmentData()->compatibleCapoClass;
    });
    return found ? (*found)->id : 0;
}
void UIWindowInventory::OnEquipAttachment() {
    auto piece = PieceOf(assignedData);
    int hero = piece ? HeroFor(*piece) : 0;
    if (hero == 0) return Log::Debug("capo is not unlocked for this class gear!");
    // The outer lambda copies what it needs, so it may run later. The inner one refers to those
    // copies, so GoTo has to call it before returning.
    HomeUI::ShowHeroes([this, item = assignedData, piece, hero] {
        auto heroes = GameUI::GetWindow<UIWindowCollection>();
        GoTo(heroes, this, [&] { heroes->Initialize(hero, true, piece->Type(), nullptr, true, item); });
        // Follows GoTo, so the piece is picked in a view already set to its hero and slot.
        if (auto shown = heroes->ViewInstance<UIRodoVadavezuriView>()) shown->SelectAttacmentByID(piece->id);
    });
}

void UIWindowInventory::OnDismantleAttachment() {
    auto piece = PieceOf(assignedData);
    if (!piece) return;
    if (!Player::GearDismantleUnlocked()) return SystemMessages::AddWarningMessage(DismantleRewards::LockedReason());
    // Nothing is sent until the player agrees. The id is copied, so the record needn't last until
    // the answer.
    auto answered = [this, id = piece->id](bool yes) {
        auto take = [this, id](HandledNetworkResponse& answer) { OnDismantled(id, answer); };
        if (yes) Network::HandledRequest()->RequestScrapAttachment(id, Bound(this, take));
    };
    auto requirements = piece->GetCraftingData();
    auto question = GameUI::GetWindow<UIWindowValidate>();
    question->TryOpen("yes", "no", Words("w_inventoryDismantle"), Words("w_validateDismantle"), answered,
                      ValidationType::Dismantle);
    // Without crafting data the question shows 0 scraps.
    question->SetDismantleData(int(piece->Rarity()), requirements ? requirements->dismantlingScraps : 0);
}
void UIWindowInventory::OnDismantled(const std::string& id, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // The piece is forgotten and the rewards are booked before the refresh, which then moves the
    // choice to a neighbour of the vanished tile.
    DismantleRewards::Forget({id});
    answer.GetData<DismantleRewards>().Receive();
    OnInventoryNeedsRefresh();
    LogAction("Attachment", "Dismantled");
}
