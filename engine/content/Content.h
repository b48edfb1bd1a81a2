#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "base/Json.h"
#include "base/List.h"

namespace engine {
// The read-only data that ships with the program: everything below content/. Paths are relative to it.
struct Content {
    static std::string Folder();  // found above the program or the current folder; settable
    static void SetFolder(std::string folder);

    static bool Has(std::string_view path);
    static std::string ReadText(std::string_view path);  // fails when it is missing
    // The bytes of a large file where they lie, without a copy, for as long as somebody holds them. None when missing.
    static std::shared_ptr<const std::string_view> Open(std::string_view path);
    static Json ReadJson(std::string_view path);  // fails with file, line and reason
    static List<std::string> Files(std::string_view folder, std::string_view ending);  // below it, sorted
};
}  // namespace engine
