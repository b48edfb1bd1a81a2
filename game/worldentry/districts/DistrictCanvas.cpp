/*
 * Drives the overlay of the district map: the star count, the banner of the district in view and
 * the panel of the chosen mission. OnManageDistrictCanvas switches the whole overlay at once,
 * while the two fade methods take half a second; all three keep isClickable, on which leaving the
 * map depends. SelectMission fills the panel from the node, with different parts for attack and
 * defense, and then shows how far its district has come. Definitions, stars and loot are looked up
 * on each choice, so choosing a mission again shows its current state.
 */
#include "game/worldentry/districts/DistrictCanvas.h"

#include "game/account/Audio.h"
#include "game/combat/sim/records/DefenseDeployStructure.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/DataStorageInterface.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/DistrictsWorld.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/districts/MissionNode.h"

FIELDS(DistrictIconData, icon, name)
FIELDS(DistrictCanvas, levelNeeded, mainFadeGroup, DataPanel, BackButton, missionSelectDebugText, DefenseState,
       defenseMission, minWaves, maxWaves, loot_available, levelNumber, missionName, cashAmountText, serumAmountText,
       repAmountText, districtImage, districtImageShield, SpecialBannerPivot, specialBannerImage, specialBannerText,
       NoneText, BoatProgressParent, BoatProgressBackground, BoatProgressDistrictName, boatSprite, BoatProgressNumbers,
       BoatProgressBackgroundColors, textStarAmount, rewardList, districtIcons, districtOffset)
OPERATIONS(DistrictCanvas, OnButtonExitDistricts, CloseMissionSelect)

static std::string TitleOf(int area) { return "district_title_" + ToText(area); }

// ---- The whole display ---------------------------------------------------------------------------------------------

void DistrictCanvas::OnManageDistrictCanvas(bool visible, bool showSpecialInfo) {
    // Ends a fade that is still running, which would otherwise go on changing the alpha set below.
    Tweens::Cancel(Object());
    Tweens::Cancel(mainFadeGroup->Object());
    mainFadeGroup->SetAlpha(visible ? 1 : 0);
    mainFadeGroup->SetTouchable(visible);
    isClickable = visible;
    // Until the tutorial is done there is no button to leave the map.
    BackButton->Object()->SetActive(Tutorial::IsDone());
    if (Tutorial::IsDone() || MissionHelper::IsOpeningMissionWon(0)) {
        SpecialBannerPivot->SetActive(visible);
        SpecialBannerPivot->Get<CanvasGroup>()->SetAlpha(visible || showSpecialInfo ? 1 : 0);
    }
    OnRefreshStarAmount();
}
void DistrictCanvas::SetupStuff() { DataPanel->FadeOutInstant(); }
void DistrictCanvas::FadeOutCanvas() {
    // Clicks stop as the fade begins, whereas FadeInCanvas allows them only once its fade has
    // ended. In both cases a half-visible map cannot be left.
    isClickable = false;
    Tweens::Cancel(mainFadeGroup->Object());
    Tweens::Alpha(mainFadeGroup, 0, 0.5f);
}
void DistrictCanvas::FadeInCanvas() {
    Tweens::Cancel(mainFadeGroup->Object());
    Tweens::Alpha(mainFadeGroup, 1, 0.5f).OnComplete([this] { isClickable = true; });
}
bool DistrictCanvas::CanQuit() const {
    // Without a DistrictsWorld no movie counts as playing, and isClickable alone decides.
    return !(DistrictsWorld::Instance && DistrictsWorld::Instance->moviePlaying) && isClickable;
}
void DistrictCanvas::OnButtonExitDistricts() {
    if (CanQuit()) Velmo::Game::Instance->UISingleton->ExitDistrict();
}

std::string DistrictCanvas::StarsOfCampaign() {
    auto missions = MissionHelper::GetAllMissionDatas();
    // With 12 of 60 stars this reads 12/60, the 12 in colour.
    return Format("<color=#{0}>{1}</color>/{2}", "FFEB04", MissionHelper::TotalMissionStarsCompleted(missions),
                  MissionHelper::TotalMissionStars(missions));
}
void DistrictCanvas::OnRefreshStarAmount() { textStarAmount->SetText(StarsOfCampaign()); }

void DistrictCanvas::OnMapDrag(int districtIndex) {
    // Repeated calls for the same district end here, so sprite and title are set only on a change.
    if (districtIndex == lastIndex) return;
    lastIndex = districtIndex;
    // The index counts from 1 for districts, while 0 has the first icon to itself. With an offset
    // of 1, index 3 gives icon 1 + 3 - 1 = 3, the same one that SelectMission takes for district
    // 2.
    int icon = districtIndex > 0 ? districtOffset + districtIndex - 1 : 0;
    specialBannerImage->SetSprite(Database::Sprites()->DistrictIcons[icon]);
    specialBannerText->SetKey(TitleOf(districtIndex));
}

// ---- The chosen mission --------------------------------------------------------------------------------------------

static void LayOutAnew(Ptr<Label> waves) {
    // The row is laid out again because the new numbers can differ in width.
    if (auto row = waves->Object()->Parent()->Rect()) row->Rebuild();
}

void DistrictCanvas::SelectMission(Ptr<MissionNode> node) {
    // This one attack mission has no panel; choosing it closes the one that is open.
    if (node->districtId == "District 0" && node->attackData->id == "55" && !node->ShouldBeDefense)
        return CloseMissionSelect();
    InitializeMissionData(node);
    if (auto audio = Database::Audio()->districtMissionSelect.Get()) audio->Play(-1);
    DataPanel->Object()->SetActive(true);
    // A hidden panel is first made fully invisible, so the fade starts from nothing. One that is
    // already shown only changes its content.
    if (!DataPanel->IsShown) DataPanel->FadeOutInstant();
    DataPanel->FadeIn();

    const bool isDefense = node->ShouldBeDefense;
    defenseMission->SetActive(isDefense);
    DefenseState->SetActive(isDefense);
    loot_available->SetActive(!isDefense);
    if (isDefense) {
        // The files count from 1: a node with totalIndex 4 reads file 5.
        auto layout = DataStorageInterface::GetDefenseMissionFile(ToText(node->totalIndex + 1));
        int waves = layout->waves.Count();
        // There is no partial count: a defense of 6 waves shows 6 once it has a star and 0 before.
        minWaves->SetText(ToText(node->attackData->stars > 0 ? waves : 0));
        maxWaves->SetText(ToText(waves));
        LayOutAnew(minWaves);
    }
    // This index counts from 0 and is used for the colours, ships and backgrounds alike, so each
    // of those lists needs an entry for every district.
    int district = DistrictLogic::GetDistrictIndexById(node->districtId);
    SetBoatProgress(district);
    districtImage->SetSprite(Database::Sprites()->DistrictIcons[district + districtOffset]);
    districtImageShield->SetColor(Database::Colors()->DistrictsColorsForUI[district]);
}

// Shows the row of an amount; true when there is any.
static bool ShowAmount(Ptr<Label> text, int64_t amount) {
    // The whole row goes, not just the number, so an amount of 0 leaves no lone icon behind.
    text->Object()->Parent()->SetActive(amount >= 1);
    text->SetText(GameUtility::ShortNumber(amount));
    return amount >= 1;
}
static Shared<MissionDatabase_Mission> DefinitionOf(const MissionNode& node) {
    auto& missions = node.ShouldBeDefense ? Database::Missions()->DefenseMissions() : Database::Missions()->Missions();
    // An id that is not a number becomes -1 and is then looked for like any other.
    int id = ParseInt(node.attackData->id).value_or(-1);
    auto found = missions.Find([&](auto& mission) { return mission->id == id; });
    // Without a match an empty definition comes back, so callers can use the result without a null
    // check.
    return found ? *found : New<MissionDatabase_Mission>();
}
static bool HasLevel(const CollectionItem& item) {
    // Only these three categories pass on the level of a reward; the others get 0.
    return item.category() == CollectionItemType::weapon || item.category() == CollectionItemType::torso ||
           item.category() == CollectionItemType::legs;
}

void DistrictCanvas::InitializeMissionData(Ptr<MissionNode> node) {
    _currentMissionID = node->totalIndex + 1;
    currentMissionStarsBeforeBattle = node->attackData->stars;
    auto mission = DefinitionOf(*node);
    missionName->SetText(mission->Name());
    levelNeeded->Object()->SetActive(MissionHelper::IsLockedByHQLevel(mission));
    // The text is set even while the label is hidden; the line above decides whether it shows.
    levelNeeded->SetText(Words("mission_require_hqlevel", mission->requireHQ));
    if (node->ShouldBeDefense) {
        levelNumber->SetText("D");
        NoneText->SetActive(false);
        // A defense has no loot to show, and an amount of 0 hides each of the rows.
        for (auto& text : {cashAmountText, serumAmountText, repAmountText}) ShowAmount(text, 0);
    } else {
        levelNumber->SetText(ToText(_currentMissionID));
        // Power is shown only until the first star. The loot is asked for separately and can
        // remain after a victory.
        _currentMissionPower = node->attackData->stars > 0 ? 0 : mission->power;
        const std::string& id = node->attackData->id;
        bool hasCash = ShowAmount(cashAmountText, MissionHelper::GetAvailableLoot(id, ResourceType::Cash));
        bool hasOil = ShowAmount(serumAmountText, MissionHelper::GetAvailableLoot(id, ResourceType::Flowers));
        bool hasPower = ShowAmount(repAmountText, _currentMissionPower);
        NoneText->SetActive(!hasCash && !hasOil && !hasPower);
    }

    int card = 0;
    // The cards are reused from mission to mission, so they are all hidden first. This has to come
    // before the return below, or a won mission would keep the rewards of the one chosen before.
    for (auto& each : rewardList) each->Object()->SetActive(false);
    if (node->attackData->stars > 0) return;  // they are given for the first victory
    for (auto& reward : mission->rewards) {
        auto item = reward ? Managers::Collection()->GetItemDataById(reward->itemId) : nullptr;
        // Unknown items use up no card, and rewards beyond the last card are left out. With three
        // cards and four rewards, the second unknown, the first, third and fourth are shown.
        if (!item || card == rewardList.Count()) continue;
        rewardList[card]->Object()->SetActive(true);
        rewardList[card++]->OnParseCollectionItem(item, reward->amount, HasLevel(*item) ? reward->level : 0);
    }
}
void DistrictCanvas::CloseMissionSelect() { DataPanel->FadeOut(); }
void DistrictCanvas::TogglePanel(Ptr<UIGameBase> item, bool on) { item->Toggle(on); }

void DistrictCanvas::SetBoatProgress(int districtIndex) {
    static constexpr float sizes[] = {1, 0.95f, 0.9f, 0.8f, 0.7f, 0.6f};
    auto campaign = Player::DistrictData();
    const std::string& district = campaign->allDistrictData[districtIndex]->id;
    BoatProgressParent->SetActive(true);
    // The titles count from 1 here, as in OnMapDrag, so district 0 takes district_title_1.
    BoatProgressDistrictName->SetKey(TitleOf(districtIndex + 1));
    BoatProgressBackground->SetColor(BoatProgressBackgroundColors[districtIndex]);
    boatSprite->SetSprite(Database::Sprites()->listOfShips[districtIndex]);
    // Ships are drawn smaller for later districts: index 3 gives 0.8, and from index 5 on it stays
    // at 0.6, which keeps the access inside the table.
    boatSprite->Object()->SetLocalScale(sizes[std::min(districtIndex, 5)]);
    BoatProgressNumbers->SetText(
        Format("{0}/{1}", campaign->OnGetCompletedMissions(district), campaign->OnGetTotalMissions(district)));
}

Ptr<Sprite> DistrictCanvas::OnGetDistrictIcon(const std::string& districtID) const {
    auto found = districtIcons.Find([&](auto& icon) { return icon.name == districtID; });
    // Null when no icon bears this id, so the caller has to check.
    return found ? found->icon.Get() : nullptr;
}
