#pragma once
#include "game/Game.h"

// One recolouring of a model: its shader mixes three colours by the channels of the texture.
class ColorScheme : public DataAsset {
public:
    std::string Name;
    bool enableColorScheme = false;
    Color redColor{1, 0, 0, 1};
    float redColorIntensity = 1;
    Color greenColor{0, 1, 0, 1};
    float greenColorIntensity = 1;
    Color blueColor{0, 0, 1, 1};
    float blueColorIntensity = 1;

    // The shader's names for them.
    static constexpr const char* EnableColorScheme = "_SwitchColorScheme";
    static constexpr const char* RColorIntensity = "_R_Color_Intensity";
    static constexpr const char* GColorIntensity = "_G_Color_Intensity";
    static constexpr const char* BColorIntensity = "_B_Color_Intensity";
    static constexpr const char* RColor = "_R_Color";
    static constexpr const char* GColor = "_G_Color";
    static constexpr const char* BColor = "_B_Color";

    void SetColorScheme(Ptr<Material> material) const;
    void SetColorScheme(Ptr<engine::Renderer> renderer, bool debug = false) const;
    void SetColorSchemePropertyBlock(engine::PropertySet& materialPropertyBlock) const;
    static bool IsColorSchemeSupported();                             // whether the hub exists
    static void CopyColorSkin(Ptr<Material> from, Ptr<Material> to);  // when both know skins
    static void CopyValues(const engine::PropertySet& from, engine::PropertySet& to);
};

// The schemes of one kind of building or character; a skin names one by its place.
class ColorSchemeCollection : public DataAsset {
public:
    std::string Name;
    List<Ref<ColorScheme>> colorSchemes;
};

// Shows schemes on a part of the scene, for who draws them.
class DebugColorScheme : public Component {
public:
    Ref<SceneObject> parent;
    int currentCharacterColorScheme = 0;
    Ref<ColorSchemeCollection> characterColorSchemes;
    int currentBuildingColorScheme = 0;
    Ref<ColorSchemeCollection> buildingColorSchemes;
    int _oldCharacterColorScheme = 0, _oldBuildingColorScheme = 0;

    void OnFrame() override;
};
