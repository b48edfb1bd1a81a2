/*
 * Holds JSON values, reads them from text and writes them back. Numbers and booleans lie in the
 * Json itself, while texts, lists and objects lie in heap nodes that count their handles. Copying
 * a Json shares the node, so a change made through one copy of a list or object shows in the
 * others; Copy() gives a separate tree. JsonReader moves one cursor through the text and builds
 * the nodes directly, and a malformed text ends in an Error with its line. The getters convert
 * between kinds or return a fallback, whereas Set, Add and the index methods throw for a wrong
 * kind.
 */
#include "base/Json.h"

#include <charconv>
#include <cmath>
#include <cstring>
#include <memory>
#include <unordered_map>

#include "base/Fraction.h"

namespace {
// The reader takes nested calls for each level, as do WriteTo, Copy and the release of the nodes,
// so this bounds the stack that a parsed text can need. The outermost value has depth 0, and a
// value at depth 512 is still read.
constexpr int deepest = 512;
constexpr size_t indexedFrom = 24;  // smaller objects are searched member by member

// The whole text must be the number: "12px" is refused because reading stops before its end. whole
// may have been changed even then, so callers use it only after true.
bool Digits(std::string_view text, int64_t& whole) {
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), whole);
    return error == std::errc() && end == text.data() + text.size() && !text.empty();
}

bool Digits(std::string_view text, double& value) {
    if (!text.empty() && text[0] == '+') text.remove_prefix(1);
    auto [end, error] = ReadFraction(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size() && !text.empty();
}

std::string_view Trimmed(std::string_view text) {
    while (!text.empty() && text.front() <= ' ') text.remove_prefix(1);
    while (!text.empty() && text.back() <= ' ') text.remove_suffix(1);
    return text;
}

// Casting a double outside the range of int64_t is undefined, so both ends are clamped first. The
// first test is a negation so that NaN lands there too and becomes 0. Anything in between is cut
// towards zero: 2.9 gives 2 and -2.9 gives -2.
int64_t ToLongSafe(double value) {
    if (!(value > -9.2233720368547758e18)) return value != value ? 0 : INT64_MIN;
    return value >= 9.2233720368547758e18 ? INT64_MAX : int64_t(value);
}

void WriteNumber(std::string& out, double value) {
    if (!std::isfinite(value)) value = 0;  // the format has no other way to say it
    // Fixed notation has no exponent, so the largest double takes 309 digits and the tiniest ones
    // somewhat more characters; 400 holds both. A whole value comes out without a point: 2.0 is
    // written as 2 and read back as an Int.
    char buffer[400];
    auto [end, error] = std::to_chars(buffer, buffer + sizeof buffer, value, std::chars_format::fixed);
    out.append(buffer, end);
}

void WriteText(std::string& out, std::string_view text) {
    static const char hex[] = "0123456789abcdef";
    out += '"';
    // from marks the start of the run that is not yet copied. For a"b the run a is copied at the
    // quote, the escape follows, and from moves to b, which the last append brings.
    size_t from = 0;
    for (size_t i = 0; i < text.size(); i++) {
        unsigned char c = text[i];
        if (c >= 0x20 && c != '"' && c != '\\') continue;
        out.append(text, from, i - from);
        from = i + 1;
        out += '\\';
        switch (c) {
            case '"':
                out += '"';
                break;
            case '\\':
                out += '\\';
                break;
            case '\n':
                out += 'n';
                break;
            case '\r':
                out += 'r';
                break;
            case '\t':
                out += 't';
                break;
            case '\b':
                out += 'b';
                break;
            case '\f':
                out += 'f';
                break;
            default:
                out += "u00";
                out += hex[c >> 4];
                out += hex[c & 15];
        }
    }
    out.append(text, from);
    out += '"';
}
}  // namespace

// Has no virtual destructor, so ~Json must delete a node as the type that kind_ names. handles
// starts at 1 for the Json that makes the node. It is a plain int, so values sharing a node must
// not be copied or released on several threads at once.
struct Json::Node {
    int handles = 1;
};
struct Json::TextNode : Node {
    std::string text;
};
struct Json::ListNode : Node {
    std::vector<Json> items;
};
struct Json::ObjectNode : Node {
    std::vector<Member> members;
    // The views point into the keys of members, so the index must be dropped before those strings
    // move.
    std::unique_ptr<std::unordered_map<std::string_view, int>> index;  // only for large objects, made when it is wanted

    int Find(std::string_view key) {
        if (members.size() < indexedFrom) {
            for (size_t i = 0; i < members.size(); i++)
                if (members[i].key == key) return int(i);
            return -1;
        }
        if (!index) {
            index = std::make_unique<std::unordered_map<std::string_view, int>>();
            // emplace keeps the first entry for a key, so a key that stands there twice is found
            // at its first place, just as in the search above.
            for (size_t i = 0; i < members.size(); i++) index->emplace(members[i].key, int(i));
        }
        auto found = index->find(key);
        return found == index->end() ? -1 : found->second;
    }
    void Append(std::string_view key, Json value) {
        if (members.empty()) members.reserve(4);
        if (members.size() == members.capacity()) index.reset();  // the keys are about to move
        members.push_back({std::string(key), std::move(value)});
        if (index) index->emplace(members.back().key, int(members.size()) - 1);
    }
};

Json::Json(Kind kind) : kind_(kind) {
    if (kind == Kind::List) node_ = new ListNode;
    if (kind == Kind::Object) node_ = new ObjectNode;
}

Json::Json(std::string_view text) : kind_(Kind::Text) {
    auto* node = new TextNode;
    node->text = text;
    node_ = node;
}

// int_ shares its storage with double_ and node_, so copying it brings over whichever kind_ stands
// for.
Json::Json(const Json& other) : kind_(other.kind_), int_(other.int_) {
    if (HasNode()) node_->handles++;
}

// The node passes over with its count unchanged; the source becomes None so that its destructor
// won't release it.
Json::Json(Json&& other) noexcept : kind_(other.kind_), int_(other.int_) { other.kind_ = Kind::None; }

// The argument is already a copy or a moved value, so swapping is enough: the old content goes
// when other is destroyed, and assigning a value to itself works too.
Json& Json::operator=(Json other) {
    std::swap(kind_, other.kind_);
    std::swap(int_, other.int_);
    return *this;
}

Json::~Json() {
    if (!HasNode() || --node_->handles > 0) return;
    if (kind_ == Kind::Text)
        delete static_cast<TextNode*>(node_);
    else if (kind_ == Kind::List)
        delete static_cast<ListNode*>(node_);
    else
        delete static_cast<ObjectNode*>(node_);
}

// Keeps the digits that the float shows: 0.1f is written 0.1.
void Json::SetFloat(float value) {
    kind_ = Kind::Double;
    double_ = value;
    if (!std::isfinite(value)) return;
    char buffer[80];
    auto written = std::to_chars(buffer, buffer + sizeof buffer, value);
    // The shortest text that gives the float back is read as a double; a plain cast of 0.1f would
    // be written 0.10000000149011612.
    ReadFraction(buffer, written.ptr, double_);
}

std::string Json::Text(std::string_view fallback) const {
    switch (kind_) {
        case Kind::Text:
            return static_cast<TextNode*>(node_)->text;
        case Kind::Bool:
            return int_ ? "true" : "false";
        case Kind::Int:
        case Kind::Double:
            return Write();
        default:
            return std::string(fallback);
    }
}

const std::string& Json::RawText() const {
    static const std::string* empty = new std::string;
    return kind_ == Kind::Text ? static_cast<TextNode*>(node_)->text : *empty;
}

int64_t Json::Long(int64_t fallback) const {
    if (kind_ == Kind::Int || kind_ == Kind::Bool) return int_;
    if (kind_ == Kind::Double) return ToLongSafe(double_);
    if (kind_ != Kind::Text) return fallback;
    std::string_view text = Trimmed(RawText());
    int64_t whole;
    double value;
    // The whole-number reading comes first because a double would round beyond 2^53:
    // "9007199254740993" stays exact. "1.5e3" fails it and comes through the double as 1500.
    if (Digits(text, whole)) return whole;
    return Digits(text, value) ? ToLongSafe(value) : fallback;
}

int Json::Int(int fallback) const {
    // Clamps what Long gives, so 3000000000 becomes 2147483647 instead of wrapping.
    int64_t value = Long(fallback);
    return value < INT32_MIN ? INT32_MIN : value > INT32_MAX ? INT32_MAX : int(value);
}

double Json::Double(double fallback) const {
    if (kind_ == Kind::Double) return double_;
    if (kind_ == Kind::Int || kind_ == Kind::Bool) return double(int_);
    double value;
    return kind_ == Kind::Text && Digits(Trimmed(RawText()), value) ? value : fallback;
}

bool Json::Bool(bool fallback) const {
    if (kind_ == Kind::Bool || kind_ == Kind::Int) return int_ != 0;
    if (kind_ == Kind::Double) return double_ != 0;
    if (kind_ != Kind::Text) return fallback;
    const std::string& text = RawText();
    if (text == "true" || text == "True" || text == "1") return true;
    if (text == "false" || text == "False" || text == "0") return false;
    return fallback;
}

// The pointer leads into the members of the node, so adding or removing members can make it
// invalid, and so can the release of the last handle.
const Json* Json::Find(std::string_view key) const {
    if (kind_ != Kind::Object) return nullptr;
    auto* object = static_cast<ObjectNode*>(node_);
    int place = object->Find(key);
    return place < 0 ? nullptr : &object->members[place].value;
}

// Returns a handle, not a reference. A list or object shares its node with the stored member, so
// changes to it show there, while a missing key gives a fresh value that is attached to nothing.
Json Json::operator[](std::string_view key) const {
    const Json* value = Find(key);
    return value ? *value : Json();
}

Json Json::operator[](int index) const {
    return index >= 0 && kind_ == Kind::List && index < Count() ? Items()[index] : Json();
}

int Json::Count() const {
    if (kind_ == Kind::List) return int(Items().size());
    return kind_ == Kind::Object ? int(Members().size()) : 0;
}

const std::vector<Json::Member>& Json::Members() const {
    static const auto* empty = new std::vector<Member>;
    return kind_ == Kind::Object ? static_cast<ObjectNode*>(node_)->members : *empty;
}

const std::vector<Json>& Json::Items() const {
    static const auto* empty = new std::vector<Json>;
    return kind_ == Kind::List ? static_cast<ListNode*>(node_)->items : *empty;
}

Json::ListNode& Json::AsList() {
    // Only this handle gets the new list; copies taken while it was null stay null.
    if (kind_ == Kind::None || kind_ == Kind::Null) *this = List();
    if (kind_ != Kind::List) throw Error("this JSON value isn't a list");
    return *static_cast<ListNode*>(node_);
}

Json::ObjectNode& Json::AsObject() {
    if (kind_ == Kind::None || kind_ == Kind::Null) *this = Object();
    if (kind_ != Kind::Object) throw Error("this JSON value isn't an object");
    return *static_cast<ObjectNode*>(node_);
}

void Json::Set(std::string_view key, Json value) {
    ObjectNode& object = AsObject();
    int place = object.Find(key);
    if (place < 0)
        object.Append(key, std::move(value));
    else
        object.members[place].value = std::move(value);
}

// Appends unchecked, which spares the search when the key is known to be new. A repeated key is
// written out twice, but Find sees only the first.
void Json::Add(std::string_view key, Json value) { AsObject().Append(key, std::move(value)); }

bool Json::Remove(std::string_view key) {
    if (kind_ != Kind::Object) return false;
    auto* object = static_cast<ObjectNode*>(node_);
    int place = object->Find(key);
    if (place < 0) return false;
    // Later members move down one place, so the numbers and views in the index would no longer
    // fit. The next Find in a large object builds it anew.
    object->index.reset();
    object->members.erase(object->members.begin() + place);
    return true;
}

void Json::Add(Json value) { AsList().items.push_back(std::move(value)); }

void Json::SetAt(int index, Json value) {
    auto& items = AsList().items;
    if (index < 0 || index >= int(items.size())) ThrowIndex(index, long(items.size()));
    items[index] = std::move(value);
}

void Json::RemoveAt(int index) {
    auto& items = AsList().items;
    if (index < 0 || index >= int(items.size())) ThrowIndex(index, long(items.size()));
    items.erase(items.begin() + index);
}

// Objects that stand on both sides are merged member by member; everything else, lists and null
// included, replaces the old value. {"a":{"x":1},"b":1} merged with {"a":{"y":2},"b":null} gives
// {"a":{"x":1,"y":2},"b":null}. Lists and objects taken over share their nodes with given.
void Json::Merge(const Json& given) {
    for (auto& [key, value] : given.Members()) {
        const Json* known = Find(key);
        if (known && known->IsObject() && value.IsObject())
            const_cast<Json*>(known)->Merge(value);
        else
            Set(key, value);
    }
}

Json Json::Copy() const {
    if (kind_ == Kind::List) {
        Json copy = List();
        for (auto& item : Items()) copy.Add(item.Copy());
        return copy;
    }
    if (kind_ != Kind::Object) return *this;
    Json copy = Object();
    for (auto& [key, value] : Members()) copy.Add(key, value.Copy());
    return copy;
}

bool Json::operator==(const Json& other) const {
    // Int 1 equals Double 1.0, which matters because a whole Double is read back as an Int.
    if (kind_ != other.kind_) return IsNumber() && other.IsNumber() && Double() == other.Double();
    switch (kind_) {
        case Kind::Bool:
        case Kind::Int:
            return int_ == other.int_;
        case Kind::Double:
            return double_ == other.double_;
        case Kind::Text:
            return RawText() == other.RawText();
        case Kind::List:
            return Items() == other.Items();
        case Kind::Object: {
            const std::vector<Member>&mine = Members(), &theirs = other.Members();
            if (mine.size() != theirs.size()) return false;
            for (size_t i = 0; i < mine.size(); i++) {  // a key may stand there twice
                // The order of members doesn't count, but the same place is tried first. For
                // {"a":1,"a":2} against itself, Find alone would compare the second a with 1 and
                // call the objects different.
                const Json* found = theirs[i].key == mine[i].key ? &theirs[i].value : other.Find(mine[i].key);
                if (!found || !(*found == mine[i].value)) return false;
            }
            return true;
        }
        default:
            return true;
    }
}

// indent is the current depth, or -1 for writing without line breaks, which is handed down
// unchanged. line tests indent to choose the form; level only sets the number of blanks.
void Json::WriteTo(std::string& out, int indent) const {
    auto line = [&](int level) {
        if (indent >= 0) out.append("\n").append(size_t(level) * 2, ' ');
    };
    int inner = indent < 0 ? -1 : indent + 1;
    switch (kind_) {
        case Kind::None:
        case Kind::Null:
            out += "null";
            break;
        case Kind::Bool:
            out += int_ ? "true" : "false";
            break;
        case Kind::Int:
            out += std::to_string(int_);
            break;
        case Kind::Double:
            WriteNumber(out, double_);
            break;
        case Kind::Text:
            WriteText(out, RawText());
            break;
        case Kind::List: {
            out += '[';
            bool first = true;
            for (auto& item : Items()) {
                if (!first) out += ',';
                first = false;
                line(inner);
                item.WriteTo(out, inner);
            }
            // first is still true for an empty list, which is therefore written [] even in the
            // pretty form.
            if (!first) line(indent);
            out += ']';
            break;
        }
        case Kind::Object: {
            out += '{';
            bool first = true;
            for (auto& [key, value] : Members()) {
                if (!first) out += ',';
                first = false;
                line(inner);
                WriteText(out, key);
                out += indent < 0 ? ":" : ": ";
                value.WriteTo(out, inner);
            }
            if (!first) line(indent);
            out += '}';
            break;
        }
    }
}

std::string Json::Write() const {
    std::string out;
    WriteTo(out, -1);
    return out;
}

std::string Json::Pretty() const {
    std::string out;
    WriteTo(out, 0);
    return out;
}

// The methods that read a value start with at_ on its first character, for a text the opening
// quote, and leave it just behind the last. Text and place are only viewed, so both must outlive
// the reader, and one reader serves one document.
class JsonReader {
public:
    JsonReader(std::string_view text, std::string_view place)
        : start_(text.data()), at_(start_), end_(start_ + text.size()), place_(place) {}

    Json ReadDocument() {
        if (end_ - at_ >= 3 && std::memcmp(at_, "\xEF\xBB\xBF", 3) == 0) at_ += 3;
        Json json = ReadValue(0);
        SkipBlank();
        if (at_ != end_) Fail("text after the end");
        return json;
    }

private:
    [[noreturn]] void Fail(std::string_view what) {
        int line = 1;
        for (const char* c = start_; c < at_; c++) line += *c == '\n';
        throw Error(std::string(place_) + ":" + std::to_string(line) + ": " + std::string(what));
    }

    void SkipBlank() {
        while (at_ < end_ && (*at_ == ' ' || *at_ == '\n' || *at_ == '\r' || *at_ == '\t')) at_++;
    }

    bool Take(char c) {
        SkipBlank();
        if (at_ >= end_ || *at_ != c) return false;
        at_++;
        return true;
    }

    Json ReadValue(int depth) {
        if (depth > deepest) Fail("nested too deeply");
        SkipBlank();
        if (at_ >= end_) Fail("the text ends too early");
        switch (*at_) {
            case '{':
                return ReadObject(depth);
            case '[':
                return ReadList(depth);
            case '"': {
                // json takes the node before ReadText runs, so that the node is freed when a wrong
                // text throws.
                auto* node = new Json::TextNode;
                Json json;
                json.kind_ = Json::Kind::Text;
                json.node_ = node;
                ReadText(node->text);
                return json;
            }
            case 't':
                return ReadWord("true", Json(true));
            case 'f':
                return ReadWord("false", Json(false));
            case 'n':
                return ReadWord("null", Json(nullptr));
            default:
                return ReadNumber();
        }
    }

    Json ReadWord(std::string_view word, Json value) {
        // Compares only as many letters as the word has: for "trueish" the rest stays unread, and
        // the caller fails on it.
        if (std::string_view(at_, end_ - at_).substr(0, word.size()) != word) Fail("unknown word");
        at_ += word.size();
        return value;
    }

    Json ReadNumber() {
        const char* from = at_;
        const char* c = at_;
        if (c < end_ && *c == '-') c++;
        const char* digits = c;
        uint64_t whole = 0;
        while (c < end_ && *c >= '0' && *c <= '9') whole = whole * 10 + uint64_t(*c++ - '0');
        if (c == digits) Fail("not a value");
        if (*digits == '0' && c - digits > 1) Fail("a number starts with 0");
        bool real = c < end_ && (*c == '.' || *c == 'e' || *c == 'E');
        // 18 digits always fit into int64_t. With more, whole may have wrapped around, but it
        // isn't used then: from_chars below reads the number again, and 9223372036854775808, one
        // too large, goes on to be a Double.
        if (!real && c - digits < 19) {
            at_ = c;
            return Json(*from == '-' ? -int64_t(whole) : int64_t(whole));
        }
        int64_t exact;
        if (!real) {
            auto [end, error] = std::from_chars(from, end_, exact);
            if (error == std::errc()) {
                at_ = end;
                return Json(exact);
            }
        }
        double value = 0;
        auto [end, error] = ReadFraction(from, end_, value);
        // Range errors aren't refused: strtod gives 0 for 1e-400 and infinity for 1e400, which the
        // return turns into the largest double of the same sign.
        if (error == std::errc::result_out_of_range)
            value = std::strtod(std::string(from, end).c_str(), nullptr);
        else if (error != std::errc() || end[-1] == '.')
            Fail("not a number");
        at_ = end;
        return Json(std::isfinite(value) ? value : std::copysign(1.7976931348623157e308, value));
    }

    int ReadHex() {
        if (end_ - at_ < 4) Fail("a short \\u");
        int code = 0;
        for (int i = 0; i < 4; i++) {
            char c = *at_++;
            int digit = c >= '0' && c <= '9' ? c - '0' : (c | 32) >= 'a' && (c | 32) <= 'f' ? (c | 32) - 'a' + 10 : -1;
            if (digit < 0) Fail("a wrong \\u");
            code = code * 16 + digit;
        }
        return code;
    }

    void ReadEscape(std::string& text) {
        if (at_ >= end_) Fail("an unclosed text");
        char c = *at_++;
        switch (c) {
            case 'n':
                text += '\n';
                return;
            case 't':
                text += '\t';
                return;
            case 'r':
                text += '\r';
                return;
            case 'b':
                text += '\b';
                return;
            case 'f':
                text += '\f';
                return;
            case '"':
            case '\\':
            case '/':
                text += c;
                return;
            case 'u':
                break;
            default:
                Fail("an unknown escape");
        }
        unsigned code = unsigned(ReadHex());
        if (code >= 0xD800 && code < 0xDC00 && end_ - at_ >= 6 && at_[0] == '\\' && at_[1] == 'u') {
            const char* back = at_;
            at_ += 2;
            unsigned low = unsigned(ReadHex());
            if (low >= 0xDC00 && low < 0xE000)
                code = 0x10000 + ((code - 0xD800) << 10) + (low - 0xDC00);
            else
                at_ = back;
        }
        if (code >= 0xD800 && code < 0xE000) code = 0xFFFD;  // a lone half
        // Writes the code as UTF-8, with six bits in each byte after the first: 0xE9 becomes C3 A9
        // and 0x1F600 becomes F0 9F 98 80.
        if (code < 0x80) {
            text += char(code);
        } else if (code < 0x800) {
            text += {char(0xC0 | code >> 6), char(0x80 | (code & 63))};
        } else if (code < 0x10000) {
            text += {char(0xE0 | code >> 12), char(0x80 | (code >> 6 & 63)), char(0x80 | (code & 63))};
        } else {
            text += {char(0xF0 | code >> 18), char(0x80 | (code >> 12 & 63)), char(0x80 | (code >> 6 & 63)),
                     char(0x80 | (code & 63))};
        }
    }

    void ReadText(std::string& text) {
        at_++;
        while (true) {
            const char* from = at_;
            while (at_ < end_ && *at_ != '"' && *at_ != '\\' && (unsigned char)*at_ >= 0x20) at_++;
            text.append(from, at_);
            if (at_ >= end_) Fail("an unclosed text");
            char c = *at_++;
            if (c == '"') return;
            if (c == '\\')
                ReadEscape(text);
            else if (c == '\n' || c == '\r' || c == '\t')
                text += c;  // texts of other makers hold them raw
            else
                Fail("a control character in a text");
        }
    }

    Json ReadList(int depth) {
        Json json = Json::List();
        auto& items = static_cast<Json::ListNode*>(json.node_)->items;
        at_++;
        if (Take(']')) return json;
        do {
            // After a comma another value must follow, so [1,] fails in ReadNumber as not a value.
            items.push_back(ReadValue(depth + 1));
        } while (Take(','));
        if (!Take(']')) Fail("a list needs , or ]");
        return json;
    }

    Json ReadObject(int depth) {
        Json json = Json::Object();
        // The members are filled without Append, which works because no index exists before the
        // first Find. Repeated keys are kept in their order.
        auto& members = static_cast<Json::ObjectNode*>(json.node_)->members;
        at_++;
        if (Take('}')) return json;
        do {
            SkipBlank();
            if (at_ >= end_ || *at_ != '"') Fail("a key must be a text");
            members.emplace_back();
            ReadText(members.back().key);
            if (!Take(':')) Fail("a key needs :");
            members.back().value = ReadValue(depth + 1);
        } while (Take(','));
        if (!Take('}')) Fail("an object needs , or }");
        return json;
    }

    const char* start_;
    const char* at_;
    const char* end_;
    std::string_view place_;
};

Json Json::Parse(std::string_view text, std::string_view place) { return JsonReader(text, place).ReadDocument(); }

// Only Error is caught; running out of memory, for example, still reaches the caller.
Json Json::TryParse(std::string_view text) {
    try {
        return Parse(text);
    } catch (const Error&) {
        return {};
    }
}
