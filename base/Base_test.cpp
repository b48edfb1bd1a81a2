/*
 * Checks the base types against plain references, worked results and deliberate misuse. The
 * records, widget and enum at the top are described to the reflection macros and then serve
 * several tests: as list contents, as targets that die while something refers to them, and as
 * JSON. Within a test the order of steps matters, since later expectations build on what earlier
 * calls left behind.
 */
#include "base/Base.h"

#include <gtest/gtest.h>

#include "base/PlainRecord.h"

namespace {
enum class Colour { Red, Green = 5 };
struct Part {
    int id = 7;
    std::string name;
};
struct Whole : Part {
    List<Part> parts;
    Map<std::string, float> sizes;
    Shared<Part> main;
    Colour colour = Colour::Red;
    bool open = false;
    int hidden = 1;
    Json rest;
};
struct Widget : Referable {
    Ref<Widget> next;
    int pressed = 0;
    void OnPress(int times) { pressed += times; }
    void OnClear() { pressed = 0; }
    int seen = 0;
    void See(int value) { seen += value; }
};
struct Tree {
    int id = 0;
    List<Tree> below;
};
// Stays incomplete until just before its own test, so FIELDS(Namer) has to compile without knowing
// its members.
struct Later;
struct Namer {
    Shared<Later> one;
    List<Shared<Later>> many;
};
}  // namespace
FIELDS(Namer, one, many)
FIELDS(Part, id, name)
FIELDS(Whole, BASE(Part), parts, sizes, main, KEY(colour, "color"), open, UNSTORED(hidden), rest)
ENUM(Colour, Red, Green)
FIELDS(Widget, next, pressed)
OPERATIONS(Widget, OnPress, OnClear)

// Texts break when only their bytes are moved.
TEST(List, HoldsWhatAVectorHolds) {
    Random random(3);
    List<std::string> list;
    std::vector<std::string> vector;
    for (int i = 0; i < 3000; i++) {
        int at = random.Range(0, list.Count() + 1);
        // Two steps in three insert; the third removes up to three, cut to what is left after the
        // position.
        if (random.Range(0, 3)) {
            std::string text(random.Range(0, 30), char('a' + i % 26));
            list.Insert(at, text);
            vector.insert(vector.begin() + at, text);
        } else {
            int count = std::min(random.Range(0, 4), list.Count() - at);
            list.RemoveRange(at, count);
            vector.erase(vector.begin() + at, vector.begin() + at + count);
        }
        if (i % 100 == 0) list = List<std::string>(list);
        ASSERT_TRUE(std::equal(list.begin(), list.end(), vector.begin(), vector.end())) << i;
    }
}

TEST(List, CanBecomeAPartOfItself) {
    // One chain, 1 above 2 above 3 above 4. The source lies inside the element that the assignment
    // replaces, so the new contents must be secured before the old ones are destroyed. Copying
    // leaves 2 on top, moving then 3, with 4 below it.
    List<Tree> trees{{1, {{2, {{3, {{4, {}}}}}}}}};
    trees = trees[0].below;
    EXPECT_EQ(trees[0].id, 2);
    trees = std::move(trees[0].below);
    EXPECT_EQ(trees[0].below[0].id, 4);
}

TEST(Map, NewEntriesTakeThePlaceFreedLast) {
    Map<int, int> map;
    for (int i = 0; i < 20; i++) map.Add(i, i);
    // Freed places are reused last first: 100 goes where 5 was, 101 where 11 was, 102 where 3 was.
    // None is left for 103, which goes to the end, and 20 - 3 + 4 gives 21 entries.
    for (int i : {3, 11, 5}) map.Remove(i);
    for (int i : {100, 101, 102, 103}) map.Add(i, i);
    std::string order;
    for (auto& [key, value] : map) order += std::to_string(key) + " ";
    EXPECT_EQ(order, "0 1 2 102 4 100 6 7 8 9 10 101 12 13 14 15 16 17 18 19 103 ");
    EXPECT_EQ(map.Count(), 21);
    EXPECT_THROW(map.Add(100, 1), Error);
    EXPECT_THROW(map[3], NoneError);
    map.Clear();
    for (int i : {2, 1}) map.Add(i, i);
    EXPECT_EQ(map.begin()->key, 2);
    map.Remove(2);
    // The map is moved while it has a freed place; afterwards it must work as an empty one, giving
    // one entry on each side.
    Map<int, int> taken = std::move(map);
    map.Add(3, 3);
    EXPECT_EQ(map.Count() + taken.Count(), 2);
}

TEST(Ref, ReadsAsNoneOnceItsTargetIsGone) {
    auto* widget = new Widget;
    Ref<Widget> ref = widget;
    Ref<Referable> base = ref;
    EXPECT_EQ(ref, widget);
    delete widget;
    EXPECT_FALSE(ref);
    EXPECT_FALSE(base);
    EXPECT_THROW(ref->See(1), NoneError);
}

TEST(Bound, CallsItsOwnerAsLongAsThereIsOne) {
    auto* widget = new Widget;
    int heard = 0;
    // A method taking the argument, one taking none, and a function object. After the deletion the
    // same calls change nothing, so heard stays 2.
    List<std::function<void(int)>> calls = {Bound(widget, &Widget::See), Bound(widget, &Widget::OnClear),
                                            Bound(widget, [&](int value) { heard += value; })};
    widget->pressed = 3;
    for (auto& call : calls) call(2);
    EXPECT_EQ(widget->seen, 2);
    EXPECT_EQ(widget->pressed, 0);
    delete widget;
    for (auto& call : calls) call(2);
    EXPECT_EQ(heard, 2);
    auto careless = [&heard] { heard++; };
    // Its capture makes the lambda non-empty, so LaterCall refuses it unless Bound or Free wraps
    // it.
    static_assert(!std::is_convertible_v<decltype(careless), LaterCall<>>);
}

struct Shown {
    static inline Session<int> tab = 3;
    static inline Session<List<std::string>> offers;
    static inline Session<std::string> name = "first";
    static inline Lasting<bool> started = false;
};

TEST(Session, BeginsAnewWithARestart) {
    // Reset(false) leaves the Lasting value alone, Reset(true) puts it back as well. That tab
    // reaches 4 again in the second round shows that the first ended with a fresh value.
    for (bool restart : {true, false}) {
        Shown::tab++;
        Shown::offers.Add("sale");
        Shown::name = "second";
        Shown::started = true;
        int tab = Shown::tab;
        EXPECT_EQ(tab, 4);
        List<std::string> copy = Shown::offers;
        Shown::offers = {};
        EXPECT_EQ(Shown::offers.Count(), 0);
        Shown::offers = copy;
        AnySession::Reset(!restart);
        EXPECT_EQ(Shown::tab, 3);
        EXPECT_TRUE(Shown::offers.Empty());
        EXPECT_EQ(Shown::name, "first");
        EXPECT_EQ(Shown::started, restart);
    }
}

TEST(Ptr, EndsTheStepThatUsesANone) {
    Widget widget;
    Ptr<Widget> none;
    Log::Capture log;
    std::string released = "no";
    EXPECT_FALSE(Guard("a step", [&] {
        // A shared_ptr runs its deleter even for a null pointer, so released turns to yes when
        // leaving the step unwinds its scope.
        std::shared_ptr<void> scope(nullptr, [&](void*) { released = "yes"; });
        none->See(1);
    }));
    EXPECT_TRUE(log.Has("a step: used a none of "));
    EXPECT_EQ(released, "yes");
    EXPECT_FALSE(Guard("copying", [&] { widget.next = none->next; }));
    EXPECT_FALSE(Guard("assigning", [&] { none->next = &widget; }));
    Ptr<Whole> nobody;
    EXPECT_FALSE(Guard("a list", [&] { nobody->parts.Clear(); }));
    EXPECT_FALSE(Guard("a record", [&] { nobody->main = New<Part>(); }));
    List<Widget*> widgets = {&widget};
    EXPECT_FALSE(Guard("beyond a list", [&] { widgets.Get(1)->See(1); }));
}

#if !defined(__clang__)
// Other compilers have no such net for plain pointers.
TEST(Guard, CatchesTheUseOfANullPointer) {
    // Volatile makes the compiler read the pointer at run time; otherwise it could build on the
    // null it knows and drop the call.
    Widget* volatile none = nullptr;
    Log::Capture log;
    EXPECT_FALSE(Guard("a step", [&] { none->See(1); }));
    EXPECT_TRUE(log.Has("a step: used a null pointer"));
    Whole* volatile nobody = nullptr;
    EXPECT_FALSE(Guard("a list", [&] { nobody->parts.Clear(); }));
}
#endif

TEST(Event, CallsTheListAsItWas) {
    Event<int> event;
    Widget a;
    auto b = std::make_unique<Widget>();
    event.Add(&a, &Widget::See);
    event.Add(&a, &Widget::See);
    // Add keeps duplicates, AddOnce adds nothing when the pair is already there: a hears 3 twice
    // and reaches 6.
    event.AddOnce(&a, &Widget::See);
    event.Add(b.get(), &Widget::See);
    event.Add([&](int) { throw Error("a bad listener"); });
    int late = 0;
    event.Add([&](int) {
        // Changes made during a raise count from the next one. Remove takes away one of the two
        // entries, so the second raise brings a from 6 to 9 and calls the one late listener that
        // the first raise added.
        event.Remove(&a, &Widget::See);
        event.Add([&] { late++; });
    });
    Log::Capture log;
    event.Raise(3);
    EXPECT_TRUE(log.Has("a bad listener"));
    EXPECT_EQ(a.seen, 6);
    EXPECT_EQ(b->seen, 3);
    EXPECT_EQ(late, 0);
    b.reset();
    event.Raise(3);
    EXPECT_EQ(a.seen, 9);
    EXPECT_EQ(late, 1);
    // Raise logs a listener's error and goes on, but Call lets it out.
    EXPECT_THROW(event.Call(1), Error);
}

TEST(Event, AListenerIsTheSameHoweverItIsKnown) {
    struct Clicked {
        virtual ~Clicked() = default;
        virtual void OnClick() {}
    };
    // Widget and Clicked can't share an address within a tile, so the event meets one owner under
    // different pointers and must still recognise it.
    struct Tile : Widget, Clicked {
        int clicks = 0;
        void OnClick() override { clicks++; }
    } tile;
    Clicked* clicked = &tile;
    Event<int> event;
    event.Add(&tile, &Widget::See);
    event.AddOnce(static_cast<Widget*>(&tile), &Widget::See);
    event.Add(&tile, &Clicked::OnClick);
    event.AddOnce(clicked, &Clicked::OnClick);
    EXPECT_EQ(event.Count(), 2);
    event.Raise(5);
    EXPECT_EQ(tile.seen, 5);
    EXPECT_EQ(tile.clicks, 1);
    EXPECT_TRUE(event.Remove(clicked, &Clicked::OnClick));
    event.RemoveOwner(&tile);
    EXPECT_FALSE(event.Any());
}

TEST(Json, ReadsWhatItWrites) {
    // The third number is 2^53 + 1, which a double can't hold, so whole numbers must be kept as
    // such. The repeated key stays in the text, while lookup finds the first.
    const char* text = R"({"a":[1,-2.5,9007199254740993,1700000000000,true,null,"x\"\n\u00e9😀"],"b":{"a":{}},"a":0})";
    Json json = Json::Parse(text);
    EXPECT_EQ(json.Write(), R"({"a":[1,-2.5,9007199254740993,1700000000000,true,null,"x\"\né😀"],"b":{"a":{}},"a":0})");
    EXPECT_EQ(json["a"][2].Long(), 9007199254740993);
    EXPECT_TRUE(json["nothing"]["below"][3].IsNone());
    Json shared = json["b"];
    shared.Set("a", "changed");
    EXPECT_EQ(json["b"]["a"].Text(), "changed");
    Json twice = Json::Parse(R"({"a":1,"a":2})");
    EXPECT_TRUE(twice == Json::Parse(twice.Write()));
    Json given = Json::Parse(R"({"b":{"c":1.0},"a":[7]})");
    // Merge goes into objects, so b keeps its a and gains c, but it replaces a list whole.
    json.Merge(given);
    EXPECT_EQ(json["b"].Write(), R"({"a":"changed","c":1})");
    EXPECT_EQ(json["a"].Write(), "[7]");
    Json many = Json::Object();
    for (int i = 0; i < 100; i++) many.Set(std::to_string(i), i);
    many.Remove("50");
    EXPECT_EQ(many["99"].Int() + many["50"].Int(-1), 98);
}

TEST(Json, BrokenTextsNameTheLine) {
    const char* texts[] = {"",      "{",       "[1,]",    "{\"a\" 1}", "nul", "\"open",    "01",
                           "[1] 2", "{'a':1}", "\"\\q\"", "-",         "1.",  "\"\\u12\"", "[\"a\":1]"};
    for (auto* text : texts) EXPECT_THROW(Json::Parse(text), Error) << text;
    // Deep nesting must end in an Error, not use up the stack.
    EXPECT_THROW(Json::Parse(std::string(100000, '[')), Error);
    try {
        Json::Parse("{\n\n\"a\": x}", "shop.json");
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "shop.json:3: not a value");
    }
}

TEST(Fields, RecordsKeepWhatIsMissingOrWrong) {
    // Convertible values are taken: "12" becomes 12 and 5 becomes a text. The second part has no
    // id and keeps its 7, other is passed over, and hidden stays as it was.
    Json json = Json::Parse(R"({"id":"12","name":5,"parts":[{"id":1},{"name":"b","other":2}],"sizes":{"x":"1.5"},
        "main":{"name":"m"},"color":"green","open":"true","hidden":9,"rest":[1,{"k":2}]})");
    Whole whole;
    Set<std::string> present;
    Reading reading;
    reading.present = &present;
    EXPECT_TRUE(ReadInto(whole, json, reading));
    EXPECT_EQ(ToJson(whole).Write(),
              R"({"id":12,"name":"5","parts":[{"id":1,"name":""},{"id":7,"name":"b"}],"sizes":{"x":1.5},)"
              R"("main":{"id":7,"name":"m"},"color":5,"open":true,"rest":[1,{"k":2}]})");
    EXPECT_EQ(whole.hidden, 1);
    EXPECT_TRUE(present.Contains("color"));
    std::vector<std::string> errors;
    reading.errors = &errors;
    reading.place = "a.json";
    // A list or an object can't become a number or a flag, so id and open give the two errors. A
    // null is no error and leaves the parts alone.
    ReadInto(whole, Json::Parse(R"({"id":[1],"parts":null,"open":{}})"), reading);
    EXPECT_EQ(whole.id, 12);
    EXPECT_EQ(whole.parts.Count(), 2);
    ASSERT_EQ(errors.size(), 2u);
    EXPECT_EQ(errors[0], "a.json: Part.id can't be a list");
    EXPECT_TRUE(ToJson(Whole())["main"].IsNull());
    EXPECT_EQ(ToPlainJson(Whole())["main"].Write(), R"({"id":7,"name":""})");
}

namespace {
struct Later {
    int id = 0;
};
}  // namespace
FIELDS(Later, id)

TEST(Fields, MayNameTypesThatAreOnlyDeclared) {
    auto namer = FromJson<Namer>(Json::Parse(R"({"one":{"id":1},"many":[{"id":2},null]})"));
    EXPECT_EQ(namer.one->id, 1);
    EXPECT_EQ(ToJson(namer).Write(), R"({"one":{"id":1},"many":[{"id":2},null]})");
}

TEST(Fields, TypesAndOperationsAreFoundByName) {
    const TypeInfo* type = FindType("Widget");
    ASSERT_TRUE(type);
    std::unique_ptr<Referable> object(type->make());
    // The text "4" is converted to the int that OnPress takes, and the argument too many is
    // ignored.
    EXPECT_TRUE(CallOperation(object.get(), "OnPress", {Json("4"), nullptr}));
    EXPECT_EQ(static_cast<Widget*>(object.get())->pressed, 4);
    EXPECT_TRUE(CallOperation(object.get(), "OnClear"));
    EXPECT_FALSE(CallOperation(object.get(), "OnOther"));
    // Names match by exact case, unlike in the JSON above, and numbers are taken too. A value
    // without a name, 9, is written as its number.
    Colour colour;
    EXPECT_TRUE(TryParse("Green", colour));
    EXPECT_FALSE(TryParse("green", colour));
    EXPECT_TRUE(TryParse("5", colour));
    EXPECT_EQ(ToText(colour) + ToText(Colour(9)), "Green9");
}
