/*
 * Declares the plain data and the UI components of a shop in which a family stocks items and its
 * members take them. One ExhangeData gathers a whole answer: two point deals, bundles, items, a
 * donation and the daily rewards. UIExchange has a template or a ready component for those kinds
 * of offer and lists the slots for bundles and items. A slot keeps a shared pointer to its own
 * record, so a change to that record is seen by whoever else holds it. Shield and booster slots
 * share the base UIExchangeItem and differ through its virtual methods.
 */
#pragma once
#include "game/Game.h"

class FakeSpinScript;
struct FamilyInfo;
class SimpleUITimer;
class UIGameButton;
class UIItemInfo;
struct AttachmentServerData_SubStat;
struct HandledNetworkResponse;
// Declared without an underlying type, which for an enum class means int; the full definition must
// agree with that.
enum class CollectionItem_BoosterType;

// ---- What the family exchanges

struct ExchangePointsData {
    int cost = 0;  // gold coins
    int value = 0, limit = 0;
};
struct ExchangeBundleData {
    std::string key, name;
    int techPoints = 0, blackCredits = 0, cost = 0, limit = 0;
    std::string benefitId;
    bool locked = false;
};
struct ExchangeItemData {
    int itemId = 0;
    int coolDown = 0;    // seconds
    int stockPrice = 0;  // black credits
    int buyPrice = 0;    // family chips
    int limit = 0, stockLimit = 0;
    std::string benefitId, benefitLimitKey, benefitStockLimitKey;
    int inStock = 0;
    int64_t activeTime = 0, coolDownTime = 0;
    bool locked = false;
    int duration = 0, state = 0;
};
struct StockExchangeItemResponse {
    int itemId = 0, limit = 0, inStock = 0, stockLimit = 0;
};
struct TakeExchangeItemResponse {
    int64_t expire = 0;
    int itemId = 0, amount = 0, itemsLeft = 0;
    int64_t activeTime = 0;
    int64_t coolDownTime = 0;
    std::string type;
};
struct FamilyDonationData {
    int cost = 0, techPoints = 0, blackCredits = 0, itemId = 0, itemQty = 0;
    int userLimit = 0;  // what the player may still buy
};
struct DailyRewardItem {
    std::string itemId;
    int amount = 0, level = 0;
};
struct ExhangeData {
    // Starts false, so an answer that was never filled in counts as failed.
    bool success = false;
    int64_t serverTime = 0;
    // These are null until filled in, as is the donation below, so an absent deal has to be told
    // apart from one whose numbers are 0.
    Shared<ExchangePointsData> techPoints, blackCredits;
    List<Shared<ExchangeBundleData>> bundles;
    List<Shared<ExchangeItemData>> items;
    Shared<FamilyDonationData> donation;
    List<Shared<DailyRewardItem>> dailySpin;
};
struct FamilyDailyRewardItem {
    std::string item;
    int amount = 0;
    std::string id;  // of a piece of gear
    List<int> tiers;
    int level = 0;
    List<Shared<AttachmentServerData_SubStat>> subStats;
    std::string element;
};
struct FamilyDailyRewardData {
    Shared<FamilyDailyRewardItem> item;
    int64_t nextClaim = 0;
};

// The numbers are written out, so an entry inserted in between does not shift the values after it.
enum class ExchangeItemType { None = 0, Shield = 1, Booster = 2 };
enum class ExchangeBoostType { None = 0, Cash = 1, Energy = 2, Army = 3, Hero = 4 };

// ---- The slots

class UIExchangeItem : public Component {  // something that the family stocks and its members take
public:
    Ref<CanvasGroup> content;
    Ref<SceneObject> contentLocked;
    Ref<Label> textLocked, title, textLimit, textStockPrice, textStock, textBuyPrice;
    Ref<Image> banner;
    Ref<UIGameButton> buttonStock, buttonActivate;
    Ref<SceneObject> holderActive, holderCooldown, holderActivate;
    Ref<SimpleUITimer> timerActive, timerCooldown;
    Ref<Label> textCooldown;

    // Null until a record is assigned, and AssignedData then returns null too.
    Shared<ExchangeItemData> _data;

    Shared<ExchangeItemData> AssignedData() const { return _data; }
    virtual void Initialize(const Shared<ExchangeItemData>& data);
    // Does nothing in the base, as does OnInfoPressed; a new kind of slot reacts to these only if
    // it overrides them.
    virtual void HandleActivateButton() {}
    virtual void OnInfoPressed() {}
    // The argument is the member itself, passed by reference: an Initialize that clears or
    // replaces _data before it has finished reading its parameter changes that parameter too. The
    // call is virtual, so a booster or shield slot runs its own version.
    void Refresh() { Initialize(_data); }
    void OnTimerEnded();
    void OnStock();
    void OnActivate();
    void SetStateActive();
    void SetStateOnCooldown();
    void SetStateActivate();
    void SetAvailabilityState(bool state);
    void HandleStockButton();

protected:
    void ShowState(int64_t activeUntil);  // wherever it comes from; 0: nothing is active
    std::string ObjectionToTake() const;
};

// Declaring the type is enough here because Boost() only returns a reference; code that reads its
// fields needs the definition.
struct ExchangeBoost;
class UIExchangeBooster : public UIExchangeItem {
public:
    Ref<Image> glow, background;

    ExchangeBoostType boostType = ExchangeBoostType::None;

    std::string BoostName() const;
    Ptr<Sprite> Icon() const;
    CollectionItem_BoosterType ItemCollectionBoosterType() const;
    void OnExtraColors();
    void Initialize(const Shared<ExchangeItemData>& data) override;
    void HandleActivateButton() override;
    void OnInfoPressed() override;

private:
    const ExchangeBoost& Boost() const;
};

class UIFamilyShieldBundle : public UIExchangeItem {
public:
    Ref<Sprite> Shield1, Shield2, Shield3;
    Color grad1 = Color::White, grad2 = Color::White, grad3 = Color::White;
    Ref<Image> gradientCenter;

    void Initialize(const Shared<ExchangeItemData>& data) override;
    void HandleActivateButton() override;
    void OnInfoPressed() override;
};

class UIExchangeBundle : public Component {
public:
    Ref<CanvasGroup> content;
    Ref<SceneObject> contentLocked;
    Ref<Label> title, price, techPoints, blackCredits, textLimit, textLocked;
    Ref<Image> banner;
    Ref<UIGameButton> buttonBuy;

    Shared<ExchangeBundleData> _data;

    void Init(const Shared<ExchangeBundleData>& data);
    void Buy();
    void SetAvailabilityState(bool state);
};

class UIExchangePoints : public Component {
public:
    Ref<Label> price, reward, textLimit;
    Ref<UIGameButton> button;

    Shared<ExchangePointsData> _data;

    void Init(const Shared<ExchangePointsData>& data);
    // The class has no field that tells which of the two deals it shows, so the caller must choose
    // between this method and ExchangeBlackCredits to match the record passed to Init.
    void ExchangeTechPoints();
    void ExchangeBlackCredits();

private:
    bool MayExchange() const;
};

class UIExchangeFree : public Component {  // a spin a day
public:
    Ref<FakeSpinScript> wheel;
    Ref<UIGameButton> buttonSpin;
    Ref<Label> textReset;

    bool isSpinning = false;
    // No count of seconds down to 0 equals -1, so the first real value differs from it.
    int64_t secondsShown = -1;
    Shared<FamilyDailyRewardItem> reward;  // the player's already; the wheel only shows it

    void Init(const List<Shared<DailyRewardItem>>& listOfItems);
    void OnFrame() override;
    void Spin();
    void OnGiveReward();
    void OnManageSpinButton(bool canSpin);

private:
    void Turn();
};

class UIFamilyDonationBundle : public Component {
public:
    Ref<UIItemInfo> itemInfo;
    Ref<Label> textTechPoints, textCredits, textLimit, textQuantity, textPrice;

    Shared<FamilyDonationData> data;

    // The parameter has the same name as the member and hides it, so the body must write
    // this->data to reach the member; the other slots avoid this with _data.
    void Init(const Shared<FamilyDonationData>& data);
    void Buy();
};

// The exchange in the family's shop.
class UIExchange : public Component {
public:
    Ref<SceneObject> slotParent;
    Ref<ScrollView> scroll;
    Ref<UIExchangeBundle> bundleTemplate;
    Ref<UIFamilyShieldBundle> shieldTemplate;
    Ref<UIExchangeBooster> boosterTemplate;
    Ref<UIExchangePoints> pointsDeal, creditsDeal;
    Ref<UIExchangeFree> freeSpin;
    Ref<UIFamilyDonationBundle> donationBundle;

    List<Ref<UIExchangeBundle>> bundles;
    // Holds the base type so that shield and booster slots can share one list. Bundle slots derive
    // straight from Component and therefore need the list above.
    List<Ref<UIExchangeItem>> items;

    void ToggleContent(bool on);
    void RefreshSlots();
    void Renew();  // with what others have left

private:
    void Build(HandledNetworkResponse& answer);
    void Clear();
};
