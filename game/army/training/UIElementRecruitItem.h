#pragma once
#include "game/army/training/HoldRhythm.h"
#include "game/render/input/DetectMultiTouch_UI.h"

class CharacterData;
class UIGameButton;
class UIUnit;

// Trains one kind of unit: one by a tap, more and more while it is held. Units are added and paid here at once; the
// server hears of a hold when it ends.
class UIElementRecruitItem : public Component, public IPressAndHoldUI {
public:
    Ref<CharacterData> assignedData;
    Ref<Label> unitName, FlowersPriceText, textLock;
    Ref<UIGameButton> buttonUse;
    Ref<UIUnit> _unitIcon;
    Ref<SceneObject> holderResearching, holderPrice, holderLock;
    HoldRhythm rhythm;
    bool isHolding = false;
    int server_Amount = 0;  // of the present hold

    void Initialize(Ptr<CharacterData> charData);
    void RefreshData();
    bool CanPurchaseAnotherUnit(bool& resourceIsMissing) const;
    bool IsHolding() const { return isHolding; }
    void SetIsHolding(bool value);
    void OnInfo();

    void StartHold() override;
    void StopHold() override;
    void Click() override;
    int GetId() const override;
    void OnFrame() override;
    void OnDisabled() override { StopHold(); }

private:
    bool Train();  // one unit, paid; false when that can't be now
    void OfferResources();
    void ShowAvailability();
};

// The grid of them: first what the factories train first, then empty cells until it looks full.
class UIRecruitListItems : public Component {
public:
    static constexpr int Cells = 16;

    Ref<SceneObject> ItemEmptyTemplate;
    Ref<UIElementRecruitItem> ItemTemplate;
    Ref<SceneObject> listParent;
    List<Ref<UIElementRecruitItem>> allUnitsPossibleToRecruit;

    void Refresh();
    void OnEnabled() override;
    void OnDisabled() override;
};
