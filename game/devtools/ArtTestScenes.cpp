/*
 * Drives the scenes for viewing models, animations, effects and sounds. Most of the components
 * stand alone: they read input each frame, or start a routine that runs over several frames. The
 * land decorations are the exception. There the list creates a model, which is carried below the
 * pointer as currentLandSelected until a slot takes it or it is dropped. The photo routine walks
 * through the building database and saves one picture per level.
 */
#include "game/devtools/ArtTestScenes.h"

#include "engine/content/Content.h"
#include "engine/draw/Renderers.h"
#include "engine/physics/Physics.h"
#include "engine/sound/Sound.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/market/MarketRecords.h"
#include "game/render/renderers/HiddenLaserRenderer.h"
#include "game/render/renderers/VatAnimator.h"
#include "game/ui/widgets/UIGameButton.h"

using engine::Key;

FIELDS(ArtTestCameraDrag, dragOb, dragSpeed)
FIELDS(ArtTestCameraDragLandDecor, BASE(ArtTestCameraDrag))
FIELDS(ArtTestCameraZoom, zoomCamera, zoomMin, zoomMax, zoomSpeed)
FIELDS(VATPlay)
FIELDS(AnimPlay, animName, _isPlayFromStart)
OPERATIONS(AnimPlay, Play, PlayTrigger)
FIELDS(ParticlePlay, isLoop, isAutoPlay, isBreak)
OPERATIONS(ParticlePlay, Play)
FIELDS(TestSound)
FIELDS(ArtTestItemLandUI, txModelName, txModelType)
FIELDS(ArtTestLandDecorSlot, obRemove, _landPostion)
FIELDS(ArtTestLandDecor, itemLandPref, scrollNormal, scrollLegendary, itemLandNormalParent, itemLandLegendaryParent,
       dropDownLv, dropDownRarity, offset)
OPERATIONS(ArtTestLandDecor, OnRarity)
FIELDS(TakePhotoCtrl, _camera, pathnew)
OPERATIONS(TakePhotoCtrl, GoTroughAllBuildings)
FIELDS(TimeController, difference)

// ---- The camera -----------------------------------------------------------------------------------------------------

void ArtTestCameraDrag::OnFrame() {
    Vector2 pointer = Input::PointerPosition();
    if (Input::PointerDown()) {
        // MayStart is asked at the press alone, so a drag that has begun may go on over places
        // where none could start.
        isMouseDown = MayStart(pointer);
        cameraStartPos = pointer;
    }
    if (!Input::PointerHeld()) isMouseDown = false;
    if (!isMouseDown) return;
    // A larger dragSpeed moves the camera less: 50 pixels at 10 are 5 units.
    Vector2 moved = (pointer - cameraStartPos) / dragSpeed;
    Vector3 place = dragOb->LocalPosition();
    // Vertical pointer movement goes to z, and the height is set to 0. Subtracting makes the scene
    // seem to follow the pointer.
    dragOb->SetLocalPosition({place.x - moved.x, 0, place.z - moved.y});
    // The next frame measures from here. Otherwise the whole distance since the press would be
    // applied again in each frame.
    cameraStartPos = pointer;
}
bool ArtTestCameraDragLandDecor::MayStart(Vector2 pointer) const {
    return pointer.y >= 200 && !engine::Pointers::IsOverInterface();
}
void ArtTestCameraZoom::OnFrame() {
    float distance = zoomCamera->LocalPosition().z + Input::Wheel().y * zoomSpeed;
    // Both limits are negative, and zoomMax is the farther one, so it is the lower bound here. It
    // must not exceed zoomMin, as std::clamp requires.
    zoomCamera->SetLocalPosition({0, 0, std::clamp(distance, zoomMax, zoomMin)});
}

// ---- Figures, effects, sounds ---------------------------------------------------------------------------------------

void VATPlay::OnFirstFrame() {
    Object()->Get<VatAnimator>()->GetMaterial();
    Begin(0);
}
void VATPlay::Begin(int index) {
    auto& clips = Object()->Get<VatAnimator>()->animationsList;
    // Also keeps the modulo below from dividing by zero. An index equal to the number of clips
    // wraps to the first.
    if (clips.Empty()) return;
    currentIndexVATAnimation = index % clips.Count();
    currentAnimFrame = float(clips[currentIndexVATAnimation]->StartFrame);
}
void VATPlay::OnFixedTick() {
    auto model = Object()->Get<VatAnimator>();
    if (!model->vatMaterial || model->animationsList.Empty()) return;
    auto& clip = *model->animationsList[currentIndexVATAnimation];
    model->vatMaterial->SetFloat(VatMaterialDefinitions::displayFrame, currentAnimFrame);
    // 24 frames per second times the clip's speed: a step of 0.02 s at speed 1 advances 0.48
    // frames. The frame is shown before it is advanced, so a clip's StartFrame appears too.
    currentAnimFrame += Time::FixedStep * 24 * clip.Speed;
    if (currentAnimFrame > float(clip.EndFrame)) Begin(currentIndexVATAnimation + 1);
}

void AnimPlay::OnFirstFrame() {
    if (_isPlayFromStart) Play();
}
void AnimPlay::Play() {
    Object()->GetBelow<Animator>()->Play(animName, 0);
    // Ends an earlier measurement that still waits, so that two of them can't both write
    // animLength.
    measuring_.Stop();
    measuring_ = StartRoutine(Measure());
}
void AnimPlay::PlayTrigger() {
    // The trigger is expected in lower case: "Attack" sets "attack".
    Object()->GetBelow<Animator>()->SetTrigger(ToLower(animName));
    measuring_.Stop();
    measuring_ = StartRoutine(Measure());
}
Routine AnimPlay::Measure() {
    // Gives the animator a frame to enter the new state before its length is read. Until then
    // animLength keeps its old value.
    co_await NextFrame();
    while (Object()->GetBelow<Animator>()->State().name.empty()) co_await NextFrame();
    animLength = Object()->GetBelow<Animator>()->State().length;
}

void ParticlePlay::OnFirstFrame() {
    if (isAutoPlay) Play();
}
void ParticlePlay::Play() {
    // Without this, a second call would leave two loops running side by side.
    running_.Stop();
    running_ = StartRoutine(Run());
}
Routine ParticlePlay::Run() {
    do {
        for (auto* particles : Object()->GetAllBelow<ParticleSystem>(true)) {
            // Leaves the inner loop only: the systems after this one are not started in this
            // round, but the wait and onDone still follow.
            if (particles->IsPlaying() && isBreak) break;
            particles->Object()->SetActive(true);
            if (!particles->IsPlaying()) particles->Play();
        }
        // A fixed pause, not the length of the effects. With isLoop set, onDone is therefore
        // called about every half second, and clearing isLoop ends the routine after the current
        // round.
        co_await Seconds(0.5f);
        if (onDone) onDone();
    } while (isLoop);
}

void TestSound::OnFirstFrame() {
    // Set before the event is posted, so that the event already finds the switch on this object.
    engine::SoundSwitch{"Building_Selector", "Barracks"}.Set(Object());
    engine::Sound::Post("Play_Building_Select", Object());
}

// ---- Land decorations -----------------------------------------------------------------------------------------------

void ArtTestItemLandUI::SetInfo(const std::string& modelName, const std::string& modelType) {
    txModelName->SetText(modelName);
    txModelType->SetText(modelType);
}
Ptr<SceneObject> ArtTestLandDecorSlot::currentLandChild() const {
    auto children = _landPostion->Children();
    return children.Empty() ? nullptr : children[0];
}

static Set<std::string> LegendaryModels() {
    Set<std::string> models;
    Json decorations = engine::Content::ReadJson("data/Decorations.json");
    for (const Json& decoration : decorations["landDecorations"].Items())
        if (decoration["rarity"].Int() == int(MarketItemRarity::LEGENDARY))
            models.Add(Split(Split(decoration["LevelsLeft"][0].Text(), '/').Last(), '_')[0]);
    return models;
}
void ArtTestLandDecor::OnFirstFrame() {
    auto legendary = LegendaryModels();
    for (auto& file : engine::Content::Files("models", ".model")) {
        // Cuts off "models/" (7 characters) and ".model" (6): "models/oak.model" becomes "oak".
        std::string model = file.substr(7, file.size() - 13);
        if (model == "kit" || model == "palette") continue;
        for (bool isLit : {true, false}) {
            auto list = legendary.Contains(model) ? itemLandLegendaryParent : itemLandNormalParent;
            auto entry = SceneObject::CopyOf(itemLandPref, list);
            entry->Object()->SetActive(true);
            entry->SetInfo(model, isLit ? "Lit" : "Unlit");
            // The model and isLit are captured by value, because the click comes long after these
            // loop variables are gone.
            entry->Object()->template Get<UIGameButton>()->OnClicked.Add(
                this, [this, model, isLit] { Choose(model, isLit); });
        }
    }
    // Brings the visible list in line with the drop-down's initial choice.
    OnRarity();
}
void ArtTestLandDecor::OnRarity() {
    bool isNormal = dropDownRarity->Caption() == "Normal";
    scrollNormal->SetActive(isNormal);
    scrollLegendary->SetActive(!isNormal);
}
void ArtTestLandDecor::Choose(const std::string& model, bool isLit) {
    if (currentLandSelected) currentLandSelected->Destroy();
    // The drop-down counts from 0 and the model files from 1, so index 0 makes "oak_1". The level
    // is read at the click, and a later change doesn't affect the model being carried.
    currentLandSelected = engine::MakeModel(Format("{0}_{1}", model, dropDownLv->Index() + 1));
    if (isLit) return;
    for (auto* part : currentLandSelected->GetAllBelow<engine::Renderer>(true))
        part->SetMaterial(Material::Make("Unlit"));
}
void ArtTestLandDecor::LookBelowPointer() {
    auto hit = engine::Physics::Raycast(Camera::Main()->RayAt(Input::PointerPosition()));
    // Null when the ray hits nothing or something that is no slot, which hides the last slot's
    // button below.
    Ref<ArtTestLandDecorSlot> slot = hit ? hit.object->Get<ArtTestLandDecorSlot>() : nullptr;
    if (slot == artTestLandDecorSlot) return;
    if (artTestLandDecorSlot) artTestLandDecorSlot->obRemove->SetActive(false);
    artTestLandDecorSlot = slot;
    if (slot) slot->obRemove->SetActive(slot->currentLandChild());
}
void ArtTestLandDecor::OnFrame() {
    // Comes first, because the presses below act on the slot found here.
    LookBelowPointer();
    bool isPressed = Input::PointerDown() && !engine::Pointers::IsOverInterface();
    if (!currentLandSelected) {
        // With nothing in hand, a press clears an occupied slot.
        if (isPressed && artTestLandDecorSlot && artTestLandDecorSlot->currentLandChild())
            artTestLandDecorSlot->currentLandChild()->Destroy();
        return;
    }
    if (Input::MouseButtonDown(1)) return currentLandSelected->Destroy();
    if (isPressed && artTestLandDecorSlot) {
        currentLandSelected->SetParent(artTestLandDecorSlot->_landPostion, false);
        currentLandSelected->SetLocalPosition({});
        // Lets go of the placed model. Otherwise it would keep following the pointer, and the next
        // choice would destroy it.
        currentLandSelected = nullptr;
        return;
    }
    Vector2 pointer = Input::PointerPosition();
    // The third coordinate is the depth in front of the camera, so the model stays at that
    // distance.
    currentLandSelected->SetPosition(Camera::Main()->ScreenToWorld({pointer.x, pointer.y, offset}));
}

// ---- Pictures of buildings ------------------------------------------------------------------------------------------

void TakePhotoCtrl::GoTroughAllBuildings() { StartRoutine(Run()); }
Routine TakePhotoCtrl::Run() {
    Ref<engine::RenderTexture> picture = engine::RenderTexture::Make(400, 400);
    _camera->target = picture;
    for (auto& building : Database::Buildings()->AllBuildings)
        for (int level = 1; level <= building->levelCount(); level++) {
            // The prefab follows visualLevel but the file name follows level, so levels that look
            // alike still get a picture each.
            Ref<SceneObject> model =
                building->GetLevelPrefab(building->GetLevelData(level)->visualLevel)->Copy(Object());
            model->SetLocalPosition({});
            if (Ref<HiddenLaserRenderer> laser = model->Get<HiddenLaserRenderer>()) {
                laser->SetForRenderer();
                co_await Seconds(1);  // it comes out of its hatch
            }
            // Lets the new model go through a frame before it is drawn by hand into the picture.
            co_await EndOfFrame();
            _camera->Render();
            picture->Read().Save(pathnew + Format("{0}_level_{1}.png", building->id(), level));
            // Removed before the next level is copied to the same place, or the pictures would
            // show models on top of each other.
            model->Destroy();
        }
    _camera->target = nullptr;
    Object()->SetActive(false);
}

void TimeController::OnFrame() {
    float scale = Time::Scale();
    // Applied per frame, not per second: at 0.01, going from 1 to 0 takes about 100 frames.
    if (Input::KeyHeld(Key::A)) scale -= difference;
    if (Input::KeyHeld(Key::S)) scale += difference;
    // Checked last, so D wins over A and S in the same frame.
    if (Input::KeyDown(Key::D)) scale = 1;
    if (scale != Time::Scale()) Time::SetScale(std::max(scale, 0.0f));
}
