#pragma once
#include "game/hud/UIWindowOverview.h"

class IDecorationData;
class UIGameButton;
class UIImageLoader;
class UIInventoryDecorations;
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

// One place of a row.
class UIInventoryDecorationSlot : public Component {
public:
    Ref<UIGameButton> button;
    Ref<SceneObject> empty;
    int index = 0;
    Ref<Label> levelText;
    Ref<SceneObject> placeSign;
    Ref<UIImageLoader> imageLoader;
    Ref<UIInventoryDecorations> view;
    int startIndex = 0;

    void Refresh();
    void OnCreated() override;
};
class UIInventoryDecorationRow : public Component {
public:
    List<Ref<UIInventoryDecorationSlot>> slots;

    int SlotCount() const { return slots.Count(); }
};

// The player's decorations, to be placed or taken back.
class UIInventoryDecorations : public UITabScrollElement {
public:
    Ref<SceneObject> contentGroup, emptyContentGroup, loadingContentGroup;
    Ref<Label> title, level, rarityText;
    Ref<Image> rarityIcon, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<UIImageLoader> imageLoader;
    Ref<UIGameButton> placeButton, unplaceButton;
    Ref<RecyclingList> loopListView;
    Ref<UIInventoryDecorationRow> rowTemplate;
    int minimumRowCount = 0, rowCount = 0;
    static inline Session<bool> skipGetData = false;
    static inline Session<List<Shared<DecorationItem>>> decorationItems;
    static inline Session<std::string> selectedDecorationItemId;
    int SelectingDecorationItemIndex = 0;
    Ref<UIGameButton> selectedSlot;
    Shared<DecorationItem> selectedItem;
    Ptr<IDecorationData> selectedData = nullptr;

    static void RequestGetDecorationList(int decorationType,
                                         std::function<void(Shared<GetDecorationListResponse>)> callback);
    static Shared<DecorationItem> GetDecorationItem(const std::string& id);
    void GetDataAndRefresh();
    void RefreshDecorationItems();
    void SetSelectedSlot(Ptr<UIGameButton> slot, int index);
    void RefreshDisplay();
    void ShowDetails();
    void Place();
    void GoToDecoration();
    void OnTriggerLoadContent() override;
    void OnCreated() override;
};
