/*
 * Shows whose base is being visited and what it holds, lets the player like it, and leads home
 * again. Initialize fills the display from the village data and keeps the owner's id in
 * lastUserId, which OnLikeBase later sends. The way home runs from OnManualReturnHome through the
 * loader to ImmidiateEnd, which goes home first and then reports the loading as finished.
 */
#include "game/hud/VisitUI.h"

#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/layout/WorldBuilder.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(VisitUI, BASE(WorldBaseUI), _textPlayerName, _textPlayerLevel, textFamilyName, _vipMinIcon, enemyAvatar,
       enemyAvatarFrame, likeButton, LikeAnimatorParent, _lootContainer, _txtLootCash, _txtLootFlowers, _txtLootPower,
       isScout, lastUserId)
OPERATIONS(VisitUI, OnLikeBase, OnManualReturnHome, ImmidiateEnd, OnButtonHome)

// ---- Whose base it is

static void AllowLike(VisitUI& display, bool allowed) { display.likeButton->SetInteractionState(allowed, 0.5f); }
// Can be called again for another base, because everything it shows is set anew. isScout has to be
// set before, since it decides whether the loot appears.
void VisitUI::Initialize(const Shared<MultiplayerVillageDataJson>& data, const std::string& avatarFrame) {
    auto& owner = *data->user;
    lastUserId = owner.id;
    // The replacement is written into the data itself, so whoever shares the data sees it, too.
    if (owner.name.empty()) owner.name = Words("guest");
    AllowLike(*this, !data->isBaseLiked && !Player::HasThisId(owner.id));
    LikeAnimatorParent->SetActive(false);
    _textPlayerName->SetText(owner.name);
    _textPlayerLevel->SetText(GameUtility::PowerToString(owner.power.current));
    AvatarManager::OnSetAvatar(enemyAvatar, owner.avatar);
    AvatarManager::OnSetAvatarFrame(enemyAvatarFrame, avatarFrame, true);
    _vipMinIcon->Object()->SetActive(false);
    bool hasFamily = owner.squad && !owner.squad->name.empty();
    textFamilyName->Object()->SetActive(hasFamily);
    if (hasFamily) textFamilyName->SetText(owner.squad->name);

    auto& settings = data->settings;
    // Not every scouted base shows loot: a visit within an alliance war, where both settings are
    // true, and a solo tournament hide it, as do missing resources or power.
    bool hasLoot = isScout && !(settings.isAllianceWarAttack && settings.isAllianceVisit) &&
                   !settings.isSoloTournamentAttack && data->resources && data->power;
    _lootContainer->SetActive(hasLoot);
    if (hasLoot)
        SetLoot(data->resources->TotalCash(), data->resources->TotalFlowers(), data->power->win);
    else
        SetLoot(0, 0, 0);
}
// Cash and flowers stay visible at 0, but the row around the power disappears unless there is some
// to win.
void VisitUI::SetLoot(int64_t cash, int64_t flowers, int64_t power) {
    _txtLootCash->SetText(GameUtility::NumberToString(cash));
    _txtLootFlowers->SetText(GameUtility::NumberToString(flowers));
    _txtLootPower->SetText(GameUtility::NumberToString(power));
    _txtLootPower->Object()->Parent()->SetActive(power > 0);
}
void VisitUI::OnLikeBase() {
    Network::UnhandledRequest()->RequestLikeLayout(lastUserId);
    // Locked without waiting for the server's answer, so that a second tap doesn't send another
    // request.
    AllowLike(*this, false);
    LikeAnimatorParent->SetActive(true);
}

// ---- The way home

void VisitUI::OnManualReturnHome() {
    Managers::WorldBuilder()->OnCleanVisitUnits();
    if (auto battle = Managers::Combat()) battle->EndBattleWithoutCombat();
    Managers::WorldLoader()->DoLoading({}, {}, Bound(this, [this] { ImmidiateEnd(); }), {}, false, false, true);
}
void VisitUI::ImmidiateEnd() {
    OnButtonHome();
    Managers::WorldLoader()->SetLoadingFinished(true);
}
void VisitUI::OnButtonHome() { CombatUI::GoHome(); }
