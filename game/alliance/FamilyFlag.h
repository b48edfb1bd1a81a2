#pragma once
#include "game/Game.h"

struct FamilyFlagData {  // ids of `FamilyFlagDatabase`
    std::string baseId, baseColor, emblemId, emblemColor;
};

// "base#colour#emblem#colour" is how a flag travels.
struct FamilyFlagUtil {
    static std::string ToString(const FamilyFlagData& data);
    static Shared<FamilyFlagData> ToData(const std::string& text);  // none for a bad text
};

// Draws a flag; without one, or with parts that nobody knows, what is missing is the default flag's.
class UIFamilyFlag : public Component {
public:
    Ref<Image> _base, _frame, _emblem, _uploaded;

    Shared<FamilyFlagData> _data;

    Shared<FamilyFlagData> Data() const { return _data; }
    void Init(const Shared<FamilyFlagData>& data);
    void Show(const std::string& flag);  // as a family has it: the flag's parts, or a picture that was uploaded
    void Refresh();

    // The same for the picture of a flag.
    static void ShowFamily(Ptr<Image> target, const std::string& flag);
};

// The flag of a country, at first that of the player's. It is hidden when nobody knows the country.
class SpriteFlag : public Component {
public:
    Ref<engine::SpriteAtlas> spriteAtlas;
    Ref<Image> image;
    std::string country;

    void Show(const std::string& iso);
    void OnFirstFrame() override;
};

class UICoatOfArms : public Component {};
class UICoatOfArmsColor : public Component {};
class UICoatOfArmsPart : public Component {};
