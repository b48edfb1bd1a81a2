#include "game/render/renderers/ProducerRenderer.h"

FIELDS(ProducerRenderer, BASE(BuildingRenderer), _collectParticle, listOfVisuals, _gosHideWhenFull, _animStopWhenFull)

void ProducerRenderer::OnBoostBegin() { UNBUILT; }
void ProducerRenderer::OnBoostEnd() { UNBUILT; }
Ptr<Velmo::Producer> ProducerRenderer::_producer() const { return UNBUILT; }
void ProducerRenderer::FixFlowGos() { UNBUILT; }
void ProducerRenderer::FixFlowAnims() { UNBUILT; }
void ProducerRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void ProducerRenderer::SetCapacityAmount(int64_t current, int64_t max, ResourceType resource) { UNBUILT; }
