/*
 * Names the roles and rights of a family and offers one question for each thing a member may do.
 * The simple questions pass a single right to the private Has, which looks it up for the player's
 * own role. Those about another member also take that member's role, because the answer depends on
 * the step or on who ranks higher. AllianceRankPrivs is separate: it is a row that displays a
 * right.
 */
#pragma once
#include "game/Game.h"

// In promote_to and demote_to rights the name gives the role that the member ends up with, not the
// one the member has now.
enum class AllianceRoles_AllianceRightsType {
    favorite_privilege = 0,
    upgrade_privilege = 1,
    promote_to_adviser = 2,
    promote_to_commander = 3,
    demote_to_commander = 4,
    promote_to_officer = 5,
    demote_to_officer = 6,
    promote_to_soldier = 7,
    demote_to_soldier = 8,
    demote_to_member = 9,
    edit_settings = 10,
    kick_member = 11,
    overtake = 12,
    invitations = 13,
    select_shop_items = 14,
    send_message_to_members = 15,
    benefit_view = 16,
    benefit_edit = 17,
    mark_for_revenge = 18,
    exchange_default = 19,
    exchange_shield_stock = 20,
    priority = 21
};

// What the player's role in the family allows. The server's configuration gives each role its rights.
struct AllianceRoles {
    using AllianceRightsType = AllianceRoles_AllianceRightsType;
    // The numbers must stay consecutive and in this order: CanPromote and CanDemote subtract from
    // them to index their tables, and MemberStatusToString checks the range from BOSS to MEMBER.
    static constexpr int BOSS = 0, ADVISER = 1, COMMANDER = 2, OFFICER = 3, SOLDIER = 4, MEMBER = 5;

    static bool canMarkAsFavorite() { return Has(AllianceRightsType::favorite_privilege); }
    static bool canUpgradePrivilege() { return Has(AllianceRightsType::upgrade_privilege); }
    static bool canPromoteAdviser() { return Has(AllianceRightsType::promote_to_adviser); }
    static bool canPromoteToCommander() { return Has(AllianceRightsType::promote_to_commander); }
    static bool canDemoteToCommander() { return Has(AllianceRightsType::demote_to_commander); }
    static bool canPromoteToOfficer() { return Has(AllianceRightsType::promote_to_officer); }
    static bool canDemoteToOfficer() { return Has(AllianceRightsType::demote_to_officer); }
    static bool canPromoteToSoldier() { return Has(AllianceRightsType::promote_to_soldier); }
    static bool canDemoteToSoldier() { return Has(AllianceRightsType::demote_to_soldier); }
    static bool canDemoteToMember() { return Has(AllianceRightsType::demote_to_member); }
    static bool canEditFamilySettings() { return Has(AllianceRightsType::edit_settings); }
    static bool haveKickRights() { return Has(AllianceRightsType::kick_member); }
    // Answering join requests has no right of its own; it shares the one for invitations.
    static bool canRespondToFamilyJoinRequests() { return Has(AllianceRightsType::invitations); }
    static bool canSelectShopItems() { return Has(AllianceRightsType::select_shop_items); }
    static bool CanSendGlobalMessage() { return Has(AllianceRightsType::send_message_to_members); }
    static bool canOpenSelectView() { return Has(AllianceRightsType::benefit_view); }
    static bool canEditBenefits() { return Has(AllianceRightsType::benefit_edit); }
    static bool CanMarkForRevenge() { return Has(AllianceRightsType::mark_for_revenge); }
    static bool CanUseExchange() { return Has(AllianceRightsType::exchange_default); }
    static bool CanPressStockButton() { return Has(AllianceRightsType::exchange_shield_stock); }
    // kickStatus is the role of the member to be kicked, not of the player.
    static bool canKickMember(int kickStatus);
    static bool CanPromote(int role);  // a member of that role, by one step
    // Also by one step. False for the boss and for plain members, who have no step down here.
    static bool CanDemote(int role);
    // False for two roles of equal importance, whichever way round they are passed.
    static bool RoleAIsMoreImportantThanRoleB(int roleA, int roleB);
    // The boss isn't covered by CanDemote and drops straight to the lowest role.
    static int GetBossDemotionRank() { return MEMBER; }
    static std::string MemberStatusToString(int type);
    static bool IsAllianceRightVisibleOnUI(const std::string& rightToCheck);

private:
    static bool Has(AllianceRoles_AllianceRightsType right);
};

// A right in the overview of roles: a column for each role, whose first child says yes and whose second says no.
class AllianceRankPrivs : public Component {
public:
    Ref<Label> privilegijas_vards;
    List<Ref<SceneObject>> RoleParents;

    void Initialize(const std::string& roleName);
};
