// Draws a screen into pictures, on a phone held across and upright:
//     build/velmo-picture ui/samples/DailyGift [1920x1080 …]
#include <cstdio>

#include "engine/Engine.h"
#include "engine/ui/ScreenPicture.h"

int main(int count, char** words) {
    if (count < 2) {
        std::printf("velmo-picture <template below content/> [width x height …]\n");
        return 2;
    }
    List<std::string> files, sizes(words + 2, words + count);
    if (sizes.Empty()) sizes = {"1920x1080", "1080x1920"};
    Guard(words[1], [&] { files = engine::SaveScreenPictures(words[1], sizes); });
    for (auto& file : files) std::printf("%s\n", file.c_str());
    return files.Empty();
}
