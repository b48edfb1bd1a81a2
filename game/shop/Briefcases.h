#pragma once
#include "engine/platform/Store.h"
#include "game/Game.h"

class ChestData;
class SimpleUITimer;
class UIEffectRenderImage;
class UIGameButton;
class UIItemWheel;
enum class ShopBriefcaseThemeType;
struct HandledNetworkResponse;
struct ShopPacks_Item;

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
    void Init(Ptr<ChestData> chest);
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
