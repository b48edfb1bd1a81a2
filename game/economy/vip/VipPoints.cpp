/*
 * Lists by name the fields and operations of the screens and rows for VIP points, together with
 * the base that each class has. The field lists hold the widget references and leave out what
 * changes while the game runs, such as the item of a row, the current selection or the callback of
 * a popup.
 */
#include "game/economy/vip/VipPoints.h"

#include "game/economy/vip/VipWidgets.h"
#include "game/gear/ui/Global_Item.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// The names here are those of the members in the header, spelled alike, so a member that is
// renamed or removed there must be changed here too. The operations are the methods that can be
// reached by name; Initialize is not among them for this row, since it needs an item.
FIELDS(UIAddVipListItem, BASE(Component), header, description, pointsIcon, pointsIconText, raritySide, ButtonMultiply,
       ButtonUse, ButtonGold, goldPrice, MultiUseSlider)
OPERATIONS(UIAddVipListItem, Refresh, OnUseClickUI, OnGoldClickUI)
FIELDS(UIWindowAddVIP, BASE(UIWindow), ListItemTemplate, ListItemParent, intCounter, simpleSlider, vipLevelIcon,
       iconTarget, uiRing, FillerAnimationContent)
OPERATIONS(UIWindowAddVIP, Initialize, Refresh, RefreshList, AllowPurchase)
FIELDS(UIListItemUseVipUp, BASE(Component), _buttonText, _title, _desctiption, _imageFloating, itemVisual, _use,
       _buyUse, _buyUsePrice, _ownAmount)
OPERATIONS(UIListItemUseVipUp, SetBuyUseOnly, RefreshAmount, OnButton, OnButtonUse)
FIELDS(UIUseVipUpView, BASE(UIView), itemHolder, itemPrefab)
OPERATIONS(UIUseVipUpView, UseVipup, ConsumeVipup, RemoveUsedSpeedUp)
FIELDS(UIPopupUseVipUp, BASE(UIWindow))
FIELDS(UIPopupVipFree, BASE(UIWindow), textTodayPoints, textDayStreak, textTomorrowPoints)
FIELDS(UIPopupNewVipLevel, BASE(UIWindow))
OPERATIONS(UIPopupNewVipLevel, OpenByID)

void UIAddVipListItem::Initialize(const Shared<ServerVipPurchaseItem>& item) { UNBUILT; }
void UIAddVipListItem::Refresh() { UNBUILT; }
void UIAddVipListItem::OnUseClickUI() { UNBUILT; }
void UIAddVipListItem::OnGoldClickUI() { UNBUILT; }
void UIWindowAddVIP::Initialize() { UNBUILT; }
void UIWindowAddVIP::Refresh() { UNBUILT; }
void UIWindowAddVIP::RefreshList() { UNBUILT; }
void UIWindowAddVIP::AllowPurchase() { UNBUILT; }
void UIWindowAddVIP::RefreshOnBack() { UNBUILT; }
void UIWindowAddVIP::Close() { UNBUILT; }
void UIWindowAddVIP::RunAddAnimation(int points, Vector3 position) { UNBUILT; }
void UIListItemUseVipUp::SetBuyUseOnly(bool value) { UNBUILT; }
void UIListItemUseVipUp::Initialize(const Shared<CollectionItem>& item, bool buyOnly) { UNBUILT; }
void UIListItemUseVipUp::RefreshAmount() { UNBUILT; }
void UIListItemUseVipUp::OnButton() { UNBUILT; }
void UIListItemUseVipUp::OnButtonUse() { UNBUILT; }
void UIUseVipUpView::OnOpen() { UNBUILT; }
void UIUseVipUpView::UseVipup(int amount) { UNBUILT; }
void UIUseVipUpView::ConsumeVipup(int used) { UNBUILT; }
void UIUseVipUpView::RemoveUsedSpeedUp() { UNBUILT; }
void UIPopupVipFree::Open(std::function<void()> callback) { UNBUILT; }
void UIPopupVipFree::Close() { UNBUILT; }
void UIPopupNewVipLevel::OpenByID(const std::string& packId) { UNBUILT; }
