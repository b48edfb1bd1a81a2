#include "game/hud/HoveringHeroAbility.h"

FIELDS(HoveringHeroAbility, BASE(HoveringPopup), icon_Ability, text_Header, text_Desc, text_Ability1, text_Ability2,
       parentForData, prefab_Data, assignedData)
FIELDS(HoverHintAbilityData, background, text_Level, text_Ability_1, text_Ability_2, color_TextCompleted,
       color_TextActive, color_TextFuture, color_BackActive, color_BackDefault)
FIELDS(HoveringHeroAbilityVideo, BASE(HoveringPopup), text_Header, text_Desc, loading, mainTexture, videoPlayer,
       assignedData)
Ptr<HoveringHeroAbility> HoveringHeroAbility::Init(Ptr<CharacterData> _data) { return UNBUILT; }
std::string HoveringHeroAbility::OnGetHeroAbility(CharacterType _charType, bool second) { return UNBUILT; }
void HoverHintAbilityData::OnInitData(CharacterType charType, const AbilityServerData::Level& data, int index,
                                      int activeIndex, bool second) {
    UNBUILT;
}
float HoverHintAbilityData::GetAbilityAffectAmount(CharacterType charType, const AbilityServerData::Level& data) {
    return UNBUILT;
}
Ptr<HoveringHeroAbilityVideo> HoveringHeroAbilityVideo::Init(Ptr<CharacterData> _data) { return UNBUILT; }
void HoveringHeroAbilityVideo::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
