/*
 * Keeps the player's gear in one map and hands out the shared pieces themselves, so a change made
 * through one pointer is seen by everyone who holds that piece. Pieces enter through the home data
 * or AddAttachment and leave through RemoveAttachmentDataByID. What a piece is, as opposed to
 * which one it is, comes from the gear database.
 */
#pragma once
#include "game/Game.h"

class AttachmentData;
struct AttachmentServerData;
struct AttachmentServerData_SubStat;
enum class CapoAttachmentType;
enum class CapoClassType;
namespace Velmo {
class Building;
}

// Every gear piece that the player owns, by its unique id.
class AttachmentManager : public BaseBehaviour {
public:
    // Two ids meet here: weaponId names the kind and becomes attachmentId, while id names this one
    // weapon and becomes its key in _data.
    struct MyCoolWeaponClass {  // a weapon that the server gives away
        int weaponId = 0;
        int weaponLevel = 0;
        std::string id;
        int heroId = 0;
        int module = 0;
    };

    // The key equals the piece's own id, so an id must not be changed while its piece is in the
    // map.
    Map<std::string, Shared<AttachmentServerData>> _data;

    const Map<std::string, Shared<AttachmentServerData>>& Data() const { return _data; }
    Shared<AttachmentServerData> GetAttachmentServerDataByID(const std::string& id) const {
        auto piece = _data.Find(id);
        return piece ? *piece : nullptr;
    }
    Ptr<AttachmentData> GetAttachmentDataById(int id, CapoAttachmentType type) const;
    bool AttachmentIsDefined(int id, CapoAttachmentType type) const { return GetAttachmentDataById(id, type); }
    List<Shared<AttachmentServerData>> GetAvailableAttachmentsForCharacter(CapoClassType classType) const;
    List<Shared<AttachmentServerData>> GetAviableAttachments(CapoClassType classType,
                                                             CapoAttachmentType attachmentType) const;
    List<Shared<AttachmentServerData>> SortedData() const;
    void OnHomeDataReceived(const List<Shared<AttachmentServerData>>& items);
    // For an id that is already known, the piece is returned untouched and the other arguments are
    // ignored.
    Shared<AttachmentServerData> AddAttachment(const std::string& id, int level, int attachmentId,
                                               const std::string& type,
                                               const List<Shared<AttachmentServerData_SubStat>>& subStats,
                                               const std::string& element = "", bool needRecalib = false);
    void AddWeaponFromServer(const Json& serverWeapon);
    // Takes the piece out of this map and does nothing else; a Shared held elsewhere keeps the
    // object alive.
    void RemoveAttachmentDataByID(const std::string& id) { _data.Remove(id); }
    static Ptr<Velmo::Building> Gunsmith();  // where the player's gear is worked on; null when there is none
    static int GunsmithLevel();              // 0 until it stands
    static std::string WhyNotUpgrade(const AttachmentServerData& piece);  // a text's key
};
