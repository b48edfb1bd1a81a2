/*
 * Declares a slot of waiting buildings and the two looks it switches between. The queue of ids is
 * what counts; the labels, the picture and initBuilding only show it.
 */
#pragma once
#include "game/Game.h"

class UIImageLoader;
namespace Tweens::Plugins {
class TweenScale;
}
namespace Velmo {
class Building;
}

struct CardSelectionSettings {
    Color background = Color::White;
    Color outline = Color::White;
    Color text = Color::White;
};

// The buildings of one kind and level that wait in the layout editor's list.
class BuilderBuildingSlot : public Component {
public:
    Ref<UIRect> rendererRect;
    Ref<Label> textLevel, textAmount;
    Ref<UIImageLoader> imageLoader;
    Ref<Tweens::Plugins::TweenScale> tween;
    CardSelectionSettings selectedState, deselectedState;
    Ref<Graphic> background, outline;
    Ref<Label> text;
    Ref<SceneObject> unitSelectedOutline;
    List<std::string> listOfHashes;  // the first is placed next
    // Found by the first id given to OnInit and kept for level and picture, even after that id has
    // left the queue.
    Ref<Velmo::Building> initBuilding;
    bool isClicked = false;
    int amountWantToPlace = 0;  // in a wall that is drawn
    // Told true or false on a click, and true when a drag starts; may be empty.
    std::function<void(bool)> callbackSelected;

    int BuildingID() const;
    int BuildingLVL() const;
    int BuildingAmount() const { return listOfHashes.Count(); }
    void OnInit(const std::string& _hashID, std::function<void(bool)> callbackSelected);
    void OnAddBuilding(const std::string& hashID);
    void OnUpdateAmount();
    void OnUpdateAmountState();
    void OnClick();
    void Select();
    void Deselect();
    void OnPlaceInMap();
    void OnPlaceInMapByDrag();
    void OnPlaceInMapWithChunkID(int chunkID);
    // The three flags narrow or widen the result independently of each other.
    List<Velmo::Building*> GetBuildings(bool onlyBattle, bool includeDecor, bool forceBroken) const;
    Ptr<Velmo::Building> GetBuilding(const std::string& uniqueId, bool includeDecor, bool forceBroken) const;

    void OnCreated() override;
};
