#include "server/core/Subject.h"

#include "server/core/Subjects.h"

static List<Subject*>& Joined() {
    static List<Subject*> subjects;
    return subjects;
}

Subject::Subject(const char* name, void (*describe)(Subject& on)) : name(name), describe(describe) {
    ::Joined().Add(this);
}

void Subject::AddRequest(const std::string& request, bool answered, std::function<Json(::Request&)> handler) {
    if (requests.Contains(request)) throw Error(std::string(name) + " answers " + request + " twice");
    requests.Set(request, {answered, std::move(handler)});
}

const List<Subject*>& Subjects::All() {
    static const List<Subject*> all = [] {
        List<Subject*> subjects = Joined();
        subjects.SortBy([](Subject* subject) { return std::string_view(subject->name); });
        Map<std::string, const char*> owners;
        for (auto* subject : subjects) {
            subject->describe(*subject);
            for (auto& [request, handler] : subject->requests) {
                if (auto* owner = owners.Find(request))
                    throw Error(request + " is answered by both " + *owner + " and " + subject->name);
                owners.Set(request, subject->name);
            }
        }
        return subjects;
    }();
    return all;
}

const Subject::Handler* Subjects::FindRequest(const std::string& name) {
    for (auto* subject : All())
        if (auto* handler = subject->requests.Find(name)) return handler;
    return nullptr;
}
void Subjects::FillFirst(Player& player, const std::type_info& type, void* record) {
    for (auto* subject : All())
        if (auto* fill = subject->firsts.Find(&type)) (*fill)(player, record);
}
void Subjects::Settle(Player& player, const std::type_info& type) {
    for (auto* subject : All())
        if (auto* settle = subject->settles.Find(&type)) (*settle)(player);
}
Json Subjects::RefreshBody(Player& player, const std::string& push) {
    for (auto* subject : All())
        if (auto* body = subject->refreshes.Find(push)) return (*body)(player);
    throw Error("no subject makes the push " + push);
}

void Subjects::Count(Player& player, const Deed& deed) {
    for (auto* subject : All())
        for (auto& count : subject->deeds) count(player, deed);
}
Json Subjects::HomeDocument(Player& player) {
    Json home = Json::Object("timestamp", player.Now());
    for (auto* subject : All())
        for (auto& fill : subject->homes) fill(player, home);
    return home;
}
void Subjects::Join(Player& player) {
    for (auto* subject : All())
        for (auto& run : subject->joined) run(player);
}

std::string Request::Text(const char* key, int longest) const {
    std::string text = body[key].Text();
    bool control = std::any_of(text.begin(), text.end(), [](unsigned char c) { return c < 32 || c == 127; });
    if (control || Length16(text) > longest) throw Refusal("INVALID_REQUEST");
    return text;
}

int Request::Amount(const char* key, int most) const {
    int64_t amount = body[key].Long();
    if (amount < 1 || amount > most) throw Refusal("INVALID_REQUEST");
    return int(amount);
}
