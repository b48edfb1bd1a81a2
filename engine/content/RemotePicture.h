#pragma once
#include <functional>
#include <string>

#include "base/Base.h"

namespace engine {
class Texture;

// Pictures from a server, kept on disk below the persistent folder.
class RemotePicture {
public:
    // `done` gets the texture, or null when there is none to be had. Only the last request of an element counts: an
    // earlier one that is still on its way calls nobody.
    static void Load(const std::string& serverFolder, const std::string& folder, const std::string& name,
                     Ptr<Referable> element, std::function<void(Ptr<Texture>)> done);
    static void ForgetUnused();  // pictures stay in memory while somebody shows them, and until this
    static std::string CachePath(const std::string& folder, const std::string& name);
};
}  // namespace engine
