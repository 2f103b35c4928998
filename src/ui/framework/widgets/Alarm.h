// The plate of a short message: a toast, or a banner across the screen. Its turn and its place are those of
// MessageTurns.
#pragma once

#include "ui/framework/widgets/WaitAndFadeOut.h"

class Image;
enum class MessageTone;

class Alarm : public WaitAndFadeOut {
public:
    Ref<Image> Ground;

    // Shows the text for that many seconds, in the colours of its tone.
    void Show(const std::string& text, float seconds, MessageTone tone);
};
