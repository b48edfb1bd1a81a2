#include "game/hud/UIShield.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/data/records/HomeDataRecords.h"

ENUM(UIWindowShieldsPopup_Type, DetailsActive, DetailsShopItem)
FIELDS(UIShield, BASE(Component), DefaultShield, CheapShield, MidShield, PimpShield, _textTime, cooldownShields,
       _specProgressBar, shieldTotalCooldownTime, _seconds, anyShieldActive, ShieldTimeLeft)
OPERATIONS(UIShield, OnBreakShield, OnUpdateShieldTime, OnManageShieldVisual)
FIELDS(UIUnderAttack, BASE(Component), attackerText, sprites, underAttackUIImage, spriteIndex)
FIELDS(UIWindowShieldsPopup, BASE(UIWindow))
FIELDS(UIShieldsView, BASE(UIView), _shieldICon, _titleShopItem, _titleShieldActive, _descShopItem,
       _descCooldownShopItem, _descCooldownShieldActive, _contentShieldDetailsShopItem, _contentShieldActive,
       _warningShieldNone, _warningShieldCooldown, _objPageExampleShieldActive, _objPageExampleShieldInActive,
       isNextPage)
OPERATIONS(UIShieldsView, OnBtnNextPageClicked, OnBtnPreviousPageClicked, OnBtnRemoveShieldClicked, OnShieldTimeChanged)
FIELDS(UIWindowShieldEnd, BASE(UIWindow))
OPERATIONS(UIWindowShieldEnd, OnButtonOk)

void UIShield::OnSetShieldData(float shieldTime, const std::string& shieldType) { UNBUILT; }
void UIShield::OnBreakShield() { UNBUILT; }
void UIShield::OnUpdateShieldTime(float value) { UNBUILT; }
void UIShield::OnSetShieldCooldown(int shieldID, int64_t shieldTime) { UNBUILT; }
bool UIShield::ShieldOnCooldown(int id) const {
    return cooldownShields.Find([&](auto& shield) { return shield->id == id; }) != nullptr;
}
std::string UIShield::OnGetShieldCooldownTime(int id) const { return UNBUILT; }
void UIShield::OnManageShieldVisual(const std::string& value) { UNBUILT; }
void UIShield::OnCreated() {
    if (Instance) Instance->Destroy();
    Instance = this;
}
void UIShield::OnFrame() { UNBUILT; }
void UIUnderAttack::OnEnabled() { UNBUILT; }
void UIUnderAttack::OnDisabled() { UNBUILT; }
void UIUnderAttack::OnDestroyed() { UNBUILT; }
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
void UIShieldsView::OnClose() { UNBUILT; }
UIWindowShieldEnd* UIWindowShieldEnd::SetResponseEvent(std::function<void()> callback) {
    responseEvent = std::move(callback);
    return this;
}
void UIWindowShieldEnd::OnButtonOk() { UNBUILT; }
