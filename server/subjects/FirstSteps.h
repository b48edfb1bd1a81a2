#pragma once
class ServerPlayer;

// The tutorial. A player usually has what it gives; who comes for the first time is led to it.
struct FirstSteps {
    static void Begin(ServerPlayer& player);
    static bool AreRunning(ServerPlayer& player);
    static void End(ServerPlayer& player);  // also of who skipped them: nothing is missing afterwards
};
