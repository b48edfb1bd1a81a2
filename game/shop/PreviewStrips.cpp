/*
 * Slides strips of preview pictures along and draws each cell by its distance from the middle. A
 * scene passes its list to its strip, whose Fill sets up the carousel with a callback that calls
 * Show on a cell for a given index. UpdatePosition then places the cell, with 0.5 as the middle of
 * the strip. OnFrame counts a cooldown down and scrolls one picture on, while a finger on the
 * strip keeps that cooldown at its full length.
 */
#include "game/shop/PreviewStrips.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/ui/effects/GraphicEffects.h"

// State that changes at run time, such as isKing, didInitData, simulatingScroll and _level, is not
// in these lists.
FIELDS(PreviewCell, BASE(ListCell))
FIELDS(ChestShopScrollViewCell, BASE(PreviewCell), desc, icon)
FIELDS(UpgradeScrollViewCell, BASE(PreviewCell), textDesc, textLevel, icon, iconBackground)
FIELDS(WheelScrollViewCell, BASE(PreviewCell), icon, effect)
FIELDS(PreviewStrip, scrollPositionController)
FIELDS(ChestShopScrollView, BASE(PreviewStrip))
FIELDS(UpgradeScrollView, BASE(PreviewStrip))
FIELDS(WheelScrollView, BASE(PreviewStrip))
FIELDS(SimpleScrollItem, outlineSelected, completedContainer, textDesc, textTime, textLevel, icon, iconBackground)
FIELDS(ChestShopScene, scrollView)
FIELDS(UpgradeScene, scrollView)
FIELDS(WheelScene, scrollView)

// ---- Cells

void PreviewCell::UpdatePosition(float position) {
    // 0 in the middle and 1 at either end: position 0.25 gives 0.5. The clamp keeps cells beyond
    // the ends from shrinking or fading further.
    float away = Clamp01(std::abs(position - 0.5f) * 2);
    float width = Object()->Parent()->Rect()->Width();
    // Measured from the parent's centre: in a parent 800 wide, position 0.25 lands at -200.
    Object()->Rect()->SetAnchoredPosition({(position - 0.5f) * width, 0});
    // Full size in the middle, 0.85 halfway out and 0.7 at the ends.
    Object()->SetLocalScale(1 - 0.3f * away);
    // Fading needs a CanvasGroup on the object; a cell without one only moves and shrinks. Alpha
    // falls from 1 to 0.3.
    if (auto group = Object()->Get<CanvasGroup>()) group->SetAlpha(1 - 0.7f * away);
}
void ChestShopScrollViewCell::Show(const ChestShopCell& data) {
    icon->SetSprite(data.visual);
    desc->SetText(data.desc);
}
void UpgradeScrollViewCell::Show(const UpgradeCell& data) {
    icon->SetSprite(data.icon);
    textDesc->SetText(data.desc);
    textLevel->SetText(data.level);
    iconBackground->SetColor(data.backColor);
}
void WheelScrollViewCell::Show(const WheelCell& data) {
    icon->SetSprite(data.visual);
    effect->SetRarityEffect(data.rarity);
    // UpdatePosition switches the effect only when isKing changes, so the state has to be applied
    // here too for a cell that has not crossed the border yet.
    effect->Object()->SetActive(isKing);
    id = data.id;
}
void WheelScrollViewCell::UpdatePosition(float position) {
    PreviewCell::UpdatePosition(position);
    // Both bounds are exclusive, so a cell at exactly 0.4 or 0.6 is outside.
    bool isInMiddle = position > 0.4f && position < 0.6f;
    // Stores the new state and compares it with the old one, so the steps below run only on a
    // change. Going from 0.35 to 0.45 passes; going on to 0.5 returns here.
    if (std::exchange(isKing, isInMiddle) == isInMiddle) return;
    // Done on entering the middle only; a cell that leaves it keeps its place among the siblings.
    if (isKing) Object()->SetLastSibling();
    effect->Object()->SetActive(isKing);
}

void SimpleScrollItem::OnInit(const std::string& desc, int level, Ptr<Sprite> sprite, Color backColor, bool locked,
                              int highlightIndex, const std::string& time, bool completed) {
    _level = level;
    textDesc->SetText(desc);
    textLevel->SetText(ToText(level));
    // The time label is the one part that may be absent; the others are used without a test.
    if (textTime) textTime->SetText(time);
    icon->SetSprite(sprite);
    iconBackground->SetColor(backColor);
    // Null is set for an unlocked item as well, which clears the grey material if the same object
    // was locked before.
    for (auto& image : {icon, iconBackground})
        image->SetMaterial(locked ? Database::Materials()->UIGrayscale : nullptr);
    // Levels count from 1 and highlightIndex from 0: index 2 outlines level 3. A locked item gets
    // no outline, even when the index points to it.
    outlineSelected->SetActive(!locked && highlightIndex + 1 == level);
    completedContainer->SetActive(completed);
    Object()->SetActive(true);
}

// ---- Strips

void PreviewStrip::ForceUpdate() {
    scrollPositionController->Refresh();
    scrollPositionController->UpdatePosition(0);
}
void PreviewStrip::OnFrame() {
    // One picture has nowhere to go. While something else moves the strip, the cooldown stands
    // still as well.
    if (simulatingScroll || scrollPositionController->Count() < 2) return;
    bool isTouched = scrollPositionController->IsTouched();
    // A touch skips the subtraction and falls through to the reset below, so the full pause starts
    // only after the finger is lifted.
    if (!isTouched && (autoUpdateCooldown -= Time::Delta()) > 0) return;
    // The index is not wrapped here. Going past the last picture relies on the carousel looping,
    // which Fill turns on for two or more pictures.
    if (!isTouched) scrollPositionController->ScrollTo(scrollPositionController->Index() + 1, 0.5f);
    autoUpdateCooldown = Pause;
}

// Sets the flag that OnForceUpdate checks, and fills the strip before it is made visible.
void ChestShopScene::OnInitChestPreviewItems(const List<ChestShopCell>& dataToShow) {
    didInitData = true;
    scrollView->UpdateData(dataToShow);
    scrollView->Object()->SetActive(true);
}
void ChestShopScene::OnForceUpdate() {
    // Without data there is nothing to return to, so the strip also stays as hidden or visible as
    // it was.
    if (!didInitData) return;
    scrollView->ForceUpdate();
    scrollView->Object()->SetActive(true);
}
void UpgradeScene::OnInitPreviewItems(const List<UpgradeCell>& list) {
    scrollView->UpdateData(list);
    scrollView->Object()->SetActive(true);
}
void WheelScene::OnInitWheelPreviewItems(const List<WheelCell>& list) {
    scrollView->UpdateData(list);
    scrollView->Object()->SetActive(true);
}
// Has no check for earlier data, unlike ChestShopScene, so the caller sees to it that the strip is
// filled first.
void WheelScene::OnForceUpdate() {
    scrollView->ForceUpdate();
    scrollView->Object()->SetActive(true);
}
