/*
 * Fades a full-screen image to black or to clear by animating its colour. A second Fader destroys
 * its own object and leaves the first in charge.
 */
#include "game/core/runtime/Fader.h"

#include "engine/motion/Tween.h"
#include "game/render/camera/SimpleCamera.h"

FIELDS(Fader, fadeGraphic)

Ref<Fader> Fader::instance;

void Fader::OnCreated() {
    if (instance && instance != this) {
        Object()->Destroy();
        return;
    }
    instance = this;
    Scenes::Keep(Object());
}

static engine::Tween FadeTo(Ptr<Image> graphic, const Color& color, float time) {
    // Stops a fade still under way, or two would set the colour in turn. The new one starts from
    // the colour reached so far.
    Tweens::Cancel(graphic);
    return Tweens::Value(graphic->GetColor(), color, time, [graphic](const Color& step) { graphic->SetColor(step); })
        .Owner(graphic);
}

void Fader::FadeOut(float time) {
    FadeTo(fadeGraphic, Color::Black, time).OnComplete([this] { isFadedOut = true; });
}

void Fader::FadeIn(float time, bool doLoadZoom, std::function<void()> onComplete) {
    isFadedOut = false;
    FadeTo(fadeGraphic, Color::Clear, time).OnComplete([doLoadZoom, onComplete] {
        if (doLoadZoom && SimpleCamera::Instance) SimpleCamera::Instance->DoLoadZoom();
        if (onComplete) onComplete();
    });
}
