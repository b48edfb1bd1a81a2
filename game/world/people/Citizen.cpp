#include "game/world/people/Citizen.h"

#include "game/data/definitions/AvatarDatabase.h"
#include "game/render/renderers/VatAnimator.h"

using CitizenWork = Citizen::CurrentTypeOfWork;
ENUM(CitizenWork, DoWorldWalking, CampWalking, BuildSomething)
FIELDS(Citizen, BASE(CullingAnimatorEntity), _vatAnimator, _movementSpeed, _idleTime, _maxTimeAllowedOnPath)
FIELDS(Robot::Boxes, boxes)
FIELDS(Robot, BASE(Citizen), _allBoxes, _activeBoxes)
FIELDS(Trader, BASE(Citizen))
FIELDS(Engineer, BASE(Citizen), LightScanner, Glow)
FIELDS(Citizens, citizensFillAmount, _colorSchemeDatabase)
FIELDS(CitizenColor, EnableColorScheme, RedColor, RedBrightness, GreenColor, GreenBrightness, BlueColor, BlueBrightness)
FIELDS(BalloonBehaviour, villagers)
FIELDS(VillagerBalloonBehaviour, points, idleAnims, walkAnim, idleAnim, speed)

List<Ref<Animator>> Citizen::GetCullableAnimators() {
    if (_animators.Empty())
        for (auto* animator : Object()->GetAllBelow<Animator>(true)) _animators.Add(animator);
    return _animators;
}
void Engineer::StartUpgradeProcess(bool state) {
    LightScanner->SetActive(state);
    Glow->SetActive(state);
}
void BalloonBehaviour::OnFirstFrame() {
    int shown = Random::Shared().Range(0, villagers.Count());
    for (int i = 0; i < villagers.Count(); i++)
        if (villagers[i]) villagers[i]->SetActive(i == shown);
}

void Citizen::Spawn(const Vector3& initialPosition, std::optional<Vector3> targetPosition) { UNBUILT; }
void Citizen::DoCampWalking(Ptr<Velmo::Building> origin, Ptr<Velmo::Building> targetJob,
                            const std::string& currentProcess, bool resetPosition) {
    UNBUILT;
}
void Citizen::SetCitizenColor(Ptr<ColorScheme> citizenColor) { UNBUILT; }
void Citizen::Remove() { UNBUILT; }
void Citizen::OnFrame() {
    CullingAnimatorEntity::OnFrame();
    UNBUILT;
}
void Citizen::FindPath(std::optional<Vector3> targetPosition) { UNBUILT; }
void Robot::Spawn(const Vector3& initialPosition, std::optional<Vector3> targetPosition) { UNBUILT; }
void Citizens::SpawnCitizens() { UNBUILT; }
void Citizens::AddCitizen(Ptr<Citizen> citizen, std::optional<Vector3> target) { UNBUILT; }
void Citizens::RemoveCitizens() { UNBUILT; }
void Citizens::OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped) { UNBUILT; }
void Citizens::WorldSettingsChanged() { UNBUILT; }
void Citizens::OnCreated() { UNBUILT; }
void Citizens::OnEnabled() { UNBUILT; }
void Citizens::OnDisabled() { UNBUILT; }
void VillagerBalloonBehaviour::OnEnabled() { UNBUILT; }
void VillagerBalloonBehaviour::OnFixedTick() { UNBUILT; }
void VillagerBalloonBehaviour::OnDestroyed() { UNBUILT; }
