/*
 * Pins down the finer rules of the generic helpers: order among equals, repeated keys and
 * releases, and bounds. There is no fixture, so the tests that make scene objects reset the app
 * themselves at their end, or their objects would still be there for the next test.
 */
#include <gtest/gtest.h>

#include "game/core/generic/Collections.h"
#include "game/core/generic/IntervalHeap.h"
#include "game/core/generic/Mathc.h"
#include "game/core/generic/ObjectPool.h"
#include "game/core/generic/Singleton.h"

namespace {
// Declared out of numeric order on purpose, so that a sorted result differs from the declared one.
enum class Fruit { Pear = 2, Apple = 1, Plum = 8 };

// Equal in order, different in name.
struct Node {
    int cost;
    char name;
    bool operator<(const Node& other) const { return cost < other.cost; }
};

class Keeper : public SingletonBehaviour<Keeper> {};
}  // namespace
ENUM(Fruit, Pear, Apple, Plum)
FIELDS(Keeper)

TEST(GenericTest, TheHeapGivesEqualElementsInItsFixedOrder) {
    IntervalHeap<Node> heap;
    heap.AddAll(List<Node>{{5, 'a'}, {3, 'b'}, {8, 'c'}, {3, 'd'}, {1, 'e'}, {3, 'f'}});
    EXPECT_EQ(heap.Peek().name, 'e');
    std::string order;
    while (heap.Count() > 0) order += heap.DeleteMin().name;
    // After the six adds the heap holds e, b, f, a, d, c. Taking e puts c on top; b and f below it
    // cost the same, so the left one, b, rises, and d moves up into b's place. d and f then leave
    // in the same way, before a with 5 and c with 8.
    EXPECT_EQ(order, "ebdfac");
    EXPECT_THROW(heap.DeleteMin(), NoneError);
}

TEST(GenericTest, AStoredDictionaryNeedsBothListsAlike) {
    SerializableDictionary<std::string, int> stored;
    ReadInto(stored, Json::Parse(R"({"keys": ["b", "a"], "values": [2, 1]})"));
    EXPECT_EQ(stored["a"], 1);
    // The keys come out as they were added, b before a, not sorted.
    EXPECT_EQ(ToJson(stored).Write(), R"({"keys":["b","a"],"values":[2,1]})");
    stored.keys = {"a", "b", "c"};
    EXPECT_THROW(stored.OnAfterDeserialize(), Error);
    EXPECT_TRUE(stored.Empty());
    EXPECT_THROW(DictExtensions::GetDictionary(List<KVTuple<int, int>>{{1, 2}, {1, 3}}), Error);
}

TEST(GenericTest, EnumerationsAreWalkedByNumber) {
    EXPECT_EQ(EnumUtility<Fruit>::GetArray(), (List<Fruit>{Fruit::Apple, Fruit::Pear, Fruit::Plum}));
    Fruit basket = Fruit::Apple;
    Flags::Set(basket, Fruit::Plum);
    // The basket is now 1 | 8 = 9, a number without a name among the fruits, which the helpers
    // must handle.
    EXPECT_TRUE(Flags::IsSet(basket, Fruit::Plum));
    Flags::Unset(basket, Fruit::Plum);
    EXPECT_EQ(basket, Fruit::Apple);
}

TEST(GenericTest, PoolsNeverGiveOneObjectToTwoTakers) {
    Assets::Scripts::Application::Util::ObjectPool<List<int>> pool({}, [](List<int>& list) { list.Clear(); });
    auto first = pool.Get();
    first->Add(1);
    pool.Release(first);
    // The second release must change nothing. If the list were stored twice, the next two calls of
    // `Get` would hand it to two takers.
    pool.Release(first);
    EXPECT_EQ(pool.countInactive(), 1);
    EXPECT_EQ(pool.Get(), first);
    EXPECT_TRUE(first->Empty());
    EXPECT_NE(pool.Get(), first);
    EXPECT_EQ(pool.countActive(), 2);

    SimpleComponentPool<SceneObject> rows([] { return SceneObject::Make("row"); });
    auto a = rows.GetFromPool(), b = rows.GetFromPool(), c = rows.GetFromPool();
    // b is returned twice and a is destroyed while it waits in the pool. The pool then has to skip
    // a, give b only once, then c, and make a new row for the last call.
    for (auto row : {a, b, b, c}) rows.ReturnToPool(row);
    a->Destroy();
    App::Step();
    EXPECT_EQ(rows.GetFromPool(), b);
    EXPECT_EQ(rows.GetFromPool(), c);
    EXPECT_EQ(rows.GetFromPool()->name, "row");
    App::Reset();
}

TEST(GenericTest, ASingletonComponentMakesItselfOnce) {
    Ptr<Keeper> keeper = Keeper::Instance();
    EXPECT_EQ(Keeper::Instance(), keeper);
    Ref<Keeper> second = SceneObject::MakeWith<Keeper>();
    App::Step();
    // The newcomer gives way: it is gone after a step, and the first instance stays in use.
    EXPECT_FALSE(second);
    EXPECT_EQ(Keeper::Instance(), keeper);
    App::Reset();
}

TEST(GenericTest, BoundsOfTheMathHelpers) {
    // With crossed bounds the second argument wins; checking the third one first would give 1.
    EXPECT_EQ(Constant::Mathc::Clamp(3, 5, 1), 5);
    // The share isn't limited to 1: 0 + 10 * 1.5 is 15.
    EXPECT_EQ(Constant::Mathc::Lerp(0, 10, 1.5f), 15);
    EXPECT_TRUE(Constant::Mathc::InRange(0, 0, 5));
    // The start belongs to the range, the end doesn't.
    EXPECT_FALSE(Constant::Mathc::InRange(5, 0, 5));
}
