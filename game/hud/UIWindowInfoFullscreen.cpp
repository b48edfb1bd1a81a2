/*
 * Shows a title, up to two texts and a large picture over the whole screen. The window opens
 * first, then Init fills in the texts at once and starts loading the picture, which appears when
 * it is ready. The load handle is kept until OnClose releases it.
 */
#include "game/hud/UIWindowInfoFullscreen.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/ui/localization/Words.h"

FIELDS(UIInfoFullscreenView, BASE(UIView), title, description, description2, background)

void UIInfoFullscreenView::Init(const std::string& titleKey, const std::string& descriptionKey,
                                const std::string& description2Key, const std::string& imageId) {
    // An empty key empties the label, so no text of an earlier use remains.
    auto show = [](Ptr<Label> label, const std::string& key) { label->SetText(key.empty() ? "" : Words(key)); };
    title->SetText(Words(titleKey));
    show(description, descriptionKey);
    show(description2, description2Key);
    // Transparent until the picture is there; if loading fails, it stays so.
    background->SetColor(Color::Black.WithAlpha(0));
    _backgroundLoadOp = Database::Sprites()->GetLargeGraphicsAsset(imageId).Load();
    _backgroundLoadOp.OnDone([view = Ref(this)](engine::AnyAssetHandle loaded) {
        // The load can outlast the view, so the view is tested before it is touched.
        if (!view || !loaded.Succeeded()) return;
        view->background->SetSprite(As<Sprite>(loaded.AnyResult()));
        view->background->SetColor(Color::White);
    });
}

void UIInfoFullscreenView::OnClose() {
    UIView::OnClose();
    if (_backgroundLoadOp.IsValid()) _backgroundLoadOp.Release();
}

FIELDS(UIWindowInfoFullscreen, BASE(UIWindow))

UIWindowInfoFullscreen::UIWindowInfoFullscreen() {
    viewAssetPath = "ui/hud/UIInfoFullscreenView";
    _showResouceBar = false;
}

void UIWindowInfoFullscreen::Open(const std::string& title, const std::string& description,
                                  const std::string& description2, const std::string& imageId) {
    // Opening comes first, because Init needs the view.
    Open();
    if (auto shown = ViewInstance<UIInfoFullscreenView>()) shown->Init(title, description, description2, imageId);
}
