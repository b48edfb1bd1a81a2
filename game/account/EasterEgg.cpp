/*
 * Pressing the hidden object stores its claim as the integer 1 in the settings, shows a message,
 * and then asks the primary world, if there is one, to place its easter eggs.
 */
#include "game/account/EasterEgg.h"

#include "engine/files/Settings.h"
#include "game/core/hub/SystemMessages.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

ENUM(EasterEggType, CitizenBriefcase)
FIELDS(EasterEgg, _type)
OPERATIONS(EasterEgg, OnPress)

void EasterEgg::OnPress() {
    if (_type == EasterEggType::CitizenBriefcase) {
        engine::Settings::SetInt("CITIZEN_EASTER_CLAIMED", 1);
        SystemMessages::AddMessage(Words("easter_egg"));
    }
    if (auto home = WorldManager::PrimaryWorld()) home->PlaceEasterEggs();
}
