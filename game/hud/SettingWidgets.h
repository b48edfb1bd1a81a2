/*
 * Declares a stepper over a list of values; the order of settings is the order in which the
 * buttons go through them.
 */
#pragma once
#include "game/Game.h"

class UIGameButton;

struct UISettingGraphicQuality_SettingData {
    int value = 0;
    std::string text;
    bool isSelectable = false;
};

// One of several values, with buttons to the next and the one before.
class UISettingGraphicQuality : public Component {
public:
    using SettingData = UISettingGraphicQuality_SettingData;

    Ref<UIGameButton> buttonNext, buttonPrev;
    Ref<Label> textValue;
    List<UISettingGraphicQuality_SettingData> settings;
    bool useLocalizeKey = true;
    std::function<void(int)> OnValueChangedInt;
    // Starts at -1, which differs from a first value of 0, so that SetValue(0) already counts as a
    // change and fills the label.
    UISettingGraphicQuality_SettingData _current{-1, "", false};

    void SetValue(int value);
    const UISettingGraphicQuality_SettingData& Current() const { return _current; }
    void SetCurrent(const UISettingGraphicQuality_SettingData& value);
    int CurrentIndex() const;
    void OnPrevButtonClick();
    void OnNextButtonClick();
    void OnCreated() override;

private:
    void Refresh();
    void Step(int by);
};
