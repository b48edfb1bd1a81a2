#pragma once
#include "game/Game.h"

class PopupReferences;

// A page of a popup that has several.
class UIContainerBase : public Component {
public:
    bool IsOpen = false;

    virtual void Open() {
        Object()->SetActive(true);
        IsOpen = true;
    }
    virtual void Close() {
        Object()->SetActive(false);
        IsOpen = false;
    }
    virtual void Refresh() {}
    Ptr<PopupReferences> ParentReferences() const;
};
