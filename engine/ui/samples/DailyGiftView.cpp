/*
 * Builds the five rows of a gift screen from one template, then counts a claim and closes the
 * button against a second one.
 */
#include "engine/ui/samples/DailyGiftView.h"

namespace engine {
FIELDS(DailyGiftView, titleText, infoText, dayTemplate, claimButton, laterButton)
OPERATIONS(DailyGiftView, OnClaim, OnLater)
FIELDS(GiftDay, BASE(Component), dayText, amountText)

void DailyGiftView::OnCreated() {
    for (int day = 1; day <= 5; day++) {
        // The copy joins its template under the same parent and is filled before it is switched
        // on; day 3 shows 300.
        Ptr<GiftDay> row = SceneObject::CopyOf(dayTemplate.Get(), dayTemplate->Object()->Parent());
        row->Show(day, day * 100);
        row->Object()->SetActive(true);
    }
}

void DailyGiftView::OnClaim() {
    claimed += 100;
    claimButton->SetInteractable(false);
    infoText->SetText("See you tomorrow!");
}

void GiftDay::Show(int day, int amount) {
    dayText->SetText(Format("Day {0}", day));
    amountText->SetText(amount);
}
}  // namespace engine
