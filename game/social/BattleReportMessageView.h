#pragma once
#include "game/social/InboxRecords.h"

class UIBuildingRender;
class UIFamilyFlag;
class UIGameButton;
class UIItemInfo;

// Shows one message of the inbox, with its rewards, its pictures, or a family's invitation.
class BattleReportMessageView : public Component {
public:
    struct CustomMessageImage {
        Ref<RawImage> img;
        std::string imgName, imgURL;
        bool loaded = false;
    };
    static constexpr float sizeToShowScrollButton = 30;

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
