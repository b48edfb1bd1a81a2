/*
 * Spins a wheel of twelve slots to a prize that is fixed beforehand. Fill puts random things into
 * the slots; Initialize then overwrites one of them with the prize and spins to it, so a later
 * Fill would replace the prize. While the wheel turns, its angle decides which slot is lit and
 * named in the title. Slot numbers count from 1, but the list from 0, hence the "- 1" at each
 * access.
 */
#include "game/shop/UIWheel.h"

#include "engine/ui/Theme.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"

ENUM(UIWheel_WheelType, Combat, Family, Event, Special, Job, Free, None, Bounties, VIP)
FIELDS(UIWheelSlot, _prize, _background, _highlight)
FIELDS(UIWheel, _title, _wheelCenter, _lip, _wheelSlots, _spinTime)

static constexpr int Slots = 12, Degrees = 360 / Slots;

// ---- A slot --------------------------------------------------------------------------------------------------------

void UIWheelSlot::Initialize(const std::string& itemId) {
    auto item = Managers::Collection()->GetItemDataById(itemId);
    auto chest = Database::Chests()->GetChestDataByID(itemId);
    // A chest with this id comes first; otherwise the id must belong to an item, whose data is
    // read here.
    _prize->SetSprite(chest ? chest->ChestVisual()->icon : item->visual);
    _prizeName = chest ? chest->Name() : item->GetName();
    engine::Theme::Dress(_background, ToText(chest ? chest->rarity : item->rarity()));
}
void UIWheelSlot::InitializeRandom(bool briefcaseOnly) {
    auto& chests = Database::Chests()->listOfPredefinedChests;
    auto& items = Managers::Collection()->allCollectionItems;
    auto& dice = Random::Shared();
    // The upper end is excluded, so this is one chance in five for a chest.
    if (briefcaseOnly || dice.Range(0, 5) == 0)
        Initialize(chests[dice.Range(0, chests.Count())]->id);
    else
        Initialize(items[dice.Range(0, items.Count())]->itemId);
}
void UIWheelSlot::SpecialHighlight() {
    Tweens::Cancel(_prize->Object());
    Tweens::Scale(_prize->Object(), 1.25f, 0.25f).Easing(engine::Ease::BackOut).ThereAndBack();
}

// ---- The wheel -----------------------------------------------------------------------------------------------------

void UIWheel::Fill(bool briefcaseOnly) {
    for (auto& slot : _wheelSlots) slot->InitializeRandom(briefcaseOnly);
    _title->SetText("");
}
void UIWheel::Initialize(const std::string& prize, std::function<void()> done) {
    int target = Random::Shared().Range(1, Slots + 1);
    _wheelSlots[target - 1]->Initialize(prize);
    Spin(target, std::move(done));
}

// Two turns, and on to somewhere within the slot.
void UIWheel::Spin(int targetSlot, std::function<void()> done) {
    // Slot 4 covers 90 to 119 degrees. 4 * 30 less 2 to 27 gives 93 to 118, so the wheel stops
    // clear of the slot's edges; 720 adds the two turns.
    int end = targetSlot * Degrees - Random::Shared().Range(2, Degrees - 2) + 720;
    HighlightSlot(1, false);
    auto turn = [this](float degrees) {
        _wheelCenter->SetLocalEuler({0, 0, -degrees});
        // At 813 degrees: 813 / 30 is 27, 27 % 12 is 3, so slot 4.
        int slot = int(degrees) / Degrees % Slots + 1;
        // Flicks when the slot changes, not in each frame.
        if (slot == _currentSlotIndex) return;
        HighlightSlot(slot, false);
        DoNormalFlick(0.15f);
    };
    Tweens::Cancel(this);
    Tweens::Value(0.0f, float(end), _spinTime, turn)
        .Owner(this)
        .Easing(engine::Ease::CubicOut)
        .OnComplete([this, done = std::move(done)] {
            HighlightSlot(_currentSlotIndex, true);
            Tweens::After(1, this, done);
        });
}
void UIWheel::HighlightSlot(int slotIndex, bool special) {
    // The old slot goes dark before the index moves on. If both are the same slot, it is lit again
    // below.
    _wheelSlots[_currentSlotIndex - 1]->ToggleHighlight(false);
    _currentSlotIndex = slotIndex;
    auto& slot = _wheelSlots[slotIndex - 1];
    slot->ToggleHighlight(true);
    _title->SetText(slot->prizeName());
    if (special) slot->SpecialHighlight();
}
void UIWheel::DoNormalFlick(float time) {
    Tweens::Cancel(_lip);
    // A flick may be cut off halfway; without the reset the next would start from a tilted lip.
    _lip->SetLocalEuler({});
    Tweens::RotateZ(_lip, 30, time).ThereAndBack();
}
