/*
 * Turns a reward's type and id into a name, a picture and a value text, and fills the animated
 * panel with them. GetAttributes looks the type up in two tables first, then in sets of types that
 * share a helper, and the helpers ask the game's databases by id. InitializeTemplate1 picks the
 * picture holder for the type, puts the result into it and starts the counter. When the animation
 * is over, the panel tells the notice queue to carry on. A new reward type needs an entry here, or
 * it ends up with an empty name and no picture.
 */
#include "game/economy/rewards/RewardAnimationTemplate.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/NumberTexts.h"

FIELDS(RewardAnimationReferences, rewardType, rewardImageHolder)
FIELDS(RewardAnimationTemplate, BASE(Component), MovingGlowCustomMaskImage, valueAmount, valueName, specialValueText,
       rewardReferences, progressAmount, progressName)
OPERATIONS(RewardAnimationTemplate, StartCountProgress, AnimationIsDone)
FIELDS(RewardAnimationTemplate::Attributes, name, image, showXindicator, specialValText)

using Attributes = RewardAnimationTemplate::Attributes;

// ---- Names and pictures

// What needs nothing but its type: a text key and a picture.
struct FixedReward {
    std::string nameKey;
    // A pointer to the member, not the sprite itself: this table is built at program start, and
    // the sprite is read from the database only when a reward is named.
    Ref<Sprite> SpriteDatabase::*picture = nullptr;
};
// The avatar has no picture of its own here, so InitializeTemplate1 leaves in the holder whatever
// it shows already.
static const Map<std::string, FixedReward> FixedRewards = {
    {"familyTokens", {"reward_familyTokens", &SpriteDatabase::resourceFamilyTokens}},
    {"battleKey", {"reward_battleKey", &SpriteDatabase::resourceFamilyTokens}},
    {"capoTokens", {"reward_capoTokens", &SpriteDatabase::iconCapoTokens}},
    {"artilleryTokens", {"reward_artilleryTokens", &SpriteDatabase::iconArtileryTokens}},
    {"contractPoints", {"reward_contractPoints", &SpriteDatabase::iconContractRewardPoints}},
    {"reward_points", {"reward_reward_points", &SpriteDatabase::iconRewardPoints}},
    {"avatar", {"reward_avatar"}}};

// Money is named by its amount, in its colour.
struct MoneyReward {
    std::string color;
    Ref<Sprite> SpriteDatabase::*picture = nullptr;
    // Passed on to GetCashString: true lets it shorten the number, false keeps each digit, as for
    // gold.
    bool rounded = true;
};
static const Map<std::string, MoneyReward> MoneyRewards = {
    {"gold", {"D560EA", &SpriteDatabase::resourceCredit, false}},
    {"cash", {"93AB66", &SpriteDatabase::resourceCash}},
    {"familyCash", {"FFD60B", &SpriteDatabase::resourceFamilyCash}},
    {"flowers", {"FF0064", &SpriteDatabase::resourceEnergy}}};

// The colour comes without its #. For cash, 12345 becomes <color=#93AB66>x12.3k</color>.
static std::string Money(const std::string& color, int amount, bool rounded) {
    return "<color=#" + color + ">x" + CashManager::GetCashString(amount, rounded) + "</color>";
}

static Attributes OfItem(const RewardConstruction& reward) {
    auto item = Managers::Collection()->GetItemDataById(reward.id);
    if (!item) return {};
    // The name shows the amount of the reward itself, not the amount stored in the item's
    // definition.
    if (reward.type == "goldCoinPack") return {Money("D560EA", reward.amountCurrent, false), item->visual};
    // One text key per type, reward_cards_artillery or reward_cards_heroes, with the item's name
    // as its argument.
    if (reward.type == "artillery" || reward.type == "heroes")
        return {Words("reward_cards_" + reward.type, item->GetName()), item->visual};
    // A booster is worth its time, so its seconds become readable text. The other types show the
    // amount that one item holds.
    std::string value = reward.type == "booster" ? TimeUtility::SecondsToReadableTime(item->seconds, 1)
                                                 : CashManager::GetCashString(item->amount);
    return {item->GetName(), item->visual, true, value};
}
static Attributes OfGear(const RewardConstruction& reward) {
    auto piece = Managers::Attachments()->GetAttachmentServerDataByID(reward.id);
    // Two lookups that can each fail: the piece by its id, then its definition. Either failure
    // gives empty attributes.
    auto definition = piece ? piece->attachmentData() : nullptr;
    return definition ? Attributes{definition->Name(), definition->Icon()} : Attributes();
}
static Attributes OfChest(const RewardConstruction& reward) {
    auto chest = Database::Chests()->GetChestDataByID(reward.id);
    // The stored name may hold a backslash followed by an n as two characters. They become a real
    // line break here.
    std::string name = chest ? Replace(chest->Name(), "\\n", "\n") : "";
    if (name.empty()) name = Words("reward_chest");
    // The name and the look are found separately, so a chest without a look still keeps its name.
    auto look = chest ? chest->ChestVisual() : nullptr;
    return {name, look ? look->icon : nullptr};
}
static Attributes OfKey(const RewardConstruction& reward) {
    auto key = Database::Chests()->OnGetKeyByID(reward.id);
    // A key's name is itself a text key and has to go through Words, unlike the name of a chest.
    return key ? Attributes{Words(key->name), key->icon} : Attributes();
}

Attributes RewardAnimationTemplate::GetAttributes(const Shared<RewardConstruction>& reward) {
    static const Set<std::string> items = {"goldCoinPack", "artillery", "heroes",    "booster",
                                           "elixirPack",   "cashPack",  "vipPoints", "elixir_packs"};
    static const Set<std::string> gear = {"weapon", "weapons", "torso", "legs"};
    auto& type = reward->type;
    // Read before the type is known, so the sprite database must be loaded for each call, even for
    // a type without a picture.
    auto& sprites = *Database::Sprites();
    if (auto fixed = FixedRewards.Find(type))
        return {Words(fixed->nameKey), fixed->picture ? sprites.*fixed->picture : nullptr};
    if (auto money = MoneyRewards.Find(type))
        return {Money(money->color, reward->amountCurrent, money->rounded), sprites.*money->picture};
    if (items.Contains(type)) return OfItem(*reward);
    if (gear.Contains(type)) return OfGear(*reward);
    if (type == "chest") return OfChest(*reward);
    if (type == "keys") return OfKey(*reward);
    if (type == "flag") return {Words("reward_flag"), Database::Flags()->OnGetFlagSpriteByCollectionID(reward->id)};
    if (type == "weaponMaterials")
        return {Words("reward_weaponMaterials"), sprites.GetScrapIconByRarity(CollectionItemRarity::common, true)};
    // An unknown type is no error: the name stays empty and the picture null.
    return {};
}

// ---- The panel

Shared<RewardAnimationReferences> RewardAnimationTemplate::GetContainerType(const std::string& type) const {
    static const Map<std::string, std::string> containers = {{"gold", "gold"},     {"goldCoinPack", "gold"},
                                                             {"cash", "cash"},     {"scrap", "scrap"},
                                                             {"avatar", "avatar"}, {"battleKey", "chips"}};
    // Types without an entry share the holder "specs": flowers, for example, go there.
    return GetContainerByItsName(containers.Get(type, "specs"));
}
Shared<RewardAnimationReferences> RewardAnimationTemplate::GetContainerByItsName(const std::string& name) const {
    // Null when the panel has no holder of that name. The callers here accept that.
    auto found = rewardReferences.Find([&](auto& container) { return container->rewardType == name; });
    return found ? *found : nullptr;
}
void RewardAnimationTemplate::ToggleVisualContainer(const Shared<RewardAnimationReferences>& container) {
    // With a null container nothing matches, so each holder is hidden and the glow keeps its old
    // mask.
    for (auto& one : rewardReferences) GameUtility::SafeActive(one->rewardImageHolder, one == container);
    if (container) GameUtility::SafeSprite(MovingGlowCustomMaskImage, container->rewardImageHolder->GetSprite());
}
void RewardAnimationTemplate::InitializeTemplate1(const Shared<RewardConstruction>& record) {
    auto container = GetContainerType(record->type);
    auto attributes = GetAttributes(record);
    // Must come before ToggleVisualContainer, which copies the holder's sprite into the mask of
    // the glow. The other way round the glow would have the shape of the previous picture.
    if (container && attributes.image) container->rewardImageHolder->SetSprite(attributes.image);
    // InitializeTemplate3 colours the same label, so the colour is set back here.
    valueName->SetColor(Color::White);
    valueName->SetText(attributes.name);
    ToggleVisualContainer(container);
    specialValueText->SetText(attributes.specialValText);
    GameUtility::SafeActive(specialValueText, IsPack(record->type));
    // {0} is where the counter puts its number. For weapons the placeholder itself is handed to
    // Words, so the translated text still contains it. An item with the indicator and an amount of
    // 5 ends at x5.
    valueAmount->construction = record->type == "weapons"   ? Words("ability_level", "{0}")
                                : attributes.showXindicator ? "x{0}"
                                                            : "{0}";
    // A reward without an amount counts as one. This changes the shared record, so its other
    // holders see the 1 too.
    if (record->amountCurrent == 0) record->amountCurrent = 1;
    valueAmount->Run(0, record->amountCurrent, 0.5f);
}
// For plain text: the title and colour of the record go into the name label, and nothing else on
// the panel is touched.
void RewardAnimationTemplate::InitializeTemplate3(const Shared<RewardConstruction>& record) {
    valueName->SetText(record->title);
    valueName->SetColor(record->color);
}
// The target is tempAmount, which has to be set beforehand. It starts at 0.
void RewardAnimationTemplate::StartCountProgress() { progressAmount->RunTo(tempAmount, 0.33f); }
void RewardAnimationTemplate::AnimationIsDone() {
    // The manager can be gone when an animation ends, so it is asked for anew and checked.
    if (auto notices = GameUI::rewardNotificationManager()) notices->NotificationIsProcessed();
}
