/*
 * Sets up the message window, checks what is typed and sends it to one player or to the whole
 * family. Open() hands the recipient and the type to the view's Init(), which sets the title, the
 * limit and the button's first state. Pressing the button escapes the text and picks one of two
 * requests by type, and both leave the answer to OnSent().
 */
#include "game/social/UIWindowSendMessage.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(UIWindowSendMessage_MessageType, Private, Family)
FIELDS(UIWindowSendMessage, BASE(UIWindow))
FIELDS(UISendMessageView, BASE(UIView), title, sendButton, inputField)
OPERATIONS(UISendMessageView, OnButtonSendMessage)

void UIWindowSendMessage::Open(const std::string& userId, const std::string& userName,
                               UIWindowSendMessage_MessageType type) {
    Open();
    if (auto shown = ViewInstance<UISendMessageView>()) shown->Init(userId, userName, type);
}

void UISendMessageView::Init(const std::string& id, const std::string& name,
                             UIWindowSendMessage_MessageType messageType) {
    userId = id;
    userName = name;
    type = messageType;
    bool toFamily = type == UIWindowSendMessage_MessageType::Family;
    inputField->SetLimit(toFamily ? 2000 : 255);
    title->SetText(toFamily ? Words("w_sendMsgToAllTitle", Player::GetFamilyName()) : Words("w_sendMsgTitle", name));
    inputField->changed.AddOnce(this, &UISendMessageView::ValidateInput);
    inputField->SetText("");
    // Run by hand, so that the button's first state doesn't depend on whether putting an empty
    // text over an empty one reports a change.
    ValidateInput("");
}
void UISendMessageView::ValidateInput(const std::string& text) {
    sendButton->SetInteractionState(!Trim(text).empty(), 0.5f, Words("error_messages1"));
}

// As the server reads it.
static std::string Escaped(const std::string& text) {
    // The backslash goes first: done after the quote, it would double the one that the quote has
    // just been given. So "hi" becomes \"hi\".
    return Replace(Replace(Replace(text, "\\", "\\\\"), "\"", "\\\""), "\n", "<br>");
}

void UISendMessageView::OnButtonSendMessage() {
    std::string text = Escaped(inputField->Text());
    if (type == UIWindowSendMessage_MessageType::Family) {
        std::string notice = Words("info_msgSentFamily", Player::GetFamilyName());
        return Network::HandledRequest()->RequestSendSquadMessage(text, OnSent(notice));
    }
    auto from = controller->fallbackWindow;
    std::string source = from ? from->Object()->name : "Chat";
    // Without a name the general notice is used, as the other one has a place for the name to
    // fill.
    std::string notice = userName.empty() ? Words("sent") : Words("info_msgSent", userName);
    Network::HandledRequest()->RequestSendMessage(userId, text, source, OnSent(notice));
}
ResponseCallback UISendMessageView::OnSent(const std::string& notice) {
    return Bound(this, [this, notice](HandledNetworkResponse& answer) {
        // A refusal leaves before Back(), so the window stays open for another try.
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        SystemMessages::AddMessage(notice);
        Back();
    });
}
