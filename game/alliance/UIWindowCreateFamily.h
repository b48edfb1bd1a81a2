#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UIIntSlider;
class UIStylishButton;
struct FamilyFlagData;
struct HandledNetworkResponse;

struct UISwitch_Item {
    std::string value;
    Ref<Sprite> icon;
    Color color = Color::White;
};

// On or off, with a knob that changes sides.
class UISwitch : public Component, public PointerClick {
public:
    using Item = UISwitch_Item;

    Ref<Image> icon;
    Ref<UIRect> knob;
    UISwitch_Item enabled, disabled;
    Ref<Label> _label;
    Ref<Image> _background;
    bool State = false;

    void OnCreated() override;
    void SetState(bool state);
    std::string StateValue() const { return (State ? enabled : disabled).value; }
    void OnPointerClick(PointerEvent& event) override;
};

// Founds a family, or edits the player's own.
class UIWindowCreateFamily : public UIWindow {
public:
    static constexpr int Cost = 50000;  // cash
    Ref<Label> costCreateSquad;

    Shared<FamilyFlagData> flagData;  // from the editor of flags

    UIWindowCreateFamily() { viewAssetPath = "ui/alliance/UIFamilyCreateView"; }
    void Open() override;
    void OpenToCreate(bool clear);
    void OpenToEdit();
    void Close() override;
};

class UIFamilyCreateView : public UIView {
public:
    Ref<Label> titleText;
    Ref<TextInput> SquadName, SquadDescription, familyTag;
    Ref<UIIntSlider> TrophiesToJoin;
    Ref<UISwitch> privacy;  // on: open
    Ref<UIStylishButton> buttonCreate;
    Ref<Label> buttonCreateHeaderText, buttonCreateCostText, textCreateCost;
    Ref<UIGameButton> buttonEdit;
    Ref<Label> tagLimit, descriptionLimit;
    Ref<UIRect> hintPrivacyRect, hintTrophiesToJoinRect;
    Ref<Image> avatar;

    bool _allowToCreate = true;
    std::string _flag;

    void OnOpen() override;
    void OnClose() override;
    void OnAllianceAvatarChanged(const std::string& id);
    void OpenToCreate(bool clear);
    void OpenToEdit();
    void SetData();
    void ClearFields();
    void OnValueChange(const std::string& text);
    void OnButtonCreateFamily();
    bool IsValid();
    void RequestCreateAlliance();
    void OnResponseFromServer(HandledNetworkResponse& answer);
    void OnButtonAcceptChanges();
    void OnEditResponseFromServer(HandledNetworkResponse& answer);
    void OnButtonEditCoatOfArms();
    void ChangeAvatar();
    void ShowRankPointsRequirementInfo();
    void ShowJoinStatusInfo();
};
