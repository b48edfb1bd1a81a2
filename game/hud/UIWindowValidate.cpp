#include "game/hud/UIWindowValidate.h"

#include "engine/files/Settings.h"

FIELDS(TransferContainer, showcontainer, avatar1, avatar2, avatarFrame1, avatarFrame2)
FIELDS(UIWindowValidate, BASE(UIWindow))
OPERATIONS(UIWindowValidate, OnButtonAccept, OnButtonDecline, OnButtonCancel)

UIWindowValidate::UIWindowValidate() {
    viewAssetPath = "ui/windows/UIValidateView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

static std::string ChoiceKey(ValidationType type) { return Format("SHOW_{0}", type); }
bool UIWindowValidate::IsSilenced(ValidationType type) { return engine::Settings::Int(ChoiceKey(type)) == 1; }
void UIWindowValidate::SetSilenced(ValidationType type, bool silenced) {
    engine::Settings::SetInt(ChoiceKey(type), silenced ? 1 : 0);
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

UIWindowValidate* UIWindowValidate::TryOpen(const std::string& positiveText, const std::string& negativeText,
                                            const std::string& headerText, const std::string& descriptionText,
                                            std::function<void(bool)> responseCallback, ValidationType type,
                                            int64_t cost, bool showBtnWithCurrency, ValidationFontStyle descFontStyle,
                                            bool forceHideCheckBox, const Shared<TransferContainer>& transferContainer,
                                            const std::optional<Edges>& buttonPadding,
                                            std::optional<ResourceType> resourceType) {
    // A question may be asked from within the answer to the last one, whose view then still stands.
    if (isOpen()) {
        ignoreNextCloseEvent = true;
        Close();
    }
    _positiveText = positiveText;
    _negativeText = negativeText;
    _headerText = headerText;
    _descriptionText = descriptionText;
    _responseCallback = std::move(responseCallback);
    _validateType = type;
    _cost = cost;
    _showBtnWithCurrency = showBtnWithCurrency;
    _descFontStyle = descFontStyle;
    _forceHideCheckBox = forceHideCheckBox;
    _transferContainer = transferContainer;
    _buttonPadding = buttonPadding;
    _resourceType = resourceType;
    if (type != ValidationType::Default && IsSilenced(type))
        Answer(SilencedAnswer(type));
    else
        Open();
    return this;
}

void UIWindowValidate::Answer(bool yes) {
    if (auto answer = std::exchange(_responseCallback, {})) answer(yes);
}

void UIWindowValidate::SetDismantleData(int rarity, int amount) {
    if (auto shown = ViewInstance<UIValidateView>()) shown->SetDismantleData(rarity, amount);
}
