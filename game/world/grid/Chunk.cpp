#include "game/world/grid/Chunk.h"

#include "game/characters/scene/Character.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Environment.h"

PositionIndex PositionIndex::Direction() const {
    auto sign = [](int value) { return (value > 0) - (value < 0); };
    return {sign(horizotal), sign(vertical)};
}

bool ChunkSegment::CanStep(int from, int to) {
    if (from == Center) return IsOutline(to);
    return IsOutline(from) && (to == (from + 1) % 8 || to == (from + 7) % 8);
}
std::string ChunkSegment::GetString(int segment) {
    static const char* names[] = {"ForwardLeft", "Forward",      "ForwardRight", "Right", "BackwardRight",
                                  "Backward",    "BackwardLeft", "Left",         "Center"};
    return segment >= 0 && segment <= Center ? names[segment] : "Unknown";
}

Chunk::Chunk(Ptr<World> world, int id, const Vector3& localPosition)
    : index{id / world->maxSizeHeight(), id % world->maxSizeHeight()},
      _world(world),
      _id(id),
      _localPosition(localPosition) {
    for (int i = 0; i < 9; i++) _segments[i] = localPosition + Vector3{(i % 3 - 1) * 0.25f, 0, (1 - i / 3) * 0.25f};
}

Vector3 Chunk::worldPosition() const { return _world ? _localPosition + _world->Object()->Position() : _localPosition; }
List<Ref<Chunk>> Chunk::neighbours() const {
    return _world->GetChunks(List<int>(_neighbours.begin(), _neighbours.end()), true);
}
List<Vector3> Chunk::verts() const {
    auto corner = [&](float x, float z) { return _localPosition + Vector3{x, 0, z}; };
    return {corner(-SizeHalf, SizeHalf), corner(SizeHalf, SizeHalf), corner(SizeHalf, -SizeHalf),
            corner(-SizeHalf, -SizeHalf)};
}
Vector3 Chunk::GetSegmentLocalPosition(int index) const {
    if (index < 0 || index > 8) throw Error(Format("a cell has no part {0}", index));
    return _segments[index];
}
Vector3 Chunk::GetSegmentWorldPosition(int index) const {
    return GetSegmentLocalPosition(index) + worldPosition() - _localPosition;
}
Vector3 Chunk::randomLocalPosition() const {
    float x = Random::Shared().Value(), z = Random::Shared().Value();
    return _localPosition + Vector3{x - SizeHalf, 0, z - SizeHalf};
}
Vector3 Chunk::GetLocalPosition(float widthPercentage, float heightPercentage) const {
    return _localPosition +
           Vector3{Clamp(widthPercentage, 0.0f, 1.0f) - SizeHalf, 0, Clamp(heightPercentage, 0.0f, 1.0f) - SizeHalf};
}

bool Chunk::isRoot() const { return _environment != nullptr; }
bool Chunk::isSlave() {
    if (_parent && !_parent->isRoot()) _parent = nullptr;
    return _parent != nullptr;
}
Ptr<Velmo::Environment> Chunk::environment() const {
    auto* chunk = this;
    while (!chunk->isRoot() && chunk->_parent) chunk = chunk->_parent;
    return chunk->_environment;
}
void Chunk::SetEnvironment(Ptr<Velmo::Environment> environment) {
    _environment = environment;
    _parent = nullptr;
}
void Chunk::SetParent(Ptr<Chunk> parent) {
    _parent = parent;
    _environment = nullptr;
}
void Chunk::ClearEnvironment() {
    _environment = nullptr;
    _parent = nullptr;
}
bool Chunk::IsBlockingUnits() {
    auto occupant = environment();
    return occupant && occupant->isBuilding() &&
           !(occupant->isStealthy() || occupant->isFlag() || occupant->IsObstacle() || occupant->isDecor());
}
bool Chunk::IsOutSideBuildingArea() const {
    return index.horizotal <= 2 || index.horizotal >= _world->maxSizeWidth() - 3 || index.vertical <= 2 ||
           index.vertical >= _world->maxSizeHeight() - 3;
}

List<Ref<Character>>& Chunk::characterList() {
    _characterCollection.RemoveAll([](auto& character) { return !character; });
    return _characterCollection;
}
void Chunk::AddCharacter(Ptr<Character> character) {
    if (!character || _characterCollection.Contains(character)) return;
    _characterCollection.Add(character);
    onEvent().FireEvent("CHARACTER_ADDED", New<DataObject>("character", character));
}
void Chunk::RemoveCharacter(Ptr<Character> character) {
    if (_characterCollection.Remove(character))
        onEvent().FireEvent("CHARACTER_REMOVED", New<DataObject>("character", character));
}
Constant::Events::EventDispatcherToupleStringDataObject& Chunk::onEvent() {
    if (!_onEvent) _onEvent = New<Constant::Events::EventDispatcherToupleStringDataObject>();
    return *_onEvent;
}
void Chunk::Debug(const Color& color, float lifetime) { _world->DebugChunk(this, color, lifetime); }

bool ChunkConnection::ConnectsToWall(Ptr<Velmo::Environment> wall) const {
    return chunkA->environment() == wall || chunkB->environment() == wall;
}
