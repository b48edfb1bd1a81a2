#pragma once
#include <map>

#include "base/Base.h"

namespace CSAction {
class BaseAction;
}

// The actions that the simulation itself has put off, by due step and in the order they were added. Each is a copy in
// recycled memory, so putting an action off allocates nothing once a battle runs.
class ActionQueue {
public:
    ActionQueue() = default;
    ~ActionQueue() { Clear(); }
    ActionQueue(const ActionQueue&) = delete;

    template <class Action>
    void Add(int now, int step, Action action) {
        static_assert(sizeof(Action) <= LargeSize && alignof(Action) <= alignof(std::max_align_t));
        Node* node = TakeNode(sizeof(Action) <= SmallSize);
        node->action = new (node->storage()) Action(std::move(action));
        Append(now, step, node);
    }

    // Takes the step's actions out of the queue and hands them over one by one.
    template <class Run>
    void RunStep(int step, Run run) {
        for (Node* node = TakeStep(step); node;) {
            run(*node->action);
            Node* next = node->next;
            Release(node);
            node = next;
        }
    }

    void Clear();

private:
    static constexpr size_t SmallSize = 80, LargeSize = 400;
    static constexpr int Near = 1024;  // Steps; later ones wait in a map.

    struct alignas(std::max_align_t) Node {
        Node* next;
        CSAction::BaseAction* action;
        bool isSmall;
        void* storage() { return this + 1; }
    };
    struct Line {
        Node* first = nullptr;
        Node* last = nullptr;
    };

    Node* TakeNode(bool isSmall);
    void Append(int now, int step, Node* node);
    Node* TakeStep(int step);
    void Release(Node* node);

    std::vector<Line> near{static_cast<size_t>(Near)};
    std::map<int, Line> later;
    Node* spare[2] = {};
    std::vector<std::unique_ptr<std::byte[]>> memory;
};
