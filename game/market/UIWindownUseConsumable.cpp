#include "game/market/UIWindownUseConsumable.h"

#include "game/market/MarketPlaceItemData.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIWindownUseConsumable, BASE(UIWindow), ListData, Type, ObjectId)
FIELDS(PopupUseConsumable, BASE(UIView), txtTitle, loopGridView, isInitListGridView, listConsumable, objId)
Ptr<UIWindownUseConsumable> UIWindownUseConsumable::TryOpen(const List<Shared<MarketPlaceItemData>>& listData, int type,
                                                            const std::string& objId,
                                                            std::function<void()> onUseItemSuccess) {
    return UNBUILT;
}
void PopupUseConsumable::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
