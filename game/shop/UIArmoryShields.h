#pragma once
#include "game/shop/UIArmoryResourcePack.h"

struct ShieldDatasResp {
    int64_t shieldExpired = 0, packageCooldown = 0;  // Unix milliseconds
    std::string type;
};

// Shields; each pack rests for a while after it was bought.
class UIArmoryShields : public Component {
public:
    UIArmoryResources_Resource shield;

    List<Ref<UIArmoryResourcePack>> resourceItems;

    void OnCreated() override;
    void OnEnabled() override;
    void RefeshStateItems();
    static int64_t CooldownEnd(int id);       // 0 when the pack can be bought
    static void Rest(int id, int64_t until);  // wherever it was bought
    static bool IsReachedMaxShieldTime();
    void SelectedPackV2(Ptr<UIArmoryResourcePack> card);

private:
    Routine RefreshEverySecond();
};
