/*
 * Carries a value from a target to the labels and bar of a row, and runs the panel that holds the
 * rows. UIStats::Open prepares each row and opens it; UIStat::Open picks the operation that fits
 * the target, and the subclass behind it calls one of the setters here. These write title, value,
 * increase and bar, and leave the plain numbers in StatData. The open type must be set before a
 * row is opened, since the setters ask it whether to show an increase. Labels and bars of a row
 * may be missing, and the setters then skip them.
 */
#include "game/basescreens/stats/UIStat.h"

#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/widgets/ProgressBars.h"

ENUM(OpenType, Info, Upgrade)
ENUM(DisplayStatType, Damage, Range, MovementSpeed, AbilityDamage, AbilityMovementSpeed, AbilityRange, AbilityTime,
     Health, WeaponDamage, WeaponFireRate, WeaponRange, WeaponHandling, AbilityDamageResistance, AttachmentOverall,
     SingleUnitCapacity, PowerPoints, FavouriteTarget, WeaponType, AbilitySpecialEffect, ArmorMobility, ArmorHitpoints,
     RecruitCost, RecruitTime, UnitSize, Targets, DmgType, PowerGen, HybridRange, HybridTargets, AbilityUnitDuration)
FIELDS(UIStat::StatDataContainer, amountType, currentAmount, maximumAmount, title)
FIELDS(UIStat, _textTitle, _textProgressAmount, _textUpgradeAmount, _textMaxAmount, _fillBar, _objUpgradeAmount,
       StatImage, _openType, preferredColor, _useColonsForTitle)
OPERATIONS(UIStat, ShowInfo)
FIELDS(UIStats, BASE(BaseBehaviour), _openType, _stats, setSizeAfterInit, minHeight, statHeight, valueToShowArrow,
       arrow)
FIELDS(UIStatsInfo, BASE(BaseBehaviour), _textTitle, _textInfo)
FIELDS(UIBonusInfo, nameText, descriptionText, iconLoader)
FIELDS(HalfCircleBar, progressCircle, startValue, endValue)

// ---- Which of a row's operations a target is for

void UIStat::Open(const StatTarget& target, const StatTarget& comparisonTarget, int level,
                  Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    // An empty target clears the numbers and leaves the rest of the row as it stands.
    StatData = {};
    if (!target) return;
    // Hidden first, so an operation that has nothing to say for this target may simply return.
    Hide();
    // With two targets both operations run, the character's first, so the building's has the last
    // word on what is shown. The building's operation is also handed the character as its last
    // argument.
    if (targetSub.building) {
        OnCharacterData(target.character);
        OnBuilding(targetSub.building, level, buildingInstance, target);
    } else if (targetSub.character) {
        OnCharacterData(targetSub.character);
        OnBuilding(target.building, level, buildingInstance, targetSub);
    } else if (target.building) {
        _targetType = 3;
        OnBuilding(target.building, level, buildingInstance, {});
    } else if (target.ability) {
        _targetType = 4;
        OnAbility(target.ability);
    } else if (target.character) {
        _targetType = 2;
        OnCharacterData(target.character);
    } else {
        // Nothing else is set at this point, so the target must hold an attachment.
        bool isWeapon = target.attachment->Type() == CapoAttachmentType::WEAPON;
        _targetType = isWeapon ? 1 : 5;
        if (isWeapon || comparisonTarget.attachment)
            OnWeapon(target.attachment, comparisonTarget.attachment);
        else
            OnArmor(target.attachment, nullptr);
    }
}
void UIStat::Open(const StatTarget& target, OpenType openType) {
    // The order matters: the rows read the open type while they are being opened.
    SetOpenType(openType);
    Open(target);
}

// ---- What it shows

void UIStat::ShowIncrease(const std::string& increase) {
    // Expects the bare amount, without a sign. An empty one clears the label and hides its object,
    // so nothing is left over from an earlier opening.
    if (_textUpgradeAmount)
        _textUpgradeAmount->SetText(
            increase.empty() ? ""
                             : RichTextUtility::GetColoredText("+" + increase, Database::Colors()->upgradeColor()));
    if (_objUpgradeAmount) _objUpgradeAmount->SetActive(!increase.empty());
}
void UIStat::SetTitle(const std::string& title) {
    if (_textTitle) _textTitle->SetText(title);
    StatData.title = title;
}
void UIStat::ShowWords(const std::string& title, const std::string& value) {
    SetTitle(title);
    SetValue(value);
    ShowIncrease("");
    if (_fillBar) _fillBar->Object()->SetActive(false);
}
void UIStat::SetValue(const std::string& text) {
    if (_textProgressAmount) _textProgressAmount->SetText(text);
}
void UIStat::SetProgressValueType(const std::string& text) {
    // Adds to the text already there, so it must follow SetValue, and a second call would add the
    // unit twice.
    if (_textProgressAmount) SetValue(Beside(_textProgressAmount->Text(), text, ""));
    StatData.amountType = text;
}

// None when nothing of it would be seen.
static std::string Increase(float by, ValueFormatType valueType) {
    // Compares the written forms and not the numbers: a difference too small for the format would
    // otherwise appear as "+0".
    std::string written = GameUtility::GetFormattedValue(by, valueType);
    return written == GameUtility::GetFormattedValue(0, valueType) ? "" : written;
}
// upgrade is the value of the next level, not the difference: 100 and 120 show +20. It is shown in
// either open type, so a caller passes nothing when there is no upgrade. Without a maximum the
// value is measured against itself, which fills the bar.
void UIStat::SetCurrent(const std::string& title, float current, std::optional<double> maximum,
                        std::optional<float> upgrade, ValueFormatType valueType, bool canPlayFillbarAnimated,
                        const std::string& appedToEnd) {
    this->canPlayFillbarAnimated = canPlayFillbarAnimated;
    SetTitle(title);
    SetValue(GameUtility::GetFormattedValue(current, valueType) + appedToEnd);
    ShowIncrease(upgrade ? Increase(*upgrade - current, valueType) : "");
    SetFillBar(current, upgrade.value_or(0), maximum.value_or(current));
    // Must come last, since SetFillBar replaces StatData with one that has no title.
    StatData = {title, current, maximum.value_or(current), ""};
}
void UIStat::SetCurrentProgress(const std::string& title, float current, float upgrade, float maximum, bool fresh,
                                bool Producer, const std::string& appedToEnd, ValueFormatType valueType,
                                float comparison, bool showOnlyIncrease) {
    SetTitle(title);
    SetProgress(current, upgrade, maximum, appedToEnd, valueType, showOnlyIncrease);
    SetFillBar(current, upgrade, maximum, comparison);
    // Both calls above overwrite StatData without the title, so it is put together again at the
    // end.
    StatData = {title, current, maximum, appedToEnd};
}
void UIStat::SetProgress(float current, float upgrade, float maximum, const std::string& appedToEnd,
                         ValueFormatType valueType, bool showOnlyIncrease) {
    auto written = [&](float value) { return GameUtility::GetFormattedValue(value, valueType); };
    std::string value = showOnlyIncrease ? "" : written(current);
    SetValue(appedToEnd.empty() ? value : Beside(value, appedToEnd));
    // upgrade is again the next level's value, and anything under 0.01 means there is none. 50 and
    // 60 show +10.
    ShowIncrease(upgrade >= 0.01f && upgradeOpenType() ? Increase(std::abs(upgrade - current), valueType) : "");
    if (_textMaxAmount) _textMaxAmount->SetText("/ " + written(maximum));
    StatData = {"", current, maximum, ""};
}
void UIStat::SetProgress(const std::string& current, float upgrade, float maximum, const std::string& appedToEnd,
                         ValueFormatType valueType) {
    SetValue(current + appedToEnd);
    // Here upgrade is the increase itself and is written as it is, because current is text and
    // nothing can be subtracted from it.
    ShowIncrease(upgrade > 0 && upgradeOpenType() ? GameUtility::GetFormattedValue(upgrade, valueType) : "");
}
void UIStat::SetSimpleString(const std::string& title, const std::string& current, ValueFormatType valueType) {
    SetTitle(title);
    SetValue(current);
    ShowIncrease("");
    // Words have no share of anything, so the bar, if there is one, gets just its smallest length.
    SetFillBar(0, 0, 1.0);
}

// A maximum of 0 gives 0 instead of a division by zero, and a value above the maximum stops at a
// full bar: 30 of 120 is 0.25, 150 of 120 is 1.
static float ShareOf(float value, double maximum) { return maximum > 0 ? Clamp01(float(value / maximum)) : 0; }
void UIStat::SetFillBar(float current, float upgrade, std::optional<double> maximum, float comparison) {
    double whole = maximum.value_or(current);
    // Kept before the check for a bar, so a row without one still offers its numbers.
    StatData = {"", current, whole, ""};
    if (!_fillBar) return;
    _fillBar->Object()->SetActive(true);
    // The small minimums keep a sliver visible for a value near zero. In an upgrade, 30 now and 60
    // next of 120 give 0.25 and 0.5; outside an upgrade the second part is 0.
    float then = upgradeOpenType() ? std::max(0.02f, ShareOf(upgrade, whole)) : 0;
    // The length comes from the size of the value, and its sign is passed separately, so -30 is as
    // long as 30.
    _fillBar->SetBars(std::max(0.01f, ShareOf(std::abs(current), whole)), then, ShareOf(comparison, whole),
                      animate && canPlayFillbarAnimated, current < 0);
}

// ---- The panel

void UIStats::Open(const StatTarget& target, const StatTarget& comparisonTarget, bool animate, int level,
                   Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    int shown = 0;
    for (auto& stat : _stats) {
        if (!stat) continue;
        // animate and the open type go in before Open, which already draws the bar with them.
        stat->animate = animate;
        stat->SetOpenType(_openType);
        stat->Open(target, comparisonTarget, level, buildingInstance, targetSub);
        // Counts the rows left switched on after opening. The arrow and the height below depend on
        // this number.
        shown += stat->Object()->IsSelfActive();
    }
    if (arrow) ShowArrow(shown > valueToShowArrow);
    FixPosition();
    if (onOpen) onOpen();
    // minHeight works as a ceiling: with 40 a row and a minHeight of 200, three rows ask for 120
    // and eight for 200.
    if (setSizeAfterInit)
        Object()->Need<LayoutElement>()->SetMinimum({-1, std::min(minHeight, statHeight * float(shown))});
}
void UIStats::ShowArrow(bool shown) {
    arrow->SetActive(shown);
    auto sign = arrow->ChildCount() > 0 ? arrow->Child(0) : nullptr;
    // The movement is started once and kept. A second one would begin wherever the sign happens to
    // stand and shift its path.
    if (!shown || !sign || arrowMoves) return;
    arrowMoves = Tweens::MoveLocalX(sign, sign->LocalPosition().x + 3, 0.5f).ThereAndBack(-1);
}
void UIStats::SetOpenType(OpenType openType) {
    _openType = openType;
    for (auto& stat : _stats)
        if (stat) stat->SetOpenType(openType);
}
void UIStats::Close() {
    for (auto& stat : _stats)
        if (stat) stat->Hide();
}
// Passed to each row, shown or not; a row picks out the events it knows by their name.
void UIStats::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    for (auto& stat : _stats)
        if (stat) stat->OnEvent(eventType, eventData);
}
void UIStats::SetColor(const Color& color) {
    for (auto& stat : _stats)
        if (stat) stat->preferredColor = color;
    // Colours the graphics that exist now, while preferredColor above stays with the rows for
    // later.
    for (auto* graphic : Object()->GetAllBelow<Graphic>(true)) graphic->SetColor(color);
}
void UIStats::FixPosition() {
    // A panel without a ScrollView is left as it is.
    if (auto scroll = Object()->Get<ScrollView>()) scroll->SetNormalizedPosition({0, 1});
}
bool UIStats::AnyStatIsVisible() const {
    // Asks for the rows' own switch, so the answer does not depend on whether the panel around
    // them is shown.
    return _stats.Any([](auto& stat) { return stat && stat->Object()->IsSelfActive(); });
}

// ---- Beside the rows

void UIStatsInfo::SetInfoText(const std::string& text) {
    if (_textInfo) _textInfo->SetText(Replace(text, ".", ""));
}
void UIBonusInfo::SetData(const std::string& name, const std::string& description, const std::string& iconUrl,
                          const std::string& iconDirectoryUrl) {
    // Unlike the labels of a row, these members are used without a check, so the layout must
    // supply all three.
    nameText->SetText(name);
    descriptionText->SetText(description);
    iconLoader->SetType(iconDirectoryUrl);
    iconLoader->Load(iconUrl);
}
void HalfCircleBar::OnSetProgress(float value) {
    // Maps 0 to 1 onto the visible part of the circle: from 0.25 to 0.75 a value of 0.5 gives a
    // target of 0.25 and a fill of 0.5. targetValue is kept without the start.
    targetValue = value * (endValue - startValue);
    progressCircle->SetFill(targetValue + startValue);
}

// Each of these sets one kind of target, and UIStat::Open tells the kinds apart by which pointer
// is set.
StatTarget::StatTarget(Ptr<BuildingData> data) : building(data) {}
StatTarget::StatTarget(Ptr<CharacterData> data) : character(data) {}
StatTarget::StatTarget(Ptr<CharacterAbilityData> data) : ability(data) {}

// This and the functions below pass straight on to the data, which must not be null.
float StatsInfo::GetMaxHitpoints(Ptr<CharacterData> data, int level, bool includeVipBonus, int vipLevel,
                                 bool hasPremium) {
    return data->GetHitpoints(level, includeVipBonus, vipLevel, hasPremium);
}
float StatsInfo::GetDamagePerHit(Ptr<CharacterData> data, int level, bool includeVipBonus, int vipLevel,
                                 bool hasPremium) {
    return data->GetDamagePerHit(level, includeVipBonus, vipLevel, hasPremium);
}
float StatsInfo::GetDamagePerSecond(Ptr<CharacterData> data, int level, bool includeVipBonus, int vipLevel,
                                    bool hasPremium) {
    return data->GetDamagePerSecond(level, includeVipBonus, vipLevel, hasPremium);
}
float StatsInfo::GetWeaponDamage(const AttachmentServerInfo::LevelInfo& data, bool includeVipBonus, int vipLevel,
                                 bool hasPremium) {
    return data.GetDamagePerHit(includeVipBonus, vipLevel, hasPremium);
}
Ptr<CharacterAbilityData> StatsInfo::GetCapoAbility(Ptr<CharacterData> data) { return data->GetAbility(); }
