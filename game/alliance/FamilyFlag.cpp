/*
 * Turns a family's flag into text and back, and draws it from database entries. UIFamilyFlag::Show
 * parses the text, Init stores the result and Refresh looks up two sprites and two colours,
 * falling back to the default flag part by part. SpriteFlag separately shows a country's flag from
 * an atlas.
 */
#include "game/alliance/FamilyFlag.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/social/AvatarManager.h"

FIELDS(FamilyFlagData, baseId, baseColor, emblemId, emblemColor)
FIELDS(UIFamilyFlag, _base, _frame, _emblem, _uploaded)
FIELDS(SpriteFlag, spriteAtlas, image)
FIELDS(UICoatOfArms)
FIELDS(UICoatOfArmsColor)
FIELDS(UICoatOfArmsPart)

std::string FamilyFlagUtil::ToString(const FamilyFlagData& data) {
    // An id that contains '#' would shift the parts when ToData splits the text again.
    return Format("{0}#{1}#{2}#{3}", data.baseId, data.baseColor, data.emblemId, data.emblemColor);
}
Shared<FamilyFlagData> FamilyFlagUtil::ToData(const std::string& text) {
    auto parts = Split(text, '#');
    // Parts after the fourth are ignored, so "a#b#c#d#e" gives the flag a, b, c, d, while "a#b" is
    // logged and gives null.
    if (parts.Count() >= 4) return New<FamilyFlagData>(parts[0], parts[1], parts[2], parts[3]);
    ::Log::Error("this is no flag: " + text);
    return nullptr;
}

// The entry of that id, or the default flag's.
template <class Entry>
static const Entry& Part(const List<Entry>& entries, const std::string& id, const std::string& usual) {
    // The order matters: the default's id is tried only after the wanted one has matched nothing.
    for (auto& wanted : {id, usual})
        if (auto found = entries.Find([&](auto& entry) { return entry.id == wanted; })) return *found;
    // Reached when even the default's id is not listed, so each list needs at least one entry.
    return entries.First();
}

void UIFamilyFlag::Init(const Shared<FamilyFlagData>& data) {
    _data = data;
    Refresh();
}
void UIFamilyFlag::Refresh() {
    auto flags = Database::Family()->flagDatabase;
    auto usual = flags->GetDefaultFlag();
    // Only the drawing falls back; _data stays null, so Data() still tells that no flag was set.
    auto shown = _data ? _data : usual;
    _base->SetSprite(Part(flags->_bases, shown->baseId, usual->baseId).graphic);
    _base->SetColor(Part(flags->_baseColors, shown->baseColor, usual->baseColor).color);
    _emblem->SetSprite(Part(flags->_emblems, shown->emblemId, usual->emblemId).graphic);
    _emblem->SetColor(Part(flags->_emblemColors, shown->emblemColor, usual->emblemColor).color);
}
void UIFamilyFlag::Show(const std::string& flag) {
    Init(Contains(flag, "#") ? FamilyFlagUtil::ToData(flag) : nullptr);
    // Hidden before the avatar call so that a picture from an earlier flag does not linger.
    GameUtility::SafeActive(_uploaded, false);
    AvatarManager::OnSetAvatar(_uploaded, flag, true);
}
void UIFamilyFlag::ShowFamily(Ptr<Image> target, const std::string& flag) {
    if (!target) return;
    auto drawn = target->Object()->GetAbove<UIFamilyFlag>();
    drawn ? drawn->Show(flag) : AvatarManager::OnSetAvatar(target, flag, true);
}

void SpriteFlag::Show(const std::string& iso) {
    country = iso;
    // The atlas names lack the prefix: "T_FR" is looked up as "FR".
    Ref<Sprite> flag = spriteAtlas->Get(Replace(iso, "T_", ""));
    Object()->SetActive(flag != nullptr);
    image->SetSprite(flag);
}
void SpriteFlag::OnFirstFrame() {
    // A country set by Show before the first frame is kept.
    if (country.empty()) Show(Player::Current()->country);
}
