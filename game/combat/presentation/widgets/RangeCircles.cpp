#include "game/combat/presentation/widgets/RangeCircles.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"

FIELDS(GameRangeRenderer, _content, _scaler, _min, _max, rotatable120Angle)
FIELDS(TargettingRadius, fieldScaler, rotater)

void GameRangeRenderer::Toggle(bool flag) { UNBUILT; }
void GameRangeRenderer::SetRange(float minRange, float maxRange, Ptr<Velmo::Building> building) { UNBUILT; }
void GameRangeRenderer::ChangeRange(float minRange, float maxRange, Ptr<Velmo::Building> building) { UNBUILT; }
void GameRangeRenderer::SetCustomRangeForAirSweeper(float range, int state) { UNBUILT; }
void GameRangeRenderer::SetColor(const std::string& colorName) { UNBUILT; }
void TargettingRadius::Initialize(float radius, float time, const Vector3& position) { UNBUILT; }
void TargettingRadius::Clear() { UNBUILT; }
