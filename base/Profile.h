#pragma once
#include <atomic>
#include <cstdint>
#include <string>

// Measures named stretches of work on any thread: { ProfileScope scope("Battle step"); … }
// While measuring is off, a scope costs one look at a flag.
struct Profile {
    static inline std::atomic<bool> on = false;

    struct Entry {
        int64_t count = 0;
        double total = 0, longest = 0;  // milliseconds
    };
    static Entry Of(const std::string& name);
    static std::string Report();  // a table, the longest total first
    static void Clear();
};

class ProfileScope {
public:
    explicit ProfileScope(const char* name) {
        if (Profile::on.load(std::memory_order_relaxed)) Begin(name);
    }
    ~ProfileScope() {
        if (name) End();
    }
    ProfileScope(const ProfileScope&) = delete;

private:
    void Begin(const char* scope);
    void End();

    const char* name = nullptr;
    int64_t start = 0;
};
