#pragma once
#include "game/ui/windows/UIWindow.h"

class ShopSection;
class UITabs;
enum class ShopSectionType;

// The menu of what can be built, by category.
class UIWindowBuild : public UIWindow {
public:
    UIWindowBuild() { viewAssetPath = "ui/basescreens/UIBuildView"; }
    List<Ref<ShopSection>> ShopSections();
    void Open(ShopSectionType sectionType, bool allowBack);

    void Open() override;
};

class UIBuildView : public UIView {
public:
    Ref<UITabs> tabs;  // one for each section, in the order of their types
    Ref<SceneObject> holderBuilderMode;
    List<Ref<ShopSection>> ShopSections;
    ShopSectionType lastSectionType{};  // None while the menu is closed

    Ptr<ShopSection> Open(ShopSectionType sectionType, bool allowBack);
    void ShopOpenResources();
    void ShopOpenArmy();
    void ShopOpenDefenses();
    void ShopOpenDecor();
    void OnEnterBuilderMode() {}
    void OnClose() override;
};
