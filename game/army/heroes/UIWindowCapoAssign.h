/*
 * Declares the window that places heroes on altars, its view with the hero rows, and some smaller
 * hero widgets. The window holds the selected altar and the altar numbers, and sends the requests
 * to assign and unassign. The view reaches it through its controller, while a row looks it up by
 * type. Refreshes run from the window through the view to the rows, and clicks run back from a row
 * to the window.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class HeroPedestal;
class UIGameButton;
class UIHeroAssignItem;
class UIImageLoader;
class UIUnit;
enum class ResourceType;

// Puts heroes on altars, takes them off, and heals them.
class UIWindowCapoAssign : public UIWindow {
public:
    // Filled by Init and emptied by Close. The number is also the index of the altar's button in
    // the view.
    Map<std::string, int> altarsMap;  // the number of each altar, from 0, by unique id
    // Unique id of the selected altar. The altar is looked up anew on each use, so the id may
    // outlive it.
    std::string currentAltar;

    UIWindowCapoAssign() {
        viewAssetPath = "ui/army/UIHeroAssignView";
        _showResouceBar = false;  // the panel stands where it would
    }
    Ptr<HeroPedestal> SelectedAltar() const;
    void Init(const std::string& altarId);
    void SelectAltar(const std::string& altarId);
    void RefreshItemList();
    // Also true when the selected altar can't be found.
    bool IsAltarLocked() const;
    void AssignCapo(int heroId);
    void UnassignCapo();

    void Close() override;
};

class UIHeroAssignView : public UIView {
public:
    // There may be more buttons than altars; the surplus is disabled.
    List<Ref<UIGameButton>> _altarButtons;  // one for each slot
    Ref<UIHeroAssignItem> _templateAssignItem;
    Vector3 _buildingShowOffset;  // of the camera
    Vector2 maskPivotsHack;
    // Copies of the template, made by CreateHeroes and destroyed in OnClose. The template itself
    // isn't among them.
    List<Ref<UIHeroAssignItem>> _heroAssignItems;

    void CreateHeroes();
    void RefreshItemList();
    void SelectAltar(const std::string& altarId);
    void SelectAltarAt(int id);
    void OnClose() override;
};

class UIHeroAssignItem : public Component {
public:
    struct Style {
        Color buttonText = Color::White;
        Color background{0, 0, 0, 1}, gradient{0, 0, 0, 1}, shadow{0, 0, 0, 1};
    };

    Ref<Slider> _progressBar;
    Ref<Label> _txtStatus, _txtHeroName, _txtHeroLevel;
    Ref<SceneObject> _innerLine, _innerLineSimple, _maxLevelBadge;
    Ref<UIGameButton> _button;  // heals
    Ref<Label> _txtButtonPrice;
    Ref<UIGameButton> _buttonAssign, _buttonUnassign;
    Ref<Image> _imgBase, _imgEdge, _imgGradient, _imgHackedEdge;
    Ref<Label> _txtRequiredLevel;
    Ref<SceneObject> _containerLocked, _containerUnlocked, _containerResearch, _boostBadge;
    Ref<UIImageLoader> imageLoader;
    // Both are set by UpdateState and describe the last refresh, not necessarily the present
    // moment. OnButton and OnFrame rely on them.
    bool _isAssignedToSelected = false, _isRecovering = false;
    // Seconds until the next update of a recovery.
    float _updateInterval = 0;
    // SetHero has to set this before UpdateState is called.
    Ref<CharacterData> currentHero;

    bool IsRecovering() const { return _isRecovering; }
    std::string AssignedAltar() const;
    Ptr<UIWindowCapoAssign> AssignWindow() const;
    void SetHero(Ptr<CharacterData> data);
    void UpdateState(const std::string& selectedAltar);
    void UpdateRecovery();
    void OnButton();
    void OnButtonRecover();
    void OnButtonAssign();
    void OnButtonUnassign();
    void OnFrame() override;
};

// ---- Small hero widgets

class UIHeroDropdown : public Component {
public:
    using SelectEvent = Event<Ptr<CharacterData>>;

    bool allowNone = true;
    // Raised with null when the empty entry is chosen.
    SelectEvent OnSelect;
    Ref<DropDown> dropdown;
    // Has the same order as the options of the dropdown, because OnSelected uses the option's
    // index here.
    List<Ref<CharacterData>> data;  // the first is none

    void SelectUsingId(int heroId);  // 0: none
    void OnSelected(int idx);
    void OnCreated() override;
};

class UICapoSlot : public Component {
public:
    int _assignedCharacterType = 0;  // the hero's id, 0: none
    // Kept so that ChangeCapo can swap the hero without being told the pedestal again.
    Ref<::HeroPedestal> _heroPedestal;
    Ref<UIUnit> _icon;
    Ref<SceneObject> _lockIcon, _freeIcon;

    // The leading :: is needed, since inside this class the plain name means this method and not
    // the building.
    Ptr<::HeroPedestal> HeroPedestal() const { return _heroPedestal; }
    Ptr<::HeroPedestal> AssignedHeroPedestal() const { return _heroPedestal; }
    int AssignedCharacterType() const { return _assignedCharacterType; }
    void Initialize(bool slotAvailable, Ptr<CharacterData> data, Ptr<::HeroPedestal> heroPedestal);
    void ChangeCapo(Ptr<CharacterData> data);
};

class UICapoAssignButton : public Component {
public:
    Ref<UIUnit> _unitIcon;
    Ref<SceneObject> _statusContainer;
    Ref<Label> _statusText;
    Ref<CharacterData> _data;

    Ptr<CharacterData> Data() const { return _data; }
    void Init(Ptr<CharacterData> data, bool IsPlacedOnSelectedBase);
    void SetState(bool IsPlacedOnSelectedBase);
};

class AltarFollowerAssignButton : public Component {
public:
    Ref<Image> FollowerBackgroundButton;
    Ref<SceneObject> FollowerContainerNormal, FollowerContainerRecover;
    Ref<Label> FollowerNormalStatusText, FollowerRecoveringStatusText, FollowerRecoveringStatusPrice;
    Ref<Image> currencyImage;

    void Initialize(bool showNormal, const std::string& text, const std::string& priceText, bool hasGreenButton,
                    bool doGrayscale, const Color& statusTextColor, ResourceType type);
};
