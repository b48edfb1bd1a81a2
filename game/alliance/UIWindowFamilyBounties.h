/*
 * Pairs a window that owns the shared bounty data with a view that holds the widgets and list rows
 * drawing it. Both sides have methods for a refresh, a full server update and closing the process
 * panels, and the view reaches its window through the private Window accessor.
 */
#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ListItemBountyPack;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
struct HandledNetworkResponse;

class UIWindowFamilyBounties : public UIWindow {
public:
    Shared<FamilyBountyContainer> data;
    // Static, so there is one for the whole program, not one for each window.
    static Ref<ListItemBountyPack> activeItem;  // shows the bounty that runs

    UIWindowFamilyBounties() { viewAssetPath = "ui/alliance/UIFamilyBountiesView"; }
    void Open() override;
    void RefreshForChanges() override;
    void Refresh(bool isFirstInit);
    void ReinitializeActiveBounty();
    void OnDisableAllProcessPanels();
    void OnReceivedFullUpdate(HandledNetworkResponse& answer);
};

class UIFamilyBountiesView : public UIView {
public:
    Ref<ListItemBountyPack> ListItemTemplate;
    Ref<SceneObject> ListParent;
    Ref<UIProgress> chestProgress;
    Ref<SimpleUITimer> resetTimer;
    Ref<UIGameButton> buttonChest;

    List<Ref<ListItemBountyPack>> ListItems;

    void Create();
    void Refresh(bool isFirstInit);
    void OnReceivedFullUpdate();
    void OnDisableAllProcessPanels();
    void OnCollectBountyChest();
    void OnHighScores();
    void OnDayEnded();

private:
    UIWindowFamilyBounties& Window() const;
};
