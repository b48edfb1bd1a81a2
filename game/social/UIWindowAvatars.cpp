/*
 * Fills the avatar window with two lists, avatars and frames, and sends the frame that the player
 * puts on or takes off. The window class passes calls on to its view and does nothing when there
 * is none; the view keeps the state. OnOpen builds both lists and then shows the avatars. A frame
 * goes from OnPreviewAvatarFrame, which makes it the selected one, to OnApplyAvatarFrame, which
 * makes it the active one and asks the server. The answer then sets the active frame again from
 * the player's record.
 */
#include "game/social/UIWindowAvatars.h"

#include "engine/platform/Haptics.h"
#include "game/account/Analytics.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/ItemWidgets.h"
#include "game/hud/UIWindowOverview.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIWindowProfile.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"

ENUM(AvatarGroup, Default, District, Misc, Tournament, Special, HQ)
FIELDS(AvatarCategory, itemParent, itemHeader, listOfGroups)
FIELDS(UIWindowAvatars, BASE(UIWindow))
OPERATIONS(UIWindowAvatars, Refresh)
FIELDS(UIAvatarsView, BASE(UIView), listOfCategories, tabs, holderAvatars, holderFrames, uploadAvatar, itemTemplate,
       frameTemplate, icon_Avatar, icon_AvatarFrame, text_ItemName, text_ItemDesc, text_apply, button_applyAvatar)
OPERATIONS(UIAvatarsView, OnUploadAvatar, OnApplyAvatarFrame)

using Items = List<Shared<CollectionItem>>;

void UIWindowAvatars::Refresh() {
    if (auto shown = ViewInstance<UIAvatarsView>()) shown->Refresh();
}
void UIWindowAvatars::OnPreviewAvatarFrame(const Shared<CollectionItem>& item) {
    if (auto shown = ViewInstance<UIAvatarsView>()) shown->OnPreviewAvatarFrame(item);
}
void UIWindowAvatars::Close() {
    // Must be read before the base class closes the window. A call on a window that is already
    // closed then leaves the notifications and the profile alone.
    bool wasOpen = isOpen();
    UIWindow::Close();
    if (!wasOpen) return;
    NotificationRegistry::Instance->CheckAvatarNotifications(true);
    GameUI::GetWindow<UIWindowProfile>()->UpdateAvatar();
}
// Groups that aren't in the map fall to Misc, so an avatar with a new group name is still given a
// place. "free" and "normal" both give Default.
AvatarGroup UIWindowAvatars::GetAvatarType(const Shared<CollectionItem>& item) {
    static const Map<std::string, AvatarGroup> groups = {
        {"free", AvatarGroup::Default},          {"normal", AvatarGroup::Default},  {"district", AvatarGroup::District},
        {"tournament", AvatarGroup::Tournament}, {"special", AvatarGroup::Special}, {"hq", AvatarGroup::HQ}};
    return groups.Get(item->avatarGroup, AvatarGroup::Misc);
}

// ---- Avatars

// What may be chosen: it has a picture and isn't withdrawn.
static Items Choice(CollectionItemType kind, const List<std::string>& drawn) {
    auto items = Managers::Collection()->GetAllItemsByCategory(kind, true);
    items.RemoveAll([&](auto& item) { return Contains(item->itemName, "_disabled") || !drawn.Contains(item->itemId); });
    // Ids are strings, so they sort as text: "100" stands before "99". This order also decides
    // which frame OnTab_Frames previews first.
    items.SortBy([](auto& item) { return item->itemId; });
    return items;
}

void UIAvatarsView::OnOpen() {
    UIView::OnOpen();
    tabs->OnTabChange = [this](int index) { index == 0 ? OnTab_Avatars() : OnTab_Frames(); };
    AvatarManager::AvatarChanged.Add(this, &UIAvatarsView::OnAvatarChanged);
    auto& avatars = *AvatarManager::Instance;
    // Shows an avatar that is only being looked at; the player's record stays as it is.
    avatars.onSelectedAvatarChanged.Add(this, [this, &avatars](auto& name, auto& description, auto) {
        ShowText(name, description);
        AvatarManager::OnSetAvatar(icon_Avatar, avatars.currentAvatarId);
    });
    // The lists come before OnTab_Avatars, because that refreshes every entry in them.
    InitAvatars();
    InitAvatarFrames();
    OnTab_Avatars();
}
void UIAvatarsView::Refresh() {
    for (auto& item : instantiatedItems) item->Refresh();
    for (auto& frame : instantiatedFrames) frame->OnRefresh();
}
void UIAvatarsView::ShowText(const std::string& name, const std::string& description) {
    text_ItemName->SetText(name);
    text_ItemDesc->SetText(description);
}

// An avatar goes to the first category whose groups include its own. One whose group is in no
// category isn't listed.
void UIAvatarsView::InitAvatars() {
    for (auto& item : Choice(CollectionItemType::avatars, AvatarManager::DefinedAvatars)) {
        auto group = UIWindowAvatars::GetAvatarType(item);
        if (auto category = listOfCategories.Find([&](auto& each) { return each.listOfGroups.Contains(group); }))
            AddAvatar(item, *category);
    }
    // Added before the headers are decided, so the first category keeps its header even when the
    // uploaded picture is all it holds.
    InitAvatarUploaded();
    for (auto& category : listOfCategories) category.itemHeader->SetActive(category.itemParent->ChildCount() > 0);
}
void UIAvatarsView::AddAvatar(const Shared<CollectionItem>& item, const AvatarCategory& category) {
    auto entry = SceneObject::CopyOf(itemTemplate, category.itemParent);
    entry->Object()->SetActive(true);
    entry->Initialize(item, 1, 0, false, true);
    instantiatedItems.Add(entry);
}
// The picture that the player has sent stands before the others.
void UIAvatarsView::InitAvatarUploaded() {
    // Runs when the list is built and again on each change to an uploaded avatar, so it has to
    // cope with an entry that already exists.
    std::string avatar = Player::Current()->avatar;
    if (!AvatarManager::Instance->IsCustomAvatar(avatar)) return;
    AvatarManager::OnSetAvatar(icon_Avatar, avatar);
    auto item = New<CollectionItem>();
    item->itemId = avatar;
    item->itemType = "avatars";
    item->itemName = AvatarManager::CUSTOM_AVATAR;
    // The entry borrows its picture from icon_Avatar, which is why OnSetAvatar is called on that
    // first.
    item->visual = icon_Avatar->GetSprite();
    auto known =
        instantiatedItems.Find([](auto& each) { return each->assignedData->itemName == AvatarManager::CUSTOM_AVATAR; });
    // Found by the fixed name and not by the id, which is the avatar string and may differ after
    // another upload. The entry is reused so that there is one uploaded picture in the list.
    if (known) {
        (*known)->Initialize(item, 1, 0, false, true);
        return;
    }
    // Needs at least one category in the view.
    AddAvatar(item, listOfCategories.First());
    instantiatedItems.Last()->Object()->SetFirstSibling();
}

void UIAvatarsView::OnTab_Avatars() {
    holderAvatars->SetActive(true);
    holderFrames->SetActive(false);
    uploadAvatar->SetActive(true);
    button_applyAvatar->Object()->SetActive(false);
    icon_AvatarFrame->Object()->SetActive(false);
    // Goes back to the avatar that the player has, in picture and text, if another one or a frame
    // was looked at before.
    OnAvatarChanged(Player::Current()->avatar);
    Refresh();
}
// An uploaded picture has no collection item, so its text is a fixed one. For the others the id is
// part of the key: "123" reads "AVATAR_123_DESC". An id that is neither leaves the old text
// standing.
void UIAvatarsView::OnAvatarChanged(const std::string& avatar) {
    AvatarManager::OnSetAvatar(icon_Avatar, avatar);
    if (AvatarManager::Instance->IsCustomAvatar(avatar)) {
        InitAvatarUploaded();
        ShowText(Words("avatar"), Words("desc_avatar_uploaded"));
    } else if (auto item = Managers::Collection()->GetItemDataById(avatar)) {
        ShowText(item->GetName(), Words("AVATAR_" + avatar + "_DESC"));
    }
    Refresh();
}
void UIAvatarsView::OnUploadAvatar() {
    // Without a record there is no limit. With a full one the player is told how long to wait;
    // once that time has passed, the record is emptied here and the upload goes ahead.
    auto& uploads = Player::Current()->avatarChanges;
    if (uploads && uploads->count >= AvatarManager::UploadsPerDay) {
        int64_t left = TimeUtility::SecondsUntil(int64_t(uploads->resetsAt));
        if (left > 0)
            return SystemMessages::AddWarningMessage(Words("avatar_limit", TimeUtility::SecondsToReadableTime(left)));
        *uploads = {};
    }
    AvatarManager::OnUploadAvatar();
}

// ---- Frames

static bool IsOffered(const CollectionItem& frame) {
    // Two ids are exceptions: 31011 is listed only while the player's variable "hat" is "3", and
    // 31010 isn't listed at all. This is asked when the list is built, so a later change of the
    // variable doesn't alter a list that stands.
    if (frame.itemId == "31011") return Player::Current()->GetDynamicVariableValue("hat") == "3";
    return frame.itemId != "31010";
}
void UIAvatarsView::InitAvatarFrames() {
    for (auto& item : Choice(CollectionItemType::avatar_frames, AvatarManager::DefinedFrames)) {
        if (!IsOffered(*item)) continue;
        // The copies become siblings of the template, in the order of the sorted items.
        auto entry = SceneObject::CopyOf(frameTemplate, frameTemplate->Object()->Parent());
        entry->Object()->SetActive(true);
        entry->Initialize(item);
        instantiatedFrames.Add(entry);
    }
}
void UIAvatarsView::OnTab_Frames() {
    holderAvatars->SetActive(false);
    holderFrames->SetActive(true);
    uploadAvatar->SetActive(false);
    button_applyAvatar->Object()->SetActive(true);
    AvatarManager::OnSetAvatar(icon_Avatar, Player::Current()->avatar);  // not one that was only looked at
    // Has to be known before the preview below, which compares the selected frame with it to
    // choose between "wear" and "unassign".
    activeAvatarFrame = Managers::Collection()->GetItemDataById(Player::Current()->avatarFrame);
    Refresh();
    // The first frame in the list is previewed, even when the player wears another.
    if (!instantiatedFrames.Empty()) OnPreviewAvatarFrame(instantiatedFrames.First()->assignedData);
}
// Frames are compared as shared objects and not by id, so the item must be the very one that the
// entry was initialized with.
void UIAvatarsView::OnPreviewAvatarFrame(const Shared<CollectionItem>& item) {
    selectedAvatarFrame = item;
    for (auto& frame : instantiatedFrames) frame->OnManageSelection(frame->assignedData == item);
    OnRefreshAvatarFrameSide();
}
void UIAvatarsView::OnRefreshAvatarFrameSide() {
    // Needs a selected frame; OnPreviewAvatarFrame sets it before calling this.
    const auto& frame = *selectedAvatarFrame;
    bool isOwned = frame.isOwned(), isWorn = selectedAvatarFrame == activeAvatarFrame;
    button_applyAvatar->SetInteractionState(isOwned, isOwned ? 1 : 0.5f);
    text_apply->SetKey(isWorn ? "unassign" : "wear");
    std::string about = frame.GetDescription();
    // An "hq" frame tells how it is unlocked, owned or not. "special" and "normal" ones keep their
    // own description. Any other, such as "tournament", says "locked" until it is owned.
    if (frame.avatarGroup == "hq")
        about = Database::CollectionDatabase()->GetItemUnlockDesc(frame.itemId);
    else if (frame.avatarGroup != "special" && frame.avatarGroup != "normal" && !isOwned)
        about = Words("locked");
    ShowText(frame.GetName(), about);
    icon_AvatarFrame->SetSprite(frame.visual);
    icon_AvatarFrame->Object()->SetActive(bool(frame.visual));
}
// The player wears it, whether or not this window is still open.
static void Wear(const std::string& frame, HandledNetworkResponse& answer) {
    // A refusal is shown and nothing else happens, so the frame worn before stays on.
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    engine::Haptics::Play(engine::Haptic::Success);
    Velmo::Game::Instance->playerVisuals.SetFrame(frame);
    GameUI::GetWindow<UIWindowOverview>()->RefreshForChanges();
    SystemMessages::AddMessage(Words("info_avatarFrameChange"));
    GameplayAnalytics::LogUIOpen("Profile", "ChangeAvatarFrame");
}
void UIAvatarsView::OnApplyAvatarFrame() {
    // The button works as a switch: on the worn frame it takes it off, which is sent as an empty
    // id, and on another it puts that one on.
    activeAvatarFrame = selectedAvatarFrame == activeAvatarFrame ? nullptr : selectedAvatarFrame;
    std::string frame = activeAvatarFrame ? activeAvatarFrame->itemId : "";
    // The view may be gone when the answer comes, so it is held by a reference that is tested, and
    // the id is copied.
    auto answered = [view = Ref(this), frame](HandledNetworkResponse& answer) {
        Wear(frame, answer);
        if (!view) return;
        // Undoes the early change above if the server refused, since the record then still names
        // the old frame.
        view->activeAvatarFrame = Managers::Collection()->GetItemDataById(Player::Current()->avatarFrame);
        view->OnRefreshAvatarFrameSide();
    };
    Network::HandledRequest()->RequestAvatarFrameChange(frame, Free(answered));
}
