#pragma once
#include <string>

#include "base/Base.h"
#include "engine/scene/Result.h"

namespace engine {

enum class SignInProvider { Google, Facebook, Email, Apple, Web3, GameServices };
enum class SignInOutcome { Success, Cancelled, Unavailable };

struct SignInUser {
    std::string id, name, email;
    std::string token;  // the provider's identity token, for the server
    std::string oauthToken;
    std::string walletAddress;  // Web3 only
};

struct SignInAnswer {
    SignInOutcome outcome = SignInOutcome::Unavailable;
    SignInUser user;
};

// Accounts of other services. None is reachable here, so players play as guests; a developer may switch on a test
// user who is signed in everywhere.
class SignIn {
public:
    static bool Available(SignInProvider provider);
    // Web3 takes the token of another provider's user. The answer comes on a later frame.
    static Result<SignInAnswer> Start(SignInProvider provider, const std::string& token = "");
    static void SignOut(SignInProvider provider);
    static Ptr<const SignInUser> Current(SignInProvider provider);  // null when nobody is signed in

    inline static bool testUser = false;
    inline static bool cancelNext = false;  // the test user closes the next sign-in page
};

}  // namespace engine
