#pragma once
#include "game/Game.h"

class SimpleCamera;

// Makes the gestures on the world what they mean: deployments in a battle, selections at home. It announces
// "CONTROLS_ON_WORLD_CLICK" with "world" and "position", and "CONTROLS_ON_CLICK" with "position".
class Controls : public BaseBehaviour {
public:
    inline static Ref<Controls> Instance;

    Ref<SimpleCamera> _controller;
    float timeDragHolding = 0;  // seconds
    Vector3 lastDragPosition;
    int timesEnteredWithDifferentVec = 0;
    inline static Session<bool> InputOriginatedOverUI = false;  // the touch that is down; the camera keeps it
    // The held fingers: where they are on the world, and when they clicked last (-1: not yet).
    Map<int, Vector3> dictMultiFinger;
    Map<int, double> dictLastUnitSpawnTime;

    bool IsSpawningTroops() const { return !dictMultiFinger.Empty() && !dictLastUnitSpawnTime.Empty(); }
    bool CurrentWorldIsSelectable() const;
    static bool IsOverUI(Vector2 position);

    void OnStartPress(int touchCount, int fingerId, Vector3 position);
    void OnDrag(int touchCount, int fingerId, Vector3 position);
    void OnStopPress(int touchCount, int fingerId, Vector3 position);
    void OnDragEnd(int touchCount, int fingerId, Vector3 position);
    void OnClick(int touchCount, int fingerId, Vector3 position);
    void OnAllStopPress();
    void OnTouchUp(int touchCount, const Vector3& position);
    void TouchPress(float x, float y);
    // The same for one pointer.
    void OnBegin(const Vector3& position);
    void OnDrag(const Vector3& position);
    void OnRelease(const Vector3& position);

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void ClickWorld(const Vector3& position);
    void SelectAt(Vector2 position, const Vector3& ground);
};
