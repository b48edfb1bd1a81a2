/*
 * Fills the texts below a prize and moves a finger that points at one. CardInfos::Show works out
 * what kind of item it has and calls Initialize on all four parts, so that those with nothing to
 * say hide themselves. CardsHelper runs the finger's tweens and keeps in the settings whether the
 * player has learned to press prizes.
 */
#include "game/shop/CardInfos.h"

#include "engine/files/Settings.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/rules/Gear.h"
#include "game/ui/widgets/NumberTexts.h"

FIELDS(CardInfoCards, Card, cardsAmountText)
FIELDS(CardInfoCashPack, cashPackAmount)
FIELDS(CardInfoDefault, defaultText, CashIcon, GemIcon)
FIELDS(CardInfoProgress, progressText, UpgradeAvailableText, UpgradeBackground)
FIELDS(CardInfos, cards, cashPack, words, progress)
FIELDS(CardsHelper, TapToOpenFinger, group)

using engine::Settings;

static void CountTo(Ptr<IntTextValue> text, int64_t amount) { text->Run(0, amount, 1); }

void CardInfoCards::Initialize(bool shouldShow, int cardAmount, Ptr<Sprite> cardVisual) {
    Object()->SetActive(shouldShow);
    if (!shouldShow) return;
    Card->SetSprite(cardVisual);
    CountTo(cardsAmountText, cardAmount);
}
void CardInfoCashPack::Initialize(bool shouldShow, int64_t amount) {
    Object()->SetActive(shouldShow);
    if (shouldShow) CountTo(cashPackAmount, amount);
}
void CardInfoDefault::Initialize(bool shouldShow, const std::string& text, bool showGem, bool showCash) {
    Object()->SetActive(shouldShow);
    if (!shouldShow) return;
    auto number = ParseInt(text);
    // The counter is enabled just for texts that parse as a number. Other words go straight to its
    // label.
    defaultText->SetEnabled(number.has_value());
    number ? CountTo(defaultText, *number) : defaultText->Text->SetText(text);
    CashIcon->SetActive(showCash);
    GemIcon->SetActive(showGem);
}
void CardInfoProgress::Initialize(bool shouldShow, int current, int max) {
    Object()->SetActive(shouldShow);
    if (!shouldShow) return;
    progressText->SetText(Format("{0}/{1}", current, max));
    UpgradeAvailableText->SetActive(current >= max);
    UpgradeBackground->SetRange(0, float(max));
    // The bar stops at its end while the text tells the true count: 7 of 5 reads 7/5 on a full
    // bar.
    UpgradeBackground->SetValue(float(std::min(current, max)));
}

// The gunsmith makes better materials of several plain ones.
static int NeededForNext(const CollectionItem& item) {
    // A negative index means that the item isn't a gear material, and no recipe is looked up.
    // Otherwise the recipe is that of the next rarity: index 2 asks for rarity 3. Without a recipe
    // the result is 0, which Show takes as no progress to tell.
    int rarity = Rules::IndexOf(Rules::GearMaterials, item.itemId);
    auto recipe = rarity < 0 ? nullptr : Database::Gear()->craftingData.Get(CollectionItemRarity(rarity + 1), nullptr);
    return recipe ? recipe->neededQty : 0;
}
void CardInfos::Show(const CollectionItem& item, int amount) {
    using Kind = CollectionItemType;
    static const Set<Kind> packs{Kind::cash_packs, Kind::elixir_packs, Kind::power_packs, Kind::gold_packs};
    int needed = NeededForNext(item);
    bool isGem = item.itemId == "92", isCash = item.itemId == "90", isPack = packs.Contains(item.category());
    bool isSeveral = !needed && !isGem && !isCash && !isPack && amount > 1;
    std::string text = isGem || isCash ? ToText(amount) : item.GetAmountValue();
    // Counts what the player owns of the material, not the amount of this prize.
    progress->Initialize(needed > 0, Player::Inventory()->GetItemCount(item.itemId), needed);
    // Widened before the product, so that it is worked out in 64 bits: 3 packs of 500 give 1500.
    cashPack->Initialize(isPack, int64_t(item.amount) * amount);
    cards->Initialize(isSeveral, amount, item.visual);
    // What the other parts leave over: gold, cash, or a single item with a value of its own. An
    // empty text shows nothing.
    words->Initialize(!needed && !isPack && !isSeveral && !text.empty(), text, isGem, isCash);
}

// ---- The finger

static constexpr const char* Known = "PRIZES_TELL_ABOUT_THEMSELVES";

bool CardsHelper::IsKnown() { return Settings::Int(Known) == 1; }
void CardsHelper::Learn() { Settings::SetInt(Known, 1); }
void CardsHelper::ShowFinger(Ptr<SceneObject> card) {
    // Stops the tweens of an earlier call and sets the alpha back to 0, so that the fade starts
    // from there and two movements don't pull at the same finger.
    HideFinger();
    Object()->SetPosition(card->Position());
    TapToOpenFinger->Rect()->SetAnchoredPosition({30, -170});
    Tweens::Alpha(group, 1, 0.5f);
    Tweens::MoveAnchored(TapToOpenFinger->Rect(), {30, -120}, 1).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}
void CardsHelper::HideFinger() {
    Tweens::Cancel(group);
    Tweens::Cancel(TapToOpenFinger->Rect());
    Tweens::Cancel(TapToOpenFinger);
    // Must come after the cancelling, or a fade still running would raise the alpha again.
    group->SetAlpha(0);
}
