#include "game/ui/windows/InfoWindows.h"

#include "game/ui/widgets/UIGameButton.h"

ENUM(UIWindowInfoPopup_Type, Default, Network, AnotherDeviceLogged, StorageOverload, UpgradeConfirmation,
     ShieldProtection)
FIELDS(UIWindowInfoPopup, BASE(UIWindow))
FIELDS(UIWindowInfoFullscreen, BASE(UIWindow))
FIELDS(UIWindowGeneric, BASE(UIWindow))
FIELDS(UITabbedWindow, BASE(UIWindow), TabsList, AllTabs)
OPERATIONS(UITabbedWindow, OnTabSelected)

void UIWindowInfoPopup::Initialize(const std::string& title, const std::string& info,
                                   std::function<void()> doneCallback, std::function<void()> closeCallback, Type type,
                                   int theme) {
    UNBUILT;
}
void UIWindowInfoPopup::SetUpgradeCost(int cost, const std::string& resourceType) {
    UNBUILT;
}
void UIWindowInfoPopup::Close() {
    UNBUILT;
}

void UIWindowInfoFullscreen::Open(const std::string& title, const std::string& description,
                                  const std::string& description2, const std::string& imageId) {
    UNBUILT;
}

void UIWindowGeneric::InitGeneric(std::function<void(UIView*)> onOpen, std::function<void(UIView*)> onClose) {
    UNBUILT;
}
void UIWindowGeneric::InitView(UIView* view) {
    UNBUILT;
}
void UIWindowGeneric::Close() {
    UNBUILT;
}

void UITabbedWindow::OnTabSelected(UIGameButton* button) {
    UNBUILT;
}
void UITabbedWindow::OnCreated() {
    UNBUILT;
}
void UITabbedWindow::Open() {
    UNBUILT;
}
