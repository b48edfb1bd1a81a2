#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UIIntSlider;
struct FamilyFlagData;
struct HandledNetworkResponse;

struct UISwitch_Item {
    std::string value;  // behind "switch_" stands the key of its words
    Color color = Color::White;
};

// On or off, with a knob that changes sides.
class UISwitch : public Component, public PointerClick {
public:
    using Item = UISwitch_Item;

    Ref<UIRect> knob;
    UISwitch_Item enabled, disabled;
    Ref<Label> _label;
    bool State = false;

    void OnCreated() override;
    void SetState(bool state);
    std::string StateValue() const { return (State ? enabled : disabled).value; }
    void OnPointerClick(PointerEvent& event) override;
};

// Founds a family, or edits the player's own.
class UIWindowCreateFamily : public UIWindow {
public:
    UIWindowCreateFamily() { viewAssetPath = "ui/alliance/UIFamilyCreateView"; }
    void Open() override;
    void TakeFlag(const FamilyFlagData& flag);  // from its editor
    void OpenToCreate(bool clear);
    void OpenToEdit();
};

class UIFamilyCreateView : public UIView {
public:
    Ref<Label> titleText;
    Ref<TextInput> SquadName, SquadDescription, familyTag;
    Ref<UIIntSlider> TrophiesToJoin;
    Ref<UISwitch> privacy;  // on: open
    Ref<UIGameButton> buttonCreate, buttonEdit;
    Ref<Label> textCreateCost;
    Ref<Label> tagLimit, descriptionLimit;
    Ref<UIRect> hintPrivacyRect, hintTrophiesToJoinRect;
    Ref<Image> avatar;

    bool _allowToCreate = true;
    std::string _flag;  // as it is sent

    void OnOpen() override;
    void OpenToCreate(bool clear);
    void OpenToEdit();
    void ShowFlag(const std::string& flag);
    bool IsValid();  // tells the player what isn't
    void OnButtonCreateFamily();
    void OnButtonAcceptChanges();
    void OnButtonEditCoatOfArms();
    void ChangeAvatar();
    void ShowRankPointsRequirementInfo();
    void ShowJoinStatusInfo();

private:
    void OnValueChange(const std::string& text);
    void ShowAs(bool isNew);
    void ClearFields();
    Json Settings() const;
    void TakeNews();
    void RequestCreateAlliance();
    void OnEditResponseFromServer(HandledNetworkResponse& answer);
    void ShowFamily();

    Json _before;  // the settings as the form was opened
};
