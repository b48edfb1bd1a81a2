#pragma once
#include "game/shop/ShopPackItem.h"

class UIProgress;
struct ChestItem;
struct HandledNetworkResponse;
struct RechargeDeal;
struct RechargeDealFingerprintDataLevel;
struct RechargeDealFingerprintDataLevelCard;
struct RechargeDealFingerprintDataLevelCardItem;

struct UIRechargePack_ClaimResponse {
    bool change = false;  // there is another card now
    Shared<ChestItem> item;
};

// A prize for so many bought sapphires.
class RechargeDealSlotItem : public Component {
public:
    Ref<UIItemInfo> reward;
    Ref<UIGameButton> collectButton;
    Ref<Label> goalText, multiplier;
    Ref<SceneObject> claimed, bonusTopIcon, bonusPlate;
    Ref<SimpleUITimer> multiplierTimer;

    int _index = -1;

    void Initialize(int index, const std::string& item, int amount, int goal);
    void ShowState(bool isClaimed, bool isReached);
    void ClaimItem();
    void OnExpire();
};

// Prizes for buying sapphires, card after card.
class UIRechargePack : public ShopPackItem {
public:
    Ref<UIProgress> SlotsProgress;
    Ref<SceneObject> TotalProgressParent;
    Ref<SimpleUITimer> TotalProgressReset;
    Ref<RechargeDealSlotItem> SlotTemplate;

    List<Ref<RechargeDealSlotItem>> SlotsList;  // the card's bonus comes last
    Shared<RechargeDealFingerprintDataLevel> _dataLevel;
    Shared<RechargeDealFingerprintDataLevelCard> _cardData;
    Shared<RechargeDeal> UserData;

    int Max() const;  // sapphires for the whole card
    bool IsClaimed(int index) const;
    bool IsBonusDue() const;
    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void OnBuyPack() override;
    void CreateItems() override {}
    void OnFrame() override;  // follows what is bought meanwhile
    void ClaimRechargeItem(int index);
    void OnMainTimerEnded();
    void RefreshView();
    void ShowInfo();

private:
    void OnNewDataRequested(HandledNetworkResponse& response);
    void SetSlotsData();

    bool isCardOver = false;  // the next one comes
};
