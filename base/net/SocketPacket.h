#pragma once
#include <string>
#include <string_view>

// One text frame of a Socket.IO connection over WebSocket (Engine.IO revision 4, Socket.IO revision 5).
// Client and server share it. Events carry JSON; binary attachments and namespaces beside the root are not used.
struct SocketPacket {
    enum Kind {
        Open,   // the server's greeting: data = {"sid", "pingInterval", "pingTimeout"}
        Close,  // the transport ends
        Ping,   // from the server, answered with Pong
        Pong,
        Nothing,     // legal and without meaning for us
        Connect,     // client: the wish to join, server: the permission with {"sid"}
        Disconnect,  // either side leaves
        Event,
        Answer,   // acknowledgement of the event with the number id
        Refused,  // the server refuses the connection: data = {"message"}
    };

    Kind kind = Nothing;
    long long id = -1;      // number of an acknowledgement that is asked for or given; −1 for none
    std::string name;       // an event's name
    std::string data;       // the JSON text as it travels; of an event the whole array with its name
    std::string arguments;  // of an event or answer: the JSON texts after the name, without the outer brackets

    // Throws an Error that names the fault when the frame breaks the protocol.
    static SocketPacket Read(std::string_view frame);
    std::string Write() const;

    // An event with one argument: a JSON text as it stands, or a text that becomes a JSON string.
    static SocketPacket WithJson(const std::string& name, const std::string& json);
    static SocketPacket WithText(const std::string& name, const std::string& text);
    // The first argument: the content of a JSON string, or the JSON text of anything else.
    std::string ArgumentText() const;
};
