/*
 * Lists the fields and operations of the carousel cells, strips and scenes, and defines their
 * methods. The three kinds of strip, for chests, upgrades and the wheel, are bound separately,
 * each with its own carousel, switch and cooldown.
 */
#include "game/shop/ScrollCarousels.h"

// Members that only track the running state are left out: id, lastPosition and isKing of the wheel
// cell, and didInitData of the chest scene. A field that is renamed in the header has to be
// renamed here too, since the lists use the member names.
FIELDS(ChestShopCell, visual, desc)
FIELDS(UpgradeCell, icon, desc, level, backColor)
FIELDS(WheelCell, visual, id, effectTexture)
FIELDS(ChestShopScrollViewCell, animator, desc, icon)
OPERATIONS(ChestShopScrollViewCell, OnForceChildOrder)
FIELDS(UpgradeScrollViewCell, animator, textDesc, textLevel, icon, iconBackground)
OPERATIONS(UpgradeScrollViewCell, OnForceChildOrder)
FIELDS(WheelScrollViewCell, animator, icon, effect)
FIELDS(ChestShopScrollView, scrollPositionController, canUpdateAutoWheel, autoUpdateCooldown)
FIELDS(UpgradeScrollView, scrollPositionController, canUpdateAutoWheel, autoUpdateCooldown)
FIELDS(WheelScrollView, scrollPositionController, canUpdateAutoWheel, autoUpdateCooldown, simulatingScroll)
FIELDS(ChestShopScene, scrollView)
OPERATIONS(ChestShopScene, OnForceUpdate)
FIELDS(UpgradeScene, scrollView)
FIELDS(WheelScene, scrollView)
OPERATIONS(WheelScene, OnForceUpdate)
FIELDS(ChestWindowItem)
FIELDS(SimpleScrollItem, _level, outlineSelected, textDesc, textTime, textLevel, icon, iconBackground,
       completedContainer)

void ChestShopScrollViewCell::UpdateContent(const ChestShopCell& data) { UNBUILT; }
void ChestShopScrollViewCell::UpdatePosition(float position) { UNBUILT; }
void ChestShopScrollViewCell::OnForceChildOrder() { UNBUILT; }

void UpgradeScrollViewCell::UpdateContent(const UpgradeCell& data) { UNBUILT; }
void UpgradeScrollViewCell::UpdatePosition(float position) { UNBUILT; }
void UpgradeScrollViewCell::OnForceChildOrder() { UNBUILT; }

void WheelScrollViewCell::UpdateContent(const WheelCell& data) { UNBUILT; }
void WheelScrollViewCell::UpdatePosition(float position) { UNBUILT; }

void ChestShopScrollView::OnFrame() { UNBUILT; }
void ChestShopScrollView::UpdateData(const List<ChestShopCell>& data) { UNBUILT; }
void ChestShopScrollView::ForceUpdate() { UNBUILT; }

void UpgradeScrollView::OnFrame() { UNBUILT; }
void UpgradeScrollView::UpdateData(const List<UpgradeCell>& data) { UNBUILT; }

void WheelScrollView::OnFrame() { UNBUILT; }
void WheelScrollView::UpdateData(const List<WheelCell>& data) { UNBUILT; }
void WheelScrollView::ForceUpdate() { UNBUILT; }

void ChestShopScene::OnInitChestPreviewItems(const List<ChestShopCell>& dataToShow) { UNBUILT; }
void ChestShopScene::OnForceUpdate() { UNBUILT; }

void UpgradeScene::OnInitPreviewItems(const List<UpgradeCell>& list) { UNBUILT; }

void WheelScene::OnInitWheelPreviewItems(const List<WheelCell>& list) { UNBUILT; }
void WheelScene::OnForceUpdate() { UNBUILT; }

void SimpleScrollItem::OnInit(const std::string& desc, const std::string& level, Ptr<Sprite> sprite, Color backColor,
                              bool locked, int highlightIndex, const std::string& time, bool completed) {
    UNBUILT;
}
