/*
 * Asks the player a yes-or-no question and passes the answer to a callback. OpenWithData stores
 * the question in the window, where OnOpen reads it to fill the view. Both buttons and Back end in
 * Answer, while GoBack covers leaving through the window itself. These paths share
 * ResponseCallback, and whichever comes first takes it out, so a question is answered once.
 */
#include "game/market/UIWindowConfirmMarketplace.h"

#include "engine/files/Settings.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(ConfirmMarketplaceType, Normal, ProcessingBuy, CautionConsumable)
FIELDS(UIWindowConfirmMarketplace, BASE(UIWindow), Type, Title, Description, Yes, No, MarketItem, ForcHideCheckbox)
FIELDS(PopupConfirmMarketPlace, BASE(UIView), txtTitle, txtContent, txtYes, txtNo, btnNo, checkBox, caution, processing,
       marketItem)
OPERATIONS(PopupConfirmMarketPlace, OnYes, OnNo)

static std::string SilencedKey(ConfirmMarketplaceType type) {
    // The player's id keeps the choice apart for players on one device, and the type silences one
    // kind of question at a time.
    return Player::Current()->id + "_SHOW_MARKET_" + ToText(type);
}

Ptr<UIWindowConfirmMarketplace> UIWindowConfirmMarketplace::OpenWithData(
    ConfirmMarketplaceType type, const std::string& title, const List<std::string>& description, const std::string& yes,
    const std::string& no, const Shared<MarketPlaceItemData>& data, std::function<void(bool)> responseCallback,
    bool forceHideCheckbox) {
    Type = type;
    Title = title;
    Description = description;
    Yes = yes;
    No = no;
    MarketItem = data;
    ResponseCallback = std::move(responseCallback);
    ForcHideCheckbox = forceHideCheckbox;
    // For a silenced question the window stays shut and the callback runs before this method
    // returns.
    if (engine::Settings::Int(SilencedKey(type)) != 1)
        Open();
    else if (auto answer = std::exchange(ResponseCallback, nullptr))
        answer(true);
    return this;
}

bool UIWindowConfirmMarketplace::GoBack() {
    // Taken out before leaving, so that a callback which asks the next question through this
    // window does not have its new ResponseCallback wiped.
    auto answer = std::exchange(ResponseCallback, nullptr);
    bool isBack = UIWindow::GoBack();
    if (answer) answer(false);
    return isBack;
}

void PopupConfirmMarketPlace::OnOpen() {
    UIView::OnOpen();
    auto& question = *controller->As<UIWindowConfirmMarketplace>();
    txtTitle->SetText(question.Title);
    std::string words;
    // Empty lines at the start leave no gap: {"", "A", "B"} becomes A and B on two lines.
    for (auto& line : question.Description) words = words.empty() ? line : Beside(words, line, "\n");
    txtContent->SetText(words);
    txtYes->SetText(question.Yes);
    txtNo->SetText(question.No);
    // An empty No text turns the question into a notice with a single button.
    GameUtility::SafeActive(btnNo, !question.No.empty());
    GameUtility::SafeActive(checkBox, question.ForcHideCheckbox);
    caution->SetActive(question.Type == ConfirmMarketplaceType::CautionConsumable);
    processing->SetActive(question.Type == ConfirmMarketplaceType::ProcessingBuy);
    bool showsItem = question.Type == ConfirmMarketplaceType::Normal && question.MarketItem;
    GameUtility::SafeActive(marketItem, showsItem);
    if (showsItem) marketItem->Show(*question.MarketItem);
}
void PopupConfirmMarketPlace::Answer(bool yes) {
    auto window = controller->As<UIWindowConfirmMarketplace>();
    auto answer = std::exchange(window->ResponseCallback, nullptr);  // once
    if (checkBox->IsActive() && checkBox->IsOn()) engine::Settings::SetInt(SilencedKey(window->Type), 1);
    // The base method is called by name because this class's own Back would come straight back
    // into Answer.
    UIView::Back();
    if (answer) answer(yes);
}
