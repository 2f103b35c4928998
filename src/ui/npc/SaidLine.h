// A sentence that an NPC says within a dialog, with his face. It saves the player a talk of its own before the dialog.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class SaidLine : public Component {
public:
    // Shows a line of the talk table; 0 hides this part. Returns how many seconds it takes to read the line.
    int Say(int talk);

    Ref<Image> Image_Face;
    Ref<Text> Text_Who, Text_Said;

    SaidLine() : Component(Steps::None) {}
};
