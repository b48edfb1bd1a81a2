#pragma once
#include "game/Game.h"

class Character;
class World;
namespace Velmo {
class Environment;
}

// A cell's place: h grows toward -z, v toward +x.
struct PositionIndex {
    int horizotal = 0;
    int vertical = 0;

    bool operator==(const PositionIndex&) const = default;
    PositionIndex operator+(PositionIndex other) const {
        return {horizotal + other.horizotal, vertical + other.vertical};
    }
    PositionIndex operator-(PositionIndex other) const {
        return {horizotal - other.horizotal, vertical - other.vertical};
    }
    PositionIndex Direction() const;  // -1, 0 or 1 on each axis
};

// The nine parts of a cell: a ring of corners (even) and sides (odd), and the centre.
struct ChunkSegment {
    static constexpr int None = -1;
    static constexpr int ForwardLeft = 0;
    static constexpr int Forward = 1;
    static constexpr int ForwardRight = 2;
    static constexpr int Right = 3;
    static constexpr int BackwardRight = 4;
    static constexpr int Backward = 5;
    static constexpr int BackwardLeft = 6;
    static constexpr int Left = 7;
    static constexpr int Center = 8;

    static bool IsOutline(int segment) { return segment >= 0 && segment <= 7; }
    static bool IsCorner(int segment) { return IsOutline(segment) && segment % 2 == 0; }
    static bool IsSide(int segment) { return IsOutline(segment) && segment % 2 == 1; }
    static bool CanStep(int from, int to);
    static std::string GetString(int segment);
};

// One cell of a world's grid. It is free, the root of a placed object's footprint, or a slave of such a root.
class Chunk : public Referable {
public:
    static constexpr float Size = 1;
    static constexpr float SizeHalf = 0.5f;
    static constexpr float Diagonal = 1.4142135f;

    PositionIndex index;
    Ref<World> _world;
    int _id = 0;
    std::array<int, 9> _neighbours{};  // cell indexes, -1 beyond the grid; the cell itself in the middle
    Vector3 _localPosition;
    std::array<Vector3, 9> _segments;
    Ref<Velmo::Environment> _environment;
    Ref<Chunk> _parent;
    List<Ref<Character>> _characterCollection;
    Shared<Constant::Events::EventDispatcherToupleStringDataObject> _onEvent;

    Chunk() = default;
    Chunk(Ptr<World> world, int id, const Vector3& localPosition);

    Ptr<World> world() const { return _world; }
    int id() const { return _id; }
    const Vector3& localPosition() const { return _localPosition; }
    Vector3 worldPosition() const;
    PositionIndex Index() const { return index; }
    void SetIndex(PositionIndex value) { index = value; }
    Vector3 IndexVector() const { return {float(index.horizotal), 0, float(index.vertical)}; }
    void SetNeighbours(const std::array<int, 9>& neighbours) { _neighbours = neighbours; }
    List<Ref<Chunk>> neighbours() const;               // the existing ones, itself included
    List<Vector3> verts() const;                       // the four corners
    Vector3 GetSegmentLocalPosition(int index) const;  // fails outside 0 to 8, as the next
    Vector3 GetSegmentWorldPosition(int index) const;
    Vector3 randomLocalPosition() const;
    Vector3 GetLocalPosition(float widthPercentage, float heightPercentage) const;

    // ---- Who stands here
    bool isRoot() const;
    bool isSlave();  // forgets a parent whose occupant is gone
    Ptr<Chunk> parent() const { return _parent; }
    bool containsEnvironment() { return isRoot() || isSlave(); }
    Ptr<Velmo::Environment> environment() const;
    void SetEnvironment(Ptr<Velmo::Environment> environment);
    void SetParent(Ptr<Chunk> parent);
    void ClearEnvironment();
    bool IsBlockingUnits();
    bool IsOutSideBuildingArea() const;

    // ---- Characters; "CHARACTER_ADDED" and "CHARACTER_REMOVED" are announced with the "character"
    const List<Ref<Character>>& characters() { return characterList(); }
    List<Ref<Character>>& characterList();  // without those that are gone
    int characterCount() { return characterList().Count(); }
    void AddCharacter(Ptr<Character> character);
    void RemoveCharacter(Ptr<Character> character);
    Constant::Events::EventDispatcherToupleStringDataObject& onEvent();

    void Debug(const Color& color, float lifetime);
    Shared<Chunk> Clone() const { return New<Chunk>(*this); }
};

// A link between two neighbouring cells. Two links with the same cells are still two.
struct ChunkConnection {
    Ref<Chunk> chunkA;
    Ref<Chunk> chunkB;
    bool isVerical = false;  // runs along v

    bool ConnectsToWall(Ptr<Velmo::Environment> wall) const;
    List<Ref<Chunk>> Chunks() const { return {chunkA, chunkB}; }
    bool HasChunk(Ptr<const Chunk> chunk) const { return chunkA == chunk || chunkB == chunk; }
    bool IsPillarConnection() const;  // both wall ends lie along the link
};
