/*
 * Types for the tab with the player's decorations: the record of an owned item, the server's
 * answer, a slot and the tab itself. Items are shared objects, so the list, a slot and the
 * selection can point to the same one.
 */
#pragma once
#include "game/hud/UIWindowOverview.h"

class DecorationsTypeComp;
class IDecorationData;
class UIGameButton;
class UIImageLoader;
enum class MarketItemRarity;

// A decoration that the player owns.
struct DecorationItem {
    std::string id;
    int decorationType = 0;
    int level = 0, maxLevel = 0;
    std::string rarity;  // "common", "rare", "epic", "legendary"
    std::string webType;

    MarketItemRarity GetMarketRarity() const;
};
struct GetDecorationListResponse {
    List<Shared<DecorationItem>> decorationItems;
};

class UIInventoryDecorationSlot : public Component {
public:
    Ref<UIGameButton> button;
    Ref<Label> levelText;
    Ref<SceneObject> placeSign;
    Ref<UIImageLoader> imageLoader;
    // Set by SetData; the tab reads it back when the slot's button is chosen.
    Shared<DecorationItem> item;

    void SetData(const Shared<DecorationItem>& data);
};

// The player's decorations, to be placed or found again.
class UIInventoryDecorations : public UITabScrollElement {
public:
    Ref<SceneObject> contentGroup, emptyContentGroup, loadingContentGroup;
    Ref<Label> title;
    Ref<DecorationsTypeComp> rarity;
    Ref<UIImageLoader> imageLoader;
    Ref<UIGameButton> placeButton, unplaceButton;
    Ref<UIInventoryDecorationSlot> slotTemplate;
    // Kept between refreshes and filled anew.
    List<Ref<UIInventoryDecorationSlot>> slots;
    static inline Session<bool> skipGetData = false;  // once: the list that is there will do
    // Replaced as a whole by each successful answer, shared by all tabs of this kind.
    static inline Session<List<Shared<DecorationItem>>> decorationItems;
    // An id still fits after a new answer, whose items are new objects.
    static inline Session<std::string> selectedDecorationItemId;
    // Null until a slot has been selected, as is selectedData; the methods for the chosen item use
    // both without a check.
    Shared<DecorationItem> selectedItem;
    Ptr<IDecorationData> selectedData = nullptr;

    static void RequestGetDecorationList(int decorationType, LaterCall<Shared<GetDecorationListResponse>> callback);
    static Shared<DecorationItem> GetDecorationItem(const std::string& id);
    void GetDataAndRefresh();
    void RefreshDecorationItems();
    void SetSelectedSlot(Ptr<UIGameButton> slot);
    void RefreshDisplay();
    void ShowDetails();
    void Place();
    void GoToDecoration();
    void OnEnabled() override;
    void OnDisabled() override;
};
