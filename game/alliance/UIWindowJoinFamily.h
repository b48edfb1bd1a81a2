#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class LeaderboardFamilyListItem;
struct FamilyDataJoinResponseData;
struct HandledNetworkResponse;

struct FamilySearchContainer {
    bool searchIsHappening = false;
    std::string lastSearchString;
    bool movePanelToTop = false;
    int offset = 0;  // rows asked for
    List<Shared<FamilyDataJoinResponseData>> data;
    int total = 0;
};

class UIWindowJoinFamily : public UIWindow {
public:
    UIWindowJoinFamily() { viewAssetPath = "ui/alliance/UIFamilyJoinView"; }
    Shared<FamilySearchContainer> squadSearchContainer = New<FamilySearchContainer>();
    static Session<Shared<FamilySearchContainer>> SquadSearchContainer;

    void OnCreated() override;
    void Open() override;
    void ShowInfo(Ptr<LeaderboardFamilyListItem> row);
};

class JoinFamilyScrollviewHandler : public Component {
public:
    Ref<RecyclingList> loopListView;

    void ShowScrollView(bool movePanelToTop);
    void ReferenceScrollView(bool movePanelToTop);
    Ptr<ListCell> OnUpdate(Ptr<RecyclingList> view, int index);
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
    void SearchFamily();
    void OnSquadsSearchResponse(HandledNetworkResponse& answer);
    void OnFamiliesFound();
    void SetUI(const Shared<FamilySearchContainer>& container);
};
