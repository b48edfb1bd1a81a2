/*
 * Answers a request for a picture from a task posted to the main thread: it looks through one
 * folder for its newest file and completes the result with the path, or with an empty string when
 * nothing may be or can be chosen.
 */
#include "engine/platform/Pickers.h"

#include <filesystem>

#include "base/MainThread.h"
#include "engine/files/Files.h"
#include "engine/platform/Permissions.h"

namespace engine {

Result<std::string> GalleryPicker::Pick() {
    Result<std::string> answer;
    MainThread::Post([answer] {
        std::string chosen;
        std::filesystem::file_time_type newest{};
        bool allowed = available && Permissions::Check(Permission::Gallery) == PermissionState::Granted;
        if (allowed && !folder.empty()) {
            for (auto& path : Files::FilesIn(folder)) {
                std::error_code fault;
                auto time = std::filesystem::last_write_time(path, fault);
                // A file whose time can't be read is passed over. Of two equally new files the
                // later listed one wins, since only a strictly older one is skipped.
                if (fault || (!chosen.empty() && time < newest)) continue;
                chosen = path;
                newest = time;
            }
        }
        answer.Complete(chosen);
    });
    return answer;
}

}  // namespace engine
