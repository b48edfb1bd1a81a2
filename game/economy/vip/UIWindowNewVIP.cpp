/*
 * Runs the VIP window and two panels that show the player's level, points and premium state. The
 * view chooses the tab, listens for VIP changes and may start a lesson. On closing it leaves its
 * tab index in the window, from where RefreshOnBack restores it. The panels keep no VIP state of
 * their own: OnRefresh reads it from Player::Vip() and shows either the premium offer or the time
 * left.
 */
#include "game/economy/vip/UIWindowNewVIP.h"

#include "game/account/Analytics.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/UIPopupUseVipUp.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/economy/vip/VipProgress.h"
#include "game/economy/vip/VipRewards.h"
#include "game/hud/HoveringInfos.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/UIWindowVIP.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(VIP_LeftSide, BASE(VipSection), levelPremium, textVipLevel, pointProgressBar, textBuilders, listOfBuilders,
       premiumBuilder, premiumButton, holderPremiumPurchase, holderPremiumActive, timerPremium, priceandtime)
OPERATIONS(VIP_LeftSide, OnPurchasePremium, OnShowVipBuyScreen, OnOpenGifts, OnShowHintAboutBuilders, ShowARSInfo)
FIELDS(DailyQuestView, BASE(VipSection), textVipLevel, pointProgressBar, backgroundPremium, holderPremiumTime,
       holderPremiumPurchase, timerPremium)
OPERATIONS(DailyQuestView, OnOpenVip)
FIELDS(UIVipView, BASE(UIView), tabs, sectionRewards, sectionPerks, textHeaderVipLevel)
OPERATIONS(UIVipView, OnToggleSection)
FIELDS(UIWindowNewVIP, BASE(UIWindow))

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowNewVIP::Open() {
    // While VIP is locked, the player gets a warning with the level needed and nothing opens.
    if (Player::VIPUnlocked()) return UIWindow::Open();
    SystemMessages::AddWarningMessage(Words("error_hq_lvl_req", Player::Unlocks()->vip_unlock_level));
}

void UIWindowNewVIP::RefreshOnBack() {
    if (auto shown = ViewInstance<UIVipView>()) shown->tabs->SetActiveTabByIndex(leftTab);
}

// The values are tab indices, so their order has to match that of the tabs.
enum Section { Rewards, Perks };

static void Teach() {
    auto lessons = Tutorial::Instance();
    auto lesson = lessons ? lessons->GetAcademyItemById("Window/VIP") : nullptr;
    // The lesson runs only if it exists, the free points are still unclaimed and it reports that
    // it can run.
    if (lesson && !Player::Vip()->claimedFree && lesson->CouldRunAcademy()) lesson->RunAcademy();
}
void UIVipView::OnOpen() {
    UIView::OnOpen();
    // Bound before the first tab is chosen, so that choosing Perks can already switch the
    // sections.
    tabs->OnTabChange = Bound(this, &UIVipView::OnToggleSection);
    tabs->SetActiveTabByIndex(Perks);
    VipInfo::OnChanged.AddOnce(this, &UIVipView::ShowLevel);
    ShowLevel();
    Network::UnhandledRequest()->TrackSalesV2("vip_screen", 0);
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_WINDOW_OPEN_VIP");
    Teach();
}
void UIVipView::OnClose() {
    // Saved before the base class closes the view, while the tabs can still be asked.
    controller->As<UIWindowNewVIP>()->leftTab = tabs->CurrTabIndex();
    UIView::OnClose();
}
void UIVipView::OnToggleSection(int section) {
    sectionRewards->SetActive(section == Rewards);
    sectionPerks->SetActive(section == Perks);
}
void UIVipView::ShowLevel() { textHeaderVipLevel->SetText(Words("w_vipTitle", Player::Vip()->vipLevel)); }

// ---- Level, builders, premium --------------------------------------------------------------------------------------

void VIP_LeftSide::OnRefresh() {
    auto vip = Player::Vip();
    textVipLevel->SetText(vip->vipLevel);
    ProgressBarVip::ShowPoints(pointProgressBar);
    int all = Player::Current()->MaxWorkers();
    // With four pictures, 3 builders and no premium, max(4 + 1, 3 + 1) gives "3/5". With 6
    // builders it is max(5, 7), so "6/7", which leaves room for the one from premium.
    int most = std::max(listOfBuilders.Count() + 1, all + !vip->hasPremium);  // who bought one may have more
    // The builder from premium is in the total but has a picture of its own: a total of 4 with
    // premium lights 3 here and premiumBuilder.
    for (int i = 0; i < listOfBuilders.Count(); i++) listOfBuilders[i]->SetAlpha(i < all - vip->hasPremium ? 1 : 0.25f);
    premiumBuilder->SetAlpha(vip->hasPremium ? 1 : 0.25f);
    textBuilders->SetText(Format("{0}/{1}", all, most));

    GameUtility::SafeActive(levelPremium, vip->hasPremium);
    holderPremiumPurchase->SetActive(!vip->hasPremium);
    holderPremiumActive->SetActive(vip->hasPremium);
    // With premium there is nothing to sell, so the button's text and the price are left alone.
    if (vip->hasPremium) return timerPremium->Initialize(vip->premiumTimeLeft);
    premiumButton->mainText->SetKey(vip->hadFreeTrial ? "subscribe" : "use_premium_free");
    if (LIB::SetIAPPrice(VipPremium::ProductId(), priceandtime))
        priceandtime->Object()->Need<IAPRefresher>()->SetMixedKey("vip_ars_length", true);
}
void VIP_LeftSide::OnPurchasePremium() {
    // Off until the answer comes, so that a second tap starts no second purchase. The callback
    // turns it on again whether or not premium was bought.
    premiumButton->SetInteractionState(false, 0.5f);
    VipPremium::Buy(Bound(this, [this](bool isBought) {
        premiumButton->SetInteractionState(true);
        // The player may have closed the window in the meantime, so it has to be open before
        // anything flies in it.
        auto window = GameUI::GetWindow<UIWindowNewVIP>();
        if (isBought && window->isOpen()) window->Object()->GetBelow<VIP_Pass>(true)->FlyResource();
    }));
}
void VIP_LeftSide::OnShowVipBuyScreen() { GameUI::OpenWindow<UIPopupUseVipUp>(); }
void VIP_LeftSide::OnOpenGifts() {
    auto gifts = GameUI::GetWindow<UIWindowVIP>();
    auto here = GameUI::GetWindow<UIWindowNewVIP>();
    here->GoTo(gifts, here, [gifts] { gifts->Initialize(); });
}
// Title and text are word keys; the hint opens where the player touched.
static void ShowHint(const char* title, const char* text, PivotPosition pivot) {
    HoveringPopups::BasicInfo()->Init(Words(title), Words(text), 20)->Open(HoveringPopups::Touch(), pivot);
}
void VIP_LeftSide::OnShowHintAboutBuilders() {
    ShowHint("vip_builders_header", "vip_builders_desc", PivotPosition::center);
}
void VIP_LeftSide::ShowARSInfo() { ShowHint("vip_ars_title", "vip_ars_body", PivotPosition::bottom); }

// ---- Beside the day's jobs -----------------------------------------------------------------------------------------

void DailyQuestView::OnRefresh() {
    auto vip = Player::Vip();
    textVipLevel->SetText(Words("w_vipTitle", vip->vipLevel));
    ProgressBarVip::ShowPoints(pointProgressBar);
    for (auto& shown : {backgroundPremium, holderPremiumTime}) shown->SetActive(vip->hasPremium);
    // The offer takes the place of the premium time, so exactly one of the two holders is active.
    holderPremiumPurchase->SetActive(!vip->hasPremium);
    if (vip->hasPremium) timerPremium->Initialize(vip->premiumTimeLeft);
}
void DailyQuestView::OnOpenVip() {
    // The panel can stand in different windows, so it asks which one is open instead of naming it.
    auto jobs = GameUI::GetCurrentOpenWindow();
    jobs->GoTo(GameUI::GetWindow<UIWindowNewVIP>(), jobs);
}
