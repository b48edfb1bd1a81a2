#pragma once
#include "game/Game.h"

class UIBuildingRender;
class UIGameButton;
enum class ValidationType;
struct AllianceWarManager_TournamentTeamData;

// What the boards of wars and tournaments have in common. They are scenes that are shown while the base steps aside.

// A finger drags it under its camera. A touch that drags nothing reaches what it meets.
class DraggedBoard : public Component {
public:
    Ref<Camera> _camera;
    Ref<SceneObject> _cameraHolder, _cameraPivot;
    float _moveSpeed = 0;
    Vector3 _initialInput, _currentInput;
    Vector2 _moveVelocity;  // per frame
    bool _dampen = false, IsDragging = false;
    bool _isHeld = false;  // by a touch that began on it

    void ReadInput();
    virtual void ClearNodeSelection() = 0;

    static void ShowHome(bool shown);
};

// The base of a player on it.
class BoardBase : public Component {
public:
    Ref<Label> _nr, _percent, _name, _attacksLeft;
    List<Ref<SceneObject>> _stars, _cores;  // looks of the headquarters, from the second on
    Ref<SceneObject> _attackButton, _selection, _attackIndicator, _words;

    void Show(const AllianceWarManager_TournamentTeamData& member);
    void OnFrame() override;  // its words face the camera
    virtual Ptr<DraggedBoard> OwnBoard() const = 0;

    // Who has no army is asked first whether he wants to train one.
    static void Fight(ValidationType question, std::function<void()> fight);
    static void ShowFirst(const List<Ref<SceneObject>>& objects, int count);
    static int LookOf(int hqLevel);  // of the headquarters, from 1 on
};

// What the window over the board says of the chosen base.
class BoardBaseInfo : public Component {
public:
    Ref<Label> _username, _progress, _cashLoot, _energyLoot, _attacksSpent;
    Ref<Image> _avatar, _avatarFrame, _baseImage, _base2Image, _accentImage;
    List<Ref<Image>> _arrows;
    List<Ref<SceneObject>> _stars;
    Ref<UIBuildingRender> _building;
    Ref<SceneObject> _lootContainer, _attacksContainer;
    Color _allybase, _allyAccent, _opponentBase, _opponentAccent;
    Ref<Sprite> _allyArrow, _opponentArrow;
    Ref<UIGameButton> leftButton, rightButton;

    void Show(const AllianceWarManager_TournamentTeamData& member, const std::string& name, bool isOwnSide);
    void ShowLoot(int cash, int energy);
};
