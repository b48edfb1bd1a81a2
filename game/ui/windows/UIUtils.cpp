/*
 * Copies layouts, pales a head by scroll position, and runs an overlay with two modes.
 * StartProgress fills the bar frame by frame and calls an action at the end, while ShowInfo
 * presents one result with an animation and queues those that arrive meanwhile. Both modes use the
 * same image, title and canvas group, so each first cancels a running item animation. When that
 * animation ends by itself, ShowNext takes the next result from the queue; if none follows, the
 * delay counted in OnFrame fades the overlay away.
 */
#include "game/ui/windows/UIUtils.h"

#include "engine/motion/Particles.h"
#include "game/account/Audio.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"

FIELDS(UIUtilsFaderOnScroll, TargetContent)
FIELDS(UIUtilsProgressOverlay::RarityEffect, rarity, holder)
FIELDS(UIUtilsProgressOverlay, ItemImage, ProgressBar, Title, Info, SeparatorLine, InfoResourceIcon, rarityEffects)
OPERATIONS(UIUtilsProgressOverlay, ForceNextItem, OnForceCompleted)

void UIUtils::CopyRectParams(Ptr<const UIRect> source, Ptr<UIRect> target) {
    // Only the layout is copied; parent, scale and rotation of the target stay as they are.
    target->SetPivot(source->Pivot());
    target->SetAnchors(source->AnchorMin(), source->AnchorMax());
    target->SetAnchoredPosition(source->AnchoredPosition());
    target->SetSizeDelta(source->SizeDelta());
}

void UIUtilsFaderOnScroll::OnFirstFrame() { _canvasGroup = Get<CanvasGroup>(); }
// The head is opaque at 0, half visible at 250 and gone at 500 units of scroll.
void UIUtilsFaderOnScroll::OnFrame() { _canvasGroup->SetAlpha(1 - 0.002f * TargetContent->AnchoredPosition().y); }

static void FadeTo(UIUtilsProgressOverlay& overlay, float alpha) {
    auto group = overlay.Object()->Need<CanvasGroup>();
    // An older fade to 0 must not go on, as its end would switch off an overlay that has just been
    // shown again.
    Tweens::Cancel(overlay.Object());
    auto fade = Tweens::Alpha(group, alpha, 0.25f).Unscaled();
    if (alpha == 0) fade.OnComplete([&overlay] { overlay.Object()->SetActive(false); });
}

void UIUtilsProgressOverlay::StopAnimation() {
    // A cancelled sequence can leave the image at any size up to 1.4, hence the reset.
    _animationSequence.Cancel();
    ItemImage->Object()->SetLocalScale(1);
}

void UIUtilsProgressOverlay::ShowText(const std::string& text) {
    // A trailing dollar sign marks a price: "250$" shows 250 in the cash colour beside the icon,
    // moved 25 to the left. Other text is shown whole in the level colour.
    bool isPrice = text.ends_with('$');
    auto colors = Database::Colors();
    Info->SetColor(isPrice ? colors->resourceCash : colors->levelColor);
    InfoResourceIcon->SetActive(isPrice);
    Info->Rect()->SetAnchoredX(isPrice ? -25 : 0);
    Info->SetText(isPrice ? text.substr(0, text.size() - 1) : text);
}

void UIUtilsProgressOverlay::StartProgress(Ptr<Sprite> image, float time, std::function<void()> onFinish,
                                           const std::string& title, const std::string& info) {
    StopAnimation();
    pendingTweens.Clear();
    // The cancelled sequence no longer calls ShowNext, so without this reset later results would
    // wait in the queue.
    tweenIsBusy = false;
    Object()->Need<CanvasGroup>()->SetAlpha(0);
    FadeTo(*this, 1);
    ItemImage->SetSprite(image);
    _onFinishAction = std::move(onFinish);
    // The share of the bar filled in a second: 4 seconds give 0.25. The lower limit avoids a
    // division by zero.
    _step = 1 / std::max(time, 0.001f);
    Title->SetText(title);
    ShowText(info);
    Info->Object()->SetActive(true);
    SeparatorLine->SetActive(true);
    Object()->SetActive(true);
    // Switches off a closing delay left by an earlier ShowInfo.
    _closeDelay = -10;
}
void UIUtilsProgressOverlay::StopProgress(bool deactivate) {
    // A step above 0 means progress is running; otherwise nothing changes, and no fade starts even
    // if deactivate is set.
    if (_step <= 0) return;
    _step = 0;
    ProgressBar->SetFill(0);
    ItemImage->Object()->SetLocalScale(1);
    if (deactivate) FadeTo(*this, 0);
}

void UIUtilsProgressOverlay::ShowInfo(Ptr<Sprite> image, const std::string& title, int rarity) {
    if (tweenIsBusy) {
        pendingTweens.Add({image, title, rarity});
        return;
    }
    tweenIsBusy = true;
    StopAnimation();
    Tweens::Cancel(Object());  // it may be fading away
    Object()->Need<CanvasGroup>()->SetAlpha(1);
    ItemImage->SetSprite(image);
    Title->SetText(title);
    Info->Object()->SetActive(false);
    SeparatorLine->SetActive(false);
    Object()->SetActive(true);
    // Longer than the sequence of 0.15 + 0.1 + 1.5 = 1.75 seconds, so a queued result takes over
    // before the overlay fades.
    _closeDelay = 2;
    Celebrate(rarity);
    _animationSequence = Tweens::Sequence()
                             .Append(Tweens::Scale(ItemImage->Object(), 1.4f, 0.15f))
                             .Append(Tweens::Scale(ItemImage->Object(), 1.1f, 0.1f))
                             .Append(Tweens::Scale(ItemImage->Object(), 1, 1.5f))
                             .Unscaled()
                             .Owner(this)
                             .OnComplete([this] { ShowNext(); });
}
void UIUtilsProgressOverlay::Celebrate(int rarity) {
    for (auto& effect : rarityEffects) {
        if (effect.rarity != rarity || !effect.holder) continue;
        for (auto* particles : effect.holder->GetAllBelow<engine::ParticleSystem>()) particles->Play();
        break;
    }
    auto sounds = Database::Audio();
    Ref<AudioData> found[] = {sounds->CollectableCommon, sounds->CollectableRare, sounds->CollectableEpic,
                              sounds->CollectableLegendary};
    // The range test guards the array index; another rarity just stays silent.
    if (rarity >= 0 && rarity <= 3 && found[rarity]) found[rarity]->Play(-1);
}
void UIUtilsProgressOverlay::ShowNext() {
    // Cleared before ShowInfo, which would otherwise put the result back into the queue.
    tweenIsBusy = false;
    if (pendingTweens.Empty()) return;
    TweenSequnce next = pendingTweens[0];
    pendingTweens.RemoveAt(0);
    ShowInfo(next.icon, next.message, next.rarity);
}
void UIUtilsProgressOverlay::ForceNextItem() {
    if (pendingTweens.Empty()) return OnForceCompleted();
    // The sequence is cancelled first, so its end can't skip a further result.
    StopAnimation();
    ShowNext();
}
void UIUtilsProgressOverlay::OnForceCompleted() { Object()->SetActive(false); }
void UIUtilsProgressOverlay::OnFrame() {
    if (_step > 0) {
        ProgressBar->SetFill(ProgressBar->Fill() + _step * Time::Delta());
        ItemImage->Object()->SetLocalScale(1 + 0.15f * ProgressBar->Fill());
        if (ProgressBar->Fill() > 0.99f) {
            // Stopped before the action runs, so a new StartProgress made by the action isn't
            // undone. The action is copied because that call replaces the member.
            StopProgress(false);
            if (auto done = _onFinishAction) done();  // it may begin anew
        }
    }
    // At -10 the first test returns without counting. From 2 the delay runs down, and the first
    // value below 0 starts the fade once.
    if (_closeDelay <= -1 || (_closeDelay -= Time::Delta()) >= 0) return;
    _closeDelay = -10;
    FadeTo(*this, 0);
}
void UIUtilsProgressOverlay::OnDisabled() {
    // Results still waiting are dropped when the overlay is switched off.
    pendingTweens.Clear();
    tweenIsBusy = false;
}
