/*
 * Declares the screens for founding, editing and finding a family, along with the two-sided switch
 * that the form uses for privacy. Founding and editing share one form, which is opened in either
 * mode and has its own submit and answer methods for each. The search screens work around a
 * FamilySearchContainer, which keeps the search text, the offset, the rows received and the total
 * together, so that the view and the list can work from the same object.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class LeaderboardFamilyListItem;
class UIGameButton;
class UIIntSlider;
class UIStylishButton;
struct FamilyDataJoinResponseData;
struct FamilyFlagData;
struct HandledNetworkResponse;

// The value, icon and colour of one side of a switch. Each switch has two of these.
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
    // Gives the value of the side now shown, so a true State returns enabled.value.
    std::string StateValue() const { return (State ? enabled : disabled).value; }
    void OnPointerClick(PointerEvent& event) override;
};

// Founds a family, or edits the player's own.
class UIWindowCreateFamily : public UIWindow {
public:
    // Fixed at compile time, so a new price needs a rebuild.
    static constexpr int Cost = 50000;  // cash
    Ref<Label> costCreateSquad;

    // Null until a flag has been chosen, so test it before use.
    Shared<FamilyFlagData> flagData;  // from the editor of flags

    void Open() override;
    // The form below has the same pair of methods, one for each mode.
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

    // Starts true, so a new form allows creation until something turns this off.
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
    // Founding and editing have separate answer handlers; keep each with its own request.
    void OnResponseFromServer(HandledNetworkResponse& answer);
    void OnButtonAcceptChanges();
    void OnEditResponseFromServer(HandledNetworkResponse& answer);
    void OnButtonEditCoatOfArms();
    void ChangeAvatar();
    void ShowRankPointsRequirementInfo();
    void ShowJoinStatusInfo();
};

// Adds nothing to UIWindow. Being a type of its own is what lets code ask for this window by type.
class UIPopupNewAliance : public UIWindow {};

class UIFamilyCreateOrJoinView : public UIView {
public:
    void OnCreateNew();
    void OnFind();
};

// ---- Finding one

struct FamilySearchContainer {
    bool searchIsHappening = false;
    std::string lastSearchString;
    bool movePanelToTop = false;
    // Counts rows, not pages. The total is kept apart from it and from the size of data, as data
    // may hold only part of the result.
    int offset = 0;  // rows asked for
    List<Shared<FamilyDataJoinResponseData>> data;
    int total = 0;
};

class UIWindowJoinFamily : public UIWindow {
public:
    // Made together with the window, so it is not null from the start.
    Shared<FamilySearchContainer> squadSearchContainer = New<FamilySearchContainer>();
    // Differs from the member above in its first letter alone. This one is static: a single
    // pointer for the whole program, null until assigned, and reachable without a window.
    static Shared<FamilySearchContainer> SquadSearchContainer;

    void OnCreated() override;
    void Open() override;
    void ShowInfo(LeaderboardFamilyListItem* row);
};

class JoinFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    void ShowScrollView(bool movePanelToTop);
    void ReferenceScrollView(bool movePanelToTop);
    ListCell* OnUpdate(RecyclingList* view, int index);
};

class UIFamilyJoinView : public UIView {
public:
    Ref<JoinFamilyScrollviewHandler> joinFamilyScrollviewHandler;
    Ref<TextInput> input;
    Ref<Label> alliancesFoundText, familiesFound, openFamilies, closedFamilies;
    int logLimit = 20;  // rows of a page
    Ref<LeaderboardFamilyListItem> currentSelection;

    void OnEndEditing();
    void SearchFamily(const std::string& name);
    // The overload without a name has to get its search text from the view's own state.
    void SearchFamily();
    void OnSquadsSearchResponse(HandledNetworkResponse& answer);
    void OnFamiliesFound();
    void SetUI(const Shared<FamilySearchContainer>& container);
};
