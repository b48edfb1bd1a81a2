#pragma once
#include <cstdint>
#include <string>

#include "base/Base.h"

namespace engine {

struct NotificationChannel {
    std::string id, name, description;
    int importance = 3;  // 3 is the default, 4 high
};

struct LocalNotification {
    std::string channel, title, text, smallIcon, largeIcon;
    int64_t time = 0;  // when it is shown, milliseconds since 1970 in UTC
    std::string data;  // given back when it opens the game
    int id = 0;        // given by Schedule
};

struct PushMessage {
    std::string title, body;  // both empty for a message without a notification
    Map<std::string, std::string> data;
};

// Reminders that the device shows while the game is closed, and messages from afar.
// This system shows none: reminders are kept in "notifications.json", and there is no push service.
class Notifications {
public:
    static void AddChannel(const NotificationChannel& channel);  // a known id is replaced
    static int Schedule(LocalNotification notification);
    static void CancelAll();  // shown and waiting ones
    static const List<LocalNotification>& Scheduled();
    static const List<NotificationChannel>& Channels();
    // The data of the notification through which the player opened the game, or empty.
    inline static std::string openedBy;

    // Push messages. Without the service the token stays empty and nothing arrives.
    inline static bool pushAvailable = false;
    inline static std::string pushToken;
    static void StartPush();  // when available, ends in `tokenReceived`
    inline static Event<const std::string&> tokenReceived;
    inline static Event<const PushMessage&> messageReceived;
};

}  // namespace engine
