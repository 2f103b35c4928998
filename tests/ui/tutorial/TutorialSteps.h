// For tests that bring their own steps of the tutorial.
#pragma once

#include "engine/Files.h"
#include "engine/template/Templates.h"

// The project's own window of the tutorial, with these steps in place of all others. They are lines of a layout, such
// as "    TutorialInfo tutorialType=클릭 FindName=First\n".
inline void SetTutorialSteps(int quest, const std::string& steps) {
    const std::string shipped = *Files::Read("content/layout/tutorial/Tutorial.layout");
    const std::string withoutSteps = shipped.substr(0, shipped.find("  Tutorial_Control"));
    Templates::SetLayout("Tutorial", withoutSteps + fmt::format("  Tutorial_Control QuestIndex={}\n", quest) + steps);
}
