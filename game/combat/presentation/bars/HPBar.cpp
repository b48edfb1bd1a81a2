#include "game/combat/presentation/bars/HPBar.h"

FIELDS(HPBar, _shield, _healthbar, _innerShield, _bgInnerShield, _bgSlider, _slider, _sliderFake, _canvasGroup,
       _shieldLabel, _shieldLabelShadow, mainContainer)
FIELDS(HPBarBattle, BASE(HPBar), _imgHp, _imgHpFake, _imgBgBlur, _slideBgShine, _imgOutlineHero, _imgOutlineOther,
       _sprHero, _sprOther)
ENUM(HPBarMesh::Part, Shield, Bar)
ENUM(HPBarMesh::BShapes, Amount, Height, ShieldToggle, IsDead)
FIELDS(HPBarMesh, _maxLevelHolder, _skinnedMesh, _txtLevel, isUnit, _supportHPBarCanvas, _hpBarCanvas, customColor)
FIELDS(DamageText, text, movingParent)
OPERATIONS(DamageText, OnFinished)

void HPBar::SetPercentage(float value) { UNBUILT; }
void HPBar::SetAlwaysOn(bool value) { UNBUILT; }
void HPBar::SetTargetLevel(int level) { UNBUILT; }
void HPBar::SetShieldVisible(bool value) { UNBUILT; }
void HPBar::SetStyle(Ptr<WorldObject> obj, TeamType team, bool isSpawnBar) { UNBUILT; }
void HPBar::SetStyle(TeamType team) { UNBUILT; }
void HPBar::InstantHide() { UNBUILT; }
void HPBar::DisableBar() { UNBUILT; }
void HPBar::SetAlpha(float value) { UNBUILT; }
void HPBar::OnCreated() { UNBUILT; }
void HPBar::OnFrame() { UNBUILT; }
void HPBarBattle::SetPercentage(float value) { UNBUILT; }
void HPBarBattle::SetShieldOn(bool isShieldOn) { UNBUILT; }
void HPBarMesh::Init(Ptr<CsObject> obj, bool isEnergy) { UNBUILT; }
void HPBarMesh::Init(Type type, TeamType team) { UNBUILT; }
void HPBarMesh::InitCustom(Type type, TeamType team) { UNBUILT; }
void HPBarMesh::SetStyle(TeamType team, bool isHero, bool isSpawnBar) { UNBUILT; }
void HPBarMesh::ChangeColor(Part part, const Color& color) { UNBUILT; }
void HPBarMesh::RefreshColor() { UNBUILT; }
void HPBarMesh::SetAmount(float value) { UNBUILT; }
void HPBarMesh::SetShieldOn(bool value) { UNBUILT; }
void HPBarMesh::SetHeight(int value) { UNBUILT; }
void HPBarMesh::SetVisible(bool value) { UNBUILT; }
void HPBarMesh::OnDayTextureChanged() { UNBUILT; }
void HPBarMesh::OnEnabled() { UNBUILT; }
void HPBarMesh::OnDisabled() { UNBUILT; }
void DamageText::Show(float damageAmount, const Vector3& worldPosition, bool isDamage) { UNBUILT; }
void DamageText::Show(const std::string& textId, const Vector3& worldPosition, bool isDamage) { UNBUILT; }
void DamageText::OnFinished() { UNBUILT; }
