#pragma once
#include "game/net/Packets.h"

// The second connection, to the chat server. Unlike the game's it comes back by itself. The newest instance wins.
class ChatConnector : public Component {
public:
    static Ref<ChatConnector> instance;

    int _timeout = 120;  // seconds
    bool _autoReconnect = true;
    bool didAuthChat = false;  // on this connection
    Shared<engine::SocketManager> _socketManager;
    Shared<engine::Socket> _socket;

    // Both are made at first use, once the login has told the server's address; none before.
    Shared<engine::SocketManager> socketManager();
    Shared<engine::Socket> socket();
    bool isDisconnected() const;
    bool isConnecting() const { return State() == engine::SocketState::Opening; }
    bool isConnected() const { return State() == engine::SocketState::Open; }
    bool isReconnecting() const { return State() == engine::SocketState::Reconnecting; }

    void InitSocket();
    void Disconnect();
    void ComeBack();         // after an outage so long that it was given up
    void ForcedReconnect();  // over a new connection
    bool Send(const std::string& eventName, const Shared<DataPacket>& packet);  // false without a connection
    bool Send(const std::string& eventName, const std::string& json);
    void OnRequestUserData();                                           // says who we are
    void OnRequestChatMessages(int64_t time, const std::string& room);  // the lines before that time
    bool SendChatMessage(const std::string& message, const std::string& room, int maxLength);
    void MuteUser(const std::string& userId);
    void ReportUser(const std::string& userId);
    void ReceiveMessage(const std::string& eventName, const Json& json);

    void OnCreated() override;
    void OnDestroyed() override;

private:
    engine::SocketState State() const;
    void OnConnected();
    void OnLost();

    bool isWanted_ = false;
};
