#pragma once
#include "game/shop/UIArmoryResourcePack.h"
#include "game/ui/windows/UIWindow.h"

// Asks a player who lacks sapphires to get some. Whoever sent the player here hears once whether there are more now.
class UIWindowBuyRubies : public UIWindow {
public:
    std::function<void(bool)> responseEvent;

    UIWindowBuyRubies();
    void Open() override;
    Ptr<UIWindowBuyRubies> SetResponse(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void Close() override;
    void OnBought();
};

class UIBuyGemsView : public UIView {
public:
    UIArmoryResources_Resource sapphires;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnAmountChanged();

private:
    int64_t held = 0;
};
