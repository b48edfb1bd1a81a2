/*
 * Asks the player to confirm something and hands the yes or no to a callback. TryOpen first checks
 * whether this kind of question was silenced and, if so, answers at once; otherwise it stores the
 * question in the window's fields and opens. The view reads those fields in OnOpen, picks buttons,
 * picture and checkbox for the kind, and passes presses back to the window. When the view closes
 * with the checkbox ticked, the choice goes into the settings, where the next TryOpen finds it.
 */
#include "game/hud/UIWindowValidate.h"

#include "engine/files/Settings.h"
#include "engine/ui/Theme.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/social/AvatarManager.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(TransferContainer, showcontainer, avatar1, avatar2, avatarFrame1, avatarFrame2)
FIELDS(UIWindowValidate, BASE(UIWindow))
OPERATIONS(UIWindowValidate, OnButtonAccept, OnButtonDecline, OnButtonCancel)

UIWindowValidate::UIWindowValidate() {
    viewAssetPath = "ui/hud/UIValidateView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

static constexpr const char* DismantleTimeKey = "SHOW_DISMANTEL_TIME";
static constexpr int64_t DismantleSilence = 600'000;  // milliseconds that "don't ask again" holds when dismantling

static std::string ChoiceKey(ValidationType type) { return Format("SHOW_{0}", type); }

// The last kinds say how the buttons look. Many questions share them, so none may answer for the others.
bool UIWindowValidate::CanBeSilenced(ValidationType type) {
    // Compares positions in the enum, so ValidationYellowButton has to stay the first of the
    // button kinds, and a new question that can be silenced belongs before it.
    return type != ValidationType::Default && type < ValidationType::ValidationYellowButton;
}
bool UIWindowValidate::IsSilenced(ValidationType type) {
    if (!CanBeSilenced(type)) return false;
    if (engine::Settings::Int(ChoiceKey(type)) != 1) return false;
    if (type != ValidationType::Dismantle) return true;
    // Silenced at 1'000'000, dismantling stays quiet up to 1'599'999 and asks again at 1'600'000.
    // A missing or unreadable time counts as 0, and a time that lies in the future makes the
    // difference negative, which asks too.
    int64_t since = TimeHelper::GameTimestamp() - ParseLong(engine::Settings::Text(DismantleTimeKey)).value_or(0);
    return since >= 0 && since < DismantleSilence;
}

// Lifting the silence leaves the old dismantling time in place; that does no harm, because
// IsSilenced looks at the choice first.
void UIWindowValidate::SetSilenced(ValidationType type, bool silenced) {
    engine::Settings::SetInt(ChoiceKey(type), silenced ? 1 : 0);
    if (silenced && type == ValidationType::Dismantle)
        engine::Settings::SetText(DismantleTimeKey, ToText(TimeHelper::GameTimestamp()));
}

// Leaving a battle unasked would be a bad surprise, so a silenced question about it means: stay.
static bool SilencedAnswer(ValidationType type) {
    switch (type) {
        case ValidationType::LeaveBattle:
        case ValidationType::RecruitUnits:
        case ValidationType::LeaveDeffense:
        case ValidationType::LeaveBattleInMasterLeague:
        case ValidationType::SoloTournamentLeave:
            return false;
        default:
            return true;
    }
}

// For a silenced kind the callback runs before this returns and no window opens, so a caller can't
// take the returned pointer as a sign that the question is on screen.
Ptr<UIWindowValidate> UIWindowValidate::TryOpen(const std::string& positiveText, const std::string& negativeText,
                                                const std::string& headerText, const std::string& descriptionText,
                                                std::function<void(bool)> responseCallback, ValidationType type,
                                                int64_t cost, bool showBtnWithCurrency,
                                                ValidationFontStyle descFontStyle, bool forceHideCheckBox,
                                                const Shared<TransferContainer>& transferContainer,
                                                const std::optional<Edges>& buttonPadding,
                                                std::optional<ResourceType> resourceType) {
    if (IsSilenced(type)) {
        if (responseCallback) responseCallback(SilencedAnswer(type));
        return this;
    }
    // A question may be asked from within the answer to the last one, whose view then still stands.
    if (isOpen()) {
        ignoreNextCloseEvent = true;
        Close();
    }
    // Stored after the old question was closed, so its closing still meets its own values, and
    // before Open, because the view reads them in OnOpen.
    _positiveText = positiveText;
    _negativeText = negativeText;
    _headerText = headerText;
    _descriptionText = descriptionText;
    _responseCallback = std::move(responseCallback);
    _validateType = type;
    _cost = cost;
    // Without a resource type the comparison holds, so a cost of 50 alone shows the bar; a cost of
    // 0 or MarketRuby hides it.
    _showResouceBar = cost > 0 && resourceType != ResourceType::MarketRuby;  // where he sees what he has of it
    _showBtnWithCurrency = showBtnWithCurrency;
    _descFontStyle = descFontStyle;
    _forceHideCheckBox = forceHideCheckBox;
    _transferContainer = transferContainer;
    _buttonPadding = buttonPadding;
    _resourceType = resourceType;
    Open();
    return this;
}

void UIWindowValidate::Answer(bool yes) {
    // Emptied before the call, so that the answer can store the callback of a next question, and a
    // second answer to this one goes nowhere.
    if (auto answer = std::exchange(_responseCallback, {})) answer(yes);
}

// To be called after TryOpen, since opening hides the resources again. If the question was
// silenced and there is no view, nothing happens.
void UIWindowValidate::SetDismantleData(int rarity, int amount) {
    if (auto shown = ViewInstance<UIValidateView>()) shown->SetDismantleData(rarity, amount);
}

ENUM(ValidationType, Default, LeaveBattle, CreateAlliance, RecruitUnits, Dismantle, JoinTournament, AttackTournament,
     LeaveDeffense, LeaveBattleInMasterLeague, RecruitUnitsForAW, BuilderSlotNotEmpty, BuilderExitNoSave, UnlinkAccount,
     SpendGems, GiftFamilyOwnership, SoloTournamentRecruit, SoloTournamentLeave, ValidationYellowButton,
     ValidationBlueButton, ValidationRedButton, ValidationYellowAndCloseButton, ValidationBlueAndCloseButton)
ENUM(ValidationFontStyle, RajdhaniMedium, RajdhaniSemiBold, RajdhaniBold)
FIELDS(UIValidateView::Graphics, type, graphic, theme)
FIELDS(UIValidateView, BASE(UIView), _headerText, _descriptionText, _positiveButtonPriceText, _toggle, _graphicsLeave,
       _containerResources, _dismantleGearMaterialAmount, _dismantleGearMaterialIcon, _genericIcon,
       _dismantleGunsmithCoinAmount, _dismantleGunsmithCoinIcon, _textDontAskAgain, _buttonBlue, _buttonGreen,
       _buttonYellow, _buttonCancel, _buttonClose, _rajdhaniFontBold, _rajdhaniFontSemiBold, _rajdhaniFontMedium,
       _textMidOnly, _containerTransferVisual, _containerTransferAvatar1, _containerTransferAvatarFrame1,
       _containerTransferAvatar2, _containerTransferAvatarFrame2, _buttonsLayoutGroup)
OPERATIONS(UIValidateView, OnButtonAccept, OnButtonDecline, OnButtonCancel)

using Type = ValidationType;

static void Show(Ptr<Component> part, bool shown) { GameUtility::SafeActive(part, shown); }

static bool IsAboutLeavingBattle(Type type) { return type == Type::LeaveBattle || type == Type::LeaveDeffense; }

void UIValidateView::OnOpen() {
    UIView::OnOpen();
    auto& question = *controller->As<UIWindowValidate>();
    Initialize(question._positiveText, question._negativeText, question._headerText, question._descriptionText, {},
               question._validateType, question._cost, question._showBtnWithCurrency, question._descFontStyle,
               question._forceHideCheckBox, question._resourceType);
    if (question._buttonPadding && _buttonsLayoutGroup) _buttonsLayoutGroup->SetPadding(*question._buttonPadding);
    // Comes after Initialize, which hides the transfer pictures; the other way round they would
    // vanish again.
    if (question._transferContainer && question._transferContainer->showcontainer)
        ShowTransfer(*question._transferContainer);
    EventsManager::TellSystem("ValidationWindowOpened");
}

void UIValidateView::ShowTransfer(const TransferContainer& transfer) {
    GameUtility::SafeActive(_containerTransferVisual, true);
    AvatarManager::OnSetAvatar(_containerTransferAvatar1, transfer.avatar1);
    AvatarManager::OnSetAvatar(_containerTransferAvatar2, transfer.avatar2);
    AvatarManager::OnSetAvatarFrame(_containerTransferAvatarFrame1, transfer.avatarFrame1);
    AvatarManager::OnSetAvatarFrame(_containerTransferAvatarFrame2, transfer.avatarFrame2);
}

void UIValidateView::Initialize(const std::string& positiveText, const std::string& negativeText,
                                const std::string& headerText, const std::string& descriptionText,
                                std::function<void(bool)> responseCallback, ValidationType type, int64_t cost,
                                bool isShowButtonWithCurrency, ValidationFontStyle descFontStyle,
                                bool forceHideCheckBox, std::optional<ResourceType> resourceType) {
    // The optional parts start hidden; ShowTransfer and SetDismantleData turn theirs on
    // afterwards.
    GameUtility::SafeActive(_containerResources, false);
    Show(_textMidOnly, false);
    GameUtility::SafeActive(_containerTransferVisual, false);
    // Header and description are shown as they are given, while the button texts are keys that
    // SetCaption looks up.
    _headerText->SetText(headerText);
    _descriptionText->SetText(descriptionText);
    Show(_descriptionText, !descriptionText.empty());
    SetCaption(_buttonCancel, negativeText);
    // The three yes buttons get the same caption, so the choice between them below needs no
    // further text.
    for (auto& button : {_buttonBlue, _buttonGreen, _buttonYellow}) SetCaption(button, positiveText);

    // Before the tutorial is done a question doesn't count as paid. With a cost of 50 that gives
    // the blue button during the tutorial and the yellow one later; leaving a battle takes the
    // green one at either time.
    bool paid = Tutorial::IsDone() && cost > 0, leaving = IsAboutLeavingBattle(type);
    Ptr<UIButton> yes = leaving ? _buttonGreen : paid ? _buttonYellow : _buttonBlue;
    ShowButtons(yes);
    if (_positiveButtonPriceText) _positiveButtonPriceText->SetText(GameUtility::NumberToString(cost));
    if (resourceType && _buttonBlue) _buttonBlue->SetResource(*resourceType);

    // Stays null for the kinds that keep the button chosen above, and those get no price in their
    // title.
    Ptr<UIButton> withCost = nullptr;
    switch (type) {
        case Type::CreateAlliance:
        case Type::ValidationBlueButton:
            ShowButtons(withCost = _buttonBlue);
            break;
        case Type::ValidationBlueAndCloseButton:
            ShowButtons(withCost = _buttonBlue, true);
            break;
        case Type::ValidationRedButton:
            ShowButtons(withCost = _buttonGreen);
            // The red button is the green one in another dress.
            if (_buttonGreen) engine::Theme::Dress(_buttonGreen->Object(), "danger");
            break;
        case Type::ValidationYellowButton:
        case Type::ValidationYellowAndCloseButton:
            ShowButtons(withCost = _buttonYellow, type == Type::ValidationYellowAndCloseButton);
            if (resourceType && _buttonYellow) _buttonYellow->SetResource(*resourceType);
            break;
        case Type::UnlinkAccount:
            ShowPicture(Database::Sprites()->unlink);
            break;
        case Type::SpendGems:
            ShowPicture(Database::Sprites()->GetCurrencySprite(ResourceType::Gold));
            GameUtility::SafeImgColor(_genericIcon, Color::White);  // it has its own colours
            break;
        case Type::GiftFamilyOwnership:
        case Type::SoloTournamentRecruit:
            Show(_genericIcon, false);
            break;
        default:
            break;
    }
    // Needs a kind that names its button, the caller's wish and a cost that counts:
    // ValidationYellowButton with 50 shows the price after the tutorial, but only its caption
    // during it.
    if (withCost && isShowButtonWithCurrency && paid) withCost->SetButtonTitle(positiveText, cost);

    // Kept for OnClose, which has to know the kind whose choice it saves.
    _type = type;
    SetTypeSpecificElements(type);
    SetFontStyle(descFontStyle);
    // Kinds that can't be silenced don't offer the checkbox, whatever the caller passes.
    Show(_toggle, !forceHideCheckBox && UIWindowValidate::CanBeSilenced(type));
}

void UIValidateView::SetCaption(Ptr<UIButton> button, const std::string& key) {
    if (button && button->mainText) button->mainText->SetText(Words(key));
}

// There is always a way to say no.
void UIValidateView::ShowButtons(Ptr<UIButton> yes, bool close) {
    // Shows the chosen button and hides the other two, so a second call, as from the switch in
    // Initialize, simply replaces the first choice.
    for (auto& button : {_buttonBlue, _buttonGreen, _buttonYellow}) Show(button, button == yes);
    // close swaps the cancel button for the close button; one of the two remains.
    Show(_buttonCancel, !close);
    Show(_buttonClose, close);
}

void UIValidateView::ShowPicture(Ptr<Sprite> picture) {
    Show(_genericIcon, true);
    GameUtility::SafeSprite(_genericIcon, picture);
}

void UIValidateView::SetTypeSpecificElements(ValidationType type) {
    // The pictures are hidden first, so one from another kind can't remain. Below, the first entry
    // with this type is shown and the search ends; a kind without an entry shows none.
    for (auto& entry : _graphicsLeave) GameUtility::SafeActive(entry.graphic, false);
    GameUtility::SafeText(_textDontAskAgain, Words("dont_ask_again"));
    if (type == Type::Default) return;
    if (type == Type::Dismantle) GameUtility::SafeText(_textDontAskAgain, Words("dont_ask_again_10_min"));
    for (auto& entry : _graphicsLeave)
        if (entry.type == type) return GameUtility::SafeActive(entry.graphic, true);
}

void UIValidateView::SetFontStyle(ValidationFontStyle style) {
    bool medium = style == ValidationFontStyle::RajdhaniMedium, semi = style == ValidationFontStyle::RajdhaniSemiBold;
    // Whatever is neither medium nor semi-bold counts as bold. The weight is set even when the
    // font is missing, in which case the label keeps its own.
    _descriptionText->SetWeight(medium ? 500 : semi ? 600 : 700);
    auto& font = medium ? _rajdhaniFontMedium : semi ? _rajdhaniFontSemiBold : _rajdhaniFontBold;
    if (font) _descriptionText->SetFont(font);
}

void UIValidateView::SetDismantleData(int rarity, int amount) {
    // An amount of 0 hides the whole container, and with it the coin, whose amount is a fixed 1.
    GameUtility::SafeActive(_containerResources, amount > 0);
    GameUtility::SafeText(_dismantleGearMaterialAmount, ToText(amount));
    GameUtility::SafeText(_dismantleGunsmithCoinAmount, "1");
    auto kind = CollectionItemRarity(rarity);
    GameUtility::SafeSprite(_dismantleGearMaterialIcon, Database::Sprites()->GetScrapIconByRarity(kind, true));
    GameUtility::SafeSprite(_dismantleGunsmithCoinIcon, Database::Sprites()->GetGunsmithCoinByRarity(kind, true));
    for (auto& icon : {_dismantleGearMaterialIcon, _dismantleGunsmithCoinIcon})
        engine::Theme::Dress(icon->Object()->Parent(), ToText(kind));  // all rarities have the same picture
}

// The answer may ask the next question, which has a view of its own.
void UIValidateView::OnButtonAccept() {
    // Set before the window is told, since that may already close this view, and OnClose reads it.
    _isAccepted = true;
    controller->As<UIWindowValidate>()->OnButtonAccept();
    if (IsCurrent()) controller->Back();
}
void UIValidateView::OnButtonDecline() {
    controller->As<UIWindowValidate>()->OnButtonDecline();
    if (IsCurrent()) controller->Back();
}
void UIValidateView::OnButtonCancel() {
    controller->As<UIWindowValidate>()->OnButtonCancel();
    if (IsCurrent()) controller->Back();
}

// Saves the ticked checkbox whichever button was pressed: declining to leave a battle with the
// tick set silences that question too, and TryOpen then answers it with false. Dismantling is the
// exception and has to be accepted.
void UIValidateView::OnClose() {
    UIView::OnClose();
    // A hidden checkbox doesn't count even if it is on, which keeps kinds that can't be silenced
    // out of the settings.
    if (!_toggle || !_toggle->Object()->IsActive() || !_toggle->IsOn()) return;
    if (_type == Type::Dismantle && !_isAccepted) return;  // the next press would destroy what was just kept
    UIWindowValidate::SetSilenced(_type, true);
}
