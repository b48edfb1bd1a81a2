#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class Global_Item;
class UIGameButton;
enum class ResourceType;
struct CollectionItem;
struct HandledNetworkResponse;

// A pack that adds a missing resource: one that the player holds, or one to buy.
class UIUseResourcePack : public Component {
public:
    Shared<CollectionItem> data;
    Ref<Label> _title, _desctiption;
    Ref<Global_Item> itemVisual;
    Ref<UIGameButton> _use, _useMax, _buyUse;
    Ref<Label> _buyUsePrice, _useMaxValue, _ownAmount;
    bool _buyUseOnly = false, maxAmountEnabled = false;  // the latter from the first use on

    const Shared<CollectionItem>& Data() const { return data; }
    void Init(const Shared<CollectionItem>& data, bool buyUseOnly);
    void RefreshAmount();
    int GetMaxUseAmount() const;
    void OnDisableMaxUse();
    void Use(int amount);
    void UseOne() { Use(1); }
    void UseMax() { Use(GetMaxUseAmount()); }
};

class UIUseResourcePackView : public UIView {
public:
    Ref<Label> _info;
    Ref<SceneObject> _itemParent;
    Ref<Image> _resourceIcon;
    Ref<UIUseResourcePack> _itemPrefab;

    void OnOpen() override;
    void SetRequiredAmount(int64_t amount);
};

// Covers what is missing of a resource with packs. `SetData` comes before `Open`.
class UIWindowUseResourcePack : public UIWindow {
public:
    int64_t _resourcesRequired = 0;      // still missing
    Ref<UIUseResourcePack> CurrentItem;  // used last
    std::function<void(bool)> Callback;
    ::ResourceType ResourceType{};

    static bool HasPacksOf(::ResourceType resource);  // the player does
    UIWindowUseResourcePack() { viewAssetPath = "ui/gear/UIUseResourcePackView"; }
    int64_t ResourcesRequired() const { return _resourcesRequired; }
    void SetResourcesRequired(int64_t value);
    void SetData(int64_t resourcesRequired, ::ResourceType resource, std::function<void(bool)> callback = {});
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
