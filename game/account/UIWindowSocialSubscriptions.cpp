/*
 * Lists the channels the player can visit for a reward and claims that reward on return. Each row
 * joins a channel's metadata with the player's own claim state, found by id. OnClaim opens the
 * channel's page and sets a flag; when the app regains focus, OnFocus clears it and asks the
 * server for the reward. A dynamic variable of the player records that the list has been opened,
 * which ends the badge.
 */
#include "game/account/UIWindowSocialSubscriptions.h"

#include "engine/platform/WebView.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/UIFloatingResources.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"

FIELDS(UISocialSubscriptionsView, BASE(UIView), itemPrefab, itemParent)
FIELDS(UIWindowSocialSubscriptions, BASE(UIWindow))
FIELDS(SocialSubscriptionItem, title, description, gemAmountText, icon, ClaimButton, SubscribedContainer, rewardsParent,
       gemIcon)
OPERATIONS(SocialSubscriptionItem, OnClaim)

Session<Shared<HomeDataJson_SubEventData>> UISocialSubscriptionsView::Data;

static constexpr const char* Seen = "socialSubscriptions";  // "1" once the player has been here

// Adds a badge only when subscriptions are active, the player hasn't opened the list and the count
// is still 0. Calling it again therefore doesn't raise the count to 2.
void UISocialSubscriptionsView::TellOfThem() {
    bool isNew = Data && Data->isActive && Player::Current()->GetDynamicVariableValue(Seen).empty();
    auto badges = NotificationRegistry::Instance;
    if (isNew && badges && badges->NotificationLibrary.Get("Home/SocialSubscriptions", 0) == 0)
        badges->AddToSequence("social_subscriptions", 1);
}
void UISocialSubscriptionsView::OnOpen() {
    UIView::OnOpen();
    // From here on TellOfThem adds no badge; the one that may already be there is taken off below.
    if (Player::Current()->GetDynamicVariableValue(Seen).empty()) Player::Current()->SetDynamicVariableValue(Seen, "1");
    auto badges = NotificationRegistry::Instance;
    if (badges->NotificationLibrary.Get("Home/SocialSubscriptions", 0) > 0)
        badges->RemoveFromSequence("social_subscriptions", 1);
    auto known = Database::PlayerDatabase()->socialSubsMeta;
    // Without metadata no rows are built, but the visit has been recorded and the badge removed.
    if (!known) return;
    auto channels = known->list.Where([](auto& channel) { return channel->enabled; });
    // The items list keeps the rows between calls, so they can be filled again through Init
    // instead of being made anew.
    GameUtility::ShowCachedViews(itemPrefab, itemParent, channels, items,
                                 [](Ptr<SocialSubscriptionItem> row, auto& channel) { row->Init(channel); });
}

// ---- A channel ------------------------------------------------------------------------------------------------------

void SocialSubscriptionItem::Init(const Shared<NetworkFiles_SocialSubsMetadataItem>& item) {
    _item = item;
    // Stays null when there is no session data or no entry for this id. Such a row counts as
    // unclaimed, and OnClaim ignores its button.
    _dataItem = UISocialSubscriptionsView::Data ? UISocialSubscriptionsView::Data->GetItemById(item->id) : nullptr;
    title->SetKey(item->type + "_title");
    description->SetKey(item->type + "_description");
    gemAmountText->SetText(item->gemReward);
    icon->SetSprite(Database::Sprites()->GetSocialSubscriptionImageByType(item->type));
    ShowState();
}
void SocialSubscriptionItem::ShowState() {
    bool isClaimed = _dataItem && _dataItem->isClaimed;
    ClaimButton->SetActive(!isClaimed);
    rewardsParent->SetActive(!isClaimed);
    SubscribedContainer->SetActive(isClaimed);
}
// The reward comes when the player is back from the channel's page.
void SocialSubscriptionItem::OnClaim() {
    if (isBlocked || !_dataItem || _dataItem->isClaimed) return;
    // Set before the browser takes the focus away. One flag refuses further presses, the other
    // marks the next return as the one to claim on.
    isBlocked = closedForReward = true;
    engine::Browser::Open(_item->clickUrl);
}
void SocialSubscriptionItem::OnFocus(bool hasFocus) {
    // The exchange clears the flag as it reads it, so one visit sends one request, and ordinary
    // focus changes send none.
    if (!hasFocus || !std::exchange(closedForReward, false)) return;
    // The claim state and the amount are captured apart from the row, because the row may be gone
    // or show another channel by the time the answer comes.
    auto claimed = [row = Ref(this), item = _dataItem, gems = _item->gemReward](HandledNetworkResponse& answer) {
        // Success keeps the row blocked for good; a failure frees it for another try.
        if (row) row->isBlocked = answer.IsSuccessfull;
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // Marked before the row is tested, so the claim is remembered even if the view has been
        // closed.
        item->isClaimed = true;
        if (!row) return;
        row->ShowState();
        if (gems > 0)
            GameUI::FloatingResources()->RunFloatingResourceBunch(ResourceType::Gold, gems, row->gemIcon,
                                                                  JobTargetCamera::ui);
    };
    Network::Ask("ClaimSubscriptionItem", Json::Object("id", _item->id), Free(claimed), true);
}
// The listener lives only while the row is enabled; OnDisabled must remove the same method, or the
// event would still call a disabled row.
void SocialSubscriptionItem::OnEnabled() { App::OnFocus.Add(this, &SocialSubscriptionItem::OnFocus); }
void SocialSubscriptionItem::OnDisabled() { App::OnFocus.Remove(this, &SocialSubscriptionItem::OnFocus); }
