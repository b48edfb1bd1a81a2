#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class LayoutGroupFix;
class UIGameButton;
class UISpriteLoader;

enum class ConfirmMarketplaceType { Normal = 0, ProcessingBuy = 1, CautionConsumable = 2 };

// Yes or no, with the item shown.
class UIWindowConfirmMarketplace : public UIWindow {
public:
    ConfirmMarketplaceType Type = ConfirmMarketplaceType::Normal;
    std::string Title;
    List<std::string> Description;
    std::string Yes, No;
    Shared<MarketPlaceItemData> MarketItem;
    std::function<void(bool)> ResponseCallback;
    bool ForcHideCheckbox = false;  // the box shows only when this is true

    UIWindowConfirmMarketplace() { viewAssetPath = "ui/market/PopupConfirmMarketPlace"; }
    Ptr<UIWindowConfirmMarketplace> OpenWithData(ConfirmMarketplaceType type, const std::string& title,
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
    ConfirmMarketplaceType type = ConfirmMarketplaceType::Normal;
    Shared<MarketPlaceItemData> itemData;

    void OnOpen() override;
    void OnYes();
    void OnNo();
};
