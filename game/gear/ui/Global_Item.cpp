/*
 * Draws any collection item on one shared card and answers a press on it. OnParseCollectionItem
 * clears the card, remembers the item, and then fills icon, top text, level, stats and amount by
 * category. Most parts are optional, so the setters go through helpers that accept cards without
 * them. The remembered item and gear piece are used later, when a press opens the gear overview or
 * a short description. ItemHardcodeInitializer uses the same path for a card with a fixed item id,
 * and can also open the overview for a sample piece.
 */
#include "game/gear/ui/Global_Item.h"

#include "engine/input/Input.h"
#include "engine/ui/Theme.h"
#include "game/army/heroes/UICapoAttachment.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/hud/HoveringInfos.h"

FIELDS(Global_Item, icon, background, backgroundGradient, holderHero, iconHero, holderLevel, textLevel, holderTopValue,
       textTopValue, imageTopValue, textBottomValue, textBottomValueNotItem, holderNotification, textNotification,
       holderType, iconType, comparisonLevels, holderGroup, iconGroup, statsHolder)
OPERATIONS(Global_Item, OnClear, SetAsUnknown, OnSetBottomText, OnSetTopText, OnManageComparison, OnManageBottomStyle,
           OnButtonPress, ShowPerkInfo)
FIELDS(ItemHardcodeInitializer, itemId)
OPERATIONS(ItemHardcodeInitializer, OnClickedOnSpecialWeaponInfo)

using Type = CollectionItemType;

static void Show(Ptr<Component> part, bool shown) { GameUtility::SafeActive(part, shown); }
static void Show(Ptr<SceneObject> part, bool shown) { GameUtility::SafeActive(part, shown); }
// A card may lack a label, so a missing one is skipped.
static void Write(Ptr<Label> label, const std::string& text) {
    if (label) label->SetText(text);
}
static bool IsGear(Type type) { return type == Type::weapon || type == Type::torso || type == Type::legs; }

// ---- Its parts -----------------------------------------------------------------------------------------------------

void Global_Item::OnClear() {
    // Returns to the item style before anything is filled in, because a resource shown earlier may
    // have switched the card to the other label.
    OnManageBottomStyle(true);
    // Also drops the stored gear piece, so GearLevel gives 0 and ShowPerkInfo does nothing until a
    // new piece is set.
    OnSetStats("", nullptr);
    OnSetIcon(nullptr);
    OnSetHeroIcon(nullptr);
    OnSetLevel(0);
    OnSetTopText("");
    OnSetTopImage(nullptr);
    OnSetBottomText("");
    OnManageNotification(false, "");
    OnSetTypeIcon(nullptr);
    // A difference of 0 hides all comparison marks, since one is shown only above 1 or below -1.
    OnManageComparison(0);
    OnSetGroupIcon(nullptr);
    // SetCustomBackground turns the gradient on, and only some resources call it; without this
    // line it would stay for the next item.
    Show(backgroundGradient, false);
}
void Global_Item::SetAsUnknown() {
    OnClear();
    OnSetIcon(Database::Sprites()->UnknownItem);
}
// The icon is the one picture set without a check, so each card must have it.
void Global_Item::OnSetIcon(Ptr<Sprite> value) { icon->SetSprite(value); }
void Global_Item::OnSetBottomText(const std::string& value) {
    // Amounts of nothing are left blank. "x1" and "1" are blank only while hide1Amount is set, so
    // the flag must be stored before this is called.
    bool isNothing = value == "x0" || value == "0" || (hide1Amount && (value == "x1" || value == "1"));
    // Both labels get the text; OnManageBottomStyle decides which of them is seen.
    for (auto& text : {textBottomValue, textBottomValueNotItem}) Write(text, isNothing ? "" : value);
}
void Global_Item::OnSetTopText(const std::string& value) {
    Write(textTopValue, value);
    Show(holderTopValue, !value.empty());
}
void Global_Item::OnSetTopImage(Ptr<Sprite> sprite) {
    if (!imageTopValue) return;
    imageTopValue->SetSprite(sprite);
    Show(imageTopValue, sprite);
}
// Zero and negative levels become an empty text, which hides the holder in the overload below.
void Global_Item::OnSetLevel(int value) { OnSetLevel(value > 0 ? ToText(value) : ""); }
void Global_Item::OnSetLevel(const std::string& value) {
    Write(textLevel, value);
    Show(holderLevel, !value.empty());
}
// The holder is visible only while there is a picture, so passing null clears the mark.
static void Mark(Ptr<SceneObject> holder, Ptr<Image> image, Ptr<Sprite> picture) {
    if (image) image->SetSprite(picture);
    Show(holder, picture);
}
void Global_Item::OnSetHeroIcon(Ptr<Sprite> value) { Mark(holderHero, iconHero, value); }
void Global_Item::OnSetGroupIcon(Ptr<Sprite> value) { Mark(holderGroup, iconGroup, value); }
void Global_Item::OnSetStats(const std::string& value, const Shared<AttachmentServerData>& data) {
    // Kept even on a card without a stats holder, because GearLevel and ShowPerkInfo read the
    // piece from here.
    _data = data;
    Show(statsHolder, !value.empty());
    if (statsHolder && data) statsHolder->Init(data, false, false);
}
void Global_Item::OnSetTypeIcon(Ptr<Sprite> value) { Show(holderType, false); }
void Global_Item::OnManageNotification(bool visible, const std::string& value) {
    Show(holderNotification, visible);
    // An empty text leaves the label as it was, so callers can switch the mark on or off without
    // giving a text.
    if (!value.empty()) Write(textNotification, value);
}
void Global_Item::OnManageComparison(int _difference) {
    Ptr<SceneObject> nearest = nullptr;
    int distance = INT_MAX;
    for (auto& level : comparisonLevels) {
        // Each mark is hidden in the same pass that searches for the nearest, so at most one can
        // be visible afterwards.
        Show(level->item, false);
        int own = std::abs(level->showCondition - _difference);
        // With conditions 5 and 10, a difference of 7 lies 2 and 3 away, so the first wins. On a
        // tie the later entry wins: 4 and 6 are equally far from 5, and 6 is taken. Signs count,
        // so -7 is nearer to -5 than to 5.
        if (own <= distance) distance = own, nearest = level->item;
    }
    // Differences of -1, 0 and 1 count as no difference worth showing.
    if (std::abs(_difference) > 1) Show(nearest, true);
}
void Global_Item::OnManageBottomStyle(bool isItem) {
    for (auto& text : {textBottomValue, textBottomValueNotItem}) {
        if (!text) continue;
        text->SetColor(isItem ? ColorUtility::HexToColor("FFDD15") : Color::White);
        text->SetAlign(isItem ? engine::TextAlign::Right : engine::TextAlign::Center);
    }
    // A card without the second label keeps using the first one in both styles, only with another
    // colour and alignment.
    Show(textBottomValue, isItem || !textBottomValueNotItem);
    Show(textBottomValueNotItem, !isItem);
}
void Global_Item::SetRarity(CollectionItemRarity rarity) {
    // Rarities 3 and 4 share a look, and the clamp keeps values outside 0 to 4 within the table.
    // InventoryItemVisual::SetRarity has the same table, so a change belongs in both.
    static constexpr const char* looks[] = {"common", "rare", "epic", "legendary", "legendary"};
    if (Get<Panel>()) engine::Theme::Dress(Object(), looks[Clamp(int(rarity), 0, 4)]);
}
void Global_Item::SetCustomBackground(const std::string& color, const std::string& gradient) {
    if (background) background->SetColor(ColorUtility::HexToColor(color));
    if (!backgroundGradient) return;
    // OnClear hides the gradient, so it has to be shown again before its colour can be seen.
    Show(backgroundGradient, true);
    backgroundGradient->SetColor(ColorUtility::HexToColor(gradient));
}

// ---- An item -------------------------------------------------------------------------------------------------------

std::string Global_Item::GetAttachmentLevel(const std::string& id) const {
    auto piece = Managers::Attachments()->GetAttachmentServerDataByID(id);
    // A piece that isn't found counts as level 1.
    return piece ? ToText(piece->level) : "1";
}

// A piece that the player doesn't own, only to be looked at.
static Shared<AttachmentServerData> SamplePiece(const CollectionItem& item, int level) {
    auto piece = New<AttachmentServerData>();
    piece->level = level;
    // An item id that isn't a number becomes 0.
    piece->attachmentId = ParseInt(item.itemId).value_or(0);
    piece->assignedCapo = -1;
    // Anything other than a weapon or torso is taken for legs, so callers must pass only gear.
    piece->type = item.category() == Type::weapon ? "WEAPON" : item.category() == Type::torso ? "TORSO" : "LEGS";
    return piece;
}
static void ShowGear(Global_Item& card, const CollectionItem& item, int level) {
    // This level comes from the player's own piece, or is "1" without one. OnParseCollectionItem
    // may replace it afterwards: an unowned item with a forced level of 5 first reads "1", then
    // "5".
    card.OnSetLevel(card.GetAttachmentLevel(item.attachmentUniqueServerID));
    auto piece = Managers::Attachments()->GetAttachmentServerDataByID(item.attachmentUniqueServerID);
    // Without an owned piece the stats are worked out from a sample at the requested level, so the
    // card still has something to show.
    if (!piece) piece = SamplePiece(item, level);
    card.OnSetStats(ToText(piece->MainStatValue()), piece);
}

// Resources that are given as items. False for any other key.
static bool ShowResource(Global_Item& card, const CollectionItem& item, int amount, bool forcedInventoryIcon) {
    auto sprites = Database::Sprites();
    if (item.itemId == "90") {
        card.OnSetIcon(sprites->resourceCashInv);
        card.SetCustomBackground("0e1526", "9e8234");
    } else if (item.itemId == "91") {
        card.OnSetIcon(sprites->resourceEnergyInv);
        card.SetCustomBackground("0e1526", "582e94");
    } else if (item.itemId == "92") {
        // The forced inventory icon matters only for this item; the others have one fixed icon
        // each.
        card.OnSetIcon(forcedInventoryIcon ? sprites->resourceCreditInv : sprites->resourceCredit);
    } else if (item.itemId == "93") {
        card.OnSetIcon(sprites->resourcePower);
    } else {
        return false;
    }
    // OnClear has set the item style before, so the switch to the plain centred label must happen
    // here, after it.
    card.OnManageBottomStyle(false);
    // Written as a short number without the "x" of other items. The caller then must not write its
    // own amount, which the true result tells it.
    card.OnSetBottomText(GameUtility::ShortNumber(amount));
    return true;
}

void Global_Item::OnParseCollectionItem(const Shared<CollectionItem>& assignedData, int amountOfItems,
                                        int forcedLevelToShow, bool forcedResourceInvIcon, bool _hide1Amount) {
    OnClear();
    // Stored even when null, so that a press on an emptied card does nothing instead of opening
    // the item before it.
    lastCollectionItem = assignedData;
    // Must be set before any amount is written, as OnSetBottomText reads it.
    hide1Amount = _hide1Amount;
    if (!assignedData) return;
    const auto& item = *assignedData;
    const Type type = item.category();
    SetRarity(item.rarity());
    // A token pack keeps the empty icon left by OnClear.
    if (type != Type::token_packs) OnSetIcon(item.visual);

    // Cases that show no amount, or have written their own, set this to false. The default case
    // only keeps the icon and the amount.
    bool hasAmount = true;
    switch (type) {
        case Type::avatars:
            // An avatar's picture goes through the material database, after the plain sprite has
            // been set above.
            Database::Materials()->SetItemSprite(item.itemId, icon, item.visual, true);
            hasAmount = false;
            break;
        case Type::avatar_frames:
        case Type::flags:
            hasAmount = false;
            break;
        case Type::heroes:
            OnSetTopText(item.GetName());
            break;
        case Type::boosters:
            OnSetTopImage(Database::Sprites()->GetTimeImageBySeconds(item.seconds));
            OnSetTopText(TimeUtility::SecondsToReadableTime(item.seconds, 1, false, false, true));
            if (iconGroup) {
                // The holder is shown directly, because OnSetGroupIcon has hidden it in OnClear
                // and the picture is set by the sprite database instead.
                Show(holderGroup, true);
                Database::Sprites()->SetBoosterGroupIcon(item.boostGroup, iconGroup, {});
            }
            hasAmount = false;
            break;
        case Type::other:
        case Type::resources:
        case Type::cash_packs:
        case Type::elixir_packs:
        case Type::power_packs:
        case Type::gear_packs:
        case Type::gold_packs:
        case Type::gold_coin_packs:
            // The top tells the value of one pack and the bottom how many there are, so three
            // packs show the pack's value above "x3".
            OnSetTopText(CashManager::GetCashString(item.amount));
            break;
        case Type::vip_items:
            OnSetTopText(GameUtility::NumberToString(item.amount));
            break;
        case Type::time_boosters:
            // Unlike boosters, these keep their amount at the bottom.
            OnSetTopText(TimeUtility::SecondsToReadableTime(item.seconds, 1, false, false, true));
            break;
        case Type::keys:
            // Some keys are really resources and have written their amount already. Any other key
            // gets the usual "x" text below.
            hasAmount = !ShowResource(*this, item, amountOfItems, forcedResourceInvIcon);
            break;
        case Type::weapon:
        case Type::torso:
        case Type::legs:
            ShowGear(*this, item, forcedLevelToShow);
            hasAmount = false;
            break;
        default:
            break;
    }
    if (hasAmount) OnSetBottomText(Format("x{0}", amountOfItems));
    // Comes last so that it overrides the level written by ShowGear. Chests ignore the forced
    // level.
    if (forcedLevelToShow > 0 && type != Type::chest) OnSetLevel(forcedLevelToShow);
}

// ---- A press -------------------------------------------------------------------------------------------------------

int Global_Item::GearLevel() const { return _data ? _data->level : 0; }
static Vector3 Finger() {
    Vector2 place = Input::PointerPosition();
    return {place.x, place.y, 0};
}
void Global_Item::OnButtonPress() {
    if (!lastCollectionItem) return;
    // Gear opens its own overview at the level of the piece on the card; everything else gets a
    // short description at the pointer.
    if (IsGear(lastCollectionItem->category()))
        return GameUI::GetWindow<UIWindowAttachmentOverview>()->Initialize(lastCollectionItem, GearLevel());
    HoveringPopups::BasicInfo()
        ->Init(lastCollectionItem->GetNameWithValue(), lastCollectionItem->GetDescription())
        ->Open(Finger());
}
void Global_Item::ShowPerkInfo() {
    if (_data) _data->ShowPerkInfo();
}

// ---- A card that stands in a screen from the beginning -------------------------------------------------------------

static Shared<CollectionItem> Find(const std::string& id) { return Managers::Collection()->GetItemDataById(id); }
void ItemHardcodeInitializer::OnFirstFrame() {
    // Shows one of the item, with 5 as the forced level, so a gear card reads level 5 unless the
    // collection has no such item.
    if (auto card = Get<Global_Item>()) card->OnParseCollectionItem(Find(itemId), 1, 5);
}
// The result is used without a check, so itemId must name an item of the collection.
void ItemHardcodeInitializer::OnClickedOnSpecialWeaponInfo() { ShowPrize(*Find(itemId)); }
void ItemHardcodeInitializer::ShowPrize(const CollectionItem& item, int level) {
    auto piece = SamplePiece(item, level);
    // Without a definition the overview still opens, just with no extras.
    if (auto definition = Database::Gear()->GetGearDataById(piece->attachmentId, item.attachmentType))
        for (auto& key : definition->subStats)
            piece->subStats.Add(New<AttachmentServerData_SubStat>(
                AttachmentServerData_SubStat{.key = key, .value = 0.01f, .rarity = "common"}));
    GameUI::GetWindow<UIWindowAttachmentOverview>()->Initialize(piece);
}
