// The plate of a short message: a toast, or a banner across the screen. MessagePlace finds the place for it.
#pragma once

#include "engine/Math.h"
#include "ui/framework/widgets/WaitAndFadeOut.h"

class Image;

// Decides the colour of a message and its background.
enum class MessageTone { Good, Bad, News };

class Alarm : public WaitAndFadeOut {
public:
    Ref<Image> Ground;

    // Shows the text for that many seconds, in the colours of its tone.
    void Show(const std::string& text, float seconds, MessageTone tone);

    static Color ColourOf(MessageTone tone);
    static const char* GroundOf(MessageTone tone); // the name of an opaque background picture
};
