/*
 * Declares the components that show an inbox message and an offline attack, and the window with
 * its view for writing a message. The window carries no message data itself: it names the view's
 * asset and hands the recipient on, while the view holds the recipient, the input field and the
 * kind of message.
 */
#pragma once
#include "game/social/InboxRecords.h"
#include "game/ui/windows/UIWindow.h"

// Names are enough here, as these types are used only through Ref, Shared or references. Code that
// reaches into them includes their own headers.
class UIBuildingRender;
class UIFamilyFlag;
class UIGameButton;
class UIItemInfo;
struct OfflineVisitor;

// Shows one message of the inbox, with its rewards, its pictures, or a family's invitation.
class BattleReportMessageView : public Component {
public:
    // Keeps a picture's element together with its name, its address and whether it is loaded,
    // which starts as false.
    struct CustomMessageImage {
        Ref<RawImage> img;
        std::string imgName, imgURL;
        bool loaded = false;
    };
    static constexpr float sizeToShowScrollButton = 30;

    // A Shared pointer, so the view refers to a record that others may hold too; a change made
    // through it is seen by them.
    Shared<ServerMessageObject> data;
    std::string inviteId, invitedSquadID, inviteUserID;
    List<Shared<CustomMessageImage>> listOfCustomImages;
    Ref<SceneObject> contentHolder;
    Ref<UIGameButton> deleteButton, respondButton, claimButton;
    Ref<Label> textSender, textTitle, textTime, textRespond;
    Ref<SceneObject> vipBadge;
    Ref<Label> textMessage;
    Ref<UIGameButton> blockButton;
    Ref<Label> textBlock;
    Ref<Image> iconBlock;
    Ref<SceneObject> invitationHolder;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Label> textInvitation;
    Ref<UIGameButton> viewFamilyButton;
    Ref<SceneObject> messageHolder, rewardsHolder, rewardsParent;
    Ref<UIItemInfo> rewardTemplate;
    Ref<UIBuildingRender> buildingTemplate;
    Ref<SceneObject> imagesHolder, scrollToClaimButton;
    Ref<UIRect> contentRect;
    Ref<ScrollView> scrollRect;

    // inviteId may be left out for a message that is not an invitation; it is then empty.
    void OnShowMessage(const Shared<ServerMessageObject>& message, const std::string& inviteId = "");
    void OnShowRewardMessage(const Shared<ServerMessageObject>& message);
    void OnHideView();
    void OnButtonClaim();
    void Respond();
    void Delete();
    void Block();
    void OnShowFamilyInfo();
    void OnVisit();
    void OnScrollToClaim();
    void OnScrollValueChanged(Vector2 position);
};

enum class UIWindowSendMessage_MessageType { Private = 0, Family = 1 };

// Writes a message to a player, or to the whole family.
class UIWindowSendMessage : public UIWindow {
public:
    using MessageType = UIWindowSendMessage_MessageType;

    // The path is set in the constructor, so it is there before any Open can need it.
    UIWindowSendMessage() { viewAssetPath = "ui/social/UISendMessageView"; }
    using UIWindow::Open;
    // The using line above keeps the inherited Open callable. Without it this overload would hide
    // that name, and the call without arguments inside it would not compile.
    void Open(const std::string& userId, const std::string& userName, UIWindowSendMessage_MessageType type);
};

class UISendMessageView : public UIView {
public:
    Ref<Label> title;
    std::string userId, userName;
    Ref<UIGameButton> sendButton;
    Ref<TextInput> inputField;
    // Private is the default, so a view that was told nothing does not address the whole family.
    UIWindowSendMessage_MessageType type = UIWindowSendMessage_MessageType::Private;
    std::string source;

    void Init(const std::string& id, const std::string& name, UIWindowSendMessage_MessageType messageType);
    void ValidateInput();
    void OnButtonSendMessage();
};

// Who attacked the base while the player was away.
class UIOfflineVisitor : public Component {
public:
    Ref<Label> hqLevel;
    Ref<Image> avatar, defenceIcon, shadow;
    Ref<Label> attackerName, attackerFamily;
    // The colours here and below start as white and are also in the list of fields, like the
    // elements that they belong with.
    Color familyColor = Color::White;
    Ref<Label> cashLost, serumLost, percentage, defenceStatus, powerStolen;
    Ref<SceneObject> noFamily, hasFamily;
    Color positive = Color::White, negative = Color::White;
    List<Ref<SceneObject>> stars;
    Color lost = Color::White, won = Color::White;
    Shared<OfflineVisitor> visitor;

    void OnInit(const Shared<OfflineVisitor>& data);
    void OnBtnInfoClicked();
};
