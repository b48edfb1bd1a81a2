#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class Global_Item;
class UIGameButton;
class UIWindowUseResourcePack;
enum class ResourceType;
struct CollectionItem;
struct HandledNetworkResponse;

// A pack that adds a missing resource.
class UIUseResourcePack : public Component {
public:
    Shared<CollectionItem> data;
    Ref<Label> _buttonText, _title, _desctiption;
    Ref<SceneObject> _imageFloating;
    Ref<Global_Item> itemVisual;
    Ref<UIGameButton> _use, _useMax, _buyUse;
    Ref<Label> _buyUsePrice, _useMaxValue, _ownAmount;
    bool _buyUseOnly = false, maxAmountEnabled = false;

    const Shared<CollectionItem>& Data() const { return data; }
    bool BuyUseOnly() const { return _buyUseOnly; }
    void SetBuyUseOnly(bool value);
    Ptr<UIWindowUseResourcePack> ResourcePackWindow() const;
    void Init(const Shared<CollectionItem>& data, bool buyUseOnly);
    void RefreshAmount();
    void OnManageaMaxButton();
    int GetMaxUseAmount() const;
    void OnDisableMaxUse();
    void Use(int amount);
    void UseMax() { Use(GetMaxUseAmount()); }
    void OnUseResponse(HandledNetworkResponse& response);
    void OnBuyAndUseResponse(HandledNetworkResponse& response);
};

class UIUseResourcePackView : public UIView {
public:
    Ref<Label> _info;
    Ref<SceneObject> _itemParent;
    Ref<Image> _resourceIcon;
    Ref<UIUseResourcePack> _itemPrefab;
    List<Ref<UIUseResourcePack>> _instatinatedItems;

    ResourceType _resourceType() const;
    int64_t _resourcesRequired() const;
    void OnOpen() override;
    void OnClose() override;
    void SetRequiredAmount(int64_t amount);
    void ClearItems();
};

// Covers what is missing of a resource with packs.
class UIWindowUseResourcePack : public UIWindow {
public:
    int64_t _resourcesRequired = 0;
    Ref<UIUseResourcePack> CurrentItem;
    std::function<void(bool)> Callback;
    ::ResourceType ResourceType{};

    UIWindowUseResourcePack() { viewAssetPath = "ui/gear/UIUseResourcePackView"; }
    int64_t ResourcesRequired() const { return _resourcesRequired; }
    void SetResourcesRequired(int64_t value);
    void SetData(int64_t resourcesRequired, ::ResourceType resource, std::function<void(bool)> callback = {});
    void Open() override { UIWindow::Open(); }
    void Close() override { UIWindow::Close(); }
    void Use() {
        if (CurrentItem) CurrentItem->UseMax();
    }
};

class UIListItemResourceReward : public Component {
public:
    Ref<Label> _amount;
    Ref<Image> _icon;

    void Initialize(const std::string& id, int amount, const std::string& briefcaseId);
};
