/*
 * Walks a tar archive from front to back, a header block and then its contents, and writes each
 * regular file through `Files`.
 */
#include "engine/files/Archive.h"

#include <SDL_rwops.h>

#include "engine/files/Files.h"

namespace engine {

void UnpackArchive(const std::string& archive, const std::string& folder) {
    constexpr size_t Block = 512;
    std::unique_ptr<SDL_RWops, int (*)(SDL_RWops*)> file(SDL_RWFromFile(archive.c_str(), "rb"), SDL_RWclose);
    if (!file) throw Error("can't open " + archive);
    auto read = [&](size_t size) {
        std::string bytes(size, 0);
        for (size_t done = 0; done < size;) {
            size_t got = SDL_RWread(file.get(), &bytes[done], 1, size - done);
            if (got == 0) throw Error(archive + " ends too early");
            done += got;
        }
        return bytes;
    };
    while (true) {
        std::string head = read(Block);
        // `c_str` cuts the field at its first zero byte; a field filled to the brim ends with the
        // copy.
        auto text = [&](size_t from, size_t size) { return std::string(head, from, size).c_str() + std::string(); };
        if (!head[0]) return;  // the archive ends with empty blocks
        std::string name = text(0, 100), path = text(345, 155);
        if (!path.empty()) name = path + "/" + name;
        size_t size = std::strtoull(text(124, 12).c_str(), nullptr, 8);
        // Contents fill whole blocks: 700 bytes take 1024, then are cut back to 700. Entries of
        // other types are read too, to reach the next header.
        std::string bytes = read((size + Block - 1) / Block * Block);
        bytes.resize(size);
        if (head[156] == '0') Files::Write(Files::SafePath(folder, name), bytes);
    }
}

}  // namespace engine
