#pragma once
#include "engine/platform/Store.h"
#include "game/Game.h"

class UITabButton;
enum class ResourceType;
struct SapphirePackItem;
struct ServerCollectionItem;

// A pack of any tab.
class UIArmoryResourcePack : public Component {
public:
    Ref<Label> title, price, name, msgError;
    Ref<Image> imageIcon;
    Ref<UIRect> rectTransform;
    Ref<SceneObject> maskDisable, bestSeller, mostValue;
    Ref<SceneObject> contentPackage, contentCooldown;
    Ref<Label> txtCooldown, txtTitleCooldown;

    Shared<ServerCollectionItem> datas;
    int amountValue = 0, priceValue = 0;

    bool IsLocked() const { return maskDisable->IsSelfActive(); }
    int Amount() const { return amountValue; }
    int Price() const { return priceValue; }
    void OnCreated() override;
    void Init(const Shared<ServerCollectionItem>& data, std::function<void()> onClick);
    void Init(const Shared<SapphirePackItem>& data, const std::string& priceValue, std::function<void()> onClick);
    void InitShopV2(const Shared<ServerCollectionItem>& data, const std::string& namePack, int amountValue,
                    int priceValue, std::function<void()> onClick);
    void InitShopV2(const Shared<ServerCollectionItem>& data, int priceValue, const std::string& titleValue,
                    const std::string& nameValue, std::function<void()> onClick);
    void SetBestSellerState(bool isBestSeller);
    void SetMaskState(bool maskState, const std::string& msg = "", bool isHidePrice = false, bool isHideTitle = false);
    void SetCooldownState(const std::string& strCooldown);
    void UpdateResourceShopV2(int amountValue, int priceValue);
    void OnBtnInfoClicked();
};

// How many purchases the headquarters' level still allows, and what the last one brings.
class UIArmoryGoldOilRewards : public Component {
public:
    ResourceType resourceType{};
    Ref<Label> txtProgressPercent, txtHqLevel, txtReward, txtRewardIcon, txtInfoReward, txtInfoHqLevel;
    Ref<Slider> sliderProgress;
    Ref<SceneObject> infoReward, infoHqLevel, infoFinished;

    int hqLevel = 1;
    float percent = 0;

    void SetProgress(float percent);
    void SetReward(int reward);
    void SetHqLevel(int hqLevel);
    void ToggleInfoReward();
    void ToggleInfoHqLevel();
};

struct UIArmoryResources_Resource {
    Ref<UIArmoryResourcePack> item;
    Ref<ScrollView> scrollRect;
};
struct UIArmoryResources_BuyResourceRewardData {
    int gold = 0, oil = 0;
};
struct UIArmoryResources_BuyResourceData {
    bool isCompleted = false;
    int amount = 0;  // purchases at this level
    Shared<UIArmoryResources_BuyResourceRewardData> reward;
};

class UIArmoryResources : public Component {
public:
    using Resource = UIArmoryResources_Resource;
    using BuyResourceRewardData = UIArmoryResources_BuyResourceRewardData;
    using BuyResourceData = UIArmoryResources_BuyResourceData;

    static constexpr int PERCENTAGE_100 = 100;
    Ref<UIArmoryGoldOilRewards> oilRewards, goldRewards;
    Ref<UITabButton> sapphireTabButton;
    UIArmoryResources_Resource gold, oil, sapphireAndRuby;

    List<Ref<UIArmoryResourcePack>> resourceItems;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void ResetScrollRects();
    void OnMaximumResourceChanged(int64_t maximum);
    void RefeshStateItems(ResourceType resourceType);
    void RefeshStateRewards(ResourceType resourceType);
    void SelectedPackV2(ResourceType resourceType, int amount, int price, const std::string& packID,
                        std::function<void()> respCallback);
    void selectedPack(ResourceType resourceType, const Shared<ServerCollectionItem>& pack,
                      std::function<void()> respCallback);
    int GetHQLevel() const;
    void InAppCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    void OnDefferedPurchaseCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    void OnGemPurchaseVerified(const Json& response);
};
