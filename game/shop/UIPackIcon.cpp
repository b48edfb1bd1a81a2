#include "game/shop/UIPackIcon.h"

FIELDS(UIPackIcon, icon, iconCoreItems, iconCoreGear, textTime, timeHolder, textSale, rawImage, rawContent, packImages)
OPERATIONS(UIPackIcon, OnRefresh, ToggleVisibility, ShowPack)

bool UIPackIcon::IsHammerPack() const { return UNBUILT; }
bool UIPackIcon::IsVipPack() const { return UNBUILT; }
bool UIPackIcon::IsLeaguePack() const { return UNBUILT; }
void UIPackIcon::OnFrame() { UNBUILT; }
void UIPackIcon::Init(const std::string& packId, int64_t expireTime) { UNBUILT; }
void UIPackIcon::OnRefresh() { UNBUILT; }
void UIPackIcon::ToggleVisibility(bool state) { UNBUILT; }
void UIPackIcon::ShowPack() { UNBUILT; }
bool UIPackIcon::IsGearPack(const std::string& id) { return UNBUILT; }
bool UIPackIcon::HasGearSet(const std::string& id) { return UNBUILT; }
