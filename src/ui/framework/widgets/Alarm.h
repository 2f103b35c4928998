// The labels of a message that others fill.
#pragma once

#include "engine/Component.h"

class Text;

class Alarm : public Component {
public:
    Ref<Text> text, _Text_TMP; // the second one may be missing

    Alarm() : Component(Steps::None) {}
};
