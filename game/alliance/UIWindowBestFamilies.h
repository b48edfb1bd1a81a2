#pragma once
#include "game/alliance/FamilyRows.h"
#include "game/ui/windows/UIWindow.h"

class FamilyInfoContainer;
struct FamilyDataResponseData;
struct HandledNetworkResponse;

struct SquadTop {
    List<Shared<FamilyDataResponseData>> entries;
};

class UIWindowBestFamilies : public UIWindow {
public:
    Ref<SceneObject> itemParent;
    Ref<LeaderboardFamilyListItem> itemTemplate;
    Ref<FamilyInfoContainer> familyInfoContainer;

    Shared<SquadTop> squadTopData;
    List<Ref<LeaderboardFamilyListItem>> instantiatedItems;

    UIWindowBestFamilies() { viewAssetPath = "ui/alliance/UIWindowBestFamilies"; }
    bool GoBack() override;
    void LoadSquadTop(const std::string& json);
    void SetSquadTopData();
    void OnSquadDataReceived(HandledNetworkResponse& answer);
    void OnButtonBestPlayers();
};
