/*
 * Declares the armory: a window whose view switches between tabs, the panels behind those tabs,
 * and the pack that the selling panels share. UIViewArmory holds references to the buildings,
 * resources and shields panels and picks one by tab index; the resources panel alone answers for
 * three indices. Each selling panel keeps its packs in its own resourceItems list, and a purchase
 * passes through that panel's select method with a callback for the response. The buildings panel
 * shows one chosen building at a time in a details record and leaves the cards to its shop
 * sections.
 */
#pragma once
#include "engine/platform/Store.h"
#include "game/shop/ShopSections.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Declarations suffice here because the members below hold these types only through Ref, Shared,
// pointers or references. Code that reaches into one of them has to include its own header.
class BuildingData;
class UIArmoryBuildings;
class UIArmoryResources;
class UIArmoryShields;
class UIGrayScale;
class UIImageLoader;
class UIStats;
class UITabButton;
class UITabs;
struct BoughtShopPacks;
struct SapphirePackItem;
struct ServerCollectionItem;
// Declared without its values, this enum still has a known size, since a scoped enum is an int
// unless told otherwise. That is what allows the resourceType{} member further down. The full
// definition must therefore not name a different underlying type.
enum class ResourceType;

// ---- The armory: what the base needs at once, for sapphires

class UIWindowArmory : public UIWindow {};

// The tab index is the one key to everything the view shows. The builders' panel has no field
// here, unlike the other three, so code that needs it has to look it up among the objects below
// the view.
class UIViewArmory : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UIArmoryBuildings> buildings;
    Ref<UIArmoryResources> resources;
    Ref<UIArmoryShields> Shields;
    Ref<UIRect> rectTabs, rectContents;
    Ref<CanvasGroup> canvasGroup;
    Ref<Label> txtMaximumShieldTime;

    // Plain values without an entry in the FIELDS table, so they hold nothing useful until code
    // has stored the positions of rectTabs and rectContents in them.
    Vector3 rectTabsOriginalPos, rectContentsOriginalPos;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnOpen() override;
    // Takes no argument, so it can be called as a plain operation; the 1 must stay in step with
    // the tab order given at OpenTabs.
    void OpenBuildings() { OpenTabs(1); }
    void OpenTabs(int index);       // 0 builders, 1 buildings, 2 sapphires, 3 oil, 4 gold, 5 shields
    void OpenResources(int index);  // 2 to 4
    void RefeshStateNoticeTabs();
    void OnBtnCloseClicked();
};

// A pack of any tab.
class UIArmoryResourcePack : public Component {
public:
    Ref<Label> title, price, name, msgError;
    Ref<Image> imageIcon;
    Ref<UIRect> rectTransform;
    Ref<SceneObject> maskDisable, bestSeller, mostValue;
    Ref<SceneObject> contentPackage, contentCooldown;
    Ref<Label> txtCooldown, txtTitleCooldown;

    // The record this pack was made from. The Init overload for sapphires takes a SapphirePackItem
    // instead, which does not fit this field, so do not count on it being set for every pack.
    Shared<ServerCollectionItem> datas;
    // Several set-up methods have parameters with these same names, which hide the fields inside
    // their bodies; only this->amountValue and this->priceValue reach them there.
    int amountValue = 0, priceValue = 0;

    // The lock has no flag of its own: the mask object's own active state is the answer. Anything
    // that switches the mask for looks alone would also change what callers take for locked, and
    // maskDisable has to be assigned before the first call.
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
    // With only the first argument given, the message is empty and both price and title are asked
    // to stay visible.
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

    // Starts at 1, not 0, so a level read before SetHqLevel is still a possible headquarters
    // level.
    int hqLevel = 1;
    float percent = 0;

    void SetProgress(float percent);
    void SetReward(int reward);
    void SetHqLevel(int hqLevel);
    void ToggleInfoReward();
    void ToggleInfoHqLevel();
};

// A pack and the scroll list it belongs to. UIArmoryFeatured and UIArmoryShields use this record
// as well, despite its prefix.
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
    // Shared, so it can be null when there is no reward to tell of; check it before reading gold
    // or oil.
    Shared<UIArmoryResources_BuyResourceRewardData> reward;
};

// One panel serves the sapphire, oil and gold tabs, so its state depends on which of them was
// opened last. The two reward boxes exist for oil and gold only; sapphires are bought through the
// store, whose results come back through the purchase callbacks below.
class UIArmoryResources : public Component {
public:
    using Resource = UIArmoryResources_Resource;
    using BuyResourceRewardData = UIArmoryResources_BuyResourceRewardData;
    using BuyResourceData = UIArmoryResources_BuyResourceData;

    static constexpr int PERCENTAGE_100 = 100;
    Ref<UIArmoryGoldOilRewards> oilRewards, goldRewards;
    Ref<UITabButton> sapphireTabButton;
    UIArmoryResources_Resource gold, oil, sapphireAndRuby;

    // A single list for all three resources. With the gold tab open, index 0 is a gold pack, so an
    // index means something only together with the tab that is showing.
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

// ---- Buildings

struct UIArmoryBuildings_BuildingDetails {
    List<Ref<SceneObject>> smallDetailsObjects, fullDetailsObjects;
    Ref<UIImageLoader> imageLoader;
    // A building can be offered at two prices: price, currency and buildButton form the first set,
    // and the members ending in 1 the second.
    Ref<Label> title, type, description, builtAmount, buildTime, price, price1;
    Ref<Image> currency, currency1;
    Ref<SceneObject> orText, buildButton, buildButton1, limitation, checkMark;
    Ref<Label> limitationInfo;
    Ref<UIStats> upgradableStats, stats;
    Ref<UIRect> detailsRect;
    // The building on show. It is empty until one has been chosen, and the counts and the build
    // methods of this record take no building as an argument.
    Ref<BuildingData> Data;
    Ref<Image> imageSky, imageClouds, imageEnvironment, imageStand, imageBGGrayScale;
    // Both are white until set, so the two states of the clouds look the same without values from
    // the outside.
    Color colorCloudsGrayScale = Color::White, colorCloudsNormalize = Color::White;
    Ref<UIGrayScale> buildingUIGrayScale;

    int Built() const;
    int LevelBuildLimit() const;
    int TotalBuildLimit() const;
    void ToggleBuildButton();
    void SetGrayScaleBuildingDetail(bool isGrayScale);
    void Build(bool isSwitchResource);
};

class UIArmoryBuildings : public Component {
public:
    using BuildingDetails = UIArmoryBuildings_BuildingDetails;

    Ref<UITabs> tabs;
    List<Ref<ShopSection>> shopSections;
    UIArmoryBuildings_BuildingDetails buildingDetails;
    Ref<UIRect> buildingDetailsRect;
    Vector2 offSetBuildingDetails;
    float maxWidthBuildingZoomInConstain = 0, maxWidthBuildingZoomOutConstain = 0;

    Vector2 _defaultBuildingDetailsRectPosition, _defaultBuildingDetailsRectSize;
    // Value-initialised, so before any section has been opened it already equals the enumerator
    // with value zero and cannot be told from a real choice.
    ShopSectionType _lastSectionType{};

    void OnCreated() override;
    void OnEnabled() override;
    ShopSection* Open(ShopSectionType shopSection);
    // The five short forms exist because an operation without arguments cannot name its section;
    // they drop the ShopSection pointer that Open returns.
    void OpenResources() { Open(ShopSectionType::Resources); }
    void OpenArmy() { Open(ShopSectionType::Army); }
    void OpenDefenses() { Open(ShopSectionType::Defenses); }
    void OpenDecorations() { Open(ShopSectionType::Decor); }
    void OpenTraps() { Open(ShopSectionType::Traps); }
    void InitBuildingDetails(BuildingData* data);
    void Build();
    void Build1();
    void OpenBuildingDetails();
    void CloseBuildingDetails();
    void FitBuildingByScreenSize(bool isBuildingDetail, bool isLerp, float value);
};

// ---- Builders and shields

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

// Zero stands for 1970 in both fields and so reads as long past. They need 64 bits: a 32-bit count
// of milliseconds ends at 2,147,483,647, less than 25 days after 1970.
struct ShieldDatasResp {
    int64_t shieldExpired = 0, packageCooldown = 0;  // Unix milliseconds
};
class UIArmoryShields : public Component {
public:
    static constexpr int PERCENTAGE_100 = 100;
    UIArmoryResources_Resource shield;

    List<Ref<UIArmoryResourcePack>> resourceItems;
    // Shared and empty at first, so readers have to allow for null until the bought packs are
    // known.
    Shared<BoughtShopPacks> packsBought;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void RefeshStateItems();
    // A pair, so that the caller learns both whether the pack was bought and the number that goes
    // with it from a single look-up.
    std::pair<bool, int64_t> HasBuyPack(int id) const;
    // The records above keep time stamps in milliseconds while this gives a span in seconds, so
    // the two cannot be compared without a factor of 1000: a day is 86,400,000 there and 86,400
    // here.
    int64_t GetMaximumPackCooldown() const;  // seconds
    void StartRefeshPacksCooldownBySecond();
    // Reaching the limit exactly counts: 86400 against 86400 is true, 86399 is not. Both values
    // must be in the same unit. Use spans in seconds, because a float holds whole numbers exactly
    // only up to 16,777,216 and would blur a Unix time stamp in milliseconds.
    bool IsReachedMaxShieldTime(float currentShieldTime, float maxShieldTime) const {
        return currentShieldTime >= maxShieldTime;
    }
    void SelectedPackV2(ResourceType resourceType, const Shared<ServerCollectionItem>& pack,
                        std::function<void()> respCallback);
    void SavePack(int packID, int64_t packCooldown, const std::string& packType);
};
