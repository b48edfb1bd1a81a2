// Draws a screen into pictures, on a phone held across and upright, and tells what doesn't fit:
//     build/velmo-picture ui/samples/DailyGift [1920x1080 …] [long] [arabic]
//     build/velmo-picture renders [folder]    takes the pictures that the game loads from its file server
#include <cstdio>

#include "apps/velmo-picture/Renders.h"
#include "engine/Engine.h"
#include "engine/ui/ScreenPicture.h"

using engine::ScreenPicture;

int main(int count, char** words) {
    if (count < 2) {
        std::printf("velmo-picture <template below content/> [width x height …] [long] [arabic]\n");
        return 2;
    }
    if (words[1] == std::string("renders")) {
        std::string folder = count > 2 ? words[2] : "out/renders";
        std::printf("%s: %d pictures\n", folder.c_str(), SaveRenders(folder));
        return 0;
    }
    List<std::string> files, sizes(words + 2, words + count);
    List<ScreenPicture::Words> kinds;
    if (sizes.Remove("long")) kinds.Add(ScreenPicture::Words::Long);
    if (sizes.Remove("arabic")) kinds.Add(ScreenPicture::Words::Arabic);
    if (kinds.Empty()) kinds = {ScreenPicture::Words::AsTheyAre};
    if (sizes.Empty()) sizes = {"1920x1080", "1080x1920"};
    for (auto kind : kinds)
        Guard(words[1], [&] {
            for (auto& file : ScreenPicture::Save(words[1], sizes, kind)) files.Add(file);
        });
    for (auto& file : files) std::printf("%s\n", file.c_str());
    return files.Empty();
}
