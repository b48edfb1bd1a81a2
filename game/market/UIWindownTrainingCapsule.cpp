/*
 * Asks the player to confirm the use of a training capsule, sends the request and then offers the
 * way to the window for training units. TryOpen refuses with a warning while something stands in
 * the way; otherwise it keeps item and callback for the view. One popup serves both stages: Show
 * swaps the text and the two objects once the server has accepted the use.
 */
#include "game/market/UIWindownTrainingCapsule.h"

#include "game/army/training/UIWindowTrainUnits.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/ui/localization/Languages.h"

FIELDS(UIWindownTrainingCapsule, BASE(UIWindow), ItemData)
FIELDS(PopupTrainingCapsule, BASE(UIView), txtContent, askObj, goToArmyObj)
OPERATIONS(PopupTrainingCapsule, OnUse, OnGoToArmy)

Ptr<UIWindownTrainingCapsule> UIWindownTrainingCapsule::TryOpen(const Shared<MarketPlaceItemData>& itemData,
                                                                std::function<void()> onUseItemSuccess) {
    auto config = Database::MarketPlaceDatabase()->GetConsumableConfig(itemData->IdItemConfig());
    // An item without a configuration counts as unobstructed, so the window still opens, and Show
    // then leaves the text alone.
    std::string problem = config ? UserMarketPlaceManager::Obstruction(*config) : "";
    if (!problem.empty()) {
        SystemMessages::AddWarningMessage(problem);
        // The window is returned though it wasn't opened here, so the result doesn't tell whether
        // it shows. The former item and callback stay.
        return this;
    }
    ItemData = itemData;
    OnUseItemSuccess = std::move(onUseItemSuccess);
    Open();
    return this;
}

void PopupTrainingCapsule::OnOpen() {
    UIView::OnOpen();
    Show("desc_confirm_cons_8000", false);
}
void PopupTrainingCapsule::Show(const std::string& key, bool isUsed) {
    auto& item = *Capsule().ItemData;
    // Switched before the configuration is looked up, so the stage is right even when there is no
    // text to set.
    askObj->SetActive(!isUsed);
    goToArmyObj->SetActive(isUsed);
    auto config = Database::MarketPlaceDatabase()->GetConsumableConfig(item.IdItemConfig());
    if (!config) return;
    txtContent->SetText(GameUtility::FormatLocalize(key, {"{name}", "{effect}", "{time}"},
                                                    {Capitals(item.name), Format("{0}%", config->Value),
                                                     TimeUtility::SecondsToReadableTime(config->EffectDuration, 2)}));
}
UIWindownTrainingCapsule& PopupTrainingCapsule::Capsule() const { return *controller->As<UIWindownTrainingCapsule>(); }
void PopupTrainingCapsule::OnUse() {
    // Goes straight to the request: TryOpen has checked for obstacles, and this popup has asked
    // the question that UsingConsumable would ask. The callback runs after a successful answer, so
    // a refusal leaves the first stage in place.
    GameLogic::Instance()->UserMarketPlaceManager->RequestUseConsumable(Capsule().ItemData, "", Bound(this, [this] {
                                                                            Show("desc_use_training_boost_success",
                                                                                 true);
                                                                            // The caller may have passed no callback, and
                                                                            // calling an empty std::function throws.
                                                                            if (Capsule().OnUseItemSuccess)
                                                                                Capsule().OnUseItemSuccess();
                                                                        }));
}
void PopupTrainingCapsule::OnGoToArmy() {
    GameUI::CloseAllWindows();
    GameUI::OpenWindow<UIWindowTrainUnits>();
}
