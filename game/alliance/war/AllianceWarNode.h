#pragma once
#include "game/alliance/war/AllianceWar.h"

class AllianceWarBoard;
class UIBuildingRender;
class UIGameButton;

// A base on the board: a member of either team.
class AllianceWarNode : public Component {
public:
    Ref<Label> _nr, _percent;
    List<Ref<SceneObject>> _stars;
    Ref<Image> _avatar;
    Ref<engine::MeshRenderer> _state;
    Ref<Label> _name;
    Ref<SceneObject> _attackButton;
    Ref<Label> _attacksLeft;
    Ref<SceneObject> _donateButton, _selection;
    List<Ref<Texture>> _donateAssets, _attackAssets;
    List<Ref<SceneObject>> _cores;
    Ref<SceneObject> _attackIndicator;
    Ref<SceneObject> _words;  // turned toward the eye
    int index = 0;
    Ref<SceneObject> DestructionLevel1, DestructionLevel2, DestructionLevel3;

    bool Ally = false;
    Shared<AllianceWarManager_TournamentTeamData> UserData;

    int Index() const { return index; }
    void SetIndex(int index);
    int VisualIndex() const;  // the last one is 1
    void Init(int index, bool ally);
    void RefreshData();
    void ToggleSelection(bool state);
    void ToggleAttackIndicator(bool state);
    void ShowInfo();
    void Attack();
    void Donate();
    void OnFrame() override;
    Ptr<AllianceWarBoard> Board() const { return AllianceWar::Board(); }
};

// What the war's window says about the selected base.
class UIAllianceWarNodeInfo : public Component {
public:
    Ref<Label> _username;
    Ref<Image> _avatar, _avatarFrame;
    Ref<Label> _progress;
    List<Ref<SceneObject>> _stars;
    List<Ref<Image>> _arrows;
    Ref<Image> _baseImage, _base2Image, _accentImage;
    Ref<UIBuildingRender> _building;
    Ref<SceneObject> _lootContainer;
    Ref<Label> _cashLoot, _energyLoot;
    Ref<SceneObject> _attacksContainer;
    Ref<Label> _attacksSpent;
    Color _allybase = Color::White, _allyAccent = Color::White;
    Ref<Sprite> _allyArrow;
    Color _opponentBase = Color::White, _opponentAccent = Color::White;
    Ref<Sprite> _opponentArrow;
    Ref<UIGameButton> leftButton, rightButton;

    void Init();
};
