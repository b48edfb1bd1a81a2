/*
 * Holds the state of the shield's countdown and of the attack notice. Callers set a time and then
 * ask ShieldActive or listen to OnShieldTimeChanged, while OnFrame does the counting. The waiting
 * times of shield kinds are kept apart and asked for by id.
 */
#pragma once
#include "game/Game.h"

class HalfCircleBar;
struct ShieldCooldowns;

// The player's shield: how long it lasts, and which kinds can't be bought again yet.
class UIShield : public Component {
public:
    static inline Ref<UIShield> Instance;

    Ref<SceneObject> DefaultShield, CheapShield, MidShield, PimpShield;
    Ref<Label> _textTime;
    List<ShieldCooldowns> cooldownShields;
    Ref<HalfCircleBar> _specProgressBar;
    float shieldTotalCooldownTime = 0;
    // The whole second shown last. -1 matches no running time, so it forces a new text.
    int _seconds = -1;
    bool anyShieldActive = false;
    // Seconds, with fractions; zero or less means no shield.
    double ShieldTimeLeft = -1;
    Event<int> OnShieldTimeChanged;  // seconds; -1 at the end

    void OnSetShieldData(float shieldTime, const std::string& shieldType = "");
    void OnBreakShield();
    void OnUpdateShieldTime(float value);
    bool ShieldActive() const { return ShieldTimeLeft > 0; }
    void OnSetShieldCooldown(int shieldID, int64_t shieldTime);
    bool ShieldOnCooldown(int id) const;
    bool ShieldHasCoolDown(int id) const { return ShieldOnCooldown(id); }
    std::string OnGetShieldCooldownTime(int id) const;
    void OnManageShieldVisual(const std::string& value);
    void OnSetShieldVisual(bool isVisible) {}
    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void End();
    void ShowTime();
    void ShowNoneInNewLanguage();
};

// Tells that somebody attacks the base right now.
class UIUnderAttack : public Component {
public:
    Ref<Label> attackerText;
    List<engine::AssetRef<Sprite>> sprites;
    Ref<Image> underAttackUIImage;
    // Index of the picture chosen in OnEnabled, -1 while there is none.
    int spriteIndex = -1;

    void OnEnabled() override;
    void OnDisabled() override;
};
