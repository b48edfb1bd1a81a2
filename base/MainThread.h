#pragma once
#include <functional>

// Web answers, files and sockets finish on threads of their own; the game itself runs on one. What they have to
// say is posted here and runs on the main thread, once a frame, in the order of posting.
struct MainThread {
    static void Post(std::function<void()> action);  // from any thread
    // Runs what was posted before this call. A failure ends only its own action.
    static void RunPosted();
    static bool IsCurrent();  // whether the caller is on the main thread: the one that runs what was posted
    static void Forget();     // drops what waits, for a restart inside the process
};

// Runs body(0) … body(count - 1) on all processors, in any order, and returns when the last one is done.
// The first failure reaches the caller, after the rest has ended.
void ParallelFor(int count, const std::function<void(int)>& body);
