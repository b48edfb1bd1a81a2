/*
 * Checks what the player needs before training or a battle, and says so on screen where something
 * is missing. ArmyBaseStateGood and HasArmy show their own warnings, so a caller can simply stop
 * on false; GoTraining uses the first of them as its gate. SearchWithoutShield receives the search
 * as a function and either runs it at once or hands it to a popup. Missing requirements can also
 * start a lesson, if the tutorial has it.
 */
#include "game/core/util/BattleHelper.h"

#include "engine/motion/Tween.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIShield.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

static constexpr int ArmyBaseId = 5112;

static bool IsArmyBase(Ptr<Velmo::Environment> placed) {
    // Placed objects that are no buildings give null here and do not count.
    auto building = As<Velmo::Building>(placed);
    // A built base is ruled out only when isCreate() and an active builder process come together;
    // either one alone does not matter.
    return building && building->buildingData && building->buildingData->id() == ArmyBaseId && building->IsBuilt &&
           !(building->isCreate() && building->builderProcessActive());
}

bool BattleHelper::ArmyBaseStateGood() {
    if (Player::PrimaryWorld()->environments().Any(IsArmyBase)) return true;

    Ptr<BuildingData> armyBase = Database::Buildings()->GetBuildingDataByType(BuildingType::VelmoRallyPoint);
    SystemMessages::AddWarningMessage(Words("error_upgrade6", armyBase->Name(), "1"));
    auto tutorial = Tutorial::Instance();
    // Without a tutorial or this lesson, the warning above is all the player gets.
    if (auto lesson = tutorial ? tutorial->GetAcademyItemById("BUILD_BUILDING") : nullptr)
        Tweens::After(0.1f, lesson, [lesson, id = armyBase->id()] {
            // Runs after the function has returned, so the lesson and the id are captured by
            // value. Both parameters are registered before the lesson starts.
            lesson->RegisterBuildingParameter(ToText(id));
            lesson->RegisterBuildingHashParameter("");
            lesson->RunAcademyUnsafe();
        });
    return false;
}

bool BattleHelper::HasArmy() {
    // Any one of the three sources is enough: available heroes, the current attack units or the
    // units in the snapshot. The warning appears when all of them come up empty.
    if (!Managers::Heroes()->GetAvailableHeroesForBattle().Empty()) return true;
    if (Managers::Recruitment()->CurrentAttackUnitCount() > 0) return true;
    if (CharacterSnapshot(false, true, false, true).TotalUnits() > 0) return true;
    SystemMessages::AddWarningMessage(Words("error_no_unit_recruited"));
    return false;
}

void BattleHelper::SearchWithoutShield(std::function<void()> search) {
    // With no shield display or no active shield there is nothing to ask about.
    if (!UIShield::Instance || !UIShield::Instance->ShieldActive()) return search();
    // The search is moved into the popup and does not run here, so it must not be used after this
    // call.
    GameUI::GetWindow<UIWindowInfoPopup>()->Initialize(
        Words("shield_protection_title"), Words("shield_protection_desc"), std::move(search), {},
        UIWindowInfoPopup::Type::ShieldProtection, int(PopupThemeType::Blue));
}

void BattleHelper::TeachRecruiting() {
    auto lesson = Tutorial::Instance() ? Tutorial::Instance()->GetAcademyItemById("RECRUIT") : nullptr;
    if (!lesson) return SystemMessages::AddMessage(Words("must_do_build_something"));
    auto camp = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoRallyPoint);
    // Without a camp, or with one that has no data, the lesson receives an empty text in place of
    // the id.
    lesson->RegisterBuildingParameter(camp && camp->data() ? ToText(camp->data()->id()) : "");
    lesson->RunAcademyUnsafe();
}
void BattleHelper::GoTraining() {
    // Popups and windows are closed before the check, so they are gone even when it fails and just
    // the warning, perhaps with a lesson, follows.
    HoveringPopups::CloseAll();
    GameUI::CloseAllWindows(false);
    if (ArmyBaseStateGood()) GameUI::OpenWindow<UIWindowTrainUnits>();
}
