#include "game/combat/flow/hud/CombatRating.h"

#include "game/army/UIUnit.h"
#include "game/core/pools/PooledObject.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/NumberTexts.h"

FIELDS(CombatRating::BattleStarHolder, blow, completedStar, emptyStar, indexOfStar)
FIELDS(CombatRating, battleStars)
FIELDS(CombatNotification, _textTitle, _rating, offsetPosition)
FIELDS(CombatResultDeadTroop, amountCounter, _icon)
FIELDS(CombatReportItemArtillery, ArtilleryLevel, imageLoader)
FIELDS(CombatReportItemCapo, CapoLevel, WeaponLevel, WeaponImage, imageLoader)
FIELDS(CombatTestObject, poolingDestroy, Line, Dot)

void CombatRating::SetRating(int starsNow) { UNBUILT; }
void CombatRating::OnResetRating() { UNBUILT; }
void CombatRating::PopStar(const Shared<BattleStarHolder>& star) { UNBUILT; }
Routine CombatRating::ShowStar(Shared<BattleStarHolder> star) { return UNBUILT; }
void CombatRating::OnDisabled() { UNBUILT; }
void CombatRating::OnFrame() { UNBUILT; }
Ptr<CombatNotification> CombatNotification::SetTitle(const std::string& text) { return UNBUILT; }
Ptr<CombatNotification> CombatNotification::SetRating(int stars) { return UNBUILT; }
Ptr<CombatNotification> CombatNotification::Show() { return UNBUILT; }
Ptr<CombatNotification> CombatNotification::Hide() { return UNBUILT; }
Ptr<CombatNotification> CombatNotification::FullReset() { return UNBUILT; }
void CombatNotification::OnDisabled() { UNBUILT; }
void CombatResultDeadTroop::Initialize(Ptr<CharacterData> character, int count, int level) { UNBUILT; }
void CombatResultDeadTroop::ReleaseTheCounters() { UNBUILT; }
void CombatReportItemArtillery::Initialize(const QuickCombatParseUnit& unit) { UNBUILT; }
void CombatReportItemArtillery::InitializeFollower(const QuickCombatParseUnit& unit) { UNBUILT; }
void CombatReportItemCapo::Initialize(const Shared<HeroInstanceInfo>& hero) { UNBUILT; }
void CombatTestObject::Init(float showTime, bool hasLine, bool hasDot, float dotSize) { UNBUILT; }
