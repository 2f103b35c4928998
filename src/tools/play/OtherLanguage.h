// Runs a driver script, whose texts are in Korean, with the client in another language. It reports what no reader of
// that language should see: Korean words, and texts that are cut off where the Korean ones had room. Each problem is
// reported once.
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
