#include "game/basescreens/buttons/EditButtons.h"

#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/world/objects/Building.h"

FIELDS(UIButtonEnvironmentWallSelect, BASE(UIButtonEnvironment), isVerticalSelect)
OPERATIONS(UIButtonEnvironmentWallSelect, OnSelectWalls)
FIELDS(UIButtonEnvironmentWallRotate, BASE(UIButtonEnvironment))
OPERATIONS(UIButtonEnvironmentWallRotate, OnRotateWalls)
FIELDS(UIButtonBuildingtRemove, BASE(UIButtonEnvironment))
OPERATIONS(UIButtonBuildingtRemove, OnRemoveBuilding)
FIELDS(UIButtonEdit, BASE(UIButtonEnvironment), extra)
OPERATIONS(UIButtonEdit, OnCopy, OnDelete, OnUpgrade, OnDowngrade, OnLinkBuilding, OnSpawnLevels)
FIELDS(UIButtonSizeEnvironment, BASE(UIButtonEnvironment), listOfHorizontal, listOfVertical, squareWall, textSize)

void UIButtonEnvironmentWallSelect::OnSelectWalls() { UNBUILT; }
List<Ref<Velmo::Environment>> UIButtonEnvironmentWallSelect::GetWallsToMove(int startID) { return UNBUILT; }
bool UIButtonEnvironmentWallSelect::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonEnvironmentWallRotate::OnRotateWalls() { UNBUILT; }
bool UIButtonEnvironmentWallRotate::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonBuildingtRemove::OnRemoveBuilding() { UNBUILT; }
bool UIButtonBuildingtRemove::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonEdit::OnCopy() { UNBUILT; }
void UIButtonEdit::OnDelete() { UNBUILT; }
void UIButtonEdit::OnUpgrade() { UNBUILT; }
void UIButtonEdit::OnDowngrade() { UNBUILT; }
void UIButtonEdit::OnLinkBuilding() { UNBUILT; }
void UIButtonEdit::OnSpawnLevels() { UNBUILT; }

void UIButtonSizeEnvironment::OnInitSize() { UNBUILT; }
void UIButtonSizeEnvironment::OnSetWallSize(int size) { UNBUILT; }
void UIButtonSizeEnvironment::OnEvent() { UNBUILT; }
void UIButtonSizeEnvironment::OnEnabled() {
    UIButtonEnvironment::OnEnabled();
    UNBUILT;
}

void UIButtonEdit::Initialize(Ptr<Velmo::Building> build) { b = build; }
