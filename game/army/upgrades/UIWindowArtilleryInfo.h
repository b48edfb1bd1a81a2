/*
 * Declares the window for one artillery unit, with its labels, stats and upgrade button, and the
 * unit it currently stands for.
 */
#pragma once
#include "game/basescreens/stats/UIStat.h"
#include "game/ui/windows/UIWindow.h"

class ArtilleryManager;
class CharacterData;
class UIGameButton;
class UIImageLoader;
struct CharacterLevelData;
struct HandledNetworkResponse;

// One artillery unit and its upgrade.
class UIWindowArtilleryInfo : public UIWindow {
public:
    Ref<Label> textCard, ErrorLabel, textCost, textFlowerCost, textDesc;
    // A list of plain scene objects, so parts of different types can be treated alike.
    List<Ref<SceneObject>> GrayscaleButtonElements;
    Ref<UIGameButton> upgradeButton;
    Ref<SceneObject> UpgradeContainerFull;
    Ref<UIStats> stats;
    Ref<SceneObject> DescriptionContainer;
    Ref<UIImageLoader> imageLoader;
    Ref<ArtilleryManager> artilleryManager;
    Ref<CharacterData> data;
    // Without another choice the window counts as opened for information, not for an upgrade.
    OpenType openType = OpenType::Info;
    // Has to be tested before use, since it can be empty.
    Shared<CharacterLevelData> upgradeLevelData;  // none at the last level

    UIWindowArtilleryInfo() { viewAssetPath = "ui/army/UIWindowArtilleryInfo"; }
    Ptr<UIWindowArtilleryInfo> Initialize(Ptr<CharacterData> item, OpenType type);
    void Refresh();
    void SetButtonStateValues();
    void OnUpgradeItem();
    void OnUpgradeResponse(HandledNetworkResponse& response);

    void OnCreated() override;
};
