#pragma once
#include "engine/scene/Result.h"

namespace engine {

enum class Permission { Notifications, Gallery, Advertising };
enum class PermissionState { Denied, Granted, ShouldAsk };

// What the player allows the game. On this system everything is granted unless a developer or a test says otherwise.
class Permissions {
public:
    static PermissionState Check(Permission permission);
    // Asks the player when nobody did yet; the answer comes on a later frame.
    static Result<PermissionState> Request(Permission permission);
    static void Set(Permission permission, PermissionState state);
    inline static PermissionState nextAnswer = PermissionState::Granted;  // of the player who is asked
};

}  // namespace engine
