/*
 * Answers what the player may do in the family by combining the rights of the own role with the
 * order of the roles. Promotion and demotion go one step at a time, and each step has a right of
 * its own, which is looked up in a small table by the member's present role. Kicking needs both
 * the right and a higher role than the member's.
 */
#include "game/alliance/AllianceRoles.h"

#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Words.h"

ENUM(AllianceRoles_AllianceRightsType, favorite_privilege, upgrade_privilege, promote_to_adviser, promote_to_commander,
     demote_to_commander, promote_to_officer, demote_to_officer, promote_to_soldier, demote_to_soldier,
     demote_to_member, edit_settings, kick_member, overtake, invitations, select_shop_items, send_message_to_members,
     benefit_view, benefit_edit, mark_for_revenge, exchange_default, exchange_shield_stock, priority)
FIELDS(AllianceRankPrivs, privilegijas_vards, RoleParents)

bool AllianceRoles::canKickMember(int kickStatus) {
    // A member of equal importance can't be kicked, because the comparison is strict.
    return RoleAIsMoreImportantThanRoleB(Player::getMyStatusInFamily(), kickStatus) && haveKickRights();
}
bool AllianceRoles::CanPromote(int role) {
    // Ordered by the member's present role, from COMMANDER to MEMBER. An officer (3) gives index 3
    // - 2 = 1, which is promote_to_commander. An adviser or the boss falls outside the range and
    // gets false.
    static constexpr AllianceRightsType toThe[] = {
        AllianceRightsType::promote_to_adviser, AllianceRightsType::promote_to_commander,
        AllianceRightsType::promote_to_officer, AllianceRightsType::promote_to_soldier};
    return role >= COMMANDER && role <= MEMBER && Has(toThe[role - COMMANDER]);
}
bool AllianceRoles::CanDemote(int role) {
    // Starts at ADVISER instead: an officer (3) gives index 3 - 1 = 2, which is demote_to_soldier.
    // The boss and plain members can't be demoted this way.
    static constexpr AllianceRightsType toThe[] = {
        AllianceRightsType::demote_to_commander, AllianceRightsType::demote_to_officer,
        AllianceRightsType::demote_to_soldier, AllianceRightsType::demote_to_member};
    return role >= ADVISER && role <= SOLDIER && Has(toThe[role - ADVISER]);
}
bool AllianceRoles::RoleAIsMoreImportantThanRoleB(int roleA, int roleB) {
    auto family = Database::Family();
    // A smaller importance number means a more important role. The order comes from the family
    // database and not from the role ids.
    return family->GetRoleImportanceByRoleId(roleA) < family->GetRoleImportanceByRoleId(roleB);
}
std::string AllianceRoles::MemberStatusToString(int type) {
    // Any number outside the six roles gives an empty text.
    return type >= BOSS && type <= MEMBER ? FamilyDatabase::GetRoleName(type) : "";
}
bool AllianceRoles::IsAllianceRightVisibleOnUI(const std::string& rightToCheck) {
    // Rights are visible unless the configuration lists them as ignored, so a name that matches no
    // right counts as visible.
    return !Database::Family()->ignorePrivsOnUI.Any([&](auto right) { return ToText(right) == rightToCheck; });
}
bool AllianceRoles::Has(AllianceRoles_AllianceRightsType right) {
    return Database::Family()->GetMyFamilyRightsByType(right);
}

void AllianceRankPrivs::Initialize(const std::string& roleName) { privilegijas_vards->SetKey(roleName); }
