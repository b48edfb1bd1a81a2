/*
 * Fills the achievement list and carries a claim from the button to the player's inventory.
 * Enabling the panel builds a tab button per category entry, and selecting a category builds a row
 * for each of its definitions in the database. Rows and tab counts join those definitions with the
 * progress held by the Achievements manager. A successful claim marks that progress as claimed,
 * refreshes the row and its tab, and scrolls to the next row that can be collected. The same item
 * type also works without a panel, on a visited profile or as a notice that expires.
 */
#include "game/events/jobs/UIAchievementPanel.h"

#include "engine/platform/Achievements.h"
#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/UIUtils.h"

FIELDS(UIAchievementPanel, _categoryData, _templateCategory, _templateItem)
OPERATIONS(UIAchievementPanel, OnShowNextCompleted)
FIELDS(UIAchievementCategory, parentPanel, _imgIcon, _txtProgresLabel, _txtProgresValue, _notificationTarget, btnSelect)
OPERATIONS(UIAchievementCategory, RefreshProgress, OnButtonSelectCategory)
FIELDS(UIAchiementItem, parentPanel, _imgIcon, _txtName, _txtDescription, _txtProgressValue, _ContainerProgress,
       _containerCompleted, _btnCollect, _templateReward, rewardIcon, progress, background, claimedBackgroundColor,
       unclaimedBackgroundColor)
OPERATIONS(UIAchiementItem, RefreshData, Refresh, OnButtonCollect)
FIELDS(PrizeItemBase)

static Ptr<Achievements> Model() { return Managers::Achievements(); }
static Shared<AchievementUserItemData> ProgressOf(const std::string& id) {
    return Model() && Model()->userData ? Model()->userData->Get(id, {}) : nullptr;
}
// Walks the whole table on each call and keeps its iteration order, which is therefore the order
// of the rows. The tab counts use the same list, so their total matches the rows shown.
static List<Shared<AchievementServerItemData>> Definitions(AchievementCategory category) {
    List<Shared<AchievementServerItemData>> found;
    for (auto& [id, definition] : Database::Achievements()->achievements)
        if (definition->Category() == category) found.Add(definition);
    return found;
}

// ---- The panel -----------------------------------------------------------------------------------------------------

template <class T>
static void Clear(Ref<T> sample) {
    for (auto* shown : UIUtils::IterateFromTemplate<T>(sample)) shown->Object()->Destroy();
}
// The map has to be complete before SelectCategory runs, because each new row looks up its icon
// there through GetCatgegory. With no category data the panel stays empty and nothing is selected.
void UIAchievementPanel::OnEnabled() {
    _categoryMap.Clear();
    Clear(_templateCategory);
    for (auto& data : _categoryData) {
        auto button = UIUtils::CreateFromTemplate<UIAchievementCategory>(_templateCategory);
        button->parentPanel = this;
        button->Init(data);
        _categoryMap.Set(data->category, data);
    }
    if (!_categoryData.Empty()) SelectCategory(_categoryData.First()->category);
}
void UIAchievementPanel::OnDisabled() {
    Clear(_templateCategory);
    Clear(_templateItem);
    _categoryMap.Clear();
}

// Empties listOfCompletedAch too, so that it covers only the category on show. Its order follows
// the rows at first; RefreshItems appends later ones at the end.
void UIAchievementPanel::SelectCategory(AchievementCategory category) {
    Clear(_templateItem);
    listOfCompletedAch.Clear();
    for (auto* button : UIUtils::IterateFromTemplate<UIAchievementCategory>(_templateCategory))
        button->btnSelect->SetVisualState(button->_data->category == category ? UIGameButton::ButtonState::Selected
                                                                              : UIGameButton::ButtonState::Deselected);
    for (auto& definition : Definitions(category)) {
        auto row = UIUtils::CreateFromTemplate<UIAchiementItem>(_templateItem);
        row->parentPanel = this;
        row->Init(definition);
        if (row->IsClaimable()) listOfCompletedAch.Add(row);
    }
}
void UIAchievementPanel::RefreshCategoryProgress(AchievementCategory category) {
    for (auto* button : UIUtils::IterateFromTemplate<UIAchievementCategory>(_templateCategory))
        if (button->_data->category == category) button->RefreshProgress();
}
// An inactive panel can skip updates, as OnEnabled builds all rows anew. RefreshData runs Init
// again rather than Refresh, so a row that had no user data yet picks up its first entry.
void UIAchievementPanel::RefreshItems(const Shared<AchievementUserItemData>& data) {
    if (!Object()->IsActive()) return;
    for (auto* row : UIUtils::IterateFromTemplate<UIAchiementItem>(_templateItem)) {
        if (row->Id() != data->id) continue;
        row->RefreshData();
        if (row->IsClaimable() && !listOfCompletedAch.Contains(row)) listOfCompletedAch.Add(row);
    }
    // Done outside the loop because the achievement may belong to a category whose rows aren't on
    // show, while its tab still needs the new count.
    if (auto definition = data->ServerData()) RefreshCategoryProgress(definition->Category());
}
// The row has to leave the list first, otherwise the scroll could pick the one just collected.
void UIAchievementPanel::OnAchievementCollected(Ptr<UIAchiementItem> item) {
    listOfCompletedAch.Remove(item);
    OnShowNextCompleted();
}
// Scrolls to 300 units short of the row, within what can be scrolled. With rows 2000 high in an
// 800 high viewport, room is 1200: a row at y -900 gives 600, and one at -1700 gives 1400, held at
// 1200. If the rows fit in the viewport, the place is 0.
static Routine ShowRow(Ref<UIAchiementItem> row) {
    // Rows made in this frame may not have their positions yet. The row can also be destroyed
    // during the wait, hence the check after it.
    co_await EndOfFrame();
    if (!row) co_return;
    auto rows = row->Object()->Parent()->Rect();
    float room = rows->Height() - rows->Object()->GetAbove<ScrollView>()->Viewport()->Height();
    float place = Clamp(std::abs(row->Object()->Rect()->AnchoredPosition().y) - 300, 0.0f, std::max(0.0f, room));
    Tweens::Value(rows->AnchoredPosition().y, place, 0.5f, [rows = Ref<UIRect>(rows)](float y) {
        if (rows) rows->SetAnchoredY(y);
    }).Easing(engine::Ease::SineOut);
}
void UIAchievementPanel::OnShowNextCompleted() {
    if (!listOfCompletedAch.Empty()) StartRoutine(ShowRow(listOfCompletedAch.First()));
}
Shared<UIWindowAchievements_CategoryData> UIAchievementPanel::GetCatgegory(AchievementCategory category) const {
    return _categoryMap.Get(category, {});
}

// ---- A category ----------------------------------------------------------------------------------------------------

void UIAchievementCategory::Init(const Shared<UIWindowAchievements_CategoryData>& data) {
    _data = data;
    std::string name = ToText(data->category);
    if (_imgIcon) _imgIcon->SetSprite(data->icon);
    if (_txtProgresLabel) _txtProgresLabel->SetColor(data->color);
    if (_notificationTarget) _notificationTarget->RegisterWithId("Profile/Achievement/" + name);
    RefreshProgress();
}
// Counts reached goals whether or not the reward was taken: of 12 definitions with 3 claimed and 2
// waiting to be collected, the tab shows 5/12. A claimed entry counts even if its progress is
// below the goal.
void UIAchievementCategory::RefreshProgress() {
    auto all = Definitions(_data->category);
    int done = all.CountOf([](auto& definition) {
        auto progress = ProgressOf(definition->id);
        return progress && (progress->claimed || progress->progress >= definition->goal);
    });
    SetProgress(done, all.Count());
}
void UIAchievementCategory::SetProgress(int current, int max) {
    if (max > 0) _maxProgress = max;
    std::string name = Words(ToText(_data->category));
    GameUtility::SafeText(_txtProgresLabel, Named(name, Format("{0}/{1}", current, _maxProgress)));
}
void UIAchievementCategory::OnButtonSelectCategory() { parentPanel->SelectCategory(_data->category); }

// ---- An achievement ------------------------------------------------------------------------------------------------

void UIAchiementItem::Init(const Shared<AchievementServerItemData>& definition) {
    _serverData = definition;
    if (definition->goal == 0) definition->goal = 404;  // nobody reaches it, and nothing divides by it
    if (auto progress = ProgressOf(definition->id)) _userData = progress;
    _userData ? Refresh() : SetProgress(0, false);
    SetConstantData(definition);
}
void UIAchiementItem::Refresh() { SetProgress(_userData->progress, _userData->claimed); }
bool UIAchiementItem::IsClaimable() const {
    return _userData && _serverData && _userData->progress >= _serverData->goal && !_userData->claimed;
}
// At most one of the button, the progress part and the completed part is on: claimed shows
// completed, done shows the button, otherwise progress, which stays off for a hidden achievement.
// With 70 of 50 the text keeps the 70, but the bar is given min(70, 50) = 50 so it doesn't run
// over.
void UIAchiementItem::SetProgress(int current, bool claimed) {
    int goal = _serverData->goal;
    bool isDone = current >= goal, isHidden = _serverData->Category() == AchievementCategory::hidden;
    std::string text = GameUtility::ShortNumber(current) + "/" + GameUtility::ShortNumber(goal);
    GameUtility::SafeText(_txtProgressValue, text);
    if (progress) progress->Set(std::min(current, goal), goal, text);
    GameUtility::SafeActive(_btnCollect, !claimed && isDone);
    GameUtility::SafeActive(_ContainerProgress, !claimed && !isDone && !isHidden);
    GameUtility::SafeActive(_containerCompleted, claimed);
    if (_txtDescription) _txtDescription->Object()->SetActive(!isHidden || isDone);
    if (background) background->SetColor(claimed ? claimedBackgroundColor : unclaimedBackgroundColor);
}
// The icon comes from the panel when the row has one that knows the category, else from the
// Achievements manager, as for a row without a panel.
void UIAchiementItem::SetConstantData(const Shared<AchievementServerItemData>& definition) {
    _serverData = definition;
    Ptr<Sprite> icon;
    if (auto data = parentPanel ? parentPanel->GetCatgegory(definition->Category()) : nullptr)
        icon = data->icon;
    else if (auto shown = Model() ? Model()->GetCategoryInfoPublic(definition->Category()) : nullptr)
        icon = shown->icon;
    if (_imgIcon && icon) _imgIcon->SetSprite(icon);
    _txtName->SetKey(definition->title);
    if (_txtDescription) _txtDescription->SetText(Words(definition->description, definition->goal));
    if (!_templateReward || !definition->reward) return;
    _templateReward->SetText(GameUtility::NumberToString(definition->reward->amount));
    auto picture = GameUtility::GetKeySprite(ToText(definition->reward->itemId));
    if (rewardIcon && picture) rewardIcon->SetSprite(picture);
}
// Passes claimed as true so that the collect button stays off, then sets the two containers by the
// real progress. Those lines must follow SetProgress, which by itself would show the row as
// completed at any progress.
void UIAchiementItem::InitVisit(const Shared<AchievementServerItemData>& definition, int progress) {
    _serverData = definition;
    SetProgress(progress, true);
    SetConstantData(definition);
    bool isHidden = definition->Category() == AchievementCategory::hidden, isDone = progress >= definition->goal;
    GameUtility::SafeActive(_ContainerProgress, !isDone && !isHidden);
    GameUtility::SafeActive(_containerCompleted, isDone);
    if (_txtDescription) _txtDescription->Object()->SetActive(!isHidden);
}

// The player has it, whether or not the list is still open.
static void TakeReward(const AchievementServerItemData& achieved, const std::string& id) {
    RewardItemUtility::AddToInventory(ToText(achieved.reward->itemId), achieved.reward->amount, "", true);
    if (auto sound = Database::Audio()->achievementCollected) sound->Play(-1);
    auto progress = ProgressOf(id);
    if (!progress) return;
    progress->claimed = true;
    Model()->OnUserDataUpdated(achieved.Category());
    engine::Achievements::Report(progress->NativeReportID(), 100);
}
void UIAchiementItem::OnButtonCollect() {
    // The answer can come after the window closed, so the lambda keeps the definition and id
    // itself and only a Ref to the row. A failed claim shows the message and changes nothing,
    // leaving the button there for another try.
    auto collected = [row = Ref(this), achieved = _serverData, id = Id()](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        TakeReward(*achieved, id);
        if (row) row->Refresh();
        if (!row || !row->parentPanel) return;
        row->parentPanel->RefreshCategoryProgress(achieved->Category());
        row->parentPanel->OnAchievementCollected(row);
    };
    Network::Ask("ClaimAchievementReward", Json::Object("id", Id()), Free(collected));
}

// ---- As a notice

void UIAchiementItem::InitNotification(const Shared<AchievementServerItemData>& definition) {
    // A notice fades in over 0.4 seconds and lives for 2, counted down in OnFrame.
    SetConstantData(definition);
    if (auto group = Object()->Get<CanvasGroup>()) {
        group->SetAlpha(0);
        Tweens::Alpha(group, 1, 0.4f);
    }
    expireTime = 2;
    isNotification = true;
}
// Hides the notice at once and zeroes its time; the removal itself is left to the next OnFrame.
void UIAchiementItem::OnForceTimeReduce() {
    expireTime = 0;
    if (auto group = Object()->Get<CanvasGroup>()) group->SetAlpha(0);
}
void UIAchiementItem::OnRemoveItem() {
    if (auto notices = GameUI::rewardNotificationManager()) notices->OnRemoveNotification(this);
}
void UIAchiementItem::OnFrame() {
    // Only InitNotification sets the flag here, so other rows skip the countdown. It is lowered
    // before OnRemoveItem so that one notice is handed back once.
    if (!isNotification) return;
    if (expireTime <= 0) {
        Tweens::Cancel(Object());
        isNotification = false;
        return OnRemoveItem();
    }
    expireTime -= Time::Delta();
}

std::string UIAchiementItem::Id() const { return _serverData->id; }
