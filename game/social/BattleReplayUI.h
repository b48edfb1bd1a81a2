#pragma once
#include "game/combat/sim/records/UnitRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/ui/hud/WorldBaseUI.h"

class CharacterData;
class CombatRating;
class UIUnit;
struct BattleReplayVillageDataJson;
struct MiniCharInfo;
namespace BattleReplay {
class BattleReplayResource;
class BattleReplayTimeScale;
class BattleReplayUser;
}  // namespace BattleReplay

// One kind of unit of the attacker's army, and how many are still to come.
class UIBattleReplayUnit : public Component {
public:
    Ref<Label> amount;
    Ref<UIUnit> unit;
    CharacterInfo characterInfo;
    Ref<CharacterData> data;
    int usage = 0;

    int Amount() const { return characterInfo.amount - usage; }
    void Show(const CharacterInfo& troops);
    void RefreshAmount();
    void OnButtonInfo();
};

// The display while a battle of the log is shown again.
class BattleReplayUI : public WorldBaseUI {
public:
    Ref<CanvasGroup> opening;  // who fights whom: before it begins, and at its end
    Shared<BattleReplayVillageDataJson> data;
    Ref<CombatRating> combatRating;
    Ref<Label> totalDamage;
    List<Ref<BattleReplay::BattleReplayUser>> users;  // the defender's, then as many of the attacker
    Ref<BattleReplay::BattleReplayResource> availableResource, lootResource;
    Ref<BattleReplay::BattleReplayTimeScale> replay;
    Ref<Label> troopAmount;
    Ref<SceneObject> troopLayout;
    Ref<UIBattleReplayUnit> troopTemplate;
    int _troopAvailable = 0, _troopUsage = 0;

    void Initialize();
    void SetBattleData();
    void SetWorldTempalte(const WorldSettingsData& settings);
    void Play();
    void OnReturnHome();
    void GoOn();  // while it stands still nothing can be loaded
    void TogglePause(bool pause) {}
    void OnStartMatch();
    void OnRatingUpdated();
    void OnUnitUsed(const MiniCharInfo& used);
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void AddTroops(const CharacterInfo& troops);
    void RefreshAmount();
    void ShowOpening(bool shown);

    List<Ref<UIBattleReplayUnit>> _troops;
    Shared<BattleReplayVillageDataJson> introduced_;  // whose sides the player has seen
};
