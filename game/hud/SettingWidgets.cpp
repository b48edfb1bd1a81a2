#include "game/hud/SettingWidgets.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISettingGraphicQuality_SettingData, value, text, isSelectable)
FIELDS(UISettingGraphicQuality, buttonNext, buttonPrev, textValue, settings, useLocalizeKey, _current)
OPERATIONS(UISettingGraphicQuality, SetValue, OnPrevButtonClick, OnNextButtonClick)

void UISettingGraphicQuality::SetValue(int value) { UNBUILT; }
void UISettingGraphicQuality::SetCurrent(const UISettingGraphicQuality_SettingData& value) { UNBUILT; }
int UISettingGraphicQuality::CurrentIndex() const { return UNBUILT; }
bool UISettingGraphicQuality::TryGetPrevValue(UISettingGraphicQuality_SettingData& value) const { return UNBUILT; }
bool UISettingGraphicQuality::TrySetNextValue(UISettingGraphicQuality_SettingData& value) const { return UNBUILT; }
std::string UISettingGraphicQuality::GetLocalizeText(const UISettingGraphicQuality_SettingData& value) const {
    return UNBUILT;
}
void UISettingGraphicQuality::OnPrevButtonClick() { UNBUILT; }
void UISettingGraphicQuality::OnNextButtonClick() { UNBUILT; }
void UISettingGraphicQuality::OnCreated() { UNBUILT; }
