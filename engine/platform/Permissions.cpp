/*
 * Holds permission states in a map in which a missing entry counts as Granted. Request answers
 * from a posted call, after settling a state that is still open.
 */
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

Result<PermissionState> Permissions::Request(Permission permission) {
    Result<PermissionState> answer;
    MainThread::Post([permission, answer] {
        // Only ShouldAsk takes `nextAnswer`; an earlier Denied stays as it is.
        if (Check(permission) == PermissionState::ShouldAsk) Set(permission, nextAnswer);
        answer.Complete(Check(permission));
    });
    return answer;
}

void Permissions::Set(Permission permission, PermissionState state) { states.Set(int(permission), state); }

}  // namespace engine
