/*
 * The base of all hovering popups, the arrows they share and the container through which they are
 * found. A caller asks HoveringPopups for a kind, fills it and opens it at a point in pixels with
 * a wanted side. The popup may take another side if there is no room, and tells the arrows.
 * HoveringPopups also holds the canvas rectangle and the tint, so it has to be created before any
 * popup opens.
 */
#pragma once
#include "game/Game.h"

class HoveringPopupArrows;

// The side of a popup that is put on its target.
enum class PivotPosition {
    // No side at all: the popup grows towards the middle of the screen and has no arrow. The
    // numbers of all sides are used as indices, so they must stay without gaps.
    center = 0,
    left = 1,
    right = 2,
    top = 3,
    bottom = 4,
    // Placed exactly like `bottom`, but with a number of its own and so another arrow.
    bottomCenter = 5,
    // The top left corner points at the target, and the popup stands to the right of it.
    topLeft = 6,
    // The target lies at 89% of the width, so most of the popup is to its left; it stands above,
    // and topRight below.
    bottomRight = 7,
    topRight = 8,
    // Like `bottom`, but without the distance of 50 units.
    mouseBottomCenter = 9
};

// A small panel of information beside what was touched. A touch anywhere else closes it.
//
//     HoveringPopups::BasicInfo()->Init(title, text)->Open(HoveringPopups::Touch(), PivotPosition::top);
class HoveringPopup : public BaseBehaviour {
public:
    // Read at the end of the frame, when the popup begins to fade in or out.
    bool _showBackgroundTint = false;
    // Closes without a fade, within the call of Close.
    bool _instantClose = false;
    // The strongest of the three switches for the place: no placing, no change of the arrows and
    // no push back onto the screen.
    bool dontChangePosition = false;
    Ref<SceneObject> _content;
    // Keeps the wanted side and skips the corrections; Open sets it anew each time.
    bool _forceToPivot = false;
    // The target in pixels, not the place of the popup itself.
    Vector3 _position;
    bool _showPopupArrows = true;
    Ref<CanvasGroup> cgroup;
    // Place then leaves the rectangle alone but still sees to the arrows. OpenWithStaticPosition
    // sets it.
    bool ignorePosition = false;
    // False as soon as Close is called, while the popup may still be seen fading out.
    bool IsOpen = false;
    Ref<UIRect> _rectTransform;

    void OnFrame() override;
    virtual void Open(const Vector3& position, PivotPosition pivotPosition = PivotPosition::center,
                      bool forceToPivot = false, bool showArrows = true);
    virtual void OpenWithStaticPosition();
    virtual void Close();

    // Started by Open with true and by Close with false; it does nothing if IsOpen says otherwise
    // by the end of the frame.
    Routine ToggleHolderVisibility(bool active);
    void OnCreated() override;

private:
    void Place(PivotPosition side);
    bool LeavesScreen(PivotPosition side) const;
    void MoveToFreeSide();
    void KeepOnScreen();

    // The side in use, which can differ from the one asked for. MoveToFreeSide starts from it.
    PivotPosition side_ = PivotPosition::center;
};

// The arrows from a popup to its target, one for each side.
class HoveringPopupArrows : public Component {
public:
    List<Ref<SceneObject>> _arrows;  // by pivot, from `left` on
    List<Ref<Image>> _arrowsLightBackgorund;
    Ref<CanvasGroup> _cG;
    Ref<UIRect> _rT;

    void Show(Ptr<UIRect> rect, PivotPosition arrow);
    void Hide();
    void SetArrowBackgroundLight(bool state);
    void OnCreated() override { SetArrowBackgroundLight(false); }
};

// Has no data and no behaviour of its own; all it can tell is that an object carries it.
class HoverPoint : public Component {};

class HoveringAllianceShowdown;
class HoveringAttachmentInfo;
class HoveringAttackCost;
class HoveringBasicInfo;
class HoveringBasicInfoAlt;
class HoveringBasicItemInfo;
class HoveringBattleLogReplay;
class HoveringBattleLogUser;
class HoveringBonusInfo;
class HoveringBountyLoot;
class HoveringDefenseEventRefill;
class HoveringDropChances;
class HoveringEngineersInfo;
class HoveringFamilyAdministration;
class HoveringFamilyOptions;
class HoveringFamilyShopItem;
class HoveringGunsmithCoins;
class HoveringHeroAbility;
class HoveringHeroAbilityVideo;
class HoveringInventoryQuickView;
class HoveringJobRewardsInfo;
class HoveringMainResourceInfo;
class HoveringMessage;
class HoveringPossibleRewards;
class HoveringRankPrivalagies;
class HoveringReplayOptions;
class HoveringRequirementResources;
class HoveringRubyResourceInfo;
class HoveringStats;
class HoveringTroopDonations;
class HoveringUpgradeLevels;
class HoveringUseAmount;
class HoveringUserInfo;
class HoveringVipChestInfo;
class HoveringVipInfo;

// All popups of the game stand below this one; each kind is found by its name here. None is made by asking.
class HoveringPopups : public BaseBehaviour {
public:
    // Null until the container is created, and then the lookups below return null.
    static inline Ref<HoveringPopups> instance;
    // The size of the canvas, against which pixels are converted into canvas units.
    static inline Ref<UIRect> Rect;

    Ref<HoveringPopupArrows> _arrows;
    Ref<CanvasGroup> _background;

    // The names do not always follow the classes: HeroAbilityInfo finds HoveringHeroAbility, and
    // VipInfoPop finds HoveringVipInfo.
    static Ptr<HoveringBasicInfo> BasicInfo();
    static Ptr<HoveringBasicInfoAlt> BasicInfoAlt();
    static Ptr<HoveringUserInfo> User();
    static Ptr<HoveringBattleLogUser> BattleLogUser();
    static Ptr<HoveringBattleLogReplay> BattleLogReplay();
    static Ptr<HoveringMessage> Message();
    static Ptr<HoveringReplayOptions> ReplayOptions();
    static Ptr<HoveringFamilyAdministration> FamilyAdministration();
    static Ptr<HoveringFamilyOptions> FamilyOptions();
    static Ptr<HoveringRankPrivalagies> RankPrivalagies();
    static Ptr<HoveringBonusInfo> BonusInfo();
    static Ptr<HoveringVipInfo> VipInfoPop();
    static Ptr<HoveringVipChestInfo> VipChestInfo();
    static Ptr<HoveringMainResourceInfo> MainResourceInfo();
    static Ptr<HoveringRubyResourceInfo> RubyResourceInfo();
    static Ptr<HoveringTroopDonations> TroopDonations();
    static Ptr<HoveringHeroAbility> HeroAbilityInfo();
    static Ptr<HoveringHeroAbilityVideo> HeroAbilityInfoVideo();
    static Ptr<HoveringPossibleRewards> PossibleRewards();
    static Ptr<HoveringDropChances> DropChances();
    static Ptr<HoveringJobRewardsInfo> JobRewardsInfo();
    static Ptr<HoveringBountyLoot> BountyLoot();
    static Ptr<HoveringUpgradeLevels> UpgradeLevels();
    static Ptr<HoveringGunsmithCoins> GunsmithCoins();
    static Ptr<HoveringUseAmount> UseAmount();
    static Ptr<HoveringDefenseEventRefill> DefenseEventRefill();
    static Ptr<HoveringAttackCost> AttackCostInfo();
    static Ptr<HoveringRequirementResources> RequirementResources();
    static Ptr<HoveringInventoryQuickView> InventoryQuickView();
    static Ptr<HoveringAttachmentInfo> Attachment();
    static Ptr<HoveringBasicItemInfo> BasicItem();
    static Ptr<HoveringFamilyShopItem> FamilyShopInfo();
    static Ptr<HoveringStats> Stats();
    static Ptr<HoveringAllianceShowdown> AllianceShowdown();
    static Ptr<HoveringEngineersInfo> EngineerInfo();

    static Vector3 Touch();                          // where the finger is
    static Vector3 MiddleOf(Ptr<Component> widget);  // where something on the screen is
    static Vector3 MiddleOf(Ptr<SceneObject> widget);
    static void CloseAll();
    // A member that can be bound to this object as the listener for a turned screen; it closes all
    // popups, not the container.
    void Close() { CloseAll(); }
    static void ToggleBackgroundTint(bool active);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};
