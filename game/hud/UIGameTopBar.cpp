#include "game/hud/UIGameTopBar.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/util/ValueContainer.h"

FIELDS(UIGameTopBar, isVisible, holder, canvasGroup, _cash, _energy, _gems, _diceRollTickets, textValueChips,
       textValueFamilyTokens, textValueFamilyRevengeTokens, iconSwipe, mainResourceBar, moreResourcesVisible)
OPERATIONS(UIGameTopBar, OnShowMoreResources, OnHideMoreResources)
FIELDS(Velmo::UIResource, BASE(BaseBehaviour), _worldType, resourceType, _textMaximum, _textActive, _progress,
       _newProgress)
OPERATIONS(Velmo::UIResource, Refresh, OnRestartBar, OnRefresh, OnCurrentPercentageChanged, OnBtnAddGoldClicked,
           OnBtnAddOilClicked, OnBtnAddSapphiresClicked, OnBtnAddEngineersClicked, OnBtnAddShieldClicked,
           OnBtnAddRubyClicked)
FIELDS(UIWorker, _textActiveCount, _iconScale, _specProgressBar)
OPERATIONS(UIWorker, RefreshEngineerArray)
FIELDS(UIGold, _goldPurchaseItems)
OPERATIONS(UIGold, Refresh)
FIELDS(UIToken, value, name, valueObj)
FIELDS(UIResourceCost)
OPERATIONS(UIToken, SetType)

Ptr<UIGameTopBar> UIGameTopBar::OnManageVisibility(bool visible, bool includeFamilyRes) { return UNBUILT; }
void UIGameTopBar::OnShowMoreResources() { UNBUILT; }
void UIGameTopBar::OnHideMoreResources() { UNBUILT; }
Ptr<UIGameTopBar> UIGameTopBar::HideResource(ResourceType type) { return UNBUILT; }
Ptr<UIGameTopBar> UIGameTopBar::ShowResource(ResourceType type, int amount, const std::string& keyId) {
    return UNBUILT;
}
void UIGameTopBar::ShowKey(int amount, const std::string& keyId) { UNBUILT; }
void UIGameTopBar::OnUpdateKeyAmount(const std::string& keyType, int64_t amount) { UNBUILT; }
void UIGameTopBar::OnCreated() {
    if (instance) return Object()->Destroy();
    instance = this;
}
void UIGameTopBar::OnFirstFrame() { UNBUILT; }
Ptr<ValueContainer> Velmo::UIResource::Resource() { return UNBUILT; }
void Velmo::UIResource::Refresh() { UNBUILT; }
void Velmo::UIResource::OnRestartBar() { UNBUILT; }
void Velmo::UIResource::OnRefresh(float percentage) { UNBUILT; }
void Velmo::UIResource::OnMaximumChanged(int64_t maximum) { UNBUILT; }
void Velmo::UIResource::OnCurrentPercentageChanged(float percentage) { UNBUILT; }
void Velmo::UIResource::OnBtnAddGoldClicked() { UNBUILT; }
void Velmo::UIResource::OnBtnAddOilClicked() { UNBUILT; }
void Velmo::UIResource::OnBtnAddSapphiresClicked() { UNBUILT; }
void Velmo::UIResource::OnBtnAddEngineersClicked() { UNBUILT; }
void Velmo::UIResource::OnBtnAddShieldClicked() { UNBUILT; }
void Velmo::UIResource::OnBtnAddRubyClicked() { UNBUILT; }
void Velmo::UIResource::OnFirstFrame() { UNBUILT; }
void UIWorker::RefreshAll() {
    for (auto& worker : List<Ref<UIWorker>>(_allWorkerUIs)) worker->RefreshEngineerArray();
}
void UIWorker::RefreshEngineerArray() { UNBUILT; }
void UIWorker::OnEnabled() {
    _allWorkerUIs.Add(this);
    RefreshEngineerArray();
}
void UIWorker::OnDisabled() { _allWorkerUIs.Remove(this); }
void UIGold::Refresh() { UNBUILT; }
void UIGold::OnEnabled() { UNBUILT; }
void UIToken::SetType(bool isHeroUnlock) { UNBUILT; }
