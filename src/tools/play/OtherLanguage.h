// Plays a script, which names texts in Korean, in another language, and tells what no reader of that language should
// meet: Korean words, and texts that have no room where the Korean ones had. Each is told once.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class OtherLanguage : public Component {
public:
    static void Begin();

protected:
    void Step() override;

private:
    std::set<std::string> told;
    double nextLook = 0;
};
