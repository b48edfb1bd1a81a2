#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIButton;
enum class ResourceType;

// Who gives what to whom, shown above a question about it.
struct TransferContainer {
    bool showcontainer = false;
    std::string avatar1, avatar2, avatarFrame1, avatarFrame2;
};

// What a yes/no question is about. The choice not to be asked again is stored under the name, so the names are fixed.
enum class ValidationType {
    Default = 0,
    LeaveBattle = 1,
    CreateAlliance = 2,
    RecruitUnits = 3,
    Dismantle = 4,
    JoinTournament = 5,
    AttackTournament = 6,
    LeaveDeffense = 7,
    LeaveBattleInMasterLeague = 8,
    RecruitUnitsForAW = 9,
    BuilderSlotNotEmpty = 10,
    BuilderExitNoSave = 11,
    UnlinkAccount = 12,
    SpendGems = 13,
    GiftFamilyOwnership = 14,
    SoloTournamentRecruit = 15,
    SoloTournamentLeave = 16,
    // From here on only the buttons differ.
    ValidationYellowButton = 17,
    ValidationBlueButton = 18,
    ValidationRedButton = 19,
    ValidationYellowAndCloseButton = 20,
    ValidationBlueAndCloseButton = 21
};

enum class ValidationFontStyle { RajdhaniMedium = 0, RajdhaniSemiBold = 1, RajdhaniBold = 2 };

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
    Ptr<UIWindowValidate> TryOpen(
        const std::string& positiveText, const std::string& negativeText, const std::string& headerText,
        const std::string& descriptionText, std::function<void(bool)> responseCallback,
        ValidationType type = ValidationType::Default, int64_t cost = 0, bool showBtnWithCurrency = false,
        ValidationFontStyle descFontStyle = ValidationFontStyle::RajdhaniBold, bool forceHideCheckBox = false,
        const Shared<TransferContainer>& transferContainer = {}, const std::optional<Edges>& buttonPadding = {},
        std::optional<ResourceType> resourceType = {});
    void OnButtonAccept() { Answer(true); }
    void OnButtonDecline() { Answer(false); }
    void OnButtonCancel() { Answer(false); }
    void SetDismantleData(int rarity, int amount);

    static bool CanBeSilenced(ValidationType type);
    // Whether the player ticked "don't ask again" for that kind of question.
    static bool IsSilenced(ValidationType type);
    static void SetSilenced(ValidationType type, bool silenced);

private:
    void Answer(bool yes);
};

// The content of the yes/no question that the whole game asks through `UIWindowValidate`.
class UIValidateView : public UIView {
public:
    // The picture of one kind of question.
    struct Graphics {
        ValidationType type = ValidationType::Default;
        Ref<SceneObject> graphic;
        int theme = 1;
    };

    Ref<Label> _headerText, _descriptionText, _positiveButtonPriceText;
    Ref<Toggle> _toggle;  // don't ask again
    List<Graphics> _graphicsLeave;
    Ref<SceneObject> _containerResources;  // what dismantling gives
    Ref<Label> _dismantleGearMaterialAmount;
    Ref<Image> _dismantleGearMaterialIcon, _genericIcon;
    Ref<Label> _dismantleGunsmithCoinAmount;
    Ref<Image> _dismantleGunsmithCoinIcon;
    Ref<Label> _textDontAskAgain;
    Ref<UIButton> _buttonBlue, _buttonGreen, _buttonYellow;  // three looks of yes
    Ref<UIButton> _buttonCancel, _buttonClose;
    Ref<engine::Font> _rajdhaniFontBold, _rajdhaniFontSemiBold, _rajdhaniFontMedium;
    Ref<Label> _textMidOnly;
    Ref<SceneObject> _containerTransferVisual;  // who gives to whom
    Ref<Image> _containerTransferAvatar1, _containerTransferAvatarFrame1;
    Ref<Image> _containerTransferAvatar2, _containerTransferAvatarFrame2;
    Ref<engine::LayoutGroup> _buttonsLayoutGroup;
    ValidationType _type = ValidationType::Default;

    void OnOpen() override;
    void OnClose() override;
    void Initialize(const std::string& positiveText, const std::string& negativeText, const std::string& headerText,
                    const std::string& descriptionText, std::function<void(bool)> responseCallback, ValidationType type,
                    int64_t cost, bool isShowButtonWithCurrency, ValidationFontStyle descFontStyle,
                    bool forceHideCheckBox, std::optional<ResourceType> resourceType);
    void SetDismantleData(int rarity, int amount);
    void OnButtonAccept();
    void OnButtonDecline();
    void OnButtonCancel();

private:
    void ShowTransfer(const TransferContainer& transfer);
    static void SetCaption(Ptr<UIButton> button, const std::string& key);
    void ShowButtons(Ptr<UIButton> yes, bool close = false);
    void ShowPicture(Ptr<Sprite> picture);
    void SetTypeSpecificElements(ValidationType type);
    void SetFontStyle(ValidationFontStyle style);

    bool _isAccepted = false;
};
