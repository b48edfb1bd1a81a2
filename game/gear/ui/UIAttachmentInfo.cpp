/*
 * Fills the widgets that describe a piece of gear: its sub-stats, main numbers, perk and buttons,
 * and the model on the stage of the upgrade effect. The overloads of InitializeAttachment for
 * collection and chest items build a temporary AttachmentServerData and pass it to the first one,
 * which hands the piece on to the smaller widgets. Those keep the data they were given, and their
 * tap handlers read it later, so Init has to run before a tap can show anything. UIGearPimping
 * works apart from them: OnSetItem loads a model and adds the effect material, which OnUpgrade and
 * the reset methods then animate.
 */
#include "game/gear/ui/UIAttachmentInfo.h"

#include "engine/content/AssetStore.h"
#include "engine/draw/Material.h"
#include "engine/draw/Renderers.h"
#include "engine/motion/Animator.h"
#include "engine/platform/Haptics.h"
#include "engine/ui/Theme.h"
#include "game/account/Audio.h"
#include "game/army/HeroesManager.h"
#include "game/army/heroes/UICapoAttachment.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/GearModules.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/Recalibration.h"
#include "game/gear/gunsmith/UIDismantleModeInfo.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

// Many widgets named here may be absent from a given panel, which is why the code below goes
// through the Safe helpers or checks for null before it touches them.
FIELDS(UISubstat, _icon, _value, _maxIndicator, _outline, _glow, _coin)
OPERATIONS(UISubstat, ShowInfo)
FIELDS(UIGearMainStat, _name, _mainValue, _typeIcon, _perkIconHolder, _perkIcon, secondStat)
FIELDS(UIAttachmentStats, _icon, _name, _level, _perkIcon, _mainStat, _substats, newStatHeader)
OPERATIONS(UIAttachmentStats, OpenOverview, ShowPerkInfo)
FIELDS(UIAttachmentInfo, _content, _stats, _archetypeStats, _archetypeBar, _mainStatTitle, _mainStat, _substatsTitle,
       _anotherStatHolder, _anotherStatTitle, _anotherStat, _anotherStatSeconds, _anotherStatIcon, _modIcon, _modName,
       _modValue, _attachmentRendererHolder, _statType, _holderMod, _holderNoMod, _holderHasMod, _buttonDismantel,
       _buttonEquip, _buttonUpgrade, _buttonUpgradeRecalibrate, _holderSubstatHeader, _holderSubstatFields, _gearRender)
OPERATIONS(UIAttachmentInfo, ToggleContent, ShowRenderer, HideRenderer, ShowPerkInfo)
FIELDS(UIGearBonus, _icon, _value, _name)
FIELDS(UIGearPimping, anim, listSubStats, itemHolder, matForEffect, _offset)
OPERATIONS(UIGearPimping, OnCompletedAnim, ResetOffset, ResetOffsetAndRemoveGear)

// ---- Sub-stats

static std::string Percent(float part) { return ToText(RoundHalfEven(part * 1000.0) / 10.0); }

// Its plate tells the rarity.
static void ShowValue(UISubstat& widget, float value, const std::string& rarity) {
    // A rarity outside this set gets the common plate, so a new one needs an entry here as well as
    // a look in the theme.
    static const Set<std::string> looks{"common", "rare", "epic", "legendary"};
    GameUtility::SafeText(widget._value, Percent(value) + "%");
    if (widget.Get<Panel>()) engine::Theme::Dress(widget.Object(), looks.Contains(rarity) ? rarity : "common");
}
void UISubstat::Init(const Shared<AttachmentServerData_SubStat>& data, CollectionItemRarity gearRarity) {
    _data = data;
    _rarity = gearRarity;
    _localData = data ? Database::Gear()->GetSubstatDataById(data->key) : nullptr;
    // Null data hides the widget, which is how UIAttachmentStats clears the places it has no
    // sub-stat for. The fields are set before that, so nothing of an earlier piece stays behind in
    // them.
    Object()->SetActive(data != nullptr);
    if (!data) return;
    if (auto button = Get<UIGameButton>()) button->elementId = "Gunsmith/Substat";
    GameUtility::SafeActive(_maxIndicator, data->HasMaxValue());
    // Colour and outline go back to plain because the same widget is filled again for other pieces
    // and may still carry marks set through SetColor or ToggleOutline.
    SetColor(Color::White);
    ToggleOutline(false);
    ShowValue(*this, data->value, data->rarity);
    if (_localData) GameUtility::SafeSprite(_icon, _localData->icon);
}
// In the gunsmith's recalibration it takes a coin.
void UISubstat::ShowInfo() {
    if (!_data || !_localData) return;
    if (auto sound = Database::Audio()->gearShowInfo.Get()) sound->Play(-1);
    auto gunsmith = GameUI::GetWindow<UIWindowGunsmith>()->upgradePanel();
    // A sub-stat that already has its highest value can't take a coin and falls through to the
    // plain description, even in recalibration. Otherwise the coins chosen before are dropped
    // first, and the popup gets the key of the sub-stat it is opened for.
    if (gunsmith && gunsmith->IsRecalibrateMode() && !_data->HasMaxValue()) {
        RecalibrationData::ClearCoins();
        RecalibrationData::RefreshView();
        return HoveringPopups::GunsmithCoins()->Init(_data->key)->Open(HoveringPopups::Touch(), PivotPosition::bottom);
    }
    HoveringPopups::BasicInfo()
        ->Init(_localData->Name(), _localData->GetDescription({Percent(_data->value)}))
        ->Open(HoveringPopups::Touch(), PivotPosition::bottom);
}

void UISubstat::Shuffle() {
    static constexpr const char* rarities[] = {"common", "rare", "epic", "legendary"};
    if (!_localData) return;
    // The two arrays run in the same order, so that a drawn value gets the plate of its own
    // rarity. The draw is for show: _data stays as it is, and the real result needs another Init.
    auto& levels = _localData->levels;
    const float values[] = {levels.common, levels.rare, levels.epic, levels.legendary};
    int drawn = Random::Shared().Range(0, 4);
    ShowValue(*this, values[drawn], rarities[drawn]);
    if (auto sound = Database::Audio()->craftingAdSubStatSmall.Get()) sound->Play(-1);
}
// Slower and slower. Returns how many seconds it takes.
float UISubstat::RunRecalibrationEffect(int cycles) {
    // The delays count from the call, not from the previous step, and grow as 1.1 to the power of
    // i, less 1. Three cycles shuffle at 0, 0.1 and 0.21 seconds; the glow also starts at 0.21,
    // and 0.46 is returned. With no cycles the glow starts at once and the result is 0.25.
    float last = 0;
    for (int i = 0; i < cycles; i++) Tweens::After(last = std::pow(1.1f, float(i)) - 1, this, [this] { Shuffle(); });
    Tweens::After(last, this, [this] { QuickGlow(); });
    return last + 0.25f;
}
void UISubstat::QuickGlow() {
    // The glow is optional, but the sound is played without it too.
    if (_glow) Tweens::Alpha(_glow, 1, 0.25f).From(0).ThereAndBack();
    if (auto sound = Database::Audio()->craftingAdSubStat.Get()) sound->Play(-1);
}
void UISubstat::SetColor(Color colour) { GameUtility::SafeTextColor(_value, colour); }
void UISubstat::ToggleOutline(bool active) { GameUtility::SafeActive(_outline, active); }
// A null coin hides the picture, so the same call places a coin and takes it away.
void UISubstat::ShowCoin(Ptr<Sprite> coin) {
    GameUtility::SafeActive(_coin, bool(coin));
    GameUtility::SafeSprite(_coin, coin);
}

// ---- The main numbers

// The one perk that a piece brings along.
static auto PerkOf(const AttachmentServerData& piece) {
    // The first module is read only when HasPerk agrees. Without a perk the lookup runs with 0,
    // and callers must be ready for a null module.
    return Database::Gear()->GetModule(piece.HasPerk() ? piece.attachmentData()->modules[0] : 0);
}
static Ptr<Sprite> PerkIcon(const AttachmentServerData& piece) {
    auto module = PerkOf(piece);
    return module ? Database::Sprites()->GetGearModuleIconById(ToText(module->id)) : nullptr;
}
static void ShowPerk(const Ref<Image>& image, const AttachmentServerData& piece) {
    auto icon = PerkIcon(piece);
    // Without an icon the image is hidden and keeps its old sprite, which is not seen.
    GameUtility::SafeActive(image, icon != nullptr);
    if (icon) GameUtility::SafeSprite(image, icon);
}

void UIGearMainStat::Init(const Shared<AttachmentServerData>& data, bool upgrade, bool forceHide) {
    // Null data leaves the widget as it was, including what it showed for an earlier piece.
    if (!data) return;
    bool isWeapon = data->Type() == CapoAttachmentType::WEAPON;
    int value = secondStat ? upgrade ? data->SecondStatUpgradeValue() : data->SecondStatValue()
                : upgrade ? data->MainStatUpgradeValue()
                           : data->MainStatValue();
    // The main number of a weapon is labelled as damage and that of armour as hit points;
    // secondStat swaps the two labels.
    GameUtility::SafeText(_name, Words(isWeapon != secondStat ? "dph" : "hp"));
    GameUtility::SafeText(_mainValue, ToText(value));
    GameUtility::SafeSprite(_typeIcon, secondStat ? Database::Sprites()->GetGearStatType(DisplayStatType::Damage)
                                                  : Database::Sprites()->GetGearStatType(data->Type()));
    // forceHide acts on the holder alone. The icon is still set by the next line, so it is right
    // if the holder is shown later.
    GameUtility::SafeActive(_perkIconHolder, data->HasPerk() && !forceHide);
    ShowPerk(_perkIcon, *data);
}
void UIAttachmentStats::Init(const Shared<AttachmentServerData>& serverData, bool upgradeData, bool doRealName) {
    _serverData = serverData;
    _localData = serverData->attachmentData();
    if (!_localData) return;
    // The flag adds one level for the preview of an upgrade: a piece of level 0 shows 1, or 2 with
    // the flag, and one of level 4 shows 4 or 5.
    int level = std::max(serverData->level, 1) + upgradeData;  // one that nobody owns yet begins at 1
    std::string name = _localData->Name();
    // The short form ends before the first comma. A name without a comma stays whole, because find
    // then returns npos and substr takes everything.
    GameUtility::SafeText(_name, doRealName ? name.substr(0, name.find(',')) : name);
    GameUtility::SafeText(_level, Words("level_model", level));
    if (_icon) {
        _icon->OnClear();
        _icon->SetRarity(serverData->Rarity());
        _icon->OnSetIcon(_localData->Icon());
        _icon->OnSetLevel(level);
    }
    if (_mainStat) _mainStat->Init(serverData, upgradeData);
    ShowPerk(_perkIcon, *serverData);
    GameUtility::SafeActive(newStatHeader, false);
    // Goes by the widgets, not by the data: places without a sub-stat get null and hide
    // themselves, and sub-stats beyond the last widget are not shown.
    for (int i = 0; i < _substats.Count(); i++) {
        bool isThere = i < serverData->subStats.Count();
        _substats[i]->Init(isThere ? serverData->subStats[i] : nullptr,
                           isThere ? serverData->Rarity() : CollectionItemRarity::common);
    }
}
void UIAttachmentStats::OpenOverview() { GameUI::GetWindow<UIWindowAttachmentOverview>()->Initialize(_serverData); }
// Needs an earlier Init, since the piece is used without a check.
void UIAttachmentStats::ShowPerkInfo() { _serverData->ShowPerkInfo(); }
// ---- Everything about a piece

// Damage a second, and for weapons how fast they hit.
static void ShowSecondStat(UIAttachmentInfo& panel, const AttachmentServerData& piece) {
    bool isWeapon = piece.Type() == CapoAttachmentType::WEAPON;
    auto pictures = Database::Sprites();
    // For a weapon this place shows the time between hits, so it is always there. Armour uses it
    // for damage a second and hides it when that is 0.
    GameUtility::SafeActive(panel._anotherStatHolder, isWeapon || piece.valueDPS() > 0);
    GameUtility::SafeActive(panel._anotherStatSeconds, isWeapon);
    GameUtility::SafeActive(panel._anotherStat, !isWeapon);
    GameUtility::SafeText(panel._anotherStatTitle, Words(isWeapon ? "hit_speed" : "dps"));
    GameUtility::SafeText(panel._anotherStat, ToText(piece.valueDPS()));
    if (isWeapon) {
        float pause = piece.attachmentData()->GetLevelData(piece.level).firerate;
        // At most two decimals and no trailing zeros: 0.333 becomes 0.33, and 1.50 becomes 1.5.
        GameUtility::SafeText(panel._anotherStatSeconds, Beside(Format("{0:0.##}", pause), Words("seconds_abbr"), ""));
    }
    GameUtility::SafeSprite(panel._anotherStatIcon, isWeapon ? pictures->statSpeed : pictures->statsIcon_Damage);
}
static void ShowPerk(UIAttachmentInfo& panel, const AttachmentServerData& piece) {
    bool hasPerk = piece.HasPerk();
    // The holders for having and for lacking a perk are switched as opposites, so exactly one of
    // the two is on after each call.
    GameUtility::SafeActive(panel._holderMod, hasPerk);
    GameUtility::SafeActive(panel._holderHasMod, hasPerk);
    GameUtility::SafeActive(panel._holderNoMod, !hasPerk);
    GameUtility::SafeActive(panel._modValue, hasPerk);
    ShowPerk(panel._modIcon, piece);
    if (auto perk = PerkOf(piece)) GameUtility::SafeText(panel._modName, perk->Name());
}
static void Allow(const Ref<UIGameButton>& button, bool allowed, const std::string& reason) {
    // A null button is skipped, so a panel may leave out those it has no use for. The reason is
    // passed along even when the button is allowed.
    if (button) button->SetInteractionState(allowed, allowed ? 1 : 0.5f, reason);
}
static void ShowButtons(UIAttachmentInfo& panel, const AttachmentServerData& piece) {
    Allow(panel._buttonDismantel, Player::GearDismantleUnlocked(), DismantleRewards::LockedReason());
    // The two upgrade buttons share one place in the logic: needsRecalibration picks which is
    // seen, and both get the same gunsmith check, so the visible one is right in either case.
    GameUtility::SafeActive(panel._buttonUpgrade, !piece.needsRecalibration);
    GameUtility::SafeActive(panel._buttonUpgradeRecalibrate, piece.needsRecalibration);
    for (auto& button : {panel._buttonUpgrade, panel._buttonUpgradeRecalibrate})
        Allow(button, AttachmentManager::Gunsmith() != nullptr, Words("error_gunsmith_locked"));
    Allow(panel._buttonEquip, panel.canEquip(), Words("error_cannot_assign"));
    if (panel._buttonEquip)
        GameUtility::SafeText(panel._buttonEquip->Title(),
                              Words(piece.IsAssigned() ? "action_change_weapon" : "assign"));
}
Ptr<UIAttachmentInfo> UIAttachmentInfo::InitializeAttachment(const Shared<AttachmentServerData>& serverData,
                                                             bool subStatsVisible) {
    static const Map<CapoAttachmentType, std::string> titles{{CapoAttachmentType::WEAPON, "weapon_substats"},
                                                             {CapoAttachmentType::TORSO, "torso_substats"},
                                                             {CapoAttachmentType::LEGS, "legs_substats"}};
    // Stored before the check, so ShowRenderer and canEquip see the new piece even when the rest
    // is skipped. Without a piece or its definition the widgets keep what they showed. The panel
    // itself is returned so that calls can be chained.
    _attachmentServerData = serverData;
    if (!serverData || !serverData->attachmentData()) return this;
    auto& piece = *serverData;
    ShowSecondStat(*this, piece);
    GameUtility::SafeText(_substatsTitle, Words(titles.Get(piece.Type(), "weapon_substats")));
    GameUtility::SafeActive(_holderSubstatHeader, subStatsVisible);
    GameUtility::SafeActive(_holderSubstatFields, subStatsVisible);
    // Panels with archetype stats ask for the short name, cut at the comma.
    if (_stats) _stats->Init(serverData, false, _archetypeStats != nullptr);
    if (_archetypeStats) _archetypeStats->Initialize(true, true, serverData);
    if (_archetypeBar) _archetypeBar->Initialize(serverData);
    GameUtility::SafeText(_mainStatTitle, Words(piece.Type() == CapoAttachmentType::WEAPON ? "dps" : "hitpoints"));
    GameUtility::SafeText(_mainStat, ToText(piece.MainStatValue()));
    GameUtility::SafeSprite(_statType, Database::Sprites()->GetGearStatType(piece.Type()));
    ShowPerk(*this, piece);
    ShowButtons(*this, piece);
    return this;
}
// A piece that nobody owns yet.
static std::string SlotOf(const CollectionItem& item) {
    return item.IsAttachment() ? ToText(item.attachmentType) : std::string();
}
Ptr<UIAttachmentInfo> UIAttachmentInfo::InitializeAttachment(const Shared<CollectionItem>& itemData, int level,
                                                             bool showEmptyStats) {
    // The item id is text; one that isn't a number becomes 0. The piece exists only to feed the
    // panel and is kept by it as its current piece.
    auto piece =
        New<AttachmentServerData>("", level, ParseInt(itemData->itemId).value_or(0), 0, List<int>{}, SlotOf(*itemData));
    return InitializeAttachment(piece, showEmptyStats);
}
Ptr<UIAttachmentInfo> UIAttachmentInfo::InitializeAttachment(const Shared<ChestItem>& chestItem,
                                                             const Shared<CollectionItem>& itemData) {
    auto piece = New<AttachmentServerData>(chestItem->id, chestItem->level, ParseInt(chestItem->item).value_or(0), 0,
                                           chestItem->tiers, SlotOf(*itemData));
    // Has to come before the call below, which fills the widgets from this list. Header and fields
    // are hidden when the chest item brings no sub-stats.
    piece->subStats = chestItem->subStats;
    return InitializeAttachment(piece, !piece->subStats.Empty());
}
void UIAttachmentInfo::ToggleContent(bool state) { GameUtility::SafeActive(_content, state); }
void UIAttachmentInfo::ShowRenderer() {
    GameUtility::SafeActive(_attachmentRendererHolder, true);
    // The id is given with each showing, because UIGearRender clears itself whenever it is
    // disabled.
    if (_gearRender && _attachmentServerData)
        _gearRender->SetId(ToText(_attachmentServerData->attachmentId), _attachmentServerData->Type());
}
void UIAttachmentInfo::HideRenderer() { GameUtility::SafeActive(_attachmentRendererHolder, false); }
bool UIAttachmentInfo::canEquip() const {
    // Needs a piece with a definition; ShowButtons runs only after InitializeAttachment has
    // checked both. One available hero of the fitting class is enough, and records without local
    // hero data are passed over.
    auto heroClass = _attachmentServerData->attachmentData()->compatibleCapoClass;
    return Managers::Heroes()->ServerData.Any([&](auto& record) {
        auto hero = Managers::Heroes()->GetLocalHeroData(record->id);
        return record->IsAvailable() && hero && hero->ClassType() == heroClass;
    });
}

void UIGearBonus::Init(const std::string& key, float value) {
    auto stat = Database::Gear()->GetSubstatDataById(key);
    // An unknown key is logged and leaves the widget unchanged.
    if (!stat) return Log::Debug("Substat: " + key + " is missing. Please someone check it out!");
    _icon->SetSprite(stat->icon);
    _name->SetText(stat->Name());
    _value->SetText("+" + Percent(value) + "%");
}

// ---- The stage of the upgrade effect

void UIGearPimping::OnSetItem(int id, CapoAttachmentType slot) {
    assetLoaded = false;
    // Remembered before loading starts, so that the callback can tell whether its model is still
    // wanted.
    _currentAttachmentID = id;
    if (_currentAttachment) _currentAttachment->Destroy();
    auto gear = Database::Gear()->GetGearDataById(id, slot);
    if (!gear) return;
    // Each slot has its own kind of prefab; anything that is neither legs nor torso is treated as
    // a weapon.
    auto look = slot == CapoAttachmentType::LEGS    ? gear->ArmorLegsPrefabHighPoly()
                : slot == CapoAttachmentType::TORSO ? gear->ArmorTorsoPrefabHighPoly()
                                                    : gear->WeaponPrefabUI();
    engine::AssetStore::LoadCopy(look.key, itemHolder)
        .OnDone(Bound(this, [this, id](engine::AssetHandle<SceneObject> done) {
            auto model = done.Result();
            // Loading may end after another piece was chosen. If 7 is asked for and then 9, the
            // late model of 7 is destroyed here instead of standing beside that of 9. A failed
            // load has no model and just returns.
            if (!model || id != _currentAttachmentID) return model ? model->Destroy() : void();
            _currentAttachment = model;
            model->SetLocalPosition({});
            model->SetLocalEuler({0, 0, 180});
            _currentMeshRenderer = model->GetBelow<engine::MeshRenderer>();
            if (_currentMeshRenderer) {
                auto materials = _currentMeshRenderer->materials;
                // With an empty list the current material is added first, so that the piece keeps
                // its own look beneath the effect.
                if (materials.Empty()) materials.Add(_currentMeshRenderer->Current());
                // The effect material must stay last, since Effect finds it by that position.
                materials.Add(matForEffect);
                _currentMeshRenderer->SetMaterials(materials);
            }
            // Set at the very end, when the model is placed and carries its materials. It stays
            // false after a failed or outdated load.
            assetLoaded = true;
        }));
}
static Ptr<Material> Effect(UIGearPimping& stage) {
    auto model = stage._currentMeshRenderer;
    // The last material is the effect, both after OnSetItem and after ResetOffsetAndRemoveGear,
    // where it is the only one. Null as long as no model with a renderer is there.
    return model ? model->Own(model->materials.Count() - 1) : nullptr;
}
void UIGearPimping::OnUpgrade(bool success, bool destroy) {
    IsAnimCompleted = false;
    // Kept for OnCompletedAnim, which picks the haptic by it once the animation is over.
    _success = success;
    if (anim) anim->SetTrigger(success ? "Upgrade" : "UpgradeFail");
    // The tweens of this stage have it as owner, so this also stops a reset still running; two at
    // once would both write Displacement.
    Tweens::Cancel(this);
    // Runs from 0 to 1 in two seconds, and _offset turns that part into the displacement. The
    // effect is looked up at each step, so a model that arrives midway joins in.
    Tweens::Value(0, 1, 2, [this](float part) {
        if (auto effect = Effect(*this)) effect->SetFloat("Displacement", _offset.At(part));
    }).Owner(this);
}
void UIGearPimping::OnCompletedAnim() {
    IsAnimCompleted = true;
    engine::Haptics::Play(_success ? engine::Haptic::Success : engine::Haptic::Error);
}
void UIGearPimping::ResetOffset() {
    // Stops the tween of OnUpgrade before the displacement goes from 1 back to 0 in a quarter of a
    // second. The start is fixed at 1, wherever the stopped tween stood.
    Tweens::Cancel(this);
    if (auto effect = Effect(*this)) Tweens::MaterialFloat(effect, "Displacement", 0, 0.25f).From(1).Owner(this);
}
void UIGearPimping::ResetOffsetAndRemoveGear() {
    // Dropping the other materials leaves just the effect to be seen. This comes before
    // ResetOffset, which takes its material from the list as it stands then.
    if (_currentMeshRenderer) _currentMeshRenderer->SetMaterials({matForEffect});
    ResetOffset();
}
