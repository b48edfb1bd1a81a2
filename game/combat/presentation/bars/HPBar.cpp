/*
 * Drives the health bars and the damage numbers. HPBar is a canvas bar that fades out when nothing
 * changes it, and HPBarBattle adds the separate looks of heroes and others. HPBarMesh shows life
 * either through blend shapes and material colours or through an HPBar inside it, and OnCanvas
 * decides which; Init styles the bar first and then fills it. DamageText places a number, lets it
 * drift and goes back to the pool in OnFinished.
 */
#include "game/combat/presentation/bars/HPBar.h"

#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/world/objects/WorldObject.h"

FIELDS(HPBar, _shield, _healthbar, _innerShield, _bgInnerShield, _bgSlider, _slider, _sliderFake, _canvasGroup,
       _shieldLabel, _shieldLabelShadow, mainContainer)
FIELDS(HPBarBattle, BASE(HPBar), _imgHp, _imgHpFake, _imgBgBlur, _slideBgShine, _imgOutlineHero, _imgOutlineOther,
       _sprHero, _sprOther)
ENUM(HPBarMesh::Part, Shield, Bar)
ENUM(HPBarMesh::BShapes, Amount, Height, ShieldToggle, IsDead)
FIELDS(HPBarMesh, _maxLevelHolder, _skinnedMesh, _txtLevel, isUnit, _supportHPBarCanvas, _hpBarCanvas, customColor)
FIELDS(DamageText, text, movingParent)
OPERATIONS(DamageText, OnFinished)

template <class Widget>
static void Show(const Ref<Widget>& widget, bool shown) {
    if (widget) widget->Object()->SetActive(shown);
}
static void Paint(const Ref<Image>& image, const Color& color) {
    if (image) image->SetColor(color);
}

// ---- The bar on a canvas -------------------------------------------------------------------------------------------

void HPBar::OnCreated() {
    Component::OnCreated();
    ResetTimer();
    SetAlpha(0);
}

// Ties visibility to the object itself: alpha 0 or below deactivates it, and a value above 0 wakes
// it again.
void HPBar::SetAlpha(float value) {
    _canvasGroup->SetAlpha(value);
    Object()->SetActive(value > 0);
}

// Moves the real slider at once and lets the second one follow over 1.5 seconds: on a drop from
// 0.8 to 0.5 the gap of 0.3 closes slowly. The bar reappears with a full timer, or is hidden at
// once at 0.
void HPBar::SetPercentage(float value) {
    _slider->SetValue(value);
    if (_sliderFake) {
        // A hit during the last slide must end it first, or two tweens would write to the same
        // slider.
        Tweens::Cancel(_sliderFake);
        Tweens::Value(_sliderFake->Value(), value, 1.5f, [fake = _sliderFake](float part) {
            fake->SetValue(part);
        }).Owner(_sliderFake);
    }
    ResetTimer();
    SetAlpha(value > 0 ? 1 : 0);
}

// Waits until the timer is used up, then lowers alpha by the frame time, so a full fade lasts one
// second. Bars that are always on or empty are left alone. Alpha was read before the step, so the
// timer is refilled by a call that begins at 0, not by the one that gets there.
void HPBar::OnFrame() {
    if (_alwaysOn || _slider->Value() == 0) return;
    float alpha = _canvasGroup->Alpha();
    if (_fadeoutTimer > 0)
        _fadeoutTimer -= Time::Delta();
    else
        SetAlpha(std::max(0.0f, alpha - Time::Delta() * FadeOutMultiplier));
    if (alpha > 0) return;
    ResetTimer();
    SetAlpha(0);
}

void HPBar::SetAlwaysOn(bool value) {
    _alwaysOn = value;
    if (value) SetAlpha(1);
}
void HPBar::InstantHide() {
    _alwaysOn = false;
    SetAlpha(0);
}
// Unlike InstantHide, lets a visible bar stay for a full timer and then fade out.
void HPBar::DisableBar() {
    _alwaysOn = false;
    ResetTimer();
}

void HPBar::SetTargetLevel(int level) {
    for (auto& label : {_shieldLabel, _shieldLabelShadow})
        if (label) label->SetText(ToText(level));
}
void HPBar::SetShieldVisible(bool value) {
    Show(_shieldLabel, value);
    Show(_shieldLabelShadow, value);
    if (_shield) _shield->SetActive(value);
    if (_bgInnerShield) _bgInnerShield->SetEnabled(value);
    SetShieldOn(value);
}

static void SetColors(HPBar& bar, const Color& main, const Color& low) {
    bar._colorMain = main;
    bar._colorLowHP = low;
    Paint(bar._healthbar, main);
    Paint(bar._innerShield, main);
    if (bar._shieldLabel) bar._shieldLabel->SetColor(main);
}
// Heroes get a container scale of 0.0075 instead of 0.005. In an HPBarBattle, SetShieldVisible
// goes on to SetShieldOn, which sets a scale of its own over this one.
void HPBar::SetStyle(Ptr<WorldObject> obj, TeamType team, bool isSpawnBar) {
    bool isHero = As<Hero>(obj);
    mainContainer->SetLocalScale(0.005f * (isHero ? 1.5f : 1));
    SetShieldVisible(isHero);
    SetTargetLevel(obj->Stats.Level);
    Color main = team != TeamType::Friendly ? HPBarMesh::Blue : isHero ? HPBarMesh::Yellow : HPBarMesh::Green;
    SetColors(*this, main, isSpawnBar ? main : HPBarMesh::Red);
}
void HPBar::SetStyle(TeamType team) {
    SetColors(*this, team == TeamType::Enemy ? HPBarMesh::Blue : HPBarMesh::Yellow, _colorLowHP);
}

void HPBarBattle::SetPercentage(float value) {
    HPBar::SetPercentage(value);
    if (_slideBgShine) _slideBgShine->SetValue(value);
}
// Swaps the whole look between hero and other, skipping pictures that are not set. Without a
// shield the bar is also flatter, 0.006 against 0.008.
void HPBarBattle::SetShieldOn(bool isShieldOn) {
    for (auto& image : {_imgHp, _imgHpFake, _imgBgBlur, _bgSlider})
        if (image) image->SetSprite(isShieldOn ? _sprHero : _sprOther);
    mainContainer->SetLocalScale(Vector3{0.008f, isShieldOn ? 0.008f : 0.006f, 1});
    for (auto& image : {_imgOutlineHero, _bgInnerShield})
        if (image) image->SetEnabled(isShieldOn);
    for (auto& image : {_bgSlider, _imgOutlineOther})
        if (image) image->SetEnabled(!isShieldOn);
}

// ---- The bar of battles --------------------------------------------------------------------------------------------

static bool OnCanvas(const HPBarMesh& bar) { return bar._supportHPBarCanvas && bar._hpBarCanvas; }
static void Shape(HPBarMesh& bar, HPBarMesh::BShapes shape, float weight) {
    if (bar._skinnedMesh) bar._skinnedMesh->SetBlendShape(int(shape), weight);
}
static void ShowForm(HPBarMesh& bar) {
    if (bar._hpBarCanvas) bar._hpBarCanvas->Object()->SetActive(bar._supportHPBarCanvas);
    if (bar._skinnedMesh) bar._skinnedMesh->SetEnabled(!bar._supportHPBarCanvas);
}

void HPBarMesh::OnEnabled() {
    Component::OnEnabled();
    DayCycleManager::TextureChangeEvent.Add(this, &HPBarMesh::OnDayTextureChanged);
}
void HPBarMesh::OnDisabled() {
    DayCycleManager::TextureChangeEvent.Remove(this, &HPBarMesh::OnDayTextureChanged);
    Component::OnDisabled();
}
// Copies the base texture of the world material onto the materials of the bar. The event tells
// only of changes, so InitCustom calls this itself to catch up.
void HPBarMesh::OnDayTextureChanged() {
    if (!_skinnedMesh) return;
    auto texture = Database::Materials()->WorldObjectsOpaq->GetTexture("_BaseMap");
    for (auto& material : _skinnedMesh->OwnAll()) material->SetTexture("_BaseMap", texture);
}

void HPBarMesh::Init(Ptr<CsObject> obj, bool isEnergy) {
    int level = obj->baseStats.level;
    if (OnCanvas(*this))
        _hpBarCanvas->SetTargetLevel(level);
    else if (_txtLevel)
        _txtLevel->SetText(ToText(level));
    // Only heroes have character data to ask; for the rest the pointer is null and maxLevelReached
    // becomes false.
    auto hero = obj->AsHero() ? Database::Characters()->GetCharacterData(obj->baseStats.id) : nullptr;
    maxLevelReached = hero && hero->IsMaxLevelReached(level);
    if (_maxLevelHolder) _maxLevelHolder->SetActive(maxLevelReached);
    Object()->SetActive(true);
    SetStyle(CsBaseVisuals::SideOf(*obj), obj->AsHero(), isEnergy);
    SetAmount(1);
}

void HPBarMesh::Init(Type type, TeamType team) {
    Object()->SetActive(type != Type::Hidden);
    if (type == Type::Hidden) return;
    SetStyle(team, type == Type::Hero, type == Type::Energy);
    SetAmount(1);
    ShowForm(*this);
}

// Takes its colour from customColor and not from the team, which has no name here because it is
// not used.
void HPBarMesh::InitCustom(Type type, TeamType) {
    Object()->SetActive(type != Type::Hidden);
    if (type == Type::Hidden) return;
    OnDayTextureChanged();
    SetShieldOn(false);
    _colorMain = _colorLowHP = customColor;
    SetAmount(1);
    RefreshColor();
    ShowForm(*this);
}

void HPBarMesh::SetStyle(TeamType team, bool isHero, bool isSpawnBar) {
    if (OnCanvas(*this)) {
        _hpBarCanvas->Object()->SetActive(true);
        _hpBarCanvas->SetAlwaysOn(true);
        // SetPercentage also sets alpha, so the 0 for others hides the bar that SetAlwaysOn has
        // just shown.
        _hpBarCanvas->SetPercentage(isHero ? 1 : 0);
        _hpBarCanvas->SetStyle(team);
        if (_skinnedMesh) _skinnedMesh->SetEnabled(false);
    } else {
        ShowForm(*this);
        SetHeight(isHero ? 100 : 0);
    }
    SetShieldOn(isHero);
    _colorMain = team != TeamType::Friendly || isSpawnBar ? Blue : isHero ? Yellow : Green;
    _colorLowHP = isSpawnBar ? Blue : Red;
    ChangeColor(Part::Shield, _colorMain);
    RefreshColor();
}

// Parts are material indices: Bar is 3, so a mesh with three materials or fewer ignores it instead
// of reading past the end. A canvas bar gets its colours from its own SetStyle.
void HPBarMesh::ChangeColor(Part part, const Color& color) {
    if (!OnCanvas(*this) && _skinnedMesh && int(part) < _skinnedMesh->MaterialCount())
        _skinnedMesh->Own(int(part))->SetColor(color);
}
void HPBarMesh::RefreshColor() { ChangeColor(Part::Bar, _colorMain); }

static void ShowLife(HPBarMesh& bar, bool alive) {
    bar._isAlive = alive;
    if (!OnCanvas(bar)) return Shape(bar, HPBarMesh::BShapes::IsDead, alive ? 0 : 100);
    bar._hpBarCanvas->SetPercentage(alive ? 0 : 1);
    if (!alive) bar._hpBarCanvas->SetHp(0);
}

// The same amount twice sends only the colour again. Blend weights run to 100, so 0.25 becomes 25.
// ShowLife is called just when the amount moves between 0 and above, not at each hit.
void HPBarMesh::SetAmount(float value) {
    if (value != _amount) {
        _amount = value;
        if (OnCanvas(*this))
            _hpBarCanvas->SetPercentage(value);
        else
            Shape(*this, BShapes::Amount, value * 100);
        if (bool alive = value > 0; alive != _isAlive) ShowLife(*this, alive);
    }
    RefreshColor();
}

// The blend shape works the other way round: weight 0 shows the shield and 100 takes it away.
void HPBarMesh::SetShieldOn(bool value) {
    Show(_txtLevel, value);
    if (_hpBarCanvas) _hpBarCanvas->SetShieldVisible(value);
    Shape(*this, BShapes::ShieldToggle, value ? 0 : 100);
}
void HPBarMesh::SetHeight(int value) { Shape(*this, BShapes::Height, float(value)); }

// With a canvas, the mesh and its level text stay off even for true. The mark for the highest
// level follows only on objects that have reached it.
void HPBarMesh::SetVisible(bool value) {
    if (maxLevelReached && _maxLevelHolder) _maxLevelHolder->SetActive(value);
    if (_skinnedMesh) _skinnedMesh->SetEnabled(value && !OnCanvas(*this));
    if (OnCanvas(*this) && (isUnit || !_hpBarCanvas->IsAlive())) _hpBarCanvas->Object()->SetActive(value);
    if (_txtLevel) _txtLevel->SetEnabled(value && !OnCanvas(*this));
}

// ---- Numbers -------------------------------------------------------------------------------------------------------

static void Rise(DamageText& number, const std::string& text, float size, const Vector3& position, float rise,
                 const Color& color) {
    // Numbers are reused from the pool, so the offset and the animation of the last use are reset
    // before the new drift starts.
    number.movingParent->SetLocalPosition({});
    number.Object()->SetPosition(position + Vector3{0, rise, 0});
    number.Object()->SetActive(true);
    if (auto animator = number.Object()->GetBelow<Animator>()) animator->Rebind();
    number.text->SetText(text);
    number.text->size = size;
    number.text->color = color;
    // The square root spreads the end points evenly over a disc instead of crowding them in the
    // middle: a draw of 0.25 gives a length of 0.5, and so a drift of 0.75 out of 1.5.
    float angle = Random::Shared().Range(0.0f, 6.2831853f), length = std::sqrt(Random::Shared().Range(0.0f, 1.0f));
    Vector3 drift{std::cos(angle) * length * 1.5f, 0, std::sin(angle) * length * 1.5f};
    Tweens::MoveLocal(number.movingParent, drift, 0.75f);
}

// The first limit that is not exceeded wins, so the table must stay in rising order: 50 gives 4.5,
// 51 gives 5, and above 2000 it is 8.5.
static float SizeOf(int damage) {
    static constexpr std::pair<int, float> sizes[] = {{10, 4}, {50, 4.5f}, {200, 5}, {500, 6}, {1000, 7}, {2000, 8}};
    for (auto& [most, size] : sizes)
        if (damage <= most) return size;
    return 8.5f;
}

void DamageText::Show(float damageAmount, const Vector3& worldPosition, bool isDamage) {
    // With nothing to show, the object goes back to the pool at once.
    if (damageAmount <= 0) return OnFinished();
    int number = ToInt(damageAmount);
    Rise(*this, (isDamage ? "" : "+") + ToText(number), SizeOf(number), worldPosition, 1,
         isDamage ? defaultColor : healColor);
}
// Two ids have their own wording; other text is shown as it is. Words start 3 above the position,
// numbers only 1.
void DamageText::Show(const std::string& textId, const Vector3& worldPosition, bool isDamage) {
    if (textId.empty()) return;
    std::string shown = textId == "critical" ? "CRITICAL" : textId == "addedDmg" ? "JUICY" : textId;
    Rise(*this, shown, 7, worldPosition, 3, isDamage ? defaultColor : healColor);
}
// The drift is cancelled before the object is handed back, or it could go on moving a number that
// the pool has already given out again.
void DamageText::OnFinished() {
    Object()->SetActive(false);
    Tweens::Cancel(movingParent);
    Pooling::ReturnObject(Object());
}
