#include "game/ui/windows/UIUtils.h"

FIELDS(UIUtilsFaderOnScroll, TargetContent)
FIELDS(UIUtilsProgressOverlay::RarityEffect, rarity, holder)
FIELDS(UIUtilsProgressOverlay, ItemImage, ProgressBar, Title, Info, SeparatorLine, InfoResourceIcon, rarityEffects)
OPERATIONS(UIUtilsProgressOverlay, ForceNextItem, OnForceCompleted)

void UIUtils::CopyRectParams(Ptr<const UIRect> source, Ptr<UIRect> target) {
    target->SetPivot(source->Pivot());
    target->SetAnchors(source->AnchorMin(), source->AnchorMax());
    target->SetAnchoredPosition(source->AnchoredPosition());
    target->SetSizeDelta(source->SizeDelta());
}

void UIUtilsFaderOnScroll::OnFirstFrame() { _canvasGroup = Get<CanvasGroup>(); }
void UIUtilsFaderOnScroll::OnFrame() { _canvasGroup->SetAlpha(1 - 0.002f * TargetContent->AnchoredPosition().y); }

void UIUtilsProgressOverlay::StartProgress(Ptr<Sprite> image, float time, std::function<void()> onFinish,
                                           const std::string& title, const std::string& info) {
    UNBUILT;
}
void UIUtilsProgressOverlay::StopProgress(bool deactivate) { UNBUILT; }
void UIUtilsProgressOverlay::ShowInfo(Ptr<Sprite> image, const std::string& title, int rarity) { UNBUILT; }
void UIUtilsProgressOverlay::ForceNextItem() { UNBUILT; }
void UIUtilsProgressOverlay::OnForceCompleted() { Object()->SetActive(false); }
void UIUtilsProgressOverlay::OnFrame() { UNBUILT; }
void UIUtilsProgressOverlay::OnDisabled() {
    pendingTweens.Clear();
    tweenIsBusy = false;
}
