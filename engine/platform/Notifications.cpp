/*
 * Keeps scheduled reminders in memory and mirrors them to a JSON file in the persistent folder.
 * Every public call that touches the lists goes through Kept, which loads the file first when
 * needed, and changes to the reminders end in Save. Channels are held in memory only.
 */
#include "engine/platform/Notifications.h"

#include "base/MainThread.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

struct Inside {
    std::string path;  // of the file that `scheduled` was read from
    List<LocalNotification> scheduled;
    List<NotificationChannel> channels;
    int lastId = 0;
};

Inside& Kept() {
    static Inside inside;
    std::string path = Files::PersistentFolder() + "/notifications.json";
    // A changed persistent folder starts over with that folder's file, which also drops the
    // channels and the id counter.
    if (inside.path == path) return inside;
    inside = {path};
    Json all = Json::TryParse(Files::Read(path));
    for (auto& entry : all.Items()) {
        LocalNotification kept{entry["channel"].Text(),   entry["title"].Text(),     entry["text"].Text(),
                               entry["smallIcon"].Text(), entry["largeIcon"].Text(), entry["time"].Long(),
                               entry["data"].Text(),      entry["id"].Int()};
        // Counting goes on from the highest stored id, so with ids 3 and 7 in the file the next
        // one is 8.
        inside.lastId = std::max(inside.lastId, kept.id);
        inside.scheduled.Add(kept);
    }
    return inside;
}

void Save(const Inside& inside) {
    Json all = Json::List();
    for (auto& kept : inside.scheduled) {
        all.Add(Json::Object("id", kept.id, "channel", kept.channel, "title", kept.title, "text", kept.text,
                             "smallIcon", kept.smallIcon, "largeIcon", kept.largeIcon, "time", kept.time, "data",
                             kept.data));
    }
    Guard("notifications", [&] { Files::Write(inside.path, all.Pretty()); });
}

}  // namespace

void Notifications::AddChannel(const NotificationChannel& channel) {
    auto& channels = Kept().channels;
    // Removing first keeps each id in the list once; a replaced channel moves to the end.
    channels.RemoveAll([&](auto& known) { return known.id == channel.id; });
    channels.Add(channel);
}

int Notifications::Schedule(LocalNotification notification) {
    auto& inside = Kept();
    // Any id the caller filled in is overwritten.
    notification.id = ++inside.lastId;
    inside.scheduled.Add(notification);
    Save(inside);
    return notification.id;
}

void Notifications::CancelAll() {
    auto& inside = Kept();
    if (inside.scheduled.Empty()) return;
    // The counter is left alone, so cancelled ids aren't given out again while this state stays
    // loaded.
    inside.scheduled.Clear();
    Save(inside);
}

const List<LocalNotification>& Notifications::Scheduled() { return Kept().scheduled; }
const List<NotificationChannel>& Notifications::Channels() { return Kept().channels; }

void Notifications::StartPush() {
    if (!pushAvailable) return Log::Info("Notifications: push messages are not available");
    // Posted, so the event isn't raised inside this call; the token is read when the event is
    // raised.
    MainThread::Post([] { tokenReceived.Raise(pushToken); });
}

}  // namespace engine
