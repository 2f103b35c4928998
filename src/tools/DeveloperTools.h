// The small tools of the developers. Each is a template of its own that is opened and closed by its name, also before
// anybody has signed in: from the developers' panel, or by a script's `developer NAME`.
#pragma once

#include "engine/SceneObject.h"

class ScrollView;
class Text;

class DeveloperTools {
public:
    // Opens the tool, or closes it when it is open. Returns what went wrong, or an empty text.
    static std::string Toggle(const std::string& name);
    // What they stand on, in front of everything but the question before the client ends.
    static Ref<SceneObject> Layer();
    static constexpr const char* LayerName = "Canvas_Developer";
    // Writes a log into its label. The list follows the newest line until the reader scrolls back.
    static void ShowLog(const std::string& log, Text& label, const Ref<ScrollView>& list);
};
