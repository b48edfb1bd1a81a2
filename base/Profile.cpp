/*
 * Collects the times of named scopes in one table for all threads, guarded by one lock. Begin
 * notes name and time without locking; End adds the stretch, and the report works on a copy.
 */
#include "base/Profile.h"

#include <algorithm>
#include <chrono>
#include <map>
#include <mutex>
#include <vector>

#include "base/Text.h"

static std::mutex lock;
static std::map<std::string, Profile::Entry, std::less<>> entries;

static int64_t Nanoseconds() {
    return std::chrono::steady_clock::now().time_since_epoch() / std::chrono::nanoseconds(1);
}

void ProfileScope::Begin(const char* scope) {
    // Only the pointer is kept, so the text must live until End.
    name = scope;
    start = Nanoseconds();
}

void ProfileScope::End() {
    // The time is read before the lock, so waiting for it isn't measured.
    double milliseconds = static_cast<double>(Nanoseconds() - start) / 1e6;
    std::lock_guard guard(lock);
    auto found = entries.find(std::string_view(name));
    Profile::Entry& entry = found != entries.end() ? found->second : entries[name];
    entry.count++;
    entry.total += milliseconds;
    entry.longest = std::max(entry.longest, milliseconds);
}

Profile::Entry Profile::Of(const std::string& name) {
    std::lock_guard guard(lock);
    auto found = entries.find(name);
    return found == entries.end() ? Entry() : found->second;
}

std::string Profile::Report() {
    std::vector<std::pair<std::string, Entry>> rows;
    {
        std::lock_guard guard(lock);
        rows.assign(entries.begin(), entries.end());
    }
    // Equal totals stay in the map's order, by name.
    std::stable_sort(rows.begin(), rows.end(), [](auto& a, auto& b) { return a.second.total > b.second.total; });
    std::string text =
        Format("{0,-32}{1,10}{2,12}{3,12}{4,12}\n", "scope", "count", "total ms", "mean ms", "longest ms");
    // End counts an entry as soon as it makes it, so the mean never divides by 0.
    for (auto& [name, entry] : rows)
        text += Format("{0,-32}{1,10}{2,12:0.00}{3,12:0.000}{4,12:0.000}\n", name, entry.count, entry.total,
                       entry.total / static_cast<double>(entry.count), entry.longest);
    return text;
}

void Profile::Clear() {
    std::lock_guard guard(lock);
    entries.clear();
}
