#pragma once
#include "game/Game.h"

class IntTextValue;
struct CollectionItem;

// ---- What stands below a prize while it appears: one of these, each hidden where it says nothing.

class CardInfoCards : public Component {  // several of them
public:
    Ref<Image> Card;
    Ref<IntTextValue> cardsAmountText;

    void Initialize(bool shouldShow, int cardAmount = 0, Ptr<Sprite> cardVisual = nullptr);
};
class CardInfoCashPack : public Component {  // how much a pack holds
public:
    Ref<IntTextValue> cashPackAmount;

    void Initialize(bool shouldShow, int64_t amount = 0);
};
class CardInfoDefault : public Component {  // a number, or words
public:
    Ref<IntTextValue> defaultText;
    Ref<SceneObject> CashIcon, GemIcon;

    void Initialize(bool shouldShow, const std::string& text = "", bool showGem = false, bool showCash = false);
};
class CardInfoProgress : public Component {  // how many there are of what the next step needs
public:
    Ref<Label> progressText;
    Ref<SceneObject> UpgradeAvailableText;
    Ref<Slider> UpgradeBackground;

    void Initialize(bool shouldShow, int current = 0, int max = 1);
};

class CardInfos : public Component {
public:
    Ref<CardInfoCards> cards;
    Ref<CardInfoCashPack> cashPack;
    Ref<CardInfoDefault> words;
    Ref<CardInfoProgress> progress;

    void Show(const CollectionItem& item, int amount);
};

// A finger that points at a prize, for who doesn't know yet that each tells about itself.
class CardsHelper : public Component {
public:
    Ref<SceneObject> TapToOpenFinger;
    Ref<CanvasGroup> group;

    void ShowFinger(Ptr<SceneObject> card);
    void HideFinger();

    static bool IsKnown();
    static void Learn();  // the player pressed one
};
