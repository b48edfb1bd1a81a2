#pragma once
#include "game/Game.h"

class UIGameButton;
struct AllianceJoinAcceptData;
struct FamilyInfo;

// What a player does to the own family and its members.
struct Alliance {
    static constexpr int NAME_MIN = 6, NAME_MAX_ = 18, TAG_MIN = 3, TAG_MAX = 5, DESCRIPTION_MAX = 256;
    static constexpr const char* LAST_JOIN_REQUEST = "last_join_request";  // when the newest one seen was made
    static Session<std::string> LastSelectedMemberId;  // of the last promotion, demotion, kick or visit

    enum JoinRule { Open = 1, OnRequest = 2, Closed = 3 };

    static Shared<FamilyInfo> Data();
    static void Join(const std::string& id, const std::string& name, int rule);
    // Members have a name of their own: whoever has none is asked for it. Invited guests need nothing else.
    static bool HasName();
    // Families meet in the hideout: until it is repaired the player neither looks for one nor founds one.
    static bool HideoutStands();
    static bool MayStart();  // or asks for what is missing, and shows the ruin
    // Why the player can't join it; empty when nothing speaks against it.
    static std::string WhyNotJoin(const std::string& id, int rule, int members, int limit, int neededRank);
    static void Edit();
    static void SendMessage();  // to all members
    static void OnButtonSendMessage(const std::string& id);
    static void Leave();
    static void OnButtonPromote(const std::string& id);
    static void OnButtonDemote(const std::string& id);
    static void OnButtonGiveBossRole(const std::string& id);
    static void OnButtonKick(const std::string& id);
    static void OnButtonVisit(const std::string& id);
    static void TakeOver();
    // Whether the player may take the lead of that family, and what it costs or how long it still takes.
    static void ShowTakeOver(const Shared<FamilyInfo>& family, Ptr<UIGameButton> button, Ptr<Label> price,
                             Ptr<Label> time);
    static void AcceptInvite(const std::string& invitationId, const std::string& familyName);
    static void Enter(const Json& answer);         // which brings the family that the player belongs to now
    static void TakeGift(const Json& answer);      // for the first family that the player ever belongs to
    static void Teach(const std::string& lesson);  // once
    // What a button says when it may not be pressed; empty: it may.
    static void Allow(Ptr<UIGameButton> button, const std::string& objection);
    static void SetUnseenJoinRequests(const List<Shared<AllianceJoinAcceptData>>& requests);
};

// The head of a family's screens: who it is, and what the player is in it.
class AllianceDetails : public Component {
public:
    Ref<Label> name, tag, members, rankPoints;
    Ref<Label> minPower, description, privacy, status;  // any may be missing
    Ref<Image> avatar, roleIcon;
    bool isTagEnclosed = false;

    Shared<FamilyInfo> _data;

    std::string Privacy() const;  // a key
    void Initialize(const Shared<FamilyInfo>& family);
    void ShowStatusInfo();
    void ShowSettings();
    void TakeOver() { Alliance::TakeOver(); }
    void Leave() { Alliance::Leave(); }
};
