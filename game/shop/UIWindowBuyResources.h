#pragma once
#include "game/ui/windows/UIWindow.h"

class BuildingData;
class ValueContainer;
enum class ResourceType;
struct HandledNetworkResponse;
namespace Velmo {
class Environment;
}  // namespace Velmo

struct UIWindowBuyResources_BuyResourceResponse {
    bool success = false;
    int rubies = 0;
};
struct UIWindowBuyResources_PurchaseData {
    Ref<Velmo::Environment> environment;
    ResourceType resourceType{};
    int resourceNeed = 0;
    int64_t resources = 0;  // missing
    int rubies = 0;         // the price
    Ref<ValueContainer> resourceContainer, rubyContainer;

    void PayRubies();
    void AddResources();
    Ptr<BuildingData> storageData() const;
};

// Buys the missing gold or oil.
class UIWindowBuyResources : public UIWindow {
public:
    using BuyResourceResponse = UIWindowBuyResources_BuyResourceResponse;
    using PurchaseData = UIWindowBuyResources_PurchaseData;

    Ref<Label> _textTitle, _textDescription, _textPrice;
    Ref<SceneObject> buttonOpenInv;
    bool CloseAfterSuccess = false;

    Shared<UIWindowBuyResources_PurchaseData> _purchaseData;
    std::function<void(bool)> responseEvent;
    ResourceType _resType{};
    int _resAmount = 0;

    UIWindowBuyResources() { viewAssetPath = "ui/shop/UIWindowBuyResources"; }
    Ptr<UIWindowBuyResources> OpenSetData(ResourceType resType, int resAmount);
    void Open() override;
    void Open(ResourceType resType, int resAmount);
    void Open(Ptr<Velmo::Environment> environment, bool fromShop);
    Ptr<UIWindowBuyResources> SetResponse(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void Close() override;
    void OnButtonOk();
    void OnButtonInv();
    void OnResponseGetResources(HandledNetworkResponse& response);
};
