/*
 * Plays the sign-in of a made-up user, kept per provider in a map until SignOut. Start only posts
 * a task, and the switches testUser and cancelNext are read when that task runs, not when Start is
 * called.
 */
#include "engine/platform/SignIn.h"

#include "base/MainThread.h"

namespace engine {
namespace {

// Indexed by the value of SignInProvider, so both must keep the same order: Apple is 3 and gives
// "apple".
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

Result<SignInAnswer> SignIn::Start(SignInProvider provider, const std::string&) {
    Result<SignInAnswer> result;
    MainThread::Post([provider, result] {
        SignInAnswer answer;
        // Without a test user the exchange isn't reached, so cancelNext stays set until a test
        // user's sign-in uses it up.
        if (testUser && std::exchange(cancelNext, false)) {
            answer.outcome = SignInOutcome::Cancelled;
        } else if (testUser) {
            answer = {SignInOutcome::Success, users.Set(int(provider), TestUser(provider))};
        } else {
            // The answer keeps its default outcome, Unavailable.
            Log::Info(std::string("Sign-in: not available: ") + kNames[int(provider)]);
        }
        result.Complete(answer);
    });
    return result;
}

void SignIn::SignOut(SignInProvider provider) { users.Remove(int(provider)); }
Ptr<const SignInUser> SignIn::Current(SignInProvider provider) { return users.Find(int(provider)); }

}  // namespace engine
