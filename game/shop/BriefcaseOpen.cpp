/*
 * Runs the short show before a case gives up its contents. A tap stores the chest type and sets a
 * countdown; each frame shakes the object until the countdown ends, and then the lid opens, the
 * sound plays and the glow for the stored type is lit. The closing method stops the shaking and
 * puts out every glow.
 */
#include "game/shop/BriefcaseOpen.h"

#include "game/account/Audio.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/rewards/ChestItem.h"

FIELDS(BriefcaseOpen, holderEffectCommon, holderEffectRare, holderEffectEpic, holderEffectLegendary)

void BriefcaseOpen::OnTapBriefcase(ChestType rareType) {
    currentChestType = rareType;
    // Common and rare cases share the half second, as does any type that is neither epic nor
    // legendary. A positive value is also what starts the shaking in OnFrame.
    timeTension = rareType == ChestType::Epic ? 1.5f : rareType == ChestType::Legendary ? 2.5f : 0.5f;
}
void BriefcaseOpen::OnFrame() {
    // Zero means at rest, so an untouched or already opened case costs nothing here.
    if (timeTension <= 0) return;
    timeTension -= Time::Delta();
    // Swings up to 3 degrees to either side. The factor 45 is in radians per second, which makes
    // about seven full swings each second.
    Object()->SetLocalEuler({0, 0, 3 * std::sin(timeTension * 45)});
    // The value was above zero at the top of the frame, so this is true only in the frame where
    // the countdown runs out, and the case opens once per tap.
    if (timeTension <= 0) OnOpenBriefcase();
}
void BriefcaseOpen::OnOpenBriefcase() {
    timeTension = 0;
    // The last swing may have stopped at any angle, so the object is set straight before the lid
    // moves.
    Object()->SetLocalEuler({});
    if (auto lid = Object()->FindBelow("lid"))
        Tweens::RotateLocal(lid, {105, 0, 0}, 0.4f).Easing(engine::Ease::BackOut);
    if (auto& sound = Database::Audio()->ChestAniOpen) sound->Play(-1);
    OnChangeEffect(currentChestType);
}
void BriefcaseOpen::OnChangeEffect(ChestType effect) {
    holderEffectCommon->SetActive(effect == ChestType::Common);
    holderEffectRare->SetActive(effect == ChestType::Rare);
    holderEffectEpic->SetActive(effect == ChestType::Epic);
    holderEffectLegendary->SetActive(effect == ChestType::Legendary);
}
void BriefcaseOpen::OnCompletedBriefcaseOpen() {
    timeTension = 0;
    Object()->SetLocalEuler({});
    // None matches none of the four comparisons, which turns all the glows off.
    OnChangeEffect(ChestType::None);
}
