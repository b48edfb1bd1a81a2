#pragma once
#include <string>

// Pictures that clients download. One that nobody has drawn yet is a plate whose colours follow from its name, so that
// nothing stays empty.
struct Pictures {
    // A PNG file below the content's folder "renders": Find("content", "buildings/5300-1.png").
    static std::string Find(const std::string& content, const std::string& path);
    static std::string Plate(const std::string& name);
};
