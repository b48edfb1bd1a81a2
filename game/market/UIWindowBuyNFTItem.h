#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class LayoutGroupFix;
class UIGameButton;
class UISpriteLoader;

// Buying a listed item.
class UIWindowBuyNFTItem : public UIWindow {
public:
    enum class Type { Buy = 0, MakeOffer = 1 };
    UIWindowBuyNFTItem() { viewAssetPath = "ui/market/PopupBuyNFTItem"; }
    Shared<MarketPlaceItemData> ItemData = New<MarketPlaceItemData>();
    Type PopupType = Type::Buy;
    std::function<void()> OnBuySuccess;

    Ptr<UIWindowBuyNFTItem> TryOpenWithData(const Shared<MarketPlaceItemData>& itemData, Type popupType,
                                            std::function<void()> onBuySuccess);
};

class PopupBuyNFTItem : public UIView {
public:
    Ref<Label> titlePopup, txtListingPrice, txtWalletBalance, txtItemName, txtFeeRuby;
    List<Ref<Label>> txtFeeSapphire;
    Ref<Label> txtUsername, txtBtnPrice;
    Ref<UISpriteLoader> iconItem;
    Ref<Image> iconAvatar;
    Ref<ColorThemeItem> color, theme;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;
    Ref<LayoutGroupFix> layoutGroupFix;
    Ref<SceneObject> tooltipTradingFee, buyPanel;
    Ref<UIGameButton> btnBuy;
    Ref<SceneObject> makeOfferPanel;
    Ref<TextInput> inputPrice;
    Ref<UIGameButton> btnMakeOffer;
    List<Ref<Toggle>> toggles;
    Shared<MarketPlaceItemData> itemData;
    int64_t finalPrice = 0;

    void OnOpen() override;
    void OnClickBuy();
    void ShowFeeTooltip();
};
