/*
 * Buttons offered for a selected object: training or heroes, troop requests, and help with a
 * building. The troop buttons share one test for whether the object is a hideout that may ask, and
 * one cooldown. Their OnRefresh stores what the hideout allows and RefreshButtonState draws from
 * it. The plain request button also counts down frame by frame and refreshes the selection options
 * when the wait is over. The buttons that act on the selection read it again on the click, as it
 * may be gone by then.
 */
#include "game/basescreens/buttons/ArmyButtons.h"

#include "game/account/Audio.h"
#include "game/alliance/UIWindowRequestHelp.h"
#include "game/alliance/UnitDonations.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/characters/scene/Hero.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/player/Player.h"
#include "game/hud/HomeUI.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIButtonEnvironmentAltar, BASE(UIButtonEnvironment), icon, CapoImage, TroopImage, iconTween)
FIELDS(UIButtonEnvironmentRequestTroops, BASE(UIButtonEnvironment), buttonRequest, textCooldown, iconButton)
FIELDS(UIButtonEnvironmentRequestTroopsWithGold, BASE(UIButtonEnvironment), buttonRequest, iconButton)
FIELDS(UiButtonEnvironmentRequestHelp, BASE(UIButtonEnvironment))

using Velmo::Environment;

// Passing no material takes the grey off again.
static void Grey(Ptr<Image> image, bool isGrey) {
    if (image) image->SetMaterial(isGrey ? Database::Materials()->UIGrayscale.Get() : nullptr);
}

// ---- Training, and the hero on an altar

void UIButtonEnvironmentAltar::Initialize(Ptr<Environment> e) {
    bool isAltar = As<HeroPedestal>(e);
    auto button = Object()->GetBelow<UIGameButton>(true);
    if (button) GameUtility::SafeText(button->mainText, Words(isAltar ? "hero_info" : "recruit"));
    // If the matching picture is missing, the icon keeps the sprite it has.
    if (auto picture = isAltar ? CapoImage : TroopImage; icon && picture) icon->SetSprite(picture);
    auto army = Managers::Recruitment();
    // The tween draws attention only while army size and housing differ; with 40 of 40 places
    // taken it is off.
    GameUtility::SafeActive(iconTween, army->TotalHousing() != army->CurrentArmySize());
}
bool UIButtonEnvironmentAltar::ShouldShow(Ptr<Environment> environment) {
    if (IsLayoutEdited() || !environment->IsBuilt || environment->isCreate()) return false;
    if (!environment->isVehicleFactory() && !environment->isAircraftFactory() && !environment->isInfantryFactory())
        return false;
    // Showing the button also sets it up, so label, icon and tween are renewed each time the
    // answer is yes.
    return Initialize(environment), true;
}
void UIButtonEnvironmentAltar::OnEvent() {
    auto selected = Environment::selected();
    if (!selected || !selected->GetBuilding()) return;
    auto altar = As<HeroPedestal>(selected);
    if (!altar) {
        GameUI::OpenWindow<UIWindowTrainUnits>();
        return;
    }
    // 0 stands for an altar without a hero. The callback gets a copy of the id, so it doesn't
    // depend on the altar or its hero when it runs.
    int hero = altar->placedHero ? altar->placedHero->charData->id() : 0;
    HomeUI::ShowHeroes([hero] {
        GameUI::GetWindow<UIWindowCollection>()->Initialize(hero, false, CapoAttachmentType::WEAPON, nullptr, true);
    });
}

// ---- Troops of the family

static Ptr<FamilyHideout> AsksForTroops(Ptr<Environment> environment) {
    // The result is the hideout itself, or null if the object isn't one, isn't built, or the
    // player may not ask now.
    if (IsLayoutEdited() || !Player::CanRequestTroops() || !environment->IsBuilt) return nullptr;
    return As<FamilyHideout>(environment);
}
static bool IsHideoutFull() {
    auto hideout = As<FamilyHideout>(Player::PrimaryWorld()->GetBuilding(BuildingType::FamilyHideout));
    return hideout && hideout->CantRequestBecauseOfCapacity();
}
// Fractions of a second are dropped: 4.9 counts as 4, so a test for more than 4 needs five full
// seconds.
static int Cooldown() { return int(Velmo::Game::Instance->OnGetTroopRequestCooldown()); }

bool UIButtonEnvironmentRequestTroops::ShouldShow(Ptr<Environment> environment) {
    auto hideout = AsksForTroops(environment);
    // A full hideout still shows the button, which is then drawn grey instead of disappearing.
    return hideout && (hideout->CantRequestBecauseOfCapacity() || hideout->CanRequest());
}
void UIButtonEnvironmentRequestTroops::OnShow() { OnRefresh(); }
void UIButtonEnvironmentRequestTroops::OnRefresh() {
    allianceFull = IsHideoutFull();
    blockedRequest = Cooldown() > 1;
    RefreshButtonState();
}
void UIButtonEnvironmentRequestTroops::RefreshButtonState() {
    if (!blockedRequest) GameUtility::SafeText(textCooldown, Words("request"));
    currentSeconds = 0;  // what is left of the cooldown is written with the next frame
    // Only the cooldown blocks clicks. A full hideout merely greys the icon.
    if (buttonRequest) buttonRequest->SetInteractionState(!blockedRequest, 1);
    Grey(iconButton, blockedRequest || allianceFull);
}
void UIButtonEnvironmentRequestTroops::OnFrame() {
    // While nothing is blocked there is no countdown to draw, and the label set by
    // RefreshButtonState stays.
    if (!blockedRequest) return;
    int seconds = Cooldown();
    // The text is rebuilt only when the whole second changes, not with every frame.
    if (seconds != currentSeconds) {
        currentSeconds = seconds;
        GameUtility::SafeText(textCooldown, TimeUtility::SecondsToReadableTime(seconds));
    }
    if (seconds >= 1) return;
    // The flag is cleared first because RefreshButtonState draws from it. The selection options
    // follow, since which troop buttons belong there depends on the cooldown.
    blockedRequest = false;
    RefreshButtonState();
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->Refresh();
}
void UIButtonEnvironmentRequestTroops::OnEvent() {
    if (!blockedRequest) Velmo::Game::Instance->Features->AllianceUnitDonations->AskForUnits();
}

bool UIButtonEnvironmentRequestTroopsWithGold::ShouldShow(Ptr<Environment> environment) {
    return AsksForTroops(environment) && Cooldown() > 4;
}
void UIButtonEnvironmentRequestTroopsWithGold::OnShow() { OnRefresh(); }
void UIButtonEnvironmentRequestTroopsWithGold::OnRefresh() {
    allianceRequestCapacityIsFull = IsHideoutFull();
    RefreshButtonState();
}
void UIButtonEnvironmentRequestTroopsWithGold::RefreshButtonState() {
    // One second stricter than ShouldShow. At 6 seconds the button is visible and usable, at 5 it
    // is visible but inactive and half faded, and at 4 ShouldShow no longer offers it.
    bool isOpen = Cooldown() > 5;
    if (buttonRequest) buttonRequest->SetInteractionState(isOpen, isOpen ? 1 : 0.5f);
    Grey(iconButton, !isOpen || allianceRequestCapacityIsFull);
}
void UIButtonEnvironmentRequestTroopsWithGold::OnEvent() {
    Velmo::Game::Instance->Features->AllianceUnitDonations->AskForUnits();
}

// ---- Help with a building

void UiButtonEnvironmentRequestHelp::ToggleVisualState(bool enabled) {
    for (auto* image : Object()->GetAllBelow<Image>(true)) Grey(image, !enabled);
}
void UiButtonEnvironmentRequestHelp::OnEvent() {
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->HideAllInstantly(false);
    auto selected = Environment::selected();
    if (!selected || !selected->GetBuilding()) return;
    // Kept before Deselect below clears the selection, so the help window works with the stored
    // building and not with what is selected.
    selectedBuilding = selected->GetBuilding();
    if (auto sound = Database::Audio()->recruitAdd) sound->Play(-1);
    GameUI::GetWindow<UIWindowRequestHelp>()->Open(selectedBuilding);
    Environment::Deselect(false);
}
