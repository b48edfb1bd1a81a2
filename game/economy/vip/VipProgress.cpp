/*
 * Draws one row for each VIP level, with the number of perks that it adds and the player's
 * progress. VIP_ProgressBar makes the rows that are still lacking and refreshes all of them from
 * the player's VipInfo; ShowCurrent scrolls to the player's level at the end of a frame. A row
 * works out its perks once in OnInit, and OnRefresh and OnShowHint use that list again, so OnInit
 * must come first.
 */
#include "game/economy/vip/VipProgress.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/live/ProgressRewards.h"
#include "game/hud/HoveringVip.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"

FIELDS(ProgressBarVip, textLevel, progressBar, holderGlow, textPerksNew)
OPERATIONS(ProgressBarVip, OnShowHint)
FIELDS(VIP_ProgressBar, BASE(VipSection), prefabProgressBar, transformProgressBar, levels)

// ---- A level -------------------------------------------------------------------------------------------------------

List<Shared<ProgressInfoData>> ProgressBarVip::NewPerks(int level) {
    using enum VipPerkEnum;
    // The hint lists perks in this order. A perk that is not named here, such as
    // PremiumBuildersAvailable, is neither counted nor shown.
    static constexpr VipPerkEnum shown[] = {MachineryAttack,
                                            MachineryHP,
                                            MachineryResearch,
                                            MachineryTraining,
                                            BuildersAvailable,
                                            BuildSpeed,
                                            CapoAttack,
                                            CapoHP,
                                            CapoRecover,
                                            CapoResearch,
                                            CashProduction,
                                            DefenseDamage,
                                            DefenseHP,
                                            ElixirProduction,
                                            FreeSpeedUp,
                                            SoldierAttack,
                                            SoldierHp,
                                            SoldierResearch,
                                            SoldierTraining,
                                            TrapDamage,
                                            WallHP};
    auto levels = Database::PlayerDatabase();
    // Asks the rules directly and not VipInfo, so premium perks count for a player without premium
    // too.
    auto value = [&](VipPerkEnum perk, int at) { return Rules::PerkValue(perk, levels->GetVipDataByLevel(at)); };
    List<Shared<ProgressInfoData>> more;
    // Level 0 has none before it and is compared with 0. A perk of 0.1 at level 3 and 0.15 at
    // level 4 gains 0.05 and is listed as "+5%"; one that stays the same or falls is left out.
    for (auto perk : shown)
        if (float gain = value(perk, level) - (level > 0 ? value(perk, level - 1) : 0); gain > 0)
            more.Add(New<ProgressInfoData>(BonusInfo::GetPerkImage(perk), VipPerkListItem::GainText(gain, perk), perk));
    return more;
}
void ProgressBarVip::ShowPoints(Ptr<UIProgress> bar) {
    auto vip = Player::Vip();
    auto levels = Database::PlayerDatabase();
    int from = levels->GetTargetVipPointsByLevel(vip->vipLevel), points = vip->vipPoints - from;
    // The highest level has no next one to measure against, so the bar is full and tells the
    // points gathered beyond its start. This has to come before the next level is looked up.
    if (levels->maxVipLevel(vip->vipLevel)) return bar->Set(1, 1, GameUtility::NumberToString(points));
    // Both numbers count from the start of the level. If it starts at 1000 and the next at 2500, a
    // player with 1600 points sees "600/1,500".
    int all = levels->GetTargetVipPointsByLevel(vip->vipLevel + 1) - from;
    bar->Set(points, all, Format("{0:N0}/{1:N0}", points, all));
}

void ProgressBarVip::OnInit(int level) {
    currentLevel = level;
    textLevel->SetText(level);
    listOfPreksToShow = NewPerks(level);
    OnRefresh();
}
void ProgressBarVip::OnRefresh() {
    int mine = Player::Vip()->vipLevel, perks = listOfPreksToShow.Count();
    holderGlow->SetActive(currentLevel == mine);
    textPerksNew->Object()->SetActive(currentLevel > mine);
    // Exactly one perk takes the singular text; 0 takes the other, like 2 and more.
    std::string key = perks == 1 ? "new_perk_solo" : "new_perk_amount";
    textPerksNew->SetText(Words(Player::Vip()->hasPremium ? key + "_premium" : key, perks));
    if (currentLevel == mine) return ShowPoints(progressBar);
    // The comparison gives 1 or 0: levels already passed have a full bar, those ahead an empty
    // one, both without text.
    progressBar->Set(currentLevel < mine, 1, "");
}
void ProgressBarVip::OnShowHint() {
    // Levels that the player has reached have no hint.
    if (currentLevel <= Player::Vip()->vipLevel) return;
    HoveringPopups::VipInfoPop()
        ->Init(listOfPreksToShow, currentLevel)
        ->Open(HoveringPopups::MiddleOf(this), PivotPosition::top);
}

// ---- All of them ---------------------------------------------------------------------------------------------------

void VIP_ProgressBar::OnRefresh() {
    int count = Database::PlayerDatabase()->vipData->levels.Count();
    // Starts after the rows that exist, so a later refresh adds only new levels. The place of a
    // row in the list is its level, on which ShowCurrent relies.
    for (int level = listOfProgressBars.Count(); level < count; level++) {
        auto row = SceneObject::CopyOf(prefabProgressBar, transformProgressBar);
        row->Object()->SetActive(true);
        row->OnInit(level);
        listOfProgressBars.Add(row);
    }
    for (auto& row : listOfProgressBars) row->OnRefresh();
    if (std::exchange(currentLevel, Player::Vip()->vipLevel) != currentLevel) StartRoutine(ShowCurrent());
}
Routine VIP_ProgressBar::ShowCurrent() {
    // Rows made in this frame get their places first; before that there is nothing right to scroll
    // to.
    co_await EndOfFrame();
    // With 10 rows and the player at level 4, row 9 is revealed first and then row 3.
    int last = listOfProgressBars.Count() - 1;
    if (currentLevel < 1 || currentLevel > last) co_return;  // the first stands there already
    // From the end back to the level before: those to come follow it.
    for (int level : {last, currentLevel - 1}) levels->Reveal(listOfProgressBars[level]->Object()->Rect());
}
