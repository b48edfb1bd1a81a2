#pragma once
#include "engine/content/AssetHandle.h"
#include "game/Game.h"

class AttachmentData;
class CapoLevelRendererHighPoly;
class CharacterData;
class UIGameButton;
enum class CapoAttachmentType;

// Dresses any hero in any gear of its class, to see how it looks.
class DressingRoom : public Component {
public:
    Ref<Image> _background, _foreground;
    Ref<UIGameButton> _hero, _torso, _legs, _weapons;  // samples; their copies stand beside them
    Ref<SceneObject> _loadedCharacter;

    void Dress(Ptr<CharacterData> hero);
    void Wear(Ptr<AttachmentData> gear);

    void OnFirstFrame() override;
    void OnDestroyed() override;

private:
    void Show(Ptr<CharacterData> hero, Ptr<SceneObject> model);
    void List(Ptr<CharacterData> hero, Ptr<UIGameButton> sample, CapoAttachmentType slot);

    engine::AssetHandle<SceneObject> load_;
};
