/*
 * Reads a model written as text, one command to a line, and fills a ModelDraft with parts made of
 * triangles. Cut splits a file into lines of words and notes where its blocks end; Reader then
 * runs the lines in order and enters blocks and calls with a Context that carries place, part and
 * swapped colours inward. Shape lines go to the ShapeBuilder of the current part. Colours and
 * defined shapes are shared by all files of one reading, so the palette and the kit have to run
 * before the model. Mistakes in the text throw an Error with file and line.
 */
#include "engine/draw/ModelText.h"

#include <charconv>
#include <sstream>
#include <unordered_map>

#include "base/Fraction.h"
#include "engine/content/Content.h"

namespace engine {
namespace {

std::string PathOf(const std::string& name) { return "models/" + name + ".model"; }

// `file` points into the Script that owns the line, so a Line must not outlive its Script.
struct Line {
    const std::string* file;
    int number;
    std::vector<std::string> words;
    size_t end = 0;  // of a block: the line with its "end"
};

// Lives behind a shared_ptr and stays where it is, because its lines point at `file`. Nothing is
// added after Cut, so references to lines hold while they run.
struct Script {
    std::string file;
    std::vector<Line> lines;
};

[[noreturn]] void Fail(const Line& line, const std::string& what) {
    throw Error(*line.file + ":" + std::to_string(line.number) + ": " + what);
}

// Has to name the same words that Block handles: Cut pairs them with "end" by this list, and Block
// treats a word it does not know like "around".
bool OpensBlock(const std::string& word) {
    for (const char* block : {"part", "in", "group", "repeat", "around", "mirror", "level", "define"})
        if (word == block) return true;
    return false;
}

std::shared_ptr<Script> Cut(const std::string& text, const std::string& file) {
    auto script = std::make_shared<Script>();
    script->file = file;
    std::istringstream in(text);
    std::string row;
    std::vector<size_t> open;
    // Blank rows and comments are counted though not stored, so that messages give the row in the
    // file.
    for (int number = 1; std::getline(in, row); number++) {
        if (size_t comment = row.find("//"); comment != std::string::npos) row.resize(comment);
        Line line{&script->file, number, {}, 0};
        std::istringstream words(row);
        for (std::string word; words >> word;) line.words.push_back(word);
        if (line.words.empty()) continue;
        if (line.words[0] == "end") {
            if (open.empty()) Fail(line, "\"end\" without a block");
            // The "end" is stored just below, so the present count is its index. Because it is
            // kept as a line, even an empty block has a line after its first.
            script->lines[open.back()].end = script->lines.size();
            open.pop_back();
        } else if (OpensBlock(line.words[0])) {
            if (open.size() > 30) Fail(line, "too many blocks within each other");
            open.push_back(script->lines.size());
        }
        script->lines.push_back(std::move(line));
    }
    if (!open.empty())
        Fail(script->lines[open.back()], "the block \"" + script->lines[open.back()].words[0] + "\" has no \"end\"");
    return script;
}

// Shapes that any model may call, and the colours of the theme.
struct Definitions {
    // A stretch of lines that is run anew at each call. Holding the Script keeps those lines alive
    // after their file has been read.
    struct Shape {
        std::shared_ptr<Script> script;
        size_t from = 0, to = 0;
    };
    std::unordered_map<std::string, Shape> shapes;
    std::unordered_map<std::string, Paint> colors;
};

class Reader {
public:
    Reader(ModelDraft& model, int level, float detail) : model_(model), level_(std::max(level, 1)), detail_(detail) {}

    // A missing file is no error here, unlike in a "use" line. No part exists yet while these
    // files run, so they can define shapes and colours but not draw.
    void Use(const std::string& name) {
        std::string path = PathOf(name);
        if (!Content::Has(path)) return;
        model_.files.push_back(path);
        std::shared_ptr<Script> script = Cut(Content::ReadText(path), path);
        Run(script, 0, script->lines.size(), {});
    }

    void Read(const std::string& text, const std::string& file) {
        std::shared_ptr<Script> script = Cut(text, file);
        // Part 0 takes what stands outside any "part" block and has neither name nor parent.
        // parts_ and model_.parts grow together, so one index fits both.
        parts_.push_back({});
        model_.parts.push_back({"", -1, {}, {}, {}});
        Run(script, 0, script->lines.size(), {});
        // Handed over only after the last line, because an "in" block may add to an earlier part
        // at any time.
        for (size_t i = 0; i < parts_.size(); i++) model_.parts[i].corners = std::move(parts_[i].corners);
    }

private:
    // Where and how the following shapes are drawn.
    struct Context {
        // A Context is copied on the way into a block or call, so what is changed inside ends with
        // it.
        Matrix4 place;  // within the part
        size_t part = 0;
        // Blocks, calls and used files count alike.
        int depth = 0;
        std::vector<std::pair<std::string, std::string>> paints;
    };
    struct Options {
        std::vector<float> numbers;  // before the first word
        std::unordered_map<std::string, std::vector<std::string>> words;
        bool Has(const std::string& key) const { return words.contains(key); }
    };

    // "1/1.2/1.5" means: 1 at level 1, 1.2 at level 2, 1.5 from level 3 on.
    std::string AtLevel(const std::string& word) {
        if (word.find('/') == std::string::npos) return word;
        std::vector<std::string> choices(1);
        for (char c : word)
            if (c == '/')
                choices.emplace_back();
            else
                choices.back() += c;
        // Three choices mean that at least 3 levels differ.
        model_.levels = std::max(model_.levels, int(choices.size()));
        // Levels past the last choice keep it: at level 5, "1/1.2/1.5" gives the third, 1.5.
        return choices[std::min(choices.size(), size_t(level_)) - 1];
    }

    // The whole word has to be a number, so "2x" is none. NaN is refused too, since its comparison
    // with the limit is false.
    bool Number(const std::string& word, float& value) {
        std::string text = AtLevel(word);
        auto [end, error] = ReadFraction(text.data(), text.data() + text.size(), value);
        return error == std::errc() && end == text.data() + text.size() && std::fabs(value) <= 1000;
    }
    float Need(const Line& line, const std::string& word) {
        float value = 0;
        if (!Number(word, value)) Fail(line, "\"" + word + "\" should be a number from -1000 to 1000");
        return value;
    }

    Options Take(const Line& line, size_t from, std::initializer_list<const char*> known) {
        Options options;
        size_t i = from;
        // Stops at the first word that is no number within the limit, so 2000 is taken for a key
        // and reported as an unknown word.
        for (float value = 0; i < line.words.size() && Number(line.words[i], value); i++)
            options.numbers.push_back(value);
        while (i < line.words.size()) {
            const std::string& key = line.words[i++];
            bool isKnown = false;
            for (const char* each : known) isKnown |= key == each;
            for (const char* each : {"at", "turn", "scale"}) isKnown |= key == each;
            if (!isKnown) Fail(line, "unknown word \"" + key + "\"");
            // A key given twice gathers its values in one list: "at 1 2 3 at 4 5 6" has six
            // numbers and is refused in Placed. Values run up to the next key, so a colour named
            // like a key cannot be one.
            std::vector<std::string>& values = options.words[key];
            auto isKey = [&](const std::string& word) {
                for (const char* each : known)
                    if (word == each) return true;
                return word == "at" || word == "turn" || word == "scale";
            };
            while (i < line.words.size() && !isKey(line.words[i])) values.push_back(line.words[i++]);
        }
        return options;
    }

    float Value(const Line& line, const Options& options, const char* key, float otherwise) {
        auto found = options.words.find(key);
        if (found == options.words.end()) return otherwise;
        if (found->second.size() != 1) Fail(line, std::string("\"") + key + "\" wants one number");
        return Need(line, found->second[0]);
    }

    Vector3 Triple(const Line& line, const Options& options, const char* key, Vector3 otherwise) {
        auto found = options.words.find(key);
        if (found == options.words.end()) return otherwise;
        const auto& words = found->second;
        bool turn = std::string_view(key) == "turn";
        // A single number is a turn about y, or for other keys the same value on the three axes:
        // "scale 2" means 2 2 2.
        if (words.size() == 1) {
            float v = Need(line, words[0]);
            return turn ? Vector3{0, v, 0} : Vector3{v, v, v};
        }
        if (words.size() != 3)
            Fail(line, std::string("\"") + key + "\" wants " +
                           (turn || *key == 's' ? "one or three numbers" : "three numbers"));
        return {Need(line, words[0]), Need(line, words[1]), Need(line, words[2])};
    }

    Matrix4 Placed(const Line& line, const Options& options) {
        if (auto at = options.words.find("at"); at != options.words.end() && at->second.size() != 3)
            Fail(line, "\"at\" wants three numbers");
        return Matrix4::Placement(Triple(line, options, "at", {}), Quaternion::Euler(Triple(line, options, "turn", {})),
                                  Triple(line, options, "scale", Vector3::One));
    }

    // A plain name must come from a colour line that has already run. A value with # has an empty
    // mask, so it brings neither glow nor scheme.
    Paint PaintOf(const Line& line, const Context& context, std::string name) {
        name = AtLevel(name);
        for (size_t i = context.paints.size(); i-- > 0;)
            if (context.paints[i].first == name) name = context.paints[i].second;
        if (name.starts_with('#')) {
            Paint paint;
            if (!Color::TryParse(name, paint.color)) Fail(line, "\"" + name + "\" is no colour: write #RRGGBB");
            return paint;
        }
        auto found = known_.colors.find(name);
        if (found == known_.colors.end()) Fail(line, "unknown colour \"" + name + "\"");
        return found->second;
    }

    void Run(std::shared_ptr<Script> script, size_t from, size_t to, const Context& context) {
        // Stops a shape that calls itself. The line at `from` exists even for an empty block,
        // whose "end" stands there.
        if (context.depth > 40) Fail(script->lines[from], "shapes call each other without end");
        for (size_t i = from; i < to; i++) {
            const Line& line = script->lines[i];
            const std::string& word = line.words[0];
            // Counts lines as they run, repetitions included: two repeats of 200 within each other
            // around one shape take 1 + 200 + 40000 steps, while a third repeat would go far over.
            if (++steps_ > 200000) Fail(line, "the model is too large");
            if (OpensBlock(word)) {
                Block(script, i, context);
                // Goes to the "end", which the loop then steps over, whether or not Block ran what
                // is inside.
                i = line.end;
            } else if (word == "use") {
                // Without slash or dot the name stands for a file directly in models/.
                if (line.words.size() != 2 || line.words[1].find_first_of("/.") != std::string::npos)
                    Fail(line, "\"use\" wants the name of a model file");
                if (!Content::Has(PathOf(line.words[1]))) Fail(line, "no model file \"" + line.words[1] + "\"");
                // Checked before reading, so files that use each other stop here well ahead of the
                // limit of 40. Blocks around the "use" count as well.
                if (context.depth > 8) Fail(line, "files use each other without end");
                model_.files.push_back(PathOf(line.words[1]));
                std::shared_ptr<Script> other = Cut(Content::ReadText(model_.files.back()), model_.files.back());
                // The file draws at the place of the "use", into the same part and with the same
                // swapped colours.
                Context inner = context;
                inner.depth++;
                Run(other, 0, other->lines.size(), inner);
            } else if (word == "colour" || word == "color") {
                DefineColor(line);
            } else if (auto shape = known_.shapes.find(word); shape != known_.shapes.end()) {
                // Looked up before the built-in shapes, so a definition called "box" takes the
                // place of the box.
                Call(line, shape->second, context);
            } else {
                Shape(line, context);
            }
        }
    }

    void DefineColor(const Line& line) {
        if (line.words.size() < 3) Fail(line, "write: colour NAME #RRGGBB, then perhaps \"glow 1\" or \"scheme 1\"");
        Paint paint;
        std::string value = AtLevel(line.words[2]);
        if (!Color::TryParse(value, paint.color)) {
            // The name of an earlier colour copies its whole paint, with glow and scheme, which
            // the words after it can then change.
            auto other = known_.colors.find(value);
            if (other == known_.colors.end()) Fail(line, "\"" + line.words[2] + "\" is no colour: write #RRGGBB");
            paint = other->second;
        }
        Options options = Take(line, 3, {"glow", "scheme"});
        paint.mask.a = uint8_t(Clamp01(Value(line, options, "glow", float(paint.mask.a) / 255)) * 255);
        int scheme = int(Value(line, options, "scheme", 0));
        // Fills one channel of the mask and leaves the others as they were copied; other numbers
        // change nothing.
        if (scheme == 1) paint.mask.r = 255;
        if (scheme == 2) paint.mask.g = 255;
        if (scheme == 3) paint.mask.b = 255;
        // A later line of the same name replaces the colour, so a model can change the palette for
        // shapes that follow. Those already built keep their paint.
        known_.colors[line.words[1]] = paint;
    }

    void Block(const std::shared_ptr<Script>& script, size_t at, const Context& context) {
        const Line& line = script->lines[at];
        const std::string& word = line.words[0];
        size_t from = at + 1, to = line.end;
        Context inner = context;
        inner.depth++;
        if (word == "define") {
            if (line.words.size() != 2) Fail(line, "write: define NAME");
            // Nothing is drawn yet. What is inside is first checked when a call runs it, apart
            // from the pairing of its blocks.
            known_.shapes[line.words[1]] = {script, from, to};
        } else if (word == "level") {
            if (line.words.size() != 2) Fail(line, "write: level 2, level 2-4 or level 3+");
            const std::string& range = line.words[1];
            int low = 0, high = 0;
            auto [rest, error] = std::from_chars(range.data(), range.data() + range.size(), low);
            // A single number is a range of one level, unless "+" or a second number widens it.
            high = low;
            if (error != std::errc() || low < 1 || low > 100) Fail(line, "\"" + range + "\" is no level");
            std::string_view more(rest, size_t(range.data() + range.size() - rest));
            if (more == "+")
                high = 1000;
            else if (more.starts_with('-'))
                std::from_chars(more.data() + 1, more.data() + more.size(), high);
            else if (!more.empty())
                Fail(line, "\"" + range + "\" is no level");
            // The count has to reach the level at which the picture changes for the last time:
            // "level 3+" asks for 3, but "level 2-4" for 5, where the block is gone again.
            model_.levels = std::max(model_.levels, high == 1000 ? low : std::min(high + 1, 100));  // it ends there
            if (level_ >= low && level_ <= high) Run(script, from, to, inner);
        } else if (word == "part") {
            if (line.words.size() < 2) Fail(line, "write: part NAME, then perhaps \"at\" and three numbers");
            Options options = Take(line, 2, {});
            // Part 0 comes with Read, so parts_ is empty only while the palette and the kit run.
            if (parts_.empty() || parts_.size() > 200) Fail(line, "too many parts");
            // The part's own place becomes its transform, so that it turns about its origin.
            Vector3 position = context.place.Point(Triple(line, options, "at", {}));
            Vector3 x = context.place.Direction(Vector3::Right), y = context.place.Direction(Vector3::Up),
                    z = context.place.Direction(Vector3::Forward);
            // A rotation cannot hold a mirror, so a mirrored place becomes a negative x scale,
            // whichever axis was mirrored. If it was z, Look turns the part half around, which
            // also flips x, and the minus turns x back.
            bool mirrored = Dot(Cross(x, y), z) < 0;
            Quaternion turned = Quaternion::Look(z, y) * Quaternion::Euler(Triple(line, options, "turn", {}));
            Vector3 scale = Triple(line, options, "scale", Vector3::One) *
                            Vector3{mirrored ? -x.Length() : x.Length(), y.Length(), z.Length()};
            model_.parts.push_back({line.words[1], int(context.part), position, turned, {}});
            // The builder pushed next gets this index, the same as the entry just added to the
            // model. The parent is named by its index and so stands before its children.
            inner.part = parts_.size();
            parts_.push_back({});
            // Position and turn have gone into the part's transform; used here again they would
            // count twice. Only the scale has to be applied to the corners.
            inner.place = Matrix4::Placement({}, {}, scale);
            frames_.resize(parts_.size());
            frames_.back() = inner.place;
            Run(script, from, to, inner);
        } else if (word == "in") {
            auto part = std::find_if(model_.parts.begin(), model_.parts.end(), [&](const ModelDraft::Part& each) {
                return line.words.size() == 2 && each.name == line.words[1];
            });
            if (part == model_.parts.end()) Fail(line, "\"in\" wants the name of a part that stands above");
            // Goes back to that part with its scale alone, so groups and repeats around the "in"
            // do not move what it draws, while swapped colours still hold. Of several parts with
            // one name the first is taken.
            inner.part = size_t(part - model_.parts.begin());
            inner.place = frames_[inner.part];
            Run(script, from, to, inner);
        } else if (word == "group") {
            inner.place = context.place * Placed(line, Take(line, 1, {}));
            Run(script, from, to, inner);
        } else if (word == "mirror") {
            std::string axis = line.words.size() == 2 ? line.words[1] : "";
            if (axis != "x" && axis != "z" && axis != "xz") Fail(line, "write: mirror x, mirror z or mirror xz");
            for (int i = 0; i < (axis == "xz" ? 4 : 2); i++) {
                // The first copy is the plain one. For xz the two bits of i give the four cases
                // none, x, z and both. Face puts the winding right for mirrored places.
                bool x = axis == "z" ? false : i & 1, z = axis == "z" ? i & 1 : i & 2;
                inner.place = context.place * Matrix4::Placement({}, {}, {x ? -1.f : 1.f, 1, z ? -1.f : 1.f});
                Run(script, from, to, inner);
            }
        } else {  // repeat, around
            Options options = Take(line, 1, {"step"});
            if (options.numbers.size() != 1 || options.numbers[0] < 0 || options.numbers[0] > 200)
                Fail(line, "\"" + word + "\" wants a number up to 200");
            // Fractions are cut off, so 2.9 makes two copies; 0 makes none.
            int count = int(options.numbers[0]);
            // For "around", "at" and "turn" mean the centre and the arc, so they must not move the
            // single copy as well.
            Matrix4 first = Placed(line, word == "repeat" ? options : Options());
            Vector3 step = Triple(line, options, "step", {});
            float turn = options.Has("turn") && word == "around" ? Triple(line, options, "turn", {}).y : 360;
            for (int i = 0; i < count; i++) {
                // A repeat steps outside the copy's own turn and scale, so turned things still
                // walk along `step`. "around" leaves the end of the arc free, so that a full
                // circle does not double its first copy: 4 copies stand at 0, 90, 180 and 270
                // degrees, and 3 with "turn 90" at 0, 30 and 60.
                Matrix4 next = word == "repeat"
                                   ? Matrix4::Placement(step * float(i), {}) * first
                                   : Matrix4::Placement(Triple(line, options, "at", {}),
                                                        Quaternion::Euler(0, turn * float(i) / float(count), 0));
                inner.place = context.place * next;
                Run(script, from, to, inner);
            }
        }
    }

    // `shape` is a copy because lines that run within the call may define shapes and so change the
    // table it came from.
    void Call(const Line& line, Definitions::Shape shape, const Context& context) {
        Options options = Take(line, 1, {"paint"});
        Context inner = context;
        inner.depth++;
        inner.place = context.place * Placed(line, options);
        if (auto paint = options.words.find("paint"); paint != options.words.end()) {
            if (paint->second.empty() || paint->second.size() % 2)
                Fail(line, "\"paint\" wants pairs of colours: old new");
            for (size_t i = 0; i < paint->second.size(); i += 2) {
                std::string to = AtLevel(paint->second[i + 1]);
                for (size_t k = context.paints.size(); k-- > 0;)
                    if (context.paints[k].first == to) to = context.paints[k].second;
                inner.paints.emplace_back(paint->second[i], to);
            }
        }
        if (shape.from < shape.to) Run(shape.script, shape.from, shape.to, inner);
    }

    void Shape(const Line& line, const Context& context) {
        // The least count of numbers after the colour. A beam needs its thickness and two points,
        // 1 + 2 * 3, a slab its height and three corners, 1 + 3 * 2.
        static const std::unordered_map<std::string, size_t> shapes = {
            {"box", 3}, {"round", 2}, {"ball", 1}, {"rock", 3}, {"roof", 3},
            {"hip", 3}, {"wedge", 3}, {"hoop", 2}, {"beam", 7}, {"slab", 7}};
        const std::string& word = line.words[0];
        auto known = shapes.find(word);
        if (known == shapes.end()) Fail(line, "unknown shape \"" + word + "\"");
        if (parts_.empty()) Fail(line, "shapes of a shared file belong into \"define\"");
        if (line.words.size() < 2) Fail(line, "\"" + word + "\" wants a colour");
        Paint paint = PaintOf(line, context, line.words[1]);
        Options o = Take(line, 2, {"bevel", "taper", "sides", "glow", "cut", "seed", "rows", "wall", "tone"});
        if (o.numbers.size() < known->second)
            Fail(line, "\"" + word + "\" wants " + std::to_string(known->second) + " numbers after the colour, not " +
                           std::to_string(o.numbers.size()));
        // Replaces the glow of the colour for this one shape, since `paint` is a copy.
        if (o.Has("glow")) paint.mask.a = uint8_t(Clamp01(Value(line, o, "glow", 1)) * 255);
        if (o.Has("tone")) paint.color = (paint.color * Value(line, o, "tone", 1)).WithAlpha(1);

        ShapeBuilder& builder = parts_[context.part];
        // The builder is shared by all shapes of its part and still holds the settings of the last
        // one, so the three are set anew before it draws.
        builder.place = context.place * Placed(line, o);
        builder.paint = paint;
        builder.detail = detail_;
        const auto& n = o.numbers;
        // The -1 marks a missing bevel, as 0 is a real choice and gives sharp edges.
        float bevel = Value(line, o, "bevel", -1), taper = std::clamp(Value(line, o, "taper", 1), 0.f, 10.f);
        int sides = std::clamp(int(Value(line, o, "sides", word == "beam" ? 4 : 12)), 3, 64);
        // Missing numbers fall back on the first: "round red 1 2" is 1 wide, 2 high and 1 deep,
        // and a ball with one number is equally large each way. Signs are dropped.
        Vector3 size{std::fabs(n[0]), n.size() > 1 ? std::fabs(n[1]) : std::fabs(n[0]),
                     n.size() > 2 ? std::fabs(n[2]) : std::fabs(n[0])};
        // The numbers of a beam or slab after the first are points, so `size` does not tell how
        // large it is.
        if (word != "beam" && word != "slab" && builder.IsTiny(size)) return;
        // Without a bevel it is at most 12 percent of the smallest side: a plate 0.1 thick gets
        // 0.012 and not 0.035.
        float soft = bevel >= 0 ? bevel : std::min({0.035f, size.x * 0.12f, size.y * 0.12f, size.z * 0.12f});
        if (word == "box") {
            builder.Box(size, soft, taper);
        } else if (word == "round") {
            builder.Round(size, sides, soft, taper);
        } else if (word == "ball") {
            // Ends at 0.9, because Ball divides by a height that is 0 at a cut of 1.
            builder.Ball(size, sides, std::clamp(Value(line, o, "cut", 0), 0.f, 0.9f));
        } else if (word == "rock") {
            // Without a seed it follows from the place around the line, not from the rock's own
            // "at". Two rocks in one block therefore share their form until one is given a seed.
            builder.Rock(size,
                         int(Value(line, o, "seed", float(int(context.place.m[12] * 7 + context.place.m[14] * 13)))));
        } else if (word == "roof") {
            bool wall = o.Has("wall");
            if (wall && o.words["wall"].size() != 1) Fail(line, "\"wall\" wants one colour");
            builder.Roof(size, Value(line, o, "rows", 0.3f), wall ? PaintOf(line, context, o.words["wall"][0]) : paint,
                         wall);
        } else if (word == "hip") {
            builder.Hip(size, Value(line, o, "rows", 0.3f));
        } else if (word == "wedge") {
            builder.Wedge(size);
        } else if (word == "hoop") {
            // At half the width the hole just closes; a thicker ring would reach across its own
            // middle.
            builder.Hoop(size.x, std::min(size.y, size.x / 2), sides);
        } else if (word == "beam") {
            // One thickness and threes after it leave a remainder of 1, as 7, 10 or 13 numbers do.
            if (n.size() % 3 != 1) Fail(line, "\"beam\" wants its thickness and three numbers for each point");
            std::vector<Vector3> points;
            for (size_t i = 1; i + 2 < n.size(); i += 3) points.push_back({n[i], n[i + 1], n[i + 2]});
            builder.Beam(points, size.x, sides);
        } else {
            // One height and pairs after it make an odd count, such as 7 or 9.
            if (n.size() % 2 != 1) Fail(line, "\"slab\" wants its height and two numbers for each corner");
            std::vector<Vector2> outline;
            for (size_t i = 1; i + 1 < n.size(); i += 2) outline.push_back({n[i], n[i + 1]});
            builder.Slab(outline, size.x);
        }
        corners_ = 0;
        // Counted anew over all parts, since "in" can add to any of them. 300000 corners are
        // 100000 triangles; the check follows the shape, so the last one may pass the limit before
        // it is refused.
        for (const ShapeBuilder& part : parts_) corners_ += part.corners.size();
        if (corners_ > 300000) Fail(line, "the model is too large");
    }

    ModelDraft& model_;
    int level_;
    float detail_;
    Definitions known_;
    std::vector<ShapeBuilder> parts_;
    std::vector<Matrix4> frames_;  // the scale that holds inside each part
    size_t corners_ = 0;
    int steps_ = 0;
};

}  // namespace

ModelDraft ModelDraft::Read(const std::string& text, const std::string& file, int level, float detail) {
    ModelDraft draft;
    Reader reader(draft, level, detail);
    // The order matters: the kit can build on the palette's colours, and the model can replace
    // what either of them defined.
    reader.Use("palette");
    reader.Use("kit");
    reader.Read(text, file);
    return draft;
}

}  // namespace engine
