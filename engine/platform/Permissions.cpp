#include "engine/platform/Permissions.h"

#include "base/Base.h"
#include "base/MainThread.h"

namespace engine {
namespace {
Map<int, PermissionState> states;
}

PermissionState Permissions::Check(Permission permission) {
    return states.Get(int(permission), PermissionState::Granted);
}

void Permissions::Request(Permission permission, std::function<void(PermissionState)> answer) {
    MainThread::Post([permission, answer = std::move(answer)] {
        if (Check(permission) == PermissionState::ShouldAsk) Set(permission, nextAnswer);
        if (answer) answer(Check(permission));
    });
}

void Permissions::Set(Permission permission, PermissionState state) { states.Set(int(permission), state); }

}  // namespace engine
