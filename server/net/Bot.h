/*
 * Plays a client's side of the connection in coroutines: a plain HTTP request logs in and yields a
 * token, then a websocket carries the game's packets. Enter has to finish before Tell and Ask are
 * of use, because it opens the line and authenticates. The line is read only while Enter or Ask is
 * awaited, so pings are answered and pushes are delivered only then.
 */
#pragma once
#include <boost/asio/awaitable.hpp>
#include <boost/asio/connect.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/use_awaitable.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/http.hpp>
#include <boost/beast/websocket.hpp>

#include "base/Base.h"
#include "base/net/SocketPacket.h"

#if !defined(__clang__)
#pragma GCC diagnostic ignored "-Wmismatched-new-delete"  // Boost's coroutine frames have an allocator of their own.
#endif

// A player that is a program, for tests and measurements with many of them. Everything is awaited; a broken line fails.
class Bot {
    using Tcp = boost::asio::ip::tcp;
    template <class T>
    using Awaited = boost::asio::awaitable<T>;
    static constexpr auto& wait = boost::asio::use_awaitable;

public:
    std::string home;                                                    // the last home document
    std::function<void(const std::string&, const std::string&)> pushed;  // name and JSON text

    explicit Bot(const boost::asio::any_io_executor& executor) : line_(executor) {}

    // Logs in, connects, says who it is and waits for its home.
    Awaited<void> Enter(const std::string& host, int port, const std::string& device) {
        namespace http = boost::beast::http;
        Tcp::endpoint address(boost::asio::ip::make_address(host), uint16_t(port));
        // The login has a connection of its own, which closes when Enter's frame ends; only the
        // token goes over to `line_`.
        boost::beast::tcp_stream stream(line_.get_executor());
        co_await stream.async_connect(address, wait);
        http::request<http::string_body> login(http::verb::post, "/login", 11);
        login.set(http::field::host, host);
        login.body() = Json::Object("device_id", device).Write();
        login.prepare_payload();
        co_await http::async_write(stream, login, wait);
        boost::beast::flat_buffer buffer;
        http::response<http::string_body> answer;
        co_await http::async_read(stream, buffer, answer, wait);
        std::string token = Json::Parse(answer.body())["token"].Text();

        co_await boost::beast::get_lowest_layer(line_).async_connect(address, wait);
        boost::beast::get_lowest_layer(line_).socket().set_option(Tcp::no_delay(true));
        // 64 MiB. Beast's own limit is 16 MiB, and a longer message would fail the read.
        line_.read_message_max(64 << 20);
        co_await line_.async_handshake(host, "/socket.io/?EIO=4&transport=websocket", wait);
        co_await Write("40");
        // Skips what comes before the server's "40", its greeting included.
        while ((co_await Read()).kind != SocketPacket::Connect)
            ;
        co_await Tell("authenticate", Json::Object("token", token, "utcOffset", 0, "clientTimestamp", 0));
        while (true) {
            SocketPacket packet = co_await Read();
            // The home document is kept, but only Loading at 100 ends the wait. That text has to
            // match to the byte. Other packets are dropped here and don't reach `pushed`.
            if (packet.name == "GetHomeData") home = packet.ArgumentText();
            if (packet.name == "Loading" && packet.ArgumentText() == R"({"percent":100})") break;
        }
    }

    Awaited<void> Tell(const std::string& name, const Json& body = Json::Object()) {
        co_await Write(SocketPacket::WithText(name, body.Write()).Write());
    }
    // The answer's JSON text. Pushes that come before it go to `pushed`.
    Awaited<std::string> Ask(const std::string& name, const Json& body = Json::Object()) {
        co_await Tell(name, body);
        while (true) {
            SocketPacket packet = co_await Read();
            if (packet.kind != SocketPacket::Event) continue;
            // An answer is known by its name alone. So two Asks of one name mustn't overlap, and a
            // push of that name would be taken for the answer.
            if (packet.name == name) co_return packet.ArgumentText();
            if (pushed) pushed(packet.name, packet.ArgumentText());
        }
    }
    void Cut() { boost::beast::get_lowest_layer(line_).close(); }  // without a word

private:
    // The frame is only referred to, not copied. It may be the caller's temporary, which lives
    // until the caller's co_await is over.
    Awaited<void> Write(const std::string& frame) {
        line_.text(true);
        co_await line_.async_write(boost::asio::buffer(frame), wait);
    }
    Awaited<SocketPacket> Read() {
        while (true) {
            boost::beast::flat_buffer buffer;
            co_await line_.async_read(buffer, wait);
            SocketPacket packet = SocketPacket::Read(boost::beast::buffers_to_string(buffer.data()));
            // Pings ("2") are answered with "3" on the spot, so callers never see one.
            if (packet.kind != SocketPacket::Ping) co_return packet;
            co_await Write("3");
        }
    }

    boost::beast::websocket::stream<boost::beast::tcp_stream> line_;
};
