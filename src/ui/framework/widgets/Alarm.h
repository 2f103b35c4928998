// The label of a message. Other classes write its text.
#pragma once

#include "engine/Component.h"

class Text;

class Alarm : public Component {
public:
    Ref<Text> text;

    Alarm() : Component(Steps::None) {}
};
