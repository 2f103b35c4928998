// Reports texts that are too small to read, and pale buttons that don't say why they can't be pressed. It runs during
// every driver script, and the script fails if it finds something.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "tools/play/Lasting.h"

class ReadingWatch : public Component {
public:
    static void LookAtPicture(); // for pictures that a script takes: reports texts of windows that overlap in them

    static constexpr float Faint = 0.3f; // texts with less opacity than this don't count
    // Whether only developers see it. Then texts may be small, and buttons needn't explain themselves.
    static bool IsForMakers(const SceneObject& object);

protected:
    void Step() override;

private:
    using Faults = std::set<std::string>; // descriptions of what is wrong
    void ReadLabels(Faults& wrong) const;
    void TryButtons(Faults& wrong) const;
    std::map<std::string, Lasting> known; // what was wrong at the last look
    double nextLook = 0;
};
