/*
 * Declares the Christmas challenge: the meta as it comes with the event, the window that holds the
 * event, the view, and the components for a picture and for a day's task. The window gives its
 * event to the view, and the view hands each row a shared group of tasks and each picture a small
 * record made for it. Rows and view therefore work on the same task objects, while a picture has a
 * copy and must be initialized again to show a change.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class NotificationTarget;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
class XmasChallangeClue;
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
    // A number here, but it is turned into text for the item and sprite lookups, which go by text
    // ids.
    int itemId = 0;
    int amount = 0;
    // Progress in the same unit as requirement. It may go beyond it; the row cuts it for display.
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
    // May hold days with an empty task list. The view leaves these out of the rows, the clue count
    // and the total.
    List<Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTasks>> tasks;
};

// Daily tasks for clues, and clues for three pictures.
class UIWindowXmasChallengeEvent : public UIWindow {
public:
    using XmasChallangeMeta = UIWindowXmasChallengeEvent_XmasChallangeMeta;
    using XmasChallengeMetaImages = UIWindowXmasChallengeEvent_XmasChallengeMetaImages;
    using XmasChallengeMetaTasks = UIWindowXmasChallengeEvent_XmasChallengeMetaTasks;
    using XmasChallengeMetaTask = UIWindowXmasChallengeEvent_XmasChallengeMetaTask;

    // Null until Init has run. RefreshForChanges reads it without a check, so Init has to come
    // first.
    Shared<EventDataModels_Event> _data;
    Shared<UIWindowXmasChallengeEvent_XmasChallangeMeta> _metadata;

    UIWindowXmasChallengeEvent() {
        viewAssetPath = "ui/events/UIWindowXmasChallengeView";
        _showResouceBar = false;
    }
    Shared<EventDataModels_Event> Data() const { return _data; }
    Shared<UIWindowXmasChallengeEvent_XmasChallangeMeta> Metadata() const { return _metadata; }
    void Init(const Shared<EventDataModels_Event>& event);
    void Open() override;  // the one that runs
    void RefreshForChanges() override;
};

// Filled by position in braces, so the order of the fields matters: claimable and claimed are both
// bool, and swapping them would still compile.
struct XmasChallangeClue_XmasChallengeClueData {
    int id = 0;  // the picture's position
    bool claimable = false;
    bool claimed = false;
    std::string key;
    // The clues of this picture alone, from 0 up to its need, and not the total of the hunt.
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
    Ref<XmasChallengeListItem> _itemTemplate;
    Ref<CanvasGroup> backfade;
    Shared<EventDataModels_Event> _data;
    Shared<UIWindowXmasChallengeEvent_XmasChallangeMeta> _metadata;
    // Counted anew in each Refresh from the claimed first tasks, so it is never raised by hand.
    int _actualCluesFound = 0;
    List<Ref<XmasChallengeListItem>> Items;

    static int GetCluesForIndex(int index, int totalClues);
    // The three pictures need 5 + 5 + 4 = 14 clues. Any index but 2 gives 5, even one without a
    // picture, which is why GetCluesForIndex tests the range itself.
    static int GetRequiredCluesForImage(int index) { return index == 2 ? 4 : 5; }

    void Init(const Shared<EventDataModels_Event>& event, bool isOpening);
    void AddClue(int day);
    void SetClaimedImage(const std::string& key, int index);
    void ShowProgress();  // that came meanwhile
    void ShowLargeImage(const XmasChallangeClue_XmasChallengeClueData& clueData);
    void OnOverlayClicked();
    void ShowInfo();

    void OnOpen() override;

private:
    void Refresh(bool isOpening);
    void Store();  // into the event that all others see
};

// One of the pictures, covered part by part.
class XmasChallangeClue : public Component {
public:
    using XmasChallengeClueData = XmasChallangeClue_XmasChallengeClueData;
    using ChristmasResponseData = XmasChallangeClue_ChristmasResponseData;

    List<Ref<CanvasGroup>> Parts;  // in the order in which they vanish
    Ref<SceneObject> QuestionMark;
    Ref<UIGameButton> claim;
    Ref<Image> comicImage, LookAtMe;
    Ref<NotificationTarget> notifTarget;
    // Kept for the clicks: OnClick hands it to the large picture, and OnClaim sends its key to the
    // server.
    XmasChallangeClue_XmasChallengeClueData _clueData;

    void Initialize(const XmasChallangeClue_XmasChallengeClueData& clueData, bool useThumb);
    void OnClick();
    void OnClaim();
};

// The row for a day's first task. It shows either the locked half with a timer or the active half
// with progress and prize, and Refresh switches between them.
class XmasChallengeListItem : public Component {
public:
    Ref<SceneObject> ActiveParent, LockedParent;
    Ref<UIProgress> progressBar;
    Ref<Label> rewardAmount, rewardTime, title, description;
    Ref<Image> rewardIcon;
    Ref<UIGameButton> ClaimBtn;
    Ref<SimpleUITimer> simpleUiTimer;
    Ref<NotificationTarget> notifTarget;
    Ref<SceneObject> animationStart;
    Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTasks> _taskGroup;
    Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTask> _task;

    void Initialize(const Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTasks>& taskGroup);
    void Refresh();
    void Claim();
    void OnLockedTimerEnd();
};
