/*
 * Keeps the sections of the VIP screen in step with the player's state. VipSection refreshes when
 * it is enabled and on each VipInfo::OnChanged until it is disabled; the perk section and the
 * reward section override OnRefresh to draw themselves, and the latter also listens for the daily
 * jobs. FlyResource stands apart and sends icons from the VIP window to their targets.
 */
#include "game/economy/vip/VipRewards.h"

#include "engine/motion/Tween.h"
#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/rewards/DailyRewards.h"
#include "game/economy/vip/UIWindowNewVIP.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/live/ProgressRewards.h"
#include "game/hud/UIFloatingResources.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"

FIELDS(VIP_Pass, BASE(VipSection), textVipLevel, listOfHobo, listOfPremium, canvasPremiumOutline,
       holderPremiumUnlockInfo)
FIELDS(VIP_RewardSection, BASE(VipSection), textContractsCompleted, textContractTimeLeft, listOfDailyItems,
       contractProgressBar)

FIELDS(VipSection)

void VipSection::OnEnabled() {
    VipInfo::OnChanged.AddOnce(this, &VipSection::OnRefresh);
    // Changes made while the section was disabled were not heard, so it catches up at once. The
    // call is virtual, here and from the event.
    OnRefresh();
}
// The event is static and outlives the section, which therefore has to take itself off again.
void VipSection::OnDisabled() { VipInfo::OnChanged.Remove(this, &VipSection::OnRefresh); }

// ---- Perks

void VIP_Pass::OnRefresh() {
    auto vip = Player::Vip();
    canvasPremiumOutline->SetAlpha(vip->hasPremium ? 1 : 0.5f);
    GameUtility::SafeActive(holderPremiumUnlockInfo, !vip->hasPremium);
    GameUtility::SafeText(textVipLevel, Words("main_vipLevel", vip->vipLevel));
    auto& level = Database::PlayerDatabase()->GetVipDataByLevel(vip->vipLevel);
    // Both lists get the data of the same level, so premium perks show their values even to a
    // player without premium; the items dim themselves.
    for (auto& list : {listOfHobo, listOfPremium})
        for (auto& perk : list) perk->Initialize(level, vip->vipLevel);
}

static void FlyTo(const char* id, bool scaleToTargetSize, Ref<AudioData> AudioDatabase::*sound) {
    auto target = TutorialRegistry::GetTargetObjectById(id);
    auto icons = GameUI::FloatingResources();
    // Without a target on the screen or a layer for the icons there is no flight and no sound.
    if (!target || !icons) return;
    // The flying icon is the picture of its target, if that has one.
    auto picture = target->Object()->Get<Image>();
    icons->RunFloatingResourceBunch({._type = ResourceType::VipRewards,
                                     ._amount = 1,
                                     .finishCallback =
                                         [sound] {
                                             // The member pointer is looked up when the icon
                                             // lands, and an entry without a sound stays silent.
                                             if (auto& played = Database::Audio()->*sound) played->Play(-1);
                                         },
                                     ._useCustomSprite = true,
                                     ._customSprite = picture ? picture->GetSprite() : nullptr,
                                     ._scaleToTargetSize = scaleToTargetSize,
                                     ._startPoint = GameUI::GetWindow<UIWindowNewVIP>()->Object(),
                                     ._customEndPoint = true,
                                     ._endPoint = target->Object()});
}
void VIP_Pass::FlyResource() {
    FlyTo("Popup/NewVIP/PremiumImage", true, &AudioDatabase::vipPremiumLevel);
    // Starts 1.25 seconds after the first flight, so that the two are seen one after the other.
    Tweens::After(1.25f, this, [] { FlyTo("Popup/NewVIP/BuildersIcon", false, &AudioDatabase::vipPremiumBadge); });
}

// ---- Points and chests

static Ptr<JobManager> Jobs() { return Managers::Jobs(); }

// Expects the milestones in rising order of points. Each has a slot of equal width and stands in
// its middle. With chests at 10, 20, 30 and 40 points the width is 0.25 and the places are 0.125,
// 0.375, 0.625 and 0.875; 15 points are halfway from the first to the second and give 0.25. From
// the last chest on the bar is full, and so it is without milestones.
float VIP_RewardSection::Fill(const List<Shared<ProgressRewardItem>>& milestones, int points) {
    // At least 1, so that an empty list does not divide by zero.
    float place = 0, width = 1 / float(std::max(milestones.Count(), 1));
    int from = 0;
    for (auto& milestone : milestones) {
        float next = place == 0 ? width / 2 : place + width;
        // The points have reached the milestone before, so this one lies above it and the division
        // below is never by zero, even if two milestones need the same points.
        if (points < milestone->points)
            return place + (next - place) * float(points - from) / float(milestone->points - from);
        place = next;
        from = milestone->points;
    }
    return 1;
}
void VIP_RewardSection::OnRefresh() {
    auto track = Jobs()->dailyJobsReward;
    // Until the jobs have come the section stays as it is; JobsInitEvent refreshes it then.
    if (!track) return;
    // Fill needs this order, and the index given to each item below is the place in it.
    track->rewards.SortBy([](auto& milestone) { return milestone->points; });
    for (int i = 0; i < listOfDailyItems.Count(); i++) {
        // Items without a reward are hidden. Rewards beyond the last item get no picture but still
        // count in the bar.
        listOfDailyItems[i]->Object()->SetActive(i < track->rewards.Count());
        if (i >= track->rewards.Count()) continue;
        auto& milestone = track->rewards[i];
        listOfDailyItems[i]->OnInit(milestone, track->points >= milestone->points, milestone->claimed, i);
    }
    textContractsCompleted->SetText(Format("<color=#FFF300>{0}</color>/{1}", track->points, track->maxPoints()));
    contractProgressBar->Set(Fill(track->rewards, track->points), 1, "");
    constexpr int64_t later = 5000;  // when the next ones are asked for
    // The first job stands for the day. Without jobs the countdown is left alone.
    if (!Jobs()->dailyJobs.Empty()) textContractTimeLeft->Initialize(Jobs()->dailyJobs[0]->expires + later);
}
void VIP_RewardSection::OnEnabled() {
    // The base must be called in both methods: it joins and leaves VipInfo::OnChanged.
    VipSection::OnEnabled();
    JobManager::JobsInitEvent.AddOnce(this, &VIP_RewardSection::OnRefresh);
}
void VIP_RewardSection::OnDisabled() {
    VipSection::OnDisabled();
    JobManager::JobsInitEvent.Remove(this, &VIP_RewardSection::OnRefresh);
}
