/*
 * Creates the four shared parts together; three members hide the classes they are named after,
 * hence the leading `::`.
 */
#include "game/core/runtime/Features.h"

#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/UnitDonations.h"
#include "game/economy/boosters/UserBoosters.h"

Features::Features()
    : AllianceJoinAccept(New<::AllianceJoinAccept>()),
      AllianceUnitDonations(New<::AllianceUnitDonations>()),
      UserBoosters(New<::UserBoosters>()),
      FPS(New<FpsCounter>()) {}
