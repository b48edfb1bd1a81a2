/*
 * Turns a kind of destruction into materials and animator clips. PlayRBDAnimation asks each
 * RBDSubObject for a material that fits the kind and the quality level, then starts the Destroy
 * clip on the animators. A routine starts their Fade clip after FadeTimer seconds.
 */
#include "game/render/renderers/RBDController.h"

#include "game/render/quality/QualityLevelManager.h"
#include "game/render/renderers/VatAnimator.h"

ENUM(RBDAnimationType, Collapse, Explode, ExplodeN, ExplodeS, ExplodeW, ExplodeE)
FIELDS(RBDSubObject, SiteObject, SubObjectMeshRenderer, LitCollapseMats, LitExplodeMats, LitExplodeNMat, LitExplodeSMat,
       LitExplodeWMat, LitExplodeEMat, UnlitCollapseMats, UnlitExplodeMats, UnlitExplodeNMat, UnlitExplodeSMat,
       UnlitExplodeWMat, UnlitExplodeEMat)
FIELDS(RBDController, BASE(Component), VatAnimators, RbdSubObjects, FadeTimer)

Ptr<Material> RBDSubObject::GetMaterial(RBDAnimationType rbdAnimationType, bool unlit) const {
    auto any = [](const List<Ref<Material>>& materials) {
        // One material at random, or null from an empty list, which lets choose fall back.
        return materials.Empty() ? nullptr : materials[Random::Shared().Range(0, materials.Count())];
    };
    // The lit material is taken only if the quality allows it and there is one. Otherwise the
    // unlit one is returned, even if it is null.
    auto choose = [&](const Ref<Material>& lit, const Ref<Material>& plain) { return !unlit && lit ? lit : plain; };
    switch (rbdAnimationType) {
        case RBDAnimationType::Collapse:
            return choose(any(LitCollapseMats), any(UnlitCollapseMats));
        case RBDAnimationType::Explode:
            return choose(any(LitExplodeMats), any(UnlitExplodeMats));
        case RBDAnimationType::ExplodeN:
            return choose(LitExplodeNMat, UnlitExplodeNMat);
        case RBDAnimationType::ExplodeS:
            return choose(LitExplodeSMat, UnlitExplodeSMat);
        case RBDAnimationType::ExplodeW:
            return choose(LitExplodeWMat, UnlitExplodeWMat);
        case RBDAnimationType::ExplodeE:
            return choose(LitExplodeEMat, UnlitExplodeEMat);
    }
    // Reached only by a value outside the enum.
    return nullptr;
}

void RBDController::PlayRBDAnimation(RBDAnimationType rbdAnimationType) {
    Log::Info("PlayRBDAnimation: " + ToText(rbdAnimationType));
    bool unlit = QualityLevelManager::IsUnlit();
    for (auto& pieces : RbdSubObjects)
        Guard("the pieces of a building", [&] {
            pieces->SubObjectMeshRenderer->SetMaterial(pieces->GetMaterial(rbdAnimationType, unlit));
            // Set after the material is replaced, so that it applies to the new one.
            pieces->SubObjectMeshRenderer->Own()->SetFloat("_B_autoPlayback", 0);
        });
    for (auto& animator : VatAnimators) animator->PlayAnimation("Destroy");
    // Without this, a second call 3 seconds after the first would fade after 2 seconds instead of
    // 5, by the routine still waiting.
    fadeRoutine.Stop();
    if (!VatAnimators.Empty()) fadeRoutine = StartRoutine(FadeLater());
}
Routine RBDController::FadeLater() {
    co_await Seconds(FadeTimer);
    for (auto& animator : VatAnimators) animator->PlayAnimation("Fade");
}
