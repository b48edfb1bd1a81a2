#pragma once

// A small base to look at: a meadow with five buildings, villagers on the path, and a welcome in four scripts.
void MakeSampleScene();
