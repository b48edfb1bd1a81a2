#pragma once

class MiddlewareUIButtonData;

// What the interface sounds like.
struct UISounds {
    static void Click(Ptr<MiddlewareUIButtonData> own = nullptr);
    static void LockedButton();
    static void OpenWindow();
    static void CloseWindow();
};
