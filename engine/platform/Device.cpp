/*
 * Answers questions about the device from system files, system properties and the environment.
 * Android and desktop Linux each supply their own names, maker and system description, while the
 * rest is common to both. Most answers are read afresh on each call; only the device id is cached
 * and stored.
 */
#include "engine/platform/Device.h"

#ifdef __ANDROID__
#include <sys/system_properties.h>
#endif
#include <sys/utsname.h>
#include <time.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "base/Digest.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

// The value behind the first line that starts with the name, as in "cpu MHz : 2400".
std::string Fact(const char* file, const std::string& name) {
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);) {
        if (!line.starts_with(name)) continue;
        size_t start = line.find_first_of(":=");
        // A line with the right beginning but no separator is passed over, and the search goes on.
        if (start == line.npos) continue;
        start = line.find_first_not_of(" \t\"", start + 1);
        size_t end = line.find_last_not_of(" \t\"");
        // Blanks and quotes are cut from both ends, so PRETTY_NAME="Some Linux" gives Some Linux.
        // A separator with nothing behind it gives an empty text.
        return start == line.npos ? "" : line.substr(start, end - start + 1);
    }
    return "";
}

}  // namespace

const std::string& Device::Id() {
    static std::string id, path;
    std::string wanted = Files::PersistentFolder() + "/device_id";
    // The id belongs to the persistent folder, so it is read again when that folder changes.
    if (path == wanted) return id;
    path = wanted;
    id = Files::Read(path);
    if (id.empty()) {
        id = NewGuid();
        // Both statics are set before writing, so later calls give the same id even if it could
        // not be stored.
        Guard("device id", [] { Files::WritePrivate(path, id); });
    }
    return id;
}

#ifdef __ANDROID__
static std::string Property(const char* name) {
    // Starts empty, so a property that isn't set gives an empty text.
    char value[PROP_VALUE_MAX] = "";
    __system_property_get(name, value);
    return value;
}
std::string Device::Name() { return Property("ro.product.device"); }
std::string Device::Processor() { return Property("ro.board.platform"); }
std::string Device::Model() { return Property("ro.product.model"); }
std::string Device::Maker() { return Property("ro.product.manufacturer"); }
static std::string SystemName() { return "Android " + Property("ro.build.version.release"); }
#else
static std::string FirstLine(const char* file, const char* fallback) {
    std::string line;
    std::getline(std::ifstream(file), line);
    // A missing file leaves the line empty too, and so ends in the fallback.
    return line.empty() ? fallback : line;
}
std::string Device::Name() { return FirstLine("/proc/sys/kernel/hostname", "PC"); }
std::string Device::Processor() { return Fact("/proc/cpuinfo", "model name"); }
std::string Device::Model() { return FirstLine("/sys/class/dmi/id/product_name", "PC"); }
std::string Device::Maker() { return FirstLine("/sys/class/dmi/id/sys_vendor", "Linux"); }
static std::string SystemName() { return Fact("/etc/os-release", "PRETTY_NAME"); }
#endif

std::string Device::System() {
    utsname kernel;
    uname(&kernel);
    std::string name = SystemName();
    return (name.empty() ? "Linux" : name) + " (" + kernel.machine + ")";
}

std::string Device::Power() {
    auto read = [](const std::string& file) {
        std::string line;
        std::getline(std::ifstream(file), line);
        return line;
    };
    std::string heat = read("/sys/class/thermal/thermal_zone0/temp"), power;  // thousandths
    // "41000" becomes "41 °C".
    if (!heat.empty()) power = std::to_string(std::atoi(heat.c_str()) / 1000) + " °C";
    // The name of the battery's folder differs between devices; the first with a readable capacity
    // is used. Without one, the temperature stands alone.
    for (std::string battery : {"battery", "BAT0"}) {
        std::string folder = "/sys/class/power_supply/" + battery, charge = read(folder + "/capacity");
        if (charge.empty()) continue;
        return power + (power.empty() ? "" : ", ") + charge + "% (" + read(folder + "/status") + ")";
    }
    return power;
}
// Widened before multiplying, as the bytes exceed an int: 4194304 pages of 4096 bytes shifted by
// 20 give 16384.
int Device::Memory() { return int((long long)sysconf(_SC_PHYS_PAGES) * sysconf(_SC_PAGESIZE) >> 20); }
// The library may answer 0 when it can't tell.
int Device::Cores() { return int(std::max(1u, std::thread::hardware_concurrency())); }
// The fraction is cut off, and a missing entry gives 0.
int Device::Megahertz() { return std::atoi(Fact("/proc/cpuinfo", "cpu MHz").c_str()); }

std::string Device::StandardTimeZone() {
    tzset();
    return tzname[0];
}
std::string Device::DaylightTimeZone() {
    tzset();
    // Without daylight saving this is the standard name again.
    return tzname[daylight ? 1 : 0];
}

// "de_DE.UTF-8"; empty when the system has no language.
static std::string Locale() {
    // The usual precedence: LC_ALL overrides LC_MESSAGES, which overrides LANG.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(name);
        // Exactly two leading letters are required, which passes over "C", "C.UTF-8" and "POSIX".
        if (value && std::isalpha((unsigned char)value[0]) && std::isalpha((unsigned char)value[1]) &&
            !std::isalpha((unsigned char)value[2])) {
            return value;
        }
    }
    return "";
}
std::string Device::Language() {
    std::string locale = Locale();
    return locale.empty() ? "en" : locale.substr(0, 2);
}
std::string Device::Country() {
    std::string locale = Locale();
    // "de_DE.UTF-8" gives "DE", while a bare "de" gives nothing.
    return locale.size() >= 5 && locale[2] == '_' ? locale.substr(3, 2) : "";
}

long long Device::UsedMemory() {
    long long pages = 0, resident = 0;
    // The second number is the resident pages; if reading fails it stays 0.
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

}  // namespace engine
