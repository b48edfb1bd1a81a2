/*
 * Checks the shared toolbox together with the helpers for geometry, text and counted values,
 * mostly by comparing results at the edges where they change. Expected localized texts are the
 * bare keys, as no translations are loaded. The tests on lists and containers run several steps on
 * the same objects, so the order of their lines matters. After each test the application is reset.
 */
#include "game/core/util/GameUtility.h"

#include <gtest/gtest.h>

#include "game/core/util/Geometry.h"
#include "game/core/util/TextHelpers.h"
#include "game/core/util/ValueContainer.h"

namespace {
// The values leave a gap at 1, so reading "2" shows that the member's number counts and not its
// position in the list.
enum class Mode { Home = 0, Visit = 2 };

class UtilityTest : public ::testing::Test {
protected:
    // Whatever a test leaves in the application's shared state is dropped here, before the next
    // one starts.
    void TearDown() override { App::Reset(); }
};
}  // namespace
ENUM(Mode, Home, Visit)

TEST_F(UtilityTest, MissingResourcesHaveTheirPrice) {
    // Nothing or less than nothing costs 0. The rows around 8,001,000 pin an edge: one resource
    // more costs one ruby more, and twice the amount costs exactly twice as much, 2 × 2467 = 4934.
    for (auto [resources, rubies] : std::initializer_list<std::pair<int64_t, int>>{{-5, 0},
                                                                                   {0, 0},
                                                                                   {100, 1},
                                                                                   {101, 1},
                                                                                   {550, 3},
                                                                                   {1000, 5},
                                                                                   {5000, 14},
                                                                                   {10000, 25},
                                                                                   {1000000, 600},
                                                                                   {2000000, 867},
                                                                                   {8001000, 2467},
                                                                                   {8001001, 2468},
                                                                                   {10000000, 3333},
                                                                                   {16002000, 4934},
                                                                                   {24002999, 7401}})
        EXPECT_EQ(GameUtility::ResourceToRubies(resources), rubies) << resources;
}

TEST_F(UtilityTest, NumbersAreShownShort) {
    // An empty text must pass without a separator being inserted anywhere.
    EXPECT_EQ(GameUtility::InsertSpaces(3, ""), "");
    // Three digits behind a minus must not become "-,123".
    EXPECT_EQ(GameUtility::NumberToString(-123), "-123");
    EXPECT_EQ(GameUtility::NumberToString(-1234567), "-1,234,567");
    EXPECT_EQ(GameUtility::FormatNumber(1234.5), "1,234.50");
    EXPECT_EQ(GameUtility::FormatNumber(1234.0f), "1,234");
    EXPECT_EQ(GameUtility::PowerToString(1234567), "<color=#FFE200>1,234,567</color>");
    // Short forms begin at 10,000 and cut instead of rounding: 99,999 stays "99.9k" and 4.29
    // billion is "4.2B". So no more is shown than is there. The negative number of the list is
    // written out in full.
    for (auto [number, text] : std::initializer_list<std::pair<int64_t, const char*>>{{-1250, "-1,250"},
                                                                                      {9999, "9,999"},
                                                                                      {10000, "10k"},
                                                                                      {99999, "99.9k"},
                                                                                      {1000000, "1M"},
                                                                                      {300000000, "300M"},
                                                                                      {4290000000, "4.2B"},
                                                                                      {1500000000000, "1.5T"}})
        EXPECT_EQ(GameUtility::ShortNumber(number), text);
}

TEST_F(UtilityTest, ValuesAreFormattedByKind) {
    using enum ValueFormatType;
    EXPECT_EQ(GameUtility::GetFormattedValue(1234.9f, Int), "1,234");
    EXPECT_EQ(GameUtility::GetFormattedValue(12.7f, Percentage), "12%");
    EXPECT_EQ(GameUtility::GetFormattedValue(3600, Seconds), "1h");
    EXPECT_EQ(GameUtility::GetFormattedValue(1.25f, FloatTwoPoints), "1.25");
    // Fixes the order of the parts: bracket, plus, then the value with its own "x".
    EXPECT_EQ(GameUtility::GetColoredValue(5, true, Multiplier, "#00FF00"), "<color=#00FF00>(+x5)</color>");
    EXPECT_EQ(GameUtility::ReplaceAbilityTag("hits {x} units", "{x}", 3, Int, 5, Int, true),
              "hits <nobr>3 (<color=#d82f37>+5</color>)</nobr> units");
    // 0 has no ending and comes back as a number. 11, 12 and 113 are the exceptions that the last
    // digit alone would get wrong.
    for (auto [value, text] : std::initializer_list<std::pair<int, const char*>>{{0, "0"},
                                                                                 {1, "ordinal_st"},
                                                                                 {11, "ordinal_th"},
                                                                                 {12, "ordinal_th"},
                                                                                 {21, "ordinal_st"},
                                                                                 {113, "ordinal_th"}})
        EXPECT_EQ(GameUtility::GetOrdinal(value), text);
    // The limit itself already shortens; the next line shows that one character of room is needed
    // for the text to stay whole.
    EXPECT_EQ(GameUtility::TrimTextLengh("abcdef", 6), "abc...");
    EXPECT_EQ(GameUtility::TrimTextLengh("abcdef", 7), "abcdef");
    // One text to replace but no value for it: the counts differ, and that throws instead of
    // leaving a gap.
    EXPECT_THROW(GameUtility::FormatLocalize("key", List<std::string>{"a"}, {}), Error);
    EXPECT_EQ(GameUtility::FormatLocalize("a key", List<std::string>{"a", "k"}, {"my", "K"}), "my Key");
    // Each run of blanks, tabs and line ends shrinks to one space, also at the start, where it is
    // not removed.
    EXPECT_EQ(StringExtension::ReduceWhitespace(" a \t\n b"), " a b");
    EXPECT_EQ(ColorUtility::ColorToHex(ColorUtility::HexToColor(0x12ABEF)), "12ABEF");
}

TEST_F(UtilityTest, EnumerationsAreReadGenerously) {
    EXPECT_EQ(GameUtility::ToEnum<Mode>("visit"), Mode::Visit);
    EXPECT_EQ(GameUtility::ToEnum<Mode>("2"), Mode::Visit);
    EXPECT_EQ(GameUtility::ToEnum<Mode>(2), Mode::Visit);
    // A missing value gives the smallest member, Home, although Visit is passed as the default.
    EXPECT_EQ(GameUtility::ToEnum<Mode>(nullptr, Mode::Visit), Mode::Home);
    // Must exist before the failing conversion, so that its message is caught.
    Log::Capture log;
    // Here the default does count: there is a value, but it can't be read.
    EXPECT_EQ(GameUtility::ToEnum<Mode>("x", Mode::Visit), Mode::Visit);
    EXPECT_TRUE(log.Has("Cannot convert x to enum type"));
}

TEST_F(UtilityTest, ListsReuseTheirViews) {
    auto list = SceneObject::Make("list");
    // The sample hangs in the list itself, because the shorter ShowCachedViews puts its copies
    // under the sample's parent.
    auto sample = SceneObject::MakeWith<Label>("row", list);
    List<Ref<Label>> views;
    auto fill = [](Ptr<Label> view, const std::string& text) { view->Object()->name = text; };
    // Joins the names of the children that are switched on. The sample is hidden by
    // ShowCachedViews, so "row" never shows up.
    auto shown = [&] {
        std::string names;
        for (auto* child : list->Children())
            if (child->IsSelfActive()) names += child->name;
        return names;
    };
    GameUtility::ShowCachedViews(sample, List<std::string>{"a", "b", "c"}, views, fill);
    EXPECT_EQ(shown(), "abc");
    // One element after three: the first view is set up anew as "d", the other two are hidden.
    GameUtility::ShowCachedViews(sample, List<std::string>{"d"}, views, fill);
    EXPECT_EQ(shown(), "d");
    // Hidden views are kept for the next longer list, so the count does not fall.
    EXPECT_EQ(views.Count(), 3);
}

TEST_F(UtilityTest, AContainerTellsMaximumThenAmountThenShare) {
    ValueContainer cash(0, 0);
    // With a maximum of 0 the share must be 0, not the result of a division by zero.
    EXPECT_EQ(cash.percentage(), 0);
    std::string story;
    cash.onMaximumChanged.AddListener([&](int64_t value) { story += "max" + ToText(value) + " "; });
    cash.onValueChanged.AddListener([&](int64_t value) { story += "now" + ToText(value) + " "; });
    cash.onPercentageChanged.AddListener([&](float value) { story += ToText(value) + " "; });
    // Hands over what was told so far and empties it, so each check sees only the news of its own
    // step.
    auto told = [&] { return std::exchange(story, ""); };

    // An amount above a maximum of 0 counts as a full share, 1.
    cash.Add(5);
    EXPECT_EQ(told(), "now5 1 ");
    cash.Set(3, 10);
    EXPECT_EQ(told(), "max10 now3 0.3 ");
    // Setting the same numbers again tells neither maximum nor amount, but the share is still
    // told.
    cash.Set(3, 10);
    EXPECT_EQ(told(), "0.3 ");
    // SetMaximum tells the maximum even when it stays at 10, unlike Set.
    cash.SetMaximum(10);
    EXPECT_EQ(told(), "max10 0.3 ");
    // With the second argument true, amounts of 0 or less change nothing and tell nothing.
    cash.Add(-4, true);
    cash.Add(0, true);
    EXPECT_EQ(told(), "");
    // The same argument stops at the maximum: 3 + 100 becomes 10.
    cash.Add(100, true);
    EXPECT_EQ(told(), "now10 1 ");
    EXPECT_TRUE(cash.isFull());
    // Removing may go below zero, 10 - 12 = -2, but from there a further removal has no effect.
    cash.Remove(12);
    EXPECT_EQ(cash.current(), -2);
    cash.Remove(1);
    EXPECT_EQ(cash.current(), -2);
    cash.Set(0, INT32_MAX);
    // The "ll" makes this a 64-bit calculation. The sum stays one below the maximum, so the full
    // amount must arrive.
    cash.Add(INT32_MAX - 1ll, true);
    EXPECT_EQ(cash.current(), INT32_MAX - 1ll);
}

TEST_F(UtilityTest, AContainerMayEndInsideItsOwnNews) {
    auto* cash = new ValueContainer(0, 10);
    // The listener destroys the container that is just calling it. The pointer is emptied before
    // the delete, so a second call would delete null, which does nothing.
    cash->onValueChanged.AddListener([&] { delete std::exchange(cash, nullptr); });
    // Both numbers change, so news of the share would still be due after the listener. The
    // container must not touch its own members once it is gone.
    cash->Set(5, 20);
    // The pointer is null only if the listener really ran.
    EXPECT_FALSE(cash);
}

TEST_F(UtilityTest, GroundGeometry) {
    // Two equal points give no direction; the point itself comes back instead of a division by a
    // length of zero.
    EXPECT_EQ(VectorUtility::PointInDistance({1, 2, 3}, {1, 2, 3}, 5), (Vector3{1, 2, 3}));
    // Swapping the two directions gives 270 instead of -90, so the angle runs through the full
    // circle.
    EXPECT_FLOAT_EQ(Vector3Utility::Angle360(Vector3::Right, Vector3::Forward, Vector3::Up), 90);
    EXPECT_FLOAT_EQ(Vector3Utility::Angle360(Vector3::Forward, Vector3::Right, Vector3::Up), 270);
    // A side of 2 puts the corners 1 away from the centre on x and z, while y is kept: from (5, 1,
    // 5) the third corner is (6, 1, 4).
    EXPECT_EQ(Vector3Utility::GetQuadPoints(2, {5, 1, 5})[2], (Vector3{6, 1, 4}));
    EXPECT_EQ(Vector3Utility::GetQuadLines(2).Last(), (Vector3{-1, 0, 1}));
    // Seen from the pivot the point lies at (1, 0, 0). A quarter turn around y takes that to (0,
    // 0, -1), and adding the pivot (1, 0, 1) gives (1, 0, 0).
    EXPECT_EQ(Vector3Utility::RotatePointAroundPivot(Vector3{2, 0, 1}, {1, 0, 1}, {0, 90, 0}), (Vector3{1, 0, 0}));
}
