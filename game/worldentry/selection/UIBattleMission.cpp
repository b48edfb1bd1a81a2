/*
 * Runs the strip of campaign missions in the attack window. FillMissionData matches the player's
 * records with the nodes, decides which are won, open or locked, and selects one; OnMissionClicked
 * then fills the panels around it, for taps as well as for that first selection. The start button
 * begins a short search that can be cancelled, after which StartMission closes the window and
 * hands over to WorldLoader. currNodeMission is what the panels, the notice and the start all work
 * on, while the static replayMission carries the last choice over to the next time the strip is
 * filled. The positions noted in OnFirstFrame are where the sliding panels return to.
 */
#include "game/worldentry/selection/UIBattleMission.h"

#include "engine/physics/Physics.h"
#include "engine/ui/Theme.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"

// The order matters: SetState uses the value as an index into its list of looks.
ENUM(UIBattleLevelOfMission_EMissionState, Available, Locked, Complete)
FIELDS(UIBattleLevelOfMission, node, chainLine, dashLine, stars, txtLevel, imageBGLevel, rectAnchorATKButton)
OPERATIONS(UIBattleLevelOfMission, OnBtnMissionClicked)
FIELDS(UIBattleMission, contentPanel, scrollRect, nodeLevelOfMissions, objBtnAttack, objNodeSelection,
       rectAvailableLootGroups, txtGoldLoot, txtOilLoot, txtSapphireLoot, txtPowerLoot, txtTotalStars, rectNotif,
       txtNotif, rectDescriptionGroups, txtDescription, objDescription, contentDescriptionPanel, scrollRectDescription,
       objCancel, rectTitleGroups, objType, txtType, objTitle, txtTitle)
OPERATIONS(UIBattleMission, OnBtnStartMissionClicked, OnBtnCancelMissionClicked, OnScrollRectBeginDragTrigger,
           OnScrollRectEndDragTrigger)
FIELDS(UIBattleMissionFadeTrigger, fadeGroup, fadeInValue, fadeOutValue, fadeDuration, tagCompareStr)

using State = UIBattleLevelOfMission_EMissionState;

static constexpr float SlideTime = 0.25f;
static constexpr float SearchTime = 3;  // seconds in which the player can think better of it

// Lays a part out again after its text or size has changed. A null part, or one whose object has
// no rect, is skipped, so callers needn't check.
static void Rebuild(Ptr<Component> part) {
    if (part && part->Object()->Rect()) part->Object()->Rect()->Rebuild();
}

// ---- One mission ---------------------------------------------------------------------------------------------------

void UIBattleLevelOfMission::Initialize(const Shared<DistrictAttackData>& record,
                                        const Shared<MissionDatabase_Mission>& mission) {
    // The record is the player's progress, the mission its definition. The definition may be null
    // when no entry has the record's id; the name then stays empty.
    data = record;
    missionDatabase = mission;
    SetTexLevel(mission ? mission->Name() : "");
    SetStar(record->stars);
}
void UIBattleLevelOfMission::SetStar(int starActive) {
    // With starActive 2, the stars at 0 and 1 are lit and the rest are put out, so a node can be
    // filled again with fewer stars.
    for (int i = 0; i < stars.Count(); i++) stars[i]->SetActive(i < starActive);
}
// Sets the look and currState, but neither stars nor lines. currState is more than looks: it later
// decides whether the attack button shows and whether a battle counts as a replay.
void UIBattleLevelOfMission::SetState(EMissionState missionState) {
    static constexpr const char* looks[] = {"medal", "locked", "blueMedal"};
    currState = missionState;
    bool isLocked = missionState == State::Locked;
    Color color = missionState == State::Available ? Color(0, 1, 1) : Color::White;
    color.a = isLocked ? 0.85f : 1;
    txtLevel->SetColor(color);
    imageBGLevel->SetEnabled(!isLocked);
    node->SetSprite(Database::Sprites()->GetMissionStateIcon(missionState));
    engine::Theme::Dress(node->Object()->Parent(), looks[int(missionState)]);
    Rebuild(imageBGLevel);
}
// The two lines exclude each other: dashed for a mission not yet won, the chain for one that is.
void UIBattleLevelOfMission::SetDashLine(bool isActive) {
    GameUtility::SafeActive(dashLine, isActive);
    GameUtility::SafeActive(chainLine, !isActive);
}
void UIBattleLevelOfMission::SetTexLevel(const std::string& str) { txtLevel->SetText(str); }
void UIBattleLevelOfMission::OnBtnMissionClicked() {
    // Nodes without a mission are given no callback, so a tap on them does nothing. The false
    // marks a tap by the player, as opposed to the strip's own selection.
    if (onMissionClicked) onMissionClicked(this, false);
}
void UIBattleLevelOfMission::OnEnabled() { Rebuild(imageBGLevel); }

// ---- The strip -----------------------------------------------------------------------------------------------------

static Shared<MissionDatabase_Mission> FindMission(const std::string& id) {
    // An id that is no number becomes -1, and if no mission has the number found, the result is
    // null. Callers have to cope with a missing definition.
    int number = ParseInt(id).value_or(-1);
    auto found = Database::Missions()->Missions().Find([&](auto& mission) { return mission->id == number; });
    return found ? *found : Shared<MissionDatabase_Mission>();
}

// The first mission without a star after one with stars; all won: the last one.
static int FindNext(const List<Shared<DistrictAttackData>>& missions, int shown) {
    // Stars of 3, 3, 0, 0 give index 2. Starting at 1 keeps the look back at i - 1 within the
    // list.
    for (int i = 1; i < shown; i++)
        if (missions[i]->stars < 1 && missions[i - 1]->stars > 0) return i;
    // Reached when no such gap exists. Without stars on the first mission, that one is next. The
    // first record is read unchecked, so shown must be at least 1.
    return missions[0]->stars > 0 ? shown - 1 : 0;
}
// As on the campaign's map, from 1 on.
static int NumberOf(const std::string& mission) {
    return Player::DistrictData()->GetTotalIndexByMissionId(mission) + 1;
}

// Can be called again whenever the records change. The first pass marks each mission as won or
// locked; only then is a single one made Available, because that choice needs the whole order.
void UIBattleMission::FillMissionData() {
    missionDatas = MissionHelper::GetAllMissionDatas();
    // Sorted by the same number that the title shows, so the place on the strip and the mission's
    // number agree.
    missionDatas.SortBy([](auto& mission) { return NumberOf(mission->id); });
    // Missions beyond the number of nodes are not shown; nodes beyond the number of missions
    // become placeholders.
    int shown = std::min(missionDatas.Count(), nodeLevelOfMissions.Count());
    for (int i = 0; i < nodeLevelOfMissions.Count(); i++) {
        auto& node = nodeLevelOfMissions[i];
        if (i < shown) {
            auto& mission = missionDatas[i];
            node->Initialize(mission, FindMission(mission->id));
            node->SetState(mission->stars > 0 ? State::Complete : State::Locked);
            node->SetDashLine(mission->stars < 1);
            node->onMissionClicked = Bound(this, [this](Ptr<UIBattleLevelOfMission> clicked, bool isDefaultSelected) {
                OnMissionClicked(clicked, isDefaultSelected);
            });
        } else {
            // A placeholder gets no record, and without one OnMissionClicked refuses to select it.
            node->SetState(State::Locked);
            node->SetStar(0);
            node->SetTexLevel(Words("coming_soon"));
        }
    }
    txtTotalStars->SetText(Format("{0} / {1}", MissionHelper::TotalMissionStarsCompleted(missionDatas),
                                  MissionHelper::TotalMissionStars(missionDatas)));
    // Without missions there is nothing to select, and FindNext would read the first entry of an
    // empty list.
    if (shown == 0) return;
    Ref<UIBattleLevelOfMission> next = nodeLevelOfMissions[FindNext(missionDatas, shown)];
    // Overrides the first pass. When all are won, this turns the last mission from Complete to
    // Available.
    next->SetState(State::Available);
    next->SetDashLine(true);
    auto& first = nodeLevelOfMissions[0];  // no way leads to it
    for (auto& line : {first->dashLine, first->chainLine}) GameUtility::SafeActive(line, false);
    // If the replayed mission has no node here, the selection falls back to the next open one.
    Ptr<UIBattleLevelOfMission> replayed =
        replayMission ? MissionHelper::GetNodeMissionByID(nodeLevelOfMissions, replayMission->id) : nullptr;
    // OnMissionClicked ignores the mission that is already selected. Without this reset, filling
    // the strip again would leave old loot, texts and buttons on it.
    currNodeMission = nullptr;
    OnMissionClicked(replayed ? replayed : next.Get(), true);
}

static void ShowLoot(Ptr<Label> text, const std::string& mission, ResourceType resource) {
    text->SetText(GameUtility::NumberToString(MissionHelper::GetAvailableLoot(mission, resource)));
}
// What makes a defeat likely, or the battle impossible.
static std::string WhatLacks(const Shared<MissionDatabase_Mission>& mission, bool isLocked) {
    // Asked before isLocked, so that a locked mission still tells which headquarters level it
    // needs. Other locked missions give no notice, since training an army would not open them.
    if (MissionHelper::IsLockedByHQLevel(mission)) return Words("mission_require_hqlevel", mission->requireHQ);
    if (isLocked) return "";
    int ready = Managers::Recruitment()->CurrentArmySize(), room = Managers::Recruitment()->TotalHousing();
    // Doubling avoids rounding: 2 units for 5 places warn, as 4 is below 5, while 5 / 2 would be
    // cut to 2 and let them pass. Exactly half is enough, and with no housing nothing is reported.
    if (ready * 2 < room) return Words("mission_army_small", ready, room);
    return Managers::Heroes()->GetAvailableHeroesForBattle().Empty() ? Words("mission_no_hero") : "";
}
// Puts it onto the middle of another thing, with which it then moves.
static void PutOn(Ptr<SceneObject> object, Ptr<SceneObject> place) {
    object->SetParent(place, false);
    object->Rect()->SetAnchoredPosition({});
}

// Shows one mission in the loot, description, title, button and notice. A node without a record,
// or the one already selected, changes nothing, so tapping it again doesn't restart the scrolling.
void UIBattleMission::OnMissionClicked(Ptr<UIBattleLevelOfMission> mission, bool isDefaultSelected) {
    if (!mission || !mission->data || mission == currNodeMission) return;
    currNodeMission = mission;
    const std::string id = mission->data->id;
    const bool isLocked = mission->currState == State::Locked;
    ShowLoot(txtGoldLoot, id, ResourceType::Cash);
    ShowLoot(txtOilLoot, id, ResourceType::Flowers);
    // Sapphires have no resource type of their own here; they are asked for as ResourceType::None.
    ShowLoot(txtSapphireLoot, id, ResourceType::None);
    ShowLoot(txtPowerLoot, id, ResourceType::Power);

    PutOn(objNodeSelection, mission->node->Object()->Parent());
    objNodeSelection->SetFirstSibling();
    objNodeSelection->Rect()->SetSize(Vector2::One * (mission->currState == State::Available ? 275 : 225));

    auto definition = mission->missionDatabase;
    std::string description = definition ? definition->Description() : "";
    objDescription->SetActive(!isLocked && !description.empty());
    txtDescription->SetText(description);
    // The new text has to be laid out before the scroll position is set, so that the jump to the
    // start applies to the new height.
    Rebuild(contentDescriptionPanel);
    scrollRectDescription->SetVerticalPosition(1);

    // The number comes from the place in the campaign, not from the id: mission "1" can be the
    // fourth on the way.
    txtType->SetText(Beside(Words("mission_title"), ToText(NumberOf(id))));
    txtTitle->SetText(definition ? definition->Name() : "");
    Rebuild(rectTitleGroups);
    // Comes after the new name and its layout, because it compares the name's width with the room
    // for it.
    AutoScrollMissionName(6, false);

    objBtnAttack->SetActive(!isLocked);
    PutOn(objBtnAttack, mission->rectAnchorATKButton->Object());
    // A scroll still under way from an earlier choice would go on pulling at the content against
    // the new one.
    Tweens::Cancel(scrollRect->Content()->Object());
    MissionHelper::SnapTo(scrollRect, mission->Object()->Rect(), isDefaultSelected);
    TellWhatLacks();
}
// Also while the mission is looked at: units are trained, heroes recover, the headquarters grow.
void UIBattleMission::TellWhatLacks() {
    if (!currNodeMission) return;
    const std::string lacks = WhatLacks(currNodeMission->missionDatabase, currNodeMission->currState == State::Locked);
    // When nothing is lacking, the old text is passed on, so the notice keeps its words while it
    // slides out instead of going blank.
    SetNotification(!lacks.empty(), lacks.empty() ? txtNotif->Text() : lacks);
}

// ---- What slides and runs ------------------------------------------------------------------------------------------

static void Slide(Ptr<UIRect> panel, Vector2 to) {
    // Stops the slide under way, so that a drag which begins and ends quickly doesn't leave two
    // movements working on one panel. The new one starts from wherever the panel is.
    Tweens::Cancel(panel->Object());
    Tweens::MoveAnchored(panel, to, SlideTime);
}

void UIBattleMission::SetNotification(bool show, const std::string& text) {
    // Set even if the notice stays up, because the numbers in it can change, for instance while
    // units are being trained.
    txtNotif->SetText(text);
    if (isShowingNotif == show) return;  // it may still be on its way
    isShowingNotif = show;
    Tweens::Cancel(rectNotif->Object());
    // With a width of 350, the notice rests at 200 when shown and at -175 when hidden.
    Tweens::MoveAnchoredX(rectNotif, rectNotif->Width() * (show ? 1 / 1.75f : -0.5f), SlideTime);
}

// A name that is too long runs through, again and again.
void UIBattleMission::AutoScrollMissionName(float duration, bool again) {
    auto name = txtTitle->Rect();
    Tweens::Cancel(txtTitle->Object());
    float room = objTitle->Rect()->Width(), width = name->Width();
    name->SetAnchoredPosition(again ? Vector2{room + width / 2, name->AnchoredPosition().y} : Vector2::Zero);
    // Leaves before any movement is started, so a name that fits stays at rest.
    if (width <= room) return Rebuild(rectTitleGroups);
    Tweens::MoveAnchoredX(name, -width / 2, again ? duration : duration / 2)
        .Delay(again ? 0 : 1)
        .OnComplete([this, duration] { AutoScrollMissionName(duration, true); });
}

// While the strip is dragged, title and description move sideways and the loot moves down, each to
// half its size and keeping its other coordinate. The original positions must have been noted by
// then.
void UIBattleMission::OnScrollRectBeginDragTrigger() {
    Slide(rectDescriptionGroups, {rectDescriptionGroups->Width() / 2, originalPosDescGroups.y});
    Slide(rectTitleGroups, {rectTitleGroups->Width() / 2, originalPosTitleGroups.y});
    Slide(rectAvailableLootGroups, {originalPosAvailableLootGroups.x, -rectAvailableLootGroups->Height() / 2});
}
void UIBattleMission::OnScrollRectEndDragTrigger() {
    Slide(rectDescriptionGroups, originalPosDescGroups);
    Slide(rectTitleGroups, originalPosTitleGroups);
    Slide(rectAvailableLootGroups, originalPosAvailableLootGroups);
}

// ---- Into the battle -----------------------------------------------------------------------------------------------

void UIBattleMission::OnBtnStartMissionClicked() {
    auto definition = currNodeMission->missionDatabase;
    if (MissionHelper::IsLockedByHQLevel(definition))
        return SystemMessages::AddWarningMessage(Words("mission_require_hqlevel", definition->requireHQ));
    if (!BattleHelper::ArmyBaseStateGood() || !BattleHelper::HasArmy()) return;
    if (!Player::Combat()->CanAttack()) return;  // the servers are about to close
    // Brings the panels back to their places, in case a drag has moved them and its end is never
    // reported once the content is hidden.
    OnScrollRectEndDragTrigger();
    UIViewBattleSelection::SearchBackground->BeginSearch(Words("searching_mission"));
    contentPanel->SetActive(false);
    objCancel->SetActive(true);
    // Tied to this object, which is how OnBtnCancelMissionClicked can drop it with
    // Tweens::Cancel(this).
    Tweens::After(SearchTime, this, [this] { StartMission(); });
}
// Runs when the search time is up, so what was true at the tap is checked again. If attacking has
// become impossible meanwhile, the cancel path restores the panel.
void UIBattleMission::StartMission() {
    if (!UIViewBattleSelection::SearchBackground->IsSearching()) return;  // the window is closing
    if (!Player::Combat()->CanAttack()) return OnBtnCancelMissionClicked();
    auto mission = currNodeMission->data;
    // Anything but the one Available mission has been won before. Such a mission is remembered and
    // selected again next time; otherwise replayMission is cleared and the strip moves on to the
    // next open one.
    bool isAgain = currNodeMission->currState != State::Available;
    int place = nodeLevelOfMissions.IndexOf(currNodeMission);
    replayMission = isAgain ? mission : Shared<DistrictAttackData>();
    GameUI::GetWindow<UIWindowBattleSelection>()->Close();
    Managers::WorldLoader()->OnDoDistrictAttack(mission->districtID, place, mission->id);
}
// Serves the button as well as StartMission. Dropping the timer comes first, so that no battle
// starts after the panel is back.
void UIBattleMission::OnBtnCancelMissionClicked() {
    Tweens::Cancel(this);
    UIViewBattleSelection::SearchBackground->EndSearch();
    contentPanel->SetActive(true);
    objCancel->SetActive(false);
}

// ---- The panel -----------------------------------------------------------------------------------------------------

// Three wide lines leave room for the missions below; upright screens have that room, but not all have the width.
static void FitTexts(UIBattleMission& missions) {
    constexpr float Beside = 270;  // the stars and the map's button
    auto panel = missions.contentPanel->Rect();
    // Wide begins at a panel width of 770. A panel of 800 by 1200 leaves 530 and gets a
    // description of 500 by 180; at 1200 by 700 it is 500 by 136; at 700 wide only 430 are left,
    // so it is narrower and taller, 390 by 212.
    bool isWide = panel->Width() - Beside >= 500, isHigh = panel->Height() > panel->Width();
    missions.rectTitleGroups->SetWidth(isWide ? 500 : 390);
    missions.rectDescriptionGroups->SetSize(isWide ? Vector2{500, isHigh ? 180.0f : 136} : Vector2{390, 212});
}
// The way's ends can be brought to the middle and no further: on upright phones they would be out of sight.
static void FitWay(ScrollView& strip) {
    constexpr float FirstMission = 825;
    // A viewport 1000 wide gives 500 - 825 = -325, which trims both ends of the way; from 1650 on
    // the result is 0 and nothing is cut.
    float cut = std::min(strip.Viewport()->Width() / 2 - FirstMission, 0.0f);
    strip.Content()->Get<LinearLayout>()->SetPadding({.left = cut, .right = cut});
}
static void Fit(UIBattleMission& missions) {
    FitTexts(missions);
    FitWay(*missions.scrollRect);
}
// Waits a frame before measuring. The strip may be destroyed in that time, so it is held by a Ref
// and tested afterwards. The selected mission is then brought back into view, as the new size has
// shifted it.
static Routine FollowScreen(Ref<UIBattleMission> missions) {
    co_await EndOfFrame();  // it has its new size then
    if (!missions) co_return;
    Fit(*missions);
    if (missions->currNodeMission)
        MissionHelper::SnapTo(missions->scrollRect, missions->currNodeMission->Object()->Rect(), true);
}

void UIBattleMission::OnFirstFrame() {
    if (nodeLevelOfMissions.Empty())
        for (auto* node : scrollRect->Object()->GetAllBelow<UIBattleLevelOfMission>(true))
            nodeLevelOfMissions.Add(node);
    // Fit reads the widths of the panel and viewport, so the layout has to be up to date before
    // it.
    Layout::UpdateAll();
    Fit(*this);
    FillMissionData();
    // Noted only after fitting and filling, because both can move the panels, and these are the
    // positions to which each slide returns.
    originalPosDescGroups = rectDescriptionGroups->AnchoredPosition();
    originalPosTitleGroups = rectTitleGroups->AnchoredPosition();
    originalPosAvailableLootGroups = rectAvailableLootGroups->AnchoredPosition();
    App::OnScreenChanged.Add(this, [this] { StartRoutine(FollowScreen(this)); });
}
void UIBattleMission::OnEnabled() {
    Rebuild(rectTitleGroups);
    // Runs every half second and may begin before the strip has been filled; TellWhatLacks does
    // nothing as long as no mission is selected.
    Repeat([this] { TellWhatLacks(); }, 0.5f, 0.5f);
}
void UIBattleMission::OnDisabled() {
    // Before the first filling the original positions are not yet known, and sliding there would
    // misplace the panels. Afterwards this undoes a drag that was cut short by hiding the strip.
    if (!missionDatas.Empty()) OnScrollRectEndDragTrigger();
}

void UIBattleMissionFadeTrigger::OnCreated() {
    // Builds a handler for each direction, with its target alpha fixed at creation; later changes
    // to fadeInValue or fadeOutValue have no effect on it. Entering fades the scenery out and
    // leaving fades it in.
    auto fadeTo = [this](float alpha) {
        return [this, alpha](Ptr<engine::Collider> other) {
            // Other colliders pass through without effect; only one with the matching tag counts.
            if (other->Object()->tag != tagCompareStr) return;
            // Leaving soon after entering reverses the fade from the alpha reached so far, with no
            // second fade running against it.
            Tweens::Cancel(fadeGroup);
            Tweens::Alpha(fadeGroup, alpha, fadeDuration);
        };
    };
    auto contacts = Object()->Need<engine::ContactListener>();
    contacts->OnTriggerEnter.Add(fadeTo(fadeOutValue));
    contacts->OnTriggerExit.Add(fadeTo(fadeInValue));
}
