#include "game/worldentry/worlds/WorldScenery.h"

FIELDS(ParticleSystemHandler)
FIELDS(BirdsFlockDecor)
FIELDS(WorldDecorManager, BASE(QualityListener), decorObjects, birdsFlockPrefab, birdsFlockPoolSize, spawnSpline,
       flyTargetSpline, spawnInterval)
FIELDS(WorldMapFeatures, floatingIslands)
FIELDS(WorldMapFeatures::floatingIsland, strengthY, speedY, delayTime, objects)
FIELDS(WorldMapFountainFeature, floatingObjParent, spawnPoints)
FIELDS(ShipFloater, shadowReference)
FIELDS(DistrictsEnvironment, explosionVulcano, mapHolder, map)
FIELDS(AWCountdownBanner, imgBgIcon, imgIcon, txtCaption, txtCountDown)
FIELDS(Foundation, _tiles)
FIELDS(GameWorldFiller)

void ParticleSystemHandler::Initialize(Ptr<ParticleSystem> system) { UNBUILT; }

void BirdsFlockDecor::Initialize(Ptr<WorldDecorManager> pool) { UNBUILT; }
void BirdsFlockDecor::PlayAllSystems() { UNBUILT; }
void BirdsFlockDecor::SetActive(bool isActive) { UNBUILT; }
void BirdsFlockDecor::OnChildParticleSystemStopped() { UNBUILT; }
void BirdsFlockDecor::OnCreated() { UNBUILT; }

void WorldDecorManager::TurnOnBirdFlocks() { UNBUILT; }
void WorldDecorManager::TurnOffBirdFlocks() { UNBUILT; }
Ptr<BirdsFlockDecor> WorldDecorManager::CreateBirdsFlock() { return UNBUILT; }
void WorldDecorManager::TakeBirdsFlock(Ptr<BirdsFlockDecor> flock) { UNBUILT; }
void WorldDecorManager::ReturnBirdsFlock(Ptr<BirdsFlockDecor> flock) { UNBUILT; }
void WorldDecorManager::DestroyBirdsFlock(Ptr<BirdsFlockDecor> flock) { UNBUILT; }
void WorldDecorManager::OnVFXSettingChanged(bool val) { UNBUILT; }
void WorldDecorManager::OnFirstFrame() {
    QualityListener::OnFirstFrame();
    UNBUILT;
}
void WorldDecorManager::OnDestroyed() {
    QualityListener::OnDestroyed();
    UNBUILT;
}

void WorldMapFeatures::OnFirstFrame() { UNBUILT; }
void WorldMapFeatures::OnFrame() { UNBUILT; }

void WorldMapFountainFeature::RegisterSpawn() { UNBUILT; }
void WorldMapFountainFeature::ChangeSpawn() { UNBUILT; }
void WorldMapFountainFeature::OnCreated() { UNBUILT; }
void WorldMapFountainFeature::OnEnabled() { UNBUILT; }

void ShipFloater::OnMove() { UNBUILT; }
void ShipFloater::OnCreated() { UNBUILT; }
void ShipFloater::OnEnabled() { UNBUILT; }
void ShipFloater::OnDisabled() { UNBUILT; }

void DistrictsEnvironment::ExplodeVulcano() { UNBUILT; }
void DistrictsEnvironment::OnCreated() { UNBUILT; }

void AWCountdownBanner::InitAW(const Shared<EventDataModels_Event>& event) { UNBUILT; }
void AWCountdownBanner::Init(int64_t expireTime, Ptr<Sprite> icon, const Color& bgColor) { UNBUILT; }
void AWCountdownBanner::OnFrame() { UNBUILT; }

void Foundation::Init() { UNBUILT; }
void Foundation::Remove(bool instant) { UNBUILT; }

void GameWorldFiller::SetFillPercentage(float value) { UNBUILT; }
void GameWorldFiller::SetStatic(float value) { UNBUILT; }
void GameWorldFiller::OnCreated() { UNBUILT; }
