#include "game/render/quality/ColorScheme.h"

FIELDS(ColorScheme, BASE(DataAsset), Name, enableColorScheme, redColor, redColorIntensity, greenColor,
       greenColorIntensity, blueColor, blueColorIntensity)
FIELDS(ColorSchemeCollection, BASE(DataAsset), Name, colorSchemes)
FIELDS(DebugColorScheme, BASE(Component), parent, currentCharacterColorScheme, characterColorSchemes,
       currentBuildingColorScheme, buildingColorSchemes)

void ColorScheme::SetColorScheme(Ptr<Material> material) const { UNBUILT; }
void ColorScheme::SetColorScheme(Ptr<engine::Renderer> renderer, bool debug) const { UNBUILT; }
void ColorScheme::SetColorSchemePropertyBlock(engine::PropertySet& materialPropertyBlock) const { UNBUILT; }
bool ColorScheme::IsColorSchemeSupported() { return UNBUILT; }
void ColorScheme::CopyColorSkin(Ptr<Material> from, Ptr<Material> to) { UNBUILT; }

void DebugColorScheme::OnFrame() { UNBUILT; }
