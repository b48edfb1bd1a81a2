#pragma once
#include "game/render/input/DetectMultiTouch_UI.h"

class CharacterData;
class UIGameButton;
class UIUnit;

// Trains one kind of unit: one by a tap, more and more while it is held. Units are added and paid here at once; the
// server hears of a hold when it ends.
class UIElementRecruitItem : public Component, public IPressAndHoldUI {
public:
    static constexpr float interval = 0.12f;  // seconds between two units of a hold

    Ref<CharacterData> assignedData;
    Ref<Label> CashPriceText, FlowersPriceText;
    Ref<UIGameButton> buttonUse;
    Ref<Image> cashParent1;
    Ref<UIUnit> _unitIcon;
    Ref<SceneObject> holderResearching, holderPrice, holderLevel, holderLock, tutorialGlow;
    List<Ref<Image>> _allImageComponents;
    float intervalSpeedup = 0;
    bool isHolding = false;
    float recruitTimer = 0;
    int server_Amount = 0;  // of the present hold

    void Initialize(Ptr<CharacterData> charData);
    void RefreshData();
    void Refresh();
    void ToggleGrayscale(bool state);
    bool CanPurchaseAnotherUnit(bool& resourceIsMissing);
    bool IsHolding() const { return isHolding; }
    void SetIsHolding(bool value);
    void OnFinishRecruit();
    void OnPayForUnit();
    void OnOfferToGetResources();
    void OnInfo();

    void StartHold() override;
    void StopHold() override;
    void Click() override;
    int GetId() const override;
    void OnCreated() override;
    void OnFrame() override;
};

// The grid of them, padded with empty cells.
class UIRecruitListItems : public Component {
public:
    Ref<SceneObject> ItemEmptyTemplate;
    Ref<UIElementRecruitItem> ItemTemplate;
    Ref<SceneObject> listParent;
    List<Ref<UIElementRecruitItem>> allUnitsPossibleToRecruit;

    void Refresh();
    void Clear();
    void OnEnabled() override;
    void OnDisabled() override;
};
