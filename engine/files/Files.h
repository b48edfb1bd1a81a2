#pragma once
#include <string>

#include "base/Base.h"

namespace engine {

// Whole files, read and written at once. `Content` reads what ships with the program. A missing file reads as empty
// text. Writing makes missing folders and replaces the old file only when the new one is complete; a write that fails
// throws an Error and leaves the old file as it was.
class Files {
public:
    // The folder that the game may write to; it holds everything that outlives a run.
    static const std::string& PersistentFolder();
    static void SetPersistentFolder(const std::string& folder);

    static std::string Read(const std::string& path);
    // The bytes where they lie, without a copy, for as long as somebody holds them. None when missing.
    static std::shared_ptr<const std::string_view> Open(const std::string& path);
    static void Write(const std::string& path, const std::string& data);
    static void WritePrivate(const std::string& path, const std::string& data);  // readable by its owner only

    static bool Exists(const std::string& path);  // a file
    static bool FolderExists(const std::string& path);
    static long long Length(const std::string& path);  // 0 when missing
    static bool Delete(const std::string& path);       // a file, or a folder with everything in it
    static void MakeFolder(const std::string& path);
    // Full paths in the order of their names; none for a missing folder.
    static List<std::string> FilesIn(const std::string& folder);
    static List<std::string> FilesBelow(const std::string& folder);  // also in its subfolders
    static List<std::string> FoldersIn(const std::string& folder);

    // The path of a name that came from outside. Throws when the name is empty or absolute or would leave the folder.
    static std::string SafePath(const std::string& folder, const std::string& name);
    static bool IsSafeName(std::string_view name);
};

}  // namespace engine
