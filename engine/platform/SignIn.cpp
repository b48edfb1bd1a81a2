#include "engine/platform/SignIn.h"

#include "base/MainThread.h"

namespace engine {
namespace {

const char* const kNames[] = {"google", "facebook", "email", "apple", "web3", "games"};
Map<int, SignInUser> users;

SignInUser TestUser(SignInProvider provider) {
    std::string name = kNames[int(provider)];
    SignInUser user{"test-" + name, "Test Player", "player@example.com", "test-token-" + name, "test-oauth-" + name};
    if (provider == SignInProvider::Web3) user.walletAddress = "0x00000000000000000000000000000000000000aa";
    return user;
}

}  // namespace

bool SignIn::Available(SignInProvider) { return testUser; }

void SignIn::Start(SignInProvider provider, Answer answer, const std::string&) {
    MainThread::Post([provider, answer = std::move(answer)] {
        SignInUser user;
        SignInOutcome outcome = SignInOutcome::Unavailable;
        if (testUser && cancelNext) {
            cancelNext = false;
            outcome = SignInOutcome::Cancelled;
        } else if (testUser) {
            outcome = SignInOutcome::Success;
            user = users.Set(int(provider), TestUser(provider));
        } else {
            Log::Info(std::string("Sign-in: not available: ") + kNames[int(provider)]);
        }
        if (answer) answer(outcome, user);
    });
}

void SignIn::SignOut(SignInProvider provider) { users.Remove(int(provider)); }
const SignInUser* SignIn::Current(SignInProvider provider) { return users.Find(int(provider)); }

}  // namespace engine
