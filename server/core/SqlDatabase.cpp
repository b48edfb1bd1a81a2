/*
 * Runs SQL on one SQLite connection. `Run`, `Ask` and `One` pass their packed values to `Execute`,
 * which compiles a statement at its first use, binds, steps through the rows and copies them out,
 * so that nothing returned depends on the statement. A statement that fails throws an error with
 * the file and its text. `CheckpointAside` adds a second connection on a thread, which the
 * destructor ends before it closes its own.
 */
#include "server/core/SqlDatabase.h"

#include <sqlite3.h>

std::string SqlDatabase::Row::Text(int column) const {
    if (column >= values.Count()) return "";
    if (auto* text = std::get_if<std::string>(&values[column])) return *text;
    if (auto* number = std::get_if<int64_t>(&values[column])) return ToText(*number);
    if (auto* number = std::get_if<double>(&values[column])) return ToText(*number);
    return "";
}
// A text reads as 0 here, even one of digits.
int64_t SqlDatabase::Row::Long(int column) const {
    if (column >= values.Count()) return 0;
    if (auto* number = std::get_if<int64_t>(&values[column])) return *number;
    if (auto* number = std::get_if<double>(&values[column])) return ToLong(*number);
    return 0;
}

SqlDatabase::SqlDatabase(const std::string& file) : file_(file) {
    if (sqlite3_open(file.c_str(), &handle_) != SQLITE_OK) {
        // SQLite usually hands out a handle even when it can't open the file: the reason is read
        // from it before it is closed.
        std::string reason = sqlite3_errmsg(handle_);
        sqlite3_close(handle_);
        throw Error(file + ": " + reason);
    }
    sqlite3_busy_timeout(handle_, 5000);
}

SqlDatabase::~SqlDatabase() {
    // The promise wakes the thread from its wait of up to 500 ms. Statements are finalized before
    // the close, since `sqlite3_close` refuses a connection that still has some.
    if (checkpoints_.joinable()) {
        ending_.set_value();
        checkpoints_.join();
    }
    for (auto& [text, statement] : compiled_) sqlite3_finalize(statement);
    sqlite3_close(handle_);
}

void SqlDatabase::CheckpointAside(const std::string& file) {
    // From now on a commit on this connection doesn't checkpoint by itself; without the thread the
    // log would keep growing.
    Script("PRAGMA wal_autocheckpoint = 0");
    checkpoints_ = std::thread([file, end = ending_.get_future()] {
        sqlite3* own = nullptr;
        if (sqlite3_open(file.c_str(), &own) != SQLITE_OK) return sqlite3_close(own), void();
        sqlite3_busy_timeout(own, 1000);
        // A connection that has read nothing doesn't know that there is a log.
        sqlite3_exec(own, "SELECT count(*) FROM sqlite_schema", nullptr, nullptr, nullptr);
        while (end.wait_for(std::chrono::milliseconds(500)) == std::future_status::timeout) {
            int pages = 0;
            // A passive checkpoint waits for no reader or writer and moves what it can; `pages`
            // gets the length of the log.
            sqlite3_wal_checkpoint_v2(own, nullptr, SQLITE_CHECKPOINT_PASSIVE, &pages, nullptr);
            // The log only begins anew at a moment without writers, who then wait for the disk: seldom is better.
            if (pages > 200'000) sqlite3_wal_checkpoint_v2(own, nullptr, SQLITE_CHECKPOINT_RESTART, nullptr, nullptr);
        }
        sqlite3_close(own);
    });
}

void SqlDatabase::Fail(const char* statement) {
    throw Error(file_ + ": " + sqlite3_errmsg(handle_) + ", in " + statement);
}

void SqlDatabase::Script(const char* statements) {
    if (sqlite3_exec(handle_, statements, nullptr, nullptr, nullptr) != SQLITE_OK) Fail(statements);
}
void SqlDatabase::Sync() {
    // The next commit that changes anything takes all earlier ones with it.
    Script(
        "PRAGMA synchronous = FULL; INSERT INTO meta VALUES ('synced', 1) ON CONFLICT DO UPDATE SET value = value + 1; "
        "PRAGMA synchronous = NORMAL;");
}
bool SqlDatabase::IsInTransaction() const { return !sqlite3_get_autocommit(handle_); }
int SqlDatabase::Changes() const { return sqlite3_changes(handle_); }

sqlite3_stmt* SqlDatabase::Compile(const char* statement) {
    // The text is the key and its entry stays until the destructor, so a text with values written
    // into it would add one for each value.
    if (auto known = compiled_.Find(statement)) return *known;
    sqlite3_stmt* made = nullptr;
    if (sqlite3_prepare_v3(handle_, statement, -1, SQLITE_PREPARE_PERSISTENT, &made, nullptr) != SQLITE_OK)
        Fail(statement);
    compiled_.Set(statement, made);
    return made;
}

List<SqlDatabase::Row> SqlDatabase::Execute(const char* text, const std::vector<Value>& values) {
    sqlite3_stmt* statement = Compile(text);
    // Also runs when an exception leaves the function: a statement stopped between two rows would
    // keep its transaction open, and the next use would find old bindings.
    struct Reset {
        sqlite3_stmt* statement;
        ~Reset() {
            sqlite3_reset(statement);
            sqlite3_clear_bindings(statement);
        }
    } reset{statement};
    if (int(values.size()) != sqlite3_bind_parameter_count(statement))
        throw Error(std::string("database: another number of values, in ") + text);
    for (int i = 0; i < int(values.size()); i++) {
        // Texts are bound without a copy, which holds because `values` outlives `reset`. A null is
        // left unbound, which SQLite reads as NULL.
        const Value& value = values[size_t(i)];
        if (auto* number = std::get_if<int64_t>(&value))
            sqlite3_bind_int64(statement, i + 1, *number);
        else if (auto* fraction = std::get_if<double>(&value))
            sqlite3_bind_double(statement, i + 1, *fraction);
        else if (auto* string = std::get_if<std::string>(&value))
            sqlite3_bind_text64(statement, i + 1, string->data(), string->size(), SQLITE_STATIC, SQLITE_UTF8);
    }

    List<Row> rows;
    int state;
    while ((state = sqlite3_step(statement)) == SQLITE_ROW) {
        Row& row = rows.Add({});
        for (int i = 0; i < sqlite3_column_count(statement); i++) {
            int kind = sqlite3_column_type(statement, i);
            if (kind == SQLITE_INTEGER)
                row.values.Add(int64_t(sqlite3_column_int64(statement, i)));
            else if (kind == SQLITE_FLOAT)
                row.values.Add(sqlite3_column_double(statement, i));
            else if (kind == SQLITE_NULL)
                row.values.Add(nullptr);
            else  // a text or a blob
                row.values.Add(std::string(static_cast<const char*>(sqlite3_column_blob(statement, i)),
                                           size_t(sqlite3_column_bytes(statement, i))));
        }
    }
    // Rows found before a failure are dropped with the exception.
    if (state != SQLITE_DONE) Fail(text);
    return rows;
}
