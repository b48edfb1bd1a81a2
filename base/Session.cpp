#include "base/Session.h"

// Set before any constructor runs, so that the order of the sources doesn't matter.
static constinit AnySession* newest = nullptr;

AnySession::AnySession(bool lasting) : next_(newest), lasting_(lasting) { newest = this; }

AnySession::~AnySession() {
    AnySession** link = &newest;
    while (*link && *link != this) link = &(*link)->next_;
    if (*link) *link = next_;
}

void AnySession::Reset(bool alsoLasting) {
    for (AnySession* one = newest; one; one = one->next_)
        if (alsoLasting || !one->lasting_) one->Restore();
}
