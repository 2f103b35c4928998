// Tells of words too small to be read and of pale buttons that don't say why they can't be pressed. It watches every
// script that is played; a script fails by what it finds.
#pragma once

#include "tools/play/Onlooker.h"

class ReadingWatch : public Component {
public:
    static void LookAtPicture(); // of a script: no two texts of windows lie over each other there

    static constexpr float Faint = 0.3f; // what is fainter isn't read
    // What only the makers of the game see may be small and say nothing.
    static bool IsForMakers(const SceneObject& object);

protected:
    void Step() override;

private:
    using Faults = std::set<std::string>; // in words
    void ReadLabels(Faults& wrong) const;
    void TryButtons(Faults& wrong) const;
    std::map<std::string, Lasting> known; // what was wrong the last time
    double nextLook = 0;
};
