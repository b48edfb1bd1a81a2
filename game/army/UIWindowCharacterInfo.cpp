#include "game/army/UIWindowCharacterInfo.h"

#include "game/army/UIUnit.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/ui/hud/UIImageLoader.h"

FIELDS(UIWindowCharacterInfo, BASE(UIWindow))
FIELDS(UIUnitInfoView, BASE(UIView), titleText, _textDescription, _stats, _statsStatic, holderUnlockAt, textUnlockText,
       _horizontalLayoutGroup, _rebuildLayoutGroup, modelParent, unit, imageLoader, preRenderVisual, inGameVisual)
OPERATIONS(UIUnitInfoView, ActiveInGameRender, ActivePreRender)
FIELDS(UIPopupGetSomeUnits, BASE(UIWindow))
FIELDS(UIGetMoreUnitsView, BASE(UIView), _descriptionText, _buttonText)
OPERATIONS(UIGetMoreUnitsView, OnButtonAccept)

void UIWindowCharacterInfo::Open(CharacterData* character, ::BuildingData* buildingData) { UNBUILT; }

void UIUnitInfoView::Refresh() { UNBUILT; }
void UIUnitInfoView::SetTitleText(const std::string& text) { UNBUILT; }
void UIUnitInfoView::SetDescriptionText(const std::string& text) { UNBUILT; }
void UIUnitInfoView::ActiveInGameRender() { UNBUILT; }
void UIUnitInfoView::ActivePreRender() { UNBUILT; }
void UIUnitInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

UIPopupGetSomeUnits* UIPopupGetSomeUnits::Open(const std::string& buttonText, const std::string& descriptionText,
                                               std::function<void(bool, bool)> responseCallback) {
    return UNBUILT;
}
void UIPopupGetSomeUnits::Accept() { UNBUILT; }

void UIGetMoreUnitsView::Init(const std::string& buttonText, const std::string& descriptionText) { UNBUILT; }
void UIGetMoreUnitsView::OnButtonAccept() { UNBUILT; }
