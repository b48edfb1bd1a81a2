/*
 * Registers the fields of the flag assets and looks up flag parts and flag sprites. The four
 * getters by id share one search, while whole family flags are built as new objects from the
 * default or from random parts.
 */
#include "game/data/definitions/FlagDatabase.h"

#include "game/alliance/FamilyFlag.h"

FIELDS(FamilyFlagDatabase::FamilyFlagItemData, id, graphic)
FIELDS(FamilyFlagDatabase::FamilyFlagColor, id, color)
FIELDS(FamilyFlagDatabase, BASE(DataAsset), _bases, _emblems, _baseColors, _emblemColors, _defaultFlag)
FIELDS(FlagSpriteData, flagSprite, flagSpriteID, flagCollectionID)
FIELDS(FlagInfo, collectionID, price, name, resource, special)
FIELDS(FlagDatabase, BASE(DataAsset), allFlags, nationFlagLastIndex, listOfFlags)
FIELDS(FlagParseItem, startIndex, endIndex, price, resource)
FIELDS(FlagParse, flags, flagNames, version)

template <class Entries>
static auto& FindFlagPart(const Entries& entries, const std::string& id) {
    // Works for graphics and colours alike, since both kinds of entry have an `id`. The first
    // match wins if an id occurs twice.
    auto entry = entries.Find([&](auto& part) { return part.id == id; });
    if (!entry) throw Error("no flag part " + id);
    return *entry;
}
Ptr<Sprite> FamilyFlagDatabase::GetFlagBaseById(const std::string& id) const {
    return FindFlagPart(_bases, id).graphic;
}
Ptr<Sprite> FamilyFlagDatabase::GetFlagEmblemById(const std::string& id) const {
    return FindFlagPart(_emblems, id).graphic;
}
Color FamilyFlagDatabase::GetBaseColorById(const std::string& id) const { return FindFlagPart(_baseColors, id).color; }
Color FamilyFlagDatabase::GetEmblemColorById(const std::string& id) const {
    return FindFlagPart(_emblemColors, id).color;
}
// Hands out a copy, so a caller may change its flag without altering the asset's default.
Shared<FamilyFlagData> FamilyFlagDatabase::GetDefaultFlag() const { return New<FamilyFlagData>(*_defaultFlag); }
Shared<FamilyFlagData> FamilyFlagDatabase::GetRandomFlag() const {
    auto pick = [](auto& parts) { return parts[Random::Shared().Range(0, parts.Count())].id; };
    // The values are positional: base, base colour, emblem, emblem colour. All four are ids, so a
    // swapped pair would still compile. Each list needs at least one entry.
    return New<FamilyFlagData>(FamilyFlagData{pick(_bases), pick(_baseColors), pick(_emblems), pick(_emblemColors)});
}

Ptr<Sprite> FlagDatabase::OnGetFlagSpriteByCollectionID(const std::string& collectionId) const {
    auto flag = listOfFlags.Find([&](auto& entry) { return entry.flagCollectionID == collectionId; });
    // The fallback is index 3, so the list must hold at least four flags.
    return flag ? flag->flagSprite : listOfFlags[3].flagSprite;
}
