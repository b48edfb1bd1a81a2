#include "game/account/UIWindowLinkToSocial.h"

FIELDS(UILinkToSocialView, BASE(UIView), titleText, subTitleText1, subTitleText2, subTitleText3, instructionText,
       signInWithGoogleButton, signInWithFacebookButton, signInWithAppleButton)
OPERATIONS(UILinkToSocialView, OnGoogle, OnFacebook, OnApple)
FIELDS(UIWindowLinkToSocial, BASE(UIWindow))
OPERATIONS(UIWindowLinkToSocial, Initialize)
void UILinkToSocialView::OnGoogle() { UNBUILT; }
void UILinkToSocialView::OnFacebook() { UNBUILT; }
void UILinkToSocialView::OnApple() { UNBUILT; }
void UIWindowLinkToSocial::Initialize(bool isRequired) { UNBUILT; }
