#include "game/gear/ui/UIWindowUseResourcePack.h"

#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIUseResourcePack, _buttonText, _title, _desctiption, _imageFloating, itemVisual, _use, _useMax, _buyUse,
       _buyUsePrice, _useMaxValue, _ownAmount)
OPERATIONS(UIUseResourcePack, SetBuyUseOnly, RefreshAmount, OnManageaMaxButton, OnDisableMaxUse, Use)
FIELDS(UIUseResourcePackView, BASE(UIView), _info, _itemParent, _resourceIcon, _itemPrefab)
OPERATIONS(UIUseResourcePackView, ClearItems)
FIELDS(UIWindowUseResourcePack, BASE(UIWindow))
FIELDS(UIListItemResourceReward, _amount, _icon)

void UIUseResourcePack::SetBuyUseOnly(bool value) { UNBUILT; }
Ptr<UIWindowUseResourcePack> UIUseResourcePack::ResourcePackWindow() const { return UNBUILT; }
void UIUseResourcePack::Init(const Shared<CollectionItem>& data, bool buyUseOnly) { UNBUILT; }
void UIUseResourcePack::RefreshAmount() { UNBUILT; }
void UIUseResourcePack::OnManageaMaxButton() { UNBUILT; }
int UIUseResourcePack::GetMaxUseAmount() const { return UNBUILT; }
void UIUseResourcePack::OnDisableMaxUse() { UNBUILT; }
void UIUseResourcePack::Use(int amount) { UNBUILT; }
void UIUseResourcePack::OnUseResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIUseResourcePack::OnBuyAndUseResponse(HandledNetworkResponse& response) { UNBUILT; }
ResourceType UIUseResourcePackView::_resourceType() const { return UNBUILT; }
int64_t UIUseResourcePackView::_resourcesRequired() const { return UNBUILT; }
void UIUseResourcePackView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUseResourcePackView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIUseResourcePackView::SetRequiredAmount(int64_t amount) { UNBUILT; }
void UIUseResourcePackView::ClearItems() { UNBUILT; }
void UIWindowUseResourcePack::SetResourcesRequired(int64_t value) { UNBUILT; }
void UIWindowUseResourcePack::SetData(int64_t resourcesRequired, ::ResourceType resource,
                                      std::function<void(bool)> callback) {
    UNBUILT;
}
void UIListItemResourceReward::Initialize(const std::string& id, int amount, const std::string& briefcaseId) {
    UNBUILT;
}
