/*
 * Shows the rules and the rewards of a war as two tabs of one view. A request for a section goes
 * from the window to the view and on to its tabs, whose change handler swaps the parents and lets
 * the images grow.
 */
#include "game/alliance/war/AllianceWarInfo.h"

#include "game/core/util/GameUtility.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(AllianceWarInfo, BASE(UIWindow))
OPERATIONS(AllianceWarInfo, OnToggleSection)
FIELDS(UIFamilyWarInfo, BASE(UIView), tabs, ParentWar, ParentRewards, ruleImages, rewardImages, fromSize, toSize,
       toSize2)
OPERATIONS(UIFamilyWarInfo, OnToggleSection)

void AllianceWarInfo::Open() {
    UIWindow::Open();
    OnToggleSection(0);
}
void AllianceWarInfo::OnToggleSection(int section) {
    if (auto view = ViewInstance<UIFamilyWarInfo>()) view->OnToggleSection(section);
}

void UIFamilyWarInfo::OnOpen() {
    UIView::OnOpen();
    // Must be in place before the first tab is chosen, as ShowSection is reached only through this
    // handler.
    tabs->OnTabChange = [this](int section) { ShowSection(section); };
}
void UIFamilyWarInfo::OnToggleSection(int section) { tabs->SetActiveTabByIndex(section); }
void UIFamilyWarInfo::ShowSection(int section) {
    ParentWar->SetActive(section == 0);
    ParentRewards->SetActive(section != 0);
    auto& images = section == 0 ? ruleImages : rewardImages;
    for (int i = 0; i < images.Count(); i++) {
        // Stops a growth still under way from an earlier switch before the size is reset.
        Tweens::Cancel(images[i]->Object());
        images[i]->SetSize(fromSize);
        // Each image starts 0.1 seconds after the one before: the third begins at 0.2 and is done
        // at 0.7.
        Tweens::Size(images[i], section == 0 ? toSize : toSize2, 0.5f)
            .Easing(engine::Ease::SineOut)
            .Delay(0.1f * float(i));
    }
}
