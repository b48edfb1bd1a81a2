/*
 * Declares the confirmation window, its view, the row that shows one resource, and the small
 * records that carry a question. A caller uses one of the TryOpen methods, which fill the window's
 * public fields; the view reads them when it opens. The buttons run from the view to the window,
 * where Answer calls the callback. A default record means nothing is received or paid, and that is
 * how the view tells which rows to show.
 */
#pragma once
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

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
    Ref<UIGameButton> _usePacks;  // what lacks may lie in the inventory

    void OnOpen() override;
    void OnButtonAccept();
    void OnButtonDecline();
    void OnButtonPacks();

private:
    void ShowRows(bool received, bool cost, bool free, bool toArmory);
};

// Left at its defaults it stands for nothing, so {} as a cost makes a purchase free.
struct ResourceAmount {
    ResourceType type = ResourceType::Cash;
    int amount = 0;

    // Cash 0 is nothing, but Gold 0 and Cash 5 are not.
    bool IsNothing() const { return type == ResourceType::Cash && amount == 0; }
};
struct ResourceText {
    ResourceType type = ResourceType::Cash;
    std::string text;

    // Both parts must be at their defaults: an empty text with another resource type still counts
    // as something.
    bool IsNothing() const { return type == ResourceType::Cash && text.empty(); }
};
struct StorePrice {
    ResourceType type = ResourceType::Cash;
    // The price is text to be shown as it is, such as "€4.99", and is never calculated with.
    std::string productId, price;
};

// Asks before anything is bought: what the player gets, and what it costs.
class UIWindowConfirmPurchase : public UIWindow {
public:
    std::string _headerText, _descriptionText;
    // What the player gets, or in the armory form the price that the player lacks.
    ResourceAmount _received;
    // Read only in the plain form, and only while _received is nothing.
    ResourceText _receivedStr;
    ResourceAmount _cost;
    StorePrice _inAppPurchasePriceCost;
    // Holds the callback until the answer. Answer empties it before calling it.
    std::function<void(bool)> _responseCallback;
    // The methods below set at most one of these; with neither, the view shows the plain form.
    bool _isInAppPurchase = false, _isGoToArmory = false;

    UIWindowConfirmPurchase();
    Ptr<UIWindowConfirmPurchase> TryOpenNoneIAP(const std::string& title, const std::string& description,
                                                const ResourceAmount& received, const ResourceAmount& cost,
                                                std::function<void(bool)> responseCallback);
    // For goods that a number can't describe, such as a duration. Name the type of the received
    // value: a bare {} would fit both overloads and not compile.
    Ptr<UIWindowConfirmPurchase> TryOpenNoneIAP(const std::string& title, const std::string& description,
                                                const ResourceText& received, const ResourceAmount& cost,
                                                std::function<void(bool)> responseCallback);
    Ptr<UIWindowConfirmPurchase> TryOpen(const std::string& title, const std::string& description,
                                         const ResourceAmount& received, const StorePrice& inAppPurchasePriceCost,
                                         std::function<void(bool)> responseCallback);
    Ptr<UIWindowConfirmPurchase> TryOpenGoToArmory(const std::string& title, const std::string& description,
                                                   const ResourceAmount& received,
                                                   std::function<void(bool)> responseCallback);
    void OnButtonAccept() { Answer(true); }
    void OnButtonDecline() { Answer(false); }
    void OnButtonPacks();

private:
    Ptr<UIWindowConfirmPurchase> Ask(const std::string& title, const std::string& description,
                                     std::function<void(bool)> responseCallback, bool fromStore, bool goToArmory);
    void Answer(bool yes);
};
