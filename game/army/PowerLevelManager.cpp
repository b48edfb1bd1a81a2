#include "game/army/PowerLevelManager.h"

FIELDS(PowerLevelManager, BASE(Component))

void PowerLevelManager::SetTotalPower(int64_t value) { UNBUILT; }
void PowerLevelManager::Initialize(const Shared<PowerContainer>& power) { UNBUILT; }
void PowerLevelManager::OnHardSetByServer(int64_t newPower) { UNBUILT; }
void PowerLevelManager::AddPlayerPower(int64_t power, SceneObject* source) { UNBUILT; }
void PowerLevelManager::AddPlayerPower(CharacterData* charData, int level, SceneObject* source) { UNBUILT; }
void PowerLevelManager::RemovePlayerPower(int64_t power, bool withoutRefresh) { UNBUILT; }
void PowerLevelManager::Refresh() { UNBUILT; }
void PowerLevelManager::Refresh(float delay) { UNBUILT; }
void PowerLevelManager::SubscribeText(Label* powerText) { UNBUILT; }
void PowerLevelManager::UnsubscribeText(Label* powerText) { UNBUILT; }
void PowerLevelManager::RunAnimation(int64_t amount, const Vector3& point, Camera* cam, bool spread) { UNBUILT; }
void PowerLevelManager::OnRefreshValues(bool instant, bool skip) { UNBUILT; }
void PowerLevelManager::OnDestroyed() { UNBUILT; }
