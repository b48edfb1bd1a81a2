#pragma once
#include "game/market/UIWindowMarketPlace.h"

class PopupSelectDecoration;
class UIGameButton;
class UISpriteLoader;
struct DecorationItem;

class UIMarketDecorations : public Component {
public:
    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> commonDecor, rareDecor, epicDecor, legendDecor;
    int currentTab = 1;
    Shared<MarketPlaceViewData> decorDatas;

    void Init();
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
};

class UIWindowSelectDecoration : public UIWindow {
public:
    int decorationType = 0;
    std::function<void(Shared<DecorationItem>)> callback;

    UIWindowSelectDecoration() { viewAssetPath = "ui/market/PopupSelectDecoration"; }
    void OpenFor(int filterDecorationType, std::function<void(Shared<DecorationItem>)> resultCallback);
};

class PopupSelectDecoration : public UIView {
public:
    Ref<Label> txtTitle, loadingText;
    Ref<SceneObject> listGroup;
    Ref<RecyclingList> loopGridView;
    bool isInitListGridView = false;
    int decorationType = 0;
    List<Shared<DecorationItem>> decorationItems;

    void OnOpen() override;
    void Select(const Shared<DecorationItem>& item);
};
