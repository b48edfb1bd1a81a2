#pragma once
#include <functional>
#include <memory>
#include <string>

namespace boost::asio {
class io_context;
}

// The one thread on which a server's connections, timers and handlers run, one after another.
// So the server's state needs no locks. Create it first and destroy it last.
class ServerLoop {
public:
    ServerLoop();
    ~ServerLoop();
    ServerLoop(const ServerLoop&) = delete;

    void Post(std::function<void()> run);  // from any thread
    void After(double seconds, std::function<void()> run);
    // Work that takes long runs beside the loop; `done` gets its result on the loop.
    void Aside(std::function<std::string()> work, std::function<void(const std::string&)> done);
    void RunNow(const std::function<void()>& run);  // returns when it has run; from any thread
    boost::asio::io_context& Context();

private:
    struct Inside;
    std::unique_ptr<Inside> inside_;
};
