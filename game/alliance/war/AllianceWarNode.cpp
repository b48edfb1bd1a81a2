#include "game/alliance/war/AllianceWarNode.h"

FIELDS(AllianceWarNode, _nr, _percent, _stars, _avatar, _state, _name, _attackButton, _attacksLeft, _donateButton,
       _selection, _donateAssets, _attackAssets, _cores, _attackIndicator, index, DestructionLevel1, DestructionLevel2,
       DestructionLevel3)
OPERATIONS(AllianceWarNode, ToggleSelection, ToggleAttackIndicator, ShowInfo, Attack, Donate)
FIELDS(UIAllianceWarNodeInfo, _username, _avatar, _avatarFrame, _progress, _stars, _arrows, _baseImage, _base2Image,
       _accentImage, _building, _lootContainer, _cashLoot, _energyLoot, _attacksContainer, _attacksSpent, _allybase,
       _allyAccent, _allyArrow, _opponentBase, _opponentAccent, _opponentArrow, leftButton, rightButton)

void AllianceWarNode::SetIndex(int index) { UNBUILT; }
int AllianceWarNode::VisualIndex() const { return UNBUILT; }
void AllianceWarNode::Init(int index, bool ally) {
    Ally = ally;
    SetIndex(index);
}
void AllianceWarNode::RefreshData() { UNBUILT; }
void AllianceWarNode::ToggleSelection(bool state) { UNBUILT; }
void AllianceWarNode::ToggleAttackIndicator(bool state) { _attackIndicator->SetActive(state); }
void AllianceWarNode::ShowInfo() { UNBUILT; }
void AllianceWarNode::Attack() { UNBUILT; }
void AllianceWarNode::Donate() { UNBUILT; }

void UIAllianceWarNodeInfo::Init() { UNBUILT; }
