#pragma once
#include "game/ui/windows/UIView.h"

class UIButton;
struct TransferContainer;
enum class ResourceType;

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
    static void SetCaption(UIButton* button, const std::string& key);
    void ShowButtons(UIButton* yes, bool cancel, bool close);
    void ShowPicture(Sprite* picture);
    void SetTypeSpecificElements(ValidationType type);
    void SetFontStyle(ValidationFontStyle style);
};

// The content of the window that asks for one line of text.
class UITextInputView : public UIView {
public:
    Ref<Label> _headerText, _buttonText;
    Ref<TextInput> _input;

    void OnOpen() override;
    void OnClose() override;
    void Init(const std::string& inputPlaceholder, const std::string& headerText, const std::string& buttonText);
    void Send();
};
