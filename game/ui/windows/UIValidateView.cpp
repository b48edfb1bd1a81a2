/*
 * Lists the value names of two enums, and the fields and operations of the yes/no question view
 * and the text input view, both built on UIView. The question's accept, decline and cancel
 * handlers are listed as operations, as is Send for the text input. The current question type,
 * _type, is not among the listed fields.
 */
#include "game/ui/windows/UIValidateView.h"

#include "engine/text/Font.h"
#include "game/ui/widgets/UIGameButton.h"

// The same 22 names in the same order as in the header, from Default at 0 to
// ValidationBlueAndCloseButton at 21. A new kind has to be added in both places, and renaming one
// would lose the stored choices made under the old name.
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
FIELDS(UITextInputView, BASE(UIView), _headerText, _buttonText, _input)
OPERATIONS(UITextInputView, Send)

void UIValidateView::OnOpen() {
    UNBUILT;
}
void UIValidateView::OnClose() {
    UNBUILT;
}
void UIValidateView::Initialize(const std::string& positiveText, const std::string& negativeText,
                                const std::string& headerText, const std::string& descriptionText,
                                std::function<void(bool)> responseCallback, ValidationType type, int64_t cost,
                                bool isShowButtonWithCurrency, ValidationFontStyle descFontStyle,
                                bool forceHideCheckBox, std::optional<ResourceType> resourceType) {
    UNBUILT;
}
void UIValidateView::SetDismantleData(int rarity, int amount) {
    UNBUILT;
}
void UIValidateView::OnButtonAccept() {
    UNBUILT;
}
void UIValidateView::OnButtonDecline() {
    UNBUILT;
}
void UIValidateView::OnButtonCancel() {
    UNBUILT;
}

void UITextInputView::OnOpen() {
    UNBUILT;
}
void UITextInputView::OnClose() {
    UNBUILT;
}
void UITextInputView::Init(const std::string& inputPlaceholder, const std::string& headerText,
                           const std::string& buttonText) {
    UNBUILT;
}
void UITextInputView::Send() {
    UNBUILT;
}
