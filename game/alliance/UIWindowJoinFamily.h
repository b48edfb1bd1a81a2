/*
 * Declares the window that finds families, its view, and the search state they share. The state
 * sits in a static session slot of the window, so the last name does not depend on the view that
 * typed it.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct FamilyDataJoinResponseData;
struct HandledNetworkResponse;

struct FamilySearchContainer {
    bool searchIsHappening = false;
    std::string lastSearchString;
    // True for a new search, false when a further page is added.
    bool movePanelToTop = false;
    int offset = 0;  // rows asked for
    // Holds each id once, in order of arrival.
    List<Shared<FamilyDataJoinResponseData>> data;
    int total = 0;
    int open = -1;  // of all of them; below 0: not said
};

// Finds families by name, page by page.
class UIWindowJoinFamily : public UIWindow {
public:
    UIWindowJoinFamily() { viewAssetPath = "ui/alliance/UIFamilyJoinView"; }
    static Session<FamilySearchContainer> SquadSearchContainer;

    void Open() override;
    void RefreshOnBack() override;
    void RefreshForChanges() override;
};

class UIFamilyJoinView : public UIView {
public:
    Ref<RecyclingList> families;
    Ref<TextInput> input;
    Ref<Label> alliancesFoundText, familiesFound, openFamilies, closedFamilies;
    Ref<SceneObject> nothingFound;
    int logLimit = 20;  // rows of a page

    void OnOpen() override;
    void OnEndEditing();
    // Starts over with this name, while the form without arguments goes on from the stored name
    // and offset.
    void SearchFamily(const std::string& name);
    void SearchFamily();  // the next page

private:
    static void TellBusy();
    void OnSquadsSearchResponse(HandledNetworkResponse& answer);
    void OnFamiliesFound();
    Ptr<SceneObject> ShowFamily(RecyclingList& list, int index);
};
