/*
 * Loads, creates, settles and writes the records of one owner, one database row for each type. Get
 * and Edit both go through Open, which takes a record from memory, from the database or makes a
 * new one. Store then writes the changed ones, Committed clears their marks, and Forget removes
 * them from memory so that the next Open reads the stored state again.
 */
#include "server/core/Documents.h"

#include "server/core/Processes.h"
#include "server/core/Realm.h"
#include "server/core/Subjects.h"

Documents::Documents(Realm& realm, std::string id) : realm(realm), id(std::move(id)) {}
Documents::~Documents() = default;

void* Documents::Open(const std::type_info& type, bool change) {
    auto player = As<ServerPlayer>(this);
    if (player && settled_ != realm.transaction_) {
        // Set before the call below, which comes back into Open on this same object and would
        // otherwise recurse without end.
        settled_ = realm.transaction_;
        player->Get<ProcessState>();                                     // work that is done changes other documents
        for (auto& [type, document] : documents_) document.settled = 0;  // they were settled as of its end
    }
    auto document = documents_.Find(&type);
    if (!document) {
        const TypeInfo* info = FindType(type);
        if (!info || !info->makeRecord) throw Error(TypeName(type) + " has no FIELDS and can't be stored");
        AnyShared record = info->makeRecord();
        auto stored = realm.database.Ask("SELECT body FROM document WHERE owner = ? AND subject = ?", id, info->name);
        if (!stored.Empty()) {
            Reading reading;
            ReadRecord(*info, record.Record(), Json::Parse(stored[0].Text(0), id + " " + info->name), reading);
        }
        documents_.Set(&type, {info, record});
        if (stored.Empty()) {
            // A new record counts as changed even when it was only asked for by Get, so its first
            // content gets stored.
            realm.Touch(*this);
            documents_.Find(&type)->changed = true;
            if (player) Subjects::FillFirst(*player, type, record.Record());
        }
        document = documents_.Find(&type);
    }
    if (change) {
        realm.Touch(*this);
        document->changed = true;
    }
    // Taken before Settle, which may add to documents_ while the pointer into it is still held.
    AnyShared record = document->record;
    if (document->settled != realm.transaction_) {
        // Marked first, so that a nested Open of the same type returns the record instead of
        // settling it again.
        document->settled = realm.transaction_;
        if (player) Subjects::Settle(*player, type);  // which may open other documents
    }
    return record.Record();
}

void Documents::Store() {
    for (auto& [type, document] : documents_) {
        if (!document.changed) continue;
        Json body = Json::Object();
        WriteRecord(*document.type, document.record.Record(), body);
        std::string text = body.Write();
        size_t hash = std::hash<std::string>()(text);
        // The hash starts at 0 after loading, so the first change is written even if the text
        // equals the stored row.
        if (std::exchange(document.stored, hash) == hash) continue;
        realm.database.Run(
            "INSERT INTO document (owner, subject, body) VALUES (?, ?, ?) "
            "ON CONFLICT DO UPDATE SET body = excluded.body",
            id, document.type->name, text);
    }
}

void Documents::Committed() {
    for (auto& [type, document] : documents_) document.changed = false;
}

void Documents::Forget() {
    // Collected first, because removing entries inside the loop would disturb the walk over the
    // map.
    List<const std::type_info*> dropped;
    for (auto& [type, document] : documents_)
        if (document.changed) dropped.Add(type);
    for (auto* type : dropped) documents_.Remove(type);
}
