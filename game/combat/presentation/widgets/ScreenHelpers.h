/*
 * Declares small helpers for screens: a fixed grid, an icon and a counter for a resource, pictures
 * played as frames, text that slides, and views of heroes. They are components: setters mostly
 * store what is wanted, and engine hooks such as OnFrame or OnEnabled carry it on. The two
 * resource widgets share UIResource and react by overriding its hooks.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/combat/sim/records/UnitTypes.h"

class Hero;
class TransformScaler;
class ValueContainer;

// Width and height count cells, not pixels, so the defaults give six places. The size of a cell
// follows from the rectangle of the grid, which is why a new screen size needs a new Repack.
class UIGridLayout : public Component {
public:
    bool _onStart = true;
    int _width = 3;
    int _height = 2;

    void Repack();
    void SetWidth(int width, bool autoRepack);
    void SetHeight(int height, bool autoRepack);
    void OnScreenSizeChanged() { Repack(); }

    void OnFirstFrame() override;
};

// Follows an amount of the home world.
class UIResource : public BaseBehaviour {
public:
    ResourceType _resourceType = ResourceType::Cash;

    // Both hooks do nothing by default, so a subclass overrides just what it shows: the icon
    // leaves this one alone, the text takes both.
    virtual void OnRestartBar() {}
    virtual void OnResourceChanged(int64_t amount) {}

    Ptr<ValueContainer> resource() const;

    void OnCreated() override;
    void OnDestroyed() override;
};

class UIResourceIcon : public UIResource {
public:
    Ref<TransformScaler> _iconScaler;

    void OnResourceChanged(int64_t amount) override;
    void OnEnabled() override;
};

class UIResourceText : public UIResource {
public:
    static constexpr float Multiplier = 1.25f;

    Ref<Label> _textResource;
    bool isShortedNumber = false;
    bool completed = false;
    int64_t targetLong = 0, previousLong = 0;
    float lerp = 0;
    bool isHomeResourceBar = false;
    float delay = 0;  // seconds

    // Replaces what is left of an earlier delay; the two are not added up.
    void EnableWaitForDelay(float delayTime) { delay = delayTime; }
    void SetValue(int64_t value);

    void OnRestartBar() override;
    void OnResourceChanged(int64_t amount) override;
    void OnFrame() override;
};

// Plays pictures one after the other.
class SimpleImageAnimation : public Component {
public:
    bool _randomize = true;
    float _renderTime = 0.03f;  // seconds
    List<Ref<Sprite>> _sprites;
    int _index = 0;
    Ref<Image> _image;
    float _timer = 0;

    Ptr<Image> image();
    int Length() const { return _sprites.Count(); }
    void SetSprite(int index);
    // Loads the timer with the full time of one picture, so a changed _renderTime counts from the
    // next reset on.
    void ResetRenderTime() { _timer = _renderTime; }

    void OnEnabled() override;
    void OnFrame() override;
};

// The same for animated avatars, with a rest after the last picture.
class SpriteSheetRunner : public Component {
public:
    bool runFrames = false;
    List<Ref<Sprite>> _frames;
    Ref<Image> _image;
    float _time = 0;
    int _frame = 0;
    int fps = 20;
    int pauseLoop = 0;  // seconds
    std::string _itemID;

    const std::string& itemID() const { return _itemID; }
    // Stores the id and nothing else. Init picks the frames by it, so the id has to be set before
    // Init.
    void SetItemID(const std::string& id) { _itemID = id; }
    void Init(const List<Ref<Sprite>>& frames);
    void OnSetParams(int fps, int pause);

    void OnFrame() override;
    void OnDestroyed() override;
};

// Scrolls its text when that is too long.
class TextSlider : public Component {
public:
    float scrollSpeed = 0;
    float scrollDelay = 0;  // seconds
    Ref<Label> _textMesh;
    Ref<UIRect> _textRect;
    Ref<ScrollView> _scrollRect;
    bool _requiresScroll = false;
    float _maxWidth = 0;
    Routine _moveCoroutine;

    void SetText(const std::string& text);
    void StartMoveCoroutine();
    void Show(float place);  // 0 is the begin of the text, 1 its end
    // A routine that runs over several frames; its handle is kept in _moveCoroutine.
    Routine Move();

    void OnCreated() override;
};

// A hero in front of a camera of its own.
class UIUnitHero : public Component {
public:
    CharacterType HeroType = CharacterType::None;
    Ref<Hero> _heroReference;
    Ref<engine::RenderTexture> _renderTextureNew;
    Ref<engine::Camera> _camera;

    void OnCreated() override;
};

// Shows what the camera of the hero collection sees.
class CapoRendererController : public Component {
public:
    Ref<RawImage> renderer;

    void CustomHide() {}

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};
