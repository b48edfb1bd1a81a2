#include "game/shop/BriefcaseOpen.h"

FIELDS(BriefcaseOpen, holderEffectCommon, holderEffectRare, holderEffectEpic, holderEffectLegendary, animController,
       cameraBriefcase, holderBriefcaseModel, holderBriefcaseMaterial, audioSourceSpecial, currentChestType,
       continueOpen, timeTension, tensionAllowed)
OPERATIONS(BriefcaseOpen, OnStopAudio, OnSetCameraZoom, OnActivateCardsInside, OnOpenBriefcase,
           OnCompletedBriefcaseOpen)
FIELDS(CardInfoBase)
FIELDS(CardInfoCards, BASE(CardInfoBase), Card, cardsAmountText)
FIELDS(CardInfoCashPack, BASE(CardInfoBase), cashPackAmount)
FIELDS(CardInfoDefault, BASE(CardInfoBase), defaultText, CashIcon, GemIcon)
FIELDS(CardInfoProgress, BASE(CardInfoBase), progressText, UpgradeCard, UpgradeAvailableText, UpgradeBackground)
FIELDS(CardsHelper, FingerPos, Position4to3, Position3to2, IphoneXPosition, TapToOpenFinger, AspectRatioPivotPoint)
OPERATIONS(CardsHelper, ShowFinger)
FIELDS(CaseHelper, ShouldShow, isHidingarrow, waitingTime, TapToOpenText, TapToOpenFinger, tutorialGroup)
OPERATIONS(CaseHelper, OnInitialize, OnClick, OnLastClick)

void BriefcaseOpen::OnEnabled() { UNBUILT; }
void BriefcaseOpen::OnDisabled() { UNBUILT; }
void BriefcaseOpen::OnFrame() { UNBUILT; }
void BriefcaseOpen::OrientationChangeEventRaised() { UNBUILT; }
void BriefcaseOpen::OnSetCorrectBriefcase(const std::string& mesh, Ptr<Texture> texture) { UNBUILT; }
void BriefcaseOpen::OnTapBriefcase(ChestType rareType, bool nextLevel) { UNBUILT; }
void BriefcaseOpen::OnOpenBriefcase() { UNBUILT; }
void BriefcaseOpen::OnChangeEffect(ChestType effect, bool changeSound) { UNBUILT; }
void BriefcaseOpen::OnCompletedBriefcaseOpen() { UNBUILT; }

void CardInfoCards::Initialize(bool shouldShow, int cardAmount, Ptr<Sprite> cardVisual) { UNBUILT; }

void CardInfoCashPack::Initialize(bool shouldShow, int amount) { UNBUILT; }

void CardInfoDefault::Initialize(bool shouldShow, const std::string& text, bool showGem, bool showCash) { UNBUILT; }

void CardInfoProgress::Initialize(bool shouldShow, Color backColor, int current, int max) { UNBUILT; }

void CardsHelper::Initialize() { UNBUILT; }
void CardsHelper::ShowFinger() { UNBUILT; }
void CardsHelper::HideFinger() { UNBUILT; }

void CaseHelper::OnFrame() { UNBUILT; }
void CaseHelper::OnInitialize() { UNBUILT; }
void CaseHelper::OnClick() { UNBUILT; }
void CaseHelper::OnLastClick() { UNBUILT; }
