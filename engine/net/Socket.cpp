/*
 * Keeps a link to a server and hands what happens on it to the listeners of one socket. Open leads
 * to Connect, whose callbacks post to the main thread, where OnConnected, OnPacket and OnLost set
 * the state and then raise events. A lost link goes through TryAgain, which waits and calls
 * Connect again until the attempts are used up. Listeners may close or destroy the manager, so the
 * state is set before they are told, and the shared handle is asked before the manager is used
 * again.
 */
#include "engine/net/Socket.h"

#include <random>

#include "base/Base.h"
#include "base/MainThread.h"
#include "engine/net/SocketLink.h"

namespace engine {

// A link's messages travel through the main thread's queue. They reach the manager through this handle, and
// nobody once the manager has turned to another link or is gone.
struct SocketManager::Handle {
    // No lock guards the pointer. The posted calls read it on the main thread, so the manager has
    // to be opened, closed and destroyed there too.
    explicit Handle(Ptr<SocketManager> manager) : manager(manager) {}
    Ptr<SocketManager> manager;
};

void Socket::Off() { entries_.Clear(); }
void Socket::Off(const std::string& name) {
    entries_.RemoveAll([&](const Shared<Entry>& entry) { return entry->name == name; });
}

// Nothing is queued: unless the link is open the message is dropped and the result is false. True
// only means that the link has taken it.
bool Socket::Emit(const std::string& name, const std::string& text) {
    if (!manager_ || manager_->state_ != SocketState::Open) return false;
    manager_->link_->Send(SocketPacket::WithText(name, text).Write());
    return true;
}

void Socket::Raise(const SocketMessage& message, bool own) {
    List<std::string> failures;
    // Goes through a copy, as a handler may add or remove entries. One removed meanwhile still
    // gets this message.
    for (auto entry : List<Shared<Entry>>(entries_)) {
        // An entry without a name hears all of the server's events but none of the manager's own;
        // a named one hears its name from either.
        if (entry->name.empty() ? own : entry->name != message.name) continue;
        try {
            entry->event.Call(message);
        } catch (const std::exception& failure) {
            LogFailure("socket event " + message.name);
            failures.Add(failure.what());
        }
    }
    // A listener of "error" that throws isn't reported again, or it would call itself without end.
    if (own && message.name == "error") return;
    for (auto& failure : failures) {
        SocketMessage error;
        error.name = "error";
        error.error = failure;
        error.fault = SocketFault::Handler;
        Raise(error, true);
    }
}

SocketManager::SocketManager(const std::string& address, const SocketOptions& options)
    : address_(address), options_(options) {}

// The socket is forgotten first, so its listeners hear no "disconnect" from a manager that is
// being destroyed.
SocketManager::~SocketManager() {
    ForgetSocket();
    if (handle_) handle_->manager = nullptr;
    if (link_) link_->Close();
}

const Shared<Socket>& SocketManager::Root() {
    if (!root_) {
        root_ = New<Socket>();
        root_->manager_ = this;
    }
    return root_;
}

// Others may still hold the socket. With its manager cleared, their Emit returns false instead of
// reaching a manager that is gone.
void SocketManager::ForgetSocket() {
    if (!root_) return;
    root_->manager_ = nullptr;
    root_->Off();
    root_.Reset();
}

void SocketManager::Open() {
    if (state_ != SocketState::Initial && state_ != SocketState::Closed) return;
    attempt_ = 0;
    state_ = SocketState::Opening;
    Connect();
    Tell("connecting");
}

void SocketManager::Close() {
    if (state_ == SocketState::Initial || state_ == SocketState::Closed) return;
    state_ = SocketState::Closed;
    // Cut off before the link closes, so that messages still in the queue, or a loss reported by
    // closing, can't reach OnLost and start a reconnect. A planned attempt finds no manager
    // either.
    if (handle_) handle_->manager = nullptr;
    if (auto link = std::move(link_)) link->Close();
    Tell("disconnect", "io client disconnect");
}

void SocketManager::Connect() {
    // Every link gets its own handle; late messages of the previous one end here.
    if (handle_) handle_->manager = nullptr;
    auto handle = handle_ = std::make_shared<Handle>(this);
    SocketLink::Callbacks callbacks;
    callbacks.connected = [handle](std::string id) {
        MainThread::Post([handle, id] {
            if (handle->manager) handle->manager->OnConnected(id);
        });
    };
    callbacks.received = [handle](SocketPacket packet) {
        MainThread::Post([handle, packet = std::move(packet)] {
            if (handle->manager) handle->manager->OnPacket(packet);
        });
    };
    callbacks.lost = [handle](SocketFault fault, std::string why, bool mayReturn) {
        MainThread::Post([handle, fault, why, mayReturn] {
            if (handle->manager) handle->manager->OnLost(fault, why, mayReturn);
        });
    };
    try {
        link_ = SocketLink::Open(address_, options_.timeout, callbacks);
    } catch (const std::exception& failure) {
        // Takes the same way as a lost link, through the queue, so Open can tell "connecting"
        // before the error. It isn't tried again.
        callbacks.lost(SocketFault::Internal, failure.what(), false);
    }
}

void SocketManager::OnConnected(const std::string& id) {
    bool again = state_ == SocketState::Reconnecting;
    state_ = SocketState::Open;
    attempt_ = 0;
    Root()->id_ = id;
    auto handle = handle_;  // a listener may close or destroy this manager
    Tell("connect");
    if (again && handle->manager) Tell("reconnect");
}

void SocketManager::OnPacket(const SocketPacket& packet) {
    if (packet.kind != SocketPacket::Event) return;
    // Raised as the manager's own event, so entries without a name don't get it.
    if (packet.name == "error") return Tell("error", packet.arguments, SocketFault::Server);
    static const Set<std::string> ours = {"connect",      "connecting",        "disconnect",      "reconnect",
                                          "reconnecting", "reconnect_attempt", "reconnect_failed"};
    if (ours.Contains(packet.name)) return Log::Warning("Socket: the server sent a reserved event: " + packet.name);
    SocketMessage message;
    message.name = packet.name;
    message.payload = packet.data;
    message.arguments = packet.arguments;
    // Holds the socket while its handlers run, since one of them may make the manager forget it.
    auto socket = Root();
    socket->Raise(message, false);
}

void SocketManager::OnLost(SocketFault fault, const std::string& why, bool mayReturn) {
    bool wasOpen = state_ == SocketState::Open;
    auto handle = handle_;
    link_.reset();
    mayReturn = mayReturn && options_.reconnect;
    if (mayReturn) {
        TryAgain();
    } else {
        state_ = SocketState::Closed;
    }
    // TryAgain closes only when no attempt is left, so closed although a return was allowed means
    // it gave up.
    bool failed = state_ == SocketState::Closed && mayReturn;
    if (wasOpen) {
        Tell("disconnect", why);
    } else {
        Tell("error", why, fault);
    }
    // A listener may have closed, reopened or destroyed this manager.
    if (!handle->manager) return;
    if (failed) return Tell("reconnect_failed", why);
    if (state_ == SocketState::Reconnecting) Tell("reconnecting");
}

// Plans the next attempt, or gives up.
void SocketManager::TryAgain() {
    if (attempt_ >= options_.attempts) {
        state_ = SocketState::Closed;
        return;
    }
    state_ = SocketState::Reconnecting;
    // Thousands of players lose a server at the same moment: they mustn't return at the same moment too.
    static std::minstd_rand random(std::random_device{}());
    float spread = std::uniform_real_distribution<float>(0.5f, 1)(random);
    // The wait doubles up to the longest one, and the spread comes after that limit so that long
    // waits differ too. With a first delay of 1, a longest of 5 and attempt_ at 3, it is min(8, 5)
    // = 5 times 0.5 to 1, so 2.5 to 5 s. The shift stops at 10 to keep the int from overflowing.
    float delay = std::min(options_.firstDelay * float(1 << std::min(attempt_, 10)), options_.longestDelay) * spread;
    attempt_++;
    SocketLink::After(delay, [handle = handle_] {
        MainThread::Post([handle] {
            Ptr<SocketManager> manager = handle->manager;
            // Both may have changed during the wait: the manager closed, destroyed or turned to
            // another link.
            if (!manager || manager->state_ != SocketState::Reconnecting) return;
            manager->Connect();
            manager->Tell("reconnect_attempt");
        });
    });
}

// Fills payload and arguments as well, so a listener can read the manager's own events in the same
// way as the server's.
void SocketManager::Tell(const std::string& name, const std::string& why, SocketFault fault) {
    SocketMessage message;
    message.name = name;
    message.error = why;
    message.fault = fault;
    message.payload = SocketPacket::WithText(name, why).Write().substr(2);
    message.arguments = Json(why).Write();
    auto socket = Root();  // outlives a listener that forgets it
    socket->Raise(message, true);
}

}  // namespace engine
