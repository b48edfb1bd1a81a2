#include "game/hud/HoveringResources.h"

FIELDS(HoveringMainResourceInfo, BASE(HoveringPopup), titleIcon, icons, title, current, max, rate, oil, coin)
FIELDS(HoveringRubyResourceInfo_RubyResourceData, amount, dailyLimit, resetIn)
FIELDS(HoveringRubyResourceInfo, BASE(HoveringPopup), dailyRubyGainedText, dailyResetInText, refreshTimer)
Ptr<HoveringMainResourceInfo> HoveringMainResourceInfo::Init(ResourceType type) { return UNBUILT; }
Ptr<HoveringRubyResourceInfo> HoveringRubyResourceInfo::Init() { return UNBUILT; }
Ptr<HoveringRubyResourceInfo> HoveringRubyResourceInfo::Refresh() { return UNBUILT; }
void HoveringRubyResourceInfo::OnGetBattleRubyMeta(HandledNetworkResponse& response) { UNBUILT; }
void HoveringRubyResourceInfo::SetData(const Shared<HoveringRubyResourceInfo_RubyResourceData>& newData) { UNBUILT; }
void HoveringRubyResourceInfo::RefreshData() { UNBUILT; }
void HoveringRubyResourceInfo::OnCreated() {
    HoveringPopup::OnCreated();
    UNBUILT;
}
void HoveringRubyResourceInfo::OnFrame() {
    HoveringPopup::OnFrame();
    UNBUILT;
}
