/*
 * Shows a battle's stars one at a time, slides the result banner in and out, and fills the entries
 * of result and report lists. SetRating passes newly earned stars to PopStar, which starts
 * ShowStar or queues the star; OnFrame takes the next from the queue once starShowing is false.
 * OnResetRating has to run before the same stars can be earned again, since their activated flag
 * stays set. The banner's methods return the banner, so title and stars can be chained before
 * Show.
 */
#include "game/combat/flow/hud/CombatRating.h"

#include "game/account/Audio.h"
#include "game/army/UIUnit.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatReplies.h"
#include "game/combat/presentation/BattleReplayControls.h"
#include "game/core/hub/GameUI.h"
#include "game/core/pools/PooledObject.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/hud/WorldBaseUI.h"
#include "game/ui/widgets/NumberTexts.h"

FIELDS(CombatRating::BattleStarHolder, blow, completedStar, emptyStar, indexOfStar)
FIELDS(CombatRating, battleStars)
FIELDS(CombatNotification, _textTitle, _rating, offsetPosition)
FIELDS(CombatResultDeadTroop, amountCounter, _icon)
FIELDS(CombatReportItemArtillery, ArtilleryLevel, Amount, imageLoader)
FIELDS(CombatReportItemCapo, CapoLevel, WeaponLevel, WeaponImage, imageLoader)
OPERATIONS(CombatReportItemCapo, OnClick)
FIELDS(CombatTestObject, poolingDestroy, Line, Dot)

// ---- The stars of a battle -----------------------------------------------------------------------------------------

void CombatRating::SetRating(int starsNow) {
    // Takes the total so far, not the increase, so repeated calls are harmless: with two stars
    // shown and starsNow 3, indexes 0 and 1 are skipped as activated and index 2 is popped. A
    // total above the number of holders is cut to it.
    for (int i = 0; i < std::min(starsNow, battleStars.Count()); i++)
        if (!battleStars[i]->activated && !listOfWaitingStars.Contains(battleStars[i])) PopStar(battleStars[i]);
}
void CombatRating::PopStar(const Shared<BattleStarHolder>& star) {
    // A star turned away here is neither queued nor marked as activated, so a later SetRating can
    // still show it.
    if (!Object()->IsActive()) return;
    if (starShowing)
        listOfWaitingStars.Add(star);
    else
        _starRoutine = StartRoutine(ShowStar(star));
}

// The star for the headquarters says so.
static bool IsForHeadquarters(CombatRating& rating) {
    auto battle = CSimulationWorld::CurrentCombat();
    // The exchange comes last, so the flag is set only once the headquarters is dead. The first
    // star shown after that gets true, later ones get false until OnResetRating clears the flag.
    return battle && battle->Results->hqDead && !std::exchange(rating.toldHeadquarters, true);
}
Routine CombatRating::ShowStar(Shared<BattleStarHolder> star) {
    // Both are set before the wait: starShowing sends further stars to the queue, and activated
    // keeps SetRating from popping this one again.
    starShowing = star->activated = true;
    auto display = Object()->GetAbove<WorldBaseUI>();  // in whose middle the star is seen first
    if (Ptr<BattleStarReward> sample = Database::PrefabsS()->BattleRewardStar)
        SceneObject::CopyOf(sample, display ? display->Object() : Object()->Parent())
            ->OnShowStarProgress(OnGetStarVec(star->indexOfStar), star->indexOfStar, IsForHeadquarters(*this));
    // The star in the row appears 1.2 seconds after the copy above has started, and starShowing
    // holds back the next one for that long.
    co_await Seconds(1.2);
    if (Ptr<AudioData> sound = Database::Audio()->starcombatSmall) sound->Play(Object());
    star->completedStar->SetLocalScale(1);
    Tweens::Scale(star->completedStar, 1.5f, 0.15f).Easing(engine::Ease::BackOut);
    // Delayed by the length of the tween before it: the star reaches 1.5 after 0.15 seconds and is
    // back at 1 after 0.3.
    Tweens::Scale(star->completedStar, 1, 0.15f).Delay(0.15f).Easing(engine::Ease::CircIn);
    star->blow->SetAlpha(0);
    Tweens::Alpha(star->blow, 1, 0.25f).Easing(engine::Ease::SineInOut).ThereAndBack();
    starShowing = false;
}

void CombatRating::OnResetRating() {
    listOfWaitingStars.Clear();
    toldHeadquarters = false;
    // Stops the routine before the stars are put back, and the loop cancels their tweens first;
    // otherwise either could go on changing values that were just reset.
    OnDisabled();
    for (auto& star : battleStars) {
        Tweens::Cancel(star->blow->Object());
        Tweens::Cancel(star->completedStar);
        star->activated = false;
        star->blow->SetAlpha(0);
        star->completedStar->SetLocalScale(0);
    }
}

void CombatRating::OnDisabled() {
    _starRoutine.Stop();
    // The stopped routine can't clear this itself any more, and OnFrame would wait for it for
    // ever. The queue is kept.
    starShowing = false;
}
void CombatRating::OnFrame() {
    if (starShowing || listOfWaitingStars.Empty()) return;
    auto next = listOfWaitingStars.First();
    // Taken out before PopStar, which may add to the same list.
    listOfWaitingStars.RemoveAt(0);
    PopStar(next);
}

// ---- The banner ----------------------------------------------------------------------------------------------------

static constexpr float HiddenHeight = 275;

static Ptr<UIRect> RectOf(CombatNotification& banner) {
    if (!banner._rectTransform) banner._rectTransform = banner.Object()->Rect();
    return banner._rectTransform;
}
static engine::Tween Slide(CombatNotification& banner, float from, float to) {
    // Ends the slide under way, so that Show and Hide can interrupt each other without two tweens
    // moving the same height.
    Tweens::Cancel(banner.Object());
    RectOf(banner)->SetAnchoredY(from);
    return Tweens::MoveAnchoredY(RectOf(banner), to, 1);
}

Ptr<CombatNotification> CombatNotification::SetTitle(const std::string& text) {
    _textTitle->SetText(text);
    return this;
}
Ptr<CombatNotification> CombatNotification::SetRating(int stars) {
    _rating->SetRating(stars);
    return this;
}
Ptr<CombatNotification> CombatNotification::Show() {
    Object()->SetActive(true);
    Slide(*this, HiddenHeight, 0).Easing(engine::Ease::BackOut);
    return this;
}
Ptr<CombatNotification> CombatNotification::Hide() {
    // Starts from the present height, so a banner hidden while still coming down doesn't jump. It
    // is deactivated when the slide is complete.
    Slide(*this, RectOf(*this)->AnchoredPosition().y, HiddenHeight).OnComplete([this] { FullReset(); });
    return this;
}
Ptr<CombatNotification> CombatNotification::FullReset() {
    RectOf(*this)->SetAnchoredY(HiddenHeight);
    Object()->SetActive(false);
    return this;
}
void CombatNotification::OnDisabled() {
    // Being switched off from outside also ends the slide and leaves the banner at its hidden
    // height for the next Show.
    Tweens::Cancel(Object());
    RectOf(*this)->SetAnchoredY(HiddenHeight);
}

// ---- Troops of a result or report ----------------------------------------------------------------------------------

void CombatResultDeadTroop::Initialize(Ptr<CharacterData> character, int count, int level) {
    amountCounter->Object()->SetActive(!character->IsHero());
    // Kept so that ReleaseTheCounters can run the number up from 0 again later.
    _count = count;
    amountCounter->Initialize(0);
    _icon->Init(character, true, level);
    ReleaseTheCounters();
}
void CombatResultDeadTroop::ReleaseTheCounters() { amountCounter->Run(0, _count, 1); }
// An unknown kind isn't shown.
static void ShowReported(CombatReportItemArtillery& item, Ptr<CharacterData> kind, const QuickCombatParseUnit& unit) {
    // Set both ways, so an entry hidden for an unknown kind comes back when it is filled with a
    // known one.
    item.Object()->SetActive(bool(kind));
    if (!kind) return;
    item.imageLoader->Load(Format("{0}-avatar", kind->id()));
    item.ArtilleryLevel->SetText(ToText(unit.level));
    GameUtility::SafeText(item.Amount, Format("x{0}", unit.amount));
}
void CombatReportItemArtillery::Initialize(const QuickCombatParseUnit& unit) {
    // An id that is no number becomes 0; if the database has nothing for it, ShowReported hides
    // the entry.
    ShowReported(*this, Database::Characters()->GetMachineryData(ParseInt(unit.id).value_or(0)), unit);
}
void CombatReportItemArtillery::InitializeFollower(const QuickCombatParseUnit& unit) {
    ShowReported(*this, Database::Characters()->GetFollowerData(ParseInt(unit.id).value_or(0)), unit);
}

void CombatReportItemCapo::Initialize(const Shared<HeroInstanceInfo>& shown) {
    hero = shown;
    CapoLevel->SetText(ToText(hero->level));
    imageLoader->Load(Format("{0}-avatar", hero->id));
    // A weapon that the database doesn't know counts as none: its level reads 0 and the picture's
    // parent is hidden.
    auto weapon = hero->weapon ? Database::Weapons()->GetWeaponDataById(hero->weapon->id) : nullptr;
    WeaponLevel->SetText(ToText(weapon ? hero->weapon->level : 0));
    WeaponImage->Object()->Parent()->SetActive(bool(weapon));
    if (weapon) WeaponImage->SetSprite(weapon->GetVisualIcon());
}
void CombatReportItemCapo::OnClick() {
    UIWindowCollection::OpenCapoInfo(hero, GameUI::GetCurrentActiveWindow(), false);
}

// ---- For developers ------------------------------------------------------------------------------------------------

void CombatTestObject::Init(float showTime, bool hasLine, bool hasDot, float dotSize) {
    poolingDestroy->ResetDestroy(showTime);
    Line->SetActive(hasLine);
    Dot->SetActive(hasDot);
    Dot->SetLocalScale(dotSize);
}
