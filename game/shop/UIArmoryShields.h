#pragma once
#include "game/shop/UIArmoryResources.h"

enum class ResourceType;
struct BoughtShopPacks;
struct ServerCollectionItem;

struct ShieldDatasResp {
    int64_t shieldExpired = 0, packageCooldown = 0;  // Unix milliseconds
};
class UIArmoryShields : public Component {
public:
    static constexpr int PERCENTAGE_100 = 100;
    UIArmoryResources_Resource shield;

    List<Ref<UIArmoryResourcePack>> resourceItems;
    Shared<BoughtShopPacks> packsBought;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void RefeshStateItems();
    std::pair<bool, int64_t> HasBuyPack(int id) const;
    int64_t GetMaximumPackCooldown() const;  // seconds
    void StartRefeshPacksCooldownBySecond();
    bool IsReachedMaxShieldTime(float currentShieldTime, float maxShieldTime) const {
        return currentShieldTime >= maxShieldTime;
    }
    void SelectedPackV2(ResourceType resourceType, const Shared<ServerCollectionItem>& pack,
                        std::function<void()> respCallback);
    void SavePack(int packID, int64_t packCooldown, const std::string& packType);
};
