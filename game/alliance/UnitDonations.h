#pragma once
#include "game/gear/ui/ItemButtons.h"

class CharacterData;
class UIUnit;
enum class HoveringTroopDonations_Type;
struct HandledNetworkResponse;
struct ServerChatResponse;

// ---- Who needs units

struct RequestAllUnitsDonationsResponseElement {
    std::string donationId, userId;
    int usedCapacity = 0, freeCapacity = 0, totalCapacity = 0;  // housing space
    int64_t createdAt = 0;
    std::string message;
};
struct RequestAllUnitsDonationsResponse {
    List<Shared<RequestAllUnitsDonationsResponseElement>> requests;
};
struct RequestRemoveDonation {
    std::string userId, donationId;
};

// The family's open requests for units.
class AllianceUnitDonations {
public:
    static constexpr const char* UsualMessage = "I need reinforcements!";  // everybody reads it in his own language

    bool isAsking = false;  // the player's own request is on its way
    Shared<RequestAllUnitsDonationsResponse> AllData;
    Event<> OnChanged;

    AllianceUnitDonations() { LoadData(); }
    void LoadData();
    void OnInitialDataReceived(HandledNetworkResponse& response);
    void CreateDonation(const Json& serverData);
    void UpdateDonation(const Json& serverData);
    void RemoveDonation(const Json& serverData);
    static Shared<ServerChatResponse> GetResponseMsg(const Shared<RequestAllUnitsDonationsResponseElement>& singleData);
    static std::string GetDonationText(const std::string& userId);
    void RemoveAll();
    void AskForUnits();  // with a message that the player writes
    Shared<RequestAllUnitsDonationsResponseElement> Find(const std::string& donationId) const;

private:
    void SendRequest(const std::string& message, int price);
};

// ---- Giving them

struct UnitDonatadInfo {
    int _id = 0, _unitCapacity = 0, _units = 0, _level = 0;
};
struct UnitDonationStatus {
    std::string user_id;
    int maxDonations = 0, donationsMade = 0;  // the giver's
    int usedCapacity = 0, freeCapacity = 0;   // housing space
    List<Shared<UnitDonatadInfo>> donatedUnits;

    bool DonationLimitReached() const { return donationsMade >= maxDonations; }
};

// A kind of unit in the popup of donations; a press gives one.
class UIUnitDonate : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<Label> _txtAmount, _txtCapacity;

    int _assignedLevel = -1;
    int _availableAmount = 0;
    HoveringTroopDonations_Type _type{};
    Ref<CharacterData> Data;

    int UnitLevel() const;
    int Amount() const { return _availableAmount; }
    void SetAmount(int amount);
    void Init(Ptr<CharacterData> data, int amount, HoveringTroopDonations_Type type);
    void Init(Ptr<CharacterData> data, int amount, int level, HoveringTroopDonations_Type type);
    void Donate();
    static void TakeThanks(const HandledNetworkResponse& answer);  // what the giver gets
};

// An item to ask the family for.
class ButtonRequestDonation : public ButtonItemBase {
public:
    void OnButtonRequestDonation();
};
class ButtonDontaionRecover : public Component {};
