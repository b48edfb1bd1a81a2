/*
 * Declares the window for help requests and its view, which copies rows from itemTemplate and
 * remembers them in listOfHelpRequests so that the next Init can destroy them.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class FamilyHelpItem;
class UIGameButton;

class UIPopupFamilyHelp : public UIWindow {
public:
    UIPopupFamilyHelp() { viewAssetPath = "ui/alliance/UIFamilyHelpView"; }
    void Open() override;
    void RefreshForChanges() override;
};

class UIFamilyHelpView : public UIView {
public:
    Ref<FamilyHelpItem> itemTemplate;
    Ref<SceneObject> itemHolder, holderNothing, holderSomething;
    Ref<UIGameButton> helpButton;

    List<Ref<FamilyHelpItem>> listOfHelpRequests;

    void Init();
    void OnHelp();
};
