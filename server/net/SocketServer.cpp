/*
 * Serves HTTP and socket clients on one port. Accept wraps a new connection in a Request, which
 * reads a head, decides how long the body may be, reads it, answers, and starts again while the
 * connection is kept alive. An upgrade at /socket.io/ moves the stream into a Client, which
 * greets, joins on the client's "40" and then passes events to handlers by name. Both share
 * Inside, whose byte counters limit what all connections together may hold. Pending operations own
 * their connection, so one disappears once nothing is pending and no list holds it.
 */
#include "server/net/SocketServer.h"

#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/http.hpp>
#include <boost/beast/websocket.hpp>
#include <deque>
#include <random>

#include "base/Base.h"
#include "base/net/SocketPacket.h"
#include "server/net/ServerLoop.h"

namespace asio = boost::asio;
namespace beast = boost::beast;
namespace http = beast::http;
namespace websocket = beast::websocket;
using Fault = beast::error_code;
using Tcp = asio::ip::tcp;

namespace {
constexpr auto kPatience = std::chrono::seconds(30);  // for a request to arrive, or a greeting
constexpr size_t kMostWaiting = 4 << 20;              // bytes for a client that doesn't read
constexpr size_t kMostWaitingInAll = 256 << 20;       // when so much waits, the slow ones have to go
// 64 KiB: all that one client may have waiting once kMostWaitingInAll is passed.
constexpr size_t kSlow = 64 << 10;
constexpr size_t kMostAnnounced =
    128 << 20;  // of bodies on their way; when so much is to come, only short ones are taken
// 8 KiB: bodies up to this length are taken even when kMostAnnounced is passed.
constexpr size_t kShort = 8 << 10;

// 64 signs make `% 64` fair: each sign carries 6 bits, 20 of them 120. None needs escaping in
// JSON.
std::string NewId() {
    static const char signs[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";
    std::random_device random;
    std::string id;
    for (int i = 0; i < 20; i++) id += signs[random() % 64];
    return id;
}

// Who had the time to say something may have to go for others.
using Moment = std::chrono::steady_clock::time_point;
// Three seconds of grace, so that a connection that has only just come isn't ended to make room.
bool HasIdled(Moment since) { return std::chrono::steady_clock::now() - since > std::chrono::seconds(3); }

// Fractions of a millisecond are cut off: 1.5 becomes 1500, 0.0004 becomes 0.
std::chrono::milliseconds Milliseconds(double seconds) {
    return std::chrono::milliseconds((long long)(seconds * 1000));
}

// Every client hangs up at a text that isn't UTF-8, whoever wrote it and however long ago.
std::string Sound(std::string text) {
    for (size_t at = 0; at < text.size();) {
        if (uint8_t(text[at]) < 0x80) {
            at++;
            continue;
        }
        size_t from = at;
        // Broken bytes decode to U+FFFD, but a text may also contain that sign itself, written EF
        // BF BD; the comparison tells the two apart. The first broken place sends the whole text
        // through UTF-16 and back, while a sound text is returned as it came.
        if (NextCodePoint(text, at) == 0xFFFD && text.compare(from, 3, "\xEF\xBF\xBD") != 0)
            return FromUtf16(ToUtf16(text));
    }
    return text;
}
}  // namespace

std::string HttpRequest::Header(const std::string& name) const {
    // Header names are compared without regard to case, and the first match counts. A missing
    // header and an empty one both give "".
    auto found = headers.Find([&](auto& header) { return strcasecmp(header.first.c_str(), name.c_str()) == 0; });
    return found ? found->second : "";
}

// Everything below runs on the loop's thread.
struct SocketServer::Inside : std::enable_shared_from_this<SocketServer::Inside> {
    class Client;
    class Request;

    explicit Inside(ServerLoop& loop) : loop(loop), acceptor(loop.Context()), pause(loop.Context()) {}

    ServerLoop& loop;
    Tcp::acceptor acceptor;
    asio::steady_timer pause;  // until somebody can be let in again
    Map<std::string, Handler> handlers;
    std::function<void(const Shared<SocketClient>&, const std::string&, const std::string&)> other;
    std::function<void(const Shared<SocketClient>&)> connected, disconnected;
    std::function<HttpAnswer(const HttpRequest&)> request;
    double interval = 25, patience = 20;
    size_t longest = 64 << 20;  // bytes of a message or body
    // Asked with the head alone, before the body is read. When it isn't set, `longest` holds for
    // bodies too.
    std::function<size_t(const HttpRequest&)> longestBody;
    size_t longestOfStrangers = 0;
    double strangersSeconds = 0;  // 0: there are no strangers
    size_t waiting = 0;           // bytes held for clients that haven't read all yet
    size_t announced = 0;         // bytes of the bodies that are on their way
    // Set while accepting fails, so that a spell of failures is logged once.
    bool isFull = false;
    // Only those that have joined, by id. The map keeps them alive until End removes them.
    Map<std::string, std::shared_ptr<Client>> clients;
    // Weak, so that being listed doesn't keep a finished connection open.
    List<std::weak_ptr<Request>> requests;
    List<std::weak_ptr<Client>> strangers;
    bool closed = false;

    void Accept();
    void MakeRoom();
    void CloseAll();
};

// Whoever says nothing goes first.
template <class Connections>
static void EndIdle(const Connections& connections) {
    for (auto& weak : connections)
        if (auto open = weak.lock(); open && open->IsIdle()) open->End();
}

// A connection after its upgrade. One timer serves the ping interval and every limit set by
// Expect: setting it anew cancels the wait before, so only the latest purpose counts.
// `strangerTimer_` is separate because pings mustn't prolong a stranger's time.
class SocketServer::Inside::Client : public SocketClient, public std::enable_shared_from_this<Client> {
    // A completion handler that keeps the connection alive and ends it on a failure.
    template <class Next>
    auto Step(Next next) {
        // `next` may capture a bare `this`, because `self` lives as long as the handler.
        // Completions that arrive after End are dropped.
        return [self = shared_from_this(), next](Fault fault, auto... values) {
            if (self->ended_) return;
            if (fault) return self->End();
            next(values...);
        };
    }

public:
    Client(std::shared_ptr<Inside> server, beast::tcp_stream&& stream)
        : server_(std::move(server)),
          stream_(std::move(stream)),
          timer_(stream_.get_executor()),
          strangerTimer_(stream_.get_executor()) {
        id_ = NewId();
    }
    // Takes off the server's total whatever was never written.
    ~Client() override { server_->waiting -= waiting_; }

    void Start(const http::request<http::string_body>& request) {
        // The limit that Request set on this stream would still run and cut the socket. From here
        // on the websocket has its own: kPatience for the handshake and none for silence, which
        // the pings take care of.
        beast::get_lowest_layer(stream_).expires_never();
        stream_.set_option(websocket::stream_base::timeout{kPatience, websocket::stream_base::none(), false});
        isStranger_ = server_->strangersSeconds > 0;
        stream_.read_message_max(isStranger_ ? server_->longestOfStrangers : server_->longest);
        if (isStranger_) {
            strangerTimer_.expires_after(Milliseconds(server_->strangersSeconds));
            strangerTimer_.async_wait([self = shared_from_this()](Fault fault) {
                if (!fault) self->End();
            });
            // The list is tidied whenever a stranger comes: those who are gone or have been
            // welcomed leave it.
            server_->strangers.RemoveAll([](auto& old) { return !old.lock() || !old.lock()->isStranger_; });
            server_->strangers.Add(weak_from_this());
        }
        stream_.async_accept(
            request, Step([this] {
                // Times are told in milliseconds: an interval of 25 goes out as 25000, a patience
                // of 20 as 20000. Doubled braces are literal ones for Format.
                Write("0" + Format("{{\"sid\":\"{0}\",\"upgrades\":[],\"pingInterval\":{1},"
                                   "\"pingTimeout\":{2},\"maxPayload\":{3}}}",
                                   NewId(), (long long)(server_->interval * 1000),
                                   (long long)(server_->patience * 1000), (long long)server_->longest));
                // The client's "40" has to come within this time; joining then hands the timer to
                // PingLater.
                Expect(kPatience);
                ReadNext();
            }));
    }

    void Emit(const std::string& name, const std::string& json) override {
        // The frame is built on the caller's thread and queued on the loop's. As it is posted, a
        // client that is ended for too long a queue never ends inside the caller, which may be
        // walking through `clients`.
        std::string frame = Sound(SocketPacket::WithJson(name, json).Write());
        asio::post(timer_.get_executor(),
                   [self = shared_from_this(), frame = std::move(frame)]() mutable { self->Write(std::move(frame)); });
    }

    void Close() override {
        asio::post(timer_.get_executor(), [self = shared_from_this()] {
            if (self->ended_ || self->closing_) return;
            // The order matters: Write refuses everything once `closing_` is set, so the
            // Disconnect frame has to be queued first. WriteNext closes the socket when the queue
            // is empty, and after two seconds End comes in any case.
            self->Write(SocketPacket{SocketPacket::Disconnect}.Write());
            self->closing_ = true;
            self->Expect(std::chrono::seconds(2));
        });
    }

    // Nothing is posted here: it touches stream and timer directly and so belongs on the loop's
    // thread. It lifts the time limit, allows messages of full length and takes the client out of
    // IsIdle's reach.
    void Welcome() override {
        isStranger_ = false;
        strangerTimer_.cancel();
        stream_.read_message_max(server_->longest);
    }
    bool IsIdle() const { return isStranger_ && HasIdled(since_); }

    // Closing the stream makes pending operations fail, and their handlers come back here;
    // `ended_` stops them, so `disconnected` is called at most once, and only for a client that
    // had joined. The caller has to hold the client, since leaving `clients` may drop another
    // reference.
    void End() {
        if (ended_) return;
        ended_ = true;
        timer_.cancel();
        strangerTimer_.cancel();
        beast::get_lowest_layer(stream_).close();
        if (!joined_) return;
        server_->clients.Remove(id_);
        Call("disconnect", server_->disconnected);
    }

private:
    template <class Handler, class... Args>
    void Call(const std::string& place, const Handler& handler, const Args&... args) {
        // A handler that nobody has set is passed over. The others get a shared pointer, so they
        // may keep the client.
        if (!handler) return;
        Guard("server event " + place, [&] { handler(Shared<SocketClient>(shared_from_this()), args...); });
    }

    void ReadNext() {
        stream_.async_read(buffer_, Step([this](size_t) {
                               std::string frame = beast::buffers_to_string(buffer_.data());
                               // async_read appends to the buffer, so it has to be emptied before
                               // the next read. That read starts only after Understand has
                               // returned, which keeps one client's events in order. While
                               // closing, frames are still read but no longer understood.
                               buffer_.consume(buffer_.size());
                               if (!stream_.got_text()) return End();  // only texts are checked to be such
                               if (!closing_) Understand(frame);
                               if (!ended_) ReadNext();
                           }));
    }

    void Understand(const std::string& frame) {
        SocketPacket packet;
        std::string argument;
        try {
            packet = SocketPacket::Read(frame);
            argument = packet.ArgumentText();
        } catch (const std::exception& failure) {
            Log::Warning(std::string("Server: ") + failure.what());
            // A frame that can't be parsed costs the connection.
            return End();
        }
        switch (packet.kind) {
            case SocketPacket::Connect: {
                // A second "40" is ignored, so `connected` runs once for each client.
                if (joined_) return;
                joined_ = true;
                // The reply is queued before `connected` runs, so whatever that handler emits
                // arrives after it. The client is already in the map by then and can be reached by
                // Broadcast.
                Write("40{\"sid\":\"" + id_ + "\"}");
                server_->clients.Set(id_, shared_from_this());
                PingLater();
                return Call("connect", server_->connected);
            }
            case SocketPacket::Pong:
                // Replaces the limit set after the ping. With 25 and 20 seconds, a client that
                // falls silent is ended 45 seconds after its last pong.
                return PingLater();
            case SocketPacket::Disconnect:
            case SocketPacket::Close:
                return End();
            case SocketPacket::Event:
                break;
            default:
                return;
        }
        // Events sent before joining are dropped.
        if (!joined_) return;
        // An id means that the client wants a receipt. It gets an empty one at once, before the
        // handler runs and whatever comes of it.
        if (packet.id >= 0) Write(SocketPacket{SocketPacket::Answer, packet.id}.Write());
        // A handler for the name goes before `other`, which gets the name as well.
        if (auto handler = server_->handlers.Find(packet.name)) return Call(packet.name, *handler, argument);
        Call(packet.name, server_->other, packet.name, argument);
    }

    void PingLater() {
        timer_.expires_after(Milliseconds(server_->interval));
        timer_.async_wait([self = shared_from_this()](Fault fault) {
            if (fault || self->ended_) return;
            // From here the same timer counts the patience; only a new setting, such as a pong
            // brings, prevents the end.
            self->Write("2");
            self->Expect(Milliseconds(self->server_->patience));
        });
    }

    // The connection ends unless something moves the limit in time.
    void Expect(std::chrono::milliseconds time) {
        timer_.expires_after(time);
        timer_.async_wait([self = shared_from_this()](Fault fault) {
            if (!fault) self->End();
        });
    }

    void Write(std::string frame) {
        if (ended_ || closing_) return;
        // `waiting_` is counted before the check and includes the new frame. With 300 MiB waiting
        // in all, a client with 100 KiB is ended; with 200 MiB in all it could have up to 4 MiB.
        // After End the bytes stay counted until the destructor gives them back, as the queue
        // still holds its memory.
        waiting_ += frame.size();
        server_->waiting += frame.size();
        if (waiting_ > (server_->waiting > kMostWaitingInAll ? kSlow : kMostWaiting)) return End();
        queue_.push_back(std::move(frame));
        // Beast allows one write at a time. A length of 1 means that none was under way; otherwise
        // the running one goes on to this frame by itself.
        if (queue_.size() == 1) WriteNext();
    }

    void WriteNext() {
        stream_.text(true);
        stream_.async_write(asio::buffer(queue_.front()), Step([this](size_t) {
                                // Only now may the front go: the write referred to its bytes until
                                // it was done.
                                waiting_ -= queue_.front().size();
                                server_->waiting -= queue_.front().size();
                                queue_.pop_front();
                                if (!queue_.empty()) return WriteNext();
                                // The queue is empty, so the Disconnect frame is out. End follows
                                // the closing handshake however that went.
                                if (closing_) {
                                    stream_.async_close(websocket::close_code::normal,
                                                        [self = shared_from_this()](Fault) { self->End(); });
                                }
                            }));
    }

    std::shared_ptr<Inside> server_;
    websocket::stream<beast::tcp_stream> stream_;
    asio::steady_timer timer_, strangerTimer_;
    // When the connection became a socket; IsIdle measures from here.
    Moment since_ = std::chrono::steady_clock::now();
    bool isStranger_ = false;
    beast::flat_buffer buffer_;
    // The front is the frame being written. Adding to a deque's end leaves the other elements
    // where they are, so that write stays valid.
    std::deque<std::string> queue_;
    size_t waiting_ = 0;  // bytes in it
    bool joined_ = false, closing_ = false, ended_ = false;
};

// One HTTP connection, until it ends or becomes a socket.
class SocketServer::Inside::Request : public std::enable_shared_from_this<Request> {
public:
    Request(std::shared_ptr<Inside> server, Tcp::socket&& socket)
        : server_(std::move(server)), stream_(std::move(socket)) {}
    // Gives back what was announced when the connection ends in the middle of a body.
    ~Request() { server_->announced -= announced_; }

    void ReadNext() {
        // A parser serves one message, so each request gets a new one. `buffer_` stays, since it
        // may already hold the start of the next request.
        parser_.emplace();
        parser_->body_limit(UINT64_MAX);  // how much may follow depends on what the head asks for
        stream_.expires_after(kPatience);
        since_ = std::chrono::steady_clock::now();
        isReading_ = true;
        http::async_read_header(stream_, buffer_, *parser_, [self = shared_from_this()](Fault fault, size_t) {
            // On a failure nothing new is started; the last reference goes with this handler, and
            // the connection closes.
            if (!fault && !self->server_->closed) self->ReadBody();
        });
    }
    bool IsIdle() const { return isReading_ && HasIdled(since_); }
    void End() { stream_.close(); }

private:
    void ReadBody() {
        HttpRequest head = Head();
        size_t longest = server_->longestBody ? server_->longestBody(head) : server_->longest;
        // A chunked body tells no length and counts as the longest allowed; a head with neither
        // counts as 0. So 5000 announced bytes count 5000, while a chunked body with a limit of 1
        // MiB counts the full MiB.
        size_t length = size_t(parser_->content_length().value_or(parser_->chunked() ? longest : 0));
        // Ends without an answer, before any more of the body is read.
        if (length > longest) return End();
        // Holds for chunked bodies too, whose real length shows only while reading.
        parser_->body_limit(longest);
        announced_ = length;
        server_->announced += length;
        // With 120 MiB on their way, a body of 10 MiB makes 130 and is turned away, while one of 8
        // KiB still gets through. Idle connections are ended as well, which frees their share for
        // those who come next.
        if (length > kShort && server_->announced > kMostAnnounced) {
            EndIdle(server_->requests);
            return End();
        }
        // The time limit from ReadNext isn't renewed, so head and body together have kPatience.
        http::async_read(stream_, buffer_, *parser_,
                         [self = shared_from_this(), head = std::move(head)](Fault fault, size_t) {
                             if (!fault && !self->server_->closed) self->Answer(head);
                         });
    }

    HttpRequest Head() {
        auto& message = parser_->get();
        HttpRequest request;
        Fault fault;
        // The other side may be gone already; with `fault` given, that yields an unspecified
        // address instead of an exception.
        request.address = stream_.socket().remote_endpoint(fault).address().to_string();
        request.method = std::string(message.method_string());
        std::string target(message.target());
        // Without a '?', find gives npos and min turns it into the full length. "/a?b=1" becomes
        // path "/a" and query "b=1"; nothing is decoded.
        size_t question = std::min(target.find('?'), target.size());
        request.path = target.substr(0, question);
        if (question < target.size()) request.query = target.substr(question + 1);
        for (auto& field : message) request.headers.Add({std::string(field.name_string()), std::string(field.value())});
        return request;
    }

    void Answer(HttpRequest request) {
        // While it is being answered, a connection doesn't count as idle and MakeRoom leaves it
        // alone.
        isReading_ = false;
        // Set to 0 in the same step, so that the destructor doesn't subtract these bytes again.
        server_->announced -= std::exchange(announced_, 0);
        auto& message = parser_->get();
        HttpAnswer answer;
        if (request.path == "/socket.io/") {
            if (websocket::is_upgrade(message)) {
                // The stream moves to the Client, and this Request ends with the running handler.
                // `message` belongs to the parser and lasts for the call of Start.
                std::make_shared<Client>(server_, std::move(stream_))->Start(message);
                return;
            }
            answer = {400, R"({"code":0,"message":"Transport unknown"})"};
        } else {
            request.body = std::move(message.body());
            // 404 stands when nobody has set a request handler. When Guard reports a failure, 500
            // replaces whatever the handler had made.
            answer.status = 404;
            if (server_->request &&
                !Guard("server request " + request.path, [&] { answer = server_->request(request); })) {
                answer = {500, R"({"success":false})"};
            }
        }
        // A member rather than a local, because async_write only refers to it. It is cleared since
        // a kept connection uses it again.
        answer_ = {};
        answer_.version(message.version());
        answer_.result(unsigned(answer.status));
        answer_.set(http::field::content_type, answer.type);
        answer_.keep_alive(message.keep_alive());
        // HEAD is told the length but gets no body.
        if (message.method() == http::verb::head) {
            answer_.content_length(answer.body.size());
        } else {
            answer_.body() = std::move(answer.body);
            answer_.prepare_payload();
        }
        stream_.expires_after(std::chrono::minutes(10));  // large files travel over slow lines
        http::async_write(stream_, answer_, [self = shared_from_this()](Fault fault, size_t) {
            if (fault || self->server_->closed) return;
            // The next request is read only after this answer is written, so answers keep the
            // order of their requests.
            if (self->answer_.keep_alive()) return self->ReadNext();
            self->stream_.socket().shutdown(Tcp::socket::shutdown_send, fault);
        });
    }

    std::shared_ptr<Inside> server_;
    beast::tcp_stream stream_;
    beast::flat_buffer buffer_;
    Moment since_;
    bool isReading_ = false;
    size_t announced_ = 0;  // bytes of the body that is on its way
    std::optional<http::request_parser<http::string_body>> parser_;
    http::response<http::string_body> answer_;
};

void SocketServer::Inside::Accept() {
    acceptor.async_accept([self = shared_from_this()](Fault fault, Tcp::socket socket) {
        if (self->closed) return;
        if (fault) {  // no files are left, most likely
            if (!std::exchange(self->isFull, true)) Log::Warning("Nobody can connect now: " + fault.message());
            self->MakeRoom();
            // A pause of 100 ms, since accepting again at once would fail in a tight loop while
            // the shortage lasts.
            self->pause.expires_after(std::chrono::milliseconds(100));
            return self->pause.async_wait([self](Fault ended) {
                if (!ended && !self->closed) self->Accept();
            });
        }
        self->isFull = false;
        socket.set_option(Tcp::no_delay(true), fault);
        auto request = std::make_shared<Request>(self, std::move(socket));
        // Every arrival sweeps out the connections that are gone, so the list doesn't grow with
        // all that ever came.
        self->requests.RemoveAll([](auto& old) { return old.expired(); });
        self->requests.Add(request);
        request->ReadNext();
        self->Accept();
    });
}

void SocketServer::Inside::MakeRoom() {
    EndIdle(strangers);
    EndIdle(requests);
}

// Runs on the loop's thread. The handlers are dropped before the clients end, so none of these
// ends calls `disconnected`, and nothing the handlers captured is used afterwards. Completions
// still queued find `closed` set and start nothing new.
void SocketServer::Inside::CloseAll() {
    closed = true;
    Fault ignored;
    acceptor.close(ignored);
    pause.cancel();
    handlers.Clear();
    other = nullptr;
    connected = disconnected = nullptr;
    request = nullptr;
    longestBody = nullptr;
    for (auto& weak : requests) {
        if (auto open = weak.lock()) open->End();
    }
    // End removes the client from `clients`, which mustn't change while it is walked through, so
    // the clients are gathered first.
    List<std::shared_ptr<Client>> open;
    for (auto& [id, client] : clients) open.Add(client);
    for (auto& client : open) client->End();
}

SocketServer::SocketServer(ServerLoop& loop) : inside_(std::make_shared<Inside>(loop)) {}

SocketServer::~SocketServer() {
    // Waits until all is closed, so the loop has to be running still. Queued completions may keep
    // Inside itself alive a little longer.
    inside_->loop.RunNow([&] { inside_->CloseAll(); });
}

// This and the setters below write straight to Inside without posting, so call them before Listen
// or on the loop's thread.
void SocketServer::On(const std::string& name, Handler handler) { inside_->handlers.Set(name, std::move(handler)); }
void SocketServer::OnOther(
    std::function<void(const Shared<SocketClient>&, const std::string&, const std::string&)> handler) {
    inside_->other = std::move(handler);
}
void SocketServer::OnConnect(std::function<void(const Shared<SocketClient>&)> handler) {
    inside_->connected = std::move(handler);
}
void SocketServer::OnDisconnect(std::function<void(const Shared<SocketClient>&)> handler) {
    inside_->disconnected = std::move(handler);
}
void SocketServer::OnRequest(std::function<HttpAnswer(const HttpRequest&)> handler) {
    inside_->request = std::move(handler);
}
void SocketServer::SetLongestMessage(size_t bytes) { inside_->longest = bytes; }
void SocketServer::SetLongestBody(std::function<size_t(const HttpRequest& head)> bytes) {
    inside_->longestBody = std::move(bytes);
}
// Read when a client starts, so a change holds for later connections only. With 0 seconds nobody
// is a stranger.
void SocketServer::SetStrangers(size_t longestMessage, double seconds) {
    inside_->longestOfStrangers = longestMessage;
    inside_->strangersSeconds = seconds;
}
// Both in seconds. A client is told them once, in its greeting, so set them before anybody
// connects.
void SocketServer::SetHeartbeat(double interval, double patience) {
    inside_->interval = interval;
    inside_->patience = patience;
}

int SocketServer::Listen(int port, const std::string& host) {
    int result = 0;
    inside_->loop.RunNow([&] {
        auto& acceptor = inside_->acceptor;
        try {
            Tcp::endpoint place(asio::ip::make_address(host), (unsigned short)port);
            acceptor.open(place.protocol());
            acceptor.set_option(Tcp::acceptor::reuse_address(true));
            acceptor.bind(place);
            acceptor.listen();
            // With port 0 the system picks a free one, and this is how the caller learns which.
            result = acceptor.local_endpoint().port();
        } catch (const std::exception& failure) {
            Fault ignored;
            // Closed again, so that another Listen can open it. The Error thrown below reaches the
            // caller through RunNow.
            acceptor.close(ignored);
            throw Error(Format("can't listen on {0}:{1}: {2}", host, port, failure.what()));
        }
        inside_->Accept();
    });
    return result;
}

void SocketServer::Broadcast(const std::string& name, const std::string& json) {
    inside_->loop.Post([inside = inside_, name, json] {
        // Emit only posts, so no client can leave the map during this loop.
        for (auto& [id, client] : inside->clients) client->Emit(name, json);
    });
}
