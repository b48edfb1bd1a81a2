#include "game/army/PowerLevelManager.h"

FIELDS(PowerLevelManager)

void PowerLevelManager::SetTotalPower(int64_t value) { UNBUILT; }
void PowerLevelManager::Initialize(const Shared<PowerContainer>& power) { UNBUILT; }
void PowerLevelManager::OnHardSetByServer(int64_t newPower) { UNBUILT; }
void PowerLevelManager::AddPlayerPower(int64_t power, Ptr<SceneObject> source) { UNBUILT; }
void PowerLevelManager::AddPlayerPower(Ptr<CharacterData> charData, int level, Ptr<SceneObject> source) { UNBUILT; }
void PowerLevelManager::RemovePlayerPower(int64_t power, bool withoutRefresh) { UNBUILT; }
void PowerLevelManager::Refresh() { UNBUILT; }
void PowerLevelManager::Refresh(float delay) { UNBUILT; }
void PowerLevelManager::SubscribeText(Ptr<Label> powerText) { UNBUILT; }
void PowerLevelManager::UnsubscribeText(Ptr<Label> powerText) { UNBUILT; }
void PowerLevelManager::RunAnimation(int64_t amount, const Vector3& point, Ptr<Camera> cam, bool spread) { UNBUILT; }
void PowerLevelManager::OnRefreshValues(bool instant, bool skip) { UNBUILT; }
void PowerLevelManager::OnDestroyed() { UNBUILT; }
