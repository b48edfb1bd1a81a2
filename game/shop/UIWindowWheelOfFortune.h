#pragma once
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class BriefcaseOpen;
class CardInfos;
class CardsHelper;
class UIBriefcaseRewardItem;
class UIFlareFx;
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

// An opened chest: each prize appears before all others and goes to its place. The player has them from the beginning.
class UILootboxOpenView : public UIView {
public:
    Ref<Label> _title;
    Ref<RawImage> _chest;
    Ref<ScrollView> prizes;
    Ref<SceneObject> _prizeHolder, _buttonForceShowItem, _exits;
    Ref<UIBriefcaseRewardItem> _briefcaseRewardItem;
    Ref<UIGameButton> _buttonCollect, _buttonOpenAnother;
    Ref<Label> openAnotherCount;
    Ref<CaseHelper> caseHelper;
    Ref<CardsHelper> cardsHelper;
    Ref<CardInfos> cardInfos;          // of the prize that appears
    Ref<SceneObject> pop_rarity_rect;  // where a prize appears
    Ref<engine::Rays> pop_top_glow;    // behind a rare one, in its colour
    Ref<UIFlareFx> pop_anim;
    Ref<CanvasGroup> pop_top_holder;  // how rare the best one is, in place of the title
    Ref<Label> pop_text_header;
    Ref<SceneObject> _lightningParticles;
    List<Ref<UIBriefcaseRewardItem>> _instantiatedRewards;
    Ref<UIBriefcaseRewardItem> shown;  // the one that appears now
    CollectionItemRarity _highestRarity{};
    bool _forceShowItem = false;
    std::string _lastChestId, _cameFrom;
    std::function<void()> _repeatAction;
    Routine placing;

    void OpenBriefcaseDrop(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                           std::function<void()> repeatAction, const std::string& cameFrom);
    void ForceShowNextItem() { _forceShowItem = true; }
    void RepeatLastAction();

    void OnClose() override;

private:
    void CreateRewards(const List<Shared<ChestItem>>& prizeList);
    Routine PlaceItemsOnScreen();
    Routine OpenCase();
    Routine Pause(float seconds);  // ends early when the player asks for the next prize
    void Reveal(const UIBriefcaseRewardItem& card);
    void Burst(CollectionItemRarity rarity);
    void MovePrizeToPlace(const UIBriefcaseRewardItem& card);
    void ShowExits();
};

// The stage on which an opened case is filmed. It falls in, and jumps with each prize.
class BriefcaseOpenManager : public BaseBehaviour {
public:
    inline static Ref<BriefcaseOpenManager> instance;

    Ref<Camera> _camera;
    Ref<SceneObject> _content, _holder, _case;
    Ref<BriefcaseOpen> opener;

    Ptr<Texture> InitBriefcase(const std::string& briefcaseID);  // what is filmed of it
    void Jump();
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
    // Opens a case that the player has; `opened` runs before it is seen.
    static void OpenOwned(const std::string& chestId, std::function<void()> opened, std::function<void()> back);
    void Close() override;
    bool IgnoreCloseEvent() const override { return bool(_closeAction); }
    bool CloseOnGemBuy() const override { return true; }
};

// A prize on its card.
class UIBriefcaseRewardItem : public ButtonItemBase {
public:
    Ref<Label> itemName;
    Ref<SceneObject> arrow;  // in the case that new players open first

    void Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem, bool showBorders);
    void OnClick();
};
