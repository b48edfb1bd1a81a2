/*
 * Declares the shared item card and the component that fills a card from a fixed item id. Screens
 * normally call OnParseCollectionItem, which clears the card and then goes through the single
 * setters; they can also call a setter afterwards to change one part. The card keeps the last item
 * and its gear piece, so that a later press knows what to open.
 */
#pragma once
#include "game/Game.h"

struct OverallComparisonLevel;

class UIGearMainStat;
struct AttachmentServerData;
struct CollectionItem;
enum class CollectionItemRarity;

// The card on which every screen shows an item.
class Global_Item : public Component {
public:
    Ref<Image> icon, background, backgroundGradient;
    Ref<SceneObject> holderHero;
    Ref<Image> iconHero;
    Ref<SceneObject> holderLevel;
    Ref<Label> textLevel;
    Ref<SceneObject> holderTopValue;
    Ref<Label> textTopValue;
    Ref<Image> imageTopValue;
    // Two places for the amount: the first is used for items, the second for resources.
    // OnManageBottomStyle chooses between them.
    Ref<Label> textBottomValue, textBottomValueNotItem;
    Ref<SceneObject> holderNotification;
    Ref<Label> textNotification;
    Ref<SceneObject> holderType;
    Ref<Image> iconType;
    // Each entry pairs a mark with the level difference it stands for; OnManageComparison shows
    // the nearest one.
    List<Shared<OverallComparisonLevel>> comparisonLevels;
    Ref<SceneObject> holderGroup;
    Ref<Image> iconGroup;
    Ref<UIGearMainStat> statsHolder;
    // The gear piece on the card, owned or sample; null for other items and after OnClear.
    Shared<AttachmentServerData> _data;
    Shared<CollectionItem> lastCollectionItem;
    // Taken from the last OnParseCollectionItem call and still in force when OnSetBottomText is
    // called from outside.
    bool hide1Amount = false;

    Ptr<Image> IconImage() const { return icon; }
    Ptr<Image> GroupImage() const { return iconGroup; }
    int GearLevel() const;  // of the piece on the card; 0: there is none
    // A forcedLevelToShow of 0 leaves the level to the item itself.
    void OnParseCollectionItem(const Shared<CollectionItem>& assignedData, int amountOfItems, int forcedLevelToShow = 0,
                               bool forcedResourceInvIcon = false, bool _hide1Amount = false);
    void OnClear();
    void SetAsUnknown();
    void OnSetIcon(Ptr<Sprite> value);
    void OnSetBottomText(const std::string& value);
    void OnSetTopText(const std::string& value);
    void OnSetTopImage(Ptr<Sprite> sprite);
    void OnSetLevel(int value);
    void OnSetLevel(const std::string& value);
    void OnSetHeroIcon(Ptr<Sprite> value);
    void OnSetGroupIcon(Ptr<Sprite> value);
    void OnSetStats(const std::string& value, const Shared<AttachmentServerData>& data);
    void OnSetTypeIcon(Ptr<Sprite> value);
    void OnManageNotification(bool visible, const std::string& value);
    // The sign matters, as marks are matched by their distance from the signed difference.
    void OnManageComparison(int _difference);
    void OnManageBottomStyle(bool isItem);
    void SetRarity(CollectionItemRarity rarity);  // the look of its plate
    void SetCustomBackground(const std::string& background, const std::string& gradient);
    std::string GetAttachmentLevel(const std::string& id) const;
    void OnButtonPress();
    void ShowPerkInfo();
};

// Fills a card that stands in a screen from the beginning.
class ItemHardcodeInitializer : public Component {
public:
    std::string itemId;

    void OnClickedOnSpecialWeaponInfo();
    // Static, so it needs no card: the sample piece goes straight to the overview window.
    static void ShowPrize(const CollectionItem& item, int level = 5);  // a gear piece, with all extras that it may have

    void OnFirstFrame() override;
};
