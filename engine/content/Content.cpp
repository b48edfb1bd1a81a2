/*
 * Resolves relative paths against one content folder and reads what lies there as bytes, text or
 * JSON. The folder is looked up on the first call that needs it and then kept in one static
 * string, which SetFolder replaces. Has refuses unsafe names, and Open and ReadText lean on it to
 * recognise a missing file.
 */
#include "engine/content/Content.h"

#include <filesystem>

#include "engine/files/Files.h"

namespace engine {
namespace fs = std::filesystem;

static std::string& TheFolder() {
    static std::string folder;
    return folder;
}

std::string Content::Folder() {
    if (!TheFolder().empty()) return TheFolder();
    std::error_code ignored;
    // From /a/b the walk tries /a/b/content, then /a/content, and stops at the root; the program's
    // own folder follows only if that finds nothing.
    for (fs::path start : {fs::current_path(ignored), fs::read_symlink("/proc/self/exe", ignored).parent_path()})
        for (fs::path folder = start; folder.has_relative_path(); folder = folder.parent_path())
            if (fs::is_directory(folder / "content", ignored)) return TheFolder() = (folder / "content").string();
    return TheFolder() = "content";
}

void Content::SetFolder(std::string folder) { TheFolder() = std::move(folder); }

bool Content::Has(std::string_view path) {
    return Files::IsSafeName(path) && Files::Exists(Folder() + "/" + std::string(path));
}

std::string Content::ReadText(std::string_view path) {
    std::string text = Files::Read(Files::SafePath(Folder(), std::string(path)));
    // An empty file is valid, so only empty text leads to the check for existence.
    if (text.empty() && !Has(path)) throw Error("content has no file " + std::string(path));
    return text;
}

std::shared_ptr<const std::string_view> Content::Open(std::string_view path) {
    if (!Has(path)) return nullptr;
    return Files::Open(Files::SafePath(Folder(), std::string(path)));
}

Json Content::ReadJson(std::string_view path) { return Json::Parse(ReadText(path), path); }

List<std::string> Content::Files(std::string_view folder, std::string_view ending) {
    List<std::string> files;
    std::error_code ignored;
    for (auto& entry : fs::recursive_directory_iterator(fs::path(Folder()) / folder, ignored))
        if (entry.is_regular_file() && entry.path().string().ends_with(ending))
            files.Add(fs::relative(entry.path(), Folder()).string());
    // Directories are iterated in no fixed order.
    files.Sort();
    return files;
}
}  // namespace engine
