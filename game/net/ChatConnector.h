#pragma once
#include "game/net/Packets.h"

// The second connection, to the chat server. The newest instance wins.
class ChatConnector : public Component {
public:
    static Ref<ChatConnector> instance;

    int _timeout = 120;  // seconds
    bool _autoReconnect = true;
    bool didAuthChat = false;
    Shared<engine::SocketManager> _socketManager;
    Shared<engine::Socket> _socket;

    Shared<engine::SocketManager> socketManager();
    Shared<engine::Socket> socket();
    bool isDisconnected() const;
    bool isConnecting() const;
    bool isConnected() const;
    bool isReconnecting() const;
    void InitSocket();
    void Disconnect();
    void ForcedReconnect();
    void Send(const std::string& eventName, const Shared<DataPacket>& packet);
    void Send(const std::string& eventName, const std::string& json);
    void OnRequestUserData();
    void OnRequestChatMessages(double time, const std::string& room);
    void SendChatMessage(const std::string& message, const std::string& room, int maxLength);
    void MuteUser(const std::string& userId);
    void ReportUser(const std::string& userId);
};
