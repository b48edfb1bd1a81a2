/*
 * Steps through a list of settings and keeps label, buttons and listener in line with the chosen
 * one. SetValue and both buttons end in SetCurrent, which calls Refresh only when the value
 * differs.
 */
#include "game/hud/SettingWidgets.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISettingGraphicQuality_SettingData, value, text, isSelectable)
FIELDS(UISettingGraphicQuality, buttonNext, buttonPrev, textValue, settings, useLocalizeKey, _current)
OPERATIONS(UISettingGraphicQuality, SetValue, OnPrevButtonClick, OnNextButtonClick)

void UISettingGraphicQuality::SetValue(int value) {
    auto entry = settings.Find([&](auto& setting) { return setting.value == value; });
    // A value that is not in the list becomes an empty record, whose value is 0.
    SetCurrent(entry ? *entry : SettingData());
}
void UISettingGraphicQuality::SetCurrent(const SettingData& value) {
    // The exchange stores the new record and hands back the old one for the comparison.
    if (std::exchange(_current, value).value != value.value) Refresh();
}
int UISettingGraphicQuality::CurrentIndex() const {
    return settings.FindIndex([&](auto& setting) { return setting.value == _current.value; });
}
void UISettingGraphicQuality::Refresh() {
    int index = CurrentIndex(), next = index + 1;
    std::string text = index >= 0 ? settings[index].text : "";
    useLocalizeKey && !text.empty() ? textValue->SetKey(text) : textValue->SetText(text);
    // With Low, High and an unselectable Own, High at index 1 has no next: index 2 exists but
    // cannot be chosen.
    bool hasNext = index >= 0 && next < settings.Count() && settings[next].isSelectable;
    buttonNext->SetInteractionState(hasNext, hasNext ? 1 : 0.5f);
    buttonPrev->SetInteractionState(index > 0, index > 0 ? 1 : 0.5f);
    if (OnValueChangedInt) OnValueChangedInt(_current.value);
}
void UISettingGraphicQuality::Step(int by) {
    int index = CurrentIndex();
    if (index >= 0 && index + by >= 0 && index + by < settings.Count()) SetCurrent(settings[index + by]);
}
void UISettingGraphicQuality::OnPrevButtonClick() { Step(-1); }
void UISettingGraphicQuality::OnNextButtonClick() { Step(1); }
void UISettingGraphicQuality::OnCreated() {
    buttonPrev->OnClicked.Add(this, [this] { OnPrevButtonClick(); });
    buttonNext->OnClicked.Add(this, [this] { OnNextButtonClick(); });
}
