#pragma once
#include <string>

namespace engine {

// Secrets that outlive a run (sign-in data, keys), in a file that only its owner may read.
// Every change is written at once. Nothing in here is ever logged.
class SecureStore {
public:
    static std::string Get(const std::string& key);  // empty when missing
    static void Set(const std::string& key, const std::string& value);
    static bool Has(const std::string& key);
    static void Delete(const std::string& key);
};

}  // namespace engine
