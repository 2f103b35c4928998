// Tells of words too small to be read and of pale buttons that don't say why they can't be pressed. It watches every
// script that is played; a script fails by what it finds.
#pragma once

#include "engine/Component.h"

class ReadingWatch : public Component {
public:
    static void LookAtPicture(); // of a script: no two texts of windows lie over each other there

protected:
    void Step() override;

private:
    // What has been wrong since when, by its place. Movements pass.
    using Seen = std::map<std::string, double>;
    void ReadLabels(Seen& wrong) const;
    void TryButtons(Seen& wrong) const;
    Seen known;
    double nextLook = 0;
};
