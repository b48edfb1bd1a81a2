#pragma once

// A small base to look at until the player's own is built: a meadow with five buildings, and villagers on the path.
void MakeSampleBase();
