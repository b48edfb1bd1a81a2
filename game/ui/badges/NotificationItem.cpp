/*
 * Shows a single notice, either a line of text or a reward with picture and amount, and takes it
 * away when its time is up. OnParseNotif fills it and lets it grow in, and OnLateFrame counts
 * timeAlive down and starts the fading. OnRemoveItem then tells the notification manager. The flag
 * removing marks the way out, so that it begins only once.
 */
#include "game/ui/badges/NotificationItem.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/economy/rewards/RewardAnimationTemplate.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/ui/localization/Words.h"

ENUM(RewardAnimationType, Default, OnlyText, RewardAmount, RewardProgress, ErrorText, YellowText)
FIELDS(NotificationItem, BASE(Component), _background, outline, baseRect, baseCanvas, textNormal, textError, textYellow,
       holderReward, textRewardName, textRewardAmount, textRewardLevel, imageReward, _infoBckgColor, _errorBckgColor,
       _rewardBckgColor, infoBckgAccentColor, errorBckgAccentColor, rewardBckgAccentColor)

// ---- What a reward says

static std::string ItemOfResource(const std::string& type) {
    // Gives the item that stands for a resource, so it can be shown like any other item. Honey and
    // cash share one item, and an unknown type gives an empty id.
    static const Map<std::string, std::string> items = {{"gold", "92"},       {"flowers", "91"}, {"honey", "90"},
                                                        {"cash", "90"},       {"power", "93"},   {"familyCash", "98"},
                                                        {"familyTokens", "4"}};
    return items.Get(type, "");
}

// Chooses the words by the kind of item; whatever has no wording of its own ends at the plain
// count in the last line.
static std::string AmountText(const RewardConstruction& notice, Ptr<const CollectionItem> item) {
    using Kind = CollectionItemType;
    auto kind = GameUtility::GetCollectionItemType(notice.id);
    switch (kind) {
        case Kind::weapon:
        case Kind::torso:
        case Kind::legs:
            // For gear the amount is a level, not a number of pieces.
            return Words("ability_level", notice.amountCurrent);
        case Kind::notSpecified: {
            // Looks up itemId here, because id did not lead to a known kind. Without such an item
            // the text stays empty.
            auto real = Managers::Collection()->GetItemDataById(notice.itemId);
            return real ? real->GetName() : "";
        }
        case Kind::avatars:
        case Kind::flags:
            if (item) return item->GetName();
            break;
        case Kind::boosters:
        case Kind::time_boosters:
        case Kind::resources:
        case Kind::cash_packs:
        case Kind::vip_items:
        case Kind::elixir_packs:
        case Kind::power_packs:
        case Kind::gear_packs:
        case Kind::gold_packs:
        case Kind::gold_coin_packs:
            // Packs tell their content first: with the value "5m", one piece reads "5m" and three
            // read "(5m) x 3". A pack without a value falls through to the count.
            if (item && !item->GetAmountValue().empty())
                return notice.amountCurrent == 1 ? item->GetAmountValue()
                                                 : Format("({0}) x {1}", item->GetAmountValue(), notice.amountCurrent);
            break;
        default:
            break;
    }
    return "x " + GameUtility::ShortNumber(notice.amountCurrent);
}

void NotificationItem::ShowReward(const Shared<RewardConstruction>& notice) {
    // Writes the id into the shared notice itself, so everyone who holds the notice sees it from
    // then on.
    if (notice->id.empty()) notice->id = ItemOfResource(notice->type);
    auto item = Managers::Collection()->GetItemDataById(notice->id);
    Ref<Sprite> picture;
    std::string amount;
    if (item) {
        // Only keys have a token with its own icon; other items, and keys without a token, use the
        // item's picture.
        auto token = item->category() == CollectionItemType::keys
                         ? Database::CollectionDatabase()->GetTokenByID(notice->id)
                         : nullptr;
        picture = token ? token->icon : item->visual;
        amount = AmountText(*notice, item);
        textRewardAmount->SetColor(Database::Colors()->GetTextRarityColor(item->rarity()));
    } else {
        // Without a known item the picture and text come from the reward's attributes, in white
        // because there is no rarity to colour by.
        auto attributes = RewardAnimationTemplate::GetAttributes(notice);
        picture = attributes.image;
        amount = attributes.name;
        textRewardAmount->SetColor(Color::White);
    }
    textRewardName->SetKey("you_recieved");
    textRewardAmount->SetText(amount);
    // Emptied first, so that only VIP items show a name here and nothing remains from before.
    textRewardLevel->SetText("");
    if (item && item->category() == CollectionItemType::vip_items) textRewardLevel->SetText(item->GetName());
    GameUtility::SafeSprite(imageReward, picture);
    GameUtility::SafeActive(imageReward, bool(picture));
}

// ---- Coming and going

void NotificationItem::OnParseNotif(const Shared<RewardConstruction>& notifData) {
    auto kind = notifData->animationType;
    bool error = kind == RewardAnimationType::ErrorText, yellow = kind == RewardAnimationType::YellowText,
         reward = kind == RewardAnimationType::RewardAmount,
         text = kind == RewardAnimationType::Default || kind == RewardAnimationType::OnlyText;
    // A hidden line keeps its old text, which is why hasTheSameMessage looks only at active lines.
    auto showLine = [&](Ptr<Label> line, bool shown) {
        GameUtility::SafeActive(line, shown);
        if (shown) line->SetText(notifData->title);
    };
    showLine(textNormal, text);
    showLine(textError, error);
    showLine(textYellow, yellow);
    GameUtility::SafeActive(holderReward, reward);
    if (reward) ShowReward(notifData);
    // RewardProgress matches none of the cases above, so all lines are hidden and the colours stay
    // as they were. The yellow text shares its background with errors.
    if (kind != RewardAnimationType::RewardProgress) {
        _background->SetColor(reward ? _rewardBckgColor : text ? _infoBckgColor : _errorBckgColor);
        outline->SetColor(reward ? rewardBckgAccentColor : text ? infoBckgAccentColor : errorBckgAccentColor);
    }
    // Both movements ignore the time scale, so a notice still appears while the game is slowed or
    // paused.
    Tweens::Alpha(baseCanvas, 1, 0.25f).From(0.0f).Easing(engine::Ease::SineIn).Unscaled();
    Tweens::Scale(Object(), 1, 0.25f).From(Vector3()).Easing(engine::Ease::BackOut).Unscaled();
}
// Only ever shortens: 2.4 seconds become 1, while 0.5 stays 0.5.
void NotificationItem::OnForceTimeReduce() { timeAlive = std::min(timeAlive, 1.0f); }
// A notice that is already leaving never matches, even if its text is the same.
bool NotificationItem::hasTheSameMessage(const std::string& textValue) const {
    if (removing) return false;
    for (auto& line : {textNormal, textError, textYellow})
        if (line->Object()->IsSelfActive() && line->Text() == textValue) return true;
    return false;
}
void NotificationItem::SayAgain() {
    // Starts the time afresh and bumps the size from 1.12 back to 1, so a repeated message is
    // noticed without a second item.
    timeAlive = 3;
    Tweens::Scale(Object(), 1, 0.25f).From(Vector3{1.12f, 1.12f, 1}).Easing(engine::Ease::BackOut).Unscaled();
}

void NotificationItem::OnLateFrame() {
    if (timeAlive > 0) timeAlive -= Time::Delta();
    if (timeAlive > 0 || removing) return;
    // Set before the tweens start, since this runs every frame and would otherwise start them
    // again and again. onHideNotif is called as the fading begins, the manager only after it has
    // ended.
    removing = true;
    Tweens::Alpha(baseCanvas, 0, 0.25f).Easing(engine::Ease::SineIn).Unscaled().OnComplete([this] { OnRemoveItem(); });
    Tweens::Scale(Object(), 0, 0.25f).Easing(engine::Ease::BackIn).Unscaled();
    if (onHideNotif) onHideNotif();
}
// Can be reached twice for one item, at the end of the fading and when it is disabled, so whatever
// is added here must bear repeating. The manager may be absent.
void NotificationItem::OnRemoveItem() {
    timeAlive = -1;
    removing = true;
    if (auto notices = GameUI::rewardNotificationManager()) notices->OnRemoveNotification(this);
}
// An item switched off before its time is up is reported to the manager too, without waiting for
// the fade.
void NotificationItem::OnDisabled() { OnRemoveItem(); }
