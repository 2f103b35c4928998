// The labels of a row that others fill: a message, or a block of texts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class Alarm : public Component {
public:
    Ref<Text> text, _Text_TMP; // the second one may be missing

    Alarm() : Component(Steps::None) {}
};

class TextArr : public Component {
public:
    List<Ref<Text>> _TextArr;
    Ref<SceneObject> _TR_Parent;

    Ref<SceneObject> TR_Parent() const; // what shows and hides them all

    TextArr() : Component(Steps::None) {}
};
