/*
 * Keeps the interface of a day and night cycle while its methods change nothing: those without a
 * result have empty bodies, and the time requests answer false. Nothing in the class sets
 * _isNight, so IsDay stays true unless other code writes that public field.
 */
#pragma once
#include "game/Game.h"

// Day and night. Over this land the sun always shines: whoever asks for a change gets none.
class DayCycleManager : public Component {
public:
    struct MaterialAssets {
        List<Ref<Material>> materials;
        engine::AssetRef<Texture> dayTexture, nightTexture;
        bool alternative = false;
        engine::AssetRef<Texture> alternativeDayTexture, alternativenNightTexture;
    };

    inline static Lasting<Event<Color, float>> ColorChangeEvent;
    inline static Lasting<Event<>> TextureChangeEvent;

    List<Shared<MaterialAssets>> materialAssetList;
    List<Ref<Material>> _materials;
    Gradient _color;
    float _time = 0;
    int _transitionDuration = 0;                                     // seconds
    Map<std::string, engine::AssetHandle<Texture>> _asyncOpHandles;  // by asset key
    bool _isNight = false, _nightAllowed = false;
    int _textureChanges = 0;

    bool IsDay() const { return !_isNight; }
    void Init() {}
    void Refresh(bool instant) {}
    void GoTo(float to, float from, float time) {}
    // False tells the caller that the time was not taken over, whatever values it passes.
    bool SetTime(float timeScale, bool ignore) { return false; }
    bool SetTimeValidation(float timeScale) { return false; }
    void ForceWinter() {}
    void ClearLoadedTextures() {}
    void SetMaterialParams(Ptr<Texture> texture, const List<Ref<Material>>& materials) {}
};
