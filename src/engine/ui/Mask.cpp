#include "engine/ui/Mask.h"

#include "engine/ClassInfo.h"
#include "engine/ui/InterfaceTree.h"

COMPONENT(Mask, Component, FIELDS(ShowsPicture), ACTIONS())

void Mask::SetInset(const Edges& edges) {
    if (edges == inset) return;
    inset = edges;
    InterfaceTree::PlaceChanged();
}
