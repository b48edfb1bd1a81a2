/*
 * Declares the ability popups and the row that the table repeats for each level. Their Init
 * methods fill them in and return the popup itself, so that a caller can go on with the same
 * object.
 */
#pragma once
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/hud/HoveringPopup.h"

class CharacterData;
class HoverHintAbilityData;
enum class CharacterType;
namespace engine {
class VideoPlayer;
}  // namespace engine

// A hero's ability, level by level.
class HoveringHeroAbility : public HoveringPopup {
public:
    Ref<Image> icon_Ability;
    Ref<Label> text_Header, text_Desc, text_Ability1, text_Ability2;
    Ref<SceneObject> parentForData;
    // Copied under parentForData for each level shown; Init activates the copies, not this one.
    Ref<HoverHintAbilityData> prefab_Data;
    Ref<CharacterData> assignedData;

    Ptr<HoveringHeroAbility> Init(Ptr<CharacterData> _data);
    static std::string OnGetHeroAbility(CharacterType _charType, bool second);
};

// One level.
class HoverHintAbilityData : public Component {
public:
    Ref<Image> background;
    Ref<Label> text_Level, text_Ability_1, text_Ability_2;
    Color color_TextCompleted, color_TextActive, color_TextFuture, color_BackActive, color_BackDefault;

    // Both index and activeIndex count levels from 1, while the list of levels counts from 0.
    void OnInitData(CharacterType charType, const AbilityServerData::Level& data, int index, int activeIndex,
                    bool second);
    static std::string GetAbilityAffectAmount(CharacterType charType, const AbilityServerData::Level& data);
};

// Shows the ability as a film, with the loading object in place of mainTexture until the clip is
// prepared.
class HoveringHeroAbilityVideo : public HoveringPopup {
public:
    Ref<Label> text_Header, text_Desc;
    Ref<SceneObject> loading;
    Ref<RawImage> mainTexture;
    Ref<engine::VideoPlayer> videoPlayer;
    Ref<CharacterData> assignedData;

    Ptr<HoveringHeroAbilityVideo> Init(Ptr<CharacterData> _data);
    void Close() override;
    void OnCreated() override;
    void OnFrame() override;
};
