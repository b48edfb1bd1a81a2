#include "game/ui/hud/HudManager.h"

#include "engine/draw/Texture.h"

// TODO fields: HudManager Home, Combat, Visit, Replay, BattleReplay, Build, MapLayout
FIELDS(HudManager, BASE(Component), Notify, vinjet, tint, backgroundImage)

Ref<HudManager> HudManager::Instance;

HudManager* HudManager::SetTempalte(const WorldSettingsData& settings) {
    UNBUILT;
    return this;
}
void HudManager::SetHomeTemplate() {
    UNBUILT;
}
void HudManager::SetVisitTemplate() {
    UNBUILT;
}
void HudManager::SetBattleReplayTemplate() {
    UNBUILT;
}
void HudManager::SetReplayTemplate() {
    UNBUILT;
}
void HudManager::SetBattleTemplate() {
    UNBUILT;
}
void HudManager::SetBuildTempalte() {
    UNBUILT;
}
void HudManager::SetMapLayoutTemplate() {
    UNBUILT;
}
void HudManager::DisableAll() {
    UNBUILT;
}
void HudManager::SetTintAlpha(bool active) {
    UNBUILT;
}
void HudManager::SetTintState(bool enabled) {
    UNBUILT;
}
void HudManager::SetTintOrder() {
    UNBUILT;
}
void HudManager::HandleStaticBackground(bool active) {
    UNBUILT;
}
void HudManager::ToggleVinjet(bool state) {
    UNBUILT;
}
void HudManager::SetCulling(int cull) {
    UNBUILT;
}
void HudManager::GetCamCullingMask() {
    UNBUILT;
}
HudManager* HudManager::SetBattleResources(int64_t honey, int64_t flowers) {
    UNBUILT;
    return this;
}
void HudManager::OnGatherBattleResource(int64_t value, ResourceType type) {
    UNBUILT;
}
Routine HudManager::CountToResource(Ref<Label> label, int64_t target) {
    UNBUILT;
    co_return;
}
void HudManager::ShowNotification(E_NotificationSystem type, const std::string& desc, int count) {
    UNBUILT;
}
void HudManager::OnCreated() {
    Instance = this;
}
void HudManager::OnEnabled() {
    UNBUILT;
}
void HudManager::OnDisabled() {
    UNBUILT;
}
