#pragma once
#include "game/Game.h"

class UIEffectRenderImage;

// Strips of pictures that slide by, one after the other; a finger holds them, and can move them.

struct ChestShopCell {
    Ref<Sprite> visual;
    std::string desc;
};
struct UpgradeCell {
    Ref<Sprite> icon;
    std::string desc, level;
    Color backColor;
};
struct WheelCell {
    Ref<Sprite> visual;
    std::string id;
    int rarity = 0;
};

// Smaller and paler the farther it is from the middle.
class PreviewCell : public ListCell {
public:
    void UpdatePosition(float position) override;
};
class ChestShopScrollViewCell : public PreviewCell {
public:
    Ref<Label> desc;
    Ref<Image> icon;

    void Show(const ChestShopCell& data);
};
class UpgradeScrollViewCell : public PreviewCell {
public:
    Ref<Label> textDesc, textLevel;
    Ref<Image> icon, iconBackground;

    void Show(const UpgradeCell& data);
};
class WheelScrollViewCell : public PreviewCell {
public:
    Ref<Image> icon;
    Ref<UIEffectRenderImage> effect;  // behind the cell in the middle
    std::string id;
    bool isKing = false;  // in the middle

    void Show(const WheelCell& data);
    void UpdatePosition(float position) override;
};

class PreviewStrip : public Component {
public:
    Ref<Carousel> scrollPositionController;
    float autoUpdateCooldown = 1;
    bool simulatingScroll = false;  // something else moves it

    void ForceUpdate();  // from the first picture on
    void OnFrame() override;

protected:
    template <class Cell, class Data>
    void Fill(const List<Data>& data) {
        autoUpdateCooldown = Pause;
        scrollPositionController->loops_ = data.Count() > 1;  // one stands by itself, without its own doubles beside it
        scrollPositionController->SetUp(data.Count(), [data](Ptr<ListCell> cell, int index) {
            if (auto* shown = dynamic_cast<Cell*>(&*cell)) shown->Show(data[index]);
        });
    }

private:
    static constexpr float Pause = 1.5f;
};
class ChestShopScrollView : public PreviewStrip {
public:
    void UpdateData(const List<ChestShopCell>& data) { Fill<ChestShopScrollViewCell>(data); }
};
class UpgradeScrollView : public PreviewStrip {
public:
    void UpdateData(const List<UpgradeCell>& data) { Fill<UpgradeScrollViewCell>(data); }
};
class WheelScrollView : public PreviewStrip {
public:
    void UpdateData(const List<WheelCell>& data) { Fill<WheelScrollViewCell>(data); }
};

// One of several steps: what it looks like, how long it takes, whether it was taken.
class SimpleScrollItem : public Component {
public:
    Ref<SceneObject> outlineSelected, completedContainer;
    Ref<Label> textDesc, textTime, textLevel;
    Ref<Image> icon, iconBackground;

    int _level = 0;

    void OnInit(const std::string& desc, int level, Ptr<Sprite> sprite, Color backColor, bool locked,
                int highlightIndex, const std::string& time, bool completed);
};

class ChestShopScene : public Component {
public:
    Ref<ChestShopScrollView> scrollView;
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
