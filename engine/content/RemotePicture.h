#pragma once
#include <string>

#include "base/Base.h"

namespace engine {
class Texture;

// Pictures that came from a server. They are kept on disk below the persistent folder, and decoded once for all who
// show them.
class RemotePicture {
public:
    static std::string CachePath(const std::string& folder,
                                 const std::string& name);  // fails for a name that leads out
    static Ptr<Texture> Find(const std::string& path);      // null when it isn't kept, or can't be read
    // Null for what is no picture: that isn't kept.
    static Ptr<Texture> Keep(const std::string& path, const std::string& bytes);
    static void ForgetUnused();  // pictures stay in memory while somebody shows them, and until this
};
}  // namespace engine
