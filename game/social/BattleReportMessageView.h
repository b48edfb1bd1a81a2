/*
 * Declares a component that shows one inbox message at a time and offers what can be done with it.
 * The message and the id of an invitation are kept as state between the call that shows them and
 * the button handlers, which take no arguments. Pictures and the scroll button also have
 * coroutines, which can go on after the call that started them has returned.
 */
#pragma once
#include "game/social/InboxRecords.h"

class UIBuildingRender;
class UIFamilyFlag;
class UIGameButton;
class UIItemInfo;
struct HandledNetworkResponse;

// Shows one message of the inbox, with its rewards, its pictures, or a family's invitation.
class BattleReportMessageView : public Component {
public:
    // Handled through Shared, so an entry stays alive for a coroutine that still holds it after
    // the view has dropped its list.
    struct CustomMessageImage {
        Ref<RawImage> img;
        std::string file, link;  // the file is empty for a link that can't be kept
    };
    static constexpr float sizeToShowScrollButton = 30;
    static constexpr int pictureWidth = 1076;  // of all pictures of a message together

    Shared<ServerMessageObject> data;
    std::string inviteId;
    List<Shared<CustomMessageImage>> listOfCustomImages;
    Ref<UIGameButton> deleteButton, respondButton, claimButton;
    Ref<Label> textSender, textTitle, textTime, textRespond, textMessage;
    Ref<UIGameButton> blockButton;
    Ref<Label> textBlock;
    Ref<Image> iconBlock;
    Ref<SceneObject> invitationHolder;
    Ref<UIFamilyFlag> familyFlag;
    Ref<UIGameButton> viewFamilyButton;
    Ref<SceneObject> rewardsHolder, rewardsParent;
    Ref<UIItemInfo> rewardTemplate;
    Ref<UIBuildingRender> buildingTemplate;
    Ref<SceneObject> imagesHolder, scrollToClaimButton;
    Ref<ScrollView> scrollRect;

    void OnShowMessage(const Shared<ServerMessageObject>& message, const std::string& invitation = "");
    void OnShowRewardMessage(const Shared<ServerMessageObject>& message);
    void OnButtonClaim();
    void Respond();
    void Delete();
    void Block();
    void OnShowFamilyInfo();
    void OnVisit();
    void OnScrollToClaim();
    void OnCreated() override;

private:
    void RefreshButtons();
    void RefreshBlockButton();
    void RefreshScrollButton();
    Routine RefreshScrollButtonLater();
    void ShowRewards();
    void ShowPictures();
    // Takes the list by value: the coroutine keeps its own across a wait, even if
    // listOfCustomImages changes meanwhile.
    Routine LoadPictures(List<Shared<CustomMessageImage>> pictures);
    void Accept();
    void DeleteMessage();
};
