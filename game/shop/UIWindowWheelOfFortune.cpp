#include "game/shop/UIWindowWheelOfFortune.h"

#include "game/ui/windows/UIView.h"

FIELDS(UILootboxOpenView, BASE(UIView), _title, _titleGlow, _lightningParticles, _buttonForceShowItem, _wheel,
       _prizeHolder, _closeButton, _specBackground, _foreground, _particleSmoke, _particleSparks, _buttonCollect,
       _buttonCollectCG, _buttonBuy, _buttonOpenAnother, openAnotherImage, openAnotherCount, openShopPrice,
       specialHeader, pop_rarity_rect, pop_anim, pop_vinette, pop_top_glow, pop_top_back_glow, pop_top_holder,
       pop_text_header, pop_rare, pop_top_rare, pop_color_rare, pop_epic, pop_top_epic, pop_color_epic, pop_legend,
       pop_top_legend, pop_color_legend, _briefcaseRewardItem, _maxItemsInRow, _spacing)
OPERATIONS(UILootboxOpenView, OnConfirm, GivePrize, HideWheel, ShowWheel, PlaceItemsOnScreen)
FIELDS(BriefcaseOpenManager, BASE(BaseBehaviour), defaultCamera, _landscapeFOV, _portraitFOV)
OPERATIONS(BriefcaseOpenManager, OrientationChangeEventRaised, InitBriefcase)
FIELDS(ChestAnimEvents)
OPERATIONS(ChestAnimEvents, AudioChestOpen)
FIELDS(ChestOpenView)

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
void UILootboxOpenView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void BriefcaseOpenManager::OrientationChangeEventRaised() { UNBUILT; }
void BriefcaseOpenManager::InitBriefcase(const std::string& briefcaseID) { UNBUILT; }
void BriefcaseOpenManager::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void BriefcaseOpenManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    UNBUILT;
}
void BriefcaseOpenManager::OnDisabled() {
    BaseBehaviour::OnDisabled();
    UNBUILT;
}
void ChestAnimEvents::AudioChestOpen() { UNBUILT; }
void ChestAnimEvents::OnEnabled() { UNBUILT; }

FIELDS(UIWindowWheelOfFortune, BASE(UIWindow))
FIELDS(UIBriefcaseRewardItem_ResourceColor, primary, secondary)
FIELDS(UIBriefcaseRewardItem, BASE(ButtonItemBase), _glowBackground, _glowForeground, _glowInner, _glareOutline,
       _glowSchema, _schemaMask, _resourceBackgroundPrimary, _resourceBackgroundSecondary, _overlayBorder,
       tutorialHelpingContainer, inputObj, _rareSchema, _epicSchema, _cash, _energy, _gems)
OPERATIONS(UIBriefcaseRewardItem, OnClick)

void UIWindowWheelOfFortune::Open(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                                  std::function<void()> repeatAction, std::function<void()> closeAction,
                                  const std::string& cameFrom) {
    UNBUILT;
}
void UIWindowWheelOfFortune::GivePrize() { UNBUILT; }
void UIWindowWheelOfFortune::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIBriefcaseRewardItem::Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem,
                                 bool showBorders) {
    UNBUILT;
}
void UIBriefcaseRewardItem::InitTutorialStuff(bool tutLeft, bool tutRight) { UNBUILT; }
void UIBriefcaseRewardItem::OnClick() { UNBUILT; }
