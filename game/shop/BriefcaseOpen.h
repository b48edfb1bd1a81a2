#pragma once
#include "game/economy/rewards/ChestItem.h"

class IntTextValue;

class BriefcaseOpen : public Component {
public:
    Ref<SceneObject> holderEffectCommon, holderEffectRare, holderEffectEpic, holderEffectLegendary;
    Ref<Animator> animController;
    Ref<Camera> cameraBriefcase;
    Ref<engine::SkinnedRenderer> holderBriefcaseModel;
    Ref<Material> holderBriefcaseMaterial;
    Ref<SceneObject> audioSourceSpecial;
    ChestType currentChestType = ChestType::None;
    bool continueOpen = false;
    float timeTension = 0;  // seconds
    bool tensionAllowed = false;

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
    void OrientationChangeEventRaised();
    void OnSetCorrectBriefcase(const std::string& mesh, Ptr<Texture> texture);
    void OnTapBriefcase(ChestType rareType, bool nextLevel);
    void OnOpenBriefcase();
    void OnChangeEffect(ChestType effect, bool changeSound);
    void OnCompletedBriefcaseOpen();
    void OnStopAudio() {}
    void OnSetCameraZoom(bool reset) {}
    void OnActivateCardsInside() {}
    void AudioBriefcaseOpen() {}
    void AudioBriefcaseUnlock_1() {}
    void AudioBriefcaseUnlock_2() {}
    void AudioBriefcaseDrop() {}
    void AudioBriefcaseTap() {}
    void AudioBriefcaseWhoosh_1() {}
    void AudioBriefcaseWhoosh_2() {}
};

class CardInfoBase : public Component {};

class CardInfoCards : public CardInfoBase {
public:
    Ref<Image> Card;
    Ref<IntTextValue> cardsAmountText;

    void Initialize(bool shouldShow, int cardAmount, Ptr<Sprite> cardVisual);
};
class CardInfoCashPack : public CardInfoBase {
public:
    Ref<IntTextValue> cashPackAmount;

    void Initialize(bool shouldShow, int amount);
};
class CardInfoDefault : public CardInfoBase {
public:
    Ref<IntTextValue> defaultText;
    Ref<SceneObject> CashIcon, GemIcon;

    void Initialize(bool shouldShow, const std::string& text, bool showGem, bool showCash);
};
class CardInfoProgress : public CardInfoBase {
public:
    Ref<Label> progressText;
    Ref<SceneObject> UpgradeCard, UpgradeAvailableText;
    Ref<Image> UpgradeBackground;

    void Initialize(bool shouldShow, Color backColor, int current, int max);
};

class CardsHelper : public Component {
public:
    Vector3 FingerPos, Position4to3, Position3to2, IphoneXPosition;
    Ref<SceneObject> TapToOpenFinger, AspectRatioPivotPoint;

    void Initialize();
    void ShowFinger();
    void HideFinger();
};
class CaseHelper : public Component {
public:
    bool ShouldShow = false, isHidingarrow = false;
    float waitingTime = 1;
    Ref<SceneObject> TapToOpenText, TapToOpenFinger;
    Ref<CanvasGroup> tutorialGroup;

    void OnFrame() override;
    void OnInitialize();
    void OnClick();
    void OnLastClick();
};
