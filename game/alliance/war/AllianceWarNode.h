#pragma once
#include "game/alliance/war/AllianceWar.h"
#include "game/alliance/war/Boards.h"

class AllianceWarBoard;

// A base on the board: a member of either team.
class AllianceWarNode : public BoardBase {
public:
    Ref<engine::MeshRenderer> _state;
    Ref<SceneObject> _donateButton;
    List<Ref<Texture>> _donateAssets, _attackAssets;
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
    Ptr<DraggedBoard> OwnBoard() const override;
    Ptr<AllianceWarBoard> Board() const { return AllianceWar::Board(); }
};

// What the war's window says about the selected base.
class UIAllianceWarNodeInfo : public BoardBaseInfo {
public:
    void Init();
};
