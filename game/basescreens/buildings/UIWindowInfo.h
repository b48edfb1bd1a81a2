/*
 * Declares a window that describes a building and the view that draws it. The window keeps the
 * placed building and its subscription, while the view keeps the definition and level last opened.
 * Callers open the window, not the view, because the view finds the placed building through its
 * controller.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class BuildingData;
class CountdownText;
class ReinforcementList;
class UIBonusInfo;
class UIBuildingRender;
class UIImageLoader;
class UIStats;
namespace Velmo {
class Building;
}  // namespace Velmo

// What one building is and can do, placed or not.
class UIWindowInfo : public UIWindow {
public:
    // Null while only a definition is shown, and again after Close.
    Ref<Velmo::Building> Building;  // the placed one, whose events the window hears

    UIWindowInfo() { viewAssetPath = "ui/basescreens/UIBuildingInfoView"; }
    using UIWindow::Open;
    // Without a building no events are heard, and the given level is used throughout.
    void Open(Ptr<BuildingData> buildingData, int level, Ptr<Velmo::Building> building = nullptr);
    void SetTitleText(const std::string& text);
    // The description with the combat stats in it.
    static std::string ReplaceTags(Ptr<BuildingData> buildingData, const std::string& description);
    // Uses the building's current level, where the overload for a definition assumes level 1.
    static std::string ReplaceTags(Ptr<Velmo::Building> building, const std::string& description);
    void OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData);

    void Close() override;
};

class UIBuildingInfoView : public UIView {
public:
    Ref<Label> titleText, _textDescription;
    Ref<UIStats> _stats, _statsStatic;
    Ref<ReinforcementList> reinforcements;
    Ref<SceneObject> maxLevelBanner, maxLevelGradient, maxLevelLight;
    Ref<Label> maxLevelText, ErrorText;
    Ref<UIBuildingRender> _buildingRender;
    Ref<UIImageLoader> imageLoader, imageLoaderTitle;
    Ref<CanvasGroup> preRenderVisual, inGameVisual;  // two ways of showing the building
    Ref<BuildingData> _buildingData;
    // Set by Open. Title, description and level cap go by it, while stats and pictures prefer the
    // placed building's level.
    int _level = 0;
    Ref<SceneObject> bonusInfoGroup;
    Ref<UIBonusInfo> consumableBonusInfo, decorationBonusInfo;
    Ref<CountdownText> durationBoost;

    void Open(Ptr<BuildingData> buildingData, int level);
    // Needs _buildingData, so Open has to come first.
    void Refresh();
    void RefreshStats(const std::string& eventType, const Shared<DataObject>& eventData);
    // Null hides the whole bonus group.
    void RefreshBonusInfo(Ptr<Velmo::Building> building);
    void SetTitleText(const std::string& text);
    void SetDescriptionText(const std::string& text);
    static std::string ReplaceTags(Ptr<BuildingData> buildingData, const std::string& description, int level);
    void ActiveInGameRender();
    void ActivePreRender();
};
