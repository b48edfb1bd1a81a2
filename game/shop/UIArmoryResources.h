/*
 * Declares the armory's resource tab and the bar that shows how far the purchase limit is used up.
 * UIArmoryResources owns two such bars and feeds them whenever it refreshes; the bars themselves
 * only display what they are given.
 */
#pragma once
#include "engine/platform/Store.h"
#include "game/shop/HeadquartersWatch.h"
#include "game/shop/UIArmoryResourcePack.h"

class UITabButton;
enum class ResourceType;

// How many purchases the headquarters' level still allows, and what the last one brings.
class UIArmoryGoldOilRewards : public Component {
public:
    // Only picks the word for the reward tip. UIArmoryResources chooses a bar by its own fields,
    // so goldRewards needs Cash here for the tip to say gold.
    ResourceType resourceType{};
    Ref<Label> txtProgressPercent, txtHqLevel, txtReward, txtRewardIcon, txtInfoReward, txtInfoHqLevel;
    Ref<Slider> sliderProgress;
    Ref<SceneObject> infoReward, infoHqLevel, infoFinished;

    int hqLevel = 1;

    // Takes a fraction, 1 being the whole limit; more is cut to 1.
    void SetProgress(float percent);
    void SetReward(int reward);
    void SetHqLevel(int hqLevel);
    void ToggleInfoReward();
    void ToggleInfoHqLevel();

    void OnFrame() override;
};

struct UIArmoryResources_BuyResourceRewardData {
    int gold = 0, oil = 0;
};
struct UIArmoryResources_BuyResourceData {
    int amount = 0;  // purchases at this level
    // Starts as an object with zeros, so it can be read before an answer has filled it.
    Shared<UIArmoryResources_BuyResourceRewardData> reward = New<UIArmoryResources_BuyResourceRewardData>();
};

// Gold and oil for sapphires, and sapphires for money.
class UIArmoryResources : public Component {
public:
    using Resource = UIArmoryResources_Resource;
    using BuyResourceRewardData = UIArmoryResources_BuyResourceRewardData;
    using BuyResourceData = UIArmoryResources_BuyResourceData;

    Ref<UIArmoryGoldOilRewards> oilRewards, goldRewards;
    Ref<UITabButton> sapphireTabButton;
    UIArmoryResources_Resource gold, oil, sapphireAndRuby;

    // Sapphire cards stay out, because each card here must have `datas` for the refresh to read.
    List<Ref<UIArmoryResourcePack>> resourceItems;  // of gold and oil

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
    void ResetScrollRects();
    void RefeshStateItems(ResourceType resourceType);
    void RefeshStateRewards(ResourceType resourceType);
    void SelectedPackV2(Ptr<UIArmoryResourcePack> card);
    static void AddSapphires(const Resource& list);  // what the store sells
    static void InAppCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    static void OnDefferedPurchaseCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product);

private:
    // Appends to the list; AddAllPacks clears the old cards first.
    void AddPacks(const Resource& list, const std::string& type);
    void AddAllPacks();
    void Refresh();

    HeadquartersWatch headquarters;
};
