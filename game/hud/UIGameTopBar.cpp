/*
 * Runs the bar of resources above the windows and the counters that show a single resource, the
 * builders or a token. OnManageVisibility slides the bar in or out, resets its counters and fades
 * the home screen's panels that would be in its way; a second row opens and closes on demand.
 * Velmo::UIResource finds its container in the player's world, follows its events, and copies
 * amounts into the game hub. UIWorker keeps a shared list of the enabled builder counters, so that
 * RefreshAll reaches each of them.
 */
#include "game/hud/UIGameTopBar.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeUI.h"
#include "game/shop/ShopItems.h"
#include "game/shop/UIWindowArmory.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/world/grid/World.h"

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

using engine::Ease;

// ---- The bar above the windows

// Where its holder stands: with its first row seen, gone, and with all rows.
constexpr float Shown = 110, Hidden = 180, Expanded = 0;

// What the home screen has in the same place would be seen behind it.
static void MakeRoom(Ptr<UIRect> bar, bool visible, float delay) {
    if (!GameUI::Home()) return;
    // Both edges are turned into screen coordinates, because local ones of different rects can't
    // be compared.
    auto right = [](Ptr<UIRect> rect) { return rect->LocalToScreen(rect->Area().Max()).x; };
    float left = bar->LocalToScreen(bar->Area().Min()).x;
    // When the bar comes, only panels that reach past its left edge fade out: with that edge at
    // 600, a panel ending at 700 goes and one ending at 500 stays. When the bar leaves, all of
    // them fade back in.
    for (auto& panel : GameUI::Home()->upperPanels)
        if (!visible || left < right(panel->Rect())) Tweens::Fade(panel, !visible, 0.25f).Delay(delay);
}
// The lower row needs a ground of its own once it hangs over the window.
static void ShowGround(const UIGameTopBar& bar) {
    bar.mainResourceBar->Object()->Get<Panel>()->SetEnabled(bar.moreResourcesVisible);
}
Ptr<UIGameTopBar> UIGameTopBar::OnManageVisibility(bool visible, bool includeFamilyRes) {
    // A repeated call changes nothing, not even includeFamilyRes. To change the family's counter,
    // the bar has to be hidden and shown again.
    if (visible == isVisible) return this;
    isVisible = visible;
    if (visible) {
        // Brings back what HideResource took away, and the tickets below are hidden until ShowKey
        // wants them. So HideResource and ShowResource have to be called after the bar is shown,
        // not before.
        for (auto& counter : {_cash, _energy, _gems}) GameUtility::SafeActive(counter, true);
        GameUtility::SafeActive(textValueFamilyTokens, includeFamilyRes);
        GameUtility::SafeActive(_diceRollTickets, false);
    } else {
        // A slide of the rows may still be under way and would overwrite the offset set next, so
        // it is stopped first.
        Tweens::Cancel(mainResourceBar->Object());
        mainResourceBar->SetOffsetMax({mainResourceBar->OffsetMax().x, -110});
        iconSwipe->Object()->SetLocalScale(1);
        moreResourcesVisible = false;
    }
    ShowGround(*this);
    // Active in both cases: a hidden bar is only moved away and faded, not switched off.
    holder->Object()->SetActive(true);
    Tweens::Cancel(holder->Object());
    // Showing waits half a second and then slides for another half, so the bar stands after one
    // second. Hiding starts at once.
    float delay = visible ? 0.5f : 0;
    Tweens::MoveAnchoredY(holder, visible ? Shown : Hidden, 0.5f).Delay(delay).Easing(Ease::SineInOut);
    Tweens::Fade(canvasGroup, visible, 0.25f).Delay(delay).Easing(Ease::SineInOut);
    // Only the horizontal edges are measured, so it doesn't matter that the holder is still on its
    // way up or down.
    MakeRoom(holder, visible, delay);
    return this;
}

// The caller has to set moreResourcesVisible beforehand, because ShowGround reads it from the bar.
static void SlideRows(UIGameTopBar& bar, float topOffset, float place) {
    ShowGround(bar);
    Tweens::OffsetMax(bar.mainResourceBar, {bar.mainResourceBar->OffsetMax().x, topOffset}, 0.5f).Easing(Ease::SineOut);
    Tweens::MoveAnchoredY(bar.holder, place, 0.5f).Easing(Ease::SineInOut);
}
void UIGameTopBar::OnShowMoreResources() {
    // The same call opens and closes the rows, so a single button is enough for both.
    if (moreResourcesVisible) return OnHideMoreResources();  // its arrow points back up
    moreResourcesVisible = true;
    iconSwipe->Object()->SetLocalScale(Vector3(1, -1, 1));  // the picture points down
    Tweens::Cancel(mainResourceBar->Object());
    SlideRows(*this, -75, Expanded);
}
void UIGameTopBar::OnHideMoreResources() {
    moreResourcesVisible = false;
    iconSwipe->Object()->SetLocalScale(1);
    SlideRows(*this, -95, Shown);
}

static Ptr<SceneObject> CounterIn(const UIGameTopBar& bar, ResourceType type) {
    return type == ResourceType::Cash      ? bar._cash.Get()
           : type == ResourceType::Flowers ? bar._energy.Get()
           : type == ResourceType::Gold    ? bar._gems.Get()
                                           : nullptr;
}
// Null if the bar is hidden or the type has no counter here, so callers have to test the result.
Ptr<SceneObject> UIGameTopBar::CounterOf(ResourceType type) const {
    return isVisible ? CounterIn(*this, type) : nullptr;
}
Ptr<UIGameTopBar> UIGameTopBar::HideResource(ResourceType type) {
    GameUtility::SafeActive(CounterIn(*this, type), false);
    return this;
}
Ptr<UIGameTopBar> UIGameTopBar::ShowResource(ResourceType type, int amount, const std::string& keyId) {
    // Only None leads on to a key's counter; for any other type the call just returns the bar for
    // chaining.
    if (type == ResourceType::None) ShowKey(amount, keyId);
    return this;
}
void UIGameTopBar::ShowKey(int amount, const std::string& keyId) {
    constexpr const char* DiceRollTickets = "111";
    // The key is a std::string, so this compares the text and not the pointer. Any other key is
    // ignored.
    if (keyId != DiceRollTickets || !_diceRollTickets) return;
    _diceRollTickets->Object()->SetActive(true);
    _diceRollTickets->SetText(GameUtility::ShortNumber(amount));
}
// These amounts are written in full, while ShowKey shortens its number. A key without a counter
// here changes nothing.
void UIGameTopBar::OnUpdateKeyAmount(const std::string& keyType, int64_t amount) {
    if (keyType == "1") GameUtility::SafeText(textValueChips, ToText(amount));
    if (keyType == "4") GameUtility::SafeText(textValueFamilyTokens, ToText(amount));
    if (keyType == "17") GameUtility::SafeText(textValueFamilyRevengeTokens, ToText(amount));
}
void UIGameTopBar::OnCreated() {
    // The first bar stays the instance; a later one destroys itself and never takes its place.
    if (instance) return Object()->Destroy();
    instance = this;
}
// What the player owns may have come before the bar was seen for the first time.
void UIGameTopBar::OnFirstFrame() {
    auto inventory = Player::Inventory();
    // Without an inventory the three counters show 0 rather than whatever text they were built
    // with.
    for (auto key : {"1", "4", "17"}) OnUpdateKeyAmount(key, inventory ? inventory->GetItemCount(key) : 0);
}

// ---- A counter with its bar

Ptr<ValueContainer> Velmo::UIResource::Resource() {
    // The container is looked up on demand and then kept. As long as the game, the world or the
    // container is missing, the result is null and the next call tries again.
    if (_resource || !Game::Instance) return _resource;
    // Zero means the player's own first world, any other value the secondary one.
    auto world = _worldType == 0 ? Player::PrimaryWorld() : Game::Instance->SecondaryWorld();
    if (world) _resource = world->GetResourceContainer(resourceType);
    return _resource;
}
void Velmo::UIResource::Refresh() {
    if (auto amount = Resource()) OnRefresh(amount->percentage());
}
void Velmo::UIResource::OnRestartBar() {
    if (_textActive) _textActive->OnRestartBar();
}

// Rubies have no maximum here, and types other than these three leave the hub unchanged.
static void StoreInHub(Velmo::Game& hub, ResourceType type, int64_t maximum, int64_t current) {
    if (type == ResourceType::MarketRuby) hub.currentRuby = double(current);
    if (type == ResourceType::Flowers) hub.maxFlowers = maximum, hub.currentFlowers = current;
    if (type == ResourceType::Cash) hub.maxCash = maximum, hub.currentCash = current;
}
void Velmo::UIResource::OnRefresh(float percentage) {
    OnCurrentPercentageChanged(percentage);
    // Needs the container to be there, since it is used without a test; Refresh makes sure of that
    // before it calls.
    int64_t maximum = Resource()->maximum();
    // The hub gets an amount within the limits: 1200 with a maximum of 1000 is stored as 1000, and
    // a negative one as 0.
    StoreInHub(*Game::Instance, resourceType, maximum, Clamp<int64_t>(Resource()->current(), 0, maximum));
}
void Velmo::UIResource::OnCurrentPercentageChanged(float percentage) {
    // Both tweens below name this counter as their owner, so one cancel stops them and a new
    // change doesn't fight an old one.
    Tweens::Cancel(this);
    if (_progress) Tweens::Fill(_progress, percentage, 1).Easing(Ease::SineOut).Owner(this);
    if (!_newProgress) return;
    auto show = [this](float part) { _newProgress->Set(part, 1, ""); };
    // Starts from what the bar shows now, so a change in the middle of a move carries on from
    // there instead of jumping.
    Tweens::Value(_newProgress->Progress(), percentage, 1, show).Easing(Ease::SineOut).Owner(this);
}
void Velmo::UIResource::ShowMaximum() {
    if (auto amount = Resource()) GameUtility::SafeText(_textMaximum, GameUtility::NumberToString(amount->maximum()));
}
void Velmo::UIResource::ShowInNewLanguage() {
    ShowMaximum();
    // Writes the same number again so that it appears in the new language's form. A counter that
    // is still running is left alone, as setting it here would disturb its count.
    if (_textActive && _textActive->completed) _textActive->SetValue(_textActive->targetLong);
}
// The argument isn't needed, as ShowMaximum reads the container. The bar is refreshed too, because
// the same amount is a different share of a new maximum.
void Velmo::UIResource::OnMaximumChanged(int64_t) {
    ShowMaximum();
    Refresh();
}
void Velmo::UIResource::OnFirstFrame() {
    LocalizationManager::OnLanguageChanged.AddOnce(this, &UIResource::ShowInNewLanguage);
    auto amount = Resource();
    if (!amount) return;
    amount->onPercentageChanged.AddListener(this, &UIResource::OnCurrentPercentageChanged);
    amount->onMaximumChanged.AddListener(this, &UIResource::OnMaximumChanged);
    // The events tell only of later changes, so the first values are drawn by this direct call.
    OnMaximumChanged(amount->maximum());
}

static void OpenArmory(int tab) {
    // If the window's view is of another kind, the window still opens, but no tab is chosen.
    if (auto view = GameUI::OpenWindow<UIWindowArmory>()->ViewInstance<UIViewArmory>()) view->OpenTabs(tab);
}
void Velmo::UIResource::OnBtnAddGoldClicked() { OpenArmory(4); }
void Velmo::UIResource::OnBtnAddOilClicked() { OpenArmory(3); }
void Velmo::UIResource::OnBtnAddSapphiresClicked() { GameUI::Home()->AddSaphire(); }
void Velmo::UIResource::OnBtnAddEngineersClicked() { OpenArmory(0); }
void Velmo::UIResource::OnBtnAddShieldClicked() { OpenArmory(5); }
void Velmo::UIResource::OnBtnAddRubyClicked() { GameUI::Home()->OpenRubyMarketPlace(); }

// ---- Builders

void UIWorker::RefreshAll() {
    // Walks over a copy, because a worker that is enabled or disabled during the loop would change
    // the shared list.
    for (auto& worker : List<Ref<UIWorker>>(_allWorkerUIs)) worker->RefreshEngineerArray();
}
void UIWorker::RefreshEngineerArray() {
    if (_iconScale) _iconScale->FadePercentage(0, 1);
    if (!_textActiveCount) _textActiveCount = Object()->Get<Label>();
    // Before the player is initialized both numbers are 0, and the counter reads 0/0.
    auto player = Player::IsInitialized() ? Player::Current() : nullptr;
    int free = player ? player->WorkersAvailable() : 0;
    int all = player ? player->TotalWorkers() : 0;
    GameUtility::SafeText(_textActiveCount, Format("{0}/{1}", free, all));
    // Without builders the bar is empty instead of dividing by zero. The casts matter: 2 of 5
    // gives 0.4, where whole numbers would give 0.
    if (_specProgressBar) _specProgressBar->OnSetProgress(all == 0 ? 0 : float(free) / float(all));
}
// Only enabled counters are in the shared list. One that was hidden has missed RefreshAll, so it
// refreshes itself on its return.
void UIWorker::OnEnabled() {
    _allWorkerUIs.Add(this);
    RefreshEngineerArray();
}
void UIWorker::OnDisabled() { _allWorkerUIs.Remove(this); }

// ---- Small ones

void UIGold::Refresh() {
    // Each item is told its place in the list, so the order of _goldPurchaseItems matters.
    for (int i = 0; i < _goldPurchaseItems.Count(); i++) _goldPurchaseItems[i]->OnRefresh(i);
}
void UIGold::OnEnabled() { Refresh(); }
void UIToken::SetType(bool isHeroUnlock) {
    // Value and name exclude each other: a hero unlock shows the name, anything else the value.
    GameUtility::SafeActive(valueObj, !isHeroUnlock);
    GameUtility::SafeActive(name, isHeroUnlock);
}
