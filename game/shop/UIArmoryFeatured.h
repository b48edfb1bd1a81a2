#pragma once
#include "game/shop/UIArmoryResources.h"

enum class ResourceType;
struct BoughtShopPacks;
struct ServerCollectionItem;

struct EngineerDatasResp {
    int itemId = 0, amount = 0;
};
class UIArmoryFeatured : public Component {
public:
    static constexpr int PERCENTAGE_100 = 100;
    UIArmoryResources_Resource engineer;

    List<Ref<UIArmoryResourcePack>> resourceItems;

    void OnCreated() override;
    void OnEnabled() override;
    void RefeshStateItems();
    void SelectedPackV2(ResourceType resourceType, const Shared<ServerCollectionItem>& pack,
                        std::function<void()> respCallback);
    bool IsEngineerPackPurchased(const Shared<BoughtShopPacks>& lstBought, int packID) const;
    void SavePack(int packID, int packAmount, const std::string& packType);
};
