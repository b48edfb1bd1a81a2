/*
 * Declares the windows that come up when the player is short of something, with the data of one
 * such purchase. A caller opens a window and leaves a callback with SetResponse, which takes a
 * bool as the answer. UIWindowBuyResources keeps the purchase in a shared PurchaseData, while
 * UIWindowBuyRubies holds nothing but its callback.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class BuildingData;
class ValueContainer;
struct HandledNetworkResponse;
// A scoped enum is an int unless told otherwise, so its size is known and it can be held by value
// here without its enumerators.
enum class ResourceType;

namespace Velmo {
class Environment;
}

// ---- When something is missing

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
    BuildingData* storageData() const;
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

    UIWindowBuyResources* OpenSetData(ResourceType resType, int resAmount);
    void Open() override;
    void Open(ResourceType resType, int resAmount);
    void Open(Velmo::Environment* environment, bool fromShop);
    // Replaces an earlier callback rather than adding to it. Returns the window, so the call can
    // be chained.
    UIWindowBuyResources* SetResponse(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void Close() override;
    void OnButtonOk();
    void OnButtonInv();
    void OnResponseGetResources(HandledNetworkResponse& response);
};

class UIWindowBuyRubies : public UIWindow {
public:
    std::function<void(bool)> responseEvent;

    void Open() override;
    // Returns its own type rather than UIWindow, so members of this class can still be called in
    // the chain.
    UIWindowBuyRubies* SetResponse(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void Close() override;
};
