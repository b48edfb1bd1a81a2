/*
 * Fills the view of a shared battle and starts its replay. Show keeps the battle in info, and
 * OnWatch reads it from there, so Show has to come first.
 */
#include "game/social/UIWindowBattleReplayInfo.h"

#include "game/boot/GameLogic.h"
#include "game/market/SkinLogic.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIBattleLogReplay.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/ui/localization/Words.h"

FIELDS(BattleReplayInfo, BASE(BattleLogData), attacker, defender)
FIELDS(UIBattleReplayInfoResult, colorLost, colorWin, percentText, resultText, shadow, stars)
FIELDS(UIWindowBattleReplayInfo, BASE(UIWindow))
FIELDS(UIBattleReplayInfoView, BASE(UIView), avatar, cardLayout, inviteText, resource, result, unitTemplate)
OPERATIONS(UIBattleReplayInfoView, OnWatch)

void UIBattleReplayInfoResult::Show(const BattleReplayInfo& info) {
    percentText->SetText(Format("{0}%", info.percent));
    resultText->SetKey(info.won ? "victory" : "defeat");
    shadow->SetColor(info.won ? colorWin : colorLost);
    // With 2 stars the icons at 0 and 1 are lit and the rest are switched off.
    for (int i = 0; i < stars.Count(); i++) stars[i]->SetActive(i < info.stars);
}

void UIBattleReplayInfoView::Show(const std::string& sharer, const Shared<BattleReplayInfo>& battle) {
    info = battle;
    // A sharer's id that isn't the attacker's is taken to be the defender's.
    auto inviter = sharer == info->attacker->id ? info->attacker : info->defender;
    inviteText->SetText(Words("invited_you_to_watch_their_replay", inviter->name));
    AvatarManager::OnSetAvatar(avatar, inviter->avatar);
    resource->data = info;
    resource->Refresh();
    result->Show(*info);
    UIBattleLogUnit::ShowAll(unitTemplate, cardLayout, *info);
}
void UIBattleReplayInfoView::OnWatch() {
    // Both costumes are handed over before Load, which itself gets just the battle, the attacker
    // and his level.
    GameLogic::Instance()->SkinLogic->SetAttackEquippedItems(info->attacker->costume);
    GameLogic::Instance()->SkinLogic->SetDefenderEquippedItems(info->defender->costume);
    UIBattleLogReplay::Load(*info, UIBattleLogReplay::From(*info->attacker), info->attacker->hqLevel);
}
