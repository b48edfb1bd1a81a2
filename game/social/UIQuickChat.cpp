/*
 * Keeps a short strip of recent chat messages and a small menu for muting or reporting an author.
 * AddMessage drops an outdated message, redraws the labels and fades the strip in unless the chat
 * is open; a timer fades it out again. The menu holds the message in response from OpenOptions
 * until CloseOptions, and its buttons act on that message's user.
 */
#include "game/social/UIQuickChat.h"

#include "engine/input/Input.h"
#include "engine/text/TextLayout.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/ChatConnector.h"
#include "game/social/ChatManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIQuickChat, canvasGroup, parent, lineTemplate)
FIELDS(ChatPlayerOptionsCtrl, authorName, buttonMute, buttonReport, container)
OPERATIONS(ChatPlayerOptionsCtrl, CloseOptions, OnMute, OnReport)

// ---- The strip -----------------------------------------------------------------------------------------------------

// A further wish of the player for units takes the place of the last one.
static Ptr<Shared<ServerChatResponse>> Outdated(UIQuickChat& strip, const ServerChatResponse& message) {
    // Matches requests for units sent by this player; those of others are kept side by side.
    auto isOwnWish = [](const ServerChatResponse& one) {
        return one.Action() == ChatActionType::unitDonationRequest && one.IsThisUser();
    };
    auto older =
        isOwnWish(message) ? strip.listOfQuickMessages.Find([&](auto& one) { return isOwnWish(*one); }) : nullptr;
    // With three messages held, a fourth pushes out the first, which is the oldest. A replaced
    // wish makes its own room, so then nothing else has to go.
    if (older || strip.listOfQuickMessages.Count() < UIQuickChat::MostLines) return older;
    return &strip.listOfQuickMessages[0];
}

void UIQuickChat::AddMessage(const Shared<ServerChatResponse>& message) {
    // The pointer leads into the list being changed, so Remove gets a copy of the shared pointer
    // instead.
    if (auto outdated = Outdated(*this, *message)) listOfQuickMessages.Remove(Shared<ServerChatResponse>(*outdated));
    listOfQuickMessages.Add(message);
    Refresh();
    OnToggleVisibility(!ChatManager::Instance->isOpen());
}

std::string UIQuickChat::GetNameColor(int status) {
    auto colors = Database::Colors();
    const Color roles[] = {colors->socialGodfather, colors->socialCoLeader, colors->socialElder};
    // Status 0, 1 and 2 have colours of their own; others, negative ones included, get the
    // member's.
    Color color = status >= 0 && status < 3 ? roles[status] : colors->socialMember;
    // Seven characters hold the # and six digits of the colour, leaving out any alpha after them.
    return "<color=" + color.Hex().substr(0, 7) + ">";
}
UIQuickChat::QuickText UIQuickChat::InitText(const ServerChatResponse& message) {
    QuickText line;
    // Players' text loses its tags so that it can't format the strip; system messages keep theirs.
    line.content = message.systemMessage ? message.Message() : engine::WithoutTags(message.Message());
    static const Set<ChatActionType> named{ChatActionType::join, ChatActionType::shareReplay,
                                           ChatActionType::unitDonationRequest};  // they say who it is
    if (named.Contains(message.Action()) || message.systemMessage) return line;
    std::string name = engine::WithoutTags(message.IsThisUser() ? Player::Current()->name : message.user->name);
    // An empty name gets no colon, or the line would begin with a lone one.
    line.speaker = GetNameColor(message.user->status) + name + (name.empty() ? "" : ":") + "</color>";
    line.middle = " ";
    return line;
}

void UIQuickChat::Refresh() {
    while (lines.Count() < listOfQuickMessages.Count()) lines.Add(SceneObject::CopyOf(lineTemplate, parent));
    // Labels are reused and never removed: with three labels and one message, the other two are
    // hidden.
    for (int i = 0; i < lines.Count(); i++) {
        bool isUsed = i < listOfQuickMessages.Count();
        lines[i]->Object()->SetActive(isUsed);
        if (!isUsed) continue;
        auto line = InitText(*listOfQuickMessages[i]);
        // Line breaks become spaces, so a message adds no rows of its own.
        lines[i]->SetText(line.speaker + line.middle + Replace(line.content, "\n", " "));
    }
}
void UIQuickChat::RemoveAllMessages() {
    listOfQuickMessages.Clear();
    Refresh();
}
void UIQuickChat::OnCreated() {
    Component::OnCreated();
    App::OnScreenChanged.Add(this, [this] {  // turned upright there is no room for it
        Tweens::Cancel(canvasGroup->Object());
        canvasGroup->SetAlpha(0);
    });
}
void UIQuickChat::OnToggleVisibility(bool show) {
    // A strip that is too narrow turns a wish to show into hiding.
    if (Object()->Rect()->Width() < LeastWidth) show = false;
    // Also ends the wait of the previous call. With messages at 0 and 5 seconds the strip goes at
    // 13, not at 8.
    Tweens::Cancel(canvasGroup->Object());
    Tweens::Fade(canvasGroup, show, 0.25f).Unscaled();
    if (show) Tweens::After(ShownFor, canvasGroup, [this] { OnToggleVisibility(false); });
}

// ---- What to do about an author ------------------------------------------------------------------------------------

void ChatPlayerOptionsCtrl::OpenOptions(const Shared<ServerChatResponse>& message, const Vector3& position) {
    // A press on the line whose menu is open first closes the menu in OnFrame, then arrives here.
    // Without this test the menu would open again at once. The exchange forgets the message, so
    // the next press opens it.
    if (std::exchange(pressedAway_, nullptr) == message) return;
    response = message;
    if (message->systemMessage) return;
    // Nobody can mute or report themselves.
    for (auto& button : {buttonMute, buttonReport}) button->Object()->SetActive(!message->IsThisUser());
    authorName->SetText(message->user->name);
    container->SetActive(true);
    Vector2 local;
    if (container->Rect()->ParentRect()->ScreenToLocal({position.x, position.y}, local)) {
        Vector3 place = container->LocalPosition();
        // Only the height follows the press, drawn in by a fifth: 500 becomes 400.
        place.y = 0.8f * local.y;  // so that it stays on the screen
        container->SetLocalPosition(place);
    }
    // A closing still under way would otherwise switch the menu off when it ends.
    Tweens::Cancel(container);
    Tweens::Scale(container, 1, 0.2f).From(0).Easing(engine::Ease::BackOut).Unscaled();
}
void ChatPlayerOptionsCtrl::CloseOptions() {
    // Cleared even if the menu is already hidden. OnMute and OnReport therefore use response
    // before they call this.
    response = nullptr;
    if (!container->IsSelfActive()) return;
    Tweens::Cancel(container);
    Tweens::Scale(container, 0, 0.2f).Easing(engine::Ease::BackIn).Unscaled().OnComplete([this] {
        container->SetActive(false);
    });
}
void ChatPlayerOptionsCtrl::OnFrame() {
    if (!engine::Input::PointerDown()) return;
    // Each new press starts afresh, so an old one can't swallow a later opening.
    pressedAway_ = nullptr;
    if (!response || container->Rect()->ContainsScreenPoint(engine::Input::PointerPosition())) return;
    pressedAway_ = response;
    CloseOptions();
}
void ChatPlayerOptionsCtrl::OnMute() {
    ChatManager::Instance->SetMuted(response->user, true);
    CloseOptions();
}
void ChatPlayerOptionsCtrl::OnReport() {
    ChatConnector::instance->ReportUser(response->user->id);
    SystemMessages::AddMessage(Words("info_reportSent"));
    CloseOptions();
}
