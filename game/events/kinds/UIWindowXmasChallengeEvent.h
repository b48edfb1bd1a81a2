#pragma once
#include "game/ui/windows/UIWindow.h"

class AllianceChallengeEventData;
class NotificationTarget;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
class UIWindowXmasChallengeView;
class XmasChallangeClue;
class XmasChallangeClueConstruction;
class XmasChallengeListItem;
struct ChestItem;
struct EventDataModels_Event;

struct UIWindowXmasChallengeEvent_XmasChallengeMetaImages {
    std::string key;
    bool claimed = false;
    bool claimable = false;
};
struct UIWindowXmasChallengeEvent_XmasChallengeMetaTask {
    std::string key;
    std::string name;
    std::string description;
    int requirement = 0;
    int itemId = 0;
    int amount = 0;
    int value = 0;
    bool claimed = false;
};
struct UIWindowXmasChallengeEvent_XmasChallengeMetaTasks {                 // one day
    int day = 0;                                                           // from 1
    int64_t unlocksAt = 0;                                                 // 0: open
    List<Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTask>> tasks;  // only the first counts
};
struct UIWindowXmasChallengeEvent_XmasChallangeMeta {
    int days = 0;
    List<Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaImages>> images;
    List<Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTasks>> tasks;
};

// Daily tasks for clues, and clues for three pictures.
class UIWindowXmasChallengeEvent : public UIWindow {
public:
    using XmasChallangeMeta = UIWindowXmasChallengeEvent_XmasChallangeMeta;
    using XmasChallengeMetaImages = UIWindowXmasChallengeEvent_XmasChallengeMetaImages;
    using XmasChallengeMetaTasks = UIWindowXmasChallengeEvent_XmasChallengeMetaTasks;
    using XmasChallengeMetaTask = UIWindowXmasChallengeEvent_XmasChallengeMetaTask;

    Shared<EventDataModels_Event> _data;
    Shared<UIWindowXmasChallengeEvent_XmasChallangeMeta> _metadata;
    Ref<AllianceChallengeEventData> _localData;

    UIWindowXmasChallengeEvent() { viewAssetPath = "ui/events/UIWindowXmasChallengeView"; }
    Shared<EventDataModels_Event> Data() const { return _data; }
    Shared<UIWindowXmasChallengeEvent_XmasChallangeMeta> Metadata() const { return _metadata; }
    Ptr<AllianceChallengeEventData> LocalData() const { return _localData; }
    void SetLocalData(Ptr<AllianceChallengeEventData> data);
    void Init(const Shared<EventDataModels_Event>& event);
};

struct XmasChallangeClue_XmasChallengeClueData {
    int id = 0;  // the picture's position
    bool claimable = false;
    bool claimed = false;
    std::string key;
    int earnedClues = 0;
};
struct XmasChallangeClue_ChristmasResponseData {  // to the claim of a picture
    List<Shared<ChestItem>> rewards;
    int flagId = 0;
};

class UIWindowXmasChallengeView : public UIView {
public:
    Ref<Label> _title, _rollsTotal;
    List<Ref<XmasChallangeClue>> Images;
    Ref<SimpleUITimer> _endTime;
    Ref<XmasChallangeClue> Overlay;  // the large picture
    Ref<AllianceChallengeEventData> _localData;
    Ref<XmasChallengeListItem> _itemTemplate;
    Ref<SceneObject> listParent;
    Ref<CanvasGroup> backfade;
    Shared<EventDataModels_Event> _data;
    Shared<UIWindowXmasChallengeEvent_XmasChallangeMeta> _metadata;
    int _actualCluesFound = 0;
    bool didInit = false;
    List<Ref<XmasChallengeListItem>> Items;
    bool animationDone = false;

    int ActualCluesFound() const { return _actualCluesFound; }
    bool FirstImageUnlocked() const { return _actualCluesFound >= 5; }
    bool SecondImageUnlocked() const { return _actualCluesFound >= 10; }
    bool ThirdImageUnlocked() const { return _actualCluesFound >= 14; }
    bool FirstImageMinClues() const { return _actualCluesFound >= 0; }
    bool SecondImageMinClues() const { return _actualCluesFound >= 5; }
    bool ThirdImageMinClues() const { return _actualCluesFound >= 10; }
    static int GetCluesForIndex(int index, int totalClues);
    static int GetRequiredCluesForImage(int index) { return index == 2 ? 4 : 5; }

    void Init(const Shared<EventDataModels_Event>& event, bool isOpening);
    void AddClue(int day);
    void SetClaimedImage(const std::string& key, int index);
    void ShowLargeImage(const Shared<XmasChallangeClue_XmasChallengeClueData>& clueData);
    void OnOverlayClicked();
    void ShowInfo();
    void Refresh(const Json& json);

    void OnOpen() override;
};

class XmasChallangeClue : public Component {
public:
    using XmasChallengeClueData = XmasChallangeClue_XmasChallengeClueData;
    using ChristmasResponseData = XmasChallangeClue_ChristmasResponseData;

    Ref<XmasChallangeClueConstruction> construction;
    Ref<UIGameButton> claim;
    Ref<Image> comicImage, LookAtMe;
    Ref<NotificationTarget> notifTarget;
    Ref<CanvasGroup> Glow;
    Shared<XmasChallangeClue_XmasChallengeClueData> _clueData;
    int _index = 0;

    void Initialize(const Shared<XmasChallangeClue_XmasChallengeClueData>& clueData, bool useThumb, bool isOpen,
                    int index);
    void OnClick();
    void OnClaim();
    float GlowItem();  // how long it takes
};

struct XmasChallangeClueConstructionReferences {
    Ref<SceneObject> Parent;
    List<Ref<SceneObject>> Parts;  // in the order in which they vanish
};
// Covers a picture part by part.
class XmasChallangeClueConstruction : public Component {
public:
    List<XmasChallangeClueConstructionReferences> AllTypes;
    Ref<SceneObject> QuestionMark, Overlay;
    Ref<Image> backLinesFancy;
    int _constructionType = 0;

    XmasChallangeClueConstructionReferences& Current() { return AllTypes[_constructionType]; }
    int maximum() const { return _constructionType == 1 || _constructionType == 2 ? 5 : 4; }
    void SetType(int id);
    void Initialize(int revealedParts);
    void Test0() { Initialize(0); }
    void Test1() { Initialize(1); }
    void Test2() { Initialize(2); }
    void Test3() { Initialize(3); }
    void Test4() { Initialize(4); }
    void Test5() { Initialize(5); }
};

class XmasChallengeListItem : public Component {
public:
    Ref<SceneObject> ActiveParent, LockedParent;
    Ref<Label> balls, clues;
    Ref<UIProgress> progressBar;
    Ref<Label> rewardAmount, title, description;
    Ref<UIGameButton> ClaimBtn;
    Ref<SimpleUITimer> simpleUiTimer;
    Ref<NotificationTarget> notifTarget;
    Ref<SceneObject> animationStart;
    Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTasks> _taskGroup;
    Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTask> _task;

    void Initialize(const Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTasks>& taskGroup,
                    const Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTask>& task);
    void Refresh();
    void Claim();
    void OnLockedTimerEnd();
};
