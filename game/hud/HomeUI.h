/*
 * Declares the class behind the home display: references to its texts, buttons and icons, the
 * functions that open features and those that refresh what is shown. Presses come in through
 * OnButtonPressed with an id, or straight through one of the opening functions. Fixed panels are
 * found by type among the Elements, whereas offer icons are made at run time and kept in
 * offerPackList.
 */
#pragma once
#include "game/ui/hud/WorldBaseUI.h"

class NotificationTarget;
class ScreenEdgeGlow;
class SimpleUITimer;
class UIBigEvent;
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
    static inline Session<bool> socialSubNotifAdded = false;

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
    Ref<UIBigEvent> bigEventButton;
    Ref<NotificationTarget> jobNotif;
    Ref<UIGameButton> EventCenterButton, VipButton, GemShopButton;
    Ref<ScreenEdgeGlow> dockEdgeIndicator, newsEdgeIndicator, casinoEdgeIndicator, allianceWar,
        holidayEventEdgeIndicator;
    Ref<SceneObject> socialSubscriptions;
    // Holds at most one icon for each pack id, which AddPack ensures. The holder is visible
    // exactly while SetOfferHolderState finds something in here.
    List<Ref<UIPackIcon>> offerPackList;
    // The pattern for the icons above; it is copied and never added to the list itself.
    Ref<UIPackIcon> offerPackPrefab;
    Ref<Label> miniChatText;
    Ref<ScrollView> miniChatScroll;
    Ref<UIRect> shieldIcon, engineersIcon, coinIcon, oilIcon, rubyIcon;
    List<Ref<CanvasGroup>> upperPanels;  // over which the bar of resources may lie
    bool didGoFastAttack = false;

    Ptr<UIQuickChat> QuickChat() const { return _quickChat; }
    bool ExtraButtonsVisible() const;
    // True on buttons that are already out folds them back once they have grown to full size;
    // false only folds.
    void ShowExtraButtons(bool shown);

    // Gets the element id of every accepted press.
    void OnButtonPressed(const std::string& id);
    void OpenRubyMarketPlace();
    void OpenBattlePass();
    void OpenBattleLog();
    void OpenBulletinBoard();
    void OpenNews();
    void OpenUpgrades();
    void OpenFamily();
    void OpenStore() {}
    void OpenFeedback();
    void OnSocialSubscriptions();
    void OpenInventory();
    void OpenLeaderboard();
    void OpenLeagues();
    void OpenDailyChallenge();
    void OpenLayoutEditor();
    void OpenBigEvent();
    void OpenTogetherWeRise();
    void OpenEventCenter();
    void OpenChat();
    void OpenRodoVadavezuri();
    // Needs no home screen, being static. The function passed in runs after the scene has loaded,
    // and not at all if it is loaded already or the tutorial doesn't allow it.
    static void ShowHeroes(std::function<void()> open);  // on their stage, which is a scene of its own
    void AddSaphire();
    void AddEngineer();
    void AddShield();
    void ShowMoneyInfo();
    void ShowEnergyInfo();
    void ShowRubyInfo();

    void OnRefreshForce();
    void ManageButtonStates();
    void OnManageSocialSubscriptions();
    void OnManagerRechargePack();
    void OnScreenOrientationChanged() { FadeInHomeInstant(false); }
    void SetMiniChatText(const std::string& text);
    // The first panel of that type.
    template <class T>
    Ptr<T> GetElement() const {
        // Goes through the elements in their order and stops at the first match, so a second panel
        // of the same type isn't reached. The result is null if there is none.
        for (auto& element : Elements)
            if (T* found = As<T>(element)) return found;
        return nullptr;
    }
    void AddPack(const std::string& packId);  // once
    // Rebuilds all icons from the player's packs, so the icon of a pack that is gone vanishes too.
    void OnRefreshPacks();
    // Hides the recharge icon as well, whatever the id.
    void RemovePack(const std::string& packageId);

    void ToggleExtraButtons() {}
    void HideExtraButtons(bool ignoreChat = false) {}
    void SetQuickChatState(bool active) {}
    void SetBottomButtonsVisibility(bool visible) {}
    void OnCityButtonPressed() {}
    void OnRechargeTmerEnded() {}
    void OnEnabled() override;
    void OnDisabled() override;

private:
    // A member function, since OnDisabled has to name the same target for removal that OnEnabled
    // has added.
    void InviteToChat();
    void SetOfferHolderState();
};
