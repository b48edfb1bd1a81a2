/*
 * Reads a piece of music from JSON into a flat list of notes and renders that list to stereo
 * samples. Read has a Writer lay out the form and its chords in beats first, then runs each line
 * over them, turning beats into seconds and words into frequencies. Make plays notes that are
 * alike once, adds them wherever they stand, then adds the echoes and brings the whole to one
 * loudness. A piece that repeats is a ring: what sounds past its end is heard at its beginning.
 */
#include "engine/sound/Score.h"

#include <array>
#include <cmath>
#include <map>

#include "base/Numbers.h"
#include "base/Text.h"

namespace engine {
constexpr float MaximumLength = 300;

// ---- Notes and chords ---------------------------------------------------------------------------------------------

// Takes the letter of a note, and its sharp or flat, off the front: half tones above C.
static int TakeTone(std::string_view& text) {
    static constexpr int steps[] = {9, 11, 0, 2, 4, 5, 7};  // A to G
    if (text.empty() || text[0] < 'A' || text[0] > 'G') throw Error("there is no note " + std::string(text));
    int tone = steps[text[0] - 'A'];
    text.remove_prefix(1);
    for (; !text.empty() && (text[0] == '#' || text[0] == 'b'); text.remove_prefix(1)) tone += text[0] == '#' ? 1 : -1;
    return tone;
}

// Half tones above C0.
static int PitchOf(std::string_view note) {
    std::string_view rest = note;
    int tone = TakeTone(rest);
    auto octave = ParseInt(rest);
    if (!octave || *octave < 0 || *octave > 9) throw Error("there is no note " + std::string(note));
    return tone + *octave * 12;
}
// 57 is A4: 9 half tones for the A and 4 * 12 for the octave. Twelve more double the frequency.
static float FrequencyOf(int pitch) { return 440 * std::pow(2.0f, float(pitch - 57) / 12); }
float Score::Frequency(std::string_view note) { return FrequencyOf(PitchOf(note)); }

namespace {
struct Chord {
    List<int> tones;  // half tones above C: root, third, fifth …
    int bass = 0;
    float at = 0;  // beats
};

// The bass is the root until a slash names another. "C/E" leaves "/E" after the root, so the kind
// is the empty name, a major chord, with tones 0, 4, 7 and bass 4. "Am7" gives 9, 12, 16, 19.
Chord ReadChord(std::string_view name) {
    static const std::map<std::string_view, List<int>> kinds = {
        {"", {0, 4, 7}},         {"m", {0, 3, 7}},      {"7", {0, 4, 7, 10}}, {"m7", {0, 3, 7, 10}},
        {"maj7", {0, 4, 7, 11}}, {"6", {0, 4, 7, 9}},   {"m6", {0, 3, 7, 9}}, {"add9", {0, 4, 7, 14}},
        {"sus4", {0, 5, 7}},     {"sus2", {0, 2, 7}},   {"dim", {0, 3, 6}},   {"aug", {0, 4, 8}},
        {"m7b5", {0, 3, 6, 10}}, {"dim7", {0, 3, 6, 9}}};
    std::string_view rest = name;
    Chord chord;
    chord.bass = TakeTone(rest);
    size_t bar = rest.find('/');
    auto kind = kinds.find(rest.substr(0, bar));
    if (kind == kinds.end()) throw Error("there is no chord " + std::string(name));
    for (int step : kind->second) chord.tones.Add(chord.bass + step);
    if (bar != rest.npos) {
        rest.remove_prefix(bar + 1);
        chord.bass = TakeTone(rest);
    }
    return chord;
}

// The nearest pitch of this tone at or above `lowest`. 12 is added because % keeps the sign: from
// E2, 28, to a C, -28 % 12 is -4, which becomes 8 and leads to 36, C3.
int Above(int lowest, int tone) { return lowest + ((tone - lowest) % 12 + 12) % 12; }

// "r", "f", "3": a note of the chord, from the line's lowest on.
int ChordNote(const Chord& chord, int lowest, char word) {
    switch (word) {
        case 'r':
            return Above(lowest, chord.bass);
        case 'R':
            return Above(lowest, chord.bass) + 12;
        case 't':
            return Above(lowest, chord.tones[1]);
        case 'f':
            return Above(lowest, chord.tones[2]);
    }
    List<int> notes;
    for (int tone : chord.tones) notes.Add(Above(lowest, tone));
    std::sort(notes.begin(), notes.end());
    // Numbers beyond the chord's notes go on an octave higher. For C from G3, 43, the sorted notes
    // are 43, 48, 52; "4" has index 3, so it is the first again plus 12: 55, G4.
    int index = word - '1';
    return notes[index % notes.Count()] + index / notes.Count() * 12;
}
}  // namespace

// ---- Reading ------------------------------------------------------------------------------------------------------

struct Score::Writer {
    struct Part {
        std::string name;
        float from, to;  // beats
    };
    Score& score;
    List<Part> parts;
    List<Chord> chords;
    float beat = 0.5f, swing = 0, bar = 4;  // seconds, part of a beat, beats

    static std::string Own(const Json& json, const std::string& part) {
        if (!json.IsObject()) return json.Text();
        return json[json.Has(part) ? part : part.substr(0, 1)].Text();
    }

    // Parts follow one another without gaps, and `chords` grows in order of time, which
    // FrequencyFor relies on. A part that comes twice in the form lays its chords down twice.
    void ReadForm(const Json& json) {
        float at = 0;
        for (auto& name : Split(json["form"].Text("A"), ' ', true)) {
            Part part{name, at, at};
            for (auto& word : Split(Own(json["chords"], name), ' ', true)) {
                if (word == "|") continue;
                auto halves = Split(word, '-');
                for (auto& half : halves) {
                    chords.Add(ReadChord(half));
                    chords.Last().at = part.to;
                    part.to += bar / float(halves.Count());
                }
            }
            if (part.to == at) throw Error("the part " + name + " has no chords");
            parts.Add(part);
            at = part.to;
        }
    }

    // The second half of each beat comes late when the music swings.
    float Seconds(float at) const {
        // Whole beats stay where they are; only the inside of a beat is stretched. With a swing of
        // 0.2 its middle lies at 0.6, so at tempo 120 beat 2.5 comes at 2.6 * 0.5 = 1.3 seconds,
        // not at 1.25.
        float whole = std::floor(at), part = at - whole, half = 0.5f + swing / 2;
        return (whole + (part < 0.5f ? part * 2 * half : half + (part - 0.5f) * 2 * (1 - half))) * beat;
    }
    // Nobody plays every note alike: the first of a bar is the firmest, those between the beats are light.
    float Weight(float at) const {
        float within = std::fmod(at, bar);
        return within < 0.01f ? 1 : std::fabs(within - std::round(within)) < 0.01f ? 0.88f : 0.76f;
    }

    float FrequencyFor(const std::string& word, int line, int lowest, float at) const {
        if (word == "x") return score.players_[line].pitch;
        if (word.size() > 1) return FrequencyOf(PitchOf(word));
        if (!Contains("rRft123456789", word)) throw Error("there is no note " + word);
        // The last chord that has begun counts. The 0.01 makes up for rounding, as `at` is a sum
        // of many steps.
        const Chord* chord = &chords[0];
        for (auto& next : chords)
            if (next.at <= at + 0.01f) chord = &next;
        return FrequencyOf(ChordNote(*chord, lowest, word[0]));
    }

    void ReadLine(const Json& json) {
        int line = score.players_.Count();
        Instrument player = Instrument::Find(json["instrument"].Text());
        player.volume *= json["volume"].Float(1);
        player.pan = json["pan"].Float(player.pan);
        score.players_.Add(player);
        int lowest = PitchOf(json["low"].Text("C4"));
        float step = std::max(json["step"].Float(1), 0.05f);
        // The first of the notes that a "-" holds on. It starts behind the notes of earlier lines,
        // so this line can't lengthen them, and it outlives the parts, so a "-" that opens one can
        // hold on what ended the last.
        size_t sounding = score.notes_.size();
        for (auto& part : parts) {
            auto words = Split(Own(json["notes"], part.name), ' ', true);
            words.RemoveAll([](auto& word) { return word == "|"; });
            if (words.Empty()) continue;
            int next = 0;
            for (float at = part.from; at < part.to - 0.01f; at += step) {
                std::string word = words[next++ % words.Count()];
                if (word == "-") {
                    for (size_t i = sounding; i < score.notes_.size(); i++)
                        score.notes_[i].length = Seconds(at + step) - score.notes_[i].at;
                    continue;
                }
                // Set before the check for silence, so that after a "." there is nothing left for
                // a "-" to hold.
                sounding = score.notes_.size();
                if (word == ".") continue;
                float loud = Weight(at);
                if (word.back() == '!') loud *= 1.35f;
                if (word.back() == '?') loud *= 0.55f;
                if (word.back() == '!' || word.back() == '?') word.pop_back();
                for (auto& note : Split(word, '+'))
                    score.notes_.push_back({line, FrequencyFor(note, line, lowest, at), Seconds(at),
                                            Seconds(at + step) - Seconds(at), loud});
            }
        }
    }
};

Score Score::Read(const Json& json) {
    Score score;
    Writer writer{score};
    writer.beat = 60 / Clamp(json["tempo"].Float(90), 20, 400);
    writer.swing = Clamp(json["swing"].Float(), 0, 0.6f);
    writer.bar = Clamp(json["beats"].Float(4), 1, 16);
    // Needs `bar`, and the lines need its parts and chords, so the order here is fixed.
    writer.ReadForm(json);
    score.length_ = writer.parts.Last().to * writer.beat;
    if (score.length_ > MaximumLength) throw Error("music lasts up to 300 seconds");
    for (auto& line : json["lines"].Items()) writer.ReadLine(line);
    if (score.notes_.empty()) throw Error("music needs notes");
    score.hall_ = Clamp(json["hall"].Float(1), 0, 3);
    score.repeats_ = !json["once"].Bool();
    if (!score.repeats_) score.length_ += 2;
    return score;
}

// ---- Playing ------------------------------------------------------------------------------------------------------

namespace {
struct Sides {
    std::vector<float> left, right, hall;
};

// Goes round at the end of the buffer, as often as a long note needs it. Make cuts the notes of a
// piece that doesn't repeat, so there nothing comes round.
void Add(Sides& all, const std::vector<float>& note, size_t at, float left, float right, float hall) {
    size_t length = all.left.size();
    for (size_t done = 0; done < note.size();) {
        size_t first = (at + done) % length, count = std::min(note.size() - done, length - first);
        const float* from = note.data() + done;
        float *l = all.left.data() + first, *r = all.right.data() + first, *h = all.hall.data() + first;
        for (size_t i = 0; i < count; i++) {
            l[i] += from[i] * left;
            r[i] += from[i] * right;
            h[i] += from[i] * hall;
        }
        done += count;
    }
}

// The room that they play in: echoes that go round between eight walls and lose their brightness on the way. Half of
// the frames are enough for it.
class Hall {
public:
    explicit Hall(int rate) {
        // Scaled to half of `rate`, as Hear gets one sample for two frames: 547 stays 547 at 44100
        // and becomes 99 at 8000.
        static constexpr int lengths[] = {547, 641, 757, 877, 1009, 1151, 1297, 1453};  // frames at 22050 Hz
        for (size_t i = 0; i < walls_.size(); i++) {
            size_t length = size_t(lengths[i] * int64_t(rate) / Recording::Rate);
            walls_[i].echo.resize(std::max<size_t>(length, 1));
            // One trip takes length * 2 / rate seconds, and after `Lasts` seconds a thousandth is
            // left. For 547 at 44100 that is 0.025 seconds and a factor of about 0.9.
            walls_[i].left = std::pow(0.001f, float(length) * 2 / float(rate) / Lasts);
        }
    }
    void Hear(float sample, float& left, float& right) {
        std::array<float, 8> heard;
        float sum = 0;
        for (size_t i = 0; i < walls_.size(); i++) {
            Wall& wall = walls_[i];
            wall.dull += (wall.echo[wall.at] - wall.dull) * 0.62f;
            heard[i] = wall.dull * wall.left;
            sum += heard[i];
        }
        // A quarter of the sum, which is twice the mean of eight, taken from each wall mixes them
        // without adding or losing energy. Only `left` and the dulling make the echoes fade; a
        // bigger factor could let them grow.
        sum *= 0.25f;
        for (size_t i = 0; i < walls_.size(); i++) {
            Wall& wall = walls_[i];
            wall.echo[wall.at] = sample + heard[i] - sum;
            if (++wall.at == wall.echo.size()) wall.at = 0;
        }
        left = heard[0] - heard[2] + heard[4] - heard[6];
        right = heard[1] - heard[3] + heard[5] - heard[7];
    }

private:
    static constexpr float Lasts = 1.7f;  // seconds
    struct Wall {
        std::vector<float> echo;
        size_t at = 0;
        float left = 0, dull = 0;
    };
    std::array<Wall, 8> walls_;
};

void AddHall(Sides& all, int rate, bool repeats) {
    Hall hall(rate);
    // Two seconds of the end fill the echoes, a little more than `Lasts`. Both lengths are even,
    // so frames are taken in pairs; the last of an odd number gets no echo.
    size_t length = all.left.size() & ~size_t(1), before = std::min(length, size_t(rate) * 2);
    float left = 0, right = 0, nextLeft, nextRight;
    // What repeats begins with the echoes of its end.
    if (repeats)
        for (size_t i = length - before; i < length; i += 2) hall.Hear(all.hall[i] + all.hall[i + 1], left, right);
    for (size_t i = 0; i < length; i += 2) {
        hall.Hear(all.hall[i] + all.hall[i + 1], nextLeft, nextRight);
        all.left[i] += (left + nextLeft) / 2;
        all.right[i] += (right + nextRight) / 2;
        all.left[i + 1] += left = nextLeft;
        all.right[i + 1] += right = nextRight;
    }
}

// How loud it seems: ears hardly count what is deep, and what is quiet beside the rest doesn't count either.
float LoudnessOf(const Sides& all, int rate) {
    float high = 1 - std::exp(-2 * Pi * 1500 / float(rate)), deep = 1 - std::exp(-2 * Pi * 60 / float(rate));
    std::vector<float> powers;
    size_t length = all.left.size(), block = std::max<size_t>(size_t(rate) * 2 / 5, 1);
    for (size_t first = 0; first + block <= length; first += block) {
        float power = 0;
        for (auto* side : {&all.left, &all.right}) {
            float dull = (*side)[first], low = dull;
            for (size_t i = first; i < first + block; i++) {
                float sample = (*side)[i];
                dull += (sample - dull) * high;
                sample += (sample - dull) * 0.585f;
                low += (sample - low) * deep;
                power += (sample - low) * (sample - low);
            }
        }
        powers.push_back(power / float(block));
    }
    auto mean = [&](float from) {
        float sum = 0, count = 0;
        for (float power : powers)
            if (power >= from) sum += power, count++;
        return count > 0 ? sum / count : 0;
    };
    // First the mean of all blocks of 0.4 seconds, then that of the blocks with at least a tenth
    // of it. Powers of 1, 1 and 0.01 have the mean 0.67, so the limit is 0.067, the quiet one
    // drops out and the result is 1.
    return std::sqrt(mean(mean(0) / 10));
}

int16_t Rounded(float sample) {
    constexpr float Free = 0.65f, Most = 0.86f;  // what is louder is held back softly
    float loud = std::fabs(sample);
    // The curve leaves 0.65 without a kink and nears 0.86: a sample of 1 becomes about 0.85.
    // However loud the sum is, it fits into 16 bits.
    if (loud > Free) loud = Free + (Most - Free) * std::tanh((loud - Free) / (Most - Free));
    return int16_t(std::copysign(loud, sample) * 32767);
}
}  // namespace

Recording Score::Make(int rate) const {
    size_t length = std::max<size_t>(size_t(length_ * float(rate)), 2);
    Sides all{std::vector<float>(length), std::vector<float>(length), std::vector<float>(length)};
    // The same note is played once, and heard wherever it stands.
    std::map<std::tuple<int, float, int>, std::vector<const Note*>> alike;
    // Lengths that agree in whole 200ths of a second count as the same, since sums of steps differ
    // by rounding. The first of them is what gets played.
    for (auto& note : notes_) alike[{note.line, note.frequency, int(note.length * 200)}].push_back(&note);
    for (auto& [key, notes] : alike) {
        const Instrument& player = players_[notes[0]->line];
        std::vector<float> samples = player.Play(notes[0]->frequency, notes[0]->length, rate);
        for (const Note* note : notes) {
            size_t at = size_t(note->at * float(rate));
            // This shortens the shared samples for the later notes too, which works because the
            // notes of a line stand in order of time: the later ones have no more room.
            if (!repeats_ && at + samples.size() > length) samples.resize(length - at);
            float loud = player.volume * note->volume;
            Add(all, samples, at, loud * std::min(1 - player.pan, 1.0f), loud * std::min(1 + player.pan, 1.0f),
                loud * player.room * hall_ * 0.25f);
        }
    }
    AddHall(all, rate, repeats_);

    constexpr float Wanted = 0.14f;  // all pieces are equally loud: -18 LUFS
    float gain = Wanted / std::max(LoudnessOf(all, rate), 1e-4f);
    Recording recording{std::vector<int16_t>(length * 2), 2};
    for (size_t i = 0; i < length; i++) {
        recording.samples[i * 2] = Rounded(all.left[i] * gain);
        recording.samples[i * 2 + 1] = Rounded(all.right[i] * gain);
    }
    return recording;
}
}  // namespace engine
