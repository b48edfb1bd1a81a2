/*
 * Fills the rows of four market lists: top holders, owner statistics, offers and activity. For
 * three of them a From function or a constructor turns the server's record into row data, and
 * UpdateContent then writes a row's data into a cell. Since a cell may get another row later,
 * UpdateContent sets its texts and marks anew. An offer's cell also works in OnFrame, where it
 * counts down to the end of the offer and reports it once. The helpers at the top share out names,
 * colours, ages and units of time.
 */
#include "game/shop/MarketLists.h"

#include "game/core/hub/SystemMessages.h"
#include "game/core/time/DateText.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/hud/HoveringInfos.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ScrollRectTopHolder_Cell, textDay, textHolder, textItemCount, textLegendaryCount, imageAvatar, imageItem,
       highlightMySelf)
FIELDS(ScrollRectStatistics_Cell, imageAvatar, imageRank, textName, textRank, textOwned, textPercent, textWallet)
OPERATIONS(ScrollRectStatistics_Cell, OnClick)
FIELDS(ScrollRectOffers_Cell, textName, textQuantity, textPrice, textExpire, buttonBuy, buttonCancel, highlightMySelf)
OPERATIONS(ScrollRectOffers_Cell, OnBtnBuyClick, OnBtnCancelListing, OnBtnExpiration)
FIELDS(ScrollRectActivity_Cell, textFrom, textTo, textDay, textPrice, textAction, textStatus, imageEvent)
OPERATIONS(ScrollRectActivity_Cell, OnBtnViewProfileClick)

// Names come from other players: the labels show them as they are written.
static std::string NameOr(const std::string& name) { return name.empty() ? "N/A" : name; }
// An empty name reads N/A, and the colour sets the player's own rows apart from the others.
static void ShowOwner(Ptr<Label> label, const std::string& name, bool isMine) {
    GameUtility::SafeText(label, NameOr(name));
    GameUtility::SafeTextColor(label, isMine ? "4EECFF" : "FFFFFF");
}

struct TimeUnit {
    const char* name;  // its text key; with an s for several
    int64_t seconds;
};
// Ordered from the longest to the shortest, because UnitOf takes the first that fits: 7200 seconds
// give the hour, 59 the second.
static constexpr TimeUnit units[] = {{"day", 86400}, {"hour", 3600}, {"minute", 60}, {"second", 1}};
static const TimeUnit& UnitOf(int64_t seconds) {
    for (auto& unit : units)
        if (seconds >= unit.seconds) return unit;
    // Reached by 0 and negative values, as 1 already matches the last unit. The index must follow
    // if the table changes.
    return units[3];
}
// Hands over a function instead of a finished text, so that the age can be worked out again later.
// The function holds the date as a number of its own and doesn't depend on the row.
void ShowAge(Ptr<Label> label, const DateTime& when) {
    AgeText::Show(label,
                  [date = when.UnixMilliseconds()] { return TimeUtility::Ago(TimeUtility::SecondsAfter(date), 1); });
}

ScrollRectTopHolder_ItemData ScrollRectTopHolder_ItemData::From(const TopHolderItemData& holder) {
    // The values are matched by position, so their order must follow the row's fields. A date that
    // can't be read becomes a default DateTime, and the row is still made.
    return {holder.username,       holder.quantity,
            holder.legendaryCount, DateTime::ParseIso(holder.createdAt).value_or(DateTime()),
            holder.avatar,         ListingItemGame::IsMine(holder.walletAddress, holder.gameAccountId)};
}
void ScrollRectTopHolder_Cell::UpdateContent(const ScrollRectTopHolder_ItemData& row) {
    ShowOwner(textHolder, row.UserName, row.isMySelf);
    // Just a quantity of 1 takes the singular text, so 0 is worded like several.
    textItemCount->SetText(
        Words(row.Quantity == 1 ? "item_marketplace" : "item_marketplaces", GameUtility::NumberToString(row.Quantity)));
    textLegendaryCount->SetText(Words("market_legendary", GameUtility::NumberToString(row.LegendaryCount)));
    ShowAge(textDay, row.HoldTime);
    AvatarManager::OnSetAvatar(imageAvatar, row.UrlAvatar);
    highlightMySelf->SetActive(row.isMySelf);
}

ScrollRectStatistics_ItemData ScrollRectStatistics_ItemData::From(const StatisticsTopOwnerItem& owner, int rank) {
    // The rank comes from the caller, and the last field starts out empty.
    return {owner.username, rank, owner.count.Long(), owner.pc.Float(), owner.avatar, owner.walletAddress, {}};
}
void ScrollRectStatistics_Cell::UpdateContent(const ScrollRectStatistics_ItemData& row) {
    // Taken over even when it is empty, or a reused cell would keep the action of its earlier row.
    onClick = row.OnClick;
    AvatarManager::OnSetAvatar(imageAvatar, row.UrlAvatar);
    textName->SetText(NameOr(row.Username));
    textRank->SetText(ToText(row.Rank));
    ShowRankBadge(imageRank, row.Rank);
    textOwned->SetText(GameUtility::NumberToString(row.QualityOwned));
    // The value is already a percentage and isn't multiplied: 12.5 reads as 12.5 %.
    textPercent->SetText(Format("{0:0.##} %", row.PercentOwned));
    GameUtility::SafeTextContract(textWallet, NameOr(row.Wallet));
}

// ---- Offers --------------------------------------------------------------------------------------------------------

void ScrollRectOffers_Cell::UpdateContent(const ScrollRectOffers_ItemData& row) {
    // A copy, because OnFrame and the buttons need the offer long after this call.
    data = row;
    // No computed time is below 0, so -1 makes the next OnFrame write its text. Otherwise an offer
    // with as many seconds left as the earlier one would keep the text for unlimited offers set
    // below.
    secondsLeft = -1;
    ShowOwner(textName, row.UserName, row.IsSelfBuy);
    GameUtility::SafeText(textQuantity, "x" + GameUtility::ShortNumber(row.Quantity));
    textPrice->SetText(GameUtility::NumberToString(row.Price));
    textExpire->SetText(Words("unlimited_duration"));
    // The two buttons exclude each other: buying is for the offers of others, cancelling for the
    // player's own, and each also needs its handler.
    GameUtility::SafeActive(buttonBuy, row.OnBuy && !row.IsSelfBuy);
    GameUtility::SafeActive(buttonCancel, row.OnCancel && row.IsSelfBuy);
    GameUtility::SafeActive(highlightMySelf, row.IsSelfBuy);
}
static std::string TimeLeft(int64_t seconds) {
    auto& unit = UnitOf(seconds);
    // Rounds to the nearest whole unit, halves upwards: 5400 seconds are 1.5 hours and show as 2
    // hours, 5399 as 1 hour.
    int64_t number = ToLong(RoundHalfAway(double(seconds) / double(unit.seconds)));
    // The plural key is the unit's name with an s. Both 0 and 1 take the singular.
    std::string name = Words(number > 1 ? std::string(unit.name) + "s" : unit.name);
    return Replace(Replace(Words("expire_listing_item"), "{time}", ToText(number)), "{unitTime}", name);
}
void ScrollRectOffers_Cell::OnFrame() {
    // A negative time means that the offer has no end, and the text from UpdateContent stays. For
    // the others the time is rounded up to whole seconds: 1001 milliseconds count as 2, 1 as 1,
    // and 0 or less as 0.
    if (data.ExpireTime < 0) return;
    // The last second counts as one: the server drops the offer at its end, not before.
    int64_t left = std::max<int64_t>(0, (data.ExpireTime - TimeHelper::GameTimestamp() + 999) / 1000);
    // Goes on only when the shown second changes. This also lets the expiry below run once, since
    // later frames find 0 again and return here.
    if (left == std::exchange(secondsLeft, left)) return;
    textExpire->SetText(TimeLeft(left));
    auto expired = data.OnItemExpire;  // the row may get another offer meanwhile
    // Called through the copy because the handler may lead to UpdateContent, which assigns data
    // and would replace the function while it is running.
    if (left == 0 && expired) expired();
}
void ScrollRectOffers_Cell::OnBtnExpiration() {
    auto end = DateTime::FromUnixMilliseconds(data.ExpireTime);
    std::string text = data.ExpireTime <= 0 ? Words("unlimited_duration") : Beside(DateText(end, true), "UTC");
    HoveringPopups::BasicInfo()
        ->Init("", "<align=center>" + text)
        ->Open(HoveringPopups::Touch(), PivotPosition::bottom);  // above the row
}

// ---- Activity ------------------------------------------------------------------------------------------------------

ScrollRectActivity_ItemData::ScrollRectActivity_ItemData(const ItemActivityGame& event)
    : Price(GameUtility::ToLong(event.price.Text())),
      FromName(ListingItemGame::NameOf(event.fromAccountId, event.fromUsername)),
      ToName(ListingItemGame::NameOf(event.toAccountId, event.toUsername)),
      EventType(GameUtility::ToEnum(event.transType, UIMarketPlaceView::ActivityEventType::DISTRIBUTE)),
      UpdatedAt(DateTime::ParseIso(event.updatedAt).value_or(DateTime())),
      StatusEvent(event.status) {}

// An unknown event type or unreadable date doesn't stop the row: the constructor has already put
// DISTRIBUTE or a default DateTime in its place.
void ScrollRectActivity_Cell::UpdateContent(const ScrollRectActivity_ItemData& row) {
    // Indexed by the number of the event type, so the order must match that enum. Numbers outside
    // 0 to 8 are clamped to the first or last picture; a type added later needs its own entry and
    // a higher limit.
    static const char* const pictures[] = {"present",   "cargo-crate", "cardboard-box", "fire",     "shop",
                                           "price-tag", "cancel",      "hourglass",     "two-coins"};
    imageEvent->SetSprite(engine::Icons::Get(pictures[Clamp(int(row.EventType), 0, 8)]));
    textFrom->SetText(NameOr(row.FromName));
    textTo->SetText(NameOr(row.ToName));
    ShowAge(textDay, row.UpdatedAt);
    textPrice->SetText(GameUtility::NumberToString(row.Price));
    // The text key is built from the type's name in lower case, so DISTRIBUTE asks for
    // activity_event_distribute. A new type needs a text under such a key, and so does a new
    // status below.
    textAction->SetText(Words("activity_event_" + ToLower(ToText(row.EventType))));
    GameUtility::SafeText(textStatus, Words("activity_event_status_" + ToLower(row.StatusEvent)));
}
void ScrollRectActivity_Cell::OnBtnViewProfileClick() { SystemMessages::AddMessage(Words("coming_soon")); }
