/*
 * Fills small popups that explain something: a title, a text and at times a button, a link or a
 * progress bar. Every Init overwrites what the popup showed before, so one object can serve many
 * callers. In HoveringBasicInfo the button and the link share a single _action, so only one of
 * them is offered at a time.
 */
#include "game/hud/HoveringInfos.h"

#include "engine/platform/WebView.h"
#include "game/core/events/Constants.h"
#include "game/core/util/GameUtility.h"
#include "game/gear/items/CollectionItem.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(HoveringBasicInfo, BASE(HoveringPopup), _title, _body, _actionButton, _layout, _objHyperlinkHolder,
       _txtHyperLink, _btntHyperLink)
OPERATIONS(HoveringBasicInfo, RunAction)
FIELDS(HoveringAttackCost, BASE(HoveringPopup), _title, _body, _actionButton)
OPERATIONS(HoveringAttackCost, OnReadMore)
FIELDS(HoveringRequirementResources, BASE(HoveringPopup), _title, _body)
FIELDS(HoveringStats, BASE(HoveringPopup), _title, _body, progress)
FIELDS(HoveringBasicInfoAlt, BASE(HoveringBasicInfo))

// Words that nobody has written yet ("<<key>>") aren't shown.
static void ShowWords(Ptr<Label> title, const std::string& titleText, Ptr<Label> body, const std::string& info) {
    GameUtility::SafeActive(title, !titleText.empty());
    GameUtility::SafeText(title, titleText);
    GameUtility::SafeActive(body, !info.empty() && !Contains(info, "<<"));
    GameUtility::SafeText(body, info);
}

// Puts the popup back to plain text, with neither button nor link nor action. AddAction therefore
// has to come after Init, or its button is hidden again.
Ptr<HoveringBasicInfo> HoveringBasicInfo::Init(const std::string& title, const std::string& info, int customPadding) {
    ShowWords(_title, title, _body, info);
    if (_layout) {
        float around = float(customPadding);
        _layout->SetPadding({around, around, around, around});
    }
    GameUtility::SafeActive(_actionButton, false);
    GameUtility::SafeActive(_objHyperlinkHolder, false);
    // Drops the previous caller's action, along with whatever it captured.
    _action = {};
    return this;
}
Ptr<HoveringBasicInfo> HoveringBasicInfo::Init(const std::string& title, const Shared<CollectionItem>& item,
                                               int customPadding) {
    Init(title, item->GetDescription(), customPadding);
    // ShowWords hides a description that is empty or contains "<<"; for an item the body is shown
    // all the same.
    GameUtility::SafeActive(_body, true);
    return this;
}
void HoveringBasicInfo::RunAction() {
    // An empty std::function would throw when called, and after a plain Init it is empty.
    if (_action) _action();
}
// The title is a key and gets translated here, whereas InitWithHyperLink shows strLink exactly as
// it is given.
Ptr<HoveringBasicInfo> HoveringBasicInfo::AddAction(const std::string& title, std::function<void()> action) {
    _action = std::move(action);
    GameUtility::SafeActive(_objHyperlinkHolder, false);
    GameUtility::SafeActive(_actionButton, true);
    GameUtility::SafeText(_actionButton->mainText, Words(title));
    return this;
}
Ptr<HoveringBasicInfo> HoveringBasicInfo::InitWithHyperLink(const std::string& title, const std::string& info,
                                                            int customPadding, const std::string& strLink,
                                                            std::function<void()> onLinkClicked) {
    Init(title, info, customPadding);
    // Set after Init, which has just cleared the action and hidden the link's holder.
    _action = std::move(onLinkClicked);
    GameUtility::SafeActive(_objHyperlinkHolder, true);
    GameUtility::SafeText(_txtHyperLink, strLink);
    return this;
}

Ptr<HoveringAttackCost> HoveringAttackCost::Init(const std::string& title, const std::string& info, bool isShowButton) {
    _title->SetText(title);
    _body->SetText(info);
    // The button leads to OnReadMore, so callers with nothing further to explain pass false.
    _actionButton->Object()->SetActive(isShowButton);
    return this;
}
void HoveringAttackCost::OnReadMore() { engine::Browser::Open(Constants::Links::Help::ATTACK_COST_INFO); }

Ptr<HoveringRequirementResources> HoveringRequirementResources::Init(const std::string& title,
                                                                     const std::string& info) {
    ShowWords(_title, title, _body, info);
    return this;
}

Ptr<HoveringStats> HoveringStats::Init(const std::string& title, const std::string& amountType, double current,
                                       double maximum) {
    ShowWords(_title, title, _body, amountType);
    // The bar takes whole numbers, so both amounts are converted first. The kind of amount has
    // gone into the body text above.
    progress->Set(::ToInt(current), ::ToInt(maximum));
    return this;
}
