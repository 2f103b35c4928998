/*
 * Counts the object and its references as holders of one anchor, which outlives the object while
 * any reference remains.
 */
#include "engine/Ref.h"

#include "engine/StackTrace.h"

void ThrowMissingReference(const char* type, const RefAnchor* anchor) {
    throw MissingReference("Use of a reference to none: " + ReadableName(type) +
                           (anchor ? ", whose object is destroyed" : ", which was never filled"));
}

void ReleaseAnchor(RefAnchor* anchor) {
    if (--anchor->Holders == 0) delete anchor;
}

Referable::Referable() : anchor(new RefAnchor) {}

Referable::~Referable() {
    // Comes first, as releasing may delete the anchor.
    MarkDestroyed();
    ReleaseAnchor(anchor);
}

void Referable::MarkDestroyed() {
    anchor->Destroyed = true;
}
