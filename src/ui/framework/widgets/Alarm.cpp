#include "ui/framework/widgets/Alarm.h"

#include "engine/ui/Text.h"

COMPONENT(Alarm, Component, FIELDS(text), ACTIONS())
COMPONENT(TextArr, Component, FIELDS(_TextArr), ACTIONS())

Ref<SceneObject> TextArr::TR_Parent() const {
    return _TR_Parent ? _TR_Parent : Object().Parent();
}
