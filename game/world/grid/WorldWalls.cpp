/*
 * Places and removes the extra models that join neighbouring walls: links between two cells,
 * pillars on one cell, and junction posts with side pieces. Links and pillars depend on each
 * other: adding or dropping a pillar refreshes the links of its cell, and adding or removing a
 * link makes the walls work out their pillars again. The maps of links and pillars and the list of
 * junctions record which model belongs where, and removal goes through them. Junctions take no
 * part in the exchange between links and pillars.
 */
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/World.h"

// Wall models between and on wall cells, beside those of the walls themselves.

static Ptr<Barrier> WallOn(Ptr<Chunk> chunk) { return chunk ? As<Barrier>(chunk->environment()) : nullptr; }
static int LooksOf(const Barrier& wall) { return wall.levelData()->visualLevel; }
static Ptr<SceneObject> Post(int level) { return Database::Buildings()->OnGetWallConnection(level); }
static Ptr<SceneObject> Straight(int level, bool isVertical) {
    return Database::Buildings()->OnGetWallExtra(level, isVertical);
}
// The piece is a template and must exist; what gets placed is a copy of it below the parent.
static Ptr<SceneObject> Stand(Ptr<SceneObject> piece, Ptr<SceneObject> parent, const Vector3& localPosition) {
    auto model = piece->Copy(parent);
    model->SetLocalPosition(localPosition);
    if (auto look = model->Get<WallRenderer>()) look->RefreshBaseMesh(0);
    return model;
}

// An empty cell raises no objection; only a 1x1 wall or one lying across the link's direction
// does. Two long walls in line with the link give true, and so does a link whose cells hold no
// wall.
bool ChunkConnection::IsPillarConnection() const {
    return !Chunks().Any([&](auto& chunk) {
        auto wall = WallOn(chunk);
        return wall && (wall->Is1x1() || wall->IsVerticalWall() != isVerical);
    });
}

// ---- Links between two cells

static void DropLastChild(SceneObject& object) {
    if (!object.Children().Empty()) object.Children().Last()->Destroy();
}
void World::AddBarrierConnection(const Shared<ChunkConnection>& connection) {
    // A known link keeps its object and loses just its last model, so that the new one replaces it
    // instead of piling up.
    if (auto known = barrierConnections.Find(connection)) {
        DropLastChild(**known);
    } else {
        auto link = SceneObject::Make("Wall Link", Object());
        link->SetPosition((connection->chunkA->localPosition() + connection->chunkB->localPosition()) * 0.5f);
        barrierConnections.Add(connection, link);
    }
    // Both cells are calculated before a model is picked, because the answers decide its level as
    // well as its shape.
    auto a = WallOn(connection->chunkA), b = WallOn(connection->chunkB);
    bool hasPillarA = a && a->CalculateChunkPillar(connection->chunkA, true);
    bool hasPillarB = b && b->CalculateChunkPillar(connection->chunkB, true);
    // The look comes from a when b has a pillar or there is no b, and otherwise from b. With a
    // pillar on cell B alone, a's level counts; without a wall on either cell the level is 0.
    auto model = (hasPillarB || !b) && a ? a : b;
    int level = model ? LooksOf(*model) : 0;
    bool isPost = connection->IsPillarConnection() && !hasPillarA && !hasPillarB;
    Stand(isPost ? Post(level) : Straight(level, connection->isVerical), barrierConnections[connection], {});
}
void World::RefreshBarrierConnection(const Shared<ChunkConnection>& connection) {
    auto link = barrierConnections.Find(connection);
    if (!link || (*link)->Children().Empty()) return;
    DropLastChild(**link);
    // Reads the recorded pillars instead of calculating them again, as this runs in answer to a
    // pillar that was just added or removed.
    bool hasPillarA = pillars.Contains(connection->chunkA), hasPillarB = pillars.Contains(connection->chunkB);
    auto a = WallOn(connection->chunkA), b = WallOn(connection->chunkB);
    auto model = (hasPillarA && b) || !a ? b : a;
    int level = model ? LooksOf(*model) : 0;
    Stand(hasPillarA || hasPillarB ? Straight(level, connection->isVerical) : Post(level), *link, {});
}
void World::RemoveBarierConnection(const Shared<ChunkConnection>& connection) {
    auto link = barrierConnections.Find(connection);
    if (!link) return;
    if (*link) (*link)->Destroy();
    barrierConnections.Remove(connection);
    // The link has left the map before the walls recalculate, so they can no longer find it there.
    for (auto& chunk : connection->Chunks())
        if (auto wall = WallOn(chunk)) wall->CalculateChunkPillar(chunk, true);
}
void World::RemoveBarierConnections(const List<Shared<ChunkConnection>>& toRemove) {
    for (auto& connection : toRemove) RemoveBarierConnection(connection);
}
// Unlike the removal of a single link, this leaves the pillars as they are.
void World::ClearBarierConnections() {
    for (auto& [connection, link] : barrierConnections)
        if (link) link->Destroy();
    barrierConnections.Clear();
}
List<Shared<ChunkConnection>> World::GetConnectableChunks(Ptr<Barrier> wall, Ptr<Chunk> chunk) {
    List<Shared<ChunkConnection>> links;
    for (auto [h, v] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
        auto neighbour = GetChunk(chunk->index.horizotal + h, chunk->index.vertical + v);
        auto other = WallOn(neighbour);
        // A long wall covers several cells, and its own next cell needs no link.
        if (!other || other == wall) continue;
        // The lower id goes first, so both ends describe the same link. Cells 1081 and 1082 give
        // {1081, 1082, vertical} whichever of them asks.
        bool isFirst = chunk->id() < neighbour->id();
        links.Add(
            New<ChunkConnection>(ChunkConnection{isFirst ? chunk : neighbour, isFirst ? neighbour : chunk, v != 0}));
    }
    return links;
}

// ---- Pillars on cells

void World::AddPillar(Ptr<Chunk> chunk) {
    auto wall = WallOn(chunk);
    if (!wall || pillars.Contains(chunk)) return;
    auto pillar = Stand(Post(LooksOf(*wall)), Object(), chunk->localPosition());
    // Below the wall's model the pillar moves along with it; true keeps it where it stands in the
    // world.
    if (wall->renderer()) pillar->SetParent(wall->renderer()->Object(), true);
    // Recorded before the side links are checked, because their refresh looks the pillar up here.
    pillars.Add(chunk, pillar);
    OnCheckSidePillars(chunk);
}
void World::RemovePillar(Ptr<Chunk> chunk) {
    auto pillar = pillars.Find(chunk);
    if (!pillar) return;
    if (*pillar) (*pillar)->Destroy();
    pillars.Remove(chunk);
    OnCheckSidePillars(chunk);
}
void World::OnCheckSidePillars(Ptr<Chunk> chunk) {
    // A refresh swaps only the model below a link and leaves the map's entries alone, so the loop
    // may go on.
    for (auto& [connection, link] : barrierConnections)
        if (connection->HasChunk(chunk) && connection->IsPillarConnection()) RefreshBarrierConnection(connection);
}

// ---- Junctions

// The piece on one side of a node, once for each side.
static void AddSidePiece(World& world, World::WallConnection& node, Ptr<Barrier> a, Ptr<Barrier> b,
                         const std::string& direction) {
    if (direction.empty() || !a || !b) return;
    if (node.wallSideList.Any([&](auto& side) { return side->direction == direction; })) return;
    struct Side {
        const char* direction;
        Vector3 offset;
        bool isVertical, levelOfA;
    };
    // Decides which wall lends its level. If a is one cell wide and three long, top and bottom
    // take b's look while left and right take a's; if a is 1x1, it is the other way round.
    bool isLongPiece = a->buildingData->size() <= 1 && a->buildingData->length() >= 2;
    const Side sides[] = {{"top", {0, 0, 0.5f}, false, !isLongPiece},
                          {"bottom", {0, 0, -0.5f}, false, !isLongPiece},
                          {"left", {0.5f, 0, 0}, true, isLongPiece},
                          {"right", {-0.5f, 0, 0}, true, isLongPiece}};
    auto piece = Straight(0, true);
    Vector3 place = world.GetChunk(node.nodeIndex)->worldPosition();
    for (auto& side : sides)
        if (side.direction == direction) {
            piece = Straight(LooksOf(side.levelOfA ? *a : *b), side.isVertical);
            place += side.offset;
        }
    auto model = piece->Copy(world.Object());
    model->SetPosition(place);
    // Both walls are kept with the piece, so that it goes when either of them is removed.
    node.wallSideList.Add(New<World::WallSideExtra>(World::WallSideExtra{a, b, model, direction}));
}
void World::OnAddWallConnection(Ptr<Barrier> buildingA, Ptr<Barrier> buildingB, const Vector3& pos, int nodeIndex,
                                const std::string& extraPosition) {
    bool isKnown = false;
    for (auto& node : wallConnections) {
        if (node->nodeIndex != nodeIndex) continue;
        // An existing junction takes in the walls it lacks and perhaps a side piece, but gets no
        // second post.
        isKnown = true;
        for (auto& wall : {buildingA, buildingB})
            if (wall && !node->wallList.Contains(wall)) node->wallList.Add(wall);
        AddSidePiece(*this, *node, buildingA, buildingB, extraPosition);
    }
    if (isKnown) return;
    auto node = wallConnections.Add(New<WallConnection>());
    node->wallList.Add(buildingA);
    if (buildingB) node->wallList.Add(buildingB);
    // The strongest look wins: walls with visual levels 3 and 5 share a post of level 5. A new
    // junction needs buildingA, while buildingB may be null.
    for (auto& wall : node->wallList) node->wallLevel = std::max(node->wallLevel, LooksOf(*wall));
    node->nodeIndex = nodeIndex;
    node->chunkVec = GetChunk(nodeIndex)->worldPosition();
    node->wallObject = Post(node->wallLevel)->Copy(Object());
    node->wallObject->SetPosition(pos);
    AddSidePiece(*this, *node, buildingA, buildingB, extraPosition);
}
static void Drop(const Ref<SceneObject>& model) {
    if (model) model->Destroy();
}
void World::OnRemoveWallConnection(Ptr<Barrier> building) {
    wallConnections.RemoveAll([&](auto& node) {
        // Junctions that don't know this wall stay untouched.
        if (!node->wallList.Remove(building)) return false;
        node->wallSideList.RemoveAll([&](auto& side) {
            bool ends = side->assignedA == building || side->assignedB == building;
            if (ends) Drop(side->wallObject);
            return ends;
        });
        auto occupant = GetChunk(node->nodeIndex)->environment();
        // The post stays only while two walls or more remain and a wall still stands on its cell.
        // Of three walls one may leave; of two, the first to leave takes the post along.
        if (node->wallList.Count() > 1 && occupant && occupant->isWall()) return false;
        Drop(node->wallObject);
        return true;
    });
}
void World::OnClearAllWalls() {
    for (auto& node : wallConnections) {
        for (auto& side : node->wallSideList) Drop(side->wallObject);
        Drop(node->wallObject);
    }
    wallConnections.Clear();
}
void World::OnCheckForcedCenter(const Shared<WallConnection>& wallC) {
    bool isCentred = wallC->wallList.Count() > 2;
    if (isCentred == wallC->isWallForceCentred) return;
    wallC->isWallForceCentred = isCentred;
    // More than two walls pull the post's first child to the middle of the cell, while the post
    // itself stays put. With the post at x 4.5 and the cell's centre at x 4, the child moves by
    // -0.5. Two world positions are subtracted to give a local offset, so the post must be neither
    // turned nor scaled.
    wallC->wallObject->Children()[0]->SetLocalPosition(isCentred ? wallC->chunkVec - wallC->wallObject->Position()
                                                                 : Vector3());
}
