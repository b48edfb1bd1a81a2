/*
 * Shows one message of the inbox and carries out what the player does with it: claim, answer,
 * delete, block or visit. OnShowMessage sets data and inviteId, and the other methods read them; a
 * filled inviteId makes the message an invitation, so that responding accepts it and deleting
 * declines it. Server answers can arrive when another message is open or the view is gone, so
 * their handlers hold on to the message they were sent for. Pictures are loaded by a routine that
 * ends once its widgets are destroyed.
 */
#include "game/social/BattleReportMessageView.h"

#include "engine/draw/Texture.h"
#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/RewardItemUtility.h"
#include "game/social/ChatManager.h"
#include "game/social/UIWindowMessages.h"
#include "game/social/UIWindowSendMessage.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

using engine::Files;

FIELDS(BattleReportMessageView, deleteButton, respondButton, claimButton, textSender, textTitle, textTime, textRespond,
       textMessage, blockButton, textBlock, iconBlock, invitationHolder, familyFlag, viewFamilyButton, rewardsHolder,
       rewardsParent, rewardTemplate, buildingTemplate, imagesHolder, scrollToClaimButton, scrollRect)
OPERATIONS(BattleReportMessageView, OnButtonClaim, Respond, Delete, Block, OnShowFamilyInfo, OnVisit, OnScrollToClaim)

static Ptr<UIWindowMessages> TheInbox() { return GameUI::GetWindow<UIWindowMessages>(); }
static void Switch(Ptr<Component> part, bool shown) { part->Object()->SetActive(shown); }

// ---- What is said --------------------------------------------------------------------------------------------------

void BattleReportMessageView::OnCreated() {
    Component::OnCreated();
    scrollRect->changed.Add(this, [this](Vector2) { RefreshScrollButton(); });
}

void BattleReportMessageView::OnShowMessage(const Shared<ServerMessageObject>& message, const std::string& invitation) {
    // Has to be found out before data is replaced. The same message shown again keeps its scroll
    // position.
    bool isOther = !data || data->id != message->id;
    data = message;
    inviteId = invitation;
    textSender->SetText(message->Title());
    textTitle->SetText(message->Subtitle());
    AgeText::Show(textTime, message->time);
    textMessage->SetText(message->Words(message->message));
    textRespond->SetKey(inviteId.empty() ? "respond" : "accept");

    // A message may come without metadata, so each use below checks it first.
    auto about = message->metadata;
    invitationHolder->SetActive(!inviteId.empty());
    Switch(viewFamilyButton, about && !about->squad_id.empty());
    Switch(familyFlag, about && !about->flag.empty());
    if (about && !about->flag.empty()) familyFlag->Show(about->flag);
    rewardsHolder->SetActive(message->IsRewardMessage());
    RefreshButtons();
    RefreshBlockButton();
    ShowPictures();
    // 1 is the top of the scroll area and 0 its bottom, as in OnScrollToClaim.
    if (isOther) scrollRect->SetVerticalPosition(1);
}
void BattleReportMessageView::OnShowRewardMessage(const Shared<ServerMessageObject>& message) {
    OnShowMessage(message);
    // Comes after OnShowMessage, because the tiles are made from data, which is set there.
    ShowRewards();
    StartRoutine(RefreshScrollButtonLater());
}

void BattleReportMessageView::RefreshButtons() {
    // A system message has no one to answer, unless it brings an invitation: then the button
    // stays, as the way to accept.
    bool isReward = data->IsRewardMessage(), isFromNobody = data->IsSystemMessage() && inviteId.empty();
    // Claim and delete exclude each other, so that a reward still owed can't be thrown away with
    // its message.
    Switch(claimButton, data->IsOwed());
    Switch(deleteButton, !data->IsOwed());
    Switch(respondButton, !isReward && !isFromNobody);
}

void BattleReportMessageView::RefreshBlockButton() {
    bool canBlock = !data->IsRewardMessage() && data->from && data->from->id != MessageSender::System;
    Switch(blockButton, canBlock);
    // Below this line data->from is known to be there; for a message without a sender it would be
    // null.
    if (!canBlock) return;
    bool isMuted = ChatManager::Instance && ChatManager::Instance->IsMuted(data->from->id);
    textBlock->SetKey(isMuted ? "unblock" : "block");
    iconBlock->SetAlpha(isMuted ? 1 : 0.25f);
}
void BattleReportMessageView::Block() {
    auto chat = ChatManager::Instance;
    // Turns the present state around, so the same button blocks and unblocks.
    chat->SetMuted(data->from->ToChatUserData(), !chat->IsMuted(data->from->id));
    RefreshBlockButton();
}

// ---- Rewards -------------------------------------------------------------------------------------------------------

void BattleReportMessageView::ShowRewards() {
    for (auto* old : rewardsParent->Children())
        if (old != rewardTemplate->Object() && old != buildingTemplate->Object()) old->Destroy();
    for (auto& reward : data->rewards) {
        // A building is drawn by its own template instead of being looked up as an item. It moves
        // to the front, so buildings A and B end up as B, A, followed by the items.
        if (reward->itemType == "building") {
            auto building = SceneObject::CopyOf(buildingTemplate, rewardsParent);
            Switch(building, true);
            building->SetRenderType(BuildingType::None, reward->item, 0);
            building->Object()->SetFirstSibling();
            continue;
        }
        auto item = Managers::Collection()->GetItemDataById(reward->item);
        // An item the collection doesn't know gets no tile. Claiming is not affected, as it goes
        // by the message's id.
        if (!item) continue;
        auto tile = SceneObject::CopyOf(rewardTemplate, rewardsParent);
        Switch(tile, true);
        tile->chestData = reward;
        tile->Initialize(item, reward->amount);
    }
}

// The player has it, whoever still reads the message.
void BattleReportMessageView::OnButtonClaim() {
    // The message is held itself and the view by a Ref that is checked later, since the view may
    // be closed before the answer comes.
    auto onAnswer = [view = Ref(this), message = data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        message->rewardClaimed = true;
        // What is given is what the server's answer lists, not what the message announced.
        for (auto& item : answer.GetData<MessageClaimResponseRewards>().items) RewardItemUtility::Give(item);
        // If the player has moved on to another message, its buttons must not be changed by this
        // answer.
        if (view && view->data == message) view->RefreshButtons();
        TheInbox()->RefreshDeleteAllState();
    };
    Network::HandledRequest()->RequestClaimMessageReward(data->id, Free(onAnswer));
}

// What lies below the view, when the reward does.
void BattleReportMessageView::RefreshScrollButton() {
    float hidden = scrollRect->Content()->Height() - scrollRect->Rect()->Height();
    // With 1000 of content in a view of 600, 400 are hidden; at position 0.5, 200 of them lie
    // below. The clamp is for positions outside 0 to 1, as when the content is dragged past its
    // end. Content shorter than the view makes hidden negative, and the button stays off.
    float below = hidden * Clamp01(scrollRect->VerticalPosition());
    scrollToClaimButton->SetActive(data && data->IsOwed() && hidden > sizeToShowScrollButton &&
                                   below > sizeToShowScrollButton);
}
Routine BattleReportMessageView::RefreshScrollButtonLater() {  // once its place is known
    // The new tiles get their place in the layout of this frame; measured earlier, the content
    // would still have its old height.
    co_await EndOfFrame();
    RefreshScrollButton();
}
void BattleReportMessageView::OnScrollToClaim() {
    // Ends the movement of the last swipe, which could otherwise carry the view away from the
    // bottom again.
    scrollRect->Stop();
    scrollRect->SetVerticalPosition(0);
}

// ---- Pictures ------------------------------------------------------------------------------------------------------

static constexpr long long LargestPicture = 8 << 20;  // bytes

// The link's own name, since links are written by others.
static std::string FileOf(const std::string& link) {
    // Takes what follows the last slash: a/b.png gives b.png. Without a slash rfind returns npos,
    // and npos + 1 is 0, so the whole text is the name.
    std::string name = link.substr(link.rfind('/') + 1);
    // An empty result means that the link is refused; LoadPictures then passes over it and its
    // widget stays hidden.
    if (!link.starts_with("http") || name.size() > 200 || !Files::IsSafeName(name)) return "";
    return Files::SafePath(Files::PersistentFolder() + "/messages", name);
}

// As high as its width makes it: upright there is less room beside each other.
class MessagePicture final : public RawImage {
public:
    float width = 0;

    float PreferredSize(Axis axis) const override {
        auto picture = GetTexture();
        if (!picture) return -1;
        // The height follows the width the layout really gave: a picture of 400 by 200 in a rect
        // 300 wide becomes 150 high. The casts keep the division from dropping its fraction.
        return axis == Axis::X ? width : Rect()->Width() * float(picture->Height()) / float(picture->Width());
    }
    // The height may not be squeezed, or the picture would be distorted; the width has no minimum
    // and may shrink.
    float MinimumSize(Axis axis) const override { return axis == Axis::X ? -1 : PreferredSize(axis); }
};

void BattleReportMessageView::ShowPictures() {
    // Also ends the loading for an earlier message: its routine finds its widgets gone.
    imagesHolder->DestroyChildren();
    listOfCustomImages.Clear();
    imagesHolder->SetActive(!data->images.Empty());
    for (auto& link : data->images) {
        auto picture = SceneObject::MakeWith<MessagePicture>("custom_raw_image", imagesHolder);
        // The pictures share the width: if it is 900, three of them get 300 each.
        picture->width = float(pictureWidth / data->images.Count());
        Switch(picture, false);
        listOfCustomImages.Add(New<CustomMessageImage>(CustomMessageImage{picture, FileOf(link), link}));
    }
    // The routine takes the list by value, so clearing listOfCustomImages for the next message
    // doesn't change what it walks through.
    if (!data->images.Empty()) StartRoutine(LoadPictures(listOfCustomImages));
}

static void ShowPicture(Ptr<RawImage> target, const std::string& bytes) {
    target->SetTexture(engine::Texture::Make(
        engine::Bitmap::Read({reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size()}), "message"));
    Switch(target, true);
}

// One after the other. Each is downloaded once, and kept.
Routine BattleReportMessageView::LoadPictures(List<Shared<CustomMessageImage>> pictures) {
    for (auto& picture : pictures) {
        if (picture->file.empty()) continue;
        std::string bytes = Files::Exists(picture->file) ? Files::Read(picture->file) : "";
        if (bytes.empty()) {
            auto download = engine::WebRequest::Get(picture->link);
            download->Send();
            while (!download->IsDone()) {
                // Looked at on each frame while the data comes in, so that a picture that is too
                // large is stopped on the way and not after it has been loaded in full.
                if (download->Received() > LargestPicture) download->Abort();
                co_await NextFrame();
            }
            if (!download->Succeeded()) Log::Error("a message's picture: " + download->Error());
            bytes = download->Data();
        }
        // Asked after the waiting, during which the widgets may have been destroyed. The rest
        // belong to the same message, so the whole routine ends.
        if (!picture->img) co_return;  // another message is shown
        // Data that can't be read as a picture fails inside Guard and doesn't stop the ones after
        // it. The file is written just after a successful showing, so broken data isn't kept.
        bool isShown = !bytes.empty() && Guard("a message's picture", [&] { ShowPicture(picture->img, bytes); });
        if (isShown && !Files::Exists(picture->file)) Files::Write(picture->file, bytes);
    }
}

// ---- Answers -------------------------------------------------------------------------------------------------------

void BattleReportMessageView::Respond() {
    if (!inviteId.empty()) return Accept();
    auto inbox = TheInbox();
    auto composer = GameUI::GetWindow<UIWindowSendMessage>();
    // The sender is captured now, so the letter goes to the right person even if another message
    // is shown meanwhile.
    inbox->GoTo(composer, inbox, [composer, from = data->from] {
        composer->Open(from->id, from->name, UIWindowSendMessage_MessageType::Private);
    });
}

static void Discard(const Shared<ServerMessageObject>& message) {
    // Nobody waits for this answer: the message leaves the inbox at once.
    Network::UnhandledRequest()->RequestDeleteMessage(message->id);
    TheInbox()->RemoveMessage(message);
}
static void OnJoined(const Shared<ServerMessageObject>& invitation, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // An answer can succeed without a family in it. Then nothing was joined, and the invitation
    // stays in the inbox.
    if (!answer.responseObject["squadData"].Present()) return;
    Alliance::Enter(answer.responseObject);
    Discard(invitation);
    if (auto popup = GameUI::Home()->newMessage) popup->Close();
    GameUI::CloseAllPopups();
    GameUI::CloseAllWindows();
    Player::Family()->OnJoinedFamily();
}
void BattleReportMessageView::Accept() {
    if (!Alliance::HasName()) return;
    Network::HandledRequest()->RequestAcceptInvite(
        inviteId, Free([message = data](HandledNetworkResponse& answer) { OnJoined(message, answer); }));
}

void BattleReportMessageView::DeleteMessage() { Discard(data); }
void BattleReportMessageView::Delete() {
    RestAfterTaps(deleteButton->Object());  // the next letter is shown
    if (inviteId.empty()) return DeleteMessage();
    Network::HandledRequest()->RequestDeclineInvite(
        std::exchange(inviteId, ""), Free([message = data](HandledNetworkResponse&) { Discard(message); }));
}

// Relies on metadata being there: OnShowMessage shows the family's button just for a message that
// has a squad_id.
void BattleReportMessageView::OnShowFamilyInfo() { UIWindowFamilyBasicInfo::Show(data->metadata->squad_id); }
void BattleReportMessageView::OnVisit() {
    // The windows go first, because the visit leads into another world.
    GameUI::CloseAllWindows();
    Managers::WorldLoader()->OnVisit(data->from->id, false, false);
}
