/*
 * Checks that posted actions wait for the main thread and keep their order, and that ParallelFor
 * covers its indices and reports a failure only after the other calls have ended.
 */
#include "base/MainThread.h"

#include <gtest/gtest.h>

#include <atomic>
#include <thread>
#include <vector>

#include "base/Error.h"

TEST(MainThread, RunsWhatOtherThreadsPostInOrderAndGuarded) {
    std::vector<int> ran;
    std::thread([&] {
        EXPECT_FALSE(MainThread::IsCurrent());
        MainThread::Post([&] { ran.push_back(1); });
        MainThread::Post([] { throw Error("posted failure"); });
        MainThread::Post([&] {
            EXPECT_TRUE(MainThread::IsCurrent());
            ran.push_back(2);
            MainThread::Post([&] { ran.push_back(3); });
        });
    }).join();
    // Posting alone runs nothing, even after the posting thread has ended.
    EXPECT_TRUE(ran.empty());
    MainThread::RunPosted();
    // The failure between them stops neither 1 nor 2; 3 was posted during this run and waits for
    // the next.
    EXPECT_EQ(ran, (std::vector<int>{1, 2}));
    MainThread::RunPosted();
    EXPECT_EQ(ran.size(), 3u);
}

TEST(ParallelFor, RunsEachIndexOnceAndPassesTheFailureOn) {
    std::vector<std::atomic<int>> runs(1000);
    for (int round = 0; round < 50; round++) ParallelFor(1000, [&](int i) { runs[i]++; });
    for (auto& count : runs) ASSERT_EQ(count, 50);

    std::atomic<int> ended = 0;
    auto failing = [&](int i) {
        if (i == 3) throw Error("third");
        ParallelFor(4, [&](int) { ended++; });
    };
    EXPECT_THROW(ParallelFor(20, failing), Error);
    // Index 3 throws before its inner loop, so 19 of 20 calls add 4 each: 76.
    EXPECT_EQ(ended, 19 * 4);
    ParallelFor(0, [](int) { FAIL(); });
}
