#pragma once
#include "base/Dates.h"
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/hud/HoveringPopup.h"

class CharacterData;
class ChestData;
class DefenseEventData;
class UIAttachmentInfo;
class UIBasicItemInfo;
class UIBonus;
class UIFamilyShopInfo;
class UIGameButton;
class UIProgress;
enum class CharacterType;
enum class CollectionItemType;
enum class ResourceType;
enum class UIFamilyShopInfo_FamilyButtonAction;
namespace Velmo {
class Building;
}
namespace engine {
class VideoPlayer;
}
struct ChestItem;
struct CollectionItem;
struct HandledNetworkResponse;
struct NetworkFiles_FamilyBountiesPackDataBountiesList;
struct ProgressBarVip_ProgressInfoData;
struct UIWindowNewShop_NewFamilyShopItem;

// A title and a text, perhaps with a button or a link.
class HoveringBasicInfo : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIGameButton> _actionButton;
    Ref<LinearLayout> _layout;
    Ref<SceneObject> _objHyperlinkHolder;
    Ref<Label> _txtHyperLink;
    Ref<UIGameButton> _btntHyperLink;
    std::function<void()> _action;

    HoveringBasicInfo* Init(const std::string& title, const std::string& info, int customPadding = 20);
    HoveringBasicInfo* Init(const std::string& title, const Shared<CollectionItem>& item, int customPadding = 20);
    HoveringBasicInfo* AddAction(const std::string& title, std::function<void()> action);
    HoveringBasicInfo* InitWithHyperLink(const std::string& title, const std::string& info, int customPadding,
                                         const std::string& strLink, std::function<void()> onLinkClicked);
};
class HoveringBasicInfoAlt : public HoveringBasicInfo {};

class HoveringBonusInfo : public HoveringPopup {
public:
    Ref<UIBonus> lastBonus;
    Ref<Label> title, descr, requirement;
    Ref<SceneObject> bonusParent, bonusIndexPlace, bonusPrefab, buttonParent;
    Ref<UIGameButton> GetButton;
    List<Ref<SceneObject>> bonuses;

    HoveringBonusInfo* Init(UIBonus* bonus);
    void OnGetPremium();
};

class HoveringVipInfo : public HoveringPopup {
public:
    Ref<Label> _header;
    Ref<SceneObject> _parrentPremium, _parrentHobo, _perks, _prefabItem;

    HoveringVipInfo* Init(const List<Shared<ProgressBarVip_ProgressInfoData>>& data, int vipLevel);
};

class HoveringVipChestInfo : public HoveringPopup {
public:
    Ref<Label> _priceForPremium;
    Ref<SceneObject> _holderBuyPremium;
    Ref<Component> _itemPremium, _itemPremiumLock, _itemFree;
    List<Ref<SceneObject>> _listOfArrows;
    Ref<SceneObject> _holderOfFakeArrows, _holderOfMidArrow;
    bool purchasingSomething = false;
    int hackItemIndex = -1;

    HoveringVipChestInfo* Init(const Any& dataToShow, int index = -1);
    void OnPurchasePremium();
};

class HoveringMainResourceInfo : public HoveringPopup {
public:
    Ref<Image> titleIcon;
    List<Ref<Image>> icons;
    Ref<Label> title, current, max, rate;
    List<Ref<Sprite>> oil, coin;

    HoveringMainResourceInfo* Init(ResourceType type);
};

struct HoveringRubyResourceInfo_RubyResourceData {
    int amount = 0, dailyLimit = 0;
    double resetIn = 0;  // milliseconds, when it came
    DateTime resetInTime;
};

// The rubies of the day, and when the next day begins.
class HoveringRubyResourceInfo : public HoveringPopup {
public:
    using RubyResourceData = HoveringRubyResourceInfo_RubyResourceData;
    static constexpr float RefreshTime = 1;
    static inline Ref<HoveringRubyResourceInfo> Instance;
    static inline Shared<HoveringRubyResourceInfo_RubyResourceData> data =
        New<HoveringRubyResourceInfo_RubyResourceData>();
    static inline bool isRequesting = false;

    Ref<Label> dailyRubyGainedText, dailyResetInText;
    float refreshTimer = 0;

    HoveringRubyResourceInfo* Init();
    HoveringRubyResourceInfo* Refresh();
    static void OnGetBattleRubyMeta(HandledNetworkResponse& response);
    static void SetData(const Shared<HoveringRubyResourceInfo_RubyResourceData>& newData);
    static void RefreshData();
    void OnCreated() override;
    void OnFrame() override;
};

class HoveringHeroAbility : public HoveringPopup {
public:
    Ref<Image> icon_Ability;
    Ref<Label> text_Header, text_Desc, text_Ability1, text_Ability2;
    Ref<SceneObject> parentForData, prefab_Data;
    Ref<CharacterData> assignedData;

    HoveringHeroAbility* Init(CharacterData* _data);
    static std::string OnGetHeroAbility(CharacterType _charType, bool second);
};

class HoverHintAbilityData : public Component {
public:
    Ref<Image> background;
    Ref<Label> text_Level, text_Ability_1, text_Ability_2;
    Color color_TextCompleted, color_TextActive, color_TextFuture, color_BackActive, color_BackDefault;

    void OnInitData(CharacterType charType, const Shared<AbilityServerData::Level>& data, int index, int activeIndex,
                    bool second);
    static float GetAbilityAffectAmount(CharacterType charType, const Shared<AbilityServerData::Level>& data);
};

class HoveringHeroAbilityVideo : public HoveringPopup {
public:
    Ref<Label> text_Header, text_Desc;
    Ref<SceneObject> loading;
    Ref<RawImage> mainTexture;
    Ref<engine::VideoPlayer> videoPlayer;
    Ref<CharacterData> assignedData;

    HoveringHeroAbilityVideo* Init(CharacterData* _data);
    void Close() override;
};

class HoveringPossibleRewards : public HoveringPopup {
public:
    Ref<Label> _title;
    Ref<Pager> _scroll;
    Ref<SceneObject> _pageContent, _pageDot, _pageContentParent, _pageDotParent;
    List<Ref<SceneObject>> _instantiatedObjects;

    HoveringPossibleRewards* Init(ChestData* data);
    void Close() override;
};

struct IconWithTextValues {
    Ref<Sprite> icon;
    std::string text, textSpecial;
};

class HoveringDropChances : public HoveringPopup {
public:
    Ref<SceneObject> _itemPrefab, _parent;
    List<Ref<SceneObject>> _listItems;

    HoveringDropChances* Init(const List<Shared<IconWithTextValues>>& data);
};

class HoveringJobRewardsInfo : public HoveringPopup {
public:
    Ref<SceneObject> _itemPrefab, _parent;
    List<Ref<SceneObject>> _listItems;
    Ref<Label> pointsText;

    HoveringJobRewardsInfo* Initialize(Component* rwrd);
    HoveringJobRewardsInfo* Init(const List<Shared<IconWithTextValues>>& data);
};

class HoveringBountyLoot : public HoveringPopup {
public:
    List<Ref<Component>> bountiesInfoRewards;
    Ref<Label> BountyInfoHeaderText;

    HoveringBountyLoot* Init(const std::string& header,
                             const List<Shared<NetworkFiles_FamilyBountiesPackDataBountiesList>>& data);
};

class HoveringUpgradeLevelSlot : public Component {
public:
    Ref<Label> textLeft, textRight;
};
class HoveringUpgradeLevels : public HoveringPopup {
public:
    Ref<HoveringUpgradeLevelSlot> slotInfo;
    Ref<SceneObject> parrent;
    Ref<GridLayout> layout;
    List<Ref<HoveringUpgradeLevelSlot>> listOfSlots;

    HoveringUpgradeLevels* Init(const List<CharacterData*>& units, Velmo::Building* building);
};

class HoveringGunsmithCoins : public HoveringPopup {
public:
    Ref<Label> _name;
    Ref<Image> _icon;
    List<Ref<Component>> _coins;
    Ref<Label> _paidPrice;
    Ref<UIGameButton> _buttonFree, _buttonPaid;
    int recalibrationPrice = 0;
    std::string _substatId;

    HoveringGunsmithCoins* Init(const std::string& substatId);
    void RecalibrateFree();
    void RecalibreatePaid();
    void Close() override;
};

class HoveringUseAmount : public HoveringPopup {
public:
    Ref<Label> _maxAmountLabel;
    int _maxAmount = 0;
    CollectionItemType _type{};

    HoveringUseAmount* Init(int maxAmount, CollectionItemType type);
    void UseMax();
};

class HoveringDefenseEventRefill : public HoveringPopup {
public:
    Ref<Label> refillTitle;
    Ref<UIGameButton> button1, button2, button3;
    Ref<Image> sprite1, sprite2, sprite3;
    Ref<Label> coins1, coins2, coins3, price1, price2, price3;

    HoveringDefenseEventRefill* Initialize(DefenseEventData* data, const std::string& eventId);
    void OnRefill1();
    void OnRefill2();
    void OnRefill3();
};

class HoveringAttackCost : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIGameButton> _actionButton;

    HoveringAttackCost* Init(const std::string& title, const std::string& info, bool isShowButton);
    void OnReadMore();
};

class HoveringRequirementResources : public HoveringPopup {
public:
    Ref<Label> _title, _body;

    HoveringRequirementResources* Init(const std::string& title, const std::string& info);
};

class HoveringInventoryQuickView : public HoveringPopup {
public:
    Ref<UIAttachmentInfo> info;

    HoveringInventoryQuickView* Initialize(const Shared<ChestItem>& item, const Shared<CollectionItem>& cItem);
};

class HoveringAttachmentInfo : public HoveringPopup {
public:
    Ref<UIAttachmentInfo> info;
    Ref<UIGameButton> dismantleButton;

    HoveringAttachmentInfo* Init(const std::string& id, bool canDismantle);
    void Dismantle();
};

class HoveringBasicItemInfo : public HoveringPopup {
public:
    Ref<UIBasicItemInfo> info;

    HoveringBasicItemInfo* Init(const std::string& id);
    void Use();
    void OpenChest();
};

class HoveringFamilyShopItem : public HoveringPopup {
public:
    Ref<UIFamilyShopInfo> item;

    int AmountValue() const;
    HoveringFamilyShopItem* Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data,
                                 UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback,
                                 bool canInteract, const std::string& noInteractMessage, bool showMaxButton);
    HoveringFamilyShopItem* InitSecond(UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback);
    void Use();
};

class HoveringStats : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIProgress> progress;

    HoveringStats* Init(const Any& data);
};
