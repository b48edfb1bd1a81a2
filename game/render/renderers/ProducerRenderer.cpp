/*
 * Turns the stock of a producer into one visible model out of listOfVisuals, and stops the flow
 * parts and animators when it is full. Stock arrives by two ways: handler events lead to
 * ShowStock, and SetCapacityAmount is called with the numbers. Each way remembers its own last
 * index and does nothing while that index stays the same. Boost events add and remove one particle
 * copy.
 */
#include "game/render/renderers/ProducerRenderer.h"

#include "game/data/definitions/BuildingData.h"
#include "game/render/renderers/FillLevels.h"
#include "game/world/buildings/Producer.h"

FIELDS(ProducerRenderer, BASE(BuildingRenderer), _collectParticle, listOfVisuals, _gosHideWhenFull, _animStopWhenFull)

Ptr<Velmo::Producer> ProducerRenderer::_producer() const { return As<Velmo::Producer>(_environment); }

void ProducerRenderer::OnBoostBegin() {
    auto effect = BuildingData() ? _buildingData->BoostingParticle.Get() : nullptr;
    // A second start while the effect still exists adds no second copy.
    if (!_boostingParticle && effect) _boostingParticle = effect->Copy(Object());
}
void ProducerRenderer::OnBoostEnd() {
    if (_boostingParticle) _boostingParticle->Destroy();
    // Cleared so that the next boost can make a new copy.
    _boostingParticle = nullptr;
}

void ProducerRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    BuildingRenderer::OnHandlerEvent(eventType, eventData);
    if (eventType == "PRODUCER_BOOST_STARTED") return OnBoostBegin();
    if (eventType == "PRODUCER_BOOST_FINISHED") return OnBoostEnd();
    auto producer = _producer();
    bool isNew = eventType == "BUILDING_UPGRADE_FINISHED";  // it holds what the one before held
    if ((isNew || eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED") && producer)
        ShowStock(producer->capacity(), producer->maxCapacity());
}

// The fullest model is kept for a full producer.
void ProducerRenderer::ShowStock(int64_t amount, int room) {
    int count = listOfVisuals.Count();
    float share = room > 0 ? float(amount) / float(room) : 0;
    // With 4 models a share is counted in fifths: 0.25 gives ceil(1.25) - 2 = 0, 0.5 gives 1, and
    // a fifth or less gives a negative index, which shows none.
    int index = int(std::ceil(share / (1.0f / float(count + 1)))) - 2;
    // 999 of 1000 comes out as 3 of 4 models and is put back to 2. So becoming full changes the
    // index, and the return below does not skip Run.
    if (index >= count - 1 && amount < room) index = count - 2;
    if (index == lastVisualIndex) return;
    lastVisualIndex = index;
    FillLevels::ShowOnly(listOfVisuals, index);
    Run(amount < room);
}
void ProducerRenderer::SetCapacityAmount(int64_t current, int64_t max, ResourceType resource) {
    if (current == _cachedCurrentCapacity) return;
    int count = listOfVisuals.Count(), index = FillLevels::IndexOf(current, max, count);
    // Needs the amount from before, so it runs ahead of the line that overwrites the cache.
    if (FillLevels::FellByATwentieth(_cachedCurrentCapacity, current, max)) CreateResourceParticles(resource);
    _cachedCurrentCapacity = current;
    if (index == _cachedIndex) return;
    _cachedIndex = index;
    FillLevels::ShowOnly(listOfVisuals, index);
    // It works until the last model is the one shown.
    Run(index + 1 != count);
}
void ProducerRenderer::Run(bool works) {
    for (auto& part : _gosHideWhenFull) part->SetActive(works);
    for (auto& animator : _animStopWhenFull) animator->SetInt("State", works ? 1 : 0);
}

void ProducerRenderer::OnCreated() {
    BuildingRenderer::OnCreated();
    FillLevels::ShowOnly(listOfVisuals, -1);
}

// For who makes a template.
void ProducerRenderer::FixFlowGos() {
    _gosHideWhenFull.Clear();
    // A named std::function, because the lambda calls itself for the children; the root object is
    // tested too.
    std::function<void(SceneObject&)> walk = [&](SceneObject& object) {
        if (Contains(object.name, "flow")) _gosHideWhenFull.Add(&object);
        for (auto* child : object.RawChildren()) walk(*child);
    };
    walk(*Object());
}
void ProducerRenderer::FixFlowAnims() {
    _animStopWhenFull.Clear();
    for (auto* animator : Object()->GetAllBelow<Animator>(true)) _animStopWhenFull.Add(animator);
}
