#pragma once
#include <string>
#include <vector>

#include "engine/sound/Instrument.h"
#include "engine/sound/Recording.h"

namespace engine {
// Music as text: the chords of each part, bar by bar, and what every instrument plays to them.
//
//     { "tempo": 108, "form": "A A B A", "chords": { "A": "C Am F-G7 C", "B": "F C/E Dm7 G" }, "lines": [
//         { "instrument": "Bass", "low": "E2", "notes": "r f" },
//         { "instrument": "Guitar", "low": "G3", "step": 0.5, "notes": ". 1+2+3 . 1+2+3" },
//         { "instrument": "Flute", "step": 0.5, "notes": { "A": "E5 - G5 . | C6 - - -", "B": "" } } ] }
//
// Each word lasts one step of so many beats:
//     C#5  C4+E4     a note, several at once
//     1 2 3 …        the chord's notes, counted upwards from the line's lowest
//     r R f t        the chord's bass, the octave above it, its fifth, its third
//     x              a drum's stroke
//     x! C5?         louder, softer
//     -  .           held on, silence; "|" only helps the eye
// What is shorter than its part of the form begins again. "A2" is played like "A" where it has nothing of its own.
class Score {
public:
    static Score Read(const Json& description);     // fails with what is wrong
    static float Frequency(std::string_view note);  // "A4": 440; fails for anything else

    float Length() const { return length_; }  // seconds
    bool Repeats() const { return repeats_; }
    Recording Make(int rate = Recording::Rate) const;

private:
    struct Note {
        int line;
        float frequency, at, length, volume;
    };
    struct Writer;

    List<Instrument> players_;  // of each line, with its own volume and place
    std::vector<Note> notes_;
    float length_ = 0, hall_ = 1;
    bool repeats_ = true;
};
}  // namespace engine
