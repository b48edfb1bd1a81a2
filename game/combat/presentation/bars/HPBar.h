/*
 * Declares the health bars and the rising damage numbers. HPBar does its own fading each frame,
 * and a subclass changes what a percentage or a shield looks like through the two virtual setters.
 * HPBarMesh is filled from simulated objects: it passes amount and level on to an HPBar when one
 * is supported and set, and otherwise shapes a mesh and writes the level as text.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/Visuals.h"

class CsObject;
class WorldObject;
enum class TeamType;

// A health bar that fades out by itself.
class HPBar : public Component {
public:
    // With the multiplier of 1, an untouched bar is gone about six seconds after its last change:
    // five of waiting and one of fading from alpha 1.
    static constexpr float FadeOutTime = 5;
    static constexpr float FadeOutMultiplier = 1;

    Ref<SceneObject> _shield;
    Ref<Image> _healthbar, _innerShield, _bgInnerShield, _bgSlider;
    Ref<Slider> _slider, _sliderFake;
    Ref<CanvasGroup> _canvasGroup;
    Ref<Label> _shieldLabel, _shieldLabelShadow;
    Ref<SceneObject> mainContainer;
    float _fadeoutTimer = 0;  // seconds
    float _valueHp = 1;       // 0 or less: dead for good
    Color _colorLowHP = Color::White, _colorMain = Color::White;
    bool _alwaysOn = false;

    virtual void SetPercentage(float value);
    // Called by SetShieldVisible after the shared parts are switched, so a subclass can add its
    // own.
    virtual void SetShieldOn(bool isShieldOn) {}

    bool AlwaysOn() const { return _alwaysOn; }
    void SetAlwaysOn(bool value);
    void SetTargetLevel(int level);
    void SetShieldVisible(bool value);  // the frame of heroes
    void SetStyle(Ptr<WorldObject> obj, TeamType team, bool isSpawnBar);
    void SetStyle(TeamType team);
    void ShowBar() { SetAlpha(1); }
    void InstantHide();
    void DisableBar();
    void ResetTimer() { _fadeoutTimer = FadeOutTime; }
    bool IsAlive() const { return _valueHp > 0; }
    // A positive value is ignored, so this can never bring a dead bar back.
    void SetHp(float value) {
        if (value <= 0) _valueHp = value;
    }
    void SetAlpha(float value);
    void RefreshColor() {}
    void OnManageMaterials(bool state) {}

    void OnCreated() override;
    void OnFrame() override;
};

// The same in a battle.
class HPBarBattle : public HPBar {
public:
    Ref<Image> _imgHp, _imgHpFake, _imgBgBlur;
    Ref<Slider> _slideBgShine;
    Ref<Image> _imgOutlineHero, _imgOutlineOther;
    Ref<Sprite> _sprHero, _sprOther;

    void SetPercentage(float value) override;
    void SetShieldOn(bool isShieldOn) override;
};

// The bar over the objects of a simulated battle: a mesh, or an `HPBar` inside it.
class HPBarMesh : public Component {
public:
    enum class Part { Shield = 1, Bar = 3 };  // materials of the mesh
    // Indices of blend shapes, whose weights run from 0 to 100. For ShieldToggle and IsDead, 100
    // means no shield and dead.
    enum class BShapes { Amount = 0, Height = 1, ShieldToggle = 2, IsDead = 3 };
    using Type = HPBarType;

    static constexpr Color Blue{28 / 255.f, 153 / 255.f, 1, 1};
    static constexpr Color Green{53 / 255.f, 233 / 255.f, 36 / 255.f, 1};
    static constexpr Color Yellow{1, 196 / 255.f, 28 / 255.f, 1};
    static constexpr Color Red{220 / 255.f, 22 / 255.f, 22 / 255.f, 1};

    Ref<SceneObject> _maxLevelHolder;
    Ref<engine::SkinnedRenderer> _skinnedMesh;
    Ref<engine::TextRenderer> _txtLevel;
    bool isUnit = false;
    // The setters use the canvas bar only if this is set and _hpBarCanvas exists as well.
    bool _supportHPBarCanvas = false;
    Ref<HPBar> _hpBarCanvas;
    Color _colorMain = Color::White, _colorLowHP = Color::White;
    Color customColor = Color::White;
    bool maxLevelReached = false;
    bool _isAlive = true;
    // SetAmount skips equal values. Starting from 0, the first fill counts as a change, and since
    // _isAlive starts as true it does not count as a revival.
    float _amount = 0;

    void Init(Ptr<CsObject> obj, bool isEnergy);
    void Init(Type type, TeamType team);
    void InitCustom(Type type, TeamType team);
    void SetStyle(TeamType team, bool isHero, bool isSpawnBar);
    void ChangeColor(Part part, const Color& color);
    void RefreshColor();
    float Amount() const { return _amount; }
    void SetAmount(float value);
    void SetShieldOn(bool value);
    void SetHeight(int value);
    void SetVisible(bool value);
    void OnDayTextureChanged();

    void OnEnabled() override;
    void OnDisabled() override;
};

// A number that rises from where damage or healing lands.
class DamageText : public Component {
public:
    // Shared by all numbers. Show reads it each time, so a new value applies to numbers shown from
    // then on.
    static inline Color defaultColor{0.745283f, 0, 0, 1};
    static inline Color healColor{0, 0.754717f, 0.132111f, 1};

    Ref<engine::TextRenderer> text;
    Ref<SceneObject> movingParent;

    void Show(float damageAmount, const Vector3& worldPosition, bool isDamage);
    void Show(const std::string& textId, const Vector3& worldPosition, bool isDamage);
    void OnFinished();
};
