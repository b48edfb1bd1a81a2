#pragma once
#include "engine/platform/Store.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/windows/UIWindow.h"

class ChestData;
class ChestWindowItem;
class CollectionItem;
class IntTextValue;
class InventoryItemVisual;
class NewShopItem;
class SimpleUITimer;
class UIBasicItem;
class UIButtonQuickChest;
class UIEffectRenderImage;
class UIGameButton;
class UIItemWheel;
struct ChestItem;
struct HandledNetworkResponse;
struct ShopPacks_Item;
enum class ShopBriefcaseThemeType;

// ---- Briefcases on sale

struct UIBriefcases_BriefcaseServerData {
    std::string packageId, title, subtitle;
    float bonusValue = 0;
    int quantity = 0;
    std::string category;
    int64_t availableAt = 0;  // Unix milliseconds
    List<Shared<ShopPacks_Item>> items;
};
struct UIBriefcases_BriefcaseServer {
    List<Shared<UIBriefcases_BriefcaseServerData>> packs;
};

class UIBriefcaseThemeReferences : public Component {
public:
    Ref<Image> _edge, _base, _gradient, _gradient2, _gradient3, _chestBg;
    ShopBriefcaseThemeType _themeType{};

    void SetTheme(ShopBriefcaseThemeType themeType);
    bool ValidateTheme(ShopBriefcaseThemeType theme) {
        SetTheme(theme);
        return true;
    }
    void RefreshDesignElements() {}
};

class UIBriefcaseItem : public Component {
public:
    Ref<UIBriefcaseThemeReferences> _themeRefs;
    Ref<Image> _briefcaseImage;
    Ref<Label> _name, _description, _price, _txtContains;
    Ref<SceneObject> _btnBuy, _btnGetFree;
    Ref<UIEffectRenderImage> _effectRenderer;
    List<Ref<Label>> itemsAmount;
    List<Ref<Image>> itemsImages;
    List<Ref<Label>> itemsNames;
    Ref<UIItemWheel> wheel;
    Ref<SceneObject> infoPopup;
    Ref<Label> _txtInfoCommon, _txtInfoRare, _txtInfoEpic, _txtInfoLegend;
    Ref<SceneObject> _containerFreeIn;
    Ref<SimpleUITimer> _timerFreeIn;
    Ref<SceneObject> _xmasBorder;

    Ref<ChestData> _data;

    std::optional<int64_t> FreeIn() const;
    void OnEnabled() override;
    void Init(ChestData* chest);
    void Refresh();
    void RefreshFreeChest();
    void OpenInfo();
    void Buy();
    void GetFree();
    void BuyResponse(HandledNetworkResponse& response);
    void CloseOtherCrap();
};

class UIBriefcases : public Component {
public:
    using BriefcaseServerData = UIBriefcases_BriefcaseServerData;
    using BriefcaseServer = UIBriefcases_BriefcaseServer;

    Ref<SceneObject> _briefcaseItemParent;
    Ref<UIBriefcaseItem> _briefcaseItem;
    Ref<SceneObject> _packExtraHolder;
    Ref<Label> _packHeader;
    Ref<SimpleUITimer> _packCooldown;
    Ref<SceneObject> _packAvailable, _packCooldownHolder;
    Ref<Label> _packGems, _packChests;
    Ref<UIGameButton> _packBuyButton;
    Ref<SceneObject> _packNotification;
    Ref<Label> _limit;

    std::string weeklyPackID;
    bool _isInit = false, waitForPackBuy = false;
    float secondsSinceOpenView = 0;

    void OnEnabled() override;
    void OnFrame() override;
    void Init();
    void OnResponse(HandledNetworkResponse& response);
    bool HasPendingReceiptForWeeklyDeal() const;
    void OnWeeklyDealAvailable();
    void Refresh(bool closePopups);
    void OnPurchaseWeeklyDeal();
    void ProcessInapp(bool success, const Shared<engine::StoreProduct>& product);
    virtual void OnProcessInappResponse(const Json& answer);
};

class UIBriefcasExtra : public Component {
public:
    Ref<Label> textGemAmount, textChestAmount;
    Ref<UIGameButton> buttonPurchase;

    void Buy() {}
    void BuyResponse(HandledNetworkResponse& response);
    void CloseOtherCrap();
};

// ---- Opening one

class UIWindowWheelOfFortune : public UIWindow {
public:
    std::function<void()> _closeAction;

    using UIWindow::Open;
    void Open(const std::string& chestID, const List<Shared<ChestItem>>& prizeList, std::function<void()> repeatAction,
              std::function<void()> closeAction, const std::string& cameFrom);
    void GivePrize();
    void Close() override;
    bool IgnoreCloseEvent() const override { return bool(_closeAction); }
    bool CloseOnGemBuy() const override { return true; }
};

struct UIBriefcaseRewardItem_ResourceColor {
    Color primary = Color::White, secondary = Color::White;
};
class UIBriefcaseRewardItem : public ButtonItemBase {
public:
    using ResourceColor = UIBriefcaseRewardItem_ResourceColor;

    Ref<CanvasGroup> _glowBackground, _glowForeground, _glowInner;
    Ref<UIRect> _glareOutline, _glowSchema;
    Ref<Image> _schemaMask, _resourceBackgroundPrimary, _resourceBackgroundSecondary, _overlayBorder;
    Ref<SceneObject> tutorialHelpingContainer, inputObj;
    Ref<Sprite> _rareSchema, _epicSchema;
    UIBriefcaseRewardItem_ResourceColor _cash, _energy, _gems;

    bool inputEnabled = false;
    Shared<CollectionItem> _item;

    void Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem, bool showBorders);
    void InitTutorialStuff(bool tutLeft, bool tutRight);
    void OnClick();
};

class BriefcaseOpen : public Component {
public:
    Ref<SceneObject> holderEffectCommon, holderEffectRare, holderEffectEpic, holderEffectLegendary;
    Ref<Animator> animController;
    Ref<Camera> cameraBriefcase;
    Ref<engine::SkinnedRenderer> holderBriefcaseModel;
    Ref<Material> holderBriefcaseMaterial;
    Ref<SceneObject> audioSourceSpecial;
    ChestType currentChestType = ChestType::None;
    bool continueOpen = false;
    float timeTension = 0;  // seconds
    bool tensionAllowed = false;

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
    void OrientationChangeEventRaised();
    void OnSetCorrectBriefcase(const std::string& mesh, Texture* texture);
    void OnTapBriefcase(ChestType rareType, bool nextLevel);
    void OnOpenBriefcase();
    void OnChangeEffect(ChestType effect, bool changeSound);
    void OnCompletedBriefcaseOpen();
    void OnStopAudio() {}
    void OnSetCameraZoom(bool reset) {}
    void OnActivateCardsInside() {}
    void AudioBriefcaseOpen() {}
    void AudioBriefcaseUnlock_1() {}
    void AudioBriefcaseUnlock_2() {}
    void AudioBriefcaseDrop() {}
    void AudioBriefcaseTap() {}
    void AudioBriefcaseWhoosh_1() {}
    void AudioBriefcaseWhoosh_2() {}
};

// ---- What a card says

class CardInfoBase : public Component {};

class CardInfoCards : public CardInfoBase {
public:
    Ref<Image> Card;
    Ref<IntTextValue> cardsAmountText;

    void Initialize(bool shouldShow, int cardAmount, Sprite* cardVisual);
};
class CardInfoCashPack : public CardInfoBase {
public:
    Ref<IntTextValue> cashPackAmount;

    void Initialize(bool shouldShow, int amount);
};
class CardInfoDefault : public CardInfoBase {
public:
    Ref<IntTextValue> defaultText;
    Ref<SceneObject> CashIcon, GemIcon;

    void Initialize(bool shouldShow, const std::string& text, bool showGem, bool showCash);
};
class CardInfoProgress : public CardInfoBase {
public:
    Ref<Label> progressText;
    Ref<SceneObject> UpgradeCard, UpgradeAvailableText;
    Ref<Image> UpgradeBackground;

    void Initialize(bool shouldShow, Color backColor, int current, int max);
};

class CardsHelper : public Component {
public:
    Vector3 FingerPos, Position4to3, Position3to2, IphoneXPosition;
    Ref<SceneObject> TapToOpenFinger, AspectRatioPivotPoint;

    void Initialize();
    void ShowFinger();
    void HideFinger();
};
class CaseHelper : public Component {
public:
    bool ShouldShow = false, isHidingarrow = false;
    float waitingTime = 1;
    Ref<SceneObject> TapToOpenText, TapToOpenFinger;
    Ref<CanvasGroup> tutorialGroup;

    void OnFrame() override;
    void OnInitialize();
    void OnClick();
    void OnLastClick();
};

// ---- Windows about chests

class UIWindowChests : public UIWindow {
public:
    List<Ref<ChestWindowItem>> currentChestList;
    Ref<UIRect> holderChest;
    Ref<SceneObject> smallChestHolder;
    float delay = 0;

    using UIWindow::Open;
    void Open(ChestType forceShow);
    void OnInit();
    void Refresh();
    void Close() override;
};

class UIWindowChestsQuick : public UIWindow {
public:
    Ref<SceneObject> chestPrefab, chestHolder;

    List<Ref<UIButtonQuickChest>> actualChests;
    bool isInit = false;

    void Open() override;
    void OnInitChestBaseData();
    void OnUpdateChestExtraValues();
};

class UIPopupShopChestBuy : public UIWindow {
public:
    Ref<UIBriefcaseThemeReferences> _themeRefs;
    Ref<Image> _chestImage;
    Ref<Label> _name, _description;
    Ref<SceneObject> _itemParent;
    Ref<Label> _itemAmount;
    Ref<UIBasicItem> _item;

    Ref<ChestData> _data;
    List<Ref<UIBasicItem>> _intantiatedItems;

    using UIWindow::Open;
    void Open(NewShopItem* item, std::function<void(bool)> callback);
    void Open(ChestData* data, std::function<void(bool)> callback);
    void OpenChanceInfo();
};

class UIPopupShopItemBuy : public UIWindow {
public:
    Ref<Label> textPrice;
    Ref<SceneObject> holderType;
    Ref<Label> textHeader;
    Ref<Image> currency;
    Ref<InventoryItemVisual> inventoryVisual;

    std::function<void(bool)> onCallback;

    using UIWindow::Open;
    void Open(NewShopItem* item, std::function<void(bool)> callback);
    void OnButtonBuy();
    void Close() override;
};
