#pragma once
#include "game/core/runtime/FpsCounter.h"

class AllianceJoinAccept;
class AllianceUnitDonations;
class UserBoosters;

// What exists from the arrival of the home data on. Creating it asks the server for the family's requests and
// donations.
struct Features {
    Features();

    Shared<::AllianceJoinAccept> AllianceJoinAccept;
    Shared<::AllianceUnitDonations> AllianceUnitDonations;
    Shared<::UserBoosters> UserBoosters;
    Shared<FpsCounter> FPS;
};
