/*
 * Declares a chooser for one concrete decoration of a given type. The window carries the type and
 * the callback for the result, the view holds a template and a list of unit rows and is shown from
 * a server answer, and each row keeps its item and a reference to the view that owns it.
 */
#pragma once
#include "game/market/UIWindowMarketPlace.h"

class PopupSelectDecoration;
class UIGameButton;
class UISpriteLoader;
struct DecorationItem;
struct GetDecorationListResponse;

class UIMarketDecorations : public MarketRarities {
protected:
    void Request() override;
};

// One decoration to choose.
class DecorationUnitItem : public Component {
public:
    Ref<Label> txtLevel;
    Ref<UISpriteLoader> iconItem;
    Ref<UIGameButton> button;
    Ref<Image> placeSign;
    Ref<PopupSelectDecoration> view;
    Shared<DecorationItem> item;
    bool placed = false;

    void Init(const Shared<DecorationItem>& decoration, Ptr<PopupSelectDecoration> owner);
    void OnClicked();
};

class UIWindowSelectDecoration : public UIWindow {
public:
    int decorationType = 0;
    std::function<void(Shared<DecorationItem>)> callback;

    UIWindowSelectDecoration() {
        viewAssetPath = "ui/market/PopupSelectDecoration";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    // The item detail view passes an item's numberId as the filter and a callback that places the
    // returned piece by its id and level.
    void OpenFor(int filterDecorationType, std::function<void(Shared<DecorationItem>)> resultCallback);
};

// Which of the player's decorations of a kind is meant.
class PopupSelectDecoration : public UIView {
public:
    Ref<SceneObject> loadingText, noItem;
    Ref<DecorationUnitItem> unitTemplate;
    List<Ref<DecorationUnitItem>> units;

    void OnOpen() override;
    void Select(const Shared<DecorationItem>& item);

private:
    void Show(const GetDecorationListResponse& answer);
};
