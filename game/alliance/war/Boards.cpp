/*
 * Moves a war board under the finger and fills in its bases and the panel that describes them.
 * ReadInput turns a press into either a tap, which interacts with the marker that is hit, or a
 * drag, which sets the camera's velocity; anything over the interface is kept from the board.
 * BoardBase shows a member's stars, damage and look, and asks about recruiting before a fight
 * without troops. BoardBaseInfo shows the same member in detail and borrows BoardBase's helpers
 * for stars and look.
 */
#include "game/alliance/war/Boards.h"

#include "engine/physics/Physics.h"
#include "engine/ui/PointerEvents.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/boot/GameLogic.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/hud/UIWindowValidate.h"
#include "game/market/SkinLogic.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/input/Controls.h"
#include "game/social/AvatarManager.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/worldentry/worlds/ColliderInterest.h"

FIELDS(DraggedBoard, _camera, _cameraHolder, _cameraPivot, _moveSpeed)
FIELDS(BoardBase, _nr, _percent, _name, _attacksLeft, _stars, _cores, _attackButton, _selection, _attackIndicator,
       _words)
FIELDS(BoardBaseInfo, _username, _progress, _cashLoot, _energyLoot, _attacksSpent, _avatar, _avatarFrame, _baseImage,
       _base2Image, _accentImage, _arrows, _stars, _building, _lootContainer, _attacksContainer, _allybase, _allyAccent,
       _opponentBase, _opponentAccent, _allyArrow, _opponentArrow, leftButton, rightButton)

// ---- The board -----------------------------------------------------------------------------------------------------

void DraggedBoard::ShowHome(bool shown) {
    // Home and board take turns: false switches off the home camera and controls and moves the
    // home world to its inactive position, true undoes all three. A call with false therefore
    // needs a later one with true.
    auto hub = Velmo::Game::Instance;
    SimpleCamera::Instance->GameCamera->Object()->SetActive(shown);
    shown ? hub->SetWorldToActivePosition(hub->PrimaryWorld()) : hub->SetWorldToInactivePosition(hub->PrimaryWorld());
    hub->Controls()->Object()->SetActive(shown);
}

// A running dialogue counts as covering the whole screen; otherwise only what lies under the
// pointer on the interface layer counts.
static bool IsOverInterface() {
    auto dialogue = Tutorial::Dialogue();
    return (dialogue && dialogue->IsHappening()) ||
           !engine::Pointers::HitsAt(Input::PointerPosition(), engine::Layers::Interface).Empty();
}
void DraggedBoard::ReadInput() {
    // Measured in viewport units from where the press began. With a viewport from 0 to 1, that is
    // 96 pixels across a width of 1920, or 54 up a height of 1080.
    constexpr float dragBegins = 0.05f;
    bool isOver = IsOverInterface();
    auto point = _camera->ScreenToViewport(Input::PointerPosition());
    Vector3 now{point.x, point.y, 0};
    // The release is handled before the interface check below, so letting go over a button still
    // ends the hold. It just doesn't count as a tap.
    if (Input::PointerUp()) {
        // A tap needs a press that began on the board, never became a drag, and ends clear of the
        // interface. IsDragging and _isHeld are reset only afterwards, because this test reads
        // them.
        if (_isHeld && !IsDragging && !isOver)
            if (auto hit = engine::Physics::Raycast(_camera->RayAt(Input::PointerPosition())))
                if (auto marker = hit.object->Get<ColliderAction>()) {
                    marker->Interact();
                    IgnoreSecondTap();  // it may bring "Battle" under the finger
                }
        _dampen = true;
        IsDragging = _isHeld = false;
    }
    if (isOver) return;
    if (Input::PointerDown()) {
        // Stops a camera movement still in progress, which would otherwise pull against the
        // finger.
        Tweens::Cancel(_cameraHolder);
        ClearNodeSelection();
        _dampen = false;
        _isHeld = true;
        // Both points start at the finger, so the first step of a drag has length zero and the
        // camera doesn't jump.
        _initialInput = _currentInput = now;
    }
    // A press that began over the interface never set _isHeld, so sliding off a button onto the
    // board does nothing.
    if (!_isHeld || !Input::PointerHeld()) return;
    auto way = now - _currentInput;
    // The camera sees more of it where the screen is held upright.
    float speed = _moveSpeed * std::tan(_camera->fieldOfView / 2 * DegreesToRadians);
    // Viewport units are shares of width and height, so the sideways part is scaled by the aspect:
    // at 16:9, 0.1 across covers about 1.78 times as much as 0.1 up. The tangent of half the field
    // of view makes the speed grow with what the camera sees.
    _moveVelocity = {way.x * speed * _camera->Aspect(), way.y * speed};
    _currentInput = now;
    // Measured from the start of the press, so many small steps add up to a drag. Once set it
    // stays set until release, even if the finger returns to where it began.
    IsDragging |= Distance(_initialInput, _currentInput) > dragBegins;
}

// ---- A base --------------------------------------------------------------------------------------------------------

void BoardBase::ShowFirst(const List<Ref<SceneObject>>& objects, int count) {
    // With three objects, a count of 2 shows the first two and hides the third. Zero hides them
    // all, and a count above the list's size shows them all.
    for (int i = 0; i < objects.Count(); i++) objects[i]->SetActive(i < count);
}
int BoardBase::LookOf(int hqLevel) {
    auto level = Database::Buildings()->mainBaseData()->GetLevelData(hqLevel, true);
    // A level without data gives 0, a look that callers have to allow for.
    return level ? level->VisualLevel() : 0;
}
void BoardBase::Show(const AllianceWarManager_TournamentTeamData& member) {
    _name->SetText(member.name);
    _percent->SetText(Format("{0}%", member.percent));
    ShowFirst(_stars, member.stars);
    // Looks 0 and 1 give a negative index, so no core is shown; look 2 shows the first. Higher
    // looks stop at the last core: with three cores, look 5 gives min(4, 3) - 1 = 2. A base with
    // three stars shows none.
    int core = std::min(LookOf(member.hqLevel) - 1, _cores.Count()) - 1;
    for (int i = 0; i < _cores.Count(); i++) _cores[i]->SetActive(i == core && member.stars < 3);
    _attackIndicator->SetActive(member.isUnderAttack);
}
void BoardBase::OnFrame() {
    // Takes over the camera's rotation every frame, so the words stay parallel to the screen.
    // Without a board or words there is nothing to turn.
    if (auto board = OwnBoard(); board && _words) _words->SetRotation(board->_camera->Object()->Rotation());
}

void BoardBase::Fight(ValidationType question, std::function<void()> fight) {
    if (!Combat::ServersStay()) return;
    // Either source of troops is enough, and the snapshot is built only if the current army is
    // empty.
    bool hasArmy =
        Managers::Recruitment()->CurrentArmySize() > 0 || CharacterSnapshot(false, true, false, true).TotalUnits() > 0;
    if (hasArmy) return fight();
    EventsManager::TellSystem("ValidationWindowOpen");
    // Captures fight by copy, because the answer may come after this method has returned. True
    // goes to training, false fights without troops.
    auto answer = [fight](bool recruits) { recruits ? BattleHelper::GoTraining() : fight(); };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("w_recruitTitle", "battle", Words("recruit_units_title"),
                                                   Words("recruit_units_info"), answer, question);
}

// ---- What is said of it --------------------------------------------------------------------------------------------

void BoardBaseInfo::Show(const AllianceWarManager_TournamentTeamData& member, const std::string& name, bool isOwnSide) {
    AvatarManager::OnSetAvatar(_avatar, member.avatar);
    AvatarManager::OnSetAvatarFrame(_avatarFrame, member.avatarFrame);
    _username->SetText(name);
    // The base images and the accent may be missing from a layout, so they are checked; the other
    // widgets are used unchecked and must be set.
    for (auto& base : {_baseImage, _base2Image})
        if (base) base->SetColor(isOwnSide ? _allybase : _opponentBase);
    if (_accentImage) _accentImage->SetColor(isOwnSide ? _allyAccent : _opponentAccent);
    for (auto& arrow : _arrows) arrow->SetSprite(isOwnSide ? _allyArrow : _opponentArrow);
    BoardBase::ShowFirst(_stars, member.stars);
    _progress->SetText(Format("{0}%", member.percent));
    int look = BoardBase::LookOf(member.hqLevel);
    GameLogic::Instance()->SkinLogic->SetDefenderEquippedItems({});  // nobody says here what others wear
    _building->SetOthers(!Player::HasThisId(member.id));
    // The look is raised to at least 1, so a headquarters level without data, which gives 0, is
    // still drawn as the first look.
    _building->SetRenderType(BuildingType::VelmoHeadquarters, ToText(HeadquartersId), std::max(look, 1));
    // Exactly one of the two shows: attacks for the own side, loot for the opponent's.
    _attacksContainer->SetActive(isOwnSide);
    _lootContainer->SetActive(!isOwnSide);
}
// Sets only the texts, in shortened numbers. Whether they are visible is decided by Show, which
// hides the loot for the own side.
void BoardBaseInfo::ShowLoot(int cash, int energy) {
    _cashLoot->SetText(GameUtility::ShortNumber(cash));
    _energyLoot->SetText(GameUtility::ShortNumber(energy));
}
