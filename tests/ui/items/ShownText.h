// What the player reads on a label.
#pragma once

#include "engine/ui/Text.h"

// A dash while it can't be seen.
inline std::string ShownText(const Ref<Text>& label) {
    return label && label->Object().ActiveInHierarchy() ? label->GetText() : "-";
}
