/*
 * Fills the market's decoration tab and lets the player pick one of their decorations. For the
 * picker, OpenFor stores the type and callback, OnOpen asks for the list, and Show turns it into
 * cells. A click on a cell goes back to the view's Select, which closes the window and hands the
 * item to the callback. Decorations already placed are shown but cannot be picked.
 */
#include "game/market/UIWindowSelectDecoration.h"

#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/hud/UIInventoryDecorations.h"
#include "game/market/RemoteImages.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIMarketDecorations, BASE(MarketRarities))
FIELDS(DecorationUnitItem, txtLevel, iconItem, button, placeSign)
OPERATIONS(DecorationUnitItem, OnClicked)
FIELDS(UIWindowSelectDecoration, BASE(UIWindow), decorationType)
FIELDS(PopupSelectDecoration, BASE(UIView), loadingText, noItem, unitTemplate)

void UIMarketDecorations::Request() {
    // The answer goes to the base class, which sorts the items into its rarity tabs.
    Network::HandledRequest()->RequestMarketDecor(0, 100, Bound(this, &UIMarketDecorations::OnItems));
}

void DecorationUnitItem::Init(const Shared<DecorationItem>& decoration, Ptr<PopupSelectDecoration> owner) {
    // OnClicked relies on the view and item set here, so a cell must go through Init before it can
    // be pressed.
    view = owner;
    item = decoration;
    engine::Theme::Dress(button->Object(), ToLower(ToText(item->GetMarketRarity())));
    txtLevel->SetText(item->level);
    iconItem->SetFolder("market/bigIcon/decoration");
    iconItem->Load(DecorationDatabase::GetImagePath(item->decorationType, item->level));
    // Looked up once for both the sign and the click, so the two agree until the next Init.
    placed = DecorationUtilities::IsDecorationItemPlaced(item->id, item->decorationType);
    GameUtility::SafeActive(placeSign, placed);
}
void DecorationUnitItem::OnClicked() {
    // The window stays open, so the player can choose another one.
    if (placed) return SystemMessages::AddMessage(Words("decoration_already_used"));
    view->Select(item);
}

void UIWindowSelectDecoration::OpenFor(int filterDecorationType,
                                       std::function<void(Shared<DecorationItem>)> resultCallback) {
    // Stored before Open, because OnOpen reads the type for its request.
    decorationType = filterDecorationType;
    callback = std::move(resultCallback);
    Open();
}
void PopupSelectDecoration::OnOpen() {
    UIView::OnOpen();
    // Hidden until the answer is there, since an empty list is not yet known.
    GameUtility::SafeActive(noItem, false);
    UIInventoryDecorations::RequestGetDecorationList(
        controller->As<UIWindowSelectDecoration>()->decorationType,
        Bound(this, [this](const Shared<GetDecorationListResponse>& answer) { answer ? Show(*answer) : void(); }));
}
void PopupSelectDecoration::Show(const GetDecorationListResponse& answer) {
    GameUtility::SafeActive(loadingText, false);
    // An empty answer shows the sign, while a null answer does not get here at all.
    GameUtility::SafeActive(noItem, answer.decorationItems.Empty());
    GameUtility::ShowCachedViews(
        unitTemplate, answer.decorationItems, units,
        [this](Ptr<DecorationUnitItem> cell, const Shared<DecorationItem>& item) { cell->Init(item, this); });
}
void PopupSelectDecoration::Select(const Shared<DecorationItem>& item) {
    // Copied first, so the window can close before the callback runs and the callback may open it
    // again with another one.
    auto callback = controller->As<UIWindowSelectDecoration>()->callback;
    controller->Close();
    if (callback) callback(item);
}
