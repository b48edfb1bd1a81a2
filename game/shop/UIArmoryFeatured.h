/*
 * Declares the engineer pack shelf, which refreshes its sold marks each time it is enabled.
 */
#pragma once
#include "game/shop/UIArmoryResourcePack.h"

// What Hire reads from the answer: which pack was bought and the amount to record.
struct EngineerDatasResp {
    int itemId = 0, amount = 0;
};

// Builders that stay for good; each pack is sold once.
class UIArmoryFeatured : public Component {
public:
    UIArmoryResources_Resource engineer;

    List<Ref<UIArmoryResourcePack>> resourceItems;

    void OnCreated() override;
    void OnEnabled() override { RefeshStateItems(); }
    void RefeshStateItems();
    void SelectedPackV2(Ptr<UIArmoryResourcePack> card);
    static bool IsEngineerPackPurchased(const Shared<BoughtShopPacks>& lstBought, int packID);
};
