#pragma once
#include "game/Game.h"

class AudioData;
class JobAnimationCtrl;
class UIGameButton;
struct DailyJobReward;
struct DailyJobRewards;
struct DailyJobServerData;
struct JobProgress;

struct ItemContractReward {
    Ref<Label> textValue;
    Ref<Image> imageIcon;
    std::string _rewardID;

    const std::string& rewardID() const { return _rewardID; }
    Ptr<SceneObject> rewardTransform() const { return textValue->Object(); }
    void OnSetReward(const std::string& rID, int rewardAmount);
    void OnManageVisibility(bool visible);
};

// A daily job as a contract.
class ItemContractVip : public Component {
public:
    Ref<JobAnimationCtrl> animCtrl;
    Shared<DailyJobServerData> assignedDailyJob;
    Shared<DailyJobReward> serverRewards;
    Shared<JobProgress> jobProgressData;
    Shared<DailyJobRewards> dailyJobRewards;
    Ref<UIGameButton> buttonDoJob, buttonCollect;
    Ref<Label> textJobName, textJobProgress;
    Ref<Image> imageIcon;
    Ref<SceneObject> holderRewards;
    List<Shared<ItemContractReward>> listOfRewards;
    Ref<Image> imageBackgroundDiff;
    Ref<Label> textdDiff;
    Color colorEasy, colorNormal, colorHard;
    Ref<SceneObject> collected;
    Color colorJobFree, colorJobPremium;
    Shared<JobProgress> progressToDelete;
    Ref<AudioData> _achievementsound;

    void InitializeDailyJobs(const Shared<DailyJobServerData>& job);
    void OnRefreshColors();
    void OnButtonCollect();
    void OnButtonDoJob();
};

// The day's contracts: done, easy, normal and hard.
class VIP_Contracts : public Component {
public:
    float expirationTime = -1;
    int timeProcessing = 0, timeCurrentLeft = 0, contractsNow = 0, contractsMax = 0;
    List<Ref<ItemContractVip>> listCompleted, listEasy, listNormal, listHard;
    Ref<SceneObject> contentCompleted, contentEasy, contentNormal, contentHard;
    Ref<SceneObject> containerAllDone, prefabItemContract;
    bool isDataInit = false;

    Ptr<SceneObject> ContentParent() const { return contentEasy->Parent(); }
    void OnRefresh(bool onOpenSection);
    void OnUpdateQuest(const Json& data);
    void OnRefreshPoints() {}
    void OnUpdateProgress(bool onOpenSection) {}

    void OnDisabled() override;
};
