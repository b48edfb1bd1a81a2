/*
 * Registers the popup's fields, its button handlers and the names of its unit kinds, and ties the
 * window into the life cycle of UIWindow. Opening, closing and the frame update each go to the
 * base class before anything else, so its state is already up to date when the popup's own step
 * follows.
 */
#include "game/army/upgrades/UIPopupUnitUpgrade.h"

#include "game/army/upgrades/UIElementPlatformGeneric.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"

// The names repeat those of the enum in the header, in the same order. Whoever adds or renames a
// kind has to change both places, and the same goes for the fields and handlers listed below.
ENUM(UIPopupUnitUpgrade_visibleType, Capo, Follower, Artillery, none)
FIELDS(UIPopupUnitUpgrade, BASE(UIWindow), unitTemplate, parrentForUnit, textTopHeader, holderUnitSpot, holderSopigSpot,
       holderUnit, holderUnitIcon, holderTopBar, fadeGroupUnitInfo, fadeGroupUnitInfoHeader, fadeGroupUnitSlots,
       fadeGroupUnitSlotsHeader, fadeGroupUnitSlotsData, textUnitDescLevel, textUnitDescName, buttonStatsBack, stats,
       buttonUpgrade, textCostA, textCostB, iconCostB_Capo, iconCostB_Follower, iconCostB_Artillery, _skullTagIcon,
       holderCostSkull, textCostUpgradeButton, textFlowerCostUpgradeButton, textUpgradeTime, textErroButton,
       textUnitHeader, imageLoader, scrollItemTemplate, parrentScrollItem, holderUpgradeFinishInfo,
       textUpgradeFinishCost, textUpgradeFinishUnitName, textUpgradeFinishUnitLevel, sliderUpgradeProgressBar)
OPERATIONS(UIPopupUnitUpgrade, OpenCapo, OpenFollowers, OpenArtillery, OnUnitStatsBack, OnUpgradeButton,
           OnInstantUpgrade, OnFinishNow, OnFinishUpgrade)

void UIPopupUnitUpgrade::OpenCapo() { UNBUILT; }
void UIPopupUnitUpgrade::OpenFollowers() { UNBUILT; }
void UIPopupUnitUpgrade::OpenArtillery() { UNBUILT; }
void UIPopupUnitUpgrade::SelectCharacter(Ptr<CharacterData> data) { UNBUILT; }
void UIPopupUnitUpgrade::OnUnitStatsShow(Ptr<CharacterData> data) { UNBUILT; }
void UIPopupUnitUpgrade::OnUnitStatsBack() { UNBUILT; }
void UIPopupUnitUpgrade::CheckUpgradeButton() { UNBUILT; }
void UIPopupUnitUpgrade::OnUpgradeButton() { UNBUILT; }
void UIPopupUnitUpgrade::OnInstantUpgrade() { UNBUILT; }
void UIPopupUnitUpgrade::OnFinishNow() { UNBUILT; }
void UIPopupUnitUpgrade::OnUpgradeAccepted(HandledNetworkResponse& response) { UNBUILT; }
void UIPopupUnitUpgrade::OnInstantUpgradeAccept(HandledNetworkResponse& response) { UNBUILT; }
void UIPopupUnitUpgrade::OnResearchCompleted() { UNBUILT; }
void UIPopupUnitUpgrade::OnManageUnitStats(bool visible, bool instant) { UNBUILT; }
void UIPopupUnitUpgrade::OnManageUpgradeProgress(bool visible, bool ignoreSopig) { UNBUILT; }
void UIPopupUnitUpgrade::OnManageSopig(bool visible, bool instant) { UNBUILT; }
void UIPopupUnitUpgrade::OnSetUpgradeItems() { UNBUILT; }
Ptr<SimpleScrollItem> UIPopupUnitUpgrade::OnGetScrollItem(int index) { return UNBUILT; }
void UIPopupUnitUpgrade::FocusOnNextUpgradeItem(int level) { UNBUILT; }
void UIPopupUnitUpgrade::Open() {
    // The override replaces the base method, so without this call UIWindow would not carry out its
    // own opening.
    UIWindow::Open();
    UNBUILT;
}
void UIPopupUnitUpgrade::Close() {
    // The base closes first here as well, the same order as in Open and not the reverse of it.
    UIWindow::Close();
    UNBUILT;
}
void UIPopupUnitUpgrade::OnFrame() {
    // Runs on every frame; without the call the base window would lose its own update.
    UIWindow::OnFrame();
    UNBUILT;
}
