/*
 * Shows a hero's model and puts chosen gear on it. The first frame makes a button for each hero;
 * pressing one starts a load in Dress, and Show runs when the load is done, colours the room and
 * fills the three gear lists. A press in those lists goes to Wear, which works on the model last
 * shown. load_ holds the current request and is released before the next one and on destruction.
 */
#include "game/gear/ui/DressingRoom.h"

#include "engine/content/AssetStore.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/render/ui/RenderComponents.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(DressingRoom, _background, _foreground, _hero, _torso, _legs, _weapons)

static Ptr<UIGameButton> Add(Ptr<UIGameButton> sample, Ptr<Sprite> picture, std::function<void()> press) {
    // The copy goes under the sample's parent and must be switched on, since the samples are kept
    // off.
    auto button = SceneObject::CopyOf(sample, sample->Object()->Parent());
    button->Object()->SetActive(true);
    if (auto icon = button->Object()->GetBelow<Image>()) icon->SetSprite(picture);
    button->OnClicked.Add([press = std::move(press)](Ptr<UIGameButton>) { press(); });
    return button;
}
static void Clear(Ptr<UIGameButton> sample) {
    // Only active children go, so the switched-off sample survives; nothing else that should last
    // may be active under that parent. Counting down keeps the remaining indexes valid if a child
    // leaves the list at once.
    auto parent = sample->Object()->Parent();
    for (int i = parent->ChildCount() - 1; i >= 0; i--)
        if (parent->Child(i)->IsSelfActive()) parent->Child(i)->Destroy();
}

void DressingRoom::OnFirstFrame() {
    for (auto& sample : {_hero, _torso, _legs, _weapons}) sample->Object()->SetActive(false);
    for (auto& hero : Database::Characters()->GetHeroList())
        Add(_hero, hero->_iconHeadToCeiling, [this, hero] { Dress(hero); });
}
void DressingRoom::OnDestroyed() { load_.Release(); }

void DressingRoom::Dress(Ptr<CharacterData> hero) {
    load_.Release();
    if (_loadedCharacter) _loadedCharacter->Destroy();
    load_ = engine::AssetStore::LoadCopy(hero->PrefabHighPoly().key, Object());
    load_.OnDone(Bound(this, [this, hero = Ref<CharacterData>(hero)](engine::AssetHandle<SceneObject> done) {
        Show(hero, done.Result());
    }));
}
void DressingRoom::Show(Ptr<CharacterData> hero, Ptr<SceneObject> model) {
    // Without a model the colours and gear lists of the hero before stay as they are.
    if (!model) return;
    _loadedCharacter = model;
    model->SetActive(true);
    model->SetLocalScale(2);
    model->Get<CapoLevelRendererHighPoly>()->Initialize(hero, LodQualityEnum::High);
    GameUtility::SafeImgColor(_background, hero->unitColor);
    GameUtility::SafeImgColor(_foreground, hero->unitColorHighlight);
    for (auto [sample, slot] : {std::pair(_weapons, CapoAttachmentType::WEAPON),
                                {_torso, CapoAttachmentType::TORSO},
                                {_legs, CapoAttachmentType::LEGS}})
        List(hero, sample, slot);
}
void DressingRoom::List(Ptr<CharacterData> hero, Ptr<UIGameButton> sample, CapoAttachmentType slot) {
    Clear(sample);
    // Torso and legs share the armour table, so the slot is checked along with the hero's class.
    auto& all = slot == CapoAttachmentType::WEAPON ? Database::Weapons()->Data() : Database::Armor()->Data();
    for (auto& [id, gear] : all)
        if (gear->compatibleCapoClass == hero->ClassType() && gear->AttachmentType() == slot)
            Add(sample, gear->Icon(), [this, gear = gear] { Wear(gear); });
}
void DressingRoom::Wear(Ptr<AttachmentData> gear) {
    auto hero = _loadedCharacter ? _loadedCharacter->Get<CapoLevelRendererHighPoly>() : nullptr;
    if (!hero) return;
    switch (gear->AttachmentType()) {
        case CapoAttachmentType::WEAPON:
            hero->SetWeaponPrefab(gear, false);
            hero->SetAnim_UI_Weapon(true);
            // Weapons leave here without OnChangeArmor; torso and legs go on to it.
            return hero->SetAnim_UI_SpecialWeapon(gear->SpecWeaponType());
        case CapoAttachmentType::TORSO:
            hero->SetArmorBody(gear);
            break;
        default:
            hero->SetArmorLegs(gear);
    }
    hero->OnChangeArmor(gear->AttachmentType());
}
