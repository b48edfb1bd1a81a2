#include "game/hud/HoveringFamily.h"

ENUM(HoveringTroopDonations_Type, Default, AllianceWar)
FIELDS(HoveringFamilyAdministration, BASE(HoveringPopup), _buttonVisit, _buttonSendDM, _buttonPromote, _buttonDemote,
       _buttonKick, _buttonProfile, _buttonGiveBossRole, _userId)
OPERATIONS(HoveringFamilyAdministration, OnButtonKick, OnButtonPromote, OnButtonDemote, OnButtonGiveBossRole,
           OnButtonVisit, OnButtonSendMessage, ShowProfile)
FIELDS(HoveringFamilyOptions, BASE(HoveringPopup), _buttonMessage, _buttonEdit, _buttonLeave)
OPERATIONS(HoveringFamilyOptions, OnButtonGlobalMessage, OnButtonEditFamily, OnButtonLeaveFamily)
FIELDS(HoveringRankPrivalagies, BASE(HoveringPopup), RankPrivsPrefab, listItemParent, isInit, _objects)
FIELDS(HoveringTroopDonations, BASE(HoveringPopup), _availableUnitAmount, _availableUnitCapacity, _availableUnits,
       _donatedUnits, _unitPrefab, _availableUnitList, _donatedUnitList, hoverType, DonationStatus)
Ptr<HoveringFamilyAdministration> HoveringFamilyAdministration::Init(const Shared<FamilyMember>& member) {
    return UNBUILT;
}
void HoveringFamilyAdministration::OnButtonKick() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonPromote() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonDemote() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonGiveBossRole() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonVisit() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonSendMessage() { UNBUILT; }
void HoveringFamilyAdministration::ShowProfile() { UNBUILT; }
Ptr<HoveringFamilyOptions> HoveringFamilyOptions::Init() { return UNBUILT; }
void HoveringFamilyOptions::OnButtonGlobalMessage() { UNBUILT; }
void HoveringFamilyOptions::OnButtonEditFamily() { UNBUILT; }
void HoveringFamilyOptions::OnButtonLeaveFamily() { UNBUILT; }
Ptr<HoveringRankPrivalagies> HoveringRankPrivalagies::Initialize() { return UNBUILT; }
void HoveringRankPrivalagies::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                   bool showArrows) {
    HoveringPopup::Open(position, pivotPosition, forceToPivot, showArrows);
    UNBUILT;
}
Ptr<HoveringTroopDonations> HoveringTroopDonations::Init(const Shared<UnitDonationStatus>& status,
                                                         HoveringTroopDonations_Type type, bool viewOnly) {
    return UNBUILT;
}
void HoveringTroopDonations::Refresh(bool initRefresh) { UNBUILT; }
void HoveringTroopDonations::AddToDonatedList(const CharacterInfo& item) { UNBUILT; }
void HoveringTroopDonations::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
