/*
 * Declares the section of daily contracts in three layers: the section keeps a row for each
 * unclaimed job, and a row fills a fixed list of reward slots. A finished job can be collected
 * from its row, which then has the whole section rebuilt.
 */
#pragma once
#include "game/Game.h"

class JobAnimationCtrl;
class UIGameButton;
struct DailyJobRewards;
struct DailyJobServerData;

// What a contract brings: a picture with its amount.
class ItemContractReward : public Component {
public:
    Ref<Label> textValue;
    Ref<Image> imageIcon;
    // PlaceOf finds the slot by this id when a prize flies out.
    std::string rewardID;

    void OnSetReward(const std::string& rID, int rewardAmount);
    void OnManageVisibility(bool visible) { Object()->SetActive(visible); }
};

// A daily job as a contract.
class ItemContractVip : public Component {
public:
    Ref<JobAnimationCtrl> animCtrl;
    Shared<DailyJobServerData> assignedDailyJob;
    // Null if no rewards are found for the job.
    Shared<DailyJobRewards> dailyJobRewards;
    Ref<UIGameButton> buttonDoJob, buttonCollect;
    Ref<Label> textJobName, textJobProgress;
    Ref<Image> imageIcon, imageBackgroundDiff;
    Ref<Label> textdDiff;
    Color colorEasy, colorNormal, colorHard;
    List<Ref<ItemContractReward>> listOfRewards;

    void InitializeDailyJobs(const Shared<DailyJobServerData>& job);
    void OnButtonCollect();
    void OnButtonDoJob();
    void FadeOut();
    Ptr<SceneObject> PlaceOf(const std::string& reward) const;

private:
    void SetDailyRewards();
    void OnSetHeaderDiff(int diff);
};

// The day's contracts: done, easy, normal and hard.
class VIP_Contracts : public Component {
public:
    // A row may be gone already, so each is checked before use.
    List<Ref<ItemContractVip>> rows;
    Ref<SceneObject> contentCompleted, contentEasy, contentNormal, contentHard;  // the headings
    Ref<SceneObject> containerAllDone;
    Ref<ItemContractVip> prefabItemContract;

    // Headings and rows need the same parent, because rows are placed by the sibling index of
    // their heading.
    Ptr<SceneObject> ContentParent() const { return contentEasy->Parent(); }
    void OnRefresh();
    void OnUpdateQuest(const Json& data);

    void OnEnabled() override;
    void OnDisabled() override;
};
