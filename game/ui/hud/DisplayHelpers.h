#pragma once
#include "game/ui/hud/UIGameBase.h"

class CollectionItem;
class InventoryItemVisual;

// Fills an item tile by the kind of its item.
class InventoryItemDisplayComponent : public Component {
public:
    Ref<InventoryItemVisual> inventoryVisual;
    Shared<CollectionItem> assignedData;
    Ref<RawImage> rarityEffect;

    Ptr<InventoryItemDisplayComponent> Initialize(const Shared<CollectionItem>& data, int amountOfItems,
                                                  const std::string& serverID = "", bool doCountAnimation = false,
                                                  int level = 0);
};

// Texts that rise over a place of the world.
class UIInfoUtils : public Component {
public:
    Ref<SceneObject> FloatingTextPrefab;
    Ref<engine::Camera> camera;

    static Ptr<UIInfoUtils> Current();
    static void ShowFloatingText(const std::string& text, const Vector3& position, const Color& color);

private:
    static Ref<UIInfoUtils> instance;
};

// The sign over something that needs the player.
class WarningMarker : public Component {
public:
    Ref<engine::Animator> warningAnimation;
    Ref<SceneObject> toggleParent;

    void SetState(bool show);
};

// Covers what isn't open yet and says why.
class UILocked : public Component {
public:
    Ref<Label> _info;

    void Show(const std::string& info);
    void Hide();
};

// A short banner that goes by itself.
class UIMessage : public UIGameBase {
public:
    Ref<Label> messageText;

    void Initialize(const std::string& message, const Color& color, float delayTime);
};

// The mascot that guides through the first steps.
class Panda : public Component {
public:
    static Ref<Panda> current;

    Ref<SceneObject> pandaObj, followPoint, shadow;
    Ref<engine::Animator> pandaAnimator;

    void Wave();
    void Appear();
    void WalkOff();
    void ChangeIdle();

    void OnCreated() override;
    void OnFrame() override;

private:
    void Play(const char* name);
};

// Spreads a second picture over a graphic, whatever its shape.
class UIUV2Create : public engine::UIPart {
public:
    bool customSize = true;
    float x = 200, y = 200;
    bool uv1 = false;
    bool xRandomOffset = false, yRandomOffset = false;
    float randX = 0, randY = 0;

    void ModifyMesh(CustomGraphic::Triangles& mesh) const;

    void OnEnabled() override;
};

// The square that chooses a part of a picture: dragged in the middle it moves, at its handles it grows.
class AvatarGridCenter : public Component, public DragBegin, public Dragging {
public:
    Ref<UIRect> image, grid;
    Vector2 position;

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
};

class AvatarGridHorizontal : public Component, public DragBegin, public Dragging {
public:
    int factor = 1;  // -1 on the other side
    Ref<UIRect> image, grid;
    Vector3 gridPosition;
    Vector2 position, size;

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
};

class AvatarGridVertical : public Component, public DragBegin, public Dragging {
public:
    int factor = 1;
    Ref<UIRect> image, grid;
    Vector3 gridPosition;
    Vector2 position, size;

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
};

// An image that is drawn outside its mask.
class InvertedMask : public Image {
public:
    InvertedMask() { outsideMask_ = true; }
};
