/*
 * Runs the countdown and makes the random names and numbers; the names are drawn from fixed lists
 * separated by commas.
 */
#include "game/data/records/DataHelpers.h"

FIELDS(Dimension, _width, _length)

void CountdownTimer::OnUpdate() {
    if (!_isCounting) return;
    _remainingTime -= Time::Delta();
    // An overshoot is dropped: with 0.1 seconds left and a frame of 0.25, StopTimer sets the rest
    // to 0 and it never reads -0.15.
    if (_remainingTime <= 0) StopTimer();
}

std::string DataMock::GetRandomNameFromString(const std::string& names) {
    // Empty pieces are left out, so "a,,b," draws from a and b. At least one name has to remain to
    // be drawn.
    auto pieces = Split(names, ',').Where([](auto& piece) { return !piece.empty(); });
    return std::string(ListExtensions::Random(pieces));
}
std::string DataMock::GetRandomPlayerName() {
    return GetRandomNameFromString("Aron,Bela,Ciro,Dana,Egon,Fria,Goran,Hela,Ivo,Jana,Kiri");
}
std::string DataMock::GetRandomSquadName() {
    return GetRandomNameFromString("Ravens,Anvils,Comets,Harbour,Lanterns,Nomads,Otters,Pilots,Quarry,Rooks,Sparks");
}
List<int> DataMock::GetRandomNumbers(int elementCount, int randomResultsCount) {
    List<int> left, drawn;
    for (int i = 0; i < elementCount; i++) left.Add(i);
    // Each number drawn is taken out of the rest, so none comes twice: 3 out of 5 are drawn from
    // 5, then 4, then 3 numbers. randomResultsCount must not be above elementCount, or the numbers
    // run out before the loop ends.
    while (drawn.Count() < randomResultsCount) {
        int place = Random::Shared().Range(0, left.Count());
        drawn.Add(left[place]);
        left.RemoveAt(place);
    }
    return drawn;
}
