// Tells whether something has been true without a break for some time. So whoever watches the screen ignores what only
// happens during movements.
#pragma once

#include <optional>

class Lasting {
public:
    bool HasLasted(bool isSo, double seconds); // must be called again and again

private:
    std::optional<double> since;
};
