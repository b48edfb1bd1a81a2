#include "game/devtools/EditorHelpers.h"

#include "game/world/grid/World.h"

ENUM(EnvironmentPlacer::PlaceType, Random, Specific, Closest)
FIELDS(EditorHelper, BASE(Component), nodes, connections)
OPERATIONS(EditorHelper, ReAssignConnections)
FIELDS(EnvironmentPlaceDebugger, BASE(Component), scale, primitives)
OPERATIONS(EnvironmentPlaceDebugger, Refresh)
FIELDS(EnvironmentPlacer, BASE(Component), placeType, placeIndex, world, everyFrame)
OPERATIONS(EnvironmentPlacer, Place)
FIELDS(LodSetupEditor, BASE(Component), childObjects, lODConfigs)
OPERATIONS(LodSetupEditor, Setup)
FIELDS(LodSetupEditor::LODConfig, Name, ScreenRelativeTransitionHeight)
FIELDS(EnvironmentGenerator)

void EditorHelper::ReAssignConnections() { UNBUILT; }
void EnvironmentPlaceDebugger::Refresh() { UNBUILT; }
void EnvironmentPlacer::Place() { UNBUILT; }
void LodSetupEditor::Setup() { UNBUILT; }
