/*
 * Gives armour and weapon attachments types of their own without added behaviour, and declares a
 * button that keeps the speed-up type to hand to the window when it is pressed.
 */
#pragma once
#include "game/army/heroes/UICapoAttachment.h"
#include "game/basescreens/buttons/UIButtonEnvironment.h"

enum class SpeedUpTypeEnum;
namespace Velmo {
class Building;
}  // namespace Velmo

class UIAttachmentArmor : public UICapoAttachment {};
class UIAttachmentWeapon : public UICapoAttachment {};

// Opens the speed-up window for the selected building.
class UIButtonUseBooster : public UIButtonEnvironment {
public:
    SpeedUpTypeEnum openType{};
    Ref<SceneObject> holderFreeBoost;

    void SetOpenType(SpeedUpTypeEnum type) { openType = type; }
    void OnEvent() override;
    void OnCheckFreeBoost(Ptr<Velmo::Building> building) {}
};
