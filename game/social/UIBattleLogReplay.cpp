/*
 * Lets the player reopen, share or watch the replay of one logged battle. Refresh offers the
 * buttons when the entry has a replay URL; OnButtonReplay opens a popup that OnFrame closes again.
 * Watch dresses both sides, builds the attacker's record with From and hands it through Load to
 * the world loader. Share and Watch read data without testing it, so it must be set before either
 * is called.
 */
#include "game/social/UIBattleLogReplay.h"

#include "engine/input/Input.h"
#include "engine/platform/Clipboard.h"
#include "game/alliance/FamilyInfo.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/market/SkinLogic.h"
#include "game/social/BattleLogManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(UIBattleLogReplay, button, watch, layout)
OPERATIONS(UIBattleLogReplay, OnButtonReplay, Share, Watch)
FIELDS(UIBattleLogReplayLayout, background, foreground)

// ---- What to do with the replay ------------------------------------------------------------------------------------

void UIBattleLogReplay::Refresh() {
    bool hasReplay = data && !data->replayURL.empty();
    button->Object()->SetActive(hasReplay);
    GameUtility::SafeActive(watch, hasReplay);
}

void UIBattleLogReplay::OnButtonReplay() {
    // Emptying the holder first makes a second press replace the popup instead of stacking another
    // on it.
    replayLayout->Object()->DestroyChildren();
    layoutInstance = SceneObject::CopyOf(layout, replayLayout->Object());
    auto popup = layoutInstance->Object();
    popup->SetPosition(layout->Object()->Position());
    popup->SetActive(true);
    for (auto& part : {layoutInstance->background, layoutInstance->foreground})
        Tweens::ScaleY(part, 1, 0.25f).From(0).Unscaled();
}
void UIBattleLogReplay::OnFrame() {
    if (!layoutInstance) return;
    // A second finger counts as leaving the popup, just as a press outside its foreground does.
    bool isPinched = engine::Input::TouchCount() > 1;
    bool isElsewhere = engine::Input::PointerDown() &&
                       !layoutInstance->foreground->Rect()->ContainsScreenPoint(engine::Input::PointerPosition());
    if (isPinched || isElsewhere) replayLayout->Object()->DestroyChildren();
}
// For the window that asks for it.
void UIBattleLogReplay::Share() {
    engine::Clipboard::SetText(Player::Current()->id + "|" + data->id);
    SystemMessages::AddMessage(Words("copied"));
    // Sharing also works with no popup open, hence the test.
    if (layoutInstance) replayLayout->Object()->DestroyChildren();
}

// ---- Watching ------------------------------------------------------------------------------------------------------

Shared<SquadReplayData> UIBattleLogReplay::From(const Shared<FamilyInfo>& family) {
    // No family gives a null squad, so the attacker's record can still be built for somebody
    // without one.
    return family ? New<SquadReplayData>(SquadReplayData{family->flag, family->id, family->name}) : nullptr;
}
Shared<SquadReplayData> UIBattleLogReplay::From(const Shared<BattleLogData_Squad>& family) {
    return family ? family->To() : nullptr;
}
Shared<MultiplayerUserJson> UIBattleLogReplay::From(const BattleLogData_UserData& user) {
    auto attacker = New<MultiplayerUserJson>();
    attacker->avatar = user.avatar;
    attacker->avatarFrame = user.avatarFrame;
    attacker->name = user.name;
    attacker->squad = From(user.squad);
    return attacker;
}

void UIBattleLogReplay::Load(const BattleLogData& battle, const Shared<MultiplayerUserJson>& attacker,
                             int headquarters) {
    // The world loader takes loot under other names: a battle with 500 gold and 200 oil passes on
    // honey 500 and flowers 200.
    auto loot = New<MultiplayerUserResources>();
    loot->honey = battle.gold;
    loot->flowers = battle.oil;
    Managers::WorldLoader()->OnReplay(battle.replayURL, attacker, headquarters, loot);
}

void UIBattleLogReplay::Watch() {
    auto skins = GameLogic::Instance()->SkinLogic;
    auto opponent = data->User();
    // In a defense the opponent was the attacker, so its costume, record and headquarters level go
    // to the attacking side and the entry's costume to the defending one. Swapping these would
    // dress the wrong armies.
    if (type == BattleLogManager::Defense) {
        skins->SetAttackEquippedItems(opponent->costume);
        skins->SetDefenderEquippedItems(data->costume);
        return Load(*data, From(*opponent), opponent->hqLevel);
    }
    skins->SetAttackEquippedItems(data->costume);
    skins->SetDefenderEquippedItems(opponent->costume);
    // Here the player attacked. Avatar, name, family and headquarters level are those of now,
    // while the costume comes from the entry.
    auto player = New<MultiplayerUserJson>();
    player->avatar = Player::Current()->avatar;
    player->avatarFrame = Player::Current()->avatarFrame;
    player->name = Player::Current()->name;
    player->squad = From(Player::Family());
    Load(*data, player, Player::HeadquarterLevel());
}
