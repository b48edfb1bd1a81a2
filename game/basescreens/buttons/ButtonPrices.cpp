/*
 * Turns a price and its resource into label texts, colours and pictures, and passes the questions
 * of payment and edit mode on to the cash manager and the layout state. ShowPrice takes its colour
 * from ColorOfPrice, while ShowPriceOrFree works on one label and the picture near it.
 */
#include "game/basescreens/buttons/ButtonPrices.h"

#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/layout/BuilderManager.h"
#include "game/ui/localization/Words.h"

Color ColorOfPrice(ResourceType resource, bool isPayable) {
    // This check comes before the resource: a price in gold that can't be paid gets the warning
    // colour, not gold's own.
    if (!isPayable) return Color::Parse("#EB5555");
    switch (resource) {
        case ResourceType::Cash:
            return Color::Parse("#FFCF00");
        case ResourceType::Flowers:
            return Color::Parse("#DDC2FF");
        case ResourceType::Gold:
            return Color::Parse("#4EECFF");
        default:
            return Color::White;
    }
}
void ShowPrice(const PriceWidgets& widgets, int64_t price, ResourceType resource, bool isPayable) {
    std::string text = GameUtility::NumberToString(price);
    GameUtility::SafeText(widgets.text, text);
    GameUtility::SafeText(widgets.shadow, text);
    GameUtility::SafeTextColor(widgets.text, ColorOfPrice(resource, isPayable));
    GameUtility::SafeActive(widgets.payableSign, isPayable);
    if (widgets.icon) widgets.icon->SetSprite(Database::Sprites()->GetResourceSprite(resource));
}
void ShowPriceOrFree(Ptr<Label> text, int price) {
    if (!text) return;
    text->SetText(price > 0 ? ToText(price) : Words("free"));
    // The picture is searched from the label's parent, so the two must share that parent. A price
    // of 0 hides it, a price of 5 brings it back.
    if (auto picture = text->Object()->Parent()->FindChild("resourceIcon")) picture->SetActive(price > 0);
}
bool CanPay(int64_t price, ResourceType resource, std::function<void()> retry) {
    return CashManager::Agrees({.price = price, .resource = resource}, std::move(retry));
}
bool IsLayoutEdited() { return WorldSettingsData::Current().isBuildMode || BuilderManager::IsWorldEditActive(); }
