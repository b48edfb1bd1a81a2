/*
 * Counts the player's shield down frame by frame and shows what is left, and picks a picture while
 * the base is under attack. OnSetShieldData starts the countdown and stores its end in the home
 * data; OnFrame then leads each frame to ShowTime or, when the time runs out, to End. Both raise
 * OnShieldTimeChanged, so listeners hear of whole seconds, not of frames. The waiting times of
 * shield kinds run in a list of their own, independent of the active shield.
 */
#include "game/hud/UIShield.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/shop/ShopItemButtons.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(UIShield, DefaultShield, CheapShield, MidShield, PimpShield, _textTime, cooldownShields, _specProgressBar,
       shieldTotalCooldownTime, _seconds, anyShieldActive, ShieldTimeLeft)
OPERATIONS(UIShield, OnBreakShield, OnUpdateShieldTime, OnManageShieldVisual)
FIELDS(UIUnderAttack, attackerText, sprites, underAttackUIImage, spriteIndex)

// The overview shows it, too.
static void Remember(int64_t end, const std::string& type) {
    // Without home data nothing is stored, and only the component's own countdown knows of the
    // shield.
    auto home = Velmo::Game::HomeData.Get();
    if (!home) return;
    home->shield = end;
    home->shield_type = type;
}
void UIShield::OnSetShieldData(float shieldTime, const std::string& shieldType) {
    ShieldTimeLeft = shieldTime;
    // The end is stored in milliseconds: 90 seconds set at 1,000,000 end at 1,090,000. A time of
    // zero or less stores -1.
    Remember(shieldTime > 0 ? TimeHelper::GameTimestamp() + ::ToLong(shieldTime * 1000.0) : -1, shieldType);
    // Makes the next ShowTime write its text even if the new shield has as many seconds left as
    // the old one.
    _seconds = -1;
    bool lasts = shieldTime > 0;
    if (!lasts) GameUtility::SafeText(_textTime, Words("none"));
    // A running shield without a type is passed on as "shield", because an empty value means that
    // there is none.
    OnManageShieldVisual(!lasts ? "" : shieldType.empty() ? "shield" : shieldType);
}
// Ends the shield early and clears the stored one, without the warning that End gives.
void UIShield::OnBreakShield() {
    ShieldTimeLeft = -1;
    Remember(-1, "");
    OnManageShieldVisual("");
}
// Takes seconds off the countdown. If nothing is left, the next OnFrame clears the look.
void UIShield::OnUpdateShieldTime(float value) { ShieldTimeLeft -= value; }

void UIShield::OnManageShieldVisual(const std::string& value) {
    anyShieldActive = !value.empty() && value != "none";
    if (!anyShieldActive) {
        if (_specProgressBar) _specProgressBar->OnSetProgress(0);
        return GameUtility::SafeText(_textTime, "-");
    }
    auto isSeen = [](auto& look) { return look && look->IsSelfActive(); };
    // The default look is only a fallback: a look that is already switched on stays as it is.
    if (!isSeen(DefaultShield) && !isSeen(CheapShield) && !isSeen(MidShield) && !isSeen(PimpShield))
        GameUtility::SafeActive(DefaultShield, true);
    GameUtility::SafeActive(_textTime, true);
    auto panel = GameUI::Home() ? GameUI::Home()->GetElement<UIGameShield>() : nullptr;
    if (auto place = panel ? panel->Object()->Get<engine::LayoutElement>() : nullptr) place->SetIgnored(false);
}

// ---- Every frame

void UIShield::End() {
    ShieldTimeLeft = -1;
    SystemMessages::AddWarningMessage(Words("warning_shieldDone"));
    OnManageShieldVisual("");
    OnShieldTimeChanged.Raise(-1);
}
void UIShield::ShowTime() {
    // Rounded up, so 0.4 seconds still show as 1, and zero never appears while the shield holds.
    int seconds = int(std::ceil(ShieldTimeLeft));
    if (seconds == _seconds) return;
    _seconds = seconds;
    GameUtility::SafeText(_textTime, TimeUtility::SecondsToReadableTime(seconds));
    if (_specProgressBar && shieldTotalCooldownTime != 0)
        _specProgressBar->OnSetProgress(float(seconds) / std::max(shieldTotalCooldownTime, 1.0f));
    OnShieldTimeChanged.Raise(seconds);
}
void UIShield::OnFrame() {
    if (ShieldTimeLeft > 0) {
        // Real time, so that a paused or slowed game doesn't stretch the shield. Subtracting
        // before the choice below sends a frame that uses up the rest to End, not to ShowTime.
        ShieldTimeLeft -= Time::UnscaledDelta();
        ShieldTimeLeft <= 0 ? End() : ShowTime();
    } else if (anyShieldActive) {
        // Reached when the time was used up outside this method, as by OnUpdateShieldTime. It
        // clears anyShieldActive, so it runs once.
        OnManageShieldVisual("");
    }
    // An entry that falls to zero below stays listed until the next frame removes it here.
    cooldownShields.RemoveAll([](auto& shield) { return shield.value <= 0; });
    for (auto& shield : cooldownShields) shield.value -= Time::UnscaledDelta();
}

// ---- Kinds that can't be bought again yet

void UIShield::OnSetShieldCooldown(int shieldID, int64_t shieldTime) {
    cooldownShields.Add({shieldID, double(shieldTime)});
    auto shield = shieldTime > 0 ? Database::Shields()->OnGetShieldData(shieldID) : nullptr;
    if (shield) shieldTotalCooldownTime += float(shield->_time);
}
bool UIShield::ShieldOnCooldown(int id) const {
    return cooldownShields.Find([&](auto& shield) { return shield.id == id; }) != nullptr;
}
std::string UIShield::OnGetShieldCooldownTime(int id) const {
    // Searched from the end, so of several entries for one kind the latest counts.
    for (int i = cooldownShields.Count() - 1; i >= 0; i--)
        if (cooldownShields[i].id == id) return TimeUtility::SecondsToReadableTime(int(cooldownShields[i].value));
    return "";
}

void UIShield::OnCreated() {
    // The newest shield component takes over and the earlier one is destroyed, so Instance leads
    // to one at a time.
    if (Instance) Instance->Destroy();
    Instance = this;
}
void UIShield::OnFirstFrame() {
    LocalizationManager::OnLanguageChanged.AddOnce(this, &UIShield::ShowNoneInNewLanguage);
}
void UIShield::ShowNoneInNewLanguage() {
    // The text of a running shield is left to ShowTime.
    if (ShieldTimeLeft <= 0) GameUtility::SafeText(_textTime, Words("none"));
}

// ---- The attack on the own base

void UIUnderAttack::OnEnabled() {
    GameUtility::SafeText(attackerText, Named(Words("attacker")));
    // spriteIndex stays -1 here, which tells OnDisabled that there is nothing to give back.
    if (sprites.Empty()) return;
    spriteIndex = Random::Shared().Range(0, sprites.Count());
    auto& picture = sprites[spriteIndex];
    if (underAttackUIImage && picture.IsValid()) underAttackUIImage->SetSprite(picture.LoadNow());
}
void UIUnderAttack::OnDisabled() {
    if (spriteIndex < 0) return;
    // The image lets go of the picture before it is released, so it doesn't draw one that may be
    // unloaded.
    if (underAttackUIImage) underAttackUIImage->SetSprite(nullptr);
    sprites[spriteIndex].Release();
    spriteIndex = -1;
}
