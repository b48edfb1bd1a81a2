/*
 * Runs Socket.IO connections over WebSocket on one network thread that the links share. A link is
 * a chain of asynchronous steps: Resolve, Secure, Greet, then ReadNext over and over, each started
 * by the completion of the one before and wrapped by Step, which stops the chain at a failure.
 * Send and Close only post to the network thread, so a started link's state is touched there alone
 * and needs no lock. One timer limits the opening, the server's silence and the goodbye in turn. A
 * link ends in Break; End also reports it if the callbacks are still there.
 */
#include "engine/net/SocketLink.h"

#include <boost/asio/connect.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/ssl.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/ssl.hpp>
#include <boost/beast/websocket.hpp>
#include <boost/beast/websocket/ssl.hpp>
#include <deque>
#include <thread>

#include "engine/net/Web.h"

namespace engine {
namespace {

namespace asio = boost::asio;
namespace beast = boost::beast;
namespace websocket = beast::websocket;
using Fault = beast::error_code;
using PlainStream = websocket::stream<beast::tcp_stream>;
using SecureStream = websocket::stream<beast::ssl_stream<beast::tcp_stream>>;

constexpr size_t kLongestMessage = 64 << 20;

// All connections share one thread.
struct NetworkThread {
    asio::io_context io{1};
    // Keeps run() from returning while no link has work pending; the thread would otherwise end
    // between two connections.
    asio::executor_work_guard<asio::io_context::executor_type> work{io.get_executor()};
    std::thread thread;

    NetworkThread() {
        OPENSSL_init_ssl(0, nullptr);  // what is set up first is cleaned up last: after this thread has ended
        thread = std::thread([this] { io.run(); });
    }
    // stop() leaves waiting handlers uncalled and join() lets the running one finish; only then
    // may io be destroyed.
    ~NetworkThread() {
        io.stop();
        thread.join();
    }
    static NetworkThread& Get() {
        static NetworkThread thread;
        return thread;
    }
};

// Cuts to whole milliseconds: 0.05 seconds become 50, 0.0004 become 0.
std::chrono::milliseconds Milliseconds(double seconds) {
    return std::chrono::milliseconds((long long)(seconds * 1000));
}

template <class Stream>
class Link : public SocketLink, public std::enable_shared_from_this<Link<Stream>> {
    // A completion handler that keeps the link alive and ends it on a failure.
    template <class Next>
    auto Step(Next next) {
        // next holds a bare this, which self keeps valid. Operations cancelled by Break still
        // arrive here with a fault, so ended_ is checked before the fault.
        return [self = this->shared_from_this(), next](Fault fault, auto... values) {
            if (self->ended_) return;
            if (fault) return self->End(SocketFault::Internal, fault.message(), true);
            next(values...);
        };
    }

public:
    template <class... Args>
    Link(const WebAddress& address, float timeout, Callbacks callbacks, Args&&... args)
        : address_(address),
          timeout_(timeout),
          callbacks_(std::move(callbacks)),
          resolver_(NetworkThread::Get().io),
          timer_(NetworkThread::Get().io),
          stream_(NetworkThread::Get().io, std::forward<Args>(args)...) {}

    // Not part of the constructor because shared_from_this works only once a shared_ptr owns the
    // link.
    void Start() {
        asio::post(timer_.get_executor(), [self = this->shared_from_this()] { self->Resolve(); });
    }

    // Posted functions run in the order of posting, so frames sent from one thread leave in that
    // order.
    void Send(std::string frame) override {
        asio::post(timer_.get_executor(), [self = this->shared_from_this(), frame = std::move(frame)]() mutable {
            self->Write(std::move(frame));
        });
    }

    void Close() override {
        asio::post(timer_.get_executor(), [self = this->shared_from_this()] {
            if (self->ended_) return;
            // Emptied first, so that neither the timer nor a failed write during the goodbye tells
            // anybody. As this runs posted, no callback is in the middle of its call when it is
            // destroyed.
            self->callbacks_ = {};
            if (!self->joined_) return self->Break();
            self->Write(SocketPacket{SocketPacket::Disconnect}.Write());
            // Set after the Write above, which would otherwise refuse the frame. From here on
            // WriteNext closes the stream once the queue has run dry.
            self->closing_ = true;
            self->Expect(2, "");  // a silent peer doesn't hold the connection for longer
        });
    }

private:
    void Resolve() {
        if (ended_) return;
        // This one limit covers the name lookup, the connect, the handshakes and the joining; it
        // is moved only when the server's Connect packet arrives.
        Expect(timeout_, "timeout");
        resolver_.async_resolve(
            address_.host, std::to_string(address_.Port()), Step([this](asio::ip::tcp::resolver::results_type places) {
                beast::get_lowest_layer(stream_).async_connect(places, Step([this](auto...) { Secure(); }));
            }));
    }

    void Secure() {
        beast::get_lowest_layer(stream_).socket().set_option(asio::ip::tcp::no_delay(true));
        if constexpr (std::is_same_v<Stream, SecureStream>) {
            auto& tls = stream_.next_layer();
            // Both settings must precede the handshake: the server may choose its certificate by
            // this name, and the callback compares that certificate with the host.
            SSL_set_tlsext_host_name(tls.native_handle(), address_.host.c_str());
            tls.set_verify_callback(asio::ssl::host_name_verification(address_.host));
            tls.async_handshake(asio::ssl::stream_base::client, Step([this] { Greet(); }));
        } else {
            Greet();
        }
    }

    void Greet() {
        // Beast limits only its handshakes here. Idle time is left to Expect, since the protocol
        // has pings of its own.
        stream_.set_option(
            websocket::stream_base::timeout{Milliseconds(timeout_), websocket::stream_base::none(), false});
        stream_.read_message_max(kLongestMessage);
        std::string path = address_.path == "/" ? "/socket.io/" : address_.path;
        // With the query a=1, the path /chat is requested as /chat/?a=1&EIO=4&transport=websocket.
        if (path.back() != '/') path += '/';
        std::string query = (address_.query.empty() ? "" : address_.query + "&") + "EIO=4&transport=websocket";
        std::string host = address_.host + (address_.port.empty() ? "" : ":" + address_.port);
        stream_.async_handshake(host, path + "?" + query, Step([this] { ReadNext(); }));
    }

    void ReadNext() {
        stream_.async_read(buffer_, Step([this](size_t) {
                               std::string frame = beast::buffers_to_string(buffer_.data());
                               // Emptied before the next read, which would append to what is left.
                               buffer_.consume(buffer_.size());
                               if (stream_.got_text()) Understand(frame);
                               if (!ended_) ReadNext();
                           }));
    }

    // Joining takes two rounds: the server's Open packet is answered with a Connect packet, and
    // the server's own Connect then sets joined_. An exception in the first part costs one frame,
    // not the connection.
    void Understand(const std::string& frame) {
        SocketPacket packet;
        try {
            packet = SocketPacket::Read(frame);
            if (packet.kind == SocketPacket::Open) {
                Json greeting = Json::Parse(packet.data);
                // Both values are in milliseconds: 25000 and 20000 allow 45 seconds of silence.
                double silence = double(greeting["pingInterval"].Int()) + double(greeting["pingTimeout"].Int());
                if (silence > 0) silence_ = silence / 1000;
                SocketPacket join;
                join.kind = SocketPacket::Connect;
                return Write(join.Write());
            }
            if (packet.kind == SocketPacket::Connect) {
                joined_ = true;
                Expect(silence_, "ping timeout");
                std::string id = Json::Parse(packet.data)["sid"].Text();
                if (callbacks_.connected) callbacks_.connected(id);
                return;
            }
        } catch (const std::exception& failure) {
            Log::Warning(std::string("Socket: ") + failure.what());
            return;
        }
        switch (packet.kind) {
            case SocketPacket::Ping:
                packet.kind = SocketPacket::Pong;
                // While closing, a ping must not extend the two seconds that Close allows.
                if (joined_ && !closing_) Expect(silence_, "ping timeout");
                return Write(packet.Write());
            case SocketPacket::Close:
                return End(SocketFault::Internal, "transport close", true);
            case SocketPacket::Disconnect:
                return End(SocketFault::Server, "io server disconnect", false);
            case SocketPacket::Refused:
                return End(SocketFault::Server, packet.data, false);
            default:
                if (joined_ && callbacks_.received) callbacks_.received(std::move(packet));
        }
    }

    // Beast allows one write at a time. The front of the queue is the frame in flight, so a size
    // of 1 after adding means that none was, and the chain of writes has to be started.
    void Write(std::string frame) {
        if (ended_ || closing_) return;
        queue_.push_back(std::move(frame));
        if (queue_.size() == 1) WriteNext();
    }

    void WriteNext() {
        stream_.text(true);
        // The buffer only refers to the string, which therefore stays queued until the write is
        // done; adding at a deque's end doesn't move it.
        stream_.async_write(asio::buffer(queue_.front()), Step([this](size_t) {
                                queue_.pop_front();
                                if (!queue_.empty()) return WriteNext();
                                if (closing_) {
                                    stream_.async_close(websocket::close_code::normal,
                                                        [self = this->shared_from_this()](Fault) { self->Break(); });
                                }
                            }));
    }

    // The connection ends unless something moves the limit in time.
    void Expect(double seconds, const char* why) {
        // A new expiry cancels the earlier wait, whose handler then gets a fault and does nothing.
        // The reason is kept as a bare pointer, so callers pass literals.
        timer_.expires_after(Milliseconds(seconds));
        timer_.async_wait([self = this->shared_from_this(), why](Fault fault) {
            if (!fault) self->End(SocketFault::Internal, why, true);
        });
    }

    void End(SocketFault fault, const std::string& why, bool mayReturn) {
        if (ended_) return;
        // Comes before the callback, so that ended_ is already set when the listener learns of the
        // end.
        Break();
        if (auto lost = std::move(callbacks_.lost)) lost(fault, why, mayReturn);
    }

    void Break() {
        ended_ = true;
        timer_.cancel();
        resolver_.cancel();
        beast::get_lowest_layer(stream_).close();
    }

    WebAddress address_;
    float timeout_;
    Callbacks callbacks_;
    asio::ip::tcp::resolver resolver_;
    asio::steady_timer timer_;
    Stream stream_;
    beast::flat_buffer buffer_;
    std::deque<std::string> queue_;
    double silence_ = 45;  // seconds without a ping that end the connection; the server's greeting sets them
    // joined_: the server has accepted us. closing_: the goodbye is queued and no frame may follow
    // it. ended_: final, later completions are ignored.
    bool joined_ = false, closing_ = false, ended_ = false;
};

}  // namespace

std::shared_ptr<SocketLink> SocketLink::Open(const std::string& address, float timeout, Callbacks callbacks) {
    WebAddress parts(address);
    if (parts.scheme == "https" || parts.scheme == "wss") {
        // A local context is enough: the stream creates its OpenSSL object from it at once, and
        // that object keeps the underlying context alive. It also copies the verify mode, which is
        // why the settings come first.
        asio::ssl::context tls(asio::ssl::context::tls_client);
        tls.set_default_verify_paths();  // the system's certificates, or those of SSL_CERT_FILE
        tls.set_verify_mode(asio::ssl::verify_peer);
        auto link = std::make_shared<Link<SecureStream>>(parts, timeout, std::move(callbacks), tls);
        link->Start();
        return link;
    }
    auto link = std::make_shared<Link<PlainStream>>(parts, timeout, std::move(callbacks));
    link->Start();
    return link;
}

void SocketLink::After(float seconds, std::function<void()> run) {
    // The handler holds its own timer, which would otherwise be destroyed on return and cancel the
    // wait.
    auto timer = std::make_shared<asio::steady_timer>(NetworkThread::Get().io, Milliseconds(seconds));
    timer->async_wait([timer, run = std::move(run)](Fault fault) {
        if (!fault) run();
    });
}

}  // namespace engine
