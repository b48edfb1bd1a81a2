/*
 * Stores put-off actions in linked lines of recycled nodes: a ring of slots for near steps and an
 * ordered map for distant ones. Steps have to be taken one after another, because steps 1024 apart
 * share a slot and only the front of the map is looked at.
 */
#include "game/combat/sim/field/ActionQueue.h"

#include "game/combat/sim/behaviour/Actions.h"

ActionQueue::Node* ActionQueue::TakeNode(bool isSmall) {
    Node*& free = spare[isSmall];
    if (!free) {
        constexpr size_t Block = 16 * 1024;
        size_t length = sizeof(Node) + (isSmall ? SmallSize : LargeSize);
        std::byte* bytes = memory.emplace_back(new std::byte[Block]).get();
        for (size_t at = 0; at + length <= Block; at += length) free = new (bytes + at) Node{free, nullptr, isSmall};
    }
    Node* node = free;
    free = node->next;
    node->next = nullptr;
    return node;
}

void ActionQueue::Release(Node* node) {
    node->action->~BaseAction();
    node->next = spare[node->isSmall];
    spare[node->isSmall] = node;
}

void ActionQueue::Append(int now, int step, Node* node) {
    // Subtracted in 64 bits to avoid overflow. With `now` at 100, step 1123 goes to slot 99, while
    // step 1124 waits in the map.
    bool isNear = static_cast<int64_t>(step) - now < Near;
    Line& line = isNear ? near[static_cast<size_t>(step % Near)] : later[step];
    (line.last ? line.last->next : line.first) = node;
    line.last = node;
}

// What waits in the map was added before everything that stands near.
ActionQueue::Node* ActionQueue::TakeStep(int step) {
    Line line = std::exchange(near[static_cast<size_t>(step % Near)], {});
    if (later.empty() || later.begin()->first != step) return line.first;
    Line early = later.begin()->second;
    later.erase(later.begin());
    early.last->next = line.first;
    return early.first;
}

void ActionQueue::Clear() {
    auto drop = [this](Line& line) {
        for (Node* node = std::exchange(line, {}).first; node;) {
            // Read before `Release`, which relinks `next` into the spare list.
            Node* next = node->next;
            Release(node);
            node = next;
        }
    };
    for (Line& line : near) drop(line);
    for (auto& [step, line] : later) drop(line);
    later.clear();
}
