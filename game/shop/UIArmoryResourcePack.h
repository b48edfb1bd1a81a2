#pragma once
#include "game/data/definitions/CollectionDatabase.h"

struct BoughtShopPacks;
struct HandledNetworkResponse;
struct ResourceText;
struct SapphirePackItem;
struct ShopPackInfos;

// A pack of any tab of the armory.
class UIArmoryResourcePack : public Component {
public:
    using Press = std::function<void(Ptr<UIArmoryResourcePack>)>;

    Ref<Label> title, price, name, msgError;
    Ref<Image> imageIcon;
    Ref<SceneObject> maskDisable, bestSeller;
    Ref<SceneObject> contentPackage, contentCooldown;
    Ref<Label> txtCooldown, txtTitleCooldown;

    Shared<ServerCollectionItem> datas;  // none for what the store sells
    int amountValue = 0, priceValue = 0;

    int Id() const;
    bool IsLocked() const { return maskDisable->IsSelfActive(); }
    int Amount() const { return amountValue; }
    int Price() const { return priceValue; }
    void Init(const Shared<ServerCollectionItem>& data, Press onClick);
    void Init(const SapphirePackItem& data, const std::string& priceValue, Press onClick);
    void InitShopV2(const Shared<ServerCollectionItem>& data, const std::string& namePack, int amountValue,
                    int priceValue, Press onClick);
    void InitShopV2(const Shared<ServerCollectionItem>& data, int priceValue, const std::string& titleValue,
                    const std::string& nameValue, Press onClick);
    void SetMaskState(bool maskState, const std::string& msg = "", bool isHidePrice = false, bool isHideTitle = false);
    void SetCooldownState(const std::string& strCooldown);
    void UpdateResourceShopV2(int amountValue, int priceValue);
    void OnBtnInfoClicked();
};

struct UIArmoryResources_Resource {
    Ref<UIArmoryResourcePack> item;  // what the cards are copies of
    Ref<ScrollView> scrollRect;

    Ptr<UIArmoryResourcePack> Add() const;
};

// What the armory's tabs have in common: the packs of a kind, and the way from a press to the server's answer.
struct ArmoryPacks {
    static List<Shared<ServerCollectionItem>> OfType(const std::string& type);
    static Shared<BoughtShopPacks> Bought(const std::string& type);  // none: nothing yet
    static Shared<ShopPackInfos> Keep(const std::string& type, int id);
    // Asks the player, then the server. `onBought` notes what was bought, also when the armory is closed by then;
    // `onAnswered` is for the screen.
    static void Buy(Ptr<UIArmoryResourcePack> card, const std::string& header, const ResourceText& received, int amount,
                    std::function<void(HandledNetworkResponse&)> onBought, LaterCall<> onAnswered);
};
