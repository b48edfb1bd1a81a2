#pragma once
#include "game/ui/windows/UIValidateView.h"
#include "game/ui/windows/UIWindow.h"

// Who gives what to whom, shown above a question about it.
struct TransferContainer {
    bool showcontainer = false;
    std::string avatar1, avatar2, avatarFrame1, avatarFrame2;
};

// Asks the player yes or no. Every question of the game goes through here.
//
//     GameUI::GetWindow<UIWindowValidate>()->TryOpen("leave", "cancel", title, text, [this](bool yes) { … });
//
// A question that the player silenced is answered inside the call, without opening.
class UIWindowValidate : public UIWindow {
public:
    std::string _positiveText, _negativeText;     // keys
    std::string _headerText, _descriptionText;    // as they are shown
    std::function<void(bool)> _responseCallback;  // until it was answered
    ValidationType _validateType = ValidationType::Default;
    int64_t _cost = 0;
    bool _showBtnWithCurrency = false;
    bool _forceHideCheckBox = false;
    ValidationFontStyle _descFontStyle = ValidationFontStyle::RajdhaniBold;
    Shared<TransferContainer> _transferContainer;
    std::optional<Edges> _buttonPadding;
    std::optional<ResourceType> _resourceType;

    UIWindowValidate();
    UIWindowValidate* TryOpen(const std::string& positiveText, const std::string& negativeText,
                              const std::string& headerText, const std::string& descriptionText,
                              std::function<void(bool)> responseCallback, ValidationType type = ValidationType::Default,
                              int64_t cost = 0, bool showBtnWithCurrency = false,
                              ValidationFontStyle descFontStyle = ValidationFontStyle::RajdhaniBold,
                              bool forceHideCheckBox = false, const Shared<TransferContainer>& transferContainer = {},
                              const std::optional<Edges>& buttonPadding = {},
                              std::optional<ResourceType> resourceType = {});
    void OnButtonAccept() { Answer(true); }
    void OnButtonDecline() { Answer(false); }
    void OnButtonCancel() { Answer(false); }
    void SetDismantleData(int rarity, int amount);

    // Whether the player ticked "don't ask again" for that kind of question.
    static bool IsSilenced(ValidationType type);
    static void SetSilenced(ValidationType type, bool silenced);

private:
    void Answer(bool yes);
};
