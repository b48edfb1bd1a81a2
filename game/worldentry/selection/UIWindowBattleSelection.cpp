/*
 * Runs the battle selection window: its sliding entry and exit, the background shown during a
 * search, and the ways to the shop, the army and home. Opening the view publishes its search
 * background through a static, refreshes the fight cards and slides the parts in. Closing ends a
 * running search, slides the parts out and then closes the window; outside the home world it also
 * loads the way back. The window itself remembers the tab across closing.
 */
#include "game/worldentry/selection/UIWindowBattleSelection.h"

#include "game/account/Audio.h"
#include "game/boot/SplashScreen.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/UIWindowFightMenu.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/shop/UIWindowArmory.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIBattleMission.h"
#include "game/worldentry/selection/UIFightCard.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(UIWindowBattleSelection, BASE(UIWindow))
FIELDS(UISearchProcessBackground, rect, target, defaultOffset, activeOffset, background, objTip, txtSearchProcess,
       loadingCounter)
FIELDS(UIViewBattleSelection, BASE(UIView), searchBackground, objectsToHideDuringMatchmaking, tabs, rectTabs,
       rectContents, fadeGroup)
OPERATIONS(UIViewBattleSelection, OpenTabContent, OnBtnCloseClicked, OnShowComingSoon, ShowArmy, AddCoins, AddShield,
           OnGoHome)

using engine::Ease;

// Used for both opening and closing.
static constexpr float SlideTime = 0.35f;

// ---- While an opponent is searched ---------------------------------------------------------------------------------

void UISearchProcessBackground::SetState(bool state, const std::string& searchText) {
    target->Object()->SetActive(state);
    // Only the left edge moves; the lower one keeps its present value.
    Tweens::OffsetMin(rect, {state ? activeOffset : defaultOffset, rect->OffsetMin().y}, 0.1f).Easing(Ease::Linear);
    GameUtility::SafeActive(objTip, state);
    txtSearchProcess->SetText(state ? searchText : "");
    // The same list serves both ways: hidden when a search begins, shown again when it ends.
    for (auto& object : _objectsToHide)
        if (object) object->SetActive(!state);
    // With the zoom setting on, a beginning search leaves here. The lines below serve the end of a
    // search, and a search without the zoom.
    if (state && SystemController::Settings->matchmakingZoom == 1) return BackgroundAnimation();
    Tweens::Cancel(background);
    Tweens::Cancel(target->Object());
    // The endless scaling may have been cancelled at any size, so the background is put back by
    // hand.
    background->SetLocalScale(1);
}
void UISearchProcessBackground::BackgroundAnimation() {
    // Both tweens swing back and forth without end, until SetState cancels them.
    Tweens::Scale(background, 2, 5).Easing(Ease::SineInOut).ThereAndBack(-1);
    // The size swings between 100 and 150, going briefly past the end because of the easing. A
    // value tween has no object of its own, so the owner named here is what lets Tweens::Cancel
    // find it.
    Tweens::Value(1, 1.5f, 1, [this](float part) { target->SetSize(Vector2::One * 100 * part); })
        .Owner(target->Object())
        .Easing(Ease::BackOut)
        .ThereAndBack(-1);
}

void UISearchProcessBackground::BeginSearch(const std::string& searchText) {
    SetState(true, searchText);
    loadingCounter->OnStartCounter();
    MusicManager::PlayNewBackground(MusicType::Prebattle);
    if (!MiddlewareAudio::Instance) return;
    // Has to come before PlayMusic, or it would silence the new music as well.
    MiddlewareAudio::Instance->StopAllSound();
    MiddlewareAudio::Instance->PlayMusic(MusicType::Prebattle);
}
void UISearchProcessBackground::EndSearch() {
    SetState(false, "");
    loadingCounter->OnStopCounter();
    MusicManager::PlayHomeMusic();
}

// ---- The window ----------------------------------------------------------------------------------------------------

void UIViewBattleSelection::OnCreated() {
    UIView::OnCreated();
    // The resting places are noted before OnOpen moves both parts out of view; DoShow slides back
    // to them.
    rectTabsOriginalPos = {rectTabs->AnchoredPosition().x, rectTabs->AnchoredPosition().y, 0};
    rectContentsOriginalPos = {rectContents->AnchoredPosition().x, rectContents->AnchoredPosition().y, 0};
}
void UIViewBattleSelection::OnOpen() {
    UIView::OnOpen();
    // Lets UIBattleRanked reach the background without knowing this view.
    SearchBackground = searchBackground;
    searchBackground->Init(objectsToHideDuringMatchmaking);
    for (auto* card : Object()->GetAllBelow<UIFightCard>(true)) card->Init();
    // Tabs start one width to the left and contents one width to the right, so they slide in from
    // opposite sides.
    rectTabs->SetAnchoredX(-rectTabs->Width());
    rectContents->SetAnchoredX(rectContents->Width());
    DoShow(SlideTime);
}

static void Slide(Ptr<UIRect> rect, float x, float seconds) {
    // A slide still under way on the same part is dropped first, or two tweens would pull it to
    // different places when the player closes during the opening.
    Tweens::Cancel(rect->Object());
    Tweens::MoveAnchoredX(rect, x, seconds).Easing(Ease::SineOut).Unscaled();
}
void UIViewBattleSelection::DoShow(float duration) {
    Slide(rectTabs, rectTabsOriginalPos.x, duration);
    Slide(rectContents, rectContentsOriginalPos.x, duration);
    fadeGroup->SetAlpha(0);
    Tweens::Alpha(fadeGroup, 1, duration).Easing(Ease::SineOut).Unscaled();
}
void UIViewBattleSelection::DoHide(float duration, std::function<void()> onComplete) {
    Slide(rectTabs, -rectTabs->Width(), duration);
    Slide(rectContents, rectContents->Width(), duration);
    fadeGroup->SetAlpha(1);
    // The completion hangs on the fade, which lasts as long as the two slides, so the caller goes
    // on when all three are through.
    Tweens::Alpha(fadeGroup, 0, duration).Easing(Ease::SineOut).Unscaled().OnComplete(std::move(onComplete));
}

void UIViewBattleSelection::OpenTabContent(int index) { tabs->SetActiveTabByIndex(index, false); }
void UIViewBattleSelection::OnShowComingSoon() { SystemMessages::AddYellowMessage(Words("coming_soon")); }

void UIViewBattleSelection::ShowArmy() {
    controller->GoTo(GameUI::GetWindow<UIWindowFightMenu>(), controller, [] {
        auto menu = GameUI::OpenWindow<UIWindowFightMenu>()->ViewInstance<UIFightMenuView>();
        // Toggling a panel that is already visible would hide it, hence the test.
        if (!menu->infoVisible) menu->ToggleInfoPanel();
    });
}

static void GoToShop(Ptr<UIWindow> from, std::function<void(UIViewArmory&)> open) {
    auto shop = GameUI::GetWindow<UIWindowArmory>();
    // The view is fetched after Open and inside the callback, and open then picks the section.
    // Both captures are copies, so they outlast this function.
    from->GoTo(shop, from, [shop, open] {
        shop->Open();
        open(*shop->ViewInstance<UIViewArmory>());
    });
}
void UIViewBattleSelection::AddCoins() {
    GoToShop(controller, [](UIViewArmory& shop) { shop.OpenResources(4); });
}
void UIViewBattleSelection::AddShield() {
    GoToShop(controller, [](UIViewArmory& shop) { shop.OpenTabs(5); });
}

// ---- The way home --------------------------------------------------------------------------------------------------

void UIWindowBattleSelection::Back() {
    auto shown = ViewInstance<UIViewBattleSelection>();
    // With its view shown, going back takes the same path as the close button, so a search is
    // ended and the slide is played.
    shown ? shown->OnBtnCloseClicked() : UIWindow::Back();
}
void UIWindowBattleSelection::Close() {
    // Read before the base class closes the window, while the view can still be asked.
    // RefreshOnBack returns to this tab.
    if (auto shown = ViewInstance<UIViewBattleSelection>()) leftTab = shown->tabs->CurrTabIndex();
    UIWindow::Close();
}
void UIWindowBattleSelection::RefreshForChanges() {
    // Changes may be reported while the window has no view; the cards are then filled by the next
    // OnOpen.
    if (!view) return;
    for (auto* card : view->Object()->GetAllBelow<UIFightCard>(true)) card->Init();
}
void UIWindowBattleSelection::RefreshOnBack() { ViewInstance<UIViewBattleSelection>()->OpenTabContent(leftTab); }
void UIViewBattleSelection::OnBtnCloseClicked() {
    if (searchBackground->IsSearching()) {  // the player doesn't wait for it any more
        // The loader's answer isn't used here, unlike in UIBattleRanked::CancelMatchmaking: the
        // window is closing, so the background ends its search either way.
        Managers::WorldLoader()->OnForceQuitMatchmakingLoop();
        searchBackground->EndSearch();
    }
    // The callback captures the window and not the view, since it runs after the slide and then
    // closes the window that the view belongs to.
    DoHide(SlideTime, [window = controller] {
        window->Close();
        // At home there is nothing to load, and a mission chosen for replay is kept. From another
        // world the player is sent home and that choice is dropped.
        if (WorldSettingsData::Current().isHomeWorld) return;
        GoHome();
        UIBattleMission::ClearReplayMission();
    });
}
void UIViewBattleSelection::GoHome() {
    Player::Combat()->Helper->isMultiplayerAttack = false;
    // Going home continues in OnLoadingDoneGoHome, which the loader receives as a callback.
    Managers::WorldLoader()->DoLoading({}, {}, OnLoadingDoneGoHome, {}, false, false, true);
}
void UIViewBattleSelection::OnLoadingDoneGoHome() {
    // Set before OnButtonHome, so that the flag already holds for whatever that call sets off.
    Velmo::Game::Instance->FillStoragesFromBattle = true;
    HudManager::Instance->Combat->OnButtonHome();
    // There may be no deploy bar at this point, and the home world below is tested in the same
    // way.
    if (auto deployBar = CombatInventory::Current()) deployBar->Disable();
    Managers::WorldLoader()->SetLoadingFinished(true);
    if (auto home = WorldManager::Instance->GetWorldById(WorldId::primary)) home->ToggleAmbience(true);
    MusicManager::PlayHomeMusic();
}
