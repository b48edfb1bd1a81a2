/*
 * Registers the account screens with their fields and operations, and defines their methods. The
 * registration is what links names in content to members: a view's widgets are filled through its
 * fields, and buttons reach its methods through its operations. The method bodies consist of the
 * UNBUILT marker alone, so none of them reads its parameters or changes the screen.
 */
#include "game/account/AccountScreens.h"

#include "game/hud/HomeViews.h"
#include "game/ui/widgets/UIGameButton.h"

// The names must match the members in the header and those used in content, so renaming one means
// changing all three. BASE adds the fields of the class above; a window without fields of its own
// still needs the entry to be known as a type.
FIELDS(UIUsernameView, BASE(UIView), notToUseButton, nameInput, realInputField, titleTextUsername, titleTextUsername2,
       noteText, priceText, priceParent, ButtonObj, ExitBtn, errorText, availableText, firstNameFreeNoteText,
       changeNameLater, nothingEntered)
OPERATIONS(UIUsernameView, OnAccept, OnStartEdit, OnEndEdit)
FIELDS(UIUsername2View, BASE(UIView), nameInput, realInputField, titleTextUsername, ButtonObj, ButtonPromotion,
       codeInput, realInputFieldCode, textPromoCode, nothingEntered, nothingEnteredCode)
OPERATIONS(UIUsername2View, OnAccept, OnStartEdit, OnEndEdit, FocusCode)
FIELDS(UIWindowUserName, BASE(UIWindow), _requestedName)
OPERATIONS(UIWindowUserName, RequestChangeName)
FIELDS(UIWindowUserName_2, BASE(UIWindow), _requestedName)
OPERATIONS(UIWindowUserName_2, RequestChangeName, PrefillUsername)
FIELDS(UILinkToSocialView, BASE(UIView), titleText, subTitleText1, subTitleText2, subTitleText3, instructionText,
       signInWithGoogleButton, signInWithFacebookButton, signInWithAppleButton)
OPERATIONS(UILinkToSocialView, OnGoogle, OnFacebook, OnApple)
FIELDS(UIWindowLinkToSocial, BASE(UIWindow))
OPERATIONS(UIWindowLinkToSocial, Initialize)
FIELDS(UIDeleteAccountView, BASE(UIView), usernameInput, removeButton, deleteAccountContainer, finishedDeleteContainer,
       _isFinishedDeleted)
OPERATIONS(UIDeleteAccountView, OnDelete)
FIELDS(UIWindowDeleteAccount, BASE(UIWindow))
FIELDS(UISocialSubscriptionsView, BASE(UIView), title, descr, itemPrefab, itemParent, items)

Shared<HomeDataJson_SubEventData> UISocialSubscriptionsView::Data;

// The marker takes note of the operation that was called, and a failing test prints these notes at
// its end.
void UIUsernameView::OnOpen() { UNBUILT; }
void UIUsernameView::OnAccept() { UNBUILT; }
void UIUsernameView::OnStartEdit() { UNBUILT; }
void UIUsernameView::OnEndEdit() { UNBUILT; }
void UIUsername2View::OnOpen() { UNBUILT; }
void UIUsername2View::OnAccept() { UNBUILT; }
void UIUsername2View::OnStartEdit() { UNBUILT; }
void UIUsername2View::OnEndEdit() { UNBUILT; }
void UIUsername2View::FocusCode() { UNBUILT; }
void UIWindowUserName::Open() { UNBUILT; }
void UIWindowUserName::RequestChangeName(const std::string& username) { UNBUILT; }
void UIWindowUserName_2::Open() { UNBUILT; }
void UIWindowUserName_2::RequestChangeName(const std::string& username) { UNBUILT; }
void UIWindowUserName_2::PrefillUsername() { UNBUILT; }
void UILinkToSocialView::OnGoogle() { UNBUILT; }
void UILinkToSocialView::OnFacebook() { UNBUILT; }
void UILinkToSocialView::OnApple() { UNBUILT; }
void UIWindowLinkToSocial::Initialize(bool isRequired) { UNBUILT; }
void UIDeleteAccountView::OnOpen() { UNBUILT; }
void UIDeleteAccountView::OnDelete() { UNBUILT; }
void UIWindowDeleteAccount::Delete(const std::string& username, ResponseCallback callback) { UNBUILT; }
void UISocialSubscriptionsView::OnOpen() { UNBUILT; }
