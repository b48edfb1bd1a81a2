#pragma once
#include "engine/platform/Store.h"
#include "game/Game.h"

class InAppPurchaseGoldData;

// A pack of sapphires in the store's currency.
class ItemShopGoldNew : public Component {
public:
    Ref<InAppPurchaseGoldData> data;
    Ref<Label> textPrice, textValue, textBonus;
    Ref<SceneObject> holderBonus;
    Ref<Image> imageRef;

    int _index = 0;
    float _timeElapsed = 0;  // seconds it was seen

    void OnEnabled() override { _timeElapsed = 0; }
    void OnFrame() override { _timeElapsed += Time::Delta(); }
    void OnRefresh(int index);
    void Buy();

private:
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
};
