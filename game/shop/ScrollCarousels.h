/*
 * Declares three parallel sets of types for strips of preview pictures: chests, upgrades and the
 * wheel. In each set a scene refers to a scroll view, the scroll view to a carousel, and a cell
 * takes the data of one picture through UpdateContent and its place through UpdatePosition. The
 * sets share no base class of their own, so a change meant for all three has to be made in each.
 */
#pragma once
#include "game/Game.h"

struct ChestShopCell {
    Ref<Sprite> visual;
    std::string desc;
};
struct UpgradeCell {
    Ref<Sprite> icon;
    std::string desc, level;
    // White is the neutral tint, so data without a colour of its own leaves a background as it was
    // drawn.
    Color backColor = Color::White;
};
struct WheelCell {
    Ref<Sprite> visual;
    std::string id;
    // The wheel brings a texture for its effect with each picture, which is why the cell below
    // shows it in a RawImage and not an Image.
    Ref<Texture> effectTexture;
};

class ChestShopScrollViewCell : public Component {
public:
    Ref<Animator> animator;
    Ref<Label> desc;
    Ref<Image> icon;

    void UpdateContent(const ChestShopCell& data);
    void UpdatePosition(float position);
    void OnForceChildOrder();
};
class UpgradeScrollViewCell : public Component {
public:
    Ref<Animator> animator;
    Ref<Label> textDesc, textLevel;
    Ref<Image> icon, iconBackground;

    void UpdateContent(const UpgradeCell& data);
    void UpdatePosition(float position);
    void OnForceChildOrder();
};
class WheelScrollViewCell : public Component {
public:
    Ref<Animator> animator;
    Ref<Image> icon;
    Ref<RawImage> effect;

    std::string id;
    // Kept per cell beside isKing, and 0 until a position has been stored.
    float lastPosition = 0;
    bool isKing = false;  // in the middle

    void UpdateContent(const WheelCell& data);
    void UpdatePosition(float position);
};

class ChestShopScrollView : public Component {
public:
    Ref<Carousel> scrollPositionController;
    bool canUpdateAutoWheel = false;
    // Starts above zero, so a new strip has some time left on the count.
    float autoUpdateCooldown = 1;

    void OnFrame() override;
    void UpdateData(const List<ChestShopCell>& data);
    void ForceUpdate();
};
class UpgradeScrollView : public Component {
public:
    Ref<Carousel> scrollPositionController;
    bool canUpdateAutoWheel = false;
    float autoUpdateCooldown = 1;

    void OnFrame() override;
    void UpdateData(const List<UpgradeCell>& data);
};
class WheelScrollView : public Component {
public:
    Ref<Carousel> scrollPositionController;
    bool canUpdateAutoWheel = false;
    float autoUpdateCooldown = 1;
    // Only the wheel has this flag.
    bool simulatingScroll = false;

    void OnFrame() override;
    void UpdateData(const List<WheelCell>& data);
    void ForceUpdate();
};

class ChestShopScene : public Component {
public:
    Ref<ChestShopScrollView> scrollView;

    // False until set, so a scene that has no data yet can be told from one with an empty list.
    bool didInitData = false;

    void OnInitChestPreviewItems(const List<ChestShopCell>& dataToShow);
    void OnForceUpdate();
};
class UpgradeScene : public Component {
public:
    Ref<UpgradeScrollView> scrollView;

    void OnInitPreviewItems(const List<UpgradeCell>& list);
};
class WheelScene : public Component {
public:
    Ref<WheelScrollView> scrollView;

    void OnInitWheelPreviewItems(const List<WheelCell>& list);
    void OnForceUpdate();
};

// Adds nothing to Component, but is a type of its own that an object can carry and code can look
// for.
class ChestWindowItem : public Component {};

class SimpleScrollItem : public Component {
public:
    int _level = 0;
    Ref<SceneObject> outlineSelected;
    Ref<Label> textDesc, textTime, textLevel;
    Ref<Image> icon, iconBackground;
    Ref<SceneObject> completedContainer;

    // The level comes in as text, while _level is a number.
    void OnInit(const std::string& desc, const std::string& level, Ptr<Sprite> sprite, Color backColor, bool locked,
                int highlightIndex, const std::string& time, bool completed);
};
