#include "game/tutorial/actions/TutorialEvents.h"

void TutorialEvents::BuildBuilding(int id) { UNBUILT; }
void TutorialEvents::ForceSpawnBuilder() { UNBUILT; }
void TutorialEvents::GunnerRendererSetActive(int state) { UNBUILT; }
void TutorialEvents::GetUnits(int id, int amount) { UNBUILT; }
void TutorialEvents::RemoveAllCampUnits() { UNBUILT; }
void TutorialEvents::KillSomeUnitsOnPurpose() { UNBUILT; }
void TutorialEvents::MakeBoxersRunHomeBase() { UNBUILT; }
void TutorialEvents::AttackTurret() { UNBUILT; }
void TutorialEvents::WalkCapoToCapoBase() { UNBUILT; }
void TutorialEvents::OnWalkFinished(Ptr<WorldObject> ob) { UNBUILT; }
void TutorialEvents::ResetBjronMat() { UNBUILT; }
void TutorialEvents::ShowFakeGunAndSoldiers() { UNBUILT; }
void TutorialEvents::AssignWeaponHack() { UNBUILT; }
void TutorialEvents::OnResponse(const HandledNetworkResponse& response) { UNBUILT; }
void TutorialEvents::RequestFreePremium() { UNBUILT; }
