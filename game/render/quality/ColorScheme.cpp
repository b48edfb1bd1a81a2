/*
 * Writes a recolouring into the properties of a material and copies it from one set of properties
 * to another. Both SetColorScheme overloads end in SetColorSchemePropertyBlock, which finds its
 * properties by their place in the list of SkinProperties; CopyValues walks the same list.
 * DebugColorScheme watches two indices and dresses the renderers below its parent when either
 * changes.
 */
#include "game/render/quality/ColorScheme.h"

#include "game/core/hub/Game.h"

FIELDS(ColorScheme, BASE(DataAsset), Name, enableColorScheme, redColor, redColorIntensity, greenColor,
       greenColorIntensity, blueColor, blueColorIntensity)
FIELDS(ColorSchemeCollection, BASE(DataAsset), Name, colorSchemes)
FIELDS(DebugColorScheme, parent, currentCharacterColorScheme, characterColorSchemes, currentBuildingColorScheme,
       buildingColorSchemes)

static const std::array<int, 7>& SkinProperties() {
    // Looked up once, on first use. The order is fixed by SetColorSchemePropertyBlock: 0 is the
    // switch, 1 to 3 are the intensities and 4 to 6 the colours, each time red, green, blue. A new
    // property must be added in both places.
    static const std::array<int, 7> ids{engine::PropertyId(ColorScheme::EnableColorScheme),
                                        engine::PropertyId(ColorScheme::RColorIntensity),
                                        engine::PropertyId(ColorScheme::GColorIntensity),
                                        engine::PropertyId(ColorScheme::BColorIntensity),
                                        engine::PropertyId(ColorScheme::RColor),
                                        engine::PropertyId(ColorScheme::GColor),
                                        engine::PropertyId(ColorScheme::BColor)};
    return ids;
}

void ColorScheme::SetColorScheme(Ptr<Material> material) const { SetColorSchemePropertyBlock(*material); }
void ColorScheme::SetColorScheme(Ptr<engine::Renderer> renderer, bool debug) const {
    // A missing renderer is logged and skipped.
    if (!renderer) return Log::Error("bwall Renderer is null");
    SetColorScheme(renderer->Own());
}
void ColorScheme::SetColorSchemePropertyBlock(engine::PropertySet& materialPropertyBlock) const {
    auto& ids = SkinProperties();
    materialPropertyBlock.SetFloat(ids[0], enableColorScheme ? 1.f : 0.f);
    materialPropertyBlock.SetFloat(ids[1], redColorIntensity);
    materialPropertyBlock.SetFloat(ids[2], greenColorIntensity);
    materialPropertyBlock.SetFloat(ids[3], blueColorIntensity);
    materialPropertyBlock.SetColor(ids[4], redColor);
    materialPropertyBlock.SetColor(ids[5], greenColor);
    materialPropertyBlock.SetColor(ids[6], blueColor);
}
bool ColorScheme::IsColorSchemeSupported() { return Velmo::Game::Instance != nullptr; }
void ColorScheme::CopyColorSkin(Ptr<Material> from, Ptr<Material> to) {
    // Having the switch stands for knowing skins; without it on both sides the target stays as it
    // is.
    if (from && to && from->Has(EnableColorScheme) && to->Has(EnableColorScheme)) CopyValues(*from, *to);
}
void ColorScheme::CopyValues(const engine::PropertySet& from, engine::PropertySet& to) {
    // Numbers and colours alike go through the vector calls, so one loop copies the whole skin.
    for (int id : SkinProperties()) to.SetVector(id, from.GetVector(id));
}

// The index must be a place in the collection, with a scheme set there.
template <class Kind>
static void Dress(Ptr<SceneObject> parent, const ColorSchemeCollection& schemes, int index) {
    for (Kind* renderer : parent->GetAllBelow<Kind>()) schemes.colorSchemes[index]->SetColorScheme(renderer);
}

void DebugColorScheme::OnFrame() {
    // A change of either index dresses both groups again.
    if (currentCharacterColorScheme == _oldCharacterColorScheme &&
        currentBuildingColorScheme == _oldBuildingColorScheme)
        return;
    _oldCharacterColorScheme = currentCharacterColorScheme;
    _oldBuildingColorScheme = currentBuildingColorScheme;
    if (!parent || !characterColorSchemes || !buildingColorSchemes) return;
    // Skinned renderers are taken for characters and mesh renderers for buildings.
    Dress<engine::SkinnedRenderer>(parent, *characterColorSchemes, currentCharacterColorScheme);
    Dress<engine::MeshRenderer>(parent, *buildingColorSchemes, currentBuildingColorScheme);
}
