#pragma once
#include "base/Base.h"

// Families: what founding one takes, what its benefits are worth, who may lead it.
namespace Rules {

constexpr int FamilyPrice = 50000;  // gold
constexpr int FamilyNameMin = 6, FamilyNameMax = 18, FamilyTagMin = 3, FamilyTagMax = 5, FamilyTextMax = 256;
constexpr int FirstFamilyGift = 100;  // sapphires
constexpr int MostAdvisers = 1, MostCommanders = 4, MostOfficers = 8;

// So many members may avenge another one's defeat, each once and for a coin.
constexpr int MostAvengers = 3;
constexpr int64_t RevengeTime = 3 * 86'400'000;  // after a lost defence
constexpr const char* RevengeCoin = "17";

// Privileges grow by what members give. A member rests after so many gifts.
struct PrivilegeGift {
    int price, points, tokens;
};
constexpr PrivilegeGift GiftOfCash{1000, 2, 1}, GiftOfGold{20, 10, 5};
constexpr int MostPrivilegeGifts = 10, SecondsBetweenPrivilegeGifts = 4 * 3600;
constexpr int PrivilegeBoostPrice(int hours) { return 5 * hours; }  // the family's cash

constexpr int OtherProjectsPrice = 10;  // the family's cash, for others to choose from

// Of the first `bought` levels together; fractions, or whole numbers.
float BenefitValue(const List<std::string>& levels, int bought);

// Whether a member may take the lead, and in how many seconds. Nobody can while the boss is playing.
struct TakeOver {
    bool allowed = false;
    int64_t secondsLeft = 0;
};
TakeOver AfterBossLeft(int64_t now, int64_t leftAt, int timeout);
TakeOver FromAbsentBoss(int64_t now, int64_t lastSeen, int timeout);

}  // namespace Rules
