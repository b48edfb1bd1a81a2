/*
 * Declares tiles for avatar frames, avatars and flags, and the summary of a gear set. Selection is
 * held in scene objects that are shown or hidden, or faded for the flag, and not in separate
 * fields.
 */
#pragma once
#include "game/Game.h"

class UIGameButton;
struct CollectionItem;
struct ServerCollectionItem;
enum class ResourceType;

// Initialize has to run first, because refreshing and pressing both read assignedData.
class ItemAvatarFrame : public Component {
public:
    Ref<Image> icon;
    Ref<Label> textName;
    Ref<SceneObject> holder_Selected;
    Ref<UIGameButton> button;
    Shared<CollectionItem> assignedData;

    void Initialize(const Shared<CollectionItem>& data);
    void OnRefresh();
    void OnButtonClick();
    void OnManageSelection(bool value) { holder_Selected->SetActive(value); }
};

// The marker's own active flag is the selection state, so a hidden parent doesn't change the
// answer.
class AvatarItem : public Component {
public:
    Ref<SceneObject> holderSelected;
    std::string _avatarID;

    const std::string& avatarID() const { return _avatarID; }
    bool isAvatarSelected() const { return holderSelected->IsSelfActive(); }
    void OnManageSelectState(bool value) { holderSelected->SetActive(value); }
};

// A pattern for the base's flag.
class FlagItem : public Component {
public:
    Ref<Image> holderIcon;
    Ref<CanvasGroup> outline;
    Shared<ServerCollectionItem> data;

    bool isBought() const;
    ResourceType resType() const;
    void OnInit(const Shared<ServerCollectionItem>& data);
    void OnClick();
    void ShowFrame(bool shown);
};

// The gear set of a shop pack, with what it adds in all.
class ItemSetHolder : public Component {
public:
    Ref<Image> imageBackground;
    Ref<Label> textSetName, textDamage, textHP;
    bool showItems = true;
    List<Ref<Image>> listOfItems;
    // Counts the pieces with a known definition and is also the index of the next free picture.
    int itemsAdded = 0;
    // Kept unrounded, so that rounding happens only for display.
    float totalDamage = 0;
    int totalHP = 0;

    void OnClearSet();
    void OnAddItem(const Shared<CollectionItem>& setItem, int level);
};
