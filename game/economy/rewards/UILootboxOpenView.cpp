/*
 * Lists by name the fields and operations of the chest-opening view, the manager of its model
 * scene, the animation event receiver and the item wheel, along with the class each builds on. The
 * method bodies below consist of UNBUILT alone; the inline methods with a working body are in the
 * header.
 */
#include "game/economy/rewards/UILootboxOpenView.h"

#include "game/shop/Briefcases.h"
#include "game/shop/Wheels.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIView.h"

// The lists name the widgets and layout settings. Members that hold the state of one opening, such
// as _prizeID, _prizeList, _prize and _repeatAction, are not in them. A renamed member has to be
// renamed here as well.
FIELDS(UILootboxOpenView, BASE(UIView), _title, _titleGlow, _lightningParticles, _buttonForceShowItem, _wheel,
       _prizeHolder, _closeButton, _specBackground, _foreground, _particleSmoke, _particleSparks, _buttonCollect,
       _buttonCollectCG, _buttonBuy, _buttonOpenAnother, openAnotherImage, openAnotherCount, openShopPrice,
       specialHeader, pop_rarity_rect, pop_anim, pop_vinette, pop_top_glow, pop_top_back_glow, pop_top_holder,
       pop_text_header, pop_rare, pop_top_rare, pop_color_rare, pop_epic, pop_top_epic, pop_color_epic, pop_legend,
       pop_top_legend, pop_color_legend, _briefcaseRewardItem, _maxItemsInRow, _spacing)
OPERATIONS(UILootboxOpenView, OnConfirm, GivePrize, HideWheel, ShowWheel, PlaceItemsOnScreen)
FIELDS(BriefcaseOpenManager, BASE(BaseBehaviour), defaultCamera, _landscapeFOV, _portraitFOV)
OPERATIONS(BriefcaseOpenManager, OrientationChangeEventRaised, InitBriefcase)
FIELDS(ChestAnimEvents, BASE(Component))
OPERATIONS(ChestAnimEvents, AudioChestOpen)
FIELDS(ChestOpenView, BASE(Component))
FIELDS(UIItemWheel, BASE(Component), itemSlots, pauseTime, animationTime)

float UILootboxOpenView::Width() const { return UNBUILT; }
float UILootboxOpenView::Height() const { return UNBUILT; }
bool UILootboxOpenView::PrizeIsBriefcase() const { return UNBUILT; }
void UILootboxOpenView::OpenBriefcaseDrop(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                                          std::function<void()> repeatAction, std::function<void()> closeAction,
                                          const std::string& cameFrom) {
    UNBUILT;
}
void UILootboxOpenView::OnConfirm() { UNBUILT; }
void UILootboxOpenView::GivePrize() { UNBUILT; }
void UILootboxOpenView::HideWheel(bool closeWindow) { UNBUILT; }
void UILootboxOpenView::ShowWheel() { UNBUILT; }
void UILootboxOpenView::PlaceItemsOnScreen(bool instant) { UNBUILT; }
void UILootboxOpenView::OnClose() { UNBUILT; }
void BriefcaseOpenManager::OrientationChangeEventRaised() { UNBUILT; }
void BriefcaseOpenManager::InitBriefcase(const std::string& briefcaseID) { UNBUILT; }
void BriefcaseOpenManager::OnCreated() { UNBUILT; }
void BriefcaseOpenManager::OnEnabled() { UNBUILT; }
void BriefcaseOpenManager::OnDisabled() { UNBUILT; }
void ChestAnimEvents::AudioChestOpen() { UNBUILT; }
void ChestAnimEvents::OnEnabled() { UNBUILT; }
void UIItemWheel::Init(const List<std::string>& items) { UNBUILT; }
void UIItemWheel::InitItem(UIRect* slot, const std::string& id) { UNBUILT; }
void UIItemWheel::OnEnabled() { UNBUILT; }
void UIItemWheel::OnDisabled() { UNBUILT; }
