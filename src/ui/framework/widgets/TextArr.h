// A block of labels that others fill.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class TextArr : public Component {
public:
    List<Ref<Text>> _TextArr;
    Ref<SceneObject> _TR_Parent; // only where they don't lie together in what is around this object

    Ref<SceneObject> TR_Parent() const; // what shows and hides them all

    TextArr() : Component(Steps::None) {}
};
