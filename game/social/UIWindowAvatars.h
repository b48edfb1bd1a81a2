/*
 * Declares the window for avatars and frames and the view that does its work. Callers use the
 * window, which passes refreshes and previews on to the view.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class ButtonInventoryItem;
class ItemAvatarFrame;
class UIGameButton;
class UITabs;
struct CollectionItem;
struct HandledNetworkResponse;

// Decides under which category an avatar is listed; Misc also takes group names that GetAvatarType
// doesn't know.
enum class AvatarGroup { Default = 0, District = 1, Misc = 2, Tournament = 3, Special = 4, HQ = 5 };

// A header with the avatars below it. It may gather several groups, and its header is hidden when
// itemParent has no children.
struct AvatarCategory {
    Ref<SceneObject> itemParent, itemHeader;
    List<AvatarGroup> listOfGroups;
};

// Chooses the player's avatar and its frame.
class UIWindowAvatars : public UIWindow {
public:
    UIWindowAvatars() { viewAssetPath = "ui/social/UIAvatarsView"; }
    void Refresh();
    void OnPreviewAvatarFrame(const Shared<CollectionItem>& item);
    void Close() override;
    static AvatarGroup GetAvatarType(const Shared<CollectionItem>& item);
};

class UIAvatarsView : public UIView {
public:
    // Entries copied from the templates below; the templates themselves aren't in these lists.
    List<Ref<ButtonInventoryItem>> instantiatedItems;
    List<Ref<ItemAvatarFrame>> instantiatedFrames;
    List<AvatarCategory> listOfCategories;
    Ref<UITabs> tabs;
    Ref<SceneObject> holderAvatars, holderFrames, uploadAvatar;
    Ref<ButtonInventoryItem> itemTemplate;
    Ref<ItemAvatarFrame> frameTemplate;
    Ref<Image> icon_Avatar, icon_AvatarFrame;
    Ref<Label> text_ItemName, text_ItemDesc, text_apply;
    Ref<UIGameButton> button_applyAvatar;
    // The worn frame, null when there is none, and the one being looked at. They are compared as
    // objects, so both should come from the collection.
    Shared<CollectionItem> activeAvatarFrame, selectedAvatarFrame;

    void Refresh();
    void OnPreviewAvatarFrame(const Shared<CollectionItem>& item);
    void OnTab_Avatars();
    void OnTab_Frames();
    void OnUploadAvatar();
    void OnApplyAvatarFrame();
    void OnOpen() override;

private:
    void InitAvatars();
    void InitAvatarUploaded();
    void InitAvatarFrames();
    void AddAvatar(const Shared<CollectionItem>& item, const AvatarCategory& category);
    void OnAvatarChanged(const std::string& avatar);
    void ShowText(const std::string& name, const std::string& description);
    void OnRefreshAvatarFrameSide();
};
