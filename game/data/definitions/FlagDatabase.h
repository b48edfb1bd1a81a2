/*
 * Declares two separate sets of flag data. FamilyFlagDatabase holds the parts from which a
 * family's coat of arms is put together, and a finished flag names its parts by id, which the
 * getters turn into a sprite or a colour. FlagDatabase holds flags that are items, with prices in
 * one list and sprites in another, both carrying a collection id.
 */
#pragma once
#include "game/Game.h"

// A declaration is enough here because the flag is only held and returned through Shared; code
// that copies or builds one needs the full type.
struct FamilyFlagData;

// ---- The coat of arms of a family: a base and an emblem, each in a colour

struct FamilyFlagDatabase_FamilyFlagItemData {
    std::string id;
    Ref<Sprite> graphic;
};
struct FamilyFlagDatabase_FamilyFlagColor {
    std::string id;
    Color color;
};
class FamilyFlagDatabase : public DataAsset {
public:
    using FamilyFlagItemData = FamilyFlagDatabase_FamilyFlagItemData;
    using FamilyFlagColor = FamilyFlagDatabase_FamilyFlagColor;

    List<FamilyFlagItemData> _bases;
    List<FamilyFlagItemData> _emblems;
    List<FamilyFlagColor> _baseColors;
    List<FamilyFlagColor> _emblemColors;
    Shared<FamilyFlagData> _defaultFlag;

    // These four return the lists themselves, not copies, so changes made through them alter the
    // asset.
    List<FamilyFlagItemData>& Bases() { return _bases; }
    List<FamilyFlagItemData>& Emblems() { return _emblems; }
    List<FamilyFlagColor>& BaseColors() { return _baseColors; }
    List<FamilyFlagColor>& EmblemColors() { return _emblemColors; }
    Ptr<Sprite> GetFlagBaseById(const std::string& id) const;  // these four fail on an unknown id
    Ptr<Sprite> GetFlagEmblemById(const std::string& id) const;
    Color GetBaseColorById(const std::string& id) const;
    Color GetEmblemColorById(const std::string& id) const;
    Shared<FamilyFlagData> GetDefaultFlag() const;
    Shared<FamilyFlagData> GetRandomFlag() const;
};

// ---- Flags that are items

struct FlagSpriteData {
    Ref<Sprite> flagSprite;
    int flagSpriteID = 0;
    std::string flagCollectionID;
};
struct FlagInfo {
    std::string collectionID;
    int price = 0;
    std::string name;
    std::string resource;
    bool special = false;

    // Must be spelled out, because the constructor below would otherwise remove the implicit
    // default one.
    FlagInfo() = default;
    // The parameters run in another order than the fields: the collection id comes last here but
    // first in the struct.
    FlagInfo(int price, const std::string& name, const std::string& resource, bool special,
             const std::string& collectionID)
        : collectionID(collectionID), price(price), name(name), resource(resource), special(special) {}
};
class FlagDatabase : public DataAsset {
public:
    List<FlagInfo> allFlags;
    int nationFlagLastIndex = 0;
    List<FlagSpriteData> listOfFlags;

    Ptr<Sprite> OnGetFlagSpriteByCollectionID(const std::string& collectionId) const;  // else the fourth
};

struct FlagParseItem {
    int startIndex = 0;
    int endIndex = 0;
    int price = 0;
    std::string resource;
};
struct FlagParse {
    List<FlagParseItem> flags;
    List<std::string> flagNames;
    std::string version;
};
