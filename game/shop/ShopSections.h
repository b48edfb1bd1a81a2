/*
 * Declares the cards of the build shop and the sections that hold them. A plain card has only
 * texts, icons and banners; the building card adds a building, its limits and what happens on a
 * click. A section makes such cards from a prefab once, on first need, and afterwards only
 * refreshes them, also when the headquarters grows. The static Show and MarkSeen work on a whole
 * list of sections and pick them by type.
 */
#pragma once
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/shop/HeadquartersWatch.h"

class BuildingData;
class NotificationTarget;
class UIImageLoader;
struct BuildingLevelData;
struct ServerCollectionItem;
enum class BuildingGroup;
enum class ResourceType;

// ShopSectionToGroup uses these values as positions in a table, so both have to change together.
enum class ShopSectionType { None = 0, Resources = 1, Army = 2, Defenses = 3, Decor = 4, Traps = 5 };

// ---- What a section of the build shop lists

class ShopMainSectionItem : public UIGamePopupBase {
public:
    Ref<Label> DescriptionText;
    Ref<Image> CurrencyIcon;
    Ref<Label> DescriptionText1;
    Ref<Image> CurrencyIcon1;
    Ref<SceneObject> NotificationParent;
    Ref<Label> NotificationText, BuiltAmountText;
    Ref<SceneObject> AvailableBanner, UnavailableBanner;
    Ref<Label> TitleText;
    Ref<SceneObject> TitleImageGems, TitleImageIngameMoney;
    Ref<Label> BuildingTimeText, BuildingErrorText;
    bool disableDumbResize = false;

    // Does nothing here. RefreshItems calls it on each card of a section, so a card that has to
    // redraw itself overrides it.
    virtual void Initialize() {}
    virtual void OnClick() {}
    virtual Ptr<ShopMainSectionItem> SetBuildingAvailability(bool state, int max, int current, bool shouldGrayscale);
    virtual Ptr<ShopMainSectionItem> SetPrice(const std::string& amount, const std::string& currency);
    virtual Ptr<ShopMainSectionItem> SetDescription(const std::string& amount, ResourceType resource);
    Ptr<ShopMainSectionItem> SetTitle(const std::string& text, bool showGems = false, bool showGameMoney = false);
    Ptr<ShopMainSectionItem> SetErrorText(bool state, const std::string& error);
    // Only returns the card, so it can stand in a chain of setters without changing what is shown.
    Ptr<ShopMainSectionItem> SetTime(bool state, const std::string& time) { return this; }
    Ptr<ShopMainSectionItem> Done() { return this; }
};

class ShopMainSectionItemReal : public ShopMainSectionItem {
public:
    ShopSectionType type = ShopSectionType::None;
};

class ShopBuildingItem : public ShopMainSectionItem {
public:
    Ref<SceneObject> outline, selectionDecors;
    Ref<Image> amountBackground;
    Ref<UIImageLoader> imageLoader;
    Ref<NotificationTarget> notifTarget;
    Color defautlColor = Color::White, selectedColor = Color::White, maxBuiltColor = Color::White;

    Ref<BuildingData> _buildingData;
    bool _isSpecialDecor = false;  // granted to the player
    ShopSectionType typeOfSection = ShopSectionType::None;

    int CurrentBuildingCount() const;
    int MaximumTotalBuildingCount() const;
    int CurrentLevelAvailableCount() const;
    // The total is what can ever be built, and the check below uses what the headquarters allows
    // now. With 2 built, 2 allowed and 5 in total, this is false and the next is true.
    bool MaximumTotalBuildingCountBuilt() const { return CurrentBuildingCount() >= MaximumTotalBuildingCount(); }
    bool MaximumBuildingCountBuilt() const { return CurrentBuildingCount() >= CurrentLevelAvailableCount(); }
    // The exact opposite of MaximumBuildingCountBuilt.
    bool MoreLevelBuildingsCanBeBought() const { return CurrentBuildingCount() < CurrentLevelAvailableCount(); }
    Shared<BuildingLevelData> levelData() const;
    // Gives the card its building and has to be called once before the overload below, which draws
    // it.
    void Initialize(Ptr<BuildingData> data, ShopSectionType section, bool isSpecialDecor);
    void Initialize() override;
    void OnClick() override;
    Ptr<ShopMainSectionItem> SetBuildingAvailability(bool state, int max, int current, bool shouldGrayscale) override;
    Ptr<ShopMainSectionItem> SetDescription(const std::string& amount, ResourceType resource) override;
    void Refresh();
    void ShowInfo();
    void ToggleState(bool selected);
    void OnVisitedItem();
    int GetBuildingID() const;
};

// ---- The sections

struct ShopSection_CustomBuildingSortInfo {
    Ref<BuildingData> _data;
    int coreLevelReq = 0;  // of the headquarters, for one more
};

class ShopSection : public Component {
public:
    using CustomBuildingSortInfo = ShopSection_CustomBuildingSortInfo;

    ShopSectionType Type = ShopSectionType::None;
    Ref<SceneObject> Content;
    Ref<ShopMainSectionItem> ShopItemPrefab;
    // useCustom replaces the list from the database with customSectionItems. useServerSpecial adds
    // the buildings granted to the player, and both may be set together.
    bool useServerSpecial = false, useCustom = false;
    List<Ref<ShopMainSectionItem>> customSectionItems;

    Ref<ShopMainSectionItem> lastItem;
    std::optional<List<Ref<ShopMainSectionItem>>> _sectionItems;  // none until they are built
    // Ids of the granted buildings that already have a card, so that none gets a second one.
    // Cleared together with the cards.
    List<std::string> listOfCustomIds;

    List<Ref<ShopMainSectionItem>> SectionItems();
    List<Ref<BuildingData>> BuildingDatas() const;
    static BuildingGroup ShopSectionToGroup(ShopSectionType type);
    virtual void Initialize();
    void InitSections();
    void OnReCheckSection();
    void Clear();
    void ScrolllToItem(Ptr<ShopMainSectionItem> item);
    void RefreshItems();
    void OnFrame() override;

    // Fills the section of that type and hides the others.
    static Ptr<ShopSection> Show(const List<Ref<ShopSection>>& sections, ShopSectionType type);
    static void MarkSeen(const List<Ref<ShopSection>>& sections, ShopSectionType type);

private:
    // Each section has a watch of its own, so one that notices the growth doesn't use it up for
    // the others.
    HeadquartersWatch headquarters;
};

class ShopSectionMain : public ShopSection {
public:
    using ShopSection::Initialize;
    // Builds nothing when initialized. Its cards are still made if SectionItems or RefreshItems is
    // called.
    void Initialize() override {}
};
