#pragma once
#include "game/Game.h"

class BuildingData;
class CharacterData;
struct PowerContainer;

// The player's power, which the server computes. It is also a currency, and flies in when an action earns some.
class PowerLevelManager : public Component {
public:
    List<Ref<Label>> _subscribedTexts;
    bool canRefreshNormally = true;  // false while a delayed refresh is pending
    int64_t TotalPower = 0;

    void SetTotalPower(int64_t value);  // writes it, and the player's entry in the family
    void Initialize(const Shared<PowerContainer>& power);
    void OnHardSetByServer(int64_t newPower);
    void AddPlayerPower(int64_t power, Ptr<SceneObject> source);  // the total stays: the server raises it
    void AddPlayerPower(Ptr<CharacterData> charData, int level, Ptr<SceneObject> source);
    void AddPlayerPower(Ptr<BuildingData> buildingData, int level, Ptr<SceneObject> source) {}
    void RemovePlayerPower(int64_t power, bool withoutRefresh);
    void Refresh();
    void Refresh(float delay);  // real seconds
    void SubscribeText(Ptr<Label> powerText);
    void UnsubscribeText(Ptr<Label> powerText);
    void RunAnimation(int64_t amount, Ptr<SceneObject> source);  // icons fly from there to the top bar
    void OnRefreshValues(bool instant, bool skip);
};
