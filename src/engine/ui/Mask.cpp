/*
 * Stores a new inset and tells InterfaceTree about it, unless the value is unchanged.
 */
#include "engine/ui/Mask.h"

#include "engine/ClassInfo.h"
#include "engine/ui/InterfaceTree.h"

COMPONENT(Mask, Component, FIELDS(ShowsPicture), ACTIONS())

void Mask::SetInset(const Margins& newInset) {
    if (newInset == inset) return;
    inset = newInset;
    InterfaceTree::PlaceChanged();
}
