#include "game/army/HeroesManager.h"

#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"

FIELDS(HeroServerDataItem, id, abilityIndex, Level, isLocalData, AssignedWeaponId, time_till_recover, lastMaxTimer,
       recoverAt, assignedAltar, _IsAvailable, assignedLegArmor, assignedTorsoArmor)
FIELDS(HeroActionServerResponse, success, hero, message, altar, rubies)
FIELDS(HeroActionLocalResponse, ErrorAction, ErrorMessage, IsSuccessfull)
FIELDS(HeroesManager, BASE(CharacterManager))

Ptr<HeroPedestal> HeroServerDataItem::AltarBuilding() { return UNBUILT; }
bool HeroServerDataItem::IsAvailableForCombat() { return UNBUILT; }
bool HeroServerDataItem::UnitsReadyToCombat() { return UNBUILT; }
int HeroServerDataItem::AviablityStatus() { return UNBUILT; }
void HeroServerDataItem::SetTimer(int current, int64_t at, int max) { UNBUILT; }

int HeroesManager::OnGetHeroCooldown(int heroID) const { return UNBUILT; }
bool HeroesManager::isHeroOnCooldown(int heroID) const { return UNBUILT; }
List<Ref<CharacterData>> HeroesManager::GetAvailableHeroesForBattle() const { return UNBUILT; }
bool HeroesManager::AbilityPointsAreAvailable() const { return UNBUILT; }
Ptr<HeroPedestal> HeroesManager::GetAltar(const std::string& altar) { return UNBUILT; }
void HeroesManager::PlaceHeroesOnAltars(bool refreshGear) { UNBUILT; }
void HeroesManager::RefreshPlacedCapos() { UNBUILT; }
void HeroesManager::OnHomeDataReceived(const BuildingDataJson& obj) { UNBUILT; }
void HeroesManager::OnAddTutorialUnknownHero() { UNBUILT; }
HeroActionLocalResponse HeroesManager::RequestUpgradeHero(int type, std::function<void(HandledNetworkResponse&)> action,
                                                          bool instantUpgrae) {
    return UNBUILT;
}
void HeroesManager::RecoverHero(int type, std::function<void(HandledNetworkResponse&)> action) { UNBUILT; }
HeroActionLocalResponse HeroesManager::AssignHero(int type, const std::string& altarHash,
                                                  std::function<void(HandledNetworkResponse&)> action) {
    return UNBUILT;
}
void HeroesManager::AssignAbility(int characterId, int abilityIndex,
                                  std::function<void(HandledNetworkResponse&)> action) {
    UNBUILT;
}
void HeroesManager::OnHeroRecoverAccepted(const Shared<HeroServerDataItem>& heroData, int cost) { UNBUILT; }
void HeroesManager::OnCoreUpgraded(Ptr<Velmo::Building> core) { UNBUILT; }
void HeroesManager::OnClubUpgraded(Ptr<Laboratory> club) { UNBUILT; }
void HeroesManager::OnCapoUnlocked(int capoToUnlock, Ptr<Velmo::Building> b) { UNBUILT; }
void HeroesManager::unlockCharacter(int capoToUnlock, Ptr<HeroPedestal> capoBase) { UNBUILT; }
void HeroesManager::OnHeroPedestalUnlocked(Ptr<HeroPedestal> capoBase) { UNBUILT; }
void HeroesManager::FinishUpgradeLogic() { UNBUILT; }
void HeroesManager::OnFrame() {
    CharacterManager::OnFrame();
    UNBUILT;
}

std::string HeroServerDataItem::GetAssignedAttachment(CapoAttachmentType type) const {
    switch (type) {
        case CapoAttachmentType::WEAPON:
            return AssignedWeaponId;
        case CapoAttachmentType::TORSO:
            return assignedTorsoArmor;
        case CapoAttachmentType::LEGS:
            return assignedLegArmor;
        default:
            return {};
    }
}

List<Ref<CharacterData>> HeroesManager::LocalHeroData() const { return Database::Characters()->GetHeroList(); }
Ptr<CharacterData> HeroesManager::GetLocalHeroData(int heroId) const {
    for (auto& hero : LocalHeroData())
        if (hero && hero->id() == heroId) return hero;
    return nullptr;
}
