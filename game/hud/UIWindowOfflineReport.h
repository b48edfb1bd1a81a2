#pragma once
#include "game/ui/windows/UIWindow.h"

class UIOfflineVisitor;
struct OfflineVisitor;

// What happened while the player was away.
class UIOfflineReportView : public UIView {
public:
    Ref<Label> pointsText;
    Ref<UIOfflineVisitor> visitorTemplate;
    Color powerPositiveColor = Color::White;
    Color powerNegativeColor = Color::White;

    void OnBtnCloseClicked();
    void OnOpen() override;
};

class UIWindowOfflineReport : public UIWindow {
public:
    UIWindowOfflineReport() { viewAssetPath = "ui/hud/UIOfflineReportView"; }
};

// Who attacked the base while the player was away.
class UIOfflineVisitor : public Component {
public:
    Ref<Label> hqLevel;
    Ref<Image> avatar, defenceIcon, shadow;
    Ref<Label> attackerName, attackerFamily;
    Color familyColor = Color::White;
    Ref<Label> cashLost, serumLost, percentage, defenceStatus, powerStolen;
    Ref<SceneObject> noFamily, hasFamily;
    Color positive = Color::White, negative = Color::White;
    List<Ref<SceneObject>> stars;
    Color lost = Color::White, won = Color::White;
    Shared<OfflineVisitor> visitor;

    void OnInit(const Shared<OfflineVisitor>& data);
    void OnBtnInfoClicked();
};
