#pragma once
#include <functional>
#include <string>
#include <string_view>

// The game's log. Any thread may write; hooks see each line, so that developer tools can show what was captured.
namespace Log {
enum class Level { Debug, Info, Warning, Error };

void Write(Level level, std::string_view text);
void Debug(std::string_view text);  // development builds only
inline void Info(std::string_view text) { Write(Level::Info, text); }
inline void Warning(std::string_view text) { Write(Level::Warning, text); }
inline void Error(std::string_view text) { Write(Level::Error, text); }

using Hook = std::function<void(Level, std::string_view)>;
int AddHook(Hook hook);
void RemoveHook(int id);

// Lines below this level aren't printed; hooks still see them.
void SetPrinted(Level level);
bool IsDevelopment();
void SetDevelopment(bool development);

// Collects the lines written while it lives: for tests and problem reports.
class Capture {
public:
    Capture();
    ~Capture();
    Capture(const Capture&) = delete;
    const std::string& Text() const { return text_; }
    bool Has(std::string_view part) const { return text_.find(part) != std::string::npos; }

private:
    std::string text_;
    int hook_;
};
}  // namespace Log
