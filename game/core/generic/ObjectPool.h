#pragma once
#include "game/Game.h"

namespace Assets::Scripts::Application::Util {
// Keeps plain objects for reuse; the one that came back last goes out first.
template <class T>
class ObjectPool {
public:
    using Action = std::function<void(T&)>;
    explicit ObjectPool(Action actionOnGet = {}, Action actionOnRelease = {})
        : m_ActionOnGet(std::move(actionOnGet)), m_ActionOnRelease(std::move(actionOnRelease)) {}

    Shared<T> Get() {
        Shared<T> element;
        if (m_Stack.Empty()) {
            element = New<T>();
            countAll++;
        } else {
            element = m_Stack.Last();
            m_Stack.RemoveAt(m_Stack.Count() - 1);
        }
        if (m_ActionOnGet) m_ActionOnGet(*element);
        return element;
    }
    void Release(const Shared<T>& element) {
        if (m_Stack.Contains(element)) {
            Log::Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }
        if (m_ActionOnRelease) m_ActionOnRelease(*element);
        m_Stack.Add(element);
    }

    int countAll = 0;  // made so far
    int countActive() const { return countAll - countInactive(); }
    int countInactive() const { return m_Stack.Count(); }

private:
    List<Shared<T>> m_Stack;
    Action m_ActionOnGet, m_ActionOnRelease;
};

// Empty lists for short use.
template <class T>
class ListPool {
public:
    static Shared<List<T>> Get() { return s_ListPool.Get(); }
    static void Release(const Shared<List<T>>& toRelease) { s_ListPool.Release(toRelease); }

private:
    inline static ObjectPool<List<T>> s_ListPool{{}, [](List<T>& list) { list.Clear(); }};
};
}  // namespace Assets::Scripts::Application::Util

// The free rows of a long list: the one that waited longest goes out first. Who takes or returns a row shows or hides
// it.
template <class T>
class SimpleComponentPool {
public:
    explicit SimpleComponentPool(std::function<Ptr<T>()> onCreate) : CreateNew(std::move(onCreate)) {}

    Ptr<T> GetFromPool() {
        while (!queue.Empty()) {
            Ref<T> waiting = queue.First();
            queue.RemoveAt(0);
            if (waiting && waiting->IsAlive()) return waiting;
        }
        return CreateNew();
    }
    void ReturnToPool(T* obj) {
        if (queue.Contains(obj))
            Log::Error("a row was given back to its list twice");
        else
            queue.Add(obj);
    }

private:
    List<Ref<T>> queue;
    std::function<Ptr<T>()> CreateNew;
};
