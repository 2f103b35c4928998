// The small tools of the developers. Each has a template, and is opened and closed by its name: from the developers'
// panel, or by "developer NAME" in a driver script. They also work before anybody has signed in.
#pragma once

#include "engine/SceneObject.h"

class ScrollView;
class Text;

class DeveloperTools {
public:
    // Opens the tool, or closes it when it is open. Returns what went wrong, or an empty text.
    static std::string Toggle(const std::string& name);
    // The layer on which all tools lie, in front of everything but the question before the client ends.
    static Ref<SceneObject> Layer();
    static constexpr const char* LayerName = "Canvas_Developer";
    // Writes the log into the label. The list stays at the newest line, unless the reader has scrolled back.
    static void ShowLog(const std::string& log, Text& label, const Ref<ScrollView>& list);
};
