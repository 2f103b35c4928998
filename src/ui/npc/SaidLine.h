// What somebody says within a dialog, with his face. Where that is all, nobody has to press his way through a talk
// first.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class SaidLine : public Component {
public:
    // A line of the talk table; 0 hides it. Returns how many seconds it takes to read.
    int Say(int talk);

    Ref<Image> Image_Face;
    Ref<Text> Text_Who, Text_Said;

    SaidLine() : Component(Steps::None) {}
};
