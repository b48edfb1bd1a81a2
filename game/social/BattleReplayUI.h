#pragma once
#include "game/combat/sim/records/UnitRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/ui/hud/WorldBaseUI.h"

class CombatRating;
class UIElementRecruitItem;
class UIUnit;
struct BattleReplayVillageDataJson;
namespace BattleReplay {
class BattleReplayResource;
class BattleReplayTimeScale;
class BattleReplayUser;
}  // namespace BattleReplay

// One kind of unit of the attacker's army, and how many are still to come.
class UIBattleReplayUnit : public Component {
public:
    Ref<Label> amount;
    CharacterInfo characterInfo;
    Ref<UIElementRecruitItem> element;
    bool hero = false;
    Shared<HeroInstanceInfo> heroInstanceInfo;
    Ref<UIUnit> unit;
    int usage = 0;

    int Id() const { return hero ? heroInstanceInfo->id : characterInfo.id; }
    int Level() const { return hero ? heroInstanceInfo->level : characterInfo.level; }
    bool Donated() const;
    int Amount() const { return (hero ? 1 : characterInfo.amount) - usage; }
    void Refresh();
    void OnFirstFrame() override;
    void OnDestroyed() override;
};

// The display while a reported battle is shown again.
class BattleReplayUI : public WorldBaseUI {
public:
    Ref<Animator> animator;
    Shared<BattleReplayVillageDataJson> data;
    Ref<CombatRating> combatRating;
    Ref<Label> totalDamage;
    List<Ref<BattleReplay::BattleReplayUser>> users;  // twice the defender, twice the attacker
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
    void TogglePause(bool pause) {}
    void OnStartMatch();
    void OnRatingUpdated();
    void OnEnabled() override;
    void OnDisabled() override;
};
