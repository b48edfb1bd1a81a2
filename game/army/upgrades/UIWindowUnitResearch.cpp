#include "game/army/upgrades/UIWindowUnitResearch.h"

#include "game/army/UIUnit.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowUnitResearch, BASE(UIWindow))
FIELDS(UIUnitResearchView, BASE(UIView), _selectUnit, _progressContainer, _progressBar, _progressInfo,
       _progressInfoLevel, _progressUnit, _capoUnits, _soldierUnits, _artilleryUnits, _scrollRect,
       _unitResearchTemplate, _finishNowButton, EmptyParent, finishNowPrice, researchText)
OPERATIONS(UIUnitResearchView, SpeedUp, InstantUpgrade)
FIELDS(UIUnitResearch, _unit, _researchIndicator, _button, _noMoneyObj, _levelText, requirementContainer,
       originCharLoaderImageRect, normalCharLoaderImageRect, charLoaderImageRect, RequiresText, titleImage,
       outlineImage, groupTopObj, priceObj, maxLevelObj, bgMaxLevelObj, noRequires, levelHolder, bgAvailableObj,
       colorList, target)
OPERATIONS(UIUnitResearch, OpenUnitInfo)

void UIWindowUnitResearch::Init() { UNBUILT; }
void UIWindowUnitResearch::RefreshUnits() { UNBUILT; }

void UIUnitResearchView::Init() { UNBUILT; }
void UIUnitResearchView::RefreshUnits() { UNBUILT; }
void UIUnitResearchView::SpeedUp() { UNBUILT; }
void UIUnitResearchView::InstantUpgrade() { UNBUILT; }
bool UIUnitResearchView::canUpgrade() { return UNBUILT; }
void UIUnitResearchView::OnWaitForInstantUpdate() { UNBUILT; }
Routine UIUnitResearchView::UpdateProgress() { return UNBUILT; }
void UIUnitResearchView::InstantiateUnits(const List<Ref<CharacterData>>& source, Ptr<SceneObject> parent) { UNBUILT; }
void UIUnitResearchView::OnInstantUpgradeAccept(HandledNetworkResponse& response) { UNBUILT; }
void UIUnitResearchView::OnUpgradeAccepted(HandledNetworkResponse& response) { UNBUILT; }
void UIUnitResearchView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUnitResearchView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UIUnitResearch::Init(Ptr<CharacterData> data, bool researching) { UNBUILT; }
void UIUnitResearch::Initialize(Ptr<CharacterData> data, bool canUpgrade) { UNBUILT; }
void UIUnitResearch::ToggleGrayscale(bool state) { UNBUILT; }
void UIUnitResearch::OpenUnitInfo() { UNBUILT; }
void UIUnitResearch::OnDestroyed() { UNBUILT; }
