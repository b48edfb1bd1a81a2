#pragma once
#include "game/ui/hud/WorldBaseUI.h"

class NotificationTarget;
class ScreenEdgeGlow;
class SimpleUITimer;
class UIBoosterList;
class UIGameAchievements;
class UIHomeExtraButtons;
class UIMiniPopupNewMessage;
class UIPackIcon;
class UIQuickChat;
class UIResourceText;

// The display of the player's own base, and the hub from which its buttons open the game's features.
class HomeUI : public WorldBaseUI {
public:
    static bool socialSubNotifAdded;

    Ref<UIQuickChat> _quickChat;
    Ref<UIHomeExtraButtons> _extraButtons;
    Ref<SceneObject> _offerHolder, _messageHolder;
    Ref<UIGameAchievements> gameAchievementButton;
    Ref<UIMiniPopupNewMessage> newMessage;
    Ref<UIResourceText> moneyText, energyText, goldText;
    Ref<UIPackIcon> rechargeEventIcon;
    Ref<UIBoosterList> boosterList;
    Ref<UIGameButton> newPlayerEventButton;
    Ref<SimpleUITimer> newPlayerEventTimer;
    Ref<NotificationTarget> jobNotif;
    Ref<UIGameButton> EventCenterButton, VipButton, GemShopButton;
    Ref<ScreenEdgeGlow> dockEdgeIndicator, newsEdgeIndicator, casinoEdgeIndicator, allianceWar,
        holidayEventEdgeIndicator;
    Ref<SceneObject> socialSubscriptions;
    Ref<SceneObject> offerPacksParent;
    List<Ref<UIPackIcon>> offerPackList;
    Ref<UIPackIcon> offerPackPrefab;
    Ref<Label> miniChatText;
    Ref<ScrollView> miniChatScroll;
    Ref<UIRect> shieldIcon, engineersIcon, coinIcon, oilIcon, rubyIcon;
    bool didGoFastAttack = false;

    // Gets the element id of every accepted press.
    void OnButtonPressed(const std::string& id);
};
