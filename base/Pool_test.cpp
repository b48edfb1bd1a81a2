/*
 * Tests the pool with room for one waiting item, and the profile with measuring off and on.
 */
#include "base/Pool.h"

#include <gtest/gtest.h>

#include <memory>

#include "base/Profile.h"
#include "base/Text.h"

TEST(Pool, ReusesUpToItsSizeAndNoticesDoubleReturns) {
    int made = 0, destroyed = 0;
    using Item = std::shared_ptr<int>;
    Pool<Item> pool(
        {.make = [&] { return std::make_shared<int>(made++); }, .destroy = [&](const Item&) { destroyed++; }}, 1);
    Item a = pool.Take(), b = pool.Take();
    pool.Return(a);
    EXPECT_THROW(pool.Return(a), Error);
    pool.Return(b);
    // a fills the only room, so b is destroyed.
    EXPECT_EQ(destroyed, 1);
    EXPECT_EQ(pool.Take(), a);
    EXPECT_EQ(made, 2);
    pool.Return(a);
    pool.Clear();
    EXPECT_EQ(destroyed, 2);
    // The pool is empty again, so a third item is made; it holds the number made before it, 2.
    EXPECT_EQ(*pool.Take(), 2);
}

TEST(Profile, CountsOnlyWhileItIsOn) {
    { ProfileScope scope("off"); }
    Profile::on = true;
    for (int i = 0; i < 3; i++) ProfileScope scope("on");
    Profile::on = false;
    EXPECT_EQ(Profile::Of("off").count, 0);
    EXPECT_EQ(Profile::Of("on").count, 3);
    EXPECT_TRUE(Contains(Profile::Report(), "on "));
    // The entries are shared by the whole process and would otherwise stay for later tests.
    Profile::Clear();
}
