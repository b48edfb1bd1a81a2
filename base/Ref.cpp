#include "base/Ref.h"

RefAnchor* HoldAnchor(const Referable* target) {
    auto* object = const_cast<Referable*>(target);
    if (!object->anchor_) object->anchor_ = new RefAnchor{object, 1};
    object->anchor_->handles++;
    return object->anchor_;
}

void Referable::ForgetRefs() {
    if (!anchor_) return;
    anchor_->target = nullptr;
    DropAnchor(anchor_);
    anchor_ = nullptr;
}
