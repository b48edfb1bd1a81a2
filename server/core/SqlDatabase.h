#pragma once
#include <future>
#include <thread>
#include <variant>

#include "base/Base.h"

struct sqlite3;
struct sqlite3_stmt;

// A SQLite file. Values are always bound; statements are constant texts, compiled once.
class SqlDatabase {
public:
    using Value = std::variant<std::nullptr_t, int64_t, double, std::string>;
    struct Row {
        List<Value> values;

        std::string Text(int column) const;
        int64_t Long(int column) const;
        int Int(int column) const { return int(Long(column)); }
    };

    explicit SqlDatabase(const std::string& file);  // ":memory:" for one that is forgotten
    ~SqlDatabase();
    SqlDatabase(const SqlDatabase&) = delete;

    // database.Run("INSERT INTO score VALUES (?, ?)", owner, 5);
    template <class... Values>
    void Run(const char* statement, const Values&... values) {
        Ask(statement, values...);
    }
    template <class... Values>
    List<Row> Ask(const char* statement, const Values&... values) {
        return Execute(statement, {Pack(values)...});
    }
    // The first row, or one without values, which reads as "" and 0.
    template <class... Values>
    Row One(const char* statement, const Values&... values) {
        auto rows = Ask(statement, values...);
        return rows.Empty() ? Row() : rows[0];
    }
    void Script(const char* statements);  // several at once, without values
    // Carries what was written from the log into the file on a thread of its own, so that nobody waits for the disk.
    void CheckpointAside(const std::string& file);
    // Waits until all that was committed is on the disk, where a power cut can't reach it.
    void Sync();
    bool IsInTransaction() const;
    int Changes() const;  // rows that the last statement changed

private:
    template <class T>
    static Value Pack(const T& value) {
        if constexpr (std::is_floating_point_v<T>)
            return double(value);
        else if constexpr (std::is_arithmetic_v<T>)
            return int64_t(value);
        else
            return std::string(value);
    }
    List<Row> Execute(const char* statement, const std::vector<Value>& values);
    sqlite3_stmt* Compile(const char* statement);
    [[noreturn]] void Fail(const char* statement);

    std::string file_;
    sqlite3* handle_ = nullptr;
    std::thread checkpoints_;
    std::promise<void> ending_;
    Map<std::string, sqlite3_stmt*> compiled_;
};
