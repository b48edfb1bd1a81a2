/*
 * Declares the popups for the main resources and for rubies, with the record that holds the ruby
 * numbers. That record and the request flag are static, so the network side can update them with
 * no popup present.
 */
#pragma once
#include "base/Dates.h"
#include "game/hud/HoveringPopup.h"

enum class ResourceType;
struct HandledNetworkResponse;

class HoveringMainResourceInfo : public HoveringPopup {
public:
    Ref<Image> titleIcon;
    List<Ref<Image>> icons;
    Ref<Label> title, current, max, rate;
    List<Ref<Sprite>> oil, coin;

    Ptr<HoveringMainResourceInfo> Init(ResourceType type);
};

struct HoveringRubyResourceInfo_RubyResourceData {
    int amount = 0, dailyLimit = 0;
    double resetIn = 0;  // milliseconds, when it came
    // The same moment on the game clock, worked out by SetData from resetIn; it isn't among the
    // record's listed FIELDS.
    DateTime resetInTime;
};

// The rubies of the day, and when the next day begins.
class HoveringRubyResourceInfo : public HoveringPopup {
public:
    using RubyResourceData = HoveringRubyResourceInfo_RubyResourceData;
    static constexpr float RefreshTime = 1;
    static inline Ref<HoveringRubyResourceInfo> Instance;
    // Starts as an empty record, so Refresh has something to read before the first answer.
    static inline Session<Shared<HoveringRubyResourceInfo_RubyResourceData>> data =
        New<HoveringRubyResourceInfo_RubyResourceData>();
    // True while a request is out; RefreshData then returns at once.
    static inline Session<bool> isRequesting = false;

    Ref<Label> dailyRubyGainedText, dailyResetInText;
    float refreshTimer = 0;

    Ptr<HoveringRubyResourceInfo> Init();
    Ptr<HoveringRubyResourceInfo> Refresh();
    static void OnGetBattleRubyMeta(HandledNetworkResponse& response);
    static void SetData(const Shared<HoveringRubyResourceInfo_RubyResourceData>& newData);
    static void RefreshData();
    void OnCreated() override;
    void OnFrame() override;

private:
    void ShowReset();
};
