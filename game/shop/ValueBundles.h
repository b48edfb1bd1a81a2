/*
 * Declares a row for one bundle, the list that makes and refreshes such rows, and a holder for a
 * single offer. The list owns the asking and its timing; a row owns its purchase and keeps the
 * pack it shows, so the answer of the store is handled where the button was pressed.
 */
#pragma once
#include "engine/platform/Store.h"
#include "game/shop/HeadquartersWatch.h"

class ShopPackItem;
class SimpleUITimer;
class UIGameButton;
class UIItemInfo;
struct HandledNetworkResponse;
struct ShopPacks_Pack;

// A pack that returns when its time is over.
class UIValueBundleItem : public Component {
public:
    Ref<Label> textTitle, textSubtitle, textBonus, textAmountLeft, textPrice, textLockedLevel;
    Ref<SceneObject> holderBonus, holderSoldOut, holderLocked, notification;
    Ref<Image> banner;
    Ref<SimpleUITimer> resetTimer;  // until a sold out one is there again
    Ref<UIItemInfo> itemTemplate;
    Ref<UIGameButton> buttonBuy;

    // Null until Init. The refresh methods and Buy read it without a test, so Init has to come
    // first.
    Shared<ShopPacks_Pack> assignedData;
    List<Ref<UIItemInfo>> listOfItems;
    // True from the press until the store answers; one for each row, so other rows can still buy.
    bool waitForPackBuy = false;
    // Starts at 0 each time the row is enabled, and goes along with the click in Buy.
    float _timeElapsed = 0;  // seconds it was seen

    void OnEnabled() override { _timeElapsed = 0; }
    void OnFrame() override { _timeElapsed += Time::Delta(); }
    void Init(const Shared<ShopPacks_Pack>& data);
    void RefreshAvailability();
    void ManageNotifications();
    void Buy();

private:
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    void OnBought(const Json& answer);
};

// Shows one offer with the look of its own.
class UIValueBundles_Extra : public Component {
public:
    Ref<ShopPackItem> packItem;

    void OnDisabled() override;
    void Init(const std::string& offerId, bool logToAnalytics);
};

class UIValueBundles : public Component {
public:
    Ref<UIValueBundleItem> itemTemplate;
    Ref<SimpleUITimer> timer;

    List<Ref<UIValueBundleItem>> listOfItems;
    // isAsking lets one request run at a time; hasFailed makes OnFrame ask again even when the
    // list has not expired.
    bool isAsking = false, hasFailed = false;
    // In seconds of the unscaled clock. At 0, nothing holds back the first try.
    float askAgainAt = 0;  // by itself

    void OnEnabled() override;
    void OnFrame() override;
    void Refresh();

private:
    void OnAnswer(HandledNetworkResponse& answer);

    // Asked in each frame, to refresh the rows when the level rises.
    HeadquartersWatch headquarters;
};
