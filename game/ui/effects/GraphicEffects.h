#pragma once
#include "game/Game.h"

class EffectRenderer;
class ObjectRenderer;
class UIImageLoader;

// Fades a group of graphics, frame by frame.
class GraphicFader : public BaseBehaviour {
public:
    bool _fadeBackgroundDifferent = false;  // "[image]background" stays a little transparent
    float _alpha = 1, _maxAlpha = 1;
    bool _disableOnZero = true;
    float _speed = 1;  // a second
    List<Ref<Graphic>> _graphics;
    float _targetAlpha = 0;

    void FadeAlpha(float target);
    void FadeAlpha(float current, float target);
    void SetAlpha(float alpha, bool forced = false);

    void OnDestroyed() override;

private:
    void Advance();
    void Apply(float alpha);
    void Rest();
};

// Greys out an element, by material.
class UIGrayScale : public Component {
public:
    List<Ref<Graphic>> _graphics;
    List<Ref<SceneObject>> _objGrayScales;  // shown only while it is grey
    Ref<RawImage> _customImageColorCharGrayScale;
    Ref<UIImageLoader> _imageLoader;

    void SetGrayscale(bool gray);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void TakePicture(Ptr<Texture> picture);
};

// Greys out texts and images, by colour.
class UIGrayScaleHandler : public Component {
public:
    List<Ref<SceneObject>> _objGrayScales;
    List<Color> colorNormal;

    void SetGraySacle(bool gray);

    void OnCreated() override;
};

// Shows an effect that is drawn elsewhere: the glow behind a rare item.
class UIEffectRenderImage : public Component {
public:
    enum class ResultType { texture = 0, material = 1 };
    enum class Type { Dynamic = 0, Static = 1 };

    ResultType resultType = ResultType::texture;
    std::string resultMaterialId;  // empty: "_BaseMap"
    Type _type = Type::Dynamic;
    int type = 0;
    Shared<EffectRenderer> _effectRenderer;

    bool IsStatic() const { return _type == Type::Static; }
    void SetRarityEffect(int rarity);
    void SetEffectRenderType(int effectType) { type = effectType; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    Routine Attach();
    void Show(Ptr<Texture> texture, bool wasReleased);
    Ptr<CanvasGroup> Group();
};

enum class RenderImageType { CapoAttachment = 0, building = 4, voduve = 5 };

// Shows a thing that a camera of its own films: the guide who speaks.
class UIRenderImage : public Component {
public:
    RenderImageType renderType = RenderImageType::CapoAttachment;
    Ref<::RawImage> _rawImage;

    Ptr<::RawImage> RawImage() const { return _rawImage; }
    Ptr<engine::Camera> renderCamera() const;
    Ptr<ObjectRenderer> objectRenderer() const;
    void OverrideType(RenderImageType type) { renderType = type; }
    void ClearTargetTexture();
    void OnStateChanged(RenderImageType type, bool on, Ptr<Texture> texture);

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Show(Ptr<Texture> texture);
};

class UIRendererEventTrigger : public Component, public PointerDown, public Dragging {
public:
    Ref<UIRenderImage> rendImage;

    Ptr<UIRenderImage> RendImage() const;

    void OnPointerDown(PointerEvent& event) override {}
    void OnDrag(PointerEvent& event) override {}
};

// A plain rectangle of one colour.
class SimpleGraphic : public CustomGraphic {
public:
    void Fill(Triangles& triangles) override;
};

// Its colour at one side, which fades out towards the other: what scrolls comes out of it.
class EdgeFade : public CustomGraphic {
public:
    EdgeFade() { touchTarget_ = false; }
    void Fill(Triangles& triangles) override;

    bool atRight = false;
};

class UIconColorTemplate : public Component {
public:
    int index = 0;

    Ptr<UIconColorTemplate> Initialize(const Color& color, int index);
    void OnClick() {}
};

// Named sets of colours for the same images.
class CustomColors : public Component {
public:
    struct ColorToIndex {
        std::string id;
        List<Color> listOfColors;
    };
    List<Ref<Image>> listOfImages;
    List<ColorToIndex> listOfChanges;

    void OnSetColors(const std::string& id);
};
