/*
 * Takes problem reports, comments on them and feedback, and gives a player the list of his
 * reports. Each kind has a daily allowance and a limit for its text before it becomes a row in the
 * database. Pictures, films and logs also pass Attached, which counts their bytes for all players
 * together. Pictures lie in a table of their own under a random id, from which their links are
 * made. Old rows are cleared out when a new report is let in.
 */
#include "server/subjects/Support.h"

#include "base/Dates.h"
#include "base/Digest.h"
#include "server/core/Subject.h"

// Opinions and problem reports. Both come over the web, since the game's connection may be what is broken. The support
// team answers in the tables: report_message, and the status of a report.

static constexpr int64_t day = 86'400'000;
// strangersADay is shared by all who send without a player, as their reports are counted under the
// same empty name.
static constexpr int reportsADay = 20, messagesADay = 100, strangersADay = 200, notesADay = 30;
static constexpr int64_t daysKept = 60;
// Base64 makes 4 characters of 3 bytes, so 15 MB become 20 MB, and the other fields still fit in.
static constexpr size_t longestReport = 24 << 20;      // bytes: a film of 15 MB as text
static constexpr int64_t attachmentsADay = 100 << 20;  // of all players; then only words are kept
static constexpr const char* pictures = "/report-pictures/";

struct SupportState {  // of the world
    int64_t day = 0, attached = 0;
};
FIELDS(SupportState, day, attached)

static std::string TextOf(const Json& body, const char* key, int longest) {
    std::string text = Trim(FromUtf16(ToUtf16(body[key].Text())));  // broken bytes don't come through
    if (text.empty() || Length16(text) > longest) throw Refusal("INVALID_REQUEST");
    return text;
}
static void CheckAllowance(Realm& realm, const char* count, const std::string& player, int most) {
    // The query gets the player and the moment 24 hours ago, in this order, so the window moves
    // along instead of starting at midnight. With most at 20, the twentieth passes and the next is
    // refused.
    if (realm.database.One(count, player, realm.clock.Now() - day).Int(0) >= most) throw Refusal("enough_for_today");
}

// ---- What comes with them -------------------------------------------------------------------------------------------

// Anybody may send them, and nobody may fill the disk.
static std::string Attached(Realm& realm, std::string file) {
    if (file.empty()) return file;
    auto& state = realm.World().Edit<SupportState>();
    // A new day in UTC starts the sum at 0 again, as the braces set only the day.
    if (int64_t today = realm.clock.Now() / day; state.day != today) state = {today};
    // Too much is no refusal here: the file comes back empty and the words can still be kept. With
    // 95 MiB used, a file of 6 is dropped without being counted, and one of 4 still fits.
    if (state.attached + int64_t(file.size()) > attachmentsADay) return "";
    state.attached += int64_t(file.size());
    return file;
}
static void ForgetOld(Realm& realm) {
    // The order matters: pictures are found through messages and reports, and messages through
    // reports, so each goes before the rows that lead to it. Pictures of feedback are found by the
    // last 32 characters of its text. Every statement takes the same single time.
    for (auto* forget :
         {"DELETE FROM report_picture WHERE id IN (SELECT picture FROM report_message JOIN report ON report = "
          "report.id WHERE changed < ?)",
          "DELETE FROM report_picture WHERE id IN (SELECT substr(message, -32) FROM feedback WHERE time < ?)",
          "DELETE FROM report_message WHERE report IN (SELECT id FROM report WHERE changed < ?)",
          "DELETE FROM report WHERE changed < ?", "DELETE FROM feedback WHERE time < ?"})
        realm.database.Run(forget, realm.clock.Now() - daysKept * day);
}

static std::string KeepPicture(Realm& realm, const std::string& sent) {
    if (!sent.starts_with("\xFF\xD8\xFF")) throw Refusal("INVALID_REQUEST");
    std::string file = Attached(realm, sent);
    if (file.empty()) return "";
    // 16 bytes make 32 hex digits, the length that ForgetOld cuts from the end of a feedback.
    std::string id = ToHex(RandomBytes(16));
    realm.database.Run("INSERT INTO report_picture VALUES (?, ?)", id, file);
    return id;
}
// Written as the list of its bytes: "[255,216,…]".
static std::string PictureOf(Realm& realm, const Json& body) {
    if (!body["screenshot"].Present()) return "";
    std::string text = body["screenshot"].Text(), file;
    // Starts behind the bracket; the inner loop reads one number, and the step of the outer loop
    // skips the comma or bracket after it. "[255,216]" gives the bytes 255 and 216. The list has
    // to come without blanks, since each would add a byte 0.
    for (size_t at = 1; at < text.size(); at++) {
        int byte = 0;
        for (; at < text.size() && isdigit(uint8_t(text[at])); at++) byte = (byte * 10 + text[at] - '0') & 255;
        file += char(uint8_t(byte));
    }
    return KeepPicture(realm, file);
}
static void AddMessage(Realm& realm, int64_t report, const std::string& text, const Json& body) {
    realm.database.Run(
        "INSERT INTO report_message (report, time, support, text, picture, film) VALUES (?, ?, 0, ?, ?, ?)", report,
        realm.clock.Now(), text, PictureOf(realm, body), Attached(realm, FromBase64(body["video"].Text())));
}

// ---- Reports --------------------------------------------------------------------------------------------------------

static void TakeReport(WebForm& form) {
    Realm& realm = form.realm;
    CheckAllowance(realm, "SELECT count(*) FROM report WHERE player = ? AND time > ?", form.player,
                   form.player.empty() ? strangersADay : reportsADay);
    ForgetOld(realm);
    Json body = form.Fields();
    std::string subject = TextOf(body, "subject", 80), text = TextOf(body, "des", 2000);
    int64_t now = realm.clock.Now();
    realm.database.Run(
        "INSERT INTO report (player, time, changed, type, status, priority, subject, details, log) VALUES (?, ?, ?, ?, "
        "0, "
        "?, ?, ?, ?)",
        form.player, now, now, std::clamp(body["type"].Int(), 0, 1), std::clamp(body["priority"].Int(), 0, 2), subject,
        FromUtf16(ToUtf16(Cut16(body["information_user"].Text(), 0, 500))),
        Attached(realm, FromBase64(body["logs"].Text())));
    // The id has to be asked for right after the report's INSERT, since keeping a picture inserts
    // a row, too.
    AddMessage(realm, realm.database.One("SELECT last_insert_rowid()").Long(0), text, body);
}
static void TakeMessage(WebForm& form) {
    Realm& realm = form.realm;
    Json body = form.Fields();
    std::string text = TextOf(body, "message", 1000);
    int64_t report = ParseLong(body["reportId"].Text()).value_or(0);
    // A report that doesn't exist and one of somebody else get the same refusal.
    if (form.player.empty() ||
        realm.database.Ask("SELECT 1 FROM report WHERE id = ? AND player = ?", report, form.player).Empty())
        throw Refusal("NOT_FOUND");
    CheckAllowance(
        realm,
        "SELECT count(*) FROM report_message WHERE report IN (SELECT id FROM report WHERE player = ?) AND time "
        "> ?",
        form.player, messagesADay);
    AddMessage(realm, report, text, body);
    // ForgetOld goes by this time, so a comment keeps the whole report for another 60 days.
    realm.database.Run("UPDATE report SET changed = ? WHERE id = ?", realm.clock.Now(), report);
}

static std::string Iso(int64_t time) { return DateTime::FromUnixMilliseconds(time).Format("s"); }
static Json MessagesOf(Realm& realm, int64_t report) {
    Json messages = Json::List();
    for (auto& row : realm.database.Ask(
             "SELECT support, text, time, picture FROM report_message WHERE report = ? ORDER BY id", report))
        messages.Add(Json::Object("name", "", "isAdmin", row.Int(0) != 0, "message", row.Text(1), "createdAt",
                                  Iso(row.Long(2)), "attachment",
                                  row.Text(3).empty() ? "" : realm.address + pictures + row.Text(3)));
    return messages;
}
// The newest first. What the player wrote first is the report's description, not a comment.
static Json ListReports(WebForm& form) {
    Json reports = Json::List();
    if (form.player.empty()) return Json::Object("total", 0, "reports", reports);
    int amount = std::clamp(form.Fields()["amount"].Int(), 1, 50);
    for (auto& row : form.realm.database.Ask(
             "SELECT id, type, status, priority, subject, time, changed FROM report WHERE player = ? ORDER BY id DESC "
             "LIMIT ?",
             form.player, amount)) {
        // The first row is the text that TakeReport wrote along with the report; it has to be read
        // before RemoveAt takes it out of the comments.
        Json messages = MessagesOf(form.realm, row.Long(0)), first = messages[0];
        messages.RemoveAt(0);
        reports.Add(Json::Object("id", ToText(row.Long(0)), "type", row.Int(1), "status", row.Int(2), "priority",
                                 row.Int(3), "subject", row.Text(4), "description", first["message"], "attachment",
                                 first["attachment"], "createdAt", Iso(row.Long(5)), "updateAt", Iso(row.Long(6)),
                                 "comments", messages));
    }
    return Json::Object("total", reports.Count(), "reports", reports);
}

// ---- Opinions -------------------------------------------------------------------------------------------------------

void Support::Note(Realm& realm, const std::string& player, const std::string& text) {
    CheckAllowance(realm, "SELECT count(*) FROM feedback WHERE player = ? AND time > ?", player, notesADay);
    realm.database.Run("INSERT INTO feedback VALUES (?, ?, ?)", realm.clock.Now(), player, text);
}
static void TakeFeedback(WebForm& form) {
    if (form.player.empty()) throw Refusal("NOT_ALLOWED");
    // The part is read as the inside of a JSON string, so the quotes around it let the parser
    // resolve escapes such as \n.
    Json message = Json::TryParse("\"" + form.Part("message") + "\"");
    std::string text = TextOf(Json::Object("message", message), "message", 2000);
    std::string picture = form.Part("file");
    if (!picture.empty()) picture = KeepPicture(form.realm, picture);
    // The link goes last, because ForgetOld finds the picture by the end of the text. It is added
    // after the length was checked and doesn't count towards the 2000.
    if (!picture.empty()) text += "\n" + form.realm.address + pictures + picture;
    Support::Note(form.realm, form.player, text);
}

// Turns a function without a result into one that answers with an empty Json, so that it can be
// registered like ListReports, which has something to return.
template <void (*take)(WebForm&)>
static Json Taken(WebForm& form) {
    take(form);
    return {};
}
static Subject support("support", [](Subject& on) {
    on.Form("/BugReport", ListReports);
    on.Form("/SendBugReport", Taken<TakeReport>, longestReport);
    on.Form("/SendBugReport_anonymous", Taken<TakeReport>, longestReport);
    on.Form("/CommentBugReport", Taken<TakeMessage>, longestReport);
    on.Form("/user/feedback", Taken<TakeFeedback>, longestReport);
    on.Request("Feedback", [](Request& request) {
        std::string message = request.Lines("message", 2000);
        if (message.empty()) throw Refusal("INVALID_REQUEST");
        Support::Note(request.realm, request.player.id, message);
    });
    on.Web(pictures, [](Realm& realm, const std::string& id) {
        return realm.database.One("SELECT file FROM report_picture WHERE id = ?", id).Text(0);
    });
});
