#pragma once
#include <map>

#include "base/Base.h"

// Somebody who plays without a pause, against the game's own server, so that nothing of the game is imitated here. He
// comes from the tutorial and builds what his jobs ask for and what is nearest to the next headquarters, trains,
// studies, claims what is to be claimed and empties his collectors. Whenever his army is complete, he goes to the next
// mission that he may begin, or to a rival. Each touch takes its time, and a battle as long as it lasts. He waits when
// there is nothing of this to do. He pays for nothing, and leaves events and families alone.
struct FirstHours {
    struct Level {
        int level = 1;
        int reached = 0;  // second
        int steps = 0, missions = 0, rivals = 0, lost = 0, jobs = 0;
        std::map<std::string, int> doing{}, waits{};  // what, and what for; seconds
    };
    // Who doesn't play without a pause comes so often a day, for half an hour.
    struct Session {
        int from = 0;  // second
        int headquarters = 0, begun = 0, battles = 0, left = 0, waited = 0;
    };
    List<Level> levels;
    List<Session> sessions;
    List<std::string> neverBuilt;   // allowed, but something else was always better
    List<std::string> battles;      // how each mission went
    Map<std::string, Json> armies;  // what he had when he first came to a mission
    int eachDay = 0;                // sessions; 0: he never stops
    bool isLucky = false;           // a lost mission counts as won, so that his armies don't depend on how hard it is
    int seconds = 0;                // all of them
    int longestWait = 0;            // without a single touch
    int thirdBuilder = 0;           // the second when he hired one; 0: never
    int blocked = 0;                // seconds with prizes that found no room: collectors stay full until they are spent

    int Waited() const;  // seconds

    // Every seed is another player.
    static FirstHours Play(int seconds, int seed = 1, int eachDay = 0, bool isLucky = false);
    // Writes what the missions are tried with, content/battles/armies/missions.json: of so many players who come three
    // times a day the army in the middle, and never a weaker one than at the mission before.
    static void MeasureArmies(int players);
    void Print() const;
    void PrintSessions() const;
    List<std::string> Mistakes() const;
};
