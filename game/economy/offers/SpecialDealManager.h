#pragma once
#include "game/Game.h"

struct ShopPacks_Pack;

struct ShopPackRemoveList {
    List<std::string> list;
};

// Which offer packs the player bought, and which ran out.
class SpecialDealManager : public BaseBehaviour {
public:
    inline static Session<List<std::string>> BoughtOfferPacks, ExpiredOfferPacks;

    void OnHomeDataReceived(const List<Shared<ShopPacks_Pack>>& offerPacks, const List<std::string>& bought,
                            const List<std::string>& expired);
    static bool OfferPackIsBough(const std::string& id) { return BoughtOfferPacks.Contains(id); }
    static bool OfferPackIsExpired(const std::string& id) { return ExpiredOfferPacks.Contains(id); }
    static void AddBoughtPack(const std::string& id) { BoughtOfferPacks.Add(id); }
    // An offer that begins now, or the answer to a purchase with those that it unlocked.
    void OnReceivedPackFromNetwork(const Json& pack);
    void OnRecievedPackRemoveFromNetwork(const Json& pack);
    void TakeAgain(const List<Shared<ShopPacks_Pack>>& offerPacks);  // some began while the line was cut

    void SetOfferAvailability(const std::string& id, bool available);
    void FilterHomeOfferPacks(List<Shared<ShopPacks_Pack>>& offerPacks, const List<std::string>& bought);
    void FixSomePacks(List<Shared<ShopPacks_Pack>>& offerPacks, const List<std::string>& bought);
    void OrderPacks(List<Shared<ShopPacks_Pack>>& offerPacks);

private:
    void AddPacks(const List<Shared<ShopPacks_Pack>>& received);
};
