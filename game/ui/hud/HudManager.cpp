/*
 * Chooses the display for each kind of world, handles what lies behind open windows and counts the
 * loot that a battle still holds. SetTempalte picks one display through ShowOnly. SetTintAlpha
 * also drives HandleStaticBackground, which swaps the drawn world for a picture from TakeSnapshot;
 * lastCullingMask holds the layer mask to bring back. For loot, SetBattleResources has to come
 * before SetMissionTreasure because it clears the treasures. Loot that is then stolen or earned by
 * destruction goes through Gather to the home stock and the labels.
 */
#include "game/ui/hud/HudManager.h"

#include "base/Amounts.h"
#include "engine/draw/Graphics.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/combat/sim/behaviour/Events.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/hud/HomeUI.h"
#include "game/hud/VisitUI.h"
#include "game/layout/BuildUI.h"
#include "game/layout/BuilderManager.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/social/BattleReplayUI.h"
#include "game/ui/windows/UIWindow.h"
#include "game/world/grid/World.h"

FIELDS(HudManager, BASE(Component), Home, Combat, Visit, Replay, Notify, BattleReplay, Build, MapLayout, vinjet, tint,
       backgroundImage)

Ref<HudManager> HudManager::Instance;

// ---- The display of each kind of world -----------------------------------------------------------------------------

Ptr<HudManager> HudManager::SetTempalte(const WorldSettingsData& settings) {
    // The first flag that is set decides, so a home world goes before all others, and a world
    // without any of these flags is shown as a battle.
    if (settings.isHomeWorld) {
        SetHomeTemplate();
        if (Combat) Combat->SetWorldTempalte(settings);
    } else if (settings.isVisit) {
        SetVisitTemplate();
    } else if (settings.isBattleReplay) {
        SetBattleReplayTemplate();
        if (BattleReplay) BattleReplay->SetWorldTempalte(settings);
    } else if (settings.isReplay) {
        SetReplayTemplate();
    } else if (settings.isBuildMode) {
        SetBuildTempalte();
    } else if (settings.isMapLayout) {
        SetMapLayoutTemplate();
    } else {
        SetBattleTemplate();
        if (Combat) Combat->SetWorldTempalte(settings);
    }
    RefreshHud();
    return this;
}

// Displays that aren't set are skipped. With null, as from DisableAll, none matches and each one
// present is hidden.
void HudManager::ShowOnly(Ptr<Component> shown) {
    for (Ptr<Component> each : List<Component*>{Home, Combat, Visit, BattleReplay, Replay, Build, MapLayout})
        if (each) each->Object()->SetActive(each == shown);
}
void HudManager::SetHomeTemplate() { ShowOnly(Home); }
void HudManager::SetVisitTemplate() { ShowOnly(Visit); }
void HudManager::SetBattleReplayTemplate() { ShowOnly(BattleReplay); }
void HudManager::SetReplayTemplate() { ShowOnly(Replay); }
void HudManager::SetBattleTemplate() { ShowOnly(Combat); }
void HudManager::SetBuildTempalte() {
    ShowOnly(Build);
    if (Build) Build->Initialize();
}
void HudManager::SetMapLayoutTemplate() { ShowOnly(MapLayout); }
void HudManager::DisableAll() { ShowOnly(nullptr); }

// ---- What lies behind the windows ----------------------------------------------------------------------------------

void HudManager::SetTintAlpha(bool active) {
    if (tint) {
        // A fade under way is cancelled first, so that opening and closing quickly doesn't leave
        // two of them working on the same alpha.
        Tweens::Cancel(tint->Object());
        Tweens::Alpha(tint, active ? 1 : 0, 0.125f).Easing(engine::Ease::SineOut).Unscaled();
    }
    HandleStaticBackground(active);
}

void HudManager::SetTintState(bool enabled) {
    if (_tintImage) _tintImage->SetEnabled(enabled);
}

// The last child of PopupParent counts as the front window. The tint goes one step beneath that
// window's first canvas, so at 19 if the canvas is at 20. Without a front window the tint stays as
// it was.
void HudManager::SetTintOrder() {
    Ptr<UIRect> windows = GameUI::PopupParent();
    Ptr<SceneObject> front = windows ? windows->Object()->LastChild() : nullptr;
    auto window = front ? front->Get<UIWindow>() : nullptr;
    if (!window) return;
    if (_tintCanvas && window->view && !window->view->GetCanvases().Empty() && window->view->GetCanvases()[0])
        _tintCanvas->SetSortingOrder(window->view->GetCanvases()[0]->SortingOrder() - 1);
    SetTintState(window->UseBackgroundTint());
}

static Ptr<Camera> WorldCamera() { return SimpleCamera::Instance ? SimpleCamera::Instance->GameCamera.Get() : nullptr; }

// While windows cover it, the world isn't drawn: a picture of it stands in. Not before a stage that a window shows.
void HudManager::HandleStaticBackground(bool active) {
    // Without an enabled world camera, a request to cover the world is handled as one to uncover
    // it.
    active = active && WorldCamera() && WorldCamera()->Enabled();
    // When the picture is already up, another request to cover changes nothing.
    if (!backgroundImage || (active && backgroundImage->Object()->IsSelfActive())) return;
    backgroundImage->Object()->SetActive(active);
    if (active)
        StartRoutine(TakeSnapshot());
    else if (renderTexture && renderTexture->IsCreated())
        renderTexture->Release();
    Ptr<Camera> camera = WorldCamera();
    if (!camera) return;
    // On uncovering, the mask is usually the 0 set below. Remembering that would lose the real
    // mask, and the world would stay undrawn.
    if (camera->layerMask != 0) lastCullingMask = int(camera->layerMask);
    camera->layerMask = active ? 0 : uint32_t(lastCullingMask);
}

// Renders the world once into a texture at 0.8 of the screen's size, so 1536 by 864 for 1920 by
// 1080, and hands it to the background a frame later. The texture is kept between calls and
// resized only when the size has changed.
Routine HudManager::TakeSnapshot() {
    Ptr<Camera> camera = WorldCamera();
    if (!camera) co_return;
    Vector2 size = engine::Graphics::Size() * 0.8f;
    if (!renderTexture)
        renderTexture = engine::RenderTexture::Make(int(size.x), int(size.y));
    else if (renderTexture->Width() != int(size.x) || renderTexture->Height() != int(size.y))
        renderTexture->Resize(int(size.x), int(size.y));
    Ref<engine::RenderTexture> usual = camera->target;
    uint32_t drawn = camera->layerMask;
    // While the picture covers the world the mask is 0, as when the screen turns under an open
    // window. The last real mask is lent for this one render.
    if (drawn == 0) camera->layerMask = uint32_t(lastCullingMask);
    camera->target = renderTexture;
    camera->Render();
    // Target and mask go back before the wait, so that the frames that follow aren't drawn into
    // the texture.
    camera->target = usual;
    camera->layerMask = drawn;
    co_await NextFrame();
    if (backgroundImage) backgroundImage->SetTexture(renderTexture);
}

// The phone was turned while a window is open.
Routine HudManager::FollowScreen() {
    co_await NextFrame();  // the camera follows first
    if (backgroundImage && backgroundImage->Object()->IsSelfActive()) StartRoutine(TakeSnapshot());
}

// Waits until there is a world camera and notes its mask. A 0 is passed over, since the world may
// be covered by then.
Routine HudManager::WatchCamera() {
    while (!WorldCamera()) co_await NextFrame();
    if (WorldCamera()->layerMask != 0) lastCullingMask = int(WorldCamera()->layerMask);
}

void HudManager::ToggleVinjet(bool state) {
    if (Instance && Instance->vinjet) Instance->vinjet->SetActive(state);
}
void HudManager::SetCulling(int cull) {
    if (Ptr<Camera> camera = WorldCamera()) camera->layerMask = uint32_t(cull);
}
void HudManager::GetCamCullingMask() {
    if (Ptr<Camera> camera = WorldCamera()) Log::Info(Format("Current mask = {0}", int(camera->layerMask)));
}

// ---- The loot that a battle still holds ----------------------------------------------------------------------------

static void ShowAmount(Ptr<Label> label, int64_t amount) { label->SetText(GameUtility::NumberToString(amount)); }

// Starts the count for a new battle. The gathered amounts are forgotten, so GiveBackGathered can't
// return them after this call. The numbers are kept even when there are no labels to show them.
Ptr<HudManager> HudManager::SetBattleResources(int64_t honey, int64_t flowers) {
    battleHoneyNow = honey;
    battleFlowersNow = flowers;
    gathered.Clear();
    treasures.Clear();
    if (!Combat || !Combat->cashLootText) return this;
    // Written at once, so that the counts started below begin at these amounts and not at those of
    // an earlier battle.
    ShowAmount(Combat->cashLootText, honey);
    ShowAmount(Combat->flowersLootText, flowers);
    CountLoot(ResourceType::Cash);
    CountLoot(ResourceType::Flowers);
    return this;
}

static Ptr<ValueContainer> AtHome(ResourceType type) {
    Ptr<World> home = Player::PrimaryWorld();
    return home ? home->GetResourceContainer(type) : nullptr;
}
// Takes from the home stock just what Gather noted as added, then empties the notes so that a
// second call takes nothing.
void HudManager::GiveBackGathered() {
    for (auto& [type, amount] : gathered) AtHome(type)->Remove(amount);
    gathered.Clear();
}

void HudManager::SetMissionTreasure(ResourceType type, int64_t all, int64_t left) {
    // The second number is what is already gone: with 1000 in all and 800 left, it starts at 200.
    treasures.Set(type, {all, all - left});
}
void HudManager::OnMissionDestroyed(int percent) {
    for (auto& [type, treasure] : treasures) {
        // The share is taken of the whole, less what was found before, so no part is given twice.
        // With 1000 in all and 200 taken, 50 percent finds 300; a later 40 percent finds 0.
        int64_t found = std::max<int64_t>(0, treasure.all * percent / 100 - treasure.taken);
        treasure.taken += found;
        if (found > 0) Gather(found, type);
    }
}

void HudManager::OnGatherBattleResource(int64_t value, ResourceType type) {
    // Loot with a mission treasure comes through OnMissionDestroyed by percentage, so stolen
    // amounts of that type are passed over here and don't count twice.
    if (!treasures.Contains(type)) Gather(value, type);
}
void HudManager::Gather(int64_t value, ResourceType type) {
    const WorldSettingsData& battle = WorldSettingsData::Current();
    bool isContest = battle.isAllianceWarAttack || battle.isSoloTournamentAttack;  // shared out at its end
    if (auto stock = battle.IsDefaultCombat() && !isContest ? AtHome(type) : nullptr) {
        int64_t before = stock->current();
        stock->Add(value, true);
        // Notes the change in the stock and not the value, because the two can differ: if 80
        // raises it from 950 to 1000, then 50 is noted and can be given back.
        gathered.Need(type) += stock->current() - before;
    }
    // Only these two types have a remaining amount and a label; others end here, after the home
    // stock.
    if (type != ResourceType::Cash && type != ResourceType::Flowers) return;
    (type == ResourceType::Cash ? battleHoneyNow : battleFlowersNow) -= value;
    CountLoot(type);
}

void HudManager::CountLoot(ResourceType type) {
    if (!Combat || !Combat->cashLootText) return;
    bool cash = type == ResourceType::Cash;
    Routine& running = cash ? honeyRoutine : flowersRoutine;
    // Two counts at once would write different numbers to one label. The new one goes on from
    // whatever the label shows when the old one stops.
    running.Stop();
    running = StartRoutine(CountToResource(cash ? Combat->cashLootText : Combat->flowersLootText,
                                           cash ? battleHoneyNow : battleFlowersNow));
}

// Counts within one second from the number on the label to the target; from 1000 to 400 it stands
// at 850 after a quarter of a second. Group signs are taken out before the text is read, and a
// text that isn't a number counts as 0.
Routine HudManager::CountToResource(Ref<Label> label, int64_t target) {
    int64_t start = ParseInt(Replace(label->Text(), Amounts.group, "")).value_or(0);
    ShowAmount(label, start);
    for (float timer = 0;;) {
        co_await NextFrame();
        timer += Time::Delta();
        if (timer >= 1) break;
        ShowAmount(label, start + ToLong(double(target - start) * timer));
    }
    // The target falls below 0 when more is gathered than was announced, and the label then ends
    // at 0.
    ShowAmount(label, std::max<int64_t>(target, 0));
}

void HudManager::ShowNotification(E_NotificationSystem type, const std::string& desc, int count) {
    if (Notify) Notify->ShowNotifySingle(type, desc, count);
}

// ---- Its own life --------------------------------------------------------------------------------------------------

void HudManager::OnCreated() {
    // The newest manager takes over, and an earlier one is destroyed before Instance is replaced.
    if (Instance && Instance != this) Instance->Destroy();
    Instance = this;
    if (tint) {
        _tintImage = tint->Object()->Get<Image>();
        _tintCanvas = tint->Object()->Get<Canvas>();
    }
    StartRoutine(WatchCamera());
    // This first picture is skipped if there is no world camera yet.
    StartRoutine(TakeSnapshot());
}

void HudManager::OnEnabled() {
    CSEvent::OnDamageStealResource::OnStolen.Add(this, &HudManager::OnGatherBattleResource);
    App::OnScreenChanged.Add(this, &HudManager::OnScreenChanged);
}
void HudManager::OnDisabled() {
    CSEvent::OnDamageStealResource::OnStolen.Remove(this, &HudManager::OnGatherBattleResource);
    App::OnScreenChanged.RemoveAll(this, &HudManager::OnScreenChanged);
}
