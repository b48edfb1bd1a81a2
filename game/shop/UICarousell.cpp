/*
 * Plays the run of won prizes, one after another. Init stores them and starts Spin, which for each
 * prize builds a strip of slots, moves it until the prize is in the middle, and reports it through
 * Give. OnFrame works from the strip's position alone to scale, light and sound the slots.
 * ShowRewards cuts the run short, and since both ways take prizes from `_rewards`, each is
 * reported once.
 */
#include "game/shop/UICarousell.h"

#include "game/account/Audio.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/ui/hud/HudManager.h"

FIELDS(UICarousellSlotItem, item, _backLight)
FIELDS(UICarousell, _slot, _slotHolder, _backGlow, _spinContainer, _spinTime, _scaleUpItemTime, _hideContainerTime,
       _finalSlot)
OPERATIONS(UICarousell, ShowRewards)

using engine::Ease;

static constexpr float Step = 132;  // from slot to slot

// The collection's own entry is preferred; a prize it doesn't know is turned into an item, so that
// it can still be shown.
static Shared<CollectionItem> Known(ChestItem& prize) {
    auto known = Managers::Collection()->GetItemDataById(prize.item);
    return known ? known : prize.ToCollectionItem();
}
static void Play(const Ref<AudioData>& sound) {
    if (sound) sound->Play(-1);
}

void UICarousell::Init(const List<Shared<ChestItem>>& rewards, std::function<void(const Shared<ChestItem>&)> onShown) {
    _rewards = rewards;
    onShown_ = std::move(onShown);
    _slot->Object()->SetActive(false);
    _spinContainer->SetAlpha(0);
    Object()->SetActive(!rewards.Empty());
    // An earlier run has to end first, or two routines would take prizes from the same list.
    spinning_.Stop();
    if (!rewards.Empty()) spinning_ = StartRoutine(Spin());
    EventsManager::TellGame("VictoryScreenRewardsInit");
}
// Needs a prize in the list. It is removed before the callback runs, so a callback that calls
// ShowRewards won't get it a second time.
void UICarousell::Give() {
    auto shown = _rewards.First();
    _rewards.RemoveAt(0);
    onShown_(shown);
}
void UICarousell::ShowRewards() {
    spinning_.Stop();
    while (!_rewards.Empty()) Give();
    Object()->SetActive(false);
}

// With the default times a prize takes 2 + 0.5 + 0.2 = 2.7 seconds. The fade-in runs during the
// spin and adds nothing. Give comes before the fade-out, so stopping during the fade loses no
// prize.
Routine UICarousell::Spin() {
    while (!_rewards.Empty()) {
        CreateSlots(*_rewards.First());
        Tweens::Alpha(_spinContainer, 1, 0.25f);
        DoMovement();
        co_await Seconds(_spinTime);
        Play(Database::Audio()->carousellPrizeWin);
        Tweens::Scale(_slots[_finalSlot]->item->Object(), 1.15f, 0.25f).Easing(Ease::CircInOut).ThereAndBack();
        co_await Seconds(_scaleUpItemTime);
        Give();
        Tweens::Alpha(_spinContainer, 0, _hideContainerTime);
        co_await Seconds(_hideContainerTime);
    }
    Object()->SetActive(false);
}

// Around the prize run others of the player's league. The lowest has none: there it is what the next one brings.
static List<Shared<RewardItemNew>> LeaguePrizes() {
    int own = Player::League().league;
    for (auto& league : Database::LeagueDatabase()->Leagues())
        if (league->league >= own && !league->Prizes().Empty()) return league->Prizes();
    return {};
}
void UICarousell::CreateSlots(ChestItem& reward) {
    for (auto& slot : std::exchange(_slots, {})) slot->Object()->Destroy();
    auto others = LeaguePrizes();
    auto catalogue = Managers::Collection();
    // Prizes missing from the collection go out here, because the loop below uses the looked-up
    // item without a check.
    others.RemoveAll([&](auto& prize) { return !catalogue->GetItemDataById(prize->id); });
    // The extra slots keep the strip from ending right at the prize: with `_finalSlot` at 14 there
    // are 19, four of them behind it.
    for (int i = 0; i < _finalSlot + 5; i++) {
        auto slot = SceneObject::CopyOf(_slot, _slotHolder);
        slot->Object()->SetActive(true);
        slot->Object()->Rect()->SetAnchoredPosition({float(i) * Step, 0});
        // With no other prizes to show, every slot holds the won one.
        if (i == _finalSlot || others.Empty()) {
            slot->item->Initialize(Known(reward), reward.amount, reward.level, false, true);
        } else {
            // The upper bound is exclusive and leaves out the last place, where the prize just
            // used was put. Of five, places 0 to 3 can be drawn; with a single one the max keeps
            // the range valid and it repeats.
            int place = Random::Shared().Range(0, std::max(1, others.Count() - 1));
            auto other = others[place];
            others.RemoveAt(place);
            others.Add(other);  // never the next one, too
            slot->item->Initialize(catalogue->GetItemDataById(other->id), other->amount, 0, false, true);
        }
        _slots.Add(slot);
    }
}

// The prize stops somewhere below the light.
void UICarousell::DoMovement() {
    static constexpr Ease curves[] = {Ease::CubicOut, Ease::QuartOut, Ease::SineInOut};
    auto& dice = Random::Shared();
    auto strip = _slotHolder->Rect();
    // The offset is at most 0.4 * 132 = 52.8 either way, less than the 66 that OnFrame counts as
    // the middle. The strip so ends between -1900.8 and -1795.2 for slot 14, and the prize is
    // always the lit one.
    float start = Object()->Rect()->Width() / 2, off = dice.Range(-0.4f, 0.4f) * Step;
    strip->SetAnchoredPosition({start, 0});
    Tweens::Cancel(strip);
    Tweens::MoveAnchored(strip, {off - float(_finalSlot) * Step, 0}, _spinTime).Easing(curves[dice.Range(0, 3)]);
}

// A slot is full size at the middle and shrinks to 0.85 at half the carousel's width and beyond.
void UICarousell::OnFrame() {
    float half = Object()->Rect()->Width() / 2, strip = _slotHolder->Rect()->AnchoredPosition().x;
    for (auto& slot : _slots) {
        float away = std::abs(strip + slot->Object()->Rect()->AnchoredPosition().x);
        slot->Object()->SetLocalScale(0.85f + 0.15f * (1 - Clamp01(away / half)));
        bool isInMiddle = away < Step / 2;
        slot->_backLight->SetAlpha(isInMiddle ? 1.0f : 0.0f);
        // The exchange runs only for the slot in the middle and marks it, so each slot ticks once,
        // not on every frame it stays there.
        if (isInMiddle && !std::exchange(slot->wasSeen, true)) Play(Database::Audio()->CarousellTick);
    }
}

// A case among the prizes can be opened at once; the battle's result waits behind it.
void UICarousell::CheckForLootbox(const Shared<ChestItem>& reward, std::function<void()> onOpened) {
    // Fetched once and captured by both callbacks, so they switch the same result window off and
    // on again.
    auto result = GameUI::GetWindow<UIWindowCombatResult>();
    auto opened = [result, onOpened] {
        onOpened();
        result->SoftStateToggle(false);
    };
    UIWindowWheelOfFortune::OpenOwned(reward->item, opened, [result] {
        result->SoftStateToggle(true);
        HudManager::Instance->SetBattleTemplate();
    });
}
