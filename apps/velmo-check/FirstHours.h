#pragma once
#include <map>

#include "base/Base.h"

// A greedy player with the game's own rules and numbers: builds what is nearest to the next headquarters, wins a
// mission every three minutes, then beats rivals, claims all jobs and never sleeps. What such a player waits for,
// everybody waits for.
struct FirstHours {
    struct Level {
        int level = 1;
        int reached = 0;  // second
        int steps = 0, missions = 0, jobs = 0;
        int idle = 0;                        // builder seconds
        std::map<std::string, int> waits{};  // what for; seconds
    };
    List<Level> levels;
    List<std::string> neverBuilt;  // allowed, but something else was always better
    int stuck = 0;                 // seconds without anything to do, to pay or to wait for
    int seconds = 0;               // all of them
    int thirdBuilder = 0;          // the second when the sapphires for one were together; 0: never

    int WaitedForBuilders() const;  // seconds when all were busy

    static FirstHours Play(int seconds);
    void Print() const;
    List<std::string> Mistakes() const;
};
