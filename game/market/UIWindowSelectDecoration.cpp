#include "game/market/UIWindowSelectDecoration.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIMarketDecorations, tabs, commonDecor, rareDecor, epicDecor, legendDecor, currentTab, decorDatas)
OPERATIONS(UIMarketDecorations, Init)
FIELDS(DecorationUnitItem, txtLevel, iconItem, button, placeSign, view, item, placed)
FIELDS(UIWindowSelectDecoration, BASE(UIWindow), decorationType)
FIELDS(PopupSelectDecoration, BASE(UIView), txtTitle, loadingText, listGroup, loopGridView, isInitListGridView,
       decorationType)
void UIMarketDecorations::Init() { UNBUILT; }
void DecorationUnitItem::Init(const Shared<DecorationItem>& decoration, Ptr<PopupSelectDecoration> owner) { UNBUILT; }
void UIWindowSelectDecoration::OpenFor(int filterDecorationType,
                                       std::function<void(Shared<DecorationItem>)> resultCallback) {
    UNBUILT;
}
void PopupSelectDecoration::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void PopupSelectDecoration::Select(const Shared<DecorationItem>& item) { UNBUILT; }
