#include "game/hud/UIWindowShieldsPopup.h"

ENUM(UIWindowShieldsPopup_Type, DetailsActive, DetailsShopItem)
FIELDS(UIWindowShieldsPopup, BASE(UIWindow))
FIELDS(UIShieldsView, BASE(UIView), _shieldICon, _titleShopItem, _titleShieldActive, _descShopItem,
       _descCooldownShopItem, _descCooldownShieldActive, _contentShieldDetailsShopItem, _contentShieldActive,
       _warningShieldNone, _warningShieldCooldown, _objPageExampleShieldActive, _objPageExampleShieldInActive,
       isNextPage)
OPERATIONS(UIShieldsView, OnBtnNextPageClicked, OnBtnPreviousPageClicked, OnBtnRemoveShieldClicked, OnShieldTimeChanged)
void UIWindowShieldsPopup::Initialize(const std::string& title, const std::string& desc, int64_t cooldownTime,
                                      const std::string& shieldID, std::function<void()> onDone,
                                      std::function<void()> closeCallback, UIWindowShieldsPopup_Type type) {
    UNBUILT;
}
void UIWindowShieldsPopup::Close() {
    UIWindow::Close();
    if (callback) callback();
}
void UIShieldsView::Init(const std::string& title, const std::string& desc, int64_t cooldownTime,
                         const std::string& shieldID, UIWindowShieldsPopup_Type type,
                         std::function<void()> doneCallback) {
    UNBUILT;
}
void UIShieldsView::Back() {
    if (_doneCallback) _doneCallback();
}
void UIShieldsView::OnBtnNextPageClicked() { UNBUILT; }
void UIShieldsView::OnBtnPreviousPageClicked() { UNBUILT; }
void UIShieldsView::OnBtnRemoveShieldClicked() { UNBUILT; }
void UIShieldsView::OnShieldTimeChanged(int seconds) { UNBUILT; }
void UIShieldsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
