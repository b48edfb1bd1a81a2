/*
 * Puts popups beside a point of the screen, fades them in and out, and closes them on a touch
 * elsewhere. Open places a popup at once; ToggleHolderVisibility waits for the end of the frame,
 * looks for a side with room, pushes it back onto the screen and starts the tweens. Close runs the
 * same routine the other way, or hides the content at once. All popups share the arrows, the tint
 * and the canvas rectangle of HoveringPopups, which must exist before one is opened. Targets are
 * given in pixels, places in canvas units.
 */
#include "game/hud/HoveringPopup.h"

#include "engine/input/Input.h"
#include "game/basescreens/processes/HoveringEngineersInfo.h"
#include "game/events/live/HoveringAllianceShowdown.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/HoveringHeroAbility.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/HoveringResources.h"
#include "game/hud/HoveringRewards.h"
#include "game/hud/HoveringVip.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/widgets/LayoutHelpers.h"

namespace {
// Searches anew at every call. The result is null while there is no container, so code that can
// run that early has to check before it chains Init or Open.
template <class T>
Ptr<T> PopupBelow() {
    return HoveringPopups::instance ? HoveringPopups::instance->Object()->GetBelow<T>(true) : nullptr;
}
}  // namespace

// In the order of the enum's numbers, which also index the tables in PlaceOf and Opposite; a new
// side has to be added to all of them.
ENUM(PivotPosition, center, left, right, top, bottom, bottomCenter, topLeft, bottomRight, topRight, mouseBottomCenter)
FIELDS(HoveringPopup, BASE(BaseBehaviour), _showBackgroundTint, _instantClose, dontChangePosition, _content,
       _forceToPivot, _position, _showPopupArrows, cgroup, ignorePosition, IsOpen, _rectTransform)
OPERATIONS(HoveringPopup, OpenWithStaticPosition)
FIELDS(HoveringPopupArrows, _arrows, _arrowsLightBackgorund, _cG, _rT)
OPERATIONS(HoveringPopupArrows, Hide, SetArrowBackgroundLight)
FIELDS(HoveringPopups, BASE(BaseBehaviour), _arrows, _background)
FIELDS(HoverPoint)

// ---- Its place

struct PivotPlace {
    Vector2 pivot, shift;  // parts of the popup; canvas units
};
// Indexed by the number of the side. For `left` the pivot {0, 0.5} puts the middle of the left
// edge on the target, and the shift {50, 0} then moves the popup 50 units to the right, which
// leaves room for the arrow. Since y grows upwards, `top` shifts by -50 and hangs below its
// target.
static PivotPlace PlaceOf(PivotPosition side) {
    static const PivotPlace places[] = {
        {{0.5f, 0.5f}, {}},   {{0, 0.5f}, {50, 0}}, {{1, 0.5f}, {-50, 0}}, {{0.5f, 1}, {0, -50}},  {{0.5f, 0}, {0, 50}},
        {{0.5f, 0}, {0, 50}}, {{0, 1}, {50, 0}},    {{0.89f, 0}, {0, 50}}, {{0.89f, 1}, {0, -50}}, {{0.5f, 0}, {}}};
    // A number outside the table is treated as center; a negative one becomes huge as size_t and
    // ends there too.
    return places[size_t(side) < std::size(places) ? int(side) : 0];
}
// Serves for points and for distances. On a screen 960 pixels wide with a canvas of 1920 units,
// pixel 480 becomes 960. Each axis has its own scale.
static Vector2 CanvasUnits(Vector2 pixels) {
    return {pixels.x * HoveringPopups::Rect->Width() / engine::Input::ScreenSize().x,
            pixels.y * HoveringPopups::Rect->Height() / engine::Input::ScreenSize().y};
}
// Called by Open with the wanted side, and again by MoveToFreeSide if another one fits better.
void HoveringPopup::Place(PivotPosition side) {
    side_ = side;
    Vector2 pixel{_position.x, _position.y}, screen = engine::Input::ScreenSize();
    // With center, a target at 80% of the width gives the pivot 0.8: four fifths of the popup lie
    // to its left and one fifth to its right, so it stays within the screen if it is no wider than
    // that.
    auto place = PlaceOf(side);
    // Without a side it grows towards the middle of the screen.
    if (side == PivotPosition::center) place = {{pixel.x / screen.x, pixel.y / screen.y}, {}};
    if (!ignorePosition) {
        // With both anchors at zero the anchored position counts from the corner where pixel 0, 0
        // lies, so the converted target can be used as it is.
        _rectTransform->SetAnchors({}, {});
        _rectTransform->SetPivot(place.pivot);
        _rectTransform->SetAnchoredPosition(CanvasUnits(pixel) + place.shift);
    }
    // Comes after the popup has its place, because Show copies its pivot and position. The arrows
    // are shared, so a popup without them must hide those of the one before.
    auto arrows = HoveringPopups::instance->_arrows;
    if (!arrows) return;
    if (_showPopupArrows && side != PivotPosition::center)
        arrows->Show(_rectTransform, side);
    else
        arrows->Hide();
}
static PivotPosition Opposite(PivotPosition side) {
    using enum PivotPosition;
    // Not its own inverse: bottom, bottomCenter and mouseBottomCenter all lead to top, and top
    // leads to bottom. There is no range check here, so the side has to be a valid one.
    static const PivotPosition opposites[] = {center, right, left, bottom, top, top, right, topRight, bottomRight, top};
    return opposites[int(side)];
}
// Whether the popup would cover its target if it were moved back onto the screen.
bool HoveringPopup::LeavesScreen(PivotPosition side) const {
    // Everything is in canvas units. Only the direction in which the popup stretches away from its
    // target is looked at; what sticks out sideways can be pushed back by KeepOnScreen without
    // covering the target.
    Vector2 room = HoveringPopups::Rect->Size(), size = _rectTransform->Size(), away = PlaceOf(side).shift;
    Vector2 at = CanvasUnits({_position.x, _position.y}) + away;
    // With a canvas of 1000 units, a target at 900 and a popup of 200, `left` would end at 900 +
    // 50 + 200 = 1150, which is too far.
    if (away.x > 0) return at.x + size.x > room.x;
    if (away.x < 0) return at.x < size.x;
    if (away.y < 0) return at.y < size.y;
    // Upwards, also for mouseBottomCenter, which has no shift. Center never counts as leaving, so
    // it is not exchanged for another side.
    return side != PivotPosition::center && at.y + size.y > room.y;
}
void HoveringPopup::MoveToFreeSide() {
    // The wanted side comes first, then the one across, then below and above. If none has room,
    // the popup stays as it was placed and KeepOnScreen may push it over its target.
    for (auto side : {side_, Opposite(side_), PivotPosition::bottom, PivotPosition::top})
        if (!LeavesScreen(side)) return side == side_ ? void() : Place(side);
}
// Back by as much as it sticks out.
static float Excess(float low, float high, float size) { return low < 0 ? low : std::max(high - size, 0.0f); }
// On a screen of 1000 pixels a popup from 900 to 1060 has an excess of 60 and moves 60 to the
// left; one that starts at -20 has -20 and moves right. One too large for the screen that sticks
// out at its low edge is lined up there. The arrows are not moved along, so they stay at the
// target.
void HoveringPopup::KeepOnScreen() {
    Vector2 screen = engine::Input::ScreenSize();
    auto area = _rectTransform->Area();
    Vector2 low = _rectTransform->LocalToScreen(area.Min()), high = _rectTransform->LocalToScreen(area.Max());
    Vector2 excess{Excess(low.x, high.x, screen.x), Excess(low.y, high.y, screen.y)};
    _rectTransform->SetAnchoredPosition(_rectTransform->AnchoredPosition() - CanvasUnits(excess));
}

// ---- Coming and going

void HoveringPopup::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot, bool showArrows) {
    // Kept in fields, since the routine reads them only at the end of the frame.
    _showPopupArrows = showArrows;
    _forceToPivot = forceToPivot;
    _position = position;
    // Must be set before the routine runs, which gives up if this differs from what it was started
    // for.
    IsOpen = true;
    _content->SetActive(true);
    // The content is active but invisible for the rest of the frame, so it can take its size
    // without being seen at a place that may still change.
    cgroup->SetAlpha(0);
    // Without this neither the popup nor the arrows are touched, and the routine leaves out its
    // corrections too.
    if (!dontChangePosition) Place(pivotPosition);
    StartRoutine(ToggleHolderVisibility(true));
}
// For popups that stand where the scene has them. The zero position is not used for the rectangle,
// and the default side hides the arrows. KeepOnScreen can still move the popup unless
// dontChangePosition is set.
void HoveringPopup::OpenWithStaticPosition() {
    ignorePosition = true;
    Open(Vector3());
}
void HoveringPopup::Close() {
    // From here on OnFrame ignores the popup, and a routine of Open that still waits ends without
    // showing it.
    IsOpen = false;
    if (HoveringPopups::instance->_arrows) HoveringPopups::instance->_arrows->Hide();
    if (!_instantClose) {
        StartRoutine(ToggleHolderVisibility(false));
        return;
    }
    // A fade still running would go on changing what is hidden here. The alpha may stay as it is,
    // since Open starts from 0 again.
    Tweens::Cancel(Object());
    cgroup->SetTouchable(false);
    _content->SetActive(false);
    HoveringPopups::ToggleBackgroundTint(false);
}
// Its size, and so its place, is known at the end of the frame.
Routine HoveringPopup::ToggleHolderVisibility(bool active) {
    constexpr float Time = 0.125f;
    co_await EndOfFrame();
    if (active != IsOpen) co_return;  // it was closed or opened meanwhile
    // With _forceToPivot the popup keeps the side it was asked for, even if part of it is then off
    // the screen.
    if (active && !dontChangePosition && !_forceToPivot) {
        Object()->SetLocalScale(1);  // it closed smaller, and is measured as it will be
        MoveToFreeSide();
        KeepOnScreen();
    }
    Tweens::Cancel(Object());
    // Only after measuring, as the smaller scale would falsify the edges. Closing starts from
    // whatever scale there is.
    if (active) Object()->SetLocalScale(0.9f);
    // Set before the fade, so that the buttons of a closing popup no longer react.
    cgroup->SetTouchable(active);
    // IsOpen is asked again at the end because the popup may have been opened anew during the
    // fade; its content must then stay active.
    Tweens::Alpha(cgroup, active ? 1 : 0, Time).Easing(engine::Ease::SineOut).Unscaled().OnComplete([this] {
        if (!IsOpen) _content->SetActive(false);
    });
    Tweens::Scale(Object(), active ? 1 : 0.9f, Time).Easing(engine::Ease::SineOut).Unscaled();
    if (_showBackgroundTint) HoveringPopups::ToggleBackgroundTint(active);
}

// Lets a running tutorial step hold popups open. Only OnFrame asks this, so a direct Close or
// CloseAll still works.
static bool KeepsOpen() {
    auto story = Tutorial::Dialogue();
    return story && story->IsHappening() && story->currentTutorial()->IgnoreHoveringPopupClose;
}
// Looks at all open popups, so that touching one does not close another that is open beside it.
static bool IsOnAnyPopup(Vector2 pixel) {
    for (auto* popup : HoveringPopups::instance->Object()->GetAllBelow<HoveringPopup>())
        if (popup->IsOpen && popup->_rectTransform->ContainsScreenPoint(pixel)) return true;
    return false;
}
void HoveringPopup::OnFrame() {
    if (!IsOpen || KeepsOpen()) return;
    bool isPinched = engine::Input::TouchCount() > 1;
    // A second finger closes the popup wherever it lies; a single press only outside of every open
    // popup.
    if (isPinched || (engine::Input::PointerDown() && !IsOnAnyPopup(engine::Input::PointerPosition()))) Close();
}
void HoveringPopup::OnCreated() {
    BaseBehaviour::OnCreated();
    _rectTransform = Object()->Rect();
    cgroup = Object()->Need<CanvasGroup>();
    cgroup->SetAlpha(0);
    cgroup->SetTouchable(false);
    // The first child must hold all that is seen. Only this child is switched off, while the
    // popup's own object stays active, so OnFrame and the routines keep running.
    _content = Object()->Child(0);
    _content->SetActive(false);
}

void HoveringPopupArrows::Show(Ptr<UIRect> rect, PivotPosition arrow) {
    Object()->SetActive(true);
    // The list starts with `left`, which is 1, so arrow 0 belongs to it. Sides beyond the end of
    // the list show none.
    for (int i = 0; i < _arrows.Count(); i++) _arrows[i]->SetActive(i == int(arrow) - 1);
    _rT->SetPivot(rect->Pivot());
    _rT->SetAnchoredPosition(rect->AnchoredPosition());
    // Stops a fade started by Hide, whose end would switch off the arrows just shown.
    Tweens::Cancel(Object());
    _cG->SetAlpha(0);
    Tweens::Alpha(_cG, 1, 0.25f);
}
void HoveringPopupArrows::Hide() {
    SetArrowBackgroundLight(false);
    if (!_cG) return;
    Tweens::Cancel(Object());
    // The object is switched off only when the fade is over, so that the fade can be seen.
    Tweens::Alpha(_cG, 0, 0.25f).OnComplete([this] { Object()->SetActive(false); });
}
// Hide turns the light off and every Close calls Hide, so it has to be set again after each
// opening.
void HoveringPopupArrows::SetArrowBackgroundLight(bool state) {
    for (auto& image : _arrowsLightBackgorund) image->SetEnabled(state);
}

// ---- All of them

Ptr<HoveringBasicInfo> HoveringPopups::BasicInfo() { return PopupBelow<HoveringBasicInfo>(); }
Ptr<HoveringBasicInfoAlt> HoveringPopups::BasicInfoAlt() { return PopupBelow<HoveringBasicInfoAlt>(); }
Ptr<HoveringUserInfo> HoveringPopups::User() { return PopupBelow<HoveringUserInfo>(); }
Ptr<HoveringBattleLogUser> HoveringPopups::BattleLogUser() { return PopupBelow<HoveringBattleLogUser>(); }
Ptr<HoveringBattleLogReplay> HoveringPopups::BattleLogReplay() { return PopupBelow<HoveringBattleLogReplay>(); }
Ptr<HoveringMessage> HoveringPopups::Message() { return PopupBelow<HoveringMessage>(); }
Ptr<HoveringReplayOptions> HoveringPopups::ReplayOptions() { return PopupBelow<HoveringReplayOptions>(); }
Ptr<HoveringFamilyAdministration> HoveringPopups::FamilyAdministration() {
    return PopupBelow<HoveringFamilyAdministration>();
}
Ptr<HoveringFamilyOptions> HoveringPopups::FamilyOptions() { return PopupBelow<HoveringFamilyOptions>(); }
Ptr<HoveringRankPrivalagies> HoveringPopups::RankPrivalagies() { return PopupBelow<HoveringRankPrivalagies>(); }
Ptr<HoveringBonusInfo> HoveringPopups::BonusInfo() { return PopupBelow<HoveringBonusInfo>(); }
Ptr<HoveringVipInfo> HoveringPopups::VipInfoPop() { return PopupBelow<HoveringVipInfo>(); }
Ptr<HoveringVipChestInfo> HoveringPopups::VipChestInfo() { return PopupBelow<HoveringVipChestInfo>(); }
Ptr<HoveringMainResourceInfo> HoveringPopups::MainResourceInfo() { return PopupBelow<HoveringMainResourceInfo>(); }
Ptr<HoveringRubyResourceInfo> HoveringPopups::RubyResourceInfo() { return PopupBelow<HoveringRubyResourceInfo>(); }
Ptr<HoveringTroopDonations> HoveringPopups::TroopDonations() { return PopupBelow<HoveringTroopDonations>(); }
Ptr<HoveringHeroAbility> HoveringPopups::HeroAbilityInfo() { return PopupBelow<HoveringHeroAbility>(); }
Ptr<HoveringHeroAbilityVideo> HoveringPopups::HeroAbilityInfoVideo() { return PopupBelow<HoveringHeroAbilityVideo>(); }
Ptr<HoveringPossibleRewards> HoveringPopups::PossibleRewards() { return PopupBelow<HoveringPossibleRewards>(); }
Ptr<HoveringDropChances> HoveringPopups::DropChances() { return PopupBelow<HoveringDropChances>(); }
Ptr<HoveringJobRewardsInfo> HoveringPopups::JobRewardsInfo() { return PopupBelow<HoveringJobRewardsInfo>(); }
Ptr<HoveringBountyLoot> HoveringPopups::BountyLoot() { return PopupBelow<HoveringBountyLoot>(); }
Ptr<HoveringUpgradeLevels> HoveringPopups::UpgradeLevels() { return PopupBelow<HoveringUpgradeLevels>(); }
Ptr<HoveringGunsmithCoins> HoveringPopups::GunsmithCoins() { return PopupBelow<HoveringGunsmithCoins>(); }
Ptr<HoveringUseAmount> HoveringPopups::UseAmount() { return PopupBelow<HoveringUseAmount>(); }
Ptr<HoveringDefenseEventRefill> HoveringPopups::DefenseEventRefill() {
    return PopupBelow<HoveringDefenseEventRefill>();
}
Ptr<HoveringAttackCost> HoveringPopups::AttackCostInfo() { return PopupBelow<HoveringAttackCost>(); }
Ptr<HoveringRequirementResources> HoveringPopups::RequirementResources() {
    return PopupBelow<HoveringRequirementResources>();
}
Ptr<HoveringInventoryQuickView> HoveringPopups::InventoryQuickView() {
    return PopupBelow<HoveringInventoryQuickView>();
}
Ptr<HoveringAttachmentInfo> HoveringPopups::Attachment() { return PopupBelow<HoveringAttachmentInfo>(); }
Ptr<HoveringBasicItemInfo> HoveringPopups::BasicItem() { return PopupBelow<HoveringBasicItemInfo>(); }
Ptr<HoveringFamilyShopItem> HoveringPopups::FamilyShopInfo() { return PopupBelow<HoveringFamilyShopItem>(); }
Ptr<HoveringStats> HoveringPopups::Stats() { return PopupBelow<HoveringStats>(); }
Ptr<HoveringAllianceShowdown> HoveringPopups::AllianceShowdown() { return PopupBelow<HoveringAllianceShowdown>(); }
Ptr<HoveringEngineersInfo> HoveringPopups::EngineerInfo() { return PopupBelow<HoveringEngineersInfo>(); }
// In pixels, as Open expects them; z is not used for placing.
Vector3 HoveringPopups::Touch() {
    Vector2 finger = engine::Input::PointerPosition();
    return {finger.x, finger.y, 0};
}
Vector3 HoveringPopups::MiddleOf(Ptr<Component> widget) { return MiddleOf(widget->Object()); }
// Takes the centre of the area, which is the middle wherever the pivot of the widget lies. The
// widget must exist.
Vector3 HoveringPopups::MiddleOf(Ptr<SceneObject> widget) {
    Vector2 pixel = widget->Rect()->LocalToScreen(widget->Rect()->Area().Center());
    return {pixel.x, pixel.y, 0};
}
void HoveringPopups::CloseAll() {
    if (!instance) return;
    // Popups that are already fading out have IsOpen false and are left alone, so their fade is
    // not started again. Close is virtual, so each kind does its own cleaning up.
    for (auto* popup : instance->Object()->GetAllBelow<HoveringPopup>(true))
        if (popup->IsOpen) popup->Close();
}
// There is one tint for all popups, so the last call decides. It takes touches only while it is
// on.
void HoveringPopups::ToggleBackgroundTint(bool active) {
    if (!instance || !instance->_background) return;
    Tweens::Cancel(instance->_background->Object());
    instance->_background->SetTouchable(active);
    Tweens::Alpha(instance->_background, active ? 0.75f : 0, 0.25f).Unscaled();
}
void HoveringPopups::OnCreated() {
    // The first container stays; a later one removes itself before it can take over the shared
    // pointers.
    if (instance) return Object()->Destroy();
    instance = this;
    // Popups have a CanvasGroup of their own, so the group of the tint must be the one this search
    // comes to first.
    _background = Object()->GetBelow<CanvasGroup>(true);
    _arrows = Object()->GetBelow<HoveringPopupArrows>(true);
    Rect = Object()->Get<UIRect>();
}
void HoveringPopups::OnEnabled() {
    BaseBehaviour::OnEnabled();
    // Turning the screen changes the width and height from which all places were computed, so the
    // popups are closed instead of moved.
    UIOrientationListener::OnOrientationChanged.AddOnce(this, &HoveringPopups::Close);
}
void HoveringPopups::OnDisabled() {
    // Matches OnEnabled; a listener left behind would still be called while the container is
    // disabled.
    UIOrientationListener::OnOrientationChanged.Remove(this, &HoveringPopups::Close);
    BaseBehaviour::OnDisabled();
}
