/*
 * Declares the dialogs for buying, listing and confirming a trade, each as a window and a view.
 * The window keeps what the caller passed in, namely the item, the callback and any texts, while
 * the view keeps the widgets and its own reference to the item. Opening goes through a method of
 * an existing window object, which gives back a window pointer.
 */
#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

// Used only behind Ref, so the names suffice. UIWindow.h has to be included in full because
// classes here derive from its types.
class LayoutGroupFix;
class UIGameButton;
class UISpriteLoader;

// Buying a listed item.
class UIWindowBuyNFTItem : public UIWindow {
public:
    enum class Type { Buy = 0, MakeOffer = 1 };
    // Starts as an empty item and not as null, so it can be read before the window has been given
    // one. The views' itemData has no such start and is null until it is set.
    Shared<MarketPlaceItemData> ItemData = New<MarketPlaceItemData>();
    Type PopupType = Type::Buy;
    // May be empty. Calling an empty std::function throws std::bad_function_call, so it has to be
    // tested before a call.
    std::function<void()> OnBuySuccess;

    UIWindowBuyNFTItem* TryOpenWithData(const Shared<MarketPlaceItemData>& itemData, Type popupType,
                                        std::function<void()> onBuySuccess);
};

class PopupBuyNFTItem : public UIView {
public:
    Ref<Label> titlePopup, txtListingPrice, txtWalletBalance, txtItemName, txtFeeRuby;
    // A list, since this dialog can show the sapphire fee in several labels; the listing dialog
    // has a single one.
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
    // A whole number in 64 bits: fractions of a price have no place here.
    int64_t finalPrice = 0;

    void OnOpen() override;
    void OnClickBuy();
    void ShowFeeTooltip();
};

// Offering an item for sale.
class UIWindowListForSale : public UIWindow {
public:
    Shared<MarketPlaceItemData> ItemData = New<MarketPlaceItemData>();
    std::function<void()> OnListForSaleSuccess;

    UIWindowListForSale* TryOpenWithData(const Shared<MarketPlaceItemData>& itemData,
                                         std::function<void()> onListForSaleSuccess);
};

class PopupListForSale : public UIView {
public:
    Ref<Label> txtPrice, txtWalletBalance, txtItemName, txtTotalPrice, txtFeeRuby, txtFeeSapphire;
    Ref<TextInput> inputPrice;
    Ref<UIGameButton> btnListForSale;
    // Only the position tells the choices apart, so the order in the scene must stay as it is.
    List<Ref<Toggle>> toggles;  // without end, 7 days, 30 days
    Ref<UISpriteLoader> iconItem;
    Ref<ColorThemeItem> color, theme;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;
    Ref<LayoutGroupFix> layoutGroupFix;
    Shared<MarketPlaceItemData> itemData;
    bool isListingSuccess = false;

    void OnOpen() override;
    void OnClickListForSale();
};

// Stands outside the window class because the window and its view both have a member of this type.
enum class ConfirmMarketplaceType { Normal = 0, ProcessingBuy = 1, CautionConsumable = 2 };

// Yes or no, with the item shown.
class UIWindowConfirmMarketplace : public UIWindow {
public:
    ConfirmMarketplaceType Type = ConfirmMarketplaceType::Normal;
    std::string Title;
    List<std::string> Description;
    std::string Yes, No;
    // Null until an item is given, unlike ItemData in the other two windows, so test it before
    // reading.
    Shared<MarketPlaceItemData> MarketItem;
    // One callback with a bool serves both answers, so there is no separate one for each button.
    std::function<void(bool)> ResponseCallback;
    bool ForcHideCheckbox = false;  // the box shows only when this is true

    // The two button texts are neighbours of the same type: swapping them compiles without a word
    // and exchanges the labels.
    UIWindowConfirmMarketplace* OpenWithData(ConfirmMarketplaceType type, const std::string& title,
                                             const List<std::string>& description, const std::string& yes,
                                             const std::string& no, const Shared<MarketPlaceItemData>& data,
                                             std::function<void(bool)> responseCallback, bool forceHideCheckbox);
};

class PopupConfirmMarketPlace : public UIView {
public:
    Ref<Label> txtTitle;
    List<Ref<Label>> listTxtContent;
    Ref<Label> txtYes, txtNo;
    Ref<UIGameButton> btnYes, btnNo;
    Ref<Toggle> checkBox;
    Ref<Image> icon;
    Ref<SceneObject> processing, marketItem;
    Ref<LayoutGroupFix> layoutGroupFix;
    Ref<Label> txtName;
    Ref<ColorThemeItem> colorObj, themeObj;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;
    Ref<UISpriteLoader> avatarItem;
    // The view's own value, separate from the window's Type; both start as Normal.
    ConfirmMarketplaceType type = ConfirmMarketplaceType::Normal;
    Shared<MarketPlaceItemData> itemData;

    void OnOpen() override;
    void OnYes();
    void OnNo();
};
