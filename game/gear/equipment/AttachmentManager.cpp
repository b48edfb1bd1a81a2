#include "game/gear/equipment/AttachmentManager.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"

FIELDS(AttachmentManager, BASE(BaseBehaviour))
FIELDS(AttachmentManager::MyCoolWeaponClass, weaponId, weaponLevel, id, heroId, module)

Ptr<AttachmentData> AttachmentManager::GetAttachmentDataById(int id, CapoAttachmentType type) const {
    return Database::Gear()->GetGearDataById(id, type);
}
List<Shared<AttachmentServerData>> AttachmentManager::GetAvailableAttachmentsForCharacter(
    CapoClassType classType) const {
    return UNBUILT;
}
List<Shared<AttachmentServerData>> AttachmentManager::GetAviableAttachments(CapoClassType classType,
                                                                            CapoAttachmentType attachmentType) const {
    return UNBUILT;
}
List<Shared<AttachmentServerData>> AttachmentManager::SortedData() const { return UNBUILT; }
void AttachmentManager::OnHomeDataReceived(const List<Shared<AttachmentServerData>>& items) { UNBUILT; }
Shared<AttachmentServerData> AttachmentManager::AddAttachment(
    const std::string& id, int level, int attachmentId, const std::string& type,
    const List<Shared<AttachmentServerData_SubStat>>& subStats, const std::string& element, bool needRecalib) {
    return UNBUILT;
}
void AttachmentManager::AddWeaponFromServer(const Json& serverWeapon) { UNBUILT; }
