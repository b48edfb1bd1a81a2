/*
 * Declares the button that stands for one gear piece, and several widgets for the hero and gear
 * screens. The button keeps its piece next to its index, so a screen can get from a selected
 * button back to the piece behind it. The widgets hold references to labels, images and
 * containers, and are filled through Initialize with the data of one hero or piece.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/GearTypes.h"

class CharacterAbilityData;
class CharacterData;
class Global_Item;
class UIGameButton;
struct AttachmentServerData;
struct HeroInstanceInfo;

// How much better or worse a gear piece is: the marker whose condition is nearest is shown.
struct OverallComparisonLevel {
    Ref<SceneObject> item;
    int showCondition = 0;  // difference in rating
};

// The button of one gear piece.
class UICapoAttachment : public Component {
public:
    // The hero screen compares this pointer itself with the worn piece to tell whether the button
    // shows worn gear, so it has to be the shared record and not a copy.
    Shared<AttachmentServerData> _data;
    CapoAttachmentType _attachmentType = CapoAttachmentType::none;
    Ref<SceneObject> selection, checkMark;
    Ref<Global_Item> _itemVisual;
    Ref<SceneObject> _damagedIndicator, _gunsmith;
    std::function<void(int)> callback;  // gets the index
    bool doNotCompare = false;
    int itemIndex = 0;

    // The gear page calls this for each button once a change of gear was accepted, since both the
    // old and the new piece change their state.
    virtual void OnRefreshAssigned();
    virtual void RefreshData();
    virtual void OnInit(const Shared<AttachmentServerData>& data, int _index, bool ignoreCompare);

    const Shared<AttachmentServerData>& Data() const { return _data; }
    CapoAttachmentType AttachmentType() const { return _attachmentType; }
    Ptr<Global_Item> itemVisual() const { return _itemVisual; }
    int buttonIndex() const { return itemIndex; }
    // The gear page passes the rating of the selected piece to each button of the list, so all
    // markers are measured against the same piece.
    void RefreshComparisonLevel(int overallComparisonValue);
    void OnManageSelect(bool visible);
    void OnClickItem();
    void OnClickInGunsmith();
};

// ---- Widgets of hero and gear screens

class UIAbilityContainer : public Component {
public:
    Ref<Image> abillityImage;
    Ref<UIGameButton> assignButton;
    Ref<Label> abilityName, costText, errorLabel;
    Ref<SceneObject> selector;
    int currentIndex = 0;
    bool _isSelected = false, _isAssigned = false;
    Ref<CharacterData> _data;

    void Initialize(Ptr<CharacterData> d, int index, bool isSelected, bool isAssigned);
    void Refresh(bool isSelected, bool isAssigned);
};

class UIAbilitySlot : public Component {
public:
    Ref<Image> _icon;
    Ref<Label> _level, abilityName, abilityDescr;

    // The hero screen calls this only for a hero that has an ability, as available and with level
    // 1.
    void Initialize(bool available, Ptr<CharacterData> charData, Ptr<CharacterAbilityData> abilityData, int lvl,
                    const Shared<HeroInstanceInfo>& heroInfo);
};

// Two rows of up to five bars: what a gear piece is good at.
class UIArchetypeBar : public Component {
public:
    enum class ArchtypeWeight { Normal = 0, MakeBottomSmaller = 1, Even = 2 };

    Ref<Label> leftSideTitle, rightSideTitle;
    List<Ref<SceneObject>> LeftSideBars, RightSideBars;  // the first child is the filled part

    void Initialize(const Shared<AttachmentServerData>& serverData);
    void SetLeftBars(int bars);
    void SetRightBars(int bars);
    void SetTitles(const std::string& leftTitle, const std::string& rightTitle);
    static int GetBarsByValueType(float current, float min, float max, ArchtypeWeight makeSmallerValuesBigger);
};

class UIArchetypeStats : public Component {
public:
    Ref<SceneObject> ClassContainer;
    Ref<Label> classText;
    Ref<Image> classBackground;
    Ref<SceneObject> RarityContainer;
    Ref<Label> rarityText;
    Ref<Image> rarityBackground;
    bool useNewRarityBackground = false;

    void Initialize(bool showRarity, bool showClass, const Shared<AttachmentServerData>& serverData);
};
