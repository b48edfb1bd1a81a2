/*
 * Fills a view with the names, price, line colours and turning model of one market skin. The
 * window keeps the item and opens; the view then fetches it back from its controller, looks up the
 * colour scheme and the character in the database, and draws from them.
 */
#include "game/market/UIWindowSkin3DView.h"

#include "game/army/UIUnit.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowSkin3DView, BASE(UIWindow))
FIELDS(Skin3DView, BASE(UIView), txtNameColor, txtNameItem, txtTypeSkin, txtDescription, txtPrice, lineBg, model)

void UIWindowSkin3DView::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData) {
    // Must be stored before Open, because OnOpen reads it from the window.
    ItemData = itemData;
    Open();
}
void Skin3DView::OnOpen() {
    UIView::OnOpen();
    auto item = controller->As<UIWindowSkin3DView>()->ItemData;
    if (!item) return;
    txtNameItem->SetText(item->name);
    txtNameColor->SetText(item->ColorName());
    txtTypeSkin->SetText(Words("skin_of_theme", item->ThemeName()));
    // Both counts bound the loop: with three bars and five colours the last two colours are
    // dropped, and with more bars than colours the extra bars keep the colour they had.
    if (auto look = Database::MarketPlaceDatabase()->GetColorConfig(item->color))
        for (int i = 0; i < lineBg.Count() && i < look->LineColors.Count(); i++)
            lineBg[i]->SetColor(look->LineColors[i]);
    txtDescription->SetKey("description_skin_" + ToLower(ToText(item->color)));
    txtPrice->SetText(Words("best_offer_ruby", GameUtility::NumberToString(item->floorPrice)));
    if (auto unit = Database::Characters()->GetCharacterData(item->type)) model->Show(*unit, int(item->color));
}
