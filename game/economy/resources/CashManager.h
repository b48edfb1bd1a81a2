#pragma once

#include "game/combat/sim/records/ResourceTypes.h"

class BuildingData;
class UIWindow;
class ValueContainer;
enum class ValidationFontStyle;
enum class ValidationType;
struct BuildingLevelData;

// What is to be paid, and how the player is asked about it.
struct Payment {
    int64_t price = 0;
    ResourceType resource = ResourceType::Gold;
    std::string title, text;  // as they are shown; the usual ones without
    std::string yes, no;      // keys
    ValidationType kind{};    // spending sapphires, when unset
};

// Reads, checks, takes and adds the player's resources, and writes amounts for display.
struct CashManager {
    inline static Session<float> _lastGemConfirm = -1;  // when the player last agreed to spend premium currency

    static Ptr<ValueContainer> GoldContainer();
    static Ptr<ValueContainer> RubiesContainer();
    static Ptr<ValueContainer> CashContainer();
    static Ptr<ValueContainer> EnergyContainer();
    static int64_t ResorceAmount(ResourceType resourceType);

    static bool EnoughResources(int64_t amount, ResourceType type);
    static bool EnoughCash(int64_t amount, ResourceType type);
    static bool EnoughCash(Ptr<BuildingData> data, const Shared<BuildingLevelData>& levelData);
    static bool EnoughCash(Ptr<BuildingData> data, int level);
    static bool ShouldPay(ResourceType targetType) { return targetType == ResourceType::MarketCredits; }
    static bool SetPrice(Ptr<Label> text, int64_t price, ResourceType resource);

    static void PayWithCash(int64_t count, ResourceType type, bool playSound = true);
    static void PayWithCash(Ptr<BuildingData> data, int level);
    static void OnAddGold(int64_t amount);
    static void OnAddResourcesToStorages(int64_t amount, ResourceType type, bool overflow = false);
    static void FillStorage(int64_t cashToAdd, ResourceType resType, bool overflow = false);
    static void OnForceSetGOLD(int64_t serverCurrentAmount, int64_t rubiesChanged);
    static void UpdateResources();
    static void UpdateResourceCollectors();
    static void RefreshResourceCollectorColors(ResourceType _resType);

    // Whether the player can pay and, for sapphires, wants to. The answer may come later: `again` then does the whole
    // step once more.
    //     if (!CashManager::Agrees({.price = price, .title = Words("finish")}, again)) return;
    static bool Agrees(const Payment& payment, std::function<void(bool)> answered);
    template <std::invocable Callback>
    static bool Agrees(const Payment& payment, Callback again) {
        return Agrees(payment,
                      std::function<void(bool)>([again = std::move(again)](bool yes) { yes ? again() : void(); }));
    }
    // The long form of `Agrees`.
    static bool PurchasePrecheck(int64_t price, std::function<void(bool)> retryCallback, ResourceType resource,
                                 Ptr<UIWindow> nextWindow = nullptr, bool closeAfterSuccess = false,
                                 const std::string& headerTextConfirm = "", const std::string& descTextConfirm = "",
                                 const std::string& positiveTextConfirm = "",
                                 const std::string& negativeTextConfirm = "", bool showBtnWithCurrency = true,
                                 ValidationType validationType = {}, ValidationFontStyle descFontStyle = {});
    // With a callback without arguments: it is called only when the answer is yes.
    template <std::invocable Callback, class... More>
    static bool PurchasePrecheck(int64_t price, Callback onYes, ResourceType resource, More&&... more) {
        return PurchasePrecheck(
            price, [onYes = std::move(onYes)](bool yes) { yes ? onYes() : void(); }, resource,
            std::forward<More>(more)...);
    }
    static void ConfirmGems();
    static void ConfirmResourceSpend(bool yes, std::function<void(bool)> callback);
    static void BuyMoreResource(ResourceType resource, int64_t amount, std::function<void(bool)> callback = {},
                                Ptr<UIWindow> nextWindow = nullptr, bool closeAfterSuccess = false);
    static void BuyMoreGems(int64_t amount, std::function<void(bool)> callback = {},
                            Ptr<UIWindow> nextWindow = nullptr);
    static void AskToBuyMoreResource(ResourceType resourceType, int64_t cost);

    static std::string GetResourceName(ResourceType resource);
    static std::string GetCashString(double amount, bool doBeauty = false);
    static double ConvertResourcesToSapphire(int64_t resource, const List<int>& resourceRange,
                                             const List<int>& sapphireRange);
};
