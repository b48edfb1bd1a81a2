/*
 * Counts the handles on a RefAnchor, which can outlive its object, so that a handle can tell that
 * its target is gone. The first handle to an object creates the anchor.
 */
#include "base/Ref.h"

static void Drop(RefAnchor* anchor) {
    if (anchor && --anchor->handles == 0) delete anchor;
}

Referable::~Referable() { ForgetRefs(); }

void Referable::ForgetRefs() {
    if (!anchor_) return;
    anchor_->target = nullptr;
    Drop(anchor_);
    anchor_ = nullptr;
}

AnyRef::AnyRef(const Referable* object, void* target) : target_(target) {
    if (!object) return;
    auto* referable = const_cast<Referable*>(object);
    // The 1 is the object's own share, given up in ForgetRefs; whoever lets go last deletes the
    // anchor.
    if (!referable->anchor_) referable->anchor_ = new RefAnchor{referable, 1};
    anchor_ = referable->anchor_;
    anchor_->handles++;
}

AnyRef::AnyRef(const AnyRef& other) : anchor_(other.anchor_), target_(other.target_) {
    if (anchor_) anchor_->handles++;
}

AnyRef::AnyRef(AnyRef&& other) noexcept : anchor_(other.anchor_), target_(other.target_) { other.anchor_ = nullptr; }

AnyRef& AnyRef::operator=(const AnyRef& other) {
    // Counted before the drop, or assigning a sole remaining handle to itself would delete the
    // anchor.
    if (other.anchor_) other.anchor_->handles++;
    Drop(anchor_);
    anchor_ = other.anchor_;
    target_ = other.target_;
    return *this;
}

AnyRef& AnyRef::operator=(AnyRef&& other) {
    std::swap(anchor_, other.anchor_);
    std::swap(target_, other.target_);
    return *this;
}

AnyRef::~AnyRef() { Drop(anchor_); }
