/*
 * Declares the popup for family gifts: a window, its view, and the bar that stands for one gift in
 * the view's list. The window and the view declare several methods under the same names, but the
 * view has the widgets, the point counters and the list of bars, while the window adds only a
 * session flag. The two small reward components at the end stand apart from these types.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// These types appear here only behind Ref, Shared or a reference, so forward declarations are
// enough. Code that touches their members has to include their own headers.
class Global_Item;
class UIGameButton;
class UIProgress;
struct GiftItemData;
struct GiftItemRewardData;
struct HandledNetworkResponse;

struct FamilyGiftBar_GiftClaimData {
    List<Shared<GiftItemRewardData>> items;
    int giftPoints = 0, specialGiftPoints = 0;
    std::string specialGiftItemId;
};
class FamilyGiftBar : public Component {
public:
    using GiftClaimData = FamilyGiftBar_GiftClaimData;

    Ref<Label> Name, Desc, giftPoints, giftSpecialPoints;
    Ref<SceneObject> giftExpired, giftTimeExpHolder;
    Ref<Label> giftTimeExpValue;
    Ref<UIGameButton> actionButton;
    Ref<Label> actionText;
    Ref<Global_Item> itemVisual;

    Shared<GiftItemData> currentData;
    // Starts at -1, which keeps a bar that has had no state assigned apart from one in state 0.
    int CurrentState = -1;
    double timeTillExp = 0;  // seconds
    int lastSecondCurrent = 0, lastSavedSecond = 0;

    void OnInit(const Shared<GiftItemData>& dataToAssign);
    void OnFrame() override;
    void OnClaimGift();
    void OnManageGiftState(int state, bool save);
    void OnSetRewardIcon(const std::string& rewardID, int amount);
    void OnSetGiftIcon(const std::string& type);
};

class UIPopupFamilyGifts : public UIWindow {
public:
    static Session<bool> ignoreGiftShow;  // the next data changes no list

    UIPopupFamilyGifts() { viewAssetPath = "ui/alliance/UIFamilyGiftsView"; }
    void Open() override;
    void RefreshForChanges() override;
    void OnInitGiftData();
    void OnShowGifts();
    void OnNewGiftReceived(const Shared<GiftItemData>& data);
    // The arguments come in pairs, ordinary points with their level and then special points with
    // theirs. All four are int, so the compiler accepts a swapped order.
    void OnRecievedMemberPoints(int points, int level, int specialPoints, int specialLevel);
    void OnRecievedReward(int points, int specialPoints, const std::string& newGiftID);
};

struct UIFamilyGiftsView_GiftRemoveResponse {
    List<std::string> removed;
};
class UIFamilyGiftsView : public UIView {
public:
    using GiftRemoveResponse = UIFamilyGiftsView_GiftRemoveResponse;

    Ref<SceneObject> holderNothing, holderGifts;
    Ref<Label> specialGiftName;
    Ref<Image> specialGiftIcon, specialGiftIconSecond;
    Ref<UIProgress> specialGiftProgress;
    Ref<Label> specialGiftReset;
    Ref<FamilyGiftBar> giftTemplate;
    Ref<SceneObject> giftParent;
    Ref<UIProgress> levelProgress;
    Ref<Image> levelIcon;
    Ref<Label> levelText;

    List<Ref<FamilyGiftBar>> listOfActualGifts;
    int currentPoints = 0, nextPoints = 0, currentLvl = 0;
    int currentSpecialPoints = 0, nextSpecialPoints = 0, currentSpecialLvl = 0;
    // Starts at -1 and not at 0, so a value that was never set can be told from a countdown that
    // has reached zero.
    double resetsAfter = -1;  // seconds
    int lastSecondCurrent = 0, lastSavedSecond = 0;

    void OnFrame() override;
    void OnInitGiftData();
    void SetSpecialGiftIcon(const std::string& itemID);
    void OnRefreshProgressBars();
    void OnNewGiftReceived(const Shared<GiftItemData>& data);
    void OnShowGifts();
    void OnClearCrap();
    void OnSendGifts();
    void OnCleared(HandledNetworkResponse& answer);
    void OnShowHint_Points();
    void OnShowHint_SpecPoints();
    void OnRecievedMemberPoints(int points, int level, int specialPoints, int specialLevel);
    void OnRecievedReward(int points, int specialPoints, const std::string& newGiftID);
};

class ItemFamilyReward : public Component {
public:
    Ref<Image> iconFlag, iconAvatar;
    Ref<SceneObject> FlagAvatar_Flag, FlagAvatar_Avatar, FlagAvatar_Nothing;
    Ref<Label> textGold;
    Ref<SceneObject> FamilyGold_Value, FamilyGold_Nothing;
    Ref<Label> textCash;
    Ref<SceneObject> FamilyCash_Value, FamilyCash_Nothing;
    Ref<Label> textBriefcase;
    Ref<SceneObject> Briefcase_Desc, Briefcase_Nothing;

    // The two flags are independent, which gives four combinations for the three objects
    // FlagAvatar_Flag, FlagAvatar_Avatar and FlagAvatar_Nothing.
    void OnSetFlagAvatar(bool flagActive, bool avatarActive);
    void OnSetGold(int amount);
    void OnSetCash(int amount);
    void OnSetBriefcase(const std::string& value);
    void OnSetEmptyState();
};

class EventRewardSlot : public Component {
public:
    Ref<Image> icon;
    Ref<Label> textAmount, textDesc;

    void OnSetData(const std::string& _amount, const std::string& _desc, Ptr<Sprite> _icon);
};
