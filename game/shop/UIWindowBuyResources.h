/*
 * Declares the window that offers to buy the gold or oil a payment lacks, together with its view.
 * A caller leaves a callback through SetResponse and gives the resource and amount through
 * OpenSetData or an Open overload. The view keeps no state of the purchase: its two buttons go
 * straight to the window, which also takes the server's response.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
// Without a stated type the enum is an int, so the struct below can hold one by value without the
// enum's header.
enum class ResourceType;
struct HandledNetworkResponse;
namespace Velmo {
class Environment;
}  // namespace Velmo

struct UIWindowBuyResources_PurchaseData {
    ResourceType resourceType{};
    int64_t resourceNeed = 0;
    int64_t resources = 0;  // missing
    int rubies = 0;         // the price
};

// Buys the gold or oil that a payment lacks. Whoever asked hears once whether it is there now.
class UIWindowBuyResources : public UIWindow {
public:
    using PurchaseData = UIWindowBuyResources_PurchaseData;

    bool CloseAfterSuccess = false;

    Shared<UIWindowBuyResources_PurchaseData> _purchaseData;
    std::function<void(bool)> responseEvent;

    UIWindowBuyResources();
    Ptr<UIWindowBuyResources> OpenSetData(ResourceType resType, int64_t resAmount);  // without opening it
    void Open() override;
    void Open(ResourceType resType, int64_t resAmount);
    void Open(Ptr<Velmo::Environment> environment, bool fromShop);
    // Replaces any callback set before, and returns the window so that calls can be chained.
    Ptr<UIWindowBuyResources> SetResponse(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void Close() override;
    void OnButtonOk();
    void OnButtonInv();
    void OnResponseGetResources(HandledNetworkResponse& response);
};

class UIBuyResourcesView : public UIView {
public:
    Ref<Label> _textTitle, _textDescription, _textPrice;
    Ref<UIGameButton> buttonOpenInv;

    void OnOpen() override;
    void OnButtonOk() { controller->As<UIWindowBuyResources>()->OnButtonOk(); }
    void OnButtonInv() { controller->As<UIWindowBuyResources>()->OnButtonInv(); }
};
