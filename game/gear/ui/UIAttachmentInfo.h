/*
 * Declares the screen components around a gear piece. The info panel is filled from one of three
 * sources: a server record, a collection item with a level, or a chest item with its collection
 * item. It holds a record that its own refresh and the overview window read back. Its stats
 * component refers in turn to a main stat and a list of sub-stats, so a piece's numbers are spread
 * over nested components. A sum of sub-stats and a stage for the upgrade effect stand apart from
 * that panel.
 */
#pragma once
#include "game/Game.h"

class AttachmentData;
class Global_Item;
class UIArchetypeBar;
class UIArchetypeStats;
class UIGameButton;
class UIGearRender;
struct AttachmentServerData;
struct AttachmentServerData_SubStat;
struct ChestItem;
struct CollectionItem;
struct SubStatData;
// Declared this way, an enum class rests on int and is a complete type, so the classes below may
// hold and pass it by value. The full definitions must keep int underneath, or the two
// declarations clash.
enum class CapoAttachmentType;
enum class CollectionItemRarity;

class UISubstat : public Component {
public:
    Ref<Image> _icon, _coin;
    Ref<Label> _value;
    Ref<SceneObject> _maxIndicator, _outline;
    Ref<CanvasGroup> _glow;
    Shared<AttachmentServerData_SubStat> _data;
    Shared<SubStatData> _localData;
    // The braces start it at value 0, so it can be read before Init has run.
    CollectionItemRarity _rarity{};

    const Shared<AttachmentServerData_SubStat>& Data() const { return _data; }
    void Init(const Shared<AttachmentServerData_SubStat>& data, CollectionItemRarity gearRarity);
    void ShowInfo();
    float RunRecalibrationEffect(int cycles);
    void QuickGlow();
    void SetColor(Color colour);
    void ToggleOutline(bool active);
    void ShowCoin(Ptr<Sprite> coin);  // that lies on it, if any

private:
    void Shuffle();
};

class UIGearMainStat : public Component {
public:
    Ref<Label> _name, _mainValue;
    Ref<Image> _typeIcon;
    Ref<SceneObject> _perkIconHolder;
    Ref<Image> _perkIcon;
    // The upgrade window gives its two stat rows the same record and the same arguments, so
    // nothing in the call tells them apart; this flag belongs to the component instead.
    bool secondStat = false;

    void Init(const Shared<AttachmentServerData>& data, bool upgrade = false, bool forceHide = false);
};

class UIAttachmentStats : public Component {
public:
    Ref<Global_Item> _icon;
    Ref<Label> _name, _level;
    Ref<Image> _perkIcon;
    Ref<UIGearMainStat> _mainStat;
    List<Ref<UISubstat>> _substats;
    Ref<SceneObject> newStatHeader;
    Shared<AttachmentServerData> _serverData;
    Ref<AttachmentData> _localData;

    void Init(const Shared<AttachmentServerData>& serverData, bool upgradeData = false, bool doRealName = false);
    void OpenOverview();
    void ShowPerkInfo();
    void InitWeapon() {}
    void InitArmor() {}
};

// Everything about one gear piece, and the buttons that act on it.
class UIAttachmentInfo : public Component {
public:
    Ref<SceneObject> _content;
    Ref<UIAttachmentStats> _stats;
    Ref<UIArchetypeStats> _archetypeStats;
    Ref<UIArchetypeBar> _archetypeBar;
    Ref<Label> _mainStatTitle, _mainStat, _substatsTitle;
    Ref<SceneObject> _anotherStatHolder;
    Ref<Label> _anotherStatTitle, _anotherStat, _anotherStatSeconds;
    Ref<Image> _anotherStatIcon, _modIcon;
    Ref<Label> _modName, _modValue;
    Ref<SceneObject> _attachmentRendererHolder;
    Ref<Image> _statType;
    Ref<SceneObject> _holderMod, _holderNoMod, _holderHasMod;
    Ref<UIGameButton> _buttonDismantel, _buttonEquip, _buttonUpgrade, _buttonUpgradeRecalibrate;
    Ref<SceneObject> _holderSubstatHeader, _holderSubstatFields;
    Ref<UIGearRender> _gearRender;
    // The overview window reads this record for its level button and passes it on to the
    // next-level window, so it has to be filled whichever overload was used.
    Shared<AttachmentServerData> _attachmentServerData;

    Ptr<UIAttachmentInfo> InitializeAttachment(const Shared<AttachmentServerData>& serverData, bool subStatsVisible);
    Ptr<UIAttachmentInfo> InitializeAttachment(const Shared<CollectionItem>& itemData, int level, bool showEmptyStats);
    Ptr<UIAttachmentInfo> InitializeAttachment(const Shared<ChestItem>& chestItem,
                                               const Shared<CollectionItem>& itemData);
    // Starts over from the held record, with the sub-stats visible even if an earlier call hid
    // them. A level or chest item given earlier isn't passed again.
    void Refresh() { InitializeAttachment(_attachmentServerData, true); }
    void ToggleContent(bool state);
    void ShowRenderer();
    void HideRenderer();
    void ShowPerkInfo() { _stats->ShowPerkInfo(); }
    bool canEquip() const;
};

// One sum of all sub-stats of a hero's gear.
class UIGearBonus : public Component {
public:
    Ref<Image> _icon;
    Ref<Label> _value, _name;

    void Init(const std::string& key, float value);
};

// The stage of the upgrade effect.
class UIGearPimping : public Component {
public:
    Ref<Animator> anim;
    List<Ref<UISubstat>> listSubStats;
    Ref<SceneObject> itemHolder;
    Ref<Material> matForEffect;
    Curve _offset;
    Ref<SceneObject> _currentAttachment;
    int _currentAttachmentID = 0;
    Ref<engine::MeshRenderer> _currentMeshRenderer;
    bool _success = false;
    bool IsAnimCompleted = false, assetLoaded = false;

    void OnSetItem(int id, CapoAttachmentType slot);
    void OnUpgrade(bool success, bool destroy);
    void OnCompletedAnim();
    void ResetOffset();
    void ResetOffsetAndRemoveGear();
};
