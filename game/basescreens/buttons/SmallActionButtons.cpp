/*
 * Runs the presses of the small buttons in the bar and decides when several of them show: those
 * that open a window, re-arm traps, or turn and switch defences. The visibility checks judge the
 * object that they are handed, while most presses look up the current selection again, so a press
 * that finds nothing suitable selected simply ends. The trap button is the exception, as it keeps
 * its own trap until it is hidden. Defences change state first, and only then are the icon, the
 * range and the sound brought into line with the new state.
 */
#include "game/account/Audio.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/basescreens/layouts/UIWindowLayoutEditor.h"
#include "game/basescreens/processes/UIWindowBoost.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/UIWindowNewVIP.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/layout/BuilderManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/defence/Traps.h"

using Velmo::Environment;

// Tests for a selection before reading it. Callers take null as "no building to act on" and drop
// the press.
static Ptr<Velmo::Building> Selected() {
    return Environment::IsSelected() ? Environment::selected()->GetBuilding() : nullptr;
}

// ---- Those that open a window

void UIButtonArtilleryResearch::OnEvent() {
    if (Environment::IsSelected()) GameUI::OpenWindow<UIWindowUnitResearch>();
}
void UIButtonChangeLayout::OnEvent() {
    if (Selected()) GameUI::OpenWindow<UIWindowLayoutEditor>();
}
bool UIButtonUpgradeWeapons::ShouldShow(Ptr<Environment> environment) {
    auto building = environment->GetBuilding();
    // The null test has to stay in front: should Gunsmith() yield null as well, two nulls would
    // compare equal and the button would appear for something that is no building.
    return building && building == AttachmentManager::Gunsmith() && building->IsBuilt &&
           !building->builderProcessActive() && !BuilderManager::IsWorldEditActive();
}
void UIButtonUpgradeWeapons::OnEvent() {
    if (Selected() && Selected() == AttachmentManager::Gunsmith()) GameUI::OpenWindow<UIWindowGunsmith>();
}

void UIButtonEnvironmentFamily::OnEvent() { UIWindowFamilyInfo::OpenFamily(); }
bool UIButtonEnvironmentFamily::ShouldShow(Ptr<Environment> environment) {
    auto hideout = As<FamilyHideout>(environment);
    return hideout && hideout->IsBuilt && hideout->IsRepaired() && !BuilderManager::IsWorldEditActive();
}

void UIButtonOpenVip::OnShow() {
    // A null material is set once VIP is unlocked, so that graphics greyed by an earlier show lose
    // the grey again.
    Ptr<Material> look = Player::VIPUnlocked() ? nullptr : Database::Materials()->UIGrayscale.Get();
    for (auto& graphic : assets)
        if (graphic) graphic->SetMaterial(look);
}
// The button can be pressed while it is grey; a press without VIP then explains itself with a
// warning instead of opening the window.
void UIButtonOpenVip::OnEvent() {
    if (!Selected()) return;
    if (Player::VIPUnlocked())
        GameUI::OpenWindow<UIWindowNewVIP>();
    else
        SystemMessages::AddWarningMessage(Words("vip_unlocks_at"));
}

// Switches between an offer with price and duration, and a disabled display of the time left. The
// longer header gets size 28 instead of 34. The time-left state returns early, so the hidden price
// and duration texts are not rewritten there.
void UIButtonBoost::SetBarackBoost(bool onlyTimeLeft) {
    showTimeLeft = onlyTimeLeft;
    textHeader->SetText(onlyTimeLeft ? "Boost left:" : "Boost");
    textHeader->SetSize(onlyTimeLeft ? 28 : 34);
    GameUtility::SafeActive(textPrice, !onlyTimeLeft);
    GameUtility::SafeActive(textTime, !onlyTimeLeft);
    SetEnabled(!onlyTimeLeft);
    if (onlyTimeLeft) return GameUtility::SafeText(textTimer, "");
    GameUtility::SafeText(textPrice, "30");
    GameUtility::SafeText(textTime, "1h");
}
bool UIButtonBoost::SetProducer(Ptr<Velmo::Producer>) {
    SetBarackBoost(false);
    return false;
}
void UIButtonBoost::OnEvent() { GameUI::OpenWindow<UIWindowBoost>(); }

void UIButtonUpgradeRow::OnResourcesChanged(int resourceType) {
    GameUtility::SafeText(textPrice, "0");
    bool isPayable = CashManager::EnoughResources(0, ResourceType::Cash);
    GameUtility::SafeTextColor(textPrice, isPayable ? Color::White : Database::Colors()->insufficientFunds());
}

// ---- Traps

void UIButtonEnvironmentRearmAllTraps::OnShow() {
    List<Trap*> unarmed;
    int price = 0;
    // The price comes back through the second argument. The result picks one of two looks: full
    // alpha with the fix-all text, or alpha 0.5 with the all-ready text.
    bool anyUnarmed = Traps::GetUnarmed(unarmed, price);
    if (imagesToGray) imagesToGray->SetAlpha(anyUnarmed ? 1 : 0.5f);
    if (stateIcon) stateIcon->SetSprite(Database::Sprites()->GetSpriteById(anyUnarmed ? "TrapsUnset" : "TrapsSet"));
    GameUtility::SafeActive(textFixAll, anyUnarmed);
    GameUtility::SafeActive(textAllReady, !anyUnarmed);
    GameUtility::SafeText(textPrice, ToText(price));
    // A price of 0 is hidden, so traps that can be armed for nothing show no number.
    GameUtility::SafeActive(textPrice, price > 0);
}
void UIButtonEnvironmentRearmTrap::SetResourceIcon(ResourceType resourceType) {
    iconResource->SetSprite(Database::Sprites()->GetResourceSprite(resourceType));
}
// Forgets the trap after the shared hiding, so that a later press cannot arm one left over from an
// earlier show.
void UIButtonEnvironmentRearmTrap::Hide() {
    UIButtonEnvironment::Hide();
    trap = nullptr;
}
void UIButtonEnvironmentRearmTrap::OnEvent() {
    if (trap) trap->Arm();
}

// ---- Defences that turn, lie down and stand up

static bool MayTurn(Ptr<Environment> environment) {
    // Build mode lets even unfinished buildings turn; outside it, a building must be finished and
    // free of builder work.
    if (WorldSettingsData::Current().isBuildMode) return true;
    return environment->IsBuilt && !environment->builderProcessActive();
}
// Takes a pointer to a member of AudioDatabase, so callers name the clip and the database is read
// only when it plays. A clip that is not set is skipped.
static void PlayHere(Ref<AudioData> AudioDatabase::*sound) {
    if (auto audio = (Database::Audio()->*sound).Get()) audio->Play(-1);
}
bool UIButtonRotate::ShouldShow(Ptr<Environment> environment) {
    return As<IBuildingRotateable>(environment) && MayTurn(environment);
}
void UIButtonRotate::OnEvent() {
    auto selected = As<IBuildingRotateable>(Environment::selected());
    if (!selected) return;
    selected->SwitchState();
    // Only defences make a sound here; other rotatable buildings turn silently.
    if (As<DefenseBuilding>(Environment::selected())) PlayHere(&AudioDatabase::AirSweeperStateSwitch);
}

// Stricter than the rotate button: it is also hidden during world editing.
bool UIButtonSwitch::ShouldShow(Ptr<Environment> environment) {
    return !BuilderManager::IsWorldEditActive() && As<IBuildingSwitchable>(environment) && MayTurn(environment);
}
void UIButtonSwitch::OnEnabled() { RefreshIcon(); }
void UIButtonSwitch::RefreshIcon() {
    auto selected = As<IBuildingSwitchable>(Environment::selected());
    if (!selected) return;
    // State 0 stands and any other state lies. An InfernalTower in state 0 thus gets
    // spriteStandUpInfernalTower, while another defence in state 1 gets spriteLayDown.
    bool isInfernal = As<InfernalTower>(Environment::selected()), lies = selected->CurrentState() != 0;
    GameUtility::SafeSprite(icon, isInfernal ? (lies ? spriteLayDownInfernalTower : spriteStandUpInfernalTower)
                                  : lies     ? spriteLayDown
                                             : spriteStandUp);
}
void UIButtonSwitch::OnEvent() {
    auto selected = As<IBuildingSwitchable>(Environment::selected());
    if (!selected) return;
    bool lies = selected->SwitchState() != 0;
    // Must follow the switch, because the icon is chosen from CurrentState.
    RefreshIcon();
    auto defence = As<DefenseBuilding>(Environment::selected());
    if (!defence) return;
    defence->UpdateRangeRenderer(true);
    // Every defence other than an InfernalTower shares the ShiftCannon clips.
    if (As<InfernalTower>(defence))
        PlayHere(lies ? &AudioDatabase::InfernalStateLay : &AudioDatabase::InfernalStateStand);
    else
        PlayHere(lies ? &AudioDatabase::ShiftCannonStateLay : &AudioDatabase::ShiftCannonStateStand);
}
