#pragma once
#include "game/market/MarketBadges.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

enum class ConfirmMarketplaceType { Normal = 0, ProcessingBuy = 1, CautionConsumable = 2 };

// Yes or no, with the item shown. A kind of question that the player silenced is answered with yes at once.
class UIWindowConfirmMarketplace : public UIWindow {
public:
    ConfirmMarketplaceType Type = ConfirmMarketplaceType::Normal;
    std::string Title;
    List<std::string> Description;
    std::string Yes, No;
    Shared<MarketPlaceItemData> MarketItem;
    std::function<void(bool)> ResponseCallback;
    bool ForcHideCheckbox = false;  // the box shows only when this is true

    UIWindowConfirmMarketplace() {
        viewAssetPath = "ui/market/PopupConfirmMarketPlace";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    Ptr<UIWindowConfirmMarketplace> OpenWithData(ConfirmMarketplaceType type, const std::string& title,
                                                 const List<std::string>& description, const std::string& yes,
                                                 const std::string& no, const Shared<MarketPlaceItemData>& data,
                                                 std::function<void(bool)> responseCallback, bool forceHideCheckbox);
    bool GoBack() override;  // however the player leaves it: no
};

class PopupConfirmMarketPlace : public UIView {
public:
    Ref<Label> txtTitle, txtContent, txtYes, txtNo;
    Ref<UIGameButton> btnNo;
    Ref<Toggle> checkBox;
    Ref<SceneObject> caution, processing;
    Ref<MarketItemInfo> marketItem;

    void OnOpen() override;
    void Back() override { Answer(false); }
    void OnYes() { Answer(true); }
    void OnNo() { Answer(false); }

private:
    void Answer(bool yes);
};
