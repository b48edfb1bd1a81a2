#include "game/alliance/BenefitTree.h"

ENUM(UnlockState, Hidden, Unlockable, Unlocked)
FIELDS(BenefitTreeNode, _imgIndicator, _imgIcon, _txtProgress, id, color, maxLevel)
FIELDS(BenefitTreeConnection, inNode, outNode)

void BenefitTreeNode::SetImage() { UNBUILT; }
void BenefitTreeNode::SetUnlockState(UnlockState state) { UNBUILT; }
void BenefitTreeNode::SetLevel(int level, int max) { UNBUILT; }
