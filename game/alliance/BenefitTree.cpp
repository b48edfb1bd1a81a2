/*
 * Draws the tree of benefits: nodes show their icon, state and level, and connections stretch a
 * line between two of them.
 */
#include "game/alliance/BenefitTree.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"

ENUM(UnlockState, Hidden, Unlockable, Unlocked)
FIELDS(BenefitTreeNode, _imgIndicator, _imgIcon, _txtProgress, id, color, maxLevel)
OPERATIONS(BenefitTreeNode, Click)
FIELDS(BenefitTreeConnection, inNode, outNode, line)

void BenefitTreeNode::SetImage() {
    if (auto icon = Database::Benefits()->GetBenefitIcon(id)) _imgIcon->SetSprite(icon);
}
void BenefitTreeNode::SetUnlockState(UnlockState state) {
    // Hidden nodes are only faded and keep their place in the tree.
    Object()->Get<CanvasGroup>()->SetAlpha(state == UnlockState::Hidden ? 0.3f : 1);
    _imgIndicator->SetColor(state == UnlockState::Unlocked ? color : Color::White);
}
void BenefitTreeNode::SetLevel(int level, int max) {
    // A max of zero or less keeps the earlier maximum, so a caller can update the level alone.
    if (max > 0) maxLevel = max;
    _txtProgress->SetText(Format("{0}/{1}", level, maxLevel));
}

// All lie around the middle of the same parent. The line goes from ring to ring, since pale ones are seen through.
void BenefitTreeConnection::Join(Ptr<UIRect> from, Ptr<UIRect> to) {
    constexpr float Radius = 56, RingAboveMiddle = 6;
    auto rect = Object()->Rect();
    Vector2 way = to->AnchoredPosition() - from->AnchoredPosition();
    rect->SetAnchoredPosition(from->AnchoredPosition() + way * 0.5f + Vector2{0, RingAboveMiddle});
    // Both radii come off the distance: nodes 200 apart get a line of 88. Nodes closer than 112
    // get zero width, not a negative one.
    rect->SetWidth(std::max(way.Length() - 2 * Radius, 0.0f));
    Object()->SetLocalEuler({0, 0, std::atan2(way.y, way.x) * RadiansToDegrees});
}
