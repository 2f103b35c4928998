/*
 * Falls back to the parent of its own object while _TR_Parent isn't set.
 */
#include "ui/framework/widgets/TextArr.h"

#include "engine/ui/Text.h"

COMPONENT(TextArr, Component, FIELDS(_TextArr), ACTIONS())

Ref<SceneObject> TextArr::TR_Parent() const {
    return _TR_Parent ? _TR_Parent : Object().Parent();
}
