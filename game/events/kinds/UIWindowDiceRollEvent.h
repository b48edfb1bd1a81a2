/*
 * Holds the state and the controls of a board event played with dice. The window keeps the event
 * and the player's progress, while the view keeps the widgets of the board and the answer to the
 * roll being shown. Progress is passed about as a shared pointer and replaced as a whole, so
 * whoever kept the earlier pointer still sees the earlier state.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class AudioData;
class AudioDatabase;
class DiceRollEventData;
class DiceSceneRewardPlaceholder;
class Global_Item;
class LuckyArcadeMiniGame;
class SimpleUITimer;
class UIGameButton;
struct CollectionItem;
struct DiceRollEventData_BonusCard;
struct DiceRollEventData_DiceRollItemReward;
struct EventDataModels_Event;
struct HandledNetworkResponse;

struct UIWindowDiceRollEvent_DiceRollEventMetaBonus {
    bool active = false;  // to be played before the next roll
    std::string startedAt;
    List<Shared<DiceRollEventData_BonusCard>> cards;  // drawn so far
};
struct UIWindowDiceRollEvent_DiceRollEventMeta {
    // Counts from 1 while list indexes count from 0, so in a list of the ten places position 10 is
    // index 9.
    int currentPosition = 0;  // 1 to 10
    // Starts out null, so it has to be tested before its cards are read.
    Shared<UIWindowDiceRollEvent_DiceRollEventMetaBonus> bonus;
    int totalCards = 0;
    int rolls = 0;
};
struct UIWindowDiceRollEvent_DiceRollResponse {
    Shared<UIWindowDiceRollEvent_DiceRollEventMeta> meta;  // after the roll
    int value = 0;
    // Both start out null, and a response filled without one of them leaves it so.
    Shared<DiceRollEventData_DiceRollItemReward> item, bonusItem;
};

// A token moves by dice over a ring of ten prizes. The server has rolled; the screen shows it.
class UIWindowDiceRollEvent : public UIWindow {
public:
    using DiceRollEventMeta = UIWindowDiceRollEvent_DiceRollEventMeta;
    using DiceRollEventMetaBonus = UIWindowDiceRollEvent_DiceRollEventMetaBonus;
    using DiceRollResponse = UIWindowDiceRollEvent_DiceRollResponse;

    Shared<EventDataModels_Event> _data;
    Shared<UIWindowDiceRollEvent_DiceRollEventMeta> _metadata;
    bool hasNewInit = false;

    // Both settings are made at construction, so they hold before the first Open.
    UIWindowDiceRollEvent() {
        viewAssetPath = "ui/events/UIDiceRollEventView";
        _showResouceBar = false;
    }
    Shared<EventDataModels_Event> Data() const { return _data; }
    Shared<UIWindowDiceRollEvent_DiceRollEventMeta> Metadata() const { return _metadata; }
    void Init(const Shared<EventDataModels_Event>& data);
    void Open() override;
    void RefreshForChanges() override;
    // Swaps the pointer and nothing more. It neither merges with the old state nor redraws the
    // view, so newmeta has to be complete, bonus included.
    void UpdateMeta(const Shared<UIWindowDiceRollEvent_DiceRollEventMeta>& newmeta) { _metadata = newmeta; }
    void AddBonusCard(const Shared<DiceRollEventData_BonusCard>& card);
    void RemoveBonusGameFromData();
};

class UIDiceRollEventView : public UIView {
public:
    List<Ref<DiceSceneRewardPlaceholder>> Placeholders;  // the ten places
    Ref<LuckyArcadeMiniGame> MiniGame;
    Ref<UIGameButton> rollButton, extraRollButton;
    Ref<SceneObject> _paysTicket, _paysSapphires;  // on the button
    Ref<Label> rollPrice, rollFree, _goldRollPrice, _tickets;
    Ref<SimpleUITimer> _endTime;
    Ref<Image> GridColorBase, _die;
    List<Ref<Sprite>> _faces;
    Color GridColorNormal, GridColorGolden;
    Ref<Global_Item> _itemIcon;
    Ref<Label> _itemName, middleText;
    Ref<SceneObject> ClickBlocker, _board;
    Shared<CollectionItem> SpecialItem;
    // This flag and isRolling start as opposites: no roll is outstanding and none is moving.
    bool rollCompleted = true;
    bool isRolling = false;
    int totalProgressIndex = 0;
    Shared<UIWindowDiceRollEvent_DiceRollResponse> _tempResponse;  // until its prize was shown
    Json _tempJson;
    Routine lastType, rolling;

    int RollPrice() const;
    int DoubleRollPrice() const;
    void Init(const Shared<EventDataModels_Event>& data, bool withAnimations);
    void OnRoll();
    void OnGoldenRoll();
    void RollResponse(HandledNetworkResponse& response);
    // The old place comes in beside the number rolled, as the new one follows from the two: on a
    // ring of ten, a 5 from place 8 ends on place 3.
    Routine OnRollRoutine(int rolledNumber, int oldPosition);
    void OnRollEnded();
    void SetRollBtn();
    void CheckForRollLimits();
    Routine BonusCasinoGame();
    void OnShowAnimations();
    void OnIntroFinished();
    void ShowInfo();
    void TypeSomething(const std::string& text, float speed);
    void SetGraphics(bool isGolden);
    void OnClickedOnSpecialWeaponInfo();
    // Takes a pointer to a member of AudioDatabase, so a caller names a sound without fetching the
    // database itself.
    static void PlaySound(Ref<AudioData> AudioDatabase::*sound);

    void OnClose() override;
    void OnFrame() override;

private:
    void Roll(bool isGolden);
    void TakePrize(Ptr<SceneObject> from);
    // Takes its text by value, unlike TypeSomething: a routine that runs on after the call needs a
    // string of its own, or the reference would dangle.
    Routine Type(std::string text, float speed);
    Routine TumbleDie(int face);
};
