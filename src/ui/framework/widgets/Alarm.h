// The labels of a message. Other classes write the texts.
#pragma once

#include "engine/Component.h"

class Text;

class Alarm : public Component {
public:
    Ref<Text> text, _Text_TMP; // _Text_TMP: can be null

    Alarm() : Component(Steps::None) {}
};
