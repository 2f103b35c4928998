// What the player reads on a label.
#pragma once

#include "engine/ui/Text.h"

// The label's text, or that it can't be seen.
inline std::string ShownText(const Ref<Text>& label) {
    return label && label->Object().ActiveInHierarchy() ? label->GetText() : "(hidden)";
}
