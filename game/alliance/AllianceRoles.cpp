#include "game/alliance/AllianceRoles.h"

ENUM(AllianceRoles_AllianceRightsType, favorite_privilege, upgrade_privilege, promote_to_adviser, promote_to_commander,
     demote_to_commander, promote_to_officer, demote_to_officer, promote_to_soldier, demote_to_soldier,
     demote_to_member, edit_settings, kick_member, overtake, invitations, select_shop_items, send_message_to_members,
     benefit_view, benefit_edit, mark_for_revenge, exchange_default, exchange_shield_stock, priority)
FIELDS(AllianceRankPrivs, privilegijas_vards, RoleParents)

bool AllianceRoles::canKickMember(int kickStatus) { return UNBUILT; }
bool AllianceRoles::RoleAIsMoreImportantThanRoleB(int roleA, int roleB) { return UNBUILT; }
std::string AllianceRoles::MemberStatusToString(int type) { return UNBUILT; }
bool AllianceRoles::IsAllianceRightVisibleOnUI(const std::string& rightToCheck) { return UNBUILT; }
bool AllianceRoles::Has(AllianceRoles_AllianceRightsType right) { return UNBUILT; }

void AllianceRankPrivs::Initialize(const std::string& roleName) { UNBUILT; }
