#pragma once
#include "game/ui/windows/UIWindow.h"

class BuildingData;
class CharacterData;
class UIImageLoader;
class UIStats;
class UIUnit;

// What one unit or hero is and can do.
class UIWindowCharacterInfo : public UIWindow {
public:
    bool IsHero = false;
    Ref<CharacterData> Data;
    Ref<::BuildingData> BuildingData;

    UIWindowCharacterInfo() { viewAssetPath = "ui/army/UIUnitInfoView"; }
    using UIWindow::Open;
    void Open(Ptr<CharacterData> character, Ptr<::BuildingData> buildingData = nullptr);
};

class UIUnitInfoView : public UIView {
public:
    Ref<Label> titleText, _textDescription;
    Ref<UIStats> _stats, _statsStatic;
    Ref<SceneObject> holderUnlockAt;
    Ref<Label> textUnlockText;
    Ref<RowLayout> _horizontalLayoutGroup;
    List<Ref<UIRect>> _rebuildLayoutGroup;
    Ref<SceneObject> modelParent;
    Ref<UIUnit> unit;
    Ref<UIImageLoader> imageLoader;
    Ref<CanvasGroup> preRenderVisual, inGameVisual;  // two ways of showing the unit

    void Refresh();
    void SetTitleText(const std::string& text);
    void SetDescriptionText(const std::string& text);
    void ActiveInGameRender();
    void ActivePreRender();
    void OnOpen() override;
};
