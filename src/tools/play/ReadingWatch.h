// Tells of words that are too small to be read and of dark buttons that don't say why. It watches every script that is
// played; a script fails by what it finds.
#pragma once

#include "engine/Component.h"

class ReadingWatch : public Component {
protected:
    void Step() override;

private:
    void ReadLabels();
    void TryDeadButtons();
    std::map<std::string, double> mute; // dark buttons without a reason, and since when
    double nextLook = 0;
};
