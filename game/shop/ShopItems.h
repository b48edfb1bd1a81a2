#pragma once
#include "engine/platform/Store.h"
#include "game/shop/ShopSections.h"

class InAppPurchaseData;
class InAppPurchaseGoldData;
class NotificationTarget;
class PurchaseStorageRefillData;
class ShopItemShieldData;
class UIElementGoldOutline;
class UIImageLoader;
enum class ResourceType;
struct HandledNetworkResponse;
struct ServerCollectionItem;

// ---- Sapphires, refills, shields and treasures

class ItemShopGoldNew : public Component {
public:
    Ref<InAppPurchaseGoldData> data;
    Ref<UIElementGoldOutline> outline;
    Ref<Label> textPrice, textValue;
    Ref<SceneObject> holderBonus;
    Ref<Label> textBonus, textBonusHeader;
    Ref<Image> imageRef;
    int extraValue = 0;

    int _index = 0;
    float _timeElapsed = 0;  // seconds it was seen

    void OnEnabled() override;
    void OnFrame() override;
    void OnRefresh(int index);
    void Buy();
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    void OnResponse(const Json& answer);
};

class ItemShopGoldRefillNew : public Component {
public:
    Ref<PurchaseStorageRefillData> data;
    Ref<UIElementGoldOutline> outline;
    Ref<Label> textPrice, textValue;
    int resource = 0;  // 0 gold, 1 oil
    Ref<Image> imageRef;

    int valueIndex = 0;

    void OnRefresh();
    void OnManageSelect(bool visible);
};

class ShopGoldRefillItem : public ShopMainSectionItem {
public:
    Ref<PurchaseStorageRefillData> _data;

    void Initialize() override;
    void OnClick() override;
    void Refresh();
    void TryPurchaseRecource(int refillPrice);
    int GetFillAmount(float percent, ResourceType resource);
};

class ShopShieldItem : public ShopMainSectionItem {
public:
    Ref<ShopItemShieldData> _itemData;
    bool cooldownActive = false;
    Ref<Image> ShieldIcon;
    Ref<SceneObject> HolderShieldPrice, HolderCooldown;
    Ref<Label> TextCooldown;

    void Initialize() override;
    void OnClick() override;
    void Refresh();
    void OnTryToActivate();
    void OnPurchaseCompleted(HandledNetworkResponse& response);
    void OnFakePurchase();
};

class ShopShieldV2Item : public ShopMainSectionItem {
public:
    Ref<SceneObject> outline, selectionDecors;
    Ref<Image> amountBackground;
    Ref<UIImageLoader> imageLoader;
    Ref<NotificationTarget> notifTarget;
    Color defautlColor = Color::White, selectedColor = Color::White, maxBuiltColor = Color::White;

    Shared<ServerCollectionItem> shieldItemData;
    ShopSectionType typeOfSection{};

    void Initialize(const Shared<ServerCollectionItem>& data, ShopSectionType section);
    void Initialize() override;
    void Refresh();
    void ToggleState(bool selected);
};

class ShopTreasureItem : public ShopMainSectionItem {
public:
    Ref<InAppPurchaseData> _data;

    void Initialize() override;
    void OnClick() override;
    void Refresh();
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
};
