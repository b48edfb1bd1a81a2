/*
 * Queues actions from any thread for the main thread, and spreads loops over worker threads. Post
 * only stores an action; it runs when the main thread next calls RunPosted. ParallelFor shares a
 * Loop with the workers and takes indices from it itself, so it finishes even if no worker is
 * free.
 */
#include "base/MainThread.h"

#include <atomic>
#include <condition_variable>
#include <deque>
#include <exception>
#include <memory>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

#include "base/Guard.h"

namespace {
struct Posted {
    std::mutex lock;
    std::vector<std::function<void()>> actions;
    std::atomic<std::thread::id> mainThread{std::this_thread::get_id()};
};
// Never destroyed: threads may still post while the process ends.
Posted& Waiting() {
    static Posted& posted = *new Posted;
    return posted;
}
// Made while the program starts, on the main thread, so that IsCurrent is right from the first line on.
[[maybe_unused]] const Posted& made = Waiting();
}  // namespace

void MainThread::Post(std::function<void()> action) {
    Posted& posted = Waiting();
    std::lock_guard guard(posted.lock);
    posted.actions.push_back(std::move(action));
}

void MainThread::RunPosted() {
    Posted& posted = Waiting();
    // Whichever thread runs the actions counts as the main one from here on.
    posted.mainThread = std::this_thread::get_id();
    std::vector<std::function<void()>> actions;
    {
        std::lock_guard guard(posted.lock);
        // Taken out under the lock but run without it, so an action may call Post; what it posts
        // waits for the next RunPosted.
        actions.swap(posted.actions);
    }
    for (auto& action : actions) {
        Guard("posted action", action);
        // Frees what the action holds before the next one runs.
        action = nullptr;
    }
}

bool MainThread::IsCurrent() { return Waiting().mainThread == std::this_thread::get_id(); }

void MainThread::Forget() {
    // Declared before the guard, so the actions are destroyed after the lock is released and their
    // destructors may post.
    std::vector<std::function<void()>> dropped;
    std::lock_guard guard(Waiting().lock);
    dropped.swap(Waiting().actions);
}

namespace {
struct Loop {
    // Belongs to the caller of ParallelFor and is valid only until that returns. A worker that
    // comes later finds no index left and doesn't touch it.
    const std::function<void(int)>* body;
    int count;
    std::atomic<int> next = 0, done = 0;
    std::mutex lock;
    std::condition_variable ended;
    std::exception_ptr failure;

    void Work() {
        for (int i; (i = next++) < count;) {
            try {
                (*body)(i);
            } catch (...) {
                std::lock_guard guard(lock);
                // Only the first failure is kept. The index still counts as done and the others
                // still run, or the caller would wait forever.
                if (!failure) failure = std::current_exception();
            }
            if (++done == count) {
                // Without the lock the notice could fall between the waiter's check and its sleep,
                // and be lost.
                std::lock_guard guard(lock);
                ended.notify_all();
            }
        }
    }
};

class Workers {
public:
    explicit Workers(int count) {
        for (int i = 0; i < count; i++) threads.emplace_back([this] { Run(); });
    }
    ~Workers() {
        {
            std::lock_guard guard(lock);
            ending = true;
        }
        wake.notify_all();
        for (std::thread& thread : threads) thread.join();
    }
    void Help(const std::shared_ptr<Loop>& loop) {
        {
            std::lock_guard guard(lock);
            // The caller works too: with 7 threads and a count of 4, three entries are enough.
            for (size_t i = 0; i < threads.size() && static_cast<int>(i) < loop->count - 1; i++) loops.push_back(loop);
        }
        wake.notify_all();
    }

private:
    void Run() {
        std::unique_lock guard(lock);
        while (true) {
            wake.wait(guard, [this] { return ending || !loops.empty(); });
            if (ending) return;
            std::shared_ptr<Loop> loop = std::move(loops.front());
            loops.pop_front();
            guard.unlock();
            loop->Work();
            loop = nullptr;
            guard.lock();
        }
    }

    std::mutex lock;
    std::condition_variable wake;
    std::deque<std::shared_ptr<Loop>> loops;
    bool ending = false;
    std::vector<std::thread> threads;
};
}  // namespace

void ParallelFor(int count, const std::function<void(int)>& body) {
    if (count <= 0) return;
    auto loop = std::make_shared<Loop>();
    loop->body = &body;
    loop->count = count;
    if (count > 1) {
        // On 8 hardware threads this makes 7 workers; if the number is unknown, 0 gives -1 and no
        // workers start.
        static Workers workers(static_cast<int>(std::thread::hardware_concurrency()) - 1);
        workers.Help(loop);
    }
    loop->Work();
    std::unique_lock guard(loop->lock);
    // Waits only for indices that other threads have already taken.
    loop->ended.wait(guard, [&] { return loop->done == count; });
    if (loop->failure) std::rethrow_exception(loop->failure);
}
