/*
 * Drives the display over a battle that is shown again: both sides, the attacker's remaining army,
 * the score, and the controls to pause, repeat and leave. Initialize and SetBattleData fill it
 * from data, which must be set before. SetWorldTempalte then introduces the sides, or goes
 * straight on when the same battle is watched again. From there the simulation's events, bound
 * while the display is enabled, move the counters and bring the opening back at the end.
 */
#include "game/social/BattleReplayUI.h"

#include "game/alliance/FamilyFlag.h"
#include "game/army/UIUnit.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/BattleReplayControls.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/records/BattleLogData.h"
#include "game/social/AvatarManager.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(UIBattleReplayUnit, amount, unit)
OPERATIONS(UIBattleReplayUnit, OnButtonInfo)
FIELDS(BattleReplayUI, BASE(WorldBaseUI), opening, combatRating, totalDamage, users, availableResource, lootResource,
       replay, troopAmount, troopLayout, troopTemplate)
OPERATIONS(BattleReplayUI, Play, OnReturnHome)

// ---- The attacker's army -------------------------------------------------------------------------------------------

void UIBattleReplayUnit::Show(const CharacterInfo& troops) {
    // Kept whole, because OnUnitUsed finds the tile by its id, level and donated mark.
    characterInfo = troops;
    data = Database::Characters()->GetCharacterData(troops.id);
    unit->Init(data, true, troops.level);
    RefreshAmount();
}
void UIBattleReplayUnit::RefreshAmount() {
    // AddTroops gets heroes with an amount of 1, so a number on them would say nothing.
    amount->Object()->SetActive(!data->IsHero());
    amount->SetText(Format("x{0}", Amount()));
    // Of five units with five used, 0 are left and the tile disappears.
    Object()->SetActive(Amount() > 0);
}
void UIBattleReplayUnit::OnButtonInfo() { GameUI::GetWindow<UIWindowCharacterInfo>()->Open(data); }

void BattleReplayUI::AddTroops(const CharacterInfo& troops) {
    // An unknown id is passed over before it is counted; otherwise the bar would promise units
    // that have no tile, and Show would work with empty data.
    if (!Database::Characters()->GetCharacterData(troops.id)) return;
    _troopAvailable += troops.amount;
    _troops.Add(SceneObject::CopyOf(troopTemplate, troopLayout));
    // Comes before Show, which has the last word: it hides a tile whose amount is 0.
    _troops.Last()->Object()->SetActive(true);
    _troops.Last()->Show(troops);
}
void BattleReplayUI::Initialize() {
    replay->Refresh();
    // A repeat comes through here too, so the counters and the old tiles must go first, or the
    // army would be listed twice.
    _troopAvailable = _troopUsage = 0;
    for (auto& old : _troops)
        if (old) old->Object()->Destroy();
    _troops.Clear();
    auto& army = *data->other->state;
    for (auto& hero : army.heroes) AddTroops({hero->id, hero->level, 1, hero->isDonated});
    for (auto& troops : army.units) AddTroops(troops);
    RefreshAmount();
}
void BattleReplayUI::RefreshAmount() {
    // What is left, in colour, then the whole: 30 units with 12 used give 18/30.
    troopAmount->SetText(Format("<color=#00AFE1>{0}</color>/{1}", _troopAvailable - _troopUsage, _troopAvailable));
    troopAmount->Object()->Parent()->SetActive(_troopUsage <
                                               _troopAvailable);  // an empty bar would only hide the field
}
void BattleReplayUI::OnUnitUsed(const MiniCharInfo& used) {
    _troopUsage++;
    RefreshAmount();
    for (auto& troops : _troops) {
        auto& info = troops->characterInfo;
        // The three must agree, since the same unit can stand in the army at two levels, or once
        // as the player's own and once donated, with a tile for each.
        if (info.id != used.id || info.level != used.level || info.IsDonated() != used.donated) continue;
        troops->usage++;
        troops->RefreshAmount();
    }
}

// ---- Both sides ----------------------------------------------------------------------------------------------------

static void ShowUser(BattleReplay::BattleReplayUser& widget, const MultiplayerUserJson& user, int headquarters) {
    // Without an avatar the picture stays as it is; the frame is set in either case.
    if (!user.avatar.empty()) AvatarManager::OnSetAvatar(widget.avatar, user.avatar);
    AvatarManager::OnSetAvatarFrame(widget.avatarFrame, user.avatarFrame, true);
    widget.hqLevel->SetText(ToText(headquarters));
    widget.nickname->SetText(user.name);
    bool hasFamily = user.squad && !user.squad->name.empty();
    widget.clanLayout->SetActive(hasFamily);
    // Leaves before the family is read, as squad may be null here.
    if (!hasFamily) return;
    widget.clan->SetText(user.squad->name);
    UIFamilyFlag::ShowFamily(widget.clanAvatar, user.squad->flat);
}
static void ShowResources(BattleReplay::BattleReplayResource& widget, const MultiplayerUserResources& resources) {
    // The names differ on purpose of the data: honey goes to the gold label and flowers go to the
    // oil label.
    widget.gold->SetText(GameUtility::NumberToString(resources.honey));
    widget.oil->SetText(GameUtility::NumberToString(resources.flowers));
}
void BattleReplayUI::SetBattleData() {
    for (int i = 0; i < users.Count(); i++) {
        // Of four widgets, 0 and 1 show data->user, the defender, and 2 and 3 show the attacker.
        // With an odd count the middle one goes to the attacker.
        bool isDefender = i < users.Count() / 2;
        ShowUser(*users[i], isDefender ? *data->user : *data->attacker,
                 isDefender ? data->hqLevel : data->attackerHqLevel);
    }
    ShowResources(*availableResource, *data->resources);
    ShowResources(*lootResource, *data->lootResources);
}

// ---- From the introduction to the way home -------------------------------------------------------------------------

void BattleReplayUI::ShowOpening(bool shown) {
    // A fade still running would otherwise pull against the new one. Unscaled makes the fade run
    // in real time, whatever speed the battle has.
    Tweens::Cancel(opening->Object());
    Tweens::Fade(opening, shown, 0.25f).Unscaled();
}
void BattleReplayUI::SetWorldTempalte(const WorldSettingsData& settings) {
    auto battle = As<BattleReplayVillageDataJson>(Player::Combat()->Helper->commonJson);
    // Stores the new battle and compares the one before. It is the object that counts, not its
    // content, so loading the same battle afresh introduces it again.
    if (std::exchange(introduced_, battle) == battle) return GoOn();  // it is watched again
    ShowOpening(true);
    // Tied to opening, so the next ShowOpening cancels it: a player who goes on within the 2.5
    // seconds isn't stopped afterwards. For the same reason it must be set after ShowOpening, not
    // before.
    Tweens::After(2.5f, opening, [this] { replay->play->SetOn(false); });
}
void BattleReplayUI::Play() {
    auto battle = CSimulationWorld::CurrentCombat();
    // A battle that is there but not active is started over; in the other cases, also when there
    // is no battle yet, it just goes on.
    battle && battle->Logic && !battle->Logic->IsActive() ? replay->OnReplay() : GoOn();
}
void BattleReplayUI::GoOn() {
    ShowOpening(false);
    replay->play->SetOn(true);
}

void BattleReplayUI::OnReturnHome() {
    Managers::Combat()->EndBattleWithoutCombat();
    // Captures nothing of this display, which may be gone by the time the loader calls it.
    auto arrive = [] {
        CombatUI::GoHome();
        Managers::WorldLoader()->SetLoadingFinished(true);
    };
    Managers::WorldLoader()->DoLoading({}, {}, arrive, {}, false, false, true);
}

void BattleReplayUI::OnStartMatch() {
    // Needed at each start, because a repeat uses the same display with the last score still on
    // it.
    combatRating->OnResetRating();
    totalDamage->SetText("0%");
}
void BattleReplayUI::OnRatingUpdated() { CombatUI::ShowScore(combatRating, totalDamage); }

void BattleReplayUI::OnEnabled() {
    // The base class is enabled first and disabled last, so it is ready for as long as the events
    // can arrive.
    WorldBaseUI::OnEnabled();
    CSimulationEvents::OnMatchStarted.Add(this, &BattleReplayUI::OnStartMatch);
    CSimulationResults::OnScoreUpdated.Add(this, &BattleReplayUI::OnRatingUpdated);
    CSimulationEvents::OnUnitUsed.Add(this, &BattleReplayUI::OnUnitUsed);
    CSimulationEvents::OnCombatFinished.Add(this, [this] { ShowOpening(true); });
}
void BattleReplayUI::OnDisabled() {
    // What OnEnabled adds has to be removed here. A binding left behind would call a disabled
    // display, and after the next enabling it would count each used unit twice.
    CSimulationEvents::OnMatchStarted.RemoveOwner(this);
    CSimulationResults::OnScoreUpdated.RemoveOwner(this);
    CSimulationEvents::OnUnitUsed.RemoveOwner(this);
    CSimulationEvents::OnCombatFinished.RemoveOwner(this);
    WorldBaseUI::OnDisabled();
}
