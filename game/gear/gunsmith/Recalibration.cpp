#include "game/gear/gunsmith/Recalibration.h"

#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(SubstatRecalibrationData, subStats)
FIELDS(UIGearCalibration, _skipPrice, _recalibrateButton, _skipRecalibrationButton)
OPERATIONS(UIGearCalibration, Recalibrate, Done)
FIELDS(UIGearSubstats, _substats)
OPERATIONS(UIGearSubstats, RefreshOutlineState)
FIELDS(UIAddGunsmithCoin, _coinId, _available, _icon, _addButton, _removeButton, _content)
OPERATIONS(UIAddGunsmithCoin, Init, Add, Remove)
FIELDS(UIGunsmithCoin, _content, _icon, _label)
OPERATIONS(UIGunsmithCoin, ShowInfo)
FIELDS(UIGunsmithCoins, _coins)
OPERATIONS(UIGunsmithCoins, Init)

void RecalibrationData::Init(const List<Shared<AttachmentServerData_SubStat>>& subStats) { UNBUILT; }
void RecalibrationData::AddCoin(const std::string& substatKey, int coinId) { UNBUILT; }
void RecalibrationData::RemoveCoin(const std::string& substatKey) { UNBUILT; }
int RecalibrationData::GetAmountAdded(int coinId) { return UNBUILT; }
void RecalibrationData::RemoveUsedCoinsFromInventory() { UNBUILT; }
void RecalibrationData::ClearCoins() { UNBUILT; }
void RecalibrationData::Clear() { UNBUILT; }
void RecalibrationData::RefreshView() { UNBUILT; }
Shared<AttachmentServerData> UIGearCalibration::Data() const { return UNBUILT; }
void UIGearCalibration::Recalibrate() { UNBUILT; }
void UIGearCalibration::Done() { UNBUILT; }
void UIGearSubstats::Init(const Shared<AttachmentServerData>& data) { UNBUILT; }
void UIGearSubstats::RefreshOutlineState() { UNBUILT; }
void UIGearSubstats::ProcessRecalibrationData(const Shared<SubstatRecalibrationData>& data) { UNBUILT; }
void UIAddGunsmithCoin::Init(const std::string& substatId) { UNBUILT; }
void UIAddGunsmithCoin::Add() { UNBUILT; }
void UIAddGunsmithCoin::Remove() { UNBUILT; }
void UIGunsmithCoin::Init(const Shared<CollectionItem>& data, bool hideCompletely) { UNBUILT; }
void UIGunsmithCoin::ShowInfo() { UNBUILT; }
void UIGunsmithCoins::Init() { UNBUILT; }
