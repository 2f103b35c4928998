// A group of labels. Other classes write the texts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class TextArr : public Component {
public:
    List<Ref<Text>> _TextArr;
    Ref<SceneObject> _TR_Parent; // the object around the labels, if that isn't the parent of this one

    Ref<SceneObject> TR_Parent() const; // shows and hides all the labels

    TextArr() : Component(Steps::None) {}
};
