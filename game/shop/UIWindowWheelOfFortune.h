#pragma once
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIBriefcaseRewardItem;
class UIGameButton;

// Says that a tap helps, to whom waits without one.
class CaseHelper : public Component {
public:
    bool ShouldShow = false;
    float waitingTime = 1;  // seconds; -1: over
    Ref<SceneObject> TapToOpenText;
    Ref<CanvasGroup> tutorialGroup;

    void OnInitialize();
    void OnLastClick();
    void OnFrame() override;
};

// An opened chest: one prize after the other. The player has them from the beginning.
class UILootboxOpenView : public UIView {
public:
    Ref<Label> _title;
    Ref<RawImage> _chest;
    Ref<SceneObject> _prizeHolder, _buttonForceShowItem, _exits;
    Ref<UIBriefcaseRewardItem> _briefcaseRewardItem;
    Ref<UIGameButton> _buttonCollect, _buttonOpenAnother;
    Ref<Label> openAnotherCount;
    Ref<CaseHelper> caseHelper;
    List<Ref<UIBriefcaseRewardItem>> _instantiatedRewards;
    std::function<void()> _repeatAction;

    void OpenBriefcaseDrop(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                           std::function<void()> repeatAction, const std::string& cameFrom);
    void ForceShowNextItem();  // all that are left
    void RepeatLastAction();

    void OnClose() override;

private:
    void ShowExits();
};

// The stage on which an opened case is filmed. It falls in, and jumps with each prize.
class BriefcaseOpenManager : public BaseBehaviour {
public:
    inline static Ref<BriefcaseOpenManager> instance;

    Ref<Camera> _camera;
    Ref<SceneObject> _content, _holder, _case;

    Ptr<Texture> InitBriefcase(const std::string& briefcaseID);  // what is filmed of it
    void Jump(float delay);
    void Clear();

    void OnCreated() override;
};

class UIWindowWheelOfFortune : public UIWindow {
public:
    std::function<void()> _closeAction;

    using UIWindow::Open;
    UIWindowWheelOfFortune() {
        viewAssetPath = "ui/shop/UILootboxOpenView";
        _showResouceBar = false;
    }
    void Open(const std::string& chestID, const List<Shared<ChestItem>>& prizeList, std::function<void()> repeatAction,
              std::function<void()> closeAction, const std::string& cameFrom);
    void Close() override;
    bool IgnoreCloseEvent() const override { return bool(_closeAction); }
    bool CloseOnGemBuy() const override { return true; }
};

// A prize on its card.
class UIBriefcaseRewardItem : public ButtonItemBase {
public:
    Ref<Label> itemName;

    void Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem, bool showBorders);
    void OnClick();
};
