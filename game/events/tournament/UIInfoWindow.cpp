/*
 * Explains the rules and, while a tournament runs, what each place earns. OnOpen fills the texts
 * and reward rows and then shows the rules. The tabs lead to OnToggleSection, which starts the
 * animation of the section it shows. The rows have to be initialized before they animate, since
 * Animate works from the numbers stored there.
 */
#include "game/events/tournament/UIInfoWindow.h"

#include "game/core/util/GameUtility.h"
#include "game/events/tournament/TournamentController.h"
#include "game/ui/widgets/UITabs.h"

namespace SoloTournament {
FIELDS(UIInfoWindow, BASE(UIWindow))
FIELDS(SoloTournament::UIInfoView, BASE(UIView), tabs, rulesContent, rewardsContent, ruleImages, tournamentName,
       cashLoot, energyLoot, rewardPercent, fromSize, toSize)
FIELDS(UIRewardPercent, place, percent, coins, progressBar, progressBarFill, placeRibbon, placeColor)

using engine::Ease;

void UIInfoView::OnOpen() {
    UIView::OnOpen();
    // isPaid is read here, so it must be set on the window before it opens.
    tournamentName->SetKey(TournamentController::Name(controller->As<UIInfoWindow>()->isPaid));
    bool isRunning = TournamentController::Data() && !TournamentController::IsLookingForOpponents();
    tabs->OnTabChange = [this](int section) { OnToggleSection(section); };
    // Before the group is full there is no loot to share, so the tabs are hidden and only the
    // rules remain.
    tabs->Object()->SetActive(isRunning);
    if (isRunning) {
        GameUtility::ShowCachedViews(rewardPercent, TournamentController::ConfigData()->rewards, _percentItems,
                                     [](auto row, auto& reward) { row->Initialize(*reward); });
        auto share = TournamentController::LootShare();
        cashLoot->SetText(GameUtility::ShortNumber(share->cash));
        energyLoot->SetText(GameUtility::ShortNumber(share->energy));
    }
    OnToggleSection(0);
}

void UIInfoView::OnToggleSection(int section) {
    rulesContent->SetActive(section == 0);
    rewardsContent->SetActive(section != 0);
    if (section != 0) {
        for (auto& row : _percentItems) row->Animate();
        return;
    }
    for (int i = 0; i < ruleImages.Count(); i++) {
        // Switching back quickly could leave an old growth running against the new one. The
        // pictures start one after another: the third waits 0.2 seconds.
        Tweens::Cancel(ruleImages[i]->Object());
        ruleImages[i]->SetSize({fromSize.x, fromSize.y});
        Tweens::Size(ruleImages[i], {toSize.x, toSize.y}, 0.5f).Delay(float(i) * 0.1f).Easing(Ease::SineOut);
    }
}

void UIRewardPercent::Initialize(const Config_Rewards& reward) {
    _place = reward.place;
    _percent = reward.lootPercent;
    _times = reward.modifier;
    place->SetText(Format("{0}.", _place));
    coins->SetText(reward.coins);
    for (int i = 0; i < placeRibbon.Count(); i++) placeRibbon[i]->SetActive(i == _place - 1);
    // Places past the list take its last colour: with four colours, place 6 uses index 3. Places
    // start at 1, and the list must not be empty.
    auto& color = placeColor[std::min(_place, placeColor.Count()) - 1];
    progressBarFill->SetColor(color);
    // With four colours the first three places colour their text, and from the fourth on it is
    // white.
    percent->SetColor(_place < placeColor.Count() ? color : Color::White);
}
void UIRewardPercent::Animate() {
    auto show = [this](float part) {
        progressBar->SetAnchors({0, 0}, {float(_percent) / 100 * part, 1});
        // Rounded up, so 25 percent halfway shows 13%. A share of 30 that counts twice reads "2 x
        // 30%", while the bar shows the 30 alone.
        percent->SetText(Format(_times > 1 ? "{1} x {0}%" : "{0}%", int(std::ceil(float(_percent) * part)), _times));
    };
    // Empties the bar at once, for the tween begins only after its delay.
    show(0);
    Tweens::Cancel(this);
    Tweens::Value(0, 1, 1, show).Delay(float(_place) * 0.05f).Easing(Ease::SineOut).Owner(this);
}
}  // namespace SoloTournament
