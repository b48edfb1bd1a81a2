#include "game/events/jobs/UIAchievementPanel.h"

#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIAchievementPanel, _categoryData, _templateCategory, _templateItem)
OPERATIONS(UIAchievementPanel, OnShowNextCompleted)
FIELDS(UIAchievementCategory, parentPanel, _imgIcon, _txtProgresLabel, _txtProgresValue, _notificationTarget, btnSelect)
OPERATIONS(UIAchievementCategory, RefreshProgress, RefreshVisitProgress, OnButtonSelectCategory)
FIELDS(UIAchiementItem, parentPanel, _imgIcon, _txtName, _txtDescription, _txtProgressValue, _imgProgressFill,
       _ContainerProgress, _containerCompleted, _btnCollect, _templateReward, background, claimedBackgroundColor,
       unclaimedBackgroundColor)
OPERATIONS(UIAchiementItem, RefreshData, Refresh, OnButtonCollect)
FIELDS(PrizeItemBase)

void UIAchievementPanel::SelectCategory(AchievementCategory category) { UNBUILT; }
void UIAchievementPanel::RefreshCategoryProgress(AchievementCategory category) { UNBUILT; }
void UIAchievementPanel::RefreshItems(const Shared<AchievementUserItemData>& data) { UNBUILT; }
void UIAchievementPanel::OnAchievementCollected(Ptr<UIAchiementItem> item) { UNBUILT; }
void UIAchievementPanel::OnShowNextCompleted() { UNBUILT; }
Shared<UIWindowAchievements_CategoryData> UIAchievementPanel::GetCatgegory(AchievementCategory category) const {
    return UNBUILT;
}
void UIAchievementPanel::OnEnabled() { UNBUILT; }
void UIAchievementPanel::OnDisabled() { UNBUILT; }

void UIAchievementCategory::Init(const Shared<UIWindowAchievements_CategoryData>& data) { UNBUILT; }
void UIAchievementCategory::RefreshProgress() { UNBUILT; }
void UIAchievementCategory::RefreshVisitProgress() { UNBUILT; }
void UIAchievementCategory::SetProgress(int current, int max) { UNBUILT; }
void UIAchievementCategory::OnButtonSelectCategory() { UNBUILT; }

void UIAchiementItem::Init(const Shared<AchievementServerItemData>& definition) { UNBUILT; }
void UIAchiementItem::Refresh() { UNBUILT; }
bool UIAchiementItem::IsClaimable() const { return UNBUILT; }
void UIAchiementItem::SetProgress(int current, bool claimed) { UNBUILT; }
void UIAchiementItem::SetConstantData(const Shared<AchievementServerItemData>& definition) { UNBUILT; }
void UIAchiementItem::InitVisit(const Shared<AchievementServerItemData>& definition, int progress) { UNBUILT; }
void UIAchiementItem::OnButtonCollect() { UNBUILT; }
void UIAchiementItem::InitNotification(const Shared<AchievementServerItemData>& definition) { UNBUILT; }
void UIAchiementItem::OnForceTimeReduce() { UNBUILT; }
void UIAchiementItem::OnRemoveItem() { UNBUILT; }
void UIAchiementItem::OnFrame() { UNBUILT; }

std::string UIAchiementItem::Id() const { return _serverData->id; }
