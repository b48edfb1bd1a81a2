/*
 * Declares the shop's chest cards and the screen that holds them beside a weekly deal. A
 * UIBriefcaseItem works on one ChestData, while UIBriefcases keeps the cards in a list and the
 * deal as a shared record that may be null. The screen also adds up the time it has been running,
 * frame by frame.
 */
#pragma once
#include "engine/platform/Store.h"
#include "game/Game.h"

class ChestData;
class SimpleUITimer;
class UIGameButton;
class UIItemWheel;
class WheelScene;
struct HandledNetworkResponse;
struct ShopPacks_Item;

// ---- Briefcases on sale, and the deal of the week

struct UIBriefcases_BriefcaseServerData {
    std::string packageId, title;
    int64_t availableAt = 0;  // Unix milliseconds
    List<Shared<ShopPacks_Item>> items;
};
struct UIBriefcases_BriefcaseServer {
    List<Shared<UIBriefcases_BriefcaseServerData>> packs;
};

class UIBriefcaseItem : public Component {
public:
    Ref<Image> _briefcaseImage, _chestBg;
    Ref<Label> _name, _price, _txtContains;
    Ref<SceneObject> _btnBuy, _btnGetFree, _containerFreeIn;
    Ref<SimpleUITimer> _timerFreeIn;
    Ref<UIItemWheel> wheel;

    Ref<ChestData> _data;

    // The result may be empty, so callers must test it before they read a time from it. A 0 would
    // still count as a value.
    std::optional<int64_t> FreeIn() const;  // when this chest is free again
    void Init(Ptr<ChestData> chest);
    void RefreshFreeChest();
    void OpenInfo();
    void Buy();
    void GetFree();
    // Static, so it works from the chest and the response alone and doesn't need the card that
    // asked to still be there.
    static void BuyResponse(Ptr<ChestData> chest, HandledNetworkResponse& response);
};

class UIBriefcases : public Component {
public:
    using BriefcaseServerData = UIBriefcases_BriefcaseServerData;
    using BriefcaseServer = UIBriefcases_BriefcaseServer;

    Ref<UIBriefcaseItem> _briefcaseItem;
    Ref<SceneObject> _packExtraHolder;
    Ref<Label> _packHeader;
    Ref<SimpleUITimer> _packCooldown;
    Ref<SceneObject> _packCooldownHolder;
    Ref<Label> _packGems, _packChests, _packPrice, _limit;
    Ref<SceneObject> _packNotification;
    Ref<UIGameButton> _packBuyButton;
    Ref<WheelScene> wheelPreview;  // what the wheel can bring

    List<Ref<UIBriefcaseItem>> cards;
    Shared<UIBriefcases_BriefcaseServerData> weeklyDeal;
    bool waitForPackBuy = false;
    float secondsSinceOpenView = 0;

    void OnEnabled() override;
    void OnFrame() override { secondsSinceOpenView += Time::Delta(); }
    void OnResponse(HandledNetworkResponse& response);
    // Read as Unix milliseconds, like availableAt in the server data, 0 is a moment long past.
    void OnWeeklyDealAvailable() { ShowWeeklyDeal(0); }
    void Refresh();
    void OnPurchaseWeeklyDeal();

private:
    void ShowWeeklyDeal(int64_t availableAt);
    void ProcessInapp(bool success, const Shared<engine::StoreProduct>& product);
    void OnProcessInappResponse(const Json& answer);
};
