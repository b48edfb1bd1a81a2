#pragma once
#include "game/Game.h"

class CsBuilding;
enum class ProgressStyleType;

// Three segments that fill one after the other.
class MegaFillbarCreditsToPelleran : public Component {
public:
    List<int> values{0, 0, 0};
    bool useCustomValues = false;
    List<Ref<Image>> Fillers;
    float FillAmount = 0;

    void SetFillbarPercentage(float amount);
    void SetValues(int a, int b, int c);
};

// A bar whose colour follows its width; in a battle it can follow a building's health.
class AnotherFillbar : public Component {
public:
    Ref<UIRect> fillerParent;
    Ref<Image> fillerColor;
    float min = 0, max = 0;  // widths
    float current = 0;
    Color FullColorMain = Color::White, MinColorMain = Color::White;
    float _cachedCurrent = 0;
    Ptr<CsBuilding> building = nullptr;

    void Set();

    void OnFrame() override;
};

// The round end of one step of an event's bar.
class CustomBarNode : public Component {
public:
    Ref<Image> buttonFront, buttonBack, buttonGradient;
    Ref<Label> buttonText;
    Ref<SceneObject> glowBackground;
    ProgressStyleType progressStyleBase{11};  // gold

    void OnSetDefault(ProgressStyleType style);
    void OnSetColor(ProgressStyleType style);
    void OnSetSize(float scale) { Object()->SetLocalScale(scale); }
    void OnManageGlow(bool visible);
    void OnSetText(const std::string& text) { buttonText->SetText(text); }
};

// A bar along a drawn line.
class LineRenderProgressBar : public Component {
public:
    List<List<Vector2>> listLines;  // five points each
    Ref<UIRect> rectNode, rectMask;

    void OnSetValues(float percent, int lineIndex);
    void OnSetCompleted();
    void OnSetEmpty();
    Vector3 OnGetProgressNodeVec() const;

private:
    Vector2 OnGetNodePosition(int lineIndex, float percent) const;
};
