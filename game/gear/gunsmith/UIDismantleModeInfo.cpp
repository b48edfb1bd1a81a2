/*
 * Collects gear pieces marked for dismantling, shows what they should give by rarity, and has them
 * taken apart. Taps on pieces toggle them in _selectedItems, and Refresh adds up the counters from
 * that set. The button asks for confirmation, sends the ids, and on success the pieces are
 * forgotten, the rewards from the answer are booked and the panel leaves dismantle mode. The
 * counters are a forecast; the inventory gets the amounts of the answer.
 */
#include "game/gear/gunsmith/UIDismantleModeInfo.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIBetterGearNotification.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Gear.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(DismantleReward, rarity, amount, totalAmount)
FIELDS(DismantleRewards, tokens, coins)
FIELDS(UIDismantleModeInfo, _txtSelectedCount, _resources, _coins, _btnDismantle)
OPERATIONS(UIDismantleModeInfo, OnButtonDismantle)

// ---- What it gives

static void Receive(const List<DismantleReward>& rewards, const char* const (&ids)[4], CollectionItemType kind) {
    for (auto& reward : rewards) {
        // The rarity picks one of the four ids, so materials and coins can share this loop with
        // different tables.
        std::string id = ids[Rules::GearRarity(reward.rarity)];
        SystemMessages::AddRewardMessage("key", id, reward.amount, id);
        Player::Inventory()->AddItem(id, reward.amount, kind);
    }
}
// The leading :: is needed: inside the member a plain Receive would find the member itself and not
// the function above.
void DismantleRewards::Receive() const {
    ::Receive(tokens, Rules::GearMaterials, CollectionItemType::scrap);
    ::Receive(coins, Rules::GunsmithCoins, CollectionItemType::keys);
}
void DismantleRewards::Forget(const List<std::string>& ids) {
    auto gear = Managers::Attachments();
    for (auto& id : ids) {
        // Looked up before the removal, since unassigning needs its type and the notification
        // needs the piece. An id that isn't found skips both but is still removed.
        auto piece = gear->GetAttachmentServerDataByID(id);
        if (piece) GameUtility::UnassignAttachmentById(id, piece->Type());
        gear->RemoveAttachmentDataByID(id);
        if (piece) UIBetterGearNotification::OnAttachmentRemoved(piece);
    }
}
std::string DismantleRewards::LockedReason() {
    // The text names the level after the stored one: a stored 4 is shown as 5.
    return Words("error_hq_lvl_req", Player::Unlocks()->vip_unlock_level + 1);
}

// ---- The marked pieces

void UIDismantleModeInfo::Init() {
    // The marks outlast the closing of the panel, so they are dropped here when the mode starts.
    _selectedItems.Clear();
    Refresh();
}
bool UIDismantleModeInfo::IsSelectedForDismantle(const Shared<AttachmentServerData>& data) const {
    // Old marks can still be in the set while the panel is hidden; the active check keeps them
    // from counting.
    return Object()->IsActive() && _selectedItems.Contains(data);
}
void UIDismantleModeInfo::OnItemSelected(const Shared<AttachmentServerData>& piece) {
    if (piece->IsAssigned()) return SystemMessages::AddWarningMessage(Words("w_cantDismantleAssigned"));
    // Remove tells whether the piece was there, so a second tap takes the mark away instead of
    // adding it again.
    if (!_selectedItems.Remove(piece)) _selectedItems.Add(piece);
    Refresh();
}
static void Show(const List<Ref<Label>>& counters, const std::array<int, 4>& amounts) {
    // Expects four counters at most, as amounts has four entries. A counter at zero is hidden
    // together with its parent.
    for (int i = 0; i < counters.Count(); i++) {
        GameUtility::SafeActiveParent(counters[i], amounts[size_t(i)] > 0);
        counters[i]->SetText(amounts[size_t(i)]);
    }
}
void UIDismantleModeInfo::Refresh() {
    std::array<int, 4> materials{}, coins{};
    for (auto& piece : _selectedItems) {
        // Clamped because it is the index into both arrays; a rarity above 3 counts with the last.
        auto rarity = size_t(Clamp(int(piece->Rarity()), 0, 3));
        auto requirements = piece->GetCraftingData();
        // A piece without crafting data gives no material but still counts for a coin. Two pieces
        // of rarity 1 with 5 scraps each make materials[1] 10 and coins[1] 2.
        materials[rarity] += requirements ? requirements->dismantlingScraps : 0;
        coins[rarity]++;
    }
    Show(_resources, materials);
    Show(_coins, coins);
    bool any = !_selectedItems.Empty();
    _txtSelectedCount->SetText(_selectedItems.Count());
    _btnDismantle->SetInteractionState(any, any ? 1 : 0.5f, any ? "" : Words("w_no_items_selected"));
}

// The window stays when its view is gone: what was taken apart is so all the same.
static void OnDismantled(UIWindowGunsmith& gunsmith, const List<std::string>& ids, HandledNetworkResponse& answer) {
    // On a failure nothing is booked, and the marks stay for another try.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    DismantleRewards::Forget(ids);
    answer.GetData<DismantleRewards>().Receive();
    GameplayAnalytics::LogCustomAction("Attachment", "DismantledMultiple");
    gunsmith.RefreshMaterials();
    // Last, because going back to upgrade mode sets up the list and picks its current piece, which
    // must no longer be one of those just removed.
    if (auto panel = gunsmith.upgradePanel()) panel->CloseDismatleMode();
}
void UIDismantleModeInfo::OnButtonDismantle() {
    auto gunsmith = GameUI::GetWindow<UIWindowGunsmith>();
    List<std::string> ids;
    // The ids are fixed before the question opens, so the request and the later clean-up work on
    // the same pieces even if the marks change meanwhile.
    for (auto& piece : _selectedItems) ids.Add(piece->id);
    auto answered = [gunsmith, ids](bool yes) {
        if (!yes) return;
        Network::HandledRequest()->RequestScrapAttachments(
            ids, Bound(gunsmith.Get(),
                       [gunsmith, ids](HandledNetworkResponse& answer) { OnDismantled(*gunsmith, ids, answer); }));
        // Plays when the request goes out, not when its answer comes.
        if (auto sound = Database::Audio()->craftingDismantle.Get()) sound->Play(-1);
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "no", Words("w_inventoryDismantle"),
                                                   Words("w_validateMultiDismantle"), answered);
}
