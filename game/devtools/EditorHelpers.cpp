#include "game/devtools/EditorHelpers.h"

#include "game/world/grid/World.h"

ENUM(EnvironmentPlacer::PlaceType, Random, Specific, Closest)
FIELDS(EditorHelper, nodes, connections)
OPERATIONS(EditorHelper, ReAssignConnections)
FIELDS(EnvironmentPlaceDebugger, scale, primitives)
OPERATIONS(EnvironmentPlaceDebugger, Refresh)
FIELDS(EnvironmentPlacer, placeType, placeIndex, world, everyFrame)
OPERATIONS(EnvironmentPlacer, Place)
FIELDS(LodSetupEditor, childObjects, lODConfigs)
OPERATIONS(LodSetupEditor, Setup)
FIELDS(LodSetupEditor::LODConfig, Name, ScreenRelativeTransitionHeight)
FIELDS(EnvironmentGenerator)

void EditorHelper::ReAssignConnections() { UNBUILT; }
void EnvironmentPlaceDebugger::Refresh() { UNBUILT; }
void EnvironmentPlacer::Place() { UNBUILT; }
void LodSetupEditor::Setup() { UNBUILT; }
