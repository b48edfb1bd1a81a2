/*
 * Keeps the chosen character on the window and leaves the drawing to a view, named by
 * viewAssetPath, that reads it from there.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class BuildingData;
class CharacterData;
class UIStats;
class UIUnit;
class UIUnitModel;

// What one unit or hero is and can do.
class UIWindowCharacterInfo : public UIWindow {
public:
    bool IsHero = false;
    Ref<CharacterData> Data;
    // The leading :: names the class, which the member of the same name hides inside the window.
    Ref<::BuildingData> BuildingData;

    UIWindowCharacterInfo() {
        viewAssetPath = "ui/army/UIUnitInfoView";
        _showResouceBar = false;  // names need the room
    }
    using UIWindow::Open;
    // This overload would hide the base Open, which it calls itself; the using line keeps that one
    // reachable.
    void Open(Ptr<CharacterData> character, Ptr<::BuildingData> buildingData = nullptr);
};

class UIUnitInfoView : public UIView {
public:
    Ref<Label> titleText, _textDescription;
    Ref<UIStats> _stats, _statsStatic;
    Ref<SceneObject> holderUnlockAt;
    Ref<Label> textUnlockText;
    Ref<UIUnitModel> model;
    Ref<UIUnit> unit;
    Ref<Image> picture;
    Ref<CanvasGroup> preRenderVisual, inGameVisual;  // two ways of showing the unit

    void Refresh();
    void SetTitleText(const std::string& text);
    void SetDescriptionText(const std::string& text);
    void ActiveInGameRender();
    void ActivePreRender();

    void OnOpen() override;

private:
    void ShowUnlockLine(CharacterData& data);
};
