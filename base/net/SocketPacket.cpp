#include "base/net/SocketPacket.h"

#include "base/Base.h"

namespace {

[[noreturn]] void Fail(const char* why, std::string_view frame) {
    throw Error(std::string("broken socket message (") + why + "): " + std::string(frame.substr(0, 60)));
}

// The length of the JSON string at the start of the text, with its quotes; 0 when none stands there.
size_t StringLength(std::string_view text) {
    if (text.empty() || text[0] != '"') return 0;
    for (size_t i = 1; i < text.size(); i++) {
        if (text[i] == '\\') {
            i++;
        } else if (text[i] == '"') {
            return i + 1;
        }
    }
    return 0;
}

std::string_view Inner(std::string_view text) {
    while (!text.empty() && (unsigned char)text.front() <= ' ') text.remove_prefix(1);
    while (!text.empty() && (unsigned char)text.back() <= ' ') text.remove_suffix(1);
    return text;
}

bool IsDigit(char sign) { return sign >= '0' && sign <= '9'; }

std::string Quoted(const std::string& text) { return Json(text).Write(); }

}  // namespace

SocketPacket SocketPacket::Read(std::string_view frame) {
    SocketPacket packet;
    if (frame.empty()) Fail("empty", frame);
    std::string_view rest = frame.substr(1);
    switch (frame[0]) {
        case '0':
            packet.kind = Open;
            packet.data = rest;
            return packet;
        case '1':
            packet.kind = Close;
            return packet;
        case '2':
            packet.kind = Ping;
            packet.data = rest;  // a pong gives it back
            return packet;
        case '3':
            packet.kind = Pong;
            packet.data = rest;
            return packet;
        case '4':
            break;
        case '5':
        case '6':
            return packet;
        default:
            Fail("unknown kind", frame);
    }

    if (rest.empty()) Fail("no type", frame);
    char type = rest[0];
    rest.remove_prefix(1);
    if (type == '5' || type == '6') Fail("binary data", frame);
    if (type < '0' || type > '4') Fail("unknown type", frame);
    if (!rest.empty() && rest[0] == '/') {  // "/name," in front of the rest
        auto end = std::min(rest.find(','), rest.size());
        bool root = rest.substr(0, end) == "/" || rest[1] == '?';
        rest.remove_prefix(std::min(end + 1, rest.size()));
        if (!root) return packet;
    }
    size_t digits = 0;
    while (digits < rest.size() && IsDigit(rest[digits])) digits++;
    if (digits > 18) Fail("number too long", frame);
    if (digits > 0 && (type == '2' || type == '3')) {
        packet.id = std::stoll(std::string(rest.substr(0, digits)));
        rest.remove_prefix(digits);
    }
    rest = Inner(rest);
    packet.data = rest;
    switch (type) {
        case '0':
            packet.kind = Connect;
            return packet;
        case '1':
            packet.kind = Disconnect;
            return packet;
        case '4':
            packet.kind = Refused;
            return packet;
    }

    if (rest.size() < 2 || rest.front() != '[' || rest.back() != ']') Fail("no list of arguments", frame);
    std::string_view inner = Inner(rest.substr(1, rest.size() - 2));
    if (type == '3') {
        if (packet.id < 0) Fail("answer without a number", frame);
        packet.kind = Answer;
        packet.arguments = inner;
        return packet;
    }
    packet.kind = Event;
    size_t length = StringLength(inner);
    if (length == 0) Fail("no event name", frame);
    packet.name = Json::Parse(std::string(inner.substr(0, length))).Text();
    inner = Inner(inner.substr(length));
    if (inner.empty()) return packet;
    if (inner[0] != ',') Fail("no comma after the event name", frame);
    packet.arguments = Inner(inner.substr(1));
    return packet;
}

std::string SocketPacket::Write() const {
    std::string number = id >= 0 ? std::to_string(id) : "";
    switch (kind) {
        case Open:
            return "0" + data;
        case Close:
            return "1";
        case Ping:
            return "2" + data;
        case Pong:
            return "3" + data;
        case Nothing:
            return "6";
        case Connect:
            return "40" + data;
        case Disconnect:
            return "41";
        case Event:
            return "42" + number + "[" + Quoted(name) + (arguments.empty() ? "" : ",") + arguments + "]";
        case Answer:
            return "43" + number + "[" + arguments + "]";
        case Refused:
            return "44" + data;
    }
    return "6";
}

SocketPacket SocketPacket::WithJson(const std::string& name, const std::string& json) {
    SocketPacket packet;
    packet.kind = Event;
    packet.name = name;
    packet.arguments = json;
    return packet;
}

SocketPacket SocketPacket::WithText(const std::string& name, const std::string& text) {
    return WithJson(name, Quoted(text));
}

std::string SocketPacket::ArgumentText() const {
    size_t length = StringLength(arguments);
    if (length == 0) return arguments;
    return Json::Parse(arguments.substr(0, length)).Text();
}
