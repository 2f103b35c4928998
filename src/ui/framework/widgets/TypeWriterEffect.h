// Writes a text into the label on the same object, character by character.
#pragma once

#include "engine/Component.h"

class TypeWriterEffect : public Component {
public:
    float fDelay = 0.1f; // seconds a character
    std::string strFullText;

    TypeWriterEffect() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine ShowText();
};
