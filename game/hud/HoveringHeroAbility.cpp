/*
 * Two popups describe a hero's ability, one as a table of its levels and one as a film. For the
 * table, ColumnsOf picks up to two figures per hero, and Init copies prefab_Data once per level so
 * that each copy fills itself through the same columns; headings and rows therefore always agree.
 * The film popup works by events: Init asks the player to prepare a clip, the handlers added in
 * OnCreated swap the loading sign for the picture, and OnFrame carries the current still to the
 * screen.
 */
#include "game/hud/HoveringHeroAbility.h"

#include "engine/sound/VideoPlayer.h"
#include "game/characters/scene/Hero.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(HoveringHeroAbility, BASE(HoveringPopup), icon_Ability, text_Header, text_Desc, text_Ability1, text_Ability2,
       parentForData, prefab_Data, assignedData)
FIELDS(HoverHintAbilityData, background, text_Level, text_Ability_1, text_Ability_2, color_TextCompleted,
       color_TextActive, color_TextFuture, color_BackActive, color_BackDefault)
FIELDS(HoveringHeroAbilityVideo, BASE(HoveringPopup), text_Header, text_Desc, loading, mainTexture, videoPlayer,
       assignedData)

static std::string TextOf(const std::string& key) { return key.empty() ? "" : Words(key); }

// ---- What an ability does -------------------------------------------------------------------------------------------

using Level = AbilityServerData::Level;
// The defaults form a column that isn't there: its title is empty and its value is an empty
// string, so callers can ask for either without a check for null. The value is a plain function
// pointer, so a lambda put here can't capture anything.
struct AbilityColumn {
    const char* title = "";
    std::string (*value)(const Level& level) = [](const Level&) { return std::string(); };
};
struct AbilityColumns {
    AbilityColumn main, second;
};
static std::string Points(int points) { return GameUtility::NumberToString(points); }
static std::string Seconds(float time) { return Beside(Format("{0:0.##}", time), Words("seconds_abbr"), ""); }
// The table is built on the first call and then shared, so the returned reference stays valid.
// Heroes with a single figure leave the second column at its defaults. A hero not listed gets
// none, with both columns empty.
static const AbilityColumns& ColumnsOf(CharacterType hero) {
    static const AbilityColumn damage{"ability_damage", [](const Level& level) { return Points(level.damage); }};
    static const AbilityColumn duration{"ability_duration", [](const Level& level) { return Seconds(level.duration); }};
    static const Map<CharacterType, AbilityColumns> columns = {
        {CharacterType::Mira,
         {{"ability_speed", [](const Level& level) { return ToText(level.boostSpeed); }},
          {"ability_attack", [](const Level& level) { return Format("{0:0.##}%", level.boostDamage * 100); }}}},
        {CharacterType::TheDoctor, {{"ability_heal", [](const Level& level) { return Points(level.heal); }}, {}}},
        {CharacterType::BigAxeKing, {damage, {}}},
        {CharacterType::DogeKing, {damage, {}}},
        {CharacterType::Kasumi, {duration, {}}},
        {CharacterType::Spectre, {duration, {}}},
        {CharacterType::GorillaKing, {{"ability_shield", [](const Level& level) { return Points(level.hp); }}, {}}},
        {CharacterType::CopyCat,
         {{"duplicate_capacity", [](const Level& level) { return ToText(level.capacity); }},
          {"duplicate_duration", [](const Level& level) { return Seconds(level.unitDuration); }}}}};
    static const AbilityColumns none;
    auto found = columns.Find(hero);
    return found ? *found : none;
}
// An empty title goes through TextOf and stays empty instead of being looked up as a key.
std::string HoveringHeroAbility::OnGetHeroAbility(CharacterType _charType, bool second) {
    auto& columns = ColumnsOf(_charType);
    return TextOf(second ? columns.second.title : columns.main.title);
}
std::string HoverHintAbilityData::GetAbilityAffectAmount(CharacterType charType, const Level& data) {
    return ColumnsOf(charType).main.value(data);
}

// ---- Its levels -----------------------------------------------------------------------------------------------------

// The highest level that the best laboratory of this headquarters could teach; 0 without a laboratory.
static int HighestLevel(const CharacterData& hero) {
    auto laboratory = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoLaboratory);
    if (!laboratory) return 0;
    // What counts is the level the laboratory may have at the player's headquarters level, not the
    // one it has now.
    return hero.MaxUpgradeLevelByBuildingLevel(laboratory->buildingData->MaxLevelByHQ(Player::HeadquarterLevel()) + 1);
}
Ptr<HoveringHeroAbility> HoveringHeroAbility::Init(Ptr<CharacterData> _data) {
    assignedData = _data;
    auto ability = _data->GetAbility();
    auto info = _data->GetAbilityInfo();
    auto hero = _data->characterType();
    // Reads the first character of the title, which is the terminating zero when the hero has no
    // second column.
    bool hasSecond = *ColumnsOf(hero).second.title;
    text_Header->SetText(ability->Name());
    text_Desc->SetText(Hero::BuildCustomDescription(*info));
    icon_Ability->SetSprite(ability->abilityGraphics());
    // The labels run against the columns: text_Ability1 takes the second figure and text_Ability2
    // the main one. OnInitData fills the rows in the same order, so change both together.
    text_Ability1->SetText(OnGetHeroAbility(hero, true));
    text_Ability2->SetText(OnGetHeroAbility(hero, false));
    text_Ability1->Object()->SetActive(hasSecond);
    // Init may run again for another hero, whose rows would otherwise pile up below the old ones.
    parentForData->DestroyChildren();
    int highest = HighestLevel(*_data);
    // Since i starts at 0 and may equal highest, the rows reach one level past it: with highest 3
    // and ten levels defined, i runs from 0 to 3 and levels 1 to 4 appear. With highest 0 there
    // are no rows at all.
    for (int i = 0; highest && i <= highest && i < info->data->levels.Count(); i++) {
        Ref<HoverHintAbilityData> row = SceneObject::CopyOf(prefab_Data, parentForData);
        row->Object()->SetActive(true);
        row->OnInitData(hero, info->data->levels[i], i + 1, info->level, hasSecond);
        if (i + 1 == info->level)
            Tweens::After(0, this, [row] {  // once it has its place
                // The row may be gone by now, for instance if another Init has cleared the list.
                if (row) row->Object()->GetAbove<ScrollView>()->Reveal(row->Object()->Rect());
            });
    }
    return this;
}
void HoverHintAbilityData::OnInitData(CharacterType charType, const Level& data, int index, int activeIndex,
                                      bool second) {
    text_Level->SetText(Words("ability_level", index));
    text_Ability_1->SetText(ColumnsOf(charType).second.value(data));
    text_Ability_1->Object()->SetActive(second);
    text_Ability_2->SetText(GetAbilityAffectAmount(charType, data));
    // Both indexes count from 1. With activeIndex 3, rows 1 and 2 take the completed colour, row 3
    // the active one and row 4 onwards the future one.
    Color colour = index < activeIndex   ? color_TextCompleted
                   : index > activeIndex ? color_TextFuture
                                         : color_TextActive;
    for (auto& text : {text_Level, text_Ability_1, text_Ability_2}) text->SetColor(colour);
    background->SetColor(index == activeIndex ? color_BackActive : color_BackDefault);
}

// ---- A film of it ---------------------------------------------------------------------------------------------------

Ptr<HoveringHeroAbilityVideo> HoveringHeroAbilityVideo::Init(Ptr<CharacterData> _data) {
    assignedData = _data;
    text_Header->SetText(_data->GetAbility()->Name());
    text_Header->SetColor(_data->unitColor);
    text_Desc->SetText(Hero::BuildCustomDescription(*_data->GetAbilityInfo()));
    // The picture stays hidden until OnPrepared, so that nothing of the previous hero's film shows
    // meanwhile.
    loading->SetActive(true);
    mainTexture->Object()->SetActive(false);
    videoPlayer->Stop();
    videoPlayer->clip = _data->abilityVideo.key;
    videoPlayer->Prepare();
    return this;
}
// The handlers are added here and not in Init, which may run for many heroes and would add another
// pair each time.
void HoveringHeroAbilityVideo::OnCreated() {
    HoveringPopup::OnCreated();
    videoPlayer->OnPrepared.Add(this, [this](Ptr<engine::VideoPlayer> film) {
        loading->SetActive(false);
        mainTexture->Object()->SetActive(true);
        film->Play();
    });
    // After an error the picture stays hidden, and the popup is left with its title and
    // description.
    videoPlayer->OnError.Add(this, [this](auto&&...) { loading->SetActive(false); });
}
void HoveringHeroAbilityVideo::OnFrame() {
    HoveringPopup::OnFrame();
    // While nothing plays, the last texture is left as it is.
    if (!videoPlayer->IsPlaying()) return;
    mainTexture->SetTexture(videoPlayer->Stills());
    mainTexture->SetUv(videoPlayer->Still());
}
void HoveringHeroAbilityVideo::Close() {
    HoveringPopup::Close();
    // Without this the film would go on after its popup has closed.
    videoPlayer->Stop();
}
