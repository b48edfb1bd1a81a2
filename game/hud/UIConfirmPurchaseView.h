#pragma once
#include "game/ui/windows/UIView.h"

enum class ResourceType;

// An amount of a resource with its picture, in the resource's colour.
class UIResourceView : public Component {
public:
    Ref<Image> _imgIcon;
    Ref<Label> _txtValue, _txtTitle;

    void SetResource(ResourceType type, const std::string& value);
    void SetTextInAppPurchase(const std::string& value);
};

// What is bought, and for what.
class UIConfirmPurchaseView : public UIView {
public:
    Ref<Label> _headerText, _descriptionText;
    Ref<UIResourceView> _receiveResource, _costResource;
    Ref<SceneObject> _noCostResource, _goToArmory;

    void OnOpen() override;
    void OnButtonAccept();
    void OnButtonDecline();

private:
    void ShowRows(bool received, bool cost, bool free, bool toArmory);
};

namespace Velmo {
class UIConfirmPurchaseArmoryGoldOilPopupView : public UIView {
public:
    Ref<Label> txtReward;
    Ref<Image> iconReward;

    void OnOpen() override;
};
}  // namespace Velmo
