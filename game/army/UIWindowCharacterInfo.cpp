#include "game/army/UIWindowCharacterInfo.h"

FIELDS(UIWindowCharacterInfo, BASE(UIWindow))
FIELDS(UIUnitInfoView, BASE(UIView), titleText, _textDescription, _stats, _statsStatic, holderUnlockAt, textUnlockText,
       _horizontalLayoutGroup, _rebuildLayoutGroup, modelParent, unit, imageLoader, preRenderVisual, inGameVisual)
OPERATIONS(UIUnitInfoView, ActiveInGameRender, ActivePreRender)

void UIWindowCharacterInfo::Open(Ptr<CharacterData> character, Ptr<::BuildingData> buildingData) { UNBUILT; }

void UIUnitInfoView::Refresh() { UNBUILT; }
void UIUnitInfoView::SetTitleText(const std::string& text) { UNBUILT; }
void UIUnitInfoView::SetDescriptionText(const std::string& text) { UNBUILT; }
void UIUnitInfoView::ActiveInGameRender() { UNBUILT; }
void UIUnitInfoView::ActivePreRender() { UNBUILT; }
void UIUnitInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
