/*
 * Reads, writes, lists and deletes files through POSIX calls and `std::filesystem`. Both writing
 * methods share one helper that fills a fresh file and renames it into place, and the listing
 * methods share one walker. Writing, making a folder and joining a refused name throw `Error`;
 * reading, asking and listing answer trouble with an empty, zero, null or false result.
 */
#include "engine/files/Files.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <atomic>
#include <cerrno>
#include <cstring>
#include <filesystem>

namespace engine {
namespace {

namespace fs = std::filesystem;

// Where a desktop keeps a program's data, unless the program is told otherwise.
std::string DefaultFolder() {
    // A variable that is set but empty counts as not set.
    if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder) return std::string(folder) + "/velmo";
    const char* home = std::getenv("HOME");
    return std::string(home && *home ? home : ".") + "/.local/share/velmo";
}

// Made at first use, so it is ready even for code that runs before `main`. The setter writes
// through this reference.
std::string& Persistent() {
    static std::string folder = DefaultFolder();
    return folder;
}

// The data goes to a new file beside the target, and `rename` swaps it in at once: a reader finds
// the old contents or the new, never half of them. `rights` are those of the new file, lessened by
// the process's umask.
void WriteWhole(const std::string& path, const std::string& data, mode_t rights) {
    auto fail = [&](const char* what) {
        throw Error(std::string("can't ") + what + " " + path + ": " + std::strerror(errno));
    };
    // A failure here needs no report of its own, as `open` then fails and throws.
    std::error_code ignored;
    fs::create_directories(fs::path(path).parent_path(), ignored);
    static std::atomic<int> count = 0;
    // Process number and counter keep writers of the same path, in other threads or processes, out
    // of each other's file.
    std::string fresh = path + "." + std::to_string(getpid()) + "-" + std::to_string(count++) + ".new";
    int file = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, rights);
    if (file < 0) fail("write");
    for (size_t done = 0; done < data.size();) {
        ssize_t written = write(file, data.data() + done, data.size() - done);
        if (written < 0 && errno == EINTR) continue;
        if (written < 0) {
            // `close` and `unlink` may change `errno`, which `fail` still needs for its message.
            int why = errno;
            close(file);
            unlink(fresh.c_str());
            errno = why;
            fail("write");
        }
        done += size_t(written);
    }
    if (close(file) != 0 || rename(fresh.c_str(), path.c_str()) != 0) {
        int why = errno;
        unlink(fresh.c_str());
        errno = why;
        fail("replace");
    }
}

// A fault ends the walk quietly with what was found so far, so a missing folder gives an empty
// list. Sorted, because the file system promises no order.
template <class Walker, class Test>
List<std::string> Collect(const std::string& folder, Test wanted) {
    List<std::string> found;
    std::error_code fault;
    for (Walker entry(folder, fs::directory_options::skip_permission_denied, fault), end; !fault && entry != end;
         entry.increment(fault)) {
        if (wanted(*entry)) found.Add(entry->path().string());
    }
    found.Sort();
    return found;
}

bool IsFile(const fs::directory_entry& entry) {
    std::error_code ignored;
    return entry.is_regular_file(ignored);
}

}  // namespace

const std::string& Files::PersistentFolder() { return Persistent(); }
void Files::SetPersistentFolder(const std::string& folder) { Persistent() = folder; }

// Empty when the file is missing or isn't a regular file, which a caller can't tell from an empty
// file.
std::string Files::Read(const std::string& path) {
    std::string data;
    int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) return data;
    struct stat facts;
    if (fstat(file, &facts) != 0 || !S_ISREG(facts.st_mode)) {
        close(file);
        return data;
    }
    data.resize(size_t(facts.st_size));
    size_t done = 0;
    while (done < data.size()) {
        ssize_t got = read(file, data.data() + done, data.size() - done);
        if (got < 0 && errno == EINTR) continue;
        // The file may have become shorter since its size was asked; the text is then cut to what
        // was read.
        if (got <= 0) break;
        done += size_t(got);
    }
    close(file);
    data.resize(done);
    return data;
}

// Maps the file instead of copying it. The view holds until the last shared pointer to it goes,
// whose deleter unmaps the bytes. Null for an empty file too, as a mapping can't have length zero.
std::shared_ptr<const std::string_view> Files::Open(const std::string& path) {
    int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    struct stat about {};
    if (file < 0) return nullptr;
    void* bytes = fstat(file, &about) == 0 && about.st_size > 0
                      ? mmap(nullptr, size_t(about.st_size), PROT_READ, MAP_PRIVATE, file, 0)
                      : MAP_FAILED;
    // The mapping outlives the descriptor.
    close(file);
    if (bytes == MAP_FAILED) return nullptr;
    auto* view = new std::string_view(static_cast<const char*>(bytes), size_t(about.st_size));
    return {view, [](const std::string_view* own) {
                munmap(const_cast<char*>(own->data()), own->size());
                delete own;
            }};
}

void Files::Write(const std::string& path, const std::string& data) { WriteWhole(path, data, 0666); }
void Files::WritePrivate(const std::string& path, const std::string& data) { WriteWhole(path, data, 0600); }

bool Files::Exists(const std::string& path) {
    std::error_code ignored;
    return fs::is_regular_file(path, ignored);
}

bool Files::FolderExists(const std::string& path) {
    std::error_code ignored;
    return fs::is_directory(path, ignored);
}

long long Files::Length(const std::string& path) {
    std::error_code fault;
    auto length = fs::file_size(path, fault);
    return fault ? 0 : (long long)length;
}

// Takes a folder with everything in it. False also when there was nothing to delete.
bool Files::Delete(const std::string& path) {
    std::error_code fault;
    auto count = fs::remove_all(path, fault);
    return !fault && count > 0;
}

void Files::MakeFolder(const std::string& path) {
    std::error_code fault;
    fs::create_directories(path, fault);
    if (fault && !FolderExists(path)) throw Error("can't make the folder " + path + ": " + fault.message());
}

List<std::string> Files::FilesIn(const std::string& folder) { return Collect<fs::directory_iterator>(folder, IsFile); }
List<std::string> Files::FilesBelow(const std::string& folder) {
    return Collect<fs::recursive_directory_iterator>(folder, IsFile);
}
List<std::string> Files::FoldersIn(const std::string& folder) {
    return Collect<fs::directory_iterator>(folder, [](const fs::directory_entry& entry) {
        std::error_code ignored;
        return entry.is_directory(ignored);
    });
}

bool Files::IsSafeName(std::string_view name) {
    bool safe = !name.empty() && name[0] != '/' && name.find('\0') == name.npos && name.find('\\') == name.npos;
    std::string part;
    // Runs one step past the end so that the last part is checked as well. Only a whole part ".."
    // is refused: "a/../b" fails, "a..b/c" passes.
    for (size_t i = 0; safe && i <= name.size(); i++) {
        if (i < name.size() && name[i] != '/') {
            part += name[i];
            continue;
        }
        safe = part != "..";
        part.clear();
    }
    return safe;
}

std::string Files::SafePath(const std::string& folder, const std::string& name) {
    if (!IsSafeName(name)) throw Error("not a name inside its folder: \"" + name + "\"");
    return folder + (folder.ends_with('/') ? "" : "/") + name;
}

}  // namespace engine
