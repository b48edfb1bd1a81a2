#include "engine/platform/Pickers.h"

#include <filesystem>

#include "base/MainThread.h"
#include "engine/files/Files.h"
#include "engine/platform/Permissions.h"

namespace engine {

void GalleryPicker::Pick(std::function<void(const std::string& path)> answer) {
    MainThread::Post([answer = std::move(answer)] {
        std::string chosen;
        std::filesystem::file_time_type newest{};
        bool allowed = available && Permissions::Check(Permission::Gallery) == PermissionState::Granted;
        if (allowed && !folder.empty()) {
            for (auto& path : Files::FilesIn(folder)) {
                std::error_code fault;
                auto time = std::filesystem::last_write_time(path, fault);
                if (fault || (!chosen.empty() && time < newest)) continue;
                chosen = path;
                newest = time;
            }
        }
        if (answer) answer(chosen);
    });
}

void FileBrowser::Load(const std::string& title, const std::string&,
                       std::function<void(const List<std::string>& paths)> answer) {
    Log::Info("File browser: " + title);
    MainThread::Post([answer = std::move(answer)] {
        if (answer) answer(available ? choice : List<std::string>());
    });
}

}  // namespace engine
