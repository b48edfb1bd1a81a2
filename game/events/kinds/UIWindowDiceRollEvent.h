#pragma once
#include "game/ui/windows/UIWindow.h"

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
    int currentPosition = 0;  // 1 to 10
    Shared<UIWindowDiceRollEvent_DiceRollEventMetaBonus> bonus;
    int totalCards = 0;
    int rolls = 0;
};
struct UIWindowDiceRollEvent_DiceRollResponse {
    Shared<UIWindowDiceRollEvent_DiceRollEventMeta> meta;  // after the roll
    int value = 0;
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

    UIWindowDiceRollEvent() { viewAssetPath = "ui/events/UIDiceRollEventView"; }
    Shared<EventDataModels_Event> Data() const { return _data; }
    Shared<UIWindowDiceRollEvent_DiceRollEventMeta> Metadata() const { return _metadata; }
    void Init(const Shared<EventDataModels_Event>& data);
    void Open() override;
    void UpdateMeta(const Shared<UIWindowDiceRollEvent_DiceRollEventMeta>& newmeta) { _metadata = newmeta; }
    void RemoveBonusGameFromData();
};

class UIDiceRollEventView : public UIView {
public:
    List<Ref<DiceSceneRewardPlaceholder>> Placeholders;  // the ten places
    Ref<SceneObject> _bonusGameTemplate, _doublePrizeTemplate, _freeSpinsTemplate, _prizeTemplate;
    Ref<LuckyArcadeMiniGame> MiniGame;
    Ref<UIGameButton> rollButton, extraRollButton;
    Ref<Label> rollPrice, rollFree, _goldRollPrice;
    Ref<SimpleUITimer> _endTime;
    Ref<SceneObject> GoldenOverlay;
    Ref<Image> GridColorBase;
    Color GridColorNormal, GridColorGolden;
    List<Ref<engine::Renderer>> DiceMeshes;
    Ref<Material> DiceMatNormal, DiceMatGolden;
    Ref<Image> SpecialWeaponImage;
    Ref<SceneObject> holderArmorCard, holderNotArmorCard;
    Ref<Global_Item> _itemIcon;
    Ref<Label> _itemName, middleText;
    Ref<Animator> IntroAnimator;
    Ref<SceneObject> ClickBlocker, DefaultDice, RollingDice;
    Ref<Animator> rollingDiceAnimator;
    Ref<CanvasGroup> wrapper;
    Shared<CollectionItem> SpecialItem;
    bool rollCompleted = true;
    bool isRolling = false;
    bool didAClassicRoll = true;
    int totalProgressIndex = 0;
    Shared<UIWindowDiceRollEvent_DiceRollResponse> _tempResponse;
    Json _tempJson;
    int currentLetterIndex = 0;
    Routine lastType;

    int RollPrice() const;
    int DoubleRollPrice() const;
    void Init(const Shared<EventDataModels_Event>& data, bool withAnimations);
    void OnRoll();
    void OnGoldenRoll();
    void RollResponse(const HandledNetworkResponse& response);
    Routine OnRollRoutine(int rolledNumber, int oldPosition);
    void OnRollEnded();
    void SetRollBtn();
    void CheckForRollLimits();
    void UpdateMetadata(bool isActive, const Shared<DiceRollEventData_BonusCard>& newCard);
    void Refresh(const Json& json, bool ignoreRefresh);
    void Refresh() { SetRollBtn(); }
    Routine BonusCasinoGame();
    void OnShowAnimations();
    void OnIntroFinished();
    void ShowInfo();
    void OnDoTheMagic();
    void HandleExternalInput(int receivedKeyCode);
    void TypeSomething(const std::string& text, float speed);
    void SetGraphics(bool isGolden);
    void OnClickedOnSpecialWeaponInfo();
    void DoRollAnimation();
    void ResumeGame();
    void DiceRollTest();
    void DefaultDiceTest();
    void TestBonusGame();

    void OnClose() override;
};
