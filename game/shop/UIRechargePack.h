#pragma once
#include "game/shop/ShopPackItem.h"

class Global_Item;
class InAppPurchaseOfferData;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
class UIRechargePack;
class UISweap;
struct HandledNetworkResponse;
struct RechargeDeal;
struct RechargeDealFingerprintDataLevel;
struct RechargeDealFingerprintDataLevelCard;
struct RechargeDealFingerprintDataLevelCardItem;
struct ShopPacks_Pack;

struct UIRechargePack_Building {
    std::string uniqId;
};
struct UIRechargePack_Item {
    std::string item, itemType;
    int amount = 0;
    Shared<UIRechargePack_Building> building;
};
struct UIRechargePack_ClaimResponse {
    bool change = false;
    Shared<UIRechargePack_Item> item;
};

class RechargeDealSlotItem : public Component {
public:
    Ref<Image> cardBack, cardBackFilled;
    List<Ref<Global_Item>> listOfRewards;
    List<Ref<SceneObject>> listOfRewardGlows;
    Ref<UIGameButton> collectButton;
    Ref<Animator> animator;
    Ref<SceneObject> bonusTopIcon;
    Ref<CanvasGroup> collectGlow, overlayGlow, miniGlow;
    Ref<Label> goalText;
    Ref<UISweap> sweep;
    Ref<CanvasGroup> claimedText;
    Ref<Label> multiplier;
    Ref<SimpleUITimer> multiplierTimer;
    Ref<SceneObject> NotCollected, GemGraphics;

    int _index = -1;
    Ref<UIRechargePack> _pack;
    Shared<RechargeDealFingerprintDataLevelCardItem> _data;

    void Initialize(int index, const Shared<RechargeDealFingerprintDataLevelCardItem>& data, Ptr<UIRechargePack> pack,
                    bool isCollected, int multiplayer, std::optional<int64_t> timer);
    void ClaimItem();
    void DoClaimAnim();
    void PerformMiniGlow(int delay);
    void OnExpire();
    void SetStandard();
    void SetClaimed();
    void SetClaimable();
};

class UIRechargePack : public ShopPackItem {
public:
    using Building = UIRechargePack_Building;
    using Item = UIRechargePack_Item;
    using ClaimResponse = UIRechargePack_ClaimResponse;

    Ref<Label> _gemsToGain;
    Ref<Image> _graphic;
    Ref<SceneObject> _containerNotification;
    Ref<UIRect> TitleOffset;
    Ref<Image> Icon;
    Ref<SceneObject> BonusParent;
    Ref<UIProgress> BonusProgress;
    Ref<SceneObject> BonusProgressCheckPoint, BonusProgressCheckPointParent;
    List<Ref<SceneObject>> BonusCheckpointInstances;
    Ref<UIRect> BonusProgressSizeParent;
    Ref<Global_Item> bonusItem;
    List<Ref<RechargeDealSlotItem>> SlotsList;
    Ref<RechargeDealSlotItem> SlotTemplate;
    Ref<SceneObject> SlotsParent;
    Ref<UIRect> SlotsProgressSizeParent;
    Ref<UIProgress> SlotsProgress;
    Ref<SceneObject> TotalProgressParent;
    Ref<SimpleUITimer> TotalProgressReset;
    Ref<SceneObject> notif;

    std::string _packId;
    std::function<void()> _action;
    bool _isBonus = false;
    int _currentLevel = -1, _currentCard = -1;
    Shared<RechargeDealFingerprintDataLevel> _dataLevel;
    Shared<RechargeDealFingerprintDataLevelCard> _cardData;
    Shared<RechargeDeal> UserData;

    int SlotItems() const;
    int BonusSlots() const { return SlotItems(); }
    int Current() const;
    int Max() const;
    int SlotItemsDone() const;
    int BonusSlotsDone() const { return SlotItemsDone(); }
    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void OnBuyPack() override;
    void CreateItems() override {}
    void OnHidden() override;
    void SetSlotsData();
    void SetBonusData();
    void ClaimRechargeItem(int index, std::function<void()> action, bool isBonus);
    void OnClaimRechargeDealResponse(HandledNetworkResponse& response);
    void OnMainTimerEnded() { GetNewRechargeData(); }
    void GetNewRechargeData();
    void OnNewDataRequested(HandledNetworkResponse& response);
    void RefreshView();
    void ShowInfo();
    void DoSlotsFollowUpGlow(int claimedIndex);
};
