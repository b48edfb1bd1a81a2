/*
 * Runs one io_context on one thread and a small pool beside it. Results of the pool are posted
 * back to the loop, so whatever touches the server's state runs there. Tasks go through Guard,
 * except in RunNow, which hands a failure to its caller.
 */
#include "server/net/ServerLoop.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/post.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/asio/thread_pool.hpp>
#include <future>
#include <thread>

#include "base/Base.h"

namespace asio = boost::asio;

struct ServerLoop::Inside {
    asio::io_context io{1};
    // Without this guard, run() would return as soon as nothing is queued, and the thread would
    // end.
    asio::executor_work_guard<asio::io_context::executor_type> work{io.get_executor()};
    std::thread thread;
    asio::thread_pool aside{std::max(2u, std::thread::hardware_concurrency() / 2)};
};

ServerLoop::ServerLoop() : inside_(std::make_unique<Inside>()) {
    inside_->thread = std::thread([io = &inside_->io] { io->run(); });
}

// The pool goes first, since its tasks post to `io`. stop() drops those not yet begun, and join()
// waits for the running ones.
ServerLoop::~ServerLoop() {
    inside_->aside.stop();
    inside_->aside.join();
    inside_->io.stop();
    inside_->thread.join();
}

boost::asio::io_context& ServerLoop::Context() { return inside_->io; }

void ServerLoop::Post(std::function<void()> run) {
    asio::post(inside_->io, [run = std::move(run)] { Guard("server", run); });
}

void ServerLoop::After(double seconds, std::function<void()> run) {
    auto timer =
        std::make_shared<asio::steady_timer>(inside_->io, std::chrono::microseconds((long long)(seconds * 1e6)));
    // The handler holds the timer, which would otherwise be destroyed on return and cancel its own
    // wait.
    timer->async_wait([timer, run = std::move(run)](boost::system::error_code fault) {
        if (!fault) Guard("server timer", run);
    });
}

void ServerLoop::Aside(std::function<std::string()> work, std::function<void(const std::string&)> done) {
    // `done` is only carried along: it may hold documents, which belong to the loop's thread.
    auto task = std::make_unique<std::function<void(const std::string&)>>(std::move(done));
    asio::post(inside_->aside, [this, work = std::move(work), task = std::move(task)]() mutable {
        std::string result;
        // `result` starts empty, and that is what `done` gets if Guard swallows a failure.
        Guard("work beside the server", [&] { result = work(); });
        asio::post(inside_->io,
                   [task = std::move(task), result = std::move(result)] { Guard("server", [&] { (*task)(result); }); });
    });
}

void ServerLoop::RunNow(const std::function<void()>& run) {
    // Posting and waiting on the loop's own thread would block for ever, so there it runs
    // directly.
    if (std::this_thread::get_id() == inside_->thread.get_id()) return run();
    std::promise<void> ended;
    asio::post(inside_->io, [&] {
        try {
            run();
            ended.set_value();
        } catch (...) {
            ended.set_exception(std::current_exception());
        }
    });
    ended.get_future().get();
}
